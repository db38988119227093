/*
 * Prepares the practice server for a player at her very beginning and plays the guide on her
 * behalf. The constructor changes the server's world before Begin logs in, so that the client
 * meets it from its first request on. FollowGuide looks up the current step in the guide's own
 * table, which makes sense only while IsGuided holds.
 */
#pragma once

#include "common/Fields.h"
#include "data/cache/GuideProgress.h"
#include "data/config/Guide.h"
#include "tests/PalaceTest.h"

/// A player in her first minute, whom the guide takes by the hand.
class GuidedTest : public PalaceTest {
 protected:
  GuidedTest() {
    auto& player = server.world.Get<Practice::Player>();
    auto& cards = server.world.Get<Practice::Cards>();
    BeginAnew(player, cards, server.world.Get<Practice::Items>());
    player.hasRetinue = true;
    cards.all = {{.uuid = 1, .id = 1001, .places = "1,0,0"}};
  }
  void Begin() {
    LogIn();
    Run(1s);
  }

  static bool IsGuided() { return YRNewUserGuideManager::GetIsInUserGuideState(); }
  static int Step() { return YRNewUserGuideManager::GetCurStep(); }
  static const GuideStepRow& Row() {
    return ModelManager::GetJsonModel(YRDefine::JSON::new_user_guide)[Step()];
  }

  bool CanTap(std::string_view name) const {
    return std::ranges::count(player.Tappable(), name, &CZAVNode::GetNodeName) > 0;
  }
  /// Does what the step on show asks for, as far as that is possible now.
  void FollowGuide() {
    const Fields ext{Row().ext, "&"};
    // The ext is split at "&", and guide_type decides which field names the node. For type 5 a
    // filled fourth field is the name itself; otherwise the second is a card number counted from
    // 0, so "0" leads to card_big_1.
    const std::string wanted = Row().guide_type == 2                      ? "node_dialog"
                               : Row().guide_type == 4                    ? "guide_node_touch"
                               : Row().guide_type == 5 && !ext[3].empty() ? std::string(ext[3])
                               : Row().guide_type == 5 ? "card_big_" + std::to_string(ext.Number(1) + 1)
                               : Row().guide_type == 7 ? "btn_tab_" + std::string(ext[2])
                                                       : std::string(ext[1]);
    // The wanted node goes first, the others help when it is out of reach. One call makes at most
    // one tap, so callers repeat it until the step changes.
    for (const std::string_view name :
         {std::string_view(wanted), std::string_view("RootView"), std::string_view("btn_pass"),
          std::string_view("btn_close_fight"), std::string_view("btn_close_levelup")})
      if (!name.empty() && CanTap(name)) {
        Tap(name);
        break;
      }
    Run(300ms);
  }
};
