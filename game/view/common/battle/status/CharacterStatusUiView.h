#pragma once
#include "engine/motion/Tween.h"
#include "game/data/gvg_battle/GvgBattlePushRecords.h"
#include "game/view/common/battle/status/BattleStatusParts.h"

namespace Varek::Model::GvgBattle {
class GvgBattleGuildMemberModel;
}

namespace Varek::View::Common {

// The panel over one member of a guild battle: name, HP, buffs, weapon and who aims at it. It also pops the values of
// its member's action when that hits.
class CharacterStatusUiView : public Component {
 public:
  using GvgBattleGuildMemberModel = Model::GvgBattle::GvgBattleGuildMemberModel;
  using Influences = std::vector<Data::GvgBattle::GvgBattleUserActInfluenceData>;
  using DieCallback = Callback<Ref<CharacterStatusUiView>>;

  bool IsOwn{};          // of the guild on the left
  bool IsFront{};        // only the front row shows HP and buffs
  bool isMyCharacter{};  // the stage sets it
  int myMemberRank{};

  void Init(int userId, bool isReplay);
  void ReInit() { Init(userId, isReplay); }  // after its member has moved
  int UserId() const { return userId; }
  void SetUserId(int value) { userId = value; }

  // HP. Updates that come while it is locked are dropped; unlocking applies the member as it is then.
  void SetHp(const GvgBattleGuildMemberModel& memberModel);
  void UpdateHpData(const GvgBattleGuildMemberModel& memberModel, DieCallback dieCallback);
  void LockUpdateHpData() { changeStatusWait.Lock(); }
  void UnlockUpdateHpData(const GvgBattleGuildMemberModel& memberModel, DieCallback dieCallback);
  int HpMemory() const { return hpMemory; }  // what the gauge shows or is moving to

  // The action that the member is playing, and its hit.
  void SetInfluenceDataAndReceivedCharacterStatus(Influences records) { influenceData = std::move(records); }
  std::vector<int> ReceivedUserIdItr() const;
  void SpineEventKeyHit(bool spModeCheck) const;

  // Marks.
  void UpdateStateIcon(const GvgBattleGuildMemberModel& member);
  void UpdateWeaponIcon(int characterMstId);
  void AiPlayerCheck(bool check) { cpuIconImage->SetActive(check); }
  void MemberTargetMarkerShow(int count) { targetMarkerList->SetCount(count); }
  void CheckStatusAnimationSynchronization() { stateContainer->Synchronize(); }

 private:
  WIRED(BattleHpGauge, ownHpSlider);
  WIRED(BattleHpGauge, enemyHpSlider);
  WIRED(Image, weaponIconImage);
  WIRED(Text, ownNameText);
  WIRED(BattleDecorationIconView, decorationIconImage);
  WIRED(SceneObject, cpuIconImage);
  WIRED(StatusBuffIcons, stateContainer);
  WIRED(BattleCommonTargetMarkerList, targetMarkerList);
  AUTHORED(std::vector<std::string>, targetIcon);            // for the left and for the right side
  AUTHORED(std::vector<std::string>, weaponIconSpriteList);  // by favourite weapon
  AUTHORED(float, gaugeChangeTime, 0.5f);
  AUTHORED(float, gaugeChangeDelayTime, 0.3f);

  int userId{}, hpMemory{};
  bool isReplay{};
  Influences influenceData;
  HpHold changeStatusWait;
  Tween gaugeMove;

  const Ref<BattleHpGauge>& Gauge() const;
};

}  // namespace Varek::View::Common
