/*
 * Shows a node to the player with an arrow and, if wanted, a veil. The ways to show a tip meet in
 * ShowInstructionTipsWithOutMask, which picks the arrow by the letter of the direction and places
 * its group beside the target. EndShowTips takes arrow and veil away; until then the weakly held
 * target lets HasLostTarget tell whether the node has left the scene.
 */
#include <optional>

#include "module/guide/GuideScreens.h"
#include "module/guide/Spotlight.h"
#include "util/Screen.h"

namespace {

constexpr float spanRange = 25;  // between the target and the arrow, and how far that bobs

/// The arrow points that way from the other side of its target.
struct Pointing {
  std::string_view direction, arrow;
  Point way;
};
constexpr Pointing pointings[]{{"l", "spt_left", {-1, 0}},
                               {"r", "spt_right", {1, 0}},
                               {"u", "spt_up", {0, 1}},
                               {"d", "spt_down", {0, -1}}};

}  // namespace

/// Points a new player to what she can tap next: an arrow bobs beside it, and all else lies in the dark.
class YRInstructionLogic final : public ZAVUILogicExtend, public GuidePointer {
  Child<CZAVNode> veils{*this, "node_introduction_bg"}, group{*this, "node_introduction"};
  // Where each arrow rests within the group, noted once before it moves. Each new bobbing starts
  // from here, since one that is stopped halfway would otherwise shift the arrow a little every
  // time.
  std::map<std::string_view, Point> placeOfArrow;
  // Empty while nothing is pointed at. That differs from a node that has died: only the latter
  // counts as lost.
  std::optional<std::weak_ptr<CZAVNode>> target;

  void CustomInitializeAfterDataAndResLoaded() override {
    for (const Pointing& one : pointings)
      if (const NodePtr arrow = FindNode(one.arrow)) placeOfArrow[one.arrow] = arrow->GetPosition();
  }

  void ShowInstructionTips(CZAVNode& node, std::string_view direction,
                           const std::vector<NodePtr>& lit) override {
    AddMaskBg(lit.empty() ? std::vector{node.shared_from_this()} : lit, Spotlight::Shape::Node);
    ShowInstructionTipsWithOutMask(node, direction);
  }
  void ShowInstructionTipsOfList(CZAVNode& node, std::string_view direction) override {
    AddMaskBg({node.shared_from_this()}, Spotlight::Shape::Rectangle);
    ShowInstructionTipsWithOutMask(node, direction);
  }

  void AddMaskBg(const std::vector<NodePtr>& lit, Spotlight::Shape shape) {
    // Only the first veil fades in. One that replaces another is dark at once, or each new try
    // would make the stage flicker.
    const bool isDark = !veils->GetChildren().empty();
    veils->RemoveAllChildren();  // of an earlier try
    const auto veil = std::make_shared<Spotlight>(lit, shape, GetView()->GetContentSize());
    if (!isDark) {
      veil->SetOpacity(0);
      veil->RunAction(FadeTo(0.3, 255));
    }
    veils->AddChild(veil);
  }

  void ShowInstructionTipsWithOutMask(CZAVNode& node, std::string_view direction) override {
    target = node.weak_from_this();
    GetView()->SetVisible(true);
    for (const NodePtr& arrow : group->GetChildren()) {
      arrow->StopAllActions();
      arrow->SetVisible(false);
    }
    const auto* pointing = std::ranges::find(pointings, direction, &Pointing::direction);
    if (pointing == std::end(pointings)) return;
    const Rect area = AreaWithParts(node);
    // At the edge of the stage there may be room on the other side only.
    if (!IsOnStage(PlaceBeside(area, pointing->way)))
      pointing = std::ranges::find(pointings, Point{} - pointing->way, &Pointing::way);
    group->SetPosition(PlaceBeside(area, pointing->way));
    const NodePtr arrow = FindNode(pointing->arrow);
    if (!arrow) return;
    arrow->SetVisible(true);
    arrow->RunAction(RepeatForever(Sequence(Place(placeOfArrow[pointing->arrow]),
                                            EaseOut(MoveBy(0.6, pointing->way * spanRange), 2), Delay(0.1))));
  }

  /// For the middle of the arrow.
  Point PlaceBeside(const Rect& area, Point way) {
    // The way leads towards the target, so the group is set off against it. For "d", with a target
    // 100 high and a group 60 high, its middle lies 50 + 30 + 25 = 105 above that of the target;
    // sideways the way is 0 and both middles agree.
    const Size own = group->GetContentSize();
    return {area.x + area.width / 2 - way.x * (area.width / 2 + own.width / 2 + spanRange),
            area.y + area.height / 2 - way.y * (area.height / 2 + own.height / 2 + spanRange)};
  }
  bool IsOnStage(Point place) {
    const Size own = group->GetContentSize(), stage = GetView()->GetContentSize();
    return place.x >= own.width / 2 && place.x <= stage.width - own.width / 2 && place.y >= own.height / 2 &&
           place.y <= stage.height - own.height / 2;
  }

  bool HasLostTarget() const override {
    if (!target) return false;
    const auto rootOf = [](const CZAVNode* node) {
      while (node && node->GetParent()) node = node->GetParent();
      return node;
    };
    // A node taken off the stage may live on while somebody holds it, so the roots are compared
    // and not just the pointer. For a dead node the root is null, which differs from that of this
    // view as well.
    return rootOf(target->lock().get()) != rootOf(GetView());
  }

  void EndShowTips() override {
    target.reset();
    veils->RemoveAllChildren();
    for (const NodePtr& arrow : group->GetChildren()) arrow->StopAllActions();
    GetView()->SetVisible(false);
  }

  // Only the opacity changes, so target, arrow and veil are kept for the return.
  void Withdraw(bool withdraws) override { GetView()->SetOpacity(withdraws ? 0 : 255); }
};
REGISTER_LOGIC(YRInstructionLogic);
