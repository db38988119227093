/*
 * Turns a picture's path into the kind and size of a drawing that can stand in for it. The rules
 * sit in one static table, and LookOfStandIn walks it from the top, stopping at the first rule
 * with a part that occurs somewhere in the path. So the order of the table is part of its meaning:
 * "frame_atk_name" must come before "frame", or its wide plaque would become a small square frame.
 * Nothing is kept between calls.
 */
#include "engine/graphics/art/StandInKind.h"

#include <algorithm>
#include <initializer_list>

namespace {

struct PathRule {
  // The list doesn't own its elements. They live as long as the table because the table is
  // initialised in place; a rule built elsewhere and copied in would point to elements that are
  // gone.
  std::initializer_list<std::string_view> parts;  // any of them
  StandInLook look;
};

// Shared by the plain white and black screens and by the scenes, so that they cover the same area.
constexpr Size wholeStage{640, 960};

// The first rule that fits decides, so that special names come before general ones.
const PathRule pathRules[] = {
    {{"white_screen"}, {StandInKind::White, wholeStage}},
    {{"black_screen"}, {StandInKind::Black, wholeStage}},
    {{"bubble"}, {StandInKind::Bubble, {96, 80}}},
    {{"spt_acquire"}, {StandInKind::Title, {320, 70}, 38}},
    {{"_s.png"}, {StandInKind::Face, {32, 32}}},
    {{"expression", "emoji", "_face", "_b.png"}, {StandInKind::Face, {80, 80}}},

    {{"/head"}, {StandInKind::Thing, {90, 90}}},
    {{"/body", "fragment"}, {StandInKind::Thing, {120, 160}}},
    {{"/whole", "/focus"}, {StandInKind::Thing, {240, 320}}},

    {{"frame_atk_name", "bg_tips"}, {StandInKind::Plaque, {560, 52}}},
    {{"card_frame"}, {StandInKind::Frame, {288, 348}}},
    {{"frame"}, {StandInKind::Frame, {92, 92}}},
    {{"btn_", "button"}, {StandInKind::Button, {150, 56}}},
    {{"guanquan_name"}, {StandInKind::Title, {0, 30}, 17}},  // one word beside another
    {{"/chat/official/", "/chat/vip/"}, {StandInKind::Title, {290, 46}, 24}},
    {{"spt_new_right", "promotion_fun", "title_rank", "kitchen_title", "palace_name", "/tag/"},
     {StandInKind::Title, {200, 44}, 18}},
    {{"misc_new/title/"}, {StandInKind::Title, {320, 56}, 30}},  // over a whole window
    {{"title", "promotion"}, {StandInKind::Title, {200, 44}, 30}},
    {{"mainpage", "limit", "/official/", "/vip/", "prop_group"}, {StandInKind::Emblem, {44, 44}}},

    {{"map_bg", "/scene/", "bg_palace", "farm_bg", "chapter/bg", "loading", "background", "family_bg"},
     {StandInKind::Scene, wholeStage}},
    {{"/bg/"}, {StandInKind::Scene, wholeStage}},
    {{"/palace/", "building"}, {StandInKind::Thing, {200, 150}}},
    {{"banner"}, {StandInKind::Banner, {420, 150}}},
    {{"board", "_bg", "bg_", "collage", "panel"}, {StandInKind::Board, {300, 120}}},

    {{"_done", "sold", "_bought", "has_buy", "unbuy", "timeover", "equiped", "complete", "finished", "reject",
      "_pass", "checking", "apply", "take_part", "_join", "_out."},
     {StandInKind::Stamp, {88, 46}}},
    {{"/icon/", "/rank/", "guanquan/", "prop", "unknown_card", "_course/", "chapter/"},
     {StandInKind::Thing, {80, 80}}},
    {{"money", "yuanbao"}, {StandInKind::Emblem, {32, 32}}},
    {{".png"}, {StandInKind::Emblem, {48, 48}}},
};

}  // namespace

// Matching minds the case and takes a part anywhere in the path, folders included.
// "a/btn_title.png" fits both "btn_" and "title", and becomes a button of 150 by 56 because that
// rule comes first.
StandInLook LookOfStandIn(std::string_view path) {
  const auto fits = [&](const PathRule& rule) {
    // One part is enough. An empty part would be found in any path and hide all the rules below
    // it.
    return std::any_of(rule.parts.begin(), rule.parts.end(),
                       [&](std::string_view part) { return path.find(part) != path.npos; });
  };
  const auto* rule = std::find_if(std::begin(pathRules), std::end(pathRules), fits);
  // The last rule takes whatever contains ".png", so this answer is left for paths without it that
  // fit no other rule either.
  return rule == std::end(pathRules) ? StandInLook{StandInKind::Thing, {80, 80}} : rule->look;
}
