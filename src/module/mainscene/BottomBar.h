#pragma once

/// The shared bottom bar as other screens call it, found as `YRDefine::Logic::common_bottom`.
struct BottomBar {
  virtual ~BottomBar() = default;
  /// The way to the family: first to the choice of a camp or of a family for who has none.
  virtual void OnBtnLeagueClicked() = 0;
  /// The way to the player's own team.
  virtual void OnSptHaremClick() = 0;
};
