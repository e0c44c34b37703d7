/*
 * Plays what the leaders of a guild do: inviting, answering requests, giving roles, removing
 * members, changing settings and dissolving the guild. Ann is put into a guild on the server
 * first, either with a role in OpenDoor or as the founder of her own, and the screens are then
 * tapped through. Several tests change the server's records while a screen is open, as another
 * leader would, and check that the next tap copes with it. Where a result has to be really stored,
 * it is read from the server or from a new run of the game. The last part checks the choice of a
 * member's button without screens.
 */
#include "common/data/Rdb.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/guild/member/GuildMemberListParts.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// What a guild's leaders do, and what others see of it.
struct GuildLeadWalk : PlayFixture {
  // The first is the id of a guild, the others are ids of players.
  static constexpr int openDoor = 2, pia = 9016, quill = 9017, rhea = 9018, sten = 9019;

  // Has to be called before the start of the game, so that the first screen already knows her
  // role.
  void Join(GuildRole role) {
    OnServer([=](Player& ann) {
      Standin::Admit(ann.world, Standin::RequireGuild(ann.world, openDoor), ann.account.userId, role);
    });
  }
  // Ann's own guild, with samples from others.
  void Found(std::initializer_list<int> members = {}) {
    OnServer([&](Player& ann) {
      Standin::FoundGuild(ann, "Finches");
      for (const int userId : members) {
        // A player is in one guild at a time, so they leave the old one before they are admitted
        // here. Each of them has to be in a guild beforehand, since the result of GuildOf is used
        // without a check.
        Standin::Dismiss(ann.world, *Standin::GuildOf(ann.world, userId), userId);
        Standin::Admit(ann.world, *Standin::GuildOf(ann), userId);
      }
    });
  }
  // Gives the role that the server knows, or -1 for a player without a guild, which is how a test
  // sees that somebody has been removed.
  int RoleOf(int userId) {
    int role = -1;
    server.Run([&](World& world) {
      const auto guild = Standin::GuildOf(world, userId);
      role = guild ? guild->RoleOf(userId) : -1;
    });
    return role;
  }
  // The first OK answers the question and the second closes the notice of the result.
  void Confirm() {
    Tap("okBtn");
    Tap("okBtn");
  }
  // Needs the guild's configuration screen. Roles count from 1 and rows from 0, so role 2 is in
  // row 1. The master's row has a button of its own, as that role is handed over and not just
  // given.
  void OpenRole(int role) {
    Tap("guildConfigurationMenuParts/buttons2");
    Tap("guildRoleViewList#" + std::to_string(role - 1) + "/" +
        (role == guildMasterRole ? "guildMasterMigrationButton" : "guildRoleSetButton"));
  }
};

