#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/config/AppConfig.h"
#include "game/data/quest_out_battle/QuestMapGroupType.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupButtons.h"
#include "game/view/login/LoginButtons.h"
#include "game/view/login/LoginSceneScript.h"
#include "game/view/login/LoginTopPartsView.h"

namespace Varek::View::Login {

// The title behind the company's logo: its picture, the way in, the menu and the version.
class LoginMenuMainView : public Component {
 public:
  using MapGroup = Model::QuestOutBattle::QuestMapGroupType;

  // The picture shows how far the player has come in the story, and an evening once the game is over.
  void TopPartsAppears(MapGroup questMapGroupType, bool cannnotPlayGame);
  void TopStartDisappears();
  void SupportButtonAppears();
  void SupportButtonDisappears();

  // The region and the version, and by which number the player is known once the account has moved.
  void SetVersionText();
  void SetServerMigrationVersionText(Config::ServerType type);

  // What a developer sees of the login.
  LoginMenuMainView& SetupHostText();
  LoginMenuMainView& SetupUidText();
  LoginMenuMainView& SetupUuidText();
  LoginMenuMainView& SetLogText(const std::string& text);

 protected:
  void OnStart() override;

 private:
  WIRED(SceneObject, topPartsContainer);
  WIRED(TransitionSceneButton, topStartParts);  // the whole screen
  WIRED(ShowPagePopupButton, supportButton);
  WIRED(SelectHostButton, selectHostButton);
  WIRED_SELF(LoginSceneScript, sceneScript);
  WIRED(Text, versionText);
  WIRED(Text, hostText);
  WIRED(Text, uidText);
  WIRED(Text, uuidText);
  WIRED(Text, logText);

  Ref<CanvasGroup> supportButtonCanvasGroup;
  Ref<LoginTopPartsView> topParts;
  Ref<Image> topStartImage;
};

}  // namespace Varek::View::Login
