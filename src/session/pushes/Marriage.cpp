#include "data/cache/YRMarriageCacheModel.h"
#include "session/Pushes.h"

/// The player's marriage, and those who want to end or to begin one. The model tells the screens.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetMarriageCacheModel;

void OnMarriage(const MarriageRecord& marriage) { GetMarriageCacheModel().UpdateMarriageInfo(marriage); }

void OnMarriageChanged(const MarriageChange& change) {
  GetMarriageCacheModel().UpdateMarriageChangedInfo(change);
}

void OnMarriageRivals(const UnderminedLovers& lovers) {
  GetMarriageCacheModel().UpdateLoversUndermineInfo(lovers);
}

void OnMarriageContest(const MarriageRob& contest) { GetMarriageCacheModel().UpdateMarriageRobInfo(contest); }

void OnPartnerRenamed(std::uint8_t /*change*/, std::string_view partnersNewName) {
  GetMarriageCacheModel().SetCoupleName(partnersNewName);
}

const Pushes marriagePushes{
    {3041, OnMarriage},        {3042, OnMarriageChanged}, {3037, OnMarriageRivals},
    {3038, OnMarriageContest}, {3087, OnPartnerRenamed},
};

}  // namespace
}  // namespace YRServerBridge
