/*
 * Picks which plant of a background is seen, and switches effect cameras for developers.
 */
#include "game/view/common/stage/StageComponents.h"

namespace Varek::View::Common {

void BackGroundPlantSet::ViewPlant(int type, const std::string& layerName, int layerNum) {
  for (int each = 0; each < std::ssize(plantType); each++) plantType[each]->GetObject().SetActive(each == type);
  if (type < 0 || type >= std::ssize(plantType)) return;
  plantType[type]->SetColor({brightValue, brightValue, brightValue, 1});
  // An unknown layer name falls back to the usual layer.
  Sorting::Put(plantType[type]->GetObject(), LayerNamed(layerName).value_or(Sorting::UsualLayer), layerNum);
}

void EffectCameraCheckButton::ShowEffectCameraChangeView() {
  for (const auto& camera : effectCameras)
    if (camera) camera->SetEnabled(switchesOn);
  buttonText->SetText(switchesOn ? "True" : "False");
  // Holds what the next press will do; starting at false, the first press switches the cameras
  // off.
  switchesOn = !switchesOn;
}

}  // namespace Varek::View::Common
