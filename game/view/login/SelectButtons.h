/*
 * Declares the buttons of the country and server popups, which share their look and labels in one
 * base. A button doesn't clear its neighbours; the popup sets the mark on all of them when the
 * choice changes.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/config/DeliveryCountryConfig.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Login {

// Only declared here, because the headers of both popups include this one.
class LoginSelectCountryPopupView;
class LoginSelectServerPopupView;

// One of several to choose from. The chosen one has another look.
class SelectButtonBase : public BaseButton<ICountrySelectEventHandler> {
 public:
  // The mark itself is the state, so there is no second flag to keep in step.
  bool IsSelected() const { return OnButton->IsActiveSelf(); }
  void SetSelected(bool value) { OnButton->SetActive(value); }
  void SetText(const std::string& value);

 protected:
  void OnCreate() override { SetSelected(false); }

 private:
  WIRED(SceneObject, OnButton);  // what the chosen one looks like, behind the words
  WIRED_LIST(Text, texts, 1);
};

class CountrySelectButton : public SelectButtonBase {
 public:
  void Show(Ref<LoginSelectCountryPopupView> popup, CountryCode country, bool isSelected);

 protected:
  void Execute(ICountrySelectEventHandler& controller) override;

 private:
  Ref<LoginSelectCountryPopupView> loginSelectCountryPopupView;
  CountryCode code{};
};

class ServerSelectButton : public SelectButtonBase {
 public:
  // Compared as a number with Config::ServerType when the popup marks its choice.
  AUTHORED(int, serverType, -1);
  Ref<LoginSelectServerPopupView> loginSelectServerPopupView;

 protected:
  void Execute(ICountrySelectEventHandler& controller) override;
};

}  // namespace Varek::View::Login
