#pragma once

#include <memory>
#include <optional>

#include "data/cache/MarriageRecords.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "framework/ZAVUILogicExtend.h"

struct HubScene;

/// Proposals and marriage as the main scene shows them: the badge of their building, the letter that lies
/// before it while a proposal waits for an answer, and the heart over it while a couple can still do
/// something together today.
class HubMarriage {
 public:
  explicit HubMarriage(HubScene& scene);
  void OnProposalNumUpdateEventHandler();

 private:
  HubScene& scene;
  Child<CZAVNode> badge, letter, letterShown, letterHidden, letterButton, heartHolder;
  std::shared_ptr<CZAVParticleNode> heart;

  void ShowProposalLetter(bool show);
  void OnBtnProposalLetterClicked();
  /// Or tells that none waits any more.
  void OpenLetter(const std::optional<ProposalRow>& proposal);
  void ForgetProposals();
  void ShowHeart();
};
