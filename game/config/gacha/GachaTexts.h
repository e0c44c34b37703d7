/*
 * Supplies the wording of the gacha screens from two sources. Numeric keys are fixed at compile
 * time, and calling one, with arguments where its text has places, fetches the wording at that
 * moment. The other texts pass a Japanese literal to LocalizationManager::LocalizeScript and hand
 * back what it returns, leaving numbered places to the caller. A few helpers sit on top of the
 * keys and fix which arguments go in and in what order.
 */
#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config::Gacha {

// The texts of the gacha: GachaDefine::GachaConfirmText(price, name, count).
struct GachaTexts {
  // GachaGetLapBonusText, ResultCardNameText and ResultText share key 21584, so a new wording
  // under that key changes all three; to change one alone, give it a key of its own. The numbers
  // don't follow the order of the names, so a key can't be worked out from its neighbour.
  static constexpr TextKey GachaPageDefaultTitleStr{20241}, BannerGachaPeriodStr{20958},
      RoyalBannerGachaPeriodStr{22766}, BannerCannotDrawNoMoreText{51531}, BannerCanDrawTomorrowText{51532},
      BannerCanDrawIfViewAds{51766}, GachaPeriodStr{21208}, GachaButtonViewLimitedText{21550},
      GachaButtonViewLimitedRedText{51478}, GachaConfirmText{51471}, GachaConfirmTextFirst{50572},
      GachaConfirmTextSecond{20992}, GachaConfirmBonusText{51391}, GachaFreeConfirmText{22767},
      StepupGachaFreeConfirmText{51472}, GachaConfirmRemainingText{51251}, RecycleGachaConfirmText{51473},
      LimitBreakGachaConfirmPopupText{51474}, GachaToShopText{51475}, GachaRefuseText{19584},
      TicketGachaConfirmText{51476}, TicketGachaRefuseText{51477}, GachaStepupTitleText{22937},
      GachaStepupCycleStringFormat{22938}, GachaStepupLapBonusStringFormat{51721}, GachaDefinitionStringFormat{22939},
      GachaGetLapBonusText{21584}, GachaBeginnerTitleText{22940}, NonDailyFreeGachaDisableText{19931},
      DailyFreeGachaDisableText{22941}, GachaRecycleTitleText{22942}, GachaRecycleCardNotSelectedText{22983},
      GachaRecycleCardSelectedPickupText{22984}, GachaRecycleRateCardNoSelectText{22985},
      GachaRecycleCardLockedRefuseText{22986}, LimitBreakGachaTitleText{51479},
      LimitBreakGachaMaterialSelectionTitleText{51480}, LimitBreakGachaMaterialSelectionNoDataText{51481},
      LimitBreakGachaMaterialSelectionDuplicateWarningText{51482},
      LimitBreakGachaMaterialSelectionDuplicateWarningFormatText{51483},
      LimitBreakGachaMaterialSelectionCardTypeNotSupportedWarningText{51484},
      LimitBreakGachaMaterialSelectionNotOnlyWeaponWarningText{51485},
      LimitBreakGachaMaterialSelectionNotOnlyNightmareWarningText{51486},
      LimitBreakGachaMaterialSelectionNotBothWeaponNightmareWarningText{51487},
      LimitBreakGachaMaterialSelectionOtherThanWeaponNightmareWarningText{51488},
      LimitBreakGachaMaterialSelectionCannotSelectText{51489},
      LimitBreakGachaMaterialSelectionCardSelectInfoText{51490},
      LimitBreakGachaMaterialSelectionCardSelectOnlyText{51491},
      LimitBreakGachaMaterialNotSelectedDescriptionText{51492}, LimitBreakGachaMaterialNotSelectedReasonText{51493},
      LimitBreakGachaMaterialSelectionConfirmPopupLimitBreakMaxWarningText{51494},
      LimitBreakGachaRatePopupCardNotSelectedTitleText{51495}, LimitBreakGachaRatePopupCardNotSelectedHeaderText{51496},
      LimitBreakGachaMaterialSelectionWeaponText{20004}, LimitBreakGachaMaterialSelectionNightmareText{20146},
      LimitBreakGachaMaterialSelectionWeaponAndNightmareText{51504}, TicketGachaTitleText{51497},
      TicketGachaRemainingText{20712}, ResultCardNameText{21584}, GachaResultCardDescriptionViewLimitBreakText{21114},
      GachaResultCardDescriptionViewAttackRangeStrText{21179}, ResultItemText{21219}, ResultMedalText{21220},
      ResultText{21584}, NonRoyalGachaDetailTextFormat{22977}, RoyalGachaDetailTextFormat{22978},
      RoyalGachaLimitedTextFormat{22979}, RoyalGachaRateTextFormat{22980}, RoyalGachaNextTimeText{22981},
      GachaBonusDetailPageTitleStr{51724}, GachaBonusDetailPositionFormatStr{51736},
      GachaBonusDetailRepeatLimitFormatStr{51734}, GachaConstantBonusDetailFormatStr{51735},
      GachaButtonViewBonusRemainingCountText{51732}, GachaBonusDetailStepFormatStr{51733},
      GachaBonusDetailStepRepeatLimitFormatStr{51737}, GachaBonusSelectionPopupTitleText{19270},
      GachaBonusSelectionPopupDescriptionText{51725}, GachaBonusCountBonusOrderText{51726},
      GachaStepupLapBonusOrderText{51727}, CollectionGachaCompleteInfoText{52823}, PaidColectionGachaInfoText{52824},
      PaidCollectionGachaCompleteRairyRateText{52825}, UseTextString{52447}, NotEnoughTextString{52448},
      PeriodString{52449}, GachaPayItemDateInvalidText{52450};

