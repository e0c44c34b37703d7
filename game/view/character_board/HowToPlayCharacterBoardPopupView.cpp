/*
 * Builds a popup of picture pages and opens it from a button. OnCreate moves the page images into
 * the selector and sets it up with their number; OnStart then chooses the list of picture names
 * for the current language and puts the pictures on the pages.
 */
#include "game/view/character_board/HowToPlayCharacterBoardPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::CharacterBoard {

PREFAB("Popup/CharacterBoard/HowToPlayCharacterBoardPopup", HowToPlayCharacterBoardPopupView);

void HowToPlayCharacterBoardPopupView::OnCreate() {
  for (const auto& page : _imgList) page->GetObject().SetParent(pages->Content().Get(), false);
  pages->InitScrollSnapSelector(static_cast<int>(_imgList.size()), 1, 0, 0, true);
}

void HowToPlayCharacterBoardPopupView::OnStart() {
  const LanguageType language = LocalizationManager::Language();
  const auto& names = language == LanguageType::JP   ? _sprListJP.Get()
                      : language == LanguageType::KR ? _sprListKR.Get()
                                                     : _sprListEN.Get();
  // The shorter list sets the limit: with two names for three pages, the third keeps the picture
  // it has.
  for (size_t i = 0; i < std::min(names.size(), _imgList.size()); i++)
    _imgList[i]->SetSprite(SpriteSource::Find(names[i]));
}

void HowToPlayCharacterBoardButton::OnPointerClick(const Pointer& pointer) {
  // Further fingers and a button that is off are turned away before the base class sees the click.
  if (pointer.finger != 0 || !IsOn()) return;
  Button::OnPointerClick(pointer);
  CurrentScreen::ShowPopup(HowToPlayCharacterBoardPopupView::PopupName);
}

}  // namespace Varek::View::CharacterBoard
