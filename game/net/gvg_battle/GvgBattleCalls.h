/*
 * Describes the bodies of the guild battle's HTTP calls and the list of replays, as plain data
 * without behaviour. A request is filled in by the caller and an answer is read field by field;
 * the RECORD line of each struct names its fields once more, in the order of their declaration.
 * Several answers bring a player's cards together with the info that belongs to them, so one call
 * can refresh both. A battle is named by the pair battleNum and gvgDataId, and the same pair leads
 * to its recorded documents.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/data/gvg_out_battle/GvgScheduleRecord.h"
#include "game/net/common/AppRecords.h"

// The requests and answers of /api/gvg/, and of the calls for those who watch.
namespace Varek::Net::Http::GvgBattle {

using namespace Data::GvgBattle;
using Data::GvgOutBattle::GvgUltimateArtInfo;

// Of every call that has nothing to say: it goes as an empty map.
struct GvgBattleEmptyReq {
  RECORD(GvgBattleEmptyReq)
};

// --- Reading the battle

struct GvgBattleGetInfoRes {
  GvgBattleValue gvgData;
  GvgBattleGeneralValue general;
  std::vector<GvgBattleGuildRecord> guild;
  std::vector<GvgBattleGuildShipRecord> guildShip;
  std::vector<GvgBattleGuildMemberRecord> member;
  std::vector<GvgBattleCardRecord> card;
  std::vector<GvgBattleArtRecord> art;
  std::vector<GvgBattleCounterFlagRecord> counterFlag;
  // May be missing from the answer, as may gvgUltimateArtInfo below; test both before reading
  // them. The lists are simply empty when there is nothing to tell.
  std::optional<GvgBattleSiegeValue> siege;
  std::vector<GvgBattleUltimateArtInfo> ultimateArtList;
  std::optional<GvgUltimateArtInfo> gvgUltimateArtInfo;
  RECORD(GvgBattleGetInfoRes, gvgData, general, guild, guildShip, member, card, art, counterFlag, siege,
         ultimateArtList, gvgUltimateArtInfo)
};

struct BattleStatusCheckReq {
  int gvgDataId{};
  RECORD(BattleStatusCheckReq, gvgDataId)
};
struct BattleStatusCheckRes {
  // Starts as false, so an answer that nobody has filled in does not pass for a success.
  bool success{};
  RECORD(BattleStatusCheckRes, success)
};

struct GetBattleResultReq {
  // Both are plain ints, so the compiler does not notice when they are swapped in a braced list;
  // battleNum comes first.
  int battleNum{}, gvgDataId{};
  RECORD(GetBattleResultReq, battleNum, gvgDataId)
};
// Carries the guild's id beside its points, so a reader can match by id and need not rely on the
// place in the list.
struct GuildResult {
  int guildDataId{}, totalGuildPoint{};
  RECORD(GuildResult, guildDataId, totalGuildPoint)
};
struct GetBattleResultRes {
  std::vector<GuildResult> result;
  RECORD(GetBattleResultRes, result)
};

// Left untouched, it asks for searchType 0 and the first page.
struct GvgBattleGetBattleHistoryReq {
  int searchType{};  // a HistoryType
  int pageNo{};      // from 0
  RECORD(GvgBattleGetBattleHistoryReq, searchType, pageNo)
};
struct GvgBattleGetBattleHistoryRes {
  GvgBattleHistoryInfoRecord historyInfo;
  std::vector<GvgBattleHistoryRecord> history;
  RECORD(GvgBattleGetBattleHistoryRes, historyInfo, history)
};

// --- The player's cards and arts

struct GvgBattleGetArtListRes {
  GvgBattleUserArtInfoData useArtInfo;
  std::vector<GvgBattleUserArtRecord> userArt;
  RECORD(GvgBattleGetArtListRes, useArtInfo, userArt)
};

struct GvgBattleGetCurrentDeckDataRes {
  std::vector<GvgBattleCardRecord> card;
  RECORD(GvgBattleGetCurrentDeckDataRes, card)
};

// Holds the fields of GvgBattleGetCurrentDeckDataRes and GvgBattleGetArtListRes in one answer,
// under the same names and types.
struct GvgBattleGetCurrentUserDataRes {
  std::vector<GvgBattleCardRecord> card;
  GvgBattleUserArtInfoData useArtInfo;
  std::vector<GvgBattleUserArtRecord> userArt;
  RECORD(GvgBattleGetCurrentUserDataRes, card, useArtInfo, userArt)
};

struct GvgBattleReloadDeckRes {
  GvgBattleReloadDeckInfoData reloadDeckInfo;
  std::vector<GvgBattleCardRecord> card;
  RECORD(GvgBattleReloadDeckRes, reloadDeckInfo, card)
};

// --- Changing deck, row and player

struct GvgBattleGetDeckListRes {
  GvgBattleChangeDeckInfoData deckChangeInfo;
  std::vector<GvgBattleDeckRecord> deck;
  RECORD(GvgBattleGetDeckListRes, deckChangeInfo, deck)
};

struct GvgBattleChangeDeckPlayerReq {
  int deckDataId{};
  RECORD(GvgBattleChangeDeckPlayerReq, deckDataId)
};
// Its deckChangeInfo has the type used in GvgBattleGetDeckListRes, so the info shown with the deck
// list can be renewed from this answer.
struct GvgBattleChangeDeckPlayerRes {
  GvgBattleChangeDeckInfoData deckChangeInfo;
  std::vector<GvgBattleCardRecord> card;
  RECORD(GvgBattleChangeDeckPlayerRes, deckChangeInfo, card)
};

struct DeckCharacterStateRes {
  std::vector<DeckCharacterStateRecord> member;
  RECORD(DeckCharacterStateRes, member)
};

struct GvgBattleGetPartySequenceChangeMemberListRes {
  std::vector<GvgBattleChangeMemberData> changeMember;
  RECORD(GvgBattleGetPartySequenceChangeMemberListRes, changeMember)
};

struct GvgBattleChangeAiModeReq {
  // A number rather than a bool, as in GvgBattleDebugChangeAiReq; 0 unless set.
  int isAi{};
  RECORD(GvgBattleChangeAiModeReq, isAi)
};
using GvgBattleChangeAiModeRes = CommonRes;

// --- Recovering SP, calling the guild

struct GvgBattleGetSpRecoveryWaveInfoRes {
  GvgBattleSpRecoveryWaveData gvgSpRecoveryWaveData;
  RECORD(GvgBattleGetSpRecoveryWaveInfoRes, gvgSpRecoveryWaveData)
};

struct GvgBattleEndSpRecoveryReq {
  int recoverySpValue{};
  RECORD(GvgBattleEndSpRecoveryReq, recoverySpValue)
};
// Brings back a total and no difference: adding recoverySpValue to it would count the recovery
// twice.
struct GvgBattleEndSpRecoveryRes {
  int gvgSp{};  // what the player has now
  RECORD(GvgBattleEndSpRecoveryRes, gvgSp)
};

struct GvgBattleSendNotificationToGuildMemberRes {
  bool success{};
  RECORD(GvgBattleSendNotificationToGuildMemberRes, success)
};

// --- Watching

struct SendToVOZMessageReq {
  std::string message;
  int messageType{}, language{}, battleNum{}, gvgDataId{};
  int targetGuildDataId{};  // whose supporters read it
  int isGvgPlayer{};        // its writer fights in this battle
  RECORD(SendToVOZMessageReq, message, messageType, language, battleNum, gvgDataId, targetGuildDataId, isGvgPlayer)
};
// Also serves as ReportVOZChatRes, so a field added here appears in the answer to a report too.
struct SendToVOZMessageRes {
  bool result{};
  RECORD(SendToVOZMessageRes, result)
};

struct ReportVOZChatReq {
  std::string message;
  int messageId{};
  RECORD(ReportVOZChatReq, message, messageId)
};
using ReportVOZChatRes = SendToVOZMessageRes;

}  // namespace Varek::Net::Http::GvgBattle

namespace Varek::Net::Http::GvgBattleReplay {

struct ReplayGuild {
  int guildDataId{};
  PlayersText name;
  RECORD(ReplayGuild, guildDataId, name)
};

// A recording that can be watched.
struct ReplayData {
  std::string date;
  // The first two are what the replay methods of GvgBattleApi take: battleNum 3 and gvgDataId 41
  // lead to the collection GvgHistory_3_41.
  int battleNum{}, gvgDataId{}, ownGuildId{};
  std::vector<ReplayGuild> guildList;
  // The initial 0 therefore names no shard, and an index that starts at 0 is one less than this
  // number.
  int firestoreId{};  // the number of its shard, from 1
  GvgPlayType gvgPlayType{};
  bool isVOZTournament{};
  RECORD(ReplayData, date, battleNum, gvgDataId, ownGuildId, guildList, firestoreId, gvgPlayType, isVOZTournament)
};
struct ReplayListRes {
  std::vector<ReplayData> replayList;
  RECORD(ReplayListRes, replayList)
};

}  // namespace Varek::Net::Http::GvgBattleReplay
