// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/common/prize/ResultJobReleaseView.h"

// Buttons for any screen.
namespace Varek::View::Common {

// The badges on the button of the offer wall, of which one shows at most.
class OfferwallButtonView : public Component {
 public:
  void SetBadge(bool newBadge, bool limitedBadge, bool freeBadge) {
    limitedBadgeImage->GetObject().SetActive(limitedBadge);
    newBadgeImage->GetObject().SetActive(newBadge && !limitedBadge);
    freeBadgeImage->GetObject().SetActive(freeBadge && !newBadge && !limitedBadge);
  }

 private:
  WIRED(Image, newBadgeImage);
  WIRED(Image, limitedBadgeImage);
  WIRED(Image, freeBadgeImage);
};

// A switch of two buttons, each of which leads to the other state.
class OnOffButtonView : public Component {
 public:
  void On() { Show(true); }
  void Off() { Show(false); }
  bool GetEnable() const { return currentState; }

 protected:
  void OnCreate() override { Off(); }

 private:
  void Show(bool isOn);

  WIRED_AS(Button, onButton, "OnButton");
  WIRED_AS(Button, offButton, "OffButton");
  bool currentState = false;
};

// Once the other screen is there, the object that was set stands in the place of this button.
class TransitionSceneButtonWithAction : public TransitionSceneButton {
 public:
  Ref<SceneObject> targetObj;

 protected:
  void Execute(ITransitionSceneStartEventHandler& controller) override;
};

// For popups that show one object.
class ShowPagePopupWithIdButton : public ShowPagePopupButton {
 public:
  struct InitData {
    int id{};
  };
  int Id() const { return id; }
  void SetId(int value) { id = value; }

 protected:
  void Execute(IPopupShowEventHandler& controller) override {
    controller.OnShowPopup(pagePopUpName, InitData{.id = id});
  }

 private:
  AUTHORED(int, id, 0);
};

// Confirms what the nearest such view above it shows, unless it was given another one.
class GachaJobReleaseConfirmButton : public BaseButton<EventHandler::Common::IGachaJobReleaseEventHandler> {
 public:
  Ref<ResultJobReleaseView> resultJobReleaseView;

 protected:
  void Execute(EventHandler::Common::IGachaJobReleaseEventHandler& controller) override {
    const auto view = resultJobReleaseView ? resultJobReleaseView : GetComponentInParent<ResultJobReleaseView>();
    controller.OnJobReleaseConfirmButtonClick(view->CardMstModel(), view->GachaRecord());
  }
};

}  // namespace Varek::View::Common
