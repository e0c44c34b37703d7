/*
 * Lets the player pick presents to be put into storage, as far as there is room. SetData counts
 * the stored cards by kind and builds the list; after that each click changes
 * selectedPresentDataList, and ShowPicks derives the whole display from it: numbers, dimmed rows,
 * counts and buttons. Picks count as if they were stored already, so one pick can close a kind to
 * the other presents.
 */
#include "game/view/storage/PresentStorageSelectPopupView.h"

#include "engine/core/Log.h"
#include "game/config/storage/StorageConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::View::CardStorage {

PREFAB("Popup/PresentBox/PresentStorageSelectPopup", PresentStorageSelectPopupView);

using PresentBox::PresentStorageView;

namespace {

constexpr float rowSpacing = 8;

// The result is an index into places and storageCountViews. Three sorts of material share the last
// one; a type without a kind takes no counted room.
std::optional<size_t> KindOf(CardType type) {
  switch (type) {
    case CardType::Weapon: return 0;
    case CardType::Protector: return 1;
    case CardType::Art: return 2;
    case CardType::MergeMaterial:
    case CardType::SellMaterial:
    case CardType::SkillMaterial: return 3;
    default: return {};
  }
}

CardType TypeOf(const PresentBoxDataModel& present) {
  return ObjectModel::GetCardType(present.ObjectType(), present.ObjectId());
}

}  // namespace

void PresentStorageCountView::SetPresentStorageCountValueTextView(int count, int maxCount) {
  if (count < 0 || maxCount < 0) return Log::Debug("値が存在しない");
  // The colour changes as soon as the room is used up: 49 of 50 has the first one, 50 of 50 the
  // second.
  storageCountValueText->SetText(fmt::format("<color=#{}>{}</color>/{}", count < maxCount ? "E0D8CB" : "B42F00",
                                             ToStringExtand::ToStringWithComma(count), maxCount));
}

bool PresentStorageSelectPopupView::IsMaterialCard(CardType cardType) {
  // Relies on the order of the enumerators: whatever is declared between these two counts as well.
  return cardType >= CardType::LimitBreakMaterial && cardType <= CardType::LimitBreakCommonArt;
}

bool PresentStorageSelectPopupView::IsForStorage(const PresentBoxDataModel& present) {
  // The type is looked up only for cards, as the first test ends the expression for other objects.
  return ObjectModel::IsCardObject(present.ObjectType()) && !IsMaterialCard(TypeOf(present));
}

void PresentStorageSelectPopupView::OnCreate() {
  allSelectButton->onClick.Add({this, &PresentStorageSelectPopupView::OnPresentStorageAllSelectButtonClick});
  storageButton->onClick.Add([this] { CurrentScreen::HidePopup(this); });
  // The two Off buttons merely stand in for the live ones while there is nothing to do.
  allSelectOffButton->SetInteractable(false);
  storageOffButton->SetInteractable(false);
  alertText->SetText(StorageConfig::StorageSelectNgText());
}

bool PresentStorageSelectPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Data of another type is turned down before anything has changed.
  if (!given) return false;
  selectedPresentDataList.clear();
  presentBoxDataModelList = given->presentBoxDataModelList;
  const UserModel& user = *given->userModel;
  // The order has to match the numbers from KindOf. A new array also sets the stored counts back
  // to zero when the popup is filled again.
  places = {{{.size = user.maxStorageCard},
             {.size = user.maxStorageProtector},
             {.size = user.maxStorageNightMare},
             {.size = user.maxStorageOtherCard}}};
  for (const auto& card : given->cardModelList)
    if (const auto kind = KindOf(card->CardType())) places[*kind].stored++;

  const bool isEmpty = presentBoxDataModelList.empty();
  presentNothingText->GetObject().SetActive(isEmpty);
  okButton->GetObject().SetActive(isEmpty);
  allSelectOffButton->GetObject().SetActive(isEmpty);
  cancelButton->GetObject().SetActive(!isEmpty);
  allSelectButton->GetObject().SetActive(!isEmpty);
  shopButton->GetObject().SetActive(!ContentsBlocker::Instance().IsContentAvailable("ExpandFree"));
  scrollView->SetSpacing(rowSpacing);
  // The list asks for a row by index, so a row object may show different presents in turn.
  scrollView->Show<PresentStorageView>(
      rowTemplate, static_cast<int>(presentBoxDataModelList.size()),
      [this](PresentStorageView& row, int index) { ShowRow(row, presentBoxDataModelList[index]); });
  ShowPicks();
  return true;
}

