/*
 * Parses layout XML into trees of NodeConfig and keeps them by name: views per configuration,
 * styles in one map of their own. FindView and FindStyle read the files at the first question and
 * answer from memory after that. Load and Read replace the views of one configuration, and
 * OnFilesArrived drops everything, so a pointer that was given out before must not be used after
 * them.
 */
#include "platform/layout/Layouts.h"

#include <fmt/format.h>

#include <filesystem>
#include <pugixml.hpp>
#include <set>

#include "engine/base/Log.h"
#include "platform/files/FileUtil.h"

namespace {

NodeConfig ReadNode(const pugi::xml_node& element) {
  NodeConfig node;
  node.kind = element.name();
  for (const pugi::xml_attribute& attribute : element.attributes()) {
    if (std::string_view(attribute.name()) == "name")
      node.name = attribute.value();
    else
      node.Set(attribute.name(), attribute.value());
  }
  for (const pugi::xml_node& child : element.children())
    if (child.type() == pugi::node_element) node.children.push_back(ReadNode(child));
  return node;
}

const NodeConfig* FindIn(const std::unordered_map<std::string, NodeConfig>& views, std::string_view name) {
  const auto found = views.find(std::string(name));
  return found == views.end() ? nullptr : &found->second;
}

}  // namespace

bool Layouts::ReadInto(Views& views, std::string_view xml, std::string_view whose) {
  pugi::xml_document document;
  const pugi::xml_parse_result result = document.load_buffer(xml.data(), xml.size());
  if (!result) {
    WriteLog(fmt::format("layout {}: {} at byte {}", whose, result.description(), result.offset));
    return false;
  }
  const auto add = [&](const pugi::xml_node& element) {
    NodeConfig node = ReadNode(element);
    // A later view of the same name replaces the earlier one, within a file as well as across the
    // files read into the same map.
    std::string name = node.name;
    views.insert_or_assign(std::move(name), std::move(node));
  };
  const pugi::xml_node root = document.document_element();
  if (std::string_view(root.name()) == "view") {  // a file for one view alone
    add(root);
    return true;
  }
  for (const pugi::xml_node& element : root.children())
    if (element.type() == pugi::node_element) add(element);
  return true;
}

const NodeConfig* Layouts::FindView(std::string_view view, std::string_view configuration) {
  auto file = files.find(std::string(configuration));
  if (file == files.end()) {
    Load(configuration, fmt::format("layouts/{}.xml", configuration));
    // Load leaves an entry even when it has found nothing, so the second find succeeds and a
    // missing file is not looked for again.
    file = files.find(std::string(configuration));
  }
  return FindIn(file->second, view);
}

bool Layouts::Load(std::string_view configuration, std::string_view relativePath) {
  Views views;
  const bool hasFile = ReadFile(views, relativePath);
  // Read after the file, so that a view in the folder wins over one of the same name in the file.
  const bool hasFolder = ReadFolder(views, fmt::format("layouts/{}", configuration));
  files.insert_or_assign(std::string(configuration), std::move(views));
  return hasFile || hasFolder;
}

bool Layouts::Read(std::string_view configuration, std::string_view xml) {
  Views views;
  const bool good = !xml.empty() && ReadInto(views, xml, configuration);
  // Happens even for a text that is empty or cannot be parsed: the configuration then has no
  // views, and FindView does not turn to its files.
  files.insert_or_assign(std::string(configuration), std::move(views));
  return good;
}

bool Layouts::ReadStyles(std::string_view xml) {
  // The files come first, or reading them later would overwrite the styles given here.
  if (!stylesRead) ReadStyles();
  return ReadInto(styles, xml, "styles");
}

void Layouts::OnFilesArrived() {
  files.clear();
  styles.clear();
  stylesRead = false;
}

const NodeConfig* Layouts::FindStyle(std::string_view style) {
  if (!stylesRead) ReadStyles();
  return FindIn(styles, style);
}

void Layouts::ReadStyles() {
  stylesRead = true;
  ReadFolder(styles, "layouts/styles");
}

bool Layouts::ReadFile(Views& views, std::string_view relativePath) {
  const std::string path = FileUtil::RelativePathToFullPath(relativePath);
  if (!FileUtil::CheckFileExistWithFullPath(path)) return false;
  // XML that cannot be parsed has added nothing to the map, so the file read in its place starts
  // without leftovers.
  if (ReadInto(views, FileUtil::GetFileData(path), path)) return true;
  const std::string delivered = FileUtil::DeliveredInPlaceOf(path);
  return !delivered.empty() && ReadInto(views, FileUtil::GetFileData(delivered), delivered);
}

bool Layouts::ReadFolder(Views& views, std::string_view relativePath) {
  std::error_code error;
  std::set<std::string> files;  // by name, whether delivered or brought by a patch
  for (const bool patched : {false, true}) {
    if (patched && !FileUtil::GetLoadFromWriteablePath()) continue;
    const std::string folder = FileUtil::RelativePathToFullPath(relativePath, patched);
    for (const auto& entry : std::filesystem::directory_iterator(folder, error))
      if (entry.path().extension() == ".xml") files.insert(entry.path().filename());
  }
  // With a.xml and b.xml in one folder and b.xml and c.xml in the other, the names a, b and c are
  // read once each, in that order.
  for (const std::string& file : files) ReadFile(views, fmt::format("{}/{}", relativePath, file));
  return !files.empty();
}
