#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// An object of the operator's XML files, with fields by name.
struct XmlObject {
  std::map<std::string, std::string, std::less<>> fields;

  /// "" for a field that it does not have. The text between its tags is the field "cdata".
  std::string_view operator[](std::string_view field) const {
    const auto found = fields.find(field);
    return found == fields.end() ? std::string_view() : found->second;
  }
};

/// A whole file: the objects that stand directly in its root, and the root's own fields.
struct XmlObjects {
  XmlObject root;
  std::vector<XmlObject> objects;

  const XmlObject& operator[](std::size_t index) const;

  /// Nothing when the file is missing or is no XML.
  static std::optional<XmlObjects> Load(const std::string& fullPath);
};
