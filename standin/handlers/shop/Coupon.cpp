/*
 * Redeems a coupon number by looking it up in two lists: the world's configuration holds the
 * published coupons, the player's records hold the used ones. Success copies the coupon from the
 * first list to the second, and that copy makes a later attempt fail.
 */
#include <algorithm>

#include "game/net/coupon/CouponApi.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Quarn;

// Each player can redeem it once.
struct Coupon {
  std::string couponNum;
  Engine::DateTime endTime;
  RECORD(Coupon, couponNum, endTime)
};

static CouponResultCode Redeem(const std::string& couponNum, Player& player) {
  const auto find = [&](const std::vector<Coupon>& coupons) {
    return std::ranges::find(coupons, couponNum, &Coupon::couponNum);
  };
  const auto& published = player.world.config.All<Coupon>();
  auto& used = player.All<Coupon>();
  const auto coupon = find(published);
  if (coupon == published.end()) return CouponResultCode::INVALID_NUMBER;
  if (find(used) != used.end()) return CouponResultCode::ALREADY_USED;
  // The end time itself is already too late.
  if (player.world.Now() >= coupon->endTime) return CouponResultCode::INVALID_USE_DATE;
  used.push_back(*coupon);
  return CouponResultCode::USE_DONE;
}

static const Handler useCoupon("/api/plimb/use_coupon", [](const CouponInputReq& request, Player& player) {
  return CouponInputRes{static_cast<int>(Redeem(request.couponNum, player))};
});

}  // namespace Standin
