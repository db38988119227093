#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "net/Request.h"
#include "protocol/requests/IdList.h"

namespace YRBridge {

/// A page of the mailbox: 1, the box (`YRDefine::mailType`), the page from 1, and its number of mails.
inline constexpr QueryRequest<1021, std::uint8_t, std::uint8_t, std::int32_t, std::int16_t>
    SendGetMailListMessage_1021;

struct MailRecord {
  std::int64_t id;
  bool read;
  std::int32_t time;  // server seconds
  std::string roleName;
  std::string content;
  std::uint8_t btype;  // the box
  std::uint8_t stype;  // decides which buttons it has
  std::uint8_t hasAttach;
  std::string attach;  // awards
};
struct MailPage {
  bool read;
  std::uint8_t btype;
  std::int16_t itemsCountPerPage;
  std::int32_t pageIndex;  // from 0, but from 1 on the wire
  std::int32_t totalPagesCount;
  std::int32_t totalItemsCount;
};
struct GetMailListMessage_1021 : MailPage {
  std::vector<MailRecord> mails;
};
void Receive(ZAVByteArray& pack, GetMailListMessage_1021& reply);

/// Marks a mail as read.
inline constexpr Request<1022, std::int64_t> SendReadMailMessage_1022;
/// The same for a mail about an official's power: it costs yuanbao and reveals who used it.
inline constexpr PaidRequest<1022, std::int64_t> SendPaidName_1022;

struct GetMailAward : Request<1023, std::int64_t, std::uint8_t> {
  void operator()(std::int64_t mail) const { Request::operator()(mail, 0); }
};
/// Takes what is attached to a mail.
inline constexpr GetMailAward SendGetMailAwardMessage_1023;
struct GetMailAwardMessage_1023 {
  std::int64_t id;
};

struct WriteMail : Request<1024, std::string_view, std::string_view, std::string_view> {
  void operator()(std::string_view receiver, std::string_view content) const {
    constexpr std::string_view noTitle;
    Request::operator()(receiver, noTitle, content);
  }
};
/// Writes to the player with that name.
inline constexpr WriteMail SendWriteMailMessage_1024;

inline constexpr Request<1025, IdList<>> DeleteMailMessage_1025;

inline constexpr QueryRequest<1026> SendUnreadMailsQuery_1026;

}  // namespace YRBridge
