#pragma once
#include "common/data/RecordBase.h"
#include "game/data/gacha/LimitBreakGachaPickupCardDataRecord.h"

// What can come out of a gacha, as each of its rate calls tells it. None of this is stored.
namespace Varek::Net::Http::Gacha {

struct GachaRarityRateDataRecord : RecordBase {
  int rarity{};
  std::string displayRate;
  int objectNum{};

  RECORD(GachaRarityRateDataRecord, rarity, displayRate, objectNum)
};

struct GachaObjectRateListDataRecord : RecordBase {
  int gachaRateMstId{}, gachaRateId{}, objectType{};  // a CardType
  int objectId{}, objectLevel{}, rate{};              // the card's master
  DateTime createdTime;
  int isLimitedRateUp{};
  bool isLimitBreakRateUp{};  // because the player has chosen it as a pickup
  int rarity{};
  std::string displayRate;  // without its "%"
  int characterMstId{};     // the job that the card releases; 0: none

  RECORD(GachaObjectRateListDataRecord, gachaRateMstId, gachaRateId, objectType, objectId, objectLevel, rate,
         createdTime, isLimitedRateUp, isLimitBreakRateUp, rarity, displayRate, characterMstId)
};

struct GachaObjectRarityRateDataRecord : RecordBase {
  int rarity{};
  std::vector<GachaObjectRateListDataRecord> objectRateList;

  RECORD(GachaObjectRarityRateDataRecord, rarity, objectRateList)
};

// A page of the rates.
struct GachaRateDetailDataRecord {
  std::string rarityRateTitle;
  DateTime startTime, endTime;
  std::vector<GachaRarityRateDataRecord> rarityRate;  // the last is the lowest rarity whose cards are listed
  std::vector<GachaObjectRarityRateDataRecord> objectRarityRate;

  RECORD(GachaRateDetailDataRecord, rarityRateTitle, startTime, endTime, rarityRate, objectRarityRate)
};

struct GetGachaRateRes {
  std::vector<GachaRateDetailDataRecord> gachaRateDetail;
  RECORD(GetGachaRateRes, gachaRateDetail)
};

struct GetLimitBreakPickupCardListRes {
  std::vector<Data::Gacha::LimitBreakGachaPickupCardDataRecord> limitBreakPickupCardList;
  RECORD(GetLimitBreakPickupCardListRes, limitBreakPickupCardList)
};

// How far the player has come with the bonuses of a series.
struct GetGachaBonusDataListRes {
  int gachaSeriesMstId{}, gachaMstId{};
  int maxStepUpLapNum{};  // the last lap with a bonus of its own; then the repeating one follows
  int maxGachaCount{};    // the same for the count of draws
  bool isLimitRepeat{};
  std::vector<int> gainBonusMstIdList;

  RECORD(GetGachaBonusDataListRes, gachaSeriesMstId, gachaMstId, maxStepUpLapNum, maxGachaCount, isLimitRepeat,
         gainBonusMstIdList)
};

}  // namespace Varek::Net::Http::Gacha

namespace Varek {
using Net::Http::Gacha::GachaObjectRarityRateDataRecord;
using Net::Http::Gacha::GachaObjectRateListDataRecord;
using Net::Http::Gacha::GachaRarityRateDataRecord;
using Net::Http::Gacha::GachaRateDetailDataRecord;
using Net::Http::Gacha::GetGachaBonusDataListRes;
using Net::Http::Gacha::GetGachaRateRes;
}  // namespace Varek
