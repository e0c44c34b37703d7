/*
 * Loads the tournament's entry page and then greets the player. Start waits for the event's data
 * and the tutorial progress in turn and then asks for the player's guild, whose callback runs
 * Show. Show fills the page, begins the transition in and calls PlayMovie; AfterMovie follows when
 * the movie is over and starts the mini tutorial. The buttons draw on topRes, which Start has
 * stored.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/data/movie/MoviePlayOnceValue.h"
#include "game/data/tutorial/MiniTutorialType.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/gvg_tournament/GvgTournamentTopView.h"

namespace Varek::Controller::GvgTournament {

using Model::Mst::MovieResourceMstModel;
using Net::Http::GvgTournament::EventTopRes;

// The tournament's page up to its first battle, while leagues select its guilds. It greets the player with a movie and
// a mini tutorial, once for each tournament.
class GvgTournamentTopController : public GvgTournamentScreen,
                                   public EventHandler::GvgTournament::IGvgTournamentTopEventHandler,
                                   public IMiniTutorialConversationPopupEventHandler {
 public:
  BackType ViewBackType() const override { return BackType::GvgTournamentSub; }

  void OnScheduleButtonClicked() override { OnShowAnnounce(topRes.schedulePageAnnounceMstId); }
  void OnRuleButtonClicked() override { OnShowAnnounce(topRes.detailRulePageAnnounceMstId); }
  void OnRankingButtonClicked() override {
    // The ranking screen uses these hours to avoid opening on one that nobody has entered.
    GoTo(SceneType::GvgTournamentRanking,
         GvgTournamentRankingInitialData{.notEntryTimeTypes = topRes.notEntryTimeTypes});
  }
  void OnTitleButtonClicked() override {
    // Hands on this page's background, so that the list of titles appears in front of the same
    // one; the rewards below do likewise.
    GoTo(SceneType::GvgTournamentTitle, GvgTournamentTitleInitialData{ViewBackType()});
  }
  void OnRewardButtonClicked() override {
    GoTo(SceneType::GvgTournamentReward, GvgTournamentRewardInitialData{ViewBackType()});
  }
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 private:
  void OnStart() override;
  Routine Start();
  void Show(const Ptr<GuildModel>& ownGuild);
  void PlayMovie();
  void AfterMovie(const MovieResourceMstModel& movie);

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgTournament::GvgTournamentTopView, topView);

  // Static, so it outlasts this controller: opening the page again in the same run doesn't try
  // that movie again. It holds a single id, the latest that failed.
  static inline int missedMovie = 0;  // its file didn't come: it waits for the next start

  EventTopRes topRes;
  bool isReleaseGuild = false;
};
SCENE("GvgTournamentTop", GvgTournamentTopController);

void GvgTournamentTopController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

Routine GvgTournamentTopController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto answer = co_await GvgTournamentApi::GetEventTop({}, LeaveAfterError());
  if (!answer) co_return;
  topRes = *answer;
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(LeaveAfterError());
  if (!progress) co_return;
  isReleaseGuild = progress->HasGuildReleased();
  // The guild comes through a callback and not by co_await, so Show may run after this routine has
  // ended. What it needs is therefore already in topRes and isReleaseGuild.
  GuildControllerApiExtension::GetOwnGuildModel(Guarded(this, [this](const auto& guild) { Show(guild); }));
}

void GvgTournamentTopController::Show(const Ptr<GuildModel>& ownGuild) {
  // No guild model and a guild id of 0 both count as having no guild.
  topView->SetData(topRes, isReleaseGuild, ownGuild && ownGuild->GuildDataModel().GuildDataId() > 0);
  topView->SetUi();
  StartTransitionInAnimation();
  // Comes last, so that the page is already filled when the movie ends or when none is played.
  PlayMovie();
}

void GvgTournamentTopController::PlayMovie() {
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(topRes.movieResourceMstId);
  // Without a movie the mini tutorial doesn't start from here either, since AfterMovie is what
  // starts it.
  if (!movie || movie->movieResourceMstId == missedMovie) return;
  // Played is remembered by resource name and start time together, so a movie whose name is used
  // again with a new start time is shown again.
  if (MoviePlayOnceValue::IsPlaied(movie->resourceName, movie.StartTime())) return;
  // All sound stops for the movie; AfterMovie brings the common music back.
  SoundManager::Instance()->StopAll();
  MovieResourceManager::OnAliveTransitionPlayMovie(movie, Guarded(this, [this, movie] { AfterMovie(movie); }));
}

void GvgTournamentTopController::AfterMovie(const MovieResourceMstModel& movie) {
  // Without the file the player has seen nothing, so the movie isn't marked as played and stays
  // due for a later run.
  if (MovieResourceManager::HasFile(movie))
    MoviePlayOnceValue::SetToPlaied(movie->resourceName, movie.StartTime());
  else
    missedMovie = movie->movieResourceMstId;
  BgmManager::PlayCommon();
  // Follows in either case, whether the movie's file was there or not.
  CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(static_cast<int>(MiniTutorialType::GvgTournamentPreTop));
}

}  // namespace Varek::Controller::GvgTournament
