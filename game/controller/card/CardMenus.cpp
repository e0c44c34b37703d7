/*
 * Opens the two menus and turns presses in the customize menu into a scene change, a popup or an
 * announcement. Both menus share CardMenuScreen::Open, which puts up the transition mask, lets the
 * frame end and then starts the animation.
 */
#include "game/controller/card/CardMenus.h"

#include "game/config/ConfigRepository.h"
#include "game/data/card_customize/CardCustomConfigValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Card {

SCENE("StorageMenu", StorageMenuController);
SCENE("CustomizeMenu", CustomizeMenuController);

Routine CardMenuScreen::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // The mask is already up at this point, so the rest of the starting frame passes behind it.
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void CustomizeMenuController::OnCreate() {
  // This override replaces the base version, so the base's own setup has to be called explicitly.
  CardMenuScreen::OnCreate();
  announceButton->onClick.Add({this, &CustomizeMenuController::OnCardCustomizeAnnounceButtonClick});
}

void CustomizeMenuController::OnClickCustomizeMenuTransitionButton(CardBaseSelectionInitialData::PageType pageType) {
  using enum CardBaseSelectionInitialData::PageType;
  // Only ParameterCustomize is passed on as it is. Every other value opens the page for skills, so
  // the next scene receives one of just two page types.
  OnTransitionSceneStart("CustomizeCardSelection",
                         CardBaseSelectionInitialData{pageType == ParameterCustomize ? pageType : SkillCustomize});
}

void CustomizeMenuController::OnClickSkillCustomizeLockButton() {
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript("近日解放予定")});
}

void CustomizeMenuController::OnCardCustomizeAnnounceButtonClick() {
  OnShowAnnounce(ConfigRepository::Get<Data::CardCustomize::CardCustomConfigValue>().customSkillHowToAnnounceMstId);
}

}  // namespace Varek::Controller::Card
