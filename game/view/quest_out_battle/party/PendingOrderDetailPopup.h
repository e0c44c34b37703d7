#pragma once
#include "game/event_handler/game_lib_impl/PendingOrderData.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::QuestOutBattle {

// Tells of purchases that weren't paid at once: those that have arrived by now, or those that still wait.
class PendingOrderDetailPopup : public GeneralPopupView {
 public:
  struct Argument {
    bool finished{};
    std::vector<EventHandler::GameLibImpl::PendingOrderData::Order> orders;
    Callback<> okAct;
  };
  bool SetData(const BaseInitialData& data) override;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::PendingOrderDetailPopup;
}
