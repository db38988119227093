#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <regex>
#include <set>
#include <vector>

#include "common/Fields.h"
#include "data/config/Tasks.h"
#include "framework/LogicClasses.h"
#include "framework/steps/AllViews.h"
#include "platform/files/FileUtil.h"
#include "platform/files/Folders.h"
#include "platform/texts/XMLManager.h"
#include "session/Pushes.h"
#include "tests/GameTest.h"

/// Names join the sources, the layouts, the texts and the tables. One that leads nowhere would only be
/// noticed by a player who stands before it, so all of them are followed here.
namespace {

using testing::IsEmpty;
using Names = std::vector<std::string>;

class NamesTest : public GameTest {
 protected:
  const std::filesystem::path root = The<Folders>().resources.parent_path();

  struct File {
    std::filesystem::path path;
    std::string text;
  };
  std::vector<File> FilesIn(const char* folder, std::set<std::string> endings) const {
    std::vector<File> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder))
      if (endings.contains(entry.path().extension()))
        files.push_back({entry.path(), FileUtil::GetFileData(entry.path().string())});
    return files;
  }
  /// What the pattern's groups catch, for each place where it fits.
  static std::vector<std::smatch> All(const std::string& text, const std::regex& pattern) {
    return {std::sregex_iterator(text.begin(), text.end(), pattern), std::sregex_iterator()};
  }

  /// Every view with the layout that holds it.
  std::multimap<std::string, std::string> Views() const {
    std::multimap<std::string, std::string> views;
    for (const NamedView& view : AllViews()) views.emplace(view.name, view.layout);
    return views;
  }
  /// The views that the sources can open, with their layouts.
  std::map<std::string, std::string> ViewConstants() const {
    const std::regex constant(R"re(constexpr View \w+\{\s*"([^"]+)"(?:,\s*"([^"]+)")?\})re");
    std::map<std::string, std::string> layouts;
    for (const File& file : FilesIn("src", {".h"}))
      for (const auto& found : All(file.text, constant))
        layouts[found[1]] = found[2].matched ? found[2] : found[1];
    return layouts;
  }
};

