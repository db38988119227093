#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// How others see the player: her name, her words and her chat bubble.
namespace Practice {
namespace {

void ChangeSignature(Reply& reply, std::string_view words) {
  reply.World<Player>().signature = words;
  reply.Add(Text(words));
}

void RenamePlayer(Reply& reply, std::string_view name, std::int16_t item) {
  if (item != 1108) reply.Problem("renamed without the item for it");
  if (HeldItems(reply, item) > 0) TakeItem(reply, item);
  reply.World<Player>().name = name;
  reply.Add(Text(name));
}

const Answers profileAnswers{
    {1010, ChangeSignature},
    {1012, RenamePlayer},
    {1018,
     [](Reply& reply, std::int16_t bubble) {
       reply.World<Player>().bubble = bubble;
       reply.Add(I16(bubble));
     }},
};

}  // namespace
}  // namespace Practice
