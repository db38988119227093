#include "practice/Answers.h"
#include "practice/States.h"

/// The main line of tasks, and the tributes of the day.
namespace Practice {
namespace {

struct MainTask {
  int id = 1001;
  std::string progress = "A_1";
  int state = 1;  // it runs
};

const Answers taskAnswers{
    {1094, [](Reply& reply, std::int32_t /*task*/) { reply.Withhold(); }},
};

const States taskStates{StatesFor::Request,
                        {
                            {3052,
                             [](const MainTask& task) {
                               return List32({{I32(task.id), Text(task.progress), U8(task.state)}});
                             }},
                            {3046,
                             [](const MainTask&) {
                               return List32({{U8(1), I32(1), Text(""), U8(1), U8(1)},
                                              {U8(2), I32(4), Text("K_2"), U8(1), U8(2)}});
                             }},
                        }};

}  // namespace
}  // namespace Practice
