#include "practice/family/News.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "practice/World.h"

namespace Practice {
namespace {

/// The kinds are joined by ",".
void ListNews(Reply& reply, std::string_view kinds) {
  const Fields wanted{kinds, ","};
  std::vector<Bytes> rows;
  for (const auto& [kind, text] : reply.World<FamilyNews>().lines)
    if (std::ranges::count(wanted, std::to_string(static_cast<int>(kind))) > 0) rows.push_back(Text(text));
  if (wanted.empty()) reply.Problem("news of no kind");
  reply.Add(List8(rows));
}

const Answers newsAnswers{{1416, ListNews}};

}  // namespace

void TellNews(Reply& reply, NewsOf kind, int messageId, std::string_view value) {
  auto& lines = reply.World<FamilyNews>().lines;
  std::string text = fmt::format("{}#{}", messageId, reply.World<Player>().name);
  if (!value.empty()) text += fmt::format("#{}", value);
  lines.insert(lines.begin(), {kind, std::move(text)});
}

}  // namespace Practice
