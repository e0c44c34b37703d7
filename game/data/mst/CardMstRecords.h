/*
 * Describes cards and what hangs on them. CardMstRecord is the centre: evolution and both
 * customisation rows point to it by cardMstId, while a story is tied to cardUniqueId. The card in
 * turn points to its skills and, by artMstId, to an ArtMstRecord. Only the parameter customisation
 * and the story declare a PRIMARY_KEY.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One card.
struct CardMstRecord : CachedRecordBase {
  // The id of this very row comes first; the others lead to rows of skills and arts.
  int cardMstId{}, frontSkillMstId{}, autoSkillMstId{}, questSkillMstId{}, limitBreakSkillMstId{},
      protectorSkillMstId{}, artMstId{}, questArtMstId{};
  std::string name, shortName, resourceName, assetBundleName;
  // The maximum and the add value come in four matching pairs: attack, magic attack, defence and
  // magic defence. cardUniqueId, not cardMstId, is what CardStoryMstRecord refers to.
  int cardUniqueId{}, cardType{}, cardDetailType{}, weaponType{}, setEffectSeriesId{}, rarity{}, giveItemMstId{},
      medalCount{}, attribute{}, kind{}, kindDetail{}, modeType{}, shaderType{}, maxLevel{}, maxAttack{},
      maxMagicAttack{}, maxDefence{}, maxMagicDefence{}, addAttackValue{}, addMagicAttackValue{}, addDefenceValue{},
      addMagicDefenceValue{}, defaultSellPrice{};
  std::string description;
  int evolutionLevel{}, maxEvolutionLevel{}, deckCost{}, materialSkillExp{}, materialMergeExp{}, deckDuplicateType{};
  // The last flag is worded the other way round from the two before it: its default of false
  // doesn't disable anything, while theirs doesn't enable anything.
  bool isInfiniteEvolution{}, isParameterCustomEnabled{}, isSkillCustomEnabled{}, isLimitBreakDisable{};
  int limitBreakLevel{};
  bool isRelease{};

  RECORD(CardMstRecord, cardMstId, frontSkillMstId, autoSkillMstId, questSkillMstId, limitBreakSkillMstId,
         protectorSkillMstId, artMstId, questArtMstId, name, shortName, resourceName, assetBundleName, cardUniqueId,
         cardType, cardDetailType, weaponType, setEffectSeriesId, rarity, giveItemMstId, medalCount, attribute, kind,
         kindDetail, modeType, shaderType, maxLevel, maxAttack, maxMagicAttack, maxDefence, maxMagicDefence,
         addAttackValue, addMagicAttackValue, addDefenceValue, addMagicDefenceValue, defaultSellPrice, description,
         evolutionLevel, maxEvolutionLevel, deckCost, materialSkillExp, materialMergeExp, deckDuplicateType,
         isInfiniteEvolution, isParameterCustomEnabled, isSkillCustomEnabled, isLimitBreakDisable, limitBreakLevel,
         isRelease)
};

// The recipe that turns one card into its evolved form.
struct CardEvolutionMstRecord : CachedRecordBase {
  // One row is one step, from cardMstId to evolvedCardMstId; a longer chain is followed by looking
  // up the row whose cardMstId is the evolved card. The materials are five flat slots, where
  // itemMstId3 goes with itemMstNum3. A sixth would need new fields here and in RECORD.
  int cardEvolutionMstId{}, cardMstId{}, evolvedCardMstId{}, money{}, itemMstId1{}, itemMstNum1{}, itemMstId2{},
      itemMstNum2{}, itemMstId3{}, itemMstNum3{}, itemMstId4{}, itemMstNum4{}, itemMstId5{}, itemMstNum5{};
  DateTime createdTime;

  RECORD(CardEvolutionMstRecord, cardEvolutionMstId, cardMstId, evolvedCardMstId, money, itemMstId1, itemMstNum1,
         itemMstId2, itemMstNum2, itemMstId3, itemMstNum3, itemMstId4, itemMstNum4, itemMstId5, itemMstNum5,
         createdTime)
};

// Limits of the parameter customisation of one card.
struct CardParameterCustomMstRecord : RecordBase {
  // The limits run attack, defence, magic attack, magic defence, an order that differs from the
  // one in CardMstRecord, so copy them by name and not by position.
  int cardParameterCustomMstId{}, cardMstId{}, maxPlusAttack{}, maxPlusDefence{}, maxPlusMagicAttack{},
      maxPlusMagicDefence{}, maxChangeCardMstId{};

  RECORD(CardParameterCustomMstRecord, cardParameterCustomMstId, cardMstId, maxPlusAttack, maxPlusDefence,
         maxPlusMagicAttack, maxPlusMagicDefence, maxChangeCardMstId)
  PRIMARY_KEY(cardParameterCustomMstId)
};

// The skill customisation of one card.
struct CardSkillCustomMstRecord : CachedRecordBase {
  // Quest, front and auto skill each have their own rate id; the card's limit break and protector
  // skills have none here. There are three material slots, against five for an evolution.
  int cardSkillCustomMstId{}, cardMstId{}, questSkillCustomRateId{}, frontSkillCustomRateId{}, autoSkillCustomRateId{},
      itemMstId1{}, itemMstNum1{}, itemMstId2{}, itemMstNum2{}, itemMstId3{}, itemMstNum3{};

  RECORD(CardSkillCustomMstRecord, cardSkillCustomMstId, cardMstId, questSkillCustomRateId, frontSkillCustomRateId,
         autoSkillCustomRateId, itemMstId1, itemMstNum1, itemMstId2, itemMstNum2, itemMstId3, itemMstNum3)
};

// A story text unlocked on a card.
struct CardStoryMstRecord : CachedRecordBase {
  // A card can have several rows, told apart by step.
  int cardStoryMstId{}, cardUniqueId{}, step{};
  std::string story;
  DateTime createdTime;

  RECORD(CardStoryMstRecord, cardStoryMstId, cardUniqueId, step, story, createdTime)
  PRIMARY_KEY(cardStoryMstId)
};

// One level of an art (a summon that acts for a while in battle).
struct ArtMstRecord : CachedRecordBase {
  // As a row is one level, artMstId changes with the level; artUniqueId can tie the levels of one
  // art together.
  int artMstId{}, artUniqueId{}, eternalArtType{}, jobMstId{}, rarity{};
  std::string name;
  int level{}, learnLevel{}, rangeType{};
  // assetbundleName has a small b, unlike the field in CardMstRecord, and RECORD uses the same
  // spelling.
  std::string resourceName, assetbundleName, description, levelUpDescription;
  int leadTime{}, duration{}, isGvg{}, sp{}, bonusType{}, bonusValue{}, durationEffectType{}, durationEffectAttribute{},
      durationEffectDetailType{}, durationEffectValue{};

  RECORD(ArtMstRecord, artMstId, artUniqueId, eternalArtType, jobMstId, rarity, name, level, learnLevel, rangeType,
         resourceName, assetbundleName, description, levelUpDescription, leadTime, duration, isGvg, sp, bonusType,
         bonusValue, durationEffectType, durationEffectAttribute, durationEffectDetailType, durationEffectValue)
};

}  // namespace Varek::Data::Mst
