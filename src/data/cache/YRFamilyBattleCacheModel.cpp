#include "data/cache/YRFamilyBattleCacheModel.h"

void Receive(ZAVByteArray& pack, FamilyWarResults& results) {
  results.judianInfo = pack.Get<decltype(results.judianInfo)>();
  if (!results.judianInfo.empty()) results.battleInfo = pack.Get<decltype(results.battleInfo)>();
}

void YRFamilyBattleCacheModel::InitData(const FamilyWarState& state) {
  static_cast<FamilyWarState&>(*this) = state;
  ReportList.clear();
}

void YRFamilyBattleCacheModel::AddReportList(const std::vector<FamilyFighterRecord>& fighters) {
  ReportList.clear();
  for (const FamilyFighterRecord& fighter : fighters) {
    const int place = static_cast<int>(ReportList.size()) + 1;
    ReportList.push_back(std::make_shared<FamilyFighter>(FamilyFighter{fighter, place, place}));
  }
}

void YRFamilyBattleCacheModel::judianZhanlingInfo(const std::vector<StrongholdHolder>& holders) {
  judianZhanlingList.clear();
  for (const StrongholdHolder& holder : holders) judianZhanlingList[holder.judianID] = holder;
}
