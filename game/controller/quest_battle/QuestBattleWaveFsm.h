#pragma once
#include "game/controller/quest_battle/QuestBattleFsmBase.h"

namespace Varek::Controller::QuestBattle {

// Where the player fights: taps become commands, and pushes are shown on the stage and the display.
class QuestBattleWaveFsm : public QuestBattleFsmBase {
 public:
  void OnUserAct(const QuestBattleUserActRes& res) override;
  void OnCauseAppError(const BriscResError& error) override;
  void OnClickNormalAttack() override { NormalAttack(); }
  void OnClickNormalAttackMulti(const Avatars& targets) override { NormalAttackMulti(targets); }
  void OnClickUseSkillCard(int cardDataId) override { UseSkillCard(cardDataId); }
  void OnUseSkillAttackWhenAuto(int cardDataId) override;
  void OnClickUseArt(int artMstId) override;
  void OnClickSupplyCard() override;
  void OnClickShowSkillDetail(int cardDataId) override { Controller()->OnShowSkillDetail(cardDataId); }
  void OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) override;
  Routine CoolTimeCardAndRefresh(bool isAuto, Callback<> successAct, int cardDataId) override;

 protected:
  void OnStateBegin() override;
  void OnStateUpdate() override { CheckTargetting(true); }
  void OnStateEnd() override;

  // Each situation has a task of its own, which outlasts the state.
  Routine ScheduleAsync(QuestBattleSystemScheduleInfoRes res);
  // What differs in showing a situation's actions. False: nothing more of it is to be shown.
  virtual bool ShowActions(const QuestBattleSystemScheduleInfoRes& res) = 0;
  virtual bool IsWavePlayFinished() const { return false; }  // the buttons stay off after a cool time
  virtual bool HoldsTalkBack() const { return false; }
  void ShowTalk();
  // It has not begun, but will as soon as its portraits are there.
  bool IsTalkComing() const { return storySetup.IsRunning() && !HoldsTalkBack(); }
  // Reinforcements are in a situation before they are in the store.
  bool ListsUnknownEnemy(const QuestBattleSystemScheduleInfoRes& res) const;

  std::vector<Model::QuestBattle::QuestBossStoryMstModel> talkData;

 private:
  Routine SetupBossStory();
  void SystemScheduleSkillCheck(const QuestBattleUserActRes& data);
  bool IsLastPlayedCardBack() const;
  void ReadHandOnceRested();

  std::map<std::string, SpritePtr> sprites;  // the portraits of the talk
  TaskHandle reInit, storySetup;
  bool hasMissedPlays = false;
  int lastPlayedCard = 0;  // its cardDataId
};

class QuestBattleNormalWaveFsm : public QuestBattleWaveFsm {
 public:
  StateLink onFinish;
  void OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) override;

 private:
  bool ShowActions(const QuestBattleSystemScheduleInfoRes& res) override;
  bool IsWaveFinished() const;
};

}  // namespace Varek::Controller::QuestBattle
