/*
 * Builds the large cards and small heads of those who fight, from the battle report and the game's
 * tables. CreateFighterCard chooses by the kind of fighter and ends in CreateCardNode, which
 * stacks mat, picture, frame and name; the cards of players and princes then get further layers
 * through FaceOf. SmallHead makes the same choice for its picture and keeps picture and frame, so
 * that both can be changed later. The order constants decide what covers what, so a new layer
 * needs a place among them.
 */
#include "module/battle/FightCards.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "common/NodeEffects.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Princes.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/base/Log.h"
#include "engine/nodes/AddNode.h"
#include "util/people/HeadIcons.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/QualityFrames.h"

namespace {

constexpr int bestQuality = 5;

// Below the frame and over it; the name lies on top.
constexpr int matOrder = -20, boardOrder = -10, pictureOrder = -1, plateOrder = 50, nameOrder = 100;

/// The paper on which a card's picture lies, by quality.
constexpr std::array<Colour, 8> mats{{{232, 226, 214},
                                      {232, 226, 214},
                                      {196, 226, 188},
                                      {182, 212, 244},
                                      {222, 190, 240},
                                      {255, 222, 140},
                                      {255, 178, 160},
                                      {255, 178, 160}}};

/// Within the card node the parts stand as the frame's picture has them.
CZAVNode& FaceOf(CZAVNode& card) { return *card.GetChildren().front(); }

// Counted in the frame picture's own pixels: on a face of 400 by 500 the default gives {200,
// 264.7}, slightly above the middle.
Point PicturePlace(const CZAVNode& face, float above = 14.7F) {
  return {face.GetContentSize().width / 2, face.GetContentSize().height / 2 + above};
}

/// A monster that no card shows has its own picture alone.
bool HasNoCard(const FightSide& side) { return side.head.empty() && FightUtils::IsMonster(side); }

/// A leader or her partner, in the dress that the report names.
NodePtr CreatePlayerCard(int dress, std::string_view name, int boardGender) {
  const NodePtr card = FightUtils::CreateCardNode(
      bestQuality, YRUtils::GetRoleClothImageUrlWithID(std::to_string(dress), 0), name);
  // The figure is already there at pictureOrder; boardOrder slips the board behind it and still
  // over the mat (-20 < -10 < -1).
  AddSprite(FaceOf(*card), YRUtils::GetRoleClothBoardImageUrlWithGender(boardGender),
            PicturePlace(FaceOf(*card)), boardOrder);
  return card;
}

/// What a prince wears, by place: the first one has a picture behind the figure and one before it.
struct PrinceClothes {
  int gender;
  // These are views of the strings in the prince's fashions, so the prince must outlive this
  // object.
  std::array<std::string_view, 5> ids{};  // from 1; nothing on the last two places unless something is worn

  // Pieces that the table does not know, or whose ntype is outside 1 to 4, are passed over. If two
  // pieces claim one place, the later one stays. Index 0 is never filled.
  explicit PrinceClothes(const FightPrince& prince) : gender(prince.gender) {
    for (const std::string& id : prince.fashions)
      if (const PrinceFashionRow* row = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion).Find(id))
        if (row->ntype >= 1 && row->ntype <= 4) ids[static_cast<std::size_t>(row->ntype)] = id;
  }

  // The number matters on place 1 alone: 1 is the picture behind the figure, 0 the one before it.
  std::string Picture(int place, std::size_t number = 0) const {
    return YRUtils::GetPrinceClothShowPath(gender, place, ids[static_cast<std::size_t>(place)])[number];
  }
  bool Wears(int place) const { return !ids[static_cast<std::size_t>(place)].empty(); }
};

}  // namespace

