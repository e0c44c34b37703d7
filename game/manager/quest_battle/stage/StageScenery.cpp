/*
 * Builds a stage's background from its master record and puts effects on it. SetupBackground loads
 * the picture, then adds the particles and the front screen effect; Slide starts the background
 * effect and then moves the background. Particle types pick entries from lists in the resource
 * data, and some are fetched from asset bundles instead. ShowEffect copies a template and passes
 * it to Present, which can also be called alone for an effect that already exists.
 */
#include "game/manager/quest_battle/stage/StageScenery.h"

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/data/Format.h"
#include "engine/effects/Effect.h"
#include "game/asset_bundle/background/BackgroundAssetLoader.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::Manager::QuestBattle {

using Model::QuestOutBattle::EndingQuest;

static constexpr int firstDownloadedParticleType = 2;

// Types count from 1; 0 and what the list lacks are none.
template <class T>
static Ref<T> OfType(const std::vector<Ref<T>>& list, int type) {
  // In a list of three, type 3 gives index 2 and type 4 gives null.
  return type >= 1 && type <= std::ssize(list) ? list[type - 1] : nullptr;
}

Routine StageScenery::SetupBackground(Stage stage) {
  const bool isEnding = EndingQuest::IsEndingQuestArea(stage->questAreaMstId) &&
                        !EndingQuest::IsEndingQuestStage10(stage->questStageMstId);
  const auto picture =
      co_await BackgroundAssetLoader::LoadQuestBackgroundTexture(stage->backgroundImageResourceName, isEnding);
  // Without a picture the old sprite stays, and the particles and the front effect are still
  // added.
  if (picture) backgroundGroup->SetSprite(picture);
  AddParticles(stage);
  frontScreenEffectParts->InitiateEffect(stage);
}

void StageScenery::AddParticles(const Stage& stage) {
  Ref<SceneObject> fast, slow;
  // The ground type goes first: type A counts only when the ground type finds no entry, and then
  // only from 2 upwards.
  if (const auto ground =
          OfType(questBattleResourceData->backgroundGroundParticle, stage->backgroundGroundParticleType)) {
    fast = AddParticle(OfType(ground->List, 1));
    slow = AddParticle(OfType(ground->List, 2));
  } else if (stage->backgroundParticleTypeA >= firstDownloadedParticleType) {
    StartTask(LoadParticles(stage->backgroundParticleTypeA));
  }
  // Downloaded particles arrive too late to be passed on here, so in their case both arguments are
  // null.
  backgroundGroup->Init(fast, slow);
  AddParticle(OfType(questBattleResourceData->backgroundParticleB, stage->backgroundParticleTypeB));
}

Ref<SceneObject> StageScenery::AddParticle(const Ref<SceneObject>& original) {
  return original ? SceneObject::Instantiate(*original, particleGroup.Get()) : nullptr;
}

Routine StageScenery::LoadParticles(int type) {
  const std::string number = Format("{0:D3}", type);
  const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle("quest_background_particle_prefab/" + number,
                                                                           "quest_background_particle_" + number);
  if (!prefab) co_return;
  if (const auto particles = prefab->Instantiate<Particles>(particleGroup.Get())) particles->Play();
}

Routine StageScenery::Slide(Stage stage, float duration) {
  // The flag is shared because the callback may still come after the wait has been given up and
  // this routine has ended.
  const auto isReady = std::make_shared<bool>();
  backgroundEffectParts->InitiateEffect(stage->backgroundEffectResourceName, [isReady] { *isReady = true; });
  co_await Until([=] { return *isReady || AssetBundleManager::IsPatienceOver(); });
  backgroundGroup->SlideBackground(duration);
}

void StageScenery::ShowEffect(const SceneObject& original, const Display& display, SceneObject* parent) {
  Present(*SceneObject::Instantiate(original, parent ? parent : sceneEffectRoot.Get()), display);
}

void StageScenery::Present(SceneObject& effect, const Display& display) {
  Transform& transform = effect.GetTransform();
  // The place is relative to the parent, so the effect must already hang under the right one.
  transform.SetLocalStagePosition(display.place);
  transform.SetScale({display.size, display.size});
  transform.SetMirrored(display.isMirrored);
  Sorting::Put(effect, Layer::FrontSprite);
  // The trigger is optional rather than 0 by default, so 0 remains a trigger that can be sent.
  if (const auto player = effect.GetComponent<Effect>(); player && display.trigger) player->Trigger(*display.trigger);
  if (display.lifeTime > 0) View::Common::EffectDelFactory::AddEffectDelComponent(&effect, true, display.lifeTime);
}

}  // namespace Varek::Manager::QuestBattle
