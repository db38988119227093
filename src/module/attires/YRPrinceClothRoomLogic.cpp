/*
 * Lets the player dress the prince in a trial outfit and save it. The list keeps that outfit and
 * changes it with each tap, while the room draws it on the figure and holds the wardrobe that the
 * server has told. Saving splits the outfit: pieces that are missing or have run out go to the
 * purchase window, and otherwise the owned ones are sent to be worn. After either, the wardrobe is
 * asked for again, and its answer resets the trial outfit to what is worn. The list and the other
 * windows reach the room through PrinceWardrobe.
 */
#include "module/attires/AttireOffers.h"
#include "module/attires/PrinceWardrobe.h"
#include "module/attires/Views.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/Rise.h"

using YRCacheManager::GetPrinceInfoCacheModel;

/// The attires for one place of the figure. A tap tries one on. The outfit is what the prince would wear
/// then, one attire for a place.
class YRPrinceClothListLogic final : public RowList<const PrinceFashionRow*> {
  const std::int64_t prince = PrinceOf(*this);
  // Worn() reads prince, which therefore has to be declared before this.
  std::vector<PrinceOutfitPiece> outfit = Worn();
  int place = 0;  // 0 for none

 public:
  const std::vector<PrinceOutfitPiece>& GetDressTab() const { return outfit; }

  /// What he wears, as far as the client knows, but for what has run out on him: nobody has to buy that again
  /// with something else.
  std::vector<PrinceOutfitPiece> Worn() const {
    const auto* const room = FindLogic<PrinceWardrobe>();
    const auto hasRunOut = [&](int dressId) {
      // Until the wardrobe is known nothing counts as run out, so Worn() can return more pieces
      // before the first answer than after it.
      if (!room || !room->GetDressTab()) return false;
      const auto piece = room->GetDressTab()->find(dressId);
      return piece != room->GetDressTab()->end() && piece->second.HasRunOut();
    };
    const auto& princes = GetPrinceInfoCacheModel();
    const auto& attires = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
    std::vector<PrinceOutfitPiece> worn;
    // The cache gives only the ids; the place comes from the attire's row in the table. An id
    // without a row is left out.
    for (const PrinceDress& dress : princes.GetPrinceClothDataById(prince))
      if (const PrinceFashionRow* const attire = attires.GetItemInfoByID(dress.dressId);
          attire && !hasRunOut(dress.dressId))
        worn.push_back({dress.dressId, static_cast<std::uint8_t>(attire->ntype)});
    return worn;
  }
  void UpdateDefaultData() { outfit = Worn(); }

  void SetData(int shownPlace) {
    place = shownPlace;
    Reload();
  }

 private:
  void RegisterCallback() override { OnRowClick("btn_attire", &YRPrinceClothListLogic::TryOn); }

  std::vector<const PrinceFashionRow*> Rows() override {
    const auto& princes = GetPrinceInfoCacheModel();
    return ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion)
        .GetItemInfoTabBySexAndPlace(princes.GetPrinceSexById(prince).value_or(0), place);
  }

  void FillCell(CZAVDataGrid& cell, const PrinceFashionRow* const& attire) override {
    ShowAttire(cell, *attire);
    const auto* const room = FindLogic<PrinceWardrobe>();
    const bool isKnown = room && room->GetDressTab();
    const auto state = PartOf<CZAVSprite>(cell, "spt_cloth_state");
    // Without the server's answer there is no telling what is owned, so the picture stays hidden
    // rather than showing "unbuy".
    state->SetVisible(isKnown);
    if (isKnown)
      state->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/misc_new/spt/spt_new_cloth_{}.png",
                                                   StateOf(attire->ncid, *room->GetDressTab())));
  }

  static std::string_view StateOf(int dressId, const PrinceWardrobe::Pieces& wardrobe) {
    const auto owned = wardrobe.find(dressId);
    if (owned == wardrobe.end()) return "unbuy";
    const PrinceWardrobePiece& piece = owned->second;
    // Tested before dressState, because a piece can run out while it is still marked as worn. Such
    // a piece shows "timeover", not "equiped".
    if (piece.HasRunOut()) return "timeover";
    return piece.dressState == 1 ? "equiped" : "enable";
  }

  void TryOn(const PrinceFashionRow* const& attire) {
    // Clearing the place first keeps the outfit at one attire for a place. With 11 at place 1 and
    // 12 at place 2, a tap on 15 for place 1 leaves 12 and 15. A second tap on the same attire
    // does not take it off.
    std::erase_if(outfit, [&](const PrinceOutfitPiece& one) { return one.dressPlace == attire->ntype; });
    outfit.push_back({static_cast<std::int16_t>(attire->ncid), static_cast<std::uint8_t>(attire->ntype)});
    if (auto* room = FindLogic<PrinceWardrobe>()) room->SetPracticeShow(outfit);
  }
};
REGISTER_LOGIC(YRPrinceClothListLogic);

