#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/quest_battle/QuestBattleStageViews.h"

namespace Varek::View::QuestBattle {

// One announcement across the screen. When its animator reaches the state "End" it tells its container and hides.
class QuestBattleDirectionView : public Component {
 protected:
  void OnUpdate() override;

 private:
  WIRED(SceneObject, band);
  WIRED(Particles, sparks);
  WIRED(Text, words);
  WIRED_SELF(Animator, animator);
};

class QuestBattleWaveStart : public QuestBattleDirectionView {
 public:
  void ChangeWaveInfo(int num1, int num2);

 private:
  WIRED(Text, numFront);
  WIRED(Text, numBack);
};

class QuestBattleBossApear : public QuestBattleDirectionView {
 public:
  void BossNameChange(const std::string& name) { bossName->SetText(name); }

 private:
  WIRED(Text, bossName);
};

// The announcements of a battle. Each operation shows one, and its action runs when that has ended; a later operation
// replaces both.
class QuestBattleDirectionContainerView : public Component {
 public:
  void PlayQuestStart(Callback<> action) { Play(QuestStartObject, action); }
  void PlayQuestStartTutorial(Callback<> action, int currentWaveNum, int totalWaveNum);
  void PlayWaveStart(Callback<> action);
  void PlayWaveStartTutorial(int currentWaveNum, int totalWaveNum);  // keeps the action
  void PlayQuestClear(Callback<> action);
  void PlayQuestClearAndCrackQuestClear(Callback<> action);  // the action runs twice
  void PlayGameOver(Callback<> action) { PlayDefeat(GameOverObject, action); }
  void PlayTimeOver(Callback<> action) { PlayDefeat(TimeOverObject, action); }
  void PlayBossAppear(Callback<> action, const std::string& bossName);
  void PlayVictory(Callback<> action) {
    if (VictoryObject)
      Play(VictoryObject, action);
    else
      PlayQuestClear(action);
  }
  void PlayLose(Callback<> action) {
    if (LoseObject)
      PlayDefeat(LoseObject, action);
    else
      PlayGameOver(action);
  }
  void PlayBattleEnd(Callback<> action) {
    if (BattleEndObject)
      Play(BattleEndObject, action);
    else
      PlayGameOver(action);
  }
  // The words that play now are the last: as they go the battle turns black, until the screen has gone.
  void EndInBlack() { blackout->GetObject().SetActive(true); }
  void ResetQuestClearAndHideCrackQuestClear();
  void EndDirection();

 private:
  using Direction = QuestBattleDirectionView;
  WIRED(Image, blackout);
  WIRED(Direction, QuestStartObject);
  WIRED(QuestBattleWaveStart, WaveStartObject);
  WIRED(QuestBattleBossApear, WarningObject);
  WIRED(Direction, QuestClearObject);
  WIRED_OPTIONAL(Direction, QuestClearObject_DE);
  WIRED_OPTIONAL(Direction, QuestClearObject_ES);
  WIRED_OPTIONAL(Direction, QuestClearObject_FR);
  WIRED(Direction, CrackQuestClearObject);
  WIRED_AS(CrackQuestClearView, crackQuestClearSound, "CrackQuestClearObject");
  WIRED(Direction, GameOverObject);
  WIRED(Direction, TimeOverObject);
  WIRED_OPTIONAL(Direction, VictoryObject);
  WIRED_OPTIONAL(Direction, LoseObject);
  WIRED_OPTIONAL(Direction, BattleEndObject);
  Callback<> endAction;

  void Play(const Ref<Direction>& direction, Callback<> action);
  void PlayDefeat(const Ref<Direction>& direction, Callback<> action);
};

// The waves that players are told of: one stage keeps its last one secret.
int ShownTotalWaveNum();

}  // namespace Varek::View::QuestBattle
