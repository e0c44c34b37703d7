/*
 * Builds the graph that a quest battle runs through. A fresh battle passes the count down and the
 * joining, then circles through wave, win and transition until the transition picks the boss
 * branch. That branch ends in the stage clear or, by way of the crack clear, returns to the
 * transition. The links are plain strings, so a state's name must be changed both where it is
 * added and in every link to it.
 */
#include "game/controller/quest_battle/QuestBattleBossWaveFsm.h"
#include "game/controller/quest_battle/QuestBattleEnds.h"
#include "game/controller/quest_battle/QuestBattleInitialStageFsm.h"

namespace Varek::Controller::QuestBattle {

// Beside these links, the three end texts are reached by name from anywhere.
void AddQuestBattleStates(StateGraph& graph) {
  // Has to be added first, as the battle begins in the first state. The two restart links skip the
  // count down and the joining, and the one for a boss wave also skips the warning, the pop and
  // the zoom.
  const auto initial = graph.Add<QuestBattleInitialStageFsm>("InitialStage");
  initial->onFinish = {"StartStageCountDownDrama"};
  initial->onFinishRestartInNormalWave = {"NormalWaveStartTextDrama"};
  initial->onFinishRestartInBossWave = {"BossWaveStartTextDrama"};
  initial->onFinishAlreadyClearedAtJoined = {"StageClearDrama"};

  // The joining announces the first wave and doesn't wait for that text, so no other may follow it.
  graph.Add<QuestBattleStartStageCountDownDramaFsm>("StartStageCountDownDrama")->onFinish = {"JoinMeDrama"};
  const auto joinMe = graph.Add<QuestBattleJoinMeDramaFsm>("JoinMeDrama");
  joinMe->onFinish = {"NormalWave"};
  joinMe->onFinishInBossWave = {"BossWarningDrama"};

  graph.Add<QuestBattleNormalWaveStartTextDramaFsm>("NormalWaveStartTextDrama")->onFinish = {"NormalWave"};
  graph.Add<QuestBattleNormalWaveFsm>("NormalWave")->onFinish = {"WaveWinDrama"};
  graph.Add<QuestBattleWaveWinDramaFsm>("WaveWinDrama")->onFinish = {"WaveTransitionDrama"};
  const auto transition = graph.Add<QuestBattleWaveTransitionDramaFsm>("WaveTransitionDrama");
  transition->onFinishToNormalWave = {"NormalWaveStartTextDrama"};
  transition->onFinishToBossWave = {"BossWarningDrama"};

  graph.Add<QuestBattleBossWarningDramaFsm>("BossWarningDrama")->onFinish = {"BossPopDrama"};
  graph.Add<QuestBattleBossPopDramaFsm>("BossPopDrama")->onFinish = {"BossAppearZoom"};
  graph.Add<QuestBattleBossAppearZoomFsm>("BossAppearZoom")->onFinish = {"BossWaveStartTextDrama"};
  graph.Add<QuestBattleBossWaveStartDramaFsm>("BossWaveStartTextDrama")->onFinish = {"BossWave"};
  const auto boss = graph.Add<QuestBattleBossWaveFsm>("BossWave");
  boss->onFinishToStageClear = {"StageClearDrama"};
  boss->onFinishToCrackStageClear = {"CrackStageClearDrama"};

  // Leads back to the transition, not to an end: the battle goes on with another wave.
  graph.Add<QuestBattleCrackStageClearDramaFsm>("CrackStageClearDrama")->onFinish = {"WaveTransitionDrama"};
  graph.Add<QuestBattleStageClearDramaFsm>("StageClearDrama")->onFinish = {"FinishStage"};
  graph.Add<QuestBattleRetireTextDramaFsm>("RetireTextDrama")->onFinish = {"RetireStage"};
  graph.Add<QuestBattleLoseTextDramaFsm>("LoseTextDrama")->onFinish = {"RetireStage"};
  graph.Add<QuestBattleTimeOverTextDramaFsm>("TimeOverTextDrama")->onFinish = {"RetireStage"};
  graph.Add<QuestBattleFinishStageFsm>("FinishStage");
  // The name differs from the class; the end texts link to the name.
  graph.Add<QuestBattleFailureStageFsm>("RetireStage");

  // No link in this graph leads into or out of these two.
  graph.Add<QuestBattleRewardCollectDramaFsm>("RewardCollectDrama");
  graph.Add<QuestBattleBurstDramaFsm>("BurstDrama");
}

}  // namespace Varek::Controller::QuestBattle
