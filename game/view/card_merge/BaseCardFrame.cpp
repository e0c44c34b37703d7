/*
 * Shows the large card of a growth page and loads its picture. ShowCard keeps the card's master
 * data, so that OnEnable can load the picture again without the card. BaseCardFrame adds the limit
 * break gems on top.
 */
#include "game/view/card_merge/BaseCardFrame.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/model/card/CardModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

void LargeCardFrame::ShowCard(const CardModel& card) {
  cardMstModel = card.Master();
  // The shader type must be set before the picture arrives, because SetBaseCardImage applies it.
  baseCardImage->Init(card.ShaderType());
  ShowPart(attributeIcon, card.Attribute() != CardAttribute::None);
  attributeIcon->SetAttributeIconTypeView(card.Attribute());
  LoadPicture();
}

void LargeCardFrame::OnEnable() {
  // Nothing to load until a card has been shown once.
  if (!cardMstModel) return;
  // Hidden until the load's callback shows it again, so no stale picture is seen meanwhile.
  ShowPart(baseCardImage, false);
  LoadPicture();
}

void LargeCardFrame::LoadPicture() {
  pictureLoad.Start(this, CardAssetLoader::LoadCardLSprite(cardMstModel), [this](const SpritePtr& picture) {
    baseCardImage->SetBaseCardImage(picture);
    baseCardImageEffect->SetBaseCardImage(picture);
    ShowPart(baseCardImage, true);
  });
}

void BaseCardFrame::Initialize(const CardModel& cardModel,
                               const std::optional<CardPreLimitBreakLogDataModel>& cardPreLimitBreakLogDataModel) {
  ShowPart(weaponStageFrame, true);
  const int count = cardModel.LimitBreakCount();
  // The icon gets the present count and the promised one: 2 and 3 for a preview from 2 to 3, or 2
  // and 2 without a preview.
  limitBreakIcon->SetLimitBreakIconTypeView(
      count, cardPreLimitBreakLogDataModel ? cardPreLimitBreakLogDataModel->afterLimitBreakCount : count);
  ShowCard(cardModel);
}

}  // namespace Varek::View::CardMerge
