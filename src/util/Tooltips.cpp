/*
 * Fills the small windows that explain an item, an attribute or a piece of clothing at the point
 * of a touch. Items and attributes are both turned into a `PictureTip` and go through
 * `ShowUniversalTip`, while clothing has its own parameter and view. The content is stored as a
 * parameter before the tip is shown, and the main scene stands in for a parent that is null.
 */
#include "util/Tooltips.h"

#include <fmt/format.h>

#include "common/ScreenStack.h"
#include "data/config/Items.h"
#include "data/config/Messages.h"
#include "define/Views.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/texts/XMLManager.h"

using XMLManager::GetString;

namespace {

ZAVLogicExtend* OrMainScene(ZAVLogicExtend* parent) { return parent ? parent : YRUtils::GetMainLogic(); }

// `kind` is a whole text key, `texts` only the beginning of one. For the attribute "x" with the
// texts "tip_des_", the icon is "n_x", the name comes from "tip_name_x" and the description from
// "tip_des_x".
PictureTip DescribeAttribute(std::string_view attribute, std::string_view kind, std::string_view texts) {
  return {.type_ = std::string(GetString(kind)),
          .icon_ = fmt::format("n_{}", attribute),
          .name_ = std::string(GetString(fmt::format("tip_name_{}", attribute))),
          .desc_ = std::string(GetString(fmt::format("{}{}", texts, attribute)))};
}

}  // namespace

namespace YRUtils {

void ShowUniversalTip(PictureTip content, const Touch& touch, ZAVLogicExtend* parent) {
  AddParam(YRDefine::Param::popup_tip_param, std::move(content));
  ZAVLogicUtil::ShowTip(touch, YRDefine::UIView::UIPopupPicTip,
                        OrMainScene(parent));
}

void ShowPopupTipByPropId(int itemId, const Touch& touch, ZAVLogicExtend* parent) {
  constexpr int bigTypesOfItems = 8;
  const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[itemId];
  const auto& dictionary = ModelManager::GetJsonModel(YRDefine::JSON::dict_define);
  // The word for the item's kind is the dictionary's entry of type 8 with `btype` as its code.
  // Item pictures begin with "p_", those of attributes with "n_".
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
// Name and icon are built as in `ShowAttributeById`; only the kind and the description come from
// other texts.
void ShowPrinceAttribute(std::string_view attribute, const Touch& touch, ZAVLogicExtend* parent) {
  ShowUniversalTip(DescribeAttribute(attribute, "tip_prince_res", "tip_prince_des_"), touch, parent);
}

void ShowRoleClothTip(const ClothTip& content, const Touch& touch, ZAVLogicExtend* parent) {
  AddParam(YRDefine::Param::popup_cloth_tip_param, content);
  ZAVLogicUtil::ShowTip(touch, YRDefine::UIView::UIRoleClothTip,
                        OrMainScene(parent));
}

}  // namespace YRUtils
