#pragma once

class FuzzedDataProvider;

/// A picture that another player has uploaded. Half of the inputs are bytes as they might come; the other
/// half are put into sound chunks and segments, so that the decoders themselves are reached.
void FuzzPicture(FuzzedDataProvider& data);
