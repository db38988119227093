#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "common/Params.h"
#include "engine/nodes/CZAVNode.h"

class ZAVLogicExtend;

/// Small explanations beside the finger. They open over the main scene unless a parent is given.

/// An item, a currency, a meter, or whatever a screen explains.
struct PictureTip {
  std::string type_;  // the kind in words; "" for an award
  std::string icon_;  // an icon code, see `YRUtils::GetIconUrlByConfig`
  std::string name_, desc_;
  std::optional<int> quality_ = {};
};

/// A costume, the player's own or another's.
struct ClothTip {
  int id = 0;
  std::optional<int> skillID = {};
  int level = 0;
  bool cd = false;  // hides how long it lasts
};

namespace YRDefine::Param {
inline constexpr ::ParamKey<PictureTip> popup_tip_param{"popup_tip_param"};
inline constexpr ::ParamKey<ClothTip> popup_cloth_tip_param{"popup_cloth_tip_param"};
}  // namespace YRDefine::Param

namespace YRUtils {

void ShowUniversalTip(PictureTip content, const Touch& touch, ZAVLogicExtend* parent = nullptr);
void ShowPopupTipByPropId(int itemId, const Touch& touch, ZAVLogicExtend* parent = nullptr);
/// "yinliang", "yuanbao", "exp", "tilizhi", "gongdouzhi".
void ShowAttributeById(std::string_view attribute, const Touch& touch, ZAVLogicExtend* parent = nullptr);
void ShowPrinceAttribute(std::string_view attribute, const Touch& touch, ZAVLogicExtend* parent = nullptr);
void ShowRoleClothTip(const ClothTip& content, const Touch& touch, ZAVLogicExtend* parent = nullptr);

}  // namespace YRUtils
