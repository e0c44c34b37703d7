#pragma once
#include "game/controller/quest_battle/QuestBattleWaveFsm.h"

namespace Varek::Controller::QuestBattle {

using Data::QuestBattle::QuestBattleLethalArtValue;
using Data::QuestBattle::QuestBattleStartLethalArtData;

// The last wave, and one with a boss before it. An enemy is beaten only in its last form, the wave's end is staged, and
// a raid boss's lethal art is followed through its phases.
class QuestBattleBossWaveFsm : public QuestBattleWaveFsm {
 public:
  StateLink onFinishToStageClear, onFinishToCrackStageClear;
  void OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) override;
  void OnUseSkillAttackWhenAuto(int cardDataId) override;

 private:
  // What has been shown of the present lethal art; each phase plays once, however many situations tell of it.
  struct LethalArtShown {
    bool prepareStart{}, start{}, countdown{}, result{}, effect{};
  };

  void OnStateBegin() override;
  bool ShowActions(const QuestBattleSystemScheduleInfoRes& res) override;
  bool IsWavePlayFinished() const override;
  bool HoldsTalkBack() const override;
  // This client may lag behind the server.
  bool IsInLastWave() const { return CurrentBattle().IsLastWave() && !IsForceClear(); }
  bool IsWaveFinished() const;
  bool AreLastFormsDown(bool onlyBossesCount) const;
  void CountEnemyNum();
  void BeginEnding();
  Routine EndingRemindPlayTime();

  void OnLethalArtAct(const QuestBattleLethalArtValue& lethalArt, const QuestBattleStartLethalArtData& history);
  void ShowLethalArtPreparation(const QuestBattleLethalArtValue& lethalArt);
  void ShowLethalArtResult(const QuestBattleLethalArtValue& lethalArt, const QuestBattleStartLethalArtData& history);
  void OnLethalArtFinalize();

  int realEnemyCount = 0;
  bool remindCheckStart = true;  // the wave's end is still to come
  bool isTransitionToCrackStageClear = false;
  LethalArtShown shown;
};

}  // namespace Varek::Controller::QuestBattle
