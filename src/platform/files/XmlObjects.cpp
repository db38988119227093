/*
 * Turns an XML file into plain maps of strings, one for the root and one for each element directly
 * below it; deeper elements are left out.
 */
#include "platform/files/XmlObjects.h"

#include <pugixml.hpp>

#include "platform/files/FileUtil.h"

namespace {

XmlObject ReadObject(const pugi::xml_node& element) {
  XmlObject object;
  for (const pugi::xml_attribute& field : element.attributes()) object.fields[field.name()] = field.value();
  // Comes after the attributes, so that text replaces an attribute which is itself named "cdata".
  if (const char* text = element.child_value(); *text) object.fields["cdata"] = text;
  return object;
}

}  // namespace

const XmlObject& XmlObjects::operator[](std::size_t index) const {
  // Static, since the caller gets a reference that must outlive the call.
  static const XmlObject none;
  return index < objects.size() ? objects[index] : none;
}

std::optional<XmlObjects> XmlObjects::Load(const std::string& fullPath) {
  const std::string xml = FileUtil::GetFileData(fullPath);
  pugi::xml_document document;
  if (!document.load_buffer(xml.data(), xml.size())) return std::nullopt;
  XmlObjects read{ReadObject(document.document_element()), {}};
  for (const pugi::xml_node& element : document.document_element().children())
    if (element.type() == pugi::node_element) read.objects.push_back(ReadObject(element));
  return read;
}