// --- The picks

int PresentStorageSelectPopupView::Taken(size_t kind) const {
  const auto isOfKind = [&](const Present& present) { return KindOf(TypeOf(*present)) == kind; };
  return places.at(kind).stored + static_cast<int>(std::ranges::count_if(selectedPresentDataList, isOfKind));
}

// One full kind is enough here, and brings up the alert; GetStorageAllMax asks for all four.
bool PresentStorageSelectPopupView::GetStorageMax() const { return IsFull(0) || IsFull(1) || IsFull(2) || IsFull(3); }

bool PresentStorageSelectPopupView::GetStorageAllMax() const {
  return IsFull(0) && IsFull(1) && IsFull(2) && IsFull(3);
}

// Refuses without a message when the present has no kind, its kind is full or the limit of picks
// is reached. With 49 of 50 weapons stored, one more weapon goes in and the next doesn't, but an
// art may still follow.
void PresentStorageSelectPopupView::Pick(const Present& present) {
  const auto kind = KindOf(TypeOf(*present));
  if (kind && Taken(*kind) < places[*kind].size &&
      std::ssize(selectedPresentDataList) < StorageConfig::MaxSelectableCardCount)
    selectedPresentDataList.push_back(present);
}

void PresentStorageSelectPopupView::OnPresentStorageSelectButtonClick(const PresentStorageView& row) {
  // A count of 0 erased means that the present wasn't picked, so a click works as a switch. Taking
  // one back moves the later picks up by a number.
  if (std::erase(selectedPresentDataList, row.PresentBoxDataModel()) == 0) Pick(row.PresentBoxDataModel());
  ShowPicks();
}

void PresentStorageSelectPopupView::OnPresentStorageAllSelectButtonClick() {
  // Starts afresh, so the picks follow the order of the list. A full kind doesn't end the loop,
  // since presents of other kinds may still fit.
  selectedPresentDataList.clear();
  for (const Present& present : presentBoxDataModelList) Pick(present);
  ShowPicks();
}

// --- The display

void PresentStorageSelectPopupView::ShowRow(PresentStorageView& row, const Present& present) {
  // A row has no present until its first SetUI, so the handler is added just once. This has to
  // stay before SetUI; a second handler would undo each click at once.
  if (!row.PresentBoxDataModel()) row.button->onClick.Add([this, &row] { OnPresentStorageSelectButtonClick(row); });
  if (row.PresentBoxDataModel() != present) row.SetUI(present);
  const auto pick = std::ranges::find(selectedPresentDataList, present);
  const bool isPicked = pick != selectedPresentDataList.end();
  if (isPicked)
    row.ShowSelectedNumber(static_cast<int>(pick - selectedPresentDataList.begin()) + 1);
  else
    row.HideSelectedNumber();
  const auto kind = KindOf(row.CardType());
  // A picked row stays clear even when its kind is full, so that it can be seen as open to being
  // taken back.
  row.SetDisableImage(!isPicked && kind && IsFull(*kind));
}

void PresentStorageSelectPopupView::ShowPicks() {
  // Only visible rows need this; the others pass through ShowRow when they scroll into view.
  for (const auto& cell : scrollView->VisibleCells())
    ShowRow(*cell.object->GetComponent<PresentStorageView>(), presentBoxDataModelList[cell.index]);
  for (size_t kind = 0; kind < kindCount; kind++)
    storageCountViews[kind]->SetPresentStorageCountValueTextView(Taken(kind), places[kind].size);
  alertText->GetObject().SetActive(GetStorageMax());
  const bool hasPicks = !selectedPresentDataList.empty();
  storageButton->GetObject().SetActive(hasPicks);
  // With an empty list neither storage button shows, as SetData has put the OK button there.
  storageOffButton->GetObject().SetActive(!hasPicks && !presentBoxDataModelList.empty());
}

}  // namespace Varek::View::CardStorage
