#pragma once
#include "game/model/quest_out_battle/QuestStoryMstModels.h"
#include "game/view/scenario/ScenarioEffects.h"

namespace Varek::Manager::Scenario {

// The effects that the master table gives a page: each a picture, a sound and a shake, of which any may be missing.
class ScenarioEffectPlayer : public Component {
 public:
  static constexpr const char* effectLayerName = "CutinSprite";

  struct EffectInfo {
    QuestStoryEffectType type{};
    Ref<IScenarioEffect> effectInterface;
    std::string seQueueSheet, seQueueName, shakeInfo;
  };

  void Reset();
  Routine Load(int questStoryMstId);
  bool Has(QuestStoryEffectType type) const { return std::ranges::count(effectInfoList, type, &EffectInfo::type) > 0; }
  Routine Play(QuestStoryEffectType type);  // the first of that kind, if any

  std::vector<Ref<SceneObject>> shakeTransforms;

 private:
  RoutineOf<Ref<IScenarioEffect>> LoadPrefab(std::string assetBundleName, std::string resourceName);
  void Shake(const std::string& shakeInfo) const;

  WIRED(ScenarioEffectExtension, scenarioEffectExtension);

  std::vector<EffectInfo> effectInfoList;
  std::vector<Ref<SceneObject>> placed;
};

// "vuz/" and the name of a sheet of sounds, with each of its two endings.
std::vector<std::string> FilesOfCueSheet(const std::string& sheet);

}  // namespace Varek::Manager::Scenario
