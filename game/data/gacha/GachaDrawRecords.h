#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::Gacha {

// One thing that was drawn.
struct GachaDetailLogRecord {
  int gachaDetailLogId{}, userId{}, gachaLogId{}, presentDataId{};
  int objectId{};  // the card's master
  int objectRarity{}, objectDataId{}, medalNum{}, isNew{}, isChanceUp{};
  DateTime createdTime;
  int releaseCharacterMstId{};  // the job that the card releases; 0: none
  bool isNewCharacter{}, isLevelMax{};

  RECORD(GachaDetailLogRecord, gachaDetailLogId, userId, gachaLogId, presentDataId, objectId, objectRarity,
         objectDataId, medalNum, isNew, isChanceUp, createdTime, releaseCharacterMstId, isNewCharacter, isLevelMax)
};

struct GachaBonusLogRecord {
  int gachaBonusLogId{}, userId{}, gachaLogId{}, presentDataId{}, objectType{}, objectId{}, objectDataId{}, num{};
  DateTime createdTime;

  RECORD(GachaBonusLogRecord, gachaBonusLogId, userId, gachaLogId, presentDataId, objectType, objectId, objectDataId,
         num, createdTime)
};

// How a draw is shown. The serifType says which lines go with it; 0: none.
struct SingleGachaAnimationParamRecord {
  bool isSS{}, isFallingHeadAnimation{};
  int serifType{};

  RECORD(SingleGachaAnimationParamRecord, isSS, isFallingHeadAnimation, serifType)
};

struct MultiGachaAnimationParamRecord {
  bool isExtraAnimation{}, isFallingHeadAnimation{}, isReverseAnimation{};
  int serifType{};

  RECORD(MultiGachaAnimationParamRecord, isExtraAnimation, isFallingHeadAnimation, isReverseAnimation, serifType)
};

// What the two who present it wear.
struct CostumeParamRecord {
  std::string duzaviAssetBundleName, duzaviResourceName, rezeAssetBundleName, rezeResourceName, rezeHeadAssetBundleName,
      rezeHeadResourceName;
  RECORD(CostumeParamRecord, duzaviAssetBundleName, duzaviResourceName, rezeAssetBundleName, rezeResourceName,
         rezeHeadAssetBundleName, rezeHeadResourceName)
};

}  // namespace Varek::Data::Gacha

namespace Varek {
using Data::Gacha::GachaDetailLogRecord;
}  // namespace Varek
