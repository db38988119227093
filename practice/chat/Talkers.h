#pragma once

#include <string_view>

#include "practice/friends/People.h"
#include "practice/World.h"

/// Who is at court to talk with.
namespace Practice {

/// What a line tells of its speaker and of its hearer.
struct Talker {
  std::string_view name, head;
  std::uint8_t gender, vipLevel, officerRank, camp;
  std::int32_t roleId, charm;
  std::int16_t bubble;
  std::string_view title = "", specialTitle = "";
};
Talker AsTalker(const Person& person);
Talker AsTalker(const Player& player);

/// The fields of a line that tell of its speaker and, in a whisper, of its hearer.
Bytes Speaker(const Talker& talker);
Bytes Hearer(const Talker& talker);

/// What somebody says next, and to whom a whisper is answered how.
struct Saying {
  std::string_view speaker, line;
};
Saying NextSaying(std::size_t turn);
std::string_view NextAnswer(std::size_t turn);

}  // namespace Practice
