#pragma once
#include "game/controller/common/RewardedFilm.h"

namespace Varek::View::Mission {
class MissionScrollViewManager;
}

namespace Varek::Controller::Mission {

// The video that brings a reward above the daily missions, and the countdown to the next one.
class MissionAdMovie : public RewardedFilm {
 public:
  MissionAdMovie() : RewardedFilm(Model::Ad::AdTypes::Mission) {}

  Callback<> onReward;  // the player's purse has changed

  // Whoever comes back from the game's own film has it counted, once.
  void Begin(const Ref<View::Mission::MissionScrollViewManager>& lists, bool playedPV);

  void OnAdMovieShowConfirmClicked() override { StartTask(Offer()); }

 private:
  std::function<void()> WayBack() const override;
  void OnReward() override { ThankViewer(); }
  void ShowState();
  Routine CountDown();
  Routine ClaimReward();
  Routine Offer();
  void ThankViewer();

  Ref<View::Mission::MissionScrollViewManager> lists;
  TaskHandle nextViewingTimer;
};

}  // namespace Varek::Controller::Mission
