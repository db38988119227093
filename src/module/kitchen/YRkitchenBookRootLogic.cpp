/*
 * Shows the recipes that practice opens, each beside the dish to be cooked for it and the count
 * reached so far. One list class is registered twice, once for each kind of dish, and takes its
 * rows from the cook book table. The look of a cell follows from Recipes::GetProgress, which tells
 * apart a recipe never met, one met but not learned, and one learned. A tap finds its recipe
 * through the cell around the icon.
 */
#include "engine/graphics/DarkTheme.h"
#include "module/kitchen/Recipes.h"
#include "util/Screen.h"
#include "util/screens/Tooltips.h"
#include "util/ui/Meters.h"
#include "util/ui/Things.h"

namespace {

/// "B_102_10" wants recipe 102 to be cooked ten times.
const RecipeRow& PrerequisiteOf(const RecipeRow& recipe) {
  return Recipes::Find(static_cast<int>(Fields{recipe.i, "_"}.Number(1)));
}
std::int64_t TimesNeeded(const RecipeRow& recipe) { return Fields{recipe.i, "_"}.Number(2); }

/// A dish that she can't cook yet stands in a plain frame, and grey when she has never heard of it.
void ShowDish(CZAVNode& cell, const RecipeRow& recipe, const ThingNodes& nodes) {
  const CookBookInfo* const progress = Recipes::GetProgress(recipe.a);
  // A copy, because the quality may be lowered for display while the row in the table must stay as
  // it is.
  ItemRow dish = Recipes::DishOf(recipe);
  if (!Recipes::IsLearned(progress)) dish.quality = 1;
  YRUIUtils::ShowThing(cell, YRUIUtils::ShownItem(dish), nodes);
  SetText(cell, nodes.name, recipe.b);
  PartOf<CZAVSprite>(cell, nodes.picture)->SetIsGrey(!progress);
}

void ShowPractice(CZAVLabel& count, const RecipeRow& recipe) {
  constexpr Colour learned{255, 219, 156};
  const CookBookInfo* const progress = Recipes::GetProgress(recipe.a);
  // Two recipes are at work here: "progress" belongs to the one to be opened, "practice" to the
  // one that must be cooked for it.
  const CookBookInfo* const practice = Recipes::GetProgress(PrerequisiteOf(recipe).a);
  if (progress) count.SetColor(Recipes::IsLearned(progress) ? learned : Theme::brightRed);
  // While the dish to practise isn't learned itself, there is nothing to count.
  if (!Recipes::IsLearned(practice)) return count.SetString(progress ? "" : "？？");
  count.SetString(fmt::format("{}/{}", practice->cookcount, TimesNeeded(recipe)));
  // Replaces the colour chosen above. With ten needed, 7 cooked shows "7/10" in the earlier
  // colour, and 10 shows "10/10" in green.
  if (practice->cookcount >= TimesNeeded(recipe)) count.SetColor(Theme::brightGreen);
}

}  // namespace

/// The recipes of one kind that practice opens, each beside the dish that has to be practised.
class YRKitchenBookListLogic : public RowList<const RecipeRow*> {
 public:
  explicit YRKitchenBookListLogic(int kind) : kind(kind) {}

 private:
  const int kind;

  void RegisterCallback() override {
    OnClick("spt_food_icon1", [this](CZAVNode& dish, const Touch& touch) {
      if (const RecipeRow* recipe = RecipeAt(dish)) ShowTip(PrerequisiteOf(*recipe), touch);
    });
    OnClick("spt_food_icon2", [this](CZAVNode& dish, const Touch& touch) {
      if (const RecipeRow* recipe = RecipeAt(dish)) ShowTip(*recipe, touch);
    });
  }

  std::vector<const RecipeRow*> Rows() override {
    return Select(ModelManager::GetJsonModel(YRDefine::JSON::dic_cookbook), [this](const RecipeRow& recipe) {
      return recipe.d == kind && recipe.h == Recipes::byPractice;
    });
  }

  void FillCell(CZAVDataGrid& cell, const RecipeRow* const& recipe) override {
    ShowDish(cell, PrerequisiteOf(*recipe),
             {.picture = "spt_food_icon1", .frame = "spt_border1", .name = "lbl_name1"});
    ShowDish(cell, *recipe, {.picture = "spt_food_icon2", .frame = "spt_border2", .name = "lbl_name2"});
    ShowPractice(*PartOf<CZAVLabel>(cell, "lbl_count"), *recipe);
  }

  // The icon itself doesn't know its recipe; the model of the cell around it leads to the row.
  // Null when no cell surrounds it.
  static const RecipeRow* RecipeAt(CZAVNode& dish) {
    const CZAVDataGrid* const cell = CZAVDataGrid::Around(dish);
    return cell ? RowOf(*cell->GetModel()) : nullptr;
  }
  void ShowTip(const RecipeRow& recipe, const Touch& touch) {
    // A dish not learned yet gives no tip. The tip wants the id of the dish as an item, which is
    // recipe.c, not the recipe's own id.
    if (Recipes::IsLearned(Recipes::GetProgress(recipe.a)))
      YRUtils::ShowPopupTipByPropId(recipe.c, touch, GetRootLogic());
  }
};
REGISTER_LOGIC_AS(YRKitchenBookListLogic, YRKitchenBookRecoverListLogic, Recipes::restoring);
REGISTER_LOGIC_AS(YRKitchenBookListLogic, YRKitchenBookIncreaseListLogic, Recipes::strengthening);

/// The cook book: what practice will open.
class YRkitchenBookRootLogic final : public ZAVMultiplexLogicExtend {
  void CustomInitializeAfterDataAndResLoaded() override {
    YRUIUtils::UpdateCookLvInfo(*FindNode("datagrid_cook_info"));
  }
};
REGISTER_LOGIC(YRkitchenBookRootLogic);
