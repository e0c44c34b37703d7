/*
 * Shows films in nested views: a column of years, a row of films within each year, and a place for
 * each film that can show the film's face or be left without it. Each outer view keeps a template
 * of the next inner one, and the film list passes down from the column. A press ends in the
 * button, which hands its film to the event handler.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/museum/MuseumEvents.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// The museum's films, a row for each year.
namespace Varek::View::Museum {

using EventHandler::Museum::IMuseumMovieEventHandler;
using Model::Mst::MovieResourceMstModel;

// Keeps the film itself, so that a press can pass the whole record on without looking it up again.
class MuseumMovieButton : public BaseButton<IMuseumMovieEventHandler> {
 public:
  // Has to come before the first press, since until then Execute would pass on a default-made
  // model.
  void SetData(const MovieResourceMstModel& movie) { movieResourceMstModel = movie; }

 private:
  void Execute(IMuseumMovieEventHandler& controller) override { controller.OnMuseumMovieButton(movieResourceMstModel); }

  MovieResourceMstModel movieResourceMstModel;
};

class MuseumMovieListView : public Component {
 public:
  void SetUI(const MovieResourceMstModel& movie);
  void SetGrayOut(const MovieResourceMstModel& movie);  // covers it with what has to be done first
  // Switches the whole face, with picture, title and notice, and not just the button. The left and
  // right images belong to the place and have switches of their own.
  void SetMuseumMovieButtonObj(bool isActive) { museumMovieButton->GetObject().SetActive(isActive); }
  void SetMuseumMovieListLeftImage(bool isActive) { museumMovieListLeftImageObj->SetActive(isActive); }
  void SetMuseumMovieListRightImage(bool isActive) { museumMovieListRightImageObj->SetActive(isActive); }

 private:
  // All of a film that its empty place doesn't have.
  class MuseumMovieFace : public Component {
   public:
    WIRED_SELF(MuseumMovieButton, button);
    WIRED(Image, museumMovieThumbImage);
    WIRED(Text, museumMovieTitleText);
    WIRED(SceneObject, museumMovieNotOpenImageObj);
    WIRED(Text, museumMovieNotOpenText);
  };

  WIRED(SceneObject, museumMovieListLeftImageObj);
  WIRED(SceneObject, museumMovieListRightImageObj);
  WIRED(MuseumMovieFace, museumMovieButton);
  PictureLoad thumbLoad;
};

class MuseumMovieYearListView : public Component {
 public:
  // Unsigned, so that it compares with the size of a vector without mixing signs.
  static constexpr size_t minMuseumMovieListViewCountNum = 3;

  // Without any film that may be seen the row goes at once.
  void SetUI(const std::vector<int>& unlockedMovieResourceMstIds, const std::vector<MovieResourceMstModel>& movies);

 private:
  Ref<MuseumMovieListView> InstantiateMuseumMovieListView();

  WIRED(Text, museumMovieListScrollViewTitleText);
  WIRED(ScrollView, museumMovieListScrollView);
  WIRED_TEMPLATE(MuseumMovieListView, museumMovieListPrefab);
};

class MuseumMovieYearListScrollView : public Component {
 public:
  static constexpr size_t verticalScrollEnabledCountNum = 4;

  // The films come by value, so the body has a list of its own to reorder or use up, while the ids
  // are only read.
  void Initialize(const std::vector<int>& unlockedMovieResourceMstIds, std::vector<MovieResourceMstModel> movies);
  // How far the column and each of its rows are scrolled.
  std::vector<Vector2> Places() const;
  // Takes the kind of list that Places returns. An entry names no year, so only its position can
  // tell which row it belongs to.
  void SetPlaces(const std::vector<Vector2>& places);

 private:
  WIRED_SELF(ScrollView, scrollView);
  WIRED_TEMPLATE(MuseumMovieYearListView, museumMovieYearListPrefab);
};

}  // namespace Varek::View::Museum

namespace Varek {
using View::Museum::MuseumMovieYearListScrollView;
}
