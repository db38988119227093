#pragma once

/// The list of practices as other screens call it, found as `YRDefine::Logic::YRPracticeDataListLogic`.
struct PracticeList {
  virtual ~PracticeList() = default;
  virtual void refresh() = 0;
};
