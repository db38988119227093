#pragma once

/// The calls of other screens to the ladder of palaces, `YRDefine::Logic::YRPromotionPalaceScrollLogic`.
struct RankLadder {
  virtual ~RankLadder() = default;
  /// Asks how the next rank is won, and leads to an examiner or to those who hold it.
  virtual void QueryPromotionAssessTypeHandler(int type) = 0;
};

/// The calls of the ladder to the page around it, "YRPromotionPalaceLogic".
struct LadderPage {
  virtual ~LadderPage() = default;
  virtual void ShowArrows(int page, int pages) = 0;
};
