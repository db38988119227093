/*
 * Fills a panel about one costume in a single call from its opener. The icon, name, level and
 * bonus come from the row that is passed in; the wearers, the offers and the end are worked out
 * through a costume built from the row's id. Nothing is kept afterwards, so another call with
 * another row writes the labels anew.
 */
#include "common/ServerTime.h"
#include "data/config/Characters.h"
#include "module/wardrobe/ClothScreens.h"
#include "util/people/Costumes.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// All about one costume: what it gives, for whom it is made, and for how long and at what price it is sold.
class YRClothAttributeLogic final : public ZAVUILogicExtend, public ClothPurchase {
  HiddenTaskIcon taskIcon{*this};

 public:
  void SetCurClothInfo(const ClothRow& row) override {
    const Costume costume(row.a);
    Child<CZAVSprite> icon{*this, "sprite_head"};
    icon->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(std::to_string(row.a)));
    YRUIUtils::AddFrameOfItem(*icon, row.a, false);
    Write("lbl_clothname", row.b);
    Write("lbl_gender", costume.GetWearers());
    Write("lbl_limitLV", std::to_string(row.h));
    ShowBonus(row.e);
    ShowOffers(costume);
    ShowEnd(costume);
  }

 private:
  void Write(const std::string& label, std::string_view text) const {
    // A missing label is passed over, so a bonus with more parts than the layout has labels shows
    // only the first ones.
    if (const auto node = FindNode<CZAVLabel>(label)) node->SetString(text);
  }

  void ShowBonus(std::string_view bonus) const {
    int number = 0;
    // Labels count from 1: a bonus of two parts fills "lbl_attr_1" and "lbl_attr_2".
    for (const std::string_view item : YRUtils::split(bonus, ","))
      Write(fmt::format("lbl_attr_{}", ++number), YRUtils::ConvertRoleClothAttrWithString(item));
  }

  /// The usual prices, whatever the mall takes off today.
  void ShowOffers(const Costume& costume) const {
    // A plain costume lasts for ever, and one without offers gets no time at all; the price is 0
    // in both cases. Returning here also keeps an empty list from being split below.
    if (costume.IsPlain() || costume.row.i.empty()) {
      Write("lbl_time", costume.IsPlain() ? XMLManager::GetString("rolecloth_forever") : "");
      return Write("lbl_price", "0");
    }
    const Fields offers{costume.row.i, ","};
    // Takes the same field out of the first three offers. With "7#60,30#200,90#500", field 0 gives
    // 7, 30 and 90 for the times, and field 1 gives 60, 200 and 500 for the prices.
    const auto fill = [&offers](std::string_view key, std::size_t field) {
      const auto of = [&](std::size_t offer) { return Fields{offers[offer], "#"}[field]; };
      return TextWith(key, of(0), of(1), of(2));
    };
    Write("lbl_time", fill("rolecloth_format_date", 0));
    Write("lbl_price", fill("rolecloth_format_cost", 1));
  }

  void ShowEnd(const Costume& costume) const {
    // The date is written only while the costume is still running out; without an end or after it,
    // the text for the time left stands instead. The colour comes from the time left in either
    // case.
    const bool runsOut = costume.HasEnd() && !costume.HasExpired();
    const auto [text, colour] = costume.GetTimeLeft();
    Write("lbl_date", runsOut ? TextWith("rolecloth_until", YRUtils::FormatDate(costume.record.date)) : text);
    FindNode<CZAVLabel>("lbl_date")->SetColor(colour);
  }
};
REGISTER_LOGIC(YRClothAttributeLogic);
