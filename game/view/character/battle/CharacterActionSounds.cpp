// What a battle's character says, and how its weapon sounds and strikes.
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/manager/se/SeManager.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/view/character/battle/CharacterActionViewBase.h"

namespace Varek::View::Character {

namespace {

using Sounds = Config::Common::ICharacterSoundConfig;

// The special attack effects, in the order of their list.
enum HitEffect { NoEffect = -1, Shot, Slash, Blow, Buff, Debuff, Heal, TwinSlash, Fist };

// One row for weapons that sound and strike alike. A null selectSound means silence. The two hit
// effects differ for GLV, NONE, LAN and THR only.
struct WeaponClass {
  std::vector<WeaponType> types;
  SoundPlayData (Sounds::*selectSound)(Side) const;
  HitEffect hit, hitInTutorial;
};

const WeaponClass& ClassOf(WeaponType type) {
  using enum WeaponType;
  // Built at the first call and never freed, so the references that are handed out hold until the
  // program ends.
  static const auto& classes =
      *new std::vector<WeaponClass>{{{WHI, HAR, VIO, GTR}, &Sounds::SeSelectInstrument, Shot, Shot},
                                    {{BOK}, &Sounds::SeSelectGrimoire, Shot, Shot},
                                    {{MUG}, &Sounds::SeSelectTalisman, Shot, Shot},
                                    {{CAN}, &Sounds::SeSelectStick, Shot, Shot},
                                    {{SWD, KAT, DAG}, &Sounds::SeSelectSword, Slash, Slash},
                                    {{LAR}, &Sounds::SeSelectSword, Blow, Blow},
                                    {{TWS}, &Sounds::SeSelectSword, TwinSlash, TwinSlash},
                                    {{HAM, CLU, AXE}, &Sounds::SeSelectHammer, Blow, Blow},
                                    {{GLV}, &Sounds::SeSelectHammer, Fist, Slash},
                                    {{NONE}, &Sounds::SeSelectHammer, NoEffect, Slash},
                                    {{GUN, RIF, BOG, BOW}, &Sounds::SeSelectGun, Shot, Shot},
                                    {{SPE, HAL}, &Sounds::SeSelectSpear, Slash, Slash},
                                    {{SIC}, &Sounds::SeSelectSpear, Blow, Blow},
                                    {{LAN}, &Sounds::SeSelectSpear, Blow, Slash},
                                    {{THR}, nullptr, NoEffect, Slash}};
  for (const auto& each : classes)
    if (std::ranges::count(each.types, type) > 0) return each;
  // A type without a row gets the last one: no sound, no hit effect, and Slash in the tutorial. A
  // new row therefore belongs above it.
  return classes.back();
}

// Relies on the order of the enum: any flag declared between these two counts as a buff.
bool IsBuff(ActionFlag flag) { return flag >= ActionFlag::AttackBuff && flag <= ActionFlag::MagicDefenceBuff; }

// The kinds of line that a voice has for skills.
enum SkillLine { NoLine, Raising, Lowering, Spell, Healing, Strike };

// A buff of 0 counts as Raising here, though GetHitEffectNum and PlayHitSe treat it as nothing.
SkillLine LineFor(CardDetailType weapon, ActionFlag flag, int value) {
  if (IsBuff(flag)) return value >= 0 ? Raising : Lowering;
  if (flag == ActionFlag::Recovery) return Healing;
  if (flag == ActionFlag::Damage) {
    // Both tests rely on the order of CardDetailType: from Instrument to Stick it is a Spell,
    // after that up to Spear a Strike. A weapon outside the range falls through to the logs and
    // NoLine.
    if (weapon >= CardDetailType::Instrument && weapon <= CardDetailType::Spear)
      return weapon <= CardDetailType::Stick ? Spell : Strike;
    Log::Debug("No Sound! {}", NameOf(weapon));
  }
  Log::Debug("detailType is strange in skill voice {} {}", static_cast<int>(flag), NameOf(weapon));
  return NoLine;
}

}  // namespace

Ptr<Sounds> CharacterActionViewBase::SoundConfig() { return DefaultContainer::Resolve<Sounds>(); }
void CharacterActionViewBase::PlaySound(const SoundPlayData& sound) { SoundManager::Instance()->Play(sound); }

void CharacterActionViewBase::PlaySkillVoice(CardDetailType cardDetailType, ActionFlag actionFlag, int rangeIcon,
                                             int actionValue, bool forcePlay, Side side) const {
  const bool isOfAttack = actionFlag == ActionFlag::AttackBuff || actionFlag == ActionFlag::MagicAttackBuff;
  // 0 for what is no buff, 1 for the two attack buffs, 2 for the other buffs. A MagicDefenceBuff
  // of -10 with rangeIcon 3 asks for Lowering, range 2 and option 2.
  const int option = !IsBuff(actionFlag) ? 0 : isOfAttack ? 1 : 2;
  CharacterVoiceManager::PlaySkillRandom(characterUniqueId, characterMstId, characterVoiceId,
                                         LineFor(cardDetailType, actionFlag, actionValue), rangeIcon < 2 ? 1 : 2,
                                         option, forcePlay, side);
}

void CharacterActionViewBase::PlaySkillSe(WeaponType type, Side side) const {
  // selectSound points to a method of the config and is called on the resolved instance. The test
  // keeps rows without one silent.
  if (const auto sound = ClassOf(type).selectSound) PlaySound((*SoundConfig().*sound)(side));
}

// Returns a number of HitEffect, with -1 for none. Damage shows an effect only when it comes from
// a skill: gloves then give Fist, which is 7, and -1 for another kind of action.
int CharacterActionViewBase::GetHitEffectNum(ActionFlag actionFlag, ActionType actionType, int actionValue,
                                             WeaponType type) {
  if (IsBuff(actionFlag)) return actionValue > 0 ? Buff : actionValue < 0 ? Debuff : NoEffect;
  if (actionFlag == ActionFlag::Recovery) return Heal;
  return actionFlag == ActionFlag::Damage && actionType == ActionType::Skill ? ClassOf(type).hit : NoEffect;
}

// Unlike GetHitEffectNum this never gives -1, since every row names an effect for the tutorial.
int CharacterActionViewBase::GetTutorialHitEffectNum(WeaponType type) { return ClassOf(type).hitInTutorial; }

void CharacterActionViewBase::PlayHitSe(ActionFlag actionFlag, ActionType actionType, int actionValue, Side side,
                                        int effectLevel) const {
  // Uses the weapon type kept by TakeUpWeapon, so the card has to be taken up before its hit
  // sounds.
  if (actionFlag == ActionFlag::Damage) return SeManager::PlayHitDamageSe(weaponType, actionType, side, effectLevel);
  if (actionFlag == ActionFlag::Recovery) return PlaySound(SoundConfig()->SeRecovery(side));
  if (IsBuff(actionFlag) && actionValue != 0)
    PlaySound(actionValue > 0 ? SoundConfig()->SeBuff(side) : SoundConfig()->SeDebuff(side));
}

void CharacterActionViewBase::PlayRecoveryVoice() const {
  CharacterVoiceManager::PlayRevive(characterUniqueId, characterMstId, characterVoiceId);
}

void CharacterActionViewBase::PlayArtVoice() const {
  CharacterVoiceManager::PlayArt(characterUniqueId, characterMstId, characterVoiceId);
}

// Only for the hit that takes it over the line; the health is what that has left.
void CharacterActionViewBase::PlayAlmostDeadVoice(int hp, int maxHp, int damage) const {
  // Low means at most 15 percent. The product is taken in 64 bits because a health above some 21
  // million times 100 would overflow an int.
  const auto isLow = [maxHp](int64_t health) { return health * 100 <= int64_t{maxHp} * 15; };
  // Adding the damage gives the health before the hit. With a maximum of 1000 the line is at 150:
  // 140 left after a hit of 30 was 170 and speaks, 140 after a hit of 5 was 145 and stays silent.
  // A hit that leaves 0 counts as low too.
  if (!isLow(hp) || isLow(int64_t{hp} + damage)) return;
  Log::Debug("PlayAlmostDead ");
  CharacterVoiceManager::PlayAlmostDead(characterUniqueId, characterMstId, characterVoiceId);
}

}  // namespace Varek::View::Character
