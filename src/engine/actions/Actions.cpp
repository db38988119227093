/*
 * Builds the actions out of a few kinds of play: instant calls, tweens, sequences, groups and
 * repeats. An action is only a recipe; each run makes fresh plays, which read the node's state
 * when they start. Time flows through them as seconds: a play that ends hands back what it did not
 * use, and its parent gives that to the next one, so chains keep time whatever the frame rate. A
 * result below 0 means that the play is still running.
 */
#include "engine/actions/Actions.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>

namespace {

constexpr double hairsbreadth = 1e-6;  // sums of frames miss an end by less than that
constexpr double endlessPace = 0.032;  // seconds from one picture of a decoration to the next

// The arguments are kept by value and copied into every play, so one action can run on several
// nodes at once without shared state.
template <class Kind, class... Args>
Action MakeAction(Args... args) {
  return Action([=]() -> std::unique_ptr<Action::Play> { return std::make_unique<Kind>(args...); });
}

class InstantPlay final : public Action::Play {
 public:
  explicit InstantPlay(std::function<void(CZAVNode&)> call) : call(std::move(call)) {}
  // Uses no time: all the seconds go back, so the next step of a sequence begins in the same
  // frame. The call comes with the first advance, not with the start.
  double Advance(CZAVNode& node, double seconds) override {
    call(node);
    return seconds;
  }

 private:
  std::function<void(CZAVNode&)> call;
};

class TweenPlay final : public Action::Play {
 public:
  using Step = std::function<void(float)>;
  TweenPlay(double length, std::function<Step(CZAVNode&)> begin) : begin(std::move(begin)), length(length) {}

  void Start(CZAVNode& node) override {
    // Begun here and not when the action is made, so that the step starts from where the node is
    // now. A delay has no `begin` and leaves `step` empty.
    if (begin) step = begin(node);
  }
  double Advance(CZAVNode&, double seconds) override {
    elapsed += seconds;
    // Ten frames of 0.1 add up to slightly less than 1; without the tolerance such a tween would
    // need an eleventh. A length of 0 is over at once, which also avoids dividing by it.
    const bool over = elapsed >= length - hairsbreadth;
    if (step) {
      const float part = over ? 1 : static_cast<float>(elapsed / length);
      // The last step gets exactly 1 and skips the curve, so the node lands on its target even if
      // the curve ends slightly beside 1.
      step(curve && !over ? curve(part) : part);
    }
    // A tween of 0.5 s that gets 0.3 twice gives -1 first and then about 0.1 left over.
    return over ? std::max(elapsed - length, 0.0) : -1;
  }
  // Only a delay can be left alone: one of 2 s gives 1.5 after half a second, while a moving tween
  // asks for every frame.
  double Rest() const override { return step ? 0 : length - elapsed; }
  void SetCurve(const Action::Curve& newCurve) override { curve = newCurve; }

 private:
  std::function<Step(CZAVNode&)> begin;
  Step step;
  Action::Curve curve;
  double length, elapsed = 0;
};

class SequencePlay final : public Action::Play {
 public:
  explicit SequencePlay(std::vector<Action> steps) : steps(std::move(steps)) {}

  // Runs as many steps as the time allows. With a delay of 0.5 s, then a call, and a frame of 0.6
  // s, the delay leaves 0.1, the call runs in the same frame and 0.1 is handed on.
  double Advance(CZAVNode& node, double seconds) override {
    while (next < steps.size() || current) {
      if (!current) {
        // Made and started only when its turn comes, so it sees the node as the step before left
        // it.
        current = steps[next++].NewPlay();
        // The curve eases each step by itself, not the sequence as a whole.
        if (curve) current->SetCurve(curve);
        current->Start(node);
      }
      seconds = current->Advance(node, seconds);
      // The step may have stopped this very sequence; without the check the loop would go on to
      // the next one.
      if (stopped) return 0;
      if (seconds < 0) return -1;
      current.reset();
    }
    return seconds;
  }
  double Rest() const override { return current ? current->Rest() : 0; }
  void SetCurve(const Action::Curve& newCurve) override { curve = newCurve; }
  void Stop() override {
    stopped = true;
    if (current) current->Stop();
  }

 private:
  std::vector<Action> steps;
  std::size_t next = 0;
  std::unique_ptr<Play> current;
  Action::Curve curve;
  bool stopped = false;
};

class TogetherPlay final : public Action::Play {
 public:
  explicit TogetherPlay(const std::vector<Action>& actions) {
    for (const Action& action : actions) parts.push_back(action.NewPlay());
  }

