#pragma once

#include <string>
#include <vector>

#include "engine/window/HeadlessScreen.h"

/// Words that a player can hardly read in what the screen has just drawn, each with its place in the tree:
/// they lie on other words or under a picture, fill their plate, are cut off, too small, or of nearly the
/// colour of their ground. What is meant to be so stands at the head of the source.
std::vector<std::string> FindHardWords(const HeadlessScreen& screen);
