/*
 * Decides which entries of the menu are there, and which are open or locked, before the screen
 * moves in. Open waits for the cards, sets the entries from them, the mini tutorial model and the
 * job configuration, may show a tutorial popup, and then starts the transition itself. A tap on a
 * lock button comes back to the controller, which answers with a popup.
 */
#include "game/controller/deck/MergeMenuController.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Deck {

SCENE("MergeMenu", MergeMenuController);

// The type is cast to the index, so the order must follow the enumerators: 0 takes the first text
// and 2 the last.
static constexpr TextKey lockCautionTexts[] = {{22951}, {22814}, {52639}};  // by LockButtonType

void LockableMenuEntry::Show(const char* content, bool isReleased) {
  GetObject().SetActive(ContentsBlocker::Instance().IsContentAvailable(content));
  // Exactly one of the two buttons is active, whether or not the entry itself is.
  button->GetObject().SetActive(isReleased);
  lockButton->GetObject().SetActive(!isReleased);
}

// When the cards can't be fetched, customising stays locked and the rest of the menu works.
Routine MergeMenuController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto cards = co_await CardModelRepository::GetCardModelList(CommonUITools::ShowErrorPopup);
  const auto isCustomizable = [](const auto& card) {
    // A single card opens the entry, but it must allow both kinds of customising.
    return card->IsParameterCustomEnabled() && card->IsSkillCustomEnabled();
  };
  // This flag means locked, while the two calls below pass released. The check for missing cards
  // has to stand first, as it guards the dereference; an empty list locks as well.
  CardCustomizeMenuLockButtonView(!cards || std::ranges::none_of(*cards, isCustomizable));

  const bool hasStorage = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasStorageReleased();
  StorageMenuLockButtonView(hasStorage);
  CharacterBoardMenuLockButtonView(hasStorage);
  // Without its release this button is hidden, not shown as locked.
  characterAwakenedMenuButton->GetObject().SetActive(LoadedConfig::Get<JobConfig>().isReleasedJobAwakening);
  if (cards && ContentsBlocker::Instance().IsContentAvailable("Storage"))
    if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::StorageReleaseTutorial))
      OnShowPopup(MiniTutorialPopupName, *due);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void MergeMenuController::OnClickLockCautionButton(EventHandler::Card::LockButtonType type) {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = lockCautionTexts[static_cast<int>(type)]()});
}

}  // namespace Varek::Controller::Deck
