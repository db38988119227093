/*
 * Writes a small task table, adds three friends and checks what GetTaskProgress makes of a task's
 * number and its progress text. The goal comes from the table, the state from the text or, for
 * friends, from the cache, which is why both are filled before the first call.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/task/YRTaskProgressData.h"
#include "tests/data/OwnTables.h"

namespace {

using TaskProgressTest = OwnTables;

TEST_F(TaskProgressTest, EveryKindOfGoalIsRead) {
  Write("taskdefine", R"([{"id": "1", "donecondition": "A_10"}, {"id": "2", "donecondition": "B_1"},
                          {"id": "3", "donecondition": "Y_5"}, {"id": "4", "donecondition": "b_2"},
                          {"id": "5", "donecondition": "m_7_3"}, {"id": "6", "donecondition": "m_3_9"},
                          {"id": "7", "donecondition": "n_4"}])");
  // Three friends against the goal Y_5 leave 2 to find, with 3 done, although the text of that
  // case says Y_0.
  for (const int id : {1, 2, 3}) {
    FriendInfo person;
    person.role_id = id;
    person.name = std::to_string(id);
    YRCacheManager::GetFriendsAndEnemiesCacheModel().AddFriend(person);
  }

  const struct {
    int task;
    const char* progress;
    // Here value is what is still missing: A_4 against A_10 gives value 4 and done 10 - 4 = 6. A
    // finished goal has value 0 and done 0 too, so done alone cannot tell it from an untouched
    // one.
    int value, target, done;
  } cases[] = {
      {1, "A_4", 4, 10, 6},  {1, "A_0", 0, 10, 0},   {1, "", 10, 10, 0},   // counted
      {2, "B_9", 0, 1, 0},   {2, "", 1, 1, 0},       {2, "T_1", 0, 1, 0},  // reached at once
      {3, "Y_0", 2, 5, 3},   {3, "", 5, 5, 0},                             // friends
      {4, "b_1", 2, 2, 0},                                                 // cards of the team
      {5, "m_5_1", 0, 1, 0}, {5, "", 1, 1, 0},       {5, "m", 1, 1, 0},    // either kind
      {6, "m_3_7", 7, 9, 2}, {6, "m_99_7", 9, 9, 0}, {7, "n_1", 4, 4, 0},  // unknown
      {8, "A_4", 0, 0, 0},
  };
  for (const auto& [task, text, value, target, done] : cases) {
    const TaskProgress progress = YRTaskProgressData::GetTaskProgress({task, text, 1});
    EXPECT_EQ(progress.value, value) << task << text;
    EXPECT_EQ(progress.target, target) << task << text;
    EXPECT_EQ(progress.done, done) << task << text;
  }
}

}  // namespace
