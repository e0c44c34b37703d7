#pragma once
#include "engine/motion/Tween.h"
#include "game/data/quest_battle/PushRecords.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/view/common/battle/status/BattleStatusParts.h"

namespace Varek::View::Common {

// The panel over one member of a quest battle: name, HP, attribute, buffs and who aims at it. It also pops the values
// of its member's action when that hits, and tells the screen when the member falls or a boss changes its mode.
class QuestCharacterStatusUiView : public Component {
 public:
  using QuestBattleMemberModel = Model::QuestBattle::QuestBattleMemberModel;
  using Influences = std::vector<Data::QuestBattle::QuestBattleUserActInfluenceData>;
  using DieCallback = Callback<Ref<QuestCharacterStatusUiView>>;

  bool IsOwn{};  // on the players' side
  bool IsBoss{}, IsRaidBossParts{};
  bool isMyCharacter{}, isTutorial{};
  bool conversationViewFlag = true;
  int myMemberRank{};
  int modeType{}, maxModeChangeNum{};  // the mode that is shown, which is also the gauge in use
  bool isBossChanging{};

  void Init(int uid, SideType teamCheck, bool useDummyBack, bool shiftHpSlider);
  Routine ReInitWithDelay(float delay);

  int UserId() const { return userId; }
  void SetUserId(int value) { userId = value; }
  int HpMemory() const { return hpMemory; }  // what the gauge shows or is moving to
  int GaugePercent() const;                  // the gauge in use, in HP
  void SetGaugePercent(int hp);
  bool HowlingAction() const { return howlingAction; }

  // HP. Updates that come while it is locked are dropped; unlocking applies the member as it is then.
  void StatusChange(const QuestBattleMemberModel& member, DieCallback dieCallback);
  void UpdateHpData(const QuestBattleMemberModel& member, DieCallback dieCallback, QuestType questType);
  void LockUpdateHpData() { changeStatusWait.Lock(); }
  void UnlockUpdateHpData(const QuestBattleMemberModel& member, DieCallback dieCallback, QuestType questType);
  // An art that will hurt the member is still appearing. Hits that land meanwhile don't unlock it.
  void AwaitArt() { artWait.Lock(); }
  void MeetArt() { artWait.Unlock(); }

  // The action that the member is playing, and its hit.
  void SetInfluenceDataAndReceivedCharacterStatus(Influences records) { influenceData = std::move(records); }
  std::vector<int> ReceivedUserIdItr() const;
  void SpineEventKeyHit() const;
  void SpineEventKeyEnemyHit() const;
  // Keeps the last skill's records, by receiver; four buffs or four debuffs of one become a single AllBuff.
  static Influences RefactorInfluenceData(const Influences& records);

  // A boss's modes.
  void AuraCheck();
  void ChangeBoss();
  void ChangeModeTypeNumber(int newModeNum);
  void SetAfterChangeStatus(const QuestBattleMemberModel& member);

  // Marks.
  void AiPlayerCheck(bool check);
  void UpdateStateIcon(const QuestBattleMemberModel& member);
  void AllIconHide() { stateContainer->Show({}); }
  void AllIconMax(int val1, int val2, int val3, int val4) { stateContainer->Show({val1, val2, val3, val4}); }
  void CheckStatusAnimationSynchronization() { stateContainer->Synchronize(); }
  void MemberTargetMarkerShow(int count) { targetMarkerList->SetCount(count); }
  void ChangeNameColor(float r, float g, float b, float a) { nameText->SetColor({r, g, b, a}); }

  // The tutorial has no members.
  void InitTutorial(const std::string& name, int hp, int hpMax, int attribute);
  void TutorialChangeStatus(int damage);

 protected:
  void OnCreate() override;

 private:
  WIRED(Image, ownHpSliderDummyBack);
  WIRED_LIST(BattleHpGauge, hpSlider, 1);
  WIRED(Text, nameText);
  WIRED_LIST(Image, attributeTypeIcon, 4);
  WIRED(SceneObject, cpuIconImage);
  WIRED(StatusBuffIcons, stateContainer);
  WIRED(BattleCommonTargetMarkerList, targetMarkerList);
  WIRED(BattleDecorationIconView, decorationIconImage);
  AUTHORED(std::vector<std::string>, targetIcon);  // for the party and for enemies
  AUTHORED(float, gaugeChangeTime, 0.2f);
  AUTHORED(float, gaugeChangeDelayTime, 0);

  int userId{}, hpMemory{}, hpMaxFull{};
  SideType characterSideType = SideType::Lhs;
  Influences influenceData;
  HpHold changeStatusWait, artWait;
  bool howlingAction{}, lastSlowCheck{}, dieCheck{};

  void InitEnemy(const QuestBattleMemberModel& member, bool useDummyBack, bool shiftHpSlider);
  void ShowAttribute(int attribute);
  Ref<BattleHpGauge> Gauge() const;  // none for a mode that has no gauge
  void ShowGauges(int first, int last);
  Tween MoveGauge(int hp, float seconds, float delay = 0);
  void Die(const QuestBattleMemberModel& member, DieCallback dieCallback);
  void ChangeMode(const QuestBattleMemberModel& member);
  bool IsLastBlow(const QuestBattleMemberModel& member, QuestType questType) const;
  void SlowPlay();
};

// The same panel in the looks of an enemy and of a boss.
class QuestEnemyStatusParts : public QuestCharacterStatusUiView {};
class QuestBossStatusParts : public QuestCharacterStatusUiView {};

}  // namespace Varek::View::Common
