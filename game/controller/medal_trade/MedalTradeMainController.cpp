/*
 * Runs the screen of one medal exchange: it lists the offers, carries out exchanges and filters
 * the list. The steps share data, which Initialize takes from the opener, LoadAgain completes when
 * needed and TakeOver refreshes after an exchange; ShowOffers then rebuilds the list from it. An
 * exchange goes from the detail popup through OnMedalTradeExchangeValidationButtonClick to
 * Exchange, which waits in turn for the server, the closing popup and, if a job is released, the
 * player's confirmation.
 */
#include "game/controller/medal_trade/MedalTradeMainController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/medal_trade/MedalTradeDefine.h"
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/medal_trade/MedalExpirationDateController.h"
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "game/util/Awaited.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/view/medal_trade/MedalTradeDetailPopupView.h"
#include "game/view/medal_trade/MedalTradeRefinePopup.h"

namespace Varek::Controller::MedalTrade {

SCENE("MedalTradeMain", MedalTradeMainController);

using namespace View::MedalTrade;

void MedalTradeMainController::Initialize(const BaseInitialData& initialData) {
  if (const auto* initial = initialData.As<InitialData>()) data = *initial;
}

// --- The way in

Routine MedalTradeMainController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto series = data.medalTradeSeriesMstModel;
  // Without a series there is nothing to list, so the player is sent to the list of medals.
  if (!series) co_return DoNotAddQueueDataTransitionSceneStart(SceneType::MedalTradeTop, {});
  if (!co_await LoadAgain()) co_return;
  // Needed from here on: ShowPickup and the filters use the container without checking it.
  if (!data.cardMstContainer) data.cardMstContainer = MakePtr<CardMstContainer>();
  // Called for its check alone; the entries aren't used here.
  GetMedalTradeMst();
  // Awaited before ShowPickup and PrepareUI, since both pass the sprite on.
  medalImageSprite = co_await ItemAssetLoader::LoadItemSprite(data.medalItemMstModel);

  SetTitleText(MedalTradeDefine::MedalMainTitleText(data.medalItemMstModel.OrBlank().name));
  ShowPickup();
  List()->PrepareUI({medalImageSprite, data.medalItemMstModel, data.cardMstContainer,
                     CharacterAbilitySpecialEffectMstModelRepository::GetValid()});
  ShowOffers();
  medalTradeCommonView->SetUi(series);
  co_await Appear();
}

// Who comes back finds what he holds now: the history only knows which exchange this was.
RoutineOf<bool> MedalTradeMainController::LoadAgain() {
  const auto parent = data.parentMedalTradeSeriesMstModel;
  // An empty character list marks data that holds no more than the series and the parent, like the
  // entry written to the history below. Data that came complete from the opener isn't fetched
  // again.
  if (data.characterModelList.empty()) {
    const auto loaded = co_await Extension::LoadExchange(data.medalTradeSeriesMstModel, ShowErrors());
    if (!loaded) co_return false;
    data = *loaded;
    // The loaded data has replaced the whole struct, so the parent is put back; it was saved above
    // for this.
    data.parentMedalTradeSeriesMstModel = parent;
  }
  UpdateCurrentInitialData(
      InitialData{.medalTradeSeriesMstModel = data.medalTradeSeriesMstModel, .parentMedalTradeSeriesMstModel = parent});
  co_return true;
}

void MedalTradeMainController::ShowPickup() {
  const auto& pickup = data.medalTradePickupMstModel;
  const auto card =
      pickup.IsValid() ? data.cardMstContainer->CardMstModelList().Find(pickup->objectId) : CardMstModel();
  // Hidden first and shown again only when filled, so a missing pickup or an unknown card leaves
  // no empty view.
  medalTradePickupView->GetObject().SetActive(false);
  if (!card) return;
  const auto entries = MedalTradeMstModelRepository::GetBysMedalTradeSeriesMstId(pickup->medalTradeSeriesMstId);
  const auto entry = std::ranges::find(entries, pickup->objectId, [](const auto& entry) { return entry->objectId; });
  const auto model = CardModelRepository::GetCardModel(card->cardMstId);
  medalTradePickupUnderView->SetUI();
  // The pickup's card may have no entry in its series; the view then gets a blank model instead of
  // a read past the end.
  medalTradePickupView->SetUI(card, model->GetPickupSkillName(pickup->pickupSkillType),
                              entry == entries.end() ? MedalTradeMstModel() : *entry,
                              model->GetPickupSkillImage(pickup->pickupSkillType), medalImageSprite);
  medalTradePickupView->GetObject().SetActive(true);
}

