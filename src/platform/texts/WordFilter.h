#pragma once

#include <cstddef>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// Finds banned words in what players write. All words are looked for in one pass over the text.
class CZAVWordFilter {
 public:
  /// A list with one word on each line.
  explicit CZAVWordFilter(std::string_view wordList);

  /// The text with "*" for each character of a banned word; a clean text comes back as it is.
  std::string Mask(std::string_view text) const;

 private:
  std::vector<std::string> words;  // sorted, in lower case

  /// Bytes of the longest banned word that the text begins with, 0 for none.
  std::size_t MatchAtStart(std::string_view lowerText) const;
};

/// The filters of this run by name.
struct CSingleT_CZAVWordFilterManager_ {
  std::map<std::string, const CZAVWordFilter*, std::less<>> filters;
};

/// What chat, mail, proposals, signatures and family texts pass through before they are sent.
namespace ZAVWorldFilter {

const CZAVWordFilter* CreateAndAddNewFilter(std::string_view name, std::string_view wordListPath);
const CZAVWordFilter* GetFilterByName(std::string_view name);
/// The text to send: with its banned words masked, or unchanged.
std::string CheckPartialValid(std::string_view filterName, std::string_view text);

}  // namespace ZAVWorldFilter
