/*
 * Loads a job's large art in a coroutine and builds it as a figure under this object. Both ways in
 * end in SetupSequence, whose handle is kept, so a new request stops the one still loading. The
 * old children stay until the load is over. The manager is filled completely before the callback
 * receives it.
 */
#include "game/view/character/CharacterSpineLParts.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/figure/EnemySpineManager.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Character {

namespace {
constexpr float artScale = 0.66f;  // units of the layout to a pixel of the rig
constexpr float maskOnValue = 4, maskOffValue = 7;

// The value is set on a copy, so the mask of one figure doesn't reach the source material.
MaterialPtr CopyMaterial(const MaterialPtr& source, bool mask) {
  const auto copy = source ? source->Copy() : Common::MaterialOf(Common::EnemySpineShader::Skeleton);
  copy->SetFloat("_ComparisonFunction", mask ? maskOnValue : maskOffValue);
  return copy;
}
}  // namespace

void CharacterSpineLParts::Setup(Ptr<CharacterModel> characterModel, bool mask, bool deletion, OnReady callback) {
  // A null job changes nothing: a load under way goes on, and the old art stays.
  if (!characterModel) return;
  StopSetupRoutine();
  // Not on the screen: while one comes in, the current one is still the one that is about to go.
  setupRoutine = KorvoCoroutine::Process(SetupSequence(std::move(characterModel), mask, deletion, std::move(callback)));
}

void CharacterSpineLParts::SetupWithLayer(int characterMstId, Layer sortingLayerType, int sortingOrder,
                                          OnReady callback) {
  // Stored before the load starts, since the sequence reads layer and order from these fields when
  // the art has come.
  characterSpineSortingLayerType = sortingLayerType;
  characterSpineSortingOrder = sortingOrder;
  Setup(CharacterModelRepository::MakeByCharacterMstId(characterMstId), false, false, std::move(callback));
}

Routine CharacterSpineLParts::SetupSequence(Ptr<CharacterModel> characterModel, bool mask, bool deletion,
                                            OnReady callback) {
  // Tells after the wait whether the component still exists; its members mustn't be touched before
  // that is known.
  const Ref self(this);
  const auto prefab = co_await CharacterAssetLoader::LoadCharacterSpineLPrefab(characterModel, deletion);
  if (!self) co_return;
  // The job before goes also when this one has no art.
  for (auto* child : GetObject().Children()) child->Destroy();
  if (!prefab) co_return;

  const auto manager = GetObject().NeedComponent<CharacterSpineManager>();
  manager->spineObject = SceneObject::Create(prefab->Name(), &GetObject());
  const auto figure = manager->meshRenderer = prefab->Instantiate<Figure>(manager->spineObject.Get());
  // Dividing by PixelSize cancels the figure's own measure, which leaves 0.66 units to a pixel: a
  // rig 530 pixels tall comes to about 350.
  figure->GetObject().GetTransform().SetScale(Vector2{artScale, artScale} / Figure::PixelSize);
  figure->SetMaterial(CopyMaterial(figure->Material(), mask));
  manager->materials = {figure->Material()};
  Common::SortInPlace(*manager->spineObject, characterSpineSortingLayerType, characterSpineSortingOrder.Get());
  if (callback) callback(manager);
}

}  // namespace Varek::View::Character
