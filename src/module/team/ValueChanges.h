#pragma once

#include "engine/base/Script.h"

class CZAVNode;

/// Shows what a change has made of the role's attack and defence: for each value that is no longer as it was
/// stored in `CurAtkDfsValue`, its difference rises over the stage, one after the other.
Script ShowValueChanges(CZAVNode& stage);
