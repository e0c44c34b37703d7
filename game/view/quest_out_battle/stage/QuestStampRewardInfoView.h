#pragma once
#include "game/data/quest_out_battle/QuestStageRecords.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::View::QuestOutBattle {

// In a row of the stage list: how full the stage's stamp card is, and what comes next.
class QuestStampRewardInfoView : public Component {
 public:
  void SetQuestStampRewardInfoView(const StageListRecord& stage);
  void SetCompleteIcon(const StageListRecord& stage);

 private:
  WIRED(Text, noStampRewardParts);
  WIRED(ObjectPartView, objectPartView);
  WIRED(Image, objectBlackImage);
  WIRED(Text, processValueText);
  WIRED(Text, nextRewardImage);
  WIRED(Text, questCompleteLabelImage);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStampRewardInfoView;
}  // namespace Varek
