/*
 * Turns the cached awards of a won battle into rows and card tiles, and reveals them in steps.
 * `Fill` parses the award strings into `lines`, which `ShowAwards` later walks, so it has to run
 * first. On opening, the title slides in before the awards, and the buttons follow the event
 * `fightWinCard`; `RefreshView` leaves out the title and brings the buttons by itself. The button
 * for another fight sends one of two requests, depending on whether a rival's name was passed in.
 * The reply to a treasure fight closes this screen, that to an examiner's fight leaves it open.
 */
#include <fmt/format.h>

#include <algorithm>

#include "common/NodeEffects.h"
#include "data/cache/YRFightCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "module/battle/BattleResult.h"
#include "module/battle/FightScreens.h"
#include "module/palace/PalaceChallenge.h"
#include "module/treasures/Snatch.h"
#include "util/payment/BuyChecks.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/BigCard.h"

/// The player has won: silver, experience and renown, then the cards and items. After a snatched treasure and
/// after an examiner's fight she may fight the same opponent again.
class YRFightWinLogic final : public BattleResult, public FightWin {
  // `snatch` arrives as a plain number and is compared with these, so their order (0, 1, 2) has to
  // match what the opener passes.
  enum Snatch : std::uint8_t { None, Taken, Missed };
  static constexpr int cardsShown = 3;

  // These three are read once, at construction. A later `RefreshView` changes the awards but still
  // works with the same rival and challenge.
  const int snatch = YRUtils::Given(*this, Param::rob_treasure_result_iden);
  const SnatchRival rival = YRUtils::Given(*this, Param::vs_preview_info);
  const PalaceChallenge challenge = YRUtils::Given(*this, Param::challenge_palace_npc_info_again);
  Child<CZAVNode> noAward{*this, "spt_no_award"}, missedPiece{*this, "lbl_win_noaward"};
  Child<CZAVNode> title{*this, "spt_award_title"};
  Child<CZAVBtn> again{*this, "btn_rob_again"};
  std::vector<AwardLine> lines;
  bool fightsAgain = false;  // its music goes on

 public:
  YRFightWinLogic() : BattleResult(true) {}

  void RefreshView() override {
    Fill();
    Go(ShowNewAwards());
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_rob_again", &YRFightWinLogic::OnRobBtnClicked);
    OnReply(YRBridge::SendTreasureFight_1182, &YRFightWinLogic::OnTreasureFight);
    OnReply(YRBridge::SendExaminerFight_1209, &YRFightWinLogic::OnExaminerFight);
    OnEvent(YRDefine::Event::fightWinCard, [this] { After(0.3, &YRFightWinLogic::ShowButtons); });
  }

  // Awards.

  /// Nothing of an earlier battle stays.
  void Fill() override {
    const YRFightCacheModel& fight = YRCacheManager::GetFightCacheModel();
    // `AddLine` takes the row's number from the size of `lines`. Without this, a second filling
    // would begin at a later row than the first.
    lines.clear();
    for (int row = 1; row <= 3; ++row) FindNode(fmt::format("node_award_{}", row))->SetVisible(false);
    noAward->SetVisible(false);
    missedPiece->SetVisible(false);
    HideCards();

    const Fields silver(fight.GetAwardsByType('A'), "_"), exp(fight.GetAwardsByType('B'), "_"),
        renown(fight.GetAwardsByType('G'), "_");
    // Numbers 2 and 3 are both extras and share one figure: with 100, 20 and 5 the row gets 100
    // and 25.
    const std::int64_t moreSilver = silver.Number(2) + silver.Number(3);
    // The total decides whether there is a row, but a negative extra is shown as 0: 100 with -30
    // still gives a row, with 100 and 0.
    if (silver.Number(1) + moreSilver > 0)
      AddLine("money.png", {"+", silver.Number(1), std::max<std::int64_t>(0, moreSilver)});
    if (exp.Number(1) > 0) AddLine("icon_exp.png", {"+", exp.Number(1), exp.Number(2)});
    if (renown.Number(1) > 0) AddLine("icon_prestige.png", {"+", renown.Number(1)});
  }
  void AddLine(std::string_view icon, const AwardLine& line) {
    lines.push_back(line);
    const auto row = FindNode(fmt::format("node_award_{}", lines.size()));
    PartOf<CZAVSprite>(*row, "spt_award")->SetSpriteNameUsingBatch(icon);
  }

  // `DropTitle` only starts its actions and returns. They take 0.4 seconds until the flash, so
  // after 0.25 the first row comes while the title is still settling.
  Script ShowContent() override {
    DropTitle();
    co_await Delay(0.25);
    co_await ShowAwards();
  }
  void DropTitle() {
    // Taken before the title is moved, because the start, the stop 10 short of the place and the
    // end are all reckoned from it.
    const Point place = PlaceOf(*title);
    title->SetPosition(place - Point{300, 0});
    Appear("spt_award_title", 0.2);
    title->RunAction(Sequence(MoveTo(0.2, place - Point{10, 0}), MoveTo(0.2, place),
                              [](CZAVNode& landed) { Flash(landed, "result_triumph"); }));
  }

  // Ends when the cards have begun to fall, not when they have landed. A missed snatch shows its
  // own label in place of the cards.
  Script ShowAwards() {
    if (YRCacheManager::GetFightCacheModel().GetFightAward().empty()) Appear("spt_no_award", 1.5);
    for (std::size_t i = 0; i < lines.size(); ++i) {
      Land(fmt::format("node_award_{}", i + 1), fmt::format("lbl_award_{}", i + 1), lines[i]);
      co_await Delay(nextRow);
    }
    if (snatch == Missed)
      missedPiece->SetVisible(true);
    else
      ShowCardGotInfo();
  }
  Script ShowNewAwards() {
    co_await ShowAwards();
    ShowButtons();
  }

