/*
 * Turns templates and short coded texts into what the player reads. `FillSystemMessage` walks a
 * template from left to right and gives each placeholder the next value; `DescribeValue` finds the
 * words for it in the table that belongs to the placeholder's number. Where it finds none, the raw
 * value goes in with its markup escaped. The other functions work on their own: they choose texts
 * by a number, replace letter codes by pictures or take emoticons out.
 */
#include "util/chat/SystemMessages.h"

#include <fmt/format.h>

#include <algorithm>
#include <optional>
#include <vector>

#include "common/Fields.h"
#include "common/Markup.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "data/cache/YRFamilyBattleCacheModel.h"
#include "data/cache/YRVipCacheModel.h"
#include "data/config/Cards.h"
#include "data/config/Characters.h"
#include "data/config/Kitchen.h"
#include "data/config/Levels.h"
#include "data/config/Marriage.h"
#include "data/config/Titles.h"
#include "data/config/Travel.h"
#include "define/Values.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "util/people/Ranks.h"
#include "util/things/Awards.h"

using ModelManager::GetJsonModel;
using XMLManager::GetString;

namespace {

bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }

// Makes an empty name count as not found, so that the raw value is shown in its place and not a
// gap.
std::optional<std::string> IfKnown(std::string_view name) {
  return name.empty() ? std::nullopt : std::optional(std::string(name));
}

// The value is a rank alone, "3", or a rank and a gender, "3|1". The second form asks for the
// title of that gender.
std::optional<std::string> DescribeRank(std::string_view value) {
  const Fields rankAndGender{value, "|"};
  const auto rank = static_cast<int>(rankAndGender.Number(0));
  if (rankAndGender.size() < 2) return IfKnown(YRUtils::GetGuanXianByGuanPinLevel(rank));
  return IfKnown(YRUtils::GetGuanXianByGuanPinLevel(rank, static_cast<int>(rankAndGender.Number(1))));
}

// An unknown card gives an empty text, not nothing, so its placeholder disappears and the raw
// "id|type" is not shown.
std::string DescribeCard(std::string_view value) {
  const Fields idAndType{value, "|"};
  const CardRow* card = YRUtils::FindCardRow(idAndType.Number(0), idAndType.Number(1));
  return card ? card->cname : "";
}

// Takes two ids such as "12_7" and joins their titles with a space. If either is unknown, the
// whole value falls back to its raw form.
std::optional<std::string> DescribeTwoTitles(std::string_view value) {
  const Fields ids{value, "_"};
  const YRTitleJsonModel& titles = GetJsonModel(YRDefine::JSON::title);
  const TitleRow *first = titles.Find(ids[0]), *second = titles.Find(ids[1]);
  if (!first || !second) return std::nullopt;
  return fmt::format("{} {}", first->sname, second->sname);
}

/// In the game's own words; nothing when the kind has none or nobody knows the value.
std::optional<std::string> DescribeValue(int type, std::string_view value) {
  // Read once for the kinds that look up a number; the kinds that take several fields or build a
  // text key use `value` itself.
  const std::int64_t number = YRUtils::ToNumber(value);
  const auto id = static_cast<int>(number);
  switch (type) {
    case 1:
      return DescribeRank(value);
    case 2:
      return DescribeCard(value);
    case 5:
    case 13:
    case 19:
      return IfKnown(YRUtils::GetItemNameByID(id));
    case 15:
    case 20:
    case 25: {
      // A line that comes back unchanged was not understood as an award. It counts as not found,
      // and the caller escapes it.
      const std::string line = YRUtils::ParserAwardString(value);
      return line == value ? std::nullopt : IfKnown(YRHtmlUtils::Escape(line));  // unknown fields stand in it
    }
    case 17:
      // The value is in seconds, but `GetTimeStr` is given milliseconds.
      return YRUtils::GetTimeStr(YRUtils::InMilliseconds(number));
    case 21:
      return GetJsonModel(YRDefine::JSON::journeyLevel).GetLevelNameById(id);
    case 22:
      return IfKnown(GetJsonModel(YRDefine::JSON::dic_cook_lv).GetItemInfoWithLv(id).b);
    case 23:
      return IfKnown(GetJsonModel(YRDefine::JSON::marriage_interact)[id].name);
    case 24:
      // The value becomes the end of the text key: "3" asks for "str_family_post_03".
      return std::string(GetString(fmt::format("str_family_post_0{}", value)));
    case 26:
      return GetJsonModel(YRDefine::JSON::npc_info).GetNPCNameByNNid(id);
    case 28:
      return DescribeTwoTitles(value);
    case 29:
      return IfKnown(GetJsonModel(YRDefine::JSON::official_rank)[id].palaceName);
    case 35: {
      const std::string_view name = YRUtils::GetItemNameByID(id);
      if (name.empty()) WriteLog(fmt::format("prop item not found :{}", value));
      return IfKnown(name);
    }
    case 36:
      return std::string(GetString(fmt::format("new_league_event_desc_{}", value)));
    case 39:
      return IfKnown(YRCacheManager::GetFamilyBattleCacheModel().GetStrongholdName(id));
    default:
      return std::nullopt;
  }
}

}  // namespace

