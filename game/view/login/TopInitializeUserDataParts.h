#pragma once
#include "game/config/AppConfig.h"
#include "game/view/login/LoginButtons.h"
#include "game/view/login/SelectButtons.h"

namespace Varek::View::Login {

// What a new device is asked before the title: in which country the player lives.
class TopInitializeServerMigrationUserDataParts : public Component {
 public:
  using ServerType = Config::ServerType;

  Callback<CountryCode, ServerType> onFinish;

 protected:
  void OnStart() override;
  virtual ServerType SelectServerType() const { return ServerType::US; }

  // What was chosen last, in its place on the panel. With all answers the player can go on.
  void ShowAnswer(Text& place, const std::string& answer);

 private:
  void OnSelectButtonClickCountry();
  void SetCountry(CountryCode value);
  void OnSelectCountryFinishButtonClick();

  WIRED(Text, titleText);
  WIRED(Text, questionText);
  WIRED(Button, selectCountryButton);
  WIRED(Text, selectedCountryText);
  WIRED(Button, selectFinishButton);
  CountryCode country{-1};
};

// The same where each region has servers of its own, and for players who bring an account along.
class TopInitializeUserDataParts : public TopInitializeServerMigrationUserDataParts {
 protected:
  void OnStart() override;
  ServerType SelectServerType() const override { return server; }

 private:
  void OnSelectButtonClickServer();
  void OnServerDiscriptionButtonClick();
  void SetServer(ServerType value);
  void OnSelectTakeOverButtonFromIdClick();
  void OnSelectTakeOverButtonFromSnsClick();

  WIRED(Button, selectServerButton);
  WIRED(Text, selectedServerText);
  WIRED(Button, serverDiscriptionButton);
  WIRED(Button, takeOverFromIdButton);
  WIRED(Button, takeOverFromSnsButton);
  ServerType server = ServerType::UNKNOWN;
};

}  // namespace Varek::View::Login
