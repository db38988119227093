#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <vector>

#include "data/cache/YRCacheManager.h"
#include "framework/ZAVModelBase.h"

/// The player's place in one chapter of the story, in wire order.
struct ChapterProgress {
  std::int32_t chapterId = 0, taskId = 0, stepId = 0;
  std::uint8_t status = 0;      // 1: that step is completed
  std::uint8_t difficulty = 0;  // the level at which the chapter is being played
  bool operator==(const ChapterProgress&) const = default;
};

/// How far the player has come in the story. A chapter is played again at rising levels of difficulty and
/// passed when its last step is completed at the highest one.
class YRStageTaskCacheModel : public ZAVModelBase {
 public:
  YRStageTaskCacheModel();

  /// Chapters that the list does not name keep their place.
  void UpdateChapterCompleteData(const std::vector<ChapterProgress>& chapters);

  /// Nothing for a chapter that the server has not told of.
  const ChapterProgress* GetChapterDataById(int chapterId) const;
  bool CheckChapterIsAllPass(int chapterId) const;
  /// Whether the whole story is passed, the prologue included.
  bool GetAllChapterIsOver() const;
  /// The chapter to play next: the highest one that is not passed, the prologue before all others. Nothing
  /// when all that the server has told of are passed.
  const ChapterProgress* GetMaxChapterInfo() const;

 private:
  std::optional<std::map<int, ChapterProgress>> allChapterData;  // none before the server's first word
};

namespace YRCacheManager {
YRStageTaskCacheModel& GetStageTaskCacheModel();
}  // namespace YRCacheManager
