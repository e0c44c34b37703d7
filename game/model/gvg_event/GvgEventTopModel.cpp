/*
 * Works out what the league's screens show from the server's answer, and keeps the mark for the
 * results button in a stored value.
 */
#include "game/model/gvg_event/GvgEventTopModel.h"

#include "game/data/gvg_out_battle/GvgOutBattleValues.h"

namespace Varek::Model::GvgEvent {

using Data::GvgOutBattle::GvgEventValue;

DateTime GvgEventTopModel::TimeFrom(const std::string& japanTime) {
  return ServerTime::GetConvertTimeFromJst(DateTime::Parse(japanTime).value_or(DateTime()));
}

// A league outside 1 to 3 counts as 1, then is raised to one that is open: 1 becomes 2 under
// League2And3.
int GvgEventTopModel::LeagueId() const {
  constexpr int lastLeague = 3;
  const int own = gvgEventRankingData ? gvgEventRankingData->leagueId : 1;
  const int league = own < 1 || own > lastLeague ? 1 : own;
  switch (LeagueOpen()) {
    case GvgLeagueOpenType::League2And3: return std::max(league, 2);
    case GvgLeagueOpenType::League3Only: return lastLeague;
    case GvgLeagueOpenType::All: break;
  }
  return league;
}

bool GvgEventTopModelRepository::GetUltimateBattleResultButtonClicked() {
  return StoredValueBase::GetValue<GvgEventValue>().haveClickedResultButton;
}

// Reads the whole value first, so that whatever else it holds survives the write.
void GvgEventTopModelRepository::SetUltimateBattleResultButtonClicked() {
  auto value = StoredValueBase::GetValue<GvgEventValue>();
  value.haveClickedResultButton = true;
  StoredValueBase::SetValue(value);
}

}  // namespace Varek::Model::GvgEvent
