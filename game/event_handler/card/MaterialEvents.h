/*
 * Carries the choice of materials for a card's growth from the views to the screen. Materials that
 * are items travel as a MaterialModel, with a count when a popup asked for one, while cards travel
 * by their data id.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::Model::Card {
class MaterialModel;
}
namespace Varek::View::Common {
class PopupView;
}

// What the views of materials tell their screen.
namespace Varek::EventHandler::Card {

class IMaterialItemEventHandler {
 public:
  virtual void OnClickMaterialItem(Ptr<Model::Card::MaterialModel> materialModel) = 0;
};

// Of the popups that count an item, which the screen closes.
class IMaterialItemSelectEventHandler {
 public:
  virtual void OnClickMaterialItemSelectButton(Ptr<Model::Card::MaterialModel> materialModel, int selectedItemCount,
                                               Ref<View::Common::PopupView> view) = 0;
  // A cancel brings no count, so there is no new number to apply, but it still brings the popup
  // that has to be closed.
  virtual void OnClickMaterialItemSelectCancelButton(Ptr<Model::Card::MaterialModel> materialModel,
                                                     Ref<View::Common::PopupView> confirmPopupView) = 0;
};

class ICardMaterialSelectionEventHandler {
 public:
  // Neither call passes the present selection, so the screen must know it by itself.
  virtual void OnReset() = 0;
  virtual void OnRecommend() = 0;
};
class ICardMergeSelectCompleteEventHandler {
 public:
  virtual void OnComplete() = 0;
};
class ICardMergeSelectMaterialEventHandler {
 public:
  // Cards are reported one at a time, so a screen that keeps the set of chosen ones must handle
  // both calls to stay in step.
  virtual void OnSelect(int cardDataId) = 0;
  virtual void OnUnSelect(int cardDataId) = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardMaterialSelectionEventHandler;
using EventHandler::Card::ICardMergeSelectCompleteEventHandler;
using EventHandler::Card::ICardMergeSelectMaterialEventHandler;
using EventHandler::Card::IMaterialItemEventHandler;
using EventHandler::Card::IMaterialItemSelectEventHandler;
}  // namespace Varek