/// The wardrobe of a prince: he stands before the mirror and tries on what the player likes.
/// Attires that he does not own are bought when the outfit is saved.
class YRPrinceClothRoomLogic final : public ZAVUILogicExtend, public PrinceWardrobe {
  struct Answer {
    std::int64_t prince = 0;
    Counted<std::uint8_t, PrinceWardrobePiece> pieces;
  };

  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> figure{*this, "datagrid_practice_show"}, places{*this, "node_places"},
      attires{*this, "node_attires"};
  const std::int64_t prince = PrinceOf(*this);
  PrinceInfo shown;  // as the labels tell of him
  // The outfit that the figure was last reset to. OnWornChanged compares against it to tell a real
  // change from a repeated event.
  std::vector<PrinceOutfitPiece> worn;
  std::optional<Pieces> wardrobe;  // once the server has told; until then nothing is worn, sold or renewed
  bool isCurrent = false;          // nothing has been bought since
  UntilKnown pieces{*this, [this] { return isCurrent; }, [this] { AskForWardrobe(); }};
  int currentPlace = 0;
  int buyType = 0;
  std::vector<YRBridge::PrinceAttireOrder> toWear;  // since the outfit was last saved

  void RegisterCallback() override {
    OnClick("btn_place_", &YRPrinceClothRoomLogic::OnPlace);
    OnClick("node_main", [this] { ShowPlaces(true); });
    OnClick("btn_reset", &YRPrinceClothRoomLogic::ShowWorn);
    OnClick("btn_save", &YRPrinceClothRoomLogic::OnSave);
    OnClick("btn_look", &YRPrinceClothRoomLogic::OnLook);
    OnReply(YRBridge::SendAttiresQuery_1662, &YRPrinceClothRoomLogic::OnAttires);
    OnMessage(YRBridge::SendAttireWear_1660, &YRPrinceClothRoomLogic::OnDressed);  // the purchase asks too
    OnEvent(YRDefine::Event::prince_cloth_change_event, &YRPrinceClothRoomLogic::OnWornChanged);
    OnEvent(YRDefine::Event::PrinceInfoChanged, &YRPrinceClothRoomLogic::OnPrinceChanged);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    ShowPlaces(true);
    // Comes before the request, since drawing the figure when the answer arrives uses the sex kept
    // in shown.
    if (const PrinceInfo* const info = GetPrinceInfoCacheModel().GetPrinceInfoById(prince)) ShowValues(*info);
    AskForWardrobe();
  }

  // Who he is.

  void ShowValues(const PrinceInfo& info) {
    shown = info;
    SetText(*GetView(), "lbl_name", info.princeName);
    SetText(*GetView(), "lbl_lv", info.princeLevel);
    SetText(*GetView(), "lbl_attack", fmt::format("{}-{}", info.princeAtkLow, info.princeAtkHigh));
    SetText(*GetView(), "lbl_defence", fmt::format("{}-{}", info.princeDefLow, info.princeDefHigh));
  }

  void OnPrinceChanged() {
    const PrinceInfo* const info = GetPrinceInfoCacheModel().GetPrinceInfoById(prince);
    if (!info) return;
    // Has to be taken before ShowValues overwrites the old values. Only the lower bounds are
    // compared: attack going from 100-150 to 120-170 rises as 20. The operands are widened so that
    // the subtraction cannot overflow.
    const std::int64_t attack = std::int64_t{info->princeAtkLow} - shown.princeAtkLow,
                       defence = std::int64_t{info->princeDefLow} - shown.princeDefLow;
    ShowValues(*info);
    if (attack != 0) Rise("icon_aggressivity.png", attack);
    if (defence == 0) return;
    if (attack == 0) return Rise("icon_defend.png", defence);
    // Both numbers rise from the same point, so the defence waits until the attack has had its
    // turn. Alone it rises at once.
    After(0.8s, [this, defence] { Rise("icon_defend.png", defence); });
  }
  void Rise(std::string_view icon, std::int64_t difference) {
    constexpr Point overHisHead{276, 640};
    YRUIUtils::RisePicture(*GetView(), icon, difference, overHisHead,
                           difference > 0 ? YRUIUtils::risenDigits : YRUIUtils::fallenDigits);
  }

  // What he owns.

  void AskForWardrobe() {
    // The old pieces stay in wardrobe and can still be shown, but saving and looking are refused
    // until the new answer is here.
    isCurrent = false;
    Ask(YRBridge::SendAttiresQuery_1662, prince, 0);
  }
  void OnAttires(const Answer& answer) {
    // Must be worked out before wardrobe is filled: it matters only for the first answer, and
    // Worn() would afterwards leave out what has run out, so that an untouched outfit could look
    // changed. Later answers reset the outfit every time.
    const bool hasTriedOn = !wardrobe && List().GetDressTab() != List().Worn();
    isCurrent = true;
    wardrobe.emplace();
    // The map was emptied above, so pieces that the server no longer names are gone. If an id
    // comes twice, the last one counts.
    for (const PrinceWardrobePiece& piece : answer.pieces) wardrobe->insert_or_assign(piece.dressId, piece);
    if (!hasTriedOn) ShowWorn();  // else the answer is late, and she has gone on
    // Fills the shown place again, now with the state of each attire.
    List().SetData(currentPlace);
  }
  /// Asks once more when it has not come.
  bool IsWardrobeKnown() {
    if (isCurrent) return true;
    YRUtils::ShowNotice("list_refused");
    AskForWardrobe();
    return false;
  }

