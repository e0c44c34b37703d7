#pragma once
#include "game/controller/common/RewardedFilm.h"
#include "game/event_handler/gacha/GachaPageEvents.h"

namespace Varek::Model::Gacha {
class GachaMstModel;
class GachaSeriesModel;
}  // namespace Varek::Model::Gacha
namespace Varek::Net::Http::Gacha {
struct GetGachaTopRes;
}  // namespace Varek::Net::Http::Gacha

namespace Varek::Controller::Gacha {

// The film after which the free gacha opens once more that day:
//
//   adMovie = GetObject().AddComponent<GachaAdMovie>();
//   adMovie->onExtraDraw = [this] { InitPickup(); };
//   adMovie->onResume = [this] { ResetAllPickupTimer(); };
//   co_await adMovie->Begin(top, transitionFromAdMovie);
//   if (adMovie->IsOffered(*series, draw)) co_await adMovie->ShowAdMovieConfirmPopup(series->GachaSeriesMstId());
class GachaAdMovie : public RewardedFilm, public IGachaAdEventHandler {
 public:
  GachaAdMovie() : RewardedFilm(Model::Ad::AdTypes::Gacha) {}

  Callback<> onExtraDraw;  // a video has been watched: the free gacha's button has to be set up again
  Callback<> onResume;     // the page is free again, with or without another draw

  // Learns whether one was watched today. Whoever comes back from the game's own film has it counted first.
  Routine Begin(const Net::Http::Gacha::GetGachaTopRes& top, bool transitionFromAdMovie);

  bool IsViewedAdToday() const override;
  // For the last free draw of the day, while it has no bonus to choose.
  bool IsOffered(const Model::Gacha::GachaSeriesModel& series, const Model::Gacha::GachaMstModel& draw) const;
  Routine ShowAdMovieConfirmPopup(int gachaSeriesMstId);

  void OnAdMovieShowConfirmClicked() override {}
  void OnRewardedVideoAdClosedEvent() override;

 private:
  std::function<void()> WayBack() const override;
  void OnReward() override { StartTask(Reward()); }
  Routine Reward();
  Routine CallGetAchievement();
  void Say(const std::string& text) override;
  void ThankViewer();

  int gachaSeriesMstId = 0;
  DateTime viewedUntil;  // the film counts for its own day
};

}  // namespace Varek::Controller::Gacha
