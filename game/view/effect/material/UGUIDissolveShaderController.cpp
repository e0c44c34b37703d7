/*
 * Draws three random numbers for red, green and blue at the start, with alpha fixed at 1.
 */
#include "game/view/effect/material/UGUIDissolveShaderController.h"

#include "engine/core/Random.h"
#include "engine/ui/Image.h"

namespace Varek::View::Effect {

void UGUIDissolveShaderController::OnStart() {
  GetComponent<Image>()->SetColor({Random::Value(), Random::Value(), Random::Value(), 1});
}

}  // namespace Varek::View::Effect
