/*
 * Lets the player fill the slots of one kind in a draft and hands that draft to the work only at
 * the end. Open builds the draft `choice` from the work and records the deck's totals. After that,
 * card clicks, undo, reset and the popup of selected cards change just the draft, and UpdateUI
 * recomputes counts, cost and the difference to the old deck. OK leads through the cost check and
 * the question about emptied kinds to the status popup, and OnSelectComplete writes the draft
 * back. Back and the switch to single selection pass through LeaveUnlessKept first.
 */
#include "game/controller/deck/DeckMultiCardSelectionController.h"

#include "game/controller/common/screen/ScreenActions.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/selection/SelectedItemsPopups.h"
#include "game/view/deck/status/DeckStatusConfirmInitialData.h"

namespace Varek::Controller::Deck {

using View::Card::ShowPart;
using View::Deck::CountOfLimit;
using Self = DeckMultiCardSelectionController;

SCENE("DeckMultiCardSelection", DeckMultiCardSelectionController);

namespace {

constexpr TextKey NoDataMessage{20522}, costOverText{51248}, emptiesMainText{51249}, emptiesSubText{51250},
    weaponsText{20004}, protectorsText{20017}, artsText{20146};

// By their CardDetailType.
std::vector<int> CountKinds(const CardModels& weapons) {
  // The index is the type's own value and Spear is the last one counted, hence the + 1. Null
  // entries and types after Spear are skipped. Results of two calls have the same length, so they
  // can be subtracted element by element.
  std::vector<int> counts(static_cast<size_t>(CardDetailType::Spear) + 1);
  for (const auto& weapon : weapons)
    if (weapon && weapon->CardDetailType() <= CardDetailType::Spear)
      counts[static_cast<size_t>(weapon->CardDetailType())]++;
  return counts;
}

}  // namespace

void DeckMultiCardSelectionController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Data of another type leaves `work` null, which Open answers by going back at once.
  if (!given) return;
  initialData = *given;
  work = given->Work;
}

Routine DeckMultiCardSelectionController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!work) co_return BaseController::OnTransitionSceneBackStart();
  choice.emplace(work, Kind().type);
  // Taken before any click, so it is the fixed base against which GetDeckModel measures each later
  // difference.
  totalsBefore = deckEditing->CreateDeckModel(*work)->Record();
  totalsBefore.deckName = work->DeckName();
  MarkDeckCards();

  // Main weapons are the kind that OK holds to the deck cost, so they show the cost and the detail
  // button, while the other kinds show a plain count.
  const bool isMainWeapons = Kind().type == DeckSlotType::MainWeapon;
  ShowPart(deckDetailButton, isMainWeapons);
  ShowPart(deckCostValueText, isMainWeapons);
  ShowPart(cardSelectedCountText, !isMainWeapons);
  selectResetButton->onClick.Add({this, &Self::OnSelectResetButtonClick});
  selectUndoButton->onClick.Add({this, &Self::OnSelectUndoButtonClick});
  okButton->onClick.Add({this, &Self::OnOkButtonClick});
  headerParts->SetTitle(Kind().Title());
  deckMultiCardStatusView->SetList(&cardViewList->GetObject());
  cardViewList->isMainDeck = initialData.isMainDeck;
  cardList->SetNoDataLabel(noDataText);
  // Later changes of filter or order rebuild the list through this callback. Load comes next, so
  // that the explicit first fill below already works with the loaded settings.
  listSettings->Attach(headerParts, [this](CardListSettings::Change) { UpdateCardModelList(); });
  listSettings->Load(CardPageType::MergeBase, Kind().ListObjectType());
  UpdateCardModelList();
  UpdateUI();
  co_await EndOfFrame();
  StartTransitionInAnimationWhenAnimationFinished();
}

// The cards are those of the work, on which other selections have left their marks.
void DeckMultiCardSelectionController::MarkDeckCards() {
  using enum CardModel::EquipDeckType;
  // Clearing has to come before the loop below, which marks only the cards in the draft and would
  // leave stale marks on the rest.
  for (const auto& card : CardModelRepository::AddSpecialEffectInfoToCardModelList(*work->CardModelListCache())) {
    card->SetDeckType(None);
    card->SetIsCurrentDeck(false);
    card->SetIsBaseCard(false);
  }
  for (const bool isSubDeck : {false, true})
    for (const auto& card : choice->CardsOfSide(isSubDeck)) card->SetDeckType(isSubDeck ? Sub : Main);
}

CardModels DeckMultiCardSelectionController::OfferedCards() const {
  CardModels cards = cardList->RefineByWhiteCardTypeList(*work->CardModelListCache(), {Kind().cardType});
  // Only main weapons are narrowed further, to the detail types the character can use; for the
  // other kinds the card type alone decides.
  if (Kind().type == DeckSlotType::MainWeapon)
    cards = cardList->RefineByWhiteCardDetailTypeList(std::move(cards),
                                                      initialData.characterModel->GetAvailableCardDetailTypeList());
  return cards;
}

