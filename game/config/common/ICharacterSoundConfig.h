/*
 * Names the sounds of battles as pairs of cue sheet and cue, and plays nothing itself. Some
 * methods return a fixed pair. Those with a Side go through OfSide, which adds the side's suffix
 * to the cue, and those with a number or a type go through Numbered, which writes it in three
 * digits. The sound methods are virtual with defaults, so an implementation replaces only what it
 * needs. The two helpers are private, so an override has to build its own pair or call the method
 * it replaces.
 */
#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/data/character/Side.h"

namespace Varek::Config::Common {

using View::Character::Side;

// What is heard while the third background of the guild battle breaks.
ENUM(SelectionThirdSEType, None, Noise, BreakDisplay)

// The sounds of the battles, the guild battle's first of all; bound in the container.
class ICharacterSoundConfig {
 public:
  // Lets an implementation be deleted through a pointer to this class.
  virtual ~ICharacterSoundConfig() = default;

  // __func__ has to be written in each of these methods, since inside OfSide it would give the
  // helper's own name. The cue is passed without a side and without a separate sheet: OfSide adds
  // the suffix and takes se_select from the part before the @.
  virtual SoundPlayData SeSelectInstrument(Side side) const { return OfSide(__func__, "se_select@01", side); }
  virtual SoundPlayData SeSelectGrimoire(Side side) const { return OfSide(__func__, "se_select@02", side); }
  virtual SoundPlayData SeSelectTalisman(Side side) const { return OfSide(__func__, "se_select@03", side); }
  virtual SoundPlayData SeSelectStick(Side side) const { return OfSide(__func__, "se_select@04", side); }
  virtual SoundPlayData SeSelectSword(Side side) const { return OfSide(__func__, "se_select@05", side); }
  virtual SoundPlayData SeSelectHammer(Side side) const { return OfSide(__func__, "se_select@06", side); }
  virtual SoundPlayData SeSelectGun(Side side) const { return OfSide(__func__, "se_select@07", side); }
  virtual SoundPlayData SeSelectSpear(Side side) const { return OfSide(__func__, "se_select@08", side); }
  // The digits are plain text that nothing pads, two for se_select and three for se_battle, so the
  // zeros have to be written out.
  virtual SoundPlayData SeBuff(Side side) const { return OfSide(__func__, "se_battle@001", side); }
  virtual SoundPlayData SeDebuff(Side side) const { return OfSide(__func__, "se_battle@002", side); }
  virtual SoundPlayData SeRecovery(Side side) const { return OfSide(__func__, "se_battle@003", side); }
  // The cut is at the @ and not at an underscore, so the sheet here is se_gvg_003.
  virtual SoundPlayData SeGvgApearGuildShip(Side side) const { return OfSide(__func__, "se_gvg_003@001", side); }

