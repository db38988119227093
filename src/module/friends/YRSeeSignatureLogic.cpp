/*
 * Shows a signature with its number of likes and, in a list beside it, the names of those who like
 * it. Both logics take the same `PlayerSignature` given at opening. Whether it is the player's own
 * is told by the open type in the friends cache, which must therefore be set before the screen
 * opens.
 */
#include "data/cache/YRFriendsAndEnemiesCacheModel.h"
#include "module/friends/Signature.h"
#include "module/profile/Doors.h"
#include "module/profile/SignatureEditor.h"
#include "util/Screen.h"

/// A signature and how many like it: a friend's, or the player's own with the way to the editor.
class YRSeeSignatureLogic final : public ZAVUILogicExtend {
  YRFriendsAndEnemiesCacheModel& people = YRCacheManager::GetFriendsAndEnemiesCacheModel();
  // Read once while the screen is built, 0 for the player's own; a later change of the open type
  // does not affect it.
  const bool isOwn = people.GetOpenType() == 0;
  const PlayerSignature shown = YRUtils::Given(*this, YRDefine::Param::UISeeSignature);

  void RegisterCallback() override { OnClick("btn_change", &YRSeeSignatureLogic::OnChange); }

  void CustomInitializeAfterDataAndResLoaded() override {
    Child<CZAVBtn>(*this, "btn_change")->SetVisible(isOwn);
    const auto write = [this](const char* label, std::string_view text) {
      Child<CZAVLabel>(*this, label)->SetString(text);
    };
    write("label_name", shown.name);
    write("lbl_vip", std::to_string(shown.vipLevel));
    write("label_praiseNum", std::to_string(shown.praiseNum));
    write("label_signature",
          fmt::format("{}{}", XMLManager::GetString("str_tips_32"),
                      shown.signature.empty() ? XMLManager::GetString("str_tips_5") : shown.signature));
  }

  // Puts the type back to 0, so that a friend's signature seen now does not make the next opening
  // count as a friend's too.
  void OnDestroy() override { people.SetOpenType(0); }

  // The profile is found before the close, because the editor opens over it. If it is not there,
  // this screen stays open and nothing happens.
  void OnChange() {
    ZAVLogicExtend* const profile = LogicManager::FindLogic("YRRoleInfoLogic");
    if (!isOwn || !profile) return;
    ZAVLogicUtil::CloseLogic(this);
    if (auto* editor = YRUtils::OpenOver<SignatureEditor>(*profile, UIView::rolesignaturepop))
      editor->SetCurrentText(YRCacheManager::GetRoleInfoModel().table.attr.signature);
  }
};
REGISTER_LOGIC(YRSeeSignatureLogic);

/// Who likes it.
class YRSeeSignatureListLogic final : public RowList<std::string> {
  const std::vector<std::string> names = YRUtils::Given(*this, YRDefine::Param::UISeeSignature).playerNameTab;

  std::vector<std::string> Rows() override { return names; }
  void FillCell(CZAVDataGrid& cell, const std::string& name) override {
    SetText(cell, "label_name", fmt::format("{}{}", name, XMLManager::GetString("str_tips_35")));
  }
};
REGISTER_LOGIC(YRSeeSignatureListLogic);
