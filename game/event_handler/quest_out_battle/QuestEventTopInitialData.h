/*
 * Carries the tab that the events' list is opened with; left unset, it is EventQuest, the first
 * enumerator.
 */
#pragma once

namespace Varek::Controller::QuestOutBattle {

struct QuestEventTopInitialData {
  enum class TabType { EventQuest, LockQuest };
  TabType tabTypeReserved{};
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::QuestEventTopInitialData;
}  // namespace Varek
