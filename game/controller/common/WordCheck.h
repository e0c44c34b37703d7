#pragma once
#include "engine/core/Routine.h"
#include "framework/game_lib/KeywordFilter.h"
#include "game/Varek.h"

// For tasks that are about to publish what the player has written. No touch gets through while the filter is asked.
// What players of all servers read is judged by more words.
namespace Varek::Controller::Common {

// The words of a player who may not chat can't be checked: that is an ERROR.
RoutineOf<KeywordFilter::Result> JudgeWords(std::string text, bool isForAllServers = false);
// The current screen tells the player when not, and in which field they stand where there are several.
RoutineOf<bool> MayPublish(std::string text, std::string field = {}, bool isForAllServers = false);

}  // namespace Varek::Controller::Common
