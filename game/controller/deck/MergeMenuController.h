#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/card/CardButtons.h"
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Deck {

// An entry that opens later in the game. While its content is switched off it isn't there at all.
class LockableMenuEntry : public Component {
 public:
  void Show(const char* content, bool isReleased);

 private:
  WIRED(TransitionSceneButton, button);
  WIRED(CardMenuLockButton, lockButton);
};

// The screen "MergeMenu": the way to all that makes cards and jobs grow, and to selling and storing.
class MergeMenuController : public BaseController,
                            public IMergeMenuEventHandler,
                            public IMiniTutorialConversationPopupEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnClickLockCautionButton(EventHandler::Card::LockButtonType type) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

  void CardCustomizeMenuLockButtonView(bool isLock) { cardCustomizeMenu->Show("CardCustomize", !isLock); }
  void StorageMenuLockButtonView(bool isRelease) { storageMenu->Show("Storage", isRelease); }
  void CharacterBoardMenuLockButtonView(bool isRelease) { characterBoardMenu->Show("CharacterBoard", isRelease); }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();

  WIRED(TransitionSceneButton, cardMergeButton);
  WIRED(TransitionSceneButton, limitBreakButton);
  WIRED(TransitionSceneButton, evolutionButton);
  WIRED(TransitionSceneButton, jobMergeButton);
  WIRED(TransitionSceneButton, jobLimitBreakButton);
  WIRED(TransitionSceneButton, characterAwakenedMenuButton);
  WIRED(LockableMenuEntry, cardCustomizeMenu);
  WIRED(LockableMenuEntry, characterBoardMenu);
  WIRED(TransitionSceneButton, saleButton);
  WIRED(LockableMenuEntry, storageMenu);
  WIRED_LIST(ExtraMissionNavigationView, extraMissionNaviParts, 2);  // at enhancing and evolving
};

}  // namespace Varek::Controller::Deck
