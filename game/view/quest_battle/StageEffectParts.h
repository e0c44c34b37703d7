#pragma once
#include "common/core/SceneSingleton.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

// Both load an effect of a stage and hand it to the screen, which places it. They call back also when there is none.
namespace Varek::View::Quest {

// What flies past while the party runs to the next wave.
class BackgroundEffectParts : public LuskoCommon::SceneSingleton<BackgroundEffectParts> {
 public:
  void InitiateEffect(const std::string& backgroundEffectResourceName, Callback<> callback = {});
};

// What hangs before the stage for the whole battle.
class FrontScreenEffectParts : public LuskoCommon::SceneSingleton<FrontScreenEffectParts> {
 public:
  static constexpr const char* EffectAssetBundleNamePrefix = "quest_front_screen_effect_prefab";
  static constexpr const char* EffectResourceNamePrefix = "quest_front_screen_effect";

  void InitiateEffect(const Model::QuestOutBattle::QuestStageMstModel& questStageMstModel, Callback<> callback = {});
};

}  // namespace Varek::View::Quest
