#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

struct BattleScreen : GuildBattleFixture {
  // Any of the three modes counts, because the battle may be under siege already when the screen
  // opens. Tests that need a certain one use SeeState.
  void SeeFighting(Place place = Place::current()) {
    WaitUntil(
        "the battle is shown", [] { return State() == "Field" || State() == "Siege" || State() == "Recovery"; }, place);
  }
  // Waits with more patience, since the rest of the battle has to run down. Afterwards patience is
  // 30, whatever it was before, so a test that needs another value must set it again.
  void SeeEnd(Place place = Place::current()) {
    patience = 150;
    WaitUntil("the battle has ended", [] { return Screen()->IsBattleEnd(); }, place);
    patience = 30;
  }
  // A spectator is asked before leaving, unlike a player who presses back in a running battle.
  void StopWatching(Place place = Place::current()) {
    Tap("exitButton", place);
    SeePopup("CommonQuestionPopup", place);
    Tap("okBtn", place);
    SeeScreen("Mypage", place);
    SeeThatPlayerCanGoOn(place);
  }
  // Brings the object's rectangle into world coordinates, so that objects under different parents
  // can be compared. The path must lead to an object.
  Rect AreaOf(const std::string& path, Place place = Place::current()) {
    const Transform& transform = ObjectAt(path, place)->GetTransform();
    return transform.World().Bounds(transform.LocalRect());
  }
  // More than 0 shows that a watched battle is really being played and not merely displayed.
  static int OwnPoints() { return Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn()->point; }
};

TEST_F(BattleScreen, WhoHasNotSeenTheTutorialIsAskedFirst) {
  // Cleared before Start, so that the client already meets the player in this state.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t17 = false; });
  Start();
  GoTo(20);
  Tap("headerGvgButton");
  SeeWords("Colosseum tutorial");
}

TEST_F(BattleScreen, TheHeaderLeadsThereAndABattleToItsResult) {
  Start();
  GoTo(20);
  Tap("headerGvgButton");
  SeeFighting();
  PressBack();  // without a question
  SeeScreen("Mypage");

  // Enters the same battle a second time, now late enough to wait for its end.
  GoTo(150);
  Tap("headerGvgButton");
  SeeFighting();
  SeeEnd();
  Tap("resultBackgroundMask");
  SeeScreen("GvgResult");
}

TEST_F(BattleScreen, WhoLeavesEarlyFindsTheirJobGrownInTheDecksAfterItsEnd) {
  // The level is read from the list of decks each time it is opened, and so shows whether the
  // client still keeps the old one.
  const auto openDecks = [&](const std::string& level) {
    Tap("footerButtonViewList2");
    SeeScreen("DeckTop");
    SeeText("deckListScrollView#0/jobLevelValueText", level);
  };
  Start();
  GoTo(20);
  Tap("headerGvgButton");
  SeeFighting();
  PressBack();
  SeeScreen("Mypage");
  openDecks("JLv.16/50");
  GoTo(185);
  // Raises the level on the server alone. The client isn't told, and has to fetch the new value
  // itself after the battle's end.
  OnServer([](Player& ann) {
    const auto deck = Standin::ReadDeck(ann, Standin::MainDeckOf(ann).deckDataId);
    Standin::FindJob(ann, deck.job.characterMstId)->level = 20;
  });
  // Goes home first, so that the decks are opened anew for the second look.
  Tap("footerButtonViewList0");
  SeeScreen("Mypage");
  openDecks("JLv.20/50");
}

TEST_F(BattleScreen, ItAlsoOpensAndClosesWithoutWhatTheServerWithholds) {
  Start();
  GoTo(20);
  // An empty JSON object lists no contents at all, which the screen must survive both on opening
  // and on closing.
  ContentsBlocker::Instance().Initialize("{}");
  Tap("headerGvgButton");
  SeeScreen("GvgBattleController");
  SeeFighting();
  PressBack();
  SeeScreen("Mypage");
  // The battle's scene has to be gone as well, not just covered by the home screen.
  EXPECT_FALSE(SceneManager::Get("GvgBattlePlayVer2"));
}

