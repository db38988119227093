#include <fmt/format.h>

#include <algorithm>

#include "data/cache/YRStarListCacheModel.h"
#include "module/draws/Doors.h"
#include "module/draws/Selection.h"
#include "protocol/requests/Role.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/CardCells.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/MarkedRow.h"

/// Somebody of the catalogue.
struct CatalogueStar {
  const CardRow* card;
  bool isCollected;
};

namespace {

constexpr int firstCamp = YRDefine::cardCampType.front();

std::vector<CatalogueStar> StarsOf(int camp) {
  const auto collected = YRCacheManager::GetStarListModel().GetCampDataByType(camp);
  std::vector<CatalogueStar> stars;
  for (const CardRow* card :
       ModelManager::GetJsonModel(YRDefine::JSON::card_define).GetCanDropCardByGroupType(camp))
    stars.push_back({card, std::ranges::find(collected, card) != collected.end()});
  return stars;
}

}  // namespace

/// One camp of the star catalogue: all its people, and which of them the player has ever had.
class YRStarListLogic : public RowList<CatalogueStar> {
 public:
  /// The one that she has chosen, or nothing.
  const CardRow* GetSelectedStarCard() const { return selected; }

 protected:
  explicit YRStarListLogic(int camp) : campType(camp) {}

 private:
  const int campType;
  const bool IsSelectHeadIcon = YRUtils::Given(*this, Param::starlist_opened_from_headselect);
  MarkedRow marked{*this, "spt_select"};
  const CardRow* selected = nullptr;

  void RegisterCallback() override {
    OnRowClick("datagrid_star_card", &YRStarListLogic::LookCardBasicInfoHandler);
  }

  std::vector<CatalogueStar> Rows() override { return StarsOf(campType); }

  RowKey KeyOf(const CatalogueStar& star) const override { return star.card->cid; }
  void FillCell(CZAVDataGrid& cell, const CatalogueStar& star) override {
    const auto head = PartOf<CZAVSprite>(cell, "spt_head_icon");
    if (star.isCollected)
      head->SetSpriteFilePathRelative(YRUtils::GetCardPicUrl(*star.card, YRDefine::cardPicType::head));
    else
      head->SetSpriteNameUsingBatch("spt_new_unknown_card_icon.jpg");
    SetText(cell, "lbl_name", star.card->cname);
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_border"), star.card->quality, true);
    PartOf(cell, "datagrid_star_card")->SetIsRespondTouch(star.isCollected);
    marked.Show(cell);
  }

  void LookCardBasicInfoHandler(const CatalogueStar& star) {
    if (!star.isCollected) return;
    if (IsSelectHeadIcon) return SelectStarCard(star);
    const auto card = std::make_shared<YRCardItemModel>();
    card->SetCardID(star.card->cid);
    card->SetCardType(YRDefine::cardType::role);
    card->SetCardLevelForCopy(1);
    card->PrepareCardConfig(*star.card);
    YRUtils::ShowCardInfo(false, card, GetRootLogic());
  }

  /// A second tap takes the choice back.
  void SelectStarCard(const CatalogueStar& star) {
    const bool isBack = selected == star.card;
    selected = isBack ? nullptr : star.card;
    for (int i = 0; i < GetRowsCount(); ++i) {
      CZAVDataGrid* const cell = GetDataGridByIndex(i);
      if (!cell || RowOf(*cell->GetModel()).card != star.card) continue;
      marked.Mark(*cell);
      YRUIUtils::SetCardSelectedInStarCard(*cell, !isBack);
    }
    if (isBack) marked.Forget();
  }
};

REGISTER_LOGIC_AS(YRStarListLogic, YRStarInnerCourtListLogic, 6);
REGISTER_LOGIC_AS(YRStarListLogic, YRStarScholarListLogic, 7);
REGISTER_LOGIC_AS(YRStarListLogic, YRStarGuardListLogic, 8);
REGISTER_LOGIC_AS(YRStarListLogic, YRStarHouseholdListLogic, 9);
REGISTER_LOGIC_AS(YRStarListLogic, YRStarStageListLogic, 10);
REGISTER_LOGIC_AS(YRStarListLogic, YRStarTravellerListLogic, 11);

/// The star catalogue: everybody who can come to the palace, camp by camp. The player looks at those whom she
/// has had, or chooses one of them as her head picture.
class YRStarMultiplexLogic final : public ZAVMultiplexLogicExtend {
  BottomBarHere bar{*this};
  const bool head_icon_select = YRUtils::Given(*this, Param::starlist_opened_from_headselect);

  void RegisterCallback() override {
    OnClick("btn_next", &YRStarMultiplexLogic::MoveTabsHandler);
    OnClick("btn_return", &YRStarMultiplexLogic::CloseLogicHandler);
    OnClick("btn_ok", &YRStarMultiplexLogic::OnChangeHeadIconBtnClicked);
    OnMessage(YRBridge::SendHeadPicture_1009,
              [this](const YRBridge::HeadPicture_1009&) { CloseLogicHandler(); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    FindNode("node_selecthead")->SetVisibleAndRespondTouchRecur(head_icon_select);
    UpdateCardCampInfo();
  }
  void OnPageChanged(int /*before*/, int /*page*/) override { UpdateCardCampInfo(); }

  int Camp() const { return firstCamp + GetCurPageIndex(); }
  const YRStarListLogic* ListOnShow() const {
    for (const auto& part : GetSubLogics())
      if (const auto* list = dynamic_cast<const YRStarListLogic*>(part.get()); list && list->IsShown())
        return list;
    return nullptr;
  }

  void UpdateCardCampInfo() {
    const std::vector<CatalogueStar> stars = StarsOf(Camp());
    const auto collected = std::ranges::count_if(stars, &CatalogueStar::isCollected);
    FindNode<CZAVLabel>("lbl_camp")
        ->SetString(TextWith("star_camp", XMLManager::GetString(fmt::format("card_camp_{}", Camp())),
                             collected, stars.size()));
  }

  void MoveTabsHandler() {
    if (auto* const strip = FindLogic<ZAVListLogicExtend>("YRStarMenuLogic"))
      strip->MoveToItemAtIndex(GetPagesCount() - 1, true);
  }

  void OnChangeHeadIconBtnClicked() {
    const YRStarListLogic* const list = ListOnShow();
    if (!list) return;
    const CardRow* const card = list->GetSelectedStarCard();
    if (!card) return YRUtils::ShowNotice("no_card_selected");
    Ask(YRBridge::SendHeadPicture_1009, card->cid);
  }

  /// Back to where she came from.
  void CloseLogicHandler() {
    YRUtils::LeaveFor(*this, head_icon_select ? UIView::roleinfo : UIView::xuanxiu);
  }
};
REGISTER_LOGIC(YRStarMultiplexLogic);

/// The strip of its tabs.
class YRStarMenuLogic final : public ZAVListLogicExtend {};
REGISTER_LOGIC(YRStarMenuLogic);
