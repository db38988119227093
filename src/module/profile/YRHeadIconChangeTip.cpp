/*
 * Lets the player change her head, in two steps. The first window leads to the companions' list
 * or, from the first VIP level, to her own picture; the second hands over to the device's chooser,
 * sends what comes back to the server and closes.
 */
#include "data/cache/YRVipCacheModel.h"
#include "module/draws/Doors.h"
#include "module/draws/Selection.h"
#include "module/profile/Views.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "protocol/requests/Role.h"
#include "util/Screen.h"

/// The head of one of her companions, or a picture of her own?
class YRHeadIconChangeTip final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  void RegisterCallback() override {
    OnClick("btn_sys", [] {
      YRUtils::OpenFromMainScene(YRDefine::UIView::star_list,
                                 YRDefine::Param::starlist_opened_from_headselect, true);
    });
    OnClick("btn_cus", &YRHeadIconChangeTip::OnOwnPicture);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const bool canChoose = The<Device>().choosePicture != nullptr;
    FindNode("btn_cus")->SetVisible(canChoose);
    FindNode("lbl_own")->SetVisible(canChoose);
  }

  void OnOwnPicture() {
    constexpr int firstVipLevel = 1;
    if (YRCacheManager::GetVipCacheModel().GetVIPLevel() < firstVipLevel)
      return YRUtils::ShowNotice("headicon_change_notenabled");
    // This window is closed first, so the next one is opened over the profile beneath it. If the
    // profile is gone, nothing opens.
    ZAVLogicUtil::CloseLogic(this);
    if (ZAVLogicExtend* profile = LogicManager::FindLogic("YRRoleInfoLogic"))
      YRUtils::OpenOver(*profile, UIView::image_select);
  }
};
REGISTER_LOGIC(YRHeadIconChangeTip);

/// Open while the device shows its picture chooser. The server logic hears what becomes of the picture.
class YRImageSelectLogic final : public ZAVUILogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    const auto& choose = The<Device>().choosePicture;
    if (!choose) return OnImageSelected("");
    // The chooser may answer after this screen has gone. The weak pointer does not keep the screen
    // alive, and an answer that finds it destroyed or waiting for destruction is dropped.
    choose([weak = weak_from_this()](const std::string& picture) {
      const auto self = std::static_pointer_cast<YRImageSelectLogic>(weak.lock());
      if (self && !self->GetWaitForDestroy()) self->OnImageSelected(picture);
    });
  }

  /// Nothing when she thought better of it.
  void OnImageSelected(std::string_view picture) {
    if (!picture.empty()) YRBridge::SendHeadPicture_1009(picture);
    ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRImageSelectLogic);
