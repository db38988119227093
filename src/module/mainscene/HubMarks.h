#pragma once

#include <memory>
#include <optional>
#include <string_view>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "framework/ZAVUILogicExtend.h"

struct FlowerStage;
struct MainScene;

/// A building's speech bubble: it comes and goes for as long as the building has something to say.
class SpeechBubble {
 public:
  SpeechBubble(const ZAVUILogicExtend& scene, const char* name) : node(scene, name) {}
  void SetText(std::string_view text);
  /// Nothing changes when it speaks, or is silent, already.
  void Speak(bool on);

 private:
  Child<CZAVNode> node;
  std::optional<bool> speaks;
};

/// All that tells the player on the main scene where something waits: the row of extra buttons with their
/// shine, the badges of the buildings, the proposal letter, the bubbles, the task icon; and the petals and
/// hearts over it. A member of the scene, which calls `Register` and `OnLayoutLoaded` when it does the same
/// itself:
///
///     HubMarks marks{*this};
class HubMarks {
 public:
  /// The scene is a `MainScene` and a `FlowerStage`.
  template <class Scene>
  explicit HubMarks(Scene& scene) : HubMarks(scene, scene, scene) {}
  HubMarks(ZAVUILogicExtend& scene, MainScene& hub, FlowerStage& flowers)
      : scene(scene), hub(hub), flowers(flowers) {}

  void Register();
  void OnLayoutLoaded();

  // The row of extra buttons, above the menu.
  /// Lays it out, and redraws the marks of activities and promotion.
  void UpdateView_TopBtns();
  void ResetExtraBtnsPositionHandler();
  void UpdateExcitingActivityStatus();
  /// The shine of the tribute button.
  void OnTributeUpdateHandler();

  // Badges of the buildings.
  void UpdatePromotionStatus();
  void SetXuanXiuNum(int count);
  void SetDuobaoNum(int count);

  // Proposals and marriage.
  void OnProposalNumUpdateEventHandler();
  void ShowProposalLetter(bool show);
  void OnMarriageInfoUpdateEventHandler();

  // The first task of the main line.
  void RefreshMainTaskStatus();
  CZAVNode* GetTaskBtn() { return &*taskButton; }

  // Bubbles.
  void ShowWatchactingTip(bool on) { stageBubble.Speak(on); }
  void RefreshCooking(bool isCooking) { kitchenBubble.Speak(!isCooking); }

  // Flowers and fireworks.
  CZAVNode* GetFlowerNode() { return &*flowerBoard; }
  void SetSystemFlowerLayer(bool show);
  void ClearEffectHandler();

 private:
  ZAVUILogicExtend& scene;
  MainScene& hub;
  FlowerStage& flowers;

  Child<CZAVNode> taskButton{scene, "datagrid_task"}, flowerBoard{scene, "sp_flower_board"};
  SpeechBubble stageBubble{scene, "node_stage_paopao"}, kitchenBubble{scene, "node_kitchen_paopao"};
  std::shared_ptr<CZAVParticleNode> petals, heart;
};
