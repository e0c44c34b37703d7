#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/view/quest_out_battle/area/QuestAreaCharacter.h"
#include "game/view/quest_out_battle/area/QuestSelectionAreaNoise.h"

namespace Varek::View::QuestOutBattle {

// What scrolls: the columns, and what lies across them.
class QuestAreaLayout : public Component {
 public:
  WIRED(SceneObject, columns);
  WIRED(QuestAreaButton, questAreaButton);  // in place of the last areas while they are to come
  WIRED(QuestAreaButton, selectionEndingButton);
  WIRED(QuestSelectionAreaNoise, questSelectionAreaNoise);
};

// Above and below the first areas.
class QuestAreaTutorialMasks : public Component {
  WIRED(Image, tutorialMask1);
  WIRED(Image, tutorialMask2);
};

// The body of the area map: a column for each character of the arc, four of them in view. Columns count from 1.
class QuestAreaMenuList : public Component {
 public:
  // The screen's, to be set before Initialize.
  Ref<TutorialControllerExtension> tutorialControllerExtension;
  Ref<QuestAreaMenuEffectView> effectQuestNewChapter;

  void Initialize(const QuestAreaMenuModel& map);
  int QuestAreaLineNum() const { return static_cast<int>(questStoryCharacter.size()); }
  void SetHorizontalValue(float value) { scrollRect->SetNormalizedPosition({value, 1}); }
  void ScrollToColumn(int orderNo) {
    SetHorizontalValue(QuestAreaMenuModel::GetHorizontalValueByOrderNo(orderNo, QuestAreaLineNum()));
  }
  void SetScrollRectElasticness(bool isElastic);
  Routine PlayCharacterShowEffects(float playInterval);
  // The lines of these columns grow to the area that was reached.
  void SetQuestAreaLineAnimationView(const QuestAreaMenuModel& map, const std::vector<int>& orderNoList,
                                     int newReachedAreaNo, bool canDisplayNewAreaReleasePopup);
  // In its place: lines and newly opened areas are shown as they are now.
  void ShowReleasedAreas(const QuestAreaMenuModel& map);

  // --- The tournament
  Routine PlaySelectionLoseAnimation(std::vector<int> orderNoList, int lastAreaNo);
  Routine SpoilerBurn(Ptr<QuestAreaMenuModel> map, int burnUntilAreaNo);  // behind a mask
  void PlaySelectionEndingButtonAnimation() {
    areaLayout->selectionEndingButton->OnSetSelectionQuestButtonEffectOpen();
  }
  void SetReleaseButtonEffectId(int noiseId, const QuestAreaMenuModel& map);
  void SetSelectionAreaNoiseSpoilerOpen();
  const std::vector<int>& GetSelectionClearedNeedEffectNoiseIdList() const {
    return areaLayout->questSelectionAreaNoise->ClearedNeedEffectNoiseIdList();
  }

  // --- A new player's first visit
  void ExcuteTutorialCharacterEffect(const QuestAreaMenuModel& map);
  void ExcuteTutorialConversation();
  void SwitchTutorialMask(bool flg);  // all is dark but the first areas
  void SwitchQuestCharacter(bool flg);

 private:
  void SetAreaByMapGroupType(const QuestAreaMenuModel& map);
  void SetQuestAreaView(const QuestAreaMenuModel& map, const QuestAreaEffects& effects);
  void SetLineView(const QuestAreaMenuModel& map, int orderNo, int lastAreaNo);
  void SetSelectionView(const QuestAreaMenuModel& map, const QuestAreaEffects& effects);
  Ref<QuestAreaCharacter> Column(int orderNo) const;  // none beyond the ends
  std::vector<int> ColumnsOfPage(int page) const;
  Routine ScrollToPage(int page);
  Routine ExcuteTutorialEffect(std::string name, RoutineOf<SpritePtr> load, Ref<SceneObject> card);

  WIRED_SELF(ScrollView, scrollRect);
  WIRED_AS(QuestAreaLayout, areaLayout, "content");
  WIRED_TEMPLATE(QuestAreaCharacter, questAreaCharacter);
  WIRED_TEMPLATE(QuestAreaCharacter, questAreaSelectionCharacter);
  WIRED_TEMPLATE(QuestCharacter, tutorialCharacterEffect);
  WIRED_TEMPLATE(SceneObject, batchEffectImageBG);
  WIRED(QuestAreaTutorialMasks, tutorialMasks);

  std::vector<Ref<QuestAreaCharacter>> questStoryCharacter;
  std::vector<Ref<SceneObject>> tutorialCharacterList;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestAreaMenuList;
}  // namespace Varek
