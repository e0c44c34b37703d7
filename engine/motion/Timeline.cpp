/*
 * Moves tweens through time and turns each moment into a share of a change. Step adds the frame's
 * time and calls Seek, which guards GoTo; GoTo finds the pass, and ShowPass eases its share and
 * hands it to the change. In a sequence that change is a Timeline, which turns the share back into
 * seconds and seeks its parts, so the same path runs again one level down.
 */
#include "engine/motion/Timeline.h"

#include <algorithm>
#include <limits>

#include "engine/core/Time.h"

namespace Engine {

namespace {
// Sums of frame lengths miss the exact figure by a little.
constexpr double slack = 1e-5;
constexpr double notReached = -1;
}  // namespace

TweenState::TweenState(std::unique_ptr<TweenChange> change, double seconds)
    : duration(std::max(0.0, seconds)), change(std::move(change)), birth(Time::FrameCount()) {}

double TweenState::Length() const {
  if (duration <= 0) return delay;
  return loops < 0 ? std::numeric_limits<double>::infinity() : delay + duration * loops;
}

bool TweenState::IsOf(const TweenTarget& other) const {
  if (!hasTarget) return false;
  return other.GetComponent() ? target == other.GetComponent() : object == &other.GetObject();
}

Timeline& TweenState::GetTimeline() const { return static_cast<Timeline&>(*change); }

void TweenState::BecomePartOf(const std::shared_ptr<TweenState>& whole) {
  isPart = true;
  sequence = whole;
  time = notReached;
  // An endless part would make the sequence's length infinite, so this has to happen before
  // Timeline::Add reads Length.
  if (loops < 0) loops = 1;
}

void TweenState::Step() {
  if (!IsRunning()) return;
  if (birth == Time::FrameCount()) return Seek(0);
  Seek(time + (isUnscaled ? Time::UnscaledDelta() : Time::Delta()));
}

void TweenState::Kill(bool isCompleted) {
  if (isCompleted && IsRunning() && Length() < std::numeric_limits<double>::infinity()) Seek(Length());
  isKilled = true;
}

void TweenState::Seek(double to) {
  if (isKilled || IsOrphan()) {
    isKilled = true;
    return;
  }
  try {
    GoTo(to);
  } catch (...) {
    isKilled = true;
    LogCurrentException("a tween");
  }
}

void TweenState::GoTo(double to) {
  const bool isForward = to >= time;
  time = to;
  if (!hasBegun) {
    if (time + slack < delay) return;
    hasBegun = true;
    change->Begin();
  }
  const int last = duration <= 0 ? 0 : loops < 0 ? std::numeric_limits<int>::max() : loops - 1;
  // With three passes of 2 seconds and no delay, 4.5 gives 2.25 passes, so pass 2 shows 0.25. At
  // 6, reached is held at 2 and the share is 1.
  const double passes = duration <= 0 ? 1 : std::max(0.0, time + slack - delay) / duration;
  const int reached = static_cast<int>(std::min<double>(passes, last));
  // A long frame may skip passes. Each still shows its end, so that a sequence's parts finish and
  // call back, and Rewind readies them for the next pass; Yoyo runs back from there instead.
  while (pass < reached && !isKilled) {
    ShowPass(pass++, 1);
    if (loopType != LoopType::Yoyo) change->Rewind();
  }
  pass = reached;
  const bool isAtEnd = passes >= last + 1.0;
  ShowPass(pass, isAtEnd ? 1 : std::max(0.0, (time - delay) / duration - pass));
  if (!isForward) isComplete = false;
  if (!isForward || !isAtEnd || isComplete || isKilled) return;
  // Set before the callback, so that calling Complete from within it can't set it off again.
  isComplete = true;
  if (onComplete) onComplete();
}

void TweenState::ShowPass(int index, double share) {
  const bool isBackwards = loopType == LoopType::Yoyo && index % 2 == 1;
  const auto progress = static_cast<float>(isBackwards ? 1 - share : share);
  const float eased = curve ? curve(progress) : Eased(Ease::Unset, progress);
  change->Show(loopType == LoopType::Incremental ? eased + static_cast<float>(index) : eased);
}

void TweenState::Withdraw() {
  Seek(0);
  // GoBack now skips this part and GoOn may run it again. hasBegun stays set, so its starting
  // value isn't read anew.
  time = notReached;
  isComplete = false;
}

void Timeline::Add(double start, std::shared_ptr<TweenState> tween) {
  start = std::max(0.0, start);
  lastStart = start;
  length = std::max(length, start + tween->Length());
  const auto after = std::ranges::upper_bound(parts, start, {}, &Part::start);
  parts.insert(after, {start, std::move(tween)});
}

void Timeline::Show(float share) {
  const double to = std::clamp(share, 0.0f, 1.0f) * length;
  if (to >= at)
    GoOn(to);
  else
    GoBack(to);
}

// Parts that have ended are left alone: a later one may be changing the same thing.
void Timeline::GoOn(double to) {
  at = to;
  for (size_t i = 0; i < parts.size() && parts[i].start <= to + slack; i++) {
    // A copy, since a callback may add parts and move the vector's contents.
    const auto [start, tween] = parts[i];
    if (!tween->isComplete) tween->Seek(std::max(0.0, to - start));
  }
}

void Timeline::GoBack(double to) {
  at = to;
  // Last to first: where parts change the same thing, the earliest has the final word.
  for (size_t i = parts.size(); i-- > 0;) {
    const auto [start, tween] = parts[i];
    if (tween->time == notReached) continue;
    if (to <= start) {
      tween->Withdraw();
    } else if (to < start + tween->Length()) {
      tween->Seek(to - start);
    }
  }
}

// With all its targets gone a sequence has nothing left to do.
bool Timeline::IsOrphan() const {
  const auto isTargeted = [](const Part& part) { return part.tween->hasTarget; };
  const auto isOrphan = [](const Part& part) { return !part.tween->hasTarget || part.tween->IsOrphan(); };
  // all_of alone would also hold for a sequence of mere delays, which has to run on.
  return std::ranges::any_of(parts, isTargeted) && std::ranges::all_of(parts, isOrphan);
}

}  // namespace Engine
