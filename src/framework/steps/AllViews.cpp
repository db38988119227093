#include "framework/steps/AllViews.h"

#include <algorithm>
#include <filesystem>
#include <regex>
#include <string_view>

#include "platform/files/FileUtil.h"

std::vector<NamedView> AllViews() {
  const std::regex name("<view name=\"([^\"]+)\"");
  const std::filesystem::path folder = FileUtil::RelativePathToFullPath("layouts");
  std::vector<NamedView> views;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    const std::filesystem::path& path = entry.path();
    if (path.extension() != ".xml") continue;
    const bool isAlone = path.parent_path() == folder;
    const std::string layout = isAlone ? path.stem() : path.parent_path().filename();
    const std::string text = FileUtil::GetFileData(path.native());
    for (std::sregex_iterator found(text.begin(), text.end(), name), end; found != end; ++found)
      views.push_back({(*found)[1], layout});
  }
  std::ranges::sort(views, {}, &NamedView::name);
  return views;
}

std::vector<NamedView> ViewsOfThePalace() {
  // The dialog of a lost connection means nothing unless its opener says which one it is.
  constexpr std::string_view others[] = {"UIUpdate",  "UILoading",      "UINotification", "login",
                                         "register",  "UIWelcome",      "create_role",    "role_retinue",
                                         "mainscene", "session_expired"};
  std::vector<NamedView> views = AllViews();
  std::erase_if(views, [&](const NamedView& view) { return std::ranges::count(others, view.layout) > 0; });
  return views;
}
