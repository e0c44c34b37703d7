/*
 * Ties the buttons of the league's screens to the event handler. Most name a handler method as a
 * template argument and need no code of their own. The guild button differs, because its call
 * carries an id.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gvg_event/GvgEventEvents.h"
#include "game/view/common/button/BaseButton.h"

// The buttons of the league's top and its popups.
namespace Varek::View::GvgEvent {

using EventHandler::GvgEvent::IGvgEventEventHandler;

class GvgEventEntryConfirmButton : public ClickButton<&IGvgEventEventHandler::OnEntryConfirmButtonClicked> {};
class GvgEventUltimateBattleDetailButton
    : public ClickButton<&IGvgEventEventHandler::OnUltimateBattleDetailButtonClicked> {};
class GvgEventHowToPlayGvgButton : public ClickButton<&IGvgEventEventHandler::OnHowToPlayButtonClicked> {};
class GvgEventHowToGuildPointButton : public ClickButton<&IGvgEventEventHandler::OnGuildPointDetailButtonClicked> {};
class GvgEventRuleButton : public ClickButton<&IGvgEventEventHandler::OnRuleButtonClicked> {};
class GvgEventRankingButton : public ClickButton<&IGvgEventEventHandler::OnRankingButtonClicked> {};

// To the finals. New results are marked until the player has looked at them once.
class GvgEventBattleListButton : public ClickButton<&IGvgEventEventHandler::OnBattleListButtonClicked> {
 public:
  // Switches the badge on and has no counterpart here for switching it off.
  void ActivateNewBadge() { newBadge->GetObject().SetActive(true); }

 private:
  WIRED(Text, captionText);
  WIRED(Image, newBadge);
};

// ClickButton is given just a method, so a call with an argument needs its own Execute.
class GvgEventGuildDetailButton : public BaseButton<IGvgEventEventHandler> {
 public:
  // To be set before the button can be tapped; until then the handler gets 0.
  void SetGuildDataId(int value) { guildDataId = value; }

 private:
  void Execute(IGvgEventEventHandler& controller) override { controller.OnGuildDetailButtonClicked(guildDataId); }

  int guildDataId{};
};

}  // namespace Varek::View::GvgEvent
