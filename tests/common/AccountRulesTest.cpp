/*
 * Checks the account rules with sample texts: each rule names the fault that it finds, and an
 * empty string means that the text passes. The passport and address samples run through tables,
 * the password rules one by one.
 */
#include <gtest/gtest.h>

#include <utility>

#include "common/AccountRules.h"

namespace {

using namespace AccountRules;  // NOLINT: a test of this alone

TEST(AccountRulesTest, EachFieldHasItsRules) {
  // Five characters are the fewest and fifteen the most: "wen1" has four and fails, and so does
  // the last row with its sixteen.
  const std::pair<std::string_view, std::string_view> passports[] = {
      {"", "passport_is_empty"},
      {"wen1", "passport_len_short"},
      {"wen01", ""},
      {"12345", "passport_format_err"},
      {"lady wen", "passport_format_err"},
      {"lady_wen", "passport_format_err"},
      {"abcdefghijklmno", ""},
      {"abcdefghijklmnop", "passport_len_long"}};
  for (const auto& [text, fault] : passports) EXPECT_EQ(PassportFault(text), fault) << text;

  EXPECT_EQ(PasswordFault("ladywen", "ladywen"), "password_equal_passport");
  EXPECT_EQ(PasswordFault("lady wen", "wen01"), "password_format_err");
  EXPECT_EQ(PasswordFault("123456", "wen01"), "");
  // The last argument decides whether a differing repeat counts at all, so the same pair fails
  // with true and passes with false.
  EXPECT_EQ(RepeatFault("123457", "123456", true), "confirm_pwd_err");
  EXPECT_EQ(RepeatFault("123457", "123456", false), "");

  const std::pair<std::string_view, bool> addresses[] = {
      {"wen@palace.com", true},  {"w.e%n+1@a.b.co", true}, {"wen@palace", false}, {"wen@palace.c", false},
      {"w_n@palace.com", false}, {"@palace.com", false},   {"wen@.com", false},   {"a@b@palace.com", false}};
  for (const auto& [text, good] : addresses) EXPECT_EQ(EmailFault(text).empty(), good) << text;
}

}  // namespace
