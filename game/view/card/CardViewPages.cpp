// What each page makes of a CardView.
#include "engine/data/Format.h"
#include "game/view/card/CardView.h"
#include "game/view/card/material/MaterialDissolve.h"

namespace Varek::View::Card {

namespace {

using Card = Model::Card::CardModel;

// What is none stays as it is.
struct StateMarks {
  std::optional<bool> deck, protect, search;
};
StateMarks NoMarks(const Card&) { return {}; }
StateMarks OwnMarks(const Card& card) {
  // The deck mark wins over the search mark: a card in a deck and on a search gives deck true and
  // search false.
  return {card.IsDeck(), card.IsProtect(), card.IsNightmareSearch() && !card.IsDeck()};
}
// Counts only the current deck, so a card of another deck gets no deck mark and may show its
// search mark. Protect stays none, which leaves that icon to the caller.
StateMarks EditedDeckMarks(const Card& card) {
  return {.deck = card.IsCurrentDeck(), .search = card.IsNightmareSearch() && !card.IsCurrentDeck()};
}
StateMarks SlotMarks(const Card&) { return {.deck = false}; }

// Turns a question to the card into a plain function that fits Page::veil, with the answer
// reversed: the veil falls where the card says no.
template <bool (Card::*isPossible)() const>
bool Unless(const Card& card) {
  return !(card.*isPossible)();
}
// Not the same as a null veil: this one takes the veil off, while null leaves it as it is.
bool Never(const Card&) { return false; }

constexpr Vector2 placeInDeckStatusPopup{-220, 10};

}  // namespace

struct CardView::Page {
  // None leaves the plate alone on a page without numbers; with numbers it counts as false.
  std::optional<bool> plate;
  bool hasNumbers = true;
  StateMarks (*marks)(const Card&) = NoMarks;
  bool (*veil)(const Card&) = nullptr;
  bool hasCost = false;  // of a weapon
  bool keepsNewMark = false;
};

// The common path of the pages: Hold takes the card, then only what the page names is written. A
// null card returns false before anything is read from it, so callers can hang further steps on
// the result.
bool CardView::Fill(const CardPtr& card, const Page& page) {
  if (!Hold(card)) return false;
  SetCardLimitBreakSimpleIcon(true, card->LimitBreakCount());
  if (page.hasNumbers) SetCardStatusValueText(*card, page.plate.value_or(false));
  if (page.plate && !page.hasNumbers) SetCardStatusBackground(*page.plate);
  const StateMarks marks = page.marks(*card);
  // Tests whether the page has a say, not what it says: deck = false still gets here and takes the
  // mark off, while none skips the call.
  if (marks.deck) SetCardSetIcon(*marks.deck);
  if (marks.protect) SetProtectedIcon(*marks.protect);
  if (marks.search) SetNightmareSearchIcon(*marks.search);
  if (page.veil) SetCardGrayout(page.veil(*card));
  if (page.hasCost) ShowCostOfWeapon();
  // Fill can only take the new mark away; a page that keeps it leaves it as it was, shown or not.
  if (!page.keepsNewMark) SetNewIcon(false);
  return true;
}

void CardView::Initialize(const CardPtr& card, bool isShowCardStatus) {
  Fill(card, {.plate = isShowCardStatus, .hasNumbers = false, .hasCost = true, .keepsNewMark = true});
}

// The slot's own card is there to be taken off, and shows nothing but that.
void CardView::InitializeDeckCardSelect(const CardPtr& card) {
  if (!card) return;
  if (card->IsBaseCard()) {
    // This Fill names no marks and no veil, so those left from an earlier filling have to go
    // beforehand.
    ForgetCard();
    Fill(card, {.plate = true});
  } else {
    Fill(card, {.plate = true, .marks = EditedDeckMarks, .veil = [](const Card& c) { return c.IsCurrentDeck(); }});
  }
  // Set in both cases, so that a tile used again for an ordinary card loses the remove background.
  SetCardRemoveBackground(card->IsBaseCard());
}

void CardView::InitializeDeckMultiCardSelect(const CardPtr& card) {
  if (Fill(card, {.plate = false, .marks = EditedDeckMarks, .veil = [](const Card& c) { return c.IsCurrentDeck(); }}))
    SetProtectedIcon(false);
}

// Sets no veil, because whether a material is of use depends on the selection and the caps, which
// SetSelfGrayout receives.
void CardView::InitializeMergeMaterial(const CardPtr& card) { Fill(card, {.plate = false, .marks = OwnMarks}); }
void CardView::InitializeMergeBase(const CardPtr& card) { Fill(card, {.plate = false, .marks = OwnMarks}); }
void CardView::InitializeLimitBreakBase(const CardPtr& card) {
  Fill(card, {.plate = false, .marks = OwnMarks, .veil = Unless<&Card::CanLimitBreakCache>});
}
void CardView::InitializeEvolutionBase(const CardPtr& card) {
  Fill(card, {.plate = false, .marks = OwnMarks, .veil = Unless<&Card::CanEvolutionCache>});
}
void CardView::InitializeParameterCustomizeBase(const CardPtr& card) {
  Fill(card, {.plate = false, .marks = OwnMarks, .veil = Unless<&Card::CanParameterCustomizeCache>});
}
void CardView::InitializeSkillCustomizeBase(const CardPtr& card) {
  Fill(card, {.plate = false, .marks = OwnMarks, .veil = Unless<&Card::CanSkillCustomizeCache>});
}

void CardView::InitializeCardSale(const CardPtr& card) {
  // One reason is enough: a card that is free is still veiled when it is not for sale.
  const auto isUnsellable = [](const Card& c) { return IsInUse(c) || c.IsNotSaleCard(); };
  Fill(card, {.plate = true, .marks = OwnMarks, .veil = isUnsellable});
}

void CardView::InitializeStorageStoreCardSelection(const CardPtr& card) {
  // Takes over the rule that the deck mark hides the search mark, but leaves the protect icon
  // alone. The veil below asks for both states separately.
  const auto marks = [](const Card& c) { return StateMarks{.deck = c.IsDeck(), .search = OwnMarks(c).search}; };
  Fill(card,
       {.plate = true, .marks = marks, .veil = [](const Card& c) { return c.IsDeck() || c.IsNightmareSearch(); }});
}

void CardView::InitializeNightmareSearch(const CardPtr& card) {
  // The values go by position as deck, protect, search. Deck and search are switched off, not left
  // alone, so only protection is marked.
  const auto marks = [](const Card& c) { return StateMarks{false, c.IsProtect(), false}; };
  Fill(card, {.plate = true, .marks = marks, .veil = Unless<&Card::IsAvailableDispatch>});
}

void CardView::InitializeRecycleGachaCardSelect(const CardPtr& card) {
  if (Fill(card, {.plate = false, .marks = OwnMarks, .veil = IsInUse}))
    SetRecycleGachaBaseCardRemoveBackground(card->IsRecycleGachaBaseCard());
}

void CardView::InitializeForSurplusEquipmentSelection(const CardPtr& card) {
  const auto isUsedUp = [](const Card& c) { return c.PossibleExchangeCount() < 1; };
  if (!Fill(card, {.hasNumbers = false, .veil = isUsedUp, .hasCost = true, .keepsNewMark = true})) return;
  // A count of 0 veils the tile and hides the number; a count of 1 shows "×1" without a veil.
  ShowPart(countText, !isUsedUp(*card));
  if (countText) countText->SetText(Format("×{0}", card->PossibleExchangeCount()));
}

void CardView::InitializeForSurplusEquipment(const CardPtr& card) {
  // Unlike OwnMarks, the search mark does not give way to the deck here, so a card can show both.
  const auto marks = [](const Card& c) {
    return StateMarks{.protect = c.IsProtect(), .search = c.IsNightmareSearch()};
  };
  if (Fill(card, {.plate = true, .marks = marks, .veil = IsInUse, .hasCost = true, .keepsNewMark = true}))
    ShowPart(cardSetIcon, card->IsDeck());
}

// Goes around Fill and accepts null: the tile then holds no card and is veiled, and a card lifts
// the veil again.
void CardView::InitializeCollection(const CardPtr& card) {
  cardModel = card;
  SetCardGrayout(!card);
}

void CardView::InitializeLimitBreakGachaCardSelect(const CardMstModel& cardMstModel,
                                                   const std::map<int, int>& limitBreakUniqueCardIdMaxCountMap,
                                                   const Ids& limitBreakCardUniqueIdInDeckList) {
  SetCardImage(cardMstModel);
  if (!cardMstModel) return;
  const int id = cardMstModel->cardUniqueId;
  const auto count = limitBreakUniqueCardIdMaxCountMap.find(id);
  // A master missing from the map counts as 0: with {7: 3}, id 7 shows 3 and id 8 shows 0.
  SetCardLimitBreakSimpleIcon(true, count == limitBreakUniqueCardIdMaxCountMap.end() ? 0 : count->second);
  SetCardSetIcon(std::ranges::count(limitBreakCardUniqueIdInDeckList, id) > 0);
  // False hides the disable mark, so the tile takes touches.
  ActivateButton(false);
}

void CardView::InitializeMaterialShortageConfirmPopUpParts(const CardPtr& card, bool) {
  if (!card) return;
  Initialize(card, card->CardType() == CardType::Weapon);
  ShowPart(cardLimitBreakSkillIcon, card->HasLimitBreakSkill() && card->LimitBreakSkillLevel() > 0);
}

void CardView::InitializeCardDetailPopup(const CardPtr& card, bool) {
  // Differs from Initialize in that the new mark is taken away.
  if (card) Fill(card, {.plate = card->CardType() == CardType::Weapon, .hasNumbers = false, .hasCost = true});
}

void CardView::InitializeDeckStatusConfirmPopUp(const CardPtr& card) {
  if (!card) return;
  Fill(card, {.plate = card->DeckCost() != 0});
  ShowNumber(CardNumberViewType::Cost);
  GetObject().GetTransform().SetAnchoredPosition(placeInDeckStatusPopup);
}

void CardView::InitializeDeckSetConfirm(const CardPtr& card, bool isDisable) {
  // Stands before Fill so that the disable mark follows the flag even when there is no card.
  ActivateButton(isDisable);
  if (Fill(card, {.plate = false, .marks = SlotMarks, .veil = Never})) SetCardRemoveBackground(false);
}

void CardView::InitializeDeckDetail(const CardPtr& card, const Ids& selectedLimitBreakSkillCardDataIdList,
                                    bool isDisable) {
  ActivateButton(isDisable);
  ShowPart(addIconImage, !card);
  if (!card) {
    // A slot that has been emptied must let go of its former card and picture, since Fill is not
    // reached on this path.
    ForgetCard();
    ShowPicture({});
    ShowPart(emptyIconImage, false);
    return SetCardStatusBackground(false);
  }
  Fill(card, {.plate = false, .marks = SlotMarks, .veil = Never, .keepsNewMark = true});
  SetCardRemoveBackground(false);
  if (card->CardType() == CardType::Weapon)
    InitializeCardLimitBreakSkillIconParticle(selectedLimitBreakSkillCardDataIdList);
}

// The add mark lies below the picture, and is what remains when that has burnt away.
void CardView::InitializeTopMaterial(const CardPtr& card, const Ref<Particles>& effect, const Color& edgeColor) {
  // Comes before Fill, so an empty place shows the add mark too.
  ShowPart(addIconImage, true);
  if (!Fill(card, {.plate = false, .hasNumbers = false})) return;
  ShowPart(effect, true);
  ShowPart(rarityImage, true);  // hidden since a growth that failed
  MaterialDissolve::Of(*cardImage)->Prepare(edgeColor);
}

void CardView::InitializeCardSaleConfirmation(const CardPtr& card) {
  Fill(card, {.plate = false, .hasNumbers = false});
}

void CardView::InitializeNightmareSearchTop(const CardPtr& card) {
  if (Hold(card)) ShowLevelAlone();
}

}  // namespace Varek::View::Card
