/*
 * Shows the featured card with its skill, price and art. SetUI fills in texts and small pictures
 * and remembers the card, while the large art is loaded when the view is enabled. SetUI therefore
 * has to run before enabling: the art isn't requested anywhere else.
 */
#include "game/view/medal_trade/MedalTradeCommonView.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::MedalTrade {

void MedalTradeExchangePickupDetailPopupButton::Execute(IMedalTradeMainEventHandler& controller) {
  controller.OnMedalTradeExchangePickupDetailPopupButtonClick(
      GetComponentInParent<MedalTradePickupView>()->CardMstId());
}

// The glow of this card is not that of others that share the material.
void MedalTradePickupView::OnCreate() {
  if (const auto& shared = pickupImage->Material()) pickupImage->SetMaterial(shared->Copy());
}

void MedalTradePickupView::SetUI(const CardMstModel& card, const std::string& skillName,
                                 const MedalTradeMstModel& entry, const SpritePtr& skillIconSprite,
                                 const SpritePtr& medalImageSprite) {
  cardMstModel = card;
  itemNameText->SetText(card->name);
  skillNameText->SetText(skillName);
  // The entry may be none; OrBlank then supplies a blank one to read the price from.
  medalNumText->SetText(ToStringExtand::ToStringWithComma(entry.OrBlank().medalNum));
  if (medalImageSprite) medalImage->SetSprite(medalImageSprite);
  attributeImage->SetSprite(LocalImageAssetProvider::GetAttributeImage(card->attribute));
  rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
  skillImage->SetSprite(skillIconSprite);
}

void MedalTradePickupView::SetCardLImage() {
  // Hidden until the load has answered, so that the art of an earlier card doesn't show meanwhile.
  // Without a card it stays hidden.
  pickupImage->GetObject().SetActive(false);
  if (!cardMstModel) return;
  cardLoad.Start(this, CardAssetLoader::LoadCardLSprite(cardMstModel), [this](const SpritePtr& art) {
    // If no art came, the image is shown all the same, with the sprite it had.
    if (art) pickupImage->SetSprite(art);
    pickupImage->GetObject().SetActive(true);
    // This changes the material itself, which is why OnCreate gave the image its own copy.
    if (const auto& material = pickupImage->Material())
      CardModel::SetShaderKeywords(*material, cardMstModel.ShaderType());
  });
}

}  // namespace Varek::View::MedalTrade
