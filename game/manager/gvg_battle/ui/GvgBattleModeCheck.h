#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::Manager::GvgBattle {

// Shows things on the stage of a guild battle only in those of its modes in which they can be seen.
class GvgBattleModeCheck {
 public:
  struct Place {
    Vector3 localPosition;
    float localScale = 1;
    bool isMirrored{};
  };

  static inline bool isSpMode = false;  // the player hunts for SP, which covers the stage

  // Hidden in any case: while isSpMode with hideSpMode, outside the field with hideSiegeModeForce, and without
  // isOtherTerm.
  static void Activate(SceneObject& object, bool enable, bool hideSpMode, bool hideSiegeModeForce, bool isOtherTerm);
  // None where it would be hidden.
  static Ref<SceneObject> Instantiate(const SceneObject& original, SceneObject& parent, const Place& place,
                                      bool hideSpMode, bool hideSiegeModeForce, bool isOtherTerm);

 private:
  static bool MayShow(bool hideSpMode, bool hideSiegeModeForce, bool isOtherTerm);
};

}  // namespace Varek::Manager::GvgBattle

namespace Varek {
using Manager::GvgBattle::GvgBattleModeCheck;
}  // namespace Varek
