/*
 * Plays the box scene as one script: Reset, Rise, a wait, Open, a second wait and Reset again.
 * Each picture is a Piece that knows its resting position; Rise and most of the Show methods start
 * a piece away from it and move it back. The script does not wait for these actions, only for its
 * own two delays, so a movement has to fit between them. Reset undoes what the actions changed,
 * which lets one run follow another.
 */
#include "module/story/TreasureBox.h"

#include "common/YRMusicManager.h"
#include "define/Sounds.h"
#include "engine/actions/Actions.h"

namespace {

constexpr double opensAfter = 17.0 / 15, endsAfter = 37.0 / 15;

// It goes up and down by the same height and so does not drift. Since it never ends, it can only
// stand last in a sequence, and Reset is what stops it.
Action Bob(float height) {
  return RepeatForever(Sequence(MoveBy(Frames(10), {0, height}), MoveBy(Frames(10), {0, -height})));
}

}  // namespace

TreasureBox::TreasureBox(ZAVUILogicExtend& screen)
    : scene(screen, "node_award"),
      sparks(screen, "ptc_box"),
      light{{screen, "spt_light"}, {}},
      box{{screen, "spt_box"}, {}},
      silverGlow{{screen, "spt_silver_bg"}, {}},
      exp{{screen, "spt_exp"}, {}},
      card{{screen, "spt_card"}, {}},
      nothing{{screen, "spt_empty"}, {}} {
  for (const char* name : {"spt_silver_1", "spt_silver_2", "spt_silver_3"})
    silver.push_back({{screen, name}, {}});
  // Right and left take turns here because ShowNothing treats two neighbours in this order as a
  // pair.
  for (const char* name : {"spt_clound_r_1", "spt_clound_l_1", "spt_clound_r_2", "spt_clound_l_2",
                           "spt_clound_r_3", "spt_clound_l_3"})
    clouds.push_back({{screen, name}, {}});
}

Script TreasureBox::Play(Content content) {
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_020_Treasure);
  Reset();
  scene->SetVisible(true);
  Rise();
  co_await Delay(opensAfter);
  Open(content);
  co_await Delay(endsAfter - opensAfter);
  Reset();
}

std::vector<TreasureBox::Piece*> TreasureBox::All() {
  // The pointers stay valid because silver and clouds grow only in the constructor.
  std::vector<Piece*> all{&light, &box, &silverGlow, &exp, &card, &nothing};
  for (Piece& piece : silver) all.push_back(&piece);
  for (Piece& piece : clouds) all.push_back(&piece);
  return all;
}

void TreasureBox::Reset() {
  scene->SetVisible(false);
  sparks->SetVisible(false);
  for (Piece* piece : All()) {
    CZAVSprite& sprite = *piece->sprite;
    // Only the first Reset takes the positions from the layout. Later ones may find pieces in
    // mid-movement and must not take that for their rest.
    if (!isPlaced) piece->rest = sprite.GetPosition();
    sprite.StopAllActions();
    sprite.SetVisible(false);
    sprite.SetPosition(piece->rest);
    sprite.SetScale(1);
    sprite.SetRotation(0);
    sprite.SetTurn(0);
    sprite.SetOpacity(255);
  }
  isPlaced = true;
}

void TreasureBox::Rise() {
  box.sprite->SetSpriteFilePathRelative("MIRELOT_M_RES/image/watch_acting/spt_box_close.png");
  box.sprite->SetVisible(true);
  box.sprite->SetScale(0.45F);
  box.sprite->SetPosition(box.rest - Point{0, 160});
  const auto pulse = [](float scale) { return ScaleTo(0.1, scale); };
  // Without Frames(4) the steps add up to 1.0 second: 0.2 + 0.1 + 0.1 and six pulses of 0.1. That
  // leaves 2 / 15 of a second for those frames before the box opens at 17 / 15; a longer shake
  // would run on into the opening.
  box.sprite->RunAction(Sequence(Together(MoveTo(0.2, box.rest + Point{0, 50}), ScaleTo(0.2, 0.89F)),
                                 MoveTo(Frames(4), box.rest - Point{0, 8}), MoveTo(0.1, box.rest), Delay(0.1),
                                 pulse(1.11F), pulse(0.89F), pulse(1.01F), pulse(0.89F), pulse(1.19F),
                                 pulse(1)));
}

void TreasureBox::Open(Content content) {
  box.sprite->SetSpriteFilePathRelative("MIRELOT_M_RES/image/watch_acting/spt_box_open.png");
  light.sprite->SetVisible(true);
  light.sprite->RunAction(RepeatForever(RotateBy(15, 360)));
  switch (content) {
    case Exp:
      return ShowExp();
    case Silver:
      return ShowSilver();
    case Card:
      return ShowCard();
    case Nothing:
      return ShowNothing();
    case None:
      // The box still opens with its light turning, but nothing comes out.
      return;
  }
}

void TreasureBox::ShowExp() {
  sparks->SetVisible(true);
  sparks->Reset();
  exp.sprite->SetVisible(true);
  exp.sprite->SetScale(0.42F);
  exp.sprite->SetPosition(exp.rest - Point{0, 120});
  exp.sprite->RunAction(Sequence(Together(MoveTo(0.2, exp.rest), ScaleTo(0.2, 1.2F)), ScaleTo(0.15, 0.95F),
                                 ScaleTo(0.15, 1.1F), ScaleTo(0.1, 1), Bob(5)));
}

void TreasureBox::ShowSilver() {
  silverGlow.sprite->SetVisible(true);
  silverGlow.sprite->RunAction(Sequence(ScaleTo(0.1, 1.19F), ScaleTo(0.1, 1)));
  const Point mouth = box.rest + Point{0, 20};
  for (Piece& piece : silver) {
    const Point way = piece.rest - mouth;
    // This control point lies halfway across and 70 above the resting place, so each piece flies
    // its own arc. A piece that rests 60 to the right of the mouth and 40 below it gets a point 30
    // to the right and 30 above.
    const Point above = mouth + Point{way.x * 0.5F, way.y + 70};
    const auto rock = [](float degrees) { return RotateBy(Frames(2), degrees); };
    piece.sprite->SetVisible(true);
    piece.sprite->SetPosition(mouth);
    // The four turns add up to 0, so the piece comes to rest upright.
    piece.sprite->RunAction(Sequence(BezierTo(Frames(6), mouth + Point{0, 40}, above, piece.rest), rock(-15),
                                     rock(15), rock(15), rock(-15)));
  }
}

void TreasureBox::ShowCard() {
  sparks->SetVisible(true);
  sparks->Reset();
  card.sprite->SetVisible(true);
  card.sprite->SetPosition(card.rest - Point{0, 60});
  card.sprite->RunAction(
      Sequence(Together(MoveTo(Frames(13), card.rest), TurnBy(Frames(13), 0, 360)), Bob(10)));
}

void TreasureBox::ShowNothing() {
  for (std::size_t i = 0; i < clouds.size(); ++i) {
    // Pair 0 appears at frame 0 and stays for 16, pair 1 at 4 for 12, pair 2 at 8 for 8. All thus
    // begin to fade at frame 16, just when the picture for nothing appears; a change to one delay
    // must keep that sum.
    const auto pair = static_cast<double>(i / 2);
    clouds[i].sprite->RunAction(
        Sequence(Delay(Frames(4 * pair)), Show(), Delay(Frames(8 + 4 * (2 - pair))), FadeOut(Frames(4))));
  }
  nothing.sprite->RunAction(Sequence(Delay(Frames(16)), Show(), FadeIn(0.2)));
}