  // The sounds from here on don't ask for a side, so their pairs are complete as written and
  // OfSide doesn't log them.
  virtual SoundPlayData SeBattleWin() const { return {"se_battle", "se_battle@004"}; }
  virtual SoundPlayData SeBattleLose() const { return {"se_battle", "se_battle@005"}; }
  virtual SoundPlayData SeQuestBossWave() const { return {"se_quest", "se_quest@001"}; }
  virtual SoundPlayData SeDeckReload() const { return {"se_battle", "se_battle@006"}; }
  virtual SoundPlayData SeRevival() const { return {"se_gvg", "se_gvg@008"}; }
  virtual SoundPlayData SeCommonWarpEffect() const { return {"se_common", "se_common@022"}; }
  virtual SoundPlayData SeLessTime() const { return {"se_gvg", "se_gvg@003"}; }
  // se_gvg_003 and se_gvg are different sheets with overlapping numbers: 002 is this effect in one
  // and SeGuildShipDestroy in the other. Sheet and cue must name the same one.
  virtual SoundPlayData SeComboDamageBonusUpEffect() const { return {"se_gvg_003", "se_gvg_003@002"}; }
  virtual SoundPlayData SeUltimateArtReady() const { return {"se_gvg", "se_gvg@001"}; }
  virtual SoundPlayData SeUltimateArtCountUp() const { return {"se_gvg", "se_gvg@009"}; }
  // What follows the @ can be a name, so code that reads cues can't count on digits there.
  virtual SoundPlayData SeUltimateArtSuccess() const { return {"se_gvg", "se_gvg@ultimate_art_summon_001"}; }
  virtual SoundPlayData SeSlowHeartBeat() const { return {"se_gvg_003", "se_gvg_003@005"}; }
  virtual SoundPlayData SeFastHeartBeat() const { return {"se_gvg_003", "se_gvg_003@006"}; }
  virtual SoundPlayData SeGuildShipSmallDamage() const { return {"se_gvg", "se_gvg@004"}; }
  virtual SoundPlayData SeGuildShipBigDamage() const { return {"se_gvg", "se_gvg@005"}; }
  virtual SoundPlayData SeGuildShipDestroy() const { return {"se_gvg", "se_gvg@002"}; }
  // Up to SeTarget01 these pairs equal those of the same methods in ICleanSoundConfig. They are
  // written in both classes, so a change here doesn't reach the cleaning game.
  virtual SoundPlayData SeExpireCombo() const { return {"se_quest", "se_quest@022"}; }
  virtual SoundPlayData SeStartScene() const { return {"se_quest", "se_quest@023"}; }
  virtual SoundPlayData SeCountDown() const { return {"se_quest", "se_quest@024"}; }
  virtual SoundPlayData SeTimeUp() const { return {"se_quest", "se_quest@026"}; }
  virtual SoundPlayData SeGuageMax() const { return {"se_quest", "se_quest@027"}; }
  virtual SoundPlayData SeRareMonster() const { return {"se_quest", "se_quest@028"}; }
  virtual SoundPlayData SeTarget01() const { return {"se_quest", "se_quest@031"}; }
  // The cue is the target's number plus 30, up to 038 for SeTarget08. From this target on,
  // ICleanSoundConfig answers the same method names with other cues, so the two lists can't be
  // copied onto each other.
  virtual SoundPlayData SeTarget02() const { return {"se_quest", "se_quest@032"}; }
  virtual SoundPlayData SeTarget03() const { return {"se_quest", "se_quest@033"}; }
  virtual SoundPlayData SeTarget04() const { return {"se_quest", "se_quest@034"}; }
  virtual SoundPlayData SeTarget05() const { return {"se_quest", "se_quest@035"}; }
  virtual SoundPlayData SeTarget06() const { return {"se_quest", "se_quest@036"}; }
  virtual SoundPlayData SeTarget07() const { return {"se_quest", "se_quest@037"}; }
  virtual SoundPlayData SeTarget08() const { return {"se_quest", "se_quest@038"}; }
  virtual SoundPlayData SeSpecial01() const { return {"se_special", "se_special@001"}; }
  virtual SoundPlayData SeSpecial02() const { return {"se_special", "se_special@002"}; }
  virtual SoundPlayData SeSpecial03() const { return {"se_special", "se_special@003"}; }
  virtual SoundPlayData SeSpecial04() const { return {"se_special", "se_special@004"}; }
  virtual SoundPlayData SeSpecial05() const { return {"se_special", "se_special@005"}; }
  virtual SoundPlayData SeSpecial06() const { return {"se_special", "se_special@006"}; }
  virtual SoundPlayData SeSpecial07() const { return {"se_special", "se_special@007"}; }
  virtual SoundPlayData SeSpecial08() const { return {"se_special", "se_special@008"}; }
  virtual SoundPlayData SeSpecial09() const { return {"se_special", "se_special@009"}; }
  virtual SoundPlayData SeEnemyAppear() const { return {"se_quest", "se_quest@042"}; }
  // The cleaning game uses the same cue for SeDestroyEnemy, so a new recording under this cue is
  // heard in both.
  virtual SoundPlayData SeEnemyDeath() const { return {"se_quest", "se_quest@014"}; }
  // The _R belongs to the fixed cue. It isn't added by OfSide, and the method takes no side to
  // choose another.
  virtual SoundPlayData SeReinforceEnemy() const { return {"se_quest", "se_quest@087_R"}; }
  virtual SoundPlayData SeGvgMoveGuildShipEnemyDeath() const { return {"se_gvg_003", "se_gvg_003@003"}; }
  virtual SoundPlayData SeGvgMoveGuildShipWind() const { return {"se_gvg_003", "se_gvg_003@004"}; }
  // The enemy's ship and the player's own have a method and a cue each, 007 and 008, in place of
  // one cue with a side's suffix. The caller decides which one applies.
  virtual SoundPlayData SeGvgDestroyEnemyGuildShip() const { return {"se_gvg_003", "se_gvg_003@007"}; }
  virtual SoundPlayData SeGvgDestroyOwnGuildShip() const { return {"se_gvg_003", "se_gvg_003@008"}; }
  virtual SoundPlayData SeGvgFlowSentence() const { return {"se_gvg_003", "se_gvg_003@009"}; }
  virtual SoundPlayData SeGvgSelectionActionFirst() const { return {"se_gvg_004", "se_gvg_004@001"}; }
  virtual SoundPlayData SeGvgSelectionActionSecond() const { return {"se_gvg_004", "se_gvg_004@002"}; }

  // An appearNum of 1 gives se_quest@boss_appear_001. The number isn't checked, so it has to be
  // one for which the sheet holds a cue.
  virtual SoundPlayData SeBossAppear(int appearNum) const { return Numbered("se_quest", "boss_appear_", appearNum); }
  virtual SoundPlayData SeBossDestroy(int destroyNum) const {
    return Numbered("se_quest", "boss_destroy_", destroyNum);
  }
  // Differs from SeBossDestroy only in the prefix: 2 gives se_quest@pelq_boss_destroy_002 here and
  // se_quest@boss_destroy_002 there.
  virtual SoundPlayData SePelqBossDestroy(int destroyNum) const {
    return Numbered("se_quest", "pelq_boss_destroy_", destroyNum);
  }
  // The enum's value is the cue number, so reordering SelectionThirdSEType changes which sound is
  // heard. None isn't singled out and gets a cue like the others, so a caller that wants silence
  // must not ask.
  virtual SoundPlayData SeGvgSelectionActionThird(SelectionThirdSEType type) const {
    return Numbered("se_gvg_005", "", static_cast<int>(type));
  }

 private:
  // The cue needs an @ with the sheet's name before it. Without one the whole cue would be taken
  // as the sheet.
  static SoundPlayData OfSide(const char* operation, const std::string& cue, Side side);
  // The cue is what stands between the @ and the digits. It may be empty, as for
  // SeGvgSelectionActionThird, and then the digits follow the @ directly. Three digits are the
  // least: 1000 would be written with four.
  static SoundPlayData Numbered(const std::string& cueSheet, std::string_view cue, int number);
};

}  // namespace Varek::Config::Common
