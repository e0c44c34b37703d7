#include "game/controller/gacha/GachaAdMovie.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"
#include "game/config/gacha/GachaContext.h"
#include "game/controller/common/BaseController.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/TextKey.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/net/ad/AdApi.h"
#include "game/net/gacha/GetGachaTopRes.h"
#include "game/view/common/GeneralPopupView.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Controller::Gacha {

using Common::ScreenHistory;
using Korvo::KorvoIronSource;
using Model::Ad::AdTypes;
using Model::Mst::MovieResourceMstModelRepository;

namespace {

constexpr int filmMstId = 29;
constexpr int adType = static_cast<int>(AdTypes::Gacha);
constexpr TextKey watched{51780}, noFilm{51781};

// The player may come back to this page later, without having seen another film.
void ForgetFilmInHistory() {
  const BaseInitialData entry = ScreenHistory::GetCurrentSceneInitialData();
  const auto* data = entry.As<GachaAnimationInitialData>();
  if (!data) return;
  GachaAnimationInitialData seen = *data;
  seen.transitionFromAdMovie = false;
  ScreenHistory::UpdateCurrentInitialData(seen);
}

void TellServerWhatFor() { KorvoIronSource::Instance().SetServerParameters({{"ad_type", std::to_string(adType)}}); }

}  // namespace

void GachaAdMovie::OnStart() {
  TellServerWhatFor();
  KorvoIronSource::Instance().Register(this);
}
void GachaAdMovie::OnDestroy() {
  KorvoIronSource::Instance().ClearServerParameters();
  KorvoIronSource::Instance().UnRegister(this);
}

Routine GachaAdMovie::Begin(const GetGachaTopRes& top, bool transitionFromAdMovie) {
  isViewedAdToday = top.userAdData && top.userAdData->isExcessive == 1;
  if (!transitionFromAdMovie) co_return;
  if (isViewedAdToday) co_return ForgetFilmInHistory();  // counted already, though the answer was lost
  co_await CallGetAchievement();
}

Routine GachaAdMovie::CallGetAchievement() {
  const auto answer = co_await Net::Http::Ad::AdApi::GetAchievement(AdTypes::Gacha);
  if (!answer) co_return;
  ForgetFilmInHistory();
  answer->success ? ThankViewer() : Say(answer->message);
}

void GachaAdMovie::Say(const std::string& text) {
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = text, .okAct = onResume});
}

void GachaAdMovie::ThankViewer() {
  isViewedAdToday = true;
  Say(watched());
}

bool GachaAdMovie::IsOffered(const GachaSeriesModel& series, const GachaMstModel& draw) const {
  return ContentsBlocker::Instance().IsContentAvailable("AdMovieGacha") && !series.IsCanSelectBonusCountOrStep(draw) &&
         draw->dailyLimitedCount >= 2 && draw->gachaMstId == GachaContext::freeBaseGachaMstId &&
         series.TodayRemainingCount() == 1 && !isViewedAdToday;
}

Routine GachaAdMovie::ShowAdMovieConfirmPopup(int seriesMstId) {
  gachaSeriesMstId = seriesMstId;
  EventMaskCanvas::Instance()->Show(MaskType::Scene);  // until the question is there
  const auto banner = co_await AdBannerAssetLoader::LoadBannerSprite(adType);
  CurrentScreen::ShowPopup("AdMovieShowConfirmPopupForGacha", AdMovieShowConfirmPopup::InitialData{banner, onResume});
}

void GachaAdMovie::OnAdMovieShowClicked() {
  if (KorvoIronSource::Instance().IsRewardedVideoAvailable()) {
    TellServerWhatFor();  // again: when the gacha replaced itself, the old page cleared this after the new one's start
    return KorvoIronSource::Instance().ShowRewardVideo();
  }
  if (!isPlayingMovie) PlayMovie();
}

void GachaAdMovie::PlayMovie() {
  const auto films = MovieResourceMstModelRepository::GetMuseumMovieResourceMstList();
  const auto film = std::ranges::find(films, filmMstId, [](const auto& film) { return film->movieResourceMstId; });
  if (film == films.end()) return Say(noFilm());
  isPlayingMovie = true;
  const GachaAnimationInitialData back{.gachaSeriesMstId = gachaSeriesMstId, .transitionFromAdMovie = true};
  MovieResourceManager::PlayMuseumMovie(
      *film, [back] { CurrentScreen::GoTo(std::string(NameOf(SceneType::GachaAnimation)), back); });
}

void GachaAdMovie::OnRewardedVideoAdOpenedEvent() {
  SoundManager::Instance()->SetVolume(SoundType::Bgm, 0);
  const auto screen = BaseController::Instance();
  if (const auto question = screen->GetCurrentPopupView()) screen->OnHidePopup(question);
}
void GachaAdMovie::OnRewardedVideoAdClosedEvent() {
  SoundManager::Instance()->SetVolume(SoundType::Bgm, VolumeConfigValue::GetVolumeConfigValue().bgmVolume);
  if (onResume) onResume();  // it may have been given up
}
void GachaAdMovie::OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement& placement) {
  ThankViewer();
  if (onExtraDraw) onExtraDraw();
}

}  // namespace Varek::Controller::Gacha
