/*
 * Gives the player's cards as models read from the local tables, at hand or in the warehouse, and
 * keeps the card that each growth screen opens with. A screen's choice is a stored value with a
 * type of its own, and the templates below work on whichever type they are given. It holds an id
 * and not the card, which still has to be looked up.
 */
#include "game/model/card/CardDataModel.h"

#include "game/data/card/CardStoredValues.h"
#include "game/net/card/CardApi.h"

namespace Varek::Model::Card {

using namespace Data::Card;

namespace {

template <class Value>
int BaseCard() {
  return StoredValueBase::GetValue<Value>().cardDataId;
}

template <class Value>
CardType BaseTab(CardType atFirst) {
  // Asked of the store itself, since a missing value has to be told from a stored one: only the
  // missing one gives atFirst, and a stored cardType comes back as it is.
  const auto stored = Kvs::Instance().GetDataSync<Value>();
  return stored ? static_cast<CardType>(stored->cardType) : atFirst;
}

// Id and tab are one value and are replaced together, so whoever changes one has to pass the other
// as well.
template <class Value>
void SetBase(int cardDataId, CardType cardType) {
  StoredValueBase::SetValue(Value{.cardDataId = cardDataId, .cardType = static_cast<int>(cardType)});
}

}  // namespace

RoutineOf<Loaded<CardDataModel>> CardDataModelRepository::GetCardModelList(ApiErrors onError) {
  return LoadModels<CardDataModel>(CardApi::GetCardDataList, std::move(onError));
}

auto CardDataModelRepository::GetAll() -> Models { return ReadModels<CardDataModel>(); }

auto CardDataModelRepository::GetByRecordList(const std::vector<CardDataRecord>& cardDataRecordList) -> Models {
  return Models(cardDataRecordList.begin(), cardDataRecordList.end());
}

CardDataModel CardDataModelRepository::GetByCardDataId(int cardDataId) {
  return ReadModelBy<CardDataModel>(&CardDataRecord::cardDataId, cardDataId);
}

// Makes one lookup per id and keeps the order and repeats of the list. Ids 5, 0, 5 with a row for
// 5 alone give that card twice, so positions needn't match the given list.
auto CardDataModelRepository::GetByCardDataIdList(const std::vector<int>& cardDataIdList) -> Models {
  Models cards;
  for (const int id : cardDataIdList)
    if (auto card = GetByCardDataId(id)) cards.push_back(std::move(card));
  return cards;
}

auto CardDataModelRepository::GetAllByStorageCardList() -> Models {
  // The second type picks the warehouse's table; IsOwned() is false for models of these rows.
  return ReadModels<CardDataModel, CardStorageDataRecord>();
}

CardDataModel CardDataModelRepository::GetStorageDataByCardStorageDataId(int cardStorageDataId) {
  return ReadModelBy<CardDataModel>(&CardStorageDataRecord::cardStorageDataId, cardStorageDataId);
}

void CardDataModelRepository::DeleteCardDataRecordByCardDataIds(const std::vector<int>& cardDataIds) {
  std::vector<CardDataRecord> rows;
  // Only the key is filled in, so these rows are good for deleting and must not be stored. The
  // warehouse's table isn't touched.
  for (const int id : cardDataIds) rows.push_back({.cardDataId = id});
  if (!rows.empty()) Rdb::Instance().DeleteList<CardDataRecord>(rows);
}

void CardDataModelRepository::DebugDeleteCardDataRecord() { Rdb::Instance().DeleteAll<CardDataRecord>(); }

int CardDataModelRepository::GetCardMergeBaseCardDataId() { return BaseCard<CardMergeBaseValue>(); }
// Until something is stored this tab is None, while the other two screens with a tab start at
// Weapon.
CardType CardDataModelRepository::GetCardMergeBaseCardType() { return BaseTab<CardMergeBaseValue>(CardType::None); }
void CardDataModelRepository::SetCardMergeBaseCardData(int cardDataId, CardType cardType) {
  SetBase<CardMergeBaseValue>(cardDataId, cardType);
}

int CardDataModelRepository::GetLimitBreakBaseCardDataId() { return BaseCard<LimitBreakBaseValue>(); }
CardType CardDataModelRepository::GetLimitBreakBaseCardType() { return BaseTab<LimitBreakBaseValue>(CardType::Weapon); }
void CardDataModelRepository::SetLimitBreakBaseCardData(int cardDataId, CardType cardType) {
  SetBase<LimitBreakBaseValue>(cardDataId, cardType);
}

int CardDataModelRepository::GetEvolutionBaseCardDataId() { return BaseCard<EvolutionBaseValue>(); }
CardType CardDataModelRepository::GetEvolutionBaseCardType() { return BaseTab<EvolutionBaseValue>(CardType::Weapon); }
void CardDataModelRepository::SetEvolutionBaseCardData(int cardDataId, CardType cardType) {
  SetBase<EvolutionBaseValue>(cardDataId, cardType);
}

int CardDataModelRepository::GetParameterCustomizeBaseCardDataId() { return BaseCard<ParameterCustomizeBaseValue>(); }
// This screen and the next have no tab to keep, so just the id is set.
void CardDataModelRepository::SetParameterCustomizeBaseCardDataId(int cardDataId) {
  StoredValueBase::SetValue(ParameterCustomizeBaseValue{.cardDataId = cardDataId});
}

int CardDataModelRepository::GetSkillCustomizeBaseCardDataId() { return BaseCard<SkillCustomizeBaseValue>(); }
void CardDataModelRepository::SetSkillCustomizeBaseCardDataId(int cardDataId) {
  StoredValueBase::SetValue(SkillCustomizeBaseValue{.cardDataId = cardDataId});
}

}  // namespace Varek::Model::Card
