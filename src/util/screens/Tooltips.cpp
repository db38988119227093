/*
 * Builds small explanations from item rows and texts, opens them as screens and places them at the
 * touch. Picture tips meet in ShowUniversalTip; the costume tip brings its own view and parameter
 * straight to ShowTip.
 */
#include "util/screens/Tooltips.h"

#include <fmt/format.h>

#include "common/ScreenStack.h"
#include "data/config/Items.h"
#include "data/config/Messages.h"
#include "define/Views.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/texts/XMLManager.h"
#include "util/screens/Jumps.h"

using XMLManager::GetString;

namespace {

void ShowTip(const YRDefine::View& view, ParamValue content, const Touch& touch, ZAVLogicExtend* parent) {
  auto* const opened =
      YRUtils::OpenScreen(parent ? parent : YRUtils::GetMainLogic(), view, {std::move(content)});
  // Null both when nothing opened and when the view is no tip; then nothing is placed.
  if (auto* tip = dynamic_cast<ZAVTipLogicExtend*>(opened)) tip->PlaceAt(touch.position);
}

// `kind` is a whole text key, `texts` only the start of one: "exp" with "tip_des_" gives the icon
// n_exp, the name under tip_name_exp and the description under tip_des_exp.
PictureTip DescribeAttribute(std::string_view attribute, std::string_view kind, std::string_view texts) {
  return {.type_ = std::string(GetString(kind)),
          .icon_ = fmt::format("n_{}", attribute),
          .name_ = std::string(GetString(fmt::format("tip_name_{}", attribute))),
          .desc_ = std::string(GetString(fmt::format("{}{}", texts, attribute)))};
}

}  // namespace

namespace YRUtils {

void ShowUniversalTip(PictureTip content, const Touch& touch, ZAVLogicExtend* parent) {
  ShowTip(YRDefine::UIView::UIPopupPicTip, YRDefine::Param::popup_tip_param(std::move(content)), touch,
          parent);
}

// The item's `btype` is a code, which the dictionary turns into words. The icon gets "p_" in
// front, where attributes have "n_".
void ShowPopupTipByPropId(int itemId, const Touch& touch, ZAVLogicExtend* parent) {
  constexpr int bigTypesOfItems = 8;
  const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[itemId];
  const auto& dictionary = ModelManager::GetJsonModel(YRDefine::JSON::dict_define);
  ShowUniversalTip({.type_ = dictionary.GetValueByTypeIdAndCode(bigTypesOfItems, item.btype),
                    .icon_ = "p_" + item.icon,
                    .name_ = item.name,
                    .desc_ = item.desc,
                    .quality_ = item.quality},
                   touch, parent);
}

void ShowAttributeById(std::string_view attribute, const Touch& touch, ZAVLogicExtend* parent) {
  ShowUniversalTip(DescribeAttribute(attribute, "tip_res", "tip_des_"), touch, parent);
}
// Shares icon and name with ShowAttributeById; only the kind and the description have texts of
// their own, such as tip_prince_des_exp.
void ShowPrinceAttribute(std::string_view attribute, const Touch& touch, ZAVLogicExtend* parent) {
  ShowUniversalTip(DescribeAttribute(attribute, "tip_prince_res", "tip_prince_des_"), touch, parent);
}

void ShowRoleClothTip(const ClothTip& content, const Touch& touch, ZAVLogicExtend* parent) {
  ShowTip(YRDefine::UIView::UIRoleClothTip, YRDefine::Param::popup_cloth_tip_param(content), touch, parent);
}

}  // namespace YRUtils
