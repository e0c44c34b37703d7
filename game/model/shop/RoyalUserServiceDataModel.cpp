/*
 * Splits one answer of the server into an entry for each pass it sells, and answers questions by
 * type or by product id from those entries. The constructor does all the building; the methods
 * only read. Those that take a type start from GetRoyalUserServiceData and turn its null into an
 * empty list, false, zero or a default time. The gold pass gets no entry, so its methods read the
 * stored answer itself. Times are kept as Japan's and converted when they are handed out.
 */
#include "game/model/shop/RoyalUserServiceDataModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Model::Shop {

using enum RoyalUserType;

RoyalUserServiceDataModel::RoyalUserServiceDataModel(const Net::Http::Shop::RoyalUserServiceRes& answer)
    : royalUserServiceRes(answer) {
  // The answer has one announcement for all of these passes, so each entry gets the same id.
  const auto add = [&](RoyalUserType type, bool isHeld, DateTime end, const std::vector<RoyalUserServiceInfo>& infos) {
    royalUserServiceDatas.push_back({type, isHeld, end, answer.announceMstId, infos});
  };
  add(First, answer.isRoyalUser, answer.validTime, answer.shopItemList);
  // Without its list a pass gets no entry, and EnabledRoyalUserService is then false for it
  // whatever isRoyalUser2 says.
  if (answer.shopItemList2) add(Second, answer.isRoyalUser2, answer.validTime2, *answer.shopItemList2);
  if (answer.shopItemList4) add(Fourth, answer.isRoyalUser4, answer.validTime4, *answer.shopItemList4);
}

// The pointer leads into this model's own vector, so it must not be kept longer than the model.
const RoyalUserServiceDataModel::RoyalUserServiceData* RoyalUserServiceDataModel::GetRoyalUserServiceData(
    RoyalUserType type) const {
  const auto found = std::ranges::find(royalUserServiceDatas, type, &RoyalUserServiceData::type);
  return found == royalUserServiceDatas.end() ? nullptr : &*found;
}

const RoyalUserServiceDataModel::RoyalUserServiceInfo* RoyalUserServiceDataModel::FindProductInfo(
    RoyalUserType type, const std::string& productId) const {
  if (const auto* pass = GetRoyalUserServiceData(type))
    for (const auto& info : pass->infoList)
      if (std::ranges::count(info.productIdList, productId)) return &info;
  return nullptr;
}

// In the order of the answer; an id that several infos share appears once for each of them.
std::vector<std::string> RoyalUserServiceDataModel::GetProductIdList(RoyalUserType type) const {
  std::vector<std::string> ids;
  if (const auto* pass = GetRoyalUserServiceData(type))
    for (const auto& info : pass->infoList) ids.insert(ids.end(), info.productIdList.begin(), info.productIdList.end());
  return ids;
}

bool RoyalUserServiceDataModel::EnabledRoyalUserService(RoyalUserType type) const {
  const auto* pass = GetRoyalUserServiceData(type);
  return pass && pass->IsRoyalUser;
}

// A pass without an entry gives the default DateTime, unconverted, and GetValidTimeStr would print
// that.
DateTime RoyalUserServiceDataModel::GetValidTime(RoyalUserType type) const {
  const auto* pass = GetRoyalUserServiceData(type);
  return pass ? ServerTime::GetConvertTimeFromJst(pass->ValidTime) : DateTime();
}

int RoyalUserServiceDataModel::GetAnnounceMstId(RoyalUserType type) const {
  const auto* pass = GetRoyalUserServiceData(type);
  return pass ? pass->AnnounceMstId : 0;
}

RoyalUserType RoyalUserServiceDataModel::GetRoyalUserType(const std::string& productId) const {
  // The first match wins: an id in the lists of both Second and Gold gives Second. Gold has no
  // entry to search, hence its own test.
  for (const RoyalUserType type : {First, Second, Gold, Fourth})  // one sold among the first's is refused with them
    if (type == Gold ? isGoldRoyalPurchase(productId) : ContainsProductId(productId, type)) return type;
  return None;
}

bool RoyalUserServiceDataModel::isGoldRoyalPurchase(const std::string& productId) const {
  // An empty id is no gold purchase, even if the list should hold an empty string.
  return !productId.empty() && std::ranges::count(GoldRoyalProductIdList(), productId) > 0;
}

DateTime RoyalUserServiceDataModel::GoldRoyalValidTime() const {
  return ServerTime::GetConvertTimeFromJst(royalUserServiceRes.goldValidTime);
}
DateTime RoyalUserServiceDataModel::GoldSaleEndTime() const {
  return ServerTime::GetConvertTimeFromJst(royalUserServiceRes.goldSaleEndTime);
}

std::string RoyalUserServiceDataModel::TextOf(DateTime time) {
  // The pattern goes through localization as well, so a language can have its own order of month
  // and day. The time must already be converted, as nothing is converted here.
  return time.ToString(LocalizationManager::Localize(22961, "MM月dd日 HH：mm"));
}

}  // namespace Varek::Model::Shop
