/*
 * Declares a row for one player and the buttons in it that ask the screen to change the relation.
 * The row keeps a copy of the player's model; each button keeps a Row and passes it to the handler
 * method fixed in its type. SetData has to run before SetUI or a button press, as both work on
 * what it stored.
 */
#pragma once
#include "game/event_handler/relation_ship/RelationShipRowEvents.h"
#include "game/model/relation_ship/RelationShipModel.h"
#include "game/model/relation_ship/RelationShipSort.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/deck/status/StatusRows.h"

namespace Varek::View::RelationShip {

using namespace EventHandler::RelationShip;
using Model::RelationShip::RelationShipListButtonType;
using Model::RelationShip::RelationShipModel;

// Asks the screen about the player in whose row it stands.
template <class Interface, void (Interface::*operation)(Row)>
class RelationShipRowButton : public BaseButton<Interface> {
 public:
  void SetData(Row row) { friendUserList = row; }

 private:
  // The handler method is a template argument, so the button types below differ just in the
  // interface and the method that they name.
  void Execute(Interface& controller) override { (controller.*operation)(friendUserList); }

  Row friendUserList;
};

class RelationShipRegistConfirmPopupButton
    : public RelationShipRowButton<
          IRelationShipRegistConfirmPopupButtonEventHandler,
          &IRelationShipRegistConfirmPopupButtonEventHandler::OnRelationShipRegistConfirmPopupButtonClicked> {};
class RelationShipReleaseConfirmPopupButton
    : public RelationShipRowButton<
          IRelationShipReleaseConfirmPopupButtonEventHandler,
          &IRelationShipReleaseConfirmPopupButtonEventHandler::OnRelationShipReleaseConfirmPopupButtonClicked> {};
class RelationShipDeleteConfirmPopupButton
    : public RelationShipRowButton<
          IRelationShipDeleteConfirmPopupButtonEventHandler,
          &IRelationShipDeleteConfirmPopupButtonEventHandler::OnRelationShipDeleteConfirmPopupButtonClicked> {};
class BlockReleaseConfirmPopupButton
    : public RelationShipRowButton<
          IBlockReleaseConfirmPopupButtonEventHandler,
          &IBlockReleaseConfirmPopupButtonEventHandler::OnBlockReleaseConfirmPopupButtonClicked> {};

// A player in a list, with what may be changed about the relation in that kind of list. A tap on the row is one on the
// portrait.
class FriendUserList : public Component, public IPointerClick {
 public:
  // The order is the index into friendIconImageList, from FriendIcon at 0 to FollowedIcon at 3.
  // Reordering the values without the wired texts shows the wrong icon.
  enum class RelationShipIconEnum { FriendIcon, FollowIcon, NoneIcon, FollowedIcon };
  // SetFriendUserListView lists its buttons in this same order, so a new value needs an entry at
  // the same position there.
  enum class RelationShipButtonEnum { RegistButton, ReleaseButton, BlockListRelaseButton, DeleteButton };

  void OnPointerClick(const Pointer& pointer) override { characterParts->OnPointerClick(pointer); }
  void SetData(const RelationShipModel& model);
  void SetUI(RelationShipListButtonType list);
  // Refers to the row's own copy, which the next SetData overwrites; copy it to keep it longer
  // than that.
  const RelationShipModel& GetRelationshipModel() const { return relationshipModel; }
  void SwitchStatusView();

  // Despite their names, these two change nothing: they map a relation, or a list and a relation,
  // to a value and need no row.
  static RelationShipIconEnum SetRelationshipIcon(RelationShipStatusEnum relation);
  static RelationShipButtonEnum SetRelationshipButton(RelationShipListButtonType list, RelationShipStatusEnum relation);

  void SetJobParts(const RelationShipModel& model);
  void SetFriendUserListView(const std::string& name, int rank, int icon, int button);
  void SetFriendUserStatusView(int totalPower, const std::string& recentLogin, int attack, int defence, int magicAttack,
                               int magicDefence);

 private:
  // The panel with total power and last login; SwitchStatusView flips it together with
  // statusDetailView.
  class StatusView : public Component {
   public:
    WIRED(StatusRow, totalPower);
    WIRED(Text, loginValueText);
  };

  WIRED(JobParts, characterParts);
  WIRED(Text, friendUserNameValueText);
  WIRED(Text, friendUserRankValueText);
  WIRED_LIST(Text, friendIconImageList, 4);  // by RelationShipIconEnum
  WIRED(StatusView, statusView);
  WIRED(Deck::DeckStatRows, statusDetailView);
  WIRED(RelationShipRegistConfirmPopupButton, registConfirmButton);
  WIRED(RelationShipReleaseConfirmPopupButton, releaseConfirmButton);
  WIRED(BlockReleaseConfirmPopupButton, blockReleaseConfirmButton);
  WIRED(RelationShipDeleteConfirmPopupButton, deleteConfirmButton);
  RelationShipModel relationshipModel;
};

}  // namespace Varek::View::RelationShip

namespace Varek {
using View::RelationShip::FriendUserList;
}
