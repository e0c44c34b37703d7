/*
 * Loads and plays the effects that belong to a story page. Load turns each row of the table into
 * an entry of effectInfoList, with its prefab already placed in the scene and its sounds loaded.
 * Play then looks an entry up by type, and Reset ends the tasks and removes everything before
 * another page is loaded.
 */
#include "game/manager/scenario/ScenarioEffectPlayer.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Manager::Scenario {

std::vector<std::string> FilesOfCueSheet(const std::string& sheet) {
  return {"vuz/" + sheet + ".acb", "vuz/" + sheet + ".awb"};
}

void ScenarioEffectPlayer::Reset() {
  // Tasks end first, since a Load still under way would go on adding to the lists emptied below.
  StopAllTasks();
  effectInfoList.clear();
  for (const auto& object : std::exchange(placed, {})) object->Destroy();
}

Routine ScenarioEffectPlayer::Load(int questStoryMstId) {
  const auto rows = VarekQuestStoryEffectMstModelRepository::GetListByQuestStoryMstId(questStoryMstId);
  for (const auto& row : rows) {
    if (row.IsNull()) continue;
    const auto effect = co_await LoadPrefab(row->assetBundleName, row->resourceName);
    if (!row->seQueueSheet.empty()) {
      // Only a missing cue causes a download, and the sheet is loaded after its files have
      // arrived.
      if (!SoundManager::Instance()->IsExist(row->seQueueSheet, row->seQueueName))
        co_await ResourceFileDownloadManager::Instance().DownloadResourceFileList(FilesOfCueSheet(row->seQueueSheet),
                                                                                  false);
      SoundManager::Instance()->LoadCueSheet(row->seQueueSheet);
    }
    // The entry is added even without a prefab, so that its sound and shake still play.
    effectInfoList.push_back({row.Type(), effect, row->seQueueSheet, row->seQueueName, row->shakeInfo});
  }
}

RoutineOf<Ref<IScenarioEffect>> ScenarioEffectPlayer::LoadPrefab(std::string assetBundleName,
                                                                 std::string resourceName) {
  // The names are taken by value because the routine still needs them after it has been suspended.
  if (assetBundleName.empty() || resourceName.empty()) co_return Ref<IScenarioEffect>();
  const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(assetBundleName, resourceName);
  if (!prefab) co_return Ref<IScenarioEffect>();
  // The object is noted at once, so that Reset destroys it even if it has no IScenarioEffect.
  const auto object = placed.emplace_back(scenarioEffectExtension->InstantiateEffect(prefab, effectLayerName));
  co_return object->GetComponent<IScenarioEffect>();
}

Routine ScenarioEffectPlayer::Play(QuestStoryEffectType type) {
  const auto info = std::ranges::find(effectInfoList, type, &EffectInfo::type);
  if (info == effectInfoList.end()) co_return;
  if (!info->seQueueSheet.empty()) SoundManager::Instance()->Play(info->seQueueSheet, info->seQueueName);
  Shake(info->shakeInfo);
  // A copy of the reference, since a Reset during the wait below would clear the list that info
  // points into. Sound and shake aren't waited for, only the picture.
  const auto effect = info->effectInterface;
  if (!effect) co_return;
  effect->Play();
  co_await Until([&] { return !effect || !effect->isPlaying(); });
  if (effect) effect->Stop();
}

void ScenarioEffectPlayer::Shake(const std::string& shakeInfo) const {
  if (shakeInfo.empty()) return;
  const auto shake = Json::Parse(shakeInfo);
  if (!shake) return Log::Error("Shake: JSONObject.Parse failed");
  const float duration = (*shake)["duration"].Float(), strength = (*shake)["strength"].Float();
  const int vibrato = (*shake)["times"].Int();
  // A zero in any of the three means no shake.
  if (duration == 0 || strength == 0 || vibrato == 0) return;
  for (const auto& object : shakeTransforms) Tween::Shake(object, strength, duration, vibrato);
}

}  // namespace Varek::Manager::Scenario
