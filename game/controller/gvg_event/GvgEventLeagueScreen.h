#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/controller/gvg_event/GvgEventScreen.h"
#include "game/event_handler/gvg_event/GvgEventEvents.h"
#include "game/event_handler/gvg_event/GvgEventInitialData.h"

namespace Varek::Controller::GvgEvent {

// The base of the screens that say what a league gives. They begin with that of the player's guild, and another one can
// be chosen.
class GvgEventLeagueScreen : public GvgEventScreen, public EventHandler::GvgEvent::IGvgEventleagueChangeEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }

  void OnClickGvgEventleagueSelectButtonClicked();
  void OnGvgEventleagueSelectPopupOkButtonClicked(int gvgEventleagueType) override;

 protected:
  void OnStart() override;
  // Fetches what that league gives, and shows it. False: there was no answer, and nothing has changed.
  virtual RoutineOf<bool> Load(int league, ApiErrors onError) = 0;

  Ptr<Model::GvgEvent::GvgEventTopModel> gvgEventTopModel;

 private:
  Routine Show(int league);

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(Button, gvgEventleagueSelectButton);
  WIRED(Text, gvgEventleagueSelectButtonText);
  int leagueId{};  // 0 until the first one is there
};

}  // namespace Varek::Controller::GvgEvent
