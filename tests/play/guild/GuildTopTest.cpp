/*
 * Walks a player through the guild pages by taps and back presses, and checks both the screen and
 * what the server has kept. OnServer mostly prepares the server's side before Start, so that the
 * first page already shows it; a change made later is one the device has not heard of yet. Pages
 * are reached by tapping or straight through OnTransitionSceneStart, with initial data that names
 * the guild. EarlierRun plays a session whose traces the next Start then meets.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild/GuildInitialData.h"
#include "game/event_handler/guild/GuildTopInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/guild/GuildShipObjectShowParts.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct GuildTopWalk : PlayFixture {
  // Ids in the server's sample world; the tests expect 2 to be named OpenDoor and 5 AshSweeps.
  static constexpr int openDoor = 2, larks = 3, ashSweeps = 5;

  // Ann belongs to a guild that sample players lead.
  void Join(GuildRole role = guildMemberRole) {
    OnServer([=](Player& ann) {
      Standin::Admit(ann.world, Standin::RequireGuild(ann.world, openDoor), ann.account.userId, role);
    });
  }
  static BaseInitialData Page(int guild) {
    return Controller::Guild::GuildTopInitialData{guild, GuildSearchRouteType::Name};
  }
  // Takes the model that is the player's own at the moment of the call, so it is called after
  // Start, once the client has one.
  static BaseInitialData OwnGuild() { return GuildInitialData{GuildModelRepository::GetOwn()}; }
  // Read from the server's record and not from the page, so a title that merely looks put on is
  // noticed. The result is 0 when no title is worn.
  int TitleOfGuild() {
    int title = 0;
    OnServer([&](Player& ann) { title = Standin::GuildOf(ann)->data.currentGuildTitleMstId; });
    return title;
  }
};

TEST_F(GuildTopWalk, ThePageIsInTheHeaderAndItsShipComesCloser) {
  Join();
  Start();
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
  SeeText("guildNameValueText", "OpenDoor");
  SeeText("gvgTimeTypeValueText", "19:00~19:20");  // the first of two
  SeeText("gvgIsPublishedValueText", "Yes");
  See("tacticsDescriptionButton");
  SeeNo("joinInformatonButton");
  See("guildTopBannerPrefab");
  Tap("guildMemberListButton");
  PressBack();
  SeeScreen("GuildTop");
  Pass(1);
  const auto ship = ObjectAt("shipObject")->GetComponent<GuildShipObjectShowParts>();
  Tap("shipButton");
  Pass(1);
  EXPECT_TRUE(ship->ShipShowFlag());
  SeeNo("tacticsDescriptionButton");
  Shot("ship");
  // Back takes two steps here: the first press ends the close view of the ship and stays on
  // GuildTop, the second leaves for Mypage.
  PressBack();
  SeeScreen("GuildTop");
  See("tacticsDescriptionButton");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GuildTopWalk, WhereGuildsHaveNoShipsOneStepBackLeavesThePage) {
  Join();
  // FlagOf yields a pointer to member, and .* picks that flag in the player's record. With it
  // cleared, the opening movie comes before the page can be used.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).*FlagOf(MiniTutorialType::GvgTutorial) = false; });
  Start();
  ContentsBlocker::Instance().Initialize("{}");
  Tap("headerGuildButton");
  SeeScreen("GuildTopOld");
  Tap("okBtn");  // begins the opening movie
  // The movie comes in two halves under the same scene name, so it takes two skips to return to
  // the page.
  for (int half = 0; half < 2; half++) {
    SeeScreen("TutorialMovie");
    Tap("skipButton");
  }
  SeeScreen("GuildTopOld");
  SeeText("guildNameValueText", "OpenDoor");
  Tap("guildMemberListButton");
  SeeScreen("GuildMemberList");
  PressBack();
  SeeScreen("GuildTopOld");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GuildTopWalk, WishesAreKept) {
  Join();
  EarlierRun([&] {
    Start("GuildTop");
    Tap("personalSettingsButton");
    SeePopup("UserConfigurationPopupParts");
    // This tap takes away the choice that was on, hence the error, and the popup stays open when
    // the settings are sent. With buttons2 chosen afterwards the server keeps 0b100: bit 2 is set
    // and bit 0 is not.
    Tap("invitationActionTypeToggleList/buttons0");
    See("invitationActionTypes/errorMessageText");
    Tap("setUserConfigButton");
    SeePopup("UserConfigurationPopupParts");
    Tap("invitationActionTypeToggleList/buttons2");
    SeeNo("invitationActionTypes/errorMessageText");
    Tap("rearguardButtons/buttons0");
    // Counted from 0, so #10 is kept as slot type 11.
    Tap("timeGridLayout#10");
    Tap("guildLanguageSelectButton");
    Tap("selectLanguageContainer/buttons#3");
    Tap("okButton");
    SeeText("guildLanguageText", "Deutsch");
    Tap("setUserConfigButton");
    SeeWords("You are now open to invitations.");
    Tap("okBtn");
  });
  OnServer([](Player& ann) {
    const auto& wishes = Standin::GuildSettingsOf(ann);
    EXPECT_EQ(wishes.invitationActionType, 0b100);
    EXPECT_EQ(wishes.invitationGvgTimeType, 11);
    EXPECT_EQ(wishes.guildLanguageUserCode, static_cast<int>(LanguageUserCode::GERMAN));
  });
  // A new run, so the language shown comes from what was kept and not from the state of the
  // earlier popup.
  Start("GuildTop");
  Tap("personalSettingsButton");
  SeeText("guildLanguageText", "Deutsch");
  Tap("invitationButtons/buttons1");
  See("grayedOutImage");
  Tap("setUserConfigButton");
  SeeWords("Your settings have been saved.");
}

TEST_F(GuildTopWalk, AnotherGuildIsAskedAndLeftInPeace) {
  Start("GuildTop", Page(ashSweeps));
  SeeText("guildNameValueText", "AshSweeps");
  SeeNo("tacticsDescriptionButton");
  Tap("joinRequestButtonParts");
  SeeWords("Ask");
  Tap("okBtn");
  SeeWords("Your request has been sent.");
  Tap("okBtn");
  Tap("joinRequestCancelButtonParts");
  Tap("okBtn");
  SeeWords("Your request has been withdrawn.");
  Tap("okBtn");
  See("joinRequestButtonParts");
}

TEST_F(GuildTopWalk, WhoHasJustJoinedIsToldWhatAGuildIsAndSeesTheMovie) {
  Join();
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t13 = Standin::MiniTutorialsOf(ann).t17 = false; });
  EarlierRun([&] {
    Start("GuildTop");
    // Back is pressed until the answer button is there, so the test does not depend on how many
    // steps the popup takes to reach it.
    SeePopup("MiniTutorialPopupParts");
    SeeNo("gvgMovieListButton");
    while (!IsShown("AButton")) PressBack();
    Shot("answers");
    Tap("AButton");
    SeeScreen("TutorialMovie");  // and there the player quits
  });
  // The unfinished movie is taken up again after one notice, without the popup asking a second
  // time.
  Start("GuildTop");
  SeeWords("did not end properly");
  Tap("okBtn");
  SeeScreen("TutorialMovie");
  Tap("skipButton");
  Tap("skipButton");
  SeeScreen("GuildTop");
  SeeNoPopup();
  See("gvgMovieListButton");
}

// They were asked again at each visit.
TEST_F(GuildTopWalk, WhoPutsTheMovieOffIsAskedAgainOnlyOnceABattleIsWanted) {
  const auto putOff = [&] {
    SeePopup("MiniTutorialPopupParts");
    while (!IsShown("BButton")) PressBack();
    Tap("BButton");
  };
  Join();
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t13 = Standin::MiniTutorialsOf(ann).t17 = false; });
  Start("GuildTop");
  putOff();
  Tap("footerButtonViewList#0");
  SeeScreen("Mypage");
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
  Pass(1);
  SeeNoPopup();
  // isTutorialWanted brings the question back although it was put off; the plain visit just before
  // did not.
  BaseController::Instance()->OnTransitionSceneStart("GuildTop",
                                                     Controller::Guild::GuildTopInitialData{.isTutorialWanted = true});
  putOff();
  Tap("tacticsDescriptionButton");
  SeeScreen("TacticsDescription");
  PressBack();
  SeeScreen("GuildTop");
  Pass(1);
  SeeNoPopup();
}

TEST_F(GuildTopWalk, LeadersWriteTacticsThatAllRead) {
  Join(guildSubMasterRole);
  Start("GuildTop");
  Tap("tacticsDescriptionButton");
  SeeScreen("TacticsDescription");
  SeeWords("our ship is safe");
  // Emptied without telling the device: to show a count of 0, the page has to fetch the text anew
  // when it is opened again.
  OnServer([](Player& ann) { Standin::GuildOf(ann)->data.tacticsDescription.clear(); });
  PressBack();
  SeeScreen("GuildTop");
  Tap("tacticsDescriptionButton");
  SeeScreen("TacticsDescription");
  SeeText("tacticsDescriptionCharacterCountValueText", "<color=#B42F00>0</color> / 200");
  Tap("entryButton");
  Shot("panel");
  // The outer spaces and the size tags are dropped, while the line break inside the text stays.
  Type("postingCommentInputField", "  Rear first,\n<size=90>then</size> the front!  ");
  Tap("guildWriteTacticsDescriptionButton");
  SeeText("tacticsDescriptionInputFieldText", "Rear first,\nthen the front!");
  SeeNo("postingCommentParts");
  Tap("entryButton");
  // The numbers 1 to 60 make 9 + 102 digits and 59 line breaks, 170 characters in all. That is
  // within the 200 allowed, yet takes many lines, and the laid-out height must still fit the box.
  std::string manyLines = "1";
  for (int i = 2; i <= 60; i++) manyLines += "\n" + std::to_string(i);
  Type("postingCommentInputField", manyLines);
  Tap("guildWriteTacticsDescriptionButton");
  SeeText("tacticsDescriptionInputFieldText", manyLines);
  const TextLayout& layout = ObjectAt("tacticsDescriptionInputFieldText")->GetComponent<Text>()->GetLayout();
  EXPECT_LE(layout.Bounds().height, layout.Box().y);
  Tap("entryButton");
  Type("postingCommentInputField", " ");
  Tap("guildWriteTacticsDescriptionButton");
  SeeWords("Follow the lanterns");
  Tap("backButton");
  SeeScreen("GuildTop");
  Tap("guildShipButtons/customizeButton");
  SeeScreen("GuildShipCustomize");
  PressBack();
  SeeScreen("GuildTop");
}

TEST_F(GuildTopWalk, ATitleIsPutOnAndTakenOff) {
  Join(guildSubMasterRole);
  Start("GuildTop");
  Tap("guildTitleHistoryButton");
  SeeScreen("GuildTitleHistory");
  EXPECT_EQ(CountRows("guildTitleHistoryListParts/viewList"), 3);  // this morning's battle brought the last
  PressBack();
  Tap("guildConfigurationButton");
  Shot("settings");
  Tap("guildTitleSelectButton");
  SeeScreen("GuildTitleSelect");
  Tap("viewList#0/guildTitleSetButton");
  SeePopup("GuildTitleSelectConfirmPopup");
  Tap("guildSetTitleButton");
  Tap("okBtn");
  EXPECT_EQ(TitleOfGuild(), 1);
  // The row that was just set offers the reset button instead; after the reset its set button is
  // back.
  Tap("viewList#0/guildTitleResetButton");
  SeeWords("Take this title off the guild page?");
  Tap("guildSetTitleButton");
  Tap("okBtn");
  EXPECT_EQ(TitleOfGuild(), 0);
  See("viewList#0/guildTitleSetButton");
  Tap("backButton");
  SeeScreen("GuildConfiguration");
}

TEST_F(GuildTopWalk, MoviesAreListedAndPlayed) {
  Join();
  Start("GuildTop");
  Tap("gvgMovieListButton");
  SeeScreen("GuildTutorialMovie");
  Tap("guildTutorialMovieListObj1");
  SeeScreen("TutorialMovie");
  // One skip is enough here, unlike the opening movie with its two halves.
  Tap("skipButton");
  SeeScreen("GuildTutorialMovie");
  Tap("backButton");
  SeeScreen("GuildTop");
}

TEST_F(GuildTopWalk, ErrorsAndALostGuildLeadOn) {
  Join();
  FailEachCall([&] { Start("GuildTop"); }, "/api/guild/*");
}

TEST_F(GuildTopWalk, ARefusedChangeOfTitleOrTacticsLeavesThePageUsable) {
  Join(guildSubMasterRole);
  // The pattern at the end is a glob: _t[ia] matches names with _ti or _ta, such as _title and
  // _tactics, which narrows the failures to the changes this walk makes.
  FailEachCall(
      [&] {
        Start("GuildTop");
        Tap("tacticsDescriptionButton");
        Tap("entryButton");
        Type("postingCommentInputField", "Rear first!");
        Tap("guildWriteTacticsDescriptionButton");
        BaseController::Instance()->OnTransitionSceneStart("GuildTitleSelect", OwnGuild());
        Tap("viewList#0/guildTitleSetButton");
        Tap("guildSetTitleButton");
        Tap("okBtn");
      },
      "/api/guild/*_t[ia]*");
}

TEST_F(GuildTopWalk, PagesOfAFormerGuildLeadToThePresentOne) {
  Join(guildSubMasterRole);
  Start();
  Tap("headerGuildButton");
  SeeText("guildNameValueText", "OpenDoor");
  const auto former = OwnGuild();
  BaseController::Instance()->OnTransitionSceneStart("GuildMemberList", former);
  SeeScreen("GuildMemberList");
  // Moves the player on the server alone; the device still holds the former guild.
  OnServer([](Player& ann) {
    Standin::Dismiss(ann.world, *Standin::GuildOf(ann), ann.account.userId);
    Standin::Admit(ann.world, Standin::RequireGuild(ann.world, ashSweeps), ann.account.userId, guildSubMasterRole);
  });
  // The device learns of it by the answer to the first.
  for (const char* page :
       {"GuildMemberList", "GuildMemberList", "GuildTitleSelect", "TacticsDescription", "JoinInformation"}) {
    // The round before ended on GuildTop too, so SeeScreen alone could pass before anything has
    // happened; waiting for another controller instance rules that out. GuildMemberList comes
    // twice, first while the device still believes in the former guild and then once it has been
    // told.
    const auto before = BaseController::Instance();  // where the page before has led
    before->OnTransitionSceneStart(page, former);
    WaitUntil(page, [&] { return !(BaseController::Instance() == before); });
    SeeScreen("GuildTop");
    SeeText("guildNameValueText", "AshSweeps");
  }
}

TEST_F(GuildTopWalk, PagesWithoutAGuildLeadToItsTop) {
  Join();
  // Started without initial data, this page has no guild to show, even though the player belongs
  // to one.
  Start("TacticsDescription");
  SeeScreen("GuildTop");
}

}  // namespace Play
