/*
 * Holds the gachas as a tree of flat rows. A series names its group by gachaGroupId, and the ways
 * to draw, pickups, steps, step texts and limit-break entries name their series by
 * gachaSeriesMstId. Each row type answers GetId and GetSeriesMstId, so one template can ask any of
 * them for its series. GetId is not a unique key everywhere: the rows of steps and of their texts
 * give the id of the series.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

// What the server says about the gachas that are open to the player.
namespace Varek::Data::Gacha {

struct GachaGroupDataRecord : RecordBase {
  int gachaGroupId{};
  std::string name;
  int priority{};

  int GetId() const { return gachaGroupId; }
  // A group stands above the series, so it belongs to none and answers 0.
  int GetSeriesMstId() const { return 0; }

  RECORD(GachaGroupDataRecord, gachaGroupId, name, priority)
};

struct GachaSeriesDataRecord : RecordBase {
  int gachaSeriesMstId{}, gachaGroupId{}, bannerMstId{};
  // Test for 0 before comparing laps with it: 0 means that there is no limit, not a limit of no
  // laps.
  int lapLimit{};  // of a step-up series; 0: none
  std::string definitionText;
  std::string cueSheetName, cueName;  // the music of its draws
  bool isShowMedalButton{};

  // Both getters give the same number, since this row is the series itself.
  int GetId() const { return gachaSeriesMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }

  RECORD(GachaSeriesDataRecord, gachaSeriesMstId, gachaGroupId, bannerMstId, lapLimit, definitionText, cueSheetName,
         cueName, isShowMedalButton)
};

// One way to draw in a series.
struct GachaDataRecord : RecordBase {
  int gachaMstId{}, gachaGroupId{}, gachaSeriesMstId{}, drawTotalCount{}, drawDailyCount{}, loopRemainCount{},
      minCost{}, recycleMinRarity{}, gachaType{};
  bool isCollectionComplete{}, isFirstMinRarity{};

  int GetId() const { return gachaMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }

  RECORD(GachaDataRecord, gachaMstId, gachaGroupId, gachaSeriesMstId, drawTotalCount, drawDailyCount, loopRemainCount,
         minCost, recycleMinRarity, gachaType, isCollectionComplete, isFirstMinRarity)
};

struct GachaPickupDataRecord : RecordBase {
  int gachaPickupMstId{}, gachaGroupId{}, gachaSeriesMstId{};

  int GetId() const { return gachaPickupMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }

  RECORD(GachaPickupDataRecord, gachaPickupMstId, gachaGroupId, gachaSeriesMstId)
};

// One step of a series that is drawn in steps.
struct GachaStepupDataRecord : RecordBase {
  int gachaSeriesMstId{}, step{};  // from 1
  int price{};                     // in bought crystals
  int minRarity{}, minRarityCount{}, repeatCount{};
  std::string catchPhrase;
  bool isAppeal{};  // plain; otherwise the phrase is red

  // Steps 1 and 2 of series 7 both give 7 here, so a lookup by GetId alone can't pick one step;
  // compare step as well.
  int GetId() const { return gachaSeriesMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }
  // A step built with defaults has price 0 and so counts as free too.
  bool IsFree() const { return price == 0; }

  RECORD(GachaStepupDataRecord, gachaSeriesMstId, step, price, minRarity, minRarityCount, repeatCount, catchPhrase,
         isAppeal)
};

// One line of text for a step. The lines of one step share gachaSeriesMstId and step, which leaves
// textOrder to tell them apart.
struct GachaStepupTextDataRecord : RecordBase {
  int gachaSeriesMstId{}, step{}, textOrder{};
  std::string text;
  bool isAppeal{};  // plain; otherwise the line is red

  int GetId() const { return gachaSeriesMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }

  RECORD(GachaStepupTextDataRecord, gachaSeriesMstId, step, textOrder, text, isAppeal)
};

struct LimitBreakGachaDataRecord : RecordBase {
  int limitBreakGachaMstId{}, gachaSeriesMstId{};
  std::string signboardText, underText;
  int pickupType{};  // GachaContext::LimitBreakGachaPickupType

  // LimitBreakGachaSelectedCardValue keeps the chosen cards by series, so a lookup there needs
  // GetSeriesMstId and not this id.
  int GetId() const { return limitBreakGachaMstId; }
  int GetSeriesMstId() const { return gachaSeriesMstId; }

  RECORD(LimitBreakGachaDataRecord, limitBreakGachaMstId, gachaSeriesMstId, signboardText, underText, pickupType)
};

}  // namespace Varek::Data::Gacha

namespace Varek {
using Data::Gacha::GachaDataRecord;
using Data::Gacha::GachaPickupDataRecord;
using Data::Gacha::GachaSeriesDataRecord;
using Data::Gacha::GachaStepupDataRecord;
using Data::Gacha::GachaStepupTextDataRecord;
using Data::Gacha::LimitBreakGachaDataRecord;
}  // namespace Varek
