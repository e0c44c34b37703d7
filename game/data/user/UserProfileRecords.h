#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "game/Varek.h"

namespace Varek::Data::User {

// A title that the player owns.
struct UserTitleDataRecord : RecordBase {
  int userTitleDataId{}, userId{}, userTitleMstId{};
  DateTime createdTime, updatedTime;

  RECORD(UserTitleDataRecord, userTitleDataId, userId, userTitleMstId, createdTime, updatedTime)
};

struct UserNameChangeLogRecord : RecordBase {
  int userNameChangeLogId{}, userId{};
  PlayersText fromName, toName;
  DateTime createdTime;

  RECORD(UserNameChangeLogRecord, userNameChangeLogId, userId, fromName, toName, createdTime)
  PRIMARY_KEY(userNameChangeLogId)
};

// What the player's jobs and nightmares add to every deck. It outlives the login, until the decks are fetched again.
struct UserCharacterBonusData : RecordBase {
  int hpCharacterBonus{}, hpArtBonus{}, attackCharacterBonus{}, magicAttackCharacterBonus{}, attackArtBonus{},
      defenceCharacterBonus{}, magicDefenceCharacterBonus{}, defenceArtBonus{}, deckCostBonus{};

  RECORD(UserCharacterBonusData, hpCharacterBonus, hpArtBonus, attackCharacterBonus, magicAttackCharacterBonus,
         attackArtBonus, defenceCharacterBonus, magicDefenceCharacterBonus, defenceArtBonus, deckCostBonus)
};

}  // namespace Varek::Data::User
