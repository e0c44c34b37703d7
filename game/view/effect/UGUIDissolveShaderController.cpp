/*
 * Picks the image's colour once at the start, then copies `disp` into its material in each late
 * update, if it has one.
 */
#include "game/view/effect/UGUIDissolveShaderController.h"

#include "engine/core/Random.h"
#include "engine/ui/Image.h"

namespace Varek::View::Effect {

void UGUIDissolveShaderController::OnStart() {
  GetComponent<Image>()->SetColor({Random::Value(), Random::Value(), Random::Value(), 1});
}

void UGUIDissolveShaderController::OnLateUpdate() {
  if (const auto& material = GetComponent<Image>()->Material()) material->SetFloat("_Disp", disp);
}

}  // namespace Varek::View::Effect
