/*
 * Describes the player's equipment sets as plain rows that refer to one another by number. A
 * DeckDataRecord is the head of a set; its cards and its support jobs are rows of their own that
 * carry the same deckDataId. There are no pointers and no methods here, so code that wants a whole
 * set has to gather the rows with that id.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::Deck {

// One of the player's equipment sets, with its totals. The id 0 stands for no set.
struct DeckDataRecord : RecordBase {
  int deckDataId{}, userId{};
  PlayersText deckName;
  int characterDataId{}, multipleCharacterMstId{}, deckType{};
  // Four separate flags, so the type itself lets more than one of them be true for the same set.
  bool isGvg{}, isGvgSubSet{}, isQuest{}, isRecommend{};
  // Plain numbers that nothing here recalculates: after a change to a DeckDetailDataRecord they
  // keep their old values until new ones are written.
  int deckCardNum{}, maxDeckCardNum{}, fireCardNum{}, waterCardNum{}, windCardNum{}, totalDeckCost{}, totalAttack{},
      vsFireTotalAttack{}, vsWaterTotalAttack{}, vsWindTotalAttack{}, totalDefence{}, vsFireTotalDefence{},
      vsWaterTotalDefence{}, vsWindTotalDefence{}, totalPower{}, attackTotalPower{}, magicAttackTotalPower{},
      defenceTotalPower{}, magicDefenceTotalPower{}, maxHp{};
  bool isDeleted{};
  // Text, unlike the DateTime fields of CostumeDataRecord, so comparing them as points in time
  // needs a conversion first.
  std::string createdTime, updatedTime;
  int index{}, totalPowerColosseumWinBonus{}, attackTotalPowerColosseumWinBonus{},
      magicAttackTotalPowerColosseumWinBonus{}, defenceTotalPowerColosseumWinBonus{},
      magicDefenceTotalPowerColosseumWinBonus{}, totalAttackOnlyMainWeapon{}, totalMagicAttackOnlyMainWeapon{},
      totalDefenceOnlyMainWeapon{}, totalMagicDefenceOnlyMainWeapon{}, totalAttackOnlyMainProtector{},
      totalMagicAttackOnlyMainProtector{}, totalDefenceOnlyMainProtector{}, totalMagicDefenceOnlyMainProtector{},
      totalAttackOnlyMainArt{}, totalMagicAttackOnlyMainArt{}, totalDefenceOnlyMainArt{},
      totalMagicDefenceOnlyMainArt{};

  // A field added above has no part in RECORD until it is named here too.
  RECORD(DeckDataRecord, deckDataId, userId, deckName, characterDataId, multipleCharacterMstId, deckType, isGvg,
         isGvgSubSet, isQuest, isRecommend, deckCardNum, maxDeckCardNum, fireCardNum, waterCardNum, windCardNum,
         totalDeckCost, totalAttack, vsFireTotalAttack, vsWaterTotalAttack, vsWindTotalAttack, totalDefence,
         vsFireTotalDefence, vsWaterTotalDefence, vsWindTotalDefence, totalPower, attackTotalPower,
         magicAttackTotalPower, defenceTotalPower, magicDefenceTotalPower, maxHp, isDeleted, createdTime, updatedTime,
         index, totalPowerColosseumWinBonus, attackTotalPowerColosseumWinBonus, magicAttackTotalPowerColosseumWinBonus,
         defenceTotalPowerColosseumWinBonus, magicDefenceTotalPowerColosseumWinBonus, totalAttackOnlyMainWeapon,
         totalMagicAttackOnlyMainWeapon, totalDefenceOnlyMainWeapon, totalMagicDefenceOnlyMainWeapon,
         totalAttackOnlyMainProtector, totalMagicAttackOnlyMainProtector, totalDefenceOnlyMainProtector,
         totalMagicDefenceOnlyMainProtector, totalAttackOnlyMainArt, totalMagicAttackOnlyMainArt,
         totalDefenceOnlyMainArt, totalMagicDefenceOnlyMainArt)
};

// A card in a set. Its position counts from 0 among the slots of the card's type, main or sub.
struct DeckDetailDataRecord : RecordBase {
  int deckDetailDataId{}, deckDataId{}, cardDataId{}, frontSkillMstId{}, backSkillMstId{}, autoSkillMstId{},
      questSkillMstId{};
  bool isSubDeck{};
  // Not unique within a set: the first main weapon and the first sub weapon both have position 0.
  // isSubDeck tells these two apart, and the card's type, reached through cardDataId, tells a
  // weapon from a protector.
  int position{};
  bool isActivatedLimitBreakSkill{};

  RECORD(DeckDetailDataRecord, deckDetailDataId, deckDataId, cardDataId, frontSkillMstId, backSkillMstId,
         autoSkillMstId, questSkillMstId, isSubDeck, position, isActivatedLimitBreakSkill)
};

// A job that supports a set.
struct SupportJobDataRecord : RecordBase {
  int deckDataId{}, position{}, characterMstId{};

  RECORD(SupportJobDataRecord, deckDataId, position, characterMstId)
};

}  // namespace Varek::Data::Deck
