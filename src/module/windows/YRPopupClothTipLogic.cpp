#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "define/Values.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/LogicManager.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/texts/XMLManager.h"
#include "util/PicturePaths.h"
#include "util/Tooltips.h"
#include "util/ui/QualityFrames.h"

using XMLManager::GetString;

/// All about one costume: what it gives, who may wear it, its skill, how long it lasts and what it costs.
class YRPopupClothTipLogic final : public ZAVTipLogicExtend {
  static constexpr int MAX_CLOTH_WASH = 5, MAX_CLOTH_UPGRADE = 50;
  static constexpr Colour red{255, 0, 0}, green{0, 255, 0}, plain{255, 230, 162};

  ClothTip tip;
  const ClothRow* cloth = nullptr;
  std::optional<ClothInfo> record;      // nothing for one that the player lacks
  const CardSkillRow* skill = nullptr;  // the empty row where it has none

  void RegisterCallback() override {
    RegisterMessageFunc("sprite9_background", MFT_ClickDown, [this] { ZAVLogicUtil::CloseLogic(this); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const ClothTip* given = YRUtils::GetParam(YRDefine::Param::popup_cloth_tip_param);
    if (!given) return;
    AtClose([] { YRUtils::RemoveParam(YRDefine::Param::popup_cloth_tip_param); });
    tip = *given;
    cloth = &ModelManager::GetJsonModel(YRDefine::JSON::dic_cloth).GetItemDataWithID(tip.id);
    record = FindRecord(tip);
    skill = &ModelManager::GetJsonModel(YRDefine::JSON::card_skill)[record ? record->skill : 0];
    ShowLook();
    ShowWearers();
    ShowBonus();
    ShowSkill();
    ShowTime();
    Write("lbl_price", GetPrice());
    Write("lbl_desc", cloth->f);
  }

  /// What the caller knows of another player's costume, else the player's own one of that kind.
  static std::optional<ClothInfo> FindRecord(const ClothTip& tip) {
    if (tip.skillID)
      return ClothInfo{.skill = static_cast<std::int16_t>(*tip.skillID),
                       .lv = static_cast<std::uint8_t>(tip.level)};
    const bool isAnothers = tip.cd;
    if (!isAnothers)
      for (const ClothInfo& owned : YRCacheManager::GetRoleInfoModel().table.role_cloth_table)
        if (owned.id == tip.id) return owned;
    return {};
  }

  void ShowLook() {
    constexpr int highestQuality = 5;
    const int quality = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[tip.id].quality;
    Write("lbl_prop_name", cloth->b);
    PartOf<CZAVSprite>(*GetView(), "spt_prop_icon")
        ->SetSpriteFilePathRelative(YRUtils::GetPropPicUrl(std::to_string(tip.id)));
    YRUIUtils::SetSptFrameWithQuality(*PartOf<CZAVSprite>(*GetView(), "spt_cover"),
                                      std::min(quality, highestQuality), false);
  }

  void ShowWearers() {
    const bool isTooYoung = YRCacheManager::GetRoleInfoModel().GetCurLevel() < cloth->h;
    Write("fmtlbl_prop_level", GetString("str_cloth_tips_level"), std::to_string(cloth->h),
          isTooYoung ? red : plain);
    Write("fmtlbl_prop_sex", GetString("str_cloth_tips_sex"),
          GetString(cloth->g == 0   ? "female"
                    : cloth->g == 1 ? "male"
                                    : "shemale"));
  }

  /// Attack and defence, each with what the upgrade level adds.
  void ShowBonus() {
    const int level = record ? record->lv : 0;
    const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::dic_fashion);
    const Fields own{cloth->e, ","}, added{levels[level].sproperty, ","};
    const auto withoutLetter = [](std::string_view bonus) { return bonus.substr(bonus.empty() ? 0 : 1); };
    const auto write = [&](const char* node, std::string_view caption, std::size_t which) {
      const std::int64_t more = level > 0 ? YRUtils::ToNumber(withoutLetter(added[which])) : 0;
      Write(node, fmt::format("{}{} ", GetString(caption), withoutLetter(own[which])),
            fmt::format("(+{})", more), green);
    };
    write("fmtlbl_prop_attack", "str_cloth_tips_atk", 0);
    write("fmtlbl_prop_defense", "str_cloth_tips_def", 1);
  }

  void ShowSkill() {
    const bool hasSkill = record && record->skill != 0;
    const Colour colour = YRDefine::ClothSkillQualityColor(hasSkill ? skill->nquality : 1);
    if (hasSkill)
      Write("fmtlbl_prop_skill", skill->name + ": ", skill->desc, plain, colour);
    else
      Write("fmtlbl_prop_skill", GetString(record ? "rank_desc_empty" : "str_cloth_tips_no_skill"), "", plain,
            colour);
    const int washed = hasSkill ? skill->level : 0;
    const int mostWashes = hasSkill || !record ? MAX_CLOTH_WASH : 0;
    Write("fmtlbl_prop_wash", GetString("str_cloth_tips_wash"), fmt::format("{}/{}", washed, mostWashes));
    Write("fmtlbl_prop_upgrade", GetString("str_cloth_tips_upgrade"),
          hasSkill ? fmt::format("{}/{}", record->lv, MAX_CLOTH_UPGRADE) : "0/0");
  }

  void ShowTime() {
    if (tip.cd) return PartOf<CZAVFormatLabel>(*GetView(), "fmtlbl_prop_time")->SetVisible(false);
    const auto write = [this](std::string_view text, Colour colour) {
      Write("fmtlbl_prop_time", GetString("str_cloth_tips_time"), text, colour);
    };
    if (!record) return write(GetString("rolecloth_unbuy"), red);
    const std::int64_t now = YRUtils::GetCurrServerTime() / 1000, end = record->date;
    if (end == 0) return write(GetString("rolecloth_forever"), green);
    if (end < now) return write(GetString("rolecloth_overtime"), red);
    write(YRUtils::ConvertSecond2Data(end - now, end), green);
  }

  /// Of the shortest offer: days, price and reduced price.
  std::string GetPrice() const {
    const Fields offers{cloth->i, ","};
    const Fields offer{offers[0], "#"};
    const bool isReduced = YRCacheManager::GetMallCacheModel().GetRebatePriceByPropId(tip.id).has_value();
    return std::to_string(offer.Number(isReduced ? 2 : 1));
  }

  void Write(const char* label, std::string_view text) {
    PartOf<CZAVLabel>(*GetView(), label)->SetString(text);
  }
  /// A caption and its value.
  void Write(const char* label, std::string_view caption, std::string_view value, Colour colour = plain,
             Colour captionColour = Theme::paleGold) {
    constexpr float fontSize = 20, lineWidth = 376;
    PartOf<CZAVFormatLabel>(*GetView(), label)
        ->SetText({.runs = {{.text = std::string(caption), .colour = captionColour, .size = fontSize},
                            {.text = std::string(value), .colour = colour, .size = fontSize}},
                   .lineWidth = lineWidth});
  }
};
REGISTER_LOGIC(YRPopupClothTipLogic);
