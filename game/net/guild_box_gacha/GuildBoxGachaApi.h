/*
 * Describes the calls of the guild's box gacha. The top call is a StoringCall that names three
 * tables for its records; the others are PlainCalls whose answers go to the callback. A draw runs
 * AfterExec, which drops the stored items because their counts are out of date. A rare card can
 * then wait as a temporary present until the player decides on it with
 * GetGuildBoxUpdateTempPresent.
 */
#pragma once
#include "game/data/guild_box_gacha/GuildBoxGachaRecords.h"
#include "game/net/common/PlainCall.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::GuildBoxGacha {

using namespace Data::GuildBoxGacha;

struct GetGuildBoxGachaTopRes {
  GuildBoxGachaInfoDataRecord gachaInfo;
  std::vector<GuildBoxGachaLogMessageListDataRecord> gachaLogMessageList;  // the latest first
  std::vector<GuildBoxGachaPickupDataRecord> gachaPickupList;
  // Not among the tables that the top call names, so take it from the answer. When it is set, its
  // card still awaits a decision.
  std::optional<GuildBoxGachaTempPresentDataRecord> tempPresentData;
  int necessaryCount{};  // draws up to the next reward; 0: there is none
  bool isJoinGuild{}, isGachaExec{};

  RECORD(GetGuildBoxGachaTopRes, gachaInfo, gachaLogMessageList, gachaPickupList, tempPresentData, necessaryCount,
         isJoinGuild, isGachaExec)
};

struct GetGuildBoxGachaRewardDataReq {
  int guildGachaMstId{};
  RECORD(GetGuildBoxGachaRewardDataReq, guildGachaMstId)
};
struct GetGuildBoxGachaRewardDataRes {
  // Reached looks for a reward whose drawNum equals this count exactly. With rewards at 10 and 30,
  // a count of 30 finds the second and 31 finds none, giving nullptr. The pointer leads into
  // rewardData, so it must not outlive this answer or a change to the list.
  int drawCount{};
  std::vector<RewardDataRecord> rewardData;

  // The reward that the last draw has reached; none for most.
  const RewardDataRecord* Reached() const;

  RECORD(GetGuildBoxGachaRewardDataRes, drawCount, rewardData)
};

struct GetGuildBoxGachaContentReq {
  int guildGachaMstId{};
  RECORD(GetGuildBoxGachaContentReq, guildGachaMstId)
};
struct GetGuildBoxGachaContentRes {
  std::vector<GuildBoxGachaContentDataRecord> guildGachaContent;
  RECORD(GetGuildBoxGachaContentRes, guildGachaContent)
};

struct GetGuildBoxGachaExecReq {
  int guildGachaMstId{};
  RECORD(GetGuildBoxGachaExecReq, guildGachaMstId)
};
struct GetGuildBoxGachaExecRes {
  // What was drawn, and nothing about the cost or the items that remain.
  GuildBoxGachaGainObjectDataRecord gainObject;
  RECORD(GetGuildBoxGachaExecRes, gainObject)
};

// What becomes of a rare card: back to the guild's box, or to the player.
enum class GetCardType { ReturnCard = 1, GetCard };

struct GetGuildBoxUpdateTempPresentReq {
  // ReturnCard is 1 and GetCard is 2; the default 0 is neither, so a request without a status
  // makes no choice.
  int status{};  // a GetCardType
  int guildGachaTempPresentDataId{};
  RECORD(GetGuildBoxUpdateTempPresentReq, status, guildGachaTempPresentDataId)
};
struct GetGuildBoxUpdateTempPresentRes {
  // Test this before counting on freeCoinNum, which starts at 0 and is also 0 if no coins came
  // back.
  bool success{};
  int freeCoinNum{};  // for a card that was given back
  RECORD(GetGuildBoxUpdateTempPresentRes, success, freeCoinNum)
};

struct GuildBoxGachaApi {
  // Takes the answer only to fit the call and reads nothing from it. It deletes the rows of all
  // items, so fetch them again before showing a count.
  static void AfterExec(const GetGuildBoxGachaExecRes&);

  static constexpr StoringCall<GetGuildBoxGachaTopRes> GetGuildBoxGachaTop{
      "/api/gacha/get_guild_gacha_top",
      tablesOf<GuildBoxGachaInfoDataRecord, GuildBoxGachaLogMessageListDataRecord, GuildBoxGachaPickupDataRecord>};
  static constexpr PlainCall<GetGuildBoxGachaRewardDataRes, GetGuildBoxGachaRewardDataReq> GetGuildBoxGachaRewardData{
      "/api/gacha/get_guild_gacha_reward_list"};
  static constexpr PlainCall<GetGuildBoxGachaContentRes, GetGuildBoxGachaContentReq> GetGuildBoxGachaContent{
      "/api/gacha/get_guild_gacha_content_list"};
  static constexpr PlainCall<GetGuildBoxGachaExecRes, GetGuildBoxGachaExecReq> GetGuildBoxGachaExec{
      "/api/gacha/guild_gacha_exec", AfterExec};
  static constexpr PlainCall<GetGuildBoxUpdateTempPresentRes, GetGuildBoxUpdateTempPresentReq>
      GetGuildBoxUpdateTempPresent{"/api/gacha/update_temp_present_data"};
};

}  // namespace Varek::Net::Http::GuildBoxGacha

namespace Varek {
using Net::Http::GuildBoxGacha::GetCardType;
using Net::Http::GuildBoxGacha::GetGuildBoxGachaExecRes;
using Net::Http::GuildBoxGacha::GetGuildBoxGachaRewardDataRes;
using Net::Http::GuildBoxGacha::GetGuildBoxGachaTopRes;
using Net::Http::GuildBoxGacha::GuildBoxGachaApi;
}  // namespace Varek