TEST_F(GuildLeadWalk, APlayerIsInvitedLeadsAndIsMadeMaster) {
  const int bob = AddPlayer("bob");
  Found({rhea});
  std::string id;
  // Players are searched by their player id, which isn't the user id that AddPlayer returns.
  OnServer([&](Player& ann) { id = std::to_string(Standin::FindUser(ann.world, bob)->playerId); });
  EarlierRun([&] {
    Start("GuildTop");
    Tap("joinInformatonButton");
    SeeScreen("JoinInformation");
    See("joinRequestListParts/nothingText");
    Tap("joinMenuParts/buttons1");
    Type("playerIdSearchInputField", id);
    Tap("playerIdSearchButton");
    EXPECT_EQ(CountRows("invitationMemberListParts/viewList"), 1);
    Shot("invite");
    Tap("invitationMemberListParts/viewList#0/invitationButton");
    Confirm();
    // The invitation has to be listed as sent, and not merely confirmed by the popup.
    Tap("joinMenuParts/buttons2");
    EXPECT_EQ(CountRows("invitationInListParts/viewList"), 1);
  });
  EarlierRunOf("bob", [&] {
    Start();
    Tap("invitationRequestButton");
    SeeScreen("InvitationRequest");
    SeeText("guildNameValueText", "Finches");
    Tap("invitationApprovalButton");
    Confirm();
    SeeScreen("GuildTop");
    SeeText("guildNameValueText", "Finches");
  });
  EarlierRun([&] {
    Start("GuildTop");
    Tap("guildConfigurationButton");
    OpenRole(guildSubMasterRole);
    Shot("members of a role");
    Tap("guildRoleMemberViewList#2/guildRoleSetButton");  // bob is the weakest
    Confirm();
  });
  // The rest depends on this role, as bob couldn't remove anybody without it. So the test stops
  // here if it is missing.
  ASSERT_EQ(RoleOf(bob), guildSubMasterRole);
  EarlierRunOf("bob", [&] {
    Start("GuildTop");
    Data::Mst::CharacterAbilitySpecialEffectMstRecord boost;  // no download brings these
    boost.characterMstId = 1;
    // Ends a day from now, so that the effect is in force while the list is shown.
    boost.endTime = DateTime::UtcNow() + TimeSpan::FromDays(1);
    // Goes into the local database of the running game, so it has to be there before the member
    // list opens.
    Rdb::Instance().RegistrationDataAtLocalDB(boost);
    Tap("guildMemberListButton");
    SeeScreen("GuildMemberList");
    SeeNo("guildMemberViewList#0/gvgSpecialEffectImage");
    See("guildMemberViewList#0/jobImage");
    const auto face = ObjectAt("guildMemberViewList#0/jobParts")->GetComponent<JobParts>();
    // Sets the image that is shown already. The check follows directly, with no step between in
    // which a picture could be loaded again.
    face->SetImage(CharacterModelRepository::GetByCharacterMstId(face->CharacterMstId()));
    EXPECT_TRUE(IsShown("guildMemberViewList#0/jobImage"));  // without a gap
    Tap("guildMemberViewList#0/guildRemoveButton");
    SeePopup("GuildMemberRemovePopupParts");
    // This choice removes the member at once. The other button, used in a test below, schedules
    // the removal.
    Tap("removeButtons/buttons0");
    Tap("popupParts/okButton");
    Tap("okBtn");
    // Ann and bob are left. The rows have moved up, so row 0 now belongs to somebody else, and the
    // mark must follow the member and not the row.
    EXPECT_EQ(CountRows("guildMemberViewList"), 2);
    See("guildMemberViewList#0/gvgSpecialEffectImage");  // another member's now
  });
  EXPECT_EQ(RoleOf(rhea), -1);
  Start("GuildTop");
  Tap("guildConfigurationButton");
  OpenRole(guildMasterRole);
  // With rhea gone there are two members, and bob is in the second row.
  Tap("guildRoleMemberViewList#1/guildRoleSetButton");
  Confirm();
  EXPECT_EQ(RoleOf(bob), guildMasterRole);
  // Ann has given the role away on this very screen, so the buttons that need it have to go
  // without a restart.
  SeeNo("guildRoleMemberViewList#1/guildRoleSetButton");
  Tap("guildConfigurationMenuParts/buttons0");
  SeeNo("basicConfigurationButton");
  SeeNo("guildFlagSelectButton");
}

TEST_F(GuildLeadWalk, SettingsHoldAfterARestart) {
  Found();
  EarlierRun([&] {
    Start("GuildTop");
    Tap("guildConfigurationButton");
    SeeScreen("GuildConfiguration");
    Tap("guildFlagSelectButton");
    Tap("flag901");
    Tap("okButton");
    Tap("basicConfigurationButton");
    SeePopup("BasicConfigurationPopupParts");
    Shot("basics");
    Type("popupParts/guildNameInputField", "Nut Hatch");
    // The number of the cell is the number of the bit: cell 8 has to set 1 << 8 in the stored
    // hours.
    Tap("timeGridLayout#8");
    Tap("recordingButtons/buttons0");
    Tap("changeButton");
    Tap("okBtn");
    SeeText("guildNameValueText", "NutHatch");
    Tap("guildConfigurationMenuParts/buttons1");
    Tap("guildLanguageSelectButton");
    // The list counts from 0 and the stored code from 1, so button 2 is stored as 3.
    Tap("selectLanguageContainer/buttons#2");
    Tap("okButton");
    Tap("subScriptionConfigurationButton");
    Shot("recruiting");
    Tap("subScriptionMemberButtons/buttons0");
    Tap("invitationActionTypeToggleList/buttons1");
    // The outer spaces and the tags have to go while the words stay, so that "Come in!" is shown.
    Type("popupParts/guildCommentInputField", "  Come <b>in</b>!  ");
    Tap("changeButton");
    Tap("okBtn");
    SeeText("guildSubScriptionCommentValueText", "Come in!");
    Tap("guildConfigurationMenuParts/buttons3");
    Tap("gvgPushCallConfigurationButton");
    // An empty call is allowed here, and the page then shows a standard sentence in its place.
    Type("popupParts/guildCommentInputField", "");
    Tap("changeButton");
    Tap("okBtn");
    SeeText("gvgPushCallCommentValueText", "It's time for our battle!");
  });
  // Reads the stored record, since a screen could show the new settings without their having been
  // saved.
  OnServer([](Player& ann) {
    const auto& guild = Standin::GuildOf(ann)->data;
    EXPECT_EQ(guild.guildCountryCode, 901);
    EXPECT_TRUE(guild.gvgTimeType & 1 << 8);
    EXPECT_TRUE(guild.isRecording);
    EXPECT_EQ(guild.guildLanguageUserCode, 3);
    EXPECT_TRUE(guild.isRecruit);
  });
  Start("GuildTop");
  SeeText("guildNameValueText", "NutHatch");
}

