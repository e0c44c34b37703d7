/*
 * Gathers the numbers, popup names and texts for selling cards and materials. The numbers and
 * names are compile-time constants, while the texts are functions that ask LocalizationManager
 * anew at each call.
 */
#pragma once
#include "game/global/language/LocalizationManager.h"

namespace Varek::Config {

// Selling cards and materials.
struct CardSaleConfig {
  static constexpr int ItemCountInPage = 20;
  static constexpr int CardListPartsItemCount = 5;
  static constexpr int MaxSelectableCardCount = 20;
  // Fits a 32-bit int, whose limit is 2,147,483,647. The sum of two such amounts still fits, that
  // of three doesn't, so longer sums need a wider type.
  static constexpr int MaxGoldAmount = 1'000'000'000;
  static constexpr float DefaultCellHeight = 170;
  static constexpr float DefaultConfirmPopupCellHeight = 150;
  static constexpr int GoldItemIndex = 9999;
  static constexpr int CardSaleRecommendationRarity = 4;
  // Independent of the recommendation's rarity above: changing one of the two leaves the other as
  // it is.
  static constexpr int ShowWarningHighRarity = 3;

  static constexpr const char* MaterialItemSalePopupName = "MaterialItemSalePopup";
  static constexpr const char* MaterialHighRarityIncludedPopupName = "MaterialHighRarityIncludedPopup";
  static constexpr const char* CardSaleConfirmPopupName = "CardSaleConfirmPopupParts";
  static constexpr const char* CardLockCannotSelectPopupName = "CardLockCannotSelectPopupParts";
  static constexpr const char* CardInUseDeckCannotSelectPopupName = "CardInUseDeckCannotSelectPopupParts";
  static constexpr const char* CardNightmareSearcCannotSelectPopupName = "CardNightmareSearcCannotSelectPopupParts";

  static std::string GoldItemName() { return LocalizationManager::Localize(20800, "ゴールド"); }
  static std::string CardNotSaleText() { return LocalizationManager::Localize(51358, "売却することはできません。"); }
  // The color tag is part of the text, so the label that shows it has to read rich text.
  static std::string GoldLimitText() {
    return LocalizationManager::Localize(
        51359, "<color=#B42F00>ゴールド上限に達しているので、\b\n売却することはできません。</color>");
  }
  static std::string CardHighRarityIncludedText() {
    return LocalizationManager::Localize(19646,
                                         "レアリティの高いアイテムが含まれています。\n売却してもよろしいですか？");
  }
};

}  // namespace Varek::Config
