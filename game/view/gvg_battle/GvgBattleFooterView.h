#pragma once
#include "game/view/gvg_battle/GvgBattleModeButtons.h"
#include "game/view/gvg_battle/hand/GvgBattleArtListView.h"
#include "game/view/gvg_battle/hand/GvgBattleHand.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::GvgBattle {

// The lower part of a guild battle's display: what the player acts with.
class GvgBattleFooterView : public Component {
 public:
  // The hand and the list of arts, which take turns by its flag "Art". "Hide" is set where nobody plays cards.
  class SkillGroup : public Component {
   public:
    WIRED_SELF(Animator, skillButtonGroupAnimator);
    WIRED(GvgBattleHand, hand);
    WIRED(GvgBattleArtListView, artListViewGroup);
    WIRED(Image, allTouchBlockMask);
  };

  // Stands in the place of the hand.
  class ModeMenu : public Component {
   public:
    WIRED(GvgBattleNormalCardButton, siegeAttackButtonScript);
    WIRED(GvgBattleRecoverySiegePlayerButton, recoveryButtonScript);
  };

  WIRED_SELF(Animator, footerGroupAnimator);  // its flag "Hide" is set during the hunt for SP
  WIRED(QuestBattle::QuestBattleSpGauge, mySpGauge);
  WIRED(SkillGroup, skillGroup);
  WIRED(ModeMenu, menuSiegeRivival);
  WIRED(GvgBattleArtListTab, closeArtTab);
  WIRED(GvgBattleArtListTab, openArtTab);
  WIRED(GvgBattleViewRecoverySP, spRecoveryButon);
  WIRED(GvgBattleChangeAiModeButtonView, autoPlayButtonBaseMenu);
  WIRED(Animator, recoveryMark);        // "View": the computer gathers SP for the player
  WIRED(Animator, mySequenceMarkIcon);  // "IconView": the player stands behind

  void SetArtTabsInteractable(bool value);

 private:
  void OnCreate() override;
};

}  // namespace Varek::View::GvgBattle
