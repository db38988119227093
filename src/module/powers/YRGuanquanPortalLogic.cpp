#include "module/powers/OfficialPowers.h"
#include "module/powers/Views.h"
#include "util/Screen.h"

namespace {

/// On whom all powers go, when the way has led from her card.
void NameTarget(CZAVNode& view, const PlayerCard& target) {
  const auto label = PartOf<CZAVLabel>(view, "lbl_target");
  label->SetVisible(!target.roleName.empty());
  label->SetString(TextWith("guanquan_target", target.roleName));
}

}  // namespace

/// The hall's page with the two groups of powers.
class YRGuanquanPortalLogic final : public ZAVUILogicExtend {
  const PlayerCard target = YRUtils::Given(*this, Param::guanquan_roleinfo);

  void CustomInitializeAfterDataAndResLoaded() override { NameTarget(*GetView(), target); }
  void RegisterCallback() override {
    for (const std::string_view entry : {"spt_guanquan_1", "spt_guanquan_2"})
      OnClick(entry, [this](CZAVNode& node) { Direct2List(node.GetTag()); });
  }
  void Direct2List(int group) {
    YRUtils::OpenOver(*this, UIView::UIGuanquanRoot, Param::guanquan_type(group),
                      Param::guanquan_roleinfo(target));
  }
};
REGISTER_LOGIC(YRGuanquanPortalLogic);

/// The frame around a group's powers.
class YRGuanquanRootLogic final : public ZAVUILogicExtend {
  Child<CZAVSprite> title{*this, "sp_title"};
  const int group = YRUtils::Given(*this, Param::guanquan_type);

  void CustomInitializeAfterDataAndResLoaded() override {
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/guanquan/head_{}.png", group));
    NameTarget(*GetView(), YRUtils::Given(*this, Param::guanquan_roleinfo));
  }
};
REGISTER_LOGIC(YRGuanquanRootLogic);
