/*
 * Draws the gates of one chapter and leads to the fight at the current one. The chapter's row
 * arrives as a parameter, and each gate is found by the chapter's id and its index from 1 to 5.
 * The first four are small cards, while the fifth fills the large card and labels of its own. A
 * tap works the index out again from the node's name, so names and indexes must stay in step.
 */
#include "data/cache/YRRaidCacheModel.h"
#include "module/raid/Doors.h"
#include "module/raid/RaidGate.h"
#include "module/raid/RaidPurse.h"
#include "module/raid/Views.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/SmallCard.h"

namespace {

namespace raidState = YRDefine::raidState;
constexpr int bossGate = 5;

}  // namespace

/// The five gates of a chapter, the last one with its boss. Two swords swing over the one to fight next.
class YRRaidEnemyLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> boss{*this, "datagrid_role_info"};
  // Can be null. The screen then draws no gates and taps do nothing. SetEnemyState relies on its
  // caller for this check.
  const RaidChapterRow* const raidModel = YRUtils::Given(*this, Param::raid_raid);

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::raid_chapter); });
    OnClick("small_card_datagrid_", &YRRaidEnemyLogic::OnEnemyClick);
    OnClick("datagrid_role_info", &YRRaidEnemyLogic::OnEnemyClick);
    Follow([this] { ShowRaidPurse(*this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    boss->SetScale(0.75f);
    YRUIUtils::SetStyleInCardInfoNodeInRaid(*boss);
    YRUIUtils::SetCardFrameSpriteInCardInfoNode(*boss, 5);
    if (!raidModel) return;
    Write("lbl_raid_name", raidModel->name);
    for (int gate = 1; gate <= bossGate; ++gate) SetEnemyState(gate);
  }

  void Write(std::string_view label, std::string_view text) { SetText(*GetView(), label, text); }

  // The gates.

  void SetEnemyState(int index) {
    const RaidGateRow* gate = YRRaidCacheModel::GetGateTable(raidModel->cid, index);
    if (!gate) return;
    if (index == bossGate) {
      Write("lbl_boss_name", gate->name);
      Write("lbl_yl", std::to_string(gate->vc));
      Write("lbl_exp", std::to_string(gate->exp));
      PartOf(*GetView(), "sp_drop")->SetVisible(true);
      YRUtils::SetRoleCardPic(*PartOf<CZAVSprite>(*boss, "spt_role_image"), gate->icon,
                              YRDefine::cardPicType::whole);
    } else {
      const auto card = SmallCard(index);
      YRUIUtils::SetSmallCardNodeName(*card, gate->name);
      YRUIUtils::SetSmallCardNodeIconByIconID(*card, gate->icon);
    }
    // The index picks the nodes on the screen, but the state is kept under the gate's own id.
    SetGateByState(index, YRCacheManager::GetRaidModel().GetGateState(raidModel->cid, gate->id));
  }

  NodePtr SmallCard(int index) { return PartOf(*GetView(), fmt::format("small_card_datagrid_{}", index)); }

  void SetGateByState(int index, int state) {
    // Only the small cards have a mark for a won fight and turn grey while locked.
    if (index != bossGate) {
      PartOf(*GetView(), fmt::format("sprite_finish_{}", index))->SetVisible(state == raidState::success);
      if (state == raidState::lock) YRUIUtils::SetSmallCardNodeIconGrey(*SmallCard(index), true);
    }
    // Applies to the boss as well, so the layout needs a "node_finish_" node for all five gates.
    if (state == raidState::current)
      ShowBattleAnimationInNode(*PartOf(*GetView(), fmt::format("node_finish_{}", index)));
  }

  static void ShowBattleAnimationInNode(CZAVNode& holder) {
    constexpr float leftHilt = -10, rightHilt = 52, swing = 30;
    // Keeps a second call from piling up more swords.
    holder.RemoveAllChildren();
    const auto add = [&holder](bool isLeft) {
      const auto sword = CZAVSprite::CreateSpriteBySpriteNameUsingBatch("sword.png");
      // The swords mirror each other: the left one is flipped, hinged at its left edge and turns
      // by 30 degrees, the right one is hinged at its right edge and turns by -30.
      const float degrees = isLeft ? swing : -swing;
      sword->SetFlipX(isLeft);
      sword->SetAnchorPoint({isLeft ? 0.f : 1.f, 0});
      sword->SetPosition({isLeft ? leftHilt : rightHilt, 0});
      // Each turn is undone by the next, so the sword ends a round at the angle where it began and
      // doesn't drift.
      sword->RunAction(RepeatForever(Sequence(RotateBy(0.2, degrees), RotateBy(0.2, -degrees))));
      holder.AddChild(sword);
    };
    add(true);
    add(false);
  }

  void OnEnemyClick(CZAVNode& card) {
    if (!raidModel) return;
    const std::string& name = card.GetNodeName();
    // Reads just the last character: "small_card_datagrid_3" gives '3' - '0' = 3. This works for
    // indexes of one digit. The other node that calls this is the boss.
    const int index = name.starts_with("small_card_datagrid_") ? name.back() - '0' : bossGate;
    const RaidGateRow* gate = YRRaidCacheModel::GetGateTable(raidModel->cid, index);
    if (!gate) return;
    // Asks the cache again at the tap, as the state may have changed since the cards were drawn.
    const int state = YRCacheManager::GetRaidModel().GetGateState(raidModel->cid, gate->id);
    if (state != raidState::current)
      return YRUtils::ShowNotice(state == raidState::success ? "raid_figthed" : "raid_figth_before");
    YRUtils::LeaveFor(*this, UIView::raid_watch, Param::raid_raid(raidModel), Param::raid_watch(gate));
  }
};
REGISTER_LOGIC(YRRaidEnemyLogic);
