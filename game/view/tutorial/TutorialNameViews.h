#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "game/event_handler/tutorial/ITutorialNameEventHandler.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/common/text/InputFieldValidator.h"

// Where a new player gives their name, and is greeted by it.
namespace Varek::View::Tutorial {

class TutorialUserNameCompleteButton : public BaseButton<ITutorialNameEventHandler> {
 public:
  Ref<InputField> inputField;

 protected:
  void Execute(ITutorialNameEventHandler& controller) override {
    controller.OnCompleteUserNameInput(inputField->GetText());
  }
};

class TutorialReadyToStartButton : public ClickButton<&ITutorialNameEventHandler::OnReadyToStart> {};

// The popup "TutorialInputNamePopup". It stays open until the server has agreed to the name.
class TutorialInputNamePopupParts : public PopupView {
 public:
  static constexpr int longestName = 10;

  void TutorialUserNameInputOnValueChange(const std::string& txt);
  void TutorialUserNameInputOnEndEdit(const std::string& txt);

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  WIRED(SceneObject, tutorialAngelText001Image);  // what the guide says before the first name is written, and after it
  WIRED(SceneObject, tutorialAngelText002Image);
  WIRED(NameInputField, tutorialInputNameField);
  WIRED(TutorialUserNameCompleteButton, okButton);
  WIRED(Image, offButton);  // in its place, while there is no name

  bool isInput = false;
};

// Either answer will do.
class TutorialReadyToStartParts : public Component {
 public:
  void Leave();

 private:
  WIRED_SELF(Animator, animator);
  WIRED(TutorialReadyToStartButton, OKButton);
  WIRED(TutorialReadyToStartButton, OKButton2);
};

// A page on which the player's name appears. Its animator ends in the state "TutorialNameIntroductionEnd".
class TutorialNameIntroductionParts : public Component {
 public:
  static constexpr const char* endState = "TutorialNameIntroductionEnd";

  void Initialize(const std::string& userName);

 private:
  WIRED_SELF(Animator, animator);
  WIRED(Image, introductionBackgroundImage);
  WIRED(Text, introductionText1);  // with the word "UserName" in it
  WIRED(Text, introductionText2);
};

}  // namespace Varek::View::Tutorial