TEST_F(NamesTest, EveryTextIsThere) {
  const std::regex inSource(
      R"re((?:(?:XMLManager::GetString|ShowNotice|TextWith)\(|YRUtils::Spend\([^"]*|\.overNotice = ))re"
      R"re("([^"]+)"[,)}])re");
  const std::regex inLayout(R"re( (?:text|title|hint|empty|selected-text|disabled-text)="([^"$]+)")re");
  std::set<std::string> missing;
  const std::set<std::string> mayBeMissing{"UseEncryptRes"};  // a switch of some builds
  const std::regex isNode("^(spt|lbl|lal|label)_");           // a part may call a node "title"
  const auto check = [&](const std::vector<File>& files, const std::regex& pattern) {
    for (const File& file : files)
      for (const auto& found : All(file.text, pattern))
        if (XMLManager::GetString(found[1].str()).empty() && !mayBeMissing.contains(found[1]) &&
            !std::regex_search(found[1].str(), isNode))
          missing.insert(file.path.filename().string() + ": " + found[1].str());
  };
  check(FilesIn("src", {".cpp", ".h"}), inSource);
  check(FilesIn("resources/layouts", {".xml"}), inLayout);
  EXPECT_THAT(missing, IsEmpty());
}

/// Of two texts with one key a player would read either, as the files happen to be read.
TEST_F(NamesTest, EveryTextHasAKeyOfItsOwn) {
  std::set<std::string> keys;
  Names twice;
  for (const File& file : FilesIn("resources/texts", {".json"})) {
    if (file.path.parent_path().filename() != "texts") continue;  // each other table has keys of its own
    for (const auto& found : All(file.text, std::regex("\n *\"([^\"]+)\":")))
      if (!keys.insert(found[1]).second)
        twice.push_back(file.path.filename().string() + ": " + found[1].str());
  }
  EXPECT_THAT(twice, IsEmpty());
}

/// A misspelt one would change nothing, and nobody would be told.
TEST_F(NamesTest, EveryAttributeOfALayoutIsRead) {
  std::set<std::string> known, unknown;
  const auto layouts = FilesIn("resources/layouts", {".xml"});
  for (const char* folder : {"src/framework", "src/platform/layout"})
    for (const File& file : FilesIn(folder, {".cpp", ".h"}))
      for (const auto& found : All(file.text, std::regex("\"([a-z-]+)\""))) known.insert(found[1]);
  for (const File& file : layouts)  // what a style takes from its part
    for (const auto& found : All(file.text, std::regex("\\$([\\w-]+)"))) known.insert(found[1]);
  for (const File& file : layouts)
    for (const auto& found : All(file.text, std::regex(" ([\\w-]+)=\"")))
      if (!known.contains(found[1])) unknown.insert(file.path.filename().string() + ": " + found[1].str());
  EXPECT_THAT(unknown, IsEmpty());
}

TEST_F(NamesTest, EveryViewAndEveryStyleHasANameOfItsOwnAndAClass) {
  const auto views = Views();
  Names twice, unknown;
  for (auto view = views.begin(); view != views.end(); ++view)
    if (const auto next = std::next(view); next != views.end() && *next == *view)
      twice.push_back(view->first);
  std::set<std::string> styles;
  const std::regex logic(" logic=\"([^\"$]+)\""), style("\n  <\\w+ name=\"([^\"]+)\"");
  for (const File& file : FilesIn("resources/layouts", {".xml"})) {
    for (const auto& found : All(file.text, logic))
      if (!LogicClasses::Has(found[1].str())) unknown.push_back(found[1]);
    if (file.path.parent_path().filename() == "styles")
      for (const auto& found : All(file.text, style))
        if (!styles.insert(found[1]).second) twice.push_back(found[1]);
  }
  EXPECT_THAT(twice, IsEmpty());
  EXPECT_THAT(unknown, IsEmpty()) << "layouts name classes that nobody has written";
}

TEST_F(NamesTest, AViewIsOpenedWithTheLayoutThatHoldsIt) {
  const auto views = Views();
  Names wrong;
  for (const auto& [view, layout] : ViewConstants()) {
    const auto [first, last] = views.equal_range(view);
    const bool isRight = std::any_of(first, last, [&](const auto& found) { return found.second == layout; });
    if (!isRight) wrong.push_back(view + " in " + layout);
  }
  EXPECT_THAT(wrong, IsEmpty());
}

/// A screen that is open tells the log of a node that it lacks. This finds the names that no layout has at
/// all, also where no test comes by.
TEST_F(NamesTest, EveryNodeThatTheSourcesNameIsMade) {
  std::set<std::string> made, missing;
  for (const File& file : FilesIn("resources/layouts", {".xml"}))
    for (const auto& found : All(file.text, std::regex("=\"([^\"]+)\""))) made.insert(found[1]);
  const auto sources = FilesIn("src", {".cpp", ".h"});
  for (const File& file : sources)
    for (const auto& found : All(file.text, std::regex(R"re((?:SetNodeName\(|\.name = )"([^"]+)")re")))
      made.insert(found[1]);
  const std::regex named(
      R"re((?:PartOf(?:<\w+>)?\([^;"]*, |FindNode(?:<\w+>)?\(|Child<\w+> \w+\{\*this, )"([^"]+)"\)?)re");
  const std::regex written(R"re(SetText\([^;"]*, "([^"]+)",)re"),
      tapped(R"re(On(?:Row)?Click\("([^"]+)",)re");
  for (const File& file : sources)
    for (const std::regex* pattern : {&named, &written, &tapped})
      for (const auto& found : All(file.text, *pattern))
        if (!made.contains(found[1]) && !found[1].str().ends_with("_"))
          missing.insert(file.path.filename().string() + ": " + found[1].str());
  EXPECT_THAT(missing, IsEmpty());
}

/// A newcomer looks them up.
TEST_F(NamesTest, EveryNameAndPathInTheReadmesIsThere) {
  std::string sources;
  for (const char* folder : {"src", "practice", "tests"})
    for (const File& file : FilesIn(folder, {".cpp", ".h"})) sources += file.text;
  const std::regex code("`([^`\n]+)`"), name("[A-Z][a-z]\\w+"),
      path("(src|practice|tests|tools|resources)/[\\w./]+");
  std::set<std::string> missing;
  for (const char* readme : {"README.md", "src/README.md", "resources/layouts/README.md"}) {
    const std::string text = FileUtil::GetFileData((root / readme).string());
    for (const auto& quoted : All(text, code)) {
      const std::string words = quoted[1];
      if (std::regex_match(words, path)) {
        if (!std::filesystem::exists(root / words)) missing.insert(words);
      } else {
        for (const auto& found : All(words, name))
          if (sources.find(found.str()) == std::string::npos) missing.insert(found.str());
      }
    }
  }
  EXPECT_THAT(missing, IsEmpty());
}

TEST_F(NamesTest, ATaskLeadsToAKnownScreen) {
  const auto views = ViewConstants();
  for (const auto& task : ModelManager::GetJsonModel(YRDefine::JSON::taskdefine).Rows()) {
    const Fields goal{task.jump, "&"};
    const auto view = views.find(std::string(goal[0]));
    EXPECT_TRUE(view != views.end() && view->second == goal[1]) << task.jump;
  }
}

/// Of a closed line the library that paints drawings takes dashes from memory that was never set.
TEST_F(NamesTest, NoClosedLineOfADrawingHasDashes) {
  const std::regex dashed(R"re(<(\w+)[^>]*stroke-dasharray[^>]*>)re"), closedPath(R"re( d=["'][^"']*[zZ])re");
  Names closed;
  for (const File& file : FilesIn("resources", {".svg"}))
    for (const auto& shape : All(file.text, dashed))
      if ((shape[1] != "path" && shape[1] != "line") || std::regex_search(shape.str(), closedPath))
        closed.push_back(file.path.string());
  EXPECT_THAT(closed, IsEmpty());
}

/// Two types of one name in two files are one type to the linker, and one of them is then read wrongly.
TEST_F(NamesTest, NoTwoTypesOfTheProgramShareAName) {
  const std::regex type(R"re((?:^|\n)(?:struct|class|enum class) (\w+)(?: final)?(?: : [^;{]*)? \{)re");
  const std::regex hidden(R"re(\nnamespace \{[\s\S]*?\n\}  // namespace\n)re"),
      space(R"re(\nnamespace ([\w:]+) \{)re");
  std::map<std::string, std::string> files;
  Names twice;
  for (const File& file : FilesIn("src", {".cpp", ".h"})) {
    const std::string text = std::regex_replace(file.text, hidden, "\n");
    const auto spaces = All(text, space);
    for (const auto& found : All(text, type)) {
      std::string name = found[1];
      for (const auto& around : spaces) {
        const auto end = text.find("\n}  // namespace " + around[1].str() + "\n",
                                   static_cast<std::size_t>(around.position()));
        if (around.position() < found.position() && static_cast<std::size_t>(found.position()) < end)
          name = around[1].str() + "::" + name;
      }
      const auto [known, isNew] = files.emplace(name, file.path.filename());
      if (!isNew && known->second != file.path.filename()) twice.push_back(name);
    }
  }
  EXPECT_THAT(twice, IsEmpty());
}

TEST_F(NamesTest, EachPushIsListedOnce) { EXPECT_THAT(YRServerBridge::Pushes::ListedTwice(), IsEmpty()); }

}  // namespace
