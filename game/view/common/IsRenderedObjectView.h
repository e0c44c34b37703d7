#pragma once
#include "engine/core/Component.h"
#include "engine/core/Log.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Stands on a figure and knows the view that makes it act in a battle. Where there is none it switches itself off.
class IsRenderedObjectView : public Component {
 public:
  Ref<Component> characterActionView;

 protected:
  void OnStart() override {
    if (!characterActionView) PENDING("takes the nearest action view above it (CharacterActionViewBase)");
    if (!characterActionView) SetEnabled(false);
  }
};

}  // namespace Varek::View::Common
