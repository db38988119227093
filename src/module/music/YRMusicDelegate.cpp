/*
 * Picks the sound of a click by the name of the node and installs itself as the framework's music
 * delegate. Listed backgrounds stay silent, closing buttons and a few special entries have their
 * own sounds, and other names get the common one. Tabs share a single sound.
 */
#include "module/music/YRMusicDelegate.h"

#include <algorithm>
#include <initializer_list>
#include <memory>

#include "common/YRMusicManager.h"
#include "core/HandOver.h"
#include "define/Sounds.h"
#include "framework/LogicManager.h"

namespace {

const AtHandOver installClickSounds([] {
  ZAVLogicUtil::SetMusicDelegate(std::make_unique<YRMusicDelegate>());
});

}  // namespace

// Names are compared whole, so a new closing button sounds like a common one until its name is
// listed here.
void YRMusicDelegate::OnBtnClick(std::string_view nodeName) {
  namespace Sounds = YRDefine::MusicEffectType;
  const auto isAnyOf = [nodeName](std::initializer_list<std::string_view> names) {
    return std::find(names.begin(), names.end(), nodeName) != names.end();
  };
  if (isAnyOf({"btn_rect_bg_shadow", "btn_bg", "btn_rect_bg"}))
    return;  // backgrounds that only look like buttons
  if (isAnyOf({"btn_quit", "btn_return", "btn_close", "btn_close_teamlogic", "btn_close_roleinfo"}))
    YRMusicManager::PlayEffect(Sounds::Mirelot_SE_002_Back);
  else if (isAnyOf({"spt_stage", "spt_mall", "spt_stage_t", "btn_build_stage"}))
    YRMusicManager::PlayEffect(Sounds::Mirelot_SE_014_ButtonSp);
  else
    YRMusicManager::PlayEffect(Sounds::Mirelot_SE_001_Button);
}

void YRMusicDelegate::OnTabBtnClick(std::string_view) {
  YRMusicManager::PlayEffect(YRDefine::MusicEffectType::Mirelot_SE_003_Change);
}
