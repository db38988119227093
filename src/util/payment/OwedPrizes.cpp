/*
 * Holds drawn prizes in one list until the server answers the claim for them. A prize becomes due
 * when its page says so or closes, and then one request per reply id goes out at a time. The reply
 * removes the asked prize and starts the next claim of that kind.
 */
#include "util/payment/OwedPrizes.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Notices.h"
#include "data/cache/YRRoleCacheModel.h"
#include "util/server/Connections.h"
#include "util/things/Awards.h"

namespace {

std::string CurrentPlayer() {
  const AccountInfo& account = YRCacheManager::GetRoleInfoModel().table.accountInfo;
  return fmt::format("{} {}", account.sid, account.roleId);
}

}  // namespace

void OwedPrizes::Add(Owed prize) {
  prize.player = CurrentPlayer();
  // The closing hook finds the list anew through The<OwedPrizes>() and uses the page only to
  // recognise its prizes.
  prize.page->AtClose([page = prize.page] { The<OwedPrizes>().OnPageClosed(*page); });
  all.push_back(std::move(prize));
}

void OwedPrizes::Claim(const ZAVUILogicExtend& page) {
  for (Owed& prize : all)
    if (prize.page == &page) prize.isDue = true;
  ClaimAgain();
}

void OwedPrizes::OnPageClosed(const ZAVLogicExtend& page) {
  for (Owed& prize : all)
    if (prize.page == &page) {
      // Clearing the pointer makes the later claim go out without a page, instead of through one
      // that is gone.
      prize.page = nullptr;
      prize.isDue = true;
    }
  ClaimAgain();
}

bool OwedPrizes::IsDue(const Owed& prize) const { return prize.isDue && prize.player == CurrentPlayer(); }
bool OwedPrizes::AreDue() const {
  return std::ranges::any_of(all, [this](const Owed& prize) { return IsDue(prize); });
}

void OwedPrizes::ClaimAgain() {
  for (const int reply : replies) ClaimNext(reply);
}

/// One at a time of each kind, so that it is known which one a reply answers.
void OwedPrizes::ClaimNext(int messageId) {
  const bool isConnected = YRUtils::CheckMainConnectionValid() && !YRUtils::GetIsReconnectingServer();
  if (!isConnected || The<ReplyWait>().MayBeAnswered(messageId)) return;
  // No reply of this kind is awaited here, so an older mark is stale and must not catch the next
  // reply.
  for (Owed& prize : all) prize.isAsked = prize.isAsked && prize.reply != messageId;
  const auto next =
      std::ranges::find_if(all, [&](const Owed& prize) { return prize.reply == messageId && IsDue(prize); });
  if (next == all.end()) return;
  next->isAsked = true;
  std::rotate(next, next + 1, all.end());  // if it is refused, the others have their turn before it
  // After the rotation the chosen prize is last, no longer at next: A, B, C with A chosen becomes
  // B, C, A.
  all.back().ask(all.back().page);
}

void OwedPrizes::OnReply(int messageId, ZAVByteArray& reply) {
  const int refusal = reply.GetErrCode();
  // An error that is not a known reason keeps the prize in the list, to be claimed again.
  if (refusal != 0 && !The<Refusals>().IsReason(refusal)) return;
  const auto answered =
      std::ranges::find_if(all, [=](const Owed& prize) { return prize.reply == messageId && prize.isAsked; });
  if (answered == all.end()) return;
  // Moved out first, because erasing destroys the element and ClaimNext may reorder the rest.
  const Owed prize = std::move(*answered);
  all.erase(answered);
  ClaimNext(messageId);
  if (prize.page || refusal != 0) return;  // her page tells her
  const std::string award = prize.award(reply);
  if (!award.empty()) YRUtils::ShowNotificationNormal(YRUtils::GetAwardStrByConfig(award));
}
