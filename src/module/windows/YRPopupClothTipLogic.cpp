/*
 * Fills a tip window with the facts of one costume and closes it on a touch of the background.
 * Find turns the opener's parameter into a Costume once, and the Show methods then each write
 * their own part of the view from it. Text goes out through the two Write overloads, one for a
 * plain text and one for a caption with a coloured value.
 */
#include <fmt/format.h>

#include <algorithm>

#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/graphics/DarkTheme.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/LogicManager.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/texts/XMLManager.h"
#include "util/people/Costumes.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

using XMLManager::GetString;

/// All about one costume: what it gives, who may wear it, its skill, how long it lasts and what it costs.
class YRPopupClothTipLogic final : public ZAVTipLogicExtend {
  static constexpr Colour red = Theme::brightRed, green = Theme::brightGreen, plain{255, 230, 162};

  const ClothTip tip = YRUtils::Given(*this, YRDefine::Param::popup_cloth_tip_param);
  // Empty until the view has loaded. The Show methods and GetPrice dereference it unchecked, so it
  // must be filled before the first of them runs.
  std::optional<Costume> costume;

  void RegisterCallback() override {
    RegisterMessageFunc("sprite9_background", MFT_ClickDown, [this] { ZAVLogicUtil::CloseLogic(this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    costume.emplace(Find(tip));
    ShowLook();
    ShowWearers();
    ShowBonus();
    ShowSkill();
    ShowTime();
    Write("lbl_price", std::to_string(GetPrice()));
    Write("lbl_desc", costume->row.f);
  }

  /// The caller's own facts about another player's costume, else the player's costume of that kind.
  static Costume Find(const ClothTip& tip) {
    // A given skill wins over the cd flag. The skill and level are narrowed to the types of the
    // record, so the level must lie between 0 and 255.
    if (tip.skillID)
      return {tip.id, ClothInfo{.skill = static_cast<std::int16_t>(*tip.skillID),
                                .lv = static_cast<std::uint8_t>(tip.level)}};
    const bool isAnothers = tip.cd;
    // The explicit nullopt chooses the constructor that is told there is no record; with the id
    // alone the costume is looked up as the player's own.
    return isAnothers ? Costume(tip.id, std::nullopt) : Costume(tip.id);
  }

  void ShowLook() {
    constexpr int highestQuality = 5;
    const int quality = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[tip.id].quality;
    Write("lbl_prop_name", costume->row.b);
    PartOf<CZAVSprite>(*GetView(), "spt_prop_icon")
        ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(std::to_string(tip.id)));
    // A quality above 5 gets the frame of 5: for 7, the smaller of 7 and 5 is taken.
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(*GetView(), "spt_cover"),
                                      std::min(quality, highestQuality), false);
  }

  void ShowWearers() {
    // The required level itself is enough: with an h of 30, level 29 shows in red and level 30 in
    // the plain colour.
    const bool isTooYoung = YRCacheManager::GetRoleInfoModel().GetCurLevel() < costume->row.h;
    Write("fmtlbl_prop_level", GetString("str_cloth_tips_level"), std::to_string(costume->row.h),
          isTooYoung ? red : plain);
    Write("fmtlbl_prop_sex", GetString("str_cloth_tips_sex"), costume->GetWearers());
  }

  /// Attack and defence, each with what the upgrade level adds.
  void ShowBonus() {
    const CostumeBonus own = costume->GetBonus(), added = costume->GetUpgradeBonus();
    const auto write = [this](const char* node, const char* caption, std::int64_t value, std::int64_t more) {
      // The costume's own value goes into the caption run, so that only the addition is green. A
      // value of 120 with 15 more ends in "120 (+15)", and the space after the first number keeps
      // the two apart.
      Write(node, fmt::format("{}{} ", GetString(caption), value), fmt::format("(+{})", more), green);
    };
    write("fmtlbl_prop_attack", "str_cloth_tips_atk", own.attack, added.attack);
    write("fmtlbl_prop_defense", "str_cloth_tips_def", own.defence, added.defence);
  }

  void ShowSkill() {
    const CardSkillRow* skill = costume->skill;
    // Without a skill the colour of quality 1 stands in. It colours the caption run, which is the
    // skill's name or the text that replaces it, while the description stays plain.
    const Colour colour = YRDefine::ClothSkillQualityColor(skill ? skill->nquality : 1);
    if (skill)
      Write("fmtlbl_prop_skill", skill->name + ": ", skill->desc, plain, colour);
    else
      Write("fmtlbl_prop_skill", GetString(costume->isOwned ? "rank_desc_empty" : "str_cloth_tips_no_skill"),
            "", plain, colour);
    // The condition groups as "has a skill or is not owned". Only an owned costume without a skill
    // gets 0 as its highest level; one that is not owned still shows how far a skill could go.
    const int highest = skill || !costume->isOwned ? Costume::highestSkillLevel : 0;
    Write("fmtlbl_prop_wash", GetString("str_cloth_tips_wash"),
          fmt::format("{}/{}", costume->GetSkillLevel(), highest));
    // The upgrade level is shown only along with a skill; without one the line reads 0/0, whatever
    // the record says.
    Write("fmtlbl_prop_upgrade", GetString("str_cloth_tips_upgrade"),
          skill ? fmt::format("{}/{}", costume->record.lv, Costume::highestLevel) : "0/0");
  }

  void ShowTime() {
    // With cd set, the line is hidden and the time left is not asked for.
    if (tip.cd) return PartOf<CZAVFormatLabel>(*GetView(), "fmtlbl_prop_time")->SetVisible(false);
    const auto [text, colour] = costume->GetTimeLeft();
    Write("fmtlbl_prop_time", GetString("str_cloth_tips_time"), text, colour);
  }

  std::int64_t GetPrice() const {
    // The first offer sets the price, so the order of GetOffers matters. Without offers the window
    // shows 0.
    const auto offers = costume->GetOffers();
    return offers.empty() ? 0 : offers.front().price;
  }

  void Write(const char* label, std::string_view text) { SetText(*GetView(), label, text); }
  /// A caption and its value.
  void Write(const char* label, std::string_view caption, std::string_view value, Colour colour = plain,
             Colour captionColour = Theme::paleGold) {
    constexpr float fontSize = 20, lineWidth = 376;
    // Both texts are copied into the runs, so callers may pass temporaries such as the result of
    // fmt::format. The node must be a CZAVFormatLabel, unlike that of the shorter overload.
    PartOf<CZAVFormatLabel>(*GetView(), label)
        ->SetText({.runs = {{.text = std::string(caption), .colour = captionColour, .size = fontSize},
                            {.text = std::string(value), .colour = colour, .size = fontSize}},
                   .lineWidth = lineWidth});
  }
};
REGISTER_LOGIC(YRPopupClothTipLogic);
