/*
 * Handles decisions on the family as a whole: upgrading it, shortening the builders' rest,
 * renaming it and changing its password. Each request is checked or paid for before the House
 * changes, so a refusal leaves the House as it was.
 */
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/Goods.h"

/// What its heads decide about the family as a whole: its level, its name and its password.
namespace Practice {
namespace {

constexpr std::int64_t hour = 3600;

/// The cost of the next level grows with the square of the present one. The builders rest afterwards.
void UpgradeFamily(Reply& reply) {
  constexpr std::uint8_t highestLevel = 10;
  auto& house = reply.World<House>();
  const std::int64_t now = The<Clock>().DateSeconds();
  // Reckoned from the level before the upgrade. Level 5 costs 500 * 25 = 12'500 power and 20'000 *
  // 25 = 500'000 funds.
  const std::int32_t size = house.level * house.level, power = 500 * size, funds = 20'000 * size;
  if (now < house.restUntil) return reply.Refuse(notReadyYet);
  if (house.level >= highestLevel || house.power < power || house.funds < funds)
    return reply.Refuse(somethingMissing);
  ++house.level;
  house.power -= power;
  house.funds -= funds;
  house.restUntil = now + 12 * hour;
  Remember(reply, 6, "");
  ShowFamily(reply);
  reply.Add(I32(house.restUntil), I32(house.funds));
}

void ShortenRest(Reply& reply, std::int32_t hours) {
  constexpr std::int16_t nothingLeft = 3372;
  if (hours != 72 && hours != 24 && hours != 6 && hours != 1) reply.Problem("an unknown number of hours");
  auto& house = reply.World<House>();
  // Checked before Pay, so nothing is charged once the rest is over.
  if (house.restUntil <= The<Clock>().DateSeconds()) return reply.Refuse(nothingLeft);
  if (!Pay(reply, Coin::Yuanbao, 60 * hours)) return;
  // This may land in the past, as when 24 hours are taken off a rest of 12. UpgradeFamily then
  // simply sees a finished rest.
  house.restUntil -= hours * hour;
  reply.Add(U8(house.level), I32(house.restUntil));
}

void RenameFamily(Reply& reply, std::string_view name, std::int16_t item) {
  if (!TakeItem(reply, item)) return;
  reply.World<House>().name = name;
  ShowFamily(reply);
  reply.Add(Text(name));
}

// The new password comes first and the old one second. Both have the same type, so the compiler
// would not notice a swap.
void ChangeFamilyPassword(Reply& reply, std::string_view password, std::string_view old) {
  auto& house = reply.World<House>();
  if (old != house.password) return reply.Refuse(wrongPassword);
  house.password = password;
  reply.Add(Text(password));
}

const Answers familyHallAnswers{
    {1359, UpgradeFamily}, {1368, RenameFamily}, {1379, ShortenRest}, {1389, ChangeFamilyPassword}};

}  // namespace
}  // namespace Practice
