#pragma once

/// What others call on the list of practices, found as `YRDefine::Logic::YRPracticeDataListLogic`.
struct PracticeList {
  virtual ~PracticeList() = default;
  virtual void refresh() = 0;
};