  void Start(CZAVNode& node) override {
    for (const auto& part : parts) part->Start(node);
  }
  // Every part gets the full time, and the group ends with its longest part. Parts of 0.2 and 0.5
  // s in a frame of 0.6 leave 0.4 and 0.1, so 0.1 is handed on. An empty group ends at once and
  // uses nothing.
  double Advance(CZAVNode& node, double seconds) override {
    double left = seconds;
    bool over = true;
    for (auto& part : parts) {
      if (!part) continue;
      const double partLeft = part->Advance(node, seconds);
      if (stopped) return 0;
      if (partLeft < 0) {
        over = false;
      } else {
        left = std::min(left, partLeft);
        // An ended part is dropped, so that later frames pass it over.
        part.reset();
      }
    }
    return over ? left : -1;
  }
  double Rest() const override {
    double rest = std::numeric_limits<double>::infinity();
    for (const auto& part : parts)
      if (part) rest = std::min(rest, part->Rest());
    return rest;
  }
  void SetCurve(const Action::Curve& curve) override {
    // Must come before the first advance, as it does in `Eased` and in the sequences: later on,
    // ended parts are null.
    for (const auto& part : parts) part->SetCurve(curve);
  }
  void Stop() override {
    stopped = true;
    for (const auto& part : parts)
      if (part) part->Stop();
  }

 private:
  std::vector<std::unique_ptr<Play>> parts;
  bool stopped = false;
};

class RepeatPlay final : public Action::Play {
 public:
  static constexpr int forever = -1;
  RepeatPlay(int times, Action action) : action(std::move(action)), left(times) {}

  // Spends the time round by round: three rounds of 0.2 s in a frame of 0.5 complete two and leave
  // 0.1 for the third. With no rounds to do, all the time goes back.
  double Advance(CZAVNode& node, double seconds) override {
    while (left != 0) {
      if (!current) {
        current = action.NewPlay();
        if (curve) current->SetCurve(curve);
        current->Start(node);
      }
      const double before = seconds;
      seconds = current->Advance(node, seconds);
      if (stopped) return 0;
      if (seconds < 0) return -1;
      current.reset();
      // The count for an endless repeat is -1 and must stay so, or it would lose its meaning.
      if (left > 0) --left;
      // A round that takes no time would go round for ever here; the next one waits for the next frame.
      if (left == forever && before - seconds < hairsbreadth) return -1;
    }
    return seconds;
  }
  double Rest() const override {
    // An endless action is looked after at most once in 0.032 s, even while it moves; a longer
    // delay inside it still counts in full.
    return std::max(current ? current->Rest() : 0, IsEndless() ? endlessPace : 0);
  }
  bool IsEndless() const override { return left == forever; }
  void SetCurve(const Action::Curve& newCurve) override { curve = newCurve; }
  void Stop() override {
    stopped = true;
    if (current) current->Stop();
  }

 private:
  Action action;
  std::unique_ptr<Play> current;
  Action::Curve curve;
  int left;
  bool stopped = false;
};

std::uint8_t BlendByte(int from, int to, float part) {
  // Curves such as `BackOut` go beyond 1. From 0 to 255 at 1.1 gives about 280, which would wrap
  // round to a dark value without the clamp.
  const float value = std::lerp(static_cast<float>(from), static_cast<float>(to), part);
  return static_cast<std::uint8_t>(std::lround(std::clamp(value, 0.0F, 255.0F)));
}

Point BlendPoint(Point from, Point to, float part) {
  return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
}

/// Moves by a way that leaves room for others: where the node was moved meanwhile, it goes on from there.
Action FollowWay(Seconds time, std::function<Point(float part)> wayAt) {
  return Tween(time, [wayAt = std::move(wayAt)](CZAVNode& node) {
    return [&node, wayAt, start = node.GetPosition(), last = node.GetPosition()](float part) mutable {
      // Whatever moved the node since the last step shifts the start as well. If this action left
      // it at (10, 0) and it is now at (10, 5), the start moves by (0, 5). That is how two such
      // movements at once add up.
      start = start + (node.GetPosition() - last);
      last = start + wayAt(part);
      node.SetPosition(last);
    };
  });
}

Point PointOfBezier(Point a, Point b, Point c, Point d, float part) {
  const float rest = 1 - part;
  // The four weights add up to 1: at part 0 the point is `a`, at 1 it is `d`, and halfway they are
  // 1/8, 3/8, 3/8 and 1/8.
  return a * (rest * rest * rest) + b * (3 * rest * rest * part) + c * (3 * rest * part * part) +
         d * (part * part * part);
}

/// A ball that falls to the end and bounces three times, each bounce lower.
float BounceOutCurve(float part) {
  constexpr float span = 2.75F;
  // A parabola with its lowest point at `lowest / span`. Each one reaches 1 where the next takes
  // over, so the curve has no jumps: the second ends at 0.5 * 0.5 + 0.75 = 1. The dips go back to
  // 0.75, 0.9375 and 0.984375.
  const auto arc = [part](float lowest, float floor) {
    const float away = part - lowest / span;
    return span * span * away * away + floor;
  };
  if (part < 1 / span) return arc(0, 0);
  if (part < 2 / span) return arc(1.5F, 0.75F);
  if (part < 2.5F / span) return arc(2.25F, 0.9375F);
  return arc(2.625F, 0.984375F);
}

}  // namespace

