/*
 * Shows an item's icon, and in ItemView also its ground, frame and count. ItemView's SetItemImage
 * hides the image so that no former picture shows during the load, and the callback in Load brings
 * it back, with or without a new picture. The ground, frame and count may be missing, so they are
 * checked before use.
 */
#include "game/view/item/ItemView.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Item {

void ItemIcon::InitializeObjectView(const std::any& model) {
  // Ends the former item's load even when the new model holds no item, so its picture can't arrive
  // afterwards.
  iconLoad.Stop();
  itemModel = ModelAs<ItemMstModel>(model);
  if (itemModel) SetItemImage(itemModel);
}

void ItemIcon::Load(const ItemMstModel& item, bool logsMissing) {
  // The lambda takes a copy of item, since what the parameter refers to may be gone when the
  // picture comes.
  iconLoad.Start(this, ChatAssetLoader::LoadItemOrStampSprite(item), [=, this](const SpritePtr& sprite) {
    if (sprite) itemImage->SetSprite(sprite);
    if (!sprite && logsMissing)
      Log::Error("<color=orange>[画像がない]:{}/Item/{}</color>", item.OrBlank().assetBundleName,
                 item.OrBlank().resourceName);
    itemImage->GetObject().SetActive(true);
    itemImage->SetEnabled(true);
  });
}

// The picture is the base's field and was made first, but lies on its ground.
void ItemView::OnCreate() {
  ItemIcon::OnCreate();
  itemImage->GetObject().SetAsLastSibling();
  // Goes after the picture's move, so the count ends up last and lies over it.
  if (objectCount) objectCount->GetObject().SetAsLastSibling();
}

void ItemView::SetItemImage(const ItemMstModel& itemMstModel) {
  itemImage->SetEnabled(false);
  Load(itemMstModel, true);
}

void ItemView::SetSize(int size) {
  constexpr int sizeOfFullCount = 126;
  itemSize = {static_cast<float>(size), static_cast<float>(size)};
  // Without a ground nothing is resized, though itemSize is kept.
  if (!iconBackgroundImageRect) return;
  GetObject().GetTransform().SetSize(itemSize);
  for (const auto& part : std::initializer_list<Ref<Image>>{iconBackgroundImageRect, iconBackgroundFrameImageRect,
                                                            itemImage, dummyImageRect})
    if (part) part->GetObject().GetTransform().SetSize(itemSize);
  if (size == sizeOfFullCount && objectCount) objectCount->GetObject().GetTransform().SetScale({1, 1});
}

void ItemView::SetItemSizeByMaterialItem() {
  SetInactiveImage();
  itemImage->GetObject().GetTransform().SetScale({1, 1});
}

void ItemView::SetData(int count) {
  if (!objectCount) return;
  objectCount->SetText(Format(objectCountStr, ToStringExtand::ToStringWithComma(count)));
  // A single item shows no number: 1 hides the text, 2 shows it.
  objectCount->GetObject().SetActive(count > 1);
}

void ItemView::SetInactiveImage() {
  if (iconBackgroundImageRect) iconBackgroundImageRect->GetObject().SetActive(false);
  if (iconBackgroundFrameImageRect) iconBackgroundFrameImageRect->GetObject().SetActive(false);
}

}  // namespace Varek::View::Item
