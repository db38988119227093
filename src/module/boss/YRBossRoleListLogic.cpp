/*
 * Draws the fighters as small figures on fixed places of the boss's stage, and lets a random one
 * of them run at the boss. Cells are filled through ShowBossFigure and then moved by TakePage,
 * because the list's own layout knows nothing of the stage. From outside the list is driven
 * through BossFigures: ShowFigures loads the rows again, LetOneAttack picks from the current page.
 */
#include "common/NodeEffects.h"
#include "data/cache/YRBossCacheModel.h"
#include "engine/base/Dice.h"
#include "module/boss/BossFigures.h"
#include "module/boss/BossStage.h"
#include "util/things/PicturePaths.h"

namespace {

// The columns below stand 92 points apart (236, 144, 52), so a name held to 86 stays narrower than
// its column.
constexpr float figureScale = 0.3F, roomForName = 86;

/// The places beside the boss, from the second participant on; the first one has a place of her own. Points
/// of the stage. Nobody stands before its face.
constexpr std::array<Point, 9> places{{{236, 650},
                                       {236, 555},
                                       {236, 460},
                                       {144, 650},
                                       {144, 555},
                                       {144, 460},
                                       {52, 650},
                                       {52, 555},
                                       {52, 460}}};

/// She runs there, strikes and vanishes, and stands on her place again.
void Attack(CZAVNode& figure, Point target) {
  const auto dress = PartOf(figure, "sprite_show");
  // Both positions are read before the actions start: the bobbing shifts the dress and the run
  // shifts the figure, and the last step sets them back from these copies.
  const Point home = figure.GetPosition(), feet = dress->GetPosition();
  dress->RunAction(RepeatForever(Sequence(MoveBy(0.2, {0, 6}), MoveBy(0.2, {0, -6}))));
  figure.RunAction(Sequence(
      MoveTo(2, target),
      [dress] {
        // The bobbing repeats forever and would go on shifting the dress during the strike.
        dress->StopAllActions();
        // The strike runs on the dress, so the figure's own sequence does not wait for it. It
        // takes 0.1 + 0.1 + 0.3 seconds, which is the Delay(0.5) that follows; the two have to
        // change together.
        dress->RunAction(Sequence(RotateTo(0.1, 15), RotateTo(0.1, 0),
                                  Together(ScaleTo(0.3, figureScale * 1.2F), FadeOut(0.3))));
      },
      Delay(0.5),
      [dress, feet, home](CZAVNode& back) {
        dress->StopAllActions();
        // The strike has left the dress faded out and at 0.3 × 1.2 = 0.36 of its size.
        dress->SetScale(figureScale);
        dress->SetOpacity(255);
        dress->SetPosition(feet);
        back.SetPosition(home);
      }));
}

}  // namespace

void ShowBossFigure(CZAVNode& cell, const BossParticipant& player) {
  const Fields clothes{player.role_dress, "_"};
  const auto dress = PartOf<CZAVSprite>(cell, "sprite_show");
  // Only the part of the dress before the first underscore chooses the picture, together with the
  // sex.
  dress->SetSpriteFilePathRelative(YRUtils::GetRoleClothImageUrlWithID(clothes[0], player.role_sex));
  dress->SetScale(figureScale);
  const auto name = PartOf<CZAVLabel>(cell, "label_name");
  name->SetString(player.role_name);
  // Back to full size first, or a scale left in this cell by a longer name would remain.
  name->SetScale(1);
  YRUtils::ShrinkInto(*name, roomForName);
}

/// Those who fight beside the player, nine at a time.
class YRBossRoleListLogic final : public RowPages<BossFigure>, public BossFigures {
  static constexpr int perPage = static_cast<int>(places.size());

 public:
  YRBossRoleListLogic() : RowPages(perPage) {}

 private:
  std::vector<BossFigure> Rows() override {
    return YRCacheManager::GetBossBattleCacheModel().GetRoleShowTable();
  }
  RowKey KeyOf(const BossFigure& player) const override { return player.role_name; }
  void FillCell(CZAVDataGrid& cell, const BossFigure& player) override { ShowBossFigure(cell, player); }

  void TakePage(int page, bool hasData, bool wasAsked) override {
    RowPages::TakePage(page, hasData, wasAsked);
    // Places are points of the stage, but a cell is positioned inside this view, so the view's
    // corner is taken off, and half the cell's width to centre it. With the corner at {20, 30} and
    // a cell 80 wide, {236, 650} becomes {176, 620}. Places without a cell on this page are passed
    // over.
    const Point corner = GetView()->GetPosition();
    for (std::size_t i = 0; i < places.size(); ++i)
      if (CZAVDataGrid* figure = GetDataGridByIndex(page, static_cast<int>(i)))
        figure->SetPosition(places[i] - corner - Point{figure->GetContentSize().width / 2, 0});
  }

  void ShowFigures() override { Reload(); }
  void LetOneAttack() override {
    const int page = GetCurPageIndex();
    const auto count = static_cast<int>(GetPageDataContainer().GetPageDataModelsCountAtPageIndex(page));
    // An empty page has nobody to send, and the dice need at least one number to choose from.
    if (count == 0) return;
    if (CZAVDataGrid* figure = GetDataGridByIndex(page, The<Dice>().Below(count)))
      Attack(*figure, BossStage::reach - GetView()->GetPosition());
  }
};
REGISTER_LOGIC(YRBossRoleListLogic);
