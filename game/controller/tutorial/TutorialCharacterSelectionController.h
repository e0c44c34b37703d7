/*
 * Declares the controller for the choice of the first character. Events reach it from two sides:
 * the navigator talk, whose end brings up the page, and the page itself, which reports a selection
 * and its confirmation. The routines run in the order StartTalk, SetUpSelection, Send and Decide,
 * with GoOn deciding whether the last one is reached.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/view/quest_result/QuestResultEffectViews.h"
#include "game/view/tutorial/TutorialCharacterSelectViews.h"

namespace Varek::Controller::Common {

// A new player chooses the character to begin with ("TutorialCharacterSelection"). The page appears when the guides
// have introduced it.
class TutorialCharacterSelectionController : public BaseController,
                                             public ITutorialCharacterSelectionEventHandler,
                                             public INavigatorTalkEventHandler {
 public:
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  // OnStart plays the tutorial music instead.
  bool IsPlayBgmCommon() const override { return false; }
  // SetUpSelection starts the transition-in animation, but only after the talk.
  bool IsAutoTransition() const override { return false; }
  Routine TransitionSequence(Transition transition) override;

  // No entry of this scene's talk names an event, so there is nothing to do between the lines.
  void OnNavigatorTalk(TalkEvent) override {}
  void OnNavigatorTalkFinished() override;

  void OnSelectTutorialCharacter(int characterMstId, bool playVoice) override;
  void OnCompleteSelection() override;

  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnPressAndroidBackKey() override;

 protected:
  void OnStart() override;

 private:
  Routine StartTalk();
  Routine SetUpSelection();
  Routine Greet(Ptr<CharacterModel> character);
  Routine Send();
  void GoOn();
  Routine Decide();

  WIRED(Image, BackGround);
  WIRED(SceneObject, effItemBack);
  WIRED(View::Tutorial::TutorialCharacterSelectGroupParts, tutorialCharacterSelectGroupParts);
  WIRED(View::QuestResult::QuestResultJobClearBounsEffectView, questResultJobClearBounsEffectView);
  WIRED_SELF(NavigatorTalkControllerExtension, naviExtension);

  // 0 until SetUpSelection has taken over the group's first choice.
  int selectedCharacterMstId = 0;
  bool isSetCharacter = false;  // the page is there
  // isSending is up from the confirmation until GoOn, and isAgreed holds the answer to the latest
  // try.
  bool isSending = false, isAgreed = false;
};

}  // namespace Varek::Controller::Common
