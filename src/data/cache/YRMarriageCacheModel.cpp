/*
 * Keeps the player's marriage in step with the server and answers questions about it. A full
 * record sets the couple and which part the player has in it; later changes touch single fields,
 * chosen by their type. `myPart` outlives a divorce, so the getters that use it ask `IsSingle`
 * first. The lists of suitors and rivals share one routine that filters them and cuts out a page.
 */
#include "data/cache/YRMarriageCacheModel.h"

#include <fmt/format.h>

#include <algorithm>

#include "common/Fields.h"
#include "common/ServerTime.h"
#include "common/Texts.h"
#include "data/cache/YRRoleCacheModel.h"
#include "data/config/Marriage.h"
#include "define/Events.h"
#include "platform/Events.h"

YRMarriageCacheModel& YRCacheManager::GetMarriageCacheModel() { return Model<YRMarriageCacheModel>(); }

using YRCacheManager::GetRoleInfoModel;

// Changes by the server.

void YRMarriageCacheModel::UpdateMarriageInfo(const MarriageRecord& record) {
  // Only the base part is overwritten; the contest, `rob_info` and `undermine_info` are not in the
  // record and keep their values.
  static_cast<MarriageRecord&>(marriage_info) = record;
  const std::string& me = GetRoleInfoModel().GetRoleName();
  if (me == record.husband_role_name)
    myPart = Part::Husband;
  else if (me == record.wife_role_name)
    myPart = Part::Wife;
  // Sent last, so that a listener finds both the names and `myPart` up to date.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateMarriageInfoEvent);
}

void YRMarriageCacheModel::UpdateMarriageChangedInfo(const MarriageChange& change) {
  const std::string& value = change.current_val;
  const Fields parts{value, "_"};
  switch (change.change_type) {
    case 1:
      marriage_info.intimate_val = static_cast<std::int32_t>(YRUtils::ToNumber(value));
      break;
    case 2:
      marriage_info.interaction_num = static_cast<std::uint8_t>(YRUtils::ToNumber(value));
      break;
    case 3:  // divorce
      // Empty names are what makes `IsSingle` true; there is no separate flag for it.
      marriage_info.husband_role_name.clear();
      marriage_info.wife_role_name.clear();
      marriage_info.intimate_val = 0;
      break;
    case 4:
      // The value is "<type>_<start>": "2_1700000000" is a contest open to all that starts at
      // second 1700000000.
      marriage_info.zhaoqin_info = {static_cast<int>(parts.Number(0)), parts.Number(1)};
      break;
    case 5:
      marriage_info.rob_info = value;
      break;
    case 6:
      marriage_info.undermine_info = {std::string(parts[0]), std::string(parts[1])};
      break;
    case 7:
      marriage_info.rob_info.clear();
      break;
    case 8:
      marriage_info.undermine_info = {};
      break;
    case 9:
      marriage_info.lovers_rank = static_cast<std::int16_t>(YRUtils::ToNumber(value));
      break;
    default:
      break;
  }
  // Goes out for each change, even one whose type is not handled above.
  ZAVAppUtil::CreateAndSendUserDefinedEvent(YRDefine::Event::updateMarriageInfoEvent);
}

void YRMarriageCacheModel::SetCoupleName(std::string_view name) {
  // `myPart` is still set after a divorce. Without this check a late rename would put one name
  // back, and `BeFoundInMarriageInfo` would find it although the player is single.
  if (IsSingle()) return;
  if (myPart == Part::Husband) marriage_info.wife_role_name = name;
  if (myPart == Part::Wife) marriage_info.husband_role_name = name;
}

// Goes by `myPart` rather than by comparing names, so it does not matter whether the role model
// already has the new name.
void YRMarriageCacheModel::SetMyName(std::string_view name) {
  if (IsSingle()) return;
  if (myPart == Part::Husband) marriage_info.husband_role_name = name;
  if (myPart == Part::Wife) marriage_info.wife_role_name = name;
}

// The marriage.

bool YRMarriageCacheModel::IsSingle() const {
  // One missing name is enough, so a half-filled record counts as no marriage.
  return marriage_info.husband_role_name.empty() || marriage_info.wife_role_name.empty();
}

const std::string& YRMarriageCacheModel::GetMyCouple() const {
  static const std::string nobody;
  if (IsSingle() || myPart == Part::None) return nobody;
  return myPart == Part::Husband ? marriage_info.wife_role_name : marriage_info.husband_role_name;
}

