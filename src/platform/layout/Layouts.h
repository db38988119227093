#pragma once

#include <string>
#include <string_view>
#include <unordered_map>

#include "platform/layout/NodeConfig.h"

/// The layout files beside the program. A file `layouts/<configuration>.xml` holds the views of one
/// feature and is read when the first of them opens; where several features share a configuration, each has
/// a file in the folder `layouts/<configuration>/`. `layouts/styles/*.xml` hold the named styles from which
/// list rows and small parts are built.
///
/// What several layouts show alike is a style too, and each takes it in as a part:
///
///     <button name="hub_button" open="yes" size="80x80"><label text="$caption"/></button>
///     <part name="btn_trade" style="hub_button" caption="hub_trade" at="6,488"/>
///
/// A value that begins with "$" is the part's, and is left out where the part has none. The names below a
/// part are its own, as in a list's rows, unless the style is open. What a part lists below it comes on top.
class Layouts {
 public:
  /// Nothing when there is no such file or it has no such view.
  const NodeConfig* FindView(std::string_view view, std::string_view configuration);
  /// Nothing when no file has it.
  const NodeConfig* FindStyle(std::string_view style);
  /// Reads a file of views by its path, and the folder of the configuration; false when there is neither.
  bool Load(std::string_view configuration, std::string_view relativePath);
  /// Take the text of a layout, or of more styles, itself.
  bool Read(std::string_view configuration, std::string_view xml);
  bool ReadStyles(std::string_view xml);
  /// After an update every file is read anew at its next use.
  void OnFilesArrived();

 private:
  using Views = std::unordered_map<std::string, NodeConfig>;
  std::unordered_map<std::string, Views> files;
  Views styles;
  bool stylesRead = false;

  void ReadStyles();
  static bool ReadFile(Views& views, std::string_view relativePath);
  static bool ReadFolder(Views& views, std::string_view relativePath);
  static bool ReadInto(Views& views, std::string_view xml, std::string_view whose);
};
