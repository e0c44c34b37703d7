/*
 * Serves as the entry to the relation lists: follows, followers, followers to be removed, and
 * blocked players. The four handlers differ in the button type they pass to OpenList, and the
 * FriendList scene decides by that type what to fetch. Nothing is loaded here, so Open waits just
 * for the end of the frame before the animation.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/friend/FriendButtons.h"

namespace Varek::Controller::RelationShip {

using namespace View::Friend;
using enum Model::RelationShip::RelationShipListButtonType;

// Leads to the lists of the player's relations, and to where new ones begin.
class FriendTopController : public BaseController,
                            public IFollowListButtonEventHandler,
                            public IFollowerListButtonEventHandler,
                            public IFollowerListDeleteButtonEventHandler,
                            public IBlockListButtonEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnFollowListButtonClicked() override { OpenList(FollowListButton); }
  void OnFollowerListButtonClicked() override { OpenList(FollowedListButton); }
  // Brings up the same players as the follower list; the type tells the list screen that they are
  // there to be removed.
  void OnFollowerListDeleteButtonClicked() override { OpenList(FollowedListDeleteButton); }
  void OnBlockListButtonClicked() override { OpenList(BlockListButton); }

 private:
  void OnStart() override { StartTask(Open()); }

  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  void OpenList(Model::RelationShip::RelationShipListButtonType list) {
    // The mask goes up before the move is asked for, which leaves no gap between the press and the
    // transition.
    IEventMask::Instance()->Show(MaskType::Transition);
    OnTransitionSceneStart("FriendList", FriendListInitialData{.buttonType = list});
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneButton, backButton);
  // The namespace is spelled out because "using enum" brings in an enumerator of the same name,
  // which hides the button class. The same holds for BlockListButton below.
  WIRED(View::Friend::FollowListButton, followListButton);
  WIRED(FollowerListButton, followerListButton);
  WIRED(FollowerListDeleteButton, followerListDeleteButton);
  WIRED(View::Friend::BlockListButton, blockListButton);
  WIRED(TransitionSceneButton, friendAddButton);
};
SCENE("FriendTop", FriendTopController);

}  // namespace Varek::Controller::RelationShip