TEST_F(GuildLeadWalk, WhatAnotherLeaderHasChangedMeanwhileStays) {
  Found();
  Start("GuildTop");
  Tap("tacticsDescriptionButton");
  SeeScreen("TacticsDescription");
  // Changed after the page was loaded. The entry popup has to fetch the present text, or her
  // posting would overwrite what the other leader wrote.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->data.tacticsDescription = "Front first."; });
  Tap("entryButton");
  EXPECT_TRUE(TextOf("postingCommentInputField").ends_with("Front first."));
  PressBack();
  PressBack();
  Tap("guildConfigurationButton");
  SeeScreen("GuildConfiguration");
  // Gives the flag's picture time to arrive. Otherwise its late arrival could be taken for the
  // change that is waited for below.
  Pass(1);
  const auto flag = [this] { return ObjectAt("guildFlagImage")->GetComponent<Image>()->Sprite(); };
  const auto former = flag();
  OnServer([](Player& ann) {
    auto& guild = Standin::GuildOf(ann)->data;
    guild.guildName = "Owls";
    guild.guildCountryCode = 901;
  });
  // Opening the popup brings the guild's present data, which the new flag behind it shows.
  Tap("basicConfigurationButton");
  WaitUntil("the new flag", [&] { return flag() != former; });
  Type("popupParts/guildCommentInputField", "Hello");
  Tap("changeButton");
  Tap("okBtn");
  OnServer([](Player& ann) {
    const auto& guild = Standin::GuildOf(ann)->data;
    // She typed just the comment, but the popup holds the name too. It must have held the new one,
    // or this would be Finches again.
    EXPECT_EQ(guild.guildName, "Owls");
    EXPECT_EQ(guild.guildDescription, "Hello");
  });
}

TEST_F(GuildLeadWalk, WhatCannotBePublishedStaysInThePopup) {
  Found();
  // The data handed over name guild 1, yet the page has to open and let her change the settings.
  Start("GuildConfiguration", GuildInitialData{GuildModelFactory::Create(GuildDataRecord{.guildDataId = 1})});
  SeeScreen("GuildConfiguration");
  Tap("basicConfigurationButton");
  // An empty name is caught by the form itself, with a message beside the field.
  Type("popupParts/guildNameInputField", "");
  Tap("changeButton");
  See("guildNameErrorMessageText");
  // A forbidden word is answered with a notice that names the field. After it the popup has to be
  // open still, so that she can correct the name.
  Type("popupParts/guildNameInputField", "ng word");
  Tap("changeButton");
  SeeWords("[Guild name]");
  Tap("okBtn");
  SeePopup("BasicConfigurationPopupParts");
}

TEST_F(GuildLeadWalk, RequestsAreAnsweredAndPlayersAreSearchedByConditions) {
  Join(guildSubMasterRole);
  // Three players who ask. One is turned down in each of the two runs, so the lists count down
  // from 3 to 2 and then to 1.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->applicants = {9020, 9021, 9022}; });
  EarlierRun([&] {
    Start("GuildTop");
    Tap("joinInformatonButton");
    Shot("requests");
    Tap("joinRequestListParts/viewList#0/joinRequestDenyButton");
    Confirm();
    EXPECT_EQ(CountRows("joinRequestListParts/viewList"), 2);
    Tap("joinMenuParts/buttons1");
    Tap("conditionsButton");
    SeePopup("UserConditionsSearchPopupParts");
    Tap("actionTypeButtons/buttons0");
    Tap("actionTypeButtons/buttons2");
    Tap("totalPowerButtons/buttons1");
    Tap("timeGridLayout#7");
    Shot("conditions");
    Tap("popupParts/searchButton");
    // All the choices have to go out together in one search, and not one search for each tap.
    const auto wish = server.requests.All("/api/guild/guild_invitation_search");
    EXPECT_EQ(wish.size(), 1);
    // Kept for comparison: looking at a player's profile and coming back must not lose the list
    // that was found.
    const int found = CountRows("invitationMemberListParts/viewList");
    Tap("invitationMemberListParts/viewList#0");
    SeeScreen("ProfileTop");
    PressBack();
    SeeScreen("JoinInformation");
    EXPECT_EQ(CountRows("invitationMemberListParts/viewList"), found);
  });
  Start();
  Tap("invitationRequestButton");
  SeeScreen("InvitationRequest");
  Tap("joinRequestListParts/viewList#0/joinRequestDenyButton");
  Confirm();
  // The row goes some time after the notice is closed, so the count has to be waited for.
  WaitUntil("one request is left", [&] { return CountRows("joinRequestListParts/viewList") == 1; });
  Tap("joinMenuParts/buttons1");
  See("invitationRequestGuildListParts");
  Shot("both");
  const auto setRole = [this](int role) {
    OnServer([role](Player& ann) { Standin::GuildOf(ann)->FindMember(ann.account.userId)->guildRoleMstId = role; });
  };
  setRole(guildMemberRole);  // the master takes it back
  // Loading the guild's page is what tells the game about the lost role. The page beneath then has
  // to come back without the leaders' menu.
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
  PressBack();
  SeeScreen("InvitationRequest");
  SeeNo("joinMenuParts");
  setRole(guildSubMasterRole);  // and gives it again, which home tells
  Tap("backButton");
  SeeScreen("Mypage");
  Tap("invitationRequestButton");
  SeeScreen("InvitationRequest");
  See("joinMenuParts");
}

