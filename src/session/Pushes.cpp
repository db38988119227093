/*
 * Collects the lists into one table by message id. Function-local statics make it exist whichever
 * list is constructed first; of two entries with one id, the first registered stays.
 */
#include "session/Pushes.h"

namespace YRServerBridge {
namespace {

std::map<int, Push>& PushTable() {
  static std::map<int, Push> table;
  return table;
}

std::vector<int>& TwiceListed() {
  static std::vector<int> ids;
  return ids;
}

}  // namespace

Pushes::Pushes(std::initializer_list<Push> list) {
  for (const Push& push : list)
    if (!PushTable().emplace(push.id, push).second) TwiceListed().push_back(push.id);
}

const std::vector<int>& Pushes::ListedTwice() { return TwiceListed(); }

const std::map<int, Push>& Pushes::All() { return PushTable(); }

}  // namespace YRServerBridge
