#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/Goods.h"

/// The game server's part in the operator's activities.
namespace Practice {
namespace {

struct LastRest {
  std::int64_t time = 0;
};

void TellLastRest(Reply& reply, std::int32_t activity) {
  reply.Add(I32(activity), I32(reply.World<LastRest>().time));
}

void TakeRest(Reply& reply, std::int32_t activity) {
  reply.World<LastRest>().time = The<Clock>().DateSeconds();
  TellLastRest(reply, activity);
}

const Answers activityAnswers{
    {1111,
     [](Reply& reply) {
       reply.Add(List32({I32(100), I32(119)}));
     }},
    {1114,
     [](Reply& reply, std::int32_t activity, std::int32_t entry) {
       reply.Add(I32(activity), I32(entry), I32(10), I32(1), Given(reply, "D_1004_1"));
     }},
    {1117, TakeRest},
    {1118, TellLastRest},
    {1126, [](Reply&, std::int32_t /*activity*/) {}},
    {1620, [](Reply&) {}},
};

}  // namespace
}  // namespace Practice