  // Cards and items.

  std::shared_ptr<CZAVNode> CardNode(int number) const {
    return FindNode(fmt::format("card_big_{}", number));
  }
  void HideCards() {
    for (int i = 1; i <= cardsShown; ++i) CardNode(i)->SetVisible(false);
  }

  // Shows the first three awards at most. The tiles get their places anew each time, since an
  // earlier win may have moved them for another count.
  void ShowCardGotInfo() {
    const auto awards = YRCacheManager::GetFightCacheModel().GetAwardsTypeCAndTypeD();
    const int count = std::min(cardsShown, static_cast<int>(awards.size()));
    const Point middle = PlaceOf(*CardNode(2));
    const float step = CardNode(2)->GetContentSize().width * 0.6F;
    for (int i = 1; i <= count; ++i) {
      const auto card = CardNode(i);
      const Point own = PlaceOf(*card);
      // One card takes the middle, and two stand 0.6 of a tile to either side of it: a width of
      // 200 puts them at -120 and +120. Three keep their own places.
      card->SetPosition(count == 1 ? middle : count == 2 ? middle + Point{i == 1 ? -step : step, 0} : own);
      UpdateGridByAward(*card, awards[static_cast<std::size_t>(i - 1)]);
      DropCard(*card, i);
    }
  }

  // A card is found by fields 1 and 2 and has its number in field 3; an item is found by field 1
  // alone and has its number in field 2.
  static void UpdateGridByAward(CZAVNode& card, std::string_view award) {
    const Fields fields(award, "_");
    if (award.starts_with('C')) {
      const CardRow* row = YRUtils::FindCardRow(fields.Number(1), fields.Number(2));
      if (row)
        ShowWon(card, row->cname, YRUtils::GetCardPicUrl(*row, YRDefine::cardPicType::head), row->quality,
                fields.Number(3));
    } else if (const ItemRow* item =
                   ModelManager::GetJsonModel(YRDefine::JSON::item_define).Find(fields[1])) {
      ShowWon(card, item->name, YRUtils::GetPropPicUrl(item->icon), item->quality, fields.Number(2));
    }
  }
  static void ShowWon(CZAVNode& card, std::string_view name, std::string_view picture, int quality,
                      std::int64_t count) {
    const auto tile = PartOf(card, "card");
    // The tile's level label serves as the place for the count, and is hidden when that is 0.
    YRUIUtils::SetLvlNodeVisibleInBigCardNode(*tile, count > 0);
    YRUIUtils::SetLevelLabelInBigCardNode(*tile, static_cast<int>(count));
    YRUIUtils::SetStarsNodeInBigCardNode(*tile, quality);
    YRUIUtils::SetIconSpriteInBigCardNode(*tile, picture);
    SetText(card, "lbl_won", name);
  }

  /// One after the other they fall onto their places.
  static void DropCard(CZAVNode& card, int number) {
    // A tile may still be falling from the last win when the screen is refreshed, and the old
    // actions would work against the new ones.
    card.StopAllActions();
    card.SetVisible(true);
    card.SetOpacity(0);
    card.SetScale(2);
    // The cards start 0.15 seconds apart, at 0, 0.15 and 0.3, and each needs 0.25, so a third one
    // lands after 0.55. Until its turn a card is kept unseen by its opacity of 0.
    card.RunAction(Sequence(Delay(0.15 * (number - 1)),
                            Together(FadeTo(0.15, 255), EaseOut(ScaleTo(0.25, 1), 2)),
                            [](CZAVNode& landed) { Flash(landed, "result_award"); }));
  }

  // The same opponent again.

  void ShowButtons() override {
    // Against a rival the button stays until the treasure is taken; the second condition can't
    // bring it back then, as it asks for a fight without a rival. An examiner's fight needs a
    // difficulty other than 0.
    const bool snatchesAgain = IsOverRival() && snatch != Taken;
    again->SetVisible(snatchesAgain || (!IsOverRival() && challenge.difficulty != 0));
    YRUtils::UpdateButtonText(
        *again, XMLManager::GetString(snatchesAgain ? "promotion_rob_again" : "promotion_fight_again"));
    BattleResult::ShowButtons();
  }

  bool IsOverRival() const { return !rival.roleName.empty(); }

  void OnRobBtnClicked() {
    // An examiner's fight comes back to this same screen, where the old cards would otherwise
    // still lie.
    HideCards();
    if (!IsOverRival()) return Ask(YRBridge::SendExaminerFight_1209, challenge.rank, challenge.difficulty);
    if (YRUtils::CheckEnergyHandler(this))
      Ask(YRBridge::SendTreasureFight_1182, rival.roleName, rival.propId);
  }

  void OnTreasureFight(const YRBridge::TreasureFight_1182& battle) {
    // Set before the closing, so that `MusicAfter` gives the right answer whenever it is asked on
    // the way out.
    fightsAgain = true;
    PlaySnatch(battle.battleId, battle.result, rival);
    ZAVLogicUtil::CloseLogic(this);
  }

  /// This screen stays below the battle and shows what the next win brings.
  void OnExaminerFight(const YRBridge::ExaminerFight_1209& battle) {
    YRUtils::PlayFight(battle.battleId, this);
  }

  // The end.

  std::string_view MusicAfter() const override { return fightsAgain ? "" : BattleResult::MusicAfter(); }

  void OnLeaving() override {
    if (snatch == Taken)
      if (auto* holders = FindLogic<RobTreasureHolders>()) holders->OnReturnHandler();
    ReopenPalaceMap();
  }
};
REGISTER_LOGIC(YRFightWinLogic);
