/*
 * Colours the wall and the lamp after the chosen way to draw, and keeps the lamp dark until the
 * first one is set.
 */
#include "game/view/drell_shooting_gacha/DrellShootingGachaBackgroundView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::DrellShootingGacha {

PREFAB("Prefab/Varek/DrellShootingGacha/DrellShootingGachaBackground", DrellShootingGachaBackgroundView);

void DrellShootingGachaBackgroundView::ShowLamp(bool isOn) {
  lampLight->GetObject().SetActive(isOn);
  lampRays->GetObject().SetActive(isOn);
}

void DrellShootingGachaBackgroundView::SetTexture(int probabilityId) {
  // Ids count from 1, so id 1 takes entry 0. Id 0 wraps round to the largest size_t and fails both
  // range checks.
  const auto index = static_cast<size_t>(probabilityId) - 1;
  if (index < wallColors->size()) wallImage->SetColor(wallColors->at(index));
  if (index < lampColors->size()) {
    lampLight->SetColor(lampColors->at(index));
    lampRays->SetColor(lampColors->at(index));
  }
  // The lamp goes on even if the id has no colour in the lists.
  ShowLamp(true);
}

}  // namespace Varek::View::DrellShootingGacha
