/*
 * Sends a coupon number to the game server and hands the numeric outcome to the caller, who
 * compares it with the result codes.
 */
#pragma once
#include "game/net/common/AppMsgPackDataApi.h"

namespace Quarn {

// The codes after NOT_USED count up from 1100, so INVALID_NUMBER is 1101 and OVER_COUPON_GROUP is
// 1116. One inserted in between would shift all that follow.
enum class CouponResultCode {
  USE_DONE = 0,
  NOT_USED = 1100,
  INVALID_NUMBER,
  INVALID_ZEBVSN,
  CHECKING_COUPON,
  ALREADY_USED,
  USED_COUPON,
  OVER_USE_COUNT,
  INVALID_USE_DATE,
  INVALID_ACCESS_TOKEN,
  INVALID_USER,
  NOT_SERVICE_CODE,
  INVALID_PLIMB_TOKEN,
  END_USE_COUNT,
  CHECKING_SYSTEM,
  INVALID_COUPON,
  INVALID_COUPON_LENGTH,
  OVER_COUPON_GROUP,
};

struct CouponInputReq {
  std::string zebvsn, zebvToken;  // of the publisher's platform, which the game server no longer asks for
  std::string couponNum;
  RECORD(CouponInputReq, zebvsn, zebvToken, couponNum)
};

struct CouponInputRes {
  int resultCode{};  // a CouponResultCode, or -1
  RECORD(CouponInputRes, resultCode)
};

struct CouponApi {
  static auto Use(const std::string& couponNum, std::function<void(const CouponInputRes&)> onSuccess,
                  Varek::ApiErrors onError = {}) {
    // The two platform strings stay empty but remain fields of the request.
    return Varek::AppMsgPackDataApi::Post<CouponInputRes>(
        "/api/plimb/use_coupon", CouponInputReq{.couponNum = couponNum}, std::move(onSuccess), std::move(onError));
  }
};

}  // namespace Quarn
