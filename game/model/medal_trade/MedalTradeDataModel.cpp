/*
 * Supplies the player's exchange counts together with the gold pass state, refreshing the stored
 * rows from the server first when they may be out of date.
 */
#include "game/model/medal_trade/MedalTradeDataModel.h"

#include "game/data/shop/RoyalUserServiceConfigValues.h"
#include "game/net/medal_trade/MedalTradeApi.h"

namespace Varek::Model::MedalTrade {

RoutineOf<std::optional<MedalTradeDataModelRepository::Holdings>> MedalTradeDataModelRepository::GetMedalTradeModelList(
    ApiErrors onError, bool forceApi) {
  static DateTime dayOfCounts;  // Japan's; with each one limits begin anew
  const DateTime today = ServerTime::JstNow().Date();
  if (forceApi || dayOfCounts != today || GetAll().empty()) {
    if (!co_await Net::Http::MedalTrade::MedalTradeApi::GetMedalTradeData({}, onError)) co_return std::nullopt;
    // Noted only after a success, so a failed request is repeated on the next call. The day was
    // taken before the request: if midnight passes meanwhile, the next call asks again.
    dayOfCounts = today;
  }
  const auto pass = StoredValueBase::GetValue<Data::Shop::GoldRoyalUserServiceConfigValue>();
  co_return Holdings{GetAll(), pass.IsGoldRoyal()};
}

}  // namespace Varek::Model::MedalTrade
