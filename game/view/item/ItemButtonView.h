#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::View::Item {

// A row of the item list. Its button uses the item, or leads to the screen where it is spent.
class ItemButtonView : public Component {
 public:
  // Starts the load of a picture, with iconLoad, and hands that to the receiver; none while there is none.
  using ImageSource = std::function<void(std::function<void(const SpritePtr&)> receiver)>;

  void Setup(const ItemModel& itemModel, const ImageSource& setImage = {});
  void SetupImage(const ImageSource& setImage);
  void SetImage(const SpritePtr& sprite);
  ItemButtonView& SetItemName(const std::string& name);
  ItemButtonView& SetItemDescription(const std::string& description, DateTime endTime);
  ItemButtonView& SetItemCount(int num);
  // How high the row of that item is. It fills the texts, so it is for a row that nobody sees.
  float GetLayoutHeight(const ItemModel& itemModel);

  void SelectButton(const std::string& transitionSceneName, int transitionSceneTargetId);
  void TransitionWithInitialData(const std::string& transitionSceneName, const std::string& buttonName,
                                 const BaseInitialData& initialData);
  void ItemButtonConfirm();

  const std::string& ItemNameText() const { return itemNameText->GetText(); }
  const std::string& ItemDescriptionText() const { return itemDescriptionText->GetText(); }
  const std::string& ItemCountText() const { return itemCountText->GetText(); }
  Ref<Image> ItemIconImage() const { return itemIconImage; }
  int ItemMstId() const { return itemMstId; }
  int ItemCount() const { return itemCount; }

  PictureLoad iconLoad;

 protected:
  void OnCreate() override { itemSelectButtonObj->onClick.Add({this, &ItemButtonView::ItemButtonConfirm}); }

 private:
  void SetTexts(const ItemModel& itemModel);
  void ShowOnly(const Ref<Button>& button, const std::string& label);
  void LeadTo(const std::string& sceneName, const std::string& label);

  WIRED(Image, itemIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, itemDescriptionText);
  WIRED(Text, ownedLabel);
  WIRED(Text, itemCountText);
  WIRED(Button, itemSelectButtonObj);
  WIRED(TransitionSceneButton, itemTransitionButtonObj);
  WIRED(TransitionSceneButtonWithValue, itemTransitionWithValueButtonObj);
  // The description has this width, and the row is higher than it by the padding.
  AUTHORED(float, baseTextWidth, 380);
  AUTHORED(float, padding, 72);
  AUTHORED(float, minHeight, 140);
  int itemMstId{}, itemCount{};
};

}  // namespace Varek::View::Item

namespace Varek {
using View::Item::ItemButtonView;
}  // namespace Varek
