/*
 * Describes the battle's large animations and plays them on the stage at a given place. A slot
 * leads to a file name and size in animationFiles, and the same names head the first six entries
 * of battleEffects, which list the layers of light, smoke and petals. ShowSwfEffect makes the node
 * for a slot when it is first wanted, keeps it in nodes, and afterwards only moves and restarts
 * it. The stage is held by reference and has to outlive the object.
 */
#include "module/battle/FightEffects.h"

#include <fmt/format.h>

#include "engine/nodes/AddNode.h"
#include "engine/nodes/Effects.h"
#include "module/battle/FightStage.h"

namespace {

// One animation as ShowSwfEffect needs it: the file name without folder or ending, and the size
// set before the file is opened.
struct AnimationFile {
  std::string_view name;
  Size size;
};
// Indexed directly by FightEffects::Slot, so the order must be that of the enum: SkillUp is 3 and
// gives effect_reborn_skill_add at 400 by 400. A new slot needs a row here, a value in the enum
// and a larger nodes array.
constexpr std::array<AnimationFile, 6> animationFiles{{{"effect_collision", {700, 700}},
                                                       {"effect_combo_skill", {400, 500}},
                                                       {"effect_dead", {400, 400}},
                                                       {"effect_reborn_skill_add", {400, 400}},
                                                       {"effect_reborn_skill_minus", {400, 400}},
                                                       {"effect_partner", {640, 960}}}};

// These are constexpr, so they already have their values when battleEffects is built at program
// start.
constexpr Colour gold{255, 206, 96}, amber{255, 150, 60}, ember{255, 96, 48}, rose{255, 150, 170},
    jade{150, 255, 200}, frost{140, 190, 255}, violet{170, 120, 255};
// Petal and heart are picture files given by path, while the other layers name theirs by a bare
// word such as "glow" or "ring".
constexpr std::string_view petal = "MIRELOT_M_RES/image/figth_ani/petal.png",
                           heart = "MIRELOT_M_RES/image/figth_ani/heart.png";

// Each entry has a name, a length and its layers. The names must match those in animationFiles
// letter for letter, since nothing else links the two tables. The layers of one entry overlap in
// time: in effect_dead the slash runs from 0 to 0.25, and the petals set out at 0.08, before it is
// over. The last two entries, battle_petals and battle_fireflies, have no slot, so ShowSwfEffect
// does not reach them.
const Effects battleEffects{
    // Two cards meet.
    {"effect_collision",
     0.9,
     {{.picture = "glow", .time = {0, 0.5}, .size = {240, 560}, .colour = amber},
      {.picture = "burst", .time = {0, 0.3}, .size = {60, 400}, .turn = 30, .colour = {255, 244, 214}},
      {.picture = "ring", .time = {0.05, 0.7}, .size = {60, 620}, .colour = gold},
      {.picture = "ring", .time = {0.2, 0.9}, .size = {40, 480}, .colour = ember},
      {.picture = "trail",
       .copies = 16,
       .time = {0, 0.6},
       .size = {130, 30},
       .way = {60, 330},
       .colour = gold,
       .scatters = true},
      {.picture = "spark",
       .copies = 18,
       .time = {0.1, 1},
       .size = {34, 6},
       .way = {40, 320},
       .rise = -60,
       .turn = 180,
       .colour = {255, 238, 190},
       .scatters = true}}},
    // The cards of a combination help each other.
    {"effect_combo_skill",
     0.9,
     {{.picture = "beam", .time = {0, 0.8}, .size = {110, 190}, .rise = 70, .colour = gold},
      {.picture = "ring", .time = {0, 0.6}, .size = {320, 90}, .colour = {255, 236, 180}},
      {.picture = "ring", .time = {0.3, 0.9}, .size = {110, 330}, .colour = gold},
      {.picture = "spark",
       .copies = 14,
       .time = {0.1, 1},
       .size = {28, 8},
       .way = {150, 70},
       .rise = 170,
       .turn = 120,
       .colour = gold,
       .scatters = true}}},
    // The card that has lost falls apart in petals.
    {"effect_dead",
     1.3,
     {{.picture = "slash", .time = {0, 0.25}, .size = {200, 400}, .colour = {255, 240, 240}},
      {.picture = "smoke",
       .copies = 5,
       .time = {0.1, 0.8},
       .size = {90, 190},
       .way = {10, 70},
       .rise = 40,
       .colour = {70, 40, 60, 150},
       .adds = false},
      {.picture = petal,
       .copies = 26,
       .time = {0.08, 1},
       .size = {26, 16},
       .way = {10, 190},
       .rise = -120,
       .turn = 420,
       .adds = false,
       .scatters = true}}},
    // A skill of rebirth lifts its card, or weighs on another.
    {"effect_reborn_skill_add",
     0.8,
     {{.picture = "glow", .time = {0, 0.6}, .size = {160, 360}, .colour = {190, 120, 40}},
      {.picture = "beam", .copies = 1, .time = {0.1, 1}, .size = {60, 120}, .rise = 110, .colour = jade},
      {.picture = "ring", .time = {0, 0.8}, .size = {80, 380}, .colour = gold},
      {.picture = "spark",
       .copies = 12,
       .time = {0.1, 1},
       .size = {26, 8},
       .way = {30, 150},
       .rise = 120,
       .turn = 90,
       .colour = jade,
       .scatters = true}}},
    {"effect_reborn_skill_minus",
     0.8,
     {{.picture = "smoke",
       .copies = 6,
       .time = {0, 1},
       .size = {80, 170},
       .way = {110, 20},
       .rise = -60,
       .colour = {60, 30, 110, 190},
       .adds = false},
      {.picture = "ring", .time = {0, 0.7}, .size = {400, 70}, .colour = violet},
      {.picture = "trail",
       .copies = 10,
       .time = {0.1, 0.9},
       .size = {110, 30},
       .way = {210, 40},
       .colour = frost,
       .scatters = true}}},
    // The partner comes to help.
    {"effect_partner",
     1.7,
     {{.picture = "glow", .time = {0, 0.8}, .size = {200, 620}, .colour = {190, 60, 90}},
      {.picture = heart,
       .copies = 18,
       .time = {0, 1},
       .size = {22, 52},
       .way = {40, 330},
       .rise = 120,
       .adds = false,
       .scatters = true},
      {.picture = petal,
       .copies = 24,
       .time = {0.05, 1},
       .size = {20, 26},
       .way = {60, 420},
       .rise = -80,
       .turn = 360,
       .adds = false,
       .scatters = true},
      {.picture = "spark",
       .copies = 12,
       .time = {0.2, 1},
       .size = {12, 34},
       .way = {80, 300},
       .turn = 90,
       .colour = rose,
       .scatters = true}}},
    // What is always in the air: petals above, fireflies over the pond.
    {"battle_petals",
     9,
     {{.picture = petal,
       .copies = 9,
       .size = {18, 14},
       .way = {60, 260},
       .rise = -220,
       .turn = 500,
       .colour = {255, 255, 255, 200},
       .adds = false,
       .scatters = true}}},
    {"battle_fireflies",
     6,
     {{.picture = "glow",
       .copies = 11,
       .size = {10, 22},
       .way = {70, 210},
       .rise = 60,
       .colour = {220, 255, 150},
       .scatters = true}}},
};

}  // namespace

// Different slots can play side by side, as each has its own node. Asking for the same slot again
// while it plays takes that node away to the new place, so one kind of effect is seen in one place
// at a time.
void FightEffects::ShowSwfEffect(Slot slot, Point place) {
  // A reference, so that the assignment below fills the array itself and the next call finds the
  // node.
  std::shared_ptr<CZAVSWFNode>& node = nodes[slot];
  if (!node) {
    const AnimationFile& file = animationFiles[slot];
    auto animation = std::make_shared<CZAVSWFNode>();
    animation->SetSize(file.size.width, file.size.height);
    // When the file cannot be opened, the slot is left empty: nothing is shown, the battle goes
    // on, and the next call for this slot tries again.
    if (!animation->InitWithSWFRelativePath(
            fmt::format("MIRELOT_M_RES/image/figth_ani/swf/{}.swf", file.name), false))
      return;
    // The node joins the stage only once its file is open, at effectOrder, and then stays there
    // for later calls.
    node = AddCentred(stage, std::move(animation), place, FightStage::effectOrder);
  }
  // Needed for a node kept from an earlier call, which still stands where it last played.
  node->SetPosition(place);
  node->Play();
}
