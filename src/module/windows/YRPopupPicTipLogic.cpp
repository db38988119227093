/*
 * Copies the name, kind, description, picture and optional quality frame of a tip, as its opener
 * passed them, into the view once it has loaded.
 */
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVTipLogicExtend.h"
#include "platform/texts/XMLManager.h"
#include "util/screens/Tooltips.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

/// Explains the thing that the player has touched.
class YRPopupPicTipLogic final : public ZAVTipLogicExtend {
  Child<CZAVLabel> name{*this, "lbl_prop_name"}, kind{*this, "lbl_prop_type"},
      description{*this, "fmtlbl_prop_desc"};
  Child<CZAVSprite> icon{*this, "spt_prop_icon"}, cover{*this, "spt_cover"};

  const PictureTip shown = YRUtils::Given(*this, YRDefine::Param::popup_tip_param);

  void CustomInitializeAfterDataAndResLoaded() override {
    name->SetString(shown.name_);
    // A tip without a type is labelled with the general text for awards.
    kind->SetString(shown.type_.empty() ? XMLManager::GetString("str_award") : shown.type_);
    description->SetString(shown.desc_);
    icon->SetSpriteFilePathRelative(YRUtils::GetIconUrlByConfig(shown.icon_));
    // Without a quality the frame stays as the layout has it; a quality of 0 still counts as
    // given.
    if (shown.quality_) YRUIUtils::SetSptFrameWithQuality(*cover, *shown.quality_, false);
  }
};
REGISTER_LOGIC(YRPopupPicTipLogic);
