#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/net/gacha/GachaRateRecords.h"
#include "game/net/gacha/GetGachaTopRes.h"

namespace Varek::Net::Http::Gacha {

struct GachaExecReq {
  int gachaMstId{}, gachaType{};
  std::vector<int> cardMstIds;                             // that a limit-break gacha draws for
  int gachaStepUpLapBonusMstId{}, gachaCountBonusMstId{};  // the player's choice; 0: none
  bool isUsePayItem{};                                     // with the series' item in place of crystals

  RECORD(GachaExecReq, gachaMstId, gachaType, cardMstIds, gachaStepUpLapBonusMstId, gachaCountBonusMstId, isUsePayItem)
};

struct RecycleGachaExecReq {
  int gachaMstId{}, gachaType{}, cardDataId{};  // the card that is given for it
  bool isUsePayItem{};

  RECORD(RecycleGachaExecReq, gachaMstId, gachaType, cardDataId, isUsePayItem)
};

// What servers take that know neither counted bonuses nor such items.
struct GachaExecReq_BeforeVer22 {
  int gachaMstId{}, gachaType{};
  std::vector<int> cardMstIds;
  int gachaStepUpLapBonusMstId{};

  RECORD(GachaExecReq_BeforeVer22, gachaMstId, gachaType, cardMstIds, gachaStepUpLapBonusMstId)
};
struct RecycleGachaExecReq_BeforeVer22 {
  int gachaMstId{}, gachaType{}, cardDataId{};
  RECORD(RecycleGachaExecReq_BeforeVer22, gachaMstId, gachaType, cardDataId)
};

struct GetGachaRateReq {
  int gachaSeriesMstId{};
  RECORD(GetGachaRateReq, gachaSeriesMstId)
};
struct GetRecycleGachaRateReq {
  int gachaSeriesMstId{}, cardDataId{};
  RECORD(GetRecycleGachaRateReq, gachaSeriesMstId, cardDataId)
};
struct GetLimitBreakGachaRateReq {
  int gachaSeriesMstId{};
  std::vector<int> cardMstIds;
  RECORD(GetLimitBreakGachaRateReq, gachaSeriesMstId, cardMstIds)
};
struct GetCollectionGachaRateReq {
  int gachaMstId{};
  RECORD(GetCollectionGachaRateReq, gachaMstId)
};
struct GetLimitBreakPickupCardListReq {
  int gachaSeriesMstId{};
  RECORD(GetLimitBreakPickupCardListReq, gachaSeriesMstId)
};
struct GetGachaBonusDataListReq {
  int gachaSeriesMstId{}, gachaMstId{};
  RECORD(GetGachaBonusDataListReq, gachaSeriesMstId, gachaMstId)
};

// The gacha's calls.
//
//   const auto draw = co_await GachaApi::GachaExec({.gachaMstId = id, .gachaType = type}, onError);
//   if (!draw) co_return;
struct GachaApi {
  static void AfterTop(const GetGachaTopRes&);

  static constexpr PlainCall<GetGachaTopRes> GetGachaTopInfo{"/api/gacha/get_gacha_top", AfterTop};

  // What a draw has changed is stored in any case, and the crystals are asked for, before these end. With no answer in
  // hand nothing was drawn. The player's cards are fetched anew by whoever needs them next.
  static RoutineOf<AwaitedAnswer<GachaExecRes>> GachaExec(GachaExecReq request, ApiErrors onError = {});
  static RoutineOf<AwaitedAnswer<RecycleGachaExecRes>> RecycleGachaExec(RecycleGachaExecReq request,
                                                                        ApiErrors onError = {});

  // The rates: each kind of series has a call of its own.
  static constexpr PlainCall<GetGachaRateRes, GetGachaRateReq> GetGachaRateInfo{"/api/gacha/get_gacha_rate"};
  static constexpr PlainCall<GetGachaRateRes, GetRecycleGachaRateReq> GetRecycleGachaRateInfo{
      "/api/gacha/get_recycle_gacha_rate"};
  static constexpr PlainCall<GetGachaRateRes, GetLimitBreakGachaRateReq> GetLimitBreakGachaRateInfo{
      "/api/gacha/get_limit_break_gacha_rate"};
  // The collection of an event, and the one that is paid for: the server has these names for them.
  static constexpr PlainCall<GetGachaRateRes, GetCollectionGachaRateReq> GetCollectionGachaRateInfo{
      "/api/gacha/get_event_collection_gacha_rate"};
  static constexpr PlainCall<GetGachaRateRes, GetCollectionGachaRateReq> GetPaidCollectionGachaRateInfo{
      "/api/gacha/get_collection_gacha_rate"};

  static constexpr PlainCall<GetLimitBreakPickupCardListRes, GetLimitBreakPickupCardListReq>
      GetLimitBreakPickupCardList{"/api/gacha/get_limit_break_pickup_card_list"};
  static constexpr PlainCall<GetGachaBonusDataListRes, GetGachaBonusDataListReq> GetUserGachaBonusList{
      "/api/gacha/get_user_gacha_bonus_list"};
};

}  // namespace Varek::Net::Http::Gacha

namespace Varek {
using Net::Http::Gacha::GachaApi;
}  // namespace Varek
