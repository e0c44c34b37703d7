#pragma once
#include "game/controller/common/BattleFsmBase.h"
#include "game/controller/quest_battle/QuestBattleController.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/manager/quest_battle/stage/QuestBattlePlayManager.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/model/quest_battle/QuestBattleCardModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"

namespace Varek::Config::QuestBattle {
class IQuestBattleSoundConfig;
}

namespace Varek::Controller::QuestBattle {

using Data::QuestBattle::QuestBattleDataManager;
using Data::QuestBattle::QuestBattleMemberRecord;
using Data::QuestBattle::QuestBattleWaveType;
using Net::Common::LuskoReflectorRoom;
using Net::Socket::QuestBattle::Response::QuestBattleJoinRoomMemberRes;
using Net::Socket::QuestBattle::Response::QuestBattleJoinRoomMeRes;
using Net::Socket::QuestBattle::Response::QuestBattleQuestContinueRes;
using Net::Socket::QuestBattle::Response::QuestBattleSystemScheduleInfoRes;
using Net::Socket::QuestBattle::Response::QuestBattleUserActRes;
using Net::Socket::QuestBattle::Response::QuestBattleUserRetireRes;
using Cards = Model::QuestBattle::QuestBattleCardModelRepository;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;

inline auto CurrentBattle() { return Model::QuestBattle::QuestBattleModelRepository::FindCurrent(); }

ENUM(QuestBattleState, InitialStage, JoinMeDrama, StartStageCountDownDrama, NormalWaveStartTextDrama, NormalWave,
     WaveWinDrama, RewardCollectDrama, WaveTransitionDrama, BossWarningDrama, BossPopDrama, PreBossMemberDrama,
     BossWaveStartTextDrama, BossWave, BurstDrama, BeatBossDrama, StageClearDrama, RetireTextDrama, LoseTextDrama,
     TimeOverTextDrama, RetireStage, FinishStage)

// What all states of a quest battle have: the way to the relay and the members, and the hooks by which pushes and taps
// reach the current one. Outside the two waves the hooks for taps do nothing.
class QuestBattleFsmBase : public BattleFsmBase {
 public:
  using SituationMembers = std::vector<Data::QuestBattle::QuestBattleSituationGuildMemberData>;

  Ref<QuestBattleController> Controller() const { return GetComponent<QuestBattleController>(); }
  Ref<StateBehaviour> GetState(QuestBattleState state) const { return Graph()->FindState(NameOf(state)); }
  // Of the three end texts only the first one that is asked for counts, and none after a win.
  void TransitionDirect(QuestBattleState state);
  static Routine WaitExecuteAsync(Callback<> callback, float wait);

  // --- Hooks

  virtual void OnJoin(const Json& res) {}
  virtual void OnJoinRoomMe(const QuestBattleJoinRoomMeRes& res) {}
  virtual void OnJoinRoomMember(const QuestBattleJoinRoomMemberRes& res);
  virtual void OnLeave(const Json& res) {}
  virtual void OnSystemScheduleInfo(const QuestBattleSystemScheduleInfoRes& res) {}
  virtual void OnUserAct(const QuestBattleUserActRes& res) {}
  virtual void OnQuestContinue(const QuestBattleQuestContinueRes& res) { OnQuestContinueGeneral(res); }
  virtual void OnCauseError(const Json& error) { OnCauseErrorGeneral(error); }
  virtual void OnCauseAppError(const BriscResError& error) {}

  virtual void OnClickNormalAttack() {}
  virtual void OnClickNormalAttackMulti(const Avatars& targets) {}
  virtual void OnClickUseSkillCard(int cardDataId) {}
  virtual void OnUseSkillAttackWhenAuto(int cardDataId) {}
  virtual void OnClickUseArt(int artMstId) {}
  virtual void OnClickSupplyCard() {}
  virtual void OnClickShowSkillDetail(int cardDataId) {}
  virtual void OnClickShowArtDetail(int artMstId, bool isSameKindSummoned, bool isNowOnSummon, bool isOwnSummoned) {}
  // Calls successAct when the action may go out, and rests the buttons. Card 0 is a normal attack.
  virtual Routine CoolTimeCardAndRefresh(bool isAuto, Callback<> successAct, int cardDataId) { co_return; }

