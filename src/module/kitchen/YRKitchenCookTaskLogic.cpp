/*
 * Lists the dishes in the cooking queue, finishes them early for yuanbao and takes off those that
 * are done. Rows turns the cached queue into QueuedWork; Finish and OnOver each send a request for
 * one dish, and both replies pass through OnServed. The window around the list shows the size of
 * the same queue.
 */
#include "data/cache/GuideProgress.h"
#include "module/kitchen/Recipes.h"
#include "protocol/requests/Kitchen.h"
#include "util/Screen.h"
#include "util/ui/WorkQueue.h"

/// What stands on the stove. A dish that is done is taken off by itself.
class YRKitchenCookTaskListLogic final : public WorkQueue {
  void RegisterCallback() override {
    OnReply(YRBridge::SendDishFinish_1513, &YRKitchenCookTaskListLogic::OnServed);
    OnReply(YRBridge::SendDishAward_1514, &YRKitchenCookTaskListLogic::OnTaken);
  }

  std::vector<QueuedWork> Rows() override {
    constexpr int onTheFire = 1;
    const std::string minutes(XMLManager::GetString("practice_minute"));
    std::vector<QueuedWork> dishes;
    for (const CookingInfo& dish : YRCacheManager::GetRoleInfoModel().GetCookingQueue()) {
      const RecipeRow& recipe = Recipes::Find(dish.id);
      // A dish with another status than onTheFire gets 0 in place of its end time.
      dishes.push_back({.id = dish.id,
                        .thing = YRUIUtils::ShownItem(Recipes::DishOf(recipe)),
                        .end = dish.status == onTheFire ? YRUtils::InMilliseconds(dish.end_time) : 0,
                        .minutes = std::to_string(recipe.f) + minutes});
    }
    return dishes;
  }

  /// A yuanbao for five minutes, and five at least; the last minutes count whole.
  std::string AskToFinish(std::int64_t millisecondsLeft) override {
    constexpr std::int64_t least = 5, millisecondsForOne = 5 * 60 * 1000;
    // Rounds up. With 26 minutes left, (1560000 + 299999) / 300000 gives 6 yuanbao; with 6 minutes
    // it gives 2, which the minimum lifts to 5.
    const std::int64_t price = (millisecondsLeft + millisecondsForOne - 1) / millisecondsForOne;
    return TextWith("kitchen_cook_force_stop", std::max(least, price));
  }
  void Finish(const QueuedWork& dish) override { Ask(YRBridge::SendDishFinish_1513, dish.id); }
  void OnOver(const QueuedWork& dish) override { Ask(YRBridge::SendDishAward_1514, dish.id); }
  bool MayFinish() const override { return !YRNewUserGuideManager::GetIsInUserGuideState(); }

  void OnServed() {
    YRUtils::ShowNotice("kitchen_cook_done");
    // The cached queue isn't changed here; the kitchen is asked for afresh instead.
    Ask(YRBridge::SendKitchenQuery_1511);
  }
  /// The guide goes on in the kitchen.
  void OnTaken() {
    // Notice and query are the same as for a dish finished early; just the closing of the stove
    // belongs to the guide.
    OnServed();
    if (YRNewUserGuideManager::GetIsInUserGuideState())
      ZAVLogicUtil::CloseIfOpen("YRkitchenCookingRootLogic");
  }
};
REGISTER_LOGIC(YRKitchenCookTaskListLogic);

/// The window around it, with the number of dishes.
class YRKitchenCookTaskLogic final : public ZAVUILogicExtend {
  Child<CZAVLabel> count{*this, "lbl_num"};

  void RegisterCallback() override {
    OnClick("btn_continue", [this] { ZAVLogicUtil::CloseLogic(this); });
    Follow(&YRKitchenCookTaskLogic::SetTaskNum);
  }

  void SetTaskNum() {
    count->SetString(std::to_string(YRCacheManager::GetRoleInfoModel().GetCookingQueue().size()));
  }
};
REGISTER_LOGIC(YRKitchenCookTaskLogic);
