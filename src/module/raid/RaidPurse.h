#pragma once

class ZAVUILogicExtend;

/// Fills the strip along the upper edge of a raid's pages, the part "raid_purse": the player's experience,
/// silver and yuanbao.
void ShowRaidPurse(const ZAVUILogicExtend& screen);
