#pragma once

#include <optional>

/// From step to step through a chapter, over the borders of its tasks.
struct StoryPlace {
  int taskId = 0, stepId = 0;
  bool operator==(const StoryPlace&) const = default;
};

/// Nothing before the chapter's first step.
std::optional<StoryPlace> GetPreStepById(int chapterId, StoryPlace place);
/// Nothing after its last one.
std::optional<StoryPlace> GetNextStepById(int chapterId, StoryPlace place);
