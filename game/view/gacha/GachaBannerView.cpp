/*
 * Keeps the data behind one gacha banner and works out what the banner offers now. The setters
 * store priority, period and models; SetCanDrawView then reads them and shows the free badge, a
 * grey text or a countdown. It has to follow the setters, as they do not refresh badge or text,
 * and it may hide the cursor that SetUI turned on. The countdown is a routine that stops whenever
 * the banner is disabled and resumes once it is enabled.
 */
#include "game/view/gacha/GachaBannerView.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::View::Gacha {

namespace {

// Given to beginner and comeback banners, whatever priority their data holds.
constexpr int highestPriority = std::numeric_limits<int>::max();

bool IsVideoWatchedToday() {
  bool isWatched = false;
  // The answer comes back through the captured variable and stays false if no screen takes the
  // call.
  CurrentScreen::Send<IGachaAdEventHandler>([&](auto& screen) { isWatched = screen.IsViewedAdToday(); });
  return isWatched;
}

}  // namespace

void GachaBannerButton::OnCreate() {
  BaseButton::OnCreate();
  if (!gachaBannerView) gachaBannerView = GetComponentInParent<GachaBannerView>();
}

// Both model pointers in data, and the series' own master model, are dereferenced unchecked and
// have to be set.
void GachaBannerView::SetUI(const GachaBannerDataStruct& data) {
  const GachaModel& model = *data.gachaModel;
  const Varek::GachaSeriesModel& series = *data.gachaSeriesModel;
  priority = series.gachaSeriesMstModel->priority;
  gachaMstModel = data.gachaMstModel;
  gachaSeriesModel = data.gachaSeriesModel;
  bannerDataModel = data.bannerDataModel;
  isAnniversary = model.isThirdAnniversary;

  // Cleared first, so that no text of an earlier series remains. Of several matching texts the
  // first one counts.
  paidCollectionGachaText.reset();
  for (const auto& text : model.paidCollectionGachaTextList)
    if (text.gachaSeriesMstId == series.GachaSeriesMstId() && !paidCollectionGachaText) paidCollectionGachaText = text;

  const int gachaMstId = gachaMstModel.OrBlank().gachaMstId;
  const auto drawn = std::ranges::find(series.gachaDataModelList, gachaMstId,
                                       [](const auto& counts) { return counts->Record().gachaMstId; });
  // The cursor points at the highlighted gacha until its first draw of the day. The test against
  // end() has to come before the look at the record, as the gacha may have none in the list.
  childObject->gachaConductionNaviCursor->GetObject().SetActive(gachaMstId == model.highlightGachaSeriesMstId &&
                                                                drawn != series.gachaDataModelList.end() &&
                                                                (*drawn)->Record().drawDailyCount == 0);
  // Only the basic free gacha can count as free, and only while videos are available or the model
  // asks to lead players to it.
  isFree = gachaMstId == GachaContext::freeBaseGachaMstId && (HasVideos() || model.freeBaseGachaConduction);
  // Has to come last, because it replaces the priority taken from the series above.
  if (series.isComebackGacha) SetComebackUI(data);
}

void GachaBannerView::SetPeriod(DateTime start, DateTime end) {
  gachaStartTime = start;
  gachaEndTime = end;
}

// Sets the period alone and does not store the group. A group other than these two leaves the
// period unchanged and logs a warning.
void GachaBannerView::SetStepupUI(const GachaModel& model, Group group) {
  if (group == Group::RecycleStepup) return SetPeriod(model.recycleGachaStartTime, model.recycleGachaEndTime);
  if (group == Group::BeginnerStepup) return SetPeriod(model.beginnerGachaStartTime, model.beginnerGachaEndTime);
  Log::Warning(GachaDefine::InvalidGachaGroupWarningText, NameOf(group));
}

void GachaBannerView::SetBeginnerUI(const Varek::BannerDataModel& banner, const GachaModel& model,
                                    SeriesList seriesModelList, Group group) {
  priority = highestPriority;
  SetPeriod(model.beginnerGachaStartTime, model.beginnerGachaEndTime);
  SetListBehind(banner, std::move(seriesModelList), group);
}

void GachaBannerView::SetRecycleUI(const Varek::BannerDataModel& banner, const GachaModel& model,
                                   SeriesList seriesModelList, Group group) {
  priority = model.recycleGachaTopBannerPriority;
  SetPeriod(model.recycleGachaStartTime, model.recycleGachaEndTime);
  SetListBehind(banner, std::move(seriesModelList), group);
}

// The group matters as much as the list: CanDrawToday looks at the list only if the group counts
// as indirect.
void GachaBannerView::SetListBehind(const Varek::BannerDataModel& banner, SeriesList seriesModelList, Group group) {
  bannerDataModel = banner;
  associatedValidGachaSeriesModelList = std::move(seriesModelList);
  gachaGroup = group;
}

void GachaBannerView::SetLoopUI(const GachaModel& model) {
  isRoyalUser = model.isRoyalUser;
  royalUserValidTime = model.royalUserValidTime;
}

void GachaBannerView::SetComebackUI(const GachaBannerDataStruct& data) {
  priority = highestPriority;
  SetPeriod(data.gachaModel->comebackGachaStartTime, data.gachaModel->comebackGachaEndTime);
}

void GachaBannerView::SetBannerImage(const SpritePtr& sprite, const Varek::BannerDataModel&) {
  // Without a sprite the banner keeps the picture it has.
  if (sprite) childObject->bannerImageSprite->SetSprite(sprite);
}

