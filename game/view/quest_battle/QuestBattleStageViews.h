/*
 * Declares the components that animations call by method name, one swapping a reward picture by
 * number and the other playing a sound.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::QuestBattle {

class QuestBattleRewardItemView : public Component {
 public:
  void SetRewardSprite(int rewardValue);  // 1 to 3: bronze, silver, gold

 private:
  WIRED(Image, rewardImage);
  // Names of sprites, looked up through SpriteSource each time a reward is set.
  AUTHORED(std::string, rewardGold);
  AUTHORED(std::string, rewardSilver);
  AUTHORED(std::string, rewardBronze);
};

class CrackQuestClearView : public Component {
 public:
  void PlayCrackQuestClearSe();
};

}  // namespace Varek::View::QuestBattle
