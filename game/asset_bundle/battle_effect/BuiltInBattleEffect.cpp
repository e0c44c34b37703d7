#include "engine/core/scene/SceneManager.h"
#include "game/Varek.h"

// The effects of enemies' skills that come with the program. They have to be there as soon as they are made: whoever
// makes one kicks it at once.
namespace Varek::AssetBundle::BattleEffect {

class FoxFireEffect : public Component {};
class ScytheEffect : public Component {};
class ShacklesEffect : public Component {};
class BulwarkEffect : public Component {};

PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0447", FoxFireEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0448", ScytheEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0449", ShacklesEffect);
PREFAB("Prefab/Varek/battle_effect_prefab/battle_effect_prefab_0450", BulwarkEffect);

}  // namespace Varek::AssetBundle::BattleEffect
