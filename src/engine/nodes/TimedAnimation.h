#pragma once

#include "engine/nodes/CZAVNode.h"

struct Effect;

/// The base of animations that come from files: frames, vectors, particles. Those files are not delivered, so
/// each is drawn from the list of `Effects`, and reports `NodeEvent::AnimationStopped` when it is over.
class TimedAnimation : public CZAVNode {
 public:
  /// From the beginning.
  void Play();
  void Pause() { PauseActions(); }
  void Resume() { ResumeActions(); }
  void End();
  bool IsPlaying() const { return playing; }

  /// Over and over, until it is ended.
  void SetRepeats(bool on) { repeats = on; }
  /// Leaves its parent when it is over and all have heard of that.
  void SetRemovedAtEnd(bool on) { removedAtEnd = on; }
  /// The file or the name that it was made from.
  const std::string& GetPath() const { return path; }

 protected:
  /// It plays over what the animation holds.
  void VisitChildren(Canvas& canvas, const Affine& toStage, Colour tint) override;
  /// A moment of it, from 0 to 1.
  virtual void DrawMoment(Canvas& canvas, const Affine& toStage, Colour tint, float moment);
  bool Repeats() const { return repeats; }
  TimedAnimation(double seconds, Size size) : length(seconds) { SetContentSize(size); }
  void SetPath(std::string_view newPath);

 private:
  std::string path;
  const Effect* effect = nullptr;  // what it looks like, if not like sparks
  double length;
  float part = 0;  // of its length that has been shown
  bool playing = false, repeats = false, removedAtEnd = false;
};
