/*
 * Reads the tree's state field by field, since its wish slots travel as one text.
 */
#include "protocol/requests/FamilyWishTree.h"

#include "common/Fields.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, WishTreeState_1412& reply) {
  reply.Lv = pack.GetByte();
  reply.exp = pack.GetInt();
  // Slots are divided by "," and their parts by "#": "x#2#5#0" is the award x, fulfilled 2 times
  // of 5 and not yet taken.
  for (const std::string_view text : YRUtils::split(pack.GetUtf8View(), ",")) {
    const Fields slot{text, "#"};
    const auto number = [&](std::size_t index) { return static_cast<int>(slot.Number(index)); };
    reply.slots.push_back({std::string(slot[0]), number(1), number(2), number(3)});
  }
}

}  // namespace YRBridge
