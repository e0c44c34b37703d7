/*
 * Shows the waiting presents page by page and reacts to the player's browsing. Data runs one way:
 * an answer becomes presentBoxData, ShowPresents turns it into originalPresentBoxDataList without
 * the invalid presents, BuildList filters and sorts that into pages, and DrawPage hands the open
 * page to the view. A later step can be repeated without the earlier ones, so turning a page only
 * draws and a change of categories only rebuilds. Open must load the item masters before the first
 * Reload, as validity is judged by them.
 */
#include "game/controller/present_box/PresentBoxController.h"

#include <algorithm>

#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/present_box/PresentHistoryInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/present_box/PresentBoxRefinePopupParts.h"

namespace Varek::Controller::PresentBox {

using namespace View::PresentBox;

SCENE("PresentBox", PresentBoxController);

// A failure leaves an empty box.
Routine PresentBoxController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  presentBoxMainView->OnSetPresentBoxOrderChangeButton(isNewestFirst);
  itemMstModelList = ItemMstModelRepository::GetItemMstModelList();
  CheckMasterInfo(itemMstModelList);
  CheckMasterInfo(CardMstModelRepository::GetAll());
  SetStorageButtons();
  // Nothing has been fetched yet, so this draws the empty page with receiving switched off until
  // Reload fills it.
  DrawPage();
  // The list is started before the user data is awaited, so neither request waits for the other.
  // The transition in begins when both have ended, whether or not they succeeded.
  const TaskHandle list = StartTask(Reload());
  co_await UserModelRepository::GetUserData(ShowErrors());
  co_await list;
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// Without an answer the presents that are known take the new order or filter.
Routine PresentBoxController::Reload() {
  const auto answer = co_await PresentBoxApi::GetPresentData({}, ShowErrors());
  if (answer)
    ShowPresents(*answer);
  else
    BuildList();
}

// Taken by value because ReloadAfter may pass presentBoxData itself; the copy is then what is
// moved back into the member.
void PresentBoxController::ShowPresents(GetPresentDataRes answer) {
  presentBoxData = std::move(answer);
  originalPresentBoxDataList = PresentBoxDataModelRepository::GetByRecord(presentBoxData.presentData);
  std::erase_if(originalPresentBoxDataList, [&](auto& present) { return !present->IsPresentValid(itemMstModelList); });
  BuildList();
}

void PresentBoxController::BuildList() {
  Presents presents = extension.GetRefinedList(originalPresentBoxDataList);
  // The deadline narrows what the categories have let through. With weapons chosen and a wanted
  // deadline of true, only weapons that have a deadline remain; with no wanted value, both kinds
  // stay.
  if (const auto wanted = extension.presentBoxRefineDic.WantedDeadline())
    std::erase_if(presents, [&](const auto& present) { return present->HasDeadline() != *wanted; });
  // Age is judged by the id alone. Ids 3, 9 and 5 become 9, 5, 3 with the newest first and 3, 5, 9
  // otherwise.
  std::ranges::stable_sort(presents, [this](const auto& a, const auto& b) {
    return isNewestFirst ? a->PresentDataId() > b->PresentDataId() : a->PresentDataId() < b->PresentDataId();
  });
  pages.Set(std::move(presents));
  DrawPage();
}

void PresentBoxController::DrawPage() {
  presentBoxMainView->SetCanReceiveAll(pages.Count() > 0);
  // The special effects are looked up once for each draw and shared by its rows.
  presentBoxMainView->ShowPage(
      pages, [effects = Model::Character::CharacterAbilitySpecialEffectMstModelRepository::GetValid()](
                 PresentBoxView& row, const auto& present) { row.SetUI(present, effects); });
}

// At most one of the two buttons is visible, and neither when the storage content is unavailable.
// Open calls this once, before the list is there.
void PresentBoxController::SetStorageButtons() {
  const bool exists = ContentsBlocker::Instance().IsContentAvailable("Storage");
  const bool isReleased = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasStorageReleased();
  storageSelectButton->GetObject().SetActive(exists && isReleased);
  storageSelectOffButton->GetObject().SetActive(exists && !isReleased);
}

void PresentBoxController::OnPresentBoxArrowClick(bool isLeftArrow) {
  pages.Turn(isLeftArrow);
  DrawPage();
}

void PresentBoxController::SetOrder(bool newestFirst) {
  // BuildList reads the flag only when the answer is in, so two quick changes both end in the
  // order chosen last.
  isNewestFirst = newestFirst;
  presentBoxMainView->OnSetPresentBoxOrderChangeButton(isNewestFirst);
  StartTask(Reload());
}

void PresentBoxController::OnPresentBoxRefineButtonClick() {
  OnShowPopup("PresentBoxRefinePopupParts", PresentBoxRefinePopupParts::InitialData{extension.presentBoxRefineDic});
}

void PresentBoxController::OnPresentBoxRefineOkButtonClick(const PresentBoxRefineDic& presentBoxRefineDic) {
  // The old filter is needed twice below: an unchanged one leaves list and page alone, and its
  // deadline helps to decide whether to ask the server.
  const PresentBoxRefineDic before = std::exchange(extension.presentBoxRefineDic, presentBoxRefineDic);
  if (before == presentBoxRefineDic) return;
  // The new list may be shorter, so it is read from the first page again.
  pages.Open(1);
  presentBoxRefineButton->SetRefineButton(presentBoxRefineDic);
  // Switching a deadline filter on, changing it or switching it off all reload. If neither filter
  // has one, the categories are applied to the presents at hand without a request.
  if (before.WantedDeadline() || presentBoxRefineDic.WantedDeadline()) {
    StartTask(Reload());
  } else {
    BuildList();
  }
}

void PresentBoxController::OnHistoryTransitionButtonClick() {
  // The history came with the same answer as the box and is passed on unfiltered; the history
  // screen drops and sorts entries itself.
  OnTransitionSceneStart(
      "PresentHistory",
      PresentHistoryInitialData{PresentBoxDataModelRepository::GetByRecord(presentBoxData.gainPresentData)});
}

void PresentBoxController::OnClickLockCautionButton() {
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = lockText()});
}

void PresentBoxController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  if (cardMstId == 0) return;
  const auto card = CardModelRepository::GetCardModel(cardMstId);
  // The checks run from left to right, so a missing card or master is caught before IsMaterial is
  // asked. Those cases and materials get the small popup, all other cards the detail scene.
  if (!card || !card->Master() || card->Master().IsMaterial())
    return OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitData{card});
  OnAliveTransitionSceneStart(
      "CardDetail", CardDetailInitialData{
                        .cardMstId = cardMstId, .cardDataId = cardDataId, .isAdditive = true, .isLimitStory = true});
}

}  // namespace Varek::Controller::PresentBox
