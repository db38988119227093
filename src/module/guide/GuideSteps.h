#pragma once

#include "module/guide/YRNewUserGuideShow.h"

// The kinds of steps. Each gives nothing for a type that is not its own.

/// An arrow and light on what the player is to tap: 1 a node, 5 a cell of a list, 7 a tab.
std::shared_ptr<YRNewUserGuideShow> MakePointingStep(const GuideStepRow& step, GuideOverlay& overlay);
/// 2 somebody speaks, 4 a picture, 6 and 9 a tap without an arrow, 3 and 10 something that plays by itself.
std::shared_ptr<YRNewUserGuideShow> MakeWaitingStep(const GuideStepRow& step, GuideOverlay& overlay);
/// The guide moves something itself: 8 opens a tab, 11 and 12 bring a list's child into view.
std::shared_ptr<YRNewUserGuideShow> MakeMovingStep(const GuideStepRow& step, GuideOverlay& overlay);
