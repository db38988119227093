/*
 * Checks the texts players read and write: look-up by key with patches on top, masking of banned
 * words, and the rule for names. One test reads the texts that are really delivered and makes sure
 * that no key is written twice where it would clash. The others write small files of their own.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "platform/files/FileUtil.h"
#include "platform/texts/CZAVRegexHelpler.h"
#include "platform/texts/WordFilter.h"
#include "platform/texts/XMLManager.h"
#include "TemporaryFolders.h"

namespace {

class TextsTest : public testing::Test {
 protected:
  Game game;
  TemporaryFolders folders;
};

TEST_F(TextsTest, KeysAreFoundInTheirTableAndPatchesChangeThem) {
  folders.Write("resources/texts/farm.json", R"({"ok": "Fine", "farm_full": "The field is full."})");
  // A file that cannot be read must not keep the keys of the others from being found.
  folders.Write("resources/texts/broken.json", R"({"ok": )");
  folders.Write("resources/texts/tables/ServiceCode.json", R"({"s_7": "Not enough silver."})");
  folders.Write("writable/texts/farm.json", R"({"ok": "Very well"})");
  EXPECT_EQ(XMLManager::GetString("ok"), "Fine");
  EXPECT_EQ(XMLManager::GetString("s_7", "ServiceCode"), "Not enough silver.");
  // Keys of a table are found only when the table is named.
  EXPECT_EQ(XMLManager::GetString("s_7"), "");
  EXPECT_EQ(XMLManager::GetString("ok", "NoTable"), "");
  FileUtil::SetLoadFromWriteablePath(true);
  EXPECT_EQ(XMLManager::GetString("ok"), "Very well");
  // The patch of farm.json lacks this key. Patches replace single keys, not the whole file.
  EXPECT_EQ(XMLManager::GetString("farm_full"), "The field is full.");
}

/// Two features that pick the same key would show each other's texts.
TEST(DeliveredTextsTest, EveryFileIsReadableAndEveryKeyIsWrittenOnce) {
  using nlohmann::json;
  std::map<std::filesystem::path, std::map<std::string, std::string>> fileOfKey;  // by folder
  // A Folders made here has the usual places, so this walks through the real resources.
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Folders().resources / "texts")) {
    if (!entry.is_regular_file()) continue;
    const std::string file = entry.path();
    const bool isTable = entry.path().parent_path().filename() == "tables";
    // A table is asked for by name and so has a set of keys to itself. Other files share one set
    // with their whole folder.
    auto& keys = fileOfKey[isTable ? entry.path() : entry.path().parent_path()];
    std::ifstream text(file);
    const json texts = json::parse(
        text,
        [&](int, json::parse_event_t event, const json& value) {
          // The parser reports each key as it meets it. In the finished object a key written twice
          // would appear only once.
          if (event == json::parse_event_t::key) {
            const auto [first, isNew] = keys.emplace(value.get<std::string>(), file);
            EXPECT_TRUE(isNew) << value << " is in " << first->second << " and in " << file;
          }
          // Keeps the value; false would drop it from the result.
          return true;
        },
        false);
    // Exceptions are switched off above, so unreadable JSON comes back as a discarded value, which
    // is no object.
    ASSERT_TRUE(texts.is_object()) << file;
    for (const auto& [key, value] : texts.items()) EXPECT_TRUE(value.is_string()) << key << " in " << file;
  }
}

TEST_F(TextsTest, BannedWordsAreMaskedCharacterByCharacter) {
  // Windows line ends and an empty line are included: neither may become part of a word or a word
  // of its own.
  folders.Write("resources/word.txt", "bad\r\nbadger\n坏人\n\nger\n");
  // A filter that was not made yet leaves the text as it is.
  EXPECT_EQ(ZAVWorldFilter::CheckPartialValid("filter", "bad"), "bad");
  const CZAVWordFilter* filter = ZAVWorldFilter::CreateAndAddNewFilter("filter", "word.txt");
  // The name decides: the filter that exists is returned and the other file is not used.
  EXPECT_EQ(ZAVWorldFilter::CreateAndAddNewFilter("filter", "other.txt"), filter);
  // Case does not matter, and each character gets one star: six for "BADger", three for the "bad"
  // in "badge", two for 坏人 despite its six bytes.
  const std::map<std::string, std::string> texts{
      {"", ""},
      {"Good day, 好人", "Good day, 好人"},
      {"bad", "***"},
      {"a BADger, badge", "a ******, ***ge"},
      {"你是坏人吗", "你是**吗"},
      {"ba", "ba"},
  };
  for (const auto& [text, sent] : texts) EXPECT_EQ(ZAVWorldFilter::CheckPartialValid("filter", text), sent);
}

TEST(RegexTest, NamesAreTwoToFiveChineseCharacters) {
  // Characters are counted, not bytes: 诸葛兰月儿 is five characters in fifteen bytes and still fits. A
  // Chinese comma is no name character, and the last two entries hold a character whose third byte
  // is missing or wrong.
  const std::map<std::string, bool> names{
      {"兰", false},         {"兰月", true},           {"诸葛兰月儿", true}, {"诸葛兰月儿花", false},
      {"兰月a", false},      {"兰，月", false},        {"Lan Yue", false},   {"", false},
      {"兰\xE6\x9C", false}, {"兰\xE6\x9C\x41", false}};
  for (const auto& [name, isGood] : names)
    EXPECT_EQ(CZAVRegexHelpler::CheckStringIsChinese(name, 2, 5), isGood) << name;
}

}  // namespace
