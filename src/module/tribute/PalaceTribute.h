#pragma once

/// What others call on the board of tributes, found as `YRDefine::Logic::YRPalaceTributeLogic`.
struct PalaceTribute {
  virtual ~PalaceTribute() = default;
  /// It leads back to the main scene, and not to the promotion.
  bool opened_from_mainscene = false;
};
