#pragma once
#include "game/controller/quest_battle/QuestBattleDramas.h"

// The states that tell the server how the stage has ended, show it, and leave the screen.
namespace Varek::Controller::QuestBattle {

class QuestBattleStageClearDramaFsm : public QuestBattleDramaFsm {
  Routine Play() override;
  void OnStateEnd() override { TeardownSocketEvent(); }
};

// The stage seems to be cleared, and then another wave comes.
class QuestBattleCrackStageClearDramaFsm : public QuestBattleNextWaveFsm {
  Routine Play() override;
  void OnStateEnd() override;
};

class QuestBattleRetireTextDramaFsm : public QuestBattleDramaFsm {
  Routine Play() override;
};

class QuestBattleLoseTextDramaFsm : public QuestBattleDramaFsm {
  Routine Play() override;
  Routine PlayLossThatGoesOn();
};

class QuestBattleTimeOverTextDramaFsm : public QuestBattleDramaFsm {
  Routine Play() override;
};

// To the story or the result.
class QuestBattleFinishStageFsm : public QuestBattleFsmBase {
  void OnStateBegin() override;
};

// To where the server has sent the player.
class QuestBattleFailureStageFsm : public QuestBattleFsmBase {
  void OnStateBegin() override;
  void LeaveForStory();
  void LeaveForStandBy();
};

}  // namespace Varek::Controller::QuestBattle
