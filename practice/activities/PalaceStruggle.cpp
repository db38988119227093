#include "practice/Answers.h"
#include "practice/Goods.h"

/// The two contests for points in the palace, and where the prizes of a holiday go.
namespace Practice {
namespace {

void ShowStruggle(Reply& reply) { reply.Add(I16(3), I32(450), Text("100")); }

/// The reward of a step, or of the rank for -1.
void RewardStruggle(Reply& reply, std::int32_t step) {
  reply.Add(Given(reply, "A_500"), Text("100," + std::to_string(step)));
}

const Answers struggleAnswers{
    {1520, ShowStruggle}, {1521, RewardStruggle}, {1522, ShowStruggle}, {1523, RewardStruggle}};

struct PrizeAddress {
  std::string name = "Lan Yue", address = "Third courtyard", phone = "13800000000", messenger = "10001";
};

void KeepPrizeAddress(Reply& reply, std::int32_t activity, std::string_view name, std::string_view address,
                      std::string_view phone, std::string_view messenger) {
  reply.World<PrizeAddress>() = {std::string(name), std::string(address), std::string(phone),
                                 std::string(messenger)};
  reply.Add(I32(activity));
}

void ShowPrizeAddress(Reply& reply, std::int32_t activity) {
  const auto& kept = reply.World<PrizeAddress>();
  reply.Add(I32(activity), Text(kept.name), Text(kept.address), Text(kept.phone), Text(kept.messenger));
}

const Answers prizeAddressAnswers{{1700, KeepPrizeAddress}, {1704, ShowPrizeAddress}};

}  // namespace
}  // namespace Practice
