#pragma once

/// The step of the guide that begins once the scene of the story has been played, 0 for none:
/// `The<GuideAfterStory>().step`.
struct GuideAfterStory {
  int step = 0;
};
