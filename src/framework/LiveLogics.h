#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <vector>

#include "framework/ZAVUILogicExtend.h"

/// Every live logic in opening order, the last on top: how one is found, opened and closed.
class LiveLogics {
 public:
  LiveLogics();

  const std::vector<std::shared_ptr<ZAVLogicExtend>>& All() const { return logics; }
  void Add(std::shared_ptr<ZAVLogicExtend> logic);
  void Remove(ZAVLogicExtend& logic);
  /// The last opened logic of that name, embedded ones too.
  ZAVLogicExtend* Find(std::string_view name) const;
  ZAVLogicExtend* FindIf(const std::function<bool(ZAVLogicExtend&)>& fits) const;
  /// Visits all, embedded ones too. What is visited may open and close screens.
  void ForEach(const std::function<void(const std::shared_ptr<ZAVLogicExtend>&)>& visit) const;

  /// What `AtLogin` has been given is due.
  void TellLogin() const {
    ForEach([](const auto& logic) { logic->TellLogin(); });
  }

  /// Gives nothing when there is no such view, or when its parent has closed.
  ZAVUILogicExtend* Open(std::string_view view, std::string_view configuration, ZAVLogicExtend* parent);
  /// Ends the logic now; `ZAVLogicUtil::CloseLogic` does so in its turn among the events.
  void Close(ZAVLogicExtend& logic);
  void ReplaceScene(std::string_view view, std::string_view configuration);

  /// The topmost screen that takes touches for itself alone.
  ZAVUILogicExtend* Front() const;

 private:
  std::vector<std::shared_ptr<ZAVLogicExtend>> logics;
  std::weak_ptr<ZAVLogicExtend> lastFront;

  void TellNewFront(bool closed);
};
