/*
 * Declares the main menu's controller and the buttons wired to it. The buttons that change the
 * scene get no listener from the controller; plain ones get theirs in Open, which OnStart runs as
 * a task. Deletion takes a third way: UserDeleteButton names the interface's method as its
 * template argument, and the controller implements it.
 */
#pragma once
#include "game/controller/main_menu/TransferEntry.h"
#include "game/view/common/button/EventButtons.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"

namespace Varek::Controller::MainMenu {

class IMainMenuInputEventHandler {
 public:
  virtual void OnUserDeleteButtonClick() = 0;
};

class UserDeleteButton : public ClickButton<&IMainMenuInputEventHandler::OnUserDeleteButtonClick> {};

// The screen "MainMenu": the way to everything that has no tab in the footer.
class MainMenuController : public BaseController, public IMainMenuInputEventHandler {
 public:
  // Goes with Open, which starts the transition animation itself once the buttons are set.
  bool IsAutoTransition() const override { return false; }
  void OnUserDeleteButtonClick() override;
  // Static, so that it can be added to a button as a listener without an object.
  static void OpenSubBbsButton();

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  void AskAboutDeletion(int textKey, Callback<> okAct);
  Routine DeleteAccount();

  WIRED(TransitionSceneButton, itemListButton);
  WIRED(TransitionSceneButton, presentBoxButton);
  WIRED(TransitionSceneButton, shopButton);
  WIRED(TransitionSceneButton, collectionButton);
  WIRED(TransitionSceneButton, museumButton);
  WIRED(TransitionSceneButton, friendButton);
  WIRED(TransitionSceneButton, guildRankingButton);
  WIRED(TransitionSceneButton, BbsButton_NotKR);
  WIRED(TransitionSceneButton, BbsButton_KR);
  WIRED(Button, SubBbsButton_NotKR);
  WIRED(Button, SubBbsButton_KR);
  WIRED(TransitionSceneButton, chatStampButton);
  WIRED(TransitionSceneButton, fixedMessageButton);
  WIRED(Button, announceButton);
  WIRED(TransitionSceneButton, helpButton);
  WIRED(TransitionSceneButton, tipsButton);
  WIRED(TransitionSceneButton, optionButton);
  WIRED(TransitionSceneButton, serialCodeButton);
  WIRED(ShowPagePopupButton, transferButton);
  WIRED(TransitionSceneButton, vozAuthenticationButtonParts);
  WIRED(View::Common::OpenUrlButton, contactUsButton);
  WIRED(UserDeleteButton, userDeleteButton);
  // Takes the player's consent to a transfer, so the controller needs no handler for it.
  WIRED_SELF(TransferEntry, transferEntry);
};

}  // namespace Varek::Controller::MainMenu
