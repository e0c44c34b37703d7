/*
 * Walks through the screens on which players find, follow, unfollow and block each other, with the
 * server's relations as the shared state. A test sets these on the server, opens a screen and
 * checks what it shows after each step. The longest walk has two players, and what one does must
 * be seen from the other's side. Other tests look at rejected input, at sorting and paging, and at
 * a list that changes while another screen is open.
 */
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "standin/card/Decks.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/player/Relations.h"
#include "standin/player/SupportMembers.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::RelationShip::FriendListInitialData;
using enum Model::RelationShip::RelationShipListButtonType;
using Varek::RelationShipEnum;

struct FriendsWalk : PlayFixture {
  static constexpr const char* rows = "friendListScrollView/content";

  // Starts from no relations at all, then follows recommended players until the count is reached.
  // The number of follows is read anew for each candidate, so 21 leaves 21 follows if enough
  // players are recommended, and fewer otherwise. A later call with a smaller count shortens the
  // list.
  void FollowFirst(int count) {
    OnServer([=](Player& ann) {
      ann.One<Standin::Relations>() = {};
      for (const int userId : Standin::RecommendedFor(ann))
        if (std::ssize(ann.One<Standin::Relations>().follows) < count) Standin::Follow(ann, userId);
    });
  }
};

TEST_F(FriendsWalk, OnePlayerFindsAnotherByPassNumberAndIsFollowedBack) {
  const int bea = AddPlayer("bea");
  int pass = 0;
  OnServer("bea", [&](Player& player) {
    // The tags would blow up her name on other players' screens; the search result below has to
    // show the bare name.
    Standin::UserDataOf(player).name = "<size=90>bea</size>";
    pass = Standin::IssuePassNumber(player);
  });
  Start("MainMenu");
  Tap("friendButton");
  SeeScreen("FriendTop");
  Tap("friendAddButton");
  SeeScreen("FriendAdd");
  Tap("friendPassIssueButton");
  SeePopup("FriendPassGeneratePopupParts");
  EXPECT_EQ(TextOf("friendPassValueText").size(), 5u);
  Tap("closeButton");

  Tap("friendPassRegistButton");
  Type("passInputField", "12ab");
  SeeText("passInputField/text", "12");
  Tap("okButton");
  SeeText("errorMessage", "Please enter the 5 digits of the ID");
  // Padded with zeros, because the field wants five digits: a pass of 42 is typed as 00042.
  Type("passInputField", fmt::format("{:05}", pass));
  Tap("okButton");
  SeeScreen("FriendSearchResult");
  SeeText("titleText", "Search by Friend Pass");
  SeeText("friendUserNameValueText", "bea");
  Tap("registConfirmButton");
  Tap("okBtn");
  See("releaseConfirmButton");
  // She is the seventh, as six were followed before; hence 6/30 once she is unfollowed.
  SeeText("relationShipValueText", "7/30");
  OnServer("bea", [&](Player& player) {
    const int ann = player.world.FindOrAdd("ann").account.userId;
    EXPECT_EQ(Standin::RelationOf(player, ann), RelationShipEnum::FOLLOWED);
    Standin::Follow(player, ann);
    // A separate deck for quests, so the check below can tell if the row took its character or
    // power from it instead of the main set.
    const int priest = Standin::GiveJob(player, 3).characterDataId;
    Standin::UseDeckForQuests(player, Standin::AddDeck(player, {.characterDataId = priest}).deckDataId);
  });
  OnServer([&](Player& ann) {
    const auto row = Standin::RelationRecordOf(ann, bea).value();
    const auto profile = Standin::ProfileOf(ann, bea);  // of her main set
    EXPECT_EQ(std::pair(row.characterMstId, row.totalPower),
              std::pair(profile.currentCharacterMstId, profile.totalPower));
  });
  Tap("characterParts");
  SeeScreen("CharacterDetail");
  PressBack();
  Hold("characterParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("FriendSearchResult");
  See("releaseConfirmButton");
  Hold("characterParts");
  Tap("unFollowButton");
  Tap("okBtn");
  Tap("okBtn");
  PressBack();
  SeeScreen("FriendSearchResult");
  SeeText("relationShipValueText", "6/30");
  Tap("registConfirmButton");  // to unfollow again would end what bea has begun
  Tap("okBtn");
  See("releaseConfirmButton");
  PressBack();
  SeeScreen("FriendAdd");
  PressBack();
  SeeScreen("FriendTop");
  Tap("followerListButton");
  SeeWords("bea");
  PressBack();
  Tap("followListButton");
  SeeWords("bea");
  EXPECT_GT(bea, 0);
}

TEST_F(FriendsWalk, AnIdThatIsNoNumberIsNotSent) {
  Start("FriendAdd");
  Tap("friendSearchButton");
  // Each breaks the rule in its own way: eight digits, nine letters, a letter among digits, and a
  // minus that makes nine characters of a number with eight digits.
  for (const char* id : {"12345678", "abcdefghi", "12345x789", "-12345678"}) {
    Type("passInputField", id);
    Tap("okButton");
    SeeText("errorMessage", "Please enter the 9 digits of the ID");
  }
  Type("passInputField", "999999999");
  Tap("okButton");
  SeeText("errorMessage", "No such player was found.");
  PressBack();
  SeeNoPopup();
}

// The list once said that they had been away for two thousand years, and their profile led home.
TEST_F(FriendsWalk, WhoWasMetInAQuestHasAProfileLikeOthers) {
  constexpr int tibb = Standin::supportUserIds + 2;
  OnServer([](Player& ann) {
    ann.One<Standin::Relations>() = {};
    Standin::Follow(ann, tibb);
    // She joins a guild first, so that the missing invitation button at the end is not due to her
    // having none.
    Standin::Admit(ann.world, Standin::GuildsOf(ann.world).front(), ann.account.userId);
  });
  Start("FriendTop");
  Tap("followListButton");
  SeeText("friendUserNameValueText", "Tibb");
  SeeWords("0 min ago");
  SeeWords("5,400");
  Tap("characterParts");
  SeeScreen("ProfileTop");
  SeeText("othersParts/userNameValueText", "Tibb");
  EXPECT_FALSE(CanTap("guildInvitationButton"));  // who would fight in the quests?
}

TEST_F(FriendsWalk, AListIsSortedAndComesBackToItsPlace) {
  FollowFirst(21);
  Start("FriendTop");
  Tap("followListButton");
  SeeText("relationShipValueTextList#0", "21/30");
  EXPECT_EQ(CountRows(rows), 20);
  Tap("sortButton");
  SeePopup("UserSortingPopupParts");
  Tap("upDownSortMenu/buttons#0");
  Tap("statusSortMenu/buttons#0");
  Tap("OkButton");
  SeeText("sortText", "Total Power - ▲");
  Tap("pagerNextArrowButton");
  EXPECT_EQ(CountRows(rows), 1);
  // Rising order puts the greatest power last, and of 21 players in pages of 20 the last one
  // stands alone on the second page.
  const std::string strongest = TextOf("friendUserNameValueText");
  Tap("characterParts");
  SeeScreen("ProfileTop");
  SeeText("othersParts/userNameValueText", strongest);
  PressBack();
  SeeScreen("FriendList");
  SeeText("friendUserNameValueText", strongest);
  Tap("releaseConfirmButton");
  Tap("okBtn");
  SeeText("relationShipValueTextList#0", "20/30");
  EXPECT_EQ(CountRows(rows), 20);
  Tap("statusChangeButton");
  See("statusDetailView");
}

TEST_F(FriendsWalk, APageWhosePlayersHaveGoneGivesWayToTheLastOne) {
  FollowFirst(21);
  Start("FriendTop");
  Tap("followListButton");
  Tap("pagerNextArrowButton");
  Tap("characterParts");
  SeeScreen("ProfileTop");
  // Changes the list behind the client's back while the profile is open: the page to return to was
  // 2 of 2, and 20 players fill just one.
  FollowFirst(20);
  PressBack();
  SeeScreen("FriendList");
  SeeText("pagerCountValueText", "1/1");
  EXPECT_EQ(CountRows(rows), 20);
}

TEST_F(FriendsWalk, EachListHasItsButtons) {
  OnServer([](Player& ann) {
    ann.One<Standin::Relations>() = {};
    // The only blocked player, so releasing this one must bring up the text for an empty list.
    Standin::Block(ann, 9001);
  });
  Start("FriendList", FriendListInitialData{.buttonType = BlockListButton});
  Tap("blockReleaseConfirmButton");
  SeeText("descriptionText", "This player will no longer be blocked.\nIs that all right?");
  Tap("okBtn");
  SeeText("notingTextObj", "You haven't blocked anybody");
}

TEST_F(FriendsWalk, ACallThatFailsLeadsBack) {
  FailEachCall([&] { Start("FriendList", FriendListInitialData{.buttonType = FollowListButton}); },
               "/api/relationship/*");
}

}  // namespace
}  // namespace Play
