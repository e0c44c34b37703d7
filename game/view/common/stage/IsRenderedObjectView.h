#pragma once
#include "game/view/character/battle/CharacterActionViewBase.h"

namespace Varek::View::Common {

// Stands on a figure and knows the view that makes it act in a battle. Where there is none it switches itself off.
class IsRenderedObjectView : public Component {
 public:
  Ref<Character::CharacterActionViewBase> characterActionView;

 protected:
  void OnStart() override {
    if (!characterActionView) characterActionView = GetComponentInParent<Character::CharacterActionViewBase>();
    if (!characterActionView) SetEnabled(false);
  }
};

}  // namespace Varek::View::Common
