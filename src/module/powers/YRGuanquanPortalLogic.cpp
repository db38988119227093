#include "module/powers/OfficialPowers.h"
#include "util/Screen.h"

/// The hall's page with the two groups of powers.
class YRGuanquanPortalLogic final : public ZAVUILogicExtend {
  void RegisterCallback() override {
    for (const std::string_view entry : {"spt_guanquan_1", "spt_guanquan_2"})
      OnClick(entry, [](CZAVNode& node) { Direct2List(node.GetTag()); });
  }
  static void Direct2List(int group) {
    ZAVLogicExtend* const hall = LogicManager::FindLogic(YRDefine::Logic::YRPromotionMultiplexLogic);
    if (!hall) return;
    YRUtils::AddParam(YRDefine::Param::guanquan_type, group);
    auto* frame = dynamic_cast<PowersFrame*>(
        ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIGuanquanRoot, hall));
    if (frame) frame->SetTitle(group);
  }
  void OnDestroy() override { YRUtils::RemoveParam(YRDefine::Param::guanquan_roleinfo); }
};
REGISTER_LOGIC(YRGuanquanPortalLogic);

/// The frame around the powers of a group.
class YRGuanquanRootLogic final : public ZAVUILogicExtend, public PowersFrame {
  Child<CZAVSprite> title{*this, "sp_title"};

  void SetTitle(int group) override {
    title->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/guanquan/head_{}.png", group));
  }
};
REGISTER_LOGIC(YRGuanquanRootLogic);
