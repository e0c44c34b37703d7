#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"

namespace Varek::Manager::Common {

// Decides which movie of the master table plays, fetches it and moves to the movie screen.
//
//   if (!MovieResourceManager::CheckPlayMovie(MovieResourceType::beforeQuestStartPoem, stageId, OpenPoem)) OpenPoem();
//
// After an ordinary move the screen that asked is gone, so what follows the movie must not belong to it. The move is
// made even when the file did not come: the movie then ends at once.
class MovieResourceManager : public Korvo::SceneSingleton<MovieResourceManager> {
 public:
  using Movie = Model::Mst::MovieResourceMstModel;
  using MovieResourceType = Model::Mst::MovieResourceType;

  static constexpr int THRESHOLD_OF_VIDEO_BY_LANGUAGE = 9'000'000;  // movies from this id on have a file a language

  // Plays the first movie of that occasion that may play now. False when there is none; nothing is called then.
  static bool CheckPlayMovie(MovieResourceType type, int value, Callback<> onFinishMovie,
                             bool isSkipClickMovieImage = false, BackType backType = BackType::Black);
  // These three ask neither for the movie's time nor whether it has been seen.
  static bool PlayMovieByMovieResourceId(MovieResourceType type, int value, int movieResourceMstId,
                                         Callback<> onFinishMovie, bool isSkipClickMovieImage = false,
                                         BackType backType = BackType::Black);
  static void PlayMuseumMovie(const Movie& model, Callback<> onFinishMovie, bool isSkipClickMovieImage = false);
  // The current screen waits below the movie; its tasks end.
  static void OnAliveTransitionPlayMovie(const Movie& model, Callback<> onFinishMovie,
                                         bool isSkipClickMovieImage = false);

  // What the operations above start. They end when the move has been asked for.
  static Routine PlayMovie(Movie model, Callback<> onFinishMovie, bool isSkipClickMovieImage, BackType backType);
  static Routine AsyncOnAliveTransitionPlayMovie(Movie model, Callback<> onFinishMovie, bool isSkipClickMovieImage);
  // For a file that is on the device.
  static void OpenMovieScreen(const TutorialMovieInitialData& data);

  static bool IsCanPlay(const Movie& model);
  static bool IsInTime(const Movie& model);  // the same for one that may be seen again, whatever its condition
  static std::string GetResourceName(const Movie& model);
  static bool HasFile(const Movie& model);  // false where it couldn't be fetched: nothing has been shown then
  // For the movie screen: a movie that plays only once has been shown under that name. Others need no mark.
  static void MarkAsPlayed(const Movie& model, const std::string& resourceName);

  // Whether the movies of an area have been fetched.
  static bool IsDownloaded(int questAreaMstId);
  static void SetDownloadFlug(int questAreaMstId);
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::MovieResourceManager;
using Model::Mst::MovieResourceType;
}  // namespace Varek
