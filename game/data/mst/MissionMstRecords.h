/*
 * Describes missions and the medal exchange. A mission points to its group header through
 * missionTitleMstId. The medal tables form a chain: a group is named by the medalTradeGroupMstId
 * of its series, and a series by the medalTradeSeriesMstId of its goods and of its featured cards.
 * Group, series, good and featured card each have their own window and isDeleted mark, so the
 * state of one level says nothing about the next.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One mission.
struct MissionMstRecord : CachedRecordBase {
  int missionMstId{}, missionUniqueId{}, missionUniquePriority{}, missionType{}, priority{};
  std::string title, description, transition;
  // objectType, objectId and num form one set; conditionsObjectId and conditionsCount go with
  // conditionsType. optionObjectId is a third id of its own, read with optionType.
  int missionTitleMstId{}, objectType{}, objectId{}, num{}, resetType{}, resetCycle{}, triggerType{}, conditionsType{},
      conditionsObjectId{}, conditionsCount{}, activeView{}, optionType{}, optionObjectId{};
  DateTime startTime, endTime;
  int osType{};

  RECORD(MissionMstRecord, missionMstId, missionUniqueId, missionUniquePriority, missionType, priority, title,
         description, transition, missionTitleMstId, objectType, objectId, num, resetType, resetCycle, triggerType,
         conditionsType, conditionsObjectId, conditionsCount, activeView, optionType, optionObjectId, startTime,
         endTime, osType)
  PRIMARY_KEY(missionMstId)
};

// The header of a group of event missions.
struct MissionTitleMstRecord : CachedRecordBase {
  int missionTitleMstId{};
  std::string title;
  DateTime startTime, endTime;

  RECORD(MissionTitleMstRecord, missionTitleMstId, title, startTime, endTime)
};

// One medal and its exchange shop.
struct MedalTradeSeriesMstRecord : CachedRecordBase {
  int medalTradeSeriesMstId{};
  std::string name, description;
  int medalTradeGroupMstId{};
  bool isGroupParent{};
  std::string wayToGet;
  // The medal itself is an item, named by itemMstId, while the series id names its exchange.
  int priority{}, itemMstId{};
  DateTime startTime, endTime;
  int displayType{};
  bool isDeleted{};

  RECORD(MedalTradeSeriesMstRecord, medalTradeSeriesMstId, name, description, medalTradeGroupMstId, isGroupParent,
         wayToGet, priority, itemMstId, startTime, endTime, displayType, isDeleted)
  PRIMARY_KEY(medalTradeSeriesMstId)
};

// A group of medals.
struct MedalTradeGroupMstRecord : CachedRecordBase {
  int medalTradeGroupMstId{};
  std::string name, description, wayToGet;
  int priority{};
  DateTime startTime, endTime;
  bool isDeleted{};

  RECORD(MedalTradeGroupMstRecord, medalTradeGroupMstId, name, description, wayToGet, priority, startTime, endTime,
         isDeleted)
  PRIMARY_KEY(medalTradeGroupMstId)
};

// One exchangeable good.
struct MedalTradeMstRecord : CachedRecordBase {
  int medalTradeMstId{};
  std::string name;
  // num counts the good and medalNum the medals: with num 5 and medalNum 20, 20 medals stand
  // against 5 pieces.
  int objectType{}, objectId{}, num{}, medalTradeSeriesMstId{}, resetType{}, priority{}, medalNum{}, maxTradeCount{};
  std::string warningMessage;
  DateTime startTime, endTime;
  int validCondition{}, validValue{};
  bool isDeleted{};

  RECORD(MedalTradeMstRecord, medalTradeMstId, name, objectType, objectId, num, medalTradeSeriesMstId, resetType,
         priority, medalNum, maxTradeCount, warningMessage, startTime, endTime, validCondition, validValue, isDeleted)
  PRIMARY_KEY(medalTradeMstId)
};

// The featured card of a medal series.
struct MedalTradePickupMstRecord : CachedRecordBase {
  // Type, id and num are stored here again, and no column names a MedalTradeMstRecord, so changing
  // a good leaves the featured card as it was.
  int medalTradePickupMstId{}, medalTradeSeriesMstId{}, objectType{}, objectId{}, pickupSkillType{}, num{};
  DateTime startTime, endTime;
  bool isDeleted{};

  RECORD(MedalTradePickupMstRecord, medalTradePickupMstId, medalTradeSeriesMstId, objectType, objectId, pickupSkillType,
         num, startTime, endTime, isDeleted)
  PRIMARY_KEY(medalTradePickupMstId)
};

}  // namespace Varek::Data::Mst
