/*
 * Lists the recipes of one kind and starts the cooking. WhatIsMissingFor decides whether a recipe
 * is open: an empty answer gives the full row with ingredients and skill, another text closes the
 * row and is shown in it. The button leads to OnCook, which wants a free pot and a confirmation,
 * and then to Cook, which checks the ingredients and sends the request. The reply opens the queue
 * of the stove, which the window around the tabs can open as well.
 */
#include "data/cache/GuideProgress.h"
#include "data/cache/YRItemBagCacheModel.h"
#include "engine/graphics/Theme.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/kitchen/Recipes.h"
#include "module/kitchen/Views.h"
#include "protocol/requests/Kitchen.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/Meters.h"
#include "util/ui/Things.h"

namespace {

struct Ingredient {
  int item = 0, needed = 0;

  // Read from the bag at each call, so the check in Cook sees what is held then, not what the row
  // showed when it was drawn.
  int CountHeld() const { return YRCacheManager::GetItemBagDataModel().GetItemCount(item); }
  bool IsEnough() const { return CountHeld() >= needed; }
};

std::vector<Ingredient> IngredientsOf(const RecipeRow& recipe) {
  std::vector<Ingredient> all;
  // "1021_2,1033_1" gives two of item 1021 and one of item 1033.
  for (const std::string_view entry : YRUtils::split(recipe.g, ",")) {
    const Fields part{entry, "_"};
    all.push_back({static_cast<int>(part.Number(0)), static_cast<int>(part.Number(1))});
  }
  return all;
}

/// Why it can't be cooked yet; "" when it can.
std::string WhatIsMissingFor(const RecipeRow& recipe) {
  const Fields condition{recipe.i, "_"};
  // The level wanted is the second part of the condition: with a 4 there, a cook of level 3 gets
  // the text with "4" behind it, and one of level 4 passes.
  if (recipe.h == Recipes::byLevel && condition.Number(1) > Recipes::GetCookLevel())
    return std::string(XMLManager::GetString("kitchen_cook_unlock_lv")) + std::string(condition[1]);
  if (recipe.h == Recipes::byPractice && !Recipes::IsLearned(Recipes::GetProgress(recipe.a)))
    return std::string(XMLManager::GetString("kitchen_cook_unlock_book"));
  // A recipe whose h is neither byLevel nor byPractice has no condition and is open from the
  // start.
  return "";
}

void ShowIngredients(CZAVNode& cell, const RecipeRow& recipe) {
  constexpr std::size_t places = 4;
  const std::vector<Ingredient> all = IngredientsOf(recipe);
  for (std::size_t i = 0; i < places; ++i) {
    const auto place = PartOf(cell, "datagrid_material_info_" + std::to_string(i + 1));
    // Places beyond the last ingredient are hidden, and left before all[i] would read past the
    // end.
    place->SetVisible(i < all.size());
    if (i >= all.size()) continue;
    const Ingredient& one = all[i];
    const ItemRow& item = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[one.item];
    // The tag carries the item's id to the tap on this place, which shows the tip for it.
    place->SetTag(one.item);
    YRUIUtils::ShowThing(*place, YRUIUtils::ShownItem(item), {.picture = "spt_food_icon"});
    const auto count = PartOf<CZAVLabel>(*place, "lbl_info");
    count->SetString(fmt::format("{}/{}", one.CountHeld(), one.needed));
    count->SetColor(one.IsEnough() ? Theme::ink : Theme::red);
  }
}

/// How well she cooks it. At the last level there is nothing more to learn.
void ShowSkill(CZAVNode& cell, const RecipeRow& recipe) {
  constexpr int lastLevel = 8;
  const CookBookInfo* const progress = Recipes::GetProgress(recipe.a);
  // A recipe with h of 0 has its skill shown even before there is progress; it then stands at
  // level 1 with no experience.
  const bool isCounted = progress || recipe.h == 0;
  PartOf(cell, "node_exp_pro")->SetVisible(isCounted);
  PartOf(cell, "sp_lv")->SetVisible(isCounted);
  if (!isCounted) return SetText(cell, "lbl_limite", XMLManager::GetString("kitchen_lv_nolimite"));

  // At least 1, since level - 1 is the index into recipe.n below, and the level also picks the
  // picture.
  const int level = progress ? std::max<int>(progress->lv, 1) : 1;
  const int exp = progress ? progress->exp : 0;
  // One number for each level: with "100,250" a cook at level 2 needs 250, and 50 points fill the
  // bar to 20 percent.
  const std::int64_t needed = Fields{recipe.n, ","}.Number(static_cast<std::size_t>(level - 1));
  const bool isMaster = level >= lastLevel;
  SetText(cell, "lbl_limite",
          std::string(XMLManager::GetString("kitchen_cook_exp")) + std::to_string(recipe.e));
  PartOf<CZAVSprite>(cell, "sp_lv")
      ->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/kitchen/kitchen_tag_lv_{}.png", level));
  SetText(cell, "lbl_exp", isMaster || needed == 0 ? "--/--" : fmt::format("{}/{}", exp, needed));
  // A need of 0 would divide by zero, so the bar stays empty then, unless she is at the last
  // level, where it's shown full.
  const float percent = needed == 0 ? 0 : 100 * static_cast<float>(exp) / static_cast<float>(needed);
  PartOf<CZAVProgressBar>(cell, "pro_exp")->ChangeTo(isMaster ? 100 : percent);
}

}  // namespace

