#pragma once

#include <cstdint>

class CZAVNode;

/// A number for all that a player sees of a node and of what lies below it, wherever it stands. Two nodes
/// with the same number look the same.
std::uint64_t LookOf(CZAVNode& node);