TEST_F(BattleScreen, AReplayIsPausedSoughtAndLeft) {
  Start();
  GoTo(400);
  Watch(GvgPlayType::OwnReplay);
  SeeFighting();
  Pass(5);
  Tap("replayPauseImage");
  // Kept to compare twice: the time must stand still during the pause, and must have moved on
  // after the seek.
  const DateTime paused = Screen()->nowGvgReplayTime;
  Pass(3);
  EXPECT_EQ(Screen()->nowGvgReplayTime, paused);

  // The handle turns empty once the old screen is destroyed. Waiting for that matters because
  // seeking builds a new screen, and until then the exit button found could be the old one's.
  const auto former = Screen();
  Screen()->OnReplaySeekEnd(TimeSpan(0, 1, 30));
  WaitUntil("the new screen", [&] { return !former && CanTap("exitButton"); });
  TapAndGoOn("exitButton");  // the picture of the old one is still melting away
  // Leaving has begun, so the bar is locked. It must open again when the question is answered with
  // cancel.
  EXPECT_FALSE(Screen()->uiManager->replayBar->isAllowSeek);
  SeePopup("CommonQuestionPopup");
  Tap("cancelBtn");
  WaitUntil("seeking is possible again", [] { return Screen()->uiManager->replayBar->isAllowSeek; });
  // The target is 1:30, and the pause came after some five seconds of watching. A minute is
  // therefore passed with room to spare.
  EXPECT_GE(Screen()->nowGvgReplayTime - paused, TimeSpan(0, 1, 0));
  EXPECT_GT(OwnPoints(), 0);
  Pass(3);
  Shot("after-seek");
  Tap("replayPauseImage");
  PressBack();  // goes on
  // The pause menu is closed by going back, and time must run at its normal speed again.
  EXPECT_EQ(Engine::Time::Scale(), 1);
  Tap("replayPauseImage");
  Tap("exitButton");
  SeePopup("CommonQuestionPopup");
  TapAndGoOn("okBtn");
  // The seek has to arrive after the player has agreed to leave and before the home screen is
  // there. The transition's mask marks that span. If the seek still had an effect, a new battle
  // screen or its captured picture would be left over.
  WaitUntil("the way home", [] { return IEventMask::Instance()->CheckIsMask(MaskType::Transition); });
  Screen()->OnReplaySeekEnd(TimeSpan(0, 1, 0));  // another finger has held the bar
  SeeScreen("Mypage");
  SeeNo("replayScreenCapture");
  SeeThatPlayerCanGoOn();
}

// A job that appears as itself is recorded as 0.
TEST_F(BattleScreen, ARecordedDeckBringsItsWeapon) {
  Start();
  GoTo(400);
  Watch(GvgPlayType::OwnReplay);
  SeeState("Field");
  const auto& figures = *Screen()->playManager->GetComponentInChildren<Manager::GvgBattle::GvgStageAvatars>();
  // The figure is looked up by its user below, so the avatars must be complete first.
  WaitUntil("all figures", [&] { return figures.IsFinishAvatarInit(); });
  const auto member = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindByGuildDataId(ownGuild).at(0);
  const auto figure = figures.ByUserId(member->userId);
  const int former = static_cast<int>(figure->weaponType);
  // Takes a weapon of another type than the present one; with the same type, the change couldn't
  // be seen.
  const auto weapon = CardMstModelRepository::GetWhere([&](const auto& card) {
                        return card.cardType == static_cast<int>(CardType::Weapon) && card.weaponType != former;
                      }).at(0);
  // The entry carries the replay's present time in Japan's zone, so it is due at once. Fields that
  // aren't named keep their defaults.
  Screen()->userDataHistoryList->push_back(
      {.userId = member->userId,
       .characterMstId = member->characterMstId,
       .deckId = member->deckId,
       .cardMstId = weapon->cardMstId,
       .deckChangeUpdated = ServerTime::GetConvertTimeToJst(Screen()->nowGvgReplayTime)});
  member->isDeckChanged = true;
  WaitUntil("the weapon", [&] { return static_cast<int>(figure->weaponType) == weapon->weaponType; });
  EXPECT_TRUE(figure->characterStatus->GetObject().Child("weaponIconImage")->IsActiveSelf());
}

