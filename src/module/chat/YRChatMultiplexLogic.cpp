/*
 * Runs the chat screen and keeps its tabs, input row, emoticons and signs of new lines in step. A
 * typed line goes from OnSend through the filters to ChatChannel::Say and is not added here; lines
 * come in through the calls of ChatScreen, which pass them to the list of their channel. The
 * current page index decides which list is meant, whether writing is allowed and which mark is
 * cleared. Marks are kept in the chat managers as well, so that a chat opened later can show them
 * again.
 */
#include "data/cache/YRLeagueCacheModel.h"
#include "engine/graphics/DarkTheme.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/chat/ChatChannel.h"
#include "module/chat/ChatParts.h"
#include "module/chat/ChatScreen.h"
#include "module/chat/EmoticonPanel.h"
#include "platform/layout/Flow.h"
#include "platform/texts/WordFilter.h"
#include "util/chat/SystemMessages.h"
#include "util/chat/YRChatManager.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/ui/ListSteps.h"
#include "util/ui/rows/ChatRows.h"

namespace {

namespace ChatTab = YRDefine::ChatListType;  // numbered as the pages; behind them comes that of the bubbles

// Indexed by the tab's number, so the order has to be that of ChatListType. The tab of the bubbles
// lies behind the end and has no entry.
constexpr std::string_view lists[]{YRDefine::Logic::chat_all_list, YRDefine::Logic::chat_league_list,
                                   YRDefine::Logic::chat_whisper_list, YRDefine::Logic::chat_system_list};
constexpr std::string_view conversation = "YRWhisperChatListLogic", familyHall = "YRLeagueRootLogic";

constexpr int levelToSpeak = 10;

void AnimateNewMsgSpt(CZAVNode& mark) {
  // A visible mark is already pulsing; going on would put a second endless action on top of the
  // first.
  if (mark.GetIsVisible()) return;
  SetText(mark, "lbl_message_num", "!");
  mark.SetVisibleRecur(true);
  mark.RunAction(RepeatForever(
      Sequence(ScaleTo(0.15, 1.2f), ScaleTo(0.15, 1), ScaleTo(0.15, 1.2f), ScaleTo(0.15, 1), Delay(1.5))));
}
void HideNewMsgIcon(CZAVNode& mark) {
  // The pulse repeats forever and has to be stopped, not just hidden, before the mark is used
  // again.
  mark.StopAllActions();
  mark.SetVisible(false);
}

bool HasPartner() { return !YRChatWhisperManager::GetOpenPartner().empty(); }

}  // namespace

