/*
 * Gives both menus one opening sequence and routes the taps of the customize menu to its
 * controller. The two button types declared here don't act themselves: they call
 * ICustomizeMenuEventHandler, and CustomizeMenuController, which implements it, decides what
 * happens. StorageMenuController adds no behaviour, only its wired buttons.
 */
#pragma once
#include "engine/ui/Text.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/view/common/button/TransitionButtons.h"

// The two small menus behind the growth menu.
namespace Varek::Controller::Card {

class CardMenuScreen : public BaseController {
 public:
  // Open starts the transition itself after waiting for the end of the frame, so the automatic one
  // is declined.
  bool IsAutoTransition() const override { return false; }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  // Private and not virtual, so a derived menu can't alter the sequence; it adds its own setup in
  // OnCreate.
  Routine Open();

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
};

// The screen "StorageMenu".
class StorageMenuController : public CardMenuScreen {
  WIRED(TransitionSceneButton, storeButton);
  WIRED(TransitionSceneButton, restoreButton);
  WIRED(TransitionSceneButton, sellButton);
};

class ICustomizeMenuEventHandler {
 public:
  virtual void OnClickCustomizeMenuTransitionButton(CardBaseSelectionInitialData::PageType pageType) = 0;
  virtual void OnClickSkillCustomizeLockButton() = 0;
};

class CustomizeMenuTransitionButton : public BaseButton<ICustomizeMenuEventHandler> {
  // The button contributes only its page type, which lets one class serve both the parameter entry
  // and the skill entry.
  void Execute(ICustomizeMenuEventHandler& controller) override {
    controller.OnClickCustomizeMenuTransitionButton(pageType);
  }

  AUTHORED(CardBaseSelectionInitialData::PageType, pageType);
};
// It has no data to pass along, so naming the handler method as a template argument is enough.
class SkillCustomizeLockButton : public ClickButton<&ICustomizeMenuEventHandler::OnClickSkillCustomizeLockButton> {};

// The screen "CustomizeMenu". Its layout decides whether the lock stands in the place of the entry for skills.
class CustomizeMenuController : public CardMenuScreen, public ICustomizeMenuEventHandler {
 public:
  void OnClickCustomizeMenuTransitionButton(CardBaseSelectionInitialData::PageType pageType) override;
  void OnClickSkillCustomizeLockButton() override;
  void OnCardCustomizeAnnounceButtonClick();
  // The target is fixed, so going back leads to the merge menu whichever scene was shown before.
  void OnTransitionSceneBackStart() override { OnTransitionSceneStart(SceneType::MergeMenu); }

 private:
  void OnCreate() override;

  WIRED(CustomizeMenuTransitionButton, parameterButton);
  WIRED(CustomizeMenuTransitionButton, skillButton);
  WIRED(SkillCustomizeLockButton, skillLockButton);
  WIRED(Button, announceButton);
};

}  // namespace Varek::Controller::Card
