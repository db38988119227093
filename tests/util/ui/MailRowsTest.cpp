/*
 * Checks the one-line text of a mail in the list, for mails from friends and from the palace. A
 * palace mail names a message of the table and brings the values for its gaps; a friend's mail is
 * shown as written, after the sender's name. The fixture writes its own table, so the expected
 * sentences do not depend on the game's.
 */
#include "util/ui/rows/MailRows.h"

#include "common/Markup.h"
#include "tests/data/OwnTables.h"

namespace {

// Joins the runs, as a mail's text may be split wherever its style changes.
std::string TextOf(const RichText& text) {
  std::string all;
  for (const RichText::Run& run : text.runs) all += run.text;
  return all;
}

}  // namespace

struct MailRowsTest : OwnTables {
  MailRowsTest() {
    // The gaps are filled in order, whatever their numbers: {5} takes the second value, and
    // "{0}{0}" with a and b gives "ab".
    Write("system_message", R"([{"id": 7, "content": "Somebody at court silenced {0} and took {5}."},
                                {"id": 8, "content": "{0}{0}"}])");
  }
};

TEST_F(MailRowsTest, WhatAMailSays) {
  // A friend's mail ends at its first line break or at 40 characters: 5 for "Bao: ", 33 of the
  // text and 2 for the ending. A value that itself reads "{0}" is not filled again, and a number
  // that the table lacks, such as 99, gives an empty text.
  const struct {
    std::uint8_t box, kind;
    bool read;
    const char *sender, *content, *shown;
  } mails[]{
      {1, 0, false, "", "Tea #1 is ready#", "Tea #1 is ready#"},
      {3, 0, false, "Bao", "<b>Hi</b>", "Bao: ＜b＞Hi＜/b＞"},
      {3, 0, false, "Bao", "First.\nThen.", "Bao: First. …"},
      {3, 0, false, "Bao", "一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十",
       "Bao: 一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十一二三 …"},
      {3, 0, false, "Bao", "8#0#Wen", "Bao: 8#0#Wen"},  // a friend cannot write in the palace's name
      {3, 22, false, "Bao", "8#0#Wen", "Bao: 8#0#Wen"},
      {3, 2, false, "Bao", "8##Wen", "Bao: 8##Wen"},
      {1, 2, false, "", "8##Bao", "Bao"},  // who wants to be a friend
      {2, 5, false, "", "8#0#a#b", "ab"},
      {2, 5, false, "", "8#0#a|b#{0}", "a|b{0}"},
      {2, 5, false, "", "99#0#a", ""},
      // Who it was stays hidden until the mail is read, in the kinds above 2 only.
      {1, 22, false, "", "7#0#Wen|*#3|1|*#Bao#1004", "Somebody at court silenced Bao and took Lotus Dew."},
      {1, 22, true, "", "7#0#3|1|*#Wen|*#Bao#1004",
       "【Clerk of the Granary】Wen silenced Bao and took Lotus Dew."},
      {1, 1, true, "", "7#0#Bao|*#1004", "Somebody at court silenced Bao and took Lotus Dew."}};
  for (const auto& one : mails) {
    const YRBridge::MailRecord mail{1, one.read, 0, one.sender, one.content, one.box, one.kind, 0, ""};
    EXPECT_EQ(TextOf(YRUIUtils::GetMailText(mail, mailTextInList)), one.shown) << one.content;
  }
}
