#pragma once

#include "engine/nodes/CZAVNode.h"

/// The base of animations that come from files: frames, vectors, particles. Their files are not delivered,
/// so all of them show a short shower of golden sparks, and report `NodeEvent::AnimationStopped` at its end.
class TimedAnimation : public CZAVNode {
 public:
  /// From the beginning. A repeating one goes on until it is ended.
  void Play();
  void Pause() { PauseActions(); }
  void Resume() { ResumeActions(); }
  void End();
  bool IsPlaying() const { return playing; }

  void SetRepeats(bool on) { repeats = on; }
  /// Leaves its parent when it has ended.
  void SetRemovedAtEnd(bool on) { removedAtEnd = on; }
  const std::string& GetPath() const { return path; }

  void Draw(Canvas& canvas, const Affine& toStage, Colour tint) override;

 protected:
  explicit TimedAnimation(double seconds) : length(seconds) {}
  void SetPath(std::string_view newPath) { path = newPath; }

 private:
  std::string path;
  double length;
  float part = 0;  // of its length that has been shown
  bool playing = false, repeats = false, removedAtEnd = false;
};
