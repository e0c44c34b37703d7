#pragma once
#include "game/model/quest_out_battle/area/QuestAreaModel.h"
#include "game/view/quest_out_battle/QuestCharacterViews.h"
#include "game/view/quest_out_battle/area/QuestAreaMenuEffectView.h"

namespace Varek::View::QuestOutBattle {

// What the map lends to all its buttons.
struct QuestAreaEffects {
  Ref<SceneObject> batchEffectImageBG, batchEffectImage;  // templates
  Ref<QuestAreaMenuEffectView> effectQuestNewChapter;
};

// The face of an open area.
class QuestSelectAreaButton : public BaseButton<IQuestSelectAreaButtonEventHandller> {
 public:
  void SetData(int areaMstId, int orderNo, QuestAreaStatus status);

  WIRED(Text, questAreaOpenValueText);
  WIRED(Text, questAreaNameText);

 private:
  void Execute(IQuestSelectAreaButtonEventHandller& controller) override {
    controller.OnClickSelectAreaButton(questAreaMstId, characterOrderNo, areaStatus);
  }

  int questAreaMstId{}, characterOrderNo{};
  QuestAreaStatus areaStatus{};
};

// One area on the map: open, closed or only announced, with its marks.
class QuestAreaButton : public Component {
 public:
  void SetQuestAreaButtonView(const QuestAreaModel& area, const QuestAreaEffects& effects);
  void SetQuestAreaComingSoonView(bool isActive);
  void ShowLinkToLeft(bool isShared) { linkImage->GetObject().SetActive(isShared); }

  void OnSetQuestButtonEffectOpen();  // nothing when it is open already
  void OnSetSelectionQuestButtonEffectOpen();
  void OnSetQuestButtonEffectClose();  // the first time, the panel of the new chapter follows

 private:
  void SetQuestStageName(const QuestAreaModel& area);
  void SetButtonBg(bool isShownOpen);
  void DisplayIcon(QuestAreaStatus status);

  WIRED(Image, linkImage);
  WIRED(Image, questAreaNotOpenButton);
  WIRED(Text, questAreaNotOpenValueText);
  WIRED(Image, questLocksKeyImage);
  WIRED(Text, questComingSoonTextImage);
  WIRED(QuestSelectAreaButton, questAreaOpenButton);
  WIRED(Image, questAreaCurrentButton);
  WIRED(QuestCharacterBatchView, questCharacterBatchView);
  WIRED(Image, questChapterNewIcon);
  WIRED(Text, questClearBatchTextImage);
  WIRED(Text, questCompleteBatchTextImage);
  WIRED(Particles, effectQuestButtonOpen);
  AUTHORED(float, crossStoryEffectScale, 1.5f);

  Ref<QuestAreaMenuEffectView> effectQuestNewChapter;
  QuestAreaStatus areaStatus = QuestAreaStatus::Disable;
  bool isOpen = false;  // it has opened that panel
};

}  // namespace Varek::View::QuestOutBattle
