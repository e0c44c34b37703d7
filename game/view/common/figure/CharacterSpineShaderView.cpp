/*
 * Loads a character's large art, then sorts and places it inside a layout. SetSpine stores the
 * manager that the load brings before it calls SetLayer and SetTransform, since both read it, and
 * runs the caller's callback last. OnDisable and OnEnable together clear out art from the last
 * showing.
 */
#include "game/view/common/figure/CharacterSpineShaderView.h"

#include "engine/core/Log.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Common {

void CharacterSpineShaderView::SetSpine(Ptr<CharacterModel> characterModel, bool mask, bool deletion, Vector2 offset,
                                        Callback<> callback) {
  characterSpineL->Setup(std::move(characterModel), mask, deletion, Guarded(this, [=, this](Ref<Manager> manager) {
                           characterSpineManager = manager;
                           SetLayer();
                           SetTransform(offset);
                           if (callback) callback();
                         }));
}

void CharacterSpineShaderView::SetLayer() {
  if (!characterSpineManager || !characterSpineManager->SpineObject())
    return Log::Error("Error:characterSpineManager or characterSpineManager.SpineObject == null");
  SortInPlace(*characterSpineManager->SpineObject(), LayerOf(GetObject()));
}

void CharacterSpineShaderView::SetTransform(Vector2 offset) {
  Transform& art = characterSpineManager->SpineObject()->GetTransform();
  // The offset isn't stored, so calls don't add up: with spinePosition (0, -400), an offset of (0,
  // 50) gives (0, -350) however often it is set.
  art.SetLocalStagePosition(spinePosition.Get() + offset);
  art.SetScale(spineScale);
}

void CharacterSpineShaderView::SetSortingLayerAndOrder(Layer sortingLayer, int orderInLayer) {
  SortInPlace(*characterSpineManager->SpineObject(), sortingLayer, orderInLayer);
}

void CharacterSpineShaderView::SetShaderMaterialsColor(const Color& spineMaterialColor) {
  for (const auto& material : GetShaderMaterials()) material->SetColor("_Color", spineMaterialColor);
}

// Art that stood at the last OnDisable goes; art that arrived since is the manager's current one
// and differs from artWhenDisabled, so it stays.
void CharacterSpineShaderView::OnEnable() {
  if (!deleteWhenDisable) return;
  // Art that a parent has asked for as it was switched on may be here already.
  for (auto* child : GetObject().Children())
    if (child == artWhenDisabled.Get() || !characterSpineManager || child != characterSpineManager->SpineObject().Get())
      child->Destroy();
}

void CharacterSpineShaderView::OnDisable() {
  if (characterSpineManager) artWhenDisabled = characterSpineManager->SpineObject();
  // A load that went on could bring art into a view that is switched off.
  if (deleteWhenDisable && characterSpineL) characterSpineL->StopSetupRoutine();
}

}  // namespace Varek::View::Common
