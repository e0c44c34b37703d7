/*
 * Joins three sources of events on one screen: the guides' talk, the views for the name and the
 * start button, and the download popup. The talk sets the pace, and the flags below keep a late or
 * repeated event from acting twice or at the wrong time.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/event_handler/tutorial/IDownloadSizePopupEventHandler.h"
#include "game/view/tutorial/TutorialNameViews.h"

namespace Varek::Controller::Common {

// The guides ask a new player's name, greet them by it, and offer the large download ("TutorialName").
class TutorialNameController : public BaseController,
                               public ITutorialNameEventHandler,
                               public EventHandler::Tutorial::IDownloadSizePopupEventHandler,
                               public INavigatorTalkEventHandler {
 public:
  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnNavigatorTalk(TalkEvent talkEvent) override;
  void OnNavigatorTalkFinished() override;

  void OnCompleteUserNameInput(const std::string& name) override;
  void OnReadyToStart() override;
  // Waits for the end state of the greeting's animation; other states are ignored.
  void OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) override;

  void OnDownloadSizePopupOkButtonClicked() override;
  void OnDownloadSizePopupCancelButtonClicked() override;
  void OnPressAndroidBackKey() override;

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Routine StartTalk();
  Routine SendName(std::string name);
  Routine Introduce();
  // Reached both from the animation's end and from a time limit, and acts only on the first call.
  void OfferDownload();

  WIRED(View::Tutorial::TutorialNameIntroductionParts, tutorialNameIntroductionParts);
  WIRED(View::Tutorial::TutorialReadyToStartParts, readyToStartButtonParts);
  WIRED_SELF(NavigatorTalkControllerExtension, naviExtension);

  std::string userName;  // as the server has it
  // Asked before a new request is started, so that none overlap.
  TaskHandle sending;
  // True from the name popup until the start button is pressed.
  bool isInputScene = false;
  bool isDownloadOffered = false;
};

}  // namespace Varek::Controller::Common
