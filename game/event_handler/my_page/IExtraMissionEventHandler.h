/*
 * Tells the screen to open or close the extra mission or to go where it leads; only the last
 * brings the mission, by reference, so copy what must outlast the call.
 */
#pragma once
#include "game/model/mst/ExtraMissionMstModel.h"

namespace Varek::EventHandler::MyPage {

class IExtraMissionEventHandler {
 public:
  virtual void OnExtraMissionOpenButtonClicked() = 0;
  virtual void OnExtraMissionCloseButtonClicked() = 0;
  virtual void OnExtraMissionTransitionButtonClicked(const Model::Mst::ExtraMissionMstModel& extraMissionMst) = 0;
};

}  // namespace Varek::EventHandler::MyPage

namespace Varek {
using EventHandler::MyPage::IExtraMissionEventHandler;
}
