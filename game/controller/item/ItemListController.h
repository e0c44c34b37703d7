/*
 * Declares the item list screen, which is at once the controller, the receiver of the row and
 * popup events and the data source of its own ListView. The list pulls its rows through CellCount,
 * CellSize and CellAt, so a change to the items shows only after ResetItemsList has told it to
 * resize.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/item/ItemEvents.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/item/ItemButtonView.h"

namespace Varek::Controller::Item {

// The screen "ItemList": what the player holds, to be used here or taken to where it is spent.
class ItemListController : public BaseController,
                           public IItemListEventHandler,
                           public IMiniTutorialConversationPopupEventHandler,
                           public IListSource {
 public:
  static constexpr int ItemUseNum = 1;
  // Stands in for a row whose height hasn't been measured yet.
  static constexpr float defaultCellHeight = 180;

  // Open starts the animation itself, after the items have been loaded.
  bool IsAutoTransition() const override { return false; }
  void OnItemButtonConfirm(int itemMstId, int itemCount, Ref<Image> itemIconImage) override;
  void OnItemButtonUse(int itemMstId, Ref<View::Common::PopupView> confirmPopupView) override;
  void OnItemButtonMultiUse(int itemMstId, int itemUseNum, Ref<View::Common::PopupView> confirmPopupView) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }
  void OnUseCleanItemError(const std::vector<BriscResError>& errors) { OnShowErrorPopup(errors); }
  std::vector<CardMstModel> GetCardMst();

  // Counts the items and not the heights, so between the two updates a row can exist without a
  // height; CellSize covers that.
  int CellCount(ListView& list) override { return static_cast<int>(itemModelList.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine InitializeItemData();
  void RefreshItemList();
  void ResetItemsList();
  // usedText is shown only when the server reports success; otherwise its own message takes that
  // place.
  Routine Use(int itemMstId, int num, Ref<View::Common::PopupView> confirmPopupView, std::string usedText);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(ListView, listScroller);
  WIRED_TEMPLATE(ItemButtonView, itemButtonPrefab);
  WIRED(Text, noDataText);
  // In display order; the index of a row is its index here.
  std::vector<Ptr<ItemModel>> itemModelList;
  std::vector<float> heights;  // of the rows that were measured
};

}  // namespace Varek::Controller::Item
