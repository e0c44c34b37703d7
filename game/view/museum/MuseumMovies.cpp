/*
 * Builds the film list as a column of rows, one for each year and one for the PVs, each with its
 * own scrolling tiles. Initialize sorts and groups the films, and each row then decides which of
 * them get a tile. Unlocked films can be pressed, locked ones are greyed out or left out depending
 * on their term. Places and SetPlaces save and restore the scroll positions of the column and its
 * rows.
 */
#include "game/view/museum/MuseumMovies.h"

#include <algorithm>
#include <map>

#include "engine/core/Log.h"
#include "game/asset_bundle/museum/MuseumAssetLoader.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Museum {

using Model::Mst::MovieResourceType;
using Model::Mst::MuseumTermType;

namespace {

constexpr const char* museumMoviePVListScrollViewTitleText = "PV";

bool IsPV(const MovieResourceMstModel& movie) { return movie->type == static_cast<int>(MovieResourceType::museumPV); }

// Asked only about locked films: those with one of these three terms stay out of the list, the
// others get a grey tile with the text of their term.
bool ShowsItsTerm(const MovieResourceMstModel& movie) {
  const auto term = static_cast<MuseumTermType>(movie->museumTermType);
  return term != MuseumTermType::None && term != MuseumTermType::QuestVisible && term != MuseumTermType::ServerDirect;
}

}  // namespace

void MuseumMovieListView::SetUI(const MovieResourceMstModel& movie) {
  museumMovieButton->button->SetData(movie);
  museumMovieButton->museumMovieTitleText->SetText(movie->movieTitle);
  thumbLoad.Start(this, MuseumAssetLoader::LoadMuseumMovieThumbSprite(movie), [this](const SpritePtr& thumb) {
    // Without a sprite the image isn't switched on.
    if (!thumb) return;
    museumMovieButton->museumMovieThumbImage->SetSprite(thumb);
    museumMovieButton->museumMovieThumbImage->GetObject().SetActive(true);
  });
}

// Follows SetUI, which has already set the title and begun to load the picture; only the title
// gives way to the text of the term.
void MuseumMovieListView::SetGrayOut(const MovieResourceMstModel& movie) {
  museumMovieButton->button->SetInteractable(false);
  museumMovieButton->museumMovieTitleText->GetObject().SetActive(false);
  museumMovieButton->museumMovieNotOpenImageObj->SetActive(true);
  museumMovieButton->museumMovieNotOpenText->GetObject().SetActive(true);
  museumMovieButton->museumMovieNotOpenText->SetText(movie->museumTermText);
}

Ref<MuseumMovieListView> MuseumMovieYearListView::InstantiateMuseumMovieListView() {
  return AddCopy<MuseumMovieListView>(museumMovieListPrefab, museumMovieListScrollView->Content().Get());
}

void MuseumMovieYearListView::SetUI(const std::vector<int>& unlockedMovieResourceMstIds,
                                    const std::vector<MovieResourceMstModel>& movies) {
  // The title is taken from front(), which needs at least one film.
  if (movies.empty()) return;
  // The first film can speak for the whole row, since Initialize never mixes PVs with other films,
  // nor one year with another.
  museumMovieListScrollViewTitleText->SetText(IsPV(movies.front())
                                                  ? museumMoviePVListScrollViewTitleText
                                                  : std::to_string(movies.front().MuseumStartTime().Year()));
  std::vector<Ref<MuseumMovieListView>> tiles;
  for (const auto& movie : movies) {
    const bool isUnlocked = std::ranges::count(unlockedMovieResourceMstIds, movie->movieResourceMstId) > 0;
    if (!isUnlocked && !ShowsItsTerm(movie)) continue;
    tiles.push_back(InstantiateMuseumMovieListView());
    tiles.back()->SetUI(movie);
    if (!isUnlocked) tiles.back()->SetGrayOut(movie);
  }
  // Removed at once, because Initialize counts the children of the column right after adding the
  // rows.
  if (tiles.empty()) return GetObject().DestroyNow();
  // Fills a short row with tiles that have no button: if the minimum were 4, two films would be
  // followed by two blanks.
  while (tiles.size() < minMuseumMovieListViewCountNum) {
    tiles.push_back(InstantiateMuseumMovieListView());
    tiles.back()->SetMuseumMovieButtonObj(false);
  }
  tiles.front()->SetMuseumMovieListLeftImage(true);
  // Set after the filling, so the right end falls on the last tile even if that is a blank. With a
  // single tile both ends fall on it.
  tiles.back()->SetMuseumMovieListRightImage(true);
}

// The newest year first, and the newest film first in it; at last those that advertise the game.
void MuseumMovieYearListScrollView::Initialize(const std::vector<int>& unlockedMovieResourceMstIds,
                                               std::vector<MovieResourceMstModel> movies) {
  SceneObject& column = *scrollView->Content();
  const auto addRow = [&](const std::vector<MovieResourceMstModel>& ofRow) {
    AddCopy<MuseumMovieYearListView>(museumMovieYearListPrefab, &column)->SetUI(unlockedMovieResourceMstIds, ofRow);
  };
  std::vector<MovieResourceMstModel> advertising;
  // Copied before the sorting, so the PVs keep the order in which they were given.
  std::ranges::copy_if(movies, std::back_inserter(advertising), IsPV);

  // Stable, so films with the same start time also keep their given order.
  std::ranges::stable_sort(movies, std::greater(), [](const auto& movie) { return movie.MuseumStartTime(); });
  std::map<int, std::vector<MovieResourceMstModel>, std::greater<>> years;
  for (const auto& movie : movies) {
    // An unset start time goes under the key 0. That group is dropped below, so such a film gets
    // no row unless it is a PV, which the other list already holds.
    auto& ofYear = years[movie->museumStartTime == DateTime() ? 0 : movie.MuseumStartTime().Year()];
    if (!IsPV(movie)) ofYear.push_back(movie);
  }
  // erase returns the number of removed keys, so the warning comes only if there was such a group.
  if (years.erase(0)) Log::Warning("MuseumStartTimeが設定されていません");
  for (const auto& [year, ofYear] : years) addRow(ofYear);
  addRow(advertising);
  // Counts only the rows that are left, as those without tiles have removed themselves by now. A
  // short column doesn't scroll.
  scrollView->SetDirections(false, column.Children().size() >= verticalScrollEnabledCountNum);
}

// The order is that in which the search finds the scroll views, and SetPlaces relies on the same
// order.
std::vector<Vector2> MuseumMovieYearListScrollView::Places() const {
  std::vector<Vector2> places;
  for (const auto& view : GetObject().GetComponentsInChildren<ScrollView>())
    places.push_back(view->Content()->GetTransform().AnchoredPosition());
  return places;
}

void MuseumMovieYearListScrollView::SetPlaces(const std::vector<Vector2>& places) {
  const auto views = GetObject().GetComponentsInChildren<ScrollView>();
  // Positions are matched by index and not by year, so they fit only when the same rows have been
  // built again. The smaller size is the limit in case the number of rows has changed.
  for (size_t i = 0; i < std::min(views.size(), places.size()); i++)
    views[i]->Content()->GetTransform().SetAnchoredPosition(places[i]);
}

}  // namespace Varek::View::Museum
