#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Family.h"
#include "data/config/Levels.h"
#include "module/bag/BagFilter.h"
#include "module/bag/HeldItemList.h"
#include "module/marriage/MarriageNotice.h"
#include "protocol/requests/Items.h"
#include "protocol/requests/Marriage.h"
#include "util/Awards.h"
#include "util/PrinceItems.h"

namespace {

/// Items whose use is more than a request.
enum ItemId {
  letterOfParting = 1008,
  genderChange = 1107,
  newName = 1108,
  campChange = 1117,
  newFamilyName = 1118,
  renown = 1315
};

/// What using an item does, as `ItemRow::atype` says it.
enum UseOf { chooseOne = 35, princeAttire = 49 };

bool IsChoiceBox(const ItemRow& item) {
  return item.btype == 1 && item.stype == 1 && item.atype == UseOf::chooseOne;
}
bool IsUsedByNumber(const ItemRow& item) { return item.utype == 2; }

}  // namespace

/// The bag's items, and all that using them can lead to.
class YRBagPropListLogic final : public HeldItemList {
  const std::string partner = YRCacheManager::GetMarriageCacheModel().GetMyCouple();

 public:
  YRBagPropListLogic() : HeldItemList("lbl_title") {}

 private:
  void RegisterCallback() override {
    OnRowClick("btn_use_", &YRBagPropListLogic::OnBtnUseClicked);
    OnMessage(1031, &YRBagPropListLogic::OnReceiveServerMsg_1031);
    OnMessage(1261, &YRBagPropListLogic::OnReceiveServerMsg_1261);
  }

  std::vector<ItemPtr> Rows() override {
    YRItemBagCacheModel& items = YRCacheManager::GetItemBagDataModel();
    items.ReSortDatasForBagView();
    return items.GetItemsByPageAndPageIdxForBagView(0, allItems);
  }

  void FillCell(CZAVDataGrid& cell, const ItemPtr& item) override {
    PartOf(cell, "btn_use")->SetNodeName(NameOfButton(cell));  // the guide finds it by its number
    HeldItemList::FillCell(cell, item);
  }
  void ShowButtons(CZAVDataGrid& cell, const YRItemDefineModel& item, int held) override {
    PartOf(cell, NameOfButton(cell))->SetVisible(item.CanUseInBag() && held > 0);
  }
  static std::string NameOfButton(const CZAVDataGrid& cell) {
    return fmt::format("btn_use_{}", cell.GetIndex() + 1);
  }

  // Using an item.

  void OnBtnUseClicked(const ItemPtr& item) {
    pressed = item;
    const ItemRow& row = item->GetItemConfig();
    if (row.atype == UseOf::princeAttire) return ChoosePrince(row.id);
    switch (row.id) {
      case ItemId::renown:
        return UseRenown();
      case ItemId::genderChange:
        return AskForGenderChange();
      case ItemId::newName:
        return AskForNewName();
      case ItemId::campChange:
        return ChangeCamp();
      case ItemId::newFamilyName:
        return RenameFamily();
      default:
        break;
    }
    if (IsChoiceBox(row)) return OpenChoiceBox(row);
    if (IsUsedByNumber(row))
      return YRUtils::OpenCommonUseLogic(*this, row,
                                         YRCacheManager::GetItemBagDataModel().GetItemCount(row.id),
                                         [this, id = row.id](int count) { Use(id, count); });
    Use(row.id);
  }

  void Use(int itemId, int count = 1) {
    Ask(YRBridge::SendPropUse_1031, YRCacheManager::GetItemBagDataModel().GetItemIndexById(itemId), count);
  }

  void ChoosePrince(int boxId) {
    YRUtils::OpenUseItemFashionClothboxs(boxId, *this, [](std::int64_t prince, int box) {
      if (prince == 0 || box == 0) return;
      YRBridge::SendPropUse_1031(box, 1, std::to_string(prince));  // the server wants the item's id here
      The<PrinceForAttire>().id = prince;
    });
  }

  void UseRenown() {
    const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
    const auto refuse = [this](std::string_view key) {
      YRUtils::OpenCommonTipsLogic(GetRootLogic(), nullptr, XMLManager::GetString(key), "");
    };
    if (role.GetOfficerRank() <= 0) return refuse("no_guanpi");
    const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
    if (role.GetRenown() == ranks.GetOfficialInfoByRank(role.GetOfficerRank()).prestige)
      return refuse("prestige_is_full");
    Use(ItemId::renown);
  }

  void AskForGenderChange() {
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("confirm_use_genderchangeprop"),
                                       .answer = [this] { Use(ItemId::genderChange); }});
  }

  /// The window takes the name and sends it.
  void AskForNewName() {
    YRUtils::OpenChangeNameTipsLogic(*this, {.text = XMLManager::GetString("confirm_use_namechangeprop"),
                                             .answer = [this] { UpdateSingleDataGrid(pressed); }});
  }

  void ChangeCamp() {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    if (family.GetCampId() == 0) return YRUtils::ShowNotice("not_jionin_camp");
    if (family.GetLeagueId() != 0) return YRUtils::ShowNotice("quit_league_before_change_camp");
    YRUtils::OpenFromMainScene(YRDefine::UIView::camp_select);
  }

  void RenameFamily() {
    const int post = YRCacheManager::GetLeagueCacheModel().GetLeaguePost();
    if (!YRFamilyUitls::CheckHasThePower(post, YRFamilyUitls::FamilyPower::rename))
      return YRUtils::ShowNotice("str_low_power");
    YRUtils::OpenOver(*this, YRDefine::UIView::UIChangeLeagueName);
  }

  void OpenChoiceBox(const ItemRow& box) {
    YRUtils::OpenOver(*this, YRDefine::UIView::UIGetAllItems, YRDefine::Param::bagSelectLogic(&box));
  }

  // What has come of it.

  void OnReceiveServerMsg_1031(const YRBridge::PropUseMessage_1031& used) {
    if (!IsShown()) return;  // another screen has used something
    if (used.prop_id == ItemId::letterOfParting) TellOfDivorce();
    if (used.rewards_get.empty())
      YRUtils::ShowNotice("mall_use_succeed");
    else
      YRUtils::PlayAcquireAwardHandler(GetRootLogic(), used.rewards_get);
    UpdateSingleDataGrid(pressed);
  }

  void TellOfDivorce() {
    YRUtils::AddParam(YRDefine::Param::marriage_operate_param, MarriageNotice{.target_role_name = partner});
    ZAVLogicExtend* const mall = LogicManager::FindLogic("YRMallRootLogic");
    ZAVLogicUtil::OpenLogic(YRDefine::UIView::marriage_tip_divorce,
                            mall ? mall : GetRootLogic());
  }

  void OnReceiveServerMsg_1261(const YRBridge::MarriageSeeking_1261& /*published*/) {
    std::string text(XMLManager::GetString("mall_use_succeed"));
    if (pressed) text += pressed->GetItemConfig().desc;
    YRUtils::ShowNotificationNormal(text);
  }
};
REGISTER_LOGIC(YRBagPropListLogic);
