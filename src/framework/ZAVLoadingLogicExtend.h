#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/ZAVUILogicExtend.h"

/// A screen that loads what its lists name, one thing a frame, and tells how far it is. A list is an XML file
/// of elements such as `<layout name="UIMail"/>` and `<picture path="bg/hall.jpg"/>`.
class ZAVLoadingLogicExtend : public ZAVUILogicExtend {
 public:
  virtual std::string_view GetConfigListRelativePath() const { return ""; }
  virtual std::string_view GetUserFileListRelativePath() const { return ""; }
  /// The list counts from 0: the configurations, then the user's files.
  virtual void OnOneResourceLoaded(int /*list*/, int /*index*/, int /*total*/) {}
  virtual void OnAllResourceLoaded(int /*total*/) {}

  void OnFirstPageShown() override;

 private:
  struct Resource {
    int list;
    std::string kind, name;
  };
  std::vector<Resource> queue;
  std::size_t loaded = 0;

  void ReadList(int number, std::string_view path);
  void LoadNext();
};

/// Loads within the frames of its own screen; here all loading does.
using ZAVSyncLoadingLogicExtend = ZAVLoadingLogicExtend;
