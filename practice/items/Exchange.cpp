#include <fmt/format.h>

#include <map>

#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Exchanges.h"
#include "practice/Answers.h"
#include "practice/family/House.h"
#include "practice/family/War.h"
#include "practice/Goods.h"

namespace Practice {
namespace {

/// The first card that a drop such as "1_4" may bring: the kind and the stars. Kinds from 6 are camps.
std::string CardOf(std::string_view drop) {
  const Fields fields{drop, "_"};
  const auto find = [&](const auto& table, std::int64_t type) -> std::string {
    for (const CardRow& card : table)
      if (card.quality == fields.Number(1) && card.type == type && card.lvshow.empty())
        return fmt::format("C_{}_{}_1", card.cid, type);
    return "A_1000";
  };
  const std::int64_t kind = fields.Number(0);
  if (kind >= 2 && kind <= 5)
    return find(ModelManager::GetJsonModel(YRDefine::JSON::card_equipment_define), kind);
  return find(ModelManager::GetJsonModel(YRDefine::JSON::card_define), 1);
}

/// How often the player has taken each offer.
struct TakenOffers {
  std::map<int, int> times;
};

/// A letter and a number where it is not for ever; other limits are told in words.
bool IsUsedUp(const ExchangeRow& offer, int taken) {
  const std::string_view limit = offer.limit;
  const bool isCounted = limit.size() > 1 && limit[1] >= '0' && limit[1] <= '9';
  return isCounted && taken > YRUtils::ToNumber(limit.substr(1));
}

void TellTaken(Reply& reply, std::uint8_t shop) {
  std::vector<Bytes> rows;
  for (const auto& [offer, times] : reply.World<TakenOffers>().times)
    if (ModelManager::GetJsonModel(YRDefine::JSON::exchange)[offer].type == shop)
      rows.push_back({I16(offer), I16(times)});
  reply.Add(List8(rows));
}

/// Fragments and tokens are taken; points are the features' own.
void Exchange(Reply& reply, std::int16_t offer, std::uint8_t /*shop*/, std::int32_t count) {
  const ExchangeRow& row = ModelManager::GetJsonModel(YRDefine::JSON::exchange)[offer];
  const Fields price{row.material, "_"}, gain{row.output, "_"};
  if (row.id == 0 || count <= 0) return reply.Problem("an exchange that nobody offers");
  int& taken = reply.World<TakenOffers>().times[offer];
  if (IsUsedUp(row, taken + count)) return reply.Refuse(noneLeft);
  if (price[0] == "D" &&
      !TakeItem(reply, static_cast<int>(price.Number(1)), static_cast<int>(price.Number(2)) * count))
    return;
  if (price[0] == "e" && !PayWarValue(reply, price.Number(1) * count)) return;
  if (price[0] == "M" && !Pay(reply, Coin::ArenaTokens, price.Number(1) * count)) return;
  if (price[0] == "K" && !PayContribution(reply, static_cast<std::int32_t>(price.Number(1) * count))) return;
  taken += count;
  std::string awards;
  for (int i = 0; i < count; ++i) {
    if (i > 0) awards += ',';
    awards += gain[0] == "Y"
                  ? CardOf(ModelManager::GetJsonModel(YRDefine::JSON::drop).GetDropItemById(gain[1]).drop)
                  : row.output;
  }
  reply.Add(I16(offer), Given(reply, awards));
}

const Answers exchangeAnswers{{1233, TellTaken}, {1235, Exchange}};

}  // namespace
}  // namespace Practice
