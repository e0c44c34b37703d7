#pragma once
#include "engine/ui/control/Toggle.h"
#include "game/event_handler/gvg_battle/IGvgBattleReplayEventHandler.h"
#include "game/view/common/button/BaseButton.h"

// The controls of a guild battle's replay.
namespace Varek::View::GvgBattle {

using EventHandler::GvgBattle::DisplayChapterType;
using EventHandler::GvgBattle::IGvgBattleReplayEventHandler;

class GvgReplayPauseAndPlayButton : public ClickButton<&IGvgBattleReplayEventHandler::OnReplayClickPauseAndPlay> {};
class GvgReplayPauseButton : public GvgReplayPauseAndPlayButton {};
class GvgReplayResetPauseButton : public GvgReplayPauseAndPlayButton {};  // in the middle of a picture that stands

class GvgReplayChangeDisplayChapterButton : public BaseButton<IGvgBattleReplayEventHandler> {
  AUTHORED(DisplayChapterType, type, DisplayChapterType::Times);
  void Execute(IGvgBattleReplayEventHandler& controller) override { controller.OnReplayChangeDisplayChapters(type); }
};

// One half of a switch: the button that is shown turns it on or off.
template <auto Operation>
class GvgReplaySwitchButton : public BaseButton<IGvgBattleReplayEventHandler> {
  AUTHORED(bool, isOn, false);
  void Execute(IGvgBattleReplayEventHandler& controller) override { (controller.*Operation)(isOn); }
};
class GvgReplayExitButton : public GvgReplaySwitchButton<&IGvgBattleReplayEventHandler::OnReplayExitButton> {};
class GvgReplayGuildInfoButton : public GvgReplaySwitchButton<&IGvgBattleReplayEventHandler::OnReplayGuildInfoButton> {
};
class GvgReplayShowTargetButton
    : public GvgReplaySwitchButton<&IGvgBattleReplayEventHandler::OnReplayShowTargetButton> {};

// Its popup says which toggles are meant.
class GvgReplayShowTargetPopupCloseButton : public BaseButton<IGvgBattleReplayEventHandler> {
 public:
  Ref<Toggle> ownGuildToggle, enemyGuildToggle;

 private:
  void Execute(IGvgBattleReplayEventHandler& controller) override {
    controller.OnReplayShowTargetPopupCloseButton(ownGuildToggle->IsOn(), enemyGuildToggle->IsOn());
  }
};

// Lies over a mark on the bar: a tap goes there, and holding it shows what it is.
class GvgReplayClickChapterButton : public BaseButton<IGvgBattleReplayEventHandler, IGvgBattleReplayEventHandler> {
 public:
  Ref<Common::GvgReplayChapterPartsView> view;

 private:
  void ExecuteClick(IGvgBattleReplayEventHandler& controller) override;
  void ExecutePress(IGvgBattleReplayEventHandler& controller) override { controller.OnReplayPressChapter(view); }
};

}  // namespace Varek::View::GvgBattle
