#include "game/view/my_page/popup/StampPartsView.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "engine/ui/control/ScrollView.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::MyPage {

void StampPartsView::Init(ObjectType type, int id, int count) {
  iconLoad.Stop();
  for (auto* part : {frameImage.Get(), itemIconImage.Get(), fadeImage.Get(), rarityImage.Get()})
    part->GetObject().SetActive(false);
  objectType = type;
  objectId = id;
  num = count;
}

void StampPartsView::Instantiate() {
  numberText->SetText(ToStringExtand::ToStringWithComma(num));
  switch (objectType) {
    case ObjectType::Item:
    case ObjectType::RareItem:
      if (const auto item = ItemMstModelRepository::GetByItemMstId(objectId))
        LoadImage(ItemAssetLoader::LoadItemSprite(item));
      break;
    case ObjectType::Card:
    case ObjectType::RareCard: return LoadCard();
    case ObjectType::Money: return SetImage(LocalImageAssetProvider::GetGoldImage());
    case ObjectType::CurrentCoin:
    case ObjectType::FreeCoin: return SetImage(LocalImageAssetProvider::GetCrystalImage());
    case ObjectType::Character:
      return LoadImage(
          CharacterAssetLoader::LoadCharacterIconSprite(CharacterModelRepository::GetByCharacterMstId(objectId)));
    default: break;
  }
}

void StampPartsView::LoadImage(RoutineOf<SpritePtr> load) {
  iconLoad.Start(this, std::move(load), [this](const SpritePtr& icon) { SetImage(icon); });
}

void StampPartsView::LoadCard() {
  const auto card = CardMstModelRepository::GetByCardMstId(objectId);
  if (!card) return;
  iconLoad.Start(this, CardAssetLoader::LoadCardSSprite(card), [this, card](const SpritePtr& icon) {
    SetImage(icon);
    rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
    rarityImage->GetObject().SetActive(true);
  });
}

void StampPartsView::SetImage(const SpritePtr& sprite) {
  if (sprite) itemIconImage->SetSprite(sprite);
  itemIconImage->GetObject().SetActive(true);
}

void StampPartsView::SetFadeImage(bool isGetReward) {
  fadeImage->GetObject().SetActive(isGetReward);
  stampImageObj->GetObject().SetActive(isGetReward);
}

void StampPartsView::SetStambyFrameImage(bool isNowGetReward) {
  frameImage->GetObject().SetActive(isNowGetReward);
  stampImageObj->GetObject().SetActive(!isNowGetReward);
}

void StampPartsView::ScrollIntoView() {
  const auto list = GetComponentInParent<ScrollView>();
  const Rect card = list->Content()->GetTransform().LocalRect();
  const float window = list->GetObject().GetTransform().Size().y;
  const float above = card.Max().y - GetObject().GetTransform().LocalPosition().y - window / 2;
  const float hidden = std::max(card.Size().y - window, 1.0f);
  list->SetNormalizedPosition({0, 1 - std::clamp(above / hidden, 0.0f, 1.0f)});
}

}  // namespace Varek::View::MyPage
