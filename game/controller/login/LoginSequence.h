#pragma once
#include "engine/core/scene/Wired.h"
#include "game/controller/common/screen/ScreenHistory.h"
#include "game/controller/login/LoginDownloads.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/event_handler/tutorial/IDownloadSizePopupEventHandler.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Login {
class LoginMenuMainView;
}

namespace Varek::Controller::Login {

class FirstScreen;

// The way from the tap on the title to the first screen: login, the player's data, the server's configuration, the
// legal documents, the player's settings, the downloads. Whatever breaks it off ends in a popup whose button leads to a
// fresh title.
class LoginSequence : public Component,
                      public ILegalDocumentEventHandler,
                      public EventHandler::Tutorial::IDownloadSizePopupEventHandler {
 public:
  // A login that is under way is given up for the new one; once the player is in, nothing happens.
  void Start(const Ref<View::Login::LoginMenuMainView>& title, const Ref<FirstScreen>& wayOn);
  void GiveUp() { loginCoroutine.Stop(); }

  void OnLegalDocumentAgree() override;
  void OnLegalDocumentReagree() override;
  void OnDownloadSizePopupOkButtonClicked() override;
  void OnDownloadSizePopupCancelButtonClicked() override;

  // For developers: the screen that the next login leads to in place of the usual one. With an empty name the player
  // stays on the title.
  static inline std::optional<Common::ScreenHistory::QueueData> destination;

  // The classes of the player's own tables, which begin anew with each login.
  static std::vector<const RecordType*> GetLocalUserRecordTypes();

 private:
  Routine Run();
  RoutineOf<bool> StartLoginSequence();
  void Prepare();
  RoutineOf<bool> LogIn();
  Routine LoadUser();
  Routine AgreeToLegalDocuments();
  Routine ShowTerms(const char* popupName, bool isChanged);
  void EndTerms();
  RoutineOf<bool> InitializeAfterLogin();
  Routine PreReadSkeletonData();
  void OpenFirstScreen();
  void OpenDestination();

  void ShowMigratedDevice();

  WIRED_SELF(LoginDownloads, downloads);
  AUTHORED(std::vector<std::string>, skeletonAssets);  // the names of the rigs that most screens need

  Ref<View::Login::LoginMenuMainView> loginMenuMainView;
  Ref<FirstScreen> firstScreen;
  TaskHandle loginCoroutine;
  bool isStartDownload = false;  // the player is in
  bool isAgreeLegalDocument = false;
  int nextTutorialMstId = 0;
  Ptr<UserModel> userModel;
  std::optional<std::string> lifeTime;
};

}  // namespace Varek::Controller::Login
