#include "session/Pushes.h"

namespace YRServerBridge {
namespace {

std::map<int, Push>& PushTable() {
  static std::map<int, Push> table;
  return table;
}

}  // namespace

Pushes::Pushes(std::initializer_list<Push> list) {
  for (const Push& push : list) PushTable().emplace(push.id, push);
}

const std::map<int, Push>& Pushes::All() { return PushTable(); }

}  // namespace YRServerBridge
