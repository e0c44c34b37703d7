/*
 * Adapts the sorting and filter popups to the list of jobs or characters they are opened for.
 * Initialize switches off the choices that do not suit the list and then puts the current settings
 * on the buttons. A tap in the sorting popup is written straight into the list model in initData,
 * while the filter popup leaves its choices with its groups and reaches them through ForEach.
 */
#include "game/view/deck/job/JobListPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Deck {

using Card::ShowPart;
using List = CharacterListExtensionMstId;

PREFAB("Prefab/Varek/CommonPopup/DeckCardSortingPopupParts", DeckCardSortingPopupParts);
PREFAB("Prefab/Varek/CommonPopup/DeckCardRefinePopupParts", DeckCardRefinePopupParts);

static constexpr TextKey heroText{52384}, outfitText{52393};

static bool HasSupportSkills() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill);
}

void DeckCardSortingPopupParts::OnCreate() {
  orderButtons->onTap.Add({this, &DeckCardSortingPopupParts::SetOrder});
  sortingButtons->onTap.Add({this, &DeckCardSortingPopupParts::OnSortingTypeButtonClicked});
}

void DeckCardSortingPopupParts::Initialize(List list, const Settings& settings) {
  const bool listsCharacters = CharacterListExtensionModel::IsMultipleSelectionRelated(list);
  // These two keys are offered for lists of jobs only, so both the character lists and the
  // collection go without them.
  for (const auto key : {CharacterSortingType::JobLevel, CharacterSortingType::LimitBreakCount})
    SetSortingButtonActive(key, !listsCharacters && list != List::CollectionCharacter);
  SetSortingButtonActive(CharacterSortingType::FavoriteWeapon, !listsCharacters);
  SetSupportSkillSortingButtonActive(HasSupportSkills() && list == List::SupportJobSelection);
  // Any order other than ascending is shown as descending. The tap handlers are reused here, so
  // opening the popup also writes the order and the sorting type to the model.
  if (settings->sortingOrderType != CharacterOrderType::Ascending)
    OnDescButtonClicked();
  else
    OnAscButtonClicked();
  OnSortingTypeButtonClicked(static_cast<int>(settings->sortingType));
}

void DeckCardSortingPopupParts::SetSupportSkillSortingButtonActive(bool isOffered) {
  for (const int key : sortingButtons->Values())
    if (key >= static_cast<int>(CharacterSortingType::SupportSkillTotalPower))
      sortingButtons->SetOffered(key, isOffered);
}

void DeckCardSortingPopupParts::SetOrder(int orderType) {
  // The same number serves as the enum value and as the key of the button, so the two must stay
  // equal.
  initData->characterListExtensionModel->sortingOrderType = static_cast<CharacterOrderType>(orderType);
  orderButtons->ShowOnly(orderType);
}

void DeckCardSortingPopupParts::OnSortingTypeButtonClicked(int sortingType) {
  initData->characterListExtensionModel->sortingType = static_cast<CharacterSortingType>(sortingType);
  sortingButtons->ShowOnly(sortingType);
}

void DeckCardRefinePopupParts::OnCreate() {
  resetButton->onClick.Add({this, &DeckCardRefinePopupParts::OnResetButton});
}

void DeckCardRefinePopupParts::Initialize(List list, const Settings& settings) {
  const bool listsCharacters = CharacterListExtensionModel::IsMultipleSelectionRelated(list);
  // Both support skill groups share this condition: the feature must be available, and the list
  // must be neither a character list nor one of the two job lists named here.
  const bool showsSupport =
      HasSupportSkills() && !listsCharacters && list != List::MypageJobSelection && list != List::JobAwakened;
  ShowPart(Groups().acquiredParts, list == List::CollectionCharacter);
  ShowPart(Groups().levelTypeParts, list == List::JobMarge);
  ShowPart(Groups().weaponTypeParts, !listsCharacters);
  ShowPart(Groups().supportSkillAcquiredParts, showsSupport);
  ShowPart(Groups().supportSkillStatusParts, showsSupport);
  ShowMultipleGroup(list);
  Groups().characterParts->Setup();
  SetCharacterRefinePopupButtonView(settings);
}

void DeckCardRefinePopupParts::ShowMultipleGroup(List list) {
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  // Heroes need the multiple selection list and both tutorial flags. MypageJobSelection shows the
  // group too, but hasHeroes is false there, so its button gets the outfit text.
  const bool hasHeroes =
      list == List::MultipleSelection && progress.isMultipleCharacter() && progress.isMultipleCharacterHave();
  ShowPart(Groups().multipleParts, hasHeroes || list == List::MypageJobSelection);
  Groups().multipleParts->SetButtonText(CharacterMultipleType::PlayChara, hasHeroes ? heroText() : outfitText());
}

void DeckCardRefinePopupParts::SetCharacterRefinePopupButtonView(const Settings& settings) {
  // Hidden groups receive the settings as well, so a filter set in them is not left out.
  Groups().ForEach([&](auto& group) { group.SetButtonList(settings); });
}

void DeckCardRefinePopupParts::OnResetButton() {
  // Clears hidden groups along with the visible ones; the popup itself stays open.
  Groups().ForEach([](auto& group) { group.OnSetAllResetButton(); });
}

}  // namespace Varek::View::Deck
