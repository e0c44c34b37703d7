/*
 * Runs the betting screen: loads the odds data, opens a popup for a tapped target and sends the
 * confirmed bet to the server. Fill stores one answer with its ticket and sprite, and later taps
 * read these members instead of asking again. A confirmed popup leads through the stage check to
 * Bet. Both a stage that has ended and an answered bet finish in TellAndReload, whose message
 * leads back into this same scene.
 */
#include "engine/core/scene/SceneManager.h"
#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/controller/gvg_tournament_bookie/GvgTournamentBookieScreen.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/gvg_tournament/GvgTournamentButtons.h"
#include "game/view/gvg_tournament_bookie/BetPopupView.h"
#include "game/view/gvg_tournament_bookie/GvgTournamentBookieBetView.h"

namespace Varek::Controller::GvgTournamentBookie {

using View::GvgTournamentBookie::BetPopupView;

// The guilds and groups that can be bet on.
class GvgTournamentBookieBetController : public GvgTournamentBookieScreen,
                                         public EventHandler::GvgTournamentBookie::IGvgTournamentBookieBetEventHandler {
 public:
  void OnClickBetGuild(int targetType, int targetId) override;
  void OnClickBetPopupOkButton(BetPopupView& popup) override;

 private:
  RoutineOf<bool> Fill() override;
  Routine Bet(BookieCalcDataRes::BookieCalcData target, int tickets);
  void TellAndReload(const std::string& message);
  // Bound as the OK action in TellAndReload, so the scene changes only after the player has closed
  // the message.
  void Reload() { DoNotAddQueueDataTransitionSceneStart(SceneType::GvgTournamentBookieBet, {}); }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::GvgTournamentBookie::BookieBetView, bookieBetView);
  WIRED(GvgTournamentButton, tournamentButton);

  BookieCalcDataRes bookieCalcDataRes;
  ItemMstModel ticket;
  SpritePtr useItemSprite;
};
SCENE("GvgTournamentBookieBet", GvgTournamentBookieBetController);

RoutineOf<bool> GvgTournamentBookieBetController::Fill() {
  const auto answer = co_await GvgTournamentApi::GetBookieCalcData({}, LeaveAfterError());
  // False makes Start stop here, so the screen is neither moved in nor given to AfterStart.
  if (!answer) co_return false;
  bookieCalcDataRes = *answer;
  ticket = ItemMstModelRepository::GetByItemMstId(answer->ownedItemData.itemMstId);
  // Awaited before Initialize because the view takes the sprite at once, and the bet popup takes
  // the same one later.
  useItemSprite = co_await ItemAssetLoader::LoadItemSprite(ticket);
  bookieBetView->Initialize(bookieCalcDataRes, useItemSprite, guildFlagDict);
  co_return true;
}

void GvgTournamentBookieBetController::OnClickBetGuild(int targetType, int targetId) {
  // Type and id must both match, as the id alone is not treated as unique: (1, 5) and (2, 5) are
  // different targets. Without a match no popup opens.
  for (const auto& target : bookieCalcDataRes.bookieCalcDataList)
    if (target.targetType == targetType && target.targetId == targetId)
      OnShowPopup(GvgTournamentBookieConfig::BetPopupName,
                  BetPopupView::InitialData{.target = target,
                                            .bookieStatusInfo = bookieCalcDataRes.bookieStatusInfo,
                                            .ticketName = ticket.OrBlank().name,
                                            .ticketNum = bookieCalcDataRes.ownedItemData.num,
                                            .bookieTicketImage = useItemSprite});
}

void GvgTournamentBookieBetController::OnClickBetPopupOkButton(BetPopupView& popup) {
  // Only bonus stages are checked. The end itself counts as over: with an end at 12:00:00, a tap
  // at 11:59:59 goes on to Bet, one at 12:00:00 shows the message and sends nothing.
  const auto& stage = bookieCalcDataRes.bookieStatusInfo;
  // The server would take it for the next stage, in which it wins less.
  if (GvgTournamentBookieConfig::IsBonus(stage.bookieStatus) &&
      ServerTime::GetConvertTimeFromJst(stage.bookieStatusEndTime) <= ServerTime::Now())
    return TellAndReload(BookieConfig::BookieEarlyEndTimeText());
  StartTask(Bet(popup.Data(), popup.BookiePoint()));
}

// A refusal has words of its own, too.
Routine GvgTournamentBookieBetController::Bet(BookieCalcDataRes::BookieCalcData target, int tickets) {
  // The target is a parameter by value, so the coroutine holds its own copy and doesn't depend on
  // the popup while it waits.
  const auto answer =
      co_await GvgTournamentApi::SetBookie({target.targetType, target.targetId, tickets}, {}, ShowErrors());
  // Without an answer ShowErrors has dealt with the errors, and the screen stays as it is, without
  // a reload.
  if (answer) TellAndReload(answer->message);
}

void GvgTournamentBookieBetController::TellAndReload(const std::string& message) {
  OnShowPopup(
      CommonOKPopupName,
      GeneralPopupView::InitData{.description = message, .okAct = {this, &GvgTournamentBookieBetController::Reload}});
}

}  // namespace Varek::Controller::GvgTournamentBookie
