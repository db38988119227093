/*
 * Answers three requests about what a child wears. Dress and Renew first collect the prices in a
 * Bill, then pay it, then let KeepAttire lengthen the time and ShowAttires tell the client. The
 * wardrobe isn't touched before the payment has gone through, so a refusal leaves it as it was.
 */
#include <algorithm>

#include "common/Fields.h"
#include "data/config/Princes.h"
#include "practice/Goods.h"
#include "practice/princes/Children.h"
#include "practice/World.h"

/// The children's wardrobes.
namespace Practice {
namespace {

struct Bill {
  std::int64_t yuanbao = 0, silver = 0;
};

int PlaceOf(int attire) {
  const auto* const row =
      ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion).GetItemInfoByID(attire);
  return row ? row->ntype : 0;
}

/// False for an attire or a time that nobody sells: "<days>#<price>" joined by ",".
bool AddTo(Bill& bill, const RoyalChild& child, int attire, int days, int vipLevel) {
  constexpr int forSilver = 2;
  const auto* const row =
      ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion).GetItemInfoByIDAndSex(attire, child.sex);
  if (!row) return false;
  // With "7#100,30#300", 30 days add 300 and 10 days are refused. A piece that is free for the VIP
  // level still needs an offer with these days, but adds nothing.
  for (const std::string_view offer : Fields{row->sprice, ","}) {
    const Fields parts{offer, "#"};
    if (parts.Number(0) != days) continue;
    if (!row->IsFreeFor(vipLevel))
      (row->npricetype == forSilver ? bill.silver : bill.yuanbao) += parts.Number(1);
    return true;
  }
  return false;
}

bool PayBill(Reply& reply, const Bill& bill) {
  // The yuanbao are checked before the silver is taken, so that a lack of yuanbao can't leave the
  // silver spent.
  return CanPay(reply, Coin::Yuanbao, bill.yuanbao) &&
         (bill.silver == 0 || Pay(reply, Coin::Silver, bill.silver)) &&
         (bill.yuanbao == 0 || Pay(reply, Coin::Yuanbao, bill.yuanbao));
}

/// He wears these, each in place of what he wore there. Those with days are bought before.
void Dress(Reply& reply, std::int64_t prince, std::uint8_t count, ZAVByteArray& request) {
  struct Order {
    std::int16_t attire, days;
  };
  // All pairs are read and checked before the first one takes effect, so one bad pair refuses the
  // whole outfit.
  std::vector<Order> orders;
  for (; count > 0; --count) {
    const std::int16_t attire = request.GetShort();
    orders.push_back({attire, request.GetShort()});
  }
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  Bill bill;
  for (const auto& [attire, days] : orders) {
    const RoyalChild::Attire* const owned = child->FindAttire(attire);
    const bool canWear = days == 0 ? owned && owned->IsHis()
                                   : AddTo(bill, *child, attire, days, reply.World<Player>().vipLevel);
    if (!canWear) return reply.Refuse(noLongerThere);
  }
  if (!PayBill(reply, bill)) return;
  for (const auto& [attire, days] : orders) {
    // Comes first, so that a new piece is already in attires when the loop below marks it. Of two
    // orders for one place the later one stays on.
    if (days > 0) KeepAttire(*child, attire, days);
    for (RoyalChild::Attire& other : child->attires)
      if (PlaceOf(other.id) == PlaceOf(attire)) other.isWorn = other.id == attire;
  }
  ShowAttires(reply, *child);
}

/// Only a new one comes with her VIP level.
void Renew(Reply& reply, std::int64_t prince, std::int16_t attire, std::int16_t days) {
  constexpr int none = -1;
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  Bill bill;
  if (!child->FindAttire(attire) || !AddTo(bill, *child, attire, days, none))
    return reply.Refuse(noLongerThere);
  if (!PayBill(reply, bill)) return;
  KeepAttire(*child, attire, days);
  ShowAttires(reply, *child);
  reply.Add(I16(attire), I32(child->FindAttire(attire)->until));
}

void ShowWardrobe(Reply& reply, std::int64_t prince, std::uint8_t /*always 0*/) {
  RoyalChild* const child = ChildOf(reply, prince);
  if (!child) return;
  if (TakeOffWhatHasRunOut(*child)) ShowAttires(reply, *child);
  const auto& fashion = ModelManager::GetJsonModel(YRDefine::JSON::tzarevichFashion);
  std::vector<Bytes> rows;
  // Pieces that have run out are listed too, with their old time; Renew accepts them, as
  // FindAttire doesn't look at the time.
  for (const RoyalChild::Attire& attire : child->attires)
    if (const PrinceFashionRow* const row = fashion.GetItemInfoByID(attire.id))
      rows.push_back({U8(row->ntype), I16(attire.id), I32(attire.until), U8(attire.isWorn)});
  reply.Add(I64(prince), List8(rows));
}

const Answers wardrobeAnswers{{1659, Renew}, {1660, Dress}, {1662, ShowWardrobe}};

}  // namespace
}  // namespace Practice
