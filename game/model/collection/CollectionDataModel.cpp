/*
 * Makes collection entries of one type from two sources: the server's answer, or cards matched
 * with the pickups of a gacha. The first path needs a call that may fail, while the second works
 * only on the lists it is given.
 */
#include "game/model/collection/CollectionDataModel.h"

#include <algorithm>

#include "game/model/card/CardModel.h"
#include "game/net/collection/CollectionApi.h"

namespace Varek::Model::Collection {

using Pickup = Data::Gacha::LimitBreakGachaPickupCardDataRecord;

RoutineOf<Loaded<CollectionDataModel>> CollectionDataModelRepository::GetAll(ApiErrors onError) {
  const auto answer = co_await Net::Http::Collection::CollectionApi::GetCollectionData({}, std::move(onError));
  // A failed call gives no list at all, so callers can tell it from a collection that is empty.
  if (!answer) co_return std::nullopt;
  co_return GetByRecordList(answer->collectionDataList);
}

auto CollectionDataModelRepository::GetByRecordList(const std::vector<CollectionDataRecord>& collectionDataRecordList)
    -> Models {
  return Models(collectionDataRecordList.begin(), collectionDataRecordList.end());
}

auto CollectionDataModelRepository::CardMstModelToCollectionDataModel(const std::vector<Ptr<CardModel>>& cardModelList,
                                                                      const std::vector<Pickup>& pickups) -> Models {
  Models entries;
  for (const auto& card : cardModelList) {
    // The first pickup with the card's id counts, should there be several.
    const auto pickup = std::ranges::find(pickups, card->CardMstId(), &Pickup::cardMstId);
    // A card without a pickup is left out, so the result can be shorter than cardModelList; the
    // rest keep its order.
    if (pickup == pickups.end()) continue;
    // The entry's createdTime is the pickup's availableTime, and objectMaxLv is the card's highest
    // level, not its present one.
    entries.emplace_back(CollectionDataRecord{.objectType = static_cast<int>(card->CardType()),
                                              .objectId = card->CardMstId(),
                                              .objectMaxLv = card->MaxLevel(),
                                              .createdTime = pickup->availableTime});
  }
  return entries;
}

}  // namespace Varek::Model::Collection