  // --- The server

  void OnClickChangeAiMode();
  void OnClickContinue();  // between two waves, too: the others may have fallen in the next one

 protected:
  std::string RelayUrl() const override;
  QuestBattlePlayManager& Stage() const { return *Controller()->playManager; }
  QuestBattleUiManager& Hud() const { return *Controller()->uiManager; }
  bool IsRaid() const { return Controller()->QuestType() == QuestType::Gve; }
  static const Config::QuestBattle::IQuestBattleSoundConfig& SoundConfig();
  void PlayBgm();
  void ChangeAiMode(bool isAi, bool isPlayersChoice);  // the player's last choice holds for later battles
  static bool HasFailed() { return CurrentBattle().IsOuttime() || CurrentBattle().IsLose(); }
  bool LeaveIfFailed();  // for the end text that says how
  void SetDecided();     // the server soon knows nothing of the battle, so the display asks for nothing more

  // The hooks hear the relay from the one to the other.
  void SetupSocketEvent();
  void TeardownSocketEvent();
  void OnCauseErrorGeneral(const Json& payload);
  void OnQuestContinueGeneral(const QuestBattleQuestContinueRes& res);
  // Tries again and again while this state lasts; in the end the player is sent to the title.
  Routine SendWaveStartToServer(int waveMstId);
  // The server's computer plays for everybody who is not in the room. A refusal is told once, and tried again.
  Routine ReadHandAnew();
  bool IsForceClear() const { return Controller()->currentWaveMstId != CurrentBattle().CurrentWaveMstId(); }
  static void MakeEnemyModelDead();

  // Targets and attacks (QuestBattleTargeting.cpp)
  void CheckTargetting(bool inBattle);  // once a frame
  void TargetDeadCheck();
  static bool HasNormalAttackSp();
  void NormalAttack();
  void NormalAttackMulti(const Avatars& targets);
  void UseSkillCard(int cardDataId);
  static void PlayCardFromHand(int cardDataId);

  // --- Members who come and go (QuestBattleWaveMembers.cpp)

  void RemoveLeftEnemies(const SituationMembers& members);
  void EnemyReinforce(const SituationMembers& members);
  static bool IsNeedReInitMember(const QuestBattleSystemScheduleInfoRes& res);
  Routine ReInitMember();
  void ShowRetreat(int userId);
  std::vector<int> GetNeedPlayJoinMemberList() const;
  void PlayJoinMemberDrama(const std::vector<int>& userIdList);
  void ContinueOrRetireCheck();

  bool isAttacking = false;  // the cool time of an action runs

 private:
  void HearRelay(bool hears);

  std::shared_ptr<LuskoReflectorRoom> RelayRoom() const override { return Controller()->reflectorRoom.Shared(); }
  bool IsEnding() const override { return Controller()->isEnding; }
  void MarkTarget(int memberRank, bool isOwn) override;
  bool IsCovered() const override { return Controller()->IsOpenAnyWindow(); }
  bool TakesTouch() const override;
  bool HoldsTouch() const override;
  void UpdateTargetOrMultiAttack() override;
  void ExecuteTargetOrMultiAttackOrTargetCancel() override;

  Routine GetReinforcedEnemies(std::vector<int> diffUserIdList);
  Routine AppearReinforceEnemy(QuestBattleMemberRecord member);
  Routine RetirePopupViewDelay(float delay);

  bool isInBattle = false;  // enemies can be touched
  TaskHandle retirePopupViewAsync;
};

}  // namespace Varek::Controller::QuestBattle
