#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/model/item/ItemMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/object/IObjectCommonView.h"

namespace Varek::View::Item {

using EventHandler::Item::IItemPartsClickEventHandler;
using EventHandler::Item::IItemPartsPressEventHandler;

// What both icons of an item have. The picture is fetched once for each master that it is given.
class ItemIcon : public BaseButton<IItemPartsClickEventHandler, IItemPartsPressEventHandler>, public IObjectCommonView {
 public:
  void InitializeObjectView(const std::any& model) override;  // an ItemMstModel
  SpritePtr GetImageSprite() override { return itemImage->Sprite(); }
  virtual void SetItemImage(const ItemMstModel& itemMstModel) = 0;

 protected:
  void ExecuteClick(IItemPartsClickEventHandler& controller) override { controller.OnClickItem(ItemMstId()); }
  int ItemMstId() const { return itemModel.OrBlank().itemMstId; }
  void Load(const ItemMstModel& item, bool logsMissing);

  WIRED(Image, itemImage);

 private:
  ItemMstModel itemModel;
  PictureLoad iconLoad;
};

// An item in its frame, with a count. A tap or a hold explains it.
//
//   itemView->InitializeObjectView(ItemMstModelRepository::GetByItemMstId(id));
//   itemView->SetSize(126);
//   itemView->SetData(count);
class ItemView : public ItemIcon {
 public:
  static constexpr const char* objectCountStr = "x{0}";

  void SetItemImage(const ItemMstModel& itemMstModel) override;
  void SetSize(int size);
  void SetItemSizeByMaterialItem();  // the pictures of materials bring their own frame
  void SetData(int count);           // a single one is not counted
  void SetInactiveImage();

 protected:
  void OnCreate() override;
  void ExecutePress(IItemPartsPressEventHandler& controller) override { controller.OnPressItem(ItemMstId()); }

 private:
  WIRED_OPTIONAL(Image, iconBackgroundImageRect);
  WIRED_OPTIONAL(Image, iconBackgroundFrameImageRect);
  WIRED_OPTIONAL(Image, dummyImageRect);
  WIRED_OPTIONAL(Text, objectCount);
  Vector2 itemSize{100, 100};
};

// The bare picture, which only answers a tap.
class ItemViewButton : public ItemIcon {
 public:
  void SetItemImage(const ItemMstModel& itemMstModel) override { Load(itemMstModel, false); }
};

}  // namespace Varek::View::Item

namespace Varek {
using View::Item::ItemView;
using View::Item::ItemViewButton;
}  // namespace Varek
