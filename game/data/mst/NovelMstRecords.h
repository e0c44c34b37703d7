/*
 * Describes novel chapters, movies and loading tips. A chapter is a run of NovelStoryMstRecord
 * lines; images and camera effects are rows of their own that name their line by novelStoryMstId,
 * so a line can have none or several of each. Movies and tips have no link to the chapters.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One line of a novel chapter (lines play in the order of the array).
struct NovelStoryMstRecord : RecordBase {
  int novelStoryMstId{}, storyIndex{}, storyNo{};
  std::string storyText, nameText, nameAssetBundleName, nameResourceName, voiceQueueSheet, voiceQueueName, seQueueSheet,
      seQueueName;

  RECORD(NovelStoryMstRecord, novelStoryMstId, storyIndex, storyNo, storyText, nameText, nameAssetBundleName,
         nameResourceName, voiceQueueSheet, voiceQueueName, seQueueSheet, seQueueName)
  PRIMARY_KEY(novelStoryMstId)
};

// A still image shown with a line.
struct NovelImageMstRecord : RecordBase {
  // orderNo tells apart the images of one line, which share novelStoryMstId.
  int novelImageMstId{}, novelStoryMstId{}, orderNo{};
  std::string assetBundleName, resourceName;
  int positionX{}, positionY{};

  RECORD(NovelImageMstRecord, novelImageMstId, novelStoryMstId, orderNo, assetBundleName, resourceName, positionX,
         positionY)
  PRIMARY_KEY(novelImageMstId)
};

// A camera effect started with a line.
struct NovelEffectMstRecord : RecordBase {
  // The columns are whole numbers, even delay, duration and scale, so a fraction cannot be held;
  // isShake and isWait are flags kept as int.
  int novelEffectMstId{}, novelStoryMstId{}, orderNo{}, delay{}, duration{}, positionX{}, positionY{}, scale{},
      isShake{}, isWait{};

  RECORD(NovelEffectMstRecord, novelEffectMstId, novelStoryMstId, orderNo, delay, duration, positionX, positionY, scale,
         isShake, isWait)
  PRIMARY_KEY(novelEffectMstId)
};

// One movie.
struct MovieResourceMstRecord : CachedRecordBase {
  int movieResourceMstId{};
  std::string movieTitle, resourceName;
  int isPreDownLoad{}, type{}, value{}, value2{}, condition{}, canNotDeleteLocal{};
  DateTime startTime, endTime;
  int isMuseum{}, museumTermType{}, museumTermId{};
  std::string museumTermText, thumbAssetBundleName, thumbResourceName;
  // A second window, apart from startTime and endTime: a movie can be past the one and still
  // inside the other.
  DateTime museumStartTime, museumEndTime;
  // Held as float and so able to carry a fraction, where the other numbers of this record are int.
  float vibStartTime{};
  int skipButtonType{};

  RECORD(MovieResourceMstRecord, movieResourceMstId, movieTitle, resourceName, isPreDownLoad, type, value, value2,
         condition, canNotDeleteLocal, startTime, endTime, isMuseum, museumTermType, museumTermId, museumTermText,
         thumbAssetBundleName, thumbResourceName, museumStartTime, museumEndTime, vibStartTime, skipButtonType)
};

// One loading tip.
struct TipsMstRecord : CachedRecordBase {
  int tipsMstId{};
  std::string title, tips;
  int type{}, rate{}, characterMstId{}, kavriMemberMstId{};
  std::string resourceName, assetBundleName;

  RECORD(TipsMstRecord, tipsMstId, title, tips, type, rate, characterMstId, kavriMemberMstId, resourceName,
         assetBundleName)
};

}  // namespace Varek::Data::Mst
