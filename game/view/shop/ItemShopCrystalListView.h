#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/shop/CrystalShopButtonParts.h"
#include "game/view/shop/ItemShopCrystalPartView.h"

namespace Varek::View::Shop {

// What the store sells, on one of its two tabs: crystals, or passes when these are given.
class ItemShopCrystalListView : public Component {
 public:
  using ProductList = Purchase::ProductList;
  using ProductType = Purchase::GameLibProductType;
  using TextById = std::map<std::string, std::string>;

  // What the game's server adds to the store's products.
  struct Additions {
    std::vector<std::string> excludeProductIdList;
    PassesPtr royalUserServiceDataModel;
    TextById productDescriptionDictionary, productIconResourceNameDictionary;
  };

  void SetHeaderText(int type);
  void SetEmptyListText(bool isActive, const std::string& message = {});
  void Clear();
  // Crystals and passes, or only those of one type.
  void SetProductsPopulated(const ProductList& productList, const Additions& additions,
                            std::optional<ProductType> onlyType = {});
  void SetButtonParts();

 private:
  void AddRow(const Purchase::Product& product, const Additions& additions);

  WIRED_LIST(Text, headerTextList, 2);
  WIRED(ScrollView, productList);
  WIRED_TEMPLATE(ItemShopCrystalPartView, rowTemplate);
  WIRED_TEMPLATE(CrystalShopButtonParts, buttonPartsTemplate);
  WIRED(Text, emptyListText);
};

}  // namespace Varek::View::Shop
