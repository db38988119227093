#pragma once

#include <span>

#include "engine/base/Geometry.h"

class CZAVNode;

/// Where something that lies over all screens covers nothing that the player may want to press: the nearest
/// such place for the node, at any height and with its left edge at one of these. Where there is none, the
/// one that covers least. It is given as the node's position; the node's parent has to be as large as the
/// stage.
Point FindFreePlace(const CZAVNode& node, std::span<const float> leftEdges);
