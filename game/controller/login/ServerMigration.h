#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/event_handler/login/LoginEvents.h"

namespace Varek::Controller::Login {

// The move of an account from the Asian servers to the American ones. The player agrees and gets an id; the device
// forgets all else, logs in over there as a new one, and shows that id at each login until the move is finished.
class ServerMigration : public Component, public IServerMigrationEventHandler {
 public:
  static void ShowServerMigrationAgree();
  void OnServerMigrationAgree() override { StartTask(Agree()); }
  // A step of the login. False: that ends here, as the account has moved or its region has no servers any more.
  static RoutineOf<bool> ServerMigrationExec();
  void OnServerMigrationFinish() override;

 private:
  static Routine Agree();
  static void ShowServerMigrationDecide();
  static void DeleteUserForServerMigration();
  static void ShowServerMigrationFinish();
};

}  // namespace Varek::Controller::Login
