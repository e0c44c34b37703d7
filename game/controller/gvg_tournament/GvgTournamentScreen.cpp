/*
 * Steps that the tournament's screens share: opening a guild's page, loading a banner in the
 * background and moving to another scene by its type.
 */
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"

#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::Controller::GvgTournament {

void GvgTournamentScreen::OnClickGuildInformationButton(int guildDataId) {
  if (guildDataId > 0) GvgEventScreen::OnClickGuildInformationButton(guildDataId);
}

void GvgTournamentScreen::LoadBanner(const std::string& assetName, const std::string& resourceName,
                                     Callback<const SpritePtr&> callback) {
  // The lambda captures nothing and takes its values as parameters, because a coroutine keeps its
  // by-value parameters across a suspension. The caller's references and the temporary lambda
  // itself may be gone by the time the sprite arrives.
  StartTask([](std::string assetName, std::string resourceName, Callback<const SpritePtr&> callback) -> Routine {
    callback(co_await VarekAssetLoader::LoadSpriteFromAssetBundle(assetName, resourceName));
  }(assetName, resourceName, std::move(callback)));
}

void GvgTournamentScreen::GoTo(SceneType scene, const BaseInitialData& data) {
  OnTransitionSceneStart(std::string(NameOf(scene)), data);
}

}  // namespace Varek::Controller::GvgTournament
