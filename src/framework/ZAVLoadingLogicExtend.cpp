/*
 * Reads up to two XML lists into one queue when the first page is shown; a repeating timer then
 * takes one entry per call until the queue is used up and the end is reported.
 */
#include "framework/ZAVLoadingLogicExtend.h"

#include <pugixml.hpp>

#include "engine/graphics/Pictures.h"
#include "platform/files/FileUtil.h"
#include "platform/layout/Layouts.h"

REGISTER_LOGIC(ZAVLoadingLogicExtend);
REGISTER_LOGIC_AS(ZAVLoadingLogicExtend, ZAVSyncLoadingLogicExtend);

void ZAVLoadingLogicExtend::OnFirstPageShown() {
  ReadList(0, GetConfigListRelativePath());
  ReadList(1, GetUserFileListRelativePath());
  Every(0, &ZAVLoadingLogicExtend::LoadNext);
}

void ZAVLoadingLogicExtend::ReadList(int number, std::string_view path) {
  if (path.empty()) return;
  const std::string text = FileUtil::GetFileData(FileUtil::RelativePathToFullPath(path));
  pugi::xml_document document;
  document.load_buffer(text.data(), text.size());
  for (const pugi::xml_node& item : document.document_element().children())
    queue.push_back({number, item.name(), item.first_attribute().value()});
}

void ZAVLoadingLogicExtend::LoadNext() {
  const int total = static_cast<int>(queue.size());
  // An empty queue ends here on the first call with a total of 0; with three entries the fourth
  // call ends it, after the indexes 0 to 2 were reported.
  if (loaded == queue.size()) {
    StopTimer(&ZAVLoadingLogicExtend::LoadNext);
    return OnAllResourceLoaded(total);
  }
  const Resource& resource = queue[loaded];
  if (resource.kind == "layout") Library<Layouts>().FindView("", resource.name);
  if (resource.kind == "picture") The<Pictures>().Find(resource.name);
  const int index = static_cast<int>(loaded++);
  OnOneResourceLoaded(resource.list, index, total);
}
