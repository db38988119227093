/*
 * Opens one window after another over a screen called Wall and takes a picture of each. Shoot
 * takes the picture and closes the front window, so that the next one stands alone. Texts are
 * short, very long or empty, and some windows get no item at all, to show how the layouts bear the
 * extremes.
 */
#include "common/ScreenStack.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "data/cache/YRMallCacheModel.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "define/Logics.h"
#include "define/Views.h"
#include "tests/GalleryTest.h"
#include "tests/module/mainscene/SceneWithBars.h"
#include "util/screens/Dialogs.h"
#include "util/screens/Tooltips.h"
#include "util/things/Awards.h"

namespace {

constexpr std::string_view longText =
    "The Lady of the Western Gardens has asked for your hand. Will you give 1314 yb for the feast, "
    "520000 yl for the lanterns and a kind word to each of her 27 cousins, all of whom are coming?";
constexpr Touch touch{{320, 300}, {320, 300}};

struct WindowsGalleryTest : GalleryTest {
  ZAVLogicExtend& Wall() { return *LogicManager::FindLogic("Wall"); }
  // Closes whatever is in front, so the window to be shot must be the last one opened; one left
  // behind would stand in the later pictures.
  void Shoot(std::string_view name) {
    Picture(name);
    ZAVLogicUtil::CloseLogicNow(The<LiveLogics>().Front());
  }
};

TEST_F(WindowsGalleryTest, Questions) {
  YRUtils::OpenConfirmBuyLogic(Wall(), {.text = "Revive at once for 20yb?", .doNotAskKey = "revive"});
  Shoot("spend-switch-off");
  YRUtils::OpenConfirmBuyLogic(Wall(),
                               {.text = longText, .okTitle = "To the mall", .note = "You have 7 left"});
  Shoot("spend-long");
  YRUtils::OpenConfirmBuyLogic(Wall(), {});
  Shoot("spend-empty");
  YRUtils::OpenWormTipsLogic(Wall(), {.text = "Leave the family?"});
  Shoot("warm");
  YRUtils::OpenLargeWormTipsLogic(Wall(),
                                  {.text = longText, .cancelTitle = "Not before spring", .okTitle = "Yes"});
  Shoot("warm-two");
  YRUtils::OpenChangeNameTipsLogic(Wall(), {.text = "What shall the palace call you?"});
  Shoot("rename");
}

TEST_F(WindowsGalleryTest, Items) {
  YRUtils::OpenCommonSaleLogic(&Wall(), std::make_shared<YRItemDefineModel>(1, 1005, 12));
  Shoot("sell");
  YRUtils::OpenCommonSaleLogic(&Wall(), nullptr);
  Shoot("sell-nothing");
  // A copy, so that the long name does not reach the table shared with other tests.
  ItemRow item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[1005];
  item.name = "The Softest Pillow of the Southern Provinces";
  YRCacheManager::GetItemBagDataModel().AddItem({1, item.id, 123456});
  YRUtils::OpenCommonUseLogic(Wall(), item, {});
  Shoot("use-long");
  YRUtils::OpenConfirmBuyAndUseLogic(Wall(), 1107, {});
  Shoot("buy-and-use");
  // Stays in the cache for the rest of the test, but names 1108 alone.
  YRCacheManager::GetMallCacheModel().SetRebateInfo({{"1108_1", 80}});
  YRUtils::OpenConfirmBuyAndUseLogic(Wall(), 1108, {});
  Shoot("buy-reduced");
  // Id 0 stands for no item; the window has to come up all the same.
  YRUtils::OpenConfirmBuyAndUseLogic(Wall(), 0, {});
  Shoot("buy-nothing");
}

TEST_F(WindowsGalleryTest, Tips) {
  YRUtils::ShowPopupTipByPropId(1107, touch, &Wall());
  Shoot("tip-item");
  YRUtils::ShowUniversalTip({.icon_ = "n_yinliang", .name_ = "Silver", .desc_ = std::string(longText)}, touch,
                            &Wall());
  Shoot("tip-long");
  YRUtils::ShowRoleClothTip({.id = 1402}, touch, &Wall());
  Shoot("tip-dress");
  const CardSkillRow& skill = ModelManager::GetJsonModel(YRDefine::JSON::card_skill).Rows().back();
  // `cd` marks the dress as another's, so its skill and level are given here instead of read from
  // the role.
  YRUtils::ShowRoleClothTip({.id = 1408, .skillID = skill.id, .level = 12, .cd = true}, touch, &Wall());
  Shoot("tip-dress-of-another");
  YRUtils::AddParam(YRDefine::Param::acquire_award_info, std::string("D_1005_3"));
  ZAVLogicUtil::OpenLogic({"UITipAcquireAward", "UITips"}, &Wall());
  Shoot("award");
  // The notice is shown over the bars; opened last, they do not get into the tips above.
  YRUtils::AttachTop(OpenSceneWithBars());
  YRCacheManager::GetRoleInfoModel().UpdateStopServiceTime(90061);
  ZAVLogicUtil::OpenLogic(YRDefine::UIView::UIStopServiceNotice,
                          LogicManager::FindLogic(YRDefine::Logic::notification));
  // Picture alone, as nothing follows that the notice could cover.
  Picture("maintenance");
}

}  // namespace
