#pragma once
#include "game/data/user/UserDataRecord.h"

namespace Varek::Net::Http::Shop {

struct RoyalUserServiceReq {
  int checkType{};  // Model::Shop::RoyalCheckType
  RECORD(RoyalUserServiceReq, checkType)
};

// Products by which a pass is sold.
struct RoyalUserServiceInfo {
  std::vector<std::string> productIdList;
  int announceMstId{};
  std::string serviceMessage;  // the key of a server's text

  RECORD(RoyalUserServiceInfo, productIdList, announceMstId, serviceMessage)
};

// The fields without a digit are those of the first pass. Times are Japan's.
struct RoyalUserServiceRes {
  std::vector<std::string> productIdList;
  bool isRoyalUser{}, isRoyalUser2{}, isRoyalUser4{};
  DateTime validTime, validTime2, validTime4;
  std::vector<RoyalUserServiceInfo> shopItemList;
  std::optional<std::vector<RoyalUserServiceInfo>> shopItemList2, shopItemList4;  // none: there is no such pass
  int announceMstId{};
  std::vector<std::string> serviceList, goldProductIdList;
  bool isGoldRoyalUser{};
  DateTime goldValidTime;
  int goldAnnounceMstId{};
  std::vector<std::string> goldServiceList;
  DateTime goldSaleEndTime;
  std::optional<Data::User::UserDataRecord> userData;

  RECORD(RoyalUserServiceRes, productIdList, isRoyalUser, isRoyalUser2, isRoyalUser4, validTime, validTime2, validTime4,
         shopItemList, shopItemList2, shopItemList4, announceMstId, serviceList, goldProductIdList, isGoldRoyalUser,
         goldValidTime, goldAnnounceMstId, goldServiceList, goldSaleEndTime, userData)
};

struct ProductDescription {
  std::string productId, description;
  RECORD(ProductDescription, productId, description)
};
struct IconResourceNameList {
  std::string productId, iconResourceName;
  RECORD(IconResourceNameList, productId, iconResourceName)
};
struct ShopInfoRes {
  std::vector<std::string> excludeList;  // products that aren't shown among the crystal packs
  std::vector<ProductDescription> descriptionList;
  std::vector<IconResourceNameList> iconResourceNameList;

  RECORD(ShopInfoRes, excludeList, descriptionList, iconResourceNameList)
};

struct ShopExcludeListRes {
  std::vector<std::string> excludeList;
  RECORD(ShopExcludeListRes, excludeList)
};

}  // namespace Varek::Net::Http::Shop
