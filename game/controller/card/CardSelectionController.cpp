/*
 * Lets the player pick the card for one deck slot, previews what the exchange would do to the
 * deck, and writes the result into the shared EquipmentEditWork. Initialize has to run before
 * Open, which collects the candidates from the caches of that work, marks them and shows them. A
 * tap passes the checks in OnClickCard and ends in a confirm popup, or goes straight to
 * OnSelectComplete when the slot is to be emptied. OnSelectComplete changes the work and leaves
 * the screen.
 */
#include "game/controller/card/CardSelectionController.h"

#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/view/deck/status/DeckStatusConfirmInitialData.h"

namespace Varek::Controller::Card {

SCENE("CardSelection", CardSelectionController);

namespace {

constexpr TextKey secondInfiniteWeaponText{22898};
constexpr int subDeckShare = 10;  // a card there gives a tenth of its stats

// Gives the protector part that belongs to a slot position. A position outside the array, negative
// ones included, falls back to the arm part instead of reading out of bounds.
CardDetailType ProtectorPartAt(int slot) {
  const auto& parts = Model::Deck::protectorIndexArray;
  return slot >= 0 && slot < std::ssize(parts) ? parts[static_cast<size_t>(slot)] : CardDetailType::ProtectorArm;
}

}  // namespace

void CardSelectionController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // With data of another type nothing is taken over; work is then still unset, and Open turns back
  // at once.
  if (!given) return;
  initialData = *given;
  work = given->Work;
}