namespace FightUtils {

// Cards.

NodePtr CreateFighterCard(const FightSide& side, const Fighter& fighter) {
  // Partner and Card return at once; only a leader gets past the switch, where a player is drawn
  // by dress and all others by card or monster picture.
  switch (fighter.kind) {
    case Fighter::Kind::Partner:
      return CreatePlayerCard(side.wife_dress, side.wife_name, side.gender);
    case Fighter::Kind::Card:
      return fighter.IsPrince() ? CreatePrinceNode(fighter.card->prince)
                                : CreateRoleCardNodeById(fighter.card->id);
    case Fighter::Kind::Leader:
      break;
  }
  if (side.IsPlayer()) return CreatePlayerCard(side.dress, side.name, side.gender);
  return CreateCardNode(bestQuality,
                        HasNoCard(side)
                            ? YRUtils::GetMonsterFashionPicUrl(side.id)
                            : YRUtils::GetCardPicUrlByTypeAndId(side.head, YRDefine::cardPicType::whole),
                        side.name);
}

// The table is asked only for those who are not players, so a player whose id happens to match a
// monster's is not taken for one.
bool IsMonster(const FightSide& side) {
  return !side.IsPlayer() && ModelManager::GetJsonModel(YRDefine::JSON::monster).Find(side.id);
}

// The card has the fixed cardSize, while its parts are placed in the pixels of the frame picture
// on a scaled face. Whoever adds layers afterwards must therefore add them to the face and not to
// the card.
NodePtr CreateCardNode(int quality, const std::string& picture, std::string_view name) {
  // The number goes into the frame's file name and serves as the index into mats, so it is held to
  // 1 to 7: 0 becomes 1, and 9 becomes 7.
  quality = std::clamp(quality, 1, static_cast<int>(mats.size()) - 1);
  const auto frame =
      std::make_shared<CZAVSprite>(fmt::format("MIRELOT_M_RES/image/misc/card_frame_0{}.png", quality));
  const Size size = frame->GetContentSize();
  const Point middle{size.width / 2, size.height / 2};

  const auto card = std::make_shared<CZAVNode>();
  card->SetContentSize(cardSize);
  const auto face = std::make_shared<CZAVNode>();
  face->SetContentSize(size);
  // Width and height are scaled apart, so a frame of any size fills the card: one of 432 by 522
  // gives 0.5 both ways.
  face->SetScale(cardSize.width / size.width, cardSize.height / size.height);
  // FaceOf takes the first child of the card, so nothing may be added to the card before the face.
  AddCentred(*card, face, {cardSize.width / 2, cardSize.height / 2});

  AddSprite(*face, "MIRELOT_M_RES/image/figth_ani/card_ground.png", middle, matOrder)
      ->SetColour(mats[static_cast<std::size_t>(quality)]);
  if (!picture.empty()) AddSprite(*face, picture, PicturePlace(*face), pictureOrder);
  AddCentred(*face, frame, middle);
  AddSprite(*face, "MIRELOT_M_RES/image/figth_ani/card_name.png", {middle.x, 33}, plateOrder);
  // A long name is made to fit the frame's width less 36, which is 18 on either side.
  YRUtils::ShrinkInto(*AddLabel(*face, name, 30, {0, 0, 0}, {middle.x, 33}, nameOrder), size.width - 36);
  return card;
}

NodePtr CreateRoleCardNodeById(int cardId) {
  const CardRow* row = ModelManager::GetJsonModel(YRDefine::JSON::card_define).Find(cardId);
  if (!row) {  // a report newer than the tables
    WriteLog(fmt::format("card id : {} not found in cardDefine.json", cardId));
    // A blank card of the lowest quality takes the place, so the caller still gets a node to show.
    return CreateCardNode(1, "", "");
  }
  return CreateCardNode(
      row->quality, YRUtils::GetCardPicUrlByTypeAndId(row->icon, YRDefine::cardPicType::whole), row->cname);
}

// The board goes in as the card's ordinary picture, and the figure and clothes are laid over it.
// The pieces are added from back to front.
NodePtr CreatePrinceNode(const FightPrince& prince) {
  const NodePtr card =
      CreateCardNode(bestQuality, YRUtils::GetRoleClothBoardImageUrlWithGender(prince.gender), prince.name);
  CZAVNode& face = FaceOf(*card);
  const auto body = std::make_shared<CZAVSprite>(YRUtils::GetPrinceClothPath(prince.gender));
  const PrinceClothes clothes(prince);
  int tokens = 0;
  const auto dress = [&](const std::string& picture, int order) {
    // A layer counts as clothing only if it is more than half as high as the figure: with a body
    // 400 high, one of 201 stays as it is and one of 200 becomes a token.
    const auto layer = AddSprite(face, picture, PicturePlace(face, 20), order);
    // Without its art it is only a token, which would hide the face.
    if (layer->GetContentSize().height * 2 > body->GetContentSize().height) return;
    layer->SetScale(0.6F);
    // Tokens go down the left side in steps of 52: the first is 52 below the top of the face, the
    // second 104.
    layer->SetPosition(58, face.GetContentSize().height - 52 - 52 * static_cast<float>(tokens));
    // The count goes up only when the path has no "0000" in it, so hidden pieces leave no gap in
    // the column. At most four tokens are seen.
    layer->SetVisible(picture.find("0000") == picture.npos && tokens++ < 4);
  };
  // The back piece, the figure and the front pieces share pictureOrder, so only the order of these
  // calls keeps them apart.
  dress(clothes.Picture(1, 1), pictureOrder);
  AddCentred(face, body, PicturePlace(face, 25), pictureOrder);
  dress(clothes.Picture(1), pictureOrder);
  dress(clothes.Picture(2), pictureOrder);
  // Places 3 and 4 may be empty, hence the question; order 0 puts them above the figure and its
  // clothes at -1.
  for (const int place : {3, 4})
    if (clothes.Wears(place)) dress(clothes.Picture(place), 0);
  return card;
}

// Heads.

SmallHead::SmallHead(const FightSide& side, const Fighter& fighter) {
  // Starts with the frame of the best quality. Leaders keep it, and so does a partner until the
  // caller sets another; ShowPicture changes it only for cards and princes.
  frame = CZAVSprite::CreateSpriteBySpriteNameUsingBatch(YRUIUtils::FrameOfQuality(bestQuality, false));
  SetContentSize(frame->GetContentSize());
  SetAnchorPoint({0.5F, 0.5F});
  const Point middle{GetContentSize().width / 2, GetContentSize().height / 2};
  picture = AddSprite(*this, "MIRELOT_M_RES/image/card/role/head/1011_h.jpg", middle, -1);
  AddCentred(*this, frame, middle);
  // The node's size was taken from the frame before this, so the larger frame reaches slightly
  // beyond it and covers the picture's edge.
  frame->SetScale(1.05F);
  // Has to come last, as it needs the node's size, the picture and the frame.
  ShowPicture(side, fighter);
}

void SmallHead::SetQuality(int quality) { YRUIUtils::SetSptFrameWithQuality(*frame, quality, false); }

// The branches run from the special to the general: partner, monster without a card, other
// leaders, princes, and last the plain cards, which alone are looked up in the card table.
void SmallHead::ShowPicture(const FightSide& side, const Fighter& fighter) {
  using YRDefine::cardPicType::head;
  if (fighter.kind == Fighter::Kind::Partner)
    return YRUtils::SetHeadIcon(picture.get(), side.wife_head, side.gender_wife, side.id_wife);
  if (fighter.kind == Fighter::Kind::Leader && HasNoCard(side)) {
    picture->SetSpriteFilePathRelative(YRUtils::GetMonsterFashionPicUrl(side.id));
    // Monster pictures are full figures of differing size, so the height is fitted: a picture 400
    // high in a head of 100 gets 0.25.
    return picture->SetScale(GetContentSize().height / picture->GetContentSize().height);
  }
  if (fighter.kind == Fighter::Kind::Leader)
    return side.IsPlayer() ? YRUtils::SetHeadIcon(picture.get(), side.head, side.gender, side.id)
                           : YRUtils::SetRoleCardPic(*picture, side.head, head);
  if (fighter.IsPrince()) {
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/prince/show/{}.jpg", fighter.card->prince.gender));
    return SetQuality(bestQuality);
  }
  const CardRow& card = ModelManager::GetJsonModel(YRDefine::JSON::card_define)[fighter.card->id];
  YRUtils::SetRoleCardPic(*picture, card, head);
  SetQuality(card.quality);
}

// Each call adds a light of its own that removes itself after 8 frames, so the head can flash
// repeatedly.
void SmallHead::Flash() {
  const Size size = GetContentSize();
  const auto light = AddSprite(*this, "MIRELOT_M_RES/image/new_user_guide/white_screen.png",
                               {size.width / 2, size.height / 2});
  light->SetContentSize(size);
  light->SetOpacity(0);
  light->RunAction(Sequence(Together(FadeTo(Frames(4), 114), ScaleTo(Frames(4), 1.22F)),
                            Together(FadeTo(Frames(4), 0), ScaleTo(Frames(4), 1.5F)), RemoveSelf()));
}

// The mark drops from 2.5 to 1.5, springs to 1.8 and settles at 1.5. It has no RemoveSelf and
// stays on the head, so one call per head is enough.
void SmallHead::SetGreyAndAddDeadIcon() {
  picture->SetIsGrey(true);
  frame->SetIsGrey(true);
  const auto mark = AddSprite(*this, "MIRELOT_M_RES/image/figth_ani/icon_dead.png",
                              {GetContentSize().width / 2, GetContentSize().height / 2}, 1);
  mark->SetScale(2.5F);
  mark->SetOpacity(0);
  mark->RunAction(Sequence(Together(FadeIn(Frames(4)), ScaleTo(Frames(4), 1.5F)), ScaleTo(Frames(2), 1.8F),
                           ScaleTo(Frames(2), 1.5F)));
}

}  // namespace FightUtils
