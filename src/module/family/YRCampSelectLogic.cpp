/*
 * Lets the player pick a side of the palace and sends her choice once she has confirmed it. The
 * cached camp id steers everything: what is shown, which of two requests goes out and where the
 * return button leads. Both requests end in OnChosen, which announces the side and moves on to
 * league_select.
 */
#include <array>

#include "data/cache/YRLeagueCacheModel.h"
#include "module/family/Doors.h"
#include "protocol/requests/Role.h"
#include "util/Screen.h"

namespace {

// These are the values that are sent; a cached camp of 0 means that she has no side yet.
constexpr int eastPalace = 1, westPalace = 2, byChance = 3;

struct CampChoice {
  int camp;
  std::string_view button, question;
};
constexpr std::array campChoices{CampChoice{eastPalace, "btn_east", "confirm_camp_select_donggong"},
                                 CampChoice{westPalace, "btn_west", "confirm_camp_select_xigong"},
                                 CampChoice{byChance, "btn_chance", "confirm_camp_select_random"}};

}  // namespace

/// On which side of the palace does she live? A player without a side chooses one or leaves it to chance, any
/// other can only move across the pond, which takes an item.
class YRCampSelectLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};

  static int OwnCamp() { return YRCacheManager::GetLeagueCacheModel().GetCampId(); }

  void RegisterCallback() override {
    // The handlers keep a reference to their choice, which is sound because the array lives as
    // long as the program. The camp is noted at the click, so that the question can tell whether
    // it has changed since.
    for (const CampChoice& choice : campChoices)
      OnClick(choice.button, [this, &choice] {
        // Only the first choice is free.
        YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString(choice.question),
                                           .stands = [before = OwnCamp()] { return OwnCamp() == before; },
                                           .answer = [this, &choice] { Choose(choice.camp); }});
      });
    OnClick("btn_return", &YRCampSelectLogic::Leave);
    OnReply(YRBridge::SendCampChoice_1007,
            [this](const YRBridge::CampChoice_1007& chosen) { OnChosen(chosen.camp_id); });
    OnReply(YRBridge::SendCampChange_1008,
            [this](const YRBridge::CampChange_1008& chosen) { OnChosen(chosen.camp_id); });
    Follow(&YRCampSelectLogic::Show);
  }

  void Show() {
    const int camp = OwnCamp();
    const auto show = [this](const char* name, bool on) { PartOf(*GetView(), name)->SetVisible(on); };
    // Each side shows one of two nodes: for camp 1 these are node_east_home and node_west. At 0
    // both plain nodes appear, together with node_chance.
    show("node_east", camp != eastPalace);
    show("node_east_home", camp == eastPalace);
    show("node_west", camp != westPalace);
    show("node_west_home", camp == westPalace);
    show("node_chance", camp == 0);
  }

  void Choose(int camp) {
    constexpr int campChangeItem = 1117;
    // The camp is read again here, at the answer, and not taken from the click.
    if (OwnCamp() == 0)
      Ask(YRBridge::SendCampChoice_1007, camp);
    else
      Ask(YRBridge::SendCampChange_1008, camp, campChangeItem);
  }

  // Takes the camp from the reply, since after a choice by chance only the server knows the side.
  // A value other than 1 or 2 gives no notice, but the screen is left all the same.
  void OnChosen(int camp) {
    constexpr double secondsToRead = 2.5;
    if (camp == eastPalace || camp == westPalace)
      YRUtils::ShowNotificationNormal(
          XMLManager::GetString(camp == eastPalace ? "joinin_donggong_succeed" : "joinin_xigong_succeed"),
          secondsToRead);
    YRUtils::LeaveFor(*this, UIView::league_select);
  }

  void Leave() {
    // Without a side she isn't led on to the families; the screen just closes.
    if (OwnCamp() == 0) return ZAVLogicUtil::CloseLogic(this);
    YRUtils::OpenFromMainScene(UIView::league_select);
  }
};
REGISTER_LOGIC(YRCampSelectLogic);
