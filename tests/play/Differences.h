#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "tests/play/EveryView.h"

/// For tests that let things happen while a view stands open, and compare it with one that opens afterwards.

/// All views but those that go on by themselves.
std::vector<NamedView> QuietViews();

/// What only the old one shows, or only the new one, by the place.
using Differences = std::map<std::string, Seen::Texts>;
Differences DifferencesOf(const std::vector<Seen>& open, const std::vector<Seen>& anew);

/// Fails the test for each of them that is not there when nothing happens: what changes by itself is no
/// witness.
void ExpectNone(Differences found, const std::function<Differences()>& whenNothingHappens);
