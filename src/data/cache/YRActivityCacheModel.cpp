/*
 * Turns the activity menu and the activities' own files into records and hands them out.
 * `GetMenuData` and `GetPlayItemDataById` return null on a miss and may start `ActivityLoader`,
 * whose results come in through the two parse methods. What was loaded stays until
 * `ClearMenuData`, which is put off while the activity window's logic exists.
 */
#include "data/cache/YRActivityCacheModel.h"

#include <algorithm>
#include <charconv>
#include <iterator>

#include "common/Fields.h"
#include "common/Notices.h"
#include "common/ServerTime.h"
#include "data/cache/FindIn.h"
#include "define/Activities.h"
#include "define/Logics.h"
#include "framework/LogicManager.h"
#include "module/activities/ActivityLoader.h"

YRActivityCacheModel& YRCacheManager::GetActivityModel() { return Model<YRActivityCacheModel>(); }

namespace {

/// A number of nothing but digits. These become parts of file names.
std::optional<int> WholeNumber(std::string_view text) {
  int number = 0;
  const char* end = text.data() + text.size();
  const auto [stop, error] = std::from_chars(text.data(), end, number);
  // `from_chars` stops at the first character that doesn't fit without calling it an error, so
  // "12a" is caught by `stop != end`. Empty text and numbers too large for an int give an error.
  // The minus needs its own test, because "-5" would be read.
  if (error != std::errc() || stop != end || text.starts_with('-')) return std::nullopt;
  return number;
}

std::int64_t MomentOf(std::string_view date) { return date.empty() ? 0 : YRUtils::GetTimeByDate(date); }

std::optional<ActivityMenuEntry> ReadMenuEntry(const XmlObject& object) {
  const auto type = WholeNumber(object["t"]), id = WholeNumber(object["b"]);
  if (!type || !id || object["o"] == "-1") return std::nullopt;
  const std::int64_t start = MomentOf(object["s"]);
  // Both periods share one start and differ in their end: "e" closes the activity, "r" takes it
  // off the menu.
  return ActivityMenuEntry{
      .ployId = *id,
      .menuType = *type,
      .menuIden = std::string(object["m"]),
      .menuName = std::string(object["n"]),
      .hours = {start, MomentOf(object["e"])},
      .listed = {start, MomentOf(object["r"])},
      .newIconDate = MomentOf(object["d"]),
      .ver = YRUtils::ToNumber(object["u"]),
  };
}

}  // namespace

const std::vector<ActivityMenuEntry>* YRActivityCacheModel::GetMenuData() {
  // The pointer leads into the held menu, so it must not be kept across a new parse or
  // `ClearMenuData`.
  if (ployMenuData) return &*ployMenuData;
  if (auto* loader = FindLogic<ActivityLoader>()) loader->LoadPloyMenuHandler();
  return nullptr;
}

std::vector<ActivityMenuEntry> YRActivityCacheModel::GetListed() const {
  std::vector<ActivityMenuEntry> listed;
  if (ployMenuData)
    std::ranges::copy_if(*ployMenuData, std::back_inserter(listed),
                         [](const ActivityMenuEntry& entry) { return entry.listed.IsOn(); });
  return listed;
}

const ActivityContents* YRActivityCacheModel::GetPlayItemDataById(int ployId) {
  if (const ActivityContents* contents = FindIn(ployContentData, ployId)) return contents;
  // `insert` succeeds only the first time for an id, so the first miss loads the archive and later
  // ones show the notice. Without this memory, a file that stays missing would be fetched each
  // time the reopened window asks.
  if (!fetchedAgainFor.insert(ployId).second)
    YRUtils::ShowNotice("load_zip_ploy_fail");
  else if (auto* loader = FindLogic<ActivityLoader>())
    loader->LoadPloyZipHandler();
  return nullptr;
}

const ActivityMenuEntry* YRActivityCacheModel::GetActivityDataById(int ployId) const {
  if (!ployMenuData) return nullptr;
  const auto found = std::ranges::find(*ployMenuData, ployId, &ActivityMenuEntry::ployId);
  return found == ployMenuData->end() ? nullptr : &*found;
}

void YRActivityCacheModel::ParsePloyMenuHandler(const XmlObjects& menu) {
  // From here on a menu exists even if no entry gets in, so an empty menu is not requested again
  // and again.
  auto& entries = ployMenuData.emplace();
  for (const XmlObject& object : menu.objects) {
    auto entry = ReadMenuEntry(object);
    // Only entries already over are dropped. Those still to begin stay, and `GetListed` checks the
    // time whenever it is asked.
    if (entry && !entry->listed.IsOver()) entries.push_back(std::move(*entry));
  }
  // Stable, so entries of equal `ver` keep the menu's order: 3, 5, 3 becomes 5 and then the two 3s
  // as they came.
  std::ranges::stable_sort(entries, std::greater(), &ActivityMenuEntry::ver);
}

void YRActivityCacheModel::ParsePloyItemHandler(int ployId, const XmlObjects& activity) {
  ActivityContents contents{std::string(activity.root["n"]), std::string(activity[0]["cdata"]), {}};
  for (std::size_t i = 2; i < activity.objects.size(); ++i)  // the second one says nothing to the client
    contents.ployItemList.push_back(activity.objects[i]);
  ployContentData[ployId] = std::move(contents);
}

void YRActivityCacheModel::ClearMenuData() {
  ployMenuData.reset();
  ployContentData.clear();
  fetchedAgainFor.clear();
  selectedPloyId = -1;
  // A reload that was put off is settled by this clearing.
  YRDefine::reloadPloyBool() = false;
}

void YRActivityCacheModel::MenuMayHaveChanged() {
  // Pages may hold pointers into the menu and contents, so while the logic exists only the flag is
  // set.
  if (LogicManager::FindLogic(YRDefine::Logic::YRActivityLogic))
    YRDefine::reloadPloyBool() = true;
  else
    ClearMenuData();
}

void YRActivityCacheModel::BeginAnew() {
  Activity_Receive_table = {};
  MenuMayHaveChanged();
}
