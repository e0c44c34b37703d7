/*
 * Draws one place of a stamp card: reward icon, count, rarity, and the marks for a reward already
 * received or due now. Init stores the reward and hides the optional parts, and Instantiate then
 * loads the icon from those stored values. The mark setters come after Init, which would hide the
 * fade and frame again.
 */
#include "game/view/my_page/popup/StampPartsView.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "engine/ui/control/ScrollView.h"
#include "game/global/ToStringExtand.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/common/RewardKind.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::MyPage {

void StampPartsView::Init(ObjectType type, int id, int count) {
  // A load left from an earlier reward is stopped first, so that its icon doesn't land on the new
  // one.
  iconLoad.Stop();
  for (auto* part : {frameImage.Get(), itemIconImage.Get(), fadeImage.Get(), rarityImage.Get()})
    part->GetObject().SetActive(false);
  objectType = type;
  objectId = id;
  num = count;
}

void StampPartsView::Instantiate() {
  numberText->SetText(ToStringExtand::ToStringWithComma(num));
  const int type = static_cast<int>(objectType);
  iconLoad.Start(this, RewardKind::Of(type).icon(objectId), [this, type](const SpritePtr& icon) {
    SetImage(icon);
    // Only cards have a rarity, and it appears together with the icon.
    if (ObjectModel::IsCardObject(type)) ShowRarity();
  });
}

void StampPartsView::ShowRarity() {
  const auto card = CardMstModelRepository::GetByCardMstId(objectId);
  if (!card) return;
  rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(card->rarity));
  rarityImage->GetObject().SetActive(true);
}

void StampPartsView::SetImage(const SpritePtr& sprite) {
  // Without a sprite the image keeps the one it has, but is still shown.
  if (sprite) itemIconImage->SetSprite(sprite);
  itemIconImage->GetObject().SetActive(true);
}

void StampPartsView::SetFadeImage(bool isGetReward) {
  fadeImage->GetObject().SetActive(isGetReward);
  stampImageObj->GetObject().SetActive(isGetReward);
}

// Frame and stamp exclude each other here. SetFadeImage sets the stamp too, so whichever is called
// last decides it.
void StampPartsView::SetStambyFrameImage(bool isNowGetReward) {
  frameImage->GetObject().SetActive(isNowGetReward);
  stampImageObj->GetObject().SetActive(!isNowGetReward);
}

void StampPartsView::ScrollIntoView() {
  const auto list = GetComponentInParent<ScrollView>();
  const Rect card = list->Content()->GetTransform().LocalRect();
  const float window = list->GetObject().GetTransform().Size().y;
  // The distance from the card's top to the window's top when this place is centred. With a card
  // of 1000, a window of 400 and a place 500 down, it is 300. Of 600 hidden that is half, so the
  // position becomes 0.5, where 1 is the top.
  const float above = card.Max().y - GetObject().GetTransform().LocalPosition().y - window / 2;
  // At least 1, so a card that fits its window doesn't lead to a division by zero.
  const float hidden = std::max(card.Size().y - window, 1.0f);
  list->SetNormalizedPosition({0, 1 - std::clamp(above / hidden, 0.0f, 1.0f)});
}

}  // namespace Varek::View::MyPage
