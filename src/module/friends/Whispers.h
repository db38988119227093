#pragma once

struct ChatVisit;

/// The chat, opened on its private conversations unless it is open already. That closes every other screen
/// above the main scene, so whoever asks keeps the name of the partner.
ChatVisit* OpenWhispers();
