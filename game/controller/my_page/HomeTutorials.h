#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/data/tutorial/MiniTutorialType.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/tutorial/TutorialConversationLogic.h"

namespace Varek::Controller::MyPage {

// What the guides have to say on the home screen.
class HomeTutorials : public HomeStep,
                      public IMiniTutorialConversationPopupEventHandler,
                      public IMiniTutorialBgmChangeEventHandler {
 public:
  // The two conversations of the first run.
  void TutorialConversationClean();
  void TutorialConversationQuest();
  // Nothing else can be touched until the player has left.
  void LeaveOnly(const std::vector<Ref<SceneObject>>& objects, bool isDark);

  // All of these end at once when there is nothing to say.
  Routine Talk(int navigatorTalkMstId);
  // Its end opens guild battles in the header, and fetches their sounds.
  Routine ExeMinitutorialByType(MiniTutorialType miniTutorialType);
  Routine ExplainExtraMissions();
  Routine ExplainMusic();
  Routine CheckRiceEventBackgroundMinitutorial(TaskHandle backgroundLoad);

  void WhenMiniTutorialConversationFinished() override;
  void WhenBgmChangeMiniTutorialConvesationFinished() override { WhenMiniTutorialConversationFinished(); }

 private:
  void Converse(const std::vector<TutorialConversationData>& lines, Callback<> onFinished);
  bool OpenWhenDue(MiniTutorialType type);
  static Routine GvgResourceDownload();

  TutorialConversationLogic conversation;
};

}  // namespace Varek::Controller::MyPage