// At once.

Action CallWithNode(std::function<void(CZAVNode&)> function) {
  return MakeAction<InstantPlay>(std::move(function));
}
Action Call(std::function<void()> function) {
  return CallWithNode([call = std::move(function)](CZAVNode&) { call(); });
}
Action Place(Point position) {
  return CallWithNode([position](CZAVNode& node) { node.SetPosition(position); });
}
Action Show() {
  return CallWithNode([](CZAVNode& node) { node.SetVisible(true); });
}
Action Hide() {
  return CallWithNode([](CZAVNode& node) { node.SetVisible(false); });
}
Action RemoveSelf() {
  // The caller in `RunningActions` holds the node during the step, so it outlives its own removal.
  return CallWithNode([](CZAVNode& node) { node.RemoveFromParent(); });
}

// Over time.

Action Tween(Seconds time, std::function<std::function<void(float part)>(CZAVNode&)> begin) {
  return MakeAction<TweenPlay>(time.value, std::move(begin));
}

// A tween with nothing to do, which is what lets `Rest` report the whole time that is left.
Delay::operator Action() const { return Tween(seconds, nullptr); }

Action MoveTo(Seconds time, Point position) {
  return Tween(time, [position](CZAVNode& node) {
    return [&node, from = node.GetPosition(), position](float part) {
      // Set from the fixed start, so anything else that moves the node meanwhile is overwritten;
      // `MoveBy` adds to it instead.
      node.SetPosition(BlendPoint(from, position, part));
    };
  });
}

Action MoveBy(Seconds time, Point way) {
  return FollowWay(time, [way](float part) { return way * part; });
}

Action BezierTo(Seconds time, Point control1, Point control2, Point end) {
  return Tween(time, [=](CZAVNode& node) {
    return [=, &node, from = node.GetPosition()](float part) {
      node.SetPosition(PointOfBezier(from, control1, control2, end, part));
    };
  });
}

Action BezierBy(Seconds time, Point control1, Point control2, Point end) {
  // The points are measured from where the node starts, whereas `BezierTo` takes them as
  // positions.
  return FollowWay(time, [=](float part) { return PointOfBezier({}, control1, control2, end, part); });
}

Action ScaleTo(Seconds time, float scale) { return ScaleTo(time, scale, scale); }

Action ScaleTo(Seconds time, float scaleX, float scaleY) {
  return Tween(time, [scaleX, scaleY](CZAVNode& node) {
    return [&node, scaleX, scaleY, fromX = node.GetScaleX(), fromY = node.GetScaleY()](float part) {
      node.SetScale(std::lerp(fromX, scaleX, part), std::lerp(fromY, scaleY, part));
    };
  });
}

Action RotateTo(Seconds time, float degrees) {
  return Tween(time, [degrees](CZAVNode& node) {
    return [&node, degrees, from = node.GetRotation()](float part) {
      // Goes straight from number to number and not the shorter way round: from 350 to 10 it turns
      // back by 340 degrees.
      node.SetRotation(std::lerp(from, degrees, part));
    };
  });
}

Action RotateBy(Seconds time, float degrees) {
  return Tween(time, [degrees](CZAVNode& node) {
    // The target is fixed at the start, so unlike with `MoveBy` two turns at once do not add up.
    return [&node, from = node.GetRotation(), to = node.GetRotation() + degrees](float part) {
      node.SetRotation(std::lerp(from, to, part));
    };
  });
}

