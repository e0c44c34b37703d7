/*
 * Plays the profile screen, for the player's own profile and for those of others. Each walk
 * prepares both players on the server, acts through the popups and then checks the labels as well
 * as the server's records, partly as the other player sees them. Crystals and relations are
 * changed only on the server, so a client that is already running can hold older values, which one
 * test uses to have a name refused.
 */
#include "engine/device/Device.h"
#include "engine/ui/Input.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/event_handler/profile/UserTitleSelectInitialData.h"
#include "game/view/profile/ProfileTopParts.h"
#include "standin/card/CharacterBoards.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/player/Relations.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Profile::ProfileTopInitialData;
using Varek::RelationShipEnum;

struct ProfileWalk : PlayFixture {
  static constexpr int stranger = 9020;

  // Changes the total by the difference, so it ends at `count` whatever was there: with 25 held
  // and 10 wanted, 15 are taken away.
  void SetCrystals(int count) {
    OnServer([=](Player& ann) { Standin::ChangeGems(ann, count - Standin::GemsOf(ann).Total(), "Test"); });
  }
  // The relation as the server keeps it, seen from ann's side.
  RelationShipEnum RelationTo(int userId) {
    RelationShipEnum relation{};
    OnServer([&](Player& ann) { relation = Standin::RelationOf(ann, userId); });
    return relation;
  }
};

TEST_F(ProfileWalk, WhatPlayersSayOfThemselvesOutlivesARestart) {
  // Just enough for one new name: the popup announces 0 afterwards, and the second attempt is
  // refused as soon as it opens.
  SetCrystals(10);
  const int bea = AddPlayer("bea");
  EarlierRun([&] {
    Start();
    Tap("statusParts");
    SeeScreen("ProfileTop");
    SeeText("commentValueText", "Nice to meet you!");
    Tap("userNameButton");
    SeePopup("UserNameEditPopupParts");
    SeeText("afterCrystalValueText", "0");
    Tap("okButton");
    SeeText("errorMessage", "The name is still the same.");
    Type("userNameInputField", "");
    Tap("okButton");
    SeeText("errorMessage", "Please enter a name.");
    // Spaces and the emoji are removed and the rest is cut after ten characters, which leaves
    // WrenofLong.
    Type("userNameInputField", "  Wren😀 of Long Rivers");
    Tap("okButton");
    SeeNoPopup();
    SeeText("selfParts/userNameValueText", "WrenofLong");
    Tap("userNameButton");
    SeeText("errorMessage", "You don't have enough Magic Crystals.");
    PressBack();
    SeeNoPopup();
    Tap("userCommentButton");
    // Tags in a comment aren't obeyed: after the restart they still show as typed.
    Type("userCommentInputField", "Sweeping <b>floors</b>");
    Tap("okButton");
    SeeNoPopup();
    Tap("selectFlagButton");
    SeePopup("SelectFlagPopup");
    Tap("flag392");
    Tap("okButton");
    Tap("nightmareButton");
    Shot("nightmare");
    Tap("weaponButton");
    Tap("userSettingButton");
    SeeScreen("UserTitleSelect");
    Tap("viewList/content#1/userTitleSetButton");
    SeePopup("UserTitleSelectConfirmPopup");
    Tap("userSetTitleButton");
    SeeWords("Your title has been set.");
    Tap("okBtn");
    See("viewList/content#1/userTitleResetButton");
    PressBack();
    SeeScreen("ProfileTop");
    SeeText("userTitleNameValueText", "Sweeper");
  });
  // A second run, so name and comment now come from what the server stored.
  Start("ProfileTop");
  SeeText("selfParts/userNameValueText", "WrenofLong");
  SeeText("selfParts/commentValueText", "Sweeping <b>floors</b>");
  Tap("playerIdCopyButton");
  SeeWords("The ID has been copied.");
  OnServer([&](Player& ann) {
    // The copied ID is the playerId, not the userId by which the server finds accounts.
    EXPECT_EQ(Device::Clipboard(), std::to_string(Standin::UserDataOf(ann).playerId));
    // Asks for ann's profile from bea's side, to show that others see the changes too.
    const auto seen = Standin::ProfileOf(*ann.world.Find(bea), ann.account.userId);
    EXPECT_EQ(seen.userName, "WrenofLong");
    EXPECT_EQ(seen.currentUserTitleMstId, 6);
    EXPECT_GT(seen.numericCountryCode, 0);
  });
}

