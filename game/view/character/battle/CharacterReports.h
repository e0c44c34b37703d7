#pragma once
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"

// For the files of the characters in battles.
namespace Varek::View::Character {

using EventHandler::Battle::IBattleEventHandler;

// Tell(&IBattleEventHandler::OnSetEffect, effect, 0); a screen answers what it knows.
template <class Handler, class... Parameters>
void Tell(void (Handler::*report)(Parameters...), const std::type_identity_t<Parameters>&... values) {
  CurrentScreen::Send<Handler>([&](Handler& screen) { (screen.*report)(values...); });
}

}  // namespace Varek::View::Character
