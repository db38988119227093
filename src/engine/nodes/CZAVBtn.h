#pragma once

#include <array>
#include <optional>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/TextLayout.h"
#include "engine/nodes/CZAVNode.h"

/// A button with a title, a picture, or both, for each of its states. A state without its own takes those of
/// the normal one; without any picture the button is drawn in the game's theme. Unless a size is set it is
/// as large as its picture, or has room for its title.
class CZAVBtn : public CZAVNode {
 public:
  /// The part of the theme that it shows without a picture of its own.
  enum class Look : std::uint8_t { Button, Round, Tab, Dot, Bare };

  explicit CZAVBtn(std::string_view title = {}, Look look = Look::Button);

  /// A disabled button looks so and takes no taps.
  void Enable(bool on);
  bool IsEnabled() const { return enabled; }
  bool GetIsEnabled() const { return enabled; }
  /// Only its taps; its look stays.
  void EnableTouch(bool on) { SetIsRespondTouch(on); }

  void Select(bool on);
  bool GetIsSelected() const { return selected; }

  void SetNormalTitle(std::string_view title) { SetTitle(Normal, title); }
  void SetSelectedTitle(std::string_view title) { SetTitle(Selected, title); }
  void SetDisabledTitle(std::string_view title) { SetTitle(Disabled, title); }
  const std::string& GetTitle() const;
  void SetNormalSprite(std::string_view path) { SetPicture(Normal, path); }
  void SetSelectedSprite(std::string_view path) { SetPicture(Selected, path); }
  void SetDisabledSprite(std::string_view path) { SetPicture(Disabled, path); }

  void SetLook(Look newLook);
  Look GetLook() const { return look; }
  void SetFontSize(float size);

  void SetContentSize(Size newSize) override;
  bool IsTappable() const override { return enabled; }
  bool RefusesTouch() const override { return !enabled; }
  void OnTouchDown(const Touch& touch) override;
  void OnTouchMove(const Touch& touch) override;
  void OnTouchUp(const Touch& touch, bool inside) override;
  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;
  std::string GetShownText() const override { return GetTitle(); }

 protected:
  /// The picture of its own for the present state, or nothing.
  const Picture* GetPicture() const;
  /// Draws what lies behind the title when there is no picture of its own.
  virtual void DrawTheme(Canvas& canvas, const Affine& toStage, Colour tint);
  virtual Colour GetThemeTitleColour() const;
  /// Where the title may stand, and what a button without a set size adds around it.
  virtual Rect GetTitleArea() const;
  virtual Size GetSizeAround(Size titleSize) const;
  virtual bool IsTitleCentred() const { return true; }
  void FitToContent();

 private:
  enum State : std::uint8_t { Normal, Selected, Disabled };
  struct Face {
    std::optional<std::string> title;
    const Picture* picture = nullptr;
  };
  std::array<Face, 3> faces;
  TextLayout title;  // of the state on show
  float fontSize = 24;
  Look look;
  bool enabled = true, selected = false, pressed = false;
  bool sized = false;

  State GetState() const { return enabled ? selected ? Selected : Normal : Disabled; }
  void SetTitle(State state, std::string_view newTitle);
  void SetPicture(State state, std::string_view path);
  void SetPressed(bool on);
  void LayOutTitle();
};
