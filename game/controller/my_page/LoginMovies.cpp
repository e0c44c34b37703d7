#include "game/controller/my_page/LoginMovies.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/AnimationResourceManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/config/FeatureSections.h"
#include "game/util/Awaited.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::Controller::MyPage {

using namespace Data::ResourceFile;
using Model::Mst::MovieResourceMstModel;

namespace {

template <class Batch>
void Remember(const std::vector<int>& ids) {
  if (ids.empty()) return;
  Batch batch = Batch::GetValue();
  batch.Add(ids);
  StoredValueBase::SetValue(batch);
}

MovieResourceMstModel FindCurrent(int id) {
  using Movies = Model::Mst::MovieResourceMstModelRepository;
  const DateTime now = ServerTime::Now();
  for (const auto& movie : Movies::GetListBy(&Movies::Record::movieResourceMstId, id))
    if (movie.StartTime() <= now && now < movie.EndTime()) return movie;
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
  const std::vector<int> ids = Batch::GetValue().loginMovieResourceMstIdList;
  if (ids.empty()) co_return;
  for (const int id : ids) co_await PlayMovie(id);
  Batch::DeleteValue();
  BgmManager::PlayCommon();
}

Routine LoginMovies::PlayMovie(int movieResourceMstId) {
  const auto movie = FindCurrent(movieResourceMstId);
  if (!movie) co_return;
  if (movie.IsAnimation()) co_return co_await PlayPresentation(movie);
  co_await Util::Finishes([&](Util::OnEnd onEnd) { MovieResourceManager::OnAliveTransitionPlayMovie(movie, onEnd); });
  co_await Home().UntilUndisturbed();
}

Routine LoginMovies::PlayPresentation(MovieResourceMstModel movie) {
  const auto flags = co_await Home().GetFlagDictionary();
  const auto navigatorTalkMstId = std::make_shared<std::optional<int>>();
  gvgTournamentViewController = AnimationResourceManager::PlayAnimationByGvgTournament(
      LoadedConfig::Get<TournamentConfig>().tournamentEventId, movie, *Home().sceneCanvasRoot,
      [=](int talk) { *navigatorTalkMstId = talk; }, flags);
  BgmManager::StopBgmAll();
  co_await Home().LetPlayerWatch([&] { return *navigatorTalkMstId || !gvgTournamentViewController; });
  co_await Home().tutorials->Talk(navigatorTalkMstId->value_or(0));
}

void LoginMovies::OnPushByGvgTournamentMovieSkipButton() {
  if (gvgTournamentViewController) gvgTournamentViewController->OnSkip();
}

}  // namespace Varek::Controller::MyPage
