/*
 * Makes tweens and keeps them running. Each factory wraps a getter and a setter, or a table of
 * swings, in a change and puts it into a TweenState that the handle shares with one global list.
 * StepAll goes through that list once per Update phase and then drops what has ended. Parts of a
 * sequence stay in the list, so they can be found by target, but only their sequence moves them.
 */
#include "engine/motion/Tween.h"

#include <algorithm>
#include <limits>

#include "engine/core/Frame.h"
#include "engine/motion/Timeline.h"
#include "engine/ui/CanvasGroup.h"

namespace Engine {

namespace {

std::vector<std::shared_ptr<TweenState>>& All() {
  // Made on first use and never deleted, so it doesn't depend on the order in which statics are
  // set up or torn down.
  static auto& tweens = *new std::vector<std::shared_ptr<TweenState>>;
  return tweens;
}

// Tweens that are made meanwhile have their first step in the next frame.
void StepAll() {
  auto& tweens = All();
  const size_t count = tweens.size();
  for (size_t i = 0; i < count; i++) {
    // A step may make tweens and so reallocate the list; the index and this copied pointer stay
    // valid where an iterator or reference would not.
    const auto tween = tweens[i];
    if (!tween->IsPart()) tween->Step();
  }
  // Only after the loop, as erasing earlier would shift the indexes. A completed part stays while
  // its sequence lives, since a loop or a way back may need it again.
  std::erase_if(tweens, [](const auto& tween) { return tween->CanBeDropped(); });
}
[[maybe_unused]] const bool isStepped = (Frame::On(FramePhase::Update, StepAll), true);

template <class F>
int KillWhere(bool isCompleted, F matches) {
  int killed = 0;
  // Completing a tween runs callbacks that may add to the list, so this goes through a copy.
  // Tweens made by those callbacks are spared, and one that a callback has already ended is not
  // counted.
  const auto snapshot = All();
  for (const auto& tween : snapshot) {
    if (!tween->IsRunning() || !matches(*tween)) continue;
    tween->Kill(isCompleted);
    killed++;
  }
  return killed;
}

}  // namespace

TweenTarget::TweenTarget(SceneObject& object) : object(&object) {}
TweenTarget::TweenTarget(Component& component) : object(&component.GetObject()), component(&component) {}
TweenTarget::TweenTarget(SceneObject* object) : object(object) {}
TweenTarget::TweenTarget(Component* component)
    : object(component ? &component->GetObject() : nullptr), component(component) {}

SceneObject& TweenTarget::GetObject() const {
  if (!object) throw NullReference("A tween's target");
  return *object;
}
const Object& TweenTarget::Identity() const {
  if (component) return *component;
  return GetObject();
}

Tween::Tween(std::unique_ptr<TweenChange> change, double seconds)
    : state(std::make_shared<TweenState>(std::move(change), seconds)) {
  // The list shares ownership, which is why a tween runs on when its handle is dropped.
  All().push_back(state);
}

namespace {

// The component itself when it has the interface, else the first on its object that does.
template <class Interface>
Ref<Interface> Find(const TweenTarget& target) {
  // dynamic_cast gives null for a null component, so a target that is a plain object goes straight
  // to the search.
  if (auto* own = dynamic_cast<Interface*>(target.GetComponent())) return {own, target.GetComponent()};
  return target.GetObject().GetComponent<Interface>();
}

// What can't fade by itself fades with everything below it.
Ref<IFadeable> FindFadeable(const TweenTarget& target) {
  if (auto found = Find<IFadeable>(target)) return found;
  const auto group = target.GetObject().AddComponent<CanvasGroup>();
  return {group.Get(), group.Get()};
}

template <class T, class Get, class Set>
std::unique_ptr<TweenChange> OfTransform(const TweenTarget& target, Get get, Set set, T to) {
  // Both functions ask the object for its transform at each call. The getter first runs in Begin,
  // after the delay, and std::invoke lets callers pass member functions as well as lambdas.
  const Ref<SceneObject> object = &target.GetObject();
  return std::make_unique<ChangeOf<T>>([object, get] { return std::invoke(get, object->GetTransform()); },
                                       [object, set](T value) { std::invoke(set, object->GetTransform(), value); }, to);
}

// The other axis is read afresh at every step, so MoveX and MoveY can run side by side on one
// object.
void SetAnchoredX(Transform& transform, float x) { transform.SetAnchoredPosition({x, transform.AnchoredPosition().y}); }
void SetAnchoredY(Transform& transform, float y) { transform.SetAnchoredPosition({transform.AnchoredPosition().x, y}); }

}  // namespace

Tween Tween::Move(const TweenTarget& target, Vector2 to, double seconds) {
  auto change = OfTransform(target, &Transform::AnchoredPosition, &Transform::SetAnchoredPosition, to);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::MoveX(const TweenTarget& target, float to, double seconds) {
  auto change = OfTransform(target, [](Transform& t) { return t.AnchoredPosition().x; }, SetAnchoredX, to);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::MoveY(const TweenTarget& target, float to, double seconds) {
  auto change = OfTransform(target, [](Transform& t) { return t.AnchoredPosition().y; }, SetAnchoredY, to);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::MoveLocal(const TweenTarget& target, Vector2 to, double seconds) {
  auto change = OfTransform(target, &Transform::LocalPosition, &Transform::SetLocalPosition, to);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::MoveOnStage(const TweenTarget& target, const Vector3& to, double seconds) {
  auto change = OfTransform(target, &Transform::StagePosition, &Transform::SetStagePosition, to);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::Resize(const TweenTarget& target, Vector2 sizeDelta, double seconds) {
  auto change = OfTransform(target, &Transform::SizeDelta, &Transform::SetSizeDelta, sizeDelta);
  return Tween(std::move(change), seconds).SetTarget(target);
}
Tween Tween::Scale(const TweenTarget& target, Vector2 to, double seconds) {
  return Tween(OfTransform(target, &Transform::Scale, &Transform::SetScale, to), seconds).SetTarget(target);
}
Tween Tween::Rotate(const TweenTarget& target, float to, double seconds) {
  return Tween(OfTransform(target, &Transform::Rotation, &Transform::SetRotation, to), seconds).SetTarget(target);
}
Tween Tween::Tint(const TweenTarget& target, const Color& to, double seconds) {
  // The coloured component is looked up now, but its colour is read when the tween begins. The
  // tween is tied to the given target even if the colour belongs to another component of the
  // object.
  return Tween(ChangeProperty(Find<IColored>(target), &IColored::Color, &IColored::SetColor, to), seconds)
      .SetTarget(target);
}
Tween Tween::Fade(const TweenTarget& target, float toAlpha, double seconds) {
  return Tween(ChangeProperty(FindFadeable(target), &IFadeable::Alpha, &IFadeable::SetAlpha, toAlpha), seconds)
      .SetTarget(target);
}

namespace {

// Leads through offsets from where the object is when it begins, and back there.
class Swinging final : public TweenChange {
 public:
  using Get = Vector2 (Transform::*)() const;
  using Set = void (Transform::*)(Vector2);
  Swinging(SceneObject& object, Get get, Set set, std::vector<Vector2> offsets)
      : object(&object), get(get), set(set), offsets(std::move(offsets)) {}

  void Begin() override { origin = (object->GetTransform().*get)(); }
  void Show(float share) override {
    // With 5 offsets, a share of 0.6 gives 2.4: four tenths of the way from offset 2 to offset 3.
    // At share 1 the index is held at 3, so that index + 1 stays within the table. This needs at
    // least two offsets.
    const float at = std::clamp(share, 0.0f, 1.0f) * static_cast<float>(offsets.size() - 1);
    const size_t index = std::min(static_cast<size_t>(at), offsets.size() - 2);
    const Vector2 offset = Between(offsets[index], offsets[index + 1], at - static_cast<float>(index));
    (object->GetTransform().*set)(origin + offset);
  }

 private:
  Ref<SceneObject> object;
  Get get;
  Set set;
  std::vector<Vector2> offsets;
  Vector2 origin;
};

// Each swing is shorter than the one before; the first and the last place are the origin.
template <class F>
std::vector<Vector2> Swings(double seconds, int aSecond, F offset) {
  // Half a second at 10 swings a second gives 5, so 6 places: the inner four are scaled by 0.8,
  // 0.6, 0.4 and 0.2. The minimum of 2 leaves at least one place away from the origin.
  const int count = std::max(2, static_cast<int>(seconds * aSecond));
  std::vector<Vector2> offsets(count + 1);
  for (int i = 1; i < count; i++) offsets[i] = offset(i) * (1 - static_cast<float>(i) / static_cast<float>(count));
  return offsets;
}

}  // namespace

Tween Tween::Shake(const TweenTarget& target, float strength, double seconds, int swings) {
  // The golden angle beside half a turn: to and fro, but never twice in the same direction.
  const auto offset = [&](int i) { return Affine2::Rotation(i * (180 + 137.5f / 4)).Apply({strength, 0}); };
  // The offsets already die down by themselves; linear easing keeps the swings evenly spaced in
  // time, where the default would crowd them at the start.
  return Tween(std::make_unique<Swinging>(target.GetObject(), &Transform::LocalPosition, &Transform::SetLocalPosition,
                                          Swings(seconds, swings, offset)),
               seconds)
      .SetEase(Ease::Linear)
      .SetTarget(target);
}

Tween Tween::Punch(const TweenTarget& target, Vector2 scale, double seconds, int swings, float elasticity) {
  // A scale of 0.2 with elasticity 0.5 and a count of 4 gives 0, 0.15, -0.05, 0.05, 0. Capturing
  // by reference is enough, because Swings calls this before Punch returns.
  const auto offset = [&](int i) { return i % 2 == 1 ? scale : scale * -elasticity; };
  return Tween(std::make_unique<Swinging>(target.GetObject(), &Transform::Scale, &Transform::SetScale,
                                          Swings(seconds, swings, offset)),
               seconds)
      .SetEase(Ease::Linear)
      .SetTarget(target);
}

Tween Tween::Delay(double seconds) { return Tween(std::make_unique<TweenChange>(), seconds); }

Tween& Tween::SetEase(Ease ease) {
  return SetEase([ease](float progress) { return Eased(ease, progress); });
}
Tween& Tween::SetEase(std::function<float(float)> curve) {
  state->curve = std::move(curve);
  return *this;
}
Tween& Tween::SetDelay(double seconds) {
  // A sequence takes a part's delay into its length when the part is added, so a later change here
  // would not move the sequence's end.
  state->delay = std::max(0.0, seconds);
  return *this;
}
Tween& Tween::SetLoops(int count, LoopType type) {
  state->loops = count == 0 ? 1 : count;
  state->loopType = type;
  return *this;
}
Tween& Tween::SetUnscaled(bool isUnscaled) {
  state->isUnscaled = isUnscaled;
  return *this;
}
Tween& Tween::SetTarget(const TweenTarget& target) {
  // Both are kept: the tween ends with the exact component it was given, while a search by object
  // also finds the tweens of its components.
  state->target = Ref<const Object>(&target.Identity());
  state->object = &target.GetObject();
  state->hasTarget = true;
  return *this;
}
Tween& Tween::OnComplete(Callback<> callback) {
  state->onComplete = std::move(callback);
  return *this;
}

bool Tween::IsRunning() const { return state && state->IsRunning(); }
void Tween::Kill() const {
  if (state) state->Kill(false);
}
void Tween::Complete() const {
  if (state) state->Kill(true);
}

int Tween::Kill(const TweenTarget& target, bool isCompleted) {
  return KillWhere(isCompleted, [&](const TweenState& tween) { return tween.IsOf(target); });
}
bool Tween::IsTweening(const TweenTarget& target) {
  return std::ranges::any_of(All(), [&](const auto& tween) { return tween->IsRunning() && tween->IsOf(target); });
}

// Linear, so that the parts' time runs evenly and only their own easing shapes them. The length is
// 0 until Insert adds something.
Sequence::Sequence() : Tween(std::make_unique<Timeline>(), 0) { SetEase(Ease::Linear); }

// After a part of 1 second, Append puts the next at 1. If that lasts 0.5, a joined one of 2
// seconds also starts at 1, and the next Append comes at 3.
Sequence& Sequence::Append(const Tween& tween) { return Insert(state->duration, tween); }
Sequence& Sequence::Join(const Tween& tween) { return Insert(state->GetTimeline().LastStart(), tween); }
Sequence& Sequence::Insert(double seconds, const Tween& tween) {
  // First, because it cuts an endless tween to one pass before Add measures it. The part refers to
  // its sequence weakly while the Timeline owns the part, so the two don't keep each other alive.
  tween.state->BecomePartOf(state);
  state->GetTimeline().Add(seconds, tween.state);
  state->duration = state->GetTimeline().Length();
  return *this;
}

}  // namespace Engine
