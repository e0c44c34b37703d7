#pragma once
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"

// For the files of QuestCharacterActionView.
namespace Varek::View::Character {

using EventHandler::Battle::IBattleEventHandler;
using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using Model::QuestBattle::QuestBattleMemberModelRepository;

// Tell(&IQuestBattlePlayEventHandler::OnSendRaidbossPartsDead, id); the tutorial's screen answers few of them.
template <class Handler, class... Parameters>
void Tell(void (Handler::*report)(Parameters...), const std::type_identity_t<Parameters>&... values) {
  CurrentScreen::Send<Handler>([&](Handler& screen) { (screen.*report)(values...); });
}

}  // namespace Varek::View::Character
