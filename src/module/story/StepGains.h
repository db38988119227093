#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "framework/ZAVUILogicExtend.h"

/// What a step has brought, one after the other: the award items of the server's text, and two letters for
/// what is not paid, 'M' the progress of the task and 'N' the strength that was spent.
std::vector<std::string> GetGainsToShow(std::string_view award);

/// The words that rise over a meter when it changes.
class GainLabels {
 public:
  enum Meter : std::uint8_t { Task, Exp, Strength, Silver };
  /// Until the next one begins; the words rise a little longer.
  static constexpr double time = 0.6;

  explicit GainLabels(ZAVUILogicExtend& screen);

  void Show(Meter meter, std::string_view text, std::string_view bonus = {});
  /// An award item with its amount and its bonus: "+100(" and "+20)".
  void ShowAmount(Meter meter, std::string_view item);

 private:
  struct Label {
    Child<CZAVNode> node;
    std::optional<Point> rest;
  };
  std::array<Label, 4> labels;
};
