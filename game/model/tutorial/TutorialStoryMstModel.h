#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Tutorial {

using Data::Mst::TutorialStoryType;
using TutorialStoryMstModel = Mst::MstModel<Data::Mst::TutorialStoryMstRecord>;

struct TutorialStoryMstModelRepository : Mst::MstRepository<TutorialStoryMstModel> {
  // In the table's order, which is the one in which they play.
  static std::vector<TutorialStoryMstModel> GetTutorialStoryMstModelListByTutorialStoryType(TutorialStoryType type) {
    return GetListBy(&Record::type, static_cast<int>(type));
  }
};

}  // namespace Varek::Model::Tutorial

namespace Varek {
using Model::Tutorial::TutorialStoryMstModel;
using Model::Tutorial::TutorialStoryMstModelRepository;
}  // namespace Varek
