#include <algorithm>
#include <vector>

#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"

namespace Practice {
namespace {

struct Letter {
  std::int64_t id;
  std::uint8_t box, kind;  // boxes: 1 palace, 2 battles, 3 friends
  std::string from, text, attached;
  bool isRead = false;
};

struct Mailbox {
  std::vector<Letter> letters{
      {1, 1, 0, "", "The kitchen sends its regards, and something to buy cakes with.", "A_1000"},
      {2, 3, 0, "Lady Wen", "Come to the pond tonight. Bring nobody.", ""},
      {3, 1, 0, "", "Your lantern was found on the roof again.", "", true},
  };
  std::int64_t Unread() const {
    return std::ranges::count_if(letters, [](const Letter& letter) { return !letter.isRead; });
  }
};

void ShowPage(Reply& reply, std::uint8_t flag, std::uint8_t box, std::int32_t page, std::int16_t size) {
  std::vector<const Letter*> found;
  for (const Letter& letter : reply.World<Mailbox>().letters)
    if (box == 0 || letter.box == box) found.push_back(&letter);
  const auto total = static_cast<std::int32_t>(found.size());
  reply.Add(U8(flag), U8(box), I16(size), I32(page), I32((total + size - 1) / size), I32(total));
  for (int index = (page - 1) * size; index < std::min<int>(page * size, total); ++index) {
    const Letter& letter = *found[static_cast<std::size_t>(index)];
    reply.Add(I64(letter.id), U8(letter.isRead), I32(The<Clock>().DateSeconds() - 3600), Text(letter.from),
              Text(letter.text), U8(letter.box), U8(letter.kind), U8(!letter.attached.empty()),
              Text(letter.attached));
  }
}

void Read(Reply& reply, std::int64_t id) {
  for (Letter& letter : reply.World<Mailbox>().letters) letter.isRead |= letter.id == id;
}

/// Ids joined by "_".
void Delete(Reply& reply, std::string_view ids) {
  const std::string all = "_" + std::string(ids) + "_";
  std::erase_if(reply.World<Mailbox>().letters, [&](const Letter& letter) {
    return all.find("_" + std::to_string(letter.id) + "_") != std::string::npos;
  });
}

const Answers mailAnswers{
    {1021, ShowPage},
    {1022, Read},
    {1023, [](Reply& reply, std::int64_t id, std::uint8_t /*always 0*/) { reply.Add(I64(id)); }},
    {1024, [](Reply&, std::string_view /*to*/, std::string_view /*title*/, std::string_view /*text*/) {}},
    {1025, Delete},
    {1026, [](Reply& reply) { reply.Add(I32(reply.World<Mailbox>().Unread())); }},
};

}  // namespace
}  // namespace Practice
