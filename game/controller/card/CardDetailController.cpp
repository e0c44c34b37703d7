/*
 * Fills the detail page for one card and handles what the player does there. Initialize copies the
 * handed data into shown, and SetData turns the ids in it into cardModel and story and gives both
 * to the view parts. Paging only changes those ids and runs SetData again, so the first card and
 * the later ones take the same path. Locking and story steps go to the server first, through
 * StorageApi or CardApi according to isStorage, and the card is then looked up again with
 * FindCard.
 */
#include "game/controller/card/CardDetailController.h"

#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/card/CardApi.h"
#include "game/net/storage/StorageApi.h"
#include "game/view/card_detail/SkillPopups.h"

namespace Varek::Controller::Card {

SCENE("CardDetail", CardDetailController);

namespace {

// The key has to tell the cards of the paged list apart: warehouse ids in the warehouse, master
// ids for the collection and for master-only cards, data ids otherwise. The warehouse is asked
// first, so it wins if several flags are set.
CardPages::Key PageKeyOf(const CardDetailInitialData& data) {
  if (data.isStorage) return &CardModel::CardStorageDataId;
  return data.collectionDataItr || data.isCardMstOnly ? &CardModel::CardMstId : &CardModel::CardDataId;
}

std::string TitleOf(CardType type) {
  if (type == CardType::Protector) return LocalizationManager::LocalizeScript("防具詳細");
  if (type == CardType::Art) return LocalizationManager::LocalizeScript("ナイトメア詳細");
  return LocalizationManager::LocalizeScript("武器詳細");
}

}  // namespace

void CardDetailController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return;
  shown = *given;
  // PageKeyOf never reads the list, so it may be called while the list is being moved out of
  // shown. From here on the list lives in pages.
  pages = CardPages(std::move(shown.cardModelList), PageKeyOf(shown));
  work = shown.work;
  onBackTransition = shown.onBackTransition;
  // Without a callback from the caller, the inherited onForwardTransition stays untouched. With
  // one, the card image is hidden before the callback runs.
  if (!shown.onForwardTransition) return;
  onForwardTransition = [this] {
    cardDetailParts->HideCardImage();
    shown.onForwardTransition();
  };
}

void CardDetailController::OnStart() {
  cardDetailParts->leftButton->onClick.Add({this, &CardDetailController::OnLeftButtonClicked});
  cardDetailParts->rightButton->onClick.Add({this, &CardDetailController::OnRightButtonClicked});
  StartTask(SetData());
}

// Runs for the first card and again after each page turn. If the load fails, the transition in
// still starts, but cardModel and the parts stay as they were. A card that can't be found, or that
// has no master, sends the player to Mypage.
Routine CardDetailController::SetData() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!co_await CardDataModelRepository::GetCardModelList(ShowErrors())) co_return StartTransitionInAnimation();
  cardModel = FindCard();
  if (!cardModel || !cardModel->Master()) co_return OnTransitionSceneStart(SceneType::Mypage);
  if (cardModel->CardType() == CardType::Art)
    if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::NightmareDetailTutorial))
      OnShowPopup(MiniTutorialPopupName, *due);

  // A collection entry decides its own story progress. Otherwise the level does, and a limited
  // story counts as level 1 whatever the card has: a card at level 40 is then treated like one at
  // level 1.
  story = shown.collectionDataItr ? CardStory::OfCollection(*cardModel, *shown.collectionDataItr)
                                  : CardStory::Of(*cardModel, shown.isLimitStory ? 1 : cardModel->Level());
  View::Card::ShowPart(cardDetailParts, true);
  cardDetailParts->Init(*cardModel, story, EffectSeries::Of(*cardModel), RecordId() > 0);
  SetCardTypeViewParts();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// Without a record id the card is a preview built from its master id, which the warehouse doesn't
// allow. With cardDataId 0 and cardMstId 500 the result is a preview of 500; with cardDataId 7 the
// master id is ignored and record 7 is looked up. Null means that there is nothing to show.
Ptr<CardModel> CardDetailController::FindCard() const {
  if (RecordId() < 1)
    return !shown.isStorage && shown.cardMstId > 0 ? CardModelRepository::MakeCardModel(shown.cardMstId) : nullptr;
  const auto record = shown.isStorage ? CardDataModelRepository::GetStorageDataByCardStorageDataId(RecordId())
                                      : CardDataModelRepository::GetByCardDataId(RecordId());
  return record ? CardModelRepository::GetCardModel(record) : nullptr;
}

