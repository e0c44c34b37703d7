#include "engine/core/SceneManager.h"
#include "engine/effects/Effect.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::BattleEffect {

// The skill effects that come with the program: a burst of sparks as soon as one appears.
class BuiltInBattleEffect : public Component {
  static constexpr int burst = 1;

  void OnStart() override {
    const auto effect = GetObject().NeedComponent<Effect>();
    effect->SetData(EffectData::BuiltIn("plain"));
    effect->Trigger(burst);
  }
};

PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0447", BuiltInBattleEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0448", BuiltInBattleEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0449", BuiltInBattleEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0450", BuiltInBattleEffect);

}  // namespace Varek::AssetBundle::BattleEffect
