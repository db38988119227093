/*
 * A card's skill is replaced by the one a book names, or by the next step of the present one. Both
 * ways end in Learn, which stores the skill and writes the answer. The item is taken first, and
 * when TakeItem fails the skill stays as it was.
 */
#include "common/Fields.h"
#include "data/config/Cards.h"
#include "data/config/Items.h"
#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/World.h"

/// Skills that cards have won by their rebirth.
namespace Practice {
namespace {

void Learn(Reply& reply, std::int64_t uuid, std::int64_t skill) {
  Card* const card = FindCard(reply, uuid);
  if (!card) return reply.Problem("a skill for a card that she hasn't");
  card->skill = static_cast<std::int16_t>(skill);
  reply.Add(I64(uuid), I16(card->skill));
}

// The book's base holds the id of the skill that it teaches.
void ResetRebornSkill(Reply& reply, std::int64_t card, std::int16_t book) {
  if (!TakeItem(reply, book)) return;
  Learn(
      reply, card,
      YRUtils::ToNumber(ModelManager::GetJsonModel(YRDefine::JSON::item_define).GetItemInfoById(book).base));
}

void RaiseRebornSkill(Reply& reply, std::int64_t uuid) {
  const Card* const card = FindCard(reply, uuid);
  const auto& skills = ModelManager::GetJsonModel(YRDefine::JSON::card_skill);
  const int skill = card ? card->skill : 0;
  const CardSkillRow* const next = skills.CheckIsMaxLV(skill).second;
  if (!next) return reply.Problem("a skill raised that cannot grow");
  // The first field is not read: "D_1004_3" asks for three of item 1004.
  const Fields price{skills[skill].sneed, "_"};
  if (TakeItem(reply, static_cast<int>(price.Number(1)), static_cast<int>(price.Number(2))))
    Learn(reply, uuid, next->id);
}

const Answers rebornSkillAnswers{
    {1138, ResetRebornSkill}, {1139, RaiseRebornSkill}, {1169, ResetRebornSkill}, {1170, RaiseRebornSkill}};

}  // namespace
}  // namespace Practice
