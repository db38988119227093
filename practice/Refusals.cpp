#include "practice/Refusals.h"

#include "platform/texts/XMLManager.h"
#include "practice/Answers.h"

namespace Practice {
namespace {

/// The player reads a bare number otherwise.
const Consequence refusalsHaveWords{[](Reply& reply) {
  const std::string code = std::to_string(reply.errorCode);
  if (reply.errorCode != 0 && XMLManager::GetString("s_" + code, "ServiceCode").empty())
    reply.Problem("the refusal " + code + " has no text");
}};

}  // namespace
}  // namespace Practice
