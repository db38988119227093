#pragma once

#include <algorithm>
#include <array>
#include <functional>
#include <string>
#include <type_traits>
#include <vector>

#include "framework/Replies.h"
#include "framework/ZAVLogicExtend.h"

/// What the lotteries owe the player. The server draws the prize and takes the price, but it gives the prize
/// only when it is asked, after the show. Where something ends the show, the prize is asked for as the page
/// closes; where that was a lost connection, after the next login.
class OwedPrizes {
 public:
  /// The replies that give a prize: a scratch card, the wheel, the drawers.
  static constexpr std::array replies{1124, 1125, 1159};

  /// The page sends the request itself when its show is over. `Prize` is the record of the reply.
  template <class Prize, class Request, class... Values>
  void Add(ZAVLogicExtend& page, const Request& request, const Values&... values) {
    static_assert(std::ranges::find(replies, Request::id) != replies.end());
    Add({.reply = Request::id, .page = &page, .ask = [=] { request(values...); }, .award = AwardIn<Prize>});
  }

  /// After a login.
  void AskAgain();
  void OnReply(int messageId, ZAVByteArray& reply);

 private:
  struct Owed {
    int reply;
    ZAVLogicExtend* page;  // nothing once it has closed
    std::function<void()> ask;
    std::function<std::string(ZAVByteArray& reply)> award;
    std::string player = {};  // the next login may be somebody else's
  };
  std::vector<Owed> all;  // the oldest first

  void Add(Owed prize);
  void OnPageClosed(const ZAVLogicExtend& page);

  template <class Prize>
  static std::string AwardIn(ZAVByteArray& reply) {
    const Prize* const prize = ReplyOf<Prize>(reply);
    if constexpr (std::is_integral_v<decltype(Prize::award)>)
      return prize->award > 0 ? "E_" + std::to_string(prize->award) : "";
    else
      return prize->award;
  }
};
