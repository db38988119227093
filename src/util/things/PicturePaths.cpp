/*
 * Builds the paths and sprite names under which pictures are found, from ids, icons, kinds and
 * genders. Pictures of cards and items share one scheme, put together in a single helper whose
 * empty result means that there is no picture; callers log it or leave the sprite as it is. Some
 * functions look into the configuration tables first, and two look for files on disk to choose
 * between candidates. One goes the other way and reads a name out of a path.
 */
#include "util/things/PicturePaths.h"

#include <fmt/format.h>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Items.h"
#include "data/config/Levels.h"
#include "data/config/Titles.h"
#include "engine/base/Log.h"
#include "engine/nodes/CZAVSprite.h"
#include "platform/files/FileUtil.h"
#include "util/things/Cards.h"

using FileUtil::GetJpgSuffix;
using FileUtil::GetPngSuffix;
using ModelManager::GetJsonModel;

namespace {

/// The letter at the end of a file's name says which picture it is; 0 for an unknown kind.
char LetterOf(std::string_view kind) {
  if (kind == YRDefine::cardPicType::body) return 'm';
  if (kind == YRDefine::cardPicType::focus) return 'f';
  if (kind == YRDefine::cardPicType::head) return 'h';
  if (kind == YRDefine::cardPicType::whole) return 'a';
  return 0;
}

constexpr std::string_view PrinceSex(int gender) { return gender == 1 ? "boy" : "girl"; }

/// The picture of that kind in a folder of the cards; "" when there is none.
std::string CardPicture(std::string_view folder, std::string_view icon, std::string_view kind) {
  // The letter is appended to the icon: icon "12" ends in "12_h" for a head and in "12_f" for a
  // focus picture. Only the focus pictures have the PNG suffix, the others the JPG one, so a new
  // kind needs both a letter and files of the right format.
  const char letter = LetterOf(kind);
  if (letter == 0 || icon.empty()) return "";
  return fmt::format("MIRELOT_M_RES/image/card/{}/{}/{}_{}.{}", folder, kind, icon, letter,
                     letter == 'f' ? GetPngSuffix() : GetJpgSuffix());
}

void ShowPicture(CZAVSprite& sprite, const std::string& path) {
  if (!path.empty()) sprite.SetSpriteFilePathRelative(path);
}

std::string ConfermentPicture(std::string_view name) {
  const std::string path = fmt::format("MIRELOT_M_RES/image/card/cefeng/{}.", name);
  std::string png = path + std::string(GetPngSuffix());
  // Only the PNG is looked for. The JPG path is returned untested, so the result may name a file
  // that does not exist.
  return FileUtil::CheckFileExistWithRelativePath(png) ? png : path + std::string(GetJpgSuffix());
}

}  // namespace

