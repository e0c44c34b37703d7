#pragma once
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

namespace Varek::Controller::QuestOutBattle {

struct AreaMovies {
  // Fetches the one of the area's banner, and those around the stories of these stages, unless that was done before.
  static Routine Download(int questAreaMstId, std::vector<Ptr<Model::QuestOutBattle::QuestVarekStageModel>> stages);
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::AreaMovies;
}
