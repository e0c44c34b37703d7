#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::Login {

// The title's switch for the way to another server, which players don't see.
class LoginSceneScript : public Component {
 public:
  Ref<SceneObject> hostSelectorParts;

  void ActivateHostSelector() { hostSelectorParts->SetActive(true); }
  void InactivateHostSelector() { hostSelectorParts->SetActive(false); }
};

}  // namespace Varek::View::Login
