#pragma once
#include "engine/effects/EffectData.h"
#include "engine/stage/Sorting.h"

namespace Engine {

// A hit, a glow, a beam: pictures and particles that play on the game's time.
//
//   const auto effect = Effect::Create(EffectData::BuiltIn("hit"), effectRoot);
//   effect->GetObject().GetTransform().SetStagePosition(place);
//   effect->Trigger(4);
//
// What its data plays from the start begins whenever it is switched on. Switching it off makes it fresh for a pool: it
// stops and forgets its colour, its extra scale and its target.
class Effect : public StageGraphic {
 public:
  static Ref<Effect> Create(EffectDataPtr data, SceneObject* parent = nullptr);

  const EffectDataPtr& Data() const { return data; }
  // None: it shows nothing, and whatever is played ends with the next update.
  void SetData(EffectDataPtr value);
  // Puts its pictures on the device now, so that the first use doesn't hold up a frame.
  void Load() const;

  void Play();               // anew, what its data plays from the start
  void Trigger(int number);  // starts that variant beside those that run
  void Stop();               // at once, without telling an end
  bool IsPlaying() const { return isPlaying; }
  Event<> onEnd;  // when the last part of everything that ran is over

  // Beside the scale of its object.
  Vector2 ExtraScale() const { return extraScale; }
  void SetExtraScale(Vector2 value) { extraScale = value; }
  // Beams reach from the effect to it; without one they don't show.
  void SetTarget(Ref<SceneObject> value) { target = std::move(value); }

  void Draw(Painter& painter, const Paint& paint) const override;

 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override;

 private:
  struct Run {
    const EffectData::Part* part;
    const EffectData::Variant* variant;
    double time;  // below 0 while it waits
    ParticleCloud cloud;

    void Advance(double seconds);
    bool IsOver() const;
  };
  void Begin(const EffectData::Variant& variant);
  void DrawRun(Painter& painter, const Run& run, Paint paint) const;
  void DrawBeam(Painter& painter, const EffectData::Part& part, float width, Paint paint) const;

  EffectDataPtr data;
  std::vector<Run> runs;
  bool isPlaying = false, wasTriggered = false;
  Vector2 extraScale{1, 1};
  Ref<SceneObject> target;
};

}  // namespace Engine
