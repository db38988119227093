#include "data/config/Characters.h"
#include "module/team/ValueChanges.h"
#include "module/wardrobe/ClothScreens.h"
#include "module/wardrobe/Events.h"
#include "module/wardrobe/Figure.h"
#include "module/wardrobe/RoleCloth.h"
#include "module/wardrobe/Views.h"
#include "protocol/requests/Costumes.h"
#include "util/Screen.h"
#include "util/things/Cards.h"

/// Trying on: the figure above the list of all costumes that the player has or can have.
class YRRoleClothLogic final : public ZAVUILogicExtend, public ClothTryOn, public RoleCloth {
  BottomBarHere bar{*this};
  HiddenTaskIcon taskIcon{*this};
  int worn = Costume::GetWornId();
  int shown = worn;
  int chosen = 0;  // to be put on, once the server allows it
  Script valueChanges;

 public:
  void Leave() override { YRUtils::GoBack(*this); }
  void SetCurClothInfo(int id) override {
    shown = id;
    RefreshUI();
  }
  void SetEquipClothID(int id) override { worn = id; }

  void OnSaveCloth(int id) override {
    if (id == worn) return;
    YRUtils::AddAtkDfsValueParam();
    chosen = id;
    Ask(YRBridge::SendCostumeWear_1503, id);
  }
  void OnBuyCloth(int id) override {
    YRUtils::OpenOver(*this, YRDefine::UIView::UIClothSelect);
    if (auto* purchase = FindLogic<ClothPurchase>("YRClothSelectLogic"))
      purchase->SetCurClothInfo(Costume(id).row);
  }

  void ReFreshAtkDfsValueChanges() override {
    constexpr Point overTheDress{20, 530};
    valueChanges = ShowValueChanges(*GetView(), overTheDress);
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRRoleClothLogic::Leave);
    OnReply(YRBridge::SendCostumeWear_1503, &YRRoleClothLogic::OnWorn);
    OnMessage(YRBridge::Push::costumes, &YRRoleClothLogic::OnDressed);
    OnEvent(YRDefine::Event::wornCostumeChanged, &YRRoleClothLogic::OnDressed);
    Follow(&YRRoleClothLogic::RefreshUI);
  }

  void RefreshUI() {
    if (Costume(worn).HasExpired()) worn = Costume::GetWornId();
    ShowFigure(*this, Costume(shown), shown == worn);
  }

  /// What she wears and owns may become known before the reply or after it.
  void OnDressed() {
    worn = Costume::GetWornId();
    if (auto* list = FindLogic<ClothList>()) list->RefreshUI();
    RefreshUI();
  }

  void OnWorn() {
    worn = chosen;
    if (auto* list = FindLogic<ClothList>()) list->RefreshUI();
    SetCurClothInfo(worn);
    YRUtils::ShowNotificationNormal(XMLManager::GetString("cloth_save_success"), 1);
  }

  void OnDestroy() override { YRUtils::RemoveAtkDfsValueParam(); }
};
REGISTER_LOGIC(YRRoleClothLogic);