// An event's item takes precedence over that of the series; with neither, the result is 0.
int GachaBannerView::PayItemId() const {
  if (otherEventGachaInfo) return otherEventGachaInfo->itemId;
  return gachaSeriesModel ? gachaSeriesModel->UniqueGachaMstModel().OrBlank().payItemId : 0;
}

// An event banner always passes. One that leads to a list passes if at least one series behind it
// can be drawn, so an empty list fails. Any other depends on its own series, and a completed paid
// collection rules that out.
bool GachaBannerView::CanDrawToday() const {
  if (IsEventBanner()) return true;
  if (GachaContext::IsIndirectGacha(gachaGroup))
    return std::ranges::any_of(associatedValidGachaSeriesModelList,
                               [](const auto& series) { return series->CanDrawToday(); });
  return gachaSeriesModel && !gachaSeriesModel->IsCompletedPaidCollectionGacha() && gachaSeriesModel->CanDrawToday();
}

bool GachaBannerView::CanDrawTomorrow() const {
  if (IsEventBanner()) return true;
  // Unlike for today, the list is not asked, so such a banner never counts down.
  if (GachaContext::IsIndirectGacha(gachaGroup)) return false;
  return gachaSeriesModel && !gachaSeriesModel->IsCompletedPaidCollectionGacha() && gachaSeriesModel->CanDrawTomorrow();
}

bool GachaBannerView::IsCountDownTimerTargetBanner() const {
  // The data model is checked here because CountDownTimer dereferences it without a test of its
  // own.
  return gachaSeriesModel && gachaSeriesModel->UniqueGachaDataModel() && GachaContext::IsTimerTargetBanner(gachaGroup);
}

bool GachaBannerView::HasVideos() { return ContentsBlocker::Instance().IsContentAvailable(contentsBlockerKey); }

// A video buys the last draw of the day, where there are several.
GachaBannerView::Offer GachaBannerView::WhatIsOffered() const {
  if (!CanDrawToday()) return Offer::Nothing;
  const bool isForVideos = HasVideos() && gachaMstModel && gachaMstModel->dailyLimitedCount > 1 &&
                           gachaMstModel->gachaMstId == GachaContext::freeBaseGachaMstId;
  // The 2 just means "enough": where no video is involved, the remaining count does not matter.
  // With a daily limit of 3, two draws left give Draw, the last one gives Video until a video has
  // been watched and Draw after that, and none left gives Nothing.
  const int rest = isForVideos ? gachaSeriesModel->TodayRemainingCount() : 2;
  if (rest >= 2) return Offer::Draw;
  if (rest < 1) return Offer::Nothing;
  return IsVideoWatchedToday() ? Offer::Draw : Offer::Video;
}

void GachaBannerView::SetCanDrawView() {
  // An old countdown would go on writing over the text chosen below. Clearing the flag as well
  // keeps OnEnable from starting it again.
  StopRemainingTimeCoroutine();
  isCountingDown = false;
  const Offer offer = WhatIsOffered();
  const auto show = [](const auto& part, bool isShown) { part->GetObject().SetActive(isShown); };
  show(childObject->freeGachaBadge, isFree && offer == Offer::Draw);
  show(childObject->greyoutText, offer != Offer::Draw);
  if (offer == Offer::Draw) return;

  // Only ever hidden here; SetUI is what shows it.
  show(childObject->gachaConductionNaviCursor, false);
  if (offer == Offer::Video) return childObject->greyoutText->SetText(GachaDefine::BannerCanDrawIfViewAds());
  // The default, which a completed collection's own text or the countdown may replace.
  childObject->greyoutText->SetText(GachaDefine::BannerCannotDrawNoMoreText());
  if (gachaSeriesModel && gachaSeriesModel->IsCompletedPaidCollectionGacha() && paidCollectionGachaText)
    return childObject->greyoutText->SetText(paidCollectionGachaText->banner);
  if (IsCountDownTimerTargetBanner() && CanDrawTomorrow()) CountDown();
}

// The list may have been away behind another one.
void GachaBannerView::OnEnable() {
  // OnDisable stops the routine but leaves the flag set, and that is how a countdown survives
  // being hidden.
  if (isCountingDown) CountDown();
}

void GachaBannerView::CountDown() {
  // Otherwise two routines could write to the same text.
  StopRemainingTimeCoroutine();
  isCountingDown = true;
  remainingTimeCoroutine = CurrentScreen::Run(CountDownTimer());  // also while the list is still hidden
}

void GachaBannerView::UpdateTimer(int time) {
  childObject->greyoutText->SetText(
      GachaDefine::BannerCanDrawTomorrowText(DateUtil::ReturnRemainTimeString(time, true, false)));
}

// By the server's clock, which goes on while the player is elsewhere.
Routine GachaBannerView::CountDownTimer() {
  const DateTime next = gachaSeriesModel->UniqueGachaDataModel()->NextCanDrawDayEarliestTime();
  // The 1 only lets the loop begin. For a draw 90 s ahead the elapsed time is -90 s, so left
  // becomes 90. Once the moment has passed, or is less than a second away, left is 0: that is
  // shown, and the routine ends after one more wait. What the banner offers is worked out anew
  // only by the next SetCanDrawView.
  for (int left = 1; left > 0;) {
    left = std::max(static_cast<int>((-DateUtil::GetElapsedTimeSince(next)).TotalSeconds()), 0);
    UpdateTimer(left);
    co_await Seconds(GachaContext::BannerTimerRefreshFrequence);
  }
}

}  // namespace Varek::View::Gacha
