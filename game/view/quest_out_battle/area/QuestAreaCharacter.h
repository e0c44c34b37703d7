#pragma once
#include "game/model/quest_out_battle/area/QuestAreaMenuModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/effect/CharacterCardEffects.h"
#include "game/view/quest_out_battle/QuestScreenButtons.h"
#include "game/view/quest_out_battle/area/QuestAreaButton.h"

namespace Varek::View::QuestOutBattle {

// The sparks at the tip of a line that grows.
class QuestEffectLineAreaView : public Component {
 public:
  void AnimationStart(int lineNum);
  void AnimationEnd() { effectQuestRootLine->GetObject().SetActive(false); }

 private:
  WIRED(Particles, effectQuestRootLine);
  AUTHORED(std::vector<Vector2>, effectLineAreaList);  // where it stands, by line
};

// One character's column on the area map: the card, the areas, and the line that has grown through them. Lines and
// buttons count from 0, area numbers from 1.
class QuestAreaCharacter : public Component {
 public:
  using BurnType = CharacterCardBurnHalfView::BurnType;

  void SetQuestMapQuestAreaView(const QuestAreaMenuModel& map, int orderNo, const QuestAreaEffects& effects);
  void ShowQuestCharacter(bool isShown);
  Ref<SceneObject> Card() const { return &questCharacterImage->GetObject(); }
  static RoutineOf<SpritePtr> LoadCharacterIconSprite(QuestAreaIconAssetName icon);  // none without both names

  void SetOpenLine(int lineNum);
  void SetOpenLineSelection(int lineNum);
  void SetOpenIrregularLine(int lineIndex);
  Routine SetOpenLineAnimation(int lineNum, bool isComingSoonNewReachedArea, bool canDisplayNewAreaReleasePopup);
  void SetLineAnimation(int lineNum, bool isComingSoonNewReachedArea, bool canDisplayNewAreaReleasePopup) {
    StartTask(SetOpenLineAnimation(lineNum, isComingSoonNewReachedArea, canDisplayNewAreaReleasePopup));
  }
  void SetSelectionOpenAreaAnimation(int lineNum);

  // The tournament's cards lose a half with each defeat.
  void SetSelectionCharacterImage(const std::vector<bool>& reachedAreaList, int spoilerAreaId);
  void SetSelectionDeadEffect(int lastAreaNo, bool isDead);
  void HideCharacterImage() { characterCardEffectView->SetCard(false); }
  void PlayCharacterShowEffect();

 private:
  void OnCreate() override;
  void ShowCharacter(const QuestAreaMenuModel& map, int characterUniqueId, const QuestAreaIconAssetName& icon);
  void ShowAreas(const QuestAreaMenuModel& map, int orderNo, const QuestAreaEffects& effects);
  BurnType OtherHalf() const;

  WIRED(SceneObject, questRootLineImage);
  WIRED_LIST(StoryIrregularLineParts, irregularProgressLines, 3);
  WIRED(QuestCharacter, questCharacterImage);
  WIRED_AS(QuestCharacterShowPopupButton, questCharacterShowPopupButton, "questCharacterImage");
  WIRED_AS(CharacterCardEffectView, characterCardEffectView, "questCharacterImage");
  WIRED(CharacterCardBurnHalfView, characterCardBurnHalfView);
  WIRED(QuestCharacterNameValue, questCharacterNameValue);
  WIRED(QuestCharacterNameAnimationValue, questCharacterNameAnimationValue);
  WIRED_LIST(QuestAreaButton, questAreaButtonList, 5);
  WIRED(QuestEffectLineAreaView, questEffectLineAreaView);
  AUTHORED(float, waitTime1, 1);  // in which the line grows
  AUTHORED(float, waitTime2, 2);  // from there to the panel
  AUTHORED(std::vector<Vector2>, lineSizes, {{31, 37}, {31, 158}, {31, 270}, {31, 388}, {31, 506}});

  PictureLoad pictureLoad;
  bool isComingSoon = false;
  BurnType firstLoseId{};
  int firstLoseAreaId{}, secondLoseAreaId{};  // area numbers
};

}  // namespace Varek::View::QuestOutBattle
