/*
 * Shows the camp of the hunt and decides where the begin button leads. StateOf maps the hunt's
 * record to one of six constant states, each with a status text, a way and, where it leads
 * nowhere, a refusal. RefreshViewStatusInfo keeps a pointer to that state, and the click handler
 * acts on it together with the prince's fullness. The bar that shows the fullness is refreshed on
 * its own, through Follow.
 */
#include <array>

#include "common/Numbers.h"
#include "data/cache/YRPrinceInfoCacheModel.h"
#include "engine/nodes/CZAVProgressBar.h"
#include "module/hunt/PrinceHunt.h"
#include "module/hunt/Views.h"
#include "module/princes/Doors.h"
#include "module/princes/PrinceOf.h"
#include "util/Screen.h"
#include "util/things/PicturePaths.h"

namespace {

/// Where the hunt stands, and what begins then.
struct HuntState {
  std::string_view status;
  enum class Way : std::uint8_t { Map, Sweep, Nowhere } way;
  bool isNewHunt = false;         // which nobody begins hungry
  std::string_view refusal = "";  // why it leads nowhere
};
using Way = HuntState::Way;
constexpr HuntState neverHunted{"prince_hunt_not_yet_fight", Way::Map, true},
    belowHisBest{"prince_hunt_fight_ing", Way::Sweep},
    cameHome{"prince_hunt_fight_ed", Way::Nowhere, false, "prince_hunt_no_enough"},
    newDay{"prince_hunt_not_yet_fight", Way::Sweep, true},
    allCleared{"prince_hunt_complete", Way::Nowhere, false, "prince_hunt_complete"},
    atHisBest{"prince_hunt_fight_ing", Way::Map};

// The first test must stay ahead of the pass state, or a prince without a best stage could count
// as newDay and be offered the sweep. With a best of 12 and a pass state of 0, he is newDay if no
// hunt is used and cameHome after one. With a nonzero pass state, stage 5 gives belowHisBest, and
// stage 12 gives atHisBest if more stages follow. The states are constants, so a pointer to the
// result stays valid.
const HuntState& StateOf(const PrinceHuntRecord& hunt) {
  if (hunt.use_pass_num == 0 && hunt.max_test_num == 0) return neverHunted;
  if (hunt.prince_pass_state == 0) return hunt.use_pass_num == 0 ? newDay : cameHome;
  // Tested before his best, because at the last stage both numbers may be equal and he would be
  // sent to a map without a next stage.
  if (hunt.now_test_num >= PrinceHunt::GetLastStage()) return allCleared;
  return hunt.now_test_num == hunt.max_test_num ? atHisBest : belowHisBest;
}

}  // namespace

/// The camp before the woods: how far the prince has come, and the ways to the hunt, its ranking and its
/// shop.
class YRPrinceHuntMain final : public ZAVUILogicExtend, public PrinceHuntEntry {
  BottomBarHere bar{*this};
  Child<CZAVProgressBar> fullness{*this, "progress_eat"};
  Child<CZAVBtn> begin{*this, "btn_begin"};
  const std::int64_t prince = PrinceOf(*this);
  PrinceHunt::RecordOfToday record{*this, prince, [this] { RefreshViewStatusInfo(); }};
  const HuntState* state = nullptr;  // nothing until the record is there

  void RegisterCallback() override {
    OnClick("btn_return", [this] { YRUtils::LeaveFor(*this, UIView::UIPrinceActivity); });
    OnClick("btn_rank", [this] { YRUtils::OpenOver(*this, UIView::UIPrinceHuntRank); });
    OnClick("btn_exchange", [this] { YRUtils::OpenOver(*this, UIView::UIPrinceExchange); });
    OnClick("btn_begin", &YRPrinceHuntMain::OnBtn_Begin_ChallengeClick);
    Follow(&YRPrinceHuntMain::RefreshProgress);
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    const int gender = YRCacheManager::GetRoleInfoModel().GetRoleGender();
    FindNode<CZAVSprite>("spt_figure")
        ->SetSpriteFilePathRelative(YRUtils::GetRoleClothImageUrlWithID("1431", gender));
    // Stays disabled until a record has been read. The call below enables it at once if the record
    // is already there.
    begin->Enable(false);
    RefreshViewStatusInfo();
  }

  void RefreshViewStatusInfo() override {
    const auto& hunt = The<PrinceHuntUnderWay>().record;
    // The record may still be missing when the view opens. Its callback calls this method again
    // later.
    if (!hunt) return;
    state = &StateOf(*hunt);
    SetText(*GetView(), "lbl_used", hunt->use_pass_num);
    SetText(*GetView(), "lbl_left", YRUtils::Remaining(1, hunt->use_pass_num));
    SetText(
        *GetView(), "lbl_kills",
        std::string(XMLManager::GetString("prince_hunt_kill")).append(std::to_string(hunt->now_test_num)));
    SetText(*GetView(), "lbl_status", XMLManager::GetString(state->status));
    begin->Enable(true);
  }

  int Fullness() const { return YRCacheManager::GetPrinceInfoCacheModel().GetPrinceEatById(prince); }
  void RefreshProgress() {
    const int most =
        ModelManager::GetJsonModel(YRDefine::JSON::TzarevichLvExp)
            .GetPrinceEatCeilByLv(YRCacheManager::GetPrinceInfoCacheModel().GetPrinceLvById(prince));
    // A whole percentage with the fraction cut off: 45 of 70 gives 4500 / 70 = 64. A ceiling of 0
    // shows an empty bar instead of dividing by zero.
    fullness->MoveTo(static_cast<float>(most > 0 ? Fullness() * 100 / most : 0), 0.4);
    SetText(*GetView(), "lbl_eat", fmt::format("{}/{}", Fullness(), most));
  }

  void OnBtn_Begin_ChallengeClick() {
    constexpr int isNotHungry = 50;
    if (!state) return;
    if (state->way == Way::Nowhere) return YRUtils::ShowNotice(state->refusal);
    // Only a new hunt needs a fullness of 50 or more, so 49 is refused. One already under way may
    // go on at any fullness.
    if (state->isNewHunt && Fullness() < isNotHungry) return YRUtils::ShowNotice("prince_hunt_eat_no_enough");
    if (state->way == Way::Sweep)
      YRUtils::OpenOver(*this, UIView::UIPrinceRequestFightAll, Param::prince(prince));
    else
      YRUtils::LeaveFor(*this, UIView::UIPrinceHuntMap, Param::prince(prince));
  }
};
REGISTER_LOGIC(YRPrinceHuntMain);
