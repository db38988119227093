/*
 * Draws a looping scene of a sweeper, three flying leaves and dust. Show builds it when sweeping
 * begins and removes it when sweeping ends; the stage's children themselves tell whether it is
 * already running, so repeated calls don't restart it.
 */
#include "module/family_work/Sweeper.h"

#include "engine/actions/Actions.h"
#include "engine/nodes/AddNode.h"

void Sweeper::Show(bool isSweeping) {
  const bool wasSweeping = !stage->GetChildren().empty();
  stage->SetVisible(isSweeping);
  if (isSweeping && !wasSweeping) Begin();
  if (!isSweeping) stage->RemoveAllChildren();
}

void Sweeper::Begin() {
  constexpr double stroke = 0.7;  // seconds
  constexpr Point feet{92, 112};
  const auto picture = [](std::string_view name) {
    return std::string("MIRELOT_M_RES/image/family/").append(name).append(".png");
  };
  AddSprite(*stage, picture("sweeping_yard"), {95, 168.5F});

  const auto figure = AddSprite(*stage, picture("sweeper"), feet);
  figure->SetAnchorPoint({0.5F, 0});
  figure->SetRotation(-7);
  figure->RunAction(RepeatForever(Sequence(SineOut(RotateTo(stroke, 7)), SineOut(RotateTo(stroke, -7)))));

  const auto flyUp = [&](std::string_view name, Point from, Point way, double wait) {
    const auto flying = AddSprite(*stage, picture(name), from);
    flying->SetOpacity(0);
    // One round lasts 2.1 seconds whatever the wait: for 0.2 it is 0.2 + 0.05 + 1.3 + 0.05 + 0.5.
    // The leaves therefore keep their distance in time. A wait must not exceed one stroke, or the
    // last delay would be negative.
    flying->RunAction(RepeatForever(
        Sequence(Delay(wait), Place(from), FadeTo(0.05, 255),
                 Together(BezierBy(2 * stroke - 0.1, {way.x / 3, way.y}, {way.x * 2 / 3, way.y}, {way.x, -6}),
                          RotateBy(2 * stroke - 0.1, 200)),
                 FadeTo(0.05, 0), Delay(stroke - wait))));
  };
  flyUp("leaf_1", {120, 122}, {46, 54}, 0);
  flyUp("leaf_2", {112, 120}, {58, 34}, 0.2);
  flyUp("leaf_1", {104, 118}, {66, 70}, 0.45);

  const auto dust = AddSprite(*stage, picture("dust"), {132, 122});
  dust->RunAction(RepeatForever(Sequence(FadeTo(stroke, 230), FadeTo(stroke, 40))));
}
