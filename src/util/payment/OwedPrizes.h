#pragma once

#include <algorithm>
#include <array>
#include <functional>
#include <string>
#include <type_traits>
#include <vector>

#include "framework/Replies.h"
#include "framework/ZAVUILogicExtend.h"

/// What the lotteries owe the player. The server draws the prize and takes the price, but it gives the prize
/// only when it is claimed, after the show. It is claimed until the server has given it or says why not: by
/// the page that has drawn it, and when that has closed without it.
class OwedPrizes {
 public:
  /// The replies that give a prize: a scratch card, the wheel, the drawers.
  static constexpr std::array replies{1124, 1125, 1159};

  /// The page hears the reply to the request with its own `OnReply`. `Prize` is the record of the reply.
  template <class Prize, class Request, class... Values>
  void Add(ZAVUILogicExtend& page, const Request& request, const Values&... values) {
    static_assert(std::ranges::find(replies, Request::id) != replies.end());
    Add({.reply = Request::id,
         .page = &page,
         .ask = [=](ZAVUILogicExtend* asker) { asker ? asker->Ask(request, values...) : request(values...); },
         .award = AwardIn<Prize>});
  }
  /// The page's show is over.
  void Claim(const ZAVUILogicExtend& page);

  /// Whether a prize should have been given by now.
  bool AreDue() const;
  void ClaimAgain();
  void OnReply(int messageId, ZAVByteArray& reply);

 private:
  struct Owed {
    int reply;
    ZAVUILogicExtend* page;  // nothing once it has closed
    std::function<void(ZAVUILogicExtend* page)> ask;
    std::function<std::string(ZAVByteArray& reply)> award;
    std::string player = {};  // the next login may be somebody else's
    bool isDue = false, isAsked = false;
  };
  std::vector<Owed> all;

  void Add(Owed prize);
  bool IsDue(const Owed& prize) const;
  void OnPageClosed(const ZAVLogicExtend& page);
  void ClaimNext(int messageId);

  template <class Prize>
  static std::string AwardIn(ZAVByteArray& reply) {
    const Prize* const prize = ReplyOf<Prize>(reply);
    if constexpr (std::is_integral_v<decltype(Prize::award)>)
      return prize->award > 0 ? "E_" + std::to_string(prize->award) : "";
    else
      return prize->award;
  }
};
