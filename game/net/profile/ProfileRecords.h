/*
 * Describes the requests and answers around player profiles. Reading comes in three forms: a flat
 * record for one player, a similar one for players of the championship, and an older one built
 * from whole data rows. The answers to changes share a pattern, a success flag, a message and an
 * optional new player row, on which ProfileApi's storing functions rely. Texts such as names and
 * comments are PlayersText in the flat records, apart from the plain strings beside them.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "game/data/card/CardDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/guild/GuildDataRecord.h"
#include "game/data/job/JobRecords.h"
#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/data/user/UserDataRecord.h"
#include "game/data/user/UserProfileRecords.h"

namespace Varek::Net::Http::Profile {

struct GetProfileDataReq {
  int targetUserId{};
  RECORD(GetProfileDataReq, targetUserId)
};
using GetVarekProfileDataReq = GetProfileDataReq;

struct GetAllProfileDataReq {
  // Singular in name, but a list: many profiles are asked for at once.
  std::vector<int> targetUserId;
  RECORD(GetAllProfileDataReq, targetUserId)
};

// A player of the championship.
struct GetVozVarekProfileDataReq {
  // Both ids are needed here, where an ordinary profile is found by targetUserId alone.
  int vozGuildDataId{}, vozUserId{};
  RECORD(GetVozVarekProfileDataReq, vozGuildDataId, vozUserId)
};

struct SetCommentReq {
  std::string comment;
  RECORD(SetCommentReq, comment)
};
struct SetUserNameReq {
  std::string userName;
  RECORD(SetUserNameReq, userName)
};
struct SetUserTitleReq {
  int userTitleMstId{};  // 0: none from now on
  RECORD(SetUserTitleReq, userTitleMstId)
};
struct SetLeaderCardReq {
  int cardDataId{};
  RECORD(SetLeaderCardReq, cardDataId)
};
struct SetNumericCountryCodeReq {
  // Being a number, it keeps no leading zeros: a code written 036 is held as 36 and has to be
  // padded again wherever three digits are expected.
  int numericCountryCode{};
  RECORD(SetNumericCountryCodeReq, numericCountryCode)
};

// Somebody's profile, as the asking player sees it.
struct GetVarekProfileDataRes {
  int userId{};
  PlayersText userName;
  int level{}, currentUserTitleMstId{}, currentJobMstId{}, currentCharacterMstId{};
  int playerId{};  // by which players find each other
  PlayersText comment;
  // Two directions that needn't agree, so don't use one in place of the other.
  std::string relationship, targetRelationship;  // of the asker to the owner, and back
  int guildDataId{};
  // Four separate flags, none derived from another here; guildDataId above is 0 until it is
  // filled.
  bool isGuildAvailable{}, isJoinGuild{}, isGuildMaster{}, isGuildSubMaster{};
  PlayersText guildName;
  int gvgWin{}, gvgLose{};
  // The totals arrive finished, and nothing here computes totalPower from the four values beside
  // it.
  int totalPower{}, attackTotalPower{}, defenceTotalPower{}, magicAttackTotalPower{}, magicDefenceTotalPower{};
  int questSpReductionLevel{}, gvgSpReductionLevel{}, maxHp{};
  int appealWeaponCardMstId{}, appealNightmareCardMstId{};
  int numericCountryCode{};  // of the flag

  RECORD(GetVarekProfileDataRes, userId, userName, level, currentUserTitleMstId, currentJobMstId, currentCharacterMstId,
         playerId, comment, relationship, targetRelationship, guildDataId, isGuildAvailable, isJoinGuild, isGuildMaster,
         isGuildSubMaster, guildName, gvgWin, gvgLose, totalPower, attackTotalPower, defenceTotalPower,
         magicAttackTotalPower, magicDefenceTotalPower, questSpReductionLevel, gvgSpReductionLevel, maxHp,
         appealWeaponCardMstId, appealNightmareCardMstId, numericCountryCode)
};

// The same of a player of the championship, who may be at home on another server.
struct GetVozVarekProfileDataRes {
  // Not to be passed where a userId is wanted: the player may belong to another server, and the
  // ids have separate names for that reason. There is also no relationship and no guild name in
  // this record, so a screen that shows both kinds must do without them.
  int vozUserId{};
  PlayersText userName;
  int level{}, currentCharacterMstId{}, vozPlayerId{};
  PlayersText comment;
  int vozGuildDataId{};
  int totalPower{}, attackTotalPower{}, defenceTotalPower{}, magicAttackTotalPower{}, magicDefenceTotalPower{};
  int questSpReductionLevel{}, gvgSpReductionLevel{}, maxHp{};
  int appealWeaponCardMstId{}, appealNightmareCardMstId{};
  std::string language;
  int numericCountryCode{};

  RECORD(GetVozVarekProfileDataRes, vozUserId, userName, level, currentCharacterMstId, vozPlayerId, comment,
         vozGuildDataId, totalPower, attackTotalPower, defenceTotalPower, magicAttackTotalPower, magicDefenceTotalPower,
         questSpReductionLevel, gvgSpReductionLevel, maxHp, appealWeaponCardMstId, appealNightmareCardMstId, language,
         numericCountryCode)
};

// The older profile, row by row.
struct GetProfileDataRes {
  // Each row is an optional of its own, so a profile may have a player but no guild or deck. Test
  // each one before use.
  std::optional<Data::User::UserDataRecord> userData;
  std::optional<GuildDataRecord> guildData;
  std::optional<Data::Job::JobDataRecord> jobData;
  std::optional<Data::Job::JobBonusRecord> jobBonus;
  std::optional<Data::Deck::DeckDataRecord> deckData;
  std::optional<RelationShipDataRecord> relationshipData;
  std::vector<Data::User::UserNameChangeLogRecord> userNameChangeLogList;

  RECORD(GetProfileDataRes, userData, guildData, jobData, jobBonus, deckData, relationshipData, userNameChangeLogList)
};
struct GetAllProfileDataRes {
  // Entries are whole older profiles, with the same optional rows; an entry's userData, if there,
  // tells whose it is.
  std::vector<GetProfileDataRes> profileData;
  RECORD(GetAllProfileDataRes, profileData)
};

struct GetUserTitleDataListRes {
  std::vector<Data::User::UserTitleDataRecord> userTitleDataList;
  RECORD(GetUserTitleDataListRes, userTitleDataList)
};
struct GetUserNameChangeLogListRes {
  // The same field name and type as in SetUserNameRes, so the log arrives in one form whether it
  // was asked for or came with a new name.
  std::vector<Data::User::UserNameChangeLogRecord> userNameChangeLogList;
  RECORD(GetUserNameChangeLogListRes, userNameChangeLogList)
};

// After a change. Without `success` the message says why there was none.
struct SetCommentRes {
  bool success{};
  std::string message;
  // May be empty even after a success; StoreChange then names no table, and the stored row stays.
  // SetUserTitleRes below is this same type, so the rule holds for titles too.
  std::optional<Data::User::UserDataRecord> userData;
  RECORD(SetCommentRes, success, message, userData)
};
using SetUserTitleRes = SetCommentRes;

struct SetUserNameRes {
  bool success{};
  std::string message;
  std::optional<Data::User::UserDataRecord> userData;
  // A list without an optional around it: an empty one can't be told from one that was left out,
  // and StoreName names the log's table either way once the change has succeeded.
  std::vector<Data::User::UserNameChangeLogRecord> userNameChangeLogList;
  RECORD(SetUserNameRes, success, message, userData, userNameChangeLogList)
};
struct SetLeaderCardRes {
  bool success{};
  std::string message;
  std::optional<Data::User::UserDataRecord> userData;
  // This list makes the answer a type of its own, and the reason why StoreChange is instantiated
  // for it separately.
  std::vector<Data::Card::CardDataRecord> cardDataList;
  RECORD(SetLeaderCardRes, success, message, userData, cardDataList)
};

}  // namespace Varek::Net::Http::Profile
