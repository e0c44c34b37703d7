#pragma once
#include "game/view/character/CharacterSpineLParts.h"

namespace Varek::View::Common {

// A job's large art in a layout. Scene data says where its feet stand and how large it is:
// "artView": {"spinePosition": [0, -400], "spineScale": [2.5, 2.5]} makes it about 870 tall.
//
//   artView->SetSpine(job, false, false, {}, [] { … });
class CharacterSpineShaderView : public Component {
 public:
  using Manager = Character::CharacterSpineManager;

  void SetSpine(Ptr<CharacterModel> characterModel, bool mask = false, bool deletion = false, Vector2 offset = {},
                Callback<> callback = {});
  bool IsLoading() const { return characterSpineL->IsLoading(); }  // also a load that brings nothing ends
  Ref<Manager> CharacterSpineManager() const { return characterSpineManager; }
  // While this is on, the view is empty each time that it is switched on.
  void SetDeleteWhenDisable(bool value) { deleteWhenDisable = value; }

  // These need the art.
  void SetLayer();
  void SetTransform(Vector2 offset);
  void SetSortingLayerAndOrder(Layer sortingLayer, int orderInLayer);
  const std::vector<MaterialPtr>& GetShaderMaterials() const { return characterSpineManager->Materials(); }
  void SetShaderMaterialsColor(const Color& spineMaterialColor);

 private:
  WIRED_SELF(Character::CharacterSpineLParts, characterSpineL);
  AUTHORED(Vector2, spinePosition);
  AUTHORED(Vector2, spineScale, 1, 1);
  AUTHORED(bool, deleteWhenDisable, true);
  Ref<Manager> characterSpineManager;
  Ref<SceneObject> artWhenDisabled;

  void OnEnable() override;
  void OnDisable() override;
};

}  // namespace Varek::View::Common
