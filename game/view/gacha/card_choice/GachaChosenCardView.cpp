/*
 * Shows a chosen card, and the place on a draw button that holds one or asks for one. The place
 * passes its card on to GachaChosenCardView, which keeps it so that the picture can be loaded
 * again on each enabling.
 */
#include "game/view/gacha/card_choice/GachaChosenCardView.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/view/gacha/button/GachaCardDrawButtonViews.h"

namespace Varek::View::Gacha {

void GachaChosenCardView::SetUI(const CardMstModel& card, int limitBreakCount, bool isDeck) {
  cardMstModel = card;
  const bool isMost = limitBreakCount == mostLimitBreaks, isBroken = limitBreakCount >= 1;
  for (const auto& text : {Ref<Text>(cardLimitBreakText), Ref<Text>(cardLimitBreakMaxText)})
    text->SetText(std::to_string(limitBreakCount));
  // At most one of the two texts shows: none at 0, the plain one at 1 to 3, the other at exactly
  // 4.
  cardLimitBreakText->GetObject().SetActive(isBroken && !isMost);
  cardLimitBreakMaxText->GetObject().SetActive(isMost);
  cardLimitBreakSkillImage->GetObject().SetActive(isBroken && card && card.HasLimitBreakSkill());
  cardDeckSetImage->GetObject().SetActive(isDeck);
  if (cardTitleText) cardTitleText->SetText(card.OrBlank().name);
  GetObject().SetActive(static_cast<bool>(card));
  // Checked after SetActive, since a parent may still be hidden; OnEnable then loads the picture
  // later.
  if (GetObject().IsActive()) LoadPicture();
}

void GachaChosenCardView::LoadPicture() {
  cardImage->SetEnabled(false);
  pictureLoad.Stop();
  if (!cardMstModel) return;
  // The image stays disabled until a sprite is there, so a failed load leaves no picture of an
  // earlier card.
  pictureLoad.Start(this, CardAssetLoader::LoadCardSSprite(cardMstModel), [this](const SpritePtr& picture) {
    if (!picture) return;
    cardImage->SetSprite(picture);
    cardImage->SetEnabled(true);
  });
}

void GachaCardSelectButton::Execute(IGachaEventHandler& controller) {
  GetComponentInParent<GachaCardDrawButtonView>()->SelectCard(controller);
}

void GachaCardSelectButtonView::SetUI(const CardMstModel& selectCardMstModel, int maxLimitBreak, bool isDeck) {
  cardSelectBeforeSelectParts->SetActive(!selectCardMstModel);
  cardSelectAfterSelectParts->SetUI(selectCardMstModel, maxLimitBreak, isDeck);
}

void GachaCardSelectButtonView::SetCardSelectButton(bool isEnable) {
  cardSelectButton->SetInteractable(isEnable);
  cardSelectButton->SetEnabled(isEnable);
  cardSelectButtonAnimationTrigger->SetEnabled(isEnable);
  cardSelectTapEffectParts->SetActive(isEnable);
  const Color tint = isEnable ? Color::White() : ViewDefine::recycleGachaRateDisableColor;
  cardSelectFrameImage->SetColor(tint);
  cardSelectRateImage->SetColor(tint);
  // Enabling does not bring the card back; the caller has to pass it to SetUI again.
  if (!isEnable) SetUI({}, 0, false);
}

void GachaCardSelectButtonView::SetRequest(const SpritePtr& rarityPicture) {
  cardSelectRateImage->SetSprite(rarityPicture);
  cardSelectRateImage->GetObject().SetActive(static_cast<bool>(rarityPicture));
}

}  // namespace Varek::View::Gacha
