#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Character {

// A job that the player has.
struct CharacterDataRecord : RecordBase {
  int characterDataId{}, characterMstId{};
  int avatarCharacterMstId{};  // the job whose look it shows
  int latestDressUpId{};       // 0: none
  int userId{}, level{}, maxLevel{}, exp{}, limitBreakCount{}, openedStoryStep{};
  bool isDeleted{};
  DateTime createdTime;
  bool isWeaponTypeFront{}, isJobAwakening{};

  RECORD(CharacterDataRecord, characterDataId, characterMstId, avatarCharacterMstId, latestDressUpId, userId, level,
         maxLevel, exp, limitBreakCount, openedStoryStep, isDeleted, createdTime, isWeaponTypeFront, isJobAwakening)
  PRIMARY_KEY(characterDataId)
};

}  // namespace Varek::Data::Character
