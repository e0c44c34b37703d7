#pragma once
#include "common/data/RecordBase.h"
#include "engine/data/PlayersText.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// The guild's box, from which all members draw.
namespace Varek::Data::GuildBoxGacha {

struct GuildBoxGachaInfoDataRecord : RecordBase {
  int guildGachaMstId{};
  int price{}, itemNum{};  // what a draw takes of the event's item, and what the player has
  DateTime endTime;        // Japan's

  DateTime EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }

  RECORD(GuildBoxGachaInfoDataRecord, guildGachaMstId, price, itemNum, endTime)
};

struct GuildBoxGachaLogMessageListDataRecord : RecordBase {
  PlayersText userName;
  std::string objectName;
  bool isReturn{};  // it was given back to the box

  RECORD(GuildBoxGachaLogMessageListDataRecord, userName, objectName, isReturn)
};

// A featured card.
struct GuildBoxGachaPickupDataRecord : RecordBase {
  int priority{}, objectType{}, objectId{}, pickupSkillMstId{}, remainNum{};
  RECORD(GuildBoxGachaPickupDataRecord, priority, objectType, objectId, pickupSkillMstId, remainNum)
};

// A rare card that the player has drawn, and neither taken nor given back.
struct GuildBoxGachaTempPresentDataRecord : RecordBase {
  int guildGachaTempPresentDataId{}, guildDataId{}, objectType{}, objectId{}, num{}, remainReturnCount{};
  RECORD(GuildBoxGachaTempPresentDataRecord, guildGachaTempPresentDataId, guildDataId, objectType, objectId, num,
         remainReturnCount)
};

// What a number of draws brings. Several rows of one number are given together.
struct RewardDataRecord : RecordBase {
  int guildGachaRewardMstId{}, guildGachaMstId{}, drawNum{}, objectType{}, objectId{}, num{};
  RECORD(RewardDataRecord, guildGachaRewardMstId, guildGachaMstId, drawNum, objectType, objectId, num)
};

// A kind of prize in the box.
struct GuildBoxGachaContentDataRecord : RecordBase {
  int guildGachaContentMstId{}, guildGachaMstId{}, objectType{}, objectId{}, num{}, limitNum{};
  bool isPickUp{}, isRare{};
  int drawCount{}, remainNum{};
  RECORD(GuildBoxGachaContentDataRecord, guildGachaContentMstId, guildGachaMstId, objectType, objectId, num, limitNum,
         isPickUp, isRare, drawCount, remainNum)
};

// What a draw has brought. A rare card waits for the player's decision.
struct GuildBoxGachaGainObjectDataRecord : RecordBase {
  int objectType{}, objectId{}, num{};
  bool isRare{};
  int guildGachaTempPresentDataId{}, remainReturnCount{};
  RECORD(GuildBoxGachaGainObjectDataRecord, objectType, objectId, num, isRare, guildGachaTempPresentDataId,
         remainReturnCount)
};

}  // namespace Varek::Data::GuildBoxGacha
