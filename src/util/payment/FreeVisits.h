#pragma once

#include <cstdint>

/// The free visits to the selection, one through each of its three doors, `YRDefine::xuanxiuType`. The first
/// door opens only so often a day.
namespace YRUtils {

/// When the door opens for nothing, in milliseconds of the server's clock; 0 until that is known.
std::int64_t GetFreeVisitTime(int door);
bool IsVisitFree(int door);
/// The good of the mall that opens the door for yuanbao.
int GoodForVisit(int door);
/// Whether the good is a visit that the selection gives for nothing just now.
bool IsFreeInSelection(int good);

int GetFreeVisitsADay();
int GetFreeVisitsLeft();

}  // namespace YRUtils
