/*
 * Loads a prize's picture and shows an empty image until it arrives. Show clears the old state,
 * notes the prize and picks a loader, for cards through ShowCard; ShowWhenLoaded runs it and sets
 * the sprite. The noted prize lets ShowSameAs repeat a load that is still running elsewhere.
 */
#include "game/view/common/prize/PrizeImage.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/model/card/CardModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/common/RewardKind.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Common {

void PrizeImage::Show(int objectType, int objectId, const std::string& noFrameAssetBundleName) {
  // Stops the earlier load first, so that a late picture can't replace the new prize's.
  ShowNothing();
  prize = {objectType, objectId, noFrameAssetBundleName};
  if (ObjectModel::IsCardObject(objectType)) return ShowCard();
  const auto item =
      ObjectModel::IsItemObject(objectType) ? ItemMstModelRepository::GetByItemMstId(objectId) : ItemMstModel();
  // The frameless picture needs a known item, a card type from MergeMaterial on and a bundle name.
  // Testing the item first keeps the later item-> from touching a missing one.
  const bool hasFrame = !item || item.CardType() < CardType::MergeMaterial || noFrameAssetBundleName.empty();
  ShowWhenLoaded(hasFrame ? RewardKind::Of(objectType).icon(objectId)
                          : ItemAssetLoader::LoadItemSprite(item->resourceName, noFrameAssetBundleName));
}

void PrizeImage::ShowNothing() {
  load.Stop();
  isLoading = false;
  prize = {};
  SetSprite(LocalImageAssetProvider::GetEmptyImage());
}

void PrizeImage::ShowSameAs(const PrizeImage& other) {
  // While loading, Show would receive its own bundle name by reference and ShowNothing would clear
  // it before use.
  if (&other == this) return;
  // There is no sprite to copy yet, so this image starts a load of its own.
  if (other.isLoading) return Show(other.prize.objectType, other.prize.objectId, other.prize.noFrameAssetBundleName);
  load.Stop();
  isLoading = false;
  prize = other.prize;
  SetSprite(other.Sprite());
  if (other.Material()) SetMaterial(other.Material()->Copy());
}

void PrizeImage::ShowCard() {
  const auto card = CardMstModelRepository::GetByCardMstId(prize.objectId);
  // An unknown card leaves the empty image in place, with no load running.
  if (!card) return;
  if (card.CardType() == CardType::Art)
    return ShowWhenLoaded(CardAssetLoader::LoadCardCrystalSprite(card->assetBundleName, card->resourceName));
  // Images that were copied from one template share its material.
  if (const auto& shared = Material()) {
    // The copy comes before the keywords, which would otherwise change the other images too.
    SetMaterial(shared->Copy());
    CardModel::SetShaderKeywords(*Material(), card.ShaderType());
  }
  ShowWhenLoaded(CardAssetLoader::LoadCardLSprite(card));
}

void PrizeImage::ShowWhenLoaded(RoutineOf<SpritePtr> loading) {
  // Set before the start, so that a load finishing at once still ends with false.
  isLoading = true;
  load.Start(this, std::move(loading), [this](const SpritePtr& picture) {
    isLoading = false;
    // A load without a picture keeps the empty image but still counts as finished.
    if (picture) SetSprite(picture);
  });
}

}  // namespace Varek::View::Common
