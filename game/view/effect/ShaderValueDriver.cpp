/*
 * Keeps a row for each shader value and, in every late update, joins the numbers of its fields in
 * order and writes them to the graphic's current material.
 */
#include "game/view/effect/ShaderValueDriver.h"

namespace Varek::View::Effect {

void ShaderValueDriver::Drive(const Ref<Graphic>& graphic, const char* name, std::vector<SceneField*> fields) {
  rows.push_back({&graphic, name, std::move(fields)});
}

void ShaderValueDriver::OnLateUpdate() {
  if (!image) image = GetComponent<Graphic>();
  // Comparing with the last copy avoids a new one each frame, yet a material set from outside is
  // copied in turn.
  if (isOnCopy && image && image->Material() && image->Material() != copy)
    image->SetMaterial(copy = image->Material()->Copy());
  for (const auto& [graphic, name, fields] : rows) {
    if (!*graphic || !(*graphic)->Material()) continue;
    std::vector<float> value;
    for (SceneField* field : fields) std::ranges::copy(field->Floats(), std::back_inserter(value));
    (*graphic)->Material()->SetVector(name, std::move(value));
  }
}

}  // namespace Varek::View::Effect
