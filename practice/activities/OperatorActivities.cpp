/*
 * Turns the operator's list of activities into what the content server sends: a menu of XML rows
 * with dates, a zip with one XML file for each activity, and any one of these files by itself. The
 * archive and the single file both get their text from FileOf, so a change there reaches both.
 * Nothing is stored here; each request builds its text anew from the list.
 */
#include <fmt/format.h>

#include "common/ServerTime.h"
#include "practice/activities/Operator.h"
#include "practice/content/ZipFile.h"
#include "practice/Pages.h"

/// The content server's part in the operator's activities: the menu, the archive, and each activity's file by
/// itself.
namespace Practice {
namespace {

// The dates follow the start of the run. With 120 hours and daysAfter 1, the end is 432,000
// seconds after the start and "r" another 86,400 after that, while "s" lies an hour before the
// start. "u" falls as the id rises: 990 for id 10, 980 for id 20.
std::string Menu(WebRequest& request) {
  request.Skip({"v"});
  constexpr std::int64_t day = 24 * 3600;
  const std::int64_t start = request.World<RunStart>().time;
  std::string menu = "<menu>\n";
  for (const OperatorActivity& activity : OperatorActivities()) {
    const std::int64_t end = start + static_cast<std::int64_t>(activity.hours * 3600);
    menu +=
        fmt::format(R"(  <ploy t="{}" n="{}" m="1" b="{}" s="{}" e="{}" r="{}" o="0" d="{}" a="0" u="{}"/>)"
                    "\n",
                    activity.type, activity.name, activity.id, YRUtils::FormatDate(start - 3600),
                    YRUtils::FormatDate(end), YRUtils::FormatDate(end + activity.daysAfter * day),
                    activity.isNew ? YRUtils::FormatDate(start - 3600) : "", 1000 - activity.id);
  }
  return menu + "</menu>\n";
}

// The fields come out in the order of their letters, as the map is sorted by them.
std::string FileOf(const OperatorActivity& activity) {
  std::string items;
  for (const ActivityItem& item : activity.items) {
    items += "\n  <item";
    for (const auto& [name, value] : item.fields) items += fmt::format(R"( {}="{}")", name, value);
    items += "/>";
  }
  return fmt::format("<ploy n=\"{}\">\n  <text><![CDATA[{}]]></text>\n  <server/>{}\n</ploy>\n",
                     activity.name, activity.description, items);
}

std::string Archive(WebRequest& request) {
  request.Skip({"v"});
  std::vector<PackedText> files;
  for (const OperatorActivity& activity : OperatorActivities())
    files.push_back({fmt::format("ploy/{}.xml", activity.id), FileOf(activity)});
  return ZipFile(files);
}

// The slash before "ploy" and the whole number are compared, so "/ploy/11.xml" does not match
// activity 1. A path that fits no activity gets 404 and an empty body.
std::string SingleFile(WebRequest& request) {
  request.Skip({"v"});
  for (const OperatorActivity& activity : OperatorActivities())
    if (request.path.ends_with(fmt::format("/ploy/{}.xml", activity.id))) return FileOf(activity);
  request.status = 404;
  return "";
}

const Pages activityPages{
    {"*/ployMenu.xml", Menu},
    {"*/ploy.zip", Archive},
    {"/cdn/*", SingleFile},
};

}  // namespace
}  // namespace Practice