TEST_F(ProfileWalk, TheFlagOfNoCountryIsAChoiceTooAndARefusedOneIsNotShown) {
  Start("ProfileTop");
  server.faults.Add({.path = "*/set_numeric_country_code", .errorCode = 10'001});
  Tap("selectFlagButton");
  Tap("flag392");
  Tap("okButton");
  Tap("okBtn");
  // The choice was refused, so the profile may not show it.
  EXPECT_NE(SceneObject::FindFirst<ProfileTopParts>()->CountryCode(), 392);
  Tap("selectFlagButton");
  // Zero is a choice of its own and has to be sent like the others, not taken for no selection.
  Tap("flag0");
  Tap("okButton");
  SeeNoPopup();
  OnServer([](Player& ann) { EXPECT_EQ(Standin::ProfileOf(ann, ann.account.userId).numericCountryCode, 0); });
}

TEST_F(ProfileWalk, OthersAreFollowedAndBlocked) {
  const int bea = AddPlayer("bea");
  constexpr int lessSpInQuests = 1110;  // on the board of her character
  OnServer("bea", [&](Player& player) {
    // The tag has to be gone from the messages, which say only bea.
    Standin::UserDataOf(player).name = "<size=90>bea</size>";
    // bea follows first, so ann starts out as FOLLOWED, and following back makes them friends.
    Standin::Follow(player, player.world.FindOrAdd("ann").account.userId);
    player.All<Standin::OpenedNode>().push_back({lessSpInQuests});
  });
  Start("ProfileTop", ProfileTopInitialData{bea});
  SeeNo("selfParts");
  Tap("othersParts/nextCursor");  // to what the board saves
  SeeText("questSp/valueText", "Lv.1");
  Tap("followButton");
  // Cancelling may not send anything, so the relation stays as it was.
  Tap("cancelBtn");
  EXPECT_EQ(RelationTo(bea), RelationShipEnum::FOLLOWED);
  Tap("followButton");
  Tap("okBtn");
  SeeWords("You now follow bea.");
  Tap("okBtn");
  EXPECT_EQ(RelationTo(bea), RelationShipEnum::FRIEND);
  Tap("unFollowButton");
  Tap("okBtn");
  Tap("okBtn");
  Tap("followButton");
  Tap("okBtn");
  Tap("okBtn");
  See("unFollowButton");
  Tap("blockButton");
  Tap("okBtn");
  SeeWords("The player has been blocked.");
  PressBack();
  SeeNoPopup();
  // Blocking also ends the following, so the button offers to follow again, and the chat is closed
  // until the block is lifted.
  See("followButton");
  EXPECT_FALSE(CanTap("chatButton"));
  Tap("unBlockButton");
  Tap("okBtn");
  SeeWords("bea is no longer blocked.");
  Tap("okBtn");
  EXPECT_TRUE(CanTap("chatButton"));
}

TEST_F(ProfileWalk, ACommentOfManyLinesStaysInItsBox) {
  OnServer([](Player& ann) { Standin::UserDataOf(ann).comment = "1\n2\n3\n4\n5\n6\n7\n8\n9\n10"; });
  Start("ProfileTop");
  // Checks the lines as laid out, not the text: their number and that their height fits into the
  // box.
  const auto seeInBox = [&](int lines) {
    const TextLayout& layout = ObjectAt("selfParts/commentValueText")->GetComponent<Text>()->GetLayout();
    EXPECT_EQ(layout.LineCount(), lines);
    EXPECT_LE(layout.Bounds().height, layout.Box().y);
  };
  seeInBox(4);
  Tap("userCommentButton");
  // Of the five line breaks the first three are kept and the last two become spaces, which makes
  // four lines.
  Type("userCommentInputField", "I sweep\nand sing\nand\nsweep\nand\nsing");
  Tap("okButton");
  SeeNoPopup();
  SeeText("selfParts/commentValueText", "I sweep\nand sing\nand\nsweep and sing");
  seeInBox(4);
  Tap("userCommentButton");
  Tap("userCommentInputField");
  // Enter at the start adds a break in front. Only three may stand, so the former third, before
  // "sweep", becomes a space.
  Input::Handle(EditKeyEvent{EditKey::Home});
  Input::Handle(EditKeyEvent{EditKey::Enter});
  Input::Handle(TextEvent{"And "});
  SeeText("userCommentInputField", "\nAnd I sweep\nand sing\nand sweep and sing");
}

TEST_F(ProfileWalk, ABlockedPlayerCantWriteAndAMastersGuildIsVisited) {
  const int bea = AddPlayer("bea");
  // The block comes from the other side, yet it closes the chat for ann as well.
  OnServer("bea", [](Player& player) { Standin::Block(player, player.world.FindOrAdd("ann").account.userId); });
  Start("ProfileTop", ProfileTopInitialData{bea});
  EXPECT_FALSE(CanTap("chatButton"));
  EXPECT_FALSE(CanTap("othersParts/guildButton"));
}

TEST_F(ProfileWalk, AnInvitationThatFailsCanBeTriedAgain) {
  const int bea = AddPlayer("bea");
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Finches"); });
  Start("ProfileTop", ProfileTopInitialData{bea});
  // Meets only the first invitation. The second goes through, so the failure may not leave the
  // button or the popup stuck.
  server.faults.Add({.path = "/api/guild/guild_invitation_request", .errorCode = 10'001});
  Tap("guildInvitationButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("ProfileTop");
  Tap("guildInvitationButton");
  Tap("okBtn");
  SeeWords("Your invitation has been sent.");
}

TEST_F(ProfileWalk, ARefusedNameCanBeTriedAgain) {
  SetCrystals(10);
  Start("ProfileTop");
  const std::string name = TextOf("selfParts/userNameValueText");
  Tap("userNameButton");
  // The crystals vanish on the server while the popup is open. The client still counts ten and
  // sends the name, so the refusal comes from the server.
  SetCrystals(0);
  Type("userNameInputField", "Wren");
  Tap("okButton");
  See("errorMessage");
  SeeText("selfParts/userNameValueText", name);
  SetCrystals(10);
  // The popup stayed open with the typed name, so OK is enough to try again.
  Tap("okButton");
  SeeNoPopup();
  SeeText("selfParts/userNameValueText", "Wren");
}

TEST_F(ProfileWalk, ACallThatFailsLeadsOn) {
  FailEachCall(
      [&] {
        Start("ProfileTop");
        Tap("userSettingButton");
        SeeScreen("UserTitleSelect");
      },
      "/api/profile/*");
}

TEST_F(ProfileWalk, TheTitlesOfOthersLeadToTheProfile) {
  // Titles can be chosen only for oneself, so another player's id leads on to the profile.
  Start("UserTitleSelect", Controller::Profile::UserTitleSelectInitialData{stranger});
  SeeScreen("ProfileTop");
}

}  // namespace
}  // namespace Play