/// The recipes of one kind, with what they need and how well she knows them.
class YRKitchenCookingListLogic : public RowList<const RecipeRow*> {
 public:
  explicit YRKitchenCookingListLogic(int kind) : kind(kind) {}

 private:
  const int kind;

  void RegisterCallback() override {
    OnRowClick("btn_use_", &YRKitchenCookingListLogic::OnCook);
    // The places are named with a number at the end, so one handler serves all four and tells them
    // apart by tag.
    OnClick("datagrid_material_info_", [this](CZAVNode& place, const Touch& touch) {
      if (place.GetTag() > 0) YRUtils::ShowPopupTipByPropId(place.GetTag(), touch, GetRootLogic());
    });
    const auto showStove = [this] { YRUtils::OpenOver(*this, UIView::UIKitchenCookTask); };
    OnReply(YRBridge::SendDish_1512, showStove);
    OnReply(YRBridge::SendDishOfGuide_1516, showStove);
  }

  std::vector<const RecipeRow*> Rows() override {
    return Select(ModelManager::GetJsonModel(YRDefine::JSON::dic_cookbook),
                  [this](const RecipeRow& recipe) { return recipe.d == kind; });
  }
  // Has to agree with FillCell, which stops after the text of what is missing and leaves cost,
  // ingredients and skill unfilled in a closed row.
  std::string_view StyleOf(const RecipeRow* const& recipe) const override {
    return WhatIsMissingFor(*recipe).empty() ? std::string_view(GetRowStyle())
                                             : "datagrid_kitchen_cooking_closed";
  }

  void FillCell(CZAVDataGrid& cell, const RecipeRow* const& recipe) override {
    constexpr int perPage = 5;  // as the guide counts
    // The buttons are numbered from 1 to 5 and then from 1 again: index 7 gives 7 % 5 + 1 = 3. The
    // row click above is registered for the common beginning of these names.
    PartOf(cell, "btn_use")->SetNodeName("btn_use_" + std::to_string(cell.GetIndex() % perPage + 1));
    const std::string missing = WhatIsMissingFor(*recipe);
    ItemRow dish = Recipes::DishOf(*recipe);
    if (!missing.empty()) dish.quality = 1;
    YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(dish), {.picture = "spt_food_icon1"});
    PartOf<CZAVSprite>(cell, "spt_food_icon1")->SetIsGrey(!missing.empty());
    SetText(cell, "lbl_name1", recipe->b);
    if (!missing.empty()) return SetText(cell, "lbl_limite", missing);
    SetText(cell, "lbl_cost",
            std::to_string(recipe->f) + std::string(XMLManager::GetString("practice_minute")));
    SetText(cell, "lbl_desc", recipe->j);
    ShowIngredients(cell, *recipe);
    ShowSkill(cell, *recipe);
  }

  void OnCook(const RecipeRow* const& recipe) {
    // A function, because it's needed twice: now, and again for the open dialog, while the queue
    // may have filled. Four dishes leave a pot free, five don't.
    const auto isPotFree = [] {
      constexpr std::size_t pots = 5;
      return YRCacheManager::GetRoleInfoModel().GetCookingQueue().size() < pots;
    };
    if (!isPotFree()) return YRUtils::ShowNotice("kitchen_cooking_limit");
    // The answer captures the pointer itself, not the reference to the list's entry, so it doesn't
    // depend on that entry still being there.
    YRUtils::OpenWormTipsLogic(*this, {.text = TextWith("kitchen_cook_msg", recipe->b),
                                       .stands = isPotFree,
                                       .answer = [this, recipe] { Cook(*recipe); }});
  }

  void Cook(const RecipeRow& recipe) {
    // The guide's request names no recipe, and the ingredients aren't checked for it.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return Ask(YRBridge::SendDishOfGuide_1516);
    // Checked after the confirmation, so a lack of ingredients shows up as a notice at that point
    // and nothing is sent.
    if (!std::ranges::all_of(IngredientsOf(recipe), &Ingredient::IsEnough))
      return YRUtils::ShowNotice("not_enough_material");
    Ask(YRBridge::SendDish_1512, recipe.a);
  }
};
// The kind given here is what sets the two tabs apart; rows, cells and cooking are shared.
REGISTER_LOGIC_AS(YRKitchenCookingListLogic, YRKitchenCookingIncreaseListLogic, Recipes::strengthening);
REGISTER_LOGIC_AS(YRKitchenCookingListLogic, YRKitchenCookingRecoverListLogic, Recipes::restoring);

/// At the stove: what can be cooked, a tab for each kind of dish.
class YRkitchenCookingRootLogic final : public ZAVMultiplexLogicExtend {
  Child<CZAVNode> level{*this, "datagrid_cook_info"};

  void RegisterCallback() override {
    OnClick("btn_cooking_queue", [this] { YRUtils::OpenOver(*this, UIView::UIKitchenCookTask); });
    Follow(&YRkitchenCookingRootLogic::ShowLevel);
  }
  void ShowLevel() { YRUIUtils::UpdateCookLvInfo(*level); }
};
REGISTER_LOGIC(YRkitchenCookingRootLogic);
