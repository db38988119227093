/*
 * Sends the choice of a head picture and keeps the camp in the league cache in step with replies
 * 1007 and 1008, whether the camp was chosen or changed.
 */
#include "protocol/requests/Role.h"

#include <utility>

#include "data/cache/YRLeagueCacheModel.h"
#include "framework/Replies.h"

namespace YRBridge {

void HeadPicture::operator()(std::int32_t card) const {
  constexpr Request<id, std::uint8_t, std::int32_t> send;
  // The leading 1 marks a card number; the other overload sends 2 before a picture given as text.
  send(1, card);
}

void HeadPicture::operator()(std::string_view picture) const {
  ZAVByteArray pack = ZAVPacketBuffer::CreatePacket(id);
  pack.AddByte(2).AddData(picture);
  // The packet is moved away here, so it must be complete before this call.
  The<ZAVSockets>().SendToGameServer(std::move(pack));
}

void Receive(ZAVByteArray& pack, CampChoice_1007& reply) {
  reply = pack.Get<CampChoice_1007>();
  YRCacheManager::GetLeagueCacheModel().SetCampId(reply.camp_id);
}

void Receive(ZAVByteArray& pack, CampChange_1008& reply) {
  reply = pack.Get<CampChange_1008>();
  YRCacheManager::GetLeagueCacheModel().SetCampId(reply.camp_id);
}

const ReadOnArrival roleReplies{On<CampChoice_1007>(1007), On<CampChange_1008>(1008)};

}  // namespace YRBridge