/// The chat: a tab for the whole court, for the family, for whispers and for the news, and one row to write
/// in. What is written goes to those whom the tab shows: a whisper to its partner alone.
class YRChatMultiplexLogic final : public ZAVMultiplexLogicExtend,
                                   public ChatScreen,
                                   public ChatVisit,
                                   public ChatInput {
  HiddenTaskIcon taskIcon{*this};
  const bool isPrivate = YRUtils::Given(*this, YRDefine::Param::is_private_chat);
  EmoticonPanel emoticons{*this, [this] { AdjustViewHeightHandler(); }};
  Child<CZAVTextField> input{*this, "text_input"};
  Child<CZAVNode> inputRow{*this, "node_input"}, tip{*this, "node_chat_tip"}, tipStrip{*this, "node_clip"},
      leagueMark{*this, "spt_new_league"}, whisperMark{*this, "spt_new_whisper"},
      partners{*this, "node_partners"}, whispers{*this, "node_whispers"};
  std::string openedFrom;

  void RegisterCallback() override {
    OnClick("btn_quit", &YRChatMultiplexLogic::OnQuit);
    OnClick("btn_send", &YRChatMultiplexLogic::OnSend);
    OnClick("node_chat_tip", &YRChatMultiplexLogic::AdjustViewHeightHandler);
    // What CanWriteOn reads, the family and the open partner, can change while the tab stays the
    // same, so the row is checked here as well as in ShowTab.
    Follow([this] { ShowInput(CanWriteOn(GetCurPageIndex())); });
  }

  void OnEnterCreateNodeByConfig(std::string_view nodeName, NodeAttributes& config) override {
    // Set while the root is being created, the page is the first one shown; the chat need not
    // switch to it afterwards.
    if (nodeName == "RootView" && isPrivate) config.Set("first-page", std::to_string(ChatTab::whisper));
  }

  void CustomInitializeAfterDataAndResLoaded() override {
    emoticons.Close();
    if (YRChatManager::GetShowNewLeagueMsgIcon()) AnimateNewMsgSpt(*leagueMark);
    if (YRChatWhisperManager::GetShowNewWhisperMsgIcon()) AnimateNewMsgSpt(*whisperMark);
    ShowTab();
  }

  // Tabs.

  void OnPageChanged(int /*before*/, int /*tab*/) override {
    emoticons.Close();
    // What was typed for one audience must not be sent to another.
    input->SetString("");
    ShowTab();
  }

  void ShowTab() {
    const int tab = GetCurPageIndex();
    if (tab == ChatTab::league) {
      HideNewMsgIcon(*leagueMark);
      // The stored flag goes with the mark, or the next opening of the chat would bring the mark
      // back.
      YRChatManager::SetShowNewLeagueMsgIcon(false);
    } else if (tab == ChatTab::whisper) {
      HideNewMsgIcon(*whisperMark);
      YRChatWhisperManager::SetShowNewWhisperMsgIcon(false);
    }
    ShowInput(CanWriteOn(tab));
    // The conversation goes on, and what was said meanwhile is read now.
    auto* panel = FindLogic<WhisperPanel>();
    if (tab == ChatTab::whisper && HasPartner() && panel) panel->RefreshMessage();

    auto* search = FindLogic<WhisperSearch>();
    if (search && IsOpenChannel(tab)) search->FocusTextField(false);
    // The cast gives null when the tab has no list, and also when its list is not a ChatLines, so
    // each use below checks for it.
    auto* lines = dynamic_cast<ChatLines*>(GetCurListLogic());
    const bool hasMissed = lines && IsOpenChannel(tab) && lines->GetNeedShowNewChatTip();
    // The strip belongs to the tab just left, so it is set anew on each change: to the last spoken
    // line if one was missed on an open channel, else to null, which hides it and stops its timer.
    ShowNewChatTips(hasMissed ? lines->GetLastChatModel() : nullptr);
    if (lines) lines->ResumeSwfNode();
  }

  static bool IsOpenChannel(int tab) { return tab == ChatTab::all || tab == ChatTab::league; }
  static bool CanWriteOn(int tab) {
    const YRLeagueCacheModel& family = YRCacheManager::GetLeagueCacheModel();
    // The family's tab needs both a camp and a league, and whispers need an open partner. The news
    // and the bubbles fall through to false.
    return tab == ChatTab::all ||
           (tab == ChatTab::league && family.GetCampId() != 0 && family.GetLeagueId() != 0) ||
           (tab == ChatTab::whisper && HasPartner());
  }

  int GetCurChatListType() const override { return GetCurPageIndex(); }
  /// The list of the current tab, or nothing.
  ZAVDataListLogicExtend* GetCurListLogic() {
    // As an unsigned number a negative index becomes huge, so it fails the range check just as the
    // bubbles' tab does: with four lists, 0 to 3 pass and 4 gives null.
    const auto tab = static_cast<std::size_t>(GetCurPageIndex());
    return tab < std::size(lists) ? FindLogic<ZAVDataListLogicExtend>(lists[tab]) : nullptr;
  }
  /// The list on show: on the tab of whispers, the open conversation.
  ZAVDataListLogicExtend* ListInView() {
    // With a partner open, the conversation stands in place of the partners, whose list
    // GetCurListLogic would still return.
    const bool isConversation = GetCurPageIndex() == ChatTab::whisper && HasPartner();
    return isConversation ? FindLogic<ZAVDataListLogicExtend>(conversation) : GetCurListLogic();
  }
  void AdjustViewHeightHandler() {
    if (auto* list = dynamic_cast<GivesRoomToEmoticons*>(ListInView())) list->AdjustViewHeightHandler();
  }

  // Writing.

  void OnSend() {
    emoticons.Close();
    if (YRCacheManager::GetRoleInfoModel().GetRoleLv() < levelToSpeak)
      return YRUtils::ShowNotice("s_tip_9026");
    // The emoticon filter sees the raw text and the word filter its result. The test for blanks
    // comes after both, since they may leave nothing but spaces.
    const std::string line = ZAVWorldFilter::CheckPartialValid(
        YRDefine::filterName::filter, YRUtils::FilterExpressionForNoneVipUser(input->GetString()));
    if (line.find_first_not_of(' ') == std::string::npos) return YRUtils::ShowNotice("chat_cant_empty");
    // The input is emptied only when the line was accepted; after a notice the player still has
    // her text and can try again.
    if (ChatChannel::Say(GetCurPageIndex(), line)) input->SetString("");
  }
  void ShowInput(bool show) override { inputRow->SetVisible(show); }
  void HideExpression() override { emoticons.Close(); }
  void AppendText(std::string_view text) override {
    input->SetString(input->GetString() + std::string(text));
  }

  // New lines.

  void OnNewWorldChat(const ChatPtr& line) override { AddSpoken(ChatTab::all, line); }
  void OnLeagueChat(const ChatPtr& line) override { AddSpoken(ChatTab::league, line); }
  void AddSpoken(int tab, const ChatPtr& line) {
    // Only tabs with a ChatLines behind them get here, all and league, so the index stays within
    // lists.
    auto* list = FindLogic<ChatLines>(lists[static_cast<std::size_t>(tab)]);
    if (!list) return;
    const bool isMissed = list->AddMessage(line);
    // The line is added whichever tab is open, but the strip is touched only for the current one.
    // A line that was seen passes null and so takes away an older tip.
    if (tab == GetCurPageIndex()) ShowNewChatTips(isMissed ? list->GetLastChatModel() : nullptr);
  }
  void OnNewSystemChat(const ChatPtr& line) override {
    // News goes both to its own list and among the lines of the whole court. The results are left
    // unused: such a line raises no strip by itself.
    for (const std::string_view name : {YRDefine::Logic::chat_system_list, YRDefine::Logic::chat_all_list})
      if (auto* list = FindLogic<ChatLines>(name)) list->AddMessage(line);
  }
  void OnNewGoisChat(const ChatPtr& line) override { OnNewSystemChat(line); }

  void ShowNewMsgIcon(int tab) override {
    // The open tab is being read, so it gets neither a mark nor a stored flag.
    if (tab == GetCurPageIndex()) return;
    if (tab == ChatTab::league) {
      AnimateNewMsgSpt(*leagueMark);
      YRChatManager::SetShowNewLeagueMsgIcon(true);
    } else if (tab == ChatTab::whisper) {
      AnimateNewMsgSpt(*whisperMark);
      YRChatWhisperManager::SetShowNewWhisperMsgIcon(true);
    }
  }

  void ShowNewChatTips(const ChatPtr& line) override {
    tip->SetVisible(line != nullptr);
    // Another line may still be standing in the strip when the next one is missed.
    tipStrip->RemoveAllChildren();
    if (!line) return StopTimer(&YRChatMultiplexLogic::CheckNeedShowNewChatTip);
    const auto words =
        YRUIUtils::CreateOneLineFormatLabelInNormalChatNodeConfig(*tipStrip, *line, Theme::brightYellow);
    words->SetAnchorPoint({0, 0.5f});
    words->SetPosition(0, tipStrip->GetContentSize().height / 2);
    // Scrolling is not reported here, so the position is looked at ten times a second for as long
    // as the strip is up.
    Every(0.1s, &YRChatMultiplexLogic::CheckNeedShowNewChatTip);
  }
  /// The player has come down to the last line.
  void CheckNeedShowNewChatTip() {
    ZAVDataListLogicExtend* const list = ListInView();
    if (!YRUIUtils::CheckLastItemVisibleInDataGridPage(list)) return;
    // The list forgets first; if only the strip were hidden, ShowTab would bring it back on the
    // next visit to this tab.
    if (auto* lines = dynamic_cast<ChatLines*>(list)) lines->ForgetNewChatTip();
    ShowNewChatTips(nullptr);
  }

  // Private conversations.

  void WhisperTo(std::string_view roleName) override {
    // The partner is set first because both ways read it. From another tab, the page change leads
    // to ShowTab, which finds a partner and refreshes the panel; on the whispers' tab no page
    // changes, so the panel is refreshed directly.
    YRChatWhisperManager::SetOpenPartner(roleName);
    if (GetCurPageIndex() != ChatTab::whisper) return ChangePageByPageIndex(ChatTab::whisper);
    if (auto* panel = FindLogic<WhisperPanel>()) panel->RefreshMessage();
  }
  void ShowWhisperChatLogic(bool show) override {
    input->SetString("");  // the next one must not read what was for another
    partners->SetVisible(!show);
    whispers->SetVisible(show);
    Flow::Settle();  // the lines need their room before they are written
  }

  // The way out.

  void SetOpenedFrom(std::string_view logicName) override { openedFrom = logicName; }
  void OnQuit() {
    // When SetOpenedFrom was not called the name is empty, and the chat just closes.
    if (openedFrom == familyHall)
      YRUtils::LeaveFor(*this, YRDefine::UIView::league_root);
    else
      ZAVLogicUtil::CloseLogic(this);
  }
};
REGISTER_LOGIC(YRChatMultiplexLogic);
