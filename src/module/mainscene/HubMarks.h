#pragma once

#include <memory>
#include <string_view>

#include "engine/nodes/CZAVBtn.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "module/mainscene/HubScene.h"

/// A building's speech bubble: it comes and goes for as long as the building has something to say.
class SpeechBubble {
 public:
  SpeechBubble(const ZAVUILogicExtend& scene, const char* name) : node(scene, name) {}
  void Prepare(std::string_view text);
  void Speak(bool on);

 private:
  Child<CZAVNode> node;
  bool speaks = false;
};

/// All that tells the player on the main scene where something waits: the row of extra buttons with their
/// shine, the badges of the buildings, the proposal letter, the bubbles, the task icon; and the petals and
/// hearts over it. A member of the scene, which calls `Register` and `OnLayoutLoaded` when it does the same
/// itself.
class HubMarks {
 public:
  explicit HubMarks(HubScene& scene) : scene(scene) {}

  void Register();
  void OnLayoutLoaded();

  // The row of extra buttons.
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
  HubScene& scene;

  // The row of extra buttons, from left to right; practice and the online award have a place of their own.
  Child<CZAVNode> firstRecharge{scene, "node_first_recharge"}, activity{scene, "node_activity"},
      tribute{scene, "node_tribute"}, banquet{scene, "node_guanquan"}, practice{scene, "node_practice"},
      onlineAward{scene, "node_online"};
  Child<CZAVBtn> firstRechargeButton{scene, "btn_first_recharge"};
  Child<CZAVNode> activityButton{scene, "btn_activity"};

  Child<CZAVNode> promotionBadge{scene, "spt_tip_promotion"}, consortBadge{scene, "node_xuanxiu_num"},
      treasureBadge{scene, "node_duobao_num"}, proposalBadge{scene, "node_proposal_num"};

  Child<CZAVNode> letter{scene, "node_proposal_letter"}, letterShown{scene, "node_proposal_letter_show"},
      letterHidden{scene, "node_proposal_letter_hide"}, letterButton{scene, "btn_proposal_letter"};
  Point letterButtonPlace;

  Child<CZAVNode> taskButton{scene, "datagrid_task"};
  SpeechBubble stageBubble{scene, "node_stage_paopao"}, kitchenBubble{scene, "node_kitchen_paopao"};

  Child<CZAVNode> flowerBoard{scene, "sp_flower_board"}, marriageHolder{scene, "node_marriage"};
  std::shared_ptr<CZAVParticleNode> petals, heart;

  void ResetChargeBtnState();
  void ShowHeart(bool show);
  void DropPetals();
};
