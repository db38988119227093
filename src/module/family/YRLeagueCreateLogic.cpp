/*
 * Checks the typed name and password, then asks the server to found the family. FindProblem
 * returns the text key of a notice, or nothing when the request may go out. After the reply the
 * player is brought back to the main screen and on to her family through the bottom bar.
 */
#include <algorithm>

#include "engine/nodes/CZAVTextField.h"
#include "module/mainscene/BottomBar.h"
#include "platform/texts/CZAVRegexHelpler.h"
#include "platform/texts/WordFilter.h"
#include "protocol/requests/Family.h"
#include "util/Screen.h"

/// Founds a family, which the player then leads.
class YRLeagueCreateLogic final : public ZAVUILogicExtend {
  HiddenTaskIcon taskIcon{*this};
  Child<CZAVTextField> name{*this, "txf_name"}, password{*this, "txf_password"},
      description{*this, "txf_description"};

  void RegisterCallback() override {
    OnClick("btn_create", &YRLeagueCreateLogic::OnCreateClicked);
    OnReply(YRBridge::SendFamilyFounding_1351, [] {
      // The order matters: the waiting events are dispatched after the return and before the bar
      // is looked up. Without a bar nothing more is opened.
      YRUtils::BackToMainLogic();
      ZAVAppUtil::DispatchEventNow();
      if (auto* bar = FindLogic<BottomBar>()) bar->OnBtnLeagueClicked();
    });
  }

  void OnCreateClicked() {
    if (const std::string_view problem = FindProblem(); !problem.empty()) return YRUtils::ShowNotice(problem);
    // The description passes through the word filter; name and password go out as typed.
    Ask(YRBridge::SendFamilyFounding_1351, name->GetString(), password->GetString(),
        ZAVWorldFilter::CheckPartialValid(YRDefine::filterName::filter, description->GetString()));
  }

  /// The notice for the first rule that is broken.
  std::string_view FindProblem() {
    constexpr int shortestName = 2, longestName = 5;
    constexpr std::size_t shortestPassword = 3, longestPassword = 12;
    const std::string& secret = password->GetString();
    // Plain ranges keep the test independent of the locale and turn down every byte of a non-ASCII
    // character.
    const auto isLetterOrDigit = [](char sign) {
      return (sign >= '0' && sign <= '9') || (sign >= 'a' && sign <= 'z') || (sign >= 'A' && sign <= 'Z');
    };
    if (!CZAVRegexHelpler::CheckStringIsChinese(name->GetString(), shortestName, longestName))
      return "please_input_valid_league_name";
    // Tested before the length, or an empty password would get the notice about length. "ab" fails
    // by length, "ab_1" only by its underscore.
    if (secret.empty()) return "password_is_empty";
    if (secret.size() < shortestPassword || secret.size() > longestPassword) return "league_password_length";
    if (!std::ranges::all_of(secret, isLetterOrDigit)) return "password_format_err";
    return "";
  }
};
REGISTER_LOGIC(YRLeagueCreateLogic);
