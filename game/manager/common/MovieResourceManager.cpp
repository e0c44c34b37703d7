/*
 * Finds movies in the master table by occasion and value, and leads the chosen one to the screen.
 * CheckPlayMovie picks by time and by whether a movie has been seen, while the other entries take
 * the one they are told. Both routines wait for the file first and then ask for the move, as an
 * ordinary one or as a transition above the living screen. The movie screen reports back through
 * MarkAsPlayed, and CheckCondition reads those marks at the next choice.
 */
#include "game/manager/common/MovieResourceManager.h"

#include <set>

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieCacheManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Manager::Common {
namespace {

using Movie = MovieResourceManager::Movie;
using Model::Mst::MovieResourceCondition;

std::vector<Movie> MoviesOf(MovieResourceType type, int value) {
  return Model::Mst::MovieResourceMstModelRepository::GetWhere(
      [=](const auto& row) { return row.type == static_cast<int>(type) && row.value == value; });
}

// Type 2, value 15 and the name intro give
// MovieResourceCheckConditionType2Value15ResourceNameintro. Where the name carries a language, a
// movie seen in one language still counts as unseen in another.
std::string PlayedKey(const Movie& movie, const std::string& resourceName) {
  return fmt::format("MovieResourceCheckConditionType{}Value{}ResourceName{}", movie->type, movie->value, resourceName);
}

std::string DownloadedKey(int questAreaMstId) {
  return fmt::format("MovieResourceDownloadQuestAreaMstId{}", questAreaMstId);
}

void SetMark(const std::string& key) {
  Preferences::SetInt(key, 1);
  Preferences::Save();
}

// What was to be shown without its file waits for the next start: a screen that comes back after its movie would open
// it again and again.
std::set<std::string>& Missed() {
  // Created on the heap and never freed, so that it can still be used while static objects are
  // destroyed at exit.
  static auto& keys = *new std::set<std::string>;
  return keys;
}

bool CheckCondition(const Movie& movie) {
  const auto condition = static_cast<MovieResourceCondition>(movie->condition);
  // Besides once, only none lets a movie play; a condition with another value turns it down.
  if (condition != MovieResourceCondition::once) return condition == MovieResourceCondition::none;
  const std::string key = PlayedKey(movie, MovieResourceManager::GetResourceName(movie));
  return Preferences::GetInt(key) != 1 && !Missed().contains(key);
}

// Nobody is to tap anything before the move, which begins when the file is there.
RoutineOf<std::string> Fetch(Movie movie) {
  IEventMask::Instance()->Show(MaskType::Transition);
  const std::string name = MovieResourceManager::GetResourceName(movie);
  co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(name);
  // An entry in the log is what lets ClearExpiredCache and ClearAllCache delete a file, so movies
  // that must stay are not entered.
  if (!movie->canNotDeleteLocal) MovieCacheManager::CacheMovie(name);
  co_return name;
}

}  // namespace

bool MovieResourceManager::CheckPlayMovie(MovieResourceType type, int value, Callback<> onFinishMovie,
                                          bool isSkipClickMovieImage, BackType backType) {
  const auto movies = MoviesOf(type, value);
  // Several rows may share an occasion. The first that may play wins, and once it has been seen
  // the next gets its turn.
  const auto movie = std::ranges::find_if(movies, IsCanPlay);
  if (movie == movies.end()) return false;
  // The task belongs to this manager and not to the screen that asked. True means only that the
  // fetch has been started.
  Instance().StartTask(PlayMovie(*movie, std::move(onFinishMovie), isSkipClickMovieImage, backType));
  return true;
}

bool MovieResourceManager::PlayMovieByMovieResourceId(MovieResourceType type, int value, int movieResourceMstId,
                                                      Callback<> onFinishMovie, bool isSkipClickMovieImage,
                                                      BackType backType) {
  const auto movies = MoviesOf(type, value);
  const auto movie =
      std::ranges::find_if(movies, [=](const Movie& one) { return one->movieResourceMstId == movieResourceMstId; });
  // The id is looked up only among the rows of this type and value, so an id from another occasion
  // gives false.
  if (movie == movies.end()) return false;
  Instance().StartTask(PlayMovie(*movie, std::move(onFinishMovie), isSkipClickMovieImage, backType));
  return true;
}

void MovieResourceManager::PlayMuseumMovie(const Movie& model, Callback<> onFinishMovie, bool isSkipClickMovieImage) {
  Instance().StartTask(PlayMovie(model, std::move(onFinishMovie), isSkipClickMovieImage, BackType::Black));
}

void MovieResourceManager::OnAliveTransitionPlayMovie(const Movie& model, Callback<> onFinishMovie,
                                                      bool isSkipClickMovieImage) {
  Instance().StartTask(AsyncOnAliveTransitionPlayMovie(model, std::move(onFinishMovie), isSkipClickMovieImage));
}

// Model and callback are taken by value, because the routine goes on after the caller's references
// may have ended.
Routine MovieResourceManager::PlayMovie(Movie model, Callback<> onFinishMovie, bool isSkipClickMovieImage,
                                        BackType backType) {
  const std::string name = co_await Fetch(model);
  OpenMovieScreen({.movieFileName = name,
                   .movieResourceMstModel = model,
                   .onFinishMovie = onFinishMovie,
                   .isSkipClickMovieImage = isSkipClickMovieImage,
                   .viewBackType = backType});
}

Routine MovieResourceManager::AsyncOnAliveTransitionPlayMovie(Movie model, Callback<> onFinishMovie,
                                                              bool isSkipClickMovieImage) {
  const std::string name = co_await Fetch(model);
  OpenMovieScreen({.movieFileName = name,
                   .movieResourceMstModel = model,
                   .onFinishMovie = onFinishMovie,
                   .isOnAliveTransition = true,
                   .isSkipClickMovieImage = isSkipClickMovieImage});
}

void MovieResourceManager::OpenMovieScreen(const TutorialMovieInitialData& data) {
  const std::string scene(NameOf(SceneType::TutorialMovie));
  if (data.isOnAliveTransition) {
    CurrentScreen::Send<ITransitionSceneStartEventHandler>([&](auto& screen) {
      screen.OnAliveTransitionSceneStart(scene, data, ITransitionSceneStartEventHandler::TransitionTime, false);
    });
  } else {
    CurrentScreen::GoTo(scene, data);
  }
}

bool MovieResourceManager::IsCanPlay(const Movie& model) {
  // A null model is only logged here. IsInTime then returns false for it, and must come first, as
  // CheckCondition reads the model without asking.
  if (!model) Log::Debug("modelがnullのため再生できない");
  return IsInTime(model) && CheckCondition(model);
}

bool MovieResourceManager::IsInTime(const Movie& model) {
  // A default DateTime in the table means no limit on that side. A row with neither time set is in
  // time at any moment, and both limits themselves still count as inside.
  const DateTime now = ServerTime::JstNow(), unset;
  return model && (model->startTime == unset || model->startTime <= now) &&
         (model->endTime == unset || now <= Model::Mst::ActualEnd(model->endTime));
}

std::string MovieResourceManager::GetResourceName(const Movie& model) {
  // Id 8,999,999 keeps its plain name in every language. From 9,000,000 on, and in a language
  // other than Japanese, the name intro becomes intro_ followed by the language's folder name.
  if (model->movieResourceMstId < THRESHOLD_OF_VIDEO_BY_LANGUAGE || LocalizationManager::Language() == LanguageType::JP)
    return model->resourceName;
  return model->resourceName + "_" + LocalizationManager::GetLanguageFolderName();
}

bool MovieResourceManager::HasFile(const Movie& model) {
  return ResourceFileManager::IsExist(ResourceFileDownloadManager::MovieResourceName(GetResourceName(model)));
}

void MovieResourceManager::MarkAsPlayed(const Movie& model, const std::string& resourceName) {
  if (!model || model->condition != static_cast<int>(MovieResourceCondition::once)) return;
  // The name must be the one GetResourceName gives, since CheckCondition builds its key from that;
  // under another name the mark would not be found.
  const std::string key = PlayedKey(model, resourceName);
  // The file decides how long the mark lasts: in Preferences when it is there, in memory for this
  // run when it isn't.
  if (ResourceFileManager::IsExist(ResourceFileDownloadManager::MovieResourceName(resourceName)))
    SetMark(key);
  else
    Missed().insert(key);
}

bool MovieResourceManager::IsDownloaded(int questAreaMstId) {
  return Preferences::GetInt(DownloadedKey(questAreaMstId)) == 1;
}

void MovieResourceManager::SetDownloadFlug(int questAreaMstId) { SetMark(DownloadedKey(questAreaMstId)); }

}  // namespace Varek::Manager::Common
