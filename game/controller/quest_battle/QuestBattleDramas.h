#pragma once
#include "game/controller/quest_battle/QuestBattleFsmBase.h"

// The states before and between the waves.
namespace Varek::Controller::QuestBattle {

// A state that plays something from its beginning, and then leaves.
class QuestBattleDramaFsm : public QuestBattleFsmBase {
 public:
  StateLink onFinish;

 protected:
  void OnStateBegin() override { StartTask(Play()); }
  virtual Routine Play() { co_return Transition(onFinish); }
};

// One during which he can do nothing yet, and the hand says so.
class QuestBattleOpeningDramaFsm : public QuestBattleDramaFsm {
  void OnStateUpdate() override { Hud().ArtBlockAndSkillGrayout(true); }
};

// One during which the player may choose whom to heal next.
class QuestBattleTargetingDramaFsm : public QuestBattleDramaFsm {
  void OnStateUpdate() override { CheckTargetting(false); }
};

// --- The opening

class QuestBattleJoinMeDramaFsm : public QuestBattleOpeningDramaFsm {
 public:
  StateLink onFinishInBossWave;
  bool isJoinInLastWave = false;
  void SetTransitionState(bool value) { isJoinInLastWave = value; }

 private:
  Routine Play() override;
};

class QuestBattleStartStageCountDownDramaFsm : public QuestBattleOpeningDramaFsm {
  Routine Play() override;
};

class QuestBattleNormalWaveStartTextDramaFsm : public QuestBattleTargetingDramaFsm {
  Routine Play() override;
};

class QuestBattleMemberShoutDramaFsm : public QuestBattleDramaFsm {};

// --- From one wave to the next

// Reports the wave that was won, waits until a situation names the next one, and reads the battle anew.
class QuestBattleNextWaveFsm : public QuestBattleDramaFsm {
 public:
  void OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) override;

 protected:
  void OnStateBegin() override;
  void OnStateEnd() override { TeardownSocketEvent(); }
  Routine SendWaveClearAndGoOn();

 private:
  Routine ReloadGetInfo();

  int wonWaveMstId = 0;
  TaskHandle reload;
};

class QuestBattleWaveWinDramaFsm : public QuestBattleNextWaveFsm {
  Routine Play() override;
  void OnStateUpdate() override { CheckTargetting(false); }
};

// No link leads to these two, and they never end.
class QuestBattleRewardCollectDramaFsm : public QuestBattleFsmBase {};
class QuestBattleBurstDramaFsm : public QuestBattleFsmBase {};

class QuestBattleWaveTransitionDramaFsm : public QuestBattleTargetingDramaFsm {
 public:
  StateLink onFinishToNormalWave, onFinishToBossWave;

 private:
  Routine Play() override;
  void OnStateEnd() override;
};

// --- Before a boss wave

class QuestBattleBossWarningDramaFsm : public QuestBattleDramaFsm {};

class QuestBattleBossPopDramaFsm : public QuestBattleOpeningDramaFsm {
  Routine Play() override;
};

class QuestBattleBossAppearZoomFsm : public QuestBattleTargetingDramaFsm {
  Routine Play() override;
};

class QuestBattleBossWaveStartDramaFsm : public QuestBattleTargetingDramaFsm {
  Routine Play() override;
};

}  // namespace Varek::Controller::QuestBattle
