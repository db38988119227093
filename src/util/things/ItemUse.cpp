/*
 * Decides what must happen before certain items are used, and leaves the others to the caller. The
 * item id picks a path: a check against the caches that may refuse, a question that holds the
 * request until it is answered, or a window of its own. Requests go out only through the callback
 * that the caller hands in, except where the opened window takes over the matter and the callback
 * is dropped.
 */
#include "util/things/ItemUse.h"

#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRLeagueCacheModel.h"
#include "data/cache/YRMarriageCacheModel.h"
#include "data/config/Family.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "module/marriage/MarriageNotice.h"
#include "util/Screen.h"

namespace {

enum ItemId {
  seekingNotice = 1007,
  genderChange = 1107,
  newName = 1108,
  campChange = 1117,
  newFamilyName = 1118,
  renown = 1315
};

// The callback is taken by reference because it is called before this returns. The questions below
// take it over instead, since their answer comes later.
void UseRenown(ZAVUILogicExtend& screen, const std::function<void()>& use) {
  const YRRoleCacheModel& role = YRCacheManager::GetRoleInfoModel();
  const auto refuse = [&screen](std::string_view key) {
    YRUtils::OpenCommonTipsLogic(screen.GetRootLogic(), nullptr, XMLManager::GetString(key), "");
  };
  // The rank has to be tested first, because the next check looks up the full amount of renown by
  // that rank.
  if (role.GetOfficerRank() <= 0) return refuse("no_guanpi");
  const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
  if (role.GetRenown() == ranks.GetOfficialInfoByRank(role.GetOfficerRank()).prestige)
    return refuse("prestige_is_full");
  use();
}

/// A slip of the finger must not end a marriage.
void EndMarriage(ZAVUILogicExtend& screen, std::function<void()> use) {
  // Reads the caches anew at every call and captures nothing. It can therefore serve both for the
  // check here and as the condition handed to the question, during which the partner or the letter
  // may be gone.
  const auto canPart = [] {
    return !YRCacheManager::GetMarriageCacheModel().IsSingle() &&
           YRCacheManager::GetItemBagDataModel().GetItemCount(YRUtils::letterOfParting) > 0;
  };
  if (!canPart()) return use();  // the server says why not
  const ItemRow& letter = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[YRUtils::letterOfParting];
  YRUtils::OpenWormTipsLogic(
      screen,
      {.text = TextWith("marriage_ask_to_part", letter.name), .stands = canPart, .answer = std::move(use)});
}

void ChangeCamp() {
  const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
  // A player without a camp has nothing to change, so that reason comes before the one about the
  // family.
  if (family.GetCampId() == 0) return YRUtils::ShowNotice("not_jionin_camp");
  if (family.GetLeagueId() != 0) return YRUtils::ShowNotice("quit_league_before_change_camp");
  YRUtils::OpenFromMainScene(YRDefine::UIView::camp_select);
}

void RenameFamily(ZAVUILogicExtend& screen) {
  const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
  if (family.GetLeagueId() == 0 ||  // she has kept the post of the one that she has left
      !YRFamilyUitls::CheckHasThePower(family.GetLeaguePost(), YRFamilyUitls::FamilyPower::rename))
    return YRUtils::ShowNotice("str_low_power");
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIChangeLeagueName, screen.GetRootLogic());
}

}  // namespace

namespace YRUtils {

// True means that the item was dealt with here, even if the player was refused or the callback has
// already run. A caller that sent the request after true could use the item twice.
bool UseSpecialItem(ZAVUILogicExtend& screen, int itemId, std::function<void()> use) {
  switch (itemId) {
    case ItemId::renown:
      return UseRenown(screen, use), true;
    case letterOfParting:
      return EndMarriage(screen, std::move(use)), true;
    case ItemId::seekingNotice:
      // The flag can only be set on a window that did open. The item counts as handled either way.
      if (auto* const choice = OpenOver<GenderChoice>(screen, YRDefine::UIView::marriage_Zhaoqinbang_select))
        choice->use_by_zhenghunbang = true;
      return true;
    case ItemId::genderChange:
      OpenWormTipsLogic(
          screen, {.text = XMLManager::GetString("confirm_use_genderchangeprop"), .answer = std::move(use)});
      return true;
    case ItemId::newName:  // the window takes the name and sends it
      OpenChangeNameTipsLogic(screen, {.text = XMLManager::GetString("confirm_use_namechangeprop")});
      return true;
    case ItemId::campChange:
      return ChangeCamp(), true;
    case ItemId::newFamilyName:
      return RenameFamily(screen), true;
    default:
      return false;
  }
}

void TellOfParting(std::string_view partner, ZAVUILogicExtend& screen) {
  // The name is copied into the parameter, so the view passed in need not outlive this call.
  OpenOver(screen, YRDefine::UIView::marriage_tip_divorce,
           YRDefine::Param::marriage_operate_param({.target_role_name = std::string(partner)}));
}

}  // namespace YRUtils
