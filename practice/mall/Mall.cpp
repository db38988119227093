#include <fmt/format.h>

#include "data/config/Items.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/items/Boxes.h"

namespace Practice {
namespace {

void Buy(Reply& reply, std::int16_t good, std::int32_t count) {
  const MallRow& row = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[good];
  constexpr int yuanbao = 1;
  const std::int64_t price = row.rebate > 0 ? row.rebate : row.price;
  if (!Pay(reply, row.type == yuanbao ? Coin::Yuanbao : Coin::Silver, price * count)) return;
  // What holds cards is opened at once.
  const bool holdsCards = ModelManager::GetJsonModel(YRDefine::JSON::item_define)[good].hlimit > 0;
  if (!holdsCards) return reply.Add(Given(reply, fmt::format("D_{}_{}", good, count)));
  std::string contents(ContentsOf(good));
  for (int i = 1; i < count; ++i) contents += fmt::format(",{}", ContentsOf(good));
  reply.Add(Given(reply, contents));
}

const Answers mallAnswers{
    {1161, Buy},
    {1162, Buy},
    {1164,
     [](Reply& reply) {
       reply.Add(List32({{I16(2023), I16(1), I32(0)}}));
     }},  // bought, and when
    {1165,
     [](Reply& reply) {
       reply.Add(List32({{Text("2015_1"), I32(240)}}));
     }},
};

}  // namespace
}  // namespace Practice
