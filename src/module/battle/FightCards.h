#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/nodes/CZAVSprite.h"
#include "module/battle/LineUp.h"

/// How those who fight are drawn: large, as the card on the field, and small, as a head in the line of those
/// who wait or have fallen.
namespace FightUtils {

inline constexpr Size cardSize{216, 261};

bool IsMonster(const FightSide& side);

/// The card on the field.
NodePtr CreateFighterCard(const FightSide& side, const Fighter& fighter);
/// Nothing in the frame when there is no picture.
NodePtr CreateCardNode(int quality, const std::string& picture, std::string_view name);
NodePtr CreateRoleCardNodeById(int cardId);
NodePtr CreatePrinceNode(const FightPrince& prince);

class SmallHead final : public CZAVNode {
 public:
  SmallHead(const FightSide& side, const Fighter& fighter);

  void SetQuality(int quality);
  /// A white light over it.
  void Flash();
  /// Grey, with the mark of the fallen.
  void SetGreyAndAddDeadIcon();

 private:
  std::shared_ptr<CZAVSprite> picture, frame;

  void ShowPicture(const FightSide& side, const Fighter& fighter);
};

}  // namespace FightUtils
