/*
 * Maps class names to functions that make their logics, so that layouts can ask for a logic by its
 * name.
 */
#include "framework/LogicClasses.h"

#include <fmt/format.h>

#include <string>
#include <unordered_map>

#include "engine/base/Log.h"
#include "framework/ZAVUILogicExtend.h"

namespace {
std::unordered_map<std::string_view, LogicClasses::Maker>& Makers() {
  // Made at first use, so classes may register during static initialization. The keys are views:
  // the names must outlive the table.
  static std::unordered_map<std::string_view, LogicClasses::Maker> makers;
  return makers;
}
}  // namespace

void LogicClasses::Add(std::string_view name, Maker maker) { Makers().insert_or_assign(name, maker); }

bool LogicClasses::Has(std::string_view name) { return Makers().contains(name); }

std::shared_ptr<ZAVUILogicExtend> LogicClasses::Make(std::string_view name) {
  const auto found = Makers().find(name);
  if (found == Makers().end()) {
    WriteLog(fmt::format("no class is named {}", name));
    return nullptr;
  }
  auto logic = found->second();
  logic->SetClassName(name);
  return logic;
}
