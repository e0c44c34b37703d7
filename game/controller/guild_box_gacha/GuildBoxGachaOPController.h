#pragma once
#include "game/controller/common/BaseController.h"

namespace Varek::Controller::GuildBoxGacha {

// Plays the opening movie of the guild's box, and leads on to that.
class GuildBoxGachaOPController : public BaseController {
 public:
  using BaseController::OnTransitionSceneStart;

  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::GuildBoxGacha; }
  bool IsPlayBgmCommon() const override { return false; }
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;

  // The player hasn't seen the movie yet, and its time isn't over. Asking for it once is enough for a device.
  static bool TakeOpening();
  // The current screen goes. False without such a movie; nothing happens then.
  static bool PlayOpening();

 protected:
  void OnStart() override { StartTask(StartMovie()); }

 private:
  Routine StartMovie();
};

}  // namespace Varek::Controller::GuildBoxGacha
