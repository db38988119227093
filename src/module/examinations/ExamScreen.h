#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "define/Views.h"
#include "module/palace/PalaceMap.h"
#include "util/Screen.h"

/// A whole page of the great examination. One leads to the next, and the return button of each back to the
/// palace map, whose residents they all carry.
class ExamScreen : public ZAVUILogicExtend, public PalaceMetaHolder {
 public:
  void SetMetaData(const PalaceMeta& meta) final { residents = meta; }

 protected:
  ExamScreen() { OnClick("btn_return", &ExamScreen::ReturnToPalace); }

  void ReturnToPalace() {
    isReturning = true;
    ZAVLogicUtil::CloseLogic(this);
  }
  /// The screen of another stage, which gets the residents.
  ZAVUILogicExtend* OpenStage(const YRDefine::View& view) const {
    auto* const screen =
        ZAVLogicUtil::OpenLogic(view, YRUtils::GetMainLogic());
    if (auto* stage = dynamic_cast<PalaceMetaHolder*>(screen); stage && residents)
      stage->SetMetaData(*residents);
    return screen;
  }
  /// Opens what comes next, once this screen has closed.
  std::function<void()> whenClosed;

 private:
  BottomBarHere bar{*this};
  std::optional<PalaceMeta> residents;
  bool isReturning = false;

  /// When the map is there again.
  virtual void OnReturned(PalaceMap& /*map*/) {}

  void OnDestroy() final {
    ZAVAppUtil::DispatchEventNow();
    if (isReturning && residents) {
      YRUtils::Open(YRDefine::UIView::UIPromotionPalace);
      if (auto* map = FindLogic<PalaceMap>()) {
        map->SetMetaData(*residents);
        OnReturned(*map);
      }
    }
    if (whenClosed) std::exchange(whenClosed, nullptr)();
  }
};
