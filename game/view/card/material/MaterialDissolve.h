#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/view/effect/material/UGUIDissolveShaderController.h"

namespace Varek::View::Card {

// How the picture of a card or an item burns away when it is used up. Only the pictures that need it get one.
//
//   MaterialDissolve::Of(*image)->Prepare(edgeColor);
//   MaterialDissolve::Of(*image)->animator->SetEnabled(true);  // ends in the state "End"
class MaterialDissolve : public Component {
 public:
  static Ref<MaterialDissolve> Of(Image& picture);
  // Gives the picture a material of its own.
  void Prepare(const Color& edgeColor);

  WIRED_SELF(Animator, animator);

 private:
  WIRED_SELF(Effect::UGUIDissolveShaderController, controller);
};

}  // namespace Varek::View::Card
