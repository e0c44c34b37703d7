#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::QuestBattle {

// A background without end for whoever moves it to the left: the part that has left is put ahead of the other.
class QuestBattleBackgroundView : public Component {
 public:
  WIRED_AS(SceneObject, backgroundPartsLeft, "BackgroundPartsLeft");
  WIRED_AS(SceneObject, backgroundPartsRight, "BackgroundPartsRight");

 private:
  void OnStart() override;
  void OnUpdate() override;

  float distance{}, targetLocalX{};
  Ref<SceneObject> nextMoveObject;
};

class QuestBattleRewardItemView : public Component {
 public:
  void SetRewardSprite(int rewardValue);  // 1 to 3: bronze, silver, gold

 private:
  WIRED(Image, rewardImage);
  AUTHORED(std::string, rewardGold);
  AUTHORED(std::string, rewardSilver);
  AUTHORED(std::string, rewardBronze);
};

class CrackQuestClearView : public Component {
 public:
  void PlayCrackQuestClearSe();
};

}  // namespace Varek::View::QuestBattle
