/*
 * Masks banned words in a text and keeps the word lists behind the filters' names. `Mask` tries
 * each character as the start of a word, and `MatchAtStart` narrows the sorted list byte by byte.
 * A list is read once for each full path; the names of a run only point to it.
 */
#include "platform/texts/WordFilter.h"

#include <algorithm>
#include <map>

#include "engine/base/Game.h"
#include "platform/files/FileUtil.h"

namespace {

// Changes only ASCII letters and so keeps the length: a place in the lower-case text is the same
// place in the original, on which `Mask` relies.
std::string LowerCase(std::string_view text) {
  std::string lower(text);
  for (char& letter : lower)
    if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter - 'A' + 'a');
  return lower;
}

bool StartsCharacter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

/// Word lists by their full path: read once, shared by all games of the process.
struct WordLists {
  std::map<std::string, CZAVWordFilter, std::less<>> filters;
};

}  // namespace

CZAVWordFilter::CZAVWordFilter(std::string_view wordList) {
  for (std::size_t start = 0; start < wordList.size();) {
    // The last word may lack a line end. "\r\n" leaves an empty piece between its two bytes, which
    // is skipped.
    const std::size_t end = std::min(wordList.find_first_of("\r\n", start), wordList.size());
    if (end > start) words.push_back(LowerCase(wordList.substr(start, end - start)));
    start = end + 1;
  }
  // `MatchAtStart` needs this order. Strings compare their bytes as unsigned, which is why it
  // casts them too.
  std::sort(words.begin(), words.end());
}

std::size_t CZAVWordFilter::MatchAtStart(std::string_view lowerText) const {
  std::size_t longest = 0;
  auto first = words.begin(), last = words.end();  // the words that agree with the text so far
  for (std::size_t place = 0; first != last; ++place) {
    // Words that end here stand first in the range, since a word sorts before its extensions. They
    // must leave it before `byteOf` reads past their end. With "ab" and "abc" against "abcd",
    // `longest` becomes 2 and then 3.
    for (; first != last && first->size() == place; ++first) longest = place;
    if (place == lowerText.size()) break;
    const auto byteOf = [place](std::string_view word) { return static_cast<unsigned char>(word[place]); };
    const auto byte = byteOf(lowerText);
    first = std::partition_point(first, last, [&](const std::string& word) { return byteOf(word) < byte; });
    last = std::partition_point(first, last, [&](const std::string& word) { return byteOf(word) == byte; });
  }
  return longest;
}

std::string CZAVWordFilter::Mask(std::string_view text) const {
  const std::string lower = LowerCase(text);
  std::string masked;
  std::size_t bannedEnd = 0;
  for (std::size_t place = 0; place < text.size(); ++place) {
    const bool isStart = StartsCharacter(text[place]);
    // Only the start of a character can begin a match. The larger end wins, so overlapping words
    // join: "abc" and "bcde" turn "abcdef" into "*****f". Later bytes of a banned character add
    // nothing, so that it gets one star however many bytes it has.
    if (isStart) bannedEnd = std::max(bannedEnd, place + MatchAtStart(std::string_view(lower).substr(place)));
    if (place >= bannedEnd)
      masked += text[place];
    else if (isStart)
      masked += '*';
  }
  return masked;
}

namespace ZAVWorldFilter {

const CZAVWordFilter* CreateAndAddNewFilter(std::string_view name, std::string_view wordListPath) {
  // A known name keeps its first list, whatever path comes with it.
  if (const CZAVWordFilter* known = GetFilterByName(name)) return known;
  const std::string file = FileUtil::RelativePathToFullPath(wordListPath);
  auto& lists = Library<WordLists>().filters;
  auto filter = lists.find(file);
  if (filter == lists.end()) filter = lists.emplace(file, FileUtil::GetFileData(file)).first;
  // The address stays good while further lists are added, because a map doesn't move its elements.
  The<CSingleT_CZAVWordFilterManager_>().filters.emplace(name, &filter->second);
  return &filter->second;
}

const CZAVWordFilter* GetFilterByName(std::string_view name) {
  const auto& filters = The<CSingleT_CZAVWordFilterManager_>().filters;
  const auto found = filters.find(name);
  return found == filters.end() ? nullptr : found->second;
}

std::string CheckPartialValid(std::string_view filterName, std::string_view text) {
  const CZAVWordFilter* filter = GetFilterByName(filterName);
  return filter ? filter->Mask(text) : std::string(text);
}

}  // namespace ZAVWorldFilter
