#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/clean/ICleaningEventHandler.h"

namespace Varek::Net::Http::Clean {
struct CleanCheckRes;
}

namespace Varek::Controller::MyPage {

// The way from the home screen into a cleaning.
class HomeCleaning : public HomeStep, public ICleaningEventHandler {
 public:
  // Asks the server on what terms the player may clean, and then the player.
  Routine Offer();
  // Whether a run that was interrupted is to go on; if not, it is given up.
  void ShowPlayingCleaningPopup();

  void OnCleaningOkButtonClicked() override;

 private:
  void ShowCleaningConfirmPopup(const Net::Http::Clean::CleanCheckRes& res);
  void StartAtOnce();
  void Retire();
};

}  // namespace Varek::Controller::MyPage
