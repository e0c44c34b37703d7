#pragma once
#include "game/controller/my_page/HomeStep.h"

namespace Varek::Controller::MyPage {

// All that greets the player before the home screen moves in, one thing after the other. It is a root of its own in the
// scene: a movie switches the screen's object off, and with it the tasks of everything on that.
class HomeArrival : public HomeStep {
 public:
  void Start(TaskHandle backgroundLoad) { StartTask(ExecuteInitialProcess(std::move(backgroundLoad))); }

 private:
  Routine ExecuteInitialProcess(TaskHandle backgroundLoad);
  Routine ExecuteInitialProcess2();
  Routine Step(Routine step);

  Routine RemindOfNotifications();
  Routine TellOfPurchases();
  static bool PlaysMovieAfterLoginBonus();
  static Routine NoteNotificationPermission();
  Routine SettleOpenQuest();
  Routine RetireQuest();
  Routine SettleOpenCleaning();
  Routine ShowAnnouncements();
  Routine Tell(int textKey);
};

}  // namespace Varek::Controller::MyPage
