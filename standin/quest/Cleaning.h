#pragma once
#include "game/net/clean/CleanApi.h"
#include "standin/World.h"

namespace Standin {

// The run that was begun last: player.One<CleaningRun>(). What its waves have brought is booked already, so that only
// the wave is lost in which it was interrupted.
struct CleaningRun {
  bool isOpen{};
  int wave = 1;
  int remainTime = 30;
  int ap{}, exp{}, enemyDown{};
  // The player as the run found him.
  int beforeAp{}, beforeMaxAp{}, beforeLevel{}, beforeDeckCost{};

  RECORD(CleaningRun, isOpen, wave, remainTime, ap, exp, enemyDown, beforeAp, beforeMaxAp, beforeLevel, beforeDeckCost)
};

// What events change in a run; of world.config.
struct CleaningSettings {
  std::optional<Varek::Net::Http::Clean::CleanNightmareInfo> enemy;
  std::optional<Varek::Net::Http::Clean::CleanSpecialBackgroundEffectInfo> background;
  int navigatorTalkMstId{}, miniTutorialId{}, enemyExpBonusRate = 100;
  std::string scene;
  int questAreaMstId{};  // only while this event runs; 0: always

  RECORD(CleaningSettings, enemy, background, navigatorTalkMstId, miniTutorialId, enemyExpBonusRate, scene,
         questAreaMstId)
};

// On what terms the player may clean now.
Varek::CleanInfoData CleanInfoOf(Player& player);

}  // namespace Standin
