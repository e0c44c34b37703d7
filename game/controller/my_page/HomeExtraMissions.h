#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/my_page/IExtraMissionEventHandler.h"
#include "game/model/extra_mission/ExtraMissionModel.h"

namespace Varek::Controller::MyPage {

// The chain of missions that leads a new player through the game.
class HomeExtraMissions : public HomeStep, public IExtraMissionEventHandler {
 public:
  // Shows their button, and the first of those that were achieved since the last visit.
  Routine SetUp();

  void OnExtraMissionOpenButtonClicked() override;
  void OnExtraMissionCloseButtonClicked() override;
  void OnExtraMissionTransitionButtonClicked(const Model::Mst::ExtraMissionMstModel& extraMissionMst) override;

 private:
  void FollowUp();

  std::optional<ExtraMissionModel> extraMissionModel;
};

}  // namespace Varek::Controller::MyPage
