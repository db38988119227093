/*
 * Collects view names by searching the text of the XML files under layouts, without parsing them,
 * and sorts the result, as a directory walk has no fixed order. ViewsOfThePalace filters that list
 * by layout, not by view name.
 */
#include "framework/steps/AllViews.h"

#include <algorithm>
#include <filesystem>
#include <string_view>

#include "platform/files/FileUtil.h"

std::vector<NamedView> AllViews() {
  constexpr std::string_view start = "<view name=\"";
  const std::filesystem::path folder = FileUtil::RelativePathToFullPath("layouts");
  std::vector<NamedView> views;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    const std::filesystem::path& path = entry.path();
    if (path.extension() != ".xml") continue;
    const bool isAlone = path.parent_path() == folder;
    // layouts/a.xml gives the layout "a", but layouts/shop/b.xml gives "shop", after its folder.
    const std::string layout = isAlone ? path.stem() : path.parent_path().filename();
    const std::string text = FileUtil::GetFileData(path.native());
    // Finds a view only if name is its first attribute, one space after the tag. Inside the loop,
    // at moves on to the name's first letter, where the next search begins.
    for (std::size_t at = text.find(start); at != text.npos; at = text.find(start, at)) {
      at += start.size();
      views.push_back({text.substr(at, text.find('"', at) - at), layout});
    }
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
