/*
 * Shows one place of a team and offers what can be done with its card. The strip of places calls
 * RefreshUI with a position; that sets the place, and ShowPlace then repaints face, equipment,
 * skills and buttons from the team cache or, for another player, from the team handed over. The
 * tap handlers work on the card that ShowPlace stored last, so they act on what is on show. When
 * the server confirms another team, the new id is stored first and the strip is told to start
 * again, which leads back here through RefreshUI.
 */
#include <array>
#include <optional>

#include "data/cache/GuideProgress.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/config/Cards.h"
#include "define/Features.h"
#include "engine/base/Script.h"
#include "module/bag/BagErrand.h"
#include "module/bag/CardWork.h"
#include "module/bag/Doors.h"
#include "module/guide/YRIntelligentGuideManager.h"
#include "module/team/CardWindows.h"
#include "module/team/Doors.h"
#include "module/team/PlayerTeam.h"
#include "module/team/SkillNames.h"
#include "module/team/TeamScreen.h"
#include "module/team/ValueChanges.h"
#include "module/team/Views.h"
#include "util/Screen.h"
#include "util/server/Requests.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardFace.h"
#include "util/ui/cards/CardFaceParts.h"
#include "util/ui/cards/QualityFrames.h"

namespace {

using YRCacheManager::GetTeamCacheModel;

/// A place for equipment beside the card.
struct EquipmentSlot {
  std::string_view node;
  int type;                   // of the card that it takes
  std::string_view empty;     // a sprite name
  // RefreshUI passes true when nothing is worn in this slot at the place on show.
  void (*guide)(bool empty);  // a task may ask for it
};
constexpr std::array equipmentSlots{
    EquipmentSlot{"data_grid_dress", YRDefine::cardType::dress, "spt_new_37.jpg",
                  YRIntelligentGuideManager::GuideToDress},
    EquipmentSlot{"data_grid_jew", YRDefine::cardType::jew, "spt_new_39.jpg",
                  YRIntelligentGuideManager::GuideToJew},
    EquipmentSlot{"data_grid_pet", YRDefine::cardType::pet, "spt_new_38.jpg",
                  YRIntelligentGuideManager::GuideToPet},
    EquipmentSlot{"data_grid_treasure", YRDefine::cardType::treasure, "spt_new_40.jpg",
                  YRIntelligentGuideManager::GuideToTreasure},
};
// Stands in every empty slot of another player's card, whatever its type; the pictures by type are
// for the player's own team.
constexpr std::string_view anyEmptySlot = "spt_new_42.jpg";

// The labels lie in node_skill_1 to node_skill_9. A tenth skill would not be shown.
constexpr int skillLabels = 9;

/// They cannot be strengthened.
constexpr bool IsLeadingCard(int cardId) { return cardId == 1999 || cardId == 2999; }

// Visibility and touch change together, so that a hidden button takes no taps.
void ShowButton(CZAVNode& button, bool show) { button.SetVisibleAndRespondTouchRecur(show); }

}  // namespace

/// One of the player's three teams, place by place: who holds it, what she wears, what she can do. The strip
/// of places chooses which one is shown. Another player's team is shown in the same way, to look at only.
class YRLineUpLogic final : public ZAVUILogicExtend, public TeamScreen {
  // Null means the player's own team. This choice holds for the life of the screen, and the
  // branches on it below rely on that.
  const std::shared_ptr<const PlayerTeam> others = YRUtils::Given(*this, Param::lineup_detail);
  std::optional<BottomBarHere> bar;
  // Stays 0 until the strip first calls RefreshUI; until then ShowPlace paints nothing.
  int place = 0;  // on show, from 1
  // Set by ShowPlace alone. It is null at an empty place and stays null for another player's team,
  // so handlers check it before use.
  CardPtr card;   // there, of the player's own team
  Script valueChanges;

