#pragma once

#include <array>
#include <memory>

#include "engine/nodes/CZAVSWFNode.h"

/// The large animations of a battle. Each has one node, made when it is first needed: it can play beside the
/// others, and begins anew when it is asked for again.
class FightEffects {
 public:
  enum Slot : std::uint8_t { Collision, ComboSkill, Death, SkillUp, SkillDown, Partner };

  explicit FightEffects(CZAVNode& stage) : stage(stage) {}
  void ShowSwfEffect(Slot slot, Point place);

 private:
  CZAVNode& stage;
  std::array<std::shared_ptr<CZAVSWFNode>, 6> nodes;
};
