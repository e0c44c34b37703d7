#pragma once
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::Manager::Scenario {

// The music of a story or a poem, which runs on across pages that name the same cue.
class StoryMusic {
 public:
  void PlayBgm(const Data::Mst::VarekQuestStoryMstRecord& page);
  void Stop();
  void Forget() { currentBgmCueName.clear(); }  // it has ended; the next page starts it again
  bool GoesOnInBattle(const QuestStageMstModel& stage) const;

 private:
  std::string currentBgmCueSheet, currentBgmCueName;
};

}  // namespace Varek::Manager::Scenario
