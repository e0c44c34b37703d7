#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"
#include "game/view/quest_out_battle/QuestHeadings.h"

namespace Varek::View::QuestOutBattle {

class QuestLibraryMenuButton : public BaseButton<IQuestSelectMapButtonEventHandller> {
 public:
  void Set(int mapMstId, bool isMapOpen);
  void SetComingSoon() { Set(0, false); }

 private:
  void Execute(IQuestSelectMapButtonEventHandller& controller) override;
  Routine TriggerLater();

  AUTHORED(float, waitTime, 0);  // until the panel's animator hears of it
  int questMapMstId{};
  bool isOpen{};
};

// The panel of one arc. Its animator knows "Opened", "Close" and "NewOpen".
class QuestLibraryMenuParts : public Component {
 public:
  // Lasts while an arc that has just been released is seen to open.
  Routine Initialize(Ptr<QuestMapModel> questMapModel, Ptr<QuestMapModel> beforeQuestMapModel);
  void InitializeComingSoon();
  void CreateDissolveThumbnail(int id);

 private:
  Routine SetQuestPercentValueView(QuestMapModel map, bool beforeIsOpen);
  void ShowThumbnail(int id);

  WIRED_SELF(QuestLibraryMenuButton, questLibraryMenuButton);
  WIRED_SELF(ButtonAnimationTrigger, pressAnimation);
  WIRED_SELF(Animator, questLibraryMenuButtonAnimator);
  WIRED_LIST(Image, questLibraryImageList, 5);  // by arc
  WIRED(QuestMapNameValue, questMapNameValue);
  WIRED(Image, questWorldTitleOffBackgroundImage);
  WIRED(Image, questWorldTitleOnBackgroundImage);
  WIRED(Image, lockImage);
  WIRED(Text, questLibraryMenuButtonOffText);
  WIRED(Text, questLibraryComingSoonImage);
  AUTHORED(float, stopTime, 2.5f);
};

class QuestLibraryMenuGrid : public Component {
 public:
  WIRED_LIST(QuestLibraryMenuParts, questLibraryMenuPartsList, 5);  // by arc
  WIRED(Text, questLibraryComingSoonObj);
};

// The arcs of the story, two in a row.
class QuestLibraryMenuView : public Component {
 public:
  Routine Initialize(QuestLibraryModel library, QuestMapGroupType doReleaseEffectMapGroupType);
  Routine ScrollToIndex(int index);

 private:
  Routine ShowPanel(QuestLibraryModel library, int index);

  WIRED_SELF(ScrollView, scrollRect);
  WIRED_AS(QuestLibraryMenuGrid, grid, "content");
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestLibraryMenuView;
}  // namespace Varek
