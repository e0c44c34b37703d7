/*
 * Keeps the counts of draws up to date from the server's answers, whose numbers replace the old
 * ones and are not added to them.
 */
#include "game/model/gacha/GachaDataModel.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/net/gacha/GachaExecRes.h"

namespace Varek::Model::Gacha {

void GachaDataModel::UpdateCountdownTime() {
  // At 13:59 in Japan the next day of draws is still today's 14:00; at 14:00 sharp tomorrow's time
  // is taken.
  const DateTime now = ServerTime::JstNow(), today = now.Date() + TimeSpan(14, 0, 0);
  nextCanDrawDayEarliestTime =
      ServerTime::GetConvertTimeFromJst(now < today ? today : DateUtil::GetTomorrowEarliestTime());
}

void GachaDataModel::UpdateCount(const GachaExecRes& answer) {
  record.drawTotalCount = answer.drawTotalCount;
  record.loopRemainCount = answer.loopRemainCount;
  record.drawDailyCount = answer.drawDailyCount;
}

void GachaDataModel::UpdateRecycleCount(const RecycleGachaExecRes& answer) {
  // loopRemainCount stays as it was.
  record.drawTotalCount = answer.drawTotalCount;
  record.drawDailyCount = answer.drawDailyCount;
}

void GachaDataModel::UpdateIsCollectionGachaComplete(const GachaExecRes& answer) {
  record.isCollectionComplete = answer.isCollectionGachaComplete;
}

}  // namespace Varek::Model::Gacha
