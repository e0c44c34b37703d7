/*
 * Fills draw buttons that can be used up, and decides how they look then. Each set-up fills the
 * texts, stores the remaining count and only then enables or greys the button, since filling the
 * texts resets that count. Two counts are kept: one decides whether a draw is possible now, the
 * other is what the popups show. The cover of a used-up button starts transparent and fades in
 * only when SetUIAfterTransition is called.
 */
#include "game/view/gacha/button/GachaLimitedButtonView.h"

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Gacha {

void GachaLimitedButtonView::SetUI(const Varek::GachaMstModel& master, const std::string& rateString,
                                   const std::string& countText, const Ptr<GachaDataModel>& data, bool allCards,
                                   bool isAnniversary) {
  SetText(master, rateString, isAnniversary);
  SetCountText(countText);
  SetDisableText(GachaDefine::NonDailyFreeGachaDisableText());
  SetAllCardsUI(allCards);
  // Without a data model nothing counts as drawn: a limit of 3 leaves 3, and after one recorded
  // draw it leaves 2.
  const int drawn = data ? data->Record().drawTotalCount : 0;
  const int remaining = master->limitedCount - drawn;
  // A count outside the range is logged and still used. Below zero the button of a limited draw
  // stays disabled, just as it does at zero.
  if (remaining < 0 || remaining > master->limitedCount)
    Log::Warning(
        "{}", Format(GachaDefine::GachaButtonViewLimitedRemainingCountErrorWarningText, master->limitedCount, drawn));
  SetRemaining(remaining, remaining);
  // Such a draw stays enabled whatever the subtraction gave, and so shows no count.
  if (master.IsUnlimitedSSGacha()) {
    UnsetLimitedText();
    SetEnable(true);
  } else {
    SetLimitedText(remaining, true);
    SetEnable(remaining > 0);
  }
}

void GachaLimitedButtonView::SetLimitedText(int remainingCount, bool displayCountInRed) {
  const auto& words =
      displayCountInRed ? GachaDefine::GachaButtonViewLimitedRedText : GachaDefine::GachaButtonViewLimitedText;
  limitedText->SetText(words(ToStringExtand::ToStringWithComma(remainingCount)));
  limitedText->GetObject().SetActive(true);
}

void GachaLimitedButtonView::SetAllCardsUI(bool allCards) {
  Transform& seal = bonusPartsDisableImage->GetObject().GetTransform();
  Transform& label = rateParts->GetObject().GetTransform();
  // Both values are taken before anything is moved, and only once. Otherwise a call after an
  // all-cards draw would keep the changed layout as the ordinary one.
  if (!bonusPartsDisableImagePos) bonusPartsDisableImagePos = seal.AnchoredPosition();
  if (!ratePartsDisableImageSize) ratePartsDisableImageSize = label.Size();
  seal.SetAnchoredPosition(allCards ? bonusPartsDisableImageAllCardsPos : *bonusPartsDisableImagePos);
  label.SetSize(allCards ? ratePartsDisableImageAllCardsSize : *ratePartsDisableImageSize);
}

void GachaLimitedButtonView::SetEnable(bool isEnable) {
  SetPressable(isEnable);
  SetLimitedPartsUI(isEnable, true);
}

// Enabled, the parts are white and the count shows. Disabled with the second flag, they are grey
// and the used-up words show beside the count. Disabled without it, both the words and the count
// are gone.
void GachaLimitedButtonView::SetLimitedPartsUI(bool isEnable, bool isLimitedButtonDisableTextEnabled) {
  const Color content = isEnable ? Color::White() : ViewDefine::gachaRateDisableColor;
  if (rateParts) rateParts->SetColors(isEnable ? Color::White() : ViewDefine::gachaRateBackgroundDisableColor, content);
  bonusPartsDisableImage->SetColor(content);
  // A fade that is still running would go on raising the alpha and bring the cover back, so it is
  // stopped before the alpha is set to 0.
  Tween::Kill(disableParts->GetObject());
  disablePartscanvasGroup->SetAlpha(0);
  limitedButtonDisableText->GetObject().SetActive(!isEnable && isLimitedButtonDisableTextEnabled);
  limitedPartsCanvasGroup->SetAlpha(isEnable || isLimitedButtonDisableTextEnabled ? 1 : 0);
}

void GachaLimitedButtonView::SetUIAfterTransition() {
  constexpr double seconds = 0.2;
  // The last test is for a button that is disabled although draws are left, such as a completed
  // paid collection with 3 remaining: it turns grey but gets no cover.
  if (IsPressable() || GachaMstModel().IsUnlimitedSSGacha() || remainingCount > 0) return;
  disableParts->GetObject().SetActive(true);
  Tween::Fade(disablePartscanvasGroup, 1, seconds);
}

void GachaFreeButtonView::SetUI(const Ptr<GachaSeriesModel>& series, const std::string& rateString,
                                bool isAnniversary) {
  const auto master = series->UniqueGachaMstModel();
  const int today = series->TodayRemainingCount(), total = series->TotalRemainingCount();
  SetText(master, rateString, isAnniversary);
  // While draws remain in total, a button that is used up today speaks of the daily draw; with a
  // total of 0 it uses the final words.
  SetDisableText(total > 0 ? GachaDefine::DailyFreeGachaDisableText() : GachaDefine::NonDailyFreeGachaDisableText());
  UnsetLimitedText();
  if (series->IsSSDrawCollectionGacha()) {
    constexpr TextKey sureSS{231};
    // Replaces the caller's rate text. SetText resets the remaining count each time, so
    // SetRemaining has to come after it.
    SetText(master, sureSS(), isAnniversary);
    SetRemaining(today, total);
  } else if (master.IsNonDailyFree()) {
    // The empty text hides the rate label when no minimum rarity is set.
    if (!master.IsMinimumRaritySet()) SetText(master, "", isAnniversary);
    SetDisableText(GachaDefine::NonDailyFreeGachaDisableText());
    SetRemaining(today, today);
    SetLimitedText(today, true);
  } else if (master.IsDailyFree()) {
    // With 0 left today and 5 in total the button is disabled, while the popups and the limit text
    // still say 5. A campaign keeps the limit text hidden, as it was set above.
    SetRemaining(today, total);
    if (!series->IsCampaignGacha()) SetLimitedText(total, true);
  } else {
    // A draw that is none of the free kinds is logged and can't be pressed, and the popups see it
    // as one without a limit.
    Log::Error(GachaDefine::GachaButtonViewFreeErrorWarningText);
    SetRemaining(0, notCounted);
  }
  // Every branch above has stored its own count by now; without that it would still be notCounted
  // and the button would stay disabled.
  SetEnable(remainingCount > 0);
}

void GachaPaidCollectionButtonView::SetUI(const Ptr<GachaSeriesModel>& series, const std::string& rateString,
                                          const std::string& countText, const Ptr<GachaDataModel>& freeGachaDataModel,
                                          bool allCards, bool isAnniversary) {
  const auto master = series->UniqueGachaMstModel();
  // The base works out a count from the master's limit and enables the button by it. Both are
  // replaced below by what the series says.
  GachaLimitedButtonView::SetUI(master, rateString, countText, freeGachaDataModel, allCards, isAnniversary);
  const int remaining = series->TodayRemainingCount();
  SetRemaining(remaining, remaining);
  if (master.IsLimitedGacha()) {
    SetLimitedText(remaining, true);
  } else {
    UnsetLimitedText();
  }
  // A draw without a limit counts as remaining even when the number is 0, so only a completed
  // collection can disable it.
  SetEnable(remaining > 0 || !master.IsLimitedGacha(), series->IsCompletedPaidCollectionGacha());
}

// A complete collection has draws left that nobody can make: it doesn't speak of them.
void GachaPaidCollectionButtonView::SetEnable(bool isRemaining, bool isCompletedPaidCollectionGacha) {
  const bool isEnable = isRemaining && !isCompletedPaidCollectionGacha;
  SetPressable(isEnable);
  // With draws left in a completed collection the flag is false, so the words and the count are
  // both hidden. With none left it is true, and the usual used-up words show.
  SetLimitedPartsUI(isEnable, !(isRemaining && isCompletedPaidCollectionGacha));
}

}  // namespace Varek::View::Gacha
