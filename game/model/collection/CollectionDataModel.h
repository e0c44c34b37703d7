#pragma once
#include "game/data/collection/CollectionDataRecord.h"
#include "game/data/gacha/LimitBreakGachaPickupCardDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/model/common/OwnedRows.h"

namespace Varek::Model::Card {
class CardModel;
}

namespace Varek::Model::Collection {

using Data::Collection::CollectionDataRecord;

// An entry of the collection: a card, a job or a unit that the player has had.
class CollectionDataModel {
 public:
  explicit CollectionDataModel(CollectionDataRecord record) : record(std::move(record)) {}

  CollectionObjectType ObjectType() const { return static_cast<CollectionObjectType>(record.objectType); }
  int ObjectId() const { return record.objectId; }
  int ObjectMaxLv() const { return record.objectMaxLv; }
  const std::string& AvailableTime() const { return record.createdTime; }  // lists sort by this text

 private:
  CollectionDataRecord record;
};

struct CollectionDataModelRepository {
  using Models = std::vector<CollectionDataModel>;

  // Asks the server each time.
  static RoutineOf<Loaded<CollectionDataModel>> GetAll(ApiErrors onError = {});
  static Models GetByRecordList(const std::vector<CollectionDataRecord>& collectionDataRecordList);
  // Entries for those of the cards that a limit-break gacha offers.
  static Models CardMstModelToCollectionDataModel(
      const std::vector<Ptr<Card::CardModel>>& cardModelList,
      const std::vector<Data::Gacha::LimitBreakGachaPickupCardDataRecord>& pickups);
  static void DebugDeleteCollectionDataRecord() { Rdb::Instance().DeleteAll<CollectionDataRecord>(); }
};

}  // namespace Varek::Model::Collection

namespace Varek {
using Model::Collection::CollectionDataModel;
using Model::Collection::CollectionDataModelRepository;
}  // namespace Varek
