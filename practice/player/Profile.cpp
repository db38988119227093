#include "engine/base/Clock.h"
#include "engine/base/Game.h"
#include "practice/Answers.h"
#include "practice/World.h"

/// How others see the player: her name, her words and her titles.
namespace Practice {
namespace {

void ChangeSignature(Reply& reply, std::string_view words) {
  reply.World<Player>().signature = words;
  reply.Add(Text(words));
}

void RenamePlayer(Reply& reply, std::string_view name, std::int16_t item) {
  if (item != 1108) reply.Problem("renamed without the item for it");
  reply.World<Player>().name = name;
  reply.Add(Text(name));
}

const Answers profileAnswers{
    {1010, ChangeSignature},
    {1012, RenamePlayer},
    {1013, [](Reply&, std::string_view /*title, "" for none*/) {}},
    {1014, [](Reply&, std::int16_t /*title, 0 for none*/) {}},
    {1015,
     [](Reply& reply) {
       reply.Add(List32({{Text("Flower of the court"), Text("Lady Wen"), U8(4)}}));
     }},
    {1016,
     [](Reply& reply) {
       reply.Add(List32({{I16(1), I32(The<Clock>().DateSeconds() + 3600)}}));
     }},
    {1017, [](Reply&, std::string_view /*title*/) {}},
    {1018,
     [](Reply& reply, std::int16_t bubble) {
       reply.World<Player>().bubble = bubble;
       reply.Add(I16(bubble));
     }},
};

}  // namespace
}  // namespace Practice
