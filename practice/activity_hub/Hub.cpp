#include "practice/activity_hub/Sales.h"
#include "practice/Answers.h"

/// The activities that the operator has put into the hub, beside the doors that are always there.
namespace Practice {
namespace {

void ListHub(Reply& reply) {
  auto& sales = reply.World<Sales>();
  if (The<Clock>().DateSeconds() >= sales.end) sales = {};  // the next ones follow at once
  const auto entry = [&sales](int order, int id, int type) {
    return Bytes{I32(order), I32(id), U8(type), Text("1"), I32(sales.start), I32(sales.end)};
  };
  reply.Add(I32(0), List8({entry(2, timeLimitSale, 21), entry(3, flashSale, 22)}));
}

const Answers hubAnswers{{1590, ListHub}};

}  // namespace
}  // namespace Practice
