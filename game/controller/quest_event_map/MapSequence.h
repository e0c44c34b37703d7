#pragma once
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"

namespace Varek::Controller::QuestEventMap {

// Whatever is wrong with an event's map, nobody is kept in front of it.
inline Routine OrTellAndLeave(Routine sequence) {
  try {
    co_return co_await sequence;
  } catch (...) {
    Engine::LogCurrentException(__PRETTY_FUNCTION__);
  }
  QuestOutBattleControllerExtension::OnMapMissing();
}

}  // namespace Varek::Controller::QuestEventMap
