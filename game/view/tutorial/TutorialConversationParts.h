#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/view/tutorial/TutorialConversationLogic.h"

namespace Varek::View::Tutorial {

// The two guides side by side. The one who doesn't speak stands in the shade.
class GuidePortraits : public Component {
 public:
  void ShowSpeaker(int characterType);

 private:
  WIRED(Image, gisinnImage);
  WIRED(Image, annkiImage);
  WIRED(Image, gisinnMaskImage);
  WIRED(Image, annkiMaskImage);
};

// The strip in which the guides talk. A tap anywhere goes on.
class TutorialConversationParts : public Component {
 public:
  static constexpr const char* PrefabPath = "Prefab/Varek/Tutorial/TutorialConversationParts";

  void SetPartsYPosition(float yPosition);
  void OnTapScreen() { isNextTalk = true; }
  // Goes on while the strip is hidden, and ends quietly when it is gone.
  static Routine ExecuteConversation(Ref<TutorialConversationParts> strip, TutorialConversationQueue conversationQueue,
                                     Callback<> onConversationFinished,
                                     Callback<TutorialConversationQueue> onConversationStoped);
  static void ExecuteTutorialEventByType(TutorialConversationEventType type);

 protected:
  void OnCreate() override { tapArea->onClick.Add({this, &TutorialConversationParts::OnTapScreen}); }

 private:
  struct Strip : Component {
    WIRED(GuidePortraits, guides);
    WIRED(Image, frameImage);
    WIRED(Text, conversationText);
    WIRED(Text, arrow);  // as long as a tap goes on
  };

  WIRED(Strip, partsRt);
  WIRED(Button, tapArea);
  bool isNextTalk = false;
};

}  // namespace Varek::View::Tutorial
