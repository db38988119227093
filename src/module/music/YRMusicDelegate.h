#pragma once

#include "framework/ZAVMusicDelegateExtend.h"

/// Gives every click its sound.
struct YRMusicDelegate final : ZAVMusicDelegateExtend {
  void OnBtnClick(std::string_view nodeName) override;
  void OnTabBtnClick(std::string_view nodeName) override;
};
