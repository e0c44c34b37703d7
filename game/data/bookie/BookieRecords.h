#pragma once
#include "common/data/RecordBase.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"
#include "game/data/bookie/BookieBetType.h"

// Bets on the suits of a guild event, as they stood when they were last fetched. Date-times are Japan's; the functions
// that begin with a capital give them on this device's clock.
namespace Varek::Data::Bookie {

using Config::Bookie::IsSingleIcon;

// The event, and how the player stands today.
struct BookieInfoRecord : RecordBase {
  int myBookieNumber{};  // the player's own suit; 0: none
  int bookieStatus{};    // a BookieStatus
  int lastBookieTime{};  // seconds until today's bets close; 0: they have
  DateTime eventStart, eventEnd, earlyBookieTimeEnd;
  int setBookieItemMstId{}, getBookieItemMstId{};  // the ticket, and the medal that is won
  float earlyBookieRate{};
  int bookieRewardDayNum{}, bookieRewardStatus{};  // the day whose result waits to be shown, and its BookieResultStatus
  int dayNum{}, eventDayNum{};                     // today, from 1, and how many days there are

  DateTime EventStart() const { return ServerTime::GetConvertTimeFromJst(eventStart); }
  DateTime EventEnd() const { return ServerTime::GetConvertTimeFromJst(eventEnd); }
  DateTime EarlyBookieTimeEnd() const { return ServerTime::GetConvertTimeFromJst(earlyBookieTimeEnd); }
  std::string EarlyBookieTimeEndText() const { return EarlyBookieTimeEnd().ToString("t"); }
  std::string EventStartDateTimeText() const { return EventStart().ToString("D"); }

  bool IsBookieNoResult() const;
  bool IsBookieWinResult() const;
  bool IsEarlyBonus() const;
  bool IsBetEvent() const { return eventDayNum >= dayNum; }                   // today is one of its days
  bool IsBetLastDay() const { return EventEnd() <= ServerTime::Now(); }       // it is over
  bool IsBetEventStart() const { return ServerTime::Now() <= EventStart(); }  // it is still to come

  RECORD(BookieInfoRecord, myBookieNumber, bookieStatus, lastBookieTime, eventStart, eventEnd, earlyBookieTimeEnd,
         setBookieItemMstId, getBookieItemMstId, earlyBookieRate, bookieRewardDayNum, bookieRewardStatus, dayNum,
         eventDayNum)
};

// What a bet brings on a day.
struct BookieCalcDataRecord : RecordBase {
  int dayNum{}, bookieNumber{};  // a BookieBetType
  int perGain{};                 // medals for each ticket
  int64_t guildPoint{};          // of a single suit

  bool IsSingleIcon() const { return Bookie::IsSingleIcon(bookieNumber); }
  RECORD(BookieCalcDataRecord, dayNum, bookieNumber, perGain, guildPoint)
};

struct BookieDataRecord : RecordBase {
  int dayNum{}, bookieNumber{};
  int bookiePoint{};  // tickets
  int isEarly{};      // a BookieType
  int gainReward{}, isToday{};
  int isWin{};  // a BookieGameStatus; anything else is still open

  bool IsSingleIcon() const { return Bookie::IsSingleIcon(bookieNumber); }
  RECORD(BookieDataRecord, dayNum, bookieNumber, bookiePoint, isEarly, gainReward, isToday, isWin)
};

// What a day has brought.
struct BookieResultInfoRecord : RecordBase {
  int dayNum{};
  int winBookiePoint{}, totalGainReward{};  // tickets on what has won, and the medals for them
  RECORD(BookieResultInfoRecord, dayNum, winBookiePoint, totalGainReward)
};

}  // namespace Varek::Data::Bookie