TEST_F(GuildLeadWalk, ARequestThatAnotherLeaderHasAnsweredGoes) {
  Join(guildSubMasterRole);
  OnServer([](Player& ann) { Standin::GuildOf(ann)->applicants = {9020, 9021}; });
  Start("GuildTop");
  Tap("joinInformatonButton");
  SeeScreen("JoinInformation");
  // The list on the screen still has both rows. Turning down the request that is gone has to end
  // with the one that is left, and not with a screen that is stuck.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->applicants = {9021}; });
  Tap("joinRequestListParts/viewList#0/joinRequestDenyButton");
  Confirm();
  WaitUntil("one request is left", [&] { return CountRows("joinRequestListParts/viewList") == 1; });
  PressBack();
  SeeScreen("GuildTop");
}

TEST_F(GuildLeadWalk, AMemberIsMarkedAndStaysAfterAll) {
  Join(guildSubMasterRole);
  Start("GuildTop");
  Tap("guildMemberListButton");
  Shot("members");
  // Ends with a slash, so that the name of a button in this row can be added to it.
  const std::string row = "guildMemberViewList#4/";
  // Looks the list up at each call, because the screen is built anew on the way back from the
  // profile.
  const auto list = [this] { return ObjectAt("guildMemberViewList")->GetComponent<ScrollView>(); };
  // A place between the ends, so that a list that merely began again at the top or bottom would be
  // noticed.
  list()->SetNormalizedPosition({0, 0.4f});
  Tap(row + "jobParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("GuildMemberList");
  EXPECT_NEAR(list()->NormalizedPosition().y, 0.4, 0.01);
  Tap(row + "guildRemoveButton");
  Tap("popupParts/okButton");  // without a choice
  SeeNoPopup();
  Tap(row + "guildRemoveButton");
  // Schedules the removal. The member stays in the list and gets the button for reserved ones.
  Tap("removeButtons/buttons1");
  Shot("remove");
  Tap("popupParts/okButton");
  See(row + "guildReservedRemoveButton");
  Tap(row + "guildReservedRemoveButton");
  SeeWords("is already scheduled for removal");
  // For a member who is already scheduled the same button takes it back, and the ordinary one
  // returns.
  Tap("removeButtons/buttons1");
  Tap("popupParts/okButton");
  See(row + "guildRemoveButton");

  // The master has taken the role back meanwhile.
  OnServer(
      [](Player& ann) { Standin::GuildOf(ann)->FindMember(ann.account.userId)->guildRoleMstId = guildMemberRole; });
  // The list still offers this, as it doesn't know of the lost role. The server refuses, and the
  // way leads to the guild's page, where the leaders' button is missing.
  Tap(row + "guildRemoveButton");
  Tap("removeButtons/buttons0");
  Tap("popupParts/okButton");
  SeeWords("role");
  Tap("okBtn");
  SeeScreen("GuildTop");
  SeeNo("joinInformatonButton");
}

TEST_F(GuildLeadWalk, TheHomeScreenShowsMembersAndInvitesPlayers) {
  Found({rhea, sten});
  Start();
  Tap("myGuildRankingButton");
  SeePopup("GuildMemberListPopUpParts");
  Shot("members");
  Tap("guildMemberViewList#0/guildRemoveButton");
  Tap("removeButtons/buttons0");
  Tap("popupParts/okButton");
  Tap("okBtn");
  SeePopup("GuildMemberListPopUpParts");
  // Ann and the two others were three. The popup has to stay open after the removal and show the
  // shorter list.
  EXPECT_EQ(CountRows("guildMemberViewList"), 2);
  Tap("simpleInvitationButton");
  SeePopup("InvitationSimpleMemberListPopUpParts");
  Shot("players");
  const int players = CountRows("invitationSimpleMemberList/viewList");
  // Refuses one invitation, which is the first of the loop below.
  server.faults.Add({.path = "/api/guild/guild_invitation_request", .errorCode = 10'001});
  // After the refused invitation the player has to stay in the list, and after the one that
  // succeeds they have to go.
  for (const int left : {players, players - 1}) {
    Tap("invitationSimpleMemberList/viewList#0/invitationButton");
    Confirm();
    SeePopup("InvitationSimpleMemberListPopUpParts");
    EXPECT_EQ(CountRows("invitationSimpleMemberList/viewList"), left);
  }
}

TEST_F(GuildLeadWalk, TheLastMemberDissolvesTheGuild) {
  Found();
  Start();
  Tap("headerGuildButton");
  Tap("guildMemberListButton");
  // A master who is alone can't leave but may dissolve the guild, so one button takes the place of
  // the other.
  SeeNo("guildLeaveButton");
  Tap("guildDissolutionButton");
  Confirm();
  SeeScreen("NotAffiliationGuild");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(GuildLeadWalk, ErrorsLeadOn) {
  Join(guildSubMasterRole);
  // Just one player asks, so the button to turn the request down can be tapped without naming a
  // row.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->applicants = {9020}; });
  FailEachCall(
      [&] {
        Start("GuildTop");
        Tap("guildMemberListButton");
        Tap("guildMemberViewList#4/guildRemoveButton");
        Tap("removeButtons/buttons1");
        Tap("popupParts/okButton");
        See("guildReservedRemoveButton");
        PressBack();
        Tap("joinInformatonButton");
        Tap("joinRequestDenyButton");
        Confirm();
        Tap("joinMenuParts/buttons1");
        Tap("invitationMemberListParts/viewList#0/invitationButton");
        Confirm();
        PressBack();
        // The settings come last and are saved unchanged, which is enough to make the call that
        // may fail.
        Tap("guildConfigurationButton");
        Tap("basicConfigurationButton");
        Tap("changeButton");
        Tap("okBtn");
      },
      "/api/guild/*");
}

// --- Without a server

struct MemberButtons : testing::Test {
  using Row = GuildMemberList;
  // Builds a member from a role alone. The rest keeps its default values, and isOwn says whether
  // it is the viewer.
  static Ptr<GuildUserModel> Member(int role, bool isOwn) {
    GuildMemberInfo info;
    info.guildUserData.guildRoleMstId = role;
    return MakePtr<GuildUserModel>(GuildUserDataModel(info, isOwn));
  }
};

TEST_F(MemberButtons, FollowTheViewersRole) {
  using enum GuildMemberList::ButtonType;
  struct Case {
    int viewer, member;
    bool isSelf;
    int members;
    GuildMemberList::ButtonType expected;
  };
  // A master alone may dissolve the guild, but with a second member may just leave. A submaster
  // may remove another submaster but not the master, and a ship builder can do no more than leave.
  for (const auto& [viewer, member, isSelf, members, expected] :
       std::initializer_list<Case>{{guildMasterRole, guildMasterRole, true, 1, Dissolution},
                                   {guildMasterRole, guildMasterRole, true, 2, Leave},
                                   {guildMasterRole, guildSubMasterRole, false, 2, Remove},
                                   {guildSubMasterRole, guildMasterRole, false, 3, None},
                                   {guildSubMasterRole, guildSubMasterRole, false, 3, Remove},
                                   {guildShipBuilderRole, guildShipBuilderRole, true, 3, Leave},
                                   {guildShipBuilderRole, guildMemberRole, false, 3, None}}) {
    // For the viewer's own row both fields hold the same object, so the member's role in the table
    // isn't used there.
    const auto self = Member(viewer, true);
    Row::Entry entry{.ownGuildUserModel = self,
                     .guildUserModel = isSelf ? self : Member(member, false),
                     .guildMemberNum = members,
                     .isOwnGuild = true};
    // On failure the three numbers are printed one after the other, which tells which row of the
    // table it was.
    EXPECT_EQ(Row::GetMemberButtonType(entry), expected) << viewer << member << members;
    // A list that hides its buttons comes before all roles: each case of the table has to give
    // None now.
    entry.viewType = Row::ViewType::HiddenButton;
    EXPECT_EQ(Row::GetMemberButtonType(entry), None);
  }
}

}  // namespace Play
