#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/Geometry.h"

/// What a layout file says of one node: its kind ("label", "button", ...), its name and its attributes.
/// A screen may change it before the node is made.
class NodeAttributes {
 public:
  std::string kind;
  std::string name;

  bool Has(std::string_view key) const { return Find(key) != nullptr; }
  /// "" when it is not given.
  std::string_view Get(std::string_view key) const;
  std::string_view Get(std::string_view key, std::string_view fallback) const;
  float Number(std::string_view key, float fallback = 0) const;
  bool Flag(std::string_view key, bool fallback = false) const;  // "yes" or "no"
  /// Two numbers, as in "120,40" or "322x200"; a missing one is the fallback's.
  Point Pair(std::string_view key, Point fallback = {}) const;
  void Set(std::string_view key, std::string_view value);
  const std::vector<std::pair<std::string, std::string>>& All() const { return values; }

 private:
  std::vector<std::pair<std::string, std::string>> values;
  const std::string* Find(std::string_view key) const;
};

/// A node of a layout with the nodes below it.
struct NodeConfig : NodeAttributes {
  std::vector<NodeConfig> children;
};

/// A colour as "#rrggbb", "#rrggbbaa" or a name of the theme ("gold", "ink", ...).
Colour ParseColour(std::string_view text, Colour fallback);
