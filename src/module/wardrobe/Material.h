#pragma once

#include "data/config/Costumes.h"

class ZAVUILogicExtend;

/// What something takes of an item: its card, and "held/needed", red while it is too little. Nothing is
/// written where the tables name no item. True when she has enough.
bool ShowMaterial(ZAVUILogicExtend& window, const NeededItem& need, const char* card, const char* count);
