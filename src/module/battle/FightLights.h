#pragma once

#include <memory>

#include "engine/nodes/CZAVSprite.h"

/// Short lights and marks that tell what happens to a card, a plate or a picture. They add their own nodes,
/// which go again, but for the marks of a gain and a loss.
namespace FightUtils {

/// White wherever the node is drawn.
NodePtr CreateSilhouette(CZAVNode& node);

/// The picture flares up, at its own size.
void AddWhiteLight(const CZAVSprite& picture, std::uint8_t opacity, float scale, double seconds);
/// Its combination skills take effect.
void CreateComboSkillWhiteLightEffect(CZAVNode& card);
void EffectiveComboSkillNode(CZAVNode& plate);
void AddRebornSkillTitleWhiteLightPng(const CZAVSprite& title);

/// The card gains by its own skills, or loses by those of the other side.
void ShowPlusEffect(CZAVNode& card);
void ShowMinusEffect(CZAVNode& card);

}  // namespace FightUtils
