#pragma once
#include "game/controller/gvg_event/GvgEventScreen.h"
#include "game/event_handler/gvg_tournament/GvgTournamentInitialData.h"

namespace Varek::Controller::GvgTournament {

// The base of the tournament's screens. One that has nothing to show without its first call ends that with
// LeaveAfterError.
class GvgTournamentScreen : public GvgEvent::GvgEventScreen {
 public:
  BackType ViewBackType() const override { return BackType::GvgTournamentMain; }
  bool IsAutoTransition() const override { return false; }

  void OnClickGuildInformationButton(int guildDataId) override;  // below 1: the guild has been dissolved
  void LoadBanner(const std::string& assetName, const std::string& resourceName, Callback<const SpritePtr&> callback);

 protected:
  using BaseController::OnTransitionSceneStart;
  void GoTo(SceneType scene, const BaseInitialData& data);
};

}  // namespace Varek::Controller::GvgTournament
