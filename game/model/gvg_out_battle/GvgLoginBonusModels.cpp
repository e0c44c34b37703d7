/*
 * Tells whether a guild battle login bonus is running, gathers its master rows for the popup, and
 * compares the player's progress with what the popup last showed.
 */
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"

#include "game/data/gvg_out_battle/GvgOutBattleValues.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::GvgOutBattle {

using Shown = Data::GvgOutBattle::GvgLoginBonusPopupLastShowValue;

// Compared in Japan's time; the start belongs to the period, the end doesn't.
bool GvgLoginBonusMstModelRepository::IsOpened() {
  const auto now = ServerTime::JstNow();
  return !GetWhere([now](auto& row) { return row.startTime <= now && now < Mst::ActualEnd(row.endTime); }).empty();
}

GvgLoginBonusPopupJoinedData::GvgLoginBonusPopupJoinedData(const GvgLoginBonusDataRecord& progress, int64_t nextReward,
                                                           bool isShowCurrentReward)
    : gvgLoginBonusMstModel(GvgLoginBonusMstModelRepository::GetByGvgLoginBonusId(progress.gvgLoginBonusMstId)),
      gvgLoginBonusRewardMstModelItr(
          GvgLoginBonusRewardMstModelRepository::GetByGvgLoginBonusId(progress.gvgLoginBonusMstId)),
      gvgLoginBonusDataRecord(progress),
      nextGvgLoginBonusRewardMstId(nextReward),
      isShowCurrentReward(isShowCurrentReward) {}

// Nothing counted yet is not new. Year and month are compared too, so day 1 of the same bonus is
// new again a month later. This only reads the stored value, so the answer stays true until that
// value matches the progress.
bool GvgLoginBonusPopupJoinedData::IsNew(const std::optional<GvgLoginBonusDataRecord>& progress) {
  if (!progress || progress->dayCount == 0) return false;
  const auto shown = Shown::GetValue<Shown>();
  return shown.gvgLoginBonusMstId != progress->gvgLoginBonusMstId || shown.dayCount != progress->dayCount ||
         shown.year != progress->year || shown.month != progress->month;
}

}  // namespace Varek::Model::GvgOutBattle
