#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/item/ItemEvents.h"
#include "game/model/item/BoostItemContainerModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Item {

// A boost item that can be chosen.
class UseItemSelcetParts : public Component {
 public:
  void Init(Ptr<BoostItemModel> model);
  void UpdateToggle(bool isOn);
  void SelectItem();

  int ItemMstId() const { return boostItemModel->ItemMstModel()->itemMstId; }
  ItemEffectType EffectType() const { return boostItemModel->ItemMstModel().EffectType(); }
  bool IsToggleOn() const { return isToggleOn; }

 protected:
  void OnCreate() override { SelectButton->onClick.Add({this, &UseItemSelcetParts::SelectItem}); }

 private:
  void SetText();
  void SetDisableText();
  void LoadItemImage();
  void UpdateState();

  WIRED(Button, SelectButton);
  WIRED(Image, itemImage);
  WIRED(Text, itemNameValueText);
  WIRED(Text, itemDescriptionText);
  WIRED(Text, countValueText);
  WIRED(Text, numWhenUsedParts);
  WIRED(Text, numWhenUsedText);
  WIRED(Image, selectFrameImage);
  WIRED(Image, grayoutImage);
  WIRED(Text, canNotUseItemText);
  Ptr<BoostItemModel> boostItemModel;
  bool isToggleOn = false;
  PictureLoad iconLoad;
};

// Starts what is chosen in the popup that it stands in.
class UseBoostItemButton : public BaseButton<IBoostItemEventHandler> {
 protected:
  void Execute(IBoostItemEventHandler& controller) override;
};

class TransitionItemShopMainButton : public ClickButton<&IQuestBoostButtonEventHandler::OnClickTransitionShopButton> {};

// The boosts to start before a quest: one item for each effect, and either double ones or the triple one. The screen
// hears of the choice in OnUseBoostItemButton.
//
//   OnShowPopup("UseItemSelectListPopup", UseItemSelectListPopup::InitData{boosts});
class UseItemSelectListPopup : public PopupView {
 public:
  struct InitData {
    Ptr<BoostItemContainerModel> boostItemContainerModel;
  };
  static constexpr const char* alreadyBoostDescriptionTag = "<size=24>{0}</size>";

  bool SetData(const BaseInitialData& data) override;
  const auto& UseItemSelcetPartsList() const { return useItemSelcetPartsList; }
  void SetUseButton();
  void SetToggleChange(const UseItemSelcetParts& chosen);  // clears the rows that don't go with it

 private:
  void SetScrollView();
  void CreateScrollContent(const Ptr<BoostItemModel>& model);
  void SetDescriptionText();

  WIRED(Text, titleText);
  WIRED(Text, descriptionTextParts);
  WIRED(ScrollView, scrollViewParent);
  WIRED_TEMPLATE(UseItemSelcetParts, useItemSelcetParts);
  WIRED(Text, cautionText);
  WIRED(Text, noneItemText);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(TransitionItemShopMainButton, shopButton);
  WIRED(UseBoostItemButton, useButton);
  WIRED_AS(CommonButtonView, useButtonView, "useButton");
  Ptr<BoostItemContainerModel> boostItemContainerModel;
  std::vector<Ref<UseItemSelcetParts>> useItemSelcetPartsList;
};

}  // namespace Varek::View::Item

namespace Varek {
using View::Item::TransitionItemShopMainButton;
using View::Item::UseItemSelectListPopup;
}  // namespace Varek
