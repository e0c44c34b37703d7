#pragma once
#include "engine/core/SceneObject.h"
#include "game/controller/common/ScreenHistory.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Login {
class LoginMenuMainView;
}

namespace Varek::Controller::Login {

// The way from the tap on the title to the first screen: login, the player's data, the server's configuration, the
// legal documents, the master tables. Whatever breaks it off ends in a popup whose button leads to a fresh title.
class LoginSequence : public Component, public ILegalDocumentEventHandler {
 public:
  // A login that is under way is given up for the new one; once the player is in, nothing happens.
  void Start(const Ref<View::Login::LoginMenuMainView>& title);
  void GiveUp() { loginCoroutine.Stop(); }

  void OnLegalDocumentAgree() override;
  void OnLegalDocumentReagree() override;

  // For developers: the screen that the next login leads to in place of the usual one. With an empty name the player
  // stays on the title.
  static inline std::optional<Common::ScreenHistory::QueueData> destination;

  // The classes of the player's own tables, which begin anew with each login.
  static std::vector<const RecordType*> GetLocalUserRecordTypes();

 private:
  // Steps of the gauge. The number is how far it has come when the step begins.
  enum ConnectSequenceType { Login = 0, DownloadUserData = 1, InitializeAssetBundle = 2, Complete = 14 };

  Routine Run();
  Routine ReturnToFreshTitle();
  RoutineOf<bool> StartLoginSequence();
  void Prepare();
  RoutineOf<bool> LogIn();
  bool ServerMigrationExec();
  Routine LoadUser();
  Routine AgreeToLegalDocuments();
  Routine ShowTerms(const char* popupName, bool isChanged);
  void EndTerms();
  RoutineOf<bool> InitializeAfterLogin();
  RoutineOf<bool> DownloadMstSequence();
  Routine DownloadChangedTables();
  void OpenFirstScreen();
  void OpenDestination();

  void ShowMigratedDevice();

  Ref<View::Login::LoginMenuMainView> loginMenuMainView;
  TaskHandle loginCoroutine;
  bool isStartDownload = false;  // the player is in
  bool isAgreeLegalDocument = false;
  bool isRetryWanted = false;
  int nextTutorialMstId = 0;
  Ptr<UserModel> userModel;
};

}  // namespace Varek::Controller::Login
