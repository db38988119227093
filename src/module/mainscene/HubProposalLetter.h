#pragma once

struct HubScene;
class HubMarks;

/// The letter that lies on the main scene while somebody's proposal waits for an answer.
class HubProposalLetter {
 public:
  HubProposalLetter(HubScene& scene, HubMarks& marks);

 private:
  HubScene& scene;
  HubMarks& marks;
  void OnBtnProposalLetterClicked();
};
