#include <fmt/format.h>

#include <algorithm>

#include "practice/flowers/Gifts.h"

/// The records of flowers, the latest first, and their deletion.
namespace Practice {
namespace {

enum Box : std::uint8_t { Sent, Received };

std::vector<Bouquet>& RecordsOf(Reply& reply, std::uint8_t box) {
  auto& gifts = reply.World<Gifts>();
  return box == Sent ? gifts.sent : gifts.received;
}

void ShowRecords(Reply& reply, std::uint8_t box, std::int32_t page, std::int16_t size) {
  const auto& records = RecordsOf(reply, box);
  const int total = static_cast<int>(records.size());
  std::vector<Bytes> rows;
  for (int i = (page - 1) * size; i < std::min(page * size, total); ++i) {
    const Bouquet& one = records[static_cast<std::size_t>(total - 1 - i)];
    rows.push_back(
        {I64(one.id), I16(one.flower), I32(one.count), Text(one.person), I32(one.time), Text(one.words)});
  }
  reply.Add(I32(page), I16(size), I32((total + size - 1) / size), List8(rows));
}

/// Ids joined by "_".
void DeleteRecords(Reply& reply, std::uint8_t box, std::string_view ids) {
  const std::string all = fmt::format("_{}_", ids);
  std::erase_if(RecordsOf(reply, box), [&](const Bouquet& one) {
    return all.find(fmt::format("_{}_", one.id)) != std::string::npos;
  });
}

const Answers recordAnswers{{1249, ShowRecords}, {1250, DeleteRecords}};

}  // namespace
}  // namespace Practice