Action SkewTo(Seconds time, Point degrees) {
  return Tween(time, [degrees](CZAVNode& node) {
    return [&node, degrees, from = node.GetSkew()](float part) {
      node.SetSkew(BlendPoint(from, degrees, part));
    };
  });
}

Action TurnBy(Seconds time, float fromDegrees, float degrees) {
  return Tween(time, [=](CZAVNode& node) {
    // Starts from the given angle, whatever the node's turn was before.
    return [=, &node](float part) { node.SetTurn(std::lerp(fromDegrees, fromDegrees + degrees, part)); };
  });
}

Action FadeTo(Seconds time, std::uint8_t opacity) {
  return Tween(time, [opacity](CZAVNode& node) {
    return [&node, opacity, from = node.GetOpacity()](float part) {
      node.SetOpacity(BlendByte(from, opacity, part));
    };
  });
}

Action FadeIn(Seconds time) {
  return Tween(time, [](CZAVNode& node) {
    // A fully opaque node would have nothing to fade, so it begins at 0; one at 100 goes on from
    // 100.
    if (node.GetOpacity() == 255) node.SetOpacity(0);
    return [&node, from = node.GetOpacity()](float part) { node.SetOpacity(BlendByte(from, 255, part)); };
  });
}

Action FadeOut(Seconds time) { return FadeTo(time, 0); }

Action TintTo(Seconds time, Colour colour) {
  return Tween(time, [colour](CZAVNode& node) {
    return [&node, colour, from = node.GetColour()](float part) {
      node.SetColour({BlendByte(from.r, colour.r, part), BlendByte(from.g, colour.g, part),
                      BlendByte(from.b, colour.b, part), BlendByte(from.a, colour.a, part)});
    };
  });
}

Action Blink(Seconds time, int times) {
  return Tween(time, [times](CZAVNode& node) {
    return [&node, times](float part) {
      const float turn = part * static_cast<float>(times);
      // Each round is hidden in its first half and shown in its second. With 3 times, part 0.1
      // gives 0.3 and hides, 0.2 gives 0.6 and shows. At the end the node is visible, even if it
      // was hidden before.
      node.SetVisible(part == 1 || turn - std::floor(turn) >= 0.5F);
    };
  });
}

// Put together.

Action SequenceOf(std::vector<Action> steps) { return MakeAction<SequencePlay>(std::move(steps)); }
Action TogetherOf(std::vector<Action> parts) { return MakeAction<TogetherPlay>(std::move(parts)); }
Action Repeat(int times, Action action) {
  // Keeps a negative count from being taken for `forever`, which is -1.
  return MakeAction<RepeatPlay>(std::max(times, 0), std::move(action));
}
Action RepeatForever(Action action) { return MakeAction<RepeatPlay>(RepeatPlay::forever, std::move(action)); }

// Eased.

Action Eased(Action action, Action::Curve curve) {
  // The wrapper is a new action with the tag -1, so the tag is carried over for `StopByTag` to
  // find it.
  const int tag = action.GetTag();
  return Action([inner = std::move(action), curve = std::move(curve)] {
           auto play = inner.NewPlay();
           // Replaces a curve that the inner action set: easing twice does not combine, the outer
           // one wins.
           play->SetCurve(curve);
           return play;
         })
      .WithTag(tag);
}

Action BounceOut(Action action) { return Eased(std::move(action), BounceOutCurve); }

Action BackOut(Action action) {
  return Eased(std::move(action), [](float part) {
    constexpr float overshoot = 1.70158F;
    const float rest = part - 1;
    // Starts at 0, is already at about 1.09 halfway and comes back to 1.
    return rest * rest * ((overshoot + 1) * rest + overshoot) + 1;
  });
}

Action ElasticOut(Action action, float period) {
  return Eased(std::move(action), [period](float part) {
    constexpr float circle = 2 * std::numbers::pi_v<float>;
    // The shift by a quarter period makes it start at 0. The period is a share of the whole time
    // and must not be 0: 0.3 gives about three swings, which die away by the factor of the power.
    return std::pow(2.0F, -10 * part) * std::sin((part - period / 4) * circle / period) + 1;
  });
}

Action SineOut(Action action) {
  return Eased(std::move(action), [](float part) { return std::sin(part * std::numbers::pi_v<float> / 2); });
}

Action EaseOut(Action action, float rate) {
  // With a rate of 2 a quarter of the time covers half the way. A rate below 1 starts slowly
  // instead, and 0 is not allowed.
  return Eased(std::move(action), [rate](float part) { return std::pow(part, 1 / rate); });
}
