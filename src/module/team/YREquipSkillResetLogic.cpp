/*
 * Runs the window that changes a card's rebirth skill, in one of two modes. Enter sets the mode
 * and has ResetVisibleStatus redraw both sides: the book of the present skill on the left, and the
 * chosen book or the next level on the right. The chosen book arrives from outside through
 * targetRebornTo. The action button relies on the flags that the last redraw left behind, and
 * sends one of four requests, depending on the mode and on whether the card is a role card.
 */
#include <optional>

#include "common/NodeEffects.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "module/bag/Doors.h"
#include "module/team/CardWindows.h"
#include "protocol/requests/RebornSkills.h"
#include "util/Screen.h"
#include "util/screens/Subject.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/BigCard.h"
#include "util/ui/TextLabels.h"

namespace {

/// Numbers of percent stand out.
std::string WithHighlights(std::string_view text) {
  std::string marked(text);
  // Finds each percent sign and walks back over the digits and dots before it. In "Adds 12.5% to"
  // the sign is at 9 and begin stops at 5, so the marks enclose "12.5%".
  for (std::size_t end = 0; (end = marked.find('%', end)) != std::string::npos; ++end) {
    std::size_t begin = end;
    while (begin > 0 &&
           (std::isdigit(static_cast<unsigned char>(marked[begin - 1])) || marked[begin - 1] == '.'))
      --begin;
    // A percent sign without a number before it stays unmarked; the loop's ++end still moves past
    // it.
    if (begin == end) continue;
    constexpr std::string_view open = "ο", close = "β";  // the highlight for dark grounds
    // The closing mark goes in first, because inserting at begin shifts everything behind it and
    // would make end wrong.
    marked.insert(end + 1, close);
    marked.insert(begin, open);
    // Moves end to the last byte of the closing mark, so that the search resumes after it and does
    // not find the same sign again.
    end += open.size() + close.size();
  }
  return marked;
}

}  // namespace

/// Works on the skill that a card has won by its rebirth: another one out of a skill book, or its next level
/// for some of its own books.
class YREquipSkillResetLogic final : public ZAVUILogicExtend, public SkillRefine {
  enum class Mode : std::uint8_t { Reset, Upgrade };

  const CardPtr card = YRUtils::GivenCard(*this, Param::EquipCardToUpgrade);
  // Empty until the first Enter. That lets the opening call with Reset count as a change, and
  // ResetVisibleStatus return early before it.
  std::optional<Mode> mode;
  // Valid for the last redraw: ResetVisibleStatus clears both, and ShowUpgrade sets them in
  // Upgrade mode.
  bool isAtHighestLevel = false, hasEnoughBooks = false;

  Child<CZAVBtn> resetTab{*this, "btn_radio_reset"}, upgradeTab{*this, "btn_radio_upgrade"},
      act{*this, "btn_do"};
  Child<CZAVNode> before{*this, "dt_pre"}, after{*this, "dt_after"}, invitation{*this, "spt_select"};
  Child<CZAVNode> textBefore{*this, "node_skill_before"}, textAfter{*this, "node_skill_after"};
  Child<CZAVNode> leftTitle{*this, "lbl_left"}, rightTitle{*this, "lbl_right"}, price{*this, "node_right"};
  Child<CZAVLabel> cost{*this, "lbl_cost"};

  void RegisterCallback() override {
    OnClick("btn_cancel", [this] { ZAVLogicUtil::CloseLogic(this); });
    RegisterMessageFunc("btn_radio_reset", MFT_ClickDown, [this] { Enter(Mode::Reset); });
    RegisterMessageFunc("btn_radio_upgrade", MFT_ClickDown, [this] { Enter(Mode::Upgrade); });
    OnClick("dt_after", &YREquipSkillResetLogic::OnSptSelectClicked);
    OnClick("btn_do", &YREquipSkillResetLogic::OnDoBtnClicked);
    // Once the skill has changed the chosen book is forgotten, so the next reset needs a new
    // choice.
    for (const std::string_view event :
         {YRDefine::Event::rolecard_rebornskill_changed, YRDefine::Event::equipcard_rebornskill_changed})
      OnEvent(event, [this] { targetRebornTo = nullptr; });
    Follow(&YREquipSkillResetLogic::ResetVisibleStatus);
  }

  void CustomInitializeAfterDataAndResLoaded() override { Enter(Mode::Reset); }

  bool IsRoleCard() const { return YRUtils::CardTypeIsRole(card->GetCardType()); }

  void Enter(Mode chosen) {
    // Both tabs are set before the early return, so a click on the tab already active still leaves
    // just that one selected.
    resetTab->Select(chosen == Mode::Reset);
    upgradeTab->Select(chosen == Mode::Upgrade);
    if (mode == chosen) return;
    mode = chosen;
    // Coming back to Reset later starts with the invitation to choose a book, not with an old
    // choice.
    if (chosen == Mode::Upgrade) targetRebornTo = nullptr;
    ResetVisibleStatus();
  }

  // What it shows.

