/*
 * Runs the common opening of the poll screens and holds what they share: music, the way to a
 * guild, the exit after an error and the winning rate popup. Start raises the mask, waits for the
 * background, lets the derived screen's Fill load its data, and calls Appear if that succeeded.
 */
#include "game/controller/voz_tournament_bookie/VozTournamentBookieScreen.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieUtil.h"

namespace Varek::Controller::VozTournamentBookie {

Routine VozTournamentBookieScreen::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  PlayMusic();
  VozTournamentBookieUtil::LoadBackgroundIfNeed(Guarded(this, [this] { isBackgroundThere = true; }));
  // The flag turns the callback into something a coroutine can wait for, and it also works if the
  // callback has already run by now.
  co_await Until([this] { return isBackgroundThere; });
  if (!co_await Fill()) co_return;
  co_await NextFrame();
  Appear();
}

void VozTournamentBookieScreen::PlayMusic() {
  BgmManager::LoadBgmVozTournament();
  BgmManager::PlayBgmVozTournament();
}

void VozTournamentBookieScreen::OnClickGuildInformationButton(int guildDataId) {
  // Ids below 1 open nothing and leave the saved place as it was.
  if (guildDataId < 1) return;
  UpdateCurrentInitialData(PlaceOfReader());
  View::VozTournament::OpenVozGuild(guildDataId);
}

ApiErrors VozTournamentBookieScreen::LeaveAfterError() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // exchange returns the old value: the first failing call finds false and shows the popup, a
    // second finds true and stays silent.
    if (std::exchange(isLeaving, true)) return;
    OnShowErrorPopup(errors, [this] { OnTransitionSceneStart(SceneType::Mypage); });
  });
}

void VozTournamentBookieScreen::ShowWinningRates(const BookieData& data, const BookieRateRes& rates) {
  // The popup takes dates from both targets, so it stays closed if either is not in the data.
  const auto *champion = data.Find(BetTarget::Champion), *winner = data.Find(BetTarget::Winner);
  if (!champion || !winner) return;
  OnShowPopup(
      VozTournamentBookieConfig::WinningRatePopupName,
      VozTournament::WinningRatePopupInitialData{.championPredictionRate = rates.championPredictionRate,
                                                 .championPredictionStartDate = champion->ConvertPredictionStartDate1(),
                                                 .championPredictionEndDate = champion->ConvertPredictionEndDate1(),
                                                 .winnerPredictionRate01 = rates.winnerPredictionRate1,
                                                 .winnerPredictionStartDate01 = winner->ConvertPredictionStartDate1(),
                                                 .winnerPredictionEndDate01 = winner->ConvertPredictionEndDate1()});
}

}  // namespace Varek::Controller::VozTournamentBookie