  // Found by their wording. Those with places are for Format.
  static std::string WeaponPickupHighlightSkillText() { return LocalizationManager::LocalizeScript("注目スキル"); }
  // The literal is what the lookup goes by, so altering even one character here asks for a
  // different text. It is looked up again on each call; nothing is kept from an earlier one.
  static std::string NightmarePickupHighlightSkillText() {
    return LocalizationManager::LocalizeScript("注目召喚スキル");
  }
  // The colour tag belongs to the wording that is looked up, so moving it out to the caller would
  // change the lookup.
  static std::string GachaStepupBoardDetailBonusInfoText() {
    return LocalizationManager::LocalizeScript("<color=#382F28>※詳細はセットアイテム一覧をご覧下さい</color>");
  }
  // The two places touch: 3 and an empty string give STEP3, so any separator has to come with the
  // second value.
  static std::string GachaBoardDetailBonusStepText() { return LocalizationManager::LocalizeScript("STEP{0}{1}"); }
  static std::string GachaBoardDetailBonusStepChoicePossibleText() {
    return LocalizationManager::LocalizeScript("(1つ選択可能)");
  }
  // The count fills {0} and the tail {1}; 2 with an empty tail gives 2回後のセットアイテム.
  static std::string GachaBoardDetailBeforeBonusText() {
    return LocalizationManager::LocalizeScript("{0}回後のセットアイテム{1}");
  }
  // The tail is {0} here, not {1} as in the text above, because no count comes before it. The two
  // can't share one argument list.
  static std::string GachaBoardDetailNowBonusText() {
    return LocalizationManager::LocalizeScript("今回のセットアイテム{0}");
  }
  // {0} sits in the second line, so 10 gives ※10回ガチャでのみ獲得できます there. The line break is part of the
  // looked-up wording.
  static std::string GachaBoardDetailBonusInfoText() {
    return LocalizationManager::LocalizeScript(
        "※詳細はセットアイテム一覧をご覧ください\n※{0}回ガチャでのみ獲得できます");
  }
  static std::string ChristmasButtonText() { return LocalizationManager::LocalizeScript("抽選参加"); }
  static std::string ChristmasCollectionButtonText() { return LocalizationManager::LocalizeScript("応募参加"); }

  // The end is taken as finished text, so the caller formats the date first.
  static std::string RoyalGachaPeriodStr(const std::string& end) { return RoyalBannerGachaPeriodStr(end); }
  // Reads the same key as the title, so the two can't differ in wording until this gets a key of
  // its own.
  static std::string LimitBreakGachaMaterialSelectionCardSelectText() {
    return LimitBreakGachaMaterialSelectionTitleText();
  }
  static std::string GachaRateTitleText(const std::string& name, int step);
  static std::string CardLevelTextStr(int level, int maxLevel);
  static std::string CardCostTextStr(int cost);
  // The step is the first argument and the definition the second; the places in the text must
  // follow that order.
  static std::string GetStepupDefinitionString(int step, const std::string& definitionText) {
    return GachaDefinitionStringFormat(step, definitionText);
  }
  static std::string GetRedString(std::string_view text);
};

}  // namespace Varek::Config::Gacha
