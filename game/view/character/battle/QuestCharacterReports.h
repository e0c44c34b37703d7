#pragma once
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/view/character/battle/CharacterReports.h"

// For the files of QuestCharacterActionView.
namespace Varek::View::Character {

using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using Model::QuestBattle::QuestBattleMemberModelRepository;

}  // namespace Varek::View::Character
