/*
 * Adds the dissolve to a picture on first demand and keeps it idle; Prepare sets it to its start,
 * and the caller then enables the animator to play it.
 */
#include "game/view/card/material/MaterialDissolve.h"

namespace Varek::View::Card {

Ref<MaterialDissolve> MaterialDissolve::Of(Image& picture) {
  if (const auto known = picture.GetComponent<MaterialDissolve>()) return known;
  const auto added = picture.GetObject().AddComponent<MaterialDissolve>();
  added->animator->SetEnabled(false);
  added->controller->SetEnabled(false);
  return added;
}

void MaterialDissolve::Prepare(const Color& edgeColor) {
  // A copy, because setting the edge colour on a shared material would recolour other pictures
  // that use it.
  const auto material = Material::Of("Dissolve")->Copy();
  material->SetColor("_EdgeColor", edgeColor);
  GetComponent<Image>()->SetMaterial(material);
  animator->SetEnabled(false);
  animator->Rebind();  // after a growth that failed it has played already
  controller->disp = 0;
  controller->SetEnabled(true);
}

}  // namespace Varek::View::Card
