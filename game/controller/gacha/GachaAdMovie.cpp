#include "game/controller/gacha/GachaAdMovie.h"

#include "framework/http/util/ServerTime.h"
#include "game/asset_bundle/ad_banner/AdBannerAssetLoader.h"
#include "game/config/gacha/GachaContext.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/FilmInHistory.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/net/ad/AdApi.h"
#include "game/net/gacha/GetGachaTopRes.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Gacha {

using Common::ForgetFilmInHistory;
using Model::Ad::AdTypes;

static constexpr TextKey watched{51780};

// When the next day of draws begins.
static DateTime EndOfToday() { return GachaDataModel({}).NextCanDrawDayEarliestTime(); }

Routine GachaAdMovie::Begin(const GetGachaTopRes& top, bool transitionFromAdMovie) {
  if (top.userAdData && top.userAdData->isExcessive == 1) viewedUntil = EndOfToday();
  if (!transitionFromAdMovie) co_return;
  // Counted already, though the answer was lost.
  if (IsViewedAdToday()) co_return ForgetFilmInHistory(&GachaAnimationInitialData::transitionFromAdMovie);
  co_await CallGetAchievement();
}

// A refused claim can be made again by coming back to the page.
Routine GachaAdMovie::CallGetAchievement() {
  const auto tell = GetComponent<BaseController>()->ShowErrors(onResume);
  const auto answer = co_await Net::Http::Ad::AdApi::GetAchievement(AdTypes::Gacha, {}, tell);
  if (!answer) co_return;
  ForgetFilmInHistory(&GachaAnimationInitialData::transitionFromAdMovie);
  if (answer->success)
    ThankViewer();
  else
    Say(answer->message);
}

void GachaAdMovie::Say(const std::string& text) {
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = text, .okAct = onResume});
}

void GachaAdMovie::ThankViewer() {
  viewedUntil = EndOfToday();
  Say(watched());
}

bool GachaAdMovie::IsViewedAdToday() const { return ServerTime::Now() < viewedUntil; }

bool GachaAdMovie::IsOffered(const GachaSeriesModel& series, const GachaMstModel& draw) const {
  // The page may have been open since yesterday, and the first draw of a day is free.
  const bool isNewDay = series.UniqueGachaDataModel()->NextCanDrawDayEarliestTime() <= ServerTime::Now();
  return ContentsBlocker::Instance().IsContentAvailable("AdMovieGacha") && !series.IsCanSelectBonusCountOrStep(draw) &&
         draw->dailyLimitedCount >= 2 && draw->gachaMstId == GachaContext::freeBaseGachaMstId &&
         series.TodayRemainingCount() == 1 && !isNewDay && !IsViewedAdToday();
}

Routine GachaAdMovie::ShowAdMovieConfirmPopup(int seriesMstId) {
  gachaSeriesMstId = seriesMstId;
  IEventMask::Instance()->Show(MaskType::Scene);  // until the question is there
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
// Late, it may find the player in the middle of a draw, which hides the header, or on the way to a page.
Routine GachaAdMovie::Reward() {
  while (!HeaderCanvas::Instance()->GetObject().IsActive() || IEventMask::Instance()->BlocksBackKey())
    co_await NextFrame();
  if (IsViewedAdToday()) co_return;  // the draw is there already, or made
  ThankViewer();
  if (onExtraDraw) onExtraDraw();
}

}  // namespace Varek::Controller::Gacha
