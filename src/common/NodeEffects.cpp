#include "common/NodeEffects.h"

#include "define/Sounds.h"
#include "engine/actions/Actions.h"
#include "module/music/YRMusicManager.h"

namespace YRUtils {

void ShowShakeAni(CZAVNode& node, float scale, float otherScale) {
  node.SetScale(scale);
  node.RunAction(RepeatForever(Sequence(ScaleTo(0.15, otherScale), ScaleTo(0.15, scale),
                                        ScaleTo(0.15, otherScale), ScaleTo(0.15, scale), Delay(1.5))));
}

void ShowTipIcon(CZAVNode* badge, bool show) {
  if (!badge || (show && badge->GetRunningActions() > 0)) return;
  badge->StopAllActions();
  badge->SetScale(1);
  badge->SetVisibleRecur(show);
  if (show) ShowShakeAni(*badge, 1, 1.2F);
}

void ToggleDataGridBgHandler(CZAVDataGrid* cell, std::string_view spriteName, bool show) {
  if (const NodePtr sprite = cell ? cell->FindNode(spriteName) : nullptr) sprite->SetVisible(show);
}

void UpdateButtonText(CZAVBtn& button, std::string_view text) {
  button.SetNormalTitle(text);
  button.SetSelectedTitle(text);
  button.SetDisabledTitle(text);
}

void PlayClickMusicEffect() { YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_001_Button); }

}  // namespace YRUtils