  Child<CZAVBtn> haremButton{*this, "btn_harem"}, reborn{*this, "btn_reborn"};
  Child<CZAVNode> strengthen{*this, "btn_strengthen"}, advance{*this, "btn_jinjie"},
      face{*this, "node_rolecard_info"}, cover{*this, "node_cover"};
  Child<CZAVNode> totalAttack{*this, "datagrid_total_atk"}, totalDefence{*this, "datagrid_total_dfs"};

  // Looked up anew at each call. The result is null when there is no such logic or it is no
  // TeamStrip, and the callers check for that.
  TeamStrip* Strip() const { return dynamic_cast<TeamStrip*>(FindSubLogicObject("YRLineUpHorListLogic")); }

 public:
  YRLineUpLogic() {
    if (!others) bar.emplace(*this);
  }

 private:
  void RegisterCallback() override {
    // Keeps another player's team read-only in one place: the tap still arrives, but the method is
    // not called. Handlers that are bound without this wrapper have to check for themselves, as
    // OnEquipCardClicked does.
    const auto onOwn = [this](std::string_view node, void (YRLineUpLogic::*method)()) {
      OnClick(node, [this, method] {
        if (!others) (this->*method)();
      });
    };
    onOwn("btn_reborn", &YRLineUpLogic::OnRebornBtnClicked);
    onOwn("btn_strengthen", &YRLineUpLogic::OnStrengthenBtnClicked);
    onOwn("btn_change", &YRLineUpLogic::OnChangeBtnClicked);
    onOwn("btn_jinjie", &YRLineUpLogic::ShowJinjieViewHandler);
    onOwn("btn_harem", &YRLineUpLogic::OnTeamChangeBtnClicked);
    onOwn("node_rolecard_info", &YRLineUpLogic::OnRoleCardClicked);
    onOwn("node_skill_root", &YRLineUpLogic::OnRoleCardClicked);
    onOwn("spt_card_reborn_level", &YRLineUpLogic::OnRebornLevelClicked);
    for (const EquipmentSlot& slot : equipmentSlots)
      OnClick(slot.node, [this, type = slot.type] { OnEquipCardClicked(type); });
    for (const std::string_view close : {"btn_close_teamlogic", "btn_close_2"})
      OnClick(close, [this] { ZAVLogicUtil::CloseLogic(this); });
    // The directions are crossed: the left arrow moves the strip to the right, and the right arrow
    // moves it to the left.
    OnClick("spt_left", [this] {
      if (TeamStrip* strip = Strip()) strip->MoveToRight();
    });
    OnClick("spt_right", [this] {
      if (TeamStrip* strip = Strip()) strip->MoveToLeft();
    });
    OnEvent(YRDefine::Event::NewCombSkillEnabled, &YRLineUpLogic::NewCombSkillEnabled);
    OnReply(YRBridge::SendTeamChoice_1178, &YRLineUpLogic::OnTeamChosen);
    // A script that is still running is left to go on; an event that comes meanwhile starts no
    // second one.
    OnEvent(YRDefine::Event::updateRoleAttrInfoEvent, [this] {
      if (!valueChanges.IsRunning()) valueChanges = ShowValueChanges(*GetView());
    });
    Follow(&YRLineUpLogic::ShowPlace);
    Follow(&YRLineUpLogic::RepaintTeamAtkAndDfsValue);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (others)
      ArrangeForOthers();
    else
      HideParts({"btn_close_2"});
    UpdateHaremBtn();
    valueChanges = ShowValueChanges(*GetView());
    // Step 32 itself still counts; from step 33 on the cache is left alone.
    constexpr int lastGuideStep = 32;
    if (YRNewUserGuideManager::GetIsInUserGuideState() &&
        YRNewUserGuideManager::GetCurStep() <= lastGuideStep)
      GetTeamCacheModel().ForNewUserGuide();
  }

