/*
 * Walks through the championship's bracket and the pages around it: guilds, member lists,
 * profiles, the news at home and the copied code. The fixture reads the championship's dates from
 * the server, and tests set the clock by them to stand before or after a round. Scenes are reached
 * by taps or by a direct transition, and OnServer changes the server's data where a test needs it
 * different.
 */
#include "engine/device/Device.h"
#include "engine/render/Material.h"
#include "engine/render/device/RenderDevice.h"
#include "game/controller/common/BaseController.h"
#include "game/net/config/GetConfigRes.h"
#include "game/view/voz_tournament/VozGuilds.h"
#include "standin/championship/Championship.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/Greetings.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Standin::ChampionshipDates;

struct ChampionshipWalk : PlayFixture {
  ChampionshipWalk() {
    OnServer([&](Player& ann) { dates = Standin::DatesOfChampionship(ann.world); });
  }
  void Open(const std::string& scene) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
  }
  // The bracket as it is at that time.
  void ComeBackAt(DateTime time) {
    // Home lies between the two, so the bracket is opened anew at the new time instead of staying
    // on screen.
    Open("Mypage");
    SetClock(time);
    Open("VozTournamentTop");
  }
  ChampionshipDates dates;
};

TEST_F(ChampionshipWalk, ABracketGrowsOnceAndLeadsToTheChampion) {
  Start();
  Tap("vozTournamentButtonParts");
  SeeScreen("VozTournamentTop");
  std::string opened;
  Device::SetUrlOpener([&](const std::string& url) { opened = url; });
  Tap("miniBannerButton");
  EXPECT_EQ(opened, server.Deployment().us.gameServer + "/web/announce/body?announceMstId=84");
  See("best16TournamentView/crownImage");
  SeeNo("best16TournamentView/hightlightCrownImage");
  ComeBackAt(dates.AwardEnd(1));
  // The passes before the shots are fitted to the animation; another length shows another moment
  // of it.
  Pass(3.4);
  Shot("burst");
  Pass(1.2);
  Shot("lines");
  See("best8TournamentView");
  Pass(8);
  ComeBackAt(dates.AwardEnd(2));
  Pass(5.2);
  Shot("eight-lines");
  Pass(2);
  Shot("flare");
  See("best4TournamentView");
  Pass(8);
  // Round 4 is the final: sixteen guilds have become eight, four, two and now one.
  ComeBackAt(dates.AwardEnd(4));
  Pass(5);
  Shot("finalists");
  Pass(3);
  Shot("dark");
  See("best4TournamentView/hightlightCrownImage");
  Shot("crown");
  Pass(8);
  ComeBackAt(dates.AwardEnd(4).AddMinutes(1));
  // On the first visit the crown came after a wait of 8; now it has to be there after 1, without
  // the show before it.
  Pass(1);
  EXPECT_TRUE(IsShown("best4TournamentView/hightlightCrownImage")) << "The champion is celebrated once only";
  SeeText("title1Text", "Next votes");
  SeeText("title2Text", "Next championship");
}

TEST_F(ChampionshipWalk, WhoLeavesWhileItDissolvesFindsTheNextBracket) {
  const auto seeEight = [&] {
    See("best8TournamentView/columns#0/guildNameText");
    EXPECT_FALSE(IsShown("best16TournamentView"));
    // The cutout is a global material value and not the screen's own, so one left half way would
    // also dissolve the next bracket.
    EXPECT_LT(Material::Globals().GetFloat("_GlobalScreenDissolveCutout"), 0) << "Nothing is dissolved";
  };
  SetClock(dates.AwardEnd(1));
  // The Start after this must show the eight at once too, so it has to be remembered beyond the
  // run that the sixteen are gone.
  EarlierRun([&] {
    Start();
    Open("VozTournamentTop");
    WaitUntil("the sixteen dissolve", [] { return Material::Globals().GetFloat("_GlobalScreenDissolveCutout") > 1; });
    Open("Mypage");
    Open("VozTournamentTop");
    seeEight();
  });
  Start("VozTournamentTop");
  seeEight();
}

