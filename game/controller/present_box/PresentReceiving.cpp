// How PresentBoxController takes presents out of the box.
#include <algorithm>

#include "engine/core/Log.h"
#include "game/controller/present_box/PresentBoxController.h"
#include "game/controller/shop/ShopTransitions.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/Mapped.h"
#include "game/model/user/UserModel.h"
#include "game/net/user/UserApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/present_box/PresentAllReceivePopupParts.h"
#include "game/view/storage/PresentStorageSelectPopupView.h"

namespace Varek::Controller::PresentBox {

using Net::Http::User::UserApi;
using View::CardStorage::PresentStorageSelectPopupView;
using View::PresentBox::PresentAllReceivePopupParts;

namespace {

std::vector<int> IdsOf(const Presents& presents) {
  return Mapped(presents, [](const auto& present) { return present->PresentDataId(); });
}

// One flag is enough. The flags don't say which presents stayed behind, so ReloadAfter can then
// remove none of them by itself.
bool HasLeftSome(const ReceivePresentRes& receipt) {
  return receipt.isItemReceivedFailure || receipt.isCardReceivedFailure || receipt.isMoneyReceivedFailure;
}

}  // namespace

// The button is back when the page is drawn anew: after a failure these presents may have left the box all the same.
void PresentBoxController::OnReceiveAllPresentButtonClick() {
  presentBoxMainView->SetCanReceiveAll(false);
  // Only the open page is received, not the whole filtered list.
  OnReceivePresentButtonClick(IdsOf(pages.Page()), true, false);
}

void PresentBoxController::OnStorageOKButtonClick(const IPresentStorageSelection& view) {
  // Differs from receiving a page in the last flag and in taking the ids from the popup's
  // selection.
  OnReceivePresentButtonClick(IdsOf(view.SelectedPresentDataList()), true, true);
}

void PresentBoxController::OnReceivePresentButtonClick(const std::vector<int>& presentDataIdList, bool allReceive,
                                                       bool isSendCardStorageFlag) {
  // A tap during either task is dropped, not queued. Telling has to be checked too, as it can
  // outlast receiving while the player looks at released jobs.
  if (receiving.IsRunning() || telling.IsRunning()) return;
  receiving = StartTask(Receive(presentDataIdList, allReceive, isSendCardStorageFlag));
}

// The player learns what has come as soon as the list is new; the rest is fetched behind that.
Routine PresentBoxController::Receive(std::vector<int> presentDataIds, bool allReceive, bool isSendCardStorageFlag) {
  // Each path has to reach the Hide at the end. A failed receipt skips the block but not that
  // call; an early co_return in between would leave the mask up.
  EventMaskCanvas::Instance()->Show(MaskType::Scene, true);
  if (const auto receipt =
          co_await PresentBoxApi::ReceivePresent(isSendCardStorageFlag, presentDataIds, ShowErrors())) {
    const auto listErrors = co_await ReloadAfter(presentDataIds, *receipt);
    // Not awaited, so the jobs and the result can appear while the requests below are still
    // running.
    telling = StartTask(ShowReceipt(*receipt, allReceive, isSendCardStorageFlag, listErrors));
    // If the list reported errors, the two further requests are left out. Their errors would show
    // at once through ShowErrors, while those of the list wait behind the result.
    if (listErrors.empty()) {
      if (co_await UserApi::GetUserData({}, ShowErrors())) UpdateCrystalAndGold();
      co_await CardModelRepository::GetCardModelListByStorageData(ShowErrors());
    }
  }
  EventMaskCanvas::Instance()->Hide(MaskType::Scene);
}

// Without a new list, what has surely been received leaves the old one.
RoutineOf<std::vector<BriscResError>> PresentBoxController::ReloadAfter(std::vector<int> presentDataIds,
                                                                        const ReceivePresentRes& receipt) {
  UpdateCrystalAndGold();
  // The error callback fills this vector instead of showing a popup. It is shared so that it lives
  // as long as the callback does.
  const auto listErrors = std::make_shared<std::vector<BriscResError>>();
  const auto answer =
      co_await PresentBoxApi::GetPresentData({}, [listErrors](const auto& errors) { *listErrors = errors; });
  // Removal works on the raw answer because ShowPresents derives all else from it. If 4 and 7 were
  // received out of 4, 5 and 7, only 5 remains; if the receipt reports a failure, all three stay.
  if (!answer && !HasLeftSome(receipt))
    std::erase_if(presentBoxData.presentData,
                  [&](const auto& present) { return std::ranges::count(presentDataIds, present.presentDataId); });
  ShowPresents(answer ? *answer : presentBoxData);
  co_return *listErrors;
}

// That the list failed is told last, so that it keeps nothing from the player.
Routine PresentBoxController::ShowReceipt(ReceivePresentRes receipt, bool allReceive, bool isSendCardStorageFlag,
                                          std::vector<BriscResError> listErrors) {
  // Released jobs are shown one after the other, each waiting for the player, and the result popup
  // comes after the last.
  for (const int characterMstId : receipt.releaseCharacterMstIdList) co_await ShowReleasedJob(characterMstId);
  OnShowPopup(PresentConfig::presentAllReceivePopupPartsStr,
              PresentAllReceivePopupParts::InitialData{receipt, allReceive, isSendCardStorageFlag},
              [this, listErrors] { OnShowErrorPopup(listErrors); });
}

Routine PresentBoxController::ShowReleasedJob(int characterMstId) {
  const auto job = CharacterModelRepository::GetByCharacterMstId(characterMstId);
  // An id without a known character is passed over, and the next job follows.
  if (!job) co_return;
  resultJobReleaseView = View::Common::ResultJobReleaseView::Open(resultJobReleaseViewPrefab, *popupParts, job);
  // The reference turns empty once the view is destroyed, which the confirm button does. That is
  // what lets the sequence go on.
  co_await Until([this] { return !resultJobReleaseView; });
}

void PresentBoxController::OnJobReleaseConfirmButtonClick() {
  // The check covers a tap that comes when the view has already gone.
  if (resultJobReleaseView) resultJobReleaseView->GetObject().Destroy();
}

// The key would leave the screen with jobs and result unseen.
void PresentBoxController::OnPressAndroidBackKey() {
  if (!resultJobReleaseView) BaseController::OnPressAndroidBackKey();
}

void PresentBoxController::OnStorageSelectButtonClick() {
  // Further taps during the request are ignored, so that one round of waiting opens one popup.
  if (!offering.IsRunning()) offering = StartTask(OfferStorage());
}

Routine PresentBoxController::OfferStorage() {
  const auto stored = co_await CardModelRepository::GetCardModelListByStorageData(ShowErrors());
  // Without the stored cards the popup has nothing to count with, so it isn't opened.
  if (!stored) co_return;
  // The offer is gathered after the wait, so it reflects the page that is open by then.
  OnShowPopup("PresentStorageSelectPopup",
              PresentStorageSelectPopupView::InitialData{OfferForStorage(), UserModelRepository::GetOwn(), *stored});
}

Presents PresentBoxController::OfferForStorage() const {
  Presents offer;
  // Later pages fill up what the open one lacks. If the limit were 50 and the open page had 20
  // suitable presents, up to 30 more would come from the pages behind it; earlier pages are not
  // searched.
  for (const auto& present : pages.FromPageOn())
    if (offer.size() < PresentConfig::scrollItemMaxNumberPerPage &&
        PresentStorageSelectPopupView::IsForStorage(*present))
      offer.push_back(present);
  return offer;
}

void PresentBoxController::OnReceivePopupTransitionExpand(TransitionExpandType transitionExpandType) {
  // Only ExpandStorage passes true; every other type passes false.
  StartTask(ShopTransitions::ToCardSlots(transitionExpandType == TransitionExpandType::ExpandStorage));
}

}  // namespace Varek::Controller::PresentBox
