/*
 * Tells the quest battle what to play for each event: a method returns a SoundPlayData of two
 * strings, the first shared by a group of sounds, the second naming one of them. The methods are
 * virtual with a default each, so a derived class can replace single sounds and inherit the rest.
 * None of them calls another or keeps state, so they can be asked in any order. Events that sound
 * alike repeat the same pair and have to be overridden one by one.
 */
#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"

namespace Varek::Config::QuestBattle {

// The music and the sounds of the quest battle; bound in the container.
class IQuestBattleSoundConfig {
 public:
  // Lets an implementation be deleted through this interface with its own destructor run.
  virtual ~IQuestBattleSoundConfig() = default;

  virtual SoundPlayData BgmQuestTop() const { return {"bgm_quest", "bgm_quest_001"}; }
  virtual SoundPlayData BgmBoss() const { return {"bgm_quest", "bgm_quest_002"}; }
  virtual SoundPlayData BgmQuestResult() const { return {"bgm_quest", "bgm_quest_003"}; }
  // The stage tunes run without a gap from 004 for the city to 012 for the amusement park. Which
  // method belongs to a stage is the caller's choice, and there is no fallback tune here for a
  // stage without one.
  virtual SoundPlayData BgmStageCity() const { return {"bgm_quest", "bgm_quest_004"}; }
  virtual SoundPlayData BgmStageBase() const { return {"bgm_quest", "bgm_quest_005"}; }
  virtual SoundPlayData BgmStageGrassLand() const { return {"bgm_quest", "bgm_quest_006"}; }
  virtual SoundPlayData BgmStageWetLand() const { return {"bgm_quest", "bgm_quest_007"}; }
  virtual SoundPlayData BgmStageForest() const { return {"bgm_quest", "bgm_quest_008"}; }
  virtual SoundPlayData BgmStageRuins() const { return {"bgm_quest", "bgm_quest_009"}; }
  virtual SoundPlayData BgmStageUnderground() const { return {"bgm_quest", "bgm_quest_010"}; }
  virtual SoundPlayData BgmStageDesert() const { return {"bgm_quest", "bgm_quest_011"}; }
  virtual SoundPlayData BgmStageAmusementPark() const { return {"bgm_quest", "bgm_quest_012"}; }
  // This and the next name an entry with an effect's prefix in the music's group bgm_quest, so the
  // group can't be worked out from the second string.
  virtual SoundPlayData BgmSeQuestClear() const { return {"bgm_quest", "se_quest_common_008"}; }
  virtual SoundPlayData BgmSeQuestGameOver() const { return {"bgm_quest", "se_quest_common_009"}; }
  // The selection sounds are numbered 01 to 08 in the order of these methods. The number is part
  // of each literal, so moving a method doesn't renumber it.
  virtual SoundPlayData SeSelectInstrument() const { return {"se_select", "se_select@01"}; }
  virtual SoundPlayData SeSelectGrimoire() const { return {"se_select", "se_select@02"}; }
  virtual SoundPlayData SeSelectTalisman() const { return {"se_select", "se_select@03"}; }
  virtual SoundPlayData SeSelectStick() const { return {"se_select", "se_select@04"}; }
  virtual SoundPlayData SeSelectSword() const { return {"se_select", "se_select@05"}; }
  virtual SoundPlayData SeSelectHammer() const { return {"se_select", "se_select@06"}; }
  virtual SoundPlayData SeSelectGun() const { return {"se_select", "se_select@07"}; }
  virtual SoundPlayData SeSelectSpear() const { return {"se_select", "se_select@08"}; }
  // Entries of se_battle put an @ before the number, as do those of se_select and se_quest,
  // whereas se_common takes an underscore. A wrong separator still compiles, since the pair is
  // just text.
  virtual SoundPlayData SeBuff() const { return {"se_battle", "se_battle@001"}; }
  virtual SoundPlayData SeDebuff() const { return {"se_battle", "se_battle@002"}; }
  virtual SoundPlayData SeRecovery() const { return {"se_battle", "se_battle@003"}; }
  // SeQuestWin further down has an entry of its own in se_quest_common, so changing one leaves the
  // other as it is.
  virtual SoundPlayData SeBattleWin() const { return {"se_battle", "se_battle@004"}; }
  virtual SoundPlayData SeBattleLose() const { return {"se_battle", "se_battle@005"}; }
  virtual SoundPlayData SeQuestBossWave() const { return {"se_quest", "se_quest@001"}; }
  // The 01 belongs to the method's name only; the entry is 011.
  virtual SoundPlayData SeQuestTarget01() const { return {"se_battle", "se_battle@011"}; }
  virtual SoundPlayData SeDeckReload() const { return {"se_battle", "se_battle@006"}; }
  virtual SoundPlayData SeEnemyAppear() const { return {"se_quest", "se_quest@042"}; }
  // SeBossDeath is kept apart from this one, as 028 in se_quest_common, so an override here
  // doesn't reach bosses.
  virtual SoundPlayData SeEnemyDeath() const { return {"se_quest", "se_quest@014"}; }
  // The two start sounds are not neighbours, 001 here and 027 for the second, so the entry can't
  // be computed from the method's number.
  virtual SoundPlayData SeQuestStart01() const { return {"se_quest_common", "se_quest_common_001"}; }
  virtual SoundPlayData SeQuestStart02() const { return {"se_quest_common", "se_quest_common_027"}; }
  virtual SoundPlayData SeJoinPlayer() const { return {"se_quest_common", "se_quest_common_002"}; }
  virtual SoundPlayData SeWarning() const { return {"se_quest_common", "se_quest_common_007"}; }
  virtual SoundPlayData SeQuestWin() const { return {"se_quest_common", "se_quest_common_004"}; }
  virtual SoundPlayData SeRareAppear() const { return {"se_quest_common", "se_quest_common_005"}; }
  virtual SoundPlayData SeBossDeath() const { return {"se_quest_common", "se_quest_common_028"}; }
  virtual SoundPlayData SeBossAppear() const { return {"se_quest_common", "se_quest_common_006"}; }
  virtual SoundPlayData SeHitStab() const { return {"se_quest_common", "se_quest_common_033"}; }
  virtual SoundPlayData SeHitBeat() const { return {"se_quest_common", "se_quest_common_034"}; }
  // An overriding method has to repeat the spelling Vold, here and in SeHitVold. Spelled otherwise
  // and without the override keyword, it would be a new method, and the default would go on
  // sounding.
  virtual SoundPlayData SeMagicianAttackVold() const { return {"se_quest_common", "se_quest_common_035"}; }
  virtual SoundPlayData SeSkillFire() const { return {"se_gvg_common", "se_quest_common_036"}; }
  virtual SoundPlayData SeSkillWater() const { return {"se_gvg_common", "se_quest_common_037"}; }
  virtual SoundPlayData SeSkillWind() const { return {"se_gvg_common", "se_quest_common_038"}; }
  virtual SoundPlayData SeHitVold() const { return {"se_quest_common", "se_quest_common_039"}; }
  virtual SoundPlayData SeHitFire() const { return {"se_quest_common", "se_quest_common_040"}; }
  virtual SoundPlayData SeHitWater() const { return {"se_quest_common", "se_quest_common_041"}; }
  virtual SoundPlayData SeHitWind() const { return {"se_quest_common", "se_quest_common_042"}; }
  virtual SoundPlayData SeGolemAttack() const { return {"se_quest_common", "se_quest_common_043"}; }
  virtual SoundPlayData SeGolemBuff() const { return {"se_quest_common", "se_quest_common_044"}; }
  virtual SoundPlayData SeDragonBreath() const { return {"se_quest_common", "se_quest_common_045"}; }
  virtual SoundPlayData SeBuffShadowAttack() const { return {"se_quest_common", "se_quest_common_046"}; }
  virtual SoundPlayData SeBuffShadowSkill() const { return {"se_quest_common", "se_quest_common_047"}; }
  virtual SoundPlayData SeQuestStartCountdown() const { return {"se_quest_common", "se_quest_common_056"}; }
  // The overtures are 049 to 053, the method's number plus 48: 03 gives 051.
  virtual SoundPlayData SeTeamburstOverture01() const { return {"se_quest_common", "se_quest_common_049"}; }
  virtual SoundPlayData SeTeamburstOverture02() const { return {"se_quest_common", "se_quest_common_050"}; }
  virtual SoundPlayData SeTeamburstOverture03() const { return {"se_quest_common", "se_quest_common_051"}; }
  virtual SoundPlayData SeTeamburstOverture04() const { return {"se_quest_common", "se_quest_common_052"}; }
  virtual SoundPlayData SeTeamburstOverture05() const { return {"se_quest_common", "se_quest_common_053"}; }
  virtual SoundPlayData SeTeamburstDesision() const { return {"se_quest_common", "se_quest_common_054"}; }
  // From here to SeTeamburstAttackQuestion the entries rise by one with each method, 011 to 022.
  virtual SoundPlayData SeTeamburstStandby() const { return {"se_quest_common", "se_quest_common_011"}; }
  virtual SoundPlayData SeTeamburstButtonClick() const { return {"se_quest_common", "se_quest_common_012"}; }
  virtual SoundPlayData SeTeamburstBurstChance() const { return {"se_quest_common", "se_quest_common_013"}; }
  virtual SoundPlayData SeTeamburstSet() const { return {"se_quest_common", "se_quest_common_014"}; }
  virtual SoundPlayData SeTeamburstStart() const { return {"se_quest_common", "se_quest_common_015"}; }
  virtual SoundPlayData SeTeamburstWrong() const { return {"se_quest_common", "se_quest_common_016"}; }
  virtual SoundPlayData SeTeamburstAttackVoid() const { return {"se_quest_common", "se_quest_common_017"}; }
  virtual SoundPlayData SeTeamburstAttackFire() const { return {"se_quest_common", "se_quest_common_018"}; }
  // Wind comes before Water here, 019 and 020, while SeHitWater and SeHitWind are 041 and 042. An
  // element's offset from one family therefore gives the wrong sound in the other.
  virtual SoundPlayData SeTeamburstAttackWind() const { return {"se_quest_common", "se_quest_common_019"}; }
  virtual SoundPlayData SeTeamburstAttackWater() const { return {"se_quest_common", "se_quest_common_020"}; }
  virtual SoundPlayData SeTeamburstAttackBuff() const { return {"se_quest_common", "se_quest_common_021"}; }
  virtual SoundPlayData SeTeamburstAttackQuestion() const { return {"se_quest_common", "se_quest_common_022"}; }
  // The same pair as SeTeamburstAttackVoid, written out again; an override of that method doesn't
  // change this one.
  virtual SoundPlayData SeTeamburstAttackCross() const { return {"se_quest_common", "se_quest_common_017"}; }
  // Lies outside the run of the other burst attacks, at 048.
  virtual SoundPlayData SeTeamburstAttackBuffFailure() const { return {"se_quest_common", "se_quest_common_048"}; }
  // Experience, coach, ring and stamp take 023 to 026 in turn.
  virtual SoundPlayData SeExpCountUp() const { return {"se_quest_common", "se_quest_common_023"}; }
  virtual SoundPlayData SeCoachLevelUp() const { return {"se_quest_common", "se_quest_common_024"}; }
  virtual SoundPlayData SeRingLevelUp() const { return {"se_quest_common", "se_quest_common_025"}; }
  virtual SoundPlayData SeStampGet() const { return {"se_quest_common", "se_quest_common_026"}; }
  virtual SoundPlayData SeNewQuestOpen() const { return {"se_quest_common", "se_quest_common_029"}; }
  // A separate sound from the SeTreasureBoxOpen methods below, which go by gold, silver and
  // bronze.
  virtual SoundPlayData SeTreasureOpen() const { return {"se_quest_common", "se_quest_common_055"}; }
  // Void is 001 while Fire, Water and Wind are 007 to 009, so the four can't be indexed from one
  // base number.
  virtual SoundPlayData SeAttackAttributeVoid() const { return {"se_common", "se_common_001"}; }
  virtual SoundPlayData SeAttackAttributeFire() const { return {"se_common", "se_common_007"}; }
  virtual SoundPlayData SeAttackAttributeWater() const { return {"se_common", "se_common_008"}; }
  virtual SoundPlayData SeAttackAttributeWind() const { return {"se_common", "se_common_009"}; }
  virtual SoundPlayData SeHeal() const { return {"se_common", "se_common_010"}; }
  virtual SoundPlayData SeDead() const { return {"se_common", "se_common_012"}; }
  // A change of target and the skill detail popup sound the same by default, both 006.
  virtual SoundPlayData SeChangeTargeting() const { return {"se_common", "se_common_006"}; }
  virtual SoundPlayData SeSkillDetailPopup() const { return {"se_common", "se_common_006"}; }
  virtual SoundPlayData SeGetReward() const { return {"se_common", "se_common_014"}; }
  // Gold has 016, while silver and bronze share 002. Giving bronze a sound of its own takes an
  // override of that method alone.
  virtual SoundPlayData SeTreasureBoxOpenGold() const { return {"se_quest", "se_quest@016"}; }
  virtual SoundPlayData SeTreasureBoxOpenSilver() const { return {"se_quest", "se_quest@002"}; }
  virtual SoundPlayData SeTreasureBoxOpenBronze() const { return {"se_quest", "se_quest@002"}; }
  // Needs the group se_morvelfa, which no other method here names.
  virtual SoundPlayData SeCrackQuestClear() const { return {"se_morvelfa", "se_morvelfa@001"}; }
  // A voice rather than an effect, again from a group that nothing else here uses.
  virtual SoundPlayData VoiceEnterSiege() const { return {"voice_all", "voice_all_003"}; }
};

}  // namespace Varek::Config::QuestBattle
