#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/graphics/Utf8.h"

/// The letters of a text as they are drawn, one after the other as they are said. An accent that stands by
/// itself has joined its letter, Arabic letters have the shape that their neighbours give them, and between
/// English words stand English signs, whatever tables and servers send.
class TextLetters {
 public:
  struct Letter {
    char32_t shown;
    std::uint32_t byteIndex;  // where it begins in the text
    std::uint8_t level = 0;   // odd: it belongs to words that run to the left
  };

  explicit TextLetters(std::string_view text) : text(text) {
    if (NeedsCare()) Prepare();
  }

  bool HasNext() const { return isPrepared ? at < prepared.size() : at < text.size(); }
  Letter Next() {
    if (isPrepared) return prepared[at++];
    const auto byteIndex = static_cast<std::uint32_t>(at);
    return {NextLetter(text, at), byteIndex};
  }
  /// Whether some of its words do.
  bool RunsLeft() const { return runsLeft; }

 private:
  std::string_view text;
  std::size_t at = 0;  // in the text or, when they are prepared, among the letters
  std::vector<Letter> prepared;
  bool isPrepared = false, runsLeft = false;

  bool NeedsCare() const;
  void Prepare();
  void NarrowSigns();
  void PrepareLine(std::size_t from, std::size_t to);
};
