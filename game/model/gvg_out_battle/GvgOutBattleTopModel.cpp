/*
 * Serves guild battle data from two sources: the top answer comes from the API through a callback,
 * the current schedule at once from the local database.
 */
#include "game/model/gvg_out_battle/GvgOutBattleTopModel.h"

#include "common/data/Rdb.h"

namespace Varek::Model::GvgOutBattle {

ApiCall<GvgOutBattleTopModel> GvgOutBattleTopModelRepository::GetGvgBattleTopModel(
    const AnswerCallback<GvgOutBattleTopModel>& callback, const ApiErrors& onError) {
  return GvgOutBattleApi::GetTop(callback, onError);
}

std::optional<CurrentGvgScheduleModel> GvgOutBattleTopModelRepository::GetCurrentGvgSchedule() {
  const auto rows = Rdb::Instance().GetDataSync<CurrentGvgScheduleRecord>();
  // Only the first row counts, and an empty table gives nullopt.
  return rows.empty() ? std::nullopt : std::optional(CurrentGvgScheduleModel{rows[0]});
}

}  // namespace Varek::Model::GvgOutBattle
