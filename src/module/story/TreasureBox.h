#pragma once

#include <vector>

#include "engine/base/Script.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVSprite.h"
#include "framework/ZAVUILogicExtend.h"

/// A step may end with a box. It comes up, shakes and opens, and shows what is in it.
class TreasureBox {
 public:
  enum Content : std::uint8_t { None, Exp, Silver, Card, Nothing };

  explicit TreasureBox(ZAVUILogicExtend& screen);

  Script Play(Content content);

 private:
  /// A picture of the scene; its layout says where it rests.
  struct Piece {
    Child<CZAVSprite> sprite;
    Point rest;
  };
  Child<CZAVNode> scene;
  Child<CZAVParticleNode> sparks;
  Piece light, box, silverGlow, exp, card, nothing;
  std::vector<Piece> silver, clouds;
  bool isPlaced = false;

  std::vector<Piece*> All();
  void Reset();
  void Rise();
  void Open(Content content);
  void ShowExp();
  void ShowSilver();
  void ShowCard();
  void ShowNothing();
};
