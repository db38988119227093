#include "practice/Answers.h"
#include "practice/Goods.h"
#include "practice/States.h"
#include "practice/World.h"

/// Fights that the player asks for again from the result, and why she lost the last one.
namespace Practice {
namespace {

/// The first rival doesn't have the piece with her, the next one does.
struct Snatches {
  int count = 0;
};

void Snatch(Reply& reply, std::string_view /*rival*/, std::int16_t piece) {
  constexpr int taken = 1, missed = 2;
  const bool hasPiece = ++reply.World<Snatches>().count % 2 == 0;
  if (hasPiece) Given(reply, fmt::format("D_{}_1", piece));
  reply.Add(U8(hasPiece ? taken : missed), I64(506));
}

const Answers rematchAnswers{{1182, Snatch}};

/// Seven numbers for the player, then seven for the other side.
const States comparison{StatesFor::Login, {{3057, [](Player& player) {
                                              return Bytes{I32(20 * player.level),
                                                           I32(300),
                                                           I32(140),
                                                           I32(80),
                                                           I32(0),
                                                           I32(120),
                                                           I32(40),
                                                           I32(520),
                                                           I32(460),
                                                           I32(90),
                                                           I32(210),
                                                           I32(0),
                                                           I32(90),
                                                           I32(60)};
                                            }}}};

}  // namespace
}  // namespace Practice
