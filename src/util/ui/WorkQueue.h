#pragma once

#include <cstdint>
#include <string>

#include "common/Countdown.h"
#include "framework/lists/RowList.h"
#include "util/ui/Things.h"

/// Something that takes its time: a prince's lesson, a dish on the fire.
struct QueuedWork {
  int id = 0;
  ShownThing thing;          // its picture and frame
  std::int64_t end = 0;      // server milliseconds; 0 while it waits for its turn
  std::string minutes = {};  // that it takes

  bool IsRunning() const { return end != 0; }
  bool operator==(const QueuedWork& other) const { return id == other.id && end == other.end; }
};

/// Works that are done one after the other, on rows of the style "queue_row". The one that is under way
/// counts down. When its time is over the list says so. While the server still has it then, for its clock may
/// be a little behind or it may have refused, the list says so again some seconds later, then every minute.
/// The player may pay to have it finished at once.
class WorkQueue : public RowList<QueuedWork> {
 protected:
  WorkQueue();

  // The question whether to pay for the end, with its price.
  virtual std::string AskToFinish(std::int64_t millisecondsLeft) = 0;
  /// She has agreed, and it is still that work.
  virtual void Finish(const QueuedWork& work) = 0;
  virtual void OnOver(const QueuedWork& work) = 0;
  /// Not while the guide leads her through it.
  virtual bool MayFinish() const { return true; }

 private:
  QueuedWork running;
  Seconds patience = 0;  // until it is told again that the time is over
  Countdown untilOver{*this, [this](std::int64_t left) { ShowTimeLeft(left); }, [this] { OnTimeOver(); }};

  RowKey KeyOf(const QueuedWork& work) const final { return work.id; }
  void FillCell(CZAVDataGrid& cell, const QueuedWork& work) final;
  void CountDown() { untilOver.To(running.end); }
  bool IsStillRunning(const QueuedWork& work);
  void ShowTimeLeft(std::int64_t left);
  void ShowTimeLeftIn(CZAVNode& cell, std::int64_t left) const;
  void OnTimeOver();
  void TellOver();
  void OnFinish(const QueuedWork& work);
};
