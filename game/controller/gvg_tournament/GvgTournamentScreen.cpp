#include "game/controller/gvg_tournament/GvgTournamentScreen.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::Controller::GvgTournament {

void GvgTournamentScreen::OnClickGuildInformationButton(int guildDataId) {
  if (guildDataId > 0) GvgEventScreen::OnClickGuildInformationButton(guildDataId);
}

void GvgTournamentScreen::GoTo(SceneType scene, const BaseInitialData& data) {
  OnTransitionSceneStart(std::string(NameOf(scene)), data);
}

}  // namespace Varek::Controller::GvgTournament
