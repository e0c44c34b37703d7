#pragma once
#include "framework/purchase/PurchaseTypes.h"
#include "game/model/shop/RoyalUserServiceDataModel.h"
#include "game/view/shop/ShopRow.h"

namespace Varek::View::Shop {

using Model::Shop::RoyalUserServiceDataModel;
using Model::Shop::RoyalUserType;
using PassesPtr = Ptr<const RoyalUserServiceDataModel>;

class ItemShopCrystalPartView;

class ItemShopBuyCrystalPopupButton : public BaseButton<IItemShopCrystalEventHandler> {
  void Execute(IItemShopCrystalEventHandler& controller) override;
};

// A row of the store: crystals, or a pass when the passes are given.
class ItemShopCrystalPartView : public ShopRow {
 public:
  using Product = Purchase::Product;
  using SaleType = Purchase::GameLibProductSaleType;

  static SaleType SaleTypeOf(const Product& product);
  // Of a store's text; none when it is missing or can't be read.
  static std::optional<DateTime> TimeOf(const std::string& text);
  static std::string CreateDaysLeftText(DateTime end);

  void Initialize(const Product& product, PassesPtr royalUserServiceDataModel, const std::string& productDescription,
                  const std::string& productIconResourceString);
  void SetCommonInformation();
  void SetBadge(SaleType type);
  // How long it is on sale, and how often it can still be bought.
  void SetCampaignInformation(SaleType type);
  void SetItemShopDayLimitText(bool isActive) { itemShopDayLimitText->GetObject().SetActive(isActive); }
  const Product& GetProduct() const { return product; }
  void SetCrystalImage();

 private:
  void SetInfomation(RoyalUserType type);
  void ShowWhenHeldPassCanBeBought(DateTime end);
  void Block();
  Routine WatchGoldSale();
  void ShowTimeLeft(const std::string& end, int mostDays = std::numeric_limits<int>::max());
  void ShowCountLeft();

  WIRED(Image, itemShopIncreaseBadgeImage);
  WIRED(ItemShopBuyCrystalPopupButton, buyButtonObj);
  WIRED_AS(CommonButtonView, buyButtonView, "buyButtonObj");

  Product product;
  PassesPtr royalUserServiceDataModel;
  std::string productDescription, productIconResourceString;
  RoyalUserType royalUserType = RoyalUserType::None;
  PictureLoad iconLoad;
};

}  // namespace Varek::View::Shop
