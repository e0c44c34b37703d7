#pragma once
#include "engine/core/IColored.h"
#include "engine/core/scene/SceneObject.h"
#include "engine/motion/TweenChange.h"

namespace Engine {

class TweenState;

enum class LoopType {
  Restart,      // jumps back to the start
  Yoyo,         // every second pass runs backwards
  Incremental,  // each pass begins where the last one ended
};

// A change over time. It starts with the call that makes it and runs by itself; the handle may be kept, dropped,
// awaited or killed. What it starts from is read when its delay is over.
//
//   Tween::Move(panel, {0, 100}, 0.3f).SetEase(Ease::OutBack).OnComplete({this, &Screen::ShowRows});
//   co_await Tween::Fade(cover, 0, 0.5f);
//   Sequence().Append(Tween::Scale(stamp, 1.2f, 0.1f)).Append(Tween::Scale(stamp, 1, 0.1f)).SetLoops(3);
//
// It ends without a callback when its target is destroyed. One of no length shows its end in the next step.
class Tween {
 public:
  static constexpr int Endless = -1;

  Tween() = default;  // none; it counts as ended

  // Anchored position; Local is within the parent, World on the canvas.
  static Tween Move(const TweenTarget& target, Vector2 to, double seconds);
  static Tween MoveX(const TweenTarget& target, float to, double seconds);
  static Tween MoveY(const TweenTarget& target, float to, double seconds);
  static Tween MoveLocal(const TweenTarget& target, Vector2 to, double seconds);
  // To a place on the stage, with its depth.
  static Tween MoveOnStage(const TweenTarget& target, const Vector3& to, double seconds);
  static Tween Resize(const TweenTarget& target, Vector2 sizeDelta, double seconds);
  static Tween Scale(const TweenTarget& target, Vector2 to, double seconds);
  static Tween Scale(const TweenTarget& target, float to, double seconds) { return Scale(target, {to, to}, seconds); }
  // Degrees, counter-clockwise, through the whole difference, however many turns that is.
  static Tween Rotate(const TweenTarget& target, float to, double seconds);
  // Of a component, or of the first one on the object that has a colour or an alpha. What can't fade by itself does so
  // with everything below it.
  static Tween Tint(const TweenTarget& target, const Color& to, double seconds);
  static Tween Fade(const TweenTarget& target, float toAlpha, double seconds);
  // Trembles around its place, less and less, with so many swings a second.
  static Tween Shake(const TweenTarget& target, float strength, double seconds, int swings = 10);
  // Its scale leaps by that much and swings back. Elasticity: how far it swings to the other side, 0 to 1.
  static Tween Punch(const TweenTarget& target, Vector2 scale, double seconds, int swings = 10, float elasticity = 1);
  // A value of a component: Tween::Property(gauge, &Image::FillAmount, &Image::SetFillAmount, 0.5f, 0.3f).
  template <class P, class T, class Get, class Set>
  static Tween Property(const P& target, Get get, Set set, T to, double seconds);
  // Hands each step's value to the function. SetTarget lets it end with an object.
  template <class T>
  static Tween Value(T from, T to, double seconds, std::type_identity_t<std::function<void(T)>> set) {
    return Tween(std::make_unique<ChangeOf<T>>([from] { return from; }, std::move(set), to), seconds);
  }
  // Does nothing but end.
  static Tween Delay(double seconds);

  Tween& SetEase(Ease ease);  // OutQuad when not set
  Tween& SetEase(std::function<float(float)> curve);
  Tween& SetDelay(double seconds);
  Tween& SetLoops(int count, LoopType type = LoopType::Restart);
  Tween& SetUnscaled(bool isUnscaled = true);   // runs on while the game's time stands still
  Tween& SetTarget(const TweenTarget& target);  // ends with it and is killed by it
  Tween& OnComplete(Callback<> callback);

  bool IsRunning() const;
  void Kill() const;      // stays where it is, without a callback
  void Complete() const;  // jumps to its end, callbacks included; an endless one stays where it is

  // All of an object with its components, or of one component, also inside of sequences; gives their number.
  static int Kill(const TweenTarget& target, bool isCompleted = false);
  static bool IsTweening(const TweenTarget& target);

  class Waiting;
  Waiting operator co_await() const;

 private:
  friend class Sequence;
  Tween(std::unique_ptr<TweenChange> change, double seconds);
  std::shared_ptr<TweenState> state;
};

// Tweens after and beside each other as one, which then loops, waits and ends as a whole. A tween is complete (delay,
// loops, ease) before it is added; an endless one runs once. On a way back callbacks are silent.
class Sequence : public Tween {
 public:
  Sequence();
  Sequence& Append(const Tween& tween);                  // after all the others
  Sequence& Join(const Tween& tween);                    // together with the one added last
  Sequence& Insert(double seconds, const Tween& tween);  // at a time from the start
};

class Tween::Waiting final : public WaitFor<Waiting> {
 public:
  explicit Waiting(const Tween& tween) : tween(tween) {}
  bool await_ready() const { return !tween.IsRunning(); }
  bool IsOver() override { return !tween.IsRunning(); }

 private:
  Tween tween;
};
inline Tween::Waiting Tween::operator co_await() const { return Waiting(*this); }

template <class P, class T, class Get, class Set>
Tween Tween::Property(const P& target, Get get, Set set, T to, double seconds) {
  return Tween(ChangeProperty(Ref(&*target), get, set, to), seconds).SetTarget(target);
}

}  // namespace Engine
