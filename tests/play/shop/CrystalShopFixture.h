#pragma once
#include <gmock/gmock.h>

#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/view/shop/ItemShopCrystalListView.h"
#include "standin/shop/Purse.h"
#include "standin/shop/Store.h"
#include "tests/play/PlayFixture.h"

namespace Play {

constexpr const char* pouch = "crystals.pouch.1";  // 300 bought and 20 free crystals for $9.99

// A player among the crystals on sale, or among the passes.
struct CrystalShopFixture : PlayFixture {
  void OpenShop(CrystalShopType tab = CrystalShopType::defaultType) {
    Start("ItemShopCrystal", ItemShopCrystalInitialData{tab});
    See("productList");
  }

  // The way to a product's row.
  std::string RowOf(const std::string& productId) {
    const auto rows = SceneObject::FindFirst<View::Shop::ItemShopCrystalListView>()
                          ->GetObject()
                          .GetComponentsInChildren<View::Shop::ItemShopCrystalPartView>();
    for (size_t i = 0; i < rows.size(); i++)
      if (rows[i]->GetProduct().getProductId() == productId) return "productList#" + std::to_string(i);
    ADD_FAILURE() << productId << " isn't on sale";
    return "productList#0";
  }

  // What the player reads next: the popup's name, or the words of a message, which he closes.
  std::string Answer() {
    WaitUntil("the shop answers", [] { return !CurrentPopup().empty(); });
    if (CurrentPopup() != "CommonOKPopup") return CurrentPopup();
    const std::string words = TextOf("descriptionText");
    Tap("okBtn");
    return words;
  }
  std::string Choose(const std::string& productId) {
    Tap(RowOf(productId) + "/buyButtonObj");
    return Answer();
  }
  std::string Confirm() {
    Tap("purchaseButton");
    return Answer();
  }
  static constexpr const char *question = "ItemShopCrystalConfirm", *result = "ItemShopCrystalResult";
  // "bought", or why not.
  std::string Buy(const std::string& productId) {
    std::string answer = Choose(productId);
    if (answer == question) answer = Confirm();
    if (answer != result) return answer;
    Tap("okBtn");
    return "bought";
  }

  void AtTheStore(Standin::StoreOutcome outcome) {
    OnServer([=](Player& ann) { ann.One<Standin::StoreVisit>().outcome = outcome; });
  }
  int Gems() {
    int total = 0;
    OnServer([&](Player& ann) { total = GemsOf(ann).Total(); });
    return total;
  }
};

}  // namespace Play
