/*
 * Decodes the report's fields that need more than a plain read: texts with separators and the
 * counted list of cards. Each Read takes its own field off the pack, so the order of calls must
 * follow the wire.
 */
#include "data/cache/FightReport.h"

#include <ranges>
#include <string_view>
#include <utility>

#include "common/Fields.h"

namespace wire {

std::optional<FightSkills> Field<std::optional<FightSkills>>::Read(ZAVByteArray& pack) {
  const std::string_view text = pack.GetUtf8View();
  if (text.empty()) return std::nullopt;
  // "250_3011#3012" gives the value 250 and two ids; "250" alone gives no ids. Text from a second
  // "_" on is ignored.
  const std::size_t end = text.find('_');
  FightSkills skills{static_cast<int>(YRUtils::ToNumber(text.substr(0, end))), {}};
  if (end == std::string_view::npos) return skills;
  const std::string_view ids = text.substr(end + 1);
  for (const std::string_view id : YRUtils::split(ids.substr(0, ids.find('_')), "#"))
    skills.ids.emplace_back(id);
  return skills;
}

FightPrince Field<FightPrince>::Read(ZAVByteArray& pack) {
  std::string_view fields[3];  // each has its place, so a prince may be without a name
  std::size_t count = 0;
  // Fields after the third are dropped, and missing ones stay empty.
  for (const auto field : std::views::split(pack.GetUtf8View(), '#'))
    if (count < 3) fields[count++] = std::string_view(field.begin(), field.end());
  FightPrince prince{std::string(fields[0]), static_cast<int>(YRUtils::ToNumber(fields[1])), {}};
  for (const auto fashion : std::views::split(fields[2], ','))
    prince.fashions.emplace_back(fashion.begin(), fashion.end());
  return prince;
}

FightTeam Field<FightTeam>::Read(ZAVByteArray& pack) {
  FightTeam team{pack.GetByte(), {}};
  for (int i = 0; i < team.count; ++i) {
    auto card = pack.Get<FightCard>();
    // Copied first, because the card is moved in the same call. Of two cards with one place the
    // later stays, so the map can hold fewer than the count.
    const int pos = card.pos;
    team.cards.insert_or_assign(pos, std::move(card));
  }
  return team;
}

NumberAsText Field<NumberAsText>::Read(ZAVByteArray& pack) {
  return {static_cast<int>(YRUtils::ToNumber(pack.GetUtf8View()))};
}

JoinedIds Field<JoinedIds>::Read(ZAVByteArray& pack) {
  JoinedIds ids;
  for (const std::string_view id : YRUtils::split(pack.GetUtf8View(), "#")) ids.emplace_back(id);
  return ids;
}

}  // namespace wire
