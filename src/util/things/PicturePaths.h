#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "define/Values.h"

class CZAVSprite;
struct CardRow;

/// Where the pictures of the game lie, by what they show. Paths are relative to the resource folder; those
/// called sprite names are frames of sheets. Genders are 0 for female and 1 for male.
namespace YRUtils {

/// The first picture, or the second where nobody has drawn the first. Servers may name new ones.
std::string FirstDrawn(std::string path, std::string other);

// Cards. The kind is one of `YRDefine::cardPicType`; "" for an unknown one and for a card without icon.
std::string GetCardPicUrl(const CardRow& card, std::string_view kind);
std::string GetCardPicUrlByTypeAndId(std::string_view icon, std::string_view kind, int cardType = 1);
// A sprite keeps its picture when there is no other.
void SetRoleCardPic(CZAVSprite& sprite, const CardRow& card, std::string_view kind);
void SetRoleCardPic(CZAVSprite& sprite, std::string_view icon, std::string_view kind);
/// A sprite name.
std::string GetGroupTitleImgUrl(int group);

// Items.
std::string GetPropPicUrl(std::string_view icon, std::string_view kind = YRDefine::cardPicType::head);
const std::string& GetPropIconById(int itemId);
/// The sprite name of the frame around it.
std::string GetPropBorderSpriteUrl(int quality);
/// An icon as tables name it: "p_12" is the item picture 12, "n_building_1" the picture "building_1".
std::string GetIconUrlByConfig(std::string_view code);

// Ranks and titles.
std::string GetRankPicUrl(int rank);
/// A sprite name.
std::string GetRankImgUrlByRankAndGender(int rank, int gender);
/// Which palace, rank or character of the story a title's picture names, "" for any other picture.
std::string GetNameInTitle(std::string_view path);
/// The tag of the player's charm.
struct CharmTag {
  bool isBelowFirst = false;  // the charm is lower than the first tag asks for
  std::string picture;
};
CharmTag GetMeiliTitleImageUrl(int charm, int gender);

// People.
std::string GetVipBadgeUrl(int vipLevel);
std::string GetHeadIconUrlByGender(int gender);
std::string GetMonsterFashionPicUrl(int monsterId);
std::string GetRoleClothImageUrlWithID(std::string_view clothId, int gender);
std::string GetRoleClothBoardImageUrlWithGender(int gender);

// Princes.
std::string GetPrinceCoursePicPath(std::string_view icon);
std::string GetPrinceClothPath(int gender);
/// Slot 1 has two pictures, one behind the figure and one before it.
std::vector<std::string> GetPrinceClothShowPath(int gender, int slot, std::string_view fashionId);
std::string GetPrinceClothIconPath(int gender, std::string_view icon);
/// "" without favour.
std::string GetGoodFeelingImage(int level);

// Chat bubbles.
std::string GetChatBubbleImage(int id);
/// The mark of who may use it: everybody, an official rank ("A_3") or a VIP level ("B_3").
std::string GetChatBubbleSconditionImage(std::string_view condition);

}  // namespace YRUtils
