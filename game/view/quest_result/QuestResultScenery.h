#pragma once
#include "game/view/character/SpineAvatar.h"
#include "game/view/quest_result/QuestResultEffectViews.h"

// What stands behind and above a result's pages.
namespace Varek::View::QuestResult {

// The stage's background, whose picture is a pile of bands.
class QuestResultBackground : public Component {
 public:
  void Show(const QuestStageMstModel& stage);

 private:
  WIRED(Image, backgroundImage);  // for a stage without one
  WIRED_LIST(RawImage, backgroundSprite, 4);
  WIRED(Image, veilImage);
  AUTHORED(std::vector<Vector2>, bands);  // from where to where each lies in the picture
  PictureLoad load;
};

class QuestResultHeading : public Component {
 public:
  void SetQuestMapNameValueView(const std::string& stageName);

 private:
  WIRED(Text, questResultStageNameValueText);
};

class QuestResultAvatarFrame : public Component {
 public:
  WIRED(Character::SpineAvatar, characterAvatar);
};

// The job that has fought.
class QuestResultAvatorView : public Component {
 public:
  void Initialize();
  void SetJob(Ptr<CharacterModel> job, Ptr<CardModel> weapon);
  void SetOpenAvatorTransitionInView();
  void SetOpenAvatorTransitionOutView();
  void SetOpenAvatorRankUpEffectView() { effectQuestResultRankUp01->SetActive(true); }

 private:
  Routine ShrinkLater();

  WIRED(QuestResultAvatarFrame, questResultAvator);
  WIRED(SceneObject, effectQuestResultRankUp01);
  WIRED_SELF(Animator, animator);
  Ptr<CharacterModel> job;  // until it has been put on
  Ptr<CardModel> weapon;
  TaskHandle shrinking;
};

}  // namespace Varek::View::QuestResult
