// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/unseen/FriendRowButtons.h"

// Smaller parts about friends. The lists in use are those of View::RelationShip.
namespace Varek::View::Friend {

// How many there are, of as many as there may be. The server's own numbers stand on the lists themselves.
template <int most, int first>
class FriendCountParts : public Component {
 public:
  void Initialize() { SetCount(first); }
  void SetCount(int count);

 protected:
  void OnStart() override { Initialize(); }

 private:
  WIRED(Text, valueText);
};

class FollowListCountParts : public FriendCountParts<100, 99> {};
class FollowerListCountParts : public FriendCountParts<150, 99> {};
class BlockListCountParts : public FriendCountParts<50, 49> {};

// Pages that nobody but the player turns.
class FriendPagerParts : public Component {
 public:
  void SetFriendPager(int pagerNum, int pagerMaxNum);
  void TurnOffPager(bool isShown) { GetObject().SetActive(isShown); }

 protected:
  void OnCreate() override;

 private:
  WIRED(Button, prevArrow);
  WIRED(Text, friendPagerCountValueText);
  WIRED(Button, nextArrow);
  int pagerNum = 1, pagerMaxNum = 1;
};

class FriendPageTabParts : public Button {
 public:
  void SetUI(const std::string& text) { friendCountText->SetText(text); }

 private:
  WIRED(Text, friendCountText);
  WIRED(FriendPageSortButton, sortButton);
};

struct FriendFollowParts {
  enum class ListType { FOLLOW, FOLLOWED, BLOCK, NONE };
};

class FriendFollowViewForList : public Component {
 public:
  using ListType = FriendFollowParts::ListType;
  void SetUI(const RelationShipDataRecord& relation, ListType listType);
  void SetButton(ListType listType);

 private:
  WIRED(Text, totalPowerText);
  WIRED(Text, loginTime);
  WIRED(FriendDeleteButton, friendDeleteButton);
  WIRED(FriendUnblockButton, friendUnblockButton);
  WIRED(FriendFollowerDelButton, friendDeleteFwerButton);
  WIRED(FriendAproveButton, friendAproveFwerButton);
  WIRED(FriendFollowButton, friendFollowButton);
};

class FriendFollowViewForView : public Component {
 public:
  void SetUI(const RelationShipDataRecord& relation);

 private:
  WIRED(Text, attackPowerText);
  WIRED(Text, defencePowerText);
  WIRED(Text, favoriteText);
};

// Arrows between two players who follow each other, or one the other.
class RelationshipParts : public Component {
 public:
  void SetUI(const std::string& relationship);

 private:
  WIRED(Image, followPointImage);
  WIRED(Image, followedPointImage);
  WIRED(Image, followArrowImage);
  WIRED(Image, followedArrowImage);
  WIRED(SceneObject, blocked);
};

}  // namespace Varek::View::Friend
