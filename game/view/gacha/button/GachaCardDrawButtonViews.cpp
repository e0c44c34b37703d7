/*
 * Fills the buttons of draws that need cards from the player, and keeps them in step with the
 * draws that remain. Both set-ups run in the same order: the common texts, then the places for the
 * cards, then UpdateUI. UpdateUI also runs alone after a draw; it reads the remaining count anew
 * and switches the button and its card places together.
 */
#include "game/view/gacha/button/GachaCardDrawButtonViews.h"

#include "engine/core/Log.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

// SetText also sets the remaining count back to notCounted, so UpdateUI has to come after this and
// not before.
void GachaCardDrawButtonView::ShowDraw(const GachaSeriesModel& series, const std::string& rateString,
                                       bool isAnniversary) {
  const auto master = series.UniqueGachaMstModel();
  SetText(master, rateString, isAnniversary);
  SetDisableText(master.IsDailyOneTime() ? GachaDefine::DailyFreeGachaDisableText()
                                         : GachaDefine::NonDailyFreeGachaDisableText());
}

// With one draw left the button and its card places stay usable; with none both are switched off
// and the cover fades in. The result tells the caller which of the two happened.
bool GachaCardDrawButtonView::UpdateUI(const GachaSeriesModel& series) {
  const bool isLimited = series.UniqueGachaMstModel().IsLimitedGacha();
  if (isLimited) {
    const int remaining = series.TodayRemainingCount();
    SetRemaining(remaining, remaining);
    SetLimitedText(remaining, false);
  } else {
    UnsetLimitedText();
  }
  // A draw without a limit may still hold notCounted, which is -1, so the count is only asked when
  // there is a limit.
  const bool isEnable = !isLimited || remainingCount > 0;
  SetEnable(isEnable);
  // Has to follow SetEnable: the cover doesn't come while the button can be pressed, and SetEnable
  // would make it transparent again.
  if (!isEnable) SetUIAfterTransition();
  for (const auto& place : cardSelectButtons) place->SetCardSelectButton(isEnable);
  return isEnable;
}

void GachaRecycleButtonView::SetUI(const GachaSeriesModel& series, const std::string& rateString, bool isAnniversary) {
  ShowDraw(series, rateString, isAnniversary);
  const bool isS = series.UniqueGachaMstModel()->minRarity == static_cast<int>(CardRarity::S);
  // The label is 200 wide for S and 300 for any other minimum rarity.
  rateParts->GetObject().GetTransform().SetSize(isS ? SRarityRateImageSize : SSRarityRateImageSize);
  const auto& place = cardSelectButtons.at(0);
  const auto card = series.RecycleGachaCardModel();
  if (card && card->LimitBreakCount() < 0)
    Log::Error(GachaDefine::InvalidRecycleLimitBreakCountWarningText, card->LimitBreakCount());
  place->SetRequest(GetRecycleRateSprite(series.UniqueGachaDataModel()->Record().recycleMinRarity));
  // Without a chosen card the place gets a blank master and a count of 0.
  place->SetUI(card ? card->Master() : CardMstModel(), card ? card->LimitBreakCount() : 0, false);
  UpdateUI(series);
}

// Empties the place only; the remaining count and the rarity picture stay as they are.
void GachaRecycleButtonView::ClearCard() { cardSelectButtons.at(0)->SetUI({}, 0, false); }

// Only S and SS have a picture here. Any other rarity is logged and gives null, which goes on to
// the place as its request.
SpritePtr GachaRecycleButtonView::GetRecycleRateSprite(int recycleMinRarity) {
  const auto rarity = static_cast<CardRarity>(recycleMinRarity);
  if (rarity == CardRarity::S || rarity == CardRarity::SS)
    return LocalImageAssetProvider::GetRarityImage(recycleMinRarity);
  Log::Warning(GachaDefine::GachaButtonViewMinRarityErrorWarningText, recycleMinRarity);
  return nullptr;
}

void GachaLimitBreakButtonView::SetUI(const GachaSeriesModel& series, const std::string& rateString,
                                      bool isAnniversary) {
  ShowDraw(series, rateString, isAnniversary);
  cardSelectedText->SetText(GachaDefine::LimitBreakGachaMaterialSelectionCardSelectText());
  cardSelectInfoText->SetText(GachaDefine::LimitBreakGachaMaterialSelectionCardSelectInfoText());
  // The hint shows while no card is chosen. This stands before UpdateUI, which switches the hint
  // on again for a used-up draw.
  cardSelectInfoText->GetObject().SetActive(series.LimitBreakGachaCardMstModelListCount() == 0);
  // The place's position in the list is also the index of the card: the first place takes element
  // 0. A place without a card goes on with the id of a blank master.
  for (int i = 0; const auto& place : cardSelectButtons) {
    const auto card = series.GetLimitBreakGachaCardMstModelElement(i++);
    const int id = card.OrBlank().cardUniqueId;
    place->SetRequest(nullptr);
    place->SetUI(card, series.GetLimitBreakGachaCardMaxLimitBreakCount(id), series.IsLimitBreakGachaCardInDeck(id));
  }
  UpdateUI(series);
}

// The common update runs first because its result chooses the colour of the bonus line and whether
// the hint must show.
bool GachaLimitBreakButtonView::UpdateUI(const GachaSeriesModel& series) {
  const bool isEnable = GachaCardDrawButtonView::UpdateUI(series);
  const bool hasBonus = series.IsSetItemIncluded();
  // The label and the image get the same position and size, so that they stay on top of each
  // other. With a bonus the height grows from 45 to 75 to hold the second line.
  for (SceneObject* label : {&rateParts->GetObject(), &bonusPartsDisableImage->GetObject()}) {
    label->GetTransform().SetAnchoredPosition(hasBonus ? bonusRateBackgroundPosition : noBonusRateBackgroundPosition);
    label->GetTransform().SetSize(hasBonus ? bonusRateBackgroundSize : noBonusRateBackgroundSize);
  }
  bonusText->GetObject().SetActive(hasBonus);
  bonusText->SetColor(isEnable ? Color::White() : ViewDefine::gachaRateDisableColor);
  if (!isEnable) cardSelectInfoText->GetObject().SetActive(true);
  return isEnable;
}

}  // namespace Varek::View::Gacha
