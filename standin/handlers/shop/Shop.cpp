/*
 * Answers the shop's requests from the master table of store products, compared with the passes
 * the player holds. Three handlers share PassIds: the shop's general answer, the list of products
 * to leave out there, and the tab of the passes. For that tab, OffersOf picks the products of one
 * pass type and asks ServiceFor for the text of each. The handlers keep no state of their own, so
 * each answer is worked out anew from the table, the player and the world's clock.
 */
#include "game/net/shop/ShopApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"
#include "standin/shop/Store.h"

namespace Standin {

using namespace Varek::Net::Http::Shop;
using enum RoyalUserType;
using Korvo::BriscEmptyReq;

namespace {

const auto& Products(Player& player) { return player.world.Master().All<StoreProductRecord>(); }

// Passes have a tab of their own.
std::vector<std::string> PassIds(Player& player) {
  std::vector<std::string> ids;
  for (const auto& product : Products(player))
    if (product.IsPass()) ids.push_back(product.productId);
  return ids;
}

// Gold does more than the others, which all do the same.
std::string ServiceFor(Player& player, const StoreProductRecord& pass) {
  // Take a player for whom IsRoyal is true and who holds just the second pass: the fourth gets the
  // "same" text, while the second, being held, gets its own.
  const bool addsNothing = pass.Pass() != Gold && IsRoyal(player) && !HoldsPass(player, pass.Pass());
  return addsNothing ? "Server/pass/same" : ServiceTextOf(pass);
}

// The gold pass, which has no list of its own, stands with the first one, whose benefits it includes. Who holds only
// that one doesn't find it there: he would read that he has it.
std::vector<RoyalUserServiceInfo> OffersOf(Player& player, RoyalUserType type) {
  // With neither pass, with gold alone or with both, gold joins the first list; with the first
  // pass alone it stays out. For the other types this is false, so gold can't get into their
  // lists.
  const bool hasGold = type == First && (HoldsPass(player, Gold) || !HoldsPass(player, First));
  std::vector<RoyalUserServiceInfo> offers;
  for (const auto& product : Products(player))
    if (product.Pass() == type || (hasGold && product.Pass() == Gold))
      offers.push_back({.productIdList = {product.productId}, .serviceMessage = ServiceFor(player, product)});
  return offers;
}

const Handler shopInfo(ShopApi::getShopInfoURL, [](const BriscEmptyReq&, Player& player) {
  ShopInfoRes answer{.excludeList = PassIds(player)};
  for (const auto& product : Products(player)) {
    answer.descriptionList.push_back({product.productId, product.description});
    // Products without an icon are left out, so the two lists can differ in length and have to be
    // matched by product id, not by place.
    if (!product.iconResourceName.empty())
      answer.iconResourceNameList.push_back({product.productId, product.iconResourceName});
  }
  return answer;
});

const Handler excludeList(ShopApi::getExcludeListURL,
                          [](const BriscEmptyReq&, Player& player) { return ShopExcludeListRes{PassIds(player)}; });

const Handler passes(ShopApi::getRoyalUserServiceURL, [](const RoyalUserServiceReq&, Player& player) {
  // If the first pass ends on 10 May and the gold one on 20 May, the player has the first one's
  // benefits until 20 May.
  const auto firstEnd = std::max(PassEndOf(player, First), PassEndOf(player, Gold));  // the gold one includes it
  RoyalUserServiceRes answer{.productIdList = PassIds(player),
                             .isRoyalUser = firstEnd > player.world.Now(),
                             .isRoyalUser2 = HoldsPass(player, Second),
                             .isRoyalUser4 = HoldsPass(player, Fourth),
                             .validTime = firstEnd,
                             .validTime2 = PassEndOf(player, Second),
                             .validTime4 = PassEndOf(player, Fourth),
                             .shopItemList = OffersOf(player, First),
                             .shopItemList2 = OffersOf(player, Second),
                             .shopItemList4 = OffersOf(player, Fourth),
                             .isGoldRoyalUser = HoldsPass(player, Gold),
                             .goldValidTime = PassEndOf(player, Gold),
                             .userData = UserDataOf(player)};
  for (const auto& product : Products(player)) {
    // Gold's text needs no ServiceFor, which would return the same for it. With several gold
    // products, the end of sale is that of the last in the table.
    if (product.Pass() != Gold) continue;
    answer.goldProductIdList.push_back(product.productId);
    answer.goldServiceList.push_back(ServiceTextOf(product));
    answer.goldSaleEndTime = product.endTime;
  }
  return answer;
});

}  // namespace
}  // namespace Standin
