/*
 * Lists the player's whisper conversations and lets one be opened, deleted or tapped on its head.
 * The rows are copied from the manager at each load, except while a search result is set: then
 * that is the only row until ShowAll clears it. Opening passes the partner's name through the
 * manager, from which the panel reads it. Opening and deleting both end by refreshing the unread
 * number on the roll.
 */
#include <algorithm>

#include "module/chat/ChatParts.h"
#include "module/chat/ChatRoll.h"
#include "module/chat/ChatScreen.h"
#include "util/chat/YRChatWhisperManager.h"
#include "util/Screen.h"
#include "util/ui/rows/PlayerRows.h"

/// A conversation as it was when the list was made, or nothing for the row that says that there are none.
using ShownPartner = std::shared_ptr<const WhisperConversation>;

/// With whom the player has whispered, the latest first.
class YRWhisperObjListLogic final : public RowList<ShownPartner>, public WhisperPartners {
  ShownPartner found;  // alone, until the search is over

  void RegisterCallback() override {
    OnRowClick("btn_view", &YRWhisperObjListLogic::OnViewBtnClicked);
    OnRowClick("btn_delete", &YRWhisperObjListLogic::OnDeleteBtnClicked);
    OnRowClick("datagrid_card_small", &YRWhisperObjListLogic::OnRoleheadClicked);
  }

  std::vector<ShownPartner> Rows() override {
    if (found) return {found};
    std::vector<ShownPartner> partners;
    // Each row owns a copy, so a row that is still held stays valid after its conversation has
    // been deleted in the manager.
    for (const auto& [name, talk] : YRChatWhisperManager::GetWhisperDataList())
      partners.push_back(std::make_shared<const WhisperConversation>(talk));
    // The id of the last line decides: 4, 9 and 7 come out as 9, 7, 4. Each conversation must have
    // a line, because back() on an empty list is undefined.
    std::ranges::sort(partners, std::greater(),
                      [](const ShownPartner& talk) { return talk->chatlist.back()->id; });
    // Adds a null pointer, which is why KeyOf and the click handlers test the partner first.
    if (partners.empty()) partners.emplace_back();
    return partners;
  }
  /// Whispers have come while another tab was open.
  void OnShownAgain() override { ShowAll(); }
  void ShowAll() override {
    // Has to come before the reload, since Rows returns nothing else as long as this is set.
    found.reset();
    Reload();
  }

  RowKey KeyOf(const ShownPartner& partner) const override { return partner ? partner->name : ""; }
  void FillCell(CZAVDataGrid& cell, const ShownPartner& partner) override {
    YRUIUtils::SetWhisperDataGridByTable(cell, partner.get());
  }

  void RefreshByData(const WhisperConversation& partner) override {
    // A copy, because the caller may pass a temporary, as the search does with a partner from the
    // server.
    found = std::make_shared<const WhisperConversation>(partner);
    ReloadFromStart();
  }

  static void CountUnread() {
    if (auto* roll = FindLogic<ChatRoll>()) roll->UpdateNotReadWhisperNum();
  }

  void OnViewBtnClicked(const ShownPartner& partner) {
    if (!partner) return;
    // Must precede the refresh, which asks the manager whose conversation is open.
    YRChatWhisperManager::SetOpenPartner(partner->name);
    if (auto* panel = FindLogic<WhisperPanel>()) panel->RefreshMessage();
    CountUnread();
  }

  void OnDeleteBtnClicked(const ShownPartner& partner) {
    if (!partner) return;
    YRUtils::OpenWormTipsLogic(*this, {.text = XMLManager::GetString("conform_delete_message"),
                                       .names = {partner->name},
                                       .answer =
                                           [this, name = partner->name] {
                                             YRChatWhisperManager::CleanChatDataByRoleName(name);
                                             // Also drops a search result, so a deleted partner
                                             // does not stay on as the only row.
                                             ShowAll();
                                             CountUnread();
                                           },
                                       .parent = GetRootLogic()});
  }

  void OnRoleheadClicked(const ShownPartner& partner) {
    auto* const chat = FindLogic<ChatScreen>();
    if (partner && chat && chat->GetCurChatListType() == YRDefine::ChatListType::whisper)
      YRUtils::OpenInteractLogic(partner->name, GetRootLogic());
  }
};
REGISTER_LOGIC(YRWhisperObjListLogic);
