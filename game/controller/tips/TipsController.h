#pragma once
#include "game/controller/main_menu/TransferEntry.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/tips/MenuButtonView.h"

namespace Varek::Controller::Tips {

// The screen "Tips": links and documents around the game, by the player's language and country.
class TipsController : public BaseController,
                       public View::Tips::IShowAchievementEventHandler,
                       public IMiniTutorialConversationPopupEventHandler {
 public:
  void OnShowAchievementButton() override { menuButtonView->OnClickAchievement(); }
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }
  void OnLegalDocumentButtonClick() { OnShowWebView(webViewPopupName, {.url = legalDocumentUrl}); }
  // The privacy page, by the number of a language.
  void SetPersonalInfomationUrl(int type);
  static std::string GetPersonalInnformationUrl(int type);

 protected:
  void OnStart() override;

 private:
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::Tips::MenuButtonView, menuButtonView);
  WIRED_SELF(MainMenu::TransferEntry, transferEntry);
};

}  // namespace Varek::Controller::Tips
