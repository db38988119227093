#pragma once

#include "util/ui/cards/SmallCard.h"

namespace YRUIUtils {

/// Somebody of the trade with servants, from any of its records. Not all of them know the gender.
template <class Person>
void ShowServant(CZAVNode& smallCard, const Person& person) {
  ShownPlayer shown{.name = person.roleName,
                    .headInfo = person.headInfo,
                    .roleId = person.roleID,
                    .campId = person.group,
                    .level = person.roleLevel};
  if constexpr (requires { person.roleSex; }) shown.gender = person.roleSex;
  ShowPlayer(smallCard, shown);
  SetVipThingFrameInNodeSmallCard(smallCard, person.vipLevel);
}

}  // namespace YRUIUtils
