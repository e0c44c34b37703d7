/*
 * Remembers the sorting and the filters of card lists, one row for each cardListExtensionMstId.
 * Plain choices are numbers and flags, while the search filters are texts. Weapons, protectors and
 * nightmares have their filters side by side in the same row, so a row can carry settings for
 * kinds of card that its page does not show. A row that has just been constructed has all flags
 * false, all numbers 0 and all texts empty.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Card {

// How the player last sorted and filtered one page of cards. An empty text is a filter that is off.
struct CardListExtensionRecord : ExcludeDeleteLocalUserRecord {
  // The id is the primary key, so a page has one set of settings, and saving another under the
  // same id cannot give it a second row. What to sort by and in which order are two numbers, and
  // either can change without the other.
  int cardListExtensionMstId{}, sortingType{}, sortingOrderType{};
  // One flag for each box that can be ticked: attribute, weapon type, protector part, rarity from
  // C to LL, use as material, and state. Opposites such as isLock and isUnLock, or isSpecialEffect
  // and isNotSpecialEffect, are two separate flags. So a pair has four states, and nothing in the
  // record keeps both from being set or both from being clear; code that reads them has to allow
  // for each case. Among the skill materials there are flags for front, auto, quest and protector
  // skills.
  bool isAcquired{}, isFire{}, isWater{}, isWind{}, isInstrument{}, isGrimoire{}, isTalisman{}, isStick{}, isSword{},
      isHammer{}, isGun{}, isSpear{}, isHead{}, isBreast{}, isFoot{}, isArm{}, isC{}, isB{}, isA{}, isS{}, isSS{},
      isL{}, isLL{}, isWeaponMaterial{}, isProtectorMaterial{}, isArtMaterial{}, isFrontSkillMaterial{},
      isAutoSkillMaterial{}, isQuestSkillMaterial{}, isProtectorSkillMaterial{}, isLock{}, isUnLock{},
      isSpecialEffect{}, isNotSpecialEffect{}, isRaidSpecialEffect{}, isRaidNotSpecialEffect{}, isInfiniteEvolution{},
      isNotInfiniteEvolution{}, isWeaponAnniversary{}, isNotWeaponAnniversary{}, isProtectorAnniversary{},
      isNotProtectorAnniversary{};
  int refineCardType{}, cardNumberViewType{};
  bool isTarget{}, isLimitBreakSameWeaponOnly{}, isLimitBreakSameArtOnly{};
  // Each text is both the switch and the value of its filter, so there is no flag beside it that
  // could disagree, and switching one off means clearing its text. The auto skill names have six
  // numbered slots. The target numbers have a field for each range: One_Two is a choice of its own
  // and not the same as having One and Two both filled. Some names begin with searchWepon and
  // others with searchWeapon, so looking for one spelling does not find the other.
  std::string searchString, searchWeponAutoSkillName_1, searchWeponAutoSkillName_2, searchWeponAutoSkillName_3,
      searchWeponAutoSkillName_4, searchWeponAutoSkillName_5, searchWeponAutoSkillName_6,
      searchWeponLimitBreakSkillBaseQuest, searchWeponLimitBreakSkillBaseGvg, searchWeponLimitBreakSkillBaseNone,
      searchWeponLimitBreakSkillEffectPhysicalAttack, searchWeponLimitBreakSkillEffectPhysicalDefence,
      searchWeponLimitBreakSkillEffectMagicAttack, searchWeponLimitBreakSkillEffectMagicDefence,
      searchProtectorAttributeFire, searchProtectorAttributeWater, searchProtectorAttributeWind,
      searchProtectorAttributeNone, searchProtectorWeponTypeInstrument, searchProtectorWeponTypeGrimoire,
      searchProtectorWeponTypeTalisman, searchProtectorWeponTypeStick, searchProtectorWeponTypeSword,
      searchProtectorWeponTypeHammer, searchProtectorWeponTypeGun, searchProtectorWeponTypeSpear,
      searchProtectorSetEffectTypeBeast, searchProtectorSetEffectTypePlant, searchProtectorSetEffectTypeGolem,
      searchProtectorSetEffectTypeBird, searchProtectorSetEffectTypeGhost, searchProtectorSetEffectTypeLizard,
      searchProtectorSetEffectTypeOak, searchProtectorSetEffectTypeSpider, searchProtectorSetEffectTypeWisp,
      searchProtectorSetEffectTypeSnake, searchProtectorSetEffectTypeSatan, searchProtectorSetEffectTypeHuman,
      searchProtectorSetEffectTypeOther, searchNightmareEffectTypeStory, searchNightmareEffectTypeGvg,
      searchNightmareEffectTypeBuff, searchNightmareEffectTypeDebuff, searchNightmareEffectTypeAttributeUp,
      searchNightmareEffectTypeAttributeDown, searchNightmareEffectTypeWeaponUp, searchNightmareEffectTypeWeaponDown,
      searchNightmareEffectTypeSPSupport, searchNightmareEffectTypeSkillAuxiliary, searchNightmareEffectTypeOther,
      searchWeaponSkillKindQuest, searchWeaponSkillKindFront, searchWeaponSkillKindAuto,
      searchWeaponEffectPhysicalAttackUp, searchWeaponEffectPhysicalDefenceUp, searchWeaponEffectMagicAttackUp,
      searchWeaponEffectMagicDefenceUp, searchWeaponEffectPhysicalAttackDown, searchWeaponEffectPhysicalDefenceDown,
      searchWeaponEffectMagicAttackDown, searchWeaponEffectMagicDefenceDown, searchWeaponSkillMaxTargetNumberOne,
      searchWeaponSkillMaxTargetNumberOne_Two, searchWeaponSkillMaxTargetNumberOne_Three,
      searchWeaponSkillMaxTargetNumberTwo, searchWeaponSkillMaxTargetNumberTwo_Three,
      searchWeaponSkillMaxTargetNumberThree, searchWeaponSkillMaxTargetNumberThree_Four;

  // Repeats the fields in the order of their declaration, group by group. A field that is added
  // above but not here stays unknown to the macro, and with a list this long that is easy to miss.
  // When a filter is added, put it at the same place in both lists so that they can still be
  // compared line by line.
  RECORD(CardListExtensionRecord, cardListExtensionMstId, sortingType, sortingOrderType, isAcquired, isFire, isWater,
         isWind, isInstrument, isGrimoire, isTalisman, isStick, isSword, isHammer, isGun, isSpear, isHead, isBreast,
         isFoot, isArm, isC, isB, isA, isS, isSS, isL, isLL, isWeaponMaterial, isProtectorMaterial, isArtMaterial,
         isFrontSkillMaterial, isAutoSkillMaterial, isQuestSkillMaterial, isProtectorSkillMaterial, isLock, isUnLock,
         isSpecialEffect, isNotSpecialEffect, isRaidSpecialEffect, isRaidNotSpecialEffect, isInfiniteEvolution,
         isNotInfiniteEvolution, isWeaponAnniversary, isNotWeaponAnniversary, isProtectorAnniversary,
         isNotProtectorAnniversary, refineCardType, cardNumberViewType, isTarget, isLimitBreakSameWeaponOnly,
         isLimitBreakSameArtOnly, searchString, searchWeponAutoSkillName_1, searchWeponAutoSkillName_2,
         searchWeponAutoSkillName_3, searchWeponAutoSkillName_4, searchWeponAutoSkillName_5, searchWeponAutoSkillName_6,
         searchWeponLimitBreakSkillBaseQuest, searchWeponLimitBreakSkillBaseGvg, searchWeponLimitBreakSkillBaseNone,
         searchWeponLimitBreakSkillEffectPhysicalAttack, searchWeponLimitBreakSkillEffectPhysicalDefence,
         searchWeponLimitBreakSkillEffectMagicAttack, searchWeponLimitBreakSkillEffectMagicDefence,
         searchProtectorAttributeFire, searchProtectorAttributeWater, searchProtectorAttributeWind,
         searchProtectorAttributeNone, searchProtectorWeponTypeInstrument, searchProtectorWeponTypeGrimoire,
         searchProtectorWeponTypeTalisman, searchProtectorWeponTypeStick, searchProtectorWeponTypeSword,
         searchProtectorWeponTypeHammer, searchProtectorWeponTypeGun, searchProtectorWeponTypeSpear,
         searchProtectorSetEffectTypeBeast, searchProtectorSetEffectTypePlant, searchProtectorSetEffectTypeGolem,
         searchProtectorSetEffectTypeBird, searchProtectorSetEffectTypeGhost, searchProtectorSetEffectTypeLizard,
         searchProtectorSetEffectTypeOak, searchProtectorSetEffectTypeSpider, searchProtectorSetEffectTypeWisp,
         searchProtectorSetEffectTypeSnake, searchProtectorSetEffectTypeSatan, searchProtectorSetEffectTypeHuman,
         searchProtectorSetEffectTypeOther, searchNightmareEffectTypeStory, searchNightmareEffectTypeGvg,
         searchNightmareEffectTypeBuff, searchNightmareEffectTypeDebuff, searchNightmareEffectTypeAttributeUp,
         searchNightmareEffectTypeAttributeDown, searchNightmareEffectTypeWeaponUp, searchNightmareEffectTypeWeaponDown,
         searchNightmareEffectTypeSPSupport, searchNightmareEffectTypeSkillAuxiliary, searchNightmareEffectTypeOther,
         searchWeaponSkillKindQuest, searchWeaponSkillKindFront, searchWeaponSkillKindAuto,
         searchWeaponEffectPhysicalAttackUp, searchWeaponEffectPhysicalDefenceUp, searchWeaponEffectMagicAttackUp,
         searchWeaponEffectMagicDefenceUp, searchWeaponEffectPhysicalAttackDown, searchWeaponEffectPhysicalDefenceDown,
         searchWeaponEffectMagicAttackDown, searchWeaponEffectMagicDefenceDown, searchWeaponSkillMaxTargetNumberOne,
         searchWeaponSkillMaxTargetNumberOne_Two, searchWeaponSkillMaxTargetNumberOne_Three,
         searchWeaponSkillMaxTargetNumberTwo, searchWeaponSkillMaxTargetNumberTwo_Three,
         searchWeaponSkillMaxTargetNumberThree, searchWeaponSkillMaxTargetNumberThree_Four)
  PRIMARY_KEY(cardListExtensionMstId)
};

}  // namespace Varek::Data::Card
