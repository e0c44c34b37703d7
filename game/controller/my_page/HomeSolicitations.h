#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::MyPage {

// What the server wants the player asked on arrival: to join a guild, to take part in its battles, or to come back.
class HomeSolicitations : public HomeStep {
 public:
  // Each ends at once when it isn't due, otherwise when the player has closed it.
  Routine ExeGuildSolicitationRoutine();
  Routine ExeColosseumSolicitationRoutine();
  Routine ExeColosseumComebackSolicitationRoutine();

  void Close(Callback<> then = {});
  void ShowColosseumDetails();
  void ShowComebackDetails();

 private:
  template <class Value>
  Routine Solicit(const char* popupName, const auto& offer, std::string timeText = {});
  void ShowDetails(const std::string& url, int announceMstId);

  Ref<PopupView> popup;  // while it is up
};

}  // namespace Varek::Controller::MyPage
