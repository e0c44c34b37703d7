/*
 * Carries the use of items and of boosts from lists and popups to the screen that acts on it.
 * Items are named by itemMstId; a call that comes out of a popup also hands over that popup.
 */
#pragma once
#include <vector>

#include "engine/core/Ptr.h"
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Engine {
class Image;
}
namespace Varek::Model::Item {
class BoostItemModel;
}
namespace Varek::View::Common {
class PopupView;
}

// A popup that sends one of these stays open until the screen closes it.
namespace Varek::EventHandler::Item {

class IItemListEventHandler {
 public:
  // Brings the icon's image but no popup, unlike the two uses below.
  virtual void OnItemButtonConfirm(int itemMstId, int itemCount, Ref<Image> itemIconImage) = 0;
  virtual void OnItemButtonUse(int itemMstId, Ref<View::Common::PopupView> confirmPopupView) = 0;
  // The number to use at once, where OnItemButtonUse brings none.
  virtual void OnItemButtonMultiUse(int itemMstId, int itemUseNum, Ref<View::Common::PopupView> confirmPopupView) = 0;
};

class IBoostItemEventHandler {
 public:
  // One press may use several boosts, so the ids come as a list under a single popup.
  virtual void OnUseBoostItemButton(const std::vector<int>& itemMstIdList,
                                    Ref<View::Common::PopupView> confirmPopupView) = 0;
  virtual void OnExpiredBoostItem(Ptr<Model::Item::BoostItemModel> boostItemModel) = 0;
};

}  // namespace Varek::EventHandler::Item

namespace Varek::EventHandler::QuestOutBattle {

class IQuestBoostButtonEventHandler {
 public:
  virtual void OnClickQuestBoostButton() = 0;
  virtual void OnClickTransitionShopButton() = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using EventHandler::Item::IBoostItemEventHandler;
using EventHandler::Item::IItemListEventHandler;
using EventHandler::QuestOutBattle::IQuestBoostButtonEventHandler;
}  // namespace Varek
