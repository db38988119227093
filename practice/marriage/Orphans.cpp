/*
 * Lists the children of one sex who are up for adoption and lets the player pay to take one home.
 * Both handlers share the `Orphanage` of the reply's world. Beds change hands only when somebody
 * asks for the list; adopting merely refuses a child whose time is over. Adoption removes the bed
 * together with its child.
 */
#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/princes/Children.h"

/// The orphanage.
namespace Practice {
namespace {

struct Orphan {
  std::int64_t id;
  std::string name;
  std::uint8_t sex;  // 1 boy, 0 girl
  std::int16_t level;
  std::int32_t price;
  // The length of the whole stay, measured from `came`; it is not counted down.
  int hoursLeft;          // 0: for as long as it takes
  std::string next = {};  // who gets the bed afterwards
  std::int64_t came = The<Clock>().DateSeconds();
};

struct Orphanage {
  std::vector<Orphan> children{
      {9001, "Little Drum", 1, 12, 200, 5, "Loud Flute"},   {9002, "Sparrow", 1, 8, 120, 0},
      {9003, "Three Buttons", 1, 15, 380, 2, "Left Shoe"},  {9004, "Pebble", 1, 5, 90, 30, "Acorn"},
      {9005, "Old Soul", 1, 22, 620, 11, "Early Bird"},     {9006, "Whistle", 1, 9, 150, 1, "Hiccup"},
      {9007, "Peach Pit", 0, 14, 300, 7, "Dumpling"},       {9008, "Kite", 0, 10, 180, 0},
      {9009, "Seven Freckles", 0, 18, 450, 3, "Two Plaits"}};

  std::int64_t EndOf(const Orphan& one) const {
    return one.hoursLeft == 0 ? 0 : one.came + one.hoursLeft * 3600;
  }
  /// With somebody else.
  bool HasGone(const Orphan& one) const {
    return one.hoursLeft != 0 && EndOf(one) <= The<Clock>().DateSeconds();
  }
};

void ListOrphans(Reply& reply, std::uint8_t sex) {
  auto& home = reply.World<Orphanage>();
  std::vector<Bytes> rows;
  for (Orphan& one : home.children) {
    if (one.sex != sex) continue;
    // Several stays may have passed since the last list, hence a loop. Whistle (9006, 1 hour) is
    // Hiccup (9106) after one hour and Whistle again (9206) after two, as the two names swap. Each
    // stay begins where the one before ended, not now.
    while (home.HasGone(one))
      one = {one.id + 100, one.next, one.sex, one.level, one.price, one.hoursLeft, one.name, home.EndOf(one)};
    const int force = one.level * 14, recovery = one.level * 9;
    rows.push_back({I64(one.id), I16(one.level), U8(one.sex), Text(one.name), I32(one.price),
                    I32(home.EndOf(one)), I32(force * 3 / 2), I32(force), I32(recovery * 3 / 2),
                    I32(recovery)});
  }
  reply.Add(List32(rows));
}

void Adopt(Reply& reply, std::int64_t id) {
  auto& home = reply.World<Orphanage>();
  auto& children = home.children;
  const auto child = std::ranges::find(children, id, &Orphan::id);
  if (child == children.end() || home.HasGone(*child)) return reply.Refuse(noLongerThere);
  if (!reply.World<Children>().HasRoom()) return reply.Refuse(enoughChildren);
  // Paid after the checks, so that a refusal costs nothing. The erasure comes last because `child`
  // is read until then.
  if (!Pay(reply, Coin::Yuanbao, child->price)) return;
  AddChild(reply, child->name, child->sex, child->level);
  children.erase(child);
  reply.Add(I64(id));
}

const Answers orphanAnswers{{1672, ListOrphans}, {1673, Adopt}};

}  // namespace
}  // namespace Practice
