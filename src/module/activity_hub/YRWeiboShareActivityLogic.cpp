/*
 * Lets the player share a text on one of three services, with a pause between shares, and collect
 * rewards for the number of shares. The server's replies all carry the same Shares record, which
 * OnShares stores and from which it starts the pause. The reward list keeps no state of its own:
 * it finds the sharing logic, reads the record from it for each cell and hands clicks back to
 * Take. The shared ShareWords remember which text was drawn last.
 */
#include <algorithm>

#include "common/Countdown.h"
#include "common/NodeEffects.h"
#include "data/config/Messages.h"
#include "data/config/Rewards.h"
#include "engine/base/Dice.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "platform/settings/Settings.h"
#include "protocol/requests/Share.h"
#include "util/payment/Payment.h"
#include "util/Screen.h"
#include "util/things/Awards.h"
#include "util/ui/ListSteps.h"

namespace {

/// How it stands, as each reply says.
struct Shares {
  std::uint8_t count = 0;
  std::int32_t lastTime = 0;  // in seconds
  std::string stepsTaken;     // joined by ","
};

/// The words that were offered last; the next ones are others.
struct ShareWords {
  int id = 9100;
};

}  // namespace

/// Telling the world of the game, once in a while, through the store's own SDK: a part of the hub's screen
/// and of a page in the activity window.
class YRWeiboShareActivityLogic final : public ZAVUILogicExtend {
  using Self = YRWeiboShareActivityLogic;

 public:
  // Before the first reply this is an empty record, so callers see no shares and no steps taken.
  Shares GetShares() const { return shares.value_or(Shares{}); }
  void Take(const RewardRow& reward) {
    // The reply to the request carries only the new Shares, so the name for the notification has
    // to be kept here until it comes.
    taking = reward.name;
    Ask(YRBridge::SendShareAward_1151, YRUtils::ToNumber(reward.stype));
  }

 private:
  Child<CZAVLabel> words{*this, "lbl_info"}, time{*this, "label_share_time"};
  std::optional<Shares> shares;
  Need rewards{*this, shares, YRBridge::SendShareQuery_1152};
  std::string taking;  // the name of the reward that was asked for
  Countdown rest{*this, [this](std::int64_t left) { time->SetString(YRUtils::GetCDTimeStr(left)); },
                 [this] { time->SetString("00:00:00"); }};

  ZAVDataListLogicExtend* Rewards() const {
    // The cast gives null when the object found is not a data list.
    return dynamic_cast<ZAVDataListLogicExtend*>(
        FindSubLogicObject(YRDefine::Logic::YRWeiboShareHorListLogic));
  }

  void RegisterCallback() override {
    OnClick("btn_share_sina", [this] { Share("sina"); });
    OnClick("btn_share_tencent", [this] { Share("tencent"); });
    OnClick("btn_share_weixin", [this] { Share("weixin"); });
    OnClick("btn_random_msg", &Self::OnRandomBtnClicked);
    OnClick("btn_prev", [this] { YRUIUtils::MoveHorListToRight(Rewards()); });
    OnClick("btn_next", [this] { YRUIUtils::MoveHorListToLeft(Rewards()); });
    // The server hears of a share through this event; Share itself only opens the sharing dialogue
    // and sends no request.
    OnEvent("event_blog_result", [this] { Ask(YRBridge::SendShare_1150); });
    OnReply(YRBridge::SendShareQuery_1152, &Self::OnShares);
    OnReply(YRBridge::SendShare_1150, &Self::OnShares);
    OnReply(YRBridge::SendShareAward_1151, [this](const Shares& reply) {
      // The record is refreshed first; it has the same form as the replies to the query and to a
      // share.
      OnShares(reply);
      YRUtils::ShowNotificationNormal(fmt::format("{}{}{}", YRCacheManager::GetRoleInfoModel().GetRoleName(),
                                                  XMLManager::GetString("acquire_str"), taking));
    });
  }
  void CustomInitializeAfterDataAndResLoaded() override {
    // The same text that the countdown leaves at its end, so the label reads alike before a pause
    // and after one.
    time->SetString("00:00:00");
    FindNode<CZAVBtn>("btn_share_tencent")->Enable(ZAVPlatformUtil::GetDeviceType() == "android");
  }