bool YRMarriageCacheModel::BeFoundInMarriageInfo(std::string_view name) const {
  return !name.empty() && (name == marriage_info.husband_role_name || name == marriage_info.wife_role_name);
}

int YRMarriageCacheModel::GetCoupleSexByName(std::string_view name) const {
  constexpr int bothOfOneGender = 1;
  const int mine = GetRoleInfoModel().GetRoleGender();
  // Any name but the player's own is taken for the partner's; the name is not checked against the
  // marriage. Genders are 0 and 1, so the partner's is the other one unless the couple is of one
  // gender.
  if (name == GetRoleInfoModel().GetRoleName() || marriage_info.lovers_type == bothOfOneGender) return mine;
  return mine == 1 ? 0 : 1;
}

std::string_view YRMarriageCacheModel::GetMyExtent() const {
  return ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy).GetProgressInfo(GetMyIntimacy()).name;
}

std::string YRMarriageCacheModel::GetMyAdditionCombine() const {
  const auto& levels = ModelManager::GetJsonModel(YRDefine::JSON::marriage_intimacy);
  const Fields bonuses{levels.GetProgressInfo(GetMyIntimacy()).buff, ","};
  const std::string_view first = bonuses[0];
  // Only the first bonus is shown. Its first character is dropped and the rest counts tenths of a
  // percent, so digits of 25 become 2.5. The check for empty text is needed because `substr(1)`
  // throws on it.
  const auto tenthsOfAPercent = first.empty() ? 0 : YRUtils::ToNumber(first.substr(1));
  return fmt::format("{} {}%", XMLManager::GetString("marriage_addition_combine"),
                     ShownValue(static_cast<double>(tenthsOfAPercent) / 10).text);
}

// Contests and rivalries.

bool YRMarriageCacheModel::IsGenderFit(int acceptedGender) {
  constexpr int all = 2;
  return acceptedGender == all || acceptedGender == GetRoleInfoModel().GetRoleGender();
}

bool YRMarriageCacheModel::IsZhaoqining() const {
  constexpr std::int64_t contestLasts = 3 * 60 * 60;
  const std::int64_t start = marriage_info.zhaoqin_info.start_time;
  // The start is in seconds but the server time in milliseconds, hence the factor. A start of 1000
  // runs until 11800000 ms, three hours later. A start still to come counts as running too.
  return start > 0 && YRUtils::GetCurrServerTime() < (start + contestLasts) * 1000;
}

bool YRMarriageCacheModel::IsUndermining() const {
  return !marriage_info.undermine_info.husband.empty() && !marriage_info.undermine_info.wife.empty();
}

static YRMarriageCacheModel::FighterPage PageOfFighters(const std::vector<MarriageFighter>& fighters,
                                                        int page, int rowsPerPage, std::string_view name) {
  const std::string& me = GetRoleInfoModel().GetRoleName();
  YRMarriageCacheModel::FighterPage result;
  int found = 0, place = 0;
  for (const MarriageFighter& fighter : fighters) {
    // Counted before the filter, so a fighter found by name still shows the place among all of
    // them.
    ++place;
    if (!name.empty() && fighter.role_name != name && fighter.role_name != me) continue;
    // `found` counts the matches before this one. With 10 rows a page, page 2 takes those with
    // `found` from 10 to 19. `rowsPerPage` must not be 0, since it divides here and below.
    if (found / rowsPerPage == page - 1) result.rows.push_back({fighter, place});
    ++found;
  }
  // Rounds up: 21 matches at 10 a page make (21 + 9) / 10 = 3 pages. Without matches there are 0
  // pages, and `page` becomes 0 as well.
  result.pageCount = (found + rowsPerPage - 1) / rowsPerPage;
  result.page = std::min(std::max(page, 1), result.pageCount);
  return result;
}

YRMarriageCacheModel::FighterPage YRMarriageCacheModel::GetMarriageRobLimit(int page, int rowsPerPage,
                                                                            std::string_view name) const {
  return PageOfFighters(marriage_rob.marriage_rob_tbl, page, rowsPerPage, name);
}

YRMarriageCacheModel::FighterPage YRMarriageCacheModel::GetUndermineLoversLimit(int page, int rowsPerPage,
                                                                                std::string_view name) const {
  return PageOfFighters(undermine_lovers.undermine_tbl, page, rowsPerPage, name);
}
