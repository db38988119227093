#pragma once

#include <memory>

#include "module/guide/YRNewUserGuideShow.h"

namespace YRNewUserGuideManager {

/// The step on show, for the overlay to tell what it has heard; nothing outside the guide.
std::shared_ptr<YRNewUserGuideShow> GetCurrentShow();

}  // namespace YRNewUserGuideManager
