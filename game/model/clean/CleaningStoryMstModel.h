#pragma once
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Clean {

using Data::Mst::CleaningStoryType;

// What a character says while cleaning. Its start and end are seconds of the run, where 0 sets no bound; storyViewTime
// is in milliseconds.
class CleaningStoryMstModel : public Mst::MstModel<Data::Mst::CleaningStoryMstRecord> {
 public:
  using MstModel::MstModel;
  CleaningStoryType StoryType() const { return static_cast<CleaningStoryType>((*this)->storyType); }
};

struct CleaningStoryMstModelRepository : Mst::MstRepository<CleaningStoryMstModel> {
  using List = std::vector<CleaningStoryMstModel>;

  static List GetById(int characterUniqueId, int characterMstId);
  // The job's own lines, or, when it has none, those for every job; never both.
  static List RefineByCharacterMstId(List list, int characterMstId);
};

}  // namespace Varek::Model::Clean
