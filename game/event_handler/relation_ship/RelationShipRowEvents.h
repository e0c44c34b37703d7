/*
 * Lets a button in a row of players report the whole row instead of a player's id, so the receiver
 * reads what it needs from the row. Each action has its own interface, and a screen implements
 * those that its rows offer.
 */
#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::RelationShip {
// Declared only; an implementer that reads from the row has to include its header.
class FriendUserList;
}

// What the buttons in a row of players tell the screen: whose row it is.
namespace Varek::EventHandler::RelationShip {

using Row = Ref<View::RelationShip::FriendUserList>;

class IRelationShipRegistConfirmPopupButtonEventHandler {
 public:
  virtual void OnRelationShipRegistConfirmPopupButtonClicked(Row friendUserList) = 0;
};
class IRelationShipReleaseConfirmPopupButtonEventHandler {
 public:
  virtual void OnRelationShipReleaseConfirmPopupButtonClicked(Row friendUserList) = 0;
};
class IRelationShipDeleteConfirmPopupButtonEventHandler {
 public:
  virtual void OnRelationShipDeleteConfirmPopupButtonClicked(Row friendUserList) = 0;
};
class IBlockReleaseConfirmPopupButtonEventHandler {
 public:
  virtual void OnBlockReleaseConfirmPopupButtonClicked(Row friendUserList) = 0;
};

}  // namespace Varek::EventHandler::RelationShip
