/*
 * Keeps the family's news and answers the client's request for it. The constructor fills the list
 * with made-up deeds of the members, TellNews puts what the player did in front, and ListNews
 * sends the lines of the wanted kinds. They share the lines of the FamilyNews that is kept with
 * the house.
 */
#include "practice/family/News.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "practice/family/House.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// The kinds are joined by ",".
void ListNews(Reply& reply, std::string_view kinds) {
  const Fields wanted{kinds, ","};
  std::vector<Bytes> rows;
  for (const auto& [kind, text] : reply.World<House>().Get<FamilyNews>().lines)
    if (std::ranges::count(wanted, std::to_string(static_cast<int>(kind))) > 0) rows.push_back(Text(text));
  if (wanted.empty()) reply.Problem("news of no kind");
  reply.Add(List8(rows));
}

const Answers newsAnswers{{1416, ListNews}};

}  // namespace

FamilyNews::FamilyNews(const House& house) {
  const Line deeds[]{{NewsOf::Treasury, "2003#{}#D_1115_12"},
                     {NewsOf::Wheel, "2004#{}#D_1004_2"},
                     {NewsOf::WishTree, "2005#{}"},
                     {NewsOf::Study, "2006#{}#19"},
                     {NewsOf::Sweeping, "2008#{}"}};
  for (const Member& member : house.members)
    if (!member.name.empty() && lines.size() < std::size(deeds)) {
      // The number of lines so far picks the deed, so a member without a name uses none up. The
      // size check above keeps the index in range.
      const auto& [kind, text] = deeds[lines.size()];
      lines.push_back({kind, fmt::format(fmt::runtime(text), member.name)});
    }
}

void TellNews(Reply& reply, NewsOf kind, int messageId, std::string_view value) {
  auto& lines = reply.World<House>().Get<FamilyNews>().lines;
  // With the value "D_1004_2" message 2004 becomes "2004#name#D_1004_2"; an empty value leaves no
  // "#" at the end.
  std::string text = fmt::format("{}#{}", messageId, reply.World<Player>().name);
  if (!value.empty()) text += fmt::format("#{}", value);
  lines.insert(lines.begin(), {kind, std::move(text)});
}

}  // namespace Practice
