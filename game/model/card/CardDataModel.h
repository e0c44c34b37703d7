#pragma once
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Card {

using Data::Card::CardDataRecord;
using Data::Storage::CardStorageDataRecord;

// One card of the player, at hand or in the warehouse: data->level. It doesn't follow later changes of the table.
class CardDataModel : public Mst::MstModel<Data::Card::CardDataRecord> {
 public:
  CardDataModel() = default;
  explicit CardDataModel(Ptr<const Card::CardDataRecord> owned) : MstModel(std::move(owned)) {}
  explicit CardDataModel(Ptr<const CardStorageDataRecord> stored) : MstModel(stored), stored(stored.Get()) {}
  explicit CardDataModel(Card::CardDataRecord owned) : MstModel(MakePtr<Card::CardDataRecord>(std::move(owned))) {}
  explicit CardDataModel(CardStorageDataRecord stored)
      : CardDataModel(MakePtr<const CardStorageDataRecord>(std::move(stored))) {}

  bool IsOwned() const { return *this && !stored; }
  std::optional<Card::CardDataRecord> CardDataRecord() const {
    return IsOwned() ? std::optional(**this) : std::nullopt;
  }
  int CardStorageDataId() const { return stored ? stored->cardStorageDataId : 0; }
  int PresentDataId() const { return stored ? stored->presentDataId : 0; }

 private:
  const CardStorageDataRecord* stored = nullptr;  // the row itself, when it is one of the warehouse
};

// Only GetCardModelList fetches. An id without a row gives none, and is left out of lists.
struct CardDataModelRepository {
  using Models = std::vector<CardDataModel>;

  static RoutineOf<Loaded<CardDataModel>> GetCardModelList(ApiErrors onError = {});

  static Models GetAll();
  static Models GetByRecordList(const std::vector<CardDataRecord>& cardDataRecordList);
  static CardDataModel GetByCardDataId(int cardDataId);
  static Models GetByCardDataIdList(const std::vector<int>& cardDataIdList);
  // The cards in these places of a deck, of which each is a handle of a row with a cardDataId.
  static Models GetByDeckDetailModelList(const auto& deckDetailModelList) {
    std::vector<int> ids;
    for (const auto& place : deckDetailModelList) ids.push_back(place->cardDataId);
    return GetByCardDataIdList(ids);
  }
  static Models GetAllByStorageCardList();
  static CardDataModel GetStorageDataByCardStorageDataId(int cardStorageDataId);

  static void DeleteCardDataRecordByCardDataIds(const std::vector<int>& cardDataIds);
  static void DebugDeleteCardDataRecord();

  // The card that each growth screen opens with, and its tab. With id 0 the player has to choose one.
  static int GetCardMergeBaseCardDataId();
  static CardType GetCardMergeBaseCardType();
  static void SetCardMergeBaseCardData(int cardDataId, CardType cardType);
  static int GetLimitBreakBaseCardDataId();
  static CardType GetLimitBreakBaseCardType();
  static void SetLimitBreakBaseCardData(int cardDataId, CardType cardType);
  static int GetEvolutionBaseCardDataId();
  static CardType GetEvolutionBaseCardType();
  static void SetEvolutionBaseCardData(int cardDataId, CardType cardType);
  static int GetParameterCustomizeBaseCardDataId();
  static void SetParameterCustomizeBaseCardDataId(int cardDataId);
  static int GetSkillCustomizeBaseCardDataId();
  static void SetSkillCustomizeBaseCardDataId(int cardDataId);
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardDataModel;
using Model::Card::CardDataModelRepository;
}  // namespace Varek
