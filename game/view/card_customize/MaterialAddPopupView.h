/*
 * Declares the popup for sharing out materials, with its tabs, list entries and OK button. Tabs,
 * entries and the plus and minus buttons report to the popup through the handler interfaces that
 * it implements, while the OK button reports to the screen. The current tab and the current
 * material together say where the next step goes, and the views are redrawn from the allotment
 * after it.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/card_customize/CardCustomizeEvents.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/item/ItemView.h"

namespace Varek::View::CardCustomize {

class MaterialAddPopupTabView : public BaseButton<IMaterialAddPopupEventHandler> {
 public:
  void SetCardSaleTabButton(ParameterCategory chosen);
  void SetSelectedNum(int current, int max);
  ParameterCategory Category() const { return paramaterCategory; }

 protected:
  void Execute(IMaterialAddPopupEventHandler& popup) override { popup.OnClickTabButton(paramaterCategory); }

 private:
  // Fixed by the layout. The popup uses it to fetch this tab's numbers from the allotment.
  AUTHORED(ParameterCategory, paramaterCategory);
  // The first place takes the current number, already coloured by Fill, the second the limit.
  AUTHORED(std::string, selectedNumTextFormat, "{0}/{1}");
  WIRED(Image, selectedImage);
  WIRED(Text, nameText);
  WIRED(Text, selectedNumText);
};

// A material in the popup's list. One that the player has none of can't be chosen.
class ParameterCustomizeItemView : public View::Item::ItemIcon {
 public:
  void SetItemImage(const ItemMstModel& itemMstModel) override;
  // The first number is what remains to be given out, the second what the open tab has taken.
  void SetData(int count, int selectedCount);
  // Does nothing for a positive num. It never unblocks an entry, so call it on a fresh one.
  void SetMask(int num);
  void SetSelectedImage(bool activate);

 private:
  WIRED(Image, selectedImage);
  WIRED(Image, countBackground);
  WIRED(Image, selectedCountBackground);
  WIRED(Text, countText);
  WIRED(Text, selectedCountText);
  WIRED(Image, itemMaskImage);
};

class CategoryResetButton : public Button {
 public:
  WIRED(Text, caption);
};

// Hands what was chosen in the popup that it stands in to the screen.
class ParameterCustomizeMaterialPopupOkButton : public BaseButton<ICardCustomizeEventHandler> {
 protected:
  void Execute(ICardCustomizeEventHandler& controller) override;
};

// Shares out materials among the stats of a weapon, a tab for each stat. The screen learns of it only by OK.
class MaterialAddPopupView : public PopupView,
                             public IMaterialAddPopupEventHandler,
                             public EventHandler::Item::IItemPartsClickEventHandler,
                             public EventHandler::Common::IPlusMinusButtonEventHandler {
 public:
  struct InitialData {
    Ptr<CardModel> baseCardModel;
    // SetData copies this into the popup, which then edits its own.
    ParameterAllotment allotment;
  };

  bool SetData(const BaseInitialData& data) override;
  // Read-only for others, such as the OK button; the popup itself edits through Change.
  const ParameterAllotment& Allotment() const { return initData.allotment; }

  void OnClickTabButton(ParameterCategory category) override;
  void OnClickItem(int itemMstId) override;

  // Of the chosen material, in the open tab.
  void PlusExchange() {
    Change([this](auto& all) { all.Add(currentItemMstId, currentCategory); });
  }
  void MinusExchange() {
    Change([this](auto& all) { all.Remove(currentItemMstId, currentCategory); });
  }
  void AllExchange() {
    Change([this](auto& all) { all.AddAll(currentItemMstId, currentCategory); });
  }
  void ResetExchange() {
    // Names both material and tab, while ResetCategoryExchange names the tab alone.
    Change([this](auto& all) { all.Reset(currentItemMstId, currentCategory); });
  }
  void ResetCategoryExchange() {
    Change([this](auto& all) { all.Reset(currentCategory); });
  }

  void OnPlusButtonClicked() override { PlusExchange(); }
  // A press takes the same single step as a click.
  void OnPlusButtonPressed() override { PlusExchange(); }
  void OnMinusButtonClicked() override { MinusExchange(); }
  void OnMinusButtonPressed() override { MinusExchange(); }

 protected:
  void OnCreate() override;

 private:
  void MakeMaterialList();
  void Change(const std::function<void(ParameterAllotment&)>& change);
  // Doesn't cover the error text, so SetData and OnClickTabButton call SetErrorText themselves.
  void Refresh();
  void SetTabs();
  void SetCountText();
  void SetWeaponParameterText();
  void ButtonControll();
  void SetErrorText();

  WIRED(Text, titleText);
  WIRED_LIST(MaterialAddPopupTabView, categoryViewList, 4);
  WIRED(Text, parameterNameText);
  WIRED(Text, currentParameterText);
  WIRED(Text, afterParameterText);
  WIRED(Text, currentTotalText);
  WIRED(Text, afterTotalText);
  WIRED(Text, allParameterText);
  WIRED(ScrollView, materialScrollView);
  WIRED_TEMPLATE(ParameterCustomizeItemView, itemViewPrefab);
  WIRED(Image, errorBackground);
  WIRED(Text, errorText);
  WIRED(ItemViewButton, materialImage);
  WIRED(Text, materialNameText);
  WIRED(Text, itemUpParameterText);
  WIRED(Text, heldNumText);
  WIRED(Text, remainingNumText);
  WIRED(Button, resetButton);
  WIRED(CommonMinusButton, minusButton);
  WIRED(Text, selectedNumText);
  WIRED(CommonPlusButton, plusButton);
  // May be missing from a layout, so test it before use.
  WIRED_OPTIONAL(Button, allButton);
  WIRED(CategoryResetButton, categoryResetButton);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ParameterCustomizeMaterialPopupOkButton, okButton);

  InitialData initData;
  ParameterCategory currentCategory{};
  // MakeMaterialList sets it to the first material that it enters in the map below, and
  // OnClickItem to the one pressed. It stays 0 while the map is empty.
  int currentItemMstId = 0;
  std::map<int, Ref<ParameterCustomizeItemView>> customizeMaterialItemPartsList;  // those that can be chosen
};

}  // namespace Varek::View::CardCustomize

namespace Varek {
using View::CardCustomize::MaterialAddPopupView;
}