  // Undoes what outlasts the screen itself: the touch lock, the stored value changes and the guide
  // that the equipment slots may have asked for.
  void OnDestroy() override {
    if (others) YRUtils::SetAllLogicsRespondTouch(true);  // locked when that team arrived
    YRUtils::RemoveAtkDfsValueParam();
    ZAVAppUtil::DispatchEventNow();
    YRIntelligentGuideManager::StopGuide();
  }

  /// Without what belongs to the player's own team, in the middle of the stage.
  void ArrangeForOthers() {
    HideParts({"node_left", "btn_close_teamlogic", "btn_harem"});
    if (const NodePtr trim = FindNode("spt_bottom")) trim->SetVisible(true);
    const Size size = cover->GetContentSize(), stage = GetView()->GetContentSize();
    if (const NodePtr ground = FindNode("spt_bg")) {
      // The ground is placed by half the cover's size, the cover by half the view's. With a cover
      // of 600 by 800 in a view of 640 by 960, the ground goes to (300, 400) and the cover to
      // (320, 480).
      ground->SetPosition(size.width / 2, size.height / 2);
      ground->SetScaleY(0.8F);
    }
    cover->SetPosition(stage.width / 2, stage.height / 2);
  }

  // Names that the layout doesn't have are skipped, so a list may be used with layouts that lack
  // some of them.
  void HideParts(std::initializer_list<std::string_view> names) const {
    for (const std::string_view name : names)
      if (const NodePtr node = FindNode(name)) ShowButton(*node, false);
  }

  // One place of the team.

  void RefreshUI(int position) override {
    // Has to come first: ShowPlace and WornAt both read the place from this field.
    place = position;
    ShowPlace();
    if (others) return;
    for (const EquipmentSlot& slot : equipmentSlots) slot.guide(!WornAt(slot));
  }

  void ShowPlace() {
    if (place == 0) return;  // the strip says which
    if (others) {
      const auto found = others->roleCardTable.find(place);
      // Null where the table has no entry for the position. The face, the equipment and the skills
      // below are then all painted as empty, so nothing of the place shown before remains.
      const auto* member = found == others->roleCardTable.end() ? nullptr : &found->second;
      YRUIUtils::SetRoleCardInfoOfOthers(*face, member);
      RePaintEquipmentDatasOfOthers(member);
      ShowSkills(member ? SkillNamesOf(*member) : std::vector<ShownSkill>());
    } else {
      card = GetTeamCacheModel().GetCardModelByCardTypeAndPos(YRDefine::cardType::role, place);
      YRUIUtils::SetInfoInCardInfoNode(*face, card);
      RePaintEquipmentDatasOfUserSelf();
      ShowActions();
      ShowSkills(card ? SkillNamesOf(*card) : std::vector<ShownSkill>());
    }
  }

  // An empty place keeps the strengthen and reborn buttons, and a tap on them leads to the notice
  // in HasCard. Reborn and advance exclude each other: a card found in the TuJianCard table gets
  // advance, and any other gets reborn.
  void ShowActions() {
    ShowButton(*strengthen, !card || !IsLeadingCard(card->GetCardID()));
    const bool advances =
        card && ModelManager::GetJsonModel(YRDefine::JSON::TuJianCard).GetCardDataById(card->GetCardID());
    // Enabled without a card too, or the tap could not bring up the notice that asks for one.
    reborn->Enable(!card || card->CanReborn());
    ShowButton(*reborn, !advances);
    ShowButton(*advance, advances);
  }

