#pragma once

#include <SDL.h>

#include <memory>
#include <optional>
#include <vector>

#include "engine/graphics/Atlas.h"
#include "engine/graphics/Batch.h"
#include "engine/graphics/Canvas.h"
#include "engine/graphics/GlyphRuns.h"
#include "engine/graphics/PictureTextures.h"

/// The canvas in a window, on SDL's renderer, or in memory.
class SdlCanvas final : public Canvas {
 public:
  /// Without a renderer it draws into memory.
  explicit SdlCanvas(SDL_Renderer* renderer);

  /// Between these two the stage draws itself into the given pixels of the output, which is that large.
  void BeginFrame(Size output, const SDL_Rect& stage, float pixelsPerPoint, bool isInShade);
  /// Without a renderer the frame goes into that picture; the parts that have changed come back.
  std::vector<SDL_Rect> EndFrame(const SDL_Surface* picture) { return batch.EndFrame(picture); }
  /// The output has another size, or none of its old pixels.
  void OnOutputChanged() { batch.ForgetFrame(); }

  void DrawPicture(const Picture& picture, const Affine& toStage, const Rect& area, Colour tint) override;
  void DrawPart(const Picture& picture, const Rect& part, const Affine& toStage, const Rect& area,
                Colour tint) override;
  void DrawNineSlice(const Picture& picture, const Affine& toStage, const Rect& area, Rect margins,
                     Colour tint) override;
  void DrawText(const TextLayout& text, const Affine& toStage, Point corner, Colour tint) override;
  void FillRect(const Affine& toStage, const Rect& area, Colour colour) override;
  void SetBlend(Blend newBlend) override { blend = newBlend; }
  void SetGrey(bool on) override { grey = on; }
  void PushClip(const Affine& toStage, const Rect& area) override;
  void PopClip() override;
  void BeginTarget(RenderTarget& target) override;
  void EndTarget() override;

 private:
  /// What is being drawn into: the window, or a target within it.
  struct View {
    Affine toPixels;
    std::vector<SDL_Rect> clips;
    Texture* target = nullptr;
  };

  SDL_Renderer* renderer;
  Batch batch;
  Atlas atlas;
  GlyphRuns glyphs{atlas};
  PictureTextures textures{renderer, atlas};
  std::shared_ptr<bool> haveTargetsGone =
      std::make_shared<bool>();  // ends with the window; targets outlive it
  std::vector<View> views;
  Blend blend = Blend::Alpha;
  bool grey = false;

  float scale = 0;
  std::uint32_t epoch = 0;
  std::uint32_t targetsEpoch = 0;

  /// The hall goes on where the window has another shape than the stage: its roof above and a pond below, or
  /// a garden to both sides.
  void DrawSurroundings(Size output, const SDL_Rect& stage, Colour tint);
  const Picture::Place* Find(const Picture& picture);
  Blend BlendFor(const Picture::Place& place, Colour& tint) const;
  void DrawRegion(const Picture::Place& place, const Rect& region, Size pixels, const Affine& toStage,
                  const Rect& area, Colour tint);
  Colour Shade(Colour tint) const;
};
