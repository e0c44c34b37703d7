#pragma once
#include "engine/motion/Tween.h"

namespace Engine {

class Timeline;

// A tween at work. Its time counts from the call that made it, or from its place in the sequence it is a part of.
class TweenState {
 public:
  TweenState(std::unique_ptr<TweenChange> change, double seconds);

  void Step();
  void Seek(double to);
  // Back to where the sequence had not reached it yet.
  void Withdraw();
  void Kill(bool isCompleted);

  // Delay and all passes; infinite when endless.
  double Length() const;
  bool IsRunning() const { return !isKilled && !isComplete && !(isPart && sequence.expired()); }
  bool IsOrphan() const { return hasTarget ? !target : change->IsOrphan(); }
  bool IsOf(const TweenTarget& other) const;

  void BecomePartOf(const std::shared_ptr<TweenState>& whole);
  bool IsPart() const { return isPart; }
  bool CanBeDropped() const { return isKilled || (isPart ? sequence.expired() : isComplete); }
  Timeline& GetTimeline() const;

  double duration, delay = 0;
  int loops = 1;
  LoopType loopType = LoopType::Restart;
  std::function<float(float)> curve;
  bool isUnscaled = false;
  Ref<const Object> target;
  Ref<SceneObject> object;
  bool hasTarget = false;
  Callback<> onComplete;

 private:
  friend class Timeline;
  void GoTo(double to);
  void ShowPass(int index, double share);

  std::unique_ptr<TweenChange> change;
  double time = 0;
  int pass = 0;
  int64_t birth;  // the frame it was made in, which is over for it already
  bool hasBegun = false, isComplete = false, isKilled = false;
  bool isPart = false;
  std::weak_ptr<TweenState> sequence;
};

// What a sequence changes: the times of its parts.
class Timeline final : public TweenChange {
 public:
  void Add(double start, std::shared_ptr<TweenState> tween);
  double Length() const { return length; }
  double LastStart() const { return lastStart; }

  void Show(float share) override;
  void Rewind() override { GoBack(0); }
  bool IsOrphan() const override;

 private:
  struct Part {
    double start;
    std::shared_ptr<TweenState> tween;
  };
  void GoOn(double to);
  void GoBack(double to);

  std::vector<Part> parts;  // by their start
  double at = 0, length = 0, lastStart = 0;
};

}  // namespace Engine
