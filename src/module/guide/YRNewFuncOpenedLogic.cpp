/*
 * Shows a notice for a level that opens something, and leads there when the button is tapped.
 * UpdateView has to come first: it keeps the level, which chooses the text, the picture and later
 * the destination in OnGoBtnClicked. A level that has no branch there leads nowhere.
 */
#include "define/Features.h"
#include "module/arena/Doors.h"
#include "module/guide/NewFunctionNotice.h"
#include "module/hunt/PrinceHunt.h"
#include "module/mainscene/BottomBar.h"
#include "module/marriage/Doors.h"
#include "module/princes/PrinceOf.h"
#include "module/raid/Doors.h"
#include "util/Screen.h"

namespace {

namespace Opened = YRDefine::FunctionsOpenedByLevel;
namespace View = YRDefine::UIView;

// The events are dispatched before the bar is looked up, so that what the return to the palace has
// set going takes effect first. Without a bar the player just stays there.
void GoToFamily() {
  YRUtils::BackToMainLogic();
  ZAVAppUtil::DispatchEventNow();
  if (auto* bar = FindLogic<BottomBar>()) bar->OnBtnLeagueClicked();
}

}  // namespace

/// Tells the player that something new is open, and leads there.
class YRNewFuncOpenedLogic final : public ZAVUILogicExtend, public NewFunctionNotice {
  HiddenTaskIcon taskIcon{*this};
  const std::int64_t prince = PrinceOf(*this);  // who has grown big enough for the hunt
  Child<CZAVLabel> description{*this, "lbl_desc"};
  Child<CZAVSprite> picture{*this, "spt_newfunc"};
  int cur_func = 0;  // the level that opens it

  void RegisterCallback() override { OnClick("btn_go", &YRNewFuncOpenedLogic::OnGoBtnClicked); }

  void UpdateView(int level) override {
    cur_func = level;
    // Level 12, for one, takes the text "func_opened_12" and the picture "func_open_12.png".
    description->SetString(XMLManager::GetString(fmt::format("func_opened_{}", level)));
    picture->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/new_user_guide/func_open_{}.png", level));
  }

  void OnGoBtnClicked() {
    if (cur_func == Opened::YR_League) return GoToFamily();
    if (cur_func == Opened::YR_Marriage) return YRUtils::OpenFromMainScene(View::marriage);
    if (cur_func == Opened::YR_Raid) return YRUtils::OpenFromMainScene(View::raid_chapter);
    if (cur_func == Opened::YR_Arena_Rank) return YRUtils::OpenFromMainScene(View::UIArena);
    if (cur_func == Opened::YR_PrinceHunt) PrinceHunt::SetOut(prince);
  }
};
REGISTER_LOGIC(YRNewFuncOpenedLogic);
