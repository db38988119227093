/*
 * Opens the message box, fills it and reports the click on OK. ShowMessageBox opens the screen
 * first and then calls UpdateView, which stores the opener and the key and turns the text into
 * rich text. The click hands the key back to the opener, whose answer decides whether the box
 * closes.
 */
#include "core/YRCommonTipsLogic.h"

#include <fmt/format.h>

#include "engine/base/Strings.h"
#include "engine/nodes/CZAVFormatLabel.h"
#include "framework/LogicManager.h"
#include "platform/texts/CZAVHtmlHelpler.h"
#include "platform/texts/XMLManager.h"

/// The message box of the whole program: a text and one OK button, which tells the opener what was confirmed.
class YRCommonTipsLogic final : public ZAVUILogicExtend, public CommonTips {
  Child<CZAVFormatLabel> content{*this, "node_content"};
  // Weak, so that the box does not keep its opener alive; if that is gone, OK simply closes the
  // box.
  std::weak_ptr<ZAVLogicExtend> opener;
  std::string key;

  void RegisterCallback() override { OnClick("btn_ok", &YRCommonTipsLogic::OnOkBtnClicked); }

  void UpdateView(ZAVLogicExtend* newOpener, std::string_view text, std::string_view,
                  std::string_view newKey) override {
    opener = newOpener ? newOpener->weak_from_this() : std::weak_ptr<ZAVLogicExtend>();
    key = newKey;
    content->SetText(Format(text));
  }

  void OnOkBtnClicked() {
    // Null also when the opener does not implement CommonTipsOpener, so such a screen may open a
    // box and hears nothing.
    auto* asked = dynamic_cast<CommonTipsOpener*>(opener.lock().get());
    if (!asked || !asked->OnCommonTipsLoigcClosed(key)) ZAVLogicUtil::CloseLogic(this);
  }

  static RichText Format(std::string_view text) {
    std::string marked(text);
    // Later replacements also run over the markup put in by earlier ones, so a new token must not
    // occur in it.
    ReplaceAll(marked, "yb", R"(<img src="yuanbao.png"></img>)");
    ReplaceAll(marked, "yl", R"(<img src="money.png"></img>)");
    // Fifteen pairs from the text table, replaced before parsing so that they may bring tags of
    // their own.
    for (int number = 1; number <= 15; ++number)
      ReplaceAll(marked, XMLManager::GetString(fmt::format("html_token_{}_src", number)),
                 XMLManager::GetString(fmt::format("html_token_{}_des", number)));
    RichText result = CZAVHtmlHelpler(24, {47, 0, 0}).ParseHtmlString(marked);
    result.lineWidth = 322;
    result.lineHeight = 35;
    return result;
  }
};
REGISTER_LOGIC(YRCommonTipsLogic);

void ShowMessageBox(ZAVLogicExtend* parent, ZAVLogicExtend* opener, std::string_view text,
                    std::string_view key) {
  auto* box = dynamic_cast<CommonTips*>(ZAVLogicUtil::OpenLogic({"UICommonTips", "UICommonTips"}, parent));
  // Without a box that offers CommonTips the text is dropped silently.
  if (box) box->UpdateView(opener, text, "", key);
}
