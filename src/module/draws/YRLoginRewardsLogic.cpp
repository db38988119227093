#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "data/config/Items.h"
#include "protocol/requests/DailyRewards.h"
#include "util/Guide.h"
#include "util/Screen.h"
#include "util/screens/Badges.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"
#include "util/ui/Things.h"

namespace {

constexpr int days = 7;
constexpr int RewardOf(int day) { return 8999 + day; }

}  // namespace

/// A present for each of the first seven days on which the player comes. She takes them one by one, the
/// oldest first.
class YRLoginRewardsLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_get", &YRLoginRewardsLogic::OnGetBtnClickMethod);
    OnReply(YRBridge::SendLoginAward_1052, &YRLoginRewardsLogic::OnAwardTaken,
            [this] { ZAVLogicUtil::CloseLogic(this); });
    for (int day = 1; day <= days; ++day)
      OnClick(fmt::format("sprite_head{}", day),
              [day](const Touch& touch) { YRUtils::ShowPopupTipByPropId(RewardOf(day), touch); });
    Follow(&YRLoginRewardsLogic::Show);
    After(1s, [] { YRUtils::PostNewGuideJustWatchDoneEvent(); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto& items = ModelManager::GetJsonModel(YRDefine::JSON::item_define);
    for (int day = 1; day <= days; ++day) {
      YRUIUtils::ShowThing(Head(day), YRUIUtils::ShownItem(items[RewardOf(day)]), {.name = ""});
      SetText(Head(day), "lbl_day", TextWith("login_day", day));
    }
  }

  CZAVNode& Head(int day) const { return *FindNode(fmt::format("sprite_head{}", day)); }
  static LoginRewards Rewards() {
    return YRCacheManager::GetRoleInfoModel().table.loginrewards_table.value_or(LoginRewards{});
  }

  /// Days that the server has listed and that are not taken, the oldest first.
  static std::vector<int> Waiting() {
    const LoginRewards rewards = Rewards();
    std::vector<int> waiting;
    for (std::size_t i = 0; i < rewards.info.size(); i += 2) {
      const auto day = static_cast<int>(YRUtils::ToNumber(rewards.info[i]));
      const bool isTaken = i + 1 < rewards.info.size() && YRUtils::ToNumber(rewards.info[i + 1]) == 1;
      if (day >= 1 && day <= days && !isTaken) waiting.push_back(day);
    }
    std::ranges::sort(waiting);
    return waiting;
  }

  void Show() {
    const LoginRewards rewards = Rewards();
    const std::vector<int> waiting = Waiting();
    FindNode<CZAVLabel>("lbl_days")->SetString(TextWith("login_days", std::clamp(rewards.day, 1, days)));
    for (int day = 1; day <= days; ++day) {
      const bool isListed =
          std::ranges::find(rewards.info, std::to_string(day)) != rewards.info.end() && day <= rewards.day;
      const bool isWaiting = std::ranges::find(waiting, day) != waiting.end();
      PartOf(Head(day), "spt_done")->SetVisible(isListed && !isWaiting);
      PartOf(Head(day), "spt_waiting")->SetVisible(isWaiting);
    }
    FindNode("btn_get")->SetVisibleAndRespondTouchRecur(!waiting.empty());
  }

  void OnGetBtnClickMethod() {
    const std::vector<int> waiting = Waiting();
    if (waiting.empty()) return ZAVLogicUtil::CloseLogic(this);
    Ask(YRBridge::SendLoginAward_1052, waiting.front());
  }

  void OnAwardTaken(const YRBridge::LoginAward_1052& reply) {
    const Fields info{reply.strInfo, "_"};
    if (auto& rewards = YRCacheManager::GetRoleInfoModel().table.loginrewards_table)
      rewards->info = {info.begin(), info.end()};
    YRUtils::PlayAcquireAwardHandler(this, reply.awards);
  }
};
REGISTER_LOGIC(YRLoginRewardsLogic);
