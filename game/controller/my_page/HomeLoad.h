#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::MyPage {

// Fetches what the home screen shows and fills its parts. It ends in the arrival, in a conversation of the first run,
// or in a popup whose OK loads the screen again.
class HomeLoad : public HomeStep {
 public:
  Routine Run();
  void KeepGreetings() const;  // those that the player hasn't seen yet, for the next visit

 private:
  RoutineOf<bool> LoadMyPageData();
  RoutineOf<bool> GetUserData();
  RoutineOf<bool> RefreshMasters();
  RoutineOf<bool> LoadInformation();
  RoutineOf<bool> BeginDay(ApiErrors onError, ApiOptions options = {});
  RoutineOf<bool> LoadCharacter();
  RoutineOf<bool> LoadGvgSchedule();
  Routine LoadGvgViewParams();
  RoutineOf<bool> LoadTutorialStep();
  Routine GoOn();
  Routine FollowDays();
  Routine ShowFirstStamina();
  Routine TellFailure();
  ApiErrors OnErrorLoadMyPageData();

  static inline bool areMastersOld = false;  // until each table that has changed is here

  int mypageCharacterMstId = 0;
  bool isTutorial = false, isGvgTournamentButton = false;
  TaskHandle backgroundLoad;
};

}  // namespace Varek::Controller::MyPage
