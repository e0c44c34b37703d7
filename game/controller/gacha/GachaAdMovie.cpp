#include "game/controller/gacha/GachaAdMovie.h"

#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"
#include "game/config/gacha/GachaContext.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/FilmInHistory.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/net/ad/AdApi.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/net/gacha/GetGachaTopRes.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

namespace Varek::Controller::Gacha {

using Common::ForgetFilmInHistory;
using Model::Ad::AdTypes;

static constexpr TextKey watched{51780};

Routine GachaAdMovie::Begin(const GetGachaTopRes& top, bool transitionFromAdMovie) {
  isViewedAdToday = top.userAdData && top.userAdData->isExcessive == 1;
  if (!transitionFromAdMovie) co_return;
  // Counted already, though the answer was lost.
  if (isViewedAdToday) co_return ForgetFilmInHistory(&GachaAnimationInitialData::transitionFromAdMovie);
  co_await CallGetAchievement();
}

// A refused claim can be made again by coming back to the page.
Routine GachaAdMovie::CallGetAchievement() {
  const auto tell =
      Guarded(this, [this](const auto& errors) { GetComponent<BaseController>()->OnShowErrorPopup(errors, onResume); });
  const auto answer = co_await Net::Http::Ad::AdApi::GetAchievement(AdTypes::Gacha, {}, tell);
  if (!answer) co_return;
  ForgetFilmInHistory(&GachaAnimationInitialData::transitionFromAdMovie);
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

// The page may have been open since yesterday. Before the first draw of a day nobody has watched anything for its last.
void GachaAdMovie::CountDraw(const GachaExecRes& answer) {
  if (answer.gachaMstId == GachaContext::freeBaseGachaMstId && answer.drawDailyCount == 1) isViewedAdToday = false;
}

Routine GachaAdMovie::ShowAdMovieConfirmPopup(int seriesMstId) {
  gachaSeriesMstId = seriesMstId;
  EventMaskCanvas::Instance()->Show(MaskType::Scene);  // until the question is there
  const auto banner = co_await AdBannerAssetLoader::LoadBannerSprite(AdType());
  CurrentScreen::ShowPopup("AdMovieShowConfirmPopupForGacha", AdMovieShowConfirmPopup::InitialData{banner, onResume});
}

std::function<void()> GachaAdMovie::WayBack() const {
  const GachaAnimationInitialData back{.gachaSeriesMstId = gachaSeriesMstId, .transitionFromAdMovie = true};
  return [back] { CurrentScreen::GoTo(std::string(NameOf(SceneType::GachaAnimation)), back); };
}

void GachaAdMovie::OnRewardedVideoAdClosedEvent() {
  RewardedFilm::OnRewardedVideoAdClosedEvent();
  if (onResume) onResume();  // it may have been given up
}
void GachaAdMovie::OnRewardedVideoAdRewardedEvent(const Korvo::IronSourcePlacement& placement) {
  ThankViewer();
  if (onExtraDraw) onExtraDraw();
}

}  // namespace Varek::Controller::Gacha
