/*
 * Declares the age and spending popups together with the OK buttons that belong to them. Those
 * buttons report to IItemShopCrystalEventHandler and hand over the popup around them. Popups with
 * an InitialData are filled through SetData, which returns false for data of another type. The
 * popup for the registered age instead listens to an age sequence that it owns and starts itself.
 */
#pragma once
#include <memory>

#include "engine/ui/control/InputField.h"
#include "engine/ui/control/Toggle.h"
#include "framework/purchase/PurchaseGameLibAgeSequence.h"
#include "game/event_handler/shop/ShopEvents.h"
#include "game/view/common/popup/HidePagePopupButton.h"

// What the law asks for before some purchases: the player's age, and a warning of spending much.
namespace Varek::View::Shop {

class ItemShopAgeInputOkButton : public BaseButton<IItemShopCrystalEventHandler> {
  void Execute(IItemShopCrystalEventHandler& controller) override;
};

// "ItemShopAgeInputPopUpParts"
class ItemShopAgeInputPopUpPartsView : public PopupView {
 public:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  // The OK button reads these three fields from outside, so they have to be public.
  WIRED(InputField, yearInputField);
  WIRED(InputField, monthInputField);
  WIRED(InputField, dateInputField);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ItemShopAgeInputOkButton, okButton);
};

// Keeps the values that the confirmation popup hands it in SetData; until then a tap would report
// a default date and false.
class BirthdayConfirmOkButton : public BaseButton<IItemShopCrystalEventHandler> {
 public:
  void SetData(DateTime day, bool isYoung) {
    birthday = day;
    isMinor = isYoung;
  }

 private:
  void Execute(IItemShopCrystalEventHandler& controller) override {
    controller.OnBirthdayConfirmOkButton(birthday, isMinor, GetComponentInParent<PopupView>());
  }

  DateTime birthday;
  bool isMinor = false;
};

// "ItemShopAgeConfirmationPopUpParts"
class ItemShopAgeConfirmationPopUpPartsView : public PopupView {
 public:
  // isMinor comes from whoever opens the popup and isn't worked out from the birthday here, so the
  // two have to agree.
  struct InitialData {
    DateTime birthday;
    bool isMinor{};
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(Text, yearText);
  WIRED(Text, monthText);
  WIRED(Text, dayText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(BirthdayConfirmOkButton, okButton);
};

class ItemShopOverPurchaseAlertOkButton : public BaseButton<IItemShopCrystalEventHandler> {
  void Execute(IItemShopCrystalEventHandler& controller) override;
};

// "ItemShopAgeLimitAlertPopUpParts": the player wanted to be warned of spending much, and can take that back here.
class ItemShopAgeLimitAlertPopUpPartsView : public PopupView {
 public:
  bool IsSetAlert() const { return alertToggle->IsOn(); }
  void OnAlertOffClick();

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(Toggle, alertToggle);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(ItemShopOverPurchaseAlertOkButton, okButton);
  // Shared and not a plain member, because the callbacks of SendAlert hold it too and may outlive
  // the popup. It starts as true whatever the toggle shows, and a change of the toggle sets it to
  // the opposite of the toggle's state.
  std::shared_ptr<bool> isAlerted = std::make_shared<bool>(true);  // as last tapped
};

class ItemShopAgeParentPopUpOkButton : public BaseButton<IItemShopCrystalEventHandler> {
  void Execute(IItemShopCrystalEventHandler& controller) override {
    controller.OnParentalConsentOkButton(GetComponentInParent<PopupView>());
  }
};

// "ItemShopAgeLimitNotificationPopUpParts": the month's limit of a young player is reached.
class ItemShopAgeLimitNotificationPopUpPartsView : public PopupView {
 public:
  struct InitialData {
    // An index from 0 to 3 into the texts of SetAgeGroup; other values leave the label as it is.
    int ageGroup{};
  };
  bool SetData(const BaseInitialData& data) override;
  void SetAgeGroup(int ageGroup);

 private:
  WIRED(Text, titleText);
  WIRED(Text, ageRangeText);
  WIRED(Text, descriptionText);
  WIRED(ItemShopAgeParentPopUpOkButton, okButton);
};

// "ItemShopAgeNoRegistrationPopUpParts": as how old the player is registered. It finds that out by itself.
class ItemShopAgeNoRegistrationPopUpPartsView : public PopupView, public Purchase::IPurchaseGameLibAgeEventHandler {
 public:
  // Keeps one callback, so a second call replaces the first.
  void OnAgeInfoRequired(Callback<> proceed) { onProceed = std::move(proceed); }

  void OnProcessStart() override {}
  // This popup has nothing to do in between, so the sequence's action runs at once.
  void OnProcessFinished(const Purchase::OnDone& action) override { action(); }
  void OnRegisterAgeFinished() override {
    if (onProceed) onProceed();
  }
  // After a failure nothing runs, so onProceed is reached only by a registration that succeeded.
  void OnRegisterAgeFailure(const Purchase::GameLibErrorModel&) override {}
  void OnVerifyAgeFinished(const Purchase::AgeVerification& ageVerification) override;
  void OnVerifyAgeFailure(const Purchase::GameLibErrorModel&) override {}

 protected:
  // The answer comes back through OnVerifyAgeFinished, which sets ageRangeText.
  void OnStart() override { ageSequence.VerifyAge(); }

 private:
  WIRED(Text, titleText);
  WIRED(Text, ageRangeText);
  WIRED(HidePagePopupButton, okButton);
  // Built with this popup as its handler, so its results arrive at the overrides above.
  Purchase::PurchaseGameLibAgeSequence ageSequence{*this};
  Callback<> onProceed;
};

}  // namespace Varek::View::Shop

namespace Varek {
using View::Shop::ItemShopAgeConfirmationPopUpPartsView;
using View::Shop::ItemShopAgeLimitNotificationPopUpPartsView;
}  // namespace Varek
