// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/event_handler/quest_out_battle/QuestMenuEvents.h"
#include "game/view/quest_out_battle/QuestBlurEffects.h"
#include "game/view/quest_out_battle/QuestBoostViews.h"

// For the screens around quests.
namespace Varek::View::QuestOutBattle {

// A slight blur of fixed weights over the whole picture.
class QuestGaussImageEffectView : public ImageEffect {
 public:
  static constexpr float dispersion = 30;
  static constexpr int samplingNum = 8;

  void OnRenderImage(EffectChain& chain) override;

 protected:
  void OnCreate() override;

 private:
  MaterialPtr material;
};

// An entry for one boost alone.
class QuestBoost : public Component {
 public:
  void SetIsQuestBoostView(const Ptr<BoostItemModel>& boost);
  void SetDefaultData();
  void SetBoostTimeView(double totalSeconds) { questBoostTime->SetRemainTime(totalSeconds); }

 private:
  void ShowButton(bool isOn);

  WIRED(QuestBoostButton, questBoostOnButton);
  WIRED(QuestBoostButton, questBoostOffButton);
  WIRED(QuestBoostTimer, questBoostTime);
};

class QuestEnemyRewardItem : public Component {
 public:
  void SetQuestEnemyRewardItemView(const SpritePtr& sprite) {
    if (sprite) itemImage->SetSprite(sprite);
  }

 private:
  WIRED(Image, itemImage);
};

// Shows one of its backgrounds.
class QuestMenuBackGround : public Component {
 public:
  void SetQuestMenuBackGroundView(int backGroundType);

 private:
  WIRED_LIST(SceneObject, questMenuBackGroundList, 0);
};

class QuestChangeMapLevelButton : public BaseButton<IQuestChangeMapLevelButtonEventHandller> {
 protected:
  void Execute(IQuestChangeMapLevelButtonEventHandller& controller) override {
    controller.OnClickChangeMapLevelButton(changeQuestLevelType);
  }

 private:
  AUTHORED(QuestLevelType, changeQuestLevelType);
};

// One dot under the pages.
class QuestStandbySlideIcon : public Component {
 public:
  void SetQuestStandbySlideIconListView(bool isSelect) { questStandbySlideOnIcon->SetActive(isSelect); }

 private:
  WIRED(SceneObject, questStandbySlideOnIcon);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek::View::QuestBattle {

// A bar with a marker that moves on with the waves.
class QuestBattleWaveProgressListView : public Component {
 public:
  void UpdateProgress();

 private:
  WIRED(Image, progressCurrentImage);
  WIRED(Image, currentMarkerImage);
  WIRED(Text, headerTopWaveText);
};

}  // namespace Varek::View::QuestBattle
