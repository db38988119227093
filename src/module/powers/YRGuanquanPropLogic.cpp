/*
 * Lets the player choose whom a power goes to. The frame holds the search field and the friends
 * switch, while the list holds the power, the button text and the players. Players reach the list
 * from two replies, its own query by power and the frame's search by name, and both end in
 * SetPageTable. A pick goes to the open power list, or during the guide straight to the server.
 */
#include "common/NodeEffects.h"
#include "data/cache/GuideProgress.h"
#include "data/config/Levels.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "engine/nodes/CZAVTextField.h"
#include "framework/lists/ZAVDataListLogicExExtend.h"
#include "module/guide/LadyThistle.h"
#include "module/powers/OfficialPowers.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/PlayerOf.h"

/// On whom is the power to go? The player picks, or looks for somebody by name.
class YRGuanquanPropLogic final : public ZAVUILogicExtend, public PowerTargetFrame {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> title{*this, "sp_title"};
  Child<CZAVTextField> wantedName{*this, "txf_input"};
  Child<CZAVBtn> friendsButton{*this, "btn_showfriends"};
  // Lives only here and goes along with each query, as the list does not keep it.
  bool friendsOnly = false;

  static PowerTargetList* Targets() { return FindLogic<PowerTargetList>(); }

  void RegisterCallback() override {
    OnClick("btn_search", [this] {
      if (wantedName->GetString().empty()) return YRUtils::ShowNotice("guanquan_err_name");
      Ask(YRBridge::SendPowerTargetSearch_1277, wantedName->GetString());
    });
    OnClick("btn_showfriends", [this] {
      friendsOnly = !friendsOnly;
      friendsButton->Select(friendsOnly);
      // Asks again for the same power under the new filter. The reply replaces the players in the
      // list, found ones included.
      if (auto* targets = Targets()) targets->SetCurrentId(targets->GetCurrentId(), friendsOnly);
    });
    OnReply(YRBridge::SendPowerTargetSearch_1277, [](const YRBridge::FoundPowerTargets_1277& found) {
      if (auto* targets = Targets()) targets->SetPageTable(found);
    });
  }
  void setFrameTitle(int power) override {
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/guanquan/title_{}.png", power));
  }
};
REGISTER_LOGIC(YRGuanquanPropLogic);

/// Somebody to pick, with her number in the list. The first is the guide's.
struct NumberedTarget {
  // Ends up in the name of the row's button, so no two rows may share it. Players start at 2
  // because 1 is taken.
  int number = 1;
  YRBridge::PowerTarget player;
};

// Keeps all the players it was told of and cuts them into pages itself, so turning a page asks the
// server for nothing.
class YRGuanquanRecieverListLogic final : public TypedList<NumberedTarget, ZAVDataListLogicExExtend>,
                                          public PowerTargetList {
  std::optional<std::vector<YRBridge::PowerTarget>> targets;  // once the server has told them
  int power = 0;
  std::string buttonTitle;

  int GetCurrentId() const override { return power; }
  void SetCurrentName(std::string_view title) override { buttonTitle = title; }
  // The earlier players stay in targets until the reply arrives.
  void SetCurrentId(int ofPower, bool friendsOnly) override {
    power = ofPower;
    Ask(YRBridge::SendPowerTargetsQuery_1276, power, friendsOnly);
  }
  void SetPageTable(std::vector<YRBridge::PowerTarget> players) override {
    targets = std::move(players);
    ReloadFromStart();
  }

  void RegisterCallback() override {
    OnRowClick("btn_receive_", &YRGuanquanRecieverListLogic::OnPicked);
    OnMessage(YRBridge::SendPowerTargetsQuery_1276, &YRGuanquanRecieverListLogic::OnTargets);
  }
  void OnTargets(ZAVByteArray& pack) {
    const auto* reply = ReplyOf<YRBridge::PowerTargets_1276>(pack);
    // Without a reply to read, the root logic is closed and not just this list. An empty reply
    // only brings a notice, and the list is then shown without rows.
    if (!reply) return ZAVLogicUtil::CloseLogic(GetRootLogic());
    if (reply->empty()) YRUtils::ShowNotice("guanquan_no_info");
    std::vector<YRBridge::PowerTarget> players;
    for (const auto& target : *reply) players.push_back(target.player);
    SetPageTable(std::move(players));
  }

  void LoadOnePageData(int page) override {
    // No reply yet is not the same as a reply without players: the latter still puts its empty
    // page and reports it.
    if (!targets) return;
    constexpr int perPage = 5;
    const int count = static_cast<int>(targets->size());
    std::vector<NumberedTarget> rows;
    // The guide's row comes on top of the five players, so page 0 can hold six rows. It is left
    // out when there are no players at all.
    if (page == 0 && count > 0 && YRNewUserGuideManager::GetIsInUserGuideState())
      rows.push_back({1, {.name = LadyThistle::name, .head_info = LadyThistle::head, .guanpin = 1, .lv = 5}});
    // With 12 players, page 2 takes indexes 10 and 11 and numbers them 12 and 13.
    for (int i = page * perPage; i < std::min((page + 1) * perPage, count); ++i)
      rows.push_back({i + 2, (*targets)[static_cast<std::size_t>(i)]});
    PutRows(page, std::move(rows));
    OnNotifyOnePageDataLoaded(page, IsLoaded(page));
  }

  RowKey KeyOf(const NumberedTarget& row) const override { return row.player.name; }
  void FillCell(CZAVDataGrid& cell, const NumberedTarget& row) override {
    const YRBridge::PowerTarget& player = row.player;
    YRUIUtils::ShowPlayer(*PartOf(cell, "datagrid_card_small"), PlayerOf(player));
    SetText(cell, "lbl_guanpin", YRUtils::GetGuanPinNameByGuanPinLevel(player.guanpin));
    ShowRenown(*PartOf(cell, "datagrid_renown"), player);
    const auto button = PartOf<CZAVBtn>(cell, "btn_receive");
    // The name must begin with the prefix given to OnRowClick in RegisterCallback. The number
    // tells the buttons of the rows apart.
    button->SetNodeName(fmt::format("btn_receive_{}", row.number));
    YRUtils::UpdateButtonText(*button, buttonTitle);
  }

  /// A player without a rank needs little renown for the first one.
  static void ShowRenown(CZAVNode& meter, const YRBridge::PowerTarget& player) {
    // Without a rank the bar is either empty or full, and the text sets the renown against 1: a
    // renown of 3 gives a full bar and the numbers 3 and 1.
    if (player.guanpin > 0) return YRUIUtils::SetRenown(meter, player.guanpin, player.shengwang);
    PartOf<CZAVProgressBar>(meter, 1)->ChangeTo(player.shengwang > 0 ? 100 : 0);
    SetText(meter, 2, TextWith("rate", player.shengwang, 1));
  }

  void OnPicked(const NumberedTarget& row) {
    // During the guide each row sends the same request, which carries no target.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return Ask(YRBridge::SendPowerOfGuide_1278);
    if (auto* powers = FindLogic<PowerList>()) powers->UseOn(row.player, GetRootLogic());
  }
};
REGISTER_LOGIC(YRGuanquanRecieverListLogic);
