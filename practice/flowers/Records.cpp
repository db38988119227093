/*
 * Shows the flower records page by page and deletes those the client names, working directly on
 * the lists in Gifts.
 */
#include <fmt/format.h>

#include <ranges>

#include "practice/flowers/Gifts.h"
#include "practice/Paging.h"

/// The records of flowers, the latest first, and their deletion.
namespace Practice {
namespace {

enum Box : std::uint8_t { Sent, Received };

// Box 0 is what she sent; any other value means what she received.
std::vector<Bouquet>& RecordsOf(Reply& reply, std::uint8_t box) {
  auto& gifts = reply.World<Gifts>();
  return box == Sent ? gifts.sent : gifts.received;
}

void ShowRecords(Reply& reply, std::uint8_t box, std::int32_t page, std::int16_t size) {
  std::vector<Bytes> rows;
  // Bouquets are appended, so walking backwards puts the latest first, before TurnTo picks the
  // page.
  for (const Bouquet& one : RecordsOf(reply, box) | std::views::reverse)
    rows.push_back(
        {I64(one.id), I16(one.flower), I32(one.count), Text(one.person), I32(one.time), Text(one.words)});
  const auto shown = TurnTo(reply, rows, page, size);
  reply.Add(List8(shown));
}

/// Ids joined by "_".
void DeleteRecords(Reply& reply, std::uint8_t box, std::string_view ids) {
  // The outer "_" let whole ids be matched: "11_21" becomes "_11_21_", where "_1_" is not found.
  const std::string all = fmt::format("_{}_", ids);
  std::erase_if(RecordsOf(reply, box), [&](const Bouquet& one) {
    return all.find(fmt::format("_{}_", one.id)) != std::string::npos;
  });
}

const Answers recordAnswers{{1249, ShowRecords}, {1250, DeleteRecords}};

}  // namespace
}  // namespace Practice
