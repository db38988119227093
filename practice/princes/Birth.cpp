/*
 * Leads a child from the wish to the name by way of one record, Children::unborn. Conceive fills
 * it, GiveUpChild and ChangeSex alter it for a price, and NameChild empties it and hands the child
 * to AddChild. Each step that succeeds pushes 3212, so the client sees the record as it is now.
 */
#include "data/config/Items.h"
#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Goods.h"
#include "practice/mall/Shop.h"
#include "practice/princes/Children.h"
#include "practice/States.h"

/// A child is wished for, waited for and named.
namespace Practice {
namespace {

constexpr std::int64_t untilBirth = 120;  // seconds

const States unbornState{StatesFor::Request, {{3212, [](const Children& children) {
                                                 const auto& unborn = children.unborn;
                                                 return Bytes{U8(unborn.isOnTheWay), I32(unborn.due),
                                                              U8(unborn.sex)};
                                               }}}};

void Conceive(Reply& reply) {
  auto& children = reply.World<Children>();
  if (children.unborn.isOnTheWay) return reply.Refuse(oneAtATime);
  if (!children.HasRoom()) return reply.Refuse(enoughChildren);
  // The sex alternates with the number of children: with none or two she expects a 1, with one or
  // three a 0.
  children.unborn = {true, The<Clock>().DateSeconds() + untilBirth,
                     static_cast<std::uint8_t>(children.all.size() % 2 == 0 ? 1 : 0)};
  reply.PushState(3212);
}

/// One that she holds, else one out of the mall.
bool Spend(Reply& reply, int item) {
  // An item in her bag is used up before any money is touched. Callers check everything else
  // first, so a refusal costs nothing.
  if (HeldItems(reply, item) > 0) return TakeItem(reply, item);
  const MallRow& good = ModelManager::GetJsonModel(YRDefine::JSON::mall_item_define)[item];
  return Pay(reply, good.type == 1 ? Coin::Yuanbao : Coin::Silver, PriceForHer(reply, item));
}

void GiveUpChild(Reply& reply) {
  auto& unborn = reply.World<Children>().unborn;
  if (!unborn.isOnTheWay) return reply.Refuse(noLongerThere);
  if (!Spend(reply, 4112)) return;
  unborn.isOnTheWay = false;
  reply.PushState(3212);
}

void ChangeSex(Reply& reply) {
  auto& unborn = reply.World<Children>().unborn;
  // At the very second of due this already refuses while NameChild already accepts, so the two
  // never overlap. GiveUpChild does not look at the time.
  if (!unborn.isOnTheWay || unborn.due <= The<Clock>().DateSeconds()) return reply.Refuse(noLongerThere);
  if (!Spend(reply, 4113)) return;
  unborn.sex = unborn.sex == 1 ? 0 : 1;
  reply.PushState(3212);
}

void NameChild(Reply& reply, std::string_view name) {
  auto& unborn = reply.World<Children>().unborn;
  if (!unborn.isOnTheWay) return reply.Refuse(alreadyDone);
  if (unborn.due > The<Clock>().DateSeconds()) return reply.Refuse(notReadyYet);
  unborn.isOnTheWay = false;
  AddChild(reply, std::string(name), unborn.sex);
  reply.PushState(3212);
}

const Answers birthAnswers{
    {1650, Conceive},    {1651, [](Reply& reply) { reply.PushState(3212); }},
    {1652, GiveUpChild}, {1653, ChangeSex},
    {1655, NameChild},
};

}  // namespace
}  // namespace Practice
