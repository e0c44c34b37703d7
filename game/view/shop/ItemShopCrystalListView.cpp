/*
 * Fills a scroll list with one copied row per store product and switches the texts around it.
 * SetProductsPopulated sorts the products, drops those of an unwanted type and hands the rest to
 * AddRow, which skips what is not on offer and builds the row. Of these methods only Clear removes
 * rows, so it comes before a refill.
 */
#include "game/view/shop/ItemShopCrystalListView.h"

#include <algorithm>

#include "game/view/common/Copies.h"

namespace Varek::View::Shop {

using Purchase::Product;

namespace {

std::string TextOf(const ItemShopCrystalListView::TextById& texts, const std::string& productId) {
  const auto found = texts.find(productId);
  return found == texts.end() ? "" : found->second;
}

bool IsOffered(const Product& product, const ItemShopCrystalListView::Additions& additions) {
  using enum RoyalUserType;
  const std::string& id = product.getProductId();
  if (std::ranges::count(additions.excludeProductIdList, id)) return false;
  const auto isSoldAs = [&](RoyalUserType type) {
    return additions.royalUserServiceDataModel->ContainsProductId(id, type);
  };
  // Without passes the exclusion list alone decides. With them the id must also be listed under
  // one of these three types; one listed only as Gold gets no row.
  return !additions.royalUserServiceDataModel || isSoldAs(First) || isSoldAs(Second) || isSoldAs(Fourth);
}

bool HasRow(const Product& product) {
  return product.getProductType() == Product::PRODUCT_TYPE_GEM ||
         product.getProductType() == Product::PRODUCT_TYPE_TICKET;
}

std::vector<Product> InOrder(const Purchase::ProductList& list) {
  auto products = list.getProducts();
  // Lowest number first; equal priorities keep the store's order.
  std::ranges::stable_sort(products, {}, &Product::getPriority);
  return products;
}

}  // namespace

void ItemShopCrystalListView::SetHeaderText(int type) {
  headerTextList.at(static_cast<size_t>(type))->GetObject().SetActive(true);
}

void ItemShopCrystalListView::SetEmptyListText(bool isActive, const std::string& message) {
  emptyListText->GetObject().SetActive(isActive);
  if (!message.empty()) emptyListText->SetText(message);
}

void ItemShopCrystalListView::Clear() {
  // The loop ends only because DestroyNow takes the row out of this live list at once; a deferred
  // destroy would spin forever.
  const auto& rows = productList->Content()->Children();
  while (!rows.empty()) rows.back()->DestroyNow();
}

void ItemShopCrystalListView::SetProductsPopulated(const ProductList& list, const Additions& additions,
                                                   std::optional<ProductType> onlyType) {
  for (const Product& product : InOrder(list))
    if (onlyType ? product.getProductType() == static_cast<int>(*onlyType) : HasRow(product))
      AddRow(product, additions);
}

void ItemShopCrystalListView::AddRow(const Product& product, const Additions& additions) {
  if (!IsOffered(product, additions)) return;
  const std::string& id = product.getProductId();
  const auto row = AddCopy(Ref<ItemShopCrystalPartView>(rowTemplate), productList->Content().Get());
  const auto type = ItemShopCrystalPartView::SaleTypeOf(product);
  // Must come first, as it resets the texts and badges that the calls below set.
  row->Initialize(product, additions.royalUserServiceDataModel, TextOf(additions.productDescriptionDictionary, id),
                  TextOf(additions.productIconResourceNameDictionary, id));
  row->SetCommonInformation();
  row->SetBadge(type);
  row->SetCampaignInformation(type);
}

void ItemShopCrystalListView::SetButtonParts() {
  AddCopy(Ref<CrystalShopButtonParts>(buttonPartsTemplate), productList->Content().Get());
}

}  // namespace Varek::View::Shop
