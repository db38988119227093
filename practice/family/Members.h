#pragma once

#include <string_view>

#include "practice/family/House.h"
#include "practice/friends/People.h"
#include "practice/World.h"

namespace Practice {

/// How the house knows her whom the client names.
inline std::string_view MemberName(Reply& reply, std::string_view name) {
  return name == reply.World<Player>().name ? std::string_view() : name;
}

/// She speaks for the family at court for a week.
void MakeDelegate(Reply& reply, Member& member);

}  // namespace Practice