namespace YRUtils {

// Values are used up by position, whatever their kind: the first placeholder takes the first
// value. They are only views, so the strings behind them must live until the call returns.
std::string FillSystemMessage(std::string_view content, std::span<const std::string_view> values,
                              NamesIn names) {
  constexpr int nameType = 0;
  std::string filled;
  auto value = values.begin();
  while (!content.empty()) {
    // Finds the end of the digits after a possible brace. For "{17}" it stops at 3, where the
    // closing brace stands, and the type is the two characters from 1. For "{}" it stays 1, so
    // that is plain text.
    std::size_t end = 1;
    while (end < content.size() && IsDigit(content[end])) ++end;
    const bool isPlaceholder = content[0] == '{' && end > 1 && end < content.size() && content[end] == '}';
    if (!isPlaceholder) {
      // The search starts at 1, so a brace that opens no placeholder is copied as text and the
      // loop still moves on.
      end = std::min(content.find('{', 1), content.size());
      filled += content.substr(0, end);
    } else {
      const auto type = static_cast<int>(ToNumber(content.substr(1, end - 1)));
      ++end;
      // A placeholder with no value left for it is dropped. Values left over at the end are
      // ignored.
      if (value != values.end()) {
        // A text that is in none of the game's tables may have been written by a player.
        const std::optional<std::string> words = DescribeValue(type, *value);
        // Only type 0 loses its marks; a "|" in a value of another kind stays.
        const bool isMarked = type == nameType && names == NamesIn::Marked;
        filled += words ? *words : YRHtmlUtils::Escape(isMarked ? Fields{*value, "|"}[0] : *value);
        ++value;
      }
    }
    content.remove_prefix(end);
  }
  return filled;
}

std::string FillSystemMessage(std::string_view content, std::span<const std::string> values) {
  // The temporary vector of views lives until the inner call has returned, which is long enough
  // because the result is a string of its own.
  return FillSystemMessage(content, std::vector<std::string_view>(values.begin(), values.end()));
}

std::string_view GetMailTypeNameByMailType(int type) {
  switch (type) {
    case YRDefine::mailType::system:
      return GetString("system");
    case YRDefine::mailType::battle:
      return GetString("battle");
    case YRDefine::mailType::friend_:
      return GetString("friend");
    default:
      return "";
  }
}

// The event's type decides whose name the text takes: type 1 puts the actor into
// "league_event_desc_1", type 2 the target into "league_event_desc_2". Type 8 has a fixed text
// under another key, and the types not listed show theirs without a name.
std::string ParseLeagueEventDesc(int eventType, std::string_view actor, std::string_view target) {
  const std::string key = fmt::format("league_event_desc_{}", eventType);
  switch (eventType) {
    case 0:
    case 1:
    case 4:
    case 10:
    case 11:
    case 12:
    case 13:
      return TextWith(key, actor);
    case 2:
    case 3:
    case 5:
      return TextWith(key, target);
    case 8:
      return std::string(GetString("s_0007"));
    default:
      return std::string(GetString(key));
  }
}

std::string ReplaceIconIdentifyToHtmlStyle(std::string_view text) {
  std::string marked(text);
  // The second replacement also runs over the markup that the first has put in, so that markup
  // must not contain "yl".
  ReplaceAll(marked, "yb", R"(<img src="yuanbao.png"></img>)");
  ReplaceAll(marked, "yl", R"(<img src="money.png"></img>)");
  return marked;
}

std::string FilterExpressionForNoneVipUser(std::string_view text) {
  std::string filtered(text);
  if (YRCacheManager::GetVipCacheModel().GetVIPLevel() > 0) return filtered;
  // "!1" to "!5"; "!15" is another emoticon. Taking one out may bring a new one together.
  for (std::size_t at = 0; at + 1 < filtered.size();) {
    const bool isForVips = filtered[at] == '!' && filtered[at + 1] >= '1' && filtered[at + 1] <= '5' &&
                           (at + 2 == filtered.size() || !IsDigit(filtered[at + 2]));
    if (!isForVips) {
      ++at;
      continue;
    }
    filtered.erase(at, 2);
    // Steps back by two at most, and never below 0, which would wrap round in an unsigned index.
    at -= std::min<std::size_t>(at, 2);
  }
  return filtered;
}

}  // namespace YRUtils
