#pragma once
#include "game/view/common/PictureLoad.h"
#include "game/view/quest_out_battle/QuestScreenButtons.h"

namespace Varek::Model::QuestOutBattle {
struct QuestStageMenuModel;
}

namespace Varek::View::QuestOutBattle {

// How many of an event's items the player has, and the way to where they are exchanged. Hidden until it is set.
class CollectItemCounterParts : public Component {
 public:
  // Hides itself in an area that has no such item.
  void Show(const Model::QuestOutBattle::QuestStageMenuModel& menu);
  void SetUI(int objectId, const std::string& transitionSceneName, int count);

 private:
  WIRED(Image, medalImage);
  WIRED(Text, medalNumText);
  WIRED(TransitionCollectItemExchangesButton, transitionButton);

  PictureLoad medalLoad;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::CollectItemCounterParts;
}  // namespace Varek
