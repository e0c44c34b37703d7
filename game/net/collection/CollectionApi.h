/*
 * Fetches the collection records with a single Post that sends no request record and hands the
 * decoded list to the callback. It uses the default options, so it counts as a front call and
 * shows the mask.
 */
#pragma once
#include "game/data/collection/CollectionDataRecord.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::Collection {

struct GetCollectionDataRes {
  std::vector<Data::Collection::CollectionDataRecord> collectionDataList;
  RECORD(GetCollectionDataRes, collectionDataList)
};

struct CollectionApi {
  static auto GetCollectionData(std::function<void(const GetCollectionDataRes&)> callback = {},
                                ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<GetCollectionDataRes>("/api/collection/get_varek_collection_data", std::nullopt,
                                                         std::move(callback), std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Collection
