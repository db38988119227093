/*
 * Turns chat lines into list rows and into one-line ticker texts. A list asks StyleOfChatLine for
 * the row's style and then lets ShowChatLine fill it; both sort the line by the same two tests,
 * palace first and large emoticon second, so that the nodes looked up belong to the style chosen.
 * Ordinary lines get a bubble, words and the speaker's rank, charm and VIP level, while emoticon
 * lines get only a picture beside the speaker's card. The ticker has no pictures and puts a title,
 * a name and the words into one label.
 */
#include "util/ui/rows/ChatRows.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/Markup.h"
#include "common/ServerTime.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Chat.h"
#include "data/config/Titles.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/CZAVSWFNode.h"
#include "engine/nodes/PartOf.h"
#include "platform/texts/XMLManager.h"
#include "util/people/Ranks.h"
#include "util/things/PicturePaths.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/rows/RankTitles.h"
#include "util/ui/SpeechBubbles.h"
#include "util/ui/TextLabels.h"

namespace {

bool IsSaidByPalace(const YRChatModel& line) {
  using namespace YRDefine;
  return line.type == ChatType::system || line.type == ChatType::gois || line.type == ChatType::leagueSys;
}

/// The name of its picture, or nothing.
std::string_view GetLargeEmoticon(const YRChatModel& line) {
  // The view points into the config row. Callers take an empty result for "no emoticon", so a row
  // whose sicon is empty is shown as ordinary words.
  const ChatEmojiRow* row = YRUIUtils::FindLargeEmoticon(line.content);
  return row ? std::string_view(row->sicon) : "";
}

// Reads a config text of the form "x,y": "12,5" becomes {12, 5}.
Point OffsetOf(const std::string& place) {
  const Fields xy{place, ","};
  return {static_cast<float>(xy.Number(0)), static_cast<float>(xy.Number(1))};
}

/// The bubbles of those who have chosen none are the sex's own.
BubblePair BubblesOf(const YRChatModel& line) {
  const ChatBubbleRow& bubble =
      ModelManager::GetJsonModel(YRDefine::JSON::chatBubble).GetChatBubbleModelById(line.bubble_id);
  const Point left = OffsetOf(bubble.sleftlocation), right = OffsetOf(bubble.slocation);
  // Only these two pairs of sex and bubble have pictures of their own. Any other pair takes its
  // names from the id: 1005 gives sprite9_bubble_1005_1 and sprite9_bubble_1005_2. The offsets
  // come from the config row in each case.
  if (line.sex == 0 && line.bubble_id == 1002) return {"sprite9_bubble4", "sprite9_bubble5", left, right};
  if (line.sex == 1 && line.bubble_id == 1001) return {"sprite9_bubble1", "sprite9_bubble3", left, right};
  return {fmt::format("sprite9_bubble_{}_1", line.bubble_id),
          fmt::format("sprite9_bubble_{}_2", line.bubble_id), left, right};
}

// Shows either the badge of the rank or, when the speaker carries a title, a title node in the
// badge's place. The rank is a parameter because the caller may pass the present one instead of
// the line's.
void ShowRank(CZAVNode& row, int rank, const ChatSender& speaker) {
  constexpr int aboveBadges = 100;
  const auto badge = PartOf<CZAVSprite>(row, "spt_guanpin");
  if (speaker.title_normal_send.empty()) {
    badge->SetSpriteNameUsingBatch(YRUtils::GetRankImgUrlByRankAndGender(rank, speaker.sex));
    return;
  }
  // The badge stays in the tree, hidden, because its parent and position are still needed to place
  // the title.
  badge->SetVisibleRecur(false);
  if (!badge->GetParent()) return;
  const NodePtr title = YRUIUtils::CreateGuanpinTitleNode(speaker.title_normal_send);
  // Anchored at the middle of its left edge, so a longer title grows to the right from the badge's
  // position.
  title->SetAnchorPoint({0, 0.5f});
  title->SetPosition(badge->GetPosition());
  badge->GetParent()->AddChild(title, aboveBadges);
}

/// The tag of the speaker's charm, or of a title that an activity has given for a time.
void ShowCharm(CZAVNode& row, const ChatSender& speaker) {
  constexpr float scale = 0.6f;
  const auto tag = PartOf<CZAVSprite>(row, "spt_meili");
  tag->SetScale(scale);
  const Fields title{speaker.title_special_send, "_"};
  // The second field is the second at which the title ends, while the server's clock is divided by
  // 1000 to match. For "7_500" a clock of 499999 gives 499 and the title still shows; 500000 gives
  // 500 and the charm tag takes over.
  if (title.Number(1) <= YRUtils::GetCurrServerTime() / 1000) {
    const YRUtils::CharmTag charm = YRUtils::GetMeiliTitleImageUrl(speaker.meili_sender, speaker.sex);
    tag->SetSpriteFilePathRelative(charm.picture, charm.isBelowFirst);
    return;
  }
  const PloyTitleRow* given = ModelManager::GetJsonModel(YRDefine::JSON::ployTitle).Find(title.Number(0));
  // An id that the table doesn't know leaves the tag with the picture it has, only scaled.
  if (!given) return;
  const auto animation = YRUIUtils::CreateSparklingTitle(*given);
  // Not each title has an animation; without one its still picture goes into the tag.
  if (!animation) {
    tag->SetSpriteFilePathRelative(YRUIUtils::GetSpecialTitlePicture(*given));
    return;
  }
  // The animation stands in for the tag, so it takes over the tag's position and scale. It is
  // stored on the row only on this path.
  tag->SetVisibleRecur(false);
  animation->SetPosition(tag->GetPosition());
  animation->SetScale(scale);
  PartOf(row, "node_top")->AddChild(animation, 10);
  row.SetUserData(animation);
}

void ShowVip(CZAVNode& row, int level) {
  PartOf(row, "spt_vip")->SetVisible(level > 0);
  SetText(row, "lbl_vip", level);
}

void ShowWords(CZAVNode& row, const YRChatModel& line) {
  constexpr Colour woman{85, 15, 0}, man{0, 39, 62}, unknown{10, 42, 60};
  const Colour colour = line.sex == 0 ? woman : line.sex == 1 ? man : unknown;
  // Escaped before the conversion below, which reads its input as HTML; otherwise what a player
  // types could act as markup.
  std::string words = YRHtmlUtils::Escape(line.content);
  std::ranges::replace(words, '\n', ' ');  // nobody types them, and they could flood the list
  PartOf<CZAVFormatLabel>(row, "fb_content")
      ->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(words, 380, 35, 24, colour));
  // The open channels show the player's present rank and looks, not those of the moment when the line was
  // said.
  const bool isOwnInPublic = line.type != YRDefine::ChatType::whisper && YRUIUtils::IsOwnChatLine(line);
  // Whispers keep the rank that was stored with the line, even when the player said it.
  ShowRank(row, isOwnInPublic ? YRCacheManager::GetRoleInfoModel().GetOfficerRank() : line.rank, line);
  ShowCharm(row, line);
  ShowVip(row, line.vipLevel);
  constexpr int guideOfPalace = 2;
  PartOf(row, "spt_guider")->SetVisibleRecur(line.roleType == guideOfPalace);
}

}  // namespace

