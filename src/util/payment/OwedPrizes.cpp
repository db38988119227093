#include "util/payment/OwedPrizes.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Notices.h"
#include "data/cache/YRRoleCacheModel.h"
#include "util/things/Awards.h"

namespace {

std::string CurrentPlayer() {
  const AccountInfo& account = YRCacheManager::GetRoleInfoModel().table.accountInfo;
  return fmt::format("{} {}", account.sid, account.roleId);
}

}  // namespace

void OwedPrizes::Add(Owed prize) {
  prize.player = CurrentPlayer();
  prize.page->AtClose([page = prize.page] { The<OwedPrizes>().OnPageClosed(*page); });
  all.push_back(std::move(prize));
}

void OwedPrizes::OnPageClosed(const ZAVLogicExtend& page) {
  for (Owed& prize : all)
    if (prize.page == &page) {
      prize.page = nullptr;
      prize.ask();
    }
}

void OwedPrizes::AskAgain() {
  for (const Owed& prize : all)
    if (!prize.page && prize.player == CurrentPlayer()) prize.ask();
}

void OwedPrizes::OnReply(int messageId, ZAVByteArray& reply) {
  const auto answered = std::ranges::find_if(
      all, [=](const Owed& prize) { return prize.reply == messageId && prize.player == CurrentPlayer(); });
  if (answered == all.end()) return;
  const Owed prize = std::move(*answered);
  all.erase(answered);
  // Her page tells her, and a refusal means that she has it: only the answer was lost.
  if (prize.page || reply.GetErrCode() != 0) return;
  const std::string award = prize.award(reply);
  if (!award.empty()) YRUtils::ShowNotificationNormal(YRUtils::GetAwardStrByConfig(award));
}
