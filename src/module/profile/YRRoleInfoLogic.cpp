/*
 * Shows the player's own page and starts the changes that can be made from it. Show rewrites the
 * page from the caches, with ShowHead and ShowCharm for the parts that need several sources. The
 * buttons open further windows over this one, leave for another screen, or ask the server. The
 * signature is fetched by a request first, and its reply opens the window; gender and name go
 * through the item bag before anything is asked.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/cache/YRTeamCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Titles.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/Effects.h"
#include "module/flowers/Doors.h"
#include "module/friends/Doors.h"
#include "module/friends/Signature.h"
#include "module/profile/SignatureEditor.h"
#include "module/profile/Views.h"
#include "module/wardrobe/Doors.h"
#include "protocol/requests/Friends.h"
#include "protocol/requests/Items.h"
#include "util/people/Ranks.h"
#include "util/Screen.h"
#include "util/things/Cards.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/rows/RankTitles.h"

namespace {

// The key matches the file name, without its ending, that LetTitleShine loads.
const Effects profileEffects{
    {"rolecloth_title_ani",
     1.4,
     {{.picture = "spark",
       .copies = 9,
       .size = {26, 6},
       .way = {10, 80},
       .turn = 90,
       .colour = {255, 214, 120}}}},
};

constexpr int genderItem = 1107, renameItem = 1108;

// Cuts both ends down to whole numbers, so 99.8 to 120.5 reads 99-120.
std::string InWords(const ValueRange& range) {
  return fmt::format("{}-{}", static_cast<std::int64_t>(range.low), static_cast<std::int64_t>(range.high));
}

}  // namespace

/// The player's own page: who she is, what she wears and what others see of her first. Name, gender, head,
/// signature and dress are changed from here.
class YRRoleInfoLogic final : public ZAVUILogicExtend {
  BottomBarHere bar{*this};
  Child<CZAVNode> head{*this, "datagrid_card_small"};

  static YRRoleCacheModel& Role() { return YRCacheManager::GetRoleInfoModel(); }

  void Show() {
    const auto& attr = Role().table.attr;
    const int gender = Role().GetRoleGender();
    // Gender 0 is female, and any other value is shown as male. The icon below follows the same
    // test.
    Write("label_male", XMLManager::GetString(gender == 0 ? "female" : "male"));
    Sprite("spt_male").SetSpriteNameUsingBatch(gender == 0 ? "icon_female.png" : "icon_male.png");
    Write("node_name", Role().GetRoleName());
    YRUIUtils::SetSmallCardNodeName(*head, Role().GetRoleName());
    Write("label_level", std::to_string(attr.lv));
    // Only a rank above 0 has a name to look up; otherwise a fixed text stands in.
    Write("label_guanpin", attr.officer_rank > 0 ? YRUtils::GetGuanPinNameByGuanPinLevel(attr.officer_rank)
                                                 : XMLManager::GetString("s_0005"));
    Write("label_guanxian", YRUtils::GetGuanXianByGuanPinLevel(attr.officer_rank, gender));
    Write("label_xiakeshu", fmt::format("{}/{}", YRCacheManager::GetTeamCacheModel().GetTeamCounts(),
                                        Role().GetTeamCapacity()));
    Write("lbl_atk_total", InWords(YRUtils::GetAtkRange()));
    // One number is written twice to match the look of the ranges: 50 reads 50-50.
    Write("lbl_atk_ini", fmt::format("{0}-{0}", attr.iniAtk));
    Write("lbl_dfs_total", InWords(YRUtils::GetDfsRange()));
    Write("lbl_def_ini", fmt::format("{0}-{0}", attr.iniDef));
    const auto& marriage = YRCacheManager::GetMarriageCacheModel();
    Write("lbl_my_couple",
          marriage.IsSingle() ? XMLManager::GetString("profile_single") : marriage.GetMyCouple());
    Write("lbl_meili", std::to_string(attr.meili));
    Write("label_qinmidu", std::to_string(marriage.GetMyIntimacy()));
    Write("lbl_signature", attr.signature);
    ShowHead();
    ShowCharm();
    Sprite("sp_cloth").SetSpriteFilePathRelative(Role().GetRoleClothImageUrl());
    Sprite("sp_cloth_board").SetSpriteFilePathRelative(YRUtils::GetRoleClothBoardImageUrlWithGender(gender));
    Write("lbl_cloth_lv", std::to_string(Role().GetCurClothLevel()));
  }

  void RegisterCallback() override {
    using namespace YRDefine;
    OnClick("btn_close_roleinfo", [this] { ZAVLogicUtil::CloseLogic(this); });
    OnClick("btn_magnifier", [] { OpenCharmRanking(); });
    OnClick("sp_meili_title", [] { OpenCharmRanking(); });
    OpensOnClick("btn_flowermail", UIView::flower_mail);
    OpensOnClick("btn_change", UIView::UIHeadIconChangeTip);
    OpensOnClick("btn_details", UIView::UIRoleInfoDetails);
    OnClick("btn_watch", [this] { YRUtils::LeaveFor(*this, UIView::UIRoleClothMain); });
    OnClick("btn_refresh", &YRRoleInfoLogic::OnChangeGender);
    OnClick("btn_change_name", &YRRoleInfoLogic::OnChangeName);
    OnClick("btn_signature_modify", [this] { Ask(YRBridge::SendSignatureQuery_1076, Role().GetRoleName()); });
    OnReply(YRBridge::SendSignatureQuery_1076, &YRRoleInfoLogic::OnSignature);
    Follow(&YRRoleInfoLogic::Show);
  }
  void OpensOnClick(std::string_view button, const YRDefine::View& view) {
    // The capture copies the view, so the handler does not depend on the reference passed in here.
    OnClick(button, [=, this] { YRUtils::OpenOver(*this, view); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // The mansion screen does not stay open behind the profile.
    ZAVLogicUtil::CloseIfOpen("YRMansionLogic");
    After(0.3, &YRRoleInfoLogic::LetTitleShine);
  }

  // What it shows.

  void Write(const char* label, std::string_view text) { Child<CZAVLabel>(*this, label)->SetString(text); }
  // Searches the view at each call and keeps no pointer, so the name must exist in the layout.
  CZAVSprite& Sprite(const char* name) { return *PartOf<CZAVSprite>(*GetView(), name); }

  void ShowHead() {
    YRUIUtils::SetVipFrameInNodeSmallCard(*head, YRCacheManager::GetVipCacheModel().GetVIPLevel());
    YRUIUtils::SetRoleIconInSmallCardNodeByHeadInfoAndSex(*head, Role().GetHeadInfo(), Role().GetRoleGender(),
                                                          Role().GetRoleID());
  }

  /// The tag of her charm, or a title that an activity has given for a time.
  void ShowCharm() {
    const auto& attr = Role().table.attr;
    const auto tag = PartOf<CZAVSprite>(*GetView(), "sp_meili_title");
    // The text holds two parts joined by "_": the number of the title's row and the time at which
    // it ends. "7_" followed by a time means row 7 until then.
    const Fields title{attr.title_special, "_"};
    // At the very moment of the end the charm tag is back. The check is made only when Show runs,
    // so a title that ends while the page lies still stays until the next redraw.
    if (YRUtils::InMilliseconds(title.Number(1)) <= YRUtils::GetCurrServerTime()) {
      const YRUtils::CharmTag charm = YRUtils::GetMeiliTitleImageUrl(attr.meili, attr.gender);
      tag->SetSpriteFilePathRelative(charm.picture, charm.isBelowFirst);
      return;
    }
    const auto* given = ModelManager::GetJsonModel(YRDefine::JSON::ployTitle).Find(title.Number(0));
    // A title number without a row leaves the picture as it was.
    if (given) tag->SetSpriteFilePathRelative(YRUIUtils::GetSpecialTitlePicture(*given));
  }

  void LetTitleShine() {
    const auto shine = std::make_shared<CZAVSWFNode>();
    shine->InitWithSWFRelativePath("MIRELOT_M_RES/image/roleinfo/rolecloth_title_ani.swf", false);
    shine->SetSize(100, 100);
    shine->SetPosition(100, 800);
    // The high order puts the shine above the other children of the node.
    Child<CZAVNode>(*this, "node_main")->AddChild(shine, 9999);
    shine->Play();
  }

  // Where it leads.

  static void OpenCharmRanking() {
    // Static, and touching nothing of this screen, because going back to the main scene may close
    // the page whose button was pressed. The order counts: first back, then the pending events,
    // and only then is the ranking opened.
    YRUtils::BackToMainLogic();
    ZAVAppUtil::DispatchEventNow();
    YRUtils::SetNeedEnactiveLogic("YRMarriageRootLogic");
    YRUtils::Open(YRDefine::UIView::flower_meili);
  }

  void OnSignature(const PlayerSignature& signature) {
    constexpr int herOwn = 0;
    // Set before the window opens, so that it is already in the cache when the window starts.
    YRCacheManager::GetFriendsAndEnemiesCacheModel().SetOpenType(herOwn);
    YRUtils::OpenOver(*this, YRDefine::UIView::UISeeSignature, YRDefine::Param::UISeeSignature(signature));
  }

  // Gender and name each cost an item.

  void OnChangeGender() {
    // Gives the item's place in the bag, or nothing. The tests ask whether there is a place at
    // all, so place 0 counts as held.
    const auto held = [] { return YRCacheManager::GetItemBagDataModel().GetItemIndexById(genderItem); };
    // Nothing is left to do here after the purchase window, whereas a new name has still to be
    // asked for in OnChangeName.
    if (!held()) return YRUtils::OpenConfirmBuyAndUseLogic(*this, genderItem, [] {});
    YRUtils::OpenWormTipsLogic(*this,
                               {.text = XMLManager::GetString("confirm_use_genderchangeprop"),
                                .stands = [held] { return held().has_value(); },
                                .answer = [this, held] { Ask(YRBridge::SendPropUse_1031, held(), 1); }});
  }

  void OnChangeName() {
    // With the item in the bag she is asked for the name at once; otherwise the same step is
    // handed on as the callback of the purchase window.
    if (YRCacheManager::GetItemBagDataModel().GetItemCount(renameItem) > 0) return AskForName();
    YRUtils::OpenConfirmBuyAndUseLogic(*this, renameItem, [this] { AskForName(); });
  }
  void AskForName() {
    YRUtils::OpenChangeNameTipsLogic(*this, {.text = XMLManager::GetString("confirm_use_namechangeprop")});
  }
};
REGISTER_LOGIC(YRRoleInfoLogic);