Routine CardSelectionController::Open() {
  if (!work) co_return OnTransitionSceneBackStart();
  // Has to come before Candidates and MarkCandidates, as both compare against this card.
  baseCardModel = work->FindCard(initialData.baseCardDataId);
  cardModelList = CardModelRepository::AddSpecialEffectInfoToCardModelList(Candidates());
  MarkCandidates();
  headerParts->SetTitle(Kind().Title());
  listSettings->Load(Kind().ListPage(), Kind().ListObjectType());
  UpdateCardModelList();
  cardCost->Initialize(initialData.deckCost, work->UserModelCache()->deckCost);
  ShowMiniTutorial(MiniTutorialType::DeckEditTutorialSec);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// A deck holds each card once, so copies of its cards are offered only for the slot that holds that card.
CardModels CardSelectionController::Candidates() const {
  // equipped holds the ids of single cards, taken the ids that copies share. Say card 5 with
  // unique id 100 sits in another slot: its copy, card 9, is in taken but not in equipped and is
  // dropped, while card 5 itself stays in the list and is later marked as part of the deck.
  std::set<int> equipped, taken;
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
    for (const auto& card : work->CardModelsCacheOf(kind.type)) {
      if (!card) continue;
      equipped.insert(card->CardDataId());
      taken.insert(card->CardUniqueId());
    }
  // The slot's present card leaves the deck in an exchange, so its copies may take its place.
  if (baseCardModel) taken.erase(baseCardModel->CardUniqueId());

  using Lists = CardListControllerExtension;
  CardModels cards = Lists::RefineByWhiteCardTypeList(*work->CardModelListCache(), {Kind().cardType});
  std::erase_if(cards, [&](const auto& card) {
    return taken.contains(card->CardUniqueId()) && !equipped.contains(card->CardDataId());
  });
  // Main weapons are limited to what the main job can use, main protectors to the part of the
  // target slot. Other slots need only the card type.
  if (Kind().type == DeckSlotType::MainWeapon)
    return Lists::RefineByWhiteCardDetailTypeList(std::move(cards), work->MainJob()->GetAvailableCardDetailTypeList());
  if (Kind().type == DeckSlotType::MainProtector)
    return Lists::RefineByWhiteCardDetailTypeList(std::move(cards), {ProtectorPartAt(work->TargetIndex())});
  return cards;
}

void CardSelectionController::MarkCandidates() {
  using enum CardModel::EquipDeckType;
  const auto isIn = [this](const CardModel& card, bool isSubDeck) {
    const auto& ids = work->GetDeckCardDataIdsOf(DeckDetailModel::GetType(Kind().cardType, isSubDeck));
    return std::ranges::count(ids, card.CardDataId()) > 0;
  };
  for (const auto& card : cardModelList) {
    // The sub deck is asked first, so a card whose id stands in both lists is marked Sub.
    card->SetDeckType(isIn(*card, true) ? Sub : isIn(*card, false) ? Main : None);
    card->SetIsCurrentDeck(card->DeckType() != None);
    card->SetIsBaseCard(card == baseCardModel);
  }
}

// The slot's card stands first whatever the filter says, and its copies behind it.
CardModels CardSelectionController::GetRefinedAndSortedList() {
  CardModels cards = RefineAndSort(cardModelList);
  if (!baseCardModel) return cards;
  // Removing the card first keeps it from being shown twice. With A, B, base, copy the erase
  // leaves A, B, copy, the partition gives copy, A, B, and the insert below gives base, copy, A,
  // B. If the filter has already dropped the card, its copies keep their sorted places.
  if (std::erase(cards, baseCardModel) > 0)
    std::ranges::stable_partition(
        cards, [this](const auto& card) { return card->CardUniqueId() == baseCardModel->CardUniqueId(); });
  cards.insert(cards.begin(), baseCardModel);
  return cards;
}

void CardSelectionController::CompleteDetailData(CardDetailInitialData& data) {
  SingleCardChoiceScreen::CompleteDetailData(data);
  data.work = work;
}

void CardSelectionController::OnClickCard(int, int cardDataId, Ref<Component>) {
  if (IsOpenPopup()) return;
  // Has to precede the test for IsCurrentDeck, which would turn the slot's own card away as
  // already in the deck. Id 0 stands for an empty slot.
  if (cardDataId == 0 || cardDataId == initialData.baseCardDataId) return OnSelectComplete(0);
  const auto card = FindCard(cardDataId);
  if (!card || card->IsCurrentDeck()) return;
  if (IsSecondInfiniteWeapon(*card)) return Tell(secondInfiniteWeaponText());

  const auto deck = deckEditingControllerExtension->CreateDeckModel(*work);
  deck->SetDifference(DifferenceWith(*card));
  // Only main slots add to the deck cost, and only by the difference. In a deck of cost 80,
  // replacing a card of cost 12 by one of 15 gives 83; an empty slot counts as 0.
  const int moreCost = Kind().isSubDeck ? 0 : card->DeckCost() - (baseCardModel ? baseCardModel->DeckCost() : 0);
  OnShowPopup("DeckStatusConfirmPopUpParts",
              DeckStatusConfirmInitialData{.deckModel = deck,
                                           .baseCardModel = baseCardModel,
                                           .newCardModel = card,
                                           .userDeckCost = work->UserModelCache()->deckCost,
                                           .deckCost = initialData.deckCost + moreCost});
}

// Exchanging one infinite weapon for another is allowed, since their number in the deck doesn't
// rise.
bool CardSelectionController::IsSecondInfiniteWeapon(const CardModel& card) const {
  const auto isInfinite = [](const Ptr<CardModel>& each) { return each && each->IsInfiniteEvolution(); };
  return !Kind().isSubDeck && card.IsInfiniteEvolution() && !isInfinite(baseCardModel) &&
         std::ranges::any_of(work->MainWeaponCardModelsCache(), isInfinite);
}

DeckDifference CardSelectionController::DifferenceWith(const CardModel& card) const {
  const auto change = [&](const auto& of) { return of(card) - (baseCardModel ? of(*baseCardModel) : 0); };
  const auto stat = [&](int (CardModel::*value)() const) {
    // Each card's share is rounded down before the subtraction. In a sub deck, 1200 against 1199
    // gives 120 - 119 = 1, whereas dividing the difference would give 0.
    return change([&](const CardModel& each) { return (each.*value)() / (Kind().isSubDeck ? subDeckShare : 1); });
  };
  const auto count = [&](CardAttribute attribute) {  // the deck counts those of its main weapons
    if (Kind().type != DeckSlotType::MainWeapon) return 0;
    // Yields 1, 0 or -1: a fire weapon in place of a water weapon gives fireCount 1 and waterCount
    // -1.
    return change([&](const CardModel& each) { return each.Attribute() == attribute ? 1 : 0; });
  };
  // The total adds up the four rounded differences, so it agrees with the single figures.
  return {.attack = stat(&CardModel::Attack),
          .defence = stat(&CardModel::Defence),
          .magicAttack = stat(&CardModel::MagicAttack),
          .magicDefence = stat(&CardModel::MagicDefence),
          .totalPower = stat(&CardModel::Attack) + stat(&CardModel::Defence) + stat(&CardModel::MagicAttack) +
                        stat(&CardModel::MagicDefence),
          .fireCount = count(CardAttribute::Fire),
          .waterCount = count(CardAttribute::Water),
          .windCount = count(CardAttribute::Wind)};
}

void CardSelectionController::OnSelectComplete(int cardDataId) {
  work->GetDeckCardDataIdsOf(Kind().type).at(static_cast<size_t>(work->TargetIndex())) = cardDataId;
  // Has to follow the assignment above, because only then does a replaced weapon count as absent.
  work->DropLimitBreaksOfAbsentWeapons();
  work->RefreshCardModelsCacheOf(Kind().type);
  work->StartEditing();  // it may have been saved since, by a visit to another screen
  OnTransitionSceneBackStart();
}

void CardSelectionController::OnCardSelectModeMultiButtonClick() {
  OnTransitionSceneStart("DeckMultiCardSelection", initialData.deckMultiCardSelectionControllerInitialData());
}

void CardSelectionController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  deckEditingControllerExtension->PreTransitionSequenceOfCardSelection(work, sceneName, std::move(transitionSequence));
}

}  // namespace Varek::Controller::Card
