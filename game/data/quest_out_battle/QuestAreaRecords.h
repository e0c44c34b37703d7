#pragma once
#include "common/data/RecordBase.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

// A map of the story, and whether the player has reached it.
struct MapListRecord : RecordBase {
  int questMapMstId{};
  bool isView{};

  RECORD(MapListRecord, questMapMstId, isView)
};

// How far the player is at one place of a map. A shared area has one of these for each of its places.
struct QuestAreaPercentRecord : RecordBase {
  int characterUniqueId{}, characterOrderNo{}, questAreaType{}, questAreaNo{}, questAreaMstId{};
  int stageTotal{}, stageClear{}, stagePercent{}, missionTotal{}, missionClear{}, missionPercent{};
  bool isCampaign{};
  int questCampaignMstId{};
  int areaStatus{};  // a QuestAreaStatus

  RECORD(QuestAreaPercentRecord, characterUniqueId, characterOrderNo, questAreaType, questAreaNo, questAreaMstId,
         stageTotal, stageClear, stagePercent, missionTotal, missionClear, missionPercent, isCampaign,
         questCampaignMstId, areaStatus)
};

// The same over all areas of one character.
struct QuestAreaCharacterPercentRecord : RecordBase {
  int characterUniqueId{};
  int stageTotal{}, stageClear{}, stagePercent{}, missionTotal{}, missionClear{}, missionPercent{};

  RECORD(QuestAreaCharacterPercentRecord, characterUniqueId, stageTotal, stageClear, stagePercent, missionTotal,
         missionClear, missionPercent)
};

struct QuestAreaMovieDataRecord : RecordBase {
  bool canShowNoticeMovie{}, canShowIntroductionMovie{};
  int movieResourceMstId{};  // 0: none

  RECORD(QuestAreaMovieDataRecord, canShowNoticeMovie, canShowIntroductionMovie, movieResourceMstId)
};

// One condition of an area that lies under noise.
struct ImpossibleQuestAreaListRecord : RecordBase {
  int questAreaMstId{};
  int termsType{};  // a NoiseTermType
  int termsValue{};
  DateTime termsDate;
  bool isClear{};

  RECORD(ImpossibleQuestAreaListRecord, questAreaMstId, termsType, termsValue, termsDate, isClear)
};

struct CampaignListRecord : RecordBase {
  int questAreaMstId{}, campaignType{};
  float campaignValue{};
  int remainTime{};
  DateTime everydayEndTime;

  RECORD(CampaignListRecord, questAreaMstId, campaignType, campaignValue, remainTime, everydayEndTime)
};

// An event area that is open now.
struct EventAreaListRecord : RecordBase {
  int questScheduleMstId{}, questAreaMstId{};
  int areaStatus{};  // a QuestAreaStatus
  bool questCampaign{};
  int totalCount{}, clearCount{};  // stages
  int remainTime{};
  std::string assetBundleName, bgResourceName, queueSheetName, queueName;

  RECORD(EventAreaListRecord, questScheduleMstId, questAreaMstId, areaStatus, questCampaign, totalCount, clearCount,
         remainTime, assetBundleName, bgResourceName, queueSheetName, queueName)
};

// An event area that is opened with a key.
struct LockQuestAreaListRecord {
  int questAreaMstId{};
  bool isOpen{};
  int openType{};  // a LockQuestOpenType
  DateTime startTime, endTime;
  int limitPlayCount{}, announceMstId{};
  std::string assetBundleName, resourceName;
  std::vector<int> useItemMstIdList;  // any of these opens it

  RECORD(LockQuestAreaListRecord, questAreaMstId, isOpen, openType, startTime, endTime, limitPlayCount, announceMstId,
         assetBundleName, resourceName, useItemMstIdList)
};

// Such an area after its key was used.
struct LockQuestInfoRecord : RecordBase {
  int questAreaMstId{};
  bool isOpen{};
  int openType{};
  DateTime startTime, endTime;
  int limitPlayCount{};

  RECORD(LockQuestInfoRecord, questAreaMstId, isOpen, openType, startTime, endTime, limitPlayCount)
};

// The badges of the quest menu.
struct QuestAttentionDataRecord : RecordBase {
  bool isUnitQuest{}, isEventGuerrillaQuest{};
  std::string campaignText;

  RECORD(QuestAttentionDataRecord, isUnitQuest, isEventGuerrillaQuest, campaignText)
};

// No call fills these two.
struct AreaMapList : RecordBase {
  int questMapMstId{}, questAreaMstId{}, areaStatus{};
  bool questCampaign{};
  int totalCount{}, clearCount{};

  RECORD(AreaMapList, questMapMstId, questAreaMstId, areaStatus, questCampaign, totalCount, clearCount)
};
struct AreaMapListRecord : AreaMapList {
  RECORD(AreaMapListRecord)
};

}  // namespace Varek::Data::QuestOutBattle
