/*
 * Asks the game's server for product texts and icons, for the player's passes, and for the
 * products to leave out. Each method posts to its own URL and passes the answer to the callback.
 * Nothing is written to the local tables here, so a caller who needs the player's row from the
 * pass answer has to store it.
 */
#pragma once
#include "game/data/shop/RoyalUserType.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/shop/ShopRecords.h"

namespace Varek::Net::Http::Shop {

// What the game's server knows about the store's products, and which passes the player holds.
struct ShopApi {
  static constexpr const char* getShopInfoURL = "/api/shop/get_shop_info";
  static constexpr const char* getRoyalUserServiceURL = "/api/shop/get_royal_user_service";
  static constexpr const char* getExcludeListURL = "/api/shop/get_exclude_list";

  static auto GetShopInfo(std::function<void(const ShopInfoRes&)> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<ShopInfoRes>(getShopInfoURL, std::nullopt, std::move(callback), std::move(onError));
  }
  // The check type travels as a plain int, so the enum's numbers are part of what the server is
  // told and can't be reordered freely.
  static auto GetRoyalUserService(Model::Shop::RoyalCheckType checkType,
                                  std::function<void(const RoyalUserServiceRes&)> callback = {},
                                  ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<RoyalUserServiceRes>(getRoyalUserServiceURL,
                                                        RoyalUserServiceReq{static_cast<int>(checkType)},
                                                        std::move(callback), std::move(onError));
  }
  // Brings only the list of excluded products, which GetShopInfo also brings together with
  // descriptions and icons.
  static auto GetExcludeList(std::function<void(const ShopExcludeListRes&)> callback = {}, ApiErrors onError = {}) {
    return AppMsgPackDataApi::Post<ShopExcludeListRes>(getExcludeListURL, std::nullopt, std::move(callback),
                                                       std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Shop