  void ResetVisibleStatus() override {
    if (!card || !mode) return;
    const bool isReset = mode == Mode::Reset;
    leftTitle->SetVisible(isReset);
    rightTitle->SetVisible(isReset);
    price->SetVisible(!isReset);
    YRUtils::UpdateButtonText(
        *act, XMLManager::GetString(isReset ? "raid_btn_refresh_title" : "bag_btnname_strength"));

    const auto& items = ModelManager::GetJsonModel(YRDefine::JSON::item_define);
    // The result is a reference, so a missing book cannot show as null; ShowBook takes a row with
    // id 0 as no book.
    const ItemRow& book = items.GetSkillBookItemBySkillId(card->GetRebornSkillId());
    ShowBook(*before, *textBefore, &book);
    isAtHighestLevel = hasEnoughBooks = false;
    invitation->SetVisible(isReset && !targetRebornTo);
    if (isReset)
      ShowBook(*after, *textAfter, targetRebornTo);
    else
      ShowUpgrade(book);
  }

  void ShowUpgrade(const ItemRow& book) {
    // The need is split at "_", with the item in the second field and the count in the third. For
    // "x_501_3" and 2 books held, the label reads "2/3" and hasEnoughBooks is false. An empty need
    // marks the highest level, and then the present book stands on the right as well.
    const std::string& need = YRUtils::GetCardSkillConfigModelById(card->GetRebornSkillId()).sneed;
    const Fields fields{need, "_"};
    isAtHighestLevel = need.empty();
    const int item = isAtHighestLevel ? book.id : static_cast<int>(fields.Number(1));
    const std::int64_t count = fields.Number(2);
    const int held = YRCacheManager::GetItemBagDataModel().GetItemCount(item);
    hasEnoughBooks = count <= held;
    ShowBook(*after, *textAfter, ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(item));
    cost->SetString(fmt::format("{}/{}", held, count));
  }

  /// One side; it stays empty for a skill without a book.
  static void ShowBook(CZAVNode& cell, CZAVNode& text, const ItemRow* book) {
    const bool isKnown = book && book->id != 0;
    // Hides the parts and not the cell itself, because dt_after is also the place to click for
    // choosing a book.
    for (const NodePtr& part : cell.GetChildren()) part->SetVisible(isKnown);
    text.SetVisible(isKnown);
    // Comes before the return, so that the line of an earlier book is gone in both cases and lines
    // don't pile up.
    text.RemoveAllChildren();
    if (!isKnown) return;
    YRUIUtils::SetStarsNodeInBigCardNode(cell, book->quality);
    YRUIUtils::SetNameLabelInBigCardNode(cell, book->name);
    YRUIUtils::SetIconSpriteInBigCardNode(cell, YRUtils::GetPropPicUrl(book->icon));
    YRUIUtils::SetLvlNodeVisibleInBigCardNode(cell, false);
    YRUIUtils::SetSelectSpriteInBigCardNode(cell, false);
    constexpr Colour cream{255, 250, 184};
    const auto line = YRUIUtils::AddOneLine(text, WithHighlights(book->desc), 496, 21, 21, cream);
    line->SetAnchorPoint({0.5F, 0.5F});
    line->SetPosition(text.GetContentSize().width / 2, text.GetContentSize().height / 2);
    YRUtils::ShrinkInto(*line, text.GetContentSize().width);
  }

  // What it does.

  void OnSptSelectClicked() {
    // In Upgrade mode the right side follows from the present skill, so there is nothing to choose
    // and the click is ignored.
    if (mode == Mode::Reset) YRUtils::OpenOver(*this, UIView::bag, Param::EquipCardToUpgrade(card));
  }

  void OnDoBtnClicked() {
    if (!card || !mode) return;
    const std::int64_t uuid = card->GetCardUUID();
    if (mode == Mode::Reset) return ResetSkill(uuid);
    // Must precede the check of the books: at the highest level that count concerns the card's
    // present book and not an upgrade.
    if (isAtHighestLevel) return YRUtils::ShowNotice("max_level");
    if (!hasEnoughBooks) return YRUtils::ShowNotice("not_enough_material");
    IsRoleCard() ? Ask(YRBridge::SendRoleCardSkillUpgrade_1139, uuid)
                 : Ask(YRBridge::SendEquipmentSkillUpgrade_1170, uuid);
  }

  /// Who has raised the skill is asked before she takes a lower one.
  void ResetSkill(std::int64_t uuid) {
    // Reads targetRebornTo and the bag afresh at each call, since both can change while the
    // question is open.
    const auto isHeld = [this] {
      return targetRebornTo && YRCacheManager::GetItemBagDataModel().GetItemCount(targetRebornTo->id) > 0;
    };
    if (!isHeld()) return YRUtils::ShowNotice("not_enough_material");
    // Uses targetRebornTo at the time it runs, so isHeld has to be true then, too.
    const auto reset = [this, uuid] {
      IsRoleCard() ? Ask(YRBridge::SendRoleCardSkill_1138, uuid, targetRebornTo->id)
                   : Ask(YRBridge::SendEquipmentSkill_1169, uuid, targetRebornTo->id);
    };
    const auto& now = YRUtils::GetCardSkillConfigModelById(card->GetRebornSkillId());
    const auto& next =
        YRUtils::GetCardSkillConfigModelById(static_cast<int>(YRUtils::ToNumber(targetRebornTo->base)));
    // A book of the same or a higher level is used at once. With a skill of level 3, a book for
    // level 3 goes straight through, while one for level 1 leads to the question.
    if (next.level >= now.level) return reset();
    YRUtils::OpenWormTipsLogic(
        *this, {.text = TextWith("skill_ask_reset", now.name, now.level, targetRebornTo->name),
                .stands = isHeld,
                .answer = reset});
  }
};
REGISTER_LOGIC(YREquipSkillResetLogic);
