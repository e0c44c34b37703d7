#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/view/tutorial/MiniTutorialButtonGroupParts.h"
#include "game/view/tutorial/MiniTutorialInitData.h"
#include "game/view/tutorial/SpeechBallonView.h"
#include "game/view/tutorial/TutorialConversationParts.h"

namespace Varek::View::Tutorial {

// The guides explain a feature: in balloons below a picture of it, or in their strip over the screen itself. The popup
// tells the screen when they are done (TutorialEvents.h), and the screen closes it.
class MiniTutorialPopupParts : public PopupView {
 public:
  using InitData = MiniTutorialInitData;

  bool SetData(const BaseInitialData& data) override;

  // Completes the line that is being typed, or goes on. The back key does the same.
  void OnTapPopup();
  void OnButtonAClicked();
  void OnButtonBClicked();

 protected:
  void OnStart() override;

 private:
  struct PicturePage : Component {
    WIRED(Image, explanationImage);
    WIRED(SceneObject, loadingCircle);
    WIRED(GuidePortraits, guides);
    WIRED(CanvasGroup, speechBallonParent);
    WIRED_TEMPLATE(SpeechBallonView, leftBallon);
    WIRED_TEMPLATE(SpeechBallonView, rightBallon);
    WIRED(Button, tapArea);
  };

  Routine LoadPicture();
  Routine PlayBallons();
  void AddBallon();

  void Converse();
  void AskAboutEnergySaving(TutorialConversationQueue rest);
  void GoOnAfterAnswer();
  void Finish();

  WIRED(PicturePage, pattern1Parts);
  WIRED(CanvasGroup, tutorialConversationParent);
  WIRED(MiniTutorialButtonGroupParts, buttonGroupParts);

  MiniTutorialType type{};
  std::deque<TutorialStoryMstModel> conversationQueue;
  bool isPattern1 = true, isLoadExplanationImageFinished = false;

  TaskHandle playConversationCor;  // runs while balloons are typed
  Ref<SpeechBallonView> speechBallon;
  TutorialStoryMstModel miniTutorialStoryMstModel;  // its line

  TutorialConversationLogic tutorialConversationLogic;
  TutorialConversationQueue remainConversationQueue;
};

}  // namespace Varek::View::Tutorial

namespace Varek {
using View::Tutorial::MiniTutorialPopupParts;
}  // namespace Varek
