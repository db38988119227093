#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/nodes/CZAVNode.h"

/// Something a node does over time: moving, fading, waiting, calling. Actions are values that can be kept
/// and run on any number of nodes; `Actions.h` has the functions that make them.
class Action {
 public:
  /// How far a movement has come for a part of its time, both from 0 to 1.
  using Curve = std::function<float(float)>;

  /// One run of an action on one node.
  class Play {
   public:
    virtual ~Play() = default;
    virtual void Start(CZAVNode&) {}
    /// Moves on by the given seconds. Gives the seconds left over when it has ended, else less than 0.
    virtual double Advance(CZAVNode& node, double seconds) = 0;
    /// Seconds for which nobody need look after it: a delay. 0 while it moves.
    virtual double Rest() const { return 0; }
    /// Decoration; see `RepeatForever`.
    virtual bool IsEndless() const { return false; }
    /// Eases the movements of this action; what has no movement ignores it.
    virtual void SetCurve(const Curve&) {}
    /// It is to do nothing more, not even in the step that is running.
    virtual void Stop() {}
  };
  using Maker = std::function<std::unique_ptr<Play>()>;

  explicit Action(Maker make) : make(std::move(make)) {}
  std::unique_ptr<Play> NewPlay() const { return make(); }

  /// Also on the running action: `node.RunAction(...).WithTag(7)`, then `node.StopActionByTag(7)`.
  Action& WithTag(int newTag) {
    tag = newTag;
    return *this;
  }
  int GetTag() const { return tag; }

 private:
  Maker make;
  int tag = -1;
};

/// The running actions of one node.
class ActionList {
 public:
  Action& Add(CZAVNode& node, Action action);
  void Advance(CZAVNode& node, double seconds);
  void StopAll();
  void StopByTag(int tag);
  int Count() const;
  double Rest(const CZAVNode& node) const;
  bool paused = false;

 private:
  friend class RunningActions;
  struct Entry {
    Action action;
    std::unique_ptr<Action::Play> play;
    std::int64_t started;  // milliseconds of the clock
    bool fresh = true;
    bool stopped = false;
  };
  std::vector<std::shared_ptr<Entry>> entries;
  bool advancing = false;
  bool listed = false;  // among the running actions of the game

  static void Stop(Entry& entry);
  static bool IsResting(const Entry& entry, const CZAVNode& node);
  void DropStopped();
};

/// Every node with running actions. The main loop moves them on once a frame.
class RunningActions {
 public:
  void Add(CZAVNode& node, ActionList& actions);
  void Advance(double seconds);
  bool IsIdle() const { return running.empty(); }
  /// Seconds until one of them has something to do, at most as many as given.
  double Rest(double atMost) const;

 private:
  struct Running {
    std::weak_ptr<CZAVNode> node;
    ActionList* actions;  // the node's own
  };
  std::vector<Running> running;
};