  void OnShares(const Shares& reply) {
    // In milliseconds: 1'500'000 / 1000 / 60 makes 25 minutes.
    constexpr std::int64_t pause = 1'500'000;
    shares = reply;
    // lastTime is in seconds and the countdown in milliseconds, hence the conversion before the
    // pause is added. A lastTime of 0 ends 25 minutes after the epoch, long past, so it holds
    // nobody back.
    rest.To(YRUtils::InMilliseconds(reply.lastTime) + pause);
  }

  /// The game's accounts there are settings of the build; without them the service does nothing.
  void Share(std::string_view service) {
    // The pause is measured against the server's clock, as lastTime comes from there; while it
    // lasts, only the notice appears.
    if (YRUtils::GetCurrServerTime() < rest.GetMoment()) return YRUtils::ShowNotice("weiboShare_tips");
    const auto setting = [service](std::string_view name) {
      return The<Settings>().GetString(fmt::format("share_{}_{}", service, name));
    };
    YRUtils::ShowShare({.key = setting("key"),
                        .secret = setting("secret"),
                        .name = setting("name"),
                        .content = std::string(words->GetString()),
                        .imagePath = "",
                        .url = ""});
  }

  void OnRandomBtnClicked() {
    // Five texts, so last - first is 4. With Below(4) giving 0 to 3, the step is 1 to 4 and never
    // a full round of 5, which would repeat the text. From 9103 with a draw of 2: 3 + 1 + 2 = 6, 6
    // % 5 = 1, so the next is 9101.
    constexpr int first = 9100, last = 9104;
    // A reference, so that the assignment below also changes the remembered id and the next draw
    // starts from it.
    int& id = The<ShareWords>().id;
    // One of the others: a random number of steps on from the last one.
    id = first + (id - first + 1 + The<Dice>().Below(last - first)) % (last - first + 1);
    words->SetString(ModelManager::GetJsonModel(YRDefine::JSON::system_message).GetContentByID(id));
  }
};
REGISTER_LOGIC(YRWeiboShareActivityLogic);

// The frame of the sharing screen; it adds only the way back to the activities.
class YRSharingScreenLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIExcitingActivity); });
  }
};
REGISTER_LOGIC(YRSharingScreenLogic);

class YRWeiboShareHorListLogic final : public RowList<const RewardRow*> {
  using Self = YRWeiboShareHorListLogic;

  // Looked up at each use and not kept; it may be null, so both users test it.
  static YRWeiboShareActivityLogic* Sharing() { return FindLogic<YRWeiboShareActivityLogic>(); }

  void RegisterCallback() override { OnRowClick("btn_award", &Self::OnAwardClick); }
  std::vector<const RewardRow*> Rows() override {
    const auto& rewards = ModelManager::GetJsonModel(YRDefine::JSON::reward_template).GetWeiboShareAward();
    // Only pointers are copied; the rows stay with the config model.
    return {rewards.begin(), rewards.end()};
  }
  void FillCell(CZAVDataGrid& cell, const RewardRow* const& reward) override {
    PartOf<CZAVSprite>(cell, "sprite_num")
        ->SetSpriteFilePathRelative(
            fmt::format("MIRELOT_M_RES/image/activity/number/weibo_{}.png", reward->stype));
    const AwardDisplay award = YRUtils::Get_Award_By_Config(reward->reward);
    PartOf<CZAVSprite>(cell, "spt_icon")->SetSpriteFilePathRelative(award.picture);
    PartOf<CZAVSprite>(cell, "sprite_border")->SetSpriteNameUsingBatch(award.frame);
    SetText(cell, "label_info_name", reward->desc);

    // Without the sharing logic the empty record stands in, which leaves the award buttons
    // disabled.
    const Shares shares = Sharing() ? Sharing()->GetShares() : Shares{};
    const Fields taken{shares.stepsTaken, ","};
    // Whole fields are compared: with "13,5" taken, a step "3" still counts as open.
    const bool isTaken = std::ranges::find(taken, std::string_view(reward->stype)) != taken.end();
    const auto button = PartOf<CZAVBtn>(cell, "btn_award");
    // The step's number is the count of shares it needs: with 3 shares, step "3" can be taken and
    // step "5" cannot. The test for at least 1 keeps a step whose number is 0 closed until
    // something has been shared.
    button->Enable(!isTaken && shares.count >= 1 && shares.count >= YRUtils::ToNumber(reward->stype));
    if (isTaken) YRUtils::UpdateButtonText(*button, XMLManager::GetString("already_received"));
  }
  void OnAwardClick(const RewardRow* const& reward) {
    if (Sharing()) Sharing()->Take(*reward);
  }
};
REGISTER_LOGIC(YRWeiboShareHorListLogic);