void MedalTradeMainController::ShowOffers() {
  // Built anew from data at each call, so after an exchange TakeOver has to run first. Sorting is
  // offered only while something remains to be exchanged.
  const MedalExchangeOffers offers(data);
  List()->ShowOffers(offers.All(), HeldMedals());
  List()->EnableSort(offers.TotalRemaining() > 0);
}

// --- An exchange

void MedalTradeMainController::OnMedalTradeExchangeDetailPopupButtonClick(int medalTradeMstId, const SpritePtr& icon) {
  const auto count = MedalTradeDataModelRepository::GetByMetalTradeMstId(medalTradeMstId);
  OnShowPopup(
      MedalTradeDefine::MedalTradeDetailPopupName,
      MedalTradeDetailPopupView::InitialData{MedalTradeMstModelRepository::GetByCardId(medalTradeMstId), HeldMedals(),
                                             MedalTradeDataModelRepository::GetCountData(count), icon, medalImageSprite,
                                             CharacterAbilitySpecialEffectMstModelRepository::GetValid()});
}

void MedalTradeMainController::OnMedalTradeExchangeValidationButtonClick(Ref<MedalTradeDetailPopupView> popup) {
  // A second press during a running exchange is ignored, so it can't send the request twice; a
  // count below 1 means that nothing is chosen.
  if (exchange.IsRunning() || popup->MedalExchangeCurrentValue() < 1) return;
  // Checked at the press, because the period may have ended while the screen was open.
  if (CheckIsMedalPeriodIsValid(data.medalTradeSeriesMstModel)) exchange = StartTask(Exchange(popup));
}

Routine MedalTradeMainController::Exchange(Ref<MedalTradeDetailPopupView> popup) {
  // Entry and count are read now, since the popup is closed before the confirmation needs them.
  const auto entry = popup->MedalTradeMstModel();
  const int count = popup->MedalExchangeCurrentValue();
  std::optional<ExchangeItemRes> answer;
  {
    // The mask covers the request and the closing of the popup. Its scope ends before
    // ShowReleasedJob, which waits for a press by the player, and an early co_return ends it too.
    const EventMaskCanvasScope mask(MaskType::Scene);
    answer = co_await MedalTradeApi::ExchangeItem(entry->medalTradeMstId, count, ShowErrors());
    if (!answer) co_return;
    // A refusal shows the server's message and leaves the detail popup open, with data unchanged.
    if (!answer->success) co_return ShowMessage(answer->message);
    UpdateCrystalAndGold();
    co_await Util::Finishes([&](Util::OnEnd onEnd) { OnHidePopup(popup, onEnd); });
  }
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeLoginBonus());
  const bool hasNewJob = answer->releaseCharacterMstId > 0;
  if (hasNewJob) co_await ShowReleasedJob(answer->releaseCharacterMstId);
  co_await TakeOver(*answer);
  ShowOffers();
  // The released job has had its own view, which takes the place of the confirmation popup.
  if (hasNewJob) co_return;
  OnShowPopup(
      MedalTradeDefine::MedalTradeExchangeConfirmPopupName,
      MedalTradeExchangeConfirmPopupView::InitialData{MedalExchangeOffers::NameOf(entry), entry->num, count,
                                                      MakePtr<const ExchangeItemRes>(*answer), entry->objectType});
}

// Brings data up to date after an exchange. Counts and held medals are read from the repositories
// each time, while characters and cards are fetched only if the answer says that they changed. If
// such a fetch fails, the former list stays.
Routine MedalTradeMainController::TakeOver(const ExchangeItemRes& answer) {
  const bool hasNewJob = answer.releaseCharacterMstId > 0, hasNewCards = answer.isAllMaxLevelCardExchange;
  data.medalTradeDataModelList = MedalTradeDataModelRepository::GetAll();
  data.medalItemDataModel = ItemDataModelRepository::GetByItemMstId(data.medalTradeSeriesMstModel->itemMstId);
  if (hasNewJob)
    if (const auto jobs = co_await CharacterModelRepository::GetCharacterModelList()) data.characterModelList = *jobs;
  if (hasNewCards)
    if (const auto cards = co_await CardModelRepository::GetCardModelList()) data.cardModelList = *cards;
}

