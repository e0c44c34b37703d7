#pragma once
#include <deque>

#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"

// The talks in which the navigators ask for the player's consent. Their lines stand in their scene data.

namespace Varek::View::NavigatorTalk {

class NavigatorConversationView : public Component {
 public:
  WIRED(Text, conversationStr);
  AUTHORED(std::string, voiceCueName);
  AUTHORED(NavigatorMotions::Speaker, speakerType, NavigatorMotions::Speaker::RightCharacter);
};

class NavigatorConversationPage : public Component {
 public:
  WIRED_LIST(NavigatorConversationView, conversationViewList, 2);
  size_t shownCount = 0;
};

class NavigatorTalkPartsIDFAandPushBase : public Common::NavigatorTalkParts {
 public:
  // An override names the sheet and fills the two queues first.
  virtual void Initialize();
  Routine StartNavi();
  void OnNavigatorNextTalkButtonClicked();
  void OnNextButtonClicked();

 protected:
  using Steps = std::deque<std::function<void()>>;

  // Shows the page's next line; the step ends with its last one.
  void DoConversation(NavigatorConversationPage& page, bool isHidePrevConversation);
  void ShowNextButton(bool isShown = true);  // in place of the tap area; ends the step
  void DoNextPreparation();
  Tween FadeTitle(float startValue, float endValue);
  void FinishNavi(double fadeTime);

  WIRED(Image, titleObj);
  WIRED(Text, titleText);
  WIRED(Button, nextButton);
  Steps navigatorNextTalkButtonRoutine, nextButtonRoutine;
  std::function<void()> currentAct;  // is run by each tap until it ends itself
  std::string queSheetName;

 private:
  void Run(Steps& steps);

  Ref<NavigatorConversationView> currentConversation;
  bool isFadeComplete = false;
};

class NavigatorTalkPartsPushNotification : public NavigatorTalkPartsIDFAandPushBase {
 public:
  void Initialize() override;

 private:
  void InitFCM();

  WIRED(NavigatorConversationPage, pushNotification);
};

class NavigatorTalkPartsIDFA : public NavigatorTalkPartsIDFAandPushBase {
 public:
  void Initialize() override;
  void SetIdfaPopUpImage(SpritePtr sprite);

 private:
  void AskForTracking();

  WIRED(Image, idfaPopupImage);
  WIRED(NavigatorConversationPage, idfa1);
  WIRED(NavigatorConversationPage, idfa2);
  WIRED(NavigatorConversationPage, idfa3);
};

}  // namespace Varek::View::NavigatorTalk
