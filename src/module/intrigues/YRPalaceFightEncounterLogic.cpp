/*
 * Leads the player through a meeting with a rival: the intrigues before the fight, the fight
 * itself and the ways out. The rival and the palace come in as parameters. The window of an
 * intrigue gets the rival's name and reports back by an event, after which its button is spent and
 * hasIntrigued is set. From then on the return button asks the player and then the server before
 * it leaves. Both kinds of fight, the usual one and the guide's, end in Fight.
 */
#include "data/cache/GuideProgress.h"
#include "data/config/Levels.h"
#include "module/intrigues/Intrigues.h"
#include "module/intrigues/Views.h"
#include "module/palace/PalaceMap.h"
#include "protocol/requests/Duels.h"
#include "util/Fight.h"
#include "util/Screen.h"
#include "util/server/Requests.h"
#include "util/ui/cards/SmallCard.h"
#include "util/ui/Meters.h"
#include "util/ui/rows/PlayerOf.h"

namespace YRBridge {

/// Fights the official of that name.
inline constexpr FightRequest<1206, std::string_view> SendPalaceFight_1206;
// Of this reply the encounter uses only battleId, with which the fight is played.
struct PalaceFight_1206 {
  std::string roleName;
  std::uint8_t battleResult;
  std::int64_t battleId;
  std::uint8_t changeVal, effectVal;
};
inline constexpr FightRequest<1219> FightInGuide;

}  // namespace YRBridge

/// The player meets an official whom she wants to fight. She may play some intrigues first; after one of them
/// she can't leave without a word.
class YRPalaceFightEncounterLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVNode> told{*this, "node_told"}, content{*this, "node_content"};

  const PalaceRival rival = YRUtils::Given(*this, Param::palace_fight_challenge_player);
  const PalaceMeta palace = YRUtils::Given(*this, Param::palace_meta_data);
  // The first is set by any intrigue that succeeds and makes leaving a matter for the server. The
  // second remembers that the server has refused once.
  bool hasIntrigued = false, wasHeld = false;

  void RegisterCallback() override {
    OnClick("btn_challenge", &YRPalaceFightEncounterLogic::OnChallengeClicked);
    OnClick("btn_return", &YRPalaceFightEncounterLogic::OnReturnClicked);
    for (const Intrigue& intrigue : intrigues) {
      // The reference may be kept by the handlers, because it points into the constant table and
      // not to a copy that ends with the loop.
      OnClick(intrigue.button, [this, &intrigue] { OpenIntrigue(intrigue); });
      OnEvent(intrigue.succeeded, [this, &intrigue] { ApplyEffectCallback(intrigue); });
    }
    OnReply(YRBridge::SendPalaceFight_1206,
            [this](const YRBridge::PalaceFight_1206& reply) { Fight(reply.battleId); });
    // The guide's fight is started by a direct call and not through Ask, and its answer is taken
    // here as a message.
    OnMessage(YRBridge::SendPalaceFightOfGuide_1219,
              [this](const YRBridge::PalaceFightOfGuide_1219& reply) { Fight(reply.fight_id); });
    OnReply(YRBridge::SendPalaceFightExit_1240, &YRPalaceFightEncounterLogic::Leave,
            &YRPalaceFightEncounterLogic::OnNotReleased);
  }

  // The two sides.

  void CustomInitializeAfterDataAndResLoaded() override {
    const RoleAttributes& own = YRCacheManager::GetRoleInfoModel().table.attr;
    ShowSide("my", own.officer_rank, own.renown, YRUIUtils::OwnPlayer());
    ShowSide("enemy", rival.rank, rival.renownNum, PlayerOf(rival));
  }
  // The side is a part of the node names: "my" fills lbl_my_rank, datagrid_my_head and
  // datagrid_my_renown. The layout must therefore name its nodes alike for both sides.
  void ShowSide(std::string_view side, int rank, std::int64_t renown, const ShownPlayer& player) {
    const auto& ranks = ModelManager::GetJsonModel(YRDefine::JSON::official_rank);
    CZAVNode& view = *GetView();
    YRUIUtils::ShowPlayer(*PartOf(view, fmt::format("datagrid_{}_head", side)), player);
    SetText(view, fmt::format("lbl_{}_rank", side),
            fmt::format("{}{}{}", ranks.GetOfficialNameByRank(rank), XMLManager::GetString("space"),
                        ranks.GetRankNameByRankAndGender(rank, player.gender)));
    YRUIUtils::SetRenown(*PartOf(view, fmt::format("datagrid_{}_renown", side)), rank, renown);
  }

  // Intrigues.

  void OpenIntrigue(const Intrigue& intrigue) {
    YRUtils::OpenOver(*this, intrigue.window, intrigue.victim(rival.roleName));
  }
  void ApplyEffectCallback(const Intrigue& intrigue) {
    hasIntrigued = true;
    told->SetVisible(true);
    // Must come between showing the node and telling the intrigue, since the text is laid out by
    // the width and height that the content has now.
    Flow::Settle();  // it has had no room so far
    TellIntrigue(*content, intrigue, rival.roleName, content->GetContentSize().height / 2);
    ShowAsPlayed(*FindNode<CZAVBtn>(intrigue.button));
    YRUtils::OpenOver(*this, UIView::UIPalaceFightApplyEffect,
                      Param::palace_fight_effect_type({intrigue.kind, rival.roleName}));
  }
  static void ShowAsPlayed(CZAVBtn& button) {
    // This is what keeps each intrigue to one use in a meeting.
    button.Enable(false);
    PartOf<CZAVSprite>(button, "spt_intrigue")->SetIsGrey(true);
    SetText(button, "lbl_intrigue", XMLManager::GetString("intrigue_played"));
  }

  // The fight.

  void OnChallengeClicked() {
    // The guide's fight needs no name, so the rival isn't sent along.
    if (YRNewUserGuideManager::GetIsInUserGuideState()) return YRBridge::FightInGuide();
    Ask(YRBridge::SendPalaceFight_1206, rival.roleName);
  }
  /// Over the palace fight if that is open. The battle's result leads back to the palace map.
  void Fight(std::int64_t battle) {
    // Has a name so that it lasts until the end of the method. An unnamed one would be gone before
    // the battle is started. If it doesn't hold, no battle is played from here.
    const YRUtils::Departure left{*this};
    if (!left) return;
    // May be null when the palace fight isn't open. The main logic then takes its place.
    ZAVLogicExtend* frame = LogicManager::FindLogic(YRDefine::Logic::YRPalaceFightMultiplexLogic);
    YRUtils::PlayFight(battle, frame ? frame : YRUtils::GetMainLogic(), {Param::palace_meta_data(palace)});
  }

  // Ways out.

  void OnReturnClicked() {
    // Without an intrigue there is nothing to settle with the server, so she leaves at once.
    if (!hasIntrigued) return Leave();
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("exit_palace_fight_des"),
                                       .answer = [this] { Ask(YRBridge::SendPalaceFightExit_1240); }});
  }
  /// Nobody is held here for good: who asks once more leaves in any case.
  void OnNotReleased() {
    // The exchange gives back the old value while it sets the new one. The first refusal finds
    // false and the player stays, the second finds true and she leaves.
    if (std::exchange(wasHeld, true)) Leave();
  }
  void Leave() {
    const YRUtils::Departure left{*this};
    // A palace of 0 means that there is no map to return to, so the view is left without opening
    // one.
    if (left && palace.palace != 0) OpenPalaceMap(palace);
  }
};
REGISTER_LOGIC(YRPalaceFightEncounterLogic);
