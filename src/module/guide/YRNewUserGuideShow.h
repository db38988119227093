#pragma once

#include <memory>
#include <string_view>

#include "common/Fields.h"
#include "data/config/Guide.h"

class ZAVLogicExtend;
struct GuideOverlay;

/// One step of the guide while it is on show: it tells the server, lets through the touches that it wants and
/// waits for the one thing that ends it. This plain one shows nothing and never ends by itself.
class YRNewUserGuideShow : public std::enable_shared_from_this<YRNewUserGuideShow> {
 public:
  YRNewUserGuideShow(const GuideStepRow& step, GuideOverlay& overlay)
      : step(step), overlay(overlay), ext(step.ext, "&") {}
  virtual ~YRNewUserGuideShow() = default;

  const GuideStepRow& step;

  virtual void StartShowGuideStep();

  // What the overlay hears.
  virtual void OnBtnClicked(std::string_view /*nodeName*/) {}
  virtual void OnTabChanged(std::string_view /*logicName*/) {}
  virtual void OnJustWatchFinished() {}
  virtual void OnFightAniFinished() {}
  virtual void OnImageTouched() {}
  virtual void OnImageFadeOutFinished() {}
  /// Another try to find the target.
  virtual void OnStartCurStep() {}
  /// What it points at has left the stage, though the step goes on.
  virtual void OnTargetGone() {}
  /// Another window has come to the front, or has gone.
  void OnNewFront();

 protected:
  GuideOverlay& overlay;
  const Fields ext;

  virtual void FinishShowGuideStep();
  static void AddOtherClickNode(std::string_view logicName, std::string_view nodeName);
  /// The step happens in that screen, and not in the one that was in front when it began.
  void HappensIn(ZAVLogicExtend& logic);
  /// That screen has gone in the middle of the step.
  virtual void OnPlaceClosed() {}
  /// Every touch passes.
  static void OpenGate();

 private:
  std::weak_ptr<ZAVLogicExtend> place;

  static void AddBasicClickNode();
};

/// By the step's type, 1 to 12.
std::shared_ptr<YRNewUserGuideShow> CreateGuideShowObjByStepModel(const GuideStepRow& step,
                                                                  GuideOverlay& overlay);
