#pragma once

struct LeagueInfo;
class ZAVLogicExtend;

namespace YRUtils {

/// The card of any family, as the server has just described it. A player without a family can apply there, or
/// take her application back.
void OpenFamilyCard(const LeagueInfo& family, ZAVLogicExtend* parent, bool hasApplied = false);

}  // namespace YRUtils
