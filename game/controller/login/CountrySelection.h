#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/config/AppConfig.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/global/CountryCode.h"

namespace Engine {
class Animator;
}

namespace Varek::Controller::Login {

using Config::ServerType;

// In which country the player lives, and on which region's servers they play. Asked once on each device.
class CountrySelection : public Component, public ICountrySelectEventHandler {
 public:
  // False when nobody has chosen yet. Otherwise that region's servers count from now on.
  static bool TakeOverStored();
  // Shows the questions; the animator's "IsInitialized" tells when they are answered.
  void StartSelectCountry(SceneObject& place, const Ref<Animator>& logoAnimator);
  // The questions are over, answered or not.
  void End();

  static void SaveCountryCodeAndServerType(CountryCode country, ServerType server);

  void OnCountrySelectButtonClick(Ref<View::Login::SelectButtonBase> button) override;
  void OnServerSelectButtonClick(Ref<View::Login::SelectButtonBase> button) override;
  void OnServerDiscriptionButtonClick() override;

 private:
  Ref<SceneObject> topInitializeUserDataPartsInstance;
};

}  // namespace Varek::Controller::Login
