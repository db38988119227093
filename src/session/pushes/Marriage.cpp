#include "data/cache/YRMarriageCacheModel.h"
#include "session/Pushes.h"

/// The player's marriage, and those who want to end or to begin one. The model tells the screens.
namespace YRServerBridge {
namespace {

using YRCacheManager::GetMarriageCacheModel;

void ReceivedSocketMsg_3041(const MarriageRecord& marriage) {
  GetMarriageCacheModel().UpdateMarriageInfo(marriage);
}

void ReceivedSocketMsg_3042(const MarriageChange& change) {
  GetMarriageCacheModel().UpdateMarriageChangedInfo(change);
}

void ReceivedSocketMsg_3037(const UnderminedLovers& lovers) {
  GetMarriageCacheModel().UpdateLoversUndermineInfo(lovers);
}

void ReceivedSocketMsg_3038(const MarriageRob& contest) {
  GetMarriageCacheModel().UpdateMarriageRobInfo(contest);
}

void ReceivedSocketMsg_3087(std::uint8_t /*change*/, std::string_view partnersNewName) {
  GetMarriageCacheModel().SetCoupleName(partnersNewName);
}

const Pushes marriagePushes{
    {3041, ReceivedSocketMsg_3041}, {3042, ReceivedSocketMsg_3042}, {3037, ReceivedSocketMsg_3037},
    {3038, ReceivedSocketMsg_3038}, {3087, ReceivedSocketMsg_3087},
};

}  // namespace
}  // namespace YRServerBridge
