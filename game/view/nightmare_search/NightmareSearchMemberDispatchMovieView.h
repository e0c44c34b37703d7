#pragma once
#include "common/manager/sound/SoundManager.h"
#include "game/event_handler/nightmare_search/INightmareSearchTopEventHandler.h"
#include "game/event_handler/nightmare_search/NightmareSearchEvents.h"
#include "game/view/common/MovieView.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::NightmareSearch {

// The movie with which a party leaves, over the screen on which it was chosen.
class NightmareSearchMemberDispatchMovieView : public MovieView {
 public:
  static constexpr const char* movie1FilePath = "vuz/NightmareSearchStart.zid";

  void PlayMovie() {
    SoundManager::Instance()->StopAll();
    MovieView::PlayMovie(movie1FilePath);
  }
};

// The movie ends by itself when they are touched; the screens have nothing to do.
class NightmareSearchMemberDispatchMovieSkipButton : public BaseButton<INightmareSearchMemberSelectEventHandler> {
  void Execute(INightmareSearchMemberSelectEventHandler&) override {}
};
class NightmareSearchMovieSkipButton : public BaseButton<INightmareSearchTopEventHandler> {
  void Execute(INightmareSearchTopEventHandler&) override {}
};

}  // namespace Varek::View::NightmareSearch