TEST_F(ChampionshipWalk, ForeignGuildsAndTheirPlayersAreLookedAt) {
  RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  Start("VozTournamentTop");
  const std::string name = "LastTrain";  // stands somewhere else each week
  // The search ends at 15, the last of sixteen columns, so a missing name fails at the comparison
  // below and not in an endless loop.
  int place = 0;
  const auto guild = [&] { return "best16TournamentView/columns#" + std::to_string(place); };
  while (place < 15 && TextOf(guild() + "/guildNameText") != name) place++;
  Tap(guild() + "/button");
  SeeScreen("VozGuildTop");
  SeeText("guildNameValueText", name);
  Tap("shipButton");  // large and small again
  PressBack();
  Tap("vozGuildMemberListButton");
  SeeScreen("VozGuildMemberList");
  Tap("guildMemberViewList#1/jobParts");
  SeeScreen("VozProfileTop");
  Tap("nightmareButton");
  Tap("weaponButton");
  // Opens the guild a second time, on top of the profile; the four steps back then pass profile,
  // list and guild to the bracket.
  Tap("guildButton");
  SeeScreen("VozGuildTop");
  PressBack();
  SeeScreen("VozProfileTop");
  PressBack();
  SeeScreen("VozGuildMemberList");
  PressBack();
  PressBack();
  SeeScreen("VozTournamentTop");
}

TEST_F(ChampionshipWalk, TheHeaderLeadsToTheOwnGuildFromItsPageOfTheChampionship) {
  int guild = 0;
  OnServer([&](Player& ann) { guild = Standin::FoundGuild(ann, "Finches").Id(); });
  Start("VozTournamentTop");
  View::VozTournament::OpenVozGuild(guild);
  SeeScreen("VozGuildTop");
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
}

TEST_F(ChampionshipWalk, AMemberIsToldAtHome) {
  OnServer([](Player& ann) {
    Standin::World& world = ann.world;
    world.config.One<Standin::GreetingSettings>().isOn = true;
    Standin::Admit(world, *Standin::FindGuild(world, Standin::BestGuildsOf(world, 1).front()), ann.account.userId);
    Net::Http::MyPage::GetMyPageInfoRes home;
    Standin::AddGreetings(ann, home);  // the first day has enough to read
  });
  SetClock(dates.RoundStart(1).AddHours(-8));
  Start("Mypage");
  while (!CurrentPopup().empty()) Tap("closeButton");  // the day's bonuses
  Open("Mypage");
  SeePopup("WallBannerPopup");
  SeeWords("is one of the sixteen guilds");
  Shot("told");
  Tap("pictureButton");
  SeeScreen("VozTournamentTop");
  OnServer([](Player& ann) {
    // Asked again, the server must not repeat the news; an empty list passes too.
    Net::Http::MyPage::GetMyPageInfoRes home;
    Standin::AddGreetings(ann, home);
    for (const auto& news : home.wallBannerTextList) EXPECT_EQ(news.text.find("sixteen"), std::string::npos);
  });
}

TEST_F(ChampionshipWalk, WhatDoesNotExistLeadsOn) {
  OnServer([](Player& ann) { Standin::ChampionshipOf(ann.world).guilds.clear(); });
  Start("VozTournamentTop");
  SeeWords("have not been chosen yet");
  View::VozTournament::OpenVozGuild(999'999);
  Pass(3);
  SeeScreen("VozTournamentTop");
  SeeThatPlayerCanGoOn();
  // Opened directly, these scenes are told of no guild or player and have to send the player home.
  for (const std::string scene : {"VozGuildMemberList", "VozProfileTop"}) {
    Open(scene);
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeScreen("Mypage");
  }
}

TEST_F(ChampionshipWalk, ACodeIsCopied) {
  OnServer([](Player& ann) {
    ann.world.config.One<Net::Http::Config::GetConfigRes>().vozAppConfig->showAuthenticationButton = true;
  });
  Start("MainMenu");
  Tap("vozAuthenticationButtonParts");
  SeeScreen("VozOneTimeToken");
  const std::string code = TextOf("oneTimeTokenText");
  Tap("copyButton");
  SeePopup("CommonOKPopup");
  EXPECT_EQ(Device::Clipboard(), code);
  Tap("okBtn");
  PressBack();
  SeeScreen("MainMenu");
}

// Whatever fails, the player reads why and can go on.
TEST_F(ChampionshipWalk, NoScreenStaysBlank) {
  // Only calls that match the pattern at the end are made to fail, so the walk has to visit the
  // pages that make them.
  FailEachCall(
      [&] {
        Start("VozTournamentTop");
        Tap("best16TournamentView/columns#0/button");
        SeeScreen("VozGuildTop");
        Tap("vozGuildMemberListButton");
        Tap("guildMemberViewList#0/jobParts");
        SeeScreen("VozProfileTop");
      },
      "/api/voz_final*");
}

}  // namespace Play
