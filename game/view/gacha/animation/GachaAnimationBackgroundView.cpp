/*
 * Switches the camera of the hall together with the other children of its object, and names the
 * prefabs of both halls.
 */
#include "game/view/gacha/animation/GachaAnimationBackgroundView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Gacha {

void GachaAnimationBackgroundView::SetBackSpriteCamera(bool enable) {
  backSpriteCamera->SetEnabled(enable);
  // The camera's object stays active; only its component is switched.
  for (SceneObject* part : GetObject().Children())
    if (part != &backSpriteCamera->GetObject()) part->SetActive(enable);
}

PREFAB("Prefab/Varek/Gacha/GachaAnimation/BeforeResultRoot_start", GachaAnimationBackgroundView);
PREFAB("Prefab/Varek/Gacha/GachaAnimation/BeforeResultRootThirdAnniversary_start", GachaThirdAnniversaryBackgroundView);

}  // namespace Varek::View::Gacha
