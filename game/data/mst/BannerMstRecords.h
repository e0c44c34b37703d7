/*
 * Holds the rows for banners, battle effects, asset bundles and the rules that swap bundles. Each
 * struct lists its fields a second time in RECORD, in the order declared, so a field that is added
 * or renamed has to change in both places.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One banner.
struct BannerMstRecord : CachedRecordBase {
  int bannerMstId{}, type{};
  // The period of the banner itself; the badge on it has its own end in badgeEndTime.
  DateTime startTime, endTime;
  int priority{};
  std::string transitionSceneName;
  int objectId{}, announceMstId{}, osType{};
  bool isBeginner{};
  int beginnerDays{};
  std::string assetBundleName, resourceName, badgeAssetBundleName, badgeResourceName;
  DateTime badgeEndTime;
  int optionType{};
  bool isDeleted{};
  DateTime createdTime;

  RECORD(BannerMstRecord, bannerMstId, type, startTime, endTime, priority, transitionSceneName, objectId, announceMstId,
         osType, isBeginner, beginnerDays, assetBundleName, resourceName, badgeAssetBundleName, badgeResourceName,
         badgeEndTime, optionType, isDeleted, createdTime)
  PRIMARY_KEY(bannerMstId)
};

// Where and how a battle effect plays.
struct BattleEffectMstRecord : CachedRecordBase {
  // Offsets and scale are integers, so a fraction can't be held as such.
  int battleEffectMstId{}, positionType{}, additionalPositionX{}, additionalPositionY{}, additionalPositionZ{},
      magnificationScale{};
  bool isReverseZ{}, isReverseY{};
  int period{};
  std::string cueSheet, cueName;
  DateTime createdTime;

  RECORD(BattleEffectMstRecord, battleEffectMstId, positionType, additionalPositionX, additionalPositionY,
         additionalPositionZ, magnificationScale, isReverseZ, isReverseY, period, cueSheet, cueName, createdTime)
  PRIMARY_KEY(battleEffectMstId)
};

// One downloadable asset bundle.
struct AssetBundleMstRecord : RecordBase {
  int assetBundleMstId{};
  std::string assetBundleName;
  // Size and hash come once for each platform and have to be taken from the same one.
  int androidFileSize{}, iosFileSize{};
  std::string androidHash, iosHash;

  RECORD(AssetBundleMstRecord, assetBundleMstId, assetBundleName, androidFileSize, iosFileSize, androidHash, iosHash)
  PRIMARY_KEY(assetBundleMstId)
};

// A time-limited rule that loads another bundle or asset in place of one.
struct AssetBundleReplaceMstRecord : CachedRecordBase {
  int assetBundleReplaceMstId{};
  // The before pair is what is asked for, the after pair what is loaded instead. appVersion is
  // text: compared as plain strings, "1.10" would come before "1.9".
  std::string beforeAssetBundleName, beforeResourceName, afterAssetBundleName, afterResourceName, appVersion;
  DateTime startTime, endTime;

  RECORD(AssetBundleReplaceMstRecord, assetBundleReplaceMstId, beforeAssetBundleName, beforeResourceName,
         afterAssetBundleName, afterResourceName, appVersion, startTime, endTime)
};

}  // namespace Varek::Data::Mst
