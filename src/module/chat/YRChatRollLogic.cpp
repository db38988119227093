#include "common/CountBadge.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/Doors.h"
#include "protocol/requests/Chat.h"
#include "util/chat/YRChatManager.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/Screen.h"
#include "util/server/Connections.h"
#include "util/ui/rows/ChatRows.h"
#include "util/ui/TextLabels.h"

namespace {

constexpr float crossing = 5;  // seconds from one edge of the strip above the bottom bar to the other
constexpr float betweenLines = 60;

/// Sends a line through its strip from right to left; the speed is in points a second. The next one may
/// follow when all of it is in view. It is decoration, which rests behind a window.
template <class Next, class Gone>
void Roll(CZAVNode& strip, CZAVFormatLabel& line, float speed, float riseBy, Next next, Gone gone) {
  const Size room = strip.GetContentSize();
  const float width = line.GetContentSize().width, y = room.height / 2;
  line.SetAnchorPoint({0.5f, 0.5f});
  line.SetPosition(room.width + width / 2, y - riseBy);
  const Action onlyOnce = CallWithNode([](CZAVNode& rolled) { rolled.StopAllActions(); });
  line.RunAction(RepeatForever(
      Sequence(MoveTo((width + betweenLines) / speed, {room.width - width / 2 - betweenLines, y}), next,
               MoveTo((room.width - betweenLines) / speed, {-width / 2, y}), RemoveSelf(), gone, onlyOnce)));
}

}  // namespace

/// What is being said at court rolls by above the bottom bar, and what everybody must hear at the top. A tap
/// opens the chat. It also keeps the connection to the chat server.
class YRChatRollLogic final : public ZAVUILogicExtend, public ChatRoll {
  Child<CZAVLabel> status{*this, "lbl_tip"};
  Child<CZAVNode> strip{*this, "node_clip"}, unread{*this, "label_chat_number_seq"};
  ChatPtr current, currentAtTop;

  /// It hangs in the notification overlay.
  static NodePtr TopStrip() {
    const auto* overlay = FindLogic<ZAVUILogicExtend>(YRDefine::Logic::notification);
    return overlay ? overlay->FindNode("node_gois") : nullptr;
  }

  void RegisterCallback() override {
    OnClick("node_content", [] { YRUtils::OpenFromMainScene(YRDefine::UIView::chat); });
    OnClick("node_whisper_count", [] {
      YRUtils::OpenFromMainScene(YRDefine::UIView::chat);
      if (auto* chat = FindLogic<ZAVMultiplexLogicExtend>(YRDefine::Logic::chat))
        chat->ChangePageByPageIndex(YRDefine::ChatListType::whisper);
    });
    OnMessage(YRBridge::Push::chatEntry, &YRChatRollLogic::OnChatServerInitReceived);
  }
  void CustomInitializeAfterDataAndResLoaded() override { UpdateNotReadWhisperNum(); }
  void OnDestroy() override { CleanScrollHandler(); }

  // The connection.

  void InitChatServer() override {
    StopTimer(&YRChatRollLogic::TryToLoginChatServer);  // of an earlier try, or there would be two logins
    ShowStatus("chat_server_try_connect");
    if (!YRUtils::CheckChatConnectionValid()) YRUtils::CreateChatThread();
    After(0.1s, &YRChatRollLogic::ShowSuccessToConnectChatServer);
    Every(30s, &YRChatRollLogic::CheckChatConnectionValid);
  }
  void ShowSuccessToConnectChatServer() {
    if (YRUtils::CheckChatConnectionValid()) ShowStatus("chat_server_try_connect_success");
    Every(1s, &YRChatRollLogic::TryToLoginChatServer);
  }
  /// Not before the game server has told who the player is.
  void TryToLoginChatServer() {
    if (!YRUtils::CheckChatConnectionValid()) return;
    ShowStatus("chat_server_try_login");
    if (YRCacheManager::GetRoleInfoModel().GetOfficerRank() == -1) return;
    StopTimer(&YRChatRollLogic::TryToLoginChatServer);
    YRBridge::SendLoginToChatServerMessage_500();
  }
  /// A refusal raises no notice; only the words on the strip tell of it.
  void OnChatServerInitReceived(ZAVByteArray& reply) {
    if (reply.GetErrCode() != 0) {
      StopTimer(&YRChatRollLogic::CheckChatConnectionValid);
      return ShowStatus("chat_server_try_login_fail");
    }
    ShowStatus("chat_server_try_login_success");
    After(1s, &YRChatRollLogic::HideTip);
    Every(30s, &YRChatRollLogic::CheckChatConnectionValid);
  }
  /// Without the game's own connection there is nobody to talk as.
  void CheckChatConnectionValid() {
    if (YRUtils::CheckMainConnectionValid() && !YRUtils::CheckChatConnectionValid()) InitChatServer();
  }

  void ShowStatus(std::string_view key) {
    StopTimer(&YRChatRollLogic::HideTip);
    status->SetString(XMLManager::GetString(key));
    status->SetVisible(true);
    strip->SetVisible(false);
  }
  void HideTip() {
    status->SetVisible(false);
    strip->SetVisible(true);
  }

  // The lines.

  float GetSpeed() { return strip->GetContentSize().width / crossing; }

  void StartRoll() override {
    StopTimer(&YRChatRollLogic::HideTip);
    HideTip();
    const ChatPtr next = YRChatManager::FindNextModel(YRChatManager::GetBottomChatList(), current);
    isMove = next != nullptr;
    if (!next) return;
    current = next;
    const auto line = next->type == YRDefine::ChatType::system
                          ? YRUIUtils::CreateOneLineFormatLabelInSystemChatNodeConfig(*strip, next->content)
                          : YRUIUtils::CreateOneLineFormatLabelInNormalChatNodeConfig(*strip, *next);
    Roll(*strip, *line, GetSpeed(), 3, [this] { StartRoll(); }, [] {});
  }

  void StartRollTop() override {
    const NodePtr ribbon = TopStrip();
    if (!ribbon) return;
    ribbon->SetVisible(true);
    const ChatPtr next = YRChatManager::FindNextModel(YRChatManager::GetGoisChatList(), currentAtTop);
    isMoveTop = next != nullptr;
    if (!next) return;
    currentAtTop = next;
    constexpr Colour paleGold{255, 230, 162};
    const NodePtr window = LinesOf(*ribbon);
    const auto line =
        YRUIUtils::CreateOneLineFormatLabelInSystemChatNodeConfig(*window, next->content, paleGold);
    Roll(
        *window, *line, GetSpeed(), 0, [this] { StartRollTop(); },
        [this, ribbon] {
          if (!isMoveTop) ribbon->SetVisible(false);
        });
  }
  static NodePtr LinesOf(CZAVNode& ribbon) { return ribbon.FindNode("node_gois_clip"); }

  void CleanScrollHandler() override {
    strip->RemoveAllChildren();
    if (const NodePtr ribbon = TopStrip()) {
      LinesOf(*ribbon)->RemoveAllChildren();
      ribbon->SetVisible(false);
    }
    isMove = isMoveTop = false;
  }

  void UpdateNotReadWhisperNum() override {
    YRUIUtils::UpdateMsgNotifyNumHandler(&*unread, YRChatWhisperManager::GetNotReadedWhisperChatNum());
  }
};
REGISTER_LOGIC(YRChatRollLogic);
