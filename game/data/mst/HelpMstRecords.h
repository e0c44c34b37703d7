/*
 * Describes the rows of seven master tables that have little to do with each other, from chat
 * stamps to help entries. The structs are plain data without methods of their own: each declares
 * its columns and then repeats them in RECORD in the same order, so a new column has to be written
 * in both places. The two that derive from RecordBase, not CachedRecordBase, also name a
 * PRIMARY_KEY.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// One chat stamp.
struct ChatStampMstRecord : CachedRecordBase {
  int chatStampMstId{};
  std::string name;
  int filterType{};
  std::string howToGet;
  int itemMstId{};
  std::string resourceName, assetBundleName, replaceMessage;
  int isAnytime{};
  DateTime startTime, endTime, createdTime;

  RECORD(ChatStampMstRecord, chatStampMstId, name, filterType, howToGet, itemMstId, resourceName, assetBundleName,
         replaceMessage, isAnytime, startTime, endTime, createdTime)
};

// One line a character may say during the cleaning mini-game.
struct CleaningStoryMstRecord : RecordBase {
  // storyType takes the numbers of CleaningStoryType, which start at 1, so a row that was never
  // filled in holds 0 and matches none of them.
  int cleaningStoryMstId{}, characterUniqueId{}, storyType{}, storyStartTime{}, storyEndTime{};
  std::string storyText;
  int storyViewTime{};
  std::string assetBundleName, thumbResourceName;
  int thumbPosition{};
  std::string voiceQueueSheet, voiceQueueName;
  int refineCharacterMstId{};
  DateTime createdTime;

  RECORD(CleaningStoryMstRecord, cleaningStoryMstId, characterUniqueId, storyType, storyStartTime, storyEndTime,
         storyText, storyViewTime, assetBundleName, thumbResourceName, thumbPosition, voiceQueueSheet, voiceQueueName,
         refineCharacterMstId, createdTime)
  PRIMARY_KEY(cleaningStoryMstId)
};

// One costume.
struct CostumeMstRecord : CachedRecordBase {
  int costumeMstId{};
  std::string name, leftResourceName, rightResourceName, assetBundleName;
  DateTime createdTime;

  RECORD(CostumeMstRecord, costumeMstId, name, leftResourceName, rightResourceName, assetBundleName, createdTime)
};

// One country.
struct CountryCodeMstRecord : CachedRecordBase {
  int countryCodeMstId{}, numericCode{};
  std::string stringCode;
  int countryGroup{};
  std::string EnglishName, JapaneseName;
  DateTime createdTime;

  RECORD(CountryCodeMstRecord, countryCodeMstId, numericCode, stringCode, countryGroup, EnglishName, JapaneseName,
         createdTime)
};

// The names of one effect by element.
struct EffectResourceNameMstRecord : CachedRecordBase {
  int effectResourceNameMstId{};
  // One column for each value of AttributeType, in its order: Void, Fire, Water, Wind. A new
  // element needs a new column here, not a new row.
  std::string noElementEffectName, fireElementEffectName, waterElementEffectName, windElementEffectName;
  DateTime createdTime;

  RECORD(EffectResourceNameMstRecord, effectResourceNameMstId, noElementEffectName, fireElementEffectName,
         waterElementEffectName, windElementEffectName, createdTime)
};

// One mission of the home screen's guide events.
struct ExtraMissionMstRecord : RecordBase {
  int extraMissionMstId{}, extraMissionEventId{}, extraMissionEventPriority{};
  std::string title, description, transition;
  // Two sets of numbers that are easy to mix up: objectType, objectId and num belong together,
  // while conditionsObjectId and conditionsCount go with conditionsType.
  int objectType{}, objectId{}, num{}, triggerType{}, conditionsType{}, conditionsObjectId{}, conditionsCount{};
  DateTime startTime, endTime;
  int navigationType{};

  RECORD(ExtraMissionMstRecord, extraMissionMstId, extraMissionEventId, extraMissionEventPriority, title, description,
         transition, objectType, objectId, num, triggerType, conditionsType, conditionsObjectId, conditionsCount,
         startTime, endTime, navigationType)
  PRIMARY_KEY(extraMissionMstId)
};

// One help entry.
struct HelpMstRecord : CachedRecordBase {
  // The order is kept in two columns, mainCategoryOrder for the main categories and
  // subCategoryOrder below them, so sorting by one alone does not settle the place of an entry.
  int helpMstId{}, categoryType{}, mainCategoryId{}, mainCategoryOrder{}, subCategoryOrder{};
  std::string title, content, transitionCaption, transitionSceneName;
  bool isDeleted{};
  DateTime createdTime, updatedTime;

  RECORD(HelpMstRecord, helpMstId, categoryType, mainCategoryId, mainCategoryOrder, subCategoryOrder, title, content,
         transitionCaption, transitionSceneName, isDeleted, createdTime, updatedTime)
};

}  // namespace Varek::Data::Mst
