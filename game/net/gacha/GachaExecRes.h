/*
 * Holds the answers to the draws: the usual one, the one in which a card is given, and the
 * tutorial's. The first two share the names userData, characterDataList and itemDataList, through
 * which one template in the gacha's calls stores either of them. The other fields tell the screens
 * what to show.
 */
#pragma once
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/gacha/GachaDrawRecords.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Net::Http::Gacha {

using namespace Data::Gacha;
using Data::Character::CharacterDataRecord;
using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

// The answer to a draw. Counts and rows are as they are after it.
struct GachaExecRes {
  // The braces set the numbers to zero, so a field that nothing fills reads as 0 and not as
  // garbage.
  int gachaMstId{}, drawTotalCount{}, drawDailyCount{}, loopRemainCount{};
  int repeatCount{};  // how many results; 1 is shown as a single draw
  SingleGachaAnimationParamRecord singleGachaAnimationParam;
  MultiGachaAnimationParamRecord multiGachaAnimationParam;
  std::optional<CostumeParamRecord> costumeParam;
  std::vector<GachaDetailLogRecord> gachaDetailLog;  // in the order in which they are shown
  std::vector<CharacterDataRecord> characterDataList;
  bool isReviewPromotion{};
  int step{}, gachaStepUpLapBonusMstId{}, gachaStepUpLapBonusReleaseCharacterMstId{}, gachaCountBonusMstId{},
      gachaCountBonusReleaseCharacterMstId{};
  // Optional, so that a missing row can be told from one full of zeros.
  std::optional<UserDataRecord> userData;
  std::vector<ItemDataRecord> itemDataList;
  bool isCollectionGachaComplete{};

  // The first item only, or null when the list is empty. The pointer leads into this answer: it
  // dangles once the answer is gone or the list is changed.
  const ItemDataRecord* ItemData() const { return itemDataList.empty() ? nullptr : &itemDataList[0]; }

  // Names each field declared above; a new field has to be added here too.
  RECORD(GachaExecRes, gachaMstId, drawTotalCount, drawDailyCount, loopRemainCount, repeatCount,
         singleGachaAnimationParam, multiGachaAnimationParam, costumeParam, gachaDetailLog, characterDataList,
         isReviewPromotion, step, gachaStepUpLapBonusMstId, gachaStepUpLapBonusReleaseCharacterMstId,
         gachaCountBonusMstId, gachaCountBonusReleaseCharacterMstId, userData, itemDataList, isCollectionGachaComplete)
};

// Has one animationType and serifType where GachaExecRes has parameter records, and a bonus log of
// its own.
struct RecycleGachaExecRes {
  int medalItemMstId{}, medalTotalNum{};
  bool isSendPresentBox{};
  int gachaMstId{}, drawTotalCount{}, drawDailyCount{}, repeatCount{};
  std::vector<GachaDetailLogRecord> gachaDetailLog;
  std::vector<GachaBonusLogRecord> gachaBonusLog;
  int animationType{}, serifType{};
  std::vector<CharacterDataRecord> characterDataList;
  bool isReviewPromotion{};
  std::optional<UserDataRecord> userData;
  std::vector<ItemDataRecord> itemDataList;

  // As in GachaExecRes, null without items, and valid only as long as this answer and its list.
  const ItemDataRecord* ItemData() const { return itemDataList.empty() ? nullptr : &itemDataList[0]; }

  RECORD(RecycleGachaExecRes, medalItemMstId, medalTotalNum, isSendPresentBox, gachaMstId, drawTotalCount,
         drawDailyCount, repeatCount, gachaDetailLog, gachaBonusLog, animationType, serifType, characterDataList,
         isReviewPromotion, userData, itemDataList)
};

// One result of the tutorial's draw, told in plain numbers instead of a GachaDetailLogRecord.
struct QuarnDrawnResultObjectInfo {
  int objectType{}, objectId{}, rarity{}, medalNum{};
  int characterMstId{};  // the job that it releases, or 0

  RECORD(QuarnDrawnResultObjectInfo, objectType, objectId, rarity, medalNum, characterMstId)
};

// A new player's draw, which may be repeated before it counts.
struct QuarnTutorialGachaDrawnResultRes {
  // Carries no player, character or item rows, so it doesn't fit the storing that the other two
  // answers go through.
  std::vector<QuarnDrawnResultObjectInfo> result;
  RECORD(QuarnTutorialGachaDrawnResultRes, result)
};

}  // namespace Varek::Net::Http::Gacha

namespace Varek {
using Net::Http::Gacha::GachaExecRes;
using Net::Http::Gacha::RecycleGachaExecRes;
}  // namespace Varek
