/*
 * Lists the attires that the prince may wear now, with their effects and remaining time, and leads
 * to their renewal. The list copies the pieces from the room once, on opening, and refreshes their
 * times every second while one is running. A click on a row keeps it as selected for the renewal
 * window. The surrounding window receives the server's answer and passes the new end time to both
 * the room and the list, as each holds its own copy.
 */
#include <tuple>

#include "engine/graphics/DarkTheme.h"
#include "module/attires/AttireOffers.h"
#include "module/attires/PrinceWardrobe.h"
#include "module/attires/Views.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"

/// What the prince may wear, what it adds and how long he still has it.
class YRPrinceCurrentAttireListLogic final : public RowList<PrinceWardrobePiece>, public PrinceAttireList {
  const std::int64_t prince = PrinceOf(*this);
  std::vector<PrinceWardrobePiece> pieces;
  PrinceWardrobePiece selected;

  void RegisterCallback() override { OnRowClick("btn_renew", &YRPrinceCurrentAttireListLogic::OnRenew); }

  void CustomInitializeAfterDataAndResLoaded() override {
    const auto* const room = FindLogic<PrinceWardrobe>();
    if (!room) return;
    for (const auto& [id, piece] : room->GetDressScreeningTab()) pieces.push_back(piece);
    std::ranges::stable_sort(pieces, {}, [](const PrinceWardrobePiece& piece) {
      // Within a place, false sorts before true, so timed pieces come first, the soonest to end at
      // the top. End times 0, 2000 and 1000 become 1000, 2000, 0; without the middle key the one
      // for ever would lead.
      return std::tuple(piece.dressPlace, piece.IsForEver(), piece.dressExpireTime);
    });
    CountDown();
  }

  std::vector<PrinceWardrobePiece> Rows() override { return pieces; }
  RowKey KeyOf(const PrinceWardrobePiece& piece) const override {
    // An id has 16 bits, so ids of different places cannot meet: place 2 and id 301 give 131373.
    // The end time is left out, so a renewed piece keeps its key.
    return piece.dressPlace * 65536 + piece.dressId;
  }
  void FillCell(CZAVDataGrid& cell, const PrinceWardrobePiece& piece) override {
    const PrinceFashionRow& attire = AttireInHisSize(piece.dressId, prince);
    ShowAttire(cell, attire);
    PartOf(cell, "spt_worn")->SetVisible(piece.dressState == 1);
    ShowEffect(cell, "lbl_attack", attire.svalue, "AB");
    ShowEffect(cell, "lbl_defence", attire.svalue, "CD");
    PartOf(cell, "btn_renew")->SetVisible(!piece.IsForEver());
    ShowTimeLeft(cell, piece);
  }

  /// The first effect with one of these letters.
  static void ShowEffect(CZAVDataGrid& cell, std::string_view label, std::string_view effects,
                         std::string_view letters) {
    // With "A120,C40" the letters "AB" pick "120" and "CD" pick "40", each put after the text of
    // "win_des". If nothing matches, the label is not touched.
    for (const std::string_view effect : Fields{effects, ","})
      if (letters.find(effect.front()) != letters.npos)
        return SetText(cell, label, std::string(XMLManager::GetString("win_des")).append(effect.substr(1)));
  }

  static void ShowTimeLeft(CZAVDataGrid& cell, const PrinceWardrobePiece& piece) {
    constexpr std::int64_t day = 24 * 3600 * 1000;
    constexpr Colour pale{255, 244, 214};
    const std::int64_t left = piece.TimeLeft();
    const auto label = PartOf<CZAVLabel>(cell, "lbl_time");
    const auto show = [&](std::string_view text, Colour colour) {
      label->SetColor(colour);
      label->SetString(text);
    };
    // Has to come first, as the end time 0 would otherwise read as over.
    if (piece.IsForEver()) return show(XMLManager::GetString("rolecloth_forever"), pale);
    if (left <= 0) return show(XMLManager::GetString("prince_attire_end_time"), Theme::brightRed);
    if (left < day) return show(YRUtils::GetCDTimeStr(left), Theme::brightGreen);
    // Whole days, rounded down: 302400000 ms, or three and a half days, shows 3.
    show(std::to_string(left / day).append(XMLManager::GetString("day")), pale);
  }

  /// As long as there is anything to count.
  void CountDown() { Every(1s, &YRPrinceCurrentAttireListLogic::OnSecond); }
  void OnSecond() {
    ForEachCell(&YRPrinceCurrentAttireListLogic::ShowTimeLeft);
    // Checked after the labels are drawn, so that a piece ending in this second still turns to its
    // ended text before the timer stops.
    const bool isAnyRunning = std::ranges::any_of(
        pieces, [](const PrinceWardrobePiece& piece) { return !piece.IsForEver() && piece.TimeLeft() > 0; });
    if (!isAnyRunning) StopTimer(&YRPrinceCurrentAttireListLogic::OnSecond);
  }

  // Having it longer.

  void OnRenew(const PrinceWardrobePiece& piece) {
    // Set before the window opens, because the renewal reads it while it is being built.
    selected = piece;
    YRUtils::OpenOver(*this, UIView::UIPriceAttireRenew, Param::prince(prince));
  }
  const PrinceWardrobePiece& GetSelectedAttire() const override { return selected; }

 public:
  void UpdateAttireByDressId(int dressId, std::int32_t expireTime) {
    for (PrinceWardrobePiece& piece : pieces)
      if (piece.dressId == dressId) piece.dressExpireTime = expireTime;
    // The timer may have stopped when the last piece ran out, and a renewed one has to count
    // again.
    CountDown();
  }
};
REGISTER_LOGIC(YRPrinceCurrentAttireListLogic);

/// The window around them, with what the player has to spend.
class YRPrinceCurrentAttireLogic final : public ZAVUILogicExtend {
  struct Renewal {
    std::int16_t dressId = 0;
    std::int32_t expireTime = 0;  // server seconds
  };
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnMessage(YRBridge::SendAttireRenewal_1659,
              &YRPrinceCurrentAttireLogic::OnRenewed);  // the renewal has asked
    Follow(&YRPrinceCurrentAttireLogic::ShowPurse);
  }
  void ShowPurse() { ::ShowPurse(*GetView()); }

  void OnRenewed(const Renewal& renewal) {
    if (auto* room = FindLogic<PrinceWardrobe>())
      room->UpdateAttireByDressId(renewal.dressId, renewal.expireTime);
    if (auto* list = FindLogic<YRPrinceCurrentAttireListLogic>())
      list->UpdateAttireByDressId(renewal.dressId, renewal.expireTime);
    YRUtils::ShowNotice("mall_buy_success");
    ZAVLogicUtil::CloseIfOpen("YRPrinceAttireRenewLogic");
  }
};
REGISTER_LOGIC(YRPrinceCurrentAttireLogic);
