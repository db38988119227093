#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "practice/Answers.h"

/// The player's children: what they can do, own and learn, and the one who is on the way. She begins with a
/// little boy from the orphanage.
namespace Practice {

struct RoyalChild {
  struct Attire {
    std::int16_t id;
    std::int64_t until = 0;  // in server seconds, 0 for ever
    bool isWorn = false;
    bool IsHis() const;  // still
  };
  struct Course {
    std::uint8_t level = 1;
    std::int16_t lessons = 0;  // on this level
  };
  struct Lesson {
    std::uint8_t course, level;
    std::int64_t end;  // in server seconds
  };

  std::int64_t id = 0;  // a newer one has a higher one
  std::string name;
  std::uint8_t sex = 1;  // 0 for a girl
  std::int16_t level = 1;
  std::int32_t exp = 0;
  std::int32_t fullness = 60, cleanliness = 60, health = 60;
  std::int32_t likesFather = 20, likesMother = 20;
  std::array<std::int32_t, 9> skills{};  // from martial arts to painting
  std::vector<Attire> attires;
  std::map<int, Course> courses;
  std::vector<Lesson> lessons;  // the first one is in progress

  // With what he has learnt and what he wears; the higher end of each.
  std::int32_t Attack() const;
  std::int32_t Defence() const;
  Attire* FindAttire(int attire);
};

struct Children {
  static constexpr int most = 3;

  std::vector<RoyalChild> all;
  struct {
    bool isOnTheWay = false;  // until it has a name
    std::int64_t due = 0;     // in server seconds
    std::uint8_t sex = 0;
  } unborn;

  Children();
  RoyalChild* Find(std::int64_t id);
  /// The one on the way has its place.
  bool HasRoom() const { return static_cast<int>(all.size()) + unborn.isOnTheWay < most; }
};

/// Born or adopted; the client is told. Without room the request is refused.
RoyalChild* AddChild(Reply& reply, std::string name, std::uint8_t sex, std::int16_t level = 1);

/// The request is refused for a child that she doesn't have.
RoyalChild* ChildOf(Reply& reply, std::int64_t id);
/// Tells the client of his changed values: level, experience, care, good feeling or skills. Values above
/// their limit are cut off, and a full measure of experience makes the next level.
void ShowChild(Reply& reply, RoyalChild& child);
/// He wears something else, which changes his strength too.
void ShowAttires(Reply& reply, RoyalChild& child);
/// What has run out is taken off, and he puts on what else he has for that place. True when anything had.
bool TakeOffWhatHasRunOut(RoyalChild& child);
/// He gets it for that many days, or keeps it for that many more.
void KeepAttire(RoyalChild& child, std::int16_t attire, int days);

}  // namespace Practice
