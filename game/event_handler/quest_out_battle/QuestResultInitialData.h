#pragma once

namespace Varek::Controller::QuestOutBattle {

// Whose result is shown: that of a battle, of the tutorial's, or of a skip.
struct QuestResultInitialData {
  int questDataId{};  // 0 in the tutorial
  int questStageMstId{};
  int characterMstId{};  // in the tutorial only
  bool isFirstAnswer{};  // to the story's branch question
  bool isAutoLap{};
  int skipTicketItemMstId{}, skipTicketAmount{}, deckDataId{};  // of a skip
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::QuestResultInitialData;
}  // namespace Varek
