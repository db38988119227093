#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Script.h"

class CZAVNode;

/// Shows what a change has made of the role's attack and defence: the difference of each value to what it was
/// before, `ValuesBeforeChange`, rises over the stage, one after the other. It is shown once; while nothing
/// has changed yet, the values are kept for the next time.
Script ShowValueChanges(CZAVNode& stage, Point start = {220, 350});
