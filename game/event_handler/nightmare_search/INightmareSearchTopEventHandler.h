#pragma once
#include "game/Varek.h"

namespace Varek::View::NightmareSearch {
class NightmareSearchQuestOverviewView;
class NightmareSearchSpaceBuyPopupView;
}  // namespace Varek::View::NightmareSearch

namespace Varek::EventHandler::NightmareSearch {

// What the views of the nightmares' searches tell the screen on which they are listed.
class INightmareSearchTopEventHandler {
 public:
  virtual void OnShowResultPopup(int nightmareSearchDataId) = 0;
  virtual void OnShowSpaceBuyPopupPopup() = 0;
  virtual void OnShowTeamConfirmPopup(Ref<View::NightmareSearch::NightmareSearchQuestOverviewView> view) = 0;
  virtual void OnNightmareSearchSpaceBuyPopupButtonClick(
      Ref<View::NightmareSearch::NightmareSearchSpaceBuyPopupView> view) = 0;
  virtual void OnTransitionAreaSelect() = 0;
  virtual void OnRestartNightmareSearch() = 0;   // the same party, for the same area
  virtual void OnCompleteNightmareSearch() = 0;  // the player has seen the result
  virtual void OnStartMoviePlayButtonClick() = 0;
};

}  // namespace Varek::EventHandler::NightmareSearch

namespace Varek {
using EventHandler::NightmareSearch::INightmareSearchTopEventHandler;
}
