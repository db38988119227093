#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "practice/Answers.h"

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
  int daysAfter = 1;  // for which it is still listed then

  /// The item with that number in its field "a", or nothing.
  const ActivityItem* Find(std::int64_t item) const;
};

const std::vector<OperatorActivity>& OperatorActivities();
/// Nothing when there is none of that id.
const OperatorActivity* FindActivity(int id);

/// The activity and its item that a request names. Refused when there is none, and nothing then.
struct AskedItem {
  const OperatorActivity* activity = nullptr;
  const ActivityItem* item = nullptr;
  explicit operator bool() const { return item != nullptr; }
};
AskedItem FindItem(Reply& reply, int activity, int item);

/// When the game server's world began, which the dates of the menu follow.
struct RunStart {
  std::int64_t time;
  RunStart();
};
bool HasEnded(const RunStart& run, const OperatorActivity& activity);
/// The request is refused when it has.
bool IsOn(Reply& reply, int activity);

/// How often the player has taken what an activity offers.
struct ActivityUses {
  std::map<std::pair<int, int>, int> times;  // by activity and item
};

/// What waits for her there, for the badges: push 3055.
struct ActivityChances {
  std::int32_t wheel = 1, cards = 3, signIn = 0;
  std::int64_t lastRest = 0;  // in server seconds
};
/// Whether a rest is on that she has not taken.
bool CanRest(const ActivityChances& chances, const RunStart& run);

}  // namespace Practice
