#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/figures/Figure.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::View::Character {

// What a container holds of a job's large art.
class CharacterSpineManager : public Component {
 public:
  Ref<SceneObject> SpineObject() const { return spineObject; }  // to place and to scale
  const std::vector<MaterialPtr>& Materials() const { return materials; }
  Ref<Figure> MeshRenderer() const { return meshRenderer; }

 private:
  friend class CharacterSpineLParts;
  Ref<SceneObject> spineObject;
  std::vector<MaterialPtr> materials;
  Ref<Figure> meshRenderer;
};

// Puts the large, moving picture of a job under its object, in place of all that stands there. Its feet are at the
// object's place, and at scale 1 it is about 350 tall.
class CharacterSpineLParts : public Component {
 public:
  using OnReady = Callback<Ref<CharacterSpineManager>>;

  // Calls back when the art stands: never without a job or its art, or when another has been asked for meanwhile.
  void Setup(Ptr<CharacterModel> characterModel, bool mask, bool deletion, OnReady callback);
  void SetupWithLayer(int characterMstId, Layer sortingLayerType, int sortingOrder, OnReady callback);
  void StopSetupRoutine() { setupRoutine.Stop(); }
  bool IsLoading() const { return setupRoutine.IsRunning(); }

 private:
  AUTHORED(Layer, characterSpineSortingLayerType, Layer::MainUI);
  AUTHORED(int, characterSpineSortingOrder);
  TaskHandle setupRoutine;

  void OnDestroy() override { StopSetupRoutine(); }
  Routine SetupSequence(Ptr<CharacterModel> characterModel, bool mask, bool deletion, OnReady callback);
};

}  // namespace Varek::View::Character
