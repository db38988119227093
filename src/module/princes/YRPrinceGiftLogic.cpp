/*
 * Lets the player give presents to one prince and explains the levels of his feeling for her. The
 * gift window and its list each take the prince's id when they are built and keep to it. The
 * window compares the heart value in the cache with the one it showed last, and thanks the player
 * when it has risen. The introduction is a separate window whose rows come straight from the
 * flower table and do not depend on a prince.
 */
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "data/config/Titles.h"
#include "module/princes/PrinceOf.h"
#include "module/princes/Views.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/PrinceFigure.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/PrinceItems.h"

/// Presents. Those that the player does not hold are bought and given at once.
class YRPrinceGiftListLogic final : public PrinceItems {
  // Fixed for the life of the list, whereas the care screen's item list asks for its prince on
  // every call.
  const std::int64_t prince = PrinceOf(*this);

 public:
  YRPrinceGiftListLogic() : PrinceItems("btn_gift") {}

 private:
  // There are no buttons for kinds here, so the one kind is shown as soon as the list is loaded.
  void CustomInitializeAfterDataAndResLoaded() override {
    constexpr int presents = 28;
    ShowKind(presents);
  }
  std::int64_t GetPrince() override { return prince; }
  // The common part of the cell is drawn by the base class first, then the description and the
  // button's title are added.
  void FillCell(CZAVDataGrid& cell, const ItemRow* const& item) override {
    PrinceItems::FillCell(cell, item);
    SetText(cell, "lbl_desc", item->desc);
    // The title depends on the bag: with at least one held it is gift_btn_title1, with none
    // gift_btn_title2.
    const bool isHeld = YRCacheManager::GetItemBagDataModel().GetItemCount(item->id) > 0;
    PartOf<CZAVBtn>(cell, "btn_gift")
        ->SetNormalTitle(XMLManager::GetString(isHeld ? "gift_btn_title1" : "gift_btn_title2"));
  }
};
REGISTER_LOGIC(YRPrinceGiftListLogic);

/// A prince gets presents from the player, and likes her the more for them.
class YRPrinceGiftLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVSprite> badge{*this, "spt_level"};
  const std::int64_t prince = PrinceOf(*this);
  // Empty until the first Show, so that opening the window is not taken for a rise.
  std::optional<int> shownHeart;

  void RegisterCallback() override {
    OnClick("btn_look", [this] { YRUtils::OpenOver(*this, UIView::UIPrinceGoodFeelingIntroduction); });
    Follow(&YRPrinceGiftLogic::Show);
  }

  // Suppose the heart is 50 at the first call: it is only shown. If the next call finds 55, the
  // thanks appear and 55 is remembered. A further call with 55, or with less, redraws without
  // thanks.
  void Show() {
    const PrinceInfo* const shown = YRCacheManager::GetPrinceInfoCacheModel().GetPrinceInfoById(prince);
    if (!shown) return;
    const int heart = YRPrinceInfoCacheModel::GetHeartForMe(*shown);
    if (shownHeart && heart > *shownHeart)
      YRUtils::ShowNotificationNormal(
          TextWith("gift_use_prop_succ",
                   XMLManager::GetString(shown->princeSex == 0 ? "wedding_girl1" : "wedding_boy1")));
    // Must come after the comparison above, which would otherwise never see a rise.
    shownHeart = heart;

    if (const auto card = FindNode("datagrid_card_small"))
      YRUIUtils::ShowPrince(*card, {shown->princeName, shown->princeSex});
    SetText(*GetView(), "lbl_heart", heart);
    const int level = ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetGoodFeelingLevel(heart);
    // Level 0 has no badge, so the picture is set only for levels above it.
    badge->SetVisible(level > 0);
    if (level > 0) badge->SetSpriteFilePathRelative(YRUtils::GetGoodFeelingImage(level));
  }
};
REGISTER_LOGIC(YRPrinceGiftLogic);

/// The levels of a prince's good feeling, and what each adds.
class YRPrinceGoodFeelingIntroductionListLogic final : public RowList<const FlowerLevelRow*> {
  std::vector<const FlowerLevelRow*> Rows() override {
    constexpr int goodFeeling = 2;
    return ModelManager::GetJsonModel(YRDefine::JSON::dic_flower).GetAllItemsByNType(goodFeeling);
  }
  void FillCell(CZAVDataGrid& cell, const FlowerLevelRow* const& level) override {
    SetText(cell, "lbl_lv", level->d);
    // Of a name with underscores only the part before the first one is shown.
    SetText(cell, "lbl_name", Fields{level->c, "_"}[0]);
    SetText(cell, "lbl_from", level->a);
    // Only the first of the comma-separated bonuses is shown. From "A5,B3" the label gets the
    // caption and "5", the letter being cut off. If the first one starts with neither A nor B, the
    // label is cleared, so a reused cell keeps no old text.
    const Fields bonuses{level->b, ","};
    const std::string_view first = bonuses[0];
    const bool isForAll = first.starts_with('A') || first.starts_with('B');
    SetText(cell, "lbl_bonus",
            isForAll
                ? fmt::format("{} {}", XMLManager::GetString("marriage_addition_combine"), first.substr(1))
                : "");
    PartOf<CZAVSprite>(cell, "spt_level")->SetSpriteFilePathRelative(YRUtils::GetGoodFeelingImage(level->d));
  }
};
REGISTER_LOGIC(YRPrinceGoodFeelingIntroductionListLogic);

/// The window around them.
class YRPrinceGoodFeelingIntroductionRootLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  void RegisterCallback() override {
    OnClick("btn_ok", [this] { ZAVLogicUtil::CloseLogic(this); });
  }
};
REGISTER_LOGIC(YRPrinceGoodFeelingIntroductionRootLogic);
