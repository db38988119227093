#pragma once

#include <string>
#include <vector>

struct NamedView {
  std::string name, layout;
};

/// Every view of the game and the layout that holds it, by name, for tests and measurements that open them
/// all.
std::vector<NamedView> AllViews();
/// Those that can open over the main scene.
std::vector<NamedView> ViewsOfThePalace();
