/*
 * Draws the stages around the prince's next one and lets him fight the beast that waits there. The
 * next stage is worked out from the record when the view is made, and ShowStage gives that stage
 * alone its touch, its pulse and its circling signs. It also remembers the monster's row. A tap
 * asks the server for the fight, and the reply updates the record and opens the fight scene with
 * the strength, the award and that row.
 */
#include <cmath>
#include <numbers>

#include "common/NodeEffects.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "module/hunt/HuntFight.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "module/princes/PrinceOf.h"
#include "protocol/requests/Hunt.h"
#include "util/Screen.h"

/// The map with the prince's next stage: the beasts that he has beaten, and the one that waits for him. A tap
/// on it begins the fight.
class YRPrinceHuntMap final : public ZAVUILogicExtend {
  struct HuntFight_1668 {
    std::int16_t max_test_num = 0, now_test_num = 0;
    std::int32_t prince_attk_or_def = 0;
    std::string award;
    std::int32_t use_pass_num = 0;
    std::uint8_t prince_pass_state = 0;
  };

  BottomBarHere bar{*this};
  const std::int64_t prince = PrinceOf(*this);
  PrinceHunt::RecordOfToday record{*this, prince, [this] {  // a new hunt begins at the camp
                                     if (PrinceHunt::GetRecord().now_test_num + 1 != next)
                                       YRUtils::LeaveFor(*this, UIView::UIPrinceHuntMain,
                                                         Param::prince(prince));
                                   }};
  // Fixed for as long as the view lives: a record at stage 5 gives 6. The callback above compares
  // a newer record with it, and a record back at 0 gives 1, which no longer fits the beasts drawn
  // here.
  const int next = PrinceHunt::GetRecord().now_test_num + 1;
  MonsterRow monster{};  // of the next stage

  void RegisterCallback() override {
    OnClick("btn_return",
            [this] { YRUtils::LeaveFor(*this, UIView::UIPrinceHuntMain, Param::prince(prince)); });
    OnClick("monster_", [this] { Ask(YRBridge::SendHuntFight_1668, prince); });
    OnReply(YRBridge::SendHuntFight_1668, &YRPrinceHuntMap::OnFought);
    PrinceHunt::FollowHead(*this, prince);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Raised before each use, so the first stage goes to the node monster_1.
    int place = 0;
    for (const HuntStageRow* const stage : PrinceHunt::StagesAround(next)) ShowStage(*stage, ++place);
  }

  void ShowStage(const HuntStageRow& stage, int place) {
    constexpr float above = 120;
    const auto beast = FindNode<CZAVSprite>(fmt::format("monster_{}", place));
    const MonsterRow& row = ModelManager::GetJsonModel(YRDefine::JSON::monster)[stage.nmid];
    const bool isNext = stage.nlid == next;
    // Done before the check for a sprite and an icon below, so that the fight gets its monster and
    // the map its background even if the beast can't be drawn.
    if (isNext) {
      monster = row;
      FindNode<CZAVSprite>("spt_map")->SetSpriteFilePathRelative(
          fmt::format("MIRELOT_M_RES/image/travel/map_bg/{}.jpg", stage.smap));
    }
    if (!beast || row.icon.empty()) return;
    // Beaten beasts stay visible but don't respond to a touch. Those beyond the next stage are set
    // up too, but hidden.
    beast->SetVisible(stage.nlid <= next);
    beast->SetIsRespondTouch(isNext);
    // The location is a text of two numbers with a comma between them. "300,200" puts the beast at
    // x 300 and y 200 + 120 = 320.
    const Fields point{stage.slocation, ","};
    beast->SetPosition(static_cast<float>(point.Number(0)), static_cast<float>(point.Number(1)) + above);
    beast->SetSpriteFilePathRelative(fmt::format("MIRELOT_M_RES/image/prince_hunt/monster/{}.png", row.icon),
                                     !isNext);
    if (!isNext) return;
    beast->RunAction(RepeatForever(Sequence(ScaleTo(1, 1.2F), ScaleTo(1, 1))));
    LetSignsCircle(beast->GetPosition(), row.type == 1 ? "icon_aggressivity.png" : "icon_defend.png",
                   stage.ndifficulty);
  }

  /// Before its feet, as many as the stage is hard: swords for a beast that attacks, shields for one that
  /// defends itself.
  void LetSignsCircle(Point beast, std::string_view picture, int count) {
    constexpr float radius = 60;
    constexpr int above = 10;
    const Point middle{beast.x, beast.y - 130};
    if (count <= 0) return;
    // Whole degrees between neighbours, with a count of 0 already turned away. Three signs start
    // at 120, 240 and 360 degrees. Seven are 51 apart, which leaves a gap of 54 between the last
    // and the first.
    const int step = 360 / count;
    for (int i = 1; i <= count; ++i) {
      const auto sign = AddSprite(*GetView(), picture, middle, above);
      sign->SetContentSize({38, 38});
      sign->RunAction(RepeatForever(TurnBy(3, 0, 360)));
      // The values are captured by copy because the movement goes on after this method has
      // returned. A part of 0.25 adds 90 degrees, so a sign that starts at 120 is then at 210. A
      // part of 1 brings it back to its start, and the repetition shows no jump.
      sign->RunAction(RepeatForever(Tween(1.5, [=](CZAVNode& node) {
        return [=, &node](float part) {
          const float angle = (part * 360 + static_cast<float>(i * step)) * std::numbers::pi_v<float> / 180;
          node.SetPosition(middle.x + radius * std::cos(angle), middle.y + radius * std::sin(angle));
        };
      })));
    }
  }

  void OnFought(const HuntFight_1668& fought) {
    // Stored before leaving, because the windows after the fight read this record to choose
    // between the map and the camp.
    PrinceHunt::SetRecord(
        {fought.max_test_num, fought.now_test_num, fought.use_pass_num, fought.prince_pass_state});
    YRUtils::LeaveFor(*this, UIView::UIPrinceHuntFightScene, Param::prince(prince),
                      Param::prince_hunt_fight({fought.prince_attk_or_def, fought.award, monster}));
  }
};
REGISTER_LOGIC(YRPrinceHuntMap);