namespace YRUtils {

std::string FirstDrawn(std::string path, std::string other) {
  // The part after the last dot is replaced, so "a/b.png" is also looked for as "a/b.svg". If only
  // the drawing exists, the original path is still what is returned. The second path is not
  // checked.
  const std::string drawing = path.substr(0, path.rfind('.')) + ".svg";
  const bool isDrawn =
      FileUtil::CheckFileExistWithRelativePath(path) || FileUtil::CheckFileExistWithRelativePath(drawing);
  return isDrawn ? std::move(path) : std::move(other);
}

// Cards.

std::string GetCardPicUrlByTypeAndId(std::string_view icon, std::string_view kind, int cardType) {
  std::string path = CardPicture(CardTypeIsRole(cardType) ? "role" : "equip", icon, kind);
  // An empty icon is reported before an unknown kind, so when both are wrong the log names only
  // the icon.
  if (path.empty()) WriteLog(icon.empty() ? "CardIcon is Error..." : "CardPicType is error...");
  return path;
}
std::string GetCardPicUrl(const CardRow& card, std::string_view kind) {
  // A row with type 0 is treated as type 1, which is also the default of the function called here.
  return GetCardPicUrlByTypeAndId(card.icon, kind, card.type == 0 ? 1 : card.type);
}

void SetRoleCardPic(CZAVSprite& sprite, const CardRow& card, std::string_view kind) {
  ShowPicture(sprite, GetCardPicUrl(card, kind));
}
void SetRoleCardPic(CZAVSprite& sprite, std::string_view icon, std::string_view kind) {
  ShowPicture(sprite, GetCardPicUrlByTypeAndId(icon, kind));
}

std::string GetGroupTitleImgUrl(int group) { return fmt::format("card_group_{}.png", group); }

// Items.

std::string GetPropPicUrl(std::string_view icon, std::string_view kind) {
  std::string path = CardPicture("prop", icon, kind);
  if (path.empty()) WriteLog("iconId is Error...");
  return path;
}
const std::string& GetPropIconById(int itemId) {
  return GetJsonModel(YRDefine::JSON::item_define)[itemId].icon;
}
std::string GetPropBorderSpriteUrl(int quality) { return fmt::format("spt_frame3_0{}.png", quality); }

std::string GetIconUrlByConfig(std::string_view code) {
  // Only the first underscore separates, so the value may contain more of them. A code without any
  // yields "", as does an unknown prefix.
  const std::size_t end = code.find('_');
  if (end == std::string_view::npos) return "";
  const std::string_view kind = code.substr(0, end), value = code.substr(end + 1);
  if (kind == "r") return GetCardPicUrlByTypeAndId(value, YRDefine::cardPicType::head);
  if (kind == "e")
    return GetCardPicUrlByTypeAndId(value, YRDefine::cardPicType::head, YRDefine::cardType::jew);
  if (kind == "p") return GetPropPicUrl(value);
  if (kind == "n") return fmt::format("MIRELOT_M_RES/image/icon/{}.jpg", value);
  if (kind == "cf") return ConfermentPicture(value);
  return "";
}

// Ranks and titles.

std::string GetRankPicUrl(int rank) { return fmt::format("MIRELOT_M_RES/image/rank/{}.jpg", rank); }
std::string GetRankImgUrlByRankAndGender(int rank, int gender) {
  return fmt::format("title_rank_{}_{}.png", rank, gender);
}

std::string GetNameInTitle(std::string_view path) {
  // Takes what lies between the last slash or underscore and the last dot:
  // ".../misc_new/title/205.png" gives "205". With neither separator, `npos` + 1 wraps to 0 and
  // the name starts at the beginning. Without a dot the length is far too large, and `substr` cuts
  // it at the end.
  const std::size_t start = path.find_last_of("/_") + 1;
  const std::string_view name = path.substr(start, path.rfind('.') - start);
  // The part before the name still ends with its separator, which is why the folder is compared
  // with its closing slash. An underscore inside the file name would move the start and the folder
  // would no longer match.
  if (path.substr(0, start).ends_with("/misc_new/title/"))  // a character of the story
    return GetJsonModel(YRDefine::JSON::npc_info).GetNPCNameByNNid(static_cast<int>(ToNumber(name)));
  const OfficialRankRow& rank = GetJsonModel(YRDefine::JSON::official_rank)[name];
  if (path.find("/palace_name/") != path.npos) return rank.palaceName;
  return path.starts_with("title_rank_") ? rank.name : "";
}

CharmTag GetMeiliTitleImageUrl(int charm, int gender) {
  constexpr int charmLevels = 1;
  // The rows must come in ascending order of `a`: the first one is taken as the lowest threshold,
  // and the loop below stops at the first that is too high.
  const auto levels = GetJsonModel(YRDefine::JSON::dic_flower).GetAllItemsByNType(charmLevels);
  CharmTag tag;
  if (levels.empty()) return tag;
  tag.isBelowFirst = charm < levels.front()->a;
  // Too little charm is raised to the first threshold, so the player still sees the first tag, and
  // the flag tells that she has not earned it. With thresholds 100 and 500, a charm of 40 shows
  // the tag of 100 with the flag set, and 600 shows that of 500 without it.
  if (tag.isBelowFirst) charm = levels.front()->a;
  for (const FlowerLevelRow* level : levels) {
    // Each row that is reached overwrites the picture of the one before, so the highest one stays.
    // A row without pictures ends the search just as a threshold that is too high does.
    if (level->a > charm || level->e.empty()) break;
    const Fields pictures{level->e, ","};
    // A row needs two pictures, the first for gender 1 and the second for the other. One with
    // fewer is logged and passed over, which leaves the tag of the lower level in place.
    if (pictures.size() < 2)
      WriteLog(fmt::format("dic_flower : {} lacks a picture", level->a));
    else
      tag.picture = fmt::format("MIRELOT_M_RES/image/meili/tag/{}.png", pictures[gender == 1 ? 0 : 1]);
  }
  return tag;
}

// People.

std::string GetVipBadgeUrl(int vipLevel) {
  return fmt::format("MIRELOT_M_RES/image/vip/VIP_{}_mainpage.png", vipLevel);
}

std::string GetHeadIconUrlByGender(int gender) {
  // Anything but 0 counts as male here, whereas the clothes and the princes below take anything
  // but 1 as female. The two agree only for 0 and 1.
  return fmt::format("MIRELOT_M_RES/image/create_role/icon_{}.jpg", gender == 0 ? "girl" : "boy");
}

std::string GetMonsterFashionPicUrl(int monsterId) {
  // The view points into the table's row or, after the fallback, to a literal. Neither ends before
  // the path is formatted.
  std::string_view fashion = GetJsonModel(YRDefine::JSON::monster)[monsterId].fashion;
  if (fashion.empty()) {
    WriteLog(fmt::format("monster : {} has no fashion", monsterId));
    fashion = "1003";
  }
  return fmt::format("MIRELOT_M_RES/image/card/monster/{}.{}", fashion, GetPngSuffix());
}

std::string GetRoleClothImageUrlWithID(std::string_view clothId, int gender) {
  // "0" stands for no clothes and skips the lookup. An id that the table lacks ends in the same
  // default picture, chosen by gender.
  const ClothRow* cloth = clothId == "0" ? nullptr : GetJsonModel(YRDefine::JSON::dic_cloth).Find(clothId);
  return fmt::format("MIRELOT_M_RES/image/card/dress/{}.{}",
                     cloth ? cloth->c : std::string(gender == 1 ? "1400" : "1401"), GetPngSuffix());
}

std::string GetRoleClothBoardImageUrlWithGender(int gender) {
  return fmt::format("MIRELOT_M_RES/image/roleinfo/roleinfo_cloth_board_{}.jpg", gender);
}

// Princes.

std::string GetPrinceCoursePicPath(std::string_view icon) {
  return fmt::format("MIRELOT_M_RES/image/prince_course/{}.jpg", icon);
}
std::string GetPrinceClothPath(int gender) {
  return fmt::format("MIRELOT_M_RES/image/prince/show/prince_{}.png", PrinceSex(gender));
}

std::vector<std::string> GetPrinceClothShowPath(int gender, int slot, std::string_view fashionId) {
  // Both ways of saying that nothing is worn lead to the files with "0000". For gender 1 that is
  // "boy/boy_0000_2.png" in slot 2, and in slot 1 the pair "boy/boy_0000_1_1.png" and
  // "boy/boy_0000_1_2.png".
  if (fashionId.empty() || fashionId == "0") fashionId = "0000";
  const std::string path =
      fmt::format("MIRELOT_M_RES/image/prince/show/{0}/{0}_{1}_{2}", PrinceSex(gender), fashionId, slot);
  if (slot == 1) return {path + "_1.png", path + "_2.png"};
  return {path + ".png"};
}

std::string GetPrinceClothIconPath(int gender, std::string_view icon) {
  return fmt::format("MIRELOT_M_RES/image/prince/show/{}/icon/{}.jpg", PrinceSex(gender), icon);
}
std::string GetGoodFeelingImage(int level) {
  return level > 0 ? fmt::format("MIRELOT_M_RES/image/prince_charm/haogandu_{}.png", level) : "";
}

// Chat bubbles.

std::string GetChatBubbleImage(int id) {
  return fmt::format("MIRELOT_M_RES/image/chat/bubble_bg/{}.jpg", id);
}
std::string GetChatBubbleSconditionImage(std::string_view condition) {
  // No condition gets the default mark, but a condition that begins with neither "A" nor "B" gets
  // "" and so no mark at all.
  if (condition.empty()) return "MIRELOT_M_RES/image/chat/official/default.png";
  const Fields needed{condition, "_"};
  if (needed[0] == "A") return fmt::format("MIRELOT_M_RES/image/chat/official/official_{}.png", needed[1]);
  if (needed[0] == "B") return fmt::format("MIRELOT_M_RES/image/chat/vip/vip_{}.png", needed[1]);
  return "";
}

}  // namespace YRUtils
