#pragma once
#include "framework/iron_source/IRewardedVideoEventHandler.h"
#include "game/event_handler/common/BaseInitialData.h"
#include "game/model/ad/UserAdDataModel.h"
#include "game/view/common/popup/AdMovieShowConfirmPopup.h"

namespace Varek::Controller::Common {

// Something to watch for a reward: a video of the network, or a film of the game's own when there is none. A component
// of the screen that offers it, which hears by itself what buttons and the network say. Its heirs say what the reward
// is for, and where the way leads after the game's own film, when their screen is gone.
class RewardedFilm : public Component, public IAdMovieEventHandler, public Korvo::IRewardedVideoEventHandler {
 public:
  void OnAdMovieShowClicked() override;

  void OnRewardedVideoAdOpenedEvent() override;
  void OnRewardedVideoAdClosedEvent() override { BringMusicBack(); }
  void OnRewardedVideoAdShowFailedEvent(const Korvo::IronSourceError& error) override { BringMusicBack(); }
  // It may come late, when the player stands before the films of another place.
  void OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement& placement) final;

 protected:
  explicit RewardedFilm(Model::Ad::AdTypes adType) : adType(adType) {}
  void OnStart() override;
  void OnDestroy() override;

  virtual std::function<void()> WayBack() const = 0;
  virtual void OnReward() = 0;
  virtual void Say(const std::string& text);
  int AdType() const { return static_cast<int>(adType); }

 private:
  void TellServerWhatFor();
  void PlayMovie();
  static void BringMusicBack();

  Model::Ad::AdTypes adType;
  bool isPlayingMovie = false;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::RewardedFilm;
}
