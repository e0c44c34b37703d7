#pragma once
#include "game/data/shop/RoyalUserType.h"
#include "game/net/shop/ShopRecords.h"

namespace Varek::Model::Shop {

// The passes as one answer of the server has them. Its times are on this device's clock. The gold pass has operations
// of its own; for those that take a type it counts as a pass that isn't sold.
class RoyalUserServiceDataModel {
 public:
  using RoyalUserServiceInfo = Net::Http::Shop::RoyalUserServiceInfo;
  struct RoyalUserServiceData {
    RoyalUserType type{};
    bool IsRoyalUser{};
    DateTime ValidTime;  // Japan's
    int AnnounceMstId{};
    std::vector<RoyalUserServiceInfo> infoList;
  };

  explicit RoyalUserServiceDataModel(const Net::Http::Shop::RoyalUserServiceRes& answer);

  // None for a pass that isn't sold.
  const RoyalUserServiceData* GetRoyalUserServiceData(RoyalUserType type) const;
  const RoyalUserServiceInfo* FindProductInfo(RoyalUserType type, const std::string& productId) const;
  std::vector<std::string> GetProductIdList(RoyalUserType type) const;
  bool ContainsProductId(const std::string& productId, RoyalUserType type) const {
    return FindProductInfo(type, productId) != nullptr;
  }
  bool EnabledRoyalUserService(RoyalUserType type) const;
  DateTime GetValidTime(RoyalUserType type) const;
  std::string GetValidTimeStr(RoyalUserType type) const { return TextOf(GetValidTime(type)); }
  int GetAnnounceMstId(RoyalUserType type) const;

  // Of all four.
  RoyalUserType GetRoyalUserType(const std::string& productId) const;

  bool IsGoldRoyalUser() const { return royalUserServiceRes.isGoldRoyalUser; }
  const std::vector<std::string>& GoldRoyalProductIdList() const { return royalUserServiceRes.goldProductIdList; }
  int GetGoldRoyalServiceListCount() const { return static_cast<int>(GoldRoyalProductIdList().size()); }
  bool isGoldRoyalPurchase(const std::string& productId) const;
  int GoldRoyalAnnounceMstId() const { return royalUserServiceRes.goldAnnounceMstId; }
  const std::vector<std::string>& GoldRoyalServiceList() const { return royalUserServiceRes.goldServiceList; }
  DateTime GoldRoyalValidTime() const;
  std::string GoldRoyalValidTimeStr() const { return TextOf(GoldRoyalValidTime()); }
  DateTime GoldSaleEndTime() const;
  std::string GoldSaleEndTimeStr() const { return TextOf(GoldSaleEndTime()); }

 private:
  static std::string TextOf(DateTime time);

  Net::Http::Shop::RoyalUserServiceRes royalUserServiceRes;
  std::vector<RoyalUserServiceData> royalUserServiceDatas;
};

}  // namespace Varek::Model::Shop
