/*
 * Plays the opening movie of the guild's box and leads on to the box page. TakeOpening decides
 * whether the opening is due and uses up the first visit, while PlayOpening just starts the movie,
 * so the box page can call either on its own. With or without a movie, the way ends in
 * MovieEndTransition.
 */
#include "game/controller/guild_box_gacha/GuildBoxGachaOPController.h"

#include "game/data/guild_box_gacha/GuildGachaConfigValue2.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/view/common_canvas/SystemCanvas.h"

namespace Varek::Controller::GuildBoxGacha {

SCENE("GuildBoxGachaOP", GuildBoxGachaOPController);

namespace {

constexpr float leavingTime = 1.25f;
constexpr const char* box = "GuildBoxGachaTop";

MovieResourceManager::Movie OpeningMovie() {
  constexpr int movieResourceMstId = 39;
  return Model::Mst::MovieResourceMstModelRepository::GetByMstId(movieResourceMstId);
}

// The movie may have been asked for on the box's own screen, to which going back is not to lead.
void MovieEndTransition() {
  std::erase_if(BaseController::queueDatas(), [](const auto& entry) { return entry.scene == box; });
  BaseController::Instance()->OnTransitionSceneStart(box, LoadMode::Additive,
                                                     [] { SystemCanvas::Instance()->ExecuteFadeEffect(); });
}

}  // namespace

bool GuildBoxGachaOPController::TakeOpening() {
  auto seen = GuildGachaConfigValue2::GetGuildGachaConfigValue();
  // The first call gets true and stores false; later ones return here without writing.
  if (!std::exchange(seen.isFirstTransition, false)) return false;
  GuildGachaConfigValue2::SetGuildGachaConfigValue(seen);
  // The visit is used up even when the movie is outside its period.
  return MovieResourceManager::IsInTime(OpeningMovie());
}

bool GuildBoxGachaOPController::PlayOpening() {
  const auto movie = OpeningMovie();
  // A false result tells the caller that no movie will lead on, so it has to continue by itself.
  if (movie) MovieResourceManager::PlayMuseumMovie(movie, MovieEndTransition);
  return static_cast<bool>(movie);
}

Routine GuildBoxGachaOPController::StartMovie() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::StopBgmAll();
  // Called for its effect alone: with the flag used up, the box page does not play the opening
  // again.
  TakeOpening();
  if (!PlayOpening()) MovieEndTransition();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void GuildBoxGachaOPController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                       Callback<> callback) {
  // Replaces the plain start so that leaving this scene takes leavingTime.
  PreTransitionSequence(
      sceneName,
      TransitionSequence({.sceneName = sceneName, .callback = std::move(callback), .time = leavingTime, .mode = mode}));
}

}  // namespace Varek::Controller::GuildBoxGacha
