#pragma once

#include <string>

namespace Practice {

class Reply;

/// The three doors of the selection, from 1: which one a good of the mall opens, 0 for any other good.
int DoorOf(int good);
/// The card that comes through the door for yuanbao, as an award that is still to be given. Cards that she
/// lacks come first. Her free visits are left alone.
std::string Select(Reply& reply, int door);

}  // namespace Practice
