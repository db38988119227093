#include "practice/Answers.h"
#include "practice/States.h"

/// The main line of tasks.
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
                        }};

}  // namespace
}  // namespace Practice
