/*
 * Plays the parts of an EffectData as a list of runs, each with its own clock and particle cloud.
 * Play, Trigger and OnEnable choose a variant, and Begin adds a run for each of its parts;
 * OnUpdate moves the runs on, drops those that are over and tells the end once none is left. Draw
 * goes through the same list from the back to the front and takes colour and place from the part's
 * curves at the run's time.
 */
#include "engine/effects/Effect.h"

#include "engine/core/Time.h"
#include "engine/render/Painter.h"
#include "engine/stage/Lens.h"

namespace Engine {

namespace {

using Kind = EffectData::Part::Kind;

// No two fountains look alike, and yet every run of the program does.
uint32_t NextSeed() {
  // The step is odd and the sum wraps at 32 bits, so no seed comes again before all 2^32 have been
  // used.
  static uint32_t seed = 0;
  return seed += 2654435761u;
}

Vector2 VectorAt(const Curve& curve, double time) {
  const AnimatedValue value = curve.At(time);
  return {value[0], value[1]};
}

}  // namespace

Ref<Effect> Effect::Create(EffectDataPtr data, SceneObject* parent) {
  const auto effect = SceneObject::Create("Effect", parent)->AddComponent<Effect>();
  effect->SetData(std::move(data));
  return effect;
}

void Effect::SetData(EffectDataPtr value) {
  // The runs point into the old data, so they have to go before it may be released.
  Stop();
  data = std::move(value);
  if (IsActiveAndEnabled()) OnEnable();
}

void Effect::Load() const {
  if (!data) return;
  for (const auto& part : data->parts)
    if (part.sprite && part.sprite->texture->Size() != Vector2()) part.sprite->texture->OnDevice();
}

void Effect::Play() {
  Stop();
  isPlaying = true;
  if (data) Begin(data->start);
}

void Effect::Trigger(int number) {
  isPlaying = true;
  if (!data) return;
  // The second trigger only empties the list. As isPlaying stays true, the next update finds
  // nothing running and tells the end; Stop would have kept it silent.
  if (std::exchange(wasTriggered, true) && data->playsOnce) return runs.clear();
  const auto found = data->triggers.find(number);
  Begin(found == data->triggers.end() ? data->otherTrigger : found->second);
}

void Effect::Stop() {
  runs.clear();
  isPlaying = wasTriggered = false;
}

void Effect::Begin(const EffectData::Variant& variant) {
  isPlaying = true;
  if (variant.stopsOthers) runs.clear();
  for (const size_t index : variant.parts) {
    const EffectData::Part& part = data->parts[index];
    // The clock starts below 0 by the delay and the part is drawn from 0 on.
    runs.push_back({&part, &variant, -part.delay, ParticleCloud(part.particles, NextSeed())});
    runs.back().cloud.Play();
  }
}

// Triggers that came while it was switched off wait for this moment, and go on.
void Effect::OnEnable() {
  // Without data nothing can run, so the next update goes straight to onEnd.
  if (!data) {
    isPlaying = true;
  } else if (!data->start.parts.empty() && std::ranges::count(runs, &data->start, &Run::variant) == 0) {
    Begin(data->start);
  }
}

void Effect::OnDisable() {
  Stop();
  SetColor({});
  extraScale = {1, 1};
  target = nullptr;
}

void Effect::OnUpdate() {
  if (!isPlaying) return;
  for (Run& run : runs) run.Advance(Time::Delta());
  std::erase_if(runs, [](const Run& run) { return run.IsOver(); });
  if (!runs.empty()) return;
  // Cleared before the call, so that a listener may start the effect again; then isPlaying is true
  // afterwards and the object isn't destroyed.
  isPlaying = false;
  onEnd();
  if (!isPlaying && data && data->removesItself) GetObject().Destroy();
}

void Effect::Run::Advance(double seconds) {
  time += seconds;
  // The cloud gets only the time since the delay ran out: from -0.1 a step of 0.25 leads to 0.15,
  // and 0.15 is what it advances.
  if (time > 0) cloud.Advance(std::min(seconds, time));
}

bool Effect::Run::IsOver() const {
  // A looping picture is never over, so it holds back onEnd until something clears the runs.
  return part->particles ? !cloud.IsPlaying() : !part->loops && time + timeSlack >= part->length;
}

void Effect::Draw(Painter& painter, const Paint& paint) const {
  Paint inPixels = paint;
  inPixels.transform = paint.transform * Affine2::Scale(extraScale * PixelSize);
  for (const Run& run : runs)
    if (run.time >= 0) DrawRun(painter, run, inPixels);
}

void Effect::DrawRun(Painter& painter, const Run& run, Paint paint) const {
  const EffectData::Part& part = *run.part;
  const double time = part.loops && part.length > 0 ? std::fmod(run.time, part.length) : run.time;
  const auto [r, g, b, a] = part.tint.At(time);
  paint.color = paint.color * part.color * Engine::Color{r, g, b, a * part.alpha.At(time)[0]};
  if (part.isTinted) paint.color = paint.color * run.variant->color;
  paint.isAdditive = part.isAdditive;

  const Vector2 scale = VectorAt(part.scale, time);
  // A beam's length comes from its target, so only the heights of size and scale count here, as
  // its width.
  if (part.kind == Kind::Beam) return DrawBeam(painter, part, part.size.y * scale.y * run.variant->scale, paint);
  if (part.kind == Kind::Screen) {
    paint.transform = {};
    return painter.Image(part.sprite, Rect::FromCorners({}, painter.TargetSize()), paint);
  }
  // The variant's scale stands outside the part's own place, so it spreads the parts apart as well
  // as enlarging them.
  paint.transform = paint.transform * Affine2::Scale(Vector2{1, 1} * run.variant->scale) *
                    Affine2::Of(part.at + VectorAt(part.offset, time), part.turn.At(time)[0], scale);
  if (part.particles) return run.cloud.Draw(painter, paint);
  const Vector2 corner = -part.size * part.pivot;
  painter.Image(part.sprite, Rect::FromCorners(corner, corner + part.size), paint);
}

// The target may stand at another depth, so the way leads over the screen.
void Effect::DrawBeam(Painter& painter, const EffectData::Part& part, float width, Paint paint) const {
  if (!target) return;
  const Lens lens = Lens::Of(GetObject());
  const Affine2 toScreen = lens.From(GetObject()) * Affine2::Scale(extraScale * PixelSize);
  // The target's place on the screen is taken back into the effect's own pixels, where the part's
  // place and width are given.
  const Vector2 way = toScreen.Inverse().Apply(lens.ToScreen(target->GetTransform().StagePosition())) - part.at;
  if (way.Length() == 0) return;
  // Across the way and as long as the beam is wide: a way of (30, 40) and a width of 10 give (-8,
  // 6). The picture's unit square is then stretched over both.
  const Vector2 side = Vector2{-way.y, way.x} * (width / way.Length());
  paint.transform = paint.transform * Affine2{way.x, way.y, side.x, side.y, part.at.x, part.at.y};
  painter.Image(part.sprite, {0, -0.5f, 1, 1}, paint);
}

void Effect::OnCopied(const Component& original) {
  Graphic::OnCopied(original);
  const auto& other = static_cast<const Effect&>(original);
  data = other.data;
  extraScale = other.extraScale;
}

}  // namespace Engine
