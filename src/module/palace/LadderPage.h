#pragma once

/// The ladder of palaces as other screens call it, `YRDefine::Logic::YRPromotionPalaceScrollLogic`.
struct RankLadder {
  virtual ~RankLadder() = default;
  /// Asks how the next rank is won, and leads to an examiner or to those who hold it.
  virtual void QueryPromotionAssessTypeHandler(int type) = 0;
};

/// The page around it as the ladder calls it, "YRPromotionPalaceLogic".
struct LadderPage {
  virtual ~LadderPage() = default;
  virtual void ShowArrows(int page, int pages) = 0;
};
