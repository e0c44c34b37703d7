/*
 * Declares the panel that draws one stage for several screens. The stage model is only forward
 * declared, so code that reads its members has to include the model's own header. The boss picture
 * has no wired field; it is reached through the boss button.
 */
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/quest_out_battle/QuestBossViews.h"

namespace Varek::Model::QuestOutBattle {
struct QuestVarekStageModel;
}

namespace Varek::View::QuestOutBattle {

// A stage's boss, name, level, cost, missions and first reward. A screen leaves out what it has no room for.
class QuestStageInfoView : public Component {
 public:
  void SetQuestStageInfoView(const QuestVarekStageModel& stage);
  void SetClearIcon(const QuestVarekStageModel& stage);
  void SetCompleteIcon(const QuestVarekStageModel& stage);
  void ResetBossImage();
  // Switches the picture's object, while ResetBossImage switches off the component, so undoing one
  // does not undo the other.
  void SetBossImageActive(bool flag) { BossImage()->GetObject().SetActive(flag); }

 private:
  Ref<Image> BossImage() const;

  WIRED(QuestBossDetailPopupButton, questListBossDetailButton);
  // An optional part may be missing and needs a test before use; the plain wired ones are used
  // without.
  WIRED_OPTIONAL(Text, questStageNameValueText);
  WIRED(Text, questStageLevelText);
  WIRED(Text, questStageLevelValueText);
  WIRED(Text, questStageApText);
  WIRED(Text, questStageApValueText);
  // Both mission lists must have the same length, because SetClearIcon walks them with one index.
  WIRED_LIST(Image, questSectionMissionOffIconImageList, 3);
  WIRED_LIST(Image, questSectionMissionOnIconImageList, 3);
  WIRED_OPTIONAL(ObjectPartView, objectPartView);
  WIRED_OPTIONAL(Image, objectBlackImage);
  WIRED_OPTIONAL(Text, questClearLabelImage);
  WIRED_OPTIONAL(Text, questCompleteLabelImage);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStageInfoView;
}  // namespace Varek
