/*
 * Takes a page and a copy of its settings, lets the concrete popup draw them, and puts the copy
 * back into the repository on OK.
 */
#include "game/view/character/CharacterListPopup.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/ScreenEvents.h"

namespace Varek::View::Character {

CharacterListPopup::InitData::InitData(CharacterListExtensionMstId page)
    : characterExtensionMstId(page),
      characterListExtensionModel(MakePtr<CharacterListExtensionModel>(
          CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(page))) {}

bool CharacterListPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  initData = *given;
  Initialize(given->characterExtensionMstId, given->characterListExtensionModel);
  return true;
}

void CharacterListPopup::Confirm() {
  // Comes before the OK button's own handler runs, so a screen that reads the repository there
  // finds the new settings.
  CharacterListExtensionModelRepository::SetCharacterSorting(*initData->characterListExtensionModel);
  CurrentScreen::HidePopup(this);
}

}  // namespace Varek::View::Character
