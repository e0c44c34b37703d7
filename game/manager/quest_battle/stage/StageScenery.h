#pragma once
#include "game/data_asset/QuestBattleResources.h"
#include "game/view/common/stage/BattleBackgroundSpriteView.h"
#include "game/view/quest_battle/StageEffectParts.h"

namespace Varek::Manager::QuestBattle {

// Everything on a quest's stage but its figures: the background with its particles, and the effects.
class StageScenery : public Component {
 public:
  using Stage = Model::QuestOutBattle::QuestStageMstModel;
  struct Display {
    Vector3 place;  // within the effect's parent
    float size = 1;
    bool isMirrored{};
    std::optional<int> trigger;
    float lifeTime{};  // 0: nobody ends it
  };

  WIRED_TEMPLATE(DataAsset::QuestBattleResourceData, questBattleResourceData);
  WIRED_TEMPLATE(DataAsset::RaidBattleResourceData, raidBattleResourceData);
  WIRED(View::Common::BattleBackgroundSpriteView, backgroundGroup);
  WIRED(SceneObject, sceneEffectRoot);  // at the stage's origin
  WIRED(SceneObject, frontScreenEffectRoot);

  Routine SetupBackground(Stage stage);
  // Starts the stage's background effect and then the slide; it ends when they have begun.
  Routine Slide(Stage stage, float duration);

  // A copy of the template, under the root of effects unless another parent is given.
  void ShowEffect(const SceneObject& original, const Display& display, SceneObject* parent = nullptr);
  static void Present(SceneObject& effect, const Display& display);

 private:
  void AddParticles(const Stage& stage);
  Routine LoadParticles(int type);
  Ref<SceneObject> AddParticle(const Ref<SceneObject>& original);

  WIRED(SceneObject, particleGroup);
  WIRED_SELF(View::Quest::BackgroundEffectParts, backgroundEffectParts);
  WIRED_SELF(View::Quest::FrontScreenEffectParts, frontScreenEffectParts);
};

}  // namespace Varek::Manager::QuestBattle