  const std::optional<Pieces>& GetDressTab() const override { return wardrobe; }
  Pieces GetDressScreeningTab() const override {
    Pieces his = wardrobe.value_or(Pieces());
    // An attire for ever has the end time 0, which would look long past, so it is excepted first.
    // Only the copy is thinned out; wardrobe keeps the ended pieces for the "timeover" picture and
    // for OnSave.
    std::erase_if(his, [](const auto& one) { return !one.second.IsForEver() && one.second.TimeLeft() <= 0; });
    return his;
  }
  void UpdateAttireByDressId(int dressId, std::int32_t expireTime) override {
    if (!wardrobe) return;
    if (const auto piece = wardrobe->find(dressId); piece != wardrobe->end())
      piece->second.dressExpireTime = expireTime;
  }

  void OnLook() {
    if (!IsWardrobeKnown()) return;
    if (GetDressScreeningTab().empty()) return YRUtils::ShowNotice("prince_curr_no_attire");
    YRUtils::OpenOver(*this, UIView::UIPrinceCurrentAttire, Param::prince(prince));
  }

  // What he tries on.

  YRPrinceClothListLogic& List() { return *FindLogic<YRPrinceClothListLogic>(); }

  void ShowPlaces(bool show) {
    places->SetVisible(show);
    attires->SetVisible(!show);
  }
  void OnPlace(CZAVNode& button) {
    // The button's name carries the place: "btn_place_3" splits into "btn", "place" and "3", and
    // field 2 gives 3.
    currentPlace = static_cast<int>(Fields{button.GetNodeName(), "_"}.Number(2));
    ShowPlaces(false);
    List().SetData(currentPlace);
  }

  void ShowWorn() {
    worn = List().Worn();
    // The list drops what was tried on as well, so that the figure and the outfit to be saved
    // agree.
    List().UpdateDefaultData();
    SetPracticeShow(worn);
  }
  void OnWornChanged() {
    // If the worn attires are the same, the trial outfit is left alone; ShowWorn would discard it.
    if (worn == List().Worn()) return;
    ShowWorn();
    if (!wardrobe) return;
    // Brings the marks up to date without asking the server. It relies on ShowWorn having just
    // renewed worn.
    for (auto& [id, piece] : *wardrobe)
      piece.dressState = std::ranges::find(worn, id, &PrinceOutfitPiece::dressId) != worn.end();
  }
  void SetPracticeShow(const std::vector<PrinceOutfitPiece>& outfit) override {
    std::vector<PrinceDress> dresses;
    for (const PrinceOutfitPiece& piece : outfit) dresses.push_back({piece.dressId});
    figure->SetVisible(true);
    YRUIUtils::UpdateCardDataGrid_SetPracticeShow(*figure, dresses, shown.princeSex);
  }

  // Saving it.

  void OnSave() {
    if (!IsWardrobeKnown()) return;
    toWear.clear();
    std::vector<PrinceOutfitPiece> toBuy;
    for (const PrinceOutfitPiece& piece : List().GetDressTab()) {
      // The check above makes this access valid: isCurrent is set only in OnAttires, which also
      // fills wardrobe.
      const auto owned = wardrobe->find(piece.dressId);
      const PrinceWardrobePiece* const his = owned == wardrobe->end() ? nullptr : &owned->second;
      if (!his || his->HasRunOut())
        toBuy.push_back(piece);
      else if (his->IsForEver() || (his->TimeLeft() > 0 && his->dressState == 0))
        toWear.push_back({piece.dressId, 0});
    }
    // The purchase comes first and nothing is sent yet. toWear stays filled, and the purchase
    // window fetches it through GetHaveTab to send it along.
    if (!toBuy.empty())
      return void(YRUtils::OpenOver(*this, UIView::UIPrinceBuy, Param::prince(prince),
                                    Param::YRPrinceClothRoomLogic(std::move(toBuy))));
    if (toWear.empty()) return;
    // An earlier purchase may have left 1 here, and the reply to this request would then be
    // announced as a purchase.
    buyType = 0;
    Ask(YRBridge::SendAttireWear_1660, prince,
        Counted<std::uint8_t, YRBridge::PrinceAttireOrder>(toWear.begin(), toWear.end()));
  }
  std::vector<YRBridge::PrinceAttireOrder> GetHaveTab() const override { return toWear; }
  void SetBuyType(int type) override { buyType = type; }

  void OnDressed() {
    YRUtils::ShowNotice(buyType == 1 ? "mall_buy_success" : "prince_tips_3");
    // Wearing and buying are both answered here, so only a purchase may close the window. The
    // fresh query below then brings in the new pieces.
    if (auto* purchase = LogicManager::FindLogic("YRPrinceBuyLogic"); purchase && buyType == 1)
      ZAVLogicUtil::CloseLogic(purchase);
    AskForWardrobe();
  }
};
REGISTER_LOGIC(YRPrinceClothRoomLogic);
