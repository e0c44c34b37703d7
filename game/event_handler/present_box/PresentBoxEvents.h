/*
 * Carries the input of the present box, its history and its warehouse popup to the classes that
 * handle it. Most calls bring their data as arguments. The warehouse popup is the exception: its
 * OK call passes the popup itself as an IPresentStorageSelection, and the handler asks that for
 * the chosen presents.
 */
#pragma once
#include "game/model/present_box/PresentBoxDataModel.h"

namespace Varek::Model::PresentBox {
class PresentBoxRefineDic;
}

namespace Varek::EventHandler::PresentBox {

// Which slots the player wants more of: those at hand, or those of the warehouse.
enum class TransitionExpandType { Expand = 1, ExpandStorage };

// The popup in which the player picks presents for the warehouse.
class IPresentStorageSelection {
 public:
  // Const, so asking for the selection can't change it through this interface.
  virtual Presents SelectedPresentDataList() const = 0;
};

class IPresentBoxEventHandler {
 public:
  virtual void OnPresentBoxArrowClick(bool isLeftArrow) = 0;
  virtual void OnReceivePresentButtonClick(const std::vector<int>& presentDataIdList, bool allReceive,
                                           bool isSendCardStorageFlag) = 0;
  virtual void OnReceiveAllPresentButtonClick() = 0;
  virtual void OnHistoryTransitionButtonClick() = 0;
  // Expand is 1 and ExpandStorage therefore 2, so a zero-initialised value matches neither case.
  virtual void OnReceivePopupTransitionExpand(TransitionExpandType transitionExpandType) = 0;
  virtual void OnPresentBoxRefineButtonClick() = 0;
  virtual void OnPresentBoxRefineOkButtonClick(const Model::PresentBox::PresentBoxRefineDic& presentBoxRefineDic) = 0;
  virtual void OnPresentBoxOrderFromNewestOffButtonClick() = 0;
  virtual void OnPresentBoxOrderFromOldestOffButtonClick() = 0;
  virtual void OnStorageSelectButtonClick() = 0;
  // The view is a plain reference, not a Ref, so the selection is best read before this call
  // returns.
  virtual void OnStorageOKButtonClick(const IPresentStorageSelection& view) = 0;
  virtual void OnClickLockCautionButton() = 0;
};

class IPresentHistoryEventHandler {
 public:
  virtual void OnPresentHistoryArrowClick(bool isLeftArrow) = 0;
};

}  // namespace Varek::EventHandler::PresentBox

namespace Varek {
using EventHandler::PresentBox::IPresentBoxEventHandler;
using EventHandler::PresentBox::IPresentHistoryEventHandler;
using EventHandler::PresentBox::IPresentStorageSelection;
using EventHandler::PresentBox::TransitionExpandType;
}  // namespace Varek
