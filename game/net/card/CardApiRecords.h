/*
 * Describes the bodies of the card requests and their answers, as plain structs whose fields are
 * listed again in RECORD. Requests name cards by their data ids, and the answers bring back
 * changed cards, player and items where the operation has them. Evolution, limit break and merge
 * come in pairs, a preview and the real operation, which share one request type through an alias.
 * The fields start at zero, false or empty, so a fresh answer reads as a refusal wherever it has a
 * success flag.
 */
#pragma once
#include "game/data/card/CardDataRecord.h"
#include "game/data/card/CardLimitBreakRecords.h"
#include "game/data/card/CardPreMergeData.h"
#include "game/data/card_customize/SkillListRecord.h"
#include "game/data/card_merge/CardMergeLogDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"

// An answer that refuses may lack what is optional in it.
namespace Varek::Net::Http::Card {

using Data::Card::CardDataRecord;
using Data::Card::MaterialData;
using Data::CardCustomize::SkillListRecord;
using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

struct CardDataListRes {
  std::vector<CardDataRecord> cardDataList;
  RECORD(CardDataListRes, cardDataList)
};

struct CardSellReq {
  // ExchangeCardReq and ExistsPossibleExchangeCardReq are aliases of this type, so a field added
  // here for selling goes into those requests too.
  std::vector<int> cardDataIdList;
  RECORD(CardSellReq, cardDataIdList)
};
struct CardSellRes {
  bool success{};
  std::string message;
  int sellPrice{};
  std::vector<int> sellCardDataIdList;
  RECORD(CardSellRes, success, message, sellPrice, sellCardDataIdList)
};

// CardPreEvolutionReq and GetCustomSkillListReq are the same type under other names, so whatever
// changes here changes all three requests.
struct CardEvolutionReq {
  int baseCardDataId{};
  RECORD(CardEvolutionReq, baseCardDataId)
};
struct CardEvolutionRes {
  bool success{};
  std::string message;
  std::optional<CardDataRecord> cardData;
  std::optional<UserDataRecord> userData;
  RECORD(CardEvolutionRes, success, message, cardData, userData)
};

using CardPreEvolutionReq = CardEvolutionReq;
struct CardPreEvolutionRes {
  // Each card is optional by itself: test both before reading them, as one being there says
  // nothing about the other.
  std::optional<CardDataRecord> baseCardData, newCardData;
  int evolutionCost{};
  bool canEvolution{};
  std::string canEvolutionMessage;
  RECORD(CardPreEvolutionRes, baseCardData, newCardData, evolutionCost, canEvolution, canEvolutionMessage)
};

struct CardLimitBreakReq {
  int baseCardDataId{};
  // Despite the name, the entries are MaterialData records and not bare ids. Cards used as
  // material go separately, by data id, in materialDataIds.
  std::vector<MaterialData> materialItemMstIdList;
  std::vector<int> materialDataIds;
  RECORD(CardLimitBreakReq, baseCardDataId, materialItemMstIdList, materialDataIds)
};
struct CardLimitBreakRes {
  bool success{};
  std::string message;
  // Not optional, unlike mergeLogData in CardMergeRes: an empty log can't be told from a missing
  // one here, so look at success first.
  Data::Card::CardLimitBreakLogDataRecord logData;
  std::optional<UserDataRecord> userData;
  std::optional<CardDataRecord> cardData;
  std::vector<ItemDataRecord> itemDataList;
  std::vector<int> materialCardDataIdList;
  RECORD(CardLimitBreakRes, success, message, logData, userData, cardData, itemDataList, materialCardDataIdList)
};

using CardPreLimitBreakReq = CardLimitBreakReq;
struct CardPreLimitBreakRes {
  Data::Card::CardPreLimitBreakLogDataRecord preLimitBreakLogData;
  bool success{};
  std::string errorMessage;
  RECORD(CardPreLimitBreakRes, preLimitBreakLogData, success, errorMessage)
};

// Holds the same three fields as CardLimitBreakReq but with the base card last. Initialize by
// field name or mind the order when moving code between the two.
struct CardMergeReq {
  std::vector<int> materialDataIds;
  std::vector<MaterialData> materialItemMstIdList;
  int baseCardDataId{};
  RECORD(CardMergeReq, materialDataIds, materialItemMstIdList, baseCardDataId)
};
struct CardMergeRes {
  bool success{};
  std::string message;
  std::optional<Data::CardMerge::CardMergeLogDataRecord> mergeLogData;
  std::vector<int> materialCardDataIdList;
  std::optional<CardDataRecord> cardData;
  std::vector<ItemDataRecord> itemDataList;
  std::optional<UserDataRecord> userData;
  RECORD(CardMergeRes, success, message, mergeLogData, materialCardDataIdList, cardData, itemDataList, userData)
};

using CardPreMergeReq = CardMergeReq;
struct CardPreMergeRes {
  std::optional<CardDataRecord> baseCardData;
  // Plays the part that success has in the other answers; errorMessage likewise stands where they
  // have message.
  bool canMerge{};
  std::string errorMessage;
  std::optional<Data::Card::CardPreMergeData> preMergeData;
  RECORD(CardPreMergeRes, baseCardData, canMerge, errorMessage, preMergeData)
};

struct CardProtectReq {
  bool isProtect{};
  int cardDataId{};
  RECORD(CardProtectReq, isProtect, cardDataId)
};
struct CardProtectRes {
  // Named isSuccess and not success, so code written generically over the answers' success field
  // doesn't fit this one.
  bool isSuccess{};
  std::string message;
  std::optional<CardDataRecord> cardData;
  RECORD(CardProtectRes, isSuccess, message, cardData)
};

struct UpdateCardStoryStepReq {
  // Two ints side by side: {12, 3} means step 3 of card 12, and swapped values would still
  // compile.
  int cardDataId{}, step{};
  RECORD(UpdateCardStoryStepReq, cardDataId, step)
};
struct UpdateCardStoryStepRes {
  bool success{};
  std::optional<CardDataRecord> cardData;
  RECORD(UpdateCardStoryStepRes, success, cardData)
};

struct CustomParameterMaterialDataRecord {
  int itemDataId{}, userId{}, itemMstId{}, num{};
  RECORD(CustomParameterMaterialDataRecord, itemDataId, userId, itemMstId, num)
};
struct GetCustomParameterMaterialListRes {
  std::vector<CustomParameterMaterialDataRecord> itemDataList;
  RECORD(GetCustomParameterMaterialListRes, itemDataList)
};

// Takes itemDataId, itemMstId and num as in CustomParameterMaterialDataRecord, but without userId.
// Copy by name: the record {5, 9, 70, 3} becomes {5, 70, 3, type}, not {5, 9, 70, 3}.
struct ParameterCustomizeReqRecord {
  int itemDataId{}, itemMstId{}, num{}, parameterType{};
  RECORD(ParameterCustomizeReqRecord, itemDataId, itemMstId, num, parameterType)
};
struct ParameterCustomizeReq {
  int baseCardDataId{};
  std::vector<ParameterCustomizeReqRecord> materialItemList;
  RECORD(ParameterCustomizeReq, baseCardDataId, materialItemList)
};
// Has no success flag or message, so within the answer only a missing cardData or userData can
// show a refusal.
struct ParameterCustomizeRes {
  std::optional<CardDataRecord> cardData;
  std::optional<UserDataRecord> userData;
  std::vector<ItemDataRecord> itemDataList;
  RECORD(ParameterCustomizeRes, cardData, userData, itemDataList)
};

struct CustomSkillReq {
  int baseCardDataId{}, useKeepItemNum{};
  std::vector<int> keepSkillIdList;
  RECORD(CustomSkillReq, baseCardDataId, useKeepItemNum, keepSkillIdList)
};
struct CustomSkillRes {
  std::optional<CardDataRecord> cardData;
  std::vector<ItemDataRecord> itemDataList;
  std::optional<UserDataRecord> userData;
  RECORD(CustomSkillRes, cardData, itemDataList, userData)
};

using GetCustomSkillListReq = CardEvolutionReq;
struct GetCustomSkillListRes {
  std::vector<SkillListRecord> questSkillList, frontSkillList, autoSkillList;
  RECORD(GetCustomSkillListRes, questSkillList, frontSkillList, autoSkillList)
};

struct CardExchangeTarget {
  int objectType{}, objectId{};
  // Kept as text, so it has to be parsed before it can be compared with a time.
  std::string createdTime;
  int possibleExchangeCount{}, exchangeItemMstId{};
  RECORD(CardExchangeTarget, objectType, objectId, createdTime, possibleExchangeCount, exchangeItemMstId)
};
struct GetCardExchangeTargetListRes {
  std::vector<CardExchangeTarget> cardExchangeTargetList;
  RECORD(GetCardExchangeTargetListRes, cardExchangeTargetList)
};

using ExchangeCardReq = CardSellReq;
struct ExchangeCardRes {
  bool success{};
  int sumMedalCount{};
  std::vector<int> exchangeCardDataIdList;
  RECORD(ExchangeCardRes, success, sumMedalCount, exchangeCardDataIdList)
};

using ExistsPossibleExchangeCardReq = CardSellReq;
struct ExistsPossibleExchangeCardRes {
  bool success{};
  std::string message;
  RECORD(ExistsPossibleExchangeCardRes, success, message)
};

}  // namespace Varek::Net::Http::Card
