#include "common/Notices.h"
#include "engine/nodes/CZAVTextField.h"
#include "module/windows/TwoButtonWindow.h"
#include "platform/texts/CZAVRegexHelpler.h"
#include "protocol/requests/Profile.h"

/// Takes the role's new name and sends it. The main scene hears what the server says to it.
class YRChangeNameTips final : public TwoButtonWindow {
 public:
  YRChangeNameTips() : TwoButtonWindow({.lineWidth = 340}) {}

 private:
  Child<CZAVTextField> textInput{*this, "text_input"};

  void OnAgreed() override {
    constexpr int renameItem = 1108, leastCharacters = 2, mostCharacters = 5;
    const std::string& name = textInput->GetString();
    if (name.empty()) return YRUtils::ShowNotice("roleName_is_empty");
    if (!CZAVRegexHelpler::CheckStringIsChinese(name, leastCharacters, mostCharacters))
      return YRUtils::ShowNotice("roleName_format_err");
    Ask(YRBridge::SendRoleName_1012, name, renameItem);
    Answer(true);
  }
};
REGISTER_LOGIC(YRChangeNameTips);
