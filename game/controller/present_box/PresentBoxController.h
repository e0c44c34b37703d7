/*
 * Turns taps on the present box into two kinds of work: browsing, which rebuilds or redraws the
 * list, and receiving, which asks the server, renews the list and tells the result. Both share a
 * chain in which presentBoxData yields originalPresentBoxDataList, and that yields pages. A change
 * has to enter at the right link and pass down through ShowPresents or BuildList, or the screen
 * shows something other than what is held.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/present_box/PresentBoxControllerExtension.h"
#include "game/net/present_box/PresentBoxApi.h"
#include "game/view/character/CharacterView.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/prize/ResultJobReleaseView.h"
#include "game/view/present_box/PresentBoxMainView.h"

namespace Varek::Controller::PresentBox {

// The screen "PresentBox": the presents that wait for the player, page by page. PresentReceiving.cpp has what happens
// when some are taken out.
class PresentBoxController : public BaseController,
                             public IPresentBoxEventHandler,
                             public IJobReleaseEventHandler,
                             public ICharacterPartsClickEventHandler {
 public:
  static constexpr TextKey lockText{22763};

  bool IsAutoTransition() const override { return false; }
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCharacter(CharacterModelPtr job) override { BaseController::OnClickCharacter(std::move(job)); }
  void OnPressAndroidBackKey() override;

  void OnPresentBoxArrowClick(bool isLeftArrow) override;
  // Each of these two buttons asks for a fixed order rather than toggling, so a repeated tap can't
  // reverse it.
  void OnPresentBoxOrderFromNewestOffButtonClick() override { SetOrder(true); }
  void OnPresentBoxOrderFromOldestOffButtonClick() override { SetOrder(false); }
  void OnPresentBoxRefineButtonClick() override;
  void OnPresentBoxRefineOkButtonClick(const PresentBoxRefineDic& presentBoxRefineDic) override;
  void OnHistoryTransitionButtonClick() override;
  void OnClickLockCautionButton() override;

  // Receiving a whole page passes true and false for the flags, receiving into the storage passes
  // true and true. The call is dropped while an earlier receipt is still being handled.
  void OnReceivePresentButtonClick(const std::vector<int>& presentDataIdList, bool allReceive,
                                   bool isSendCardStorageFlag) override;
  void OnReceiveAllPresentButtonClick() override;
  void OnJobReleaseConfirmButtonClick() override;
  void OnStorageSelectButtonClick() override;
  void OnStorageOKButtonClick(const IPresentStorageSelection& view) override;
  void OnReceivePopupTransitionExpand(TransitionExpandType transitionExpandType) override;

  // Takes an answer of the server for what is in the box.
  void ShowPresents(GetPresentDataRes answer);
  // Up to a page of those that the warehouse takes, from the open page on.
  Presents OfferForStorage() const;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine Reload();
  void BuildList();
  void DrawPage();
  void SetStorageButtons();
  void SetOrder(bool newestFirst);

  // The ids are copied because the task goes on after the handler, and the temporary list it was
  // given, are gone.
  Routine Receive(std::vector<int> presentDataIds, bool allReceive, bool isSendCardStorageFlag);
  // Gives back the errors of the list request, which are empty if none were reported. The receipt
  // can be a reference because Receive awaits this call and holds the receipt meanwhile.
  RoutineOf<std::vector<BriscResError>> ReloadAfter(std::vector<int> presentDataIds, const ReceivePresentRes& receipt);
  // Runs as a task of its own that may outlast Receive, so it owns copies of all it tells.
  Routine ShowReceipt(ReceivePresentRes receipt, bool allReceive, bool isSendCardStorageFlag,
                      std::vector<BriscResError> listErrors);
  Routine ShowReleasedJob(int characterMstId);
  Routine OfferStorage();

  WIRED(View::PresentBox::PresentBoxMainView, presentBoxMainView);
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::PresentBox::PresentBoxHistoryTransitionButton, historyButton);
  WIRED(View::PresentBox::PresentBoxRefineButton, presentBoxRefineButton);
  WIRED(View::PresentBox::PresentBoxStorageSelectButton, storageSelectButton);
  WIRED(View::PresentBox::PresentBoxStorageSelectOffButton, storageSelectOffButton);
  WIRED_TEMPLATE(View::Common::ResultJobReleaseView, resultJobReleaseViewPrefab);

  PresentBoxControllerExtension extension;
  std::vector<ItemMstModel> itemMstModelList;
  // The last answer as it came, with invalid presents still in it and the history beside them.
  GetPresentDataRes presentBoxData;
  Presents originalPresentBoxDataList;  // the valid ones, before the filter
  // The filtered and sorted result. Receiving a page and offering presents for storage both pick
  // from here, so they act on what the player sees.
  PresentPages pages;
  bool isNewestFirst = true;
  // The first two together block a new receipt: one covers the requests, the other the showing of
  // jobs up to the result popup. The third keeps a second storage offer from starting.
  TaskHandle receiving, telling, offering;
  // Set while a released job is on view. ShowReleasedJob waits for it to become empty, and the
  // back key is ignored until then.
  Ref<View::Common::ResultJobReleaseView> resultJobReleaseView;
};

}  // namespace Varek::Controller::PresentBox
