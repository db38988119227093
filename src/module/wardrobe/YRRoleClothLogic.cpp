/*
 * Shows the costume being tried, or the worn one, and carries out what the list asks for: try,
 * wear, buy or leave. Wearing goes through the server: `OnSaveCloth` remembers the id and sends
 * it, and `OnWorn` puts on the remembered id when the reply comes. `ClothTryOn` is the way in for
 * the list, and for the purchase window once it has bought.
 */
#include <optional>

#include "data/config/Characters.h"
#include "module/team/ValueChanges.h"
#include "module/wardrobe/ClothScreens.h"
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
  std::optional<int> tried;  // or what she wears is on show
  int chosen = 0;            // to be put on, once the server allows it
  Script valueChanges;

 public:
  void Leave() override { YRUtils::GoBack(*this); }
  void SetCurClothInfo(int id) override {
    // Trying on the worn costume stores nothing, so the page goes on following whatever is worn.
    tried = id == Costume::GetWornId() ? std::nullopt : std::optional(id);
    RefreshUI();
  }

  void OnSaveCloth(int id) override {
    if (id == Costume::GetWornId()) return;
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
    // Held by the page, so a new call replaces what an earlier one returned.
    valueChanges = ShowValueChanges(*GetView(), overTheDress);
  }

 private:
  void RegisterCallback() override {
    OnClick("btn_return", &YRRoleClothLogic::Leave);
    OnReply(YRBridge::SendCostumeWear_1503, &YRRoleClothLogic::OnWorn);
    Follow(&YRRoleClothLogic::RefreshUI);
  }

  void RefreshUI() {
    const int worn = Costume::GetWornId();
    // With 3 worn and 8 tried this shows 8 and passes false; with nothing tried, 3 and true.
    ShowFigure(*this, Costume(tried.value_or(worn)), tried.value_or(worn) == worn);
  }

  void OnWorn() {
    Costume::PutOn(chosen);
    SetCurClothInfo(chosen);
    YRUtils::ShowNotificationNormal(XMLManager::GetString("cloth_save_success"), 1);
  }

  void OnDestroy() override { YRUtils::RemoveAtkDfsValueParam(); }
};
REGISTER_LOGIC(YRRoleClothLogic);
