#pragma once
#include "game/view/gvg_battle/GvgBattleButtons.h"
#include "game/view/gvg_battle/GvgBattleChatTextShow.h"
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateBuffButtonView.h"
#include "game/view/quest_battle/QuestBattleControls.h"

namespace Varek::View::GvgBattle {

// What a guild battle's display shows during the hunt for SP.
class GvgBattleSpModeView : public Component {
 public:
  WIRED_SELF(Animator, headerBackgroundImage);  // its trigger "Close" lets all of it slide away
  WIRED(Text, spModeLimitTime);
  WIRED(QuestBattle::QuestBattleSpGauge, mySpGaugeSpMode);
  WIRED(GvgBattleChatStrip, chatStrip);
  WIRED(GvgBattleCloseRecoverySP, spModeCloseButton);
};

// The mark of the god whose power a guild has. It waits beside the screen.
class GvgBattleUltimateBuffIcon : public Component {
 public:
  void ShowGod(int ultimateArtMethodMstId, const SpritePtr& face);
  void SlideIn();
  void SlideOut();  // if it is there
  void ShowTime(TimeSpan left);

 private:
  WIRED(GvgBattleUltimateBuffButtonView, button);
  WIRED(Image, buffIconFace);
  WIRED(Text, timerText);
  AUTHORED(float, hidingWay, -150);  // to the place where it waits
  float shownX{};
  Tween slide;

  void OnCreate() override;
};

}  // namespace Varek::View::GvgBattle
