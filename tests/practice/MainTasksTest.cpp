/*
 * Proves that the practice server counts each kind of condition in a fixed list, and then each
 * kind that the rows of the task table really use.
 */
#include "common/Fields.h"
#include "data/config/Tasks.h"
#include "practice/task/Deeds.h"
#include "tests/GameTest.h"

namespace {

using MainTasksTest = GameTest;

/// A task that nobody counts would be the last one for ever.
TEST_F(MainTasksTest, EveryKindOfConditionIsCounted) {
  std::string missing;
  for (char letter = 'A'; letter <= 'z'; ++letter)
    if (std::isalpha(letter) && letter != 'n' && letter != 'm' && !Practice::IsCounted({&letter, 1}))
      missing += letter;
  for (int kind = 1; kind <= 14; ++kind)
    if (!Practice::IsCounted("m_" + std::to_string(kind))) missing += std::to_string(kind);
  EXPECT_EQ(missing, "");

  // What follows the last underscore is cut off, so "m_3_10" would be looked up as "m_3". A
  // condition without an underscore stays whole.
  for (const TaskDefineRow& task : ModelManager::GetJsonModel(YRDefine::JSON::taskdefine).Rows())
    EXPECT_TRUE(Practice::IsCounted(task.donecondition.substr(0, task.donecondition.rfind('_'))))
        << task.name;
}

}  // namespace
