/*
 * Sets up the main menu's buttons and carries out the deletion of the account. Open gives
 * listeners and targets to the buttons that need them, then starts the transition animation
 * itself. A deletion runs from OnUserDeleteButtonClick through two popups, both opened by
 * AskAboutDeletion, to DeleteAccount, which asks the server.
 */
#include "game/controller/main_menu/MainMenuController.h"

#include "framework/sns/KorvoSNS.h"
#include "game/config/AppUrl.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/FormerPlayer.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/user/UserApi.h"

namespace Varek::Controller::MainMenu {

SCENE("MainMenu", MainMenuController);
PREFAB("Popup/MainMenu/UserDeletePopup", View::Common::CommonQuestionPopupView);

static bool IsKorean() { return LocalizationManager::Language() == LanguageType::KR; }

Routine MainMenuController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BbsButton_KR->GetObject().SetActive(IsKorean());
  for (const Ref<Button>& button : {Ref<Button>(SubBbsButton_KR), Ref<Button>(SubBbsButton_NotKR)}) {
    button->onClick.Add(OpenSubBbsButton);
    button->GetObject().SetActive(false);
  }
  announceButton->onClick.Add([this] { OnShowWebView(webViewPopupName, {.url = announceUrl}); });
  contactUsButton->SetUrl(Config::AppUrl::GetContactUsUrl());
  vozAuthenticationButtonParts->GetObject().SetActive(LoadedConfig::Get<VozAppConfig>().showAuthenticationButton);
  // Lets the frame in which the buttons were set come to its end before the transition starts.
  co_await EndOfFrame();
  StartTransitionInAnimationWhenAnimationFinished();
}

void MainMenuController::OpenSubBbsButton() {
  if (IsKorean())
    Korvo::KorvoSNS::OpenTwitterOfficialPage();
  else
    Korvo::KorvoSNS::OpenFacebookOfficialPage();
}

void MainMenuController::OnUserDeleteButtonClick() {
  constexpr int warningText = 52681, lastQuestionText = 52682;
  // The second question hangs on the OK of the first, so no request goes out until both are
  // confirmed.
  AskAboutDeletion(warningText, [this] { AskAboutDeletion(lastQuestionText, [this] { StartTask(DeleteAccount()); }); });
}

void MainMenuController::AskAboutDeletion(int textKey, Callback<> okAct) {
  OnShowPopup("UserDeletePopup", GeneralPopupView::InitData{.description = LocalizationManager::Localize(textKey),
                                                            .okAct = std::move(okAct),
                                                            .isAndroidBackEnable = true});
}

Routine MainMenuController::DeleteAccount() {
  constexpr int ownAccount = 0;
  const auto answer =
      co_await Net::Http::User::UserApi::DeactivateUserAccaunt(ownAccount, {}, CommonUITools::ShowErrorPopup);
  if (!answer) co_return;
  // A refusal by the server still brings its message, but the player is forgotten only on success,
  // since otherwise the account still exists.
  if (answer->success) Common::FormerPlayer::Forget();
  CommonUITools::ShowPopup(answer->message, true);
}

}  // namespace Varek::Controller::MainMenu
