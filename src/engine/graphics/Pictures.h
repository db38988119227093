#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/graphics/Canvas.h"

/// All pictures of the game by the path of their file. In place of a file that is not there stands an SVG
/// drawing of the same path, else one made up from the path, so every screen is complete without its art.
class Pictures {
 public:
  Pictures();
  ~Pictures();

  /// Never fails. The reference stays good for the whole run.
  const Picture& Find(std::string_view path);
  /// A strip of characters in equal cells, the first one being `first`: digits of damage, scores and levels.
  const Picture& FindStrip(std::string_view path, Size cell, char first);

  /// A player's own picture, which `ReadFaceFile` has read.
  void AddFace(std::string_view file, Surface pixels);

  /// Begins to paint a large drawing that will soon be seen, beside the game, so that no frame waits for it.
  void PaintAhead(std::string_view path);

  /// To be called when files have arrived (a download, an update): each picture looks for its file once more
  /// when it is next asked for.
  void OnFilesArrived() { ++arrivals; }

  /// Turns a path as screens name it into the file's full path; set by the file service.
  std::function<std::string(std::string_view path)> locate;
  /// Does away with a file that is no good picture, so that the one whose place it took is found again; false
  /// when the file has to stay. Set by the file service.
  std::function<bool(const std::string& file)> discard;
  /// What a stand-in has written on it, "" for nothing; set by the text tables.
  std::function<std::string(std::string_view path)> caption;
  /// What is written where there is no such text: the name of the rank, palace or character that a title is
  /// about, "" for any other picture.
  std::function<std::string(std::string_view path)> title;

 private:
  class Entry;
  struct Store;
  std::unique_ptr<Store> store;
  std::uint32_t arrivals = 1;
  mutable float pixelsPerPoint = 1;  // of what was painted last

  Entry& At(std::string_view path);
  /// Once it has looked for its file.
  Entry& Take(std::string_view path);
  std::string Locate(std::string_view path) const { return locate ? locate(path) : std::string(path); }
  std::string CaptionOf(std::string_view path) const { return caption ? caption(path) : ""; }
};
