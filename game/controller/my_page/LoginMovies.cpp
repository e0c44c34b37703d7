/*
 * Plays the movies and presentations whose ids are stored in two lists, and afterwards keeps only
 * the ids that still need their file. SetLoginMovie adds announced ids to the stored lists, Play
 * chooses one list, and PlayBatch goes through it one id at a time. Ids whose file was missing are
 * also noted in a set that both lists share until the process ends, so they are skipped on later
 * visits.
 */
#include "game/controller/my_page/LoginMovies.h"

#include <set>

#include "game/config/LoadedConfig.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/AnimationResourceManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/config/FeatureSections.h"
#include "game/util/Awaited.h"

namespace Varek::Controller::MyPage {

using namespace Data::ResourceFile;
using Model::Mst::MovieResourceMstModel;

namespace {

// Each visit of the home screen would open them again, in vain.
std::set<int>& Missed() {
  // Held by reference and never deleted, so no destructor runs for it at exit.
  static auto& ids = *new std::set<int>;
  return ids;
}

bool IsMissed(int id) { return Missed().contains(id); }

template <class Batch>
void Remember(const std::vector<int>& ids) {
  if (ids.empty()) return;
  Batch batch = Batch::GetValue();
  batch.Add(ids);
  StoredValueBase::SetValue(batch);
}

MovieResourceMstModel FindCurrent(int id) {
  using Movies = Model::Mst::MovieResourceMstModelRepository;
  for (const auto& movie : Movies::GetListBy(&Movies::Record::movieResourceMstId, id))
    if (MovieResourceManager::IsInTime(movie)) return movie;
  return {};
}

}  // namespace

void LoginMovies::SetLoginMovie(const Net::Http::MyPage::MovieResourceMstIdModel& announced) {
  Remember<LoginMovieOrderAValue>(announced.orderA);
  Remember<LoginMovieOrderBValue>(announced.orderB);
}

Routine LoginMovies::Play(loginMovieType order) {
  return order == loginMovieType::OrderA ? PlayBatch<LoginMovieOrderAValue>() : PlayBatch<LoginMovieOrderBValue>();
}

template <class Batch>
Routine LoginMovies::PlayBatch() {
  Batch batch = Batch::GetValue();
  auto& ids = batch.loginMovieResourceMstIdList;
  // True for an empty list as well, so a visit with nothing to play leaves the music alone.
  if (std::ranges::all_of(ids, IsMissed)) co_return;
  for (const int id : ids)
    if (!IsMissed(id) && !co_await PlayMovie(id)) Missed().insert(id);
  // With ids 3, 5 and 8, where only 5 had no file, the stored list becomes just 5.
  std::erase_if(ids, [](int id) { return !IsMissed(id); });
  if (ids.empty())
    Batch::DeleteValue();
  else
    StoredValueBase::SetValue(batch);
  BgmManager::PlayCommon();
}

RoutineOf<bool> LoginMovies::PlayMovie(int movieResourceMstId) {
  const auto movie = FindCurrent(movieResourceMstId);
  // An id without a movie for the present time counts as played, which drops it from the list.
  if (!movie) co_return true;
  if (movie.IsAnimation()) {
    co_await PlayPresentation(movie);
    co_return true;
  }
  co_await Util::Finishes([&](Util::OnEnd onEnd) { MovieResourceManager::OnAliveTransitionPlayMovie(movie, onEnd); });
  co_await Home().UntilUndisturbed();
  co_return MovieResourceManager::HasFile(movie);
}

Routine LoginMovies::PlayPresentation(MovieResourceMstModel movie) {
  const auto flags = co_await Home().GetFlagDictionary();
  // Shared with the callback, which copies the pointer and can still write to it when this routine
  // has ended.
  const auto navigatorTalkMstId = std::make_shared<std::optional<int>>();
  gvgTournamentViewController = AnimationResourceManager::PlayAnimationByGvgTournament(
      LoadedConfig::Get<TournamentConfig>().tournamentEventId, movie, *Home().sceneCanvasRoot,
      [=](int talk) { *navigatorTalkMstId = talk; }, flags);
  BgmManager::StopBgmAll();
  // The view may go away without having named a talk; the id is then 0.
  co_await Home().LetPlayerWatch([&] { return *navigatorTalkMstId || !gvgTournamentViewController; });
  co_await Home().tutorials->Talk(navigatorTalkMstId->value_or(0));
}

void LoginMovies::OnPushByGvgTournamentMovieSkipButton() {
  if (gvgTournamentViewController) gvgTournamentViewController->OnSkip();
}

}  // namespace Varek::Controller::MyPage
