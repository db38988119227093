#pragma once

#include <functional>
#include <initializer_list>
#include <memory>
#include <vector>

#include "engine/nodes/CZAVNode.h"

/// Something a node does over time: moving, fading, waiting, calling. Actions are values; they are put
/// together with `Sequence`, `Together` and `Repeat` and given to `CZAVNode::RunAction`.
class Action {
 public:
  /// The working of one action on one node.
  class Play {
   public:
    virtual ~Play() = default;
    virtual void Start(CZAVNode&) {}
    /// Moves on by the given seconds. Gives the seconds left over when it has ended, else less than 0.
    virtual double Advance(CZAVNode& node, double seconds) = 0;
  };

  explicit Action(std::shared_ptr<Play> play) : play(std::move(play)) {}
  Action& WithTag(int newTag) {
    tag = newTag;
    return *this;
  }
  int GetTag() const { return tag; }
  Play& GetPlay() const { return *play; }

 private:
  std::shared_ptr<Play> play;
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
  bool paused = false;

 private:
  struct Entry {
    Action action;
    bool stopped = false;
  };
  std::vector<std::shared_ptr<Entry>> entries;
};

/// Every node with running actions. The main loop moves them on once a frame.
class RunningActions {
 public:
  void Add(const NodePtr& node);
  void Advance(double seconds);
  bool IsIdle() const { return nodes.empty(); }

 private:
  std::vector<std::weak_ptr<CZAVNode>> nodes;
};
