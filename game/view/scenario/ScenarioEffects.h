#pragma once
#include "engine/assets/Assets.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Canvas.h"
#include "game/Varek.h"

namespace Engine {
class Animator;
class Effect;
}  // namespace Engine

namespace Varek::View::Scenario {

// An effect of a story or a talk. The templates in the bundles lie over one of its two kinds.
class IScenarioEffect {
 public:
  virtual void Init(Layer layer) = 0;
  virtual void Play() = 0;
  virtual bool isPlaying() const = 0;
  virtual void Stop() = 0;

 protected:
  ~IScenarioEffect() = default;
};

// Plays the first state of the animator on its object.
class AnimationScenarioEffect : public Component, public IScenarioEffect {
 public:
  void Init(Layer layer) override;
  void Play() override;
  bool isPlaying() const override;
  void Stop() override;
  void OnFinishAnimation() { Stop(); }

 private:
  WIRED_SELF(Canvas, canvas);
  bool _isPlaying{};
  Ref<Animator> animator;
};

// Plays the effect on its object.
class EffectKitScenarioEffect : public Component, public IScenarioEffect {
 public:
  void Init(Layer layer) override;
  void Play() override;
  bool isPlaying() const override;
  void Stop() override;

 private:
  WIRED_SELF(Canvas, canvas);
  Ref<Engine::Effect> effectInstance;
};

// Where such effects stand.
class ScenarioEffectExtension : public Component {
 public:
  // Ready to be played, on the layer of that name. None without a template.
  Ref<SceneObject> InstantiateEffect(const Ptr<Prefab>& effectPrefab, std::string_view effectLayerName);

 private:
  WIRED_SELF(Canvas, canvas);  // around those of the effects, which would else fill the screen
  WIRED(SceneObject, effectKitEffectContainer);
  WIRED(SceneObject, particleEffectContainer);
};

}  // namespace Varek::View::Scenario

namespace Varek {
using View::Scenario::IScenarioEffect;
using View::Scenario::ScenarioEffectExtension;
}  // namespace Varek
