#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// Every receipt of the app store is good, and so is every wish for a gift.
namespace Practice {
namespace {

void TakeReceipt(Reply& reply, std::uint8_t /*kind*/, std::string_view /*product*/, std::int32_t /*quantity*/,
                 std::string_view transaction, std::string_view /*receipt*/, std::string_view /*device*/,
                 std::string_view /*MAC*/, std::string_view /*model*/, std::string_view /*channel*/,
                 std::string_view /*country*/) {
  reply.Add(Text(transaction));
}

const Answers paymentAnswers{
    {1050,
     [](Reply& reply) {
       reply.World<Player>().firstRecharge = -1;
       reply.Add(Given(reply, "D_1004_5,A_20000"));
     }},
    {1231,
     [](Reply& reply, std::int16_t pack) { reply.Add(Given(reply, "D_" + std::to_string(pack) + "_1")); }},
    {1232, [](Reply&) {}},
    {1301, TakeReceipt},
};

}  // namespace
}  // namespace Practice