CardModels DeckMultiCardSelectionController::GetRefinedAndSortedList() {
  const auto& settings = listSettings->Current();
  return cardList->SortingCardModelList(cardList->RefineCardList(OfferedCards(), settings), settings);
}

void DeckMultiCardSelectionController::UpdateCardModelList() {
  cardViewList->ClearCard();
  // An empty list has two causes and a text for each: either the work holds no fitting card at
  // all, or the current filter lets none of them through.
  cardList->SetCardList(cardViewList, GetRefinedAndSortedList(), CardView::Type::DeckMultiCardSelect,
                        listSettings->Current().cardNumberViewType,
                        OfferedCards().empty() ? NoDataMessage() : CardListControllerExtension::NothingPasses());
}

void DeckMultiCardSelectionController::UpdateUI() {
  const int count = static_cast<int>(choice->Chosen().size()), limit = choice->Limit();
  const int cost = choice->GetDeckCostTotal(), costLimit = work->UserModelCache()->deckCost;
  // Kept in step with the draft on each refresh; confirming or discarding the draft clears it.
  work->SetHasUnconfirmedChoice(choice->CheckDeckEdited());
  cardViewList->SetCountValueView(choice->Chosen());
  // The two flags differ at the border. A count of 10 with a limit of 10 passes true, but a cost
  // of 100 with a limit of 100 passes false and only 101 passes true. That matches the check in
  // OnOkButtonClick, which lets a cost equal to the limit through.
  cardSelectedCountText->SetText(CountOfLimit(count, limit, count >= limit));
  deckCostValueText->SetText(CountOfLimit(cost, costLimit, cost > costLimit));
  selectResetButtonView->SetState(count > 0, false);
  deckDetailButtonView->SetState(count > 0, false);
  deckMultiCardStatusView->ShowStatus(
      {.editType = Kind().type, .deckModel = GetDeckModel(), .selectCount = count, .selectCountMax = limit});
}

// The deck as it is in the work, with the differences that the choice brings.
Ptr<DeckModel> DeckMultiCardSelectionController::GetDeckModel() const {
  // The model starts from the old totals, and the new ones enter only through the difference: if a
  // total goes from 500 to 620, the model is built with 500 and Between gets both records.
  const auto after = deckEditing->CreateDeckModel(*work, choice->CardsOfSide(false), choice->CardsOfSide(true));
  const auto deck = MakePtr<DeckModel>(totalsBefore);
  deck->SetDifference(DeckDifference::Between(totalsBefore, after->Record()));
  deck->SetIsFrontRole(initialData.characterModel->IsFrontRole());
  return deck;
}

void DeckMultiCardSelectionController::Tell(std::string message) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = std::move(message)});
}

void DeckMultiCardSelectionController::Ask(std::string question, Callback<> okAct, Callback<> cancelAct) {
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = std::move(question),
                                                                  .okAct = std::move(okAct),
                                                                  .cancelAct = std::move(cancelAct),
                                                                  .isAndroidBackEnable = true});
}

void DeckMultiCardSelectionController::OnClickCard(int, int cardDataId, Ref<Component>) {
  const auto card = work->FindCard(cardDataId);
  if (!card) return;
  // A refused card is not toggled; the player is told the reason instead. After a toggle only
  // counters and marks are refreshed, because picking a card does not change which cards are
  // listed.
  if (const auto refusal = choice->RefusalOf(*card)) return Tell(*refusal);
  choice->Toggle(*card);
  UpdateUI();
}

void DeckMultiCardSelectionController::OnPressCard(int cardMstId, int cardDataId, Ref<Component>) {
  // Without a card data id there is no entry in the work whose protection could be changed.
  if (cardDataId == 0) return;
  // The card in the work changes at once, but the list is left alone; the flag makes the next
  // OnEnable rebuild it.
  const auto onProtectChanged = Guarded(this, [this](int id, bool isProtect) {
    if (const auto card = work->FindCard(id)) card->SetIsProtect(isProtect);
    isUpdateCardOnEnable = true;
  });
  // The detail screen gets the same cards in the same order as the list here.
  OnAliveTransitionSceneStart("CardDetail", CardDetailInitialData{.cardMstId = cardMstId,
                                                                  .cardDataId = cardDataId,
                                                                  .onProtectChanged = onProtectChanged,
                                                                  .cardModelList = GetRefinedAndSortedList(),
                                                                  .work = work});
}

void DeckMultiCardSelectionController::OnEnable() {
  BaseController::OnEnable();
  // The exchange reads and clears the flag in one step, so several protection changes cause one
  // rebuild and an ordinary return causes none.
  if (std::exchange(isUpdateCardOnEnable, false)) cardViewList->KeepingPlace([this] { UpdateCardModelList(); });
}

