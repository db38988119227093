#include "common/Texts.h"
#include "module/treasures/Fragments.h"
#include "module/treasures/RobTreasure.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/ui/cards/CardFace.h"

/// One fragment of a treasure, and the way to those who have it.
class YRLookPropLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  const ItemRow* const fragment = YRUtils::Given(*this, YRDefine::Param::prop_info);
  Child<CZAVNode> face{*this, "node_card_info"};
  Child<CZAVLabel> description{*this, "lbl_desc"}, count{*this, "lbl_num"};

  void RegisterCallback() override {
    OnClick("btn_return_", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_rob", &YRLookPropLogic::OnRob);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    if (!fragment) return ZAVLogicUtil::CloseLogic(this);
    YRUIUtils::SetTreasureFragmentInfo(*face, *fragment);
    description->SetString(fragment->desc);
    count->SetString(TextWith("fragment_num", HeldOf(*fragment)));
  }

  /// The treasures give way to the list, and this window closes with them.
  void OnRob() {
    auto* treasures = FindLogic<RobTreasure>();
    if (fragment && treasures) treasures->RobTreasureHandler(fragment->id);
  }
};
REGISTER_LOGIC(YRLookPropLogic);
