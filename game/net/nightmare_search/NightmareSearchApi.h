#pragma once
#include "game/net/common/StoringCall.h"
#include "game/net/nightmare_search/NightmareSearchRecords.h"

namespace Varek::Model::Card {
class CardModel;
}

namespace Varek::Net::Http::NightmareSearch {

// Nightmares are sent to search an area for a time, and come back with items and experience.
struct NightmareSearchApi {
  using NightmareSearchStartReq = NightmareSearch::NightmareSearchStartReq;
  template <class Res>
  using Callback = std::function<void(const Res&)>;

  static constexpr StoringCall<GetNightmareSearchDataRes> GetNightmareSearchData{
      "/api/nightmare_search/get_nightmare_search_data",
      tablesOf<NightmareSearchMstRecord, NightmareSearchDataRecord, UserNightmareSearchDataRecord>};

  // The cards count as away from then on; the search itself comes with the next data.
  static ApiCall<NightmareSearchStartRes, NightmareSearchStartReq> Start(
      int nightmareSearchMstId, const std::vector<Ptr<Model::Card::CardModel>>& cardModelList,
      Callback<NightmareSearchStartRes> callback = {}, ApiErrors onError = {});
  static ApiCall<FinishNightmareSearchRes, FinishNightmareSearchReq> Finish(
      int nightmareSearchDataId, Callback<FinishNightmareSearchRes> callback = {}, ApiErrors onError = {});
  // Calls back when the balance has been asked for too.
  static void ExpandMaxNightmareSearchNum(Callback<ExpandMaxNightmareSearchNumRes> callback = {},
                                          ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::NightmareSearch
