/*
 * Opens the filter and sort popups for one page of jobs, and shows whether a filter is on and
 * which order is chosen. Setting the page loads its settings; until some are there, the buttons do
 * nothing. The popups store their changes in the repository, so the display is out of date until
 * UpdateCharacterListExtensionModel reads them again.
 */
#include "game/view/character/JobRefineViewExtention.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/character/CharacterListPopup.h"

namespace Varek::View::Character {

void JobRefineViewExtention::OnCreate() {
  refineButton->onClick.Add([this] { OnJobRefineButtonClicked(); });
  sortButton->onClick.Add([this] { OnJobSortButtonClicked(); });
}

void JobRefineViewExtention::SetCharacterListExtensionMstId(CharacterListExtensionMstId page) {
  id = page;
  UpdateCharacterListExtensionModel();
}

void JobRefineViewExtention::SetCharacterListExtensionModel(Varek::CharacterListExtensionModel settings) {
  // Makes a new object, so a reference got from CharacterListExtensionModel() mustn't be kept
  // across this call.
  characterListExtensionModel = MakePtr<Varek::CharacterListExtensionModel>(std::move(settings));
}

void JobRefineViewExtention::UpdateCharacterListExtensionModel() {
  constexpr float latinFontSize = 24;
  SetCharacterListExtensionModel(CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(id));
  refineButtonToggle->GetObject().SetActive(IsRefineOn());
  sortValueText->SetText(characterListExtensionModel->SortValueText());
  const auto language = LocalizationManager::Language();
  if (language != LanguageType::JP && language != LanguageType::KR && language != LanguageType::TH)
    sortValueText->SetFontSize(latinFontSize);
}

bool JobRefineViewExtention::IsRefineOn() const {
  const auto& settings = *characterListExtensionModel;
  // One switch in one of these families is enough. isAcquired isn't asked, so it doesn't light the
  // toggle by itself.
  return !(settings.isJobLevelAllOff() && settings.isWeaponAllOff() && settings.isCharacterAllOff() &&
           settings.isMultipleAllOff() && settings.isSupportSkillAcquiredAllOff() &&
           settings.isSupportSkillStatusAllOff());
}

void JobRefineViewExtention::Open(const std::string& popupName) {
  // Passes the page and not the settings held here: the popup fetches its own copy from the
  // repository.
  if (characterListExtensionModel) CurrentScreen::ShowPopup(popupName, CharacterListPopup::InitData(id));
}

}  // namespace Varek::View::Character
