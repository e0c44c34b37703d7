#pragma once

namespace Varek::Model::QuestOutBattle {

// When an event quest is open.
enum class QuestEventType { None, Daily, Period, DayOfTheWeek, Train };

}  // namespace Varek::Model::QuestOutBattle
