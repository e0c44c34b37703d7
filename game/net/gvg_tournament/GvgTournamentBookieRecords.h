/*
 * Holds the requests and answers of the betting on the guild tournament. A screen gets the state
 * of the betting and the player's stake items from the top or the calculation answer, picks a row
 * there and sends its target back in SetBookieReq. What was staked comes back as BookieData, both
 * in the history and in the result. A target is a pair of targetType and targetId throughout, and
 * the id means nothing without the type.
 */
#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/config/gvg_tournament/GvgTournamentDefine.h"
#include "game/config/gvg_tournament_bookie/GvgTournamentBookieTypes.h"

// Bets on the tournament. Japan's time.
namespace Varek::Net::Http::GvgTournament {

// Sent with both the top and the calculation answer, so either screen can show the current phase,
// its bonus and the opening time without asking for the other.
struct BookieStatusInfo {
  struct BookieOpeningPeriod {
    DateTime from, to;
    RECORD(BookieOpeningPeriod, from, to)
  };

  int bookieStatus{};  // a BookieStatus
  std::string bookieStatusName;
  int bookieStatusBonusRate{};
  DateTime bookieStatusEndTime;
  BookieOpeningPeriod bookieOpeningPeriod;

  RECORD(BookieStatusInfo, bookieStatus, bookieStatusName, bookieStatusBonusRate, bookieStatusEndTime,
         bookieOpeningPeriod)
};

// The items that the player can stake.
struct OwnedItemData {
  int itemMstId{}, num{};
  RECORD(OwnedItemData, itemMstId, num)
};

// Describes a guild as a candidate in BookieTopRes and as the champion in BookieResultRes. The
// group's name isn't sent: groupStr derives it from groupId at each call, so it is not among the
// fields of RECORD.
struct BookieGuildData {
  int guildDataId{};
  PlayersText guildName;
  int guildMasterUserId{};
  PlayersText guildMasterName;
  int guildMasterImg{}, priority{};
  bool isLose{};
  int groupId{}, guildCountryCode{};

  std::string groupStr() const { return GvgTournamentDefine::GroupName(groupId); }
  RECORD(BookieGuildData, guildDataId, guildName, guildMasterUserId, guildMasterName, guildMasterImg, priority, isLose,
         groupId, guildCountryCode)
};

struct BookieTopRes {
  struct WinnerGuildData {
    int guildDataId{};
    RECORD(WinnerGuildData, guildDataId)
  };
  // One gain for each kind of stake: two early bonuses and none.
  struct WinnerPerGain {
    int earlyBonus1{}, earlyBonus2{}, noBonus{};
    RECORD(WinnerPerGain, earlyBonus1, earlyBonus2, noBonus)
  };

  std::vector<BookieGuildData> gvgTournamentGuildDataList;
  BookieStatusInfo bookieStatusInfo;
  OwnedItemData ownedItemData;
  WinnerGuildData winnerGuildData;
  WinnerPerGain winnerPerGain;
  bool isRewardExist{};

  RECORD(BookieTopRes, gvgTournamentGuildDataList, bookieStatusInfo, ownedItemData, winnerGuildData, winnerPerGain,
         isRewardExist)
};

struct BookieCalcDataRes {
  struct BookieCalcData {
    int targetType{};  // a TargetType
    // A group or a guild, depending on targetType, so ids of different types may be equal and must
    // not be compared alone.
    int targetId{}, perGain{};
    PlayersText name;
    int priority{};
    // isLose and isBet are independent: a target that the player has bet on may be out already.
    bool isLose{}, isBet{};
    int countryCode{};

    RECORD(BookieCalcData, targetType, targetId, perGain, name, priority, isLose, isBet, countryCode)
  };

  std::vector<BookieCalcData> bookieCalcDataList;
  BookieStatusInfo bookieStatusInfo;
  OwnedItemData ownedItemData;

  RECORD(BookieCalcDataRes, bookieCalcDataList, bookieStatusInfo, ownedItemData)
};

// What the player has staked on one group or guild.
struct BookieData {
  // One stake. It keeps its own bonus type and gain, so stakes on the same target at different
  // times can't be added up into one entry.
  struct BookieInfo {
    int bookiePoint{}, earlyBonusType{};
    std::string earlyBonusTypeName;
    int perGain{}, gainReward{};

    RECORD(BookieInfo, bookiePoint, earlyBonusType, earlyBonusTypeName, perGain, gainReward)
  };

  int targetType{};  // a TargetType
  int targetId{};
  PlayersText name;
  bool isLose{};
  // Several stakes may stand under one target; for instance, one made with an early bonus and one
  // without it are two entries here.
  std::vector<BookieInfo> bookieInfoList;
  int countryCode{};

  RECORD(BookieData, targetType, targetId, name, isLose, bookieInfoList, countryCode)
};

struct BookieHistoryRes {
  std::vector<BookieData> bookieDataList;
  int displayType{};  // a BookieHistoryDisplayType

  RECORD(BookieHistoryRes, bookieDataList, displayType)
};

// Joins the player's totals, the single stakes behind them and the champion, so the result can be
// shown from this answer alone.
struct BookieResultRes {
  struct BookieResultInfo {
    int winBookiePoint{}, totalGainReward{};
    RECORD(BookieResultInfo, winBookiePoint, totalGainReward)
  };

  BookieResultInfo bookieResultInfo;
  std::vector<BookieData> bookieDataList;
  int bookieRewardStatus{};  // a BookieResultStatus
  BookieGuildData winnerGuildData;
  bool payReward{};  // the payout is to be shown

  RECORD(BookieResultRes, bookieResultInfo, bookieDataList, bookieRewardStatus, winnerGuildData, payReward)
};

// targetType and targetId are those of a BookieCalcData row, and bookiePoint is the amount to
// stake on it.
struct SetBookieReq {
  int targetType{};  // a TargetType
  int targetId{}, bookiePoint{};
  RECORD(SetBookieReq, targetType, targetId, bookiePoint)
};

// success starts as false, so an answer that was never filled doesn't pass for an accepted bet.
struct SetBookieRes {
  bool success{};
  std::string message;
  RECORD(SetBookieRes, success, message)
};

}  // namespace Varek::Net::Http::GvgTournament
