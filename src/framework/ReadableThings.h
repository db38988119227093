#pragma once

#include <vector>

#include "engine/base/Geometry.h"

/// Where on the stage there is something to read or to look at, below what lies over all screens: texts,
/// icons, rows. Scenery and titles do not count, nor what lies in the shade of a window.
std::vector<Rect> FindReadableThings();
