#pragma once

#include <memory>
#include <string_view>

class ZAVLogicExtend;

/// Is told of every click, so that no screen plays click sounds itself.
class ZAVMusicDelegateExtend {
 public:
  virtual ~ZAVMusicDelegateExtend() = default;
  virtual void OnOpenLogic(ZAVLogicExtend&) {}
  virtual void OnCloseLogic(ZAVLogicExtend&) {}
  virtual void OnBtnClick(std::string_view /*nodeName*/) {}
  virtual void OnTabBtnClick(std::string_view /*nodeName*/) {}
};

/// The one delegate of a run; a silent one until the sound manager brings its own.
struct MusicDelegate {
  std::unique_ptr<ZAVMusicDelegateExtend> delegate = std::make_unique<ZAVMusicDelegateExtend>();
};
