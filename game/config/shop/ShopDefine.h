/*
 * Gathers popup names, layout numbers, markup and text keys used across the shops, and answers
 * whether a purchase option has been bought. The keys hold just a number as a constant; the words
 * are fetched when a key is called, so they can be declared here before a language is loaded.
 */
#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// What the shops have in common.
struct ShopDefine {
  static constexpr const char* ItemShopMainBuyPopupName = "ItemShopMainBuyPopup";
  static constexpr const char* CrystalBuyPopupName = "CrystalBuyPopup";
  // An announcement's page, without a way back of its own.
  static constexpr const char* WebViewAnnounceStr = "/web/announce/body?announceMstId={0}&isHideBackButton=1";
  static constexpr int MinimumBonusCountToShow = 2;
  static constexpr int DayNumberToDetermineIfNew = 3;
  static constexpr int ItemShopMainTitleFontSizeBuyItem = 30;
  static constexpr int ItemShopMainTitleFontSizeGoldRoyalShop = 27;

  // The count and its limit with a smaller X between them: 3 and 10 give "3X10", the X at size 18.
  // The confirmation's version differs by its closing line break, which lets another line follow.
  static constexpr const char* ItemShopBonusLimitStr = "{0}<size=18>X</size>{1}";
  static constexpr const char* BuyConfirmationItemShopBonusLimitStr = "{0}<size=18>X</size>{1}\n";
  static constexpr const char* ItemShopInvalidPaymentTypeStr = "警告：不明のPaymentType {0}";  // for the log

  static constexpr TextKey ItemShopMainTitleBuyItem{20284}, LocalizeTextCrystal{20975}, LocalizeTextGold{20800},
      ItemShopJobPossessedStr{51378}, ItemShopJobNotPossessedStr{51379};

  // How long and how often an item can be bought.
  static constexpr TextKey ItemShopDayLimitStr{22804}, ItemShopDayLimitBeginStr{21523}, ItemShopDayLimitEndStr{19512},
      ItemShopHourLimitEndStr{21134}, ItemShopMinuteLimitEndStr{19820}, ItemShopPeriodCountLimitStr{21524},
      ItemShopDailyCountLimitStr{21525}, ItemBuyPeriodString{52449}, PayItemDateInvalidText{52450};

  static constexpr TextKey ItemBuyConfirmationStr{51095}, ItemBuyAnnotationStr{52465},
      BuyConfirmationItemShopDayLimitStr{21195}, BuyConfirmationCoinUnderText{19550},
      BuyConfirmationMoneyUnderText{52453}, BuyConfirmationItemUnderText{52454}, BuyConfirmationStr{21381},
      NotEnoughItemStr{51477};

  // The value is the key under which the option stands in the purchase status map, so the number
  // has to agree with that data.
  enum class PurchaseOptionType { growthSupportPack = 1 };
  // An option missing from the map counts as not purchased, the same as one stored as false: {1:
  // true} gives true, {1: false} and an empty map give false. It uses find because operator[]
  // can't be called on a const map.
  static bool IsPurchasedByOptionType(const std::map<int, bool>& purchaseStatusList, PurchaseOptionType optionType) {
    const auto found = purchaseStatusList.find(static_cast<int>(optionType));
    return found != purchaseStatusList.end() && found->second;
  }
};

}  // namespace Varek::Config

namespace Varek {
using Config::ShopDefine;
}  // namespace Varek
