/*
 * Holds the table of the operator's activities and the questions that the single features ask of
 * it: which activity or item an id means, and whether its time is over. An activity's items are
 * sets of fields under one-letter names, which each feature reads in its own way. Lengths are
 * counted from `RunStart`, not from a date on the calendar. The login push at the end of the
 * helpers joins the chances of several activities in one message.
 */
#include "practice/activities/Operator.h"

#include <algorithm>

#include "common/Fields.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/States.h"

namespace Practice {

// A missing field reads as an empty view, so a caller can ask for an optional one without testing
// first. It also means that a mistyped letter raises no error.
std::string_view ActivityItem::operator[](char name) const {
  const auto field = fields.find(name);
  return field == fields.end() ? std::string_view() : field->second;
}
// Meant for fields that hold a single number, such as the fund's price 'b' of "100". Lists such as
// "1,20,100" in the same letter elsewhere have to be split by the caller.
std::int64_t ActivityItem::Number(char name) const { return YRUtils::ToNumber((*this)[name]); }

// Field 'a' is the item's id, and the place in the list does not matter: `Find(2)` on activity 107
// gives the Month of Silk because its 'a' is "2". Ids must differ within an activity, as the first
// match is taken.
const ActivityItem* OperatorActivity::Find(std::int64_t item) const {
  const auto found =
      std::ranges::find_if(items, [&](const ActivityItem& one) { return one.Number('a') == item; });
  return found == items.end() ? nullptr : &*found;
}

// The pointer leads into the static table, which is never changed, so it can be kept. An unknown
// id gives null; some callers dereference the result at once for ids written in the code (104, 110
// and 111), and these must therefore stay in the table.
const OperatorActivity* FindActivity(int id) {
  const auto& all = OperatorActivities();
  const auto found = std::ranges::find(all, id, &OperatorActivity::id);
  return found == all.end() ? nullptr : &*found;
}

// The common entry for answers that name an activity and an item. It sends the refusal itself, so
// on a false result the caller just returns; a second refusal there would be one too many.
AskedItem FindItem(Reply& reply, int activity, int item) {
  const OperatorActivity* const found = FindActivity(activity);
  // An unknown activity has no items to search, so its item is null as well. Callers use both
  // pointers without further tests once the result is true.
  const AskedItem asked{found, found ? found->Find(item) : nullptr};
  if (!asked) reply.Refuse(notAllowed);
  return asked;
}

// The moment this struct is made is the start of all activities. As world structs are made on
// first use, that is when something first asks for it, and it stays the same from then on.
RunStart::RunStart() : time(The<Clock>().DateSeconds()) {}

bool HasEnded(const RunStart& run, const OperatorActivity& activity) {
  // The product is cut to whole seconds, not the hours, since a length may be a fraction: 0.2
  // hours give 720 seconds, while 0.2 cut first would give 0.
  const auto length = static_cast<std::int64_t>(activity.hours * 3600);
  // The end itself is already outside: with 720 seconds, the activity is on at 719 and over at
  // 720.
  return The<Clock>().DateSeconds() >= run.time + length;
}
// Refuses by itself like `FindItem`, so that an answer can stop on false without a word of its
// own.
bool IsOn(Reply& reply, int activity) {
  const OperatorActivity* const known = FindActivity(activity);
  // An activity that the table does not know counts as on. Whether the id exists at all is for
  // `FindItem` to settle.
  if (!known || !HasEnded(reply.World<RunStart>(), *known)) return true;
  // The comma sends the refusal first and then makes false the returned value.
  return reply.Refuse(eventIsOver), false;
}

namespace {

// Registered when the program starts, but the function runs only when the push is made, so it
// reads the world of that moment. The parameters' types alone decide which structs it is handed;
// `State` strips their const to find them.
const States chanceStates{StatesFor::Login,
                          {{3055, [](const ActivityChances& chances, const RunStart& run) {
                              // Four numbers: turns of the wheel, scratch cards, 1 or 0 for a
                              // rest, and the chances to sign in. Once activity 110 or 111 is
                              // over, its number is sent as 0 while the stored chances stay as
                              // they were. `CanRest` makes the same test of time for the rest.
                              return Bytes{I32(HasEnded(run, *FindActivity(110)) ? 0 : chances.wheel),
                                           I32(HasEnded(run, *FindActivity(111)) ? 0 : chances.cards),
                                           I32(CanRest(chances, run) ? 1 : 0), I32(chances.signIn)};
                            }}}};

}  // namespace

// The letters mean different things from one activity to the next, so look at the feature that
// reads them before changing a row. In 107, 'b' is the price, 't' the days and 'r' the daily
// reward; in 104 and 116, 'c' holds the hours; in 103, 'r' is a pair of dates. The hours of 104
// are read from its first item, and `TakeRest` asks for item 1, so that item has to stay.
const std::vector<OperatorActivity>& OperatorActivities() {
  using Items = std::vector<ActivityItem>;
  // Built on the first call, not at a fixed point of the start. Static objects in other files,
  // such as `bedsOfToday`, read the table before `main` and would otherwise depend on the order in
  // which files are initialized. Activity ids must differ, because `FindActivity` stops at the
  // first match.
  static const std::vector<OperatorActivity> activities{
      {102, 2, "Gift Codes", "Type the code from your letter. Capitals count.", {}},
      {103, 3, "The Swap Table",
       "Things you have for things you want.\n"
       "Each trade can be made as often as its line says, and no oftener, however nicely you ask.\n"
       "What was traded stays traded, also when the cat has sat on it.\n"
       "The kitchen is not responsible for radishes that have changed their minds.\n"
       "The table closes with the gong on the last evening. Whoever stands in the queue by then is still "
       "served.\n"
       "Questions go to the third clerk on the left. He will not know, but he is polite.",
       Items{{{{'a', "1"},
               {'r', "2024-01-01 00:00:00,2099-12-31 23:59:59"},
               {'c', "D_1004_2,A_500"},
               {'b', "D_1005_1"},
               {'n', "5"},
               {'t', "1"}}},
             {{{'a', "2"},
               {'r', "2024-01-01 00:00:00,2099-12-31 23:59:59"},
               {'c', "D_1041_3"},
               {'b', "E_20"},
               {'n', "1"},
               {'t', "2"}}},
             {{{'a', "3"},
               {'r', "2024-01-01 00:00:00,2099-12-31 23:59:59"},
               {'c', "E_30,D_3011_1"},
               {'b', "D_1006_1,A_12000"},
               {'n', "-1"},
               {'t', "3"}}},
             {{{'a', "4"},
               {'r', "2024-01-01 00:00:00,2099-12-31 23:59:59"},
               {'c', "D_1112_50"},
               {'b', "C_4005_1_1"},
               {'n', "2"},
               {'t', "4"}}}}},
      {104, 4, "The Napping Hour", "Lie down for a while and wake up strong.",
       Items{{{{'a', "1"}, {'c', "12:00-14:00,18:00-20:00"}}}}},
      {105, 5, "One Golden Visit", "A gift for a single purchase of yuanbao.",
       Items{{{{'a', "1"}, {'b', "1"}, {'n', "3"}, {'c', "0_100"}, {'t', "0"}, {'r', "E_20,D_1004_1"}}},
             {{{'a', "2"}, {'b', "1"}, {'n', "3"}, {'c', "0_500"}, {'t', "0"}, {'r', "E_120,D_1005_2"}}}}},
      {106, 6, "A Growing Purse", "Gifts for all the yuanbao you buy.",
       Items{{{{'a', "1"}, {'b', "0"}, {'n', "1"}, {'c', "1_300"}, {'t', "0"}, {'r', "D_1041_2"}}},
             {{{'a', "2"}, {'b', "0"}, {'n', "1"}, {'c', "1_1000"}, {'t', "0"}, {'r', "D_1045_2,A_20000"}}}}},
      {107, 7, "The Silk Fund", "Buy a share today and collect every day.",
       Items{{{{'a', "1"}, {'n', "Week of Silk"}, {'b', "100"}, {'t', "7"}, {'r', "E_25"}, {'c', "25"}}},
             {{{'a', "2"},
               {'n', "Month of Silk"},
               {'b', "300"},
               {'t', "30"},
               {'r', "E_22,A_1000"},
               {'c', "22"}}}},
       5 * 24, false, 31},  // who buys the month on the last evening collects to its end
      {110, 10, "The Lucky Wheel", "The first turn is on the house.",
       Items{
           {{{'a', "1"}, {'c', "0_10_20_50_100"}, {'r', "10#20#0#50#80#100#200#500"}, {'t', "0_0_0_1_3"}}}}},
      {111, 11, "Scratch Cards", "Rub three alike and keep them.", {}},
      {112, 12, "Spend and Smile", "Gifts for the yuanbao you spend.",
       Items{{{{'a', "1"}, {'b', "0"}, {'n', "1"}, {'c', "2_200"}, {'t', "0"}, {'r', "A_10000"}}},
             {{{'a', "2"}, {'b', "0"}, {'n', "1"}, {'c', "2_800"}, {'t', "0"}, {'r', "D_1006_1,A_30000"}}}}},
      {114, 14, "Talk for Free", "We top up your phone.",
       Items{{{{'a', "1"}, {'b', "1"}, {'c', "10"}, {'r', "10"}}},
             {{{'a', "2"}, {'b', "1"}, {'c', "50"}, {'r', "50"}}}}},
      {115, 15, "The Sixteen Drawers", "Each draw moves the lucky star a little.",
       Items{{{{'a', "1"}, {'b', "1,20,100"}, {'t', "D_1004_1"}, {'r', "1"}}},
             {{{'a', "2"}, {'b', "2,0,0"}, {'t', "A_1000"}, {'r', "2"}}},
             {{{'a', "3"}, {'b', "3,0,0"}, {'t', "D_1005_1"}, {'r', "3"}}},
             {{{'a', "4"}, {'b', "4,0,0"}, {'t', "A_2000"}, {'r', "4"}}},
             {{{'a', "5"}, {'b', "5,0,0"}, {'t', "D_1041_1"}, {'r', "5"}}},
             {{{'a', "6"}, {'b', "6,0,0"}, {'t', "E_5"}, {'r', "6"}}},
             {{{'a', "7"}, {'b', "7,0,0"}, {'t', "D_1045_1"}, {'r', "7"}}},
             {{{'a', "8"}, {'b', "8,0,0"}, {'t', "A_3000"}, {'r', "8"}}},
             {{{'a', "9"}, {'b', "9,0,0"}, {'t', "D_1006_1"}, {'r', "9"}}},
             {{{'a', "10"}, {'b', "10,0,0"}, {'t', "A_5000"}, {'r', "10"}}},
             {{{'a', "11"}, {'b', "11,0,0"}, {'t', "D_1004_3"}, {'r', "11"}}},
             {{{'a', "12"}, {'b', "12,0,0"}, {'t', "E_10"}, {'r', "12"}}},
             {{{'a', "13"}, {'b', "13,0,0"}, {'t', "D_1005_3"}, {'r', "13"}}},
             {{{'a', "14"}, {'b', "14,0,0"}, {'t', "A_8000"}, {'r', "14"}}},
             {{{'a', "15"}, {'b', "15,0,0"}, {'t', "D_1041_5"}, {'r', "15"}}},
             {{{'a', "16"}, {'b', "16,0,0"}, {'t', "E_200"}, {'r', "16"}}}}},
      {116, 16, "Punctual Guests", "Come at the right time and take a gift.",
       Items{{{{'a', "1"}, {'c', "09:00-10:00"}, {'r', "A_2000"}}},
             {{{'a', "2"}, {'c', "12:00-13:00"}, {'r', "D_1004_1,A_2000"}}},
             {{{'a', "3"}, {'c', "20:00-21:00"}, {'r', "E_5"}}}}},
      {117, 17, "Tell a Friend", "The palace likes company.", {}, 10 * 24, true},
      {118, 18, "The Sharpest Tongue", "Palace fights count this week.", {}, 0.2},
      {119, 19, "The Quickest Fan", "Palace fights count next week too.", {}},
      {120, 8, "Market Day", "Red tags hang in the mall: what bears one is cheaper today.", {}},
      {200, 100, "The Wishing Tree", "Tie a ribbon and see what falls down.",
       Items{{{{'a', "1"}, {'b', "1,10,100"}, {'t', "D_1004_1"}, {'r', "1"}}},
             {{{'a', "2"}, {'b', "2,0,0"}, {'t', "A_1000"}, {'r', "2"}}},
             {{{'a', "3"}, {'b', "3,0,0"}, {'t', "E_5"}, {'r', "3"}}},
             {{{'a', "4"}, {'b', "4,0,0"}, {'t', "D_1045_1"}, {'r', "4"}}},
             {{{'a', "5"}, {'b', "5,0,0"}, {'t', "d_1_1"}, {'r', "5"}}},
             {{{'a', "6"}, {'b', "6,0,0"}, {'t', "D_1041_1"}, {'r', "6"}}},
             {{{'a', "7"}, {'b', "7,0,0"}, {'t', "A_2000"}, {'r', "7"}}},
             {{{'a', "8"}, {'b', "8,0,0"}, {'t', "E_10"}, {'r', "8"}}},
             {{{'a', "9"}, {'b', "9,0,0"}, {'t', "D_1005_1"}, {'r', "9"}}},
             {{{'a', "10"}, {'b', "10,0,0"}, {'t', "d_2_1"}, {'r', "10"}}},
             {{{'a', "11"}, {'b', "11,0,0"}, {'t', "A_5000"}, {'r', "11"}}},
             {{{'a', "12"}, {'b', "12,0,0"}, {'t', "D_1006_1"}, {'r', "12"}}},
             {{{'a', "13"}, {'b', "13,0,0"}, {'t', "E_50"}, {'r', "13"}}},
             {{{'a', "14"}, {'b', "14,0,0"}, {'t', "D_1004_3"}, {'r', "14"}}},
             {{{'a', "15"}, {'b', "15,0,0"}, {'t', "d_3_1"}, {'r', "15"}}},
             {{{'a', "16"}, {'b', "16,0,0"}, {'t', "E_200"}, {'r', "16"}}}}},
  };
  return activities;
}

}  // namespace Practice
