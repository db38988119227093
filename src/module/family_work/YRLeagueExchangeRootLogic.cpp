/*
 * Shows the family's shop: a root with the contribution that is left, and one list class that
 * serves three shelves. The list supplies the offers of its shelf, the purse to pay from and the
 * answer to a refusal, while its base class ExchangeList is built around the button that buys. The
 * level an offer asks for is only shown here, as text cut out of its limit.
 */
#include <algorithm>

#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/FamilyScreen.h"
#include "module/family_work/Doors.h"
#include "module/family_work/Views.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"
#include "util/ui/ExchangeList.h"

/// The family's shop, which takes contribution.
class YRLeagueExchangeRootLogic final : public ZAVMultiplexLogicExtend, public FamilyScreen {
  HiddenTaskIcon taskIcon{*this};  // it would lie on the buttons
  BottomBarHere bar{*this};
  Child<CZAVLabel> contribution{*this, "lbl_remain_contribution"};

  void RegisterCallback() override {
    OnClick("btn_return", [] { YRUtils::OpenFromMainScene(UIView::UINeiWuFu); });
    Follow(&YRLeagueExchangeRootLogic::ShowContribution);
  }
  void ShowContribution() {
    contribution->SetString(std::to_string(YRCacheManager::GetLeagueCacheModel().GetContributionRemain()));
  }
};
REGISTER_LOGIC(YRLeagueExchangeRootLogic);

namespace {

/// The family level that an offer asks for, out of "Family level 10".
std::string_view LevelIn(std::string_view limit) {
  // The result is a view into limit, so the text behind it must outlive the result.
  constexpr std::string_view digits = "0123456789";
  const std::size_t first = limit.find_first_of(digits);
  if (first == std::string_view::npos) return "";
  // For "Family level 10" the first digit is at 13 and no other character follows, so the length
  // is huge and substr cuts it at the end: "10". For "level 5 up" it is 7 - 6, which gives "5".
  return limit.substr(first, limit.find_first_not_of(digits, first) - first);
}

}  // namespace

/// One of its shelves. Whether the family is grown enough for an offer, the server says.
class YRLeagueExchangeListLogic : public ExchangeList {
 public:
  explicit YRLeagueExchangeListLogic(int shelf) : ExchangeList("btn_exchange"), shelf(shelf) {}

 private:
  const int shelf;

  std::vector<OfferPtr> Rows() override {
    const auto offers =
        ModelManager::GetJsonModel(YRDefine::JSON::exchange).GetFamilyExchangeListByType(shelf);
    return {offers.begin(), offers.end()};
  }
  std::int64_t GetPurse() const override {
    return YRCacheManager::GetLeagueCacheModel().GetContributionRemain();
  }
  // Too little contribution leads to a window with a way to the family's tasks, instead of a bare
  // notice.
  void Refuse() override { YRUtils::OpenOver(*this, UIView::league_exchange_notsucc); }

  void FillCell(CZAVDataGrid& cell, const OfferPtr& offer) override {
    PartOf<CZAVSprite>(cell, "spt_icon")->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(offer->icon));
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(cell, "spt_border"), offer->quality, false);
    SetText(cell, "lbl_name", offer->name);
    SetText(cell, "lbl_level",
            fmt::format("{}{}", XMLManager::GetString("Str_need_family_lvl"), LevelIn(offer->limit)));
    SetText(cell, "lbl_contribution",
            fmt::format("{}{}", XMLManager::GetString("Str_need_family_contribution"), PriceOf(*offer)));
  }
};
// The last argument goes to the constructor as the shelf and picks the offers of that type, so a
// new shelf needs a name and a number here.
REGISTER_LOGIC_AS(YRLeagueExchangeListLogic, YRLeagueExchangeGoodsListLogic, 1);
REGISTER_LOGIC_AS(YRLeagueExchangeListLogic, YRLeagueExchangeCardsListLogic, 2);
REGISTER_LOGIC_AS(YRLeagueExchangeListLogic, YRLeagueExchangeBooksListLogic, 3);
