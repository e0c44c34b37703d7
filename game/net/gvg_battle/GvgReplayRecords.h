#pragma once
#include "framework/http/util/ServerTime.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

// A recorded battle, as the cloud documents have it. DocumentDecoder reads them; their times are Japan's.
namespace Varek::Net::Http::GvgBattleReplay {

using namespace Data::GvgBattle;
using Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;

// --- Actions

struct GvgBattleHistory {
  std::vector<GvgBattleUserActInfluenceData> historyData;

  RECORD(GvgBattleHistory, historyData)
};

// As stored: history is the JSON text of a GvgBattleHistory, empty or "null".
struct GvgBattleHistoryDataListBase {
  int actionType{}, gvgHistoryId{};
  DateTime time;
  int msec{};
  std::string history, historyText;
  int userId{};

  RECORD(GvgBattleHistoryDataListBase, actionType, gvgHistoryId, time, msec, history, historyText, userId)

  DateTime ConvertedTime() const { return ServerTime::GetConvertTimeFromJst(time); }  // on the device's clock
};

// As handed on.
struct GvgBattleHistoryDataListRes {
  int actionType{}, gvgHistoryId{};
  DateTime time;
  int msec{};
  std::optional<GvgBattleHistory> history;
  std::string historyText;  // for the battle's log
  int userId{};

  RECORD(GvgBattleHistoryDataListRes, actionType, gvgHistoryId, time, msec, history, historyText, userId)

  DateTime ConvertedTime() const { return ServerTime::GetConvertTimeFromJst(time); }
};

// The same by the page, over HTTP.
struct ReplayGvgHistoryReq {
  int battleNum{}, gvgDataId{};
  int nextGvgHistoryId{};  // the first one wanted

  RECORD(ReplayGvgHistoryReq, battleNum, gvgDataId, nextGvgHistoryId)
};
struct ReplayGvgHistoryRes {
  std::vector<GvgBattleHistoryDataListRes> historyDataList;
  int fromGvgHistoryId{}, toGvgHistoryId{};
  bool isEnd{};

  RECORD(ReplayGvgHistoryRes, historyDataList, fromGvgHistoryId, toGvgHistoryId, isEnd)
};

// --- Situations

// As stored: scheduleDataList is the JSON text of a GvgBattleSystemScheduleInfoRes.
struct ReplayGvgSituationHistoryBase {
  int gvgHistoryId{};
  std::string scheduleDataList;

  RECORD(ReplayGvgSituationHistoryBase, gvgHistoryId, scheduleDataList)
};

// As handed on.
struct ReplayGvgSituationHistoryRes {
  int gvgHistoryId{};
  GvgBattleSystemScheduleInfoRes scheduleDataList;
  int fromGvgHistoryId{}, toGvgHistoryId{};  // of a page; documents come one by one and leave these as they are
  bool isEnd{};

  RECORD(ReplayGvgSituationHistoryRes, gvgHistoryId, scheduleDataList, fromGvgHistoryId, toGvgHistoryId, isEnd)
};

// --- Members, whenever one has changed

struct GvgBattleUserDataHistory {
  int gvgUserDataHistoryId{}, battleNum{}, userId{}, level{};
  std::string name;
  int characterMstId{}, currentCostumeMstId{}, baseCharacterMstId{}, favoriteKavriMember{};
  int battleDecorationBody{}, battleDecorationIcon{}, battleDecorationName{};
  int jobMstId{}, gvgDataId{}, guildDataId{}, deckId{}, cardMstId{}, partySequence{}, memberRank{}, guildPoint{};
  int skillDefenceNum{}, hp{}, maxHp{}, gvgSp{}, attack{}, magicAttack{}, defence{}, magicDefence{};
  int attackEffect{}, magicAttackEffect{}, defenceEffect{}, magicDefenceEffect{}, useArtMstId{};
  int isParticipating{}, isTreated{}, isFrontRowChange{}, partySequenceChangeUserId{};
  int showParticipatingEffect{}, showWinEffect{}, isAi{}, aiModeStatus{}, deckChangeCount{};
  DateTime deckChangeUpdated, deckChangeAvailableTime;
  int enemyTargetMemberRank{}, ownTargetMemberRank{}, nextAiTargetMemberRank{}, gvgAllUsedSp{};
  DateTime updatedTime;

  RECORD(GvgBattleUserDataHistory, gvgUserDataHistoryId, battleNum, userId, level, name, characterMstId,
         currentCostumeMstId, baseCharacterMstId, favoriteKavriMember, battleDecorationBody, battleDecorationIcon,
         battleDecorationName, jobMstId, gvgDataId, guildDataId, deckId, cardMstId, partySequence, memberRank,
         guildPoint, skillDefenceNum, hp, maxHp, gvgSp, attack, magicAttack, defence, magicDefence, attackEffect,
         magicAttackEffect, defenceEffect, magicDefenceEffect, useArtMstId, isParticipating, isTreated,
         isFrontRowChange, partySequenceChangeUserId, showParticipatingEffect, showWinEffect, isAi, aiModeStatus,
         deckChangeCount, deckChangeUpdated, deckChangeAvailableTime, enemyTargetMemberRank, ownTargetMemberRank,
         nextAiTargetMemberRank, gvgAllUsedSp, updatedTime)
};

}  // namespace Varek::Net::Http::GvgBattleReplay
