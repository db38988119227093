/*
 * Opens and closes the emoticons of the chat and switches their pages. Page 2 has a picker of its
 * own, while pages 1 and 3 share another, which is told the page number. When the panel opens or
 * closes, the layout is settled before whenResized is called, so that the lists measure their new
 * room and not the old one.
 */
#include "module/chat/EmoticonPanel.h"

#include "module/chat/ChatParts.h"
#include "platform/layout/Flow.h"

namespace {

constexpr int pages = 3, smallOnes = 2;

void Show(std::string_view picker, bool show) {
  auto* const logic = FindLogic<ZAVUILogicExtend>(picker);
  if (!logic) return;
  logic->GetView()->SetVisible(show);
  if (show) logic->TellShown();
}

}  // namespace

EmoticonPanel::EmoticonPanel(ZAVUILogicExtend& chat, std::function<void()> whenResized)
    : chat(chat), whenResized(std::move(whenResized)) {
  // The handlers keep a pointer to this object, so it has to stay where it is for as long as the
  // chat can be clicked.
  chat.OnClick("btn_expression", [this] { OnExpressionClicked(); });
  for (const char* elsewhere : {"node_outof_chatexpress", "text_input"})
    chat.OnClick(elsewhere, [this] { Close(); });
  for (int page = 1; page <= pages; ++page)
    chat.OnClick(fmt::format("node_{}", page), [this, page] { OpenPage(page); });
}

void EmoticonPanel::OnExpressionClicked() {
  if (panel->GetIsVisible()) return Close();
  panel->SetVisible(true);
  OpenPage(smallOnes);
  Flow::Settle();
  whenResized();
}

void EmoticonPanel::Close() {
  // Callers close without asking whether the panel is open; when it is hidden already, the lists
  // are not disturbed.
  if (!panel->GetIsVisible()) return;
  panel->SetVisible(false);
  Flow::Settle();
  whenResized();
}

void EmoticonPanel::OpenPage(int page) {
  for (int other = 1; other <= pages; ++other)
    if (const auto mark = chat.FindNode(fmt::format("sprite_{}", other))) mark->SetVisible(other == page);
  Show(YRDefine::Logic::chat_expression, page == smallOnes);
  Show("YRChatNewExpressionLogic", page != smallOnes);
  auto* others = FindLogic<LargeEmoticons>();
  if (others && page != smallOnes) others->SetData(page);
}
