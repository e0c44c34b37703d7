/*
 * Holds the steps that icons of all types share. The derived view stores the object, then Build
 * clears the old icon and runs the first builder that fits, which makes a view or loads a picture
 * into the dummy image. Clear sets size before that, because Make and SetSize read it.
 */
#include "game/view/common/object/ObjectIconView.h"

#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/common/RewardKind.h"

namespace Varek::View::Common {

SpritePtr ObjectIconView::GetImageSprite() const {
  // For these types the dummy's sprite is returned even when an item view has been made.
  const bool isGuilds = ObjectModel::IsGuildItemObject(objectType) || ObjectModel::IsGuildShipPt(objectType);
  const auto view = GetView<IObjectCommonView>();
  return view && !isGuilds ? view->GetImageSprite() : objectDummyImage->Sprite();
}

void ObjectIconView::SetObject(int type, int id, int count) {
  objectType = type;
  objectId = id;
  objectCountNum = count;
}

void ObjectIconView::SetCount(Text& label, int count, bool mayShow) {
  label.SetText(Format(objectCountStr, ToStringExtand::ToStringWithComma(count)));
  // The text is set in any case, but 0 and 1 stay hidden; the number shows from 2 up.
  label.GetObject().SetActive(mayShow && count > 1);
}

void ObjectIconView::Clear(ObjectImageSize imageSize) {
  size = static_cast<int>(imageSize);
  pictureLoad.Stop();
  // Kept once, before the first picture replaces it, so that a later object without a picture
  // doesn't show that of the one before.
  if (!placeholder) placeholder = objectDummyImage->Sprite();
  objectDummyImage->SetSprite(placeholder);
  objectDummyImage->GetObject().SetActive(false);
  viewBackgroundImage->GetObject().SetActive(false);
  if (instantiedObject) instantiedObject->DestroyNow();
}

void ObjectIconView::SetView(SceneObject& view) {
  instantiedObject = &view;
  view.SetActive(true);
}

void ObjectIconView::SetSize() {
  // The value of the size is the side itself: M gives a square of 126.
  const auto side = static_cast<float>(size);
  viewBackgroundImage->GetObject().GetTransform().SetSize({side, side});
  objectDummyImage->GetObject().GetTransform().SetSize({side, side});
}

ItemMstModel ObjectIconView::MakeItemIcon() {
  const ItemMstModel item = ItemMstModelRepository::GetByItemMstId(objectId);
  const auto view = Make<ItemView>(itemView);
  view->InitializeObjectView(item);
  // An unknown id still gets a view; the null item goes back to the caller, which can log it.
  if (item && item.IsMaterialItem()) view->SetItemSizeByMaterialItem();
  SetSize();
  return item;
}

// Without a picture the dummy keeps its own.
void ObjectIconView::ShowPicture() {
  pictureLoad.Start(this, RewardKind::Of(objectType).icon(objectId), [this](const SpritePtr& picture) {
    if (picture) objectDummyImage->SetSprite(picture);
    objectDummyImage->GetObject().SetActive(true);
    viewBackgroundImage->GetObject().SetActive(true);
    SetSize();
  });
}

}  // namespace Varek::View::Common
