/*
 * Opens what lies beside the pickup page: rates, details of a card, the bonus page and web pages.
 * The handlers find the page among the components of their own object, stop its timers, read what
 * it shows and pass that to a popup or scene. Whatever stops the timers also has to provide a way
 * back, either through a callback given to the popup or by resuming directly after a failure.
 * Rates are the slow case: they are fetched under an input mask, which the started coroutine takes
 * away again.
 */
#include "game/controller/gacha/GachaSidePages.h"

#include "engine/core/Log.h"
#include "game/asset_bundle/gacha/GachaAssetLoader.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gacha/GachaBonusDetailInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/net/gacha/GachaApi.h"
#include "game/view/gacha/GachaPopupData.h"

namespace Varek::Controller::Gacha {

using namespace View::Gacha;
using Net::Http::Gacha::GachaApi;
using PickupType = GachaContext::GachaPickupType;

namespace {

void ShowGachaPopup(const char* name, const BaseInitialData& data) {
  CurrentScreen::ShowPopup(name, data, {}, GachaDefine::GachaPopupResourcesPath);
}

// Each kind of series has a call of its own.
RoutineOf<AwaitedAnswer<GetGachaRateRes>> AskForRates(const GachaSeriesModel& series, ApiErrors onError) {
  // The series is held by reference across the calls, so the caller must keep it alive. ShowRates
  // does so through its local copy of what is shown.
  const int id = series.GachaSeriesMstId(), gachaMstId = series.UniqueGachaMstModel().OrBlank().gachaMstId;
  if (series.IsRecycleGacha())
    co_return co_await GachaApi::GetRecycleGachaRateInfo({id, series.RecycleGachaCardDataId()}, {}, onError);
  if (series.IsLimitBreakGacha())
    co_return co_await GachaApi::GetLimitBreakGachaRateInfo({id, series.LimitBreakGachaCardMstIdList()}, {}, onError);
  // Both collection kinds are asked for by gachaMstId, while the other calls send the id of the
  // series.
  if (series.IsCollectionGacha()) co_return co_await GachaApi::GetCollectionGachaRateInfo({gachaMstId}, {}, onError);
  if (series.IsPaidCollectionGacha())
    co_return co_await GachaApi::GetPaidCollectionGachaRateInfo({gachaMstId}, {}, onError);
  co_return co_await GachaApi::GetGachaRateInfo({id}, {}, onError);
}

}  // namespace

IGachaPickupPage& GachaSidePages::Page() const {
  // The first component that implements the interface is taken. Without one this throws, so
  // callers needn't test the result.
  for (const auto& component : GetObject().Components())
    if (auto* page = dynamic_cast<IGachaPickupPage*>(component.get())) return *page;
  throw NullReference("IGachaPickupPage");
}

Callback<> GachaSidePages::Resume() {
  // The page is looked up when the callback runs, not when it is made.
  return Guarded(this, [this] { Page().GachaPickupPopupCancelButtonClickCallback(); });
}

void GachaSidePages::OnGachaRateButtonClick() {
  // Comes before the mask and the timers, so a series that is over leaves the page running and
  // usable.
  if (!Page().CheckIfGachaPeriodIsValid()) return;
  IEventMask::Instance()->Show(MaskType::Scene);
  Page().StopAllPickupTimer();
  const auto shown = Page().WhatIsShown();
  const bool hasPictures =
      shown.gachaSeriesModel->isAnniversaryGacha && shown.gachaModel->CanOverwriteGachaRateWithGraffiti();
  // Each of the two routines hides the mask itself once its loading is done. Another path added
  // here would have to do the same.
  StartTask(hasPictures ? ShowRatePictures() : ShowRates());
}

// Without an answer the pickups go on.
Routine GachaSidePages::ShowRates() {
  const auto shown = Page().WhatIsShown();
  const auto answer = co_await AskForRates(*shown.gachaSeriesModel, GetComponent<BaseController>()->ShowErrors());
  // Hidden before the answer is tested, so a failed call doesn't leave the screen blocked.
  IEventMask::Instance()->Hide(MaskType::Scene);
  if (!answer) co_return Page().GachaPickupPopupCancelButtonClickCallback();
  ShowGachaPopup(GachaDefine::GachaRateDetailPopupName,
                 GachaRateDetailPopupData{shown.gachaSeriesModel, *answer, shown.gachaModel, shown.gachaMstContainer,
                                          Guarded(this, [this] { Page().ReturnToPickup(); })});
}

Routine GachaSidePages::ShowRatePictures() {
  const auto gachaModel = Page().WhatIsShown().gachaModel;
  auto pictures = co_await LoadAllGachaRateSprites(gachaModel->thirdAnniversaryGachaRateAssetBundleNameSuffix,
                                                   gachaModel->thirdAnniversaryGachaRateResourceNamesSuffix);
  IEventMask::Instance()->Hide(MaskType::Scene);
  ShowGachaPopup(GachaDefine::GachaAnniversaryRateDetailPopupName,
                 GachaAnniversaryRateDetailPopupData{std::move(pictures),
                                                     Guarded(this, [this] { Page().ReturnToPickup(); }), Resume()});
}

// They load side by side, and stay in the order of their names.
RoutineOf<std::vector<SpritePtr>> GachaSidePages::LoadAllGachaRateSprites(std::string assetBundleName,
                                                                          std::vector<std::string> resourceNames) {
  // The names are taken by value because the coroutine outlives the expressions they come from.
  // The place is a reference into the vector below.
  const auto load = [](std::string name, std::string bundle, SpritePtr& place) -> Routine {
    place = co_await GachaAssetLoader::LoadGachaRateSprite(std::move(name), std::move(bundle));
  };
  // Sized in full before loading starts, since growing it later would invalidate the references.
  // With three names, a third picture that arrives first still lands in pictures[2].
  std::vector<SpritePtr> pictures(resourceNames.size());
  std::vector<TaskHandle> loads;
  for (size_t i = 0; i < pictures.size(); i++)
    loads.push_back(StartTask(load(resourceNames[i], assetBundleName, pictures[i])));
  // All loads must have ended before the vector is returned, as they write into it. With no names
  // this returns an empty list at once.
  for (const auto& each : loads) co_await each;
  co_return pictures;
}

void GachaSidePages::OnGachaRatePopupCancelButtonClick(Ref<PopupView> popupView) {
  StartTask(HideGachaRatePopup(popupView));
}
Routine GachaSidePages::HideGachaRatePopup(Ref<PopupView> popupView) {
  co_await Seconds(GachaDefine::RatePopupCloseWaitingTime);
  Page().GachaPickupPopupCancelButtonClickCallback();
  // The popup may have gone during the wait, hence the test. The pickups resume either way.
  if (popupView) CurrentScreen::HidePopup(popupView);
}

void GachaSidePages::OnGachaDetailButtonClick(PickupType pickupType, int cardMstId, int jobMstId) {
  const auto card = CardModelRepository::GetCardModel(cardMstId);
  // An unknown card opens nothing, and the timers keep running.
  if (!card) return;
  const auto resumeAnimator = Guarded(this, [this] { Page().ReturnToPickup(); });
  const auto jobs = Page().WhatIsShown().gachaMstContainer->CharacterModelList();
  // The iterator points into the local list, which therefore has to live until the end of the
  // method.
  const auto job = std::ranges::find(jobs, jobMstId, [](const auto& job) { return job->CharacterMstId(); });
  switch (pickupType) {
    case PickupType::Nightmare:
      Page().StopAllPickupTimer();
      return ShowGachaPopup(GachaDefine::GachaArtDetailPopupName, GachaArtDetailPopupData{card, {}, Resume()});
    case PickupType::SpecialWeapon:
      // A job that isn't in the list falls back to the common card popup, just as for Weapon.
      if (job == jobs.end()) break;
      Page().StopAllPickupTimer();
      return ShowGachaPopup(GachaDefine::GachaCardDetailPopupName,
                            GachaCardDetailPopupData{card, *job, resumeAnimator, Resume()});
    case PickupType::Weapon: break;
    // Returns with the timers untouched. That is why each case stops them for itself instead of
    // once before the switch.
    default: return Log::Warning(GachaDefine::InvalidPickupTypeWarningText, NameOf(pickupType));
  }
  Page().StopAllPickupTimer();
  CurrentScreen::ShowPopup(ScreenNames::cardDetailPopupName,
                           CardDetailPopupData{card, CardDetailPopupType::Gacha, {}, resumeAnimator, Resume()});
}

void GachaSidePages::OnGachaBonusDetailButtonClick() {
  if (!Page().CheckIfGachaPeriodIsValid()) return;
  Page().StopAllPickupTimer();
  // Not const, so that the two lists can be moved into the data instead of copied.
  auto shown = Page().WhatIsShown();
  const GachaBonusDetailInitialData data{shown.gachaSeriesModel,
                                         shown.gachaMstContainer,
                                         std::move(shown.characterModelList),
                                         std::move(shown.itemDataModelList),
                                         Guarded(this, [this] { Page().HideForBonusDetail(); }),
                                         Guarded(this, [this] { Page().ReturnFromBonusDetail(); })};
  GetComponent<BaseController>()->OnAliveTransitionSceneStart(std::string(NameOf(SceneType::GachaBonusDetail)), data);
}

void GachaSidePages::OnGachaLegalButtonClick() { ShowPage("/web/legal_document/get_crystal_terms_document"); }
void GachaSidePages::OnGachaContractButtonClick() { ShowPage("/web/legal_document/get_trading_and_payment_document"); }
void GachaSidePages::OnGachaDetailButtonClick(const std::string& url) {
  // With an empty address nothing opens and the pickups go on.
  if (!url.empty()) ShowPage(url);
}

// Over another popup, the pickups wait for the end of that one.
void GachaSidePages::ShowPage(const std::string& url) {
  Page().StopAllPickupTimer();
  // Asked before the web page is shown, because its own popup would otherwise count as the open
  // one and the pickups would never get their callback.
  const Callback<> closeAction = CurrentScreen::IsOpenPopup() ? Callback<>() : Resume();
  ShowGachaPopup(GachaDefine::GachaWebViewPopupName,
                 EventHandler::WebView::WebPage{.url = url, .closeAction = closeAction});
}

}  // namespace Varek::Controller::Gacha
