#pragma once
#include <span>

#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// What the film of a god shows beside the god. Places, turns (degrees about each axis) and scales are those within the
// parent; all else comes from the god's bundle.
struct EffectObject {
  const char* objectName;
  Vector3 position, rotation, scale;
  const char* effectName = nullptr;  // none: as the object
  std::vector<EffectObject> childEffectObjects;

  std::string ResourceName() const { return effectName ? effectName : objectName; }
};

struct UltimateArtMovie {
  const char* SpineTextureName;       // the god's figure
  const char* BackgroundTextureName;  // none: that of the film
  std::vector<EffectObject> EffectObjects;

  // Without anything for a number that no god has.
  static const UltimateArtMovie& Of(int godType);
};

}  // namespace Varek::View::GvgBattle
