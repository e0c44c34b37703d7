#pragma once
#include "engine/motion/Animator.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_event_map/QuestEventPageWebViewButton.h"
#include "game/view/quest_out_battle/CollectItemCounterParts.h"
#include "game/view/quest_out_battle/QuestHeadings.h"
#include "game/view/quest_out_battle/stage/QuestStageMenuList.h"

namespace Varek::View::QuestOutBattle {

// All that the stage list's screen shows below the headers.
class QuestStageMenuPage : public Component {
 public:
  void Show(const QuestStageMenuModel& menu, std::optional<float> anchoredPosition);
  void SetSwitching(bool isOut);  // the page fades while it changes to the other level

  WIRED(QuestStageMenuHeading, questStageMenuHeading);
  WIRED(QuestStageMenuList, questStageMenuList);
  WIRED(QuestEventMap::QuestEventPageWebViewButton, questEventPageWebViewButton);

 private:
  WIRED(CollectItemCounterParts, collectItemCounterParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED_SELF(Animator, animator);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStageMenuPage;
}  // namespace Varek