void DeckMultiCardSelectionController::OnSelectUndoButtonClick() {
  choice->Undo();
  UpdateUI();
}

void DeckMultiCardSelectionController::OnDeckDetailButtonClick() {
  OnShowPopup("SelectedCardPopup", SelectedCardPopup::InitData{choice->Chosen(), choice->CardsOf(Kind().type)});
}

void DeckMultiCardSelectionController::OnExcuteSelectedCardButtonClick(const std::vector<int>& selectedCardDataIdList) {
  // The given ids take the place of the whole selection rather than adding to it, which is why
  // reset can pass an empty list.
  choice->Replace(selectedCardDataIdList);
  UpdateUI();
}

void DeckMultiCardSelectionController::OnOkButtonClick() {
  // Too high a cost stops main weapons alone; the other kinds go on without this check.
  if (Kind().type == DeckSlotType::MainWeapon && choice->GetDeckCostTotal() > work->UserModelCache()->deckCost)
    return Tell(costOverText());
  std::string words;
  // Each emptied kind adds its word and a space, so two kinds give "A B " and pop_back removes the
  // last space. The early return must come before it, since pop_back on an empty string is
  // undefined.
  for (const CardType type : choice->EmptiedKinds())
    words += (type == CardType::Weapon ? weaponsText : type == CardType::Protector ? protectorsText : artsText)() + " ";
  if (words.empty()) return ShowStatusPopUp();
  words.pop_back();
  Ask((initialData.isMainDeck ? emptiesMainText : emptiesSubText)(words), {this, &Self::ShowStatusPopUp});
}

void DeckMultiCardSelectionController::ShowStatusPopUp() {
  const auto deck = GetDeckModel();
  // The old counts come from the work, which the draft has not touched yet, and the new ones from
  // the draft. Subtracting gives signed changes: 3 weapons of a type before and 1 now make -2.
  deck->SetWeaponCounts(CountKinds(work->MainWeaponCardModelsCache()));
  std::vector<int> changes = CountKinds(choice->CardsOf(DeckSlotType::MainWeapon));
  std::ranges::transform(changes, deck->WeaponCounts(), changes.begin(), std::minus());
  deck->SetDiffWeaponCounts(std::move(changes));
  OnShowPopup("DeckStatusConfirmPopUpParts",
              DeckStatusConfirmInitialData{.deckModel = deck,
                                           .userDeckCost = work->UserModelCache()->deckCost,
                                           .deckCost = choice->GetDeckCostTotal(),
                                           .isMultiSelection = true,
                                           .editType = Kind().type});
}

// The deck may have been saved since it was opened, by a visit to another screen.
void DeckMultiCardSelectionController::OnSelectComplete(int) {
  choice->WriteToWork();
  work->StartEditing();
  work->SetHasUnconfirmedChoice(false);
  // This calls the base version, not the override below, so a confirmed draft does not raise the
  // question about discarding it.
  BaseController::OnTransitionSceneBackStart();
}

void DeckMultiCardSelectionController::LeaveUnlessKept(Callback<> leave, Callback<> stay) {
  // There is no draft if Open found no work; nothing can be lost then, and `leave` runs at once.
  if (!choice || !choice->CheckDeckEdited()) return leave();
  // `leave` is copied because the question is answered after this function has returned. Only the
  // flag needs resetting, as the draft was never written to the work.
  const auto discard = [this, leave] {
    work->SetHasUnconfirmedChoice(false);
    leave();
  };
  Ask(DeckEditingControllerExtension::MessageMultiSelectCancel(), discard, std::move(stay));
}

void DeckMultiCardSelectionController::OnTransitionSceneBackStart() {
  LeaveUnlessKept([this] { BaseController::OnTransitionSceneBackStart(); });
}

void DeckMultiCardSelectionController::OnPressAndroidBackKey() {
  // A press is dropped while the mask blocks it. Otherwise CloseByBackKey gets the first chance,
  // and only if it returns false does the key act as a step back, question included.
  if (IEventMask::Instance()->BlocksBackKey()) return;
  if (!CloseByBackKey(*this)) OnTransitionSceneBackStart();
}

// The switch has stored its mode already.
void DeckMultiCardSelectionController::OnCardSelectModeSingleButtonClick() {
  // If the player decides to stay, the stored mode no longer fits this screen, so the second
  // callback switches it back to multi.
  LeaveUnlessKept([this] { OnTransitionSceneStart("CardSelection", initialData.cardSelectionControllerInitialData); },
                  [this] { cardSelectModeController->OnMultiButtonClick(); });
}

void DeckMultiCardSelectionController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  deckEditing->PreTransitionSequenceOfCardSelection(work, sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Deck
