#pragma once
#include "game/event_handler/common/BaseInitialData.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/model/mst/MovieResourceMstModel.h"

namespace Varek::Controller::Tutorial {

// What plays, and where the player goes afterwards. Most have a file of their name.
ENUM(MoviePattern, none, pattern1, pattern2, GvGTutorialOP1, GvGTutorialOP2, GvGTutorialMovie1, GvGTutorialMovie2,
     GvGTutorialMovie3, GvGTutorialMovie4, GvGWinMovie, QuestHartedMovie_Global, QuestRealMovie,
     QuestRealIntroductionMovie, QuestResultReal0410Movie, QuestFusionIntroductionMovie, QuestResultFusion0427Movie,
     YugouEndMovie, ColoDrellLastMovie, EndingMovie, StuffedrollMovie)

// What the screen "TutorialMovie" is opened with. After an ordinary move to it the caller is gone: the callbacks then
// act on BaseController::Instance(), and are not Guarded.
struct TutorialMovieInitialData {
  MoviePattern moviePattern{};
  int playCount{};                 // which half of a pattern that has two
  BaseInitialData initialDataObj;  // for the screen that follows
  std::string movieFileName;       // empty: the master's
  Model::Mst::MovieResourceMstModel movieResourceMstModel;
  Callback<> onFinishMovie;
  bool isOnAliveTransition{};    // the caller waits below, and the movie closes itself
  bool isSkipClickMovieImage{};  // a tap on the movie ends it
  BackType viewBackType = BackType::Black;
  Callback<> onSkipMovie;  // in place of onFinishMovie, when ColoDrellLastMovie was skipped
};

// Its other form: movies one after another, by their resource names.
struct InitialMovieListData {
  std::vector<std::string> movieNameList;
  Callback<> callback;
};

}  // namespace Varek::Controller::Tutorial

namespace Varek {
using Controller::Tutorial::InitialMovieListData;
using Controller::Tutorial::MoviePattern;
using Controller::Tutorial::TutorialMovieInitialData;
}  // namespace Varek