void CardDetailController::SetCardTypeViewParts() {
  titleText->SetText(TitleOf(cardModel->CardType()));
  cardDetailParts->SetLeftRightButtonView(pages, *cardModel);
  // Only a card with a record can be locked, so a preview has no lock icon even if the caller asks
  // for it.
  cardDetailParts->ActivateLockIconParts(RecordId() > 0 && shown.isShowProtectIcon);
  cardDetailParts->ActivateStoryParts(story.HasSteps());
  cardDetailParts->OnSetCardStoryParts(cardDetailParts->IsCardStory() && story.HasSteps());
}

// There may be no neighbour, and then nothing happens. The master id is updated along with the
// record id, since FindCard needs it for cards without a record.
void CardDetailController::TurnTo(const Ptr<CardModel>& card) {
  if (!card) return;
  shown.cardMstId = card->CardMstId();
  if (shown.isStorage) {
    shown.cardStorageDataId = card->CardStorageDataId();
  } else {
    shown.cardDataId = card->CardDataId();
  }
  StartTask(SetData());
}

// Whatever the answer says, the local tables have the card as it is now.
Routine CardDetailController::SetLock(bool isLock) {
  std::string refusal;
  if (shown.isStorage) {
    const auto answer = co_await StorageApi::ProtectCard({RecordId(), isLock}, {}, ShowErrors());
    if (answer && !answer->success) refusal = answer->message;
  } else {
    const auto answer = co_await CardApi::ProtectCard(RecordId(), isLock, {}, ShowErrors());
    if (answer && !answer->isSuccess) refusal = answer->message;
  }
  // Only a refusal with a text ends here. A missing answer or an empty text goes on to compare the
  // card with the local tables.
  if (!refusal.empty()) co_return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = refusal});
  const auto card = FindCard();
  // An unchanged lock state means that the request had no effect, so neither the icon nor the
  // caller's list is touched.
  if (!card || card->IsProtect() == cardModel->IsProtect()) co_return;
  cardModel = card;
  cardDetailParts->OnSetLockIcon(card->IsProtect());
  if (shown.onProtectChanged) shown.onProtectChanged(RecordId(), card->IsProtect());
}

// A step is reported only if it is new for a card with a record. With step 2 open and step 1
// recorded, 2 is reported and the opening is played; with 2 recorded, or for a preview, the story
// just appears. A failed report closes the story parts again.
Routine CardDetailController::OpenStoryAsync(Ref<SceneObject> cardStoryParts) {
  const int step = story.LastOpenStep();
  if (RecordId() > 0 && cardModel->OpenedStoryStep() < step) {
    if (!co_await ReportStoryStep(step)) co_return cardDetailParts->OnSetCardStoryParts(false);
    cardModel = FindCard();
    co_await PlayStoryOpening();
  }
  // Whether the story is still selected is asked after the waits, because the player may have
  // switched away meanwhile.
  cardStoryParts->SetActive(cardDetailParts->IsCardStory());
}

// No answer at all counts as a failure, just like an answer without success.
RoutineOf<bool> CardDetailController::ReportStoryStep(int step) {
  if (shown.isStorage) {
    const auto answer = co_await StorageApi::UpdateCardStoryStep({RecordId(), step}, {}, ShowErrors());
    co_return answer && answer->success;
  }
  const auto answer = co_await CardApi::UpdateCardStoryStep(RecordId(), step, {}, ShowErrors());
  co_return answer && answer->success;
}

void CardDetailController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                       Callback<> callback, const std::string& path) {
  // The skill popups get the card on show in place of the caller's data, so callers need not know
  // the current card.
  if (pagePopupName == CommonCardSkillPopUp::PopupName || pagePopupName == CommonArtSkillPopUpParts::PopupName)
    return DetailScreen::OnShowPopup(pagePopupName, CommonCardSkillPopUp::InitialData{cardModel});
  DetailScreen::OnShowPopup(pagePopupName, data, std::move(callback), path);
}

// Without a screen below, the way back is a move like any other.
void CardDetailController::OnTransitionSceneBackStart() {
  if (shown.isAdditive) return DetailScreen::OnTransitionSceneBackStart();
  // The callback is taken out before it is called, so it can't run a second time.
  if (const auto onBack = std::exchange(onBackTransition, {})) onBack();
  BaseController::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::Card