  CardPtr WornAt(const EquipmentSlot& slot) const {
    return GetTeamCacheModel().GetCardModelByCardTypeAndPos(slot.type, place);
  }
  void RePaintEquipmentDatasOfUserSelf() {
    for (const EquipmentSlot& slot : equipmentSlots) {
      const CardPtr worn = WornAt(slot);
      // An id of 0 stands for nothing worn. ShowEquipment falls back to the empty picture whenever
      // the table has no row for the id.
      ShowEquipment(slot, worn ? worn->GetCardConfig().cid : 0, slot.empty);
    }
  }
  void RePaintEquipmentDatasOfOthers(const PlayerTeam::RoleCard* other) {
    for (const EquipmentSlot& slot : equipmentSlots) {
      // Without a member the whole slot disappears; with one, a slot where nothing is worn stays
      // and shows its empty picture.
      if (const NodePtr node = FindNode(slot.node)) node->SetVisibleRecur(other);
      if (!other) continue;
      const auto worn = other->equipCardTable.find(slot.type);
      ShowEquipment(slot, worn == other->equipCardTable.end() ? 0 : worn->second.id, anyEmptySlot);
    }
  }
  void ShowEquipment(const EquipmentSlot& slot, int cardId, std::string_view empty) {
    const NodePtr node = FindNode(slot.node);
    if (!node) return;
    const CardRow* row = ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define).Find(cardId);
    const auto picture = PartOf<CZAVSprite>(*node, "spt_equip");
    if (row)
      picture->SetSpriteFilePathRelative(YRUtils::GetCardPicUrl(*row, YRDefine::cardPicType::head));
    else
      picture->SetSpriteNameUsingBatch(empty);
    // An empty slot gets the frame of quality 1, which also replaces the frame of a piece shown
    // there before.
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(*node, "spt_cover"), row ? row->quality : 1, false);
  }

  // Goes through all the labels and not just the filled ones, so that skills of the previous place
  // vanish. With three skills, nodes 1 to 3 are written and 4 to 9 hidden.
  void ShowSkills(const std::vector<ShownSkill>& skills) {
    for (int i = 0; i < skillLabels; ++i) {
      const NodePtr node = FindNode("node_skill_" + std::to_string(i + 1));
      if (!node) continue;
      const bool isFilled = i < static_cast<int>(skills.size());
      node->SetVisible(isFilled);
      if (!isFilled) continue;
      const ShownSkill& skill = skills[static_cast<std::size_t>(i)];
      const auto label = PartOf<CZAVLabel>(*node, 2);
      label->SetString(skill.name);
      label->SetColor(skill.colour);
    }
  }

  /// What a change has made of them may become known before its reply or after it.
  void RepaintTeamAtkAndDfsValue() {
    if (!others) {
      YRUIUtils::SetDataLabelInAttrNode(*totalAttack, YRUtils::GetAtkRange());
      return YRUIUtils::SetDataLabelInAttrNode(*totalDefence, YRUtils::GetDfsRange());
    }
    // The low and the high ends are added up separately: members with 100 to 150 and 200 to 260
    // give 300 to 410.
    ValueRange sum;
    for (const auto& [position, member] : others->roleCardTable) {
      sum.low += member.attackLow;
      sum.high += member.attackHigh;
    }
    YRUIUtils::SetDataLabelInAttrNode(*totalAttack, sum);
    // Only the attack is added up for another player, so the defence has no value to show.
    totalDefence->SetVisibleRecur(false);
  }

  // The other teams.

  void UpdateHaremBtn() {
    const std::string picture =
        fmt::format("MIRELOT_M_RES/image/misc_new/btn/btn_harem_{}.png", GetTeamCacheModel().GetCurHaremId());
    haremButton->SetNormalSprite(picture);
    haremButton->SetSelectedSprite(picture);
  }

  void OnTeamChangeBtnClicked() {
    const int opening = YRDefine::FunctionsOpenedByLevel::YR_BackUpTeam;
    if (YRCacheManager::GetRoleInfoModel().GetCurLevel() < opening)
      return YRUtils::ShowNotice("backup_team_open_level", opening);
    // Asks for the next team in a circle. With three teams, 1 leads to 2, 2 to 3, and 3 % 3 + 1
    // back to 1. Nothing changes on screen until the reply arrives in OnTeamChosen.
    Ask(YRBridge::SendTeamChoice_1178, GetTeamCacheModel().GetCurHaremId() % YRTeamCacheModel::teams + 1);
  }

  void OnTeamChosen(const std::uint8_t& current) {
    // Must precede the rest: the button's picture is made from this id. The strip comes last,
    // because it reloads its places and calls RefreshUI for place 1.
    GetTeamCacheModel().SetCurHaremId(current);
    UpdateHaremBtn();
    valueChanges = ShowValueChanges(*GetView());
    if (TeamStrip* strip = Strip()) strip->ClearCacheInfos();
  }

  // What can be done to the card on show.

  bool HasCard() const {
    if (!card) YRUtils::ShowNotice("select_a_rolecard");
    return card != nullptr;
  }

  void OnRebornBtnClicked() {
    if (!HasCard()) return;
    // Cards of quality 1 or 2 are turned away here, although the button may be enabled for them.
    if (card->GetCardConfig().quality < 3) return YRUtils::ShowNotice("cannot_reborn");
    YRUtils::LeaveFor(*this, UIView::reborn, Param::reborn_model(card));
  }

  void OnStrengthenBtnClicked() {
    if (!HasCard()) return;
    if (card->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("max_level");
    YRUtils::LeaveFor(*this, UIView::strength, Param::strength_model(card));
  }

  void OnChangeBtnClicked() {
    if (!HasCard()) return;
    YRUtils::LeaveFor(*this, UIView::bag, Param::bag_open_filter({.button = "btn_replace", .leaves = card}));
  }

  void ShowJinjieViewHandler() {
    if (!card) return;
    // The reverse of the check for strengthening: a card has to be at its highest level with full
    // experience before it can go on from here.
    if (!card->IsMaxLevelAndFullExp()) return YRUtils::ShowNotice("s_tip_9027");
    YRUtils::LeaveFor(*this, UIView::UIJinJie, Param::jinjie_card_info(card));
  }

  void OnEquipCardClicked(int type) {
    if (others || !HasCard()) return;
    // Looks by the position that the card itself holds, not by the place on show. A card without a
    // position gives 0, which is no place, since places count from 1.
    const CardPtr worn =
        GetTeamCacheModel().GetCardModelByCardTypeAndPos(type, card->GetCardPos().value_or(0));
    if (worn) return LeaveForCard(worn);
    // Nothing is worn there, so the bag opens with cards of this type only and is told who will
    // wear the choice.
    YRUtils::LeaveFor(*this, UIView::bag,
                      Param::bag_open_filter({.cardType = type, .button = "btn_equip", .wearer = card}));
  }

  void OnRoleCardClicked() {
    if (card) return LeaveForCard(card);
    // At an empty place the strip leads on to the bag, because it keeps the chosen place and knows
    // the next free position.
    if (TeamStrip* strip = Strip()) strip->SwitchToBagLogic();
  }

  void LeaveForCard(CardPtr shown) {
    // The departure lives until the end of this statement, so the card window opens while it is in
    // force. If it turns out false, nothing is opened.
    if (const YRUtils::Departure left{*this}) YRUtils::ShowCardInfo(true, shown);
  }

  void OnRebornLevelClicked() {
    if (!card) return;
    // The number decides what a tap does: up to 3 it opens the card as a tap on the face would,
    // from 4 to 6 it shows the tips, and from 7 on it does nothing.
    const std::int64_t rebirths = YRUtils::ToNumber(card->GetCardConfig().lvshow);
    if (rebirths >= 7) return;
    if (rebirths <= 3) return OnRoleCardClicked();
    YRUtils::OpenCommonTipsLogic(this, nullptr, XMLManager::GetString("reborn_tips"), "");
  }

  void NewCombSkillEnabled() {
    // The event may come again while the window is open; the check keeps it from being opened
    // twice.
    if (!LogicManager::FindLogic("YRCombSkillEnabledLogic"))
      YRUtils::OpenOver(*this, UIView::comb_skill_enabled);
  }
};
REGISTER_LOGIC(YRLineUpLogic);
