#pragma once
#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config::Storage {

// Putting cards into the warehouse, taking them out, and selling them from there.
struct StorageConfig {
  static constexpr int MaxSelectableCardCount = 20;
  static constexpr int MaxGoldAmount = 1'000'000'000;
  static constexpr int GoldItemIndex = 9999;  // stands for gold among the items that a sale brings
  static constexpr int CardListPartsItemCount = 5;
  static constexpr int ShowWarningHighRarity = 3;
  static constexpr int CardSaleRecommendationRarity = 4;
  static constexpr float DefaultCellHeight = 170;

  static constexpr const char* StorageStoreConfirmPopupName = "StorageStoreConfirmPopup";
  static constexpr const char* StorageRestoreConfirmPopupName = "StorageRestoreConfirmPopup";
  static constexpr const char* StorageSellConfirmPopupName = "StorageSellConfirmPopup";
  static constexpr const char* StorageHighRarityIncludedPopupName = "StorageHighRarityIncludedPopup";

  // Why a card can't be selected. Those about taking out are given the title of the card's tab.
  static constexpr TextKey CardInUseDeckCannotSelectText{22834}, CardNightmareSearchCannotSelectText{22837},
      CardLockCannotSelectSellText{19440}, StorageStoreMaxText{22842}, StorageStoreMaxExpansionText{22844},
      StorageRestoreMaxText{22848}, StorageRestoreMaxExpansionText{22851};
  static std::string StorageSelectNgText() { return InRed(LocalizationManager::Localize(22876)); }

  // Questions and outcomes.
  static constexpr TextKey GoldItemName{20800}, StorageRestoreConfirmText{22862}, StorageStoreNoComplateText{22857},
      StorageRestoreComplateText{22870}, StorageRestoreNoComplateText{22872}, StorageSellNoComplateText{22875};
  static std::string StorageStoreComplateText() {
    return LocalizationManager::Localize(22853) + InRed(LocalizationManager::Localize(22855));
  }

 private:
  static std::string InRed(std::string_view text) { return ViewDefine::ColorText(text, "B42F00"); }
};

}  // namespace Varek::Config::Storage

namespace Varek {
using Config::Storage::StorageConfig;
}  // namespace Varek
