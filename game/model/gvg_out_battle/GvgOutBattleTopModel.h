#pragma once
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"

namespace Varek::Model::GvgOutBattle {

// The answer says no more than its fields.
using GvgOutBattleTopModel = Net::Http::GvgOutBattle::GetTopRes;

struct GvgOutBattleTopModelRepository {
  static ApiCall<GvgOutBattleTopModel> GetGvgBattleTopModel(const AnswerCallback<GvgOutBattleTopModel>& callback,
                                                            const ApiErrors& onError = {});
  // As it was stored; none before the first has been fetched.
  static std::optional<CurrentGvgScheduleModel> GetCurrentGvgSchedule();
};

}  // namespace Varek::Model::GvgOutBattle

namespace Varek {
using Model::GvgOutBattle::GvgOutBattleTopModelRepository;
}