TEST_F(BattleScreen, ARecordingThatIsNotThereLeadsToTheTitle) {
  Start();
  // Set after Start and before Watch, so the login is normal and just the recording is missing.
  match.gvgDataId = 987'654;
  Watch(GvgPlayType::OwnReplay);
  // Either a message comes first or the title is reached directly; both are accepted. The button
  // is tapped only if it is there.
  WaitUntil("the player can go on", [] { return CanTap("okBtn") || CurrentScreen() == "Login"; });
  if (CanTap("okBtn")) Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

TEST_F(BattleScreen, ARecordingThatComesSlowlyIsWaitedFor) {
  Start();
  GoTo(400);
  // Each read of a document takes a second and a half, and loading needs several in a row at
  // worst, hence the longer patience below.
  server.faults.Add(
      {.path = "/services/documents/read", .times = Fault::Always, .delay = std::chrono::milliseconds(1500)});
  Watch(GvgPlayType::OwnReplay);
  patience = 90;
  SeeFighting();
  Pass(20);
  EXPECT_GT(OwnPoints(), 0);
  StopWatching();
}

// In New York, where it is morning.
TEST_F(BattleScreen, ARunningBattleIsWatchedWithADelayToItsEnd) {
  // Set before Start, so that the client runs in this zone from the beginning. tzset makes the C
  // library take over the changed variable.
  setenv("TZ", "America/New_York", 1);
  tzset();
  Start();
  GoTo(100);
  Watch(GvgPlayType::DelayPlay);
  SeeFighting();
  Pass(5);
  Shot("watched");
  EXPECT_GT(OwnPoints(), 0);
  // The delay is 30 seconds. A mix-up of time zones would show here as whole hours, so 3600
  // seconds or more.
  EXPECT_NEAR((ServerTime::Now() - Screen()->nowGvgReplayTime).TotalSeconds(), 30, 0.1);
  Tap("battleLogButton");
  SeeWords("uses ");
  // A placeholder left in the text would mean that a name or a number wasn't filled in.
  EXPECT_EQ(TextOf("battleLogWindow").find("{0}"), std::string::npos);
  Shot("log");
  Tap("battleLogWindow/closeButton");  // which the chat doesn't cover
  SeeEnd();
  Pass(5);
  SeeWords("The chat stays open");
  // Chat and result are both open now, and neither may lie over the other.
  EXPECT_FALSE(AreaOf("gvgBattleRealTimeResultView").Overlaps(AreaOf("vozChatFrameWindow")));
  StopWatching();
}

TEST_F(BattleScreen, ARunningBattleIsWatchedLive) {
  Start();
  GoTo(120);
  Watch(GvgPlayType::RealTime);
  SeeFighting();
  Pass(3);
  EXPECT_GT(OwnPoints(), 0);
  SeeEnd();
  StopWatching();
}

// The last situation may come only once, with the ship still besieged.
TEST_F(BattleScreen, TheResultIsShownWhileTheGuildRecovers) {
  Start();
  GoTo(60);
  OnServer([](Player& ann) {
    auto& battle = Standin::GuildBattle::BattleOf(ann);
    // The second argument is the side that attacks. With the foes there, the own guild has to
    // recover; with the own side, as in the next test, the state is Siege.
    BeginSiege(battle, battle.FoesOf(battle.SideOf(ownGuild)));
  });
  Watch(GvgPlayType::RealTime);
  SeeState("Recovery");
  using Controller::GvgBattle::GvgBattleFsmBase;
  // Hands the message straight to the screen's socket. It holds just the history id from which on
  // the result is due, and the mode stays Recovery.
  Screen()->socket->OnGvgSystemScheduleInfoForReplay(
      {.gvgSituationHistory = Data::GvgBattle::GvgBattleSituationHistoryInfluenceData{
           .gvgHistoryId = GvgBattleFsmBase::LAST_SITUATION_GVG_HISTORY_THRESHOLD_ID_FOR_REAL_TIME_BATTLE}});
  EXPECT_TRUE(Screen()->isDisplayResultViewForRealTimeSpectator);
}

TEST_F(BattleScreen, AShipSinksUnderAnyActionAndWithAsMuchHelpOfTheCrowdAsTheServerTells) {
  using Members = Controller::GvgBattle::Members;
  using Net::Socket::GvgBattle::Response::GvgBattleUserActRes;
  Start();
  GoTo(60);
  OnServer([](Player& ann) {
    auto& battle = Standin::GuildBattle::BattleOf(ann);
    BeginSiege(battle, battle.SideOf(ownGuild));
  });
  // Called directly and not through Watch, in order to mark the battle as one of the tournament.
  Controller::GvgBattle::WatchRecordedBattle(*BaseController::Instance(), {.battleNum = 1,
                                                                           .gvgDataId = match.gvgDataId,
                                                                           .ownGuildId = ownGuild,
                                                                           .gvgPlayType = GvgPlayType::RealTime,
                                                                           .isVOZTournament = true});
  SeeState("Siege");
  Pass(4);
  // Works whichever of the two the own guild is: with guilds 3 and 8, and 3 as the own one, 3 + 8
  // - 3 gives 8.
  const int enemyGuild = match.guildA + match.guildB - ownGuild;
  // Makes one deadly attack by a member of the own guild. The receiver decides what fell: a user's
  // id means that player, 0 means the ship.
  const auto fell = [&](int receiver) {
    GvgBattleUserActRes act{{{.actionUserId = Members::FindByGuildDataId(ownGuild).at(0)->userId,
                              .receivedUserId = receiver,
                              .actionType = static_cast<int>(ActionType::NormalAttack),
                              .actionFlag = static_cast<int>(ActionFlag::Damage),
                              .actionValue = 50,
                              .killed = 1}}};
    Screen()->FsmBase()->OnSystemScheduleInfo(
        {.gvgSituationHistory = {{.guild = {{ownGuild}, {enemyGuild}}}},
         .systemAiAct = std::move(act),
         .watchUserNumLevel = ownGuild * 100 + 12});  // 1 for the own guild, 2 for the enemy
  };
  // The same action with the same killed flag, but against a player, must leave the ship afloat.
  fell(Members::FindByGuildDataId(enemyGuild).at(0)->userId);
  EXPECT_FALSE(Screen()->uiManager->enemyGuildShipDestroyed);
  fell(0);
  EXPECT_TRUE(Screen()->uiManager->enemyGuildShipDestroyed);
  // Counts anew at each call, so the wait below notices effects that are added later.
  const auto helpers = [&effects = SceneObject::Find("sceneEffectRoot")->Children()] {
    return std::ranges::count(effects, "damageEffect3", &SceneObject::Name);
  };
  WaitUntil("the crowd helps", [&] { return helpers() > 0; });
  // One helper for level 1 of the own guild; two would mean that the enemy's digit was read.
  EXPECT_EQ(helpers(), 1);
}

}  // namespace Play
