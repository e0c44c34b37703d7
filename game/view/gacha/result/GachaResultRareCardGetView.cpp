/*
 * Announces one rare card and holds its OK button back for a moment. SetUI stores the card and its
 * record and fills the parts; switching the object on then plays the sound for the stored card and
 * starts the wait. The button passes the stored card and record to the controller, and switching
 * off locks and hides everything for the next card. SetUI therefore has to run before the object
 * is activated.
 */
#include "game/view/gacha/result/GachaResultRareCardGetView.h"

#include "common/core/SoundEventTrigger.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/util/ViewUtil.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Gacha {

using Card::ShowPart;

void GachaResultRareCardGetConfirmButton::Execute(IGachaEventHandler& controller) {
  // The button holds no data of its own and must lie below the view in the scene.
  const auto view = GetComponentInParent<GachaResultRareCardGetView>();
  controller.OnGachaRareCardGetConfirmClick(view->CardMstModel(), view->GachaRecord(),
                                            view->GetEnemySpineShaderViewDestroyCallback());
}

void GachaResultRareCardGetView::SetUI(const Varek::CardMstModel& card, const SpritePtr& cardSprite, Record record,
                                       Callback<> callback) {
  if (rarityIconImage) rarityIconImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
  cardMstModel = card;
  gachaRecord = std::move(record);
  const bool isNightmare = static_cast<CardType>(card->cardType) == CardType::Art;
  ShowPart(cardImage, !isNightmare && cardSprite);  // not the art of the card before
  ShowPart(enemySpineShaderView, isNightmare);
  // The callback belongs to the figure alone: for a card that is no nightmare it is dropped
  // without being run.
  if (isNightmare)
    enemySpineShaderView->SetUI(card, spineLayer, std::move(callback), false);
  else if (cardSprite)
    cardImage->SetSprite(cardSprite);
  // The sentence is localized before the name goes in, so one entry serves all cards.
  if (descriptionText)
    descriptionText->SetText(LocalizeUtils::ReplacePostfixString(
        Format(LocalizationManager::LocalizeScript("{0}\nを獲得しました。"), card->name)));
  if (okButton) okButton->SetInteractable(false);
}

void GachaResultRareCardGetView::SetUI(const Varek::CardMstModel& card, Layer layer, Callback<> callback) {
  // The layer is kept, so later calls of the other SetUI use it too.
  spineLayer = layer;
  SetUI(card, nullptr, {}, std::move(callback));
}

// Empty when no figure is shown. OnDisable hides the figure, so ask for this before the view is
// switched off.
Callback<> GachaResultRareCardGetView::GetEnemySpineShaderViewDestroyCallback() const {
  if (!Card::IsPartShown(enemySpineShaderView)) return {};
  return {enemySpineShaderView.Get(), &Common::EnemySpineShaderView::DestroySpineAndStopCoroutine};
}

void GachaResultRareCardGetView::OnCreate() {
  constexpr Vector2 tallScreenShift{0, 20};
  // Done once at creation, so the shift does not add up over several showings.
  if (!rarityEffect || !Util::ViewUtil::IsIphoneX()) return;
  auto& glow = rarityEffect->GetObject().GetTransform();
  glow.SetAnchoredPosition(glow.AnchoredPosition() + tallScreenShift);
}

void GachaResultRareCardGetView::OnEnable() {
  const auto rarity = static_cast<CardRarity>(cardMstModel.OrBlank().rarity);
  // Other rarities come up without a sound from here.
  if (rarity == CardRarity::SS) SoundEventTrigger::Play(CommonSeType::SeGachaSSRarityPopup);
  if (rarity == CardRarity::S) SoundEventTrigger::Play(CommonSeType::SeGachaSRarityPopup);
  if (okButton) StartTask(AllowSkipLater());
}

Routine GachaResultRareCardGetView::AllowSkipLater() {
  // okButton is optional, but OnEnable starts this routine only where there is one.
  co_await Seconds(timeBeforeCanSkip);
  okButton->SetInteractable(true);
}

void GachaResultRareCardGetView::OnDisable() {
  if (okButton) okButton->SetInteractable(false);
  ShowPart(cardImage, false);
  ShowPart(enemySpineShaderView, false);
  if (parent) parent->SetActive(false);
}

}  // namespace Varek::View::Gacha
