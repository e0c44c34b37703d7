/*
 * Shows the tournament's main page, with the player's guild facing its opponent, and leads on to
 * the bracket, titles, rewards, rules and bets. Start stores the answer in topRes, hands it to the
 * view, waits for both flags and then has the view draw itself. The buttons for the rules and the
 * opponent read topRes again later. If the player's guild has no group and the tournament is over,
 * the winner's flag takes its place.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/gvg_tournament/GvgTournamentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/gvg_tournament/GvgTournamentMainTopView.h"

namespace Varek::Controller::GvgTournament {

using namespace EventHandler::GvgTournament;
using Net::Http::GvgTournament::MainEventTopRes;

// The tournament's page while it is played, and after it.
class GvgTournamentMainTopController : public GvgTournamentScreen,
                                       public IGvgTournamentTopEventHandler,
                                       public IGvgTournamentBetButtonEventHandler,
                                       public IGvgTournamentButtonEventHandler {
 public:
  // The interface asks for these two, but on this page they lead nowhere.
  void OnScheduleButtonClicked() override {}
  void OnRankingButtonClicked() override {}
  void OnTitleButtonClicked() override {
    GoTo(SceneType::GvgTournamentTitle, GvgTournamentTitleInitialData{ViewBackType()});
  }
  void OnRewardButtonClicked() override {
    GoTo(SceneType::GvgTournamentReward, GvgTournamentRewardInitialData{ViewBackType()});
  }
  void OnRuleButtonClicked() override { OnShowAnnounce(topRes.detailRulePageAnnounceMstId); }
  void OnGvgTournamentButtonClicked() override;
  void OnGvgTournamentBetButtonClicked() override { OnTransitionSceneStart(SceneType::GvgTournamentBookieTop); }
  void OnOwnGuildButtonClicked() { GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild(); }
  void OnEnemyGuildButtonClicked() { OnClickGuildInformationButton(topRes.enemyGuildData.guildDataId); }

 private:
  void OnStart() override;
  Routine Start();
  Routine SetFlag(MainEventTopRes res);

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgTournament::GvgTournamentMainTopView, topView);

  // Kept as a member because the buttons need it after Start has ended.
  MainEventTopRes topRes;
};
SCENE("GvgTournamentMainTop", GvgTournamentMainTopController);

void GvgTournamentMainTopController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  topView->vsParts->self->guildButton->onClick.Add([this] { OnOwnGuildButtonClicked(); });
  topView->vsParts->enemy->guildButton->onClick.Add([this] { OnEnemyGuildButtonClicked(); });
  StartTask(Start());
}

Routine GvgTournamentMainTopController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto answer = co_await GvgTournamentApi::GetMainEventTop({}, LeaveAfterError());
  // The page stays without its transition in, since the error handler has the player leave.
  if (!answer) co_return;
  topRes = *answer;
  topView->SetData(topRes);
  // Waits here so that both flags are set before SetUi runs and the page comes in.
  co_await SetFlag(topRes);
  topView->SetUi();
  StartTransitionInAnimation();
}

// The winner of the tournament is shown in place of the guild that the player doesn't have in it.
Routine GvgTournamentMainTopController::SetFlag(MainEventTopRes res) {
  // Both conditions are needed. With group 0 the winner appears once all is finished, and before
  // that the own guild's data is used. With group 3 it is the own guild in either case.
  const bool showsWinner = res.groupId < 1 && res.isFinish();
  // Refers into res, which the routine holds as its own copy, so it stays valid while the flags
  // load.
  const auto& own = showsWinner ? res.winnerGuildData : res.ownGuildData;
  topView->SetSelfFlagSprite(co_await FlagAssetLoader::LoadFlagData(own.guildCountryCode));
  // An empty name means there is no opponent. Then no flag is loaded and the view gets nullptr,
  // which also replaces any flag set before.
  const bool hasOpponent = !res.enemyGuildData.guildName.empty();
  topView->SetEnemyFlagSprite(hasOpponent ? co_await FlagAssetLoader::LoadFlagData(res.enemyGuildData.guildCountryCode)
                                          : nullptr);
}

void GvgTournamentMainTopController::OnGvgTournamentButtonClicked() {
  // The view decides which table belongs to the player. The division tab is asked for only when
  // that is Self, and the bracket's screen keeps this setting while the player switches tables.
  const auto table = topView->OwnTable();
  GoTo(SceneType::GvgTournamentMainTable,
       GvgTournamentMainTableInitialData{table, table == GvgTournamentTableType::Self});
}

}  // namespace Varek::Controller::GvgTournament
