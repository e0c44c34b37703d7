#pragma once
#include "framework/iron_source/IRewardedVideoEventHandler.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/view/common/AdMovieShowConfirmPopup.h"

namespace Varek::Model::Gacha {
class GachaMstModel;
class GachaSeriesModel;
}  // namespace Varek::Model::Gacha
namespace Varek::Net::Http::Gacha {
struct GetGachaTopRes;
}

namespace Varek::Controller::Gacha {

// The film after which the free gacha opens once more that day. A part of the gacha's screen, which hears by itself
// what buttons and the network of videos say:
//
//   adMovie = GetObject().AddComponent<GachaAdMovie>();
//   adMovie->onExtraDraw = [this] { InitPickup(); };
//   adMovie->onResume = [this] { ResetAllPickupTimer(); };
//   co_await adMovie->Begin(top, transitionFromAdMovie);
//   if (adMovie->IsOffered(*series, draw)) co_await adMovie->ShowAdMovieConfirmPopup(series->GachaSeriesMstId());
class GachaAdMovie : public Component,
                     public IAdMovieEventHandler,
                     public Korvo::IRewardedVideoEventHandler,
                     public IGachaAdEventHandler {
 public:
  Callback<> onExtraDraw;  // a video has been watched, so the buttons have to be set up again
  Callback<> onResume;     // the page is free again, with or without another draw

  // Learns whether one was watched today. Whoever comes back from the game's own film has it counted first.
  Routine Begin(const Net::Http::Gacha::GetGachaTopRes& top, bool transitionFromAdMovie);

  bool IsViewedAdToday() const override { return isViewedAdToday; }
  // For the last free draw of the day, while it has no bonus to choose.
  bool IsOffered(const Model::Gacha::GachaSeriesModel& series, const Model::Gacha::GachaMstModel& draw) const;
  Routine ShowAdMovieConfirmPopup(int gachaSeriesMstId);

  void OnAdMovieShowConfirmClicked() override {}
  void OnAdMovieShowClicked() override;

  void OnRewardedVideoAdOpenedEvent() override;
  void OnRewardedVideoAdClosedEvent() override;
  void OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement& placement) override;

 private:
  void OnStart() override;
  void OnDestroy() override;
  Routine CallGetAchievement();
  void Say(const std::string& text);
  void ThankViewer();
  void PlayMovie();

  int gachaSeriesMstId = 0;
  bool isViewedAdToday = false, isPlayingMovie = false;
};

}  // namespace Varek::Controller::Gacha
