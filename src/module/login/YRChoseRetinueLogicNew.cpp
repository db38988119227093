/*
 * Lets a new player pick one of five cards and then logs in to the game server with it. `position`
 * is the one state behind the choice: head, background, texts, particles and marker are derived
 * from it. Entering starts the connection, whose events come back by name; once the game
 * connection stands, the login is sent with the session and the card.
 */
#include <fmt/format.h>

#include <array>

#include "common/BuildSettings.h"
#include "common/Fields.h"
#include "common/Notices.h"
#include "data/cache/YRLoginCacheModel.h"
#include "data/config/Cards.h"
#include "define/Values.h"
#include "engine/actions/Actions.h"
#include "engine/base/Clock.h"
#include "engine/nodes/CZAVLabel.h"
#include "engine/nodes/CZAVParticleNode.h"
#include "engine/nodes/CZAVPngAnimationNode.h"
#include "engine/nodes/CZAVSprite.h"
#include "engine/nodes/PartOf.h"
#include "framework/ZAVUILogicExtend.h"
#include "net/ZAVSocketTCP.h"
#include "platform/device/ZAVPlatformUtil.h"
#include "protocol/requests/Session.h"
#include "util/payment/StorePlugin.h"
#include "util/server/Connections.h"

/// A new player chooses the first card of the retinue and enters the game with it. The server logic takes
/// over once the login is sent.
class YRChoseRetinueLogicNew final : public ZAVUILogicExtend {
  // The heads are named by position and the particle nodes by card: position 3 means `spt_head_3`
  // and `particle_node_4012`. Reordering the array changes which card a head stands for.
  static constexpr std::array cards{4003, 4005, 4012, 4007, 4017};  // by position, which counts from 1
  /// From the place of a head to that of the marker around it.
  static constexpr Point markerStep{7.5F, 9.5F};

  Child<CZAVSprite> background{*this, "spt_bg"};
  Child<CZAVPngAnimationNode> marker{*this, "png_node_selected"};
  Child<CZAVLabel> name{*this, "lbl_name"}, about{*this, "lbl_about"};
  int position = 0;
  // False until the marker has had its first place, which it takes without sliding.
  bool isMarkerPlaced = false;

  void RegisterCallback() override {
    OnClick("spt_head_", &YRChoseRetinueLogicNew::OnChangeHeadIconHandler);
    OnClick("btn_enter_game", &YRChoseRetinueLogicNew::EnterGameHandler);
    OnEvent(ZAVSocketTCP::EVENT_CONNECTED, &YRChoseRetinueLogicNew::OnSocketConnected);
    OnEvent(ZAVSocketTCP::EVENT_CONNECT_FAILURE, &YRChoseRetinueLogicNew::OnSocketConnectFail);
    // A connection that closes is treated like one that never opened.
    OnEvent(ZAVSocketTCP::EVENT_CLOSED, &YRChoseRetinueLogicNew::OnSocketConnectFail);
    OnEvent(The<BuildSettings>().storeLogoutEvent, [] { YRUtils::OnStorePluginLogout(); });
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    // Stops the effects of all cards first; `ShowChoice` then starts the one that is needed.
    for (const int card : cards) HideParticles(card);
    marker->SetRepeats(true);
    marker->Play();
    // The clock serves as a die: the remainder is 0 to 4, so the position is 1 to 5. At second
    // 1007 it is 1007 % 5 + 1 = 3.
    position = static_cast<int>(The<Clock>().DateSeconds() % std::ssize(cards)) + 1;
    ShowChoice();
  }

  // The choice.

  int Card() const { return cards[position - 1]; }
  std::shared_ptr<CZAVSprite> Head() const {
    return PartOf<CZAVSprite>(*GetView(), fmt::format("spt_head_{}", position));
  }
  std::shared_ptr<CZAVParticleNode> Particles(int card) const {
    return PartOf<CZAVParticleNode>(*GetView(), fmt::format("particle_node_{}", card));
  }
  void HideParticles(int card) const {
    Particles(card)->SetVisible(false);
    Particles(card)->Stop();
  }

  void OnChangeHeadIconHandler(CZAVNode& head) {
    // "spt_head_4" splits into "spt", "head" and "4", so field 2 is the position.
    const auto tapped = static_cast<int>(Fields(head.GetNodeName(), "_").Number(2));
    // The range check protects `Card`, which indexes the array without one.
    if (tapped == position || tapped < 1 || tapped > std::ssize(cards)) return;
    // The old head and its particles are found through `position`, so they must be reset before it
    // changes.
    ShowHead("normal");
    HideParticles(Card());
    position = tapped;
    ShowChoice();
  }

  void ShowHead(std::string_view state) const {
    Head()->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/chose_retinue/role_head_{}_{}.png", state, Card()));
  }

  void ShowChoice() {
    ShowHead("selected");
    background->SetSpriteFilePathRelative(
        fmt::format("MIRELOT_M_RES/image/chose_retinue/bg_role_{}.jpg", Card()));
    // If the card has no row, the texts of the card before it stay.
    if (const CardRow* card = YRUtils::FindCardRow(Card(), YRDefine::cardType::role)) {
      name->SetString(card->cname);
      about->SetString(card->desc);
    }
    const auto particles = Particles(Card());
    particles->SetRepeats(true);
    // Starts the effect afresh, since `HideParticles` may have stopped it during an earlier
    // choice.
    particles->Reset();
    particles->SetVisible(true);
    MoveMarker();
  }

  void MoveMarker() {
    const auto head = Head();
    // Without a parent there is no place to convert. `isMarkerPlaced` stays as it was, so a first
    // placing is still done without sliding.
    if (!head->GetParent()) return;
    // The head's position counts from its parent, the marker is placed in the view's space; the
    // way between them leads through world space.
    const Point target =
        GetView()->ConvertToNodeSpace(head->GetParent()->ConvertToWorldSpace(head->GetPosition())) +
        markerStep;
    // A quick second tap would otherwise leave two moves pulling at the marker.
    marker->StopActionByTag(moveTag);
    if (std::exchange(isMarkerPlaced, true))
      marker->RunAction(MoveTo(0.2, target)).WithTag(moveTag);
    else
      marker->SetPosition(target);
  }
  static constexpr int moveTag = 1;  // its own animation goes on meanwhile

  // Into the game.

  void EnterGameHandler() {
    if (!ZAVPlatformUtil::GetIsNetworkAvailable()) return YRUtils::ShowNotice("network_exception");
    YRUtils::ShowLoadingAnimation();  // each further tap would begin anew
    YRUtils::CreateMainThread();
  }

  void OnSocketConnected(std::string_view connection) {
    // Other connections report through the same event; only the game's may trigger the login.
    if (connection != YRUtils::gameConnection) return;
    YRUtils::ShowLoadingAnimation();
    After(0.1s, &YRChoseRetinueLogicNew::SendLogin);
  }

  void SendLogin() {
    // The chosen card travels with the login itself; there is no separate request for it.
    YRBridge::SendLogin_1000(YRCacheManager::GetLoginInfoModel().GetLoginSession(), Card());
  }

  void OnSocketConnectFail(std::string_view connection) {
    if (connection.empty()) return;
    // The loading animation ends for any named connection, but only the game's failure is told to
    // the player.
    YRUtils::HideLoadingAnimation();
    if (connection == YRUtils::gameConnection) YRUtils::ShowNotice("socket_open_fail");
  }
};
REGISTER_LOGIC(YRChoseRetinueLogicNew);
