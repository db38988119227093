/*
 * Turns the counted list into a map by character; of two entries for one character the later
 * stays.
 */
#include "protocol/requests/FlowerFavour.h"

namespace YRBridge {

void Receive(ZAVByteArray& pack, Favours_1510& reply) {
  for (const CharacterFavour& favour : pack.Get<Counted<std::int32_t, CharacterFavour>>())
    reply[favour.npcID] = favour;
}

}  // namespace YRBridge