Routine MedalTradeMainController::ShowReleasedJob(int characterMstId) {
  const auto job = CharacterModelRepository::GetByCharacterMstId(characterMstId);
  // A job that isn't found is passed over, and Exchange goes on without the view.
  if (!job) co_return;
  resultJobReleaseView = View::Common::ResultJobReleaseView::Open(resultJobReleaseViewPrefab, *popupParts, job);
  // Ends when OnJobReleaseConfirmButtonClick destroys the view, after which the reference tests
  // false.
  co_await Until([this] { return !resultJobReleaseView; });
}

void MedalTradeMainController::OnJobReleaseConfirmButtonClick() {
  if (resultJobReleaseView) resultJobReleaseView->GetObject().Destroy();
}

// The key would leave the screen with the job unseen.
void MedalTradeMainController::OnPressAndroidBackKey() {
  if (!resultJobReleaseView) MedalTradeCommonController::OnPressAndroidBackKey();
}

// --- The filter

static CardListExtensionModel CardFilter() {
  // The refine popup and OnRefineOkButtonClicked both ask here, so both work with the filter
  // stored under this pair of types.
  return CardListExtensionModelRepository::GetByCardListExtension(CardPageType::RoyalUserServiceMedal,
                                                                  CollectionObjectType::RoyalUserService);
}

void MedalTradeMainController::OnMedalTradeRefineButtonClick() {
  OnShowPopup(MedalTradeDefine::MedalTradeSortPopupName,
              MedalTradeRefinePopup::InitialData{data.medalTradeSeriesMstModel, CardFilter()});
}

// All kinds together filter nothing, but their switches stay on.
void MedalTradeMainController::OnMedalTradeSortButtonClick(const std::vector<MedalExchangeCardSortingType>& kinds) {
  // Has to come before the loop: it clears the switches of an earlier choice, and the loop then
  // sets only those chosen now.
  Util::PlayerPrefUtil::ResetMedalRefine();
  for (const auto kind : kinds) Preferences::SetInt(MedalTradeMstModel::GetMatchKey(kind), 1);
  List()->SetSortUI(!kinds.empty());
  if (kinds.size() == MedalTradeMstModel::GetMedalExchangeCardSortingTypeCount()) return List()->ShowAll();
  CardListControllerExtension::SortMedalExchangeItemByCardType(List(), kinds, *data.cardMstContainer,
                                                               data.itemMstModelList);
}

void MedalTradeMainController::OnRefineOkButtonClicked(const CardListExtensionModel&) {
  const CardListExtensionModel filter = CardFilter();
  const auto cards = GetObject().NeedComponent<CardListControllerExtension>();
  List()->SetSortUI(
      filter.isRefineButtonActive(CardPageType::RoyalUserServiceMedal, CollectionObjectType::RoyalUserService));
  // Frames carry no card to test, so they pass only while the whole filter is off. Of the rest
  // only cards can pass, and the card has to exist before IsRefined may read it.
  List()->ExecuteRefine([&](const MedalExchangeOffer& offer) {
    if (ObjectModel::IsEquipmentSetFrameObject(offer.objectType)) return filter.isRoyalMedalExchangeRefineAllOff();
    if (!ObjectModel::IsCardObject(offer.objectType)) return false;
    const auto card = CardModelRepository::MakeCardModel(offer.objectId, *data.cardMstContainer);
    return card && cards->IsRefined(card, filter);
  });
}

void MedalTradeMainController::OnDestroy() {
  CardListExtensionModelRepository::SetRoyalMedalCardSorting();
  MedalTradeCommonController::OnDestroy();
}

// --- Other ways out

void MedalTradeMainController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, true, true);
}

void MedalTradeMainController::OnMedalTradeExchangePickupDetailPopupButtonClick(int cardMstId) {
  // The pickup is known only by its master id, so the model is looked up by that and no card data
  // id is needed.
  OnShowPopup(cardDetailPopupName,
              CardDetailPopupData{CardModelRepository::GetCardModel(cardMstId), CardDetailPopupType::MedalExchange});
}

void MedalTradeMainController::OnMedalExpirationDateButtonClick() {
  // The next screen asks the server about a single item, so it gets the item id of the medal, not
  // the id of the series.
  OnTransitionSceneStart(std::string(NameOf(SceneType::MedalExpirationDate)),
                         MedalExpirationDateController::InitialData{data.medalTradeSeriesMstModel->itemMstId});
}

}  // namespace Varek::Controller::MedalTrade
