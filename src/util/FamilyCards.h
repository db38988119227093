#pragma once

struct LeagueInfo;
class ZAVLogicExtend;

namespace YRUtils {

/// The card of any family, as the server has just described it.
void OpenFamilyCard(const LeagueInfo& family, ZAVLogicExtend* parent);

}  // namespace YRUtils
