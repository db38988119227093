#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// What the operator plans for the court: one activity for each page of the activity window. The content
/// server tells the client of them; the game server's answers take prices, awards and limits from the same
/// items.
namespace Practice {

/// An item of an activity, by the one-letter names of its file. Each kind of page has its own meanings.
struct ActivityItem {
  std::map<char, std::string_view> fields;

  std::string_view operator[](char name) const;
  std::int64_t Number(char name) const;
};

struct OperatorActivity {
  int id, type;  // the type decides on the page
  std::string_view name, description;
  std::vector<ActivityItem> items;
  double hours = 5 * 24;  // from the start of the run until it ends
  bool isNew = false;

  /// The item with that number in its field "a", or nothing.
  const ActivityItem* Find(std::int64_t item) const;
};

const std::vector<OperatorActivity>& OperatorActivities();
/// Nothing when there is none of that id.
const OperatorActivity* FindActivity(int id);

}  // namespace Practice
