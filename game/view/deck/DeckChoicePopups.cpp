/*
 * Runs the two popups in which decks are ticked: one to delete or copy decks, one to choose sub
 * sets. SetData builds a row for each listed deck and covers those that can't be chosen. A tap on
 * a row reaches OnClickSelectDeck with the deck's id, which changes the shared selection and then
 * redraws the marks from it. The confirming buttons hand the whole popup to the event handler,
 * which can read the chosen ids there.
 */
#include "game/view/deck/DeckChoicePopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Deck {

using Card::ShowPart;

PREFAB("Popup/DeckTop/DeckOptionPopupParts", DeckOptionPopupView);
PREFAB("Popup/DeckTop/DeckSubSetSelectPopupParts", DeckSubSetSelectPopupView);

namespace {

constexpr TextKey deleteText{22858}, copyText{22859}, titleFormat{22860}, confirmFormat{22861};
constexpr TextKey mainDeckNotDeletedText{19779}, mainDeckNotChosenText{19748}, gvgTimeText{51720};

}  // namespace

void DeckSelectDeleteButton::Execute(IDeckDeleteEventHandler& controller) {
  controller.OnDeckSelectDeleteButtonClick(GetComponentInParent<DeckOptionPopupView>());
}

void DeckSubSetSelectButton::Execute(IDeckGvgSubSetEventHandler& controller) {
  controller.OnDeckSubSetSelectButtonClick(GetComponentInParent<DeckSubSetSelectPopupView>());
}

// The player's row is gone for the moment when the popup opens just after a change of the main set.
DeckChoicePopup::Decks DeckChoicePopup::Listed(Decks decks) {
  // The list may only shrink: growing it would append null decks, which SetData dereferences. With
  // 12 decks, a maximum of 10 leaves 10, one of 15 leaves 12, and a negative one leaves none.
  // Without a user the list stays whole.
  if (const auto user = UserModelRepository::GetOwn())
    decks.resize(std::clamp<ptrdiff_t>(user->maxDeckNum, 0, std::ssize(decks)));
  return decks;
}

DeckChoiceParts& DeckChoicePopup::AddRow(const DeckModel& deck, const JobParts::SpecialEffects& effects) {
  const auto& row = rows.emplace_back(AddCopy(rowTemplate, deckList->Content().Get()));
  // The id is copied into the callback, so a tap doesn't depend on the deck model or on the row's
  // position.
  row->Initialize(deck, effects, [this, id = deck.DeckDataId()] { OnClickSelectDeck(id); });
  return *row;
}

// Goes over all rows, not just the tapped one, because taking one deck out can change the numbers
// of others.
void DeckChoicePopup::SetCountValueView(bool showsNumbers) {
  for (const auto& row : rows) {
    const int number = selection.NumberOf(row->DeckId());
    if (number > 0)
      row->ShowSelectedNumber(number, showsNumbers);
    else
      row->HideSelectedNumber();
  }
}

bool DeckOptionPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  // Stored before anything is drawn, since UpdateStatusView and later taps read it.
  mode = given->deckOptionMode;
  const bool deletes = mode == DeckOptionMode::Delete;
  const std::string action = deletes ? deleteText() : copyText();
  popupTitleValueText->SetText(titleFormat(action));
  optionConfirmText->SetText(confirmFormat(action));
  for (const auto& deck : Listed(given->deckDeleteModelList)) {
    auto& row = AddRow(*deck, given->characterAbilitySpecialEffectMstList);
    // The main set can still be copied. A sub set is covered in both modes while the guild battle
    // is open, and where both conditions hold, the second reason replaces the first.
    if (deck->IsGvg() && deletes) row.Cover(mainDeckNotDeletedText());
    if (deck->isGvgSubSet() && given->isGvgOpen) row.Cover(gvgTimeText());
  }
  UpdateStatusView();
  return true;
}

void DeckOptionPopupView::OnClickSelectDeck(int deckId) {
  // In copy mode another deck replaces the chosen one, while a second tap on the same deck skips
  // the clearing so that Toggle can take it out.
  if (mode == DeckOptionMode::Copy && !selection.Has(deckId)) selection.Clear();
  selection.Toggle(deckId);
  UpdateStatusView();
}

void DeckOptionPopupView::UpdateStatusView() {
  const bool hasChosen = selection.Count() > 0;
  ShowPart(optionConfirmText, hasChosen);
  ShowPart(okButton, hasChosen);
  ShowPart(okDisableButton, !hasChosen);
  // Only deletion shows numbers; a single deck to copy just gets its mark.
  SetCountValueView(mode == DeckOptionMode::Delete);
}

bool DeckSubSetSelectPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  subDeckMaxCount = ConfigRepository::Get<Config::DeckConfigModel>().defaultMaxSubSetNum;
  for (const auto& deck : Listed(given->deckSubSetModelList)) {
    auto& row = AddRow(*deck, given->characterAbilitySpecialEffectMstList);
    if (deck->IsGvg()) row.Cover(mainDeckNotChosenText());
    // Decks that are sub sets already start out ticked, so the player edits the present choice.
    // The limit is passed only for taps.
    if (deck->isGvgSubSet()) selection.Toggle(deck->DeckDataId());
  }
  UpdateStatusView();
  return true;
}

void DeckSubSetSelectPopupView::OnClickSelectDeck(int deckId) {
  selection.Toggle(deckId, subDeckMaxCount);
  UpdateStatusView();
}

void DeckSubSetSelectPopupView::UpdateStatusView() {
  SetCountValueView(true);
  deckCountParts->SetDeckSubSetCountValueText(selection.Count(), subDeckMaxCount);
}

}  // namespace Varek::View::Deck
