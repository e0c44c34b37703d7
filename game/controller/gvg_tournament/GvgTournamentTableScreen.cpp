/*
 * Opens the popup with a bracket's battle results, which are fetched on the first tap for a table
 * type and taken from the map after that.
 */
#include "game/controller/gvg_tournament/GvgTournamentTableScreen.h"

#include "game/net/gvg_tournament/GvgTournamentApi.h"
#include "game/view/gvg_tournament/GvgTournamentBattleInfoPopup.h"

namespace Varek::Controller::GvgTournament {

Routine GvgTournamentTableScreen::ShowBattleResults(GvgTournamentTableType type) {
  if (!battleResultDataListDic.contains(type)) {
    const auto answer =
        co_await GvgTournamentApi::GetTournamentBattleResultData({static_cast<int>(type)}, {}, ShowErrors());
    if (!answer) co_return;  // the next tap asks again
    battleResultDataListDic[type] = *answer;
  }
  // DecidedRounds is asked at each opening, so the popup gets the present count even when the
  // results come from the map.
  OnShowPopup("GvgTournamentBattleInfoPopup",
              View::GvgTournament::GvgTournamentBattleInfoPopup::InitData{
                  battleResultDataListDic[type].battleResultDataList, type, guildFlagDict, DecidedRounds()});
}

}  // namespace Varek::Controller::GvgTournament