namespace YRUIUtils {

// Lines are matched by the speaker's name. The palace is ruled out first, so a system line that
// bears the player's name still doesn't count as hers.
bool IsOwnChatLine(const YRChatModel& line) {
  return !IsSaidByPalace(line) && line.roleName == YRCacheManager::GetRoleInfoModel().GetRoleName();
}

std::string_view StyleOfChatLine(const YRChatModel& line) {
  // Asked before the emoticon, so a palace line that happens to contain "official_" keeps the
  // system style.
  if (IsSaidByPalace(line)) return "datagrid_bubble_system";
  return GetLargeEmoticon(line).empty() ? "datagrid_bubble_normal_2" : "datagrid_bubble_emoji";
}

// The row must have been made in the style that StyleOfChatLine gives for the same line, since
// each branch looks up nodes by name.
void ShowChatLine(CZAVNode& row, const YRChatModel& line) {
  if (IsSaidByPalace(line)) {
    constexpr Colour black{0, 0, 0};
    // Not escaped, unlike players' words, so markup in the palace's text takes effect. These rows
    // have no side, bubble or player card to fill.
    PartOf<CZAVFormatLabel>(row, "fb_content")
        ->SetText(YRHtmlUtils::ReplaceKeyWordAndCreateConfigFromHtml(line.content, 470, 28, 24, black));
    return;
  }
  const SpeakerSide side = IsOwnChatLine(line) ? SpeakerSide::Right : SpeakerSide::Left;
  SetShowSideInNormalChatNode(row, side, {.contentLeft = 25, .contentRight = 0, .bubbles = 55});
  if (const std::string_view emoticon = GetLargeEmoticon(line); !emoticon.empty()) {
    const auto picture = PartOf<CZAVSprite>(row, "sprite_express");
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/chat/official_expression/{}.png", emoticon));
    // Only x depends on the side; the height stays as the layout has it.
    picture->SetPosition(side == SpeakerSide::Right ? 440 : 200, picture->GetPositionY());
  } else {
    SetBubbles(row, BubblesOf(line));
    ShowWords(row, line);
  }
  ShowPlayer(*PartOf(row, GetSmallCardNodeInNormalChatNode(side)), {.name = line.roleName,
                                                                    .headInfo = line.iconID,
                                                                    .gender = line.sex,
                                                                    .roleId = line.roleId,
                                                                    .vipLevel = line.vipLevel,
                                                                    .campId = line.campId});
}

const ChatEmojiRow* FindLargeEmoticon(std::string_view line) {
  if (line.find("official_") == line.npos) return nullptr;
  // "official_7" splits into "official" and "7", and the "7" is the id that is looked up.
  return ModelManager::GetJsonModel(YRDefine::JSON::chatEmoji).GetChatEmojiModelById(Fields{line, "_"}[1]);
}

// The view borrows from the config row or from the line itself, so it must not outlive the line.
std::string_view GetChatLineInWords(const YRChatModel& line) {
  const ChatEmojiRow* row = FindLargeEmoticon(line.content);
  return row ? std::string_view(row->sname) : line.content;
}

std::shared_ptr<CZAVFormatLabel> CreateOneLineFormatLabelInNormalChatNodeConfig(CZAVNode& parent,
                                                                                const YRChatModel& line,
                                                                                Colour colour) {
  std::string title = line.title_normal_send.empty()
                          ? std::string(YRUtils::GetGuanXianByGuanPinLevel(line.rank, line.sex))
                          : YRUtils::GetGuanPinTitle(line.title_normal_send);
  // The default {47, 0, 0} has a red of 47 and counts as dark writing on a light ground, so the
  // title is dyed. With a red of 255 the title keeps the colour of the whole line.
  const bool isOnDark = colour.r > 128;  // where the colours of the ranks can't be read
  const std::string_view dye = YRUtils::GetGuanXianColorByGuanPinLevelForHtml(line.rank);
  if (!dye.empty() && !isOnDark) title = fmt::format("<font color=\"{}\">{}</font>", dye, title);
  // Name and words are escaped one by one; the title is not, because it may hold the font tag
  // added above.
  return CreateOneLineFormatLabelInSystemChatNodeConfig(
      parent,
      fmt::format("{}{}{}: {}", title, XMLManager::GetString("spec_dot"), YRHtmlUtils::Escape(line.roleName),
                  YRHtmlUtils::Escape(GetChatLineInWords(line))),
      colour);
}

}  // namespace YRUIUtils
