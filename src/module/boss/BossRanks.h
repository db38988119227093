#pragma once

class ZAVUILogicExtend;

/// Who has done how much to the boss is asked for by the window that shows it, and kept in the state, where
/// its lists find it.
void KeepBossRanks(ZAVUILogicExtend& window, int bossId);
