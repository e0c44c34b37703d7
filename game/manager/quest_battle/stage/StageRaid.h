#pragma once
#include "game/manager/quest_battle/stage/StageAvatars.h"

namespace Varek::Manager::QuestBattle {

// The raid boss on the stage: the skin that shows which parts it has lost, and the stages of its special move. An
// effect type is the id of a lethal art.
class StageRaid : public Component {
 public:
  static constexpr const char* GVE_CUE_SHEET = "se_gve";

  // Of the enemies that have come: the boss, and its parts, which fall with it. What needs one that is absent is left
  // out.
  Ref<Figure> raidBossSpineObj;
  StageAvatars::Avatar raidBossActionView;
  StageAvatars::Avatars raidBossPartsActionView;

  void SetBoss(const StageAvatars::Avatars& enemies);
  void RaidBossPartsDead(int questEnemyMstId);
  void RaidBossPartsAllDead();
  Routine RaidBossFirstSkinCheck(std::vector<StageAvatars::Member> enemyUnitModelItr);
  void RaidBossSkinChange();

  void RaidBossSpSkillCharge(int effectType);
  void RaidBossSpSkillSoon();
  void RaidBossSpSkillFail() { EndCharge(Mode::Blocked); }
  void RaidBossSpSkillPlay() { EndCharge(Mode::Normal); }
  // The first effect that arrives serves all later moves of the battle.
  Routine RaidBossSpSkillFieldEffectPlay(int effectType);
  void RaidBossSpSkillEnd() { EndCharge(Mode::Normal); }
  void FocusInvalidWork(bool isInvalid) { planeFocusInvalid->SetActive(isInvalid); }

  void RaidBossEffChargeCreate(int effectType);
  void RaidBossEffChargeDelete();
  void RaidBossEffSpSoonCtr(bool isAppear);
  static void PlayLethalWeaponCountdownSE();
  static void StopLethalWeaponCountdownSE();

 private:
  enum class Mode { Normal, Charging, Blocked };

  WIRED(SceneObject, planeFocusInvalid);
  WIRED_TEMPLATE(SceneObject, raidbossEffSpSoon);
  AUTHORED(float, RaidBossPosZ, 8);
  AUTHORED(Vector2, RaidBossAppearEffectPos);
  std::vector<std::string> raidBossNowSkinState;
  Ref<SceneObject> raidBossEffSpSoon, raidBossEffCharge, raidBossEffSpSkillEnd;
  TaskHandle chargeLoad;

  void SetMode(Mode mode) const;
  void EndCharge(Mode mode);
  Routine LoadCharge(int effectType);
};

}  // namespace Varek::Manager::QuestBattle
