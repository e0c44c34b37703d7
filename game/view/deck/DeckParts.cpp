/*
 * Fills the rows that stand for a deck in lists. DeckRow::Show draws what the rows share and
 * stores the deck's id, and the two kinds of row add their own controls: buttons to edit and set
 * the deck, or a tick with a number and a cover. Initialize has to come before the other calls,
 * since it gives the row its id and its starting state.
 */
#include "game/view/deck/DeckParts.h"

#include "engine/core/Log.h"
#include "game/view/deck/status/StatusRows.h"

namespace Varek::View::Deck {

using Card::ShowPart;

static void WarnOfFlaws(int deckId, const Ptr<CharacterModel>& job) {
  // Returns at once, as the checks below dereference the job. The flaws are only logged and never
  // stop the row.
  if (!job) return Log::Warning("DeckId:{} characterModel is Null", deckId);
  if (job->CharacterDataId() == 0) Log::Warning("DeckId:{} characterModel.characterDataRecord is Null", deckId);
  if (job->Level() < 1) Log::Warning("DeckId:{} deckModel.characterModel.Level is illigal", deckId);
  if (job->MaxLevel() < 1) Log::Warning("DeckId:{} deckModel.characterModel.MaxLevel is illigal", deckId);
}

void DeckRow::Show(const DeckModel& deck, bool showLevel, const JobParts::SpecialEffects& effects) {
  deckId = deck.DeckDataId();
  deckNameValueText->SetText(deck.DeckName());
  DeckGvgUsedIcon->SetActive(deck.IsGvg());
  DeckGvgSubUsedIcon->SetActive(deck.isGvgSubSet());
  SetDeckTotalPowerValueText(deck.TotalPower());
  WarnOfFlaws(deckId, deck.CharacterModel());
  if (!deck.HasCharacter()) Log::Error("DeckId:{} DeckにCharacterModelが設定されていません", deckId);
  deckJobParts->Initialize(deck.CharacterModel(), showLevel, 0, {}, effects);
}

void DeckRow::SetDeckTotalPowerValueText(int deckTotalPowerValue) {
  ShowNumber(*deckTotalPowerValueText, deckTotalPowerValue);
}

void DeckParts::Initialize(const DeckModel& deck, const JobParts::SpecialEffects& effects) {
  Show(deck, true, effects);
  // DeckId() is valid only after Show, so the buttons get their ids here.
  deckEditButton->SetDeckId(DeckId());
  deckGvgSetButton->SetDeckId(DeckId());
  // A deck that is the main set already needs no button to make it so.
  ShowPart(deckGvgSetButton, !deck.IsGvg());
}

void DeckChoiceParts::Initialize(const DeckModel& deck, const JobParts::SpecialEffects& effects, Callback<> onClick) {
  Show(deck, false, effects);
  // The callback is added to the button, so a row is meant to be initialised once.
  selectButton->onClick.Add(std::move(onClick));
  HideSelectedNumber();
}

// Nothing in this class lifts the cover again.
void DeckChoiceParts::Cover(const std::string& reason) {
  selectButton->SetInteractable(false);
  notDeckDeleteText->SetText(reason);
  ShowPart(deckListBlackBackgroundImage, true);
}

void DeckChoiceParts::ShowSelectedNumber(int number, bool showsNumber) {
  ShowPart(effectIconSelectImage, true);
  ShowPart(deckSelectCount, showsNumber);
  // The number is written even while its label is hidden, where the tick alone marks the row.
  deckSelectCount->valueText->SetText(std::to_string(number));
}

void DeckChoiceParts::HideSelectedNumber() {
  ShowPart(effectIconSelectImage, false);
  ShowPart(deckSelectCount, false);
}

}  // namespace Varek::View::Deck
