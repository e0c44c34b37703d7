/*
 * Keeps the sorting choice and filter switches of a job list as one local record. The page's id is
 * the primary key, so each page has its own settings. Fixed filters are separate flags, while the
 * open-ended choices of characters and collaborations are text lists in which an id and its switch
 * share a position.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Character {

// How the player last sorted and filtered one page of jobs.
struct CharacterListExtensionRecord : ExcludeDeleteLocalUserRecord {
  int characterListExtensionMstId{}, sortingType{}, sortingOrderType{};
  // The text lists below must change in pairs: dropping 3 from "3,7" also means dropping the first
  // entry of "1,0", or 7 would take the switch of 3.
  bool isNotYetLevelMax{}, isInstrument{}, isGrimoire{}, isTalisman{}, isStick{}, isSword{}, isHammer{}, isGun{},
      isSpear{};
  // Ids and their switches, side by side: "3,7" and "1,0".
  std::string characterUniqueId, isSelectCharacter, collaboIdStrList, isSelectCollaboStrList;
  bool isAcquired{}, isMultipleTypeJob{}, isMultipleTypePlayChara{}, isSupportSkillAcquired{},
      isSupportSkillNotAcquired{}, isSupportSkillStatusHp{}, isSupportSkillStatusPhysicalAttack{},
      isSupportSkillStatusPhysicalDefence{}, isSupportSkillStatusMagicAttack{}, isSupportSkillStatusMagicDefence{};

  RECORD(CharacterListExtensionRecord, characterListExtensionMstId, sortingType, sortingOrderType, isNotYetLevelMax,
         isInstrument, isGrimoire, isTalisman, isStick, isSword, isHammer, isGun, isSpear, characterUniqueId,
         isSelectCharacter, collaboIdStrList, isSelectCollaboStrList, isAcquired, isMultipleTypeJob,
         isMultipleTypePlayChara, isSupportSkillAcquired, isSupportSkillNotAcquired, isSupportSkillStatusHp,
         isSupportSkillStatusPhysicalAttack, isSupportSkillStatusPhysicalDefence, isSupportSkillStatusMagicAttack,
         isSupportSkillStatusMagicDefence)
  PRIMARY_KEY(characterListExtensionMstId)
};

}  // namespace Varek::Data::Character
