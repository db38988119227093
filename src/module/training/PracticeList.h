#pragma once

/// The calls of other screens to the list of practices, found as `YRDefine::Logic::YRPracticeDataListLogic`.
struct PracticeList {
  virtual ~PracticeList() = default;
  virtual void refresh() = 0;
};
