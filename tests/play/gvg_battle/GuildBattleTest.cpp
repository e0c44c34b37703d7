/*
 * Plays guild battles by taps and drags and compares what the screen shows with what the server
 * has recorded. Enter logs in, sets the clock and opens the battle; debug calls then fell a front
 * row to bring on a siege or a recovery. Cut connections and injected faults interrupt the walk at
 * chosen moments. The tests check afterwards that a call went out exactly as often as it should,
 * or that the player ends at a screen from which the game can go on. The waits are bounded by
 * patience, which is raised before a long phase.
 */
#include <gmock/gmock.h>

#include "common/manager/sound/SoundManager.h"
#include "game/manager/gvg_battle/stage/GvgStageCamera.h"
#include "game/model/gvg_battle/GvgBgmModel.h"
#include "game/net/gvg_battle/GvgBattleDebugApi.h"
#include "standin/Board.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

using Controller::GvgBattle::Cards;
using Controller::GvgBattle::Guilds;
using Controller::GvgBattle::Members;
using testing::ElementsAre;
using testing::IsEmpty;

// A battle of the player's guild, by taps from the home screen.
struct GuildBattle : GuildBattleFixture {
  using GuildBattleFixture::GuildBattleFixture;

  // Returns once the screen is there, which can be before its state machine has a state. Tests
  // therefore follow it with SeeState before they touch the field.
  void Enter(double second, Place place = Place::current()) {
    Start();
    GoTo(second);
    Tap("headerGvgButton", place);
    SeeScreen("GvgBattleControllerVer2", place);
  }
  // All HP and points are those of the server.
  bool SeesWhatIs() {
    // Compares the client's models with the server's battle at one moment. A difference is no
    // failure yet, because a push may still be on its way; callers poll this until both agree.
    // Both guilds must already be known to the client, as the models found are dereferenced.
    bool isSame = true;
    server.Run([&](World& world) {
      const auto& battle = Standin::GuildBattle::Played(world, {match.gvgDataId});
      for (const auto& side : battle.sides) {
        isSame = isSame && Guilds::FindByGuildDataId(side.Id())->point == battle.PointsOf(side);
        for (const auto& member : side.members)
          isSame = isSame && Members::FindByUserId(member.userId)->hp == member.hp;
      }
    });
    return isSame;
  }
  void CutRelay() {
    // Waits until the client itself has noticed the loss. Otherwise the next action could still go
    // out through the old socket, and the test wouldn't touch the reconnection at all.
    server.Run([](World& world) { world.relay.Cut("ann"); });
    WaitUntil("the cut", [] { return !Screen()->socket->IsOpen(); });
  }
  // Lists the calls in the order of the server's record. Refused ones count too, which is how the
  // tests recognise a second try: one refusal and one success make two entries.
  std::vector<std::string> QueriesOf(const std::string& command) const {
    std::vector<std::string> queries;
    for (const auto& request : server.requests.All("*/" + command)) queries.push_back(request.query);
    return queries;
  }
  std::vector<std::string> BattleCalls() const {
    std::vector<std::string> calls;
    // Keeps what follows the last slash, so a path that ends in /gvg/join_room becomes join_room.
    for (const auto& request : server.requests.All("*/gvg/*"))
      calls.push_back(request.path.substr(request.path.rfind('/') + 1));
    return calls;
  }
  // The popup has to be confirmed before the login appears. The last step makes sure that the
  // player isn't stuck there.
  void SeeFarewell(Place place = Place::current()) {
    SeePopup("CommonOKPopup", place);
    SeeWords("The connection failed.", place);
    Tap("okBtn", place);
    SeeScreen("Login", place);
    SeeThatPlayerCanGoOn(place);
  }
};

TEST_F(GuildBattle, TheEveLeadsToTheFieldWhereEnemiesAreTouched) {
  Enter(-60);
  SeeState("Eve");
  Pass(6);
  Shot("eve");
  // The connection is lost during the eve, so the change to the field has to come in spite of it.
  CutRelay();
  // At most some 54 seconds are left until the start, which 70 outlast.
  patience = 70;
  SeeState("Field");
  Pass(6);
  // The first tap on an enemy picks the target; a further tap on the picked one is the attack.
  Tap("Enemy1");
  EXPECT_EQ(Screen()->enemyGuildTargetRank, 1);
  TapAndGoOn("Enemy1");  // too early for an attack
  Tap("Own2");
  EXPECT_EQ(Screen()->ownGuildTargetRank, 2);
  Pass(4);
  // The state is already Field, but the early tap must not have reached the server, not even late.
  EXPECT_THAT(QueriesOf("attack_player_multi"), IsEmpty());
  TapAndGoOn("Enemy1");
  Pass(1);
  Shot("attack");
  EXPECT_THAT(QueriesOf("attack_player_multi"), ElementsAre("enemyTargetMemberRanks=1&"));
  Pass(4);
  DragOnto("Enemy2", "Enemy1");
  // The ranks follow the drag from where it began: Enemy2 to Enemy1 gives 2,1. The first entry is
  // still the attack from before.
  EXPECT_THAT(QueriesOf("attack_player_multi"),
              ElementsAre("enemyTargetMemberRanks=1&", "enemyTargetMemberRanks=2,1&"));

  OnServer([](Player& ann) { Standin::GuildBattle::FighterIn(Standin::GuildBattle::BattleOf(ann), ann).gvgSp = 0; });
  // Gives the client time to learn that the SP are gone. The taps and the drag that follow must
  // then stay on the client: no popup, no request.
  Pass(5);
  TapAndGoOn("Enemy1");
  DragOnto("Enemy2", "Enemy1");
  TapAndGoOn("Enemy2");
  Pass(1);
  SeeNoPopup();
  // Choosing a target costs nothing, so the tap on Enemy2 still moves it. The number of attacks
  // stays at the two from above.
  EXPECT_EQ(Screen()->enemyGuildTargetRank, 2);
  EXPECT_EQ(QueriesOf("attack_player_multi").size(), 2);
}

TEST_F(GuildBattle, WhoComesJustBeforeTheStartChoosesATargetAndAttacksLater) {
  Enter(-30);
  // Thirty seconds before the start the state is Field already. The state alone therefore doesn't
  // allow an attack; IsGvgStarted, awaited below, does.
  SeeState("Field");
  Tap("Enemy1");
  Pass(5);
  TapAndGoOn("Enemy1");
  Pass(1);
  DragOnto("Enemy2", "Enemy1");
  Pass(1);
  SeeNoPopup();
  // Neither the second tap nor the drag from Enemy2 onto Enemy1 may change the chosen target.
  EXPECT_EQ(Screen()->enemyGuildTargetRank, 1);
  EXPECT_THAT(QueriesOf("attack_player_multi"), IsEmpty());
  // Seven of the thirty seconds have been passed explicitly, so 40 cover the rest with some to
  // spare.
  patience = 40;
  WaitUntil("the start", [] { return Controller::GvgBattle::CurrentBattle().IsGvgStarted(); });
  TapAndGoOn("Enemy1");
  Pass(1);
  EXPECT_THAT(QueriesOf("attack_player_multi"), ElementsAre("enemyTargetMemberRanks=1&"));
}

TEST_F(GuildBattle, AFallenFrontRowLosesItsShip) {
  Enter(40);
  SeeState("Field");
  Pass(3);
  GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeState("Siege");
  Pass(6);
  Shot("siege");
  CutRelay();
  Screen()->FsmBase()->OnUseNormalAttackSiege();  // waits for the relay
  Pass(5);
  // The attack was asked for while the relay was gone. It has to be sent after the reconnection,
  // and once: none would mean it was lost, two that it was repeated.
  EXPECT_EQ(QueriesOf("attack_siege").size(), 1u);
  Tap("attackerPos");
  EXPECT_EQ(QueriesOf("attack_siege").size(), 2u);
  Shot("attack");
  patience = 80;
  // The way back is a state of its own, which must be seen before Field.
  SeeState("SiegeToField");
  Pass(2);
  SeeState("Field");
  Pass(3);
  Shot("field");
}

TEST_F(GuildBattle, AFallenFrontRowIsRevivedAtItsShip) {
  // Comes before Enter, because the login inside it triggers the reopening.
  UseTallScreen();
  Enter(40);
  SeeState("Field");
  Pass(3);
  GvgBattleDebugApi::OwnAllDeadDamage();
  SeeState("Recovery");
  GvgBattleDebugApi::OwnGuildMemberDeadDamage();  // so that the others can't have helped them all
  // The client must have seen zero HP first. Without this wait the check for a revival below could
  // pass at once on the old HP.
  WaitUntil("the fall", [] { return Members::FindOwn()->hp == 0; });
  CutRelay();
  Screen()->FsmBase()->OnUseRecoverySiegePlayer();  // waits for the relay
  WaitUntil("the revival", [] { return Members::FindOwn()->hp > 0; });
  EXPECT_EQ(QueriesOf("recovery_siege_player").size(), 1u);
  SeeNoPopup();
  Shot("recovery");
  patience = 80;
  SeeState("Field");
  Pass(3);
  Shot("field");
  // The blur of the camera has to be gone when the field is back, not merely the state changed.
  EXPECT_EQ(SceneObject::FindFirst<Manager::GvgBattle::GvgStageCamera>()->radialBlur->strength, 0);
}

TEST_F(GuildBattle, ASkillArrivesThroughANewConnectionAndARefusedOneBringsTheHandBack) {
  Enter(5);
  SeeState("Field");
  Pass(4);
  CutRelay();
  // Tapped while the connection is down; the skill has to go out once over the new one, without a
  // popup.
  TapAndGoOn("deckCardGroup#0");
  Pass(6);
  EXPECT_EQ(QueriesOf("skill_exec_player").size(), 1u);
  SeeNoPopup();

  // Counts the cards that can be played. The number is taken before the refused skill, so that the
  // card which leaves the hand for it must come back to reach the same count.
  const auto active = [] { return Cards::FindByStatus(Data::GvgBattle::StatusType::Active).size(); };
  const size_t hand = active();
  OnServer([](Player& ann) {
    auto& battle = Standin::GuildBattle::BattleOf(ann);
    // Unlike in the first test, no time is passed before the tap, so the client gets no pause in
    // which to learn of the empty SP.
    Standin::GuildBattle::FighterIn(battle, ann).gvgSp = 0;
  });
  server.faults.Add({.path = "*/get_current_deck_data", .errorCode = 10'001});  // and is read once more
  TapAndGoOn("deckCardGroup#0");
  SeeWords("Not enough SP.");
  WaitUntil("the whole hand", [&] { return active() == hand; });
}

TEST_F(GuildBattle, AnotherDeckAndPlaceAreTaken) {
  OnServer(&AddSecondDeck);
  Enter(10);
  SeeState("Field");
  Pass(6);
  const auto own = Members::FindOwn();
  // Both ranks are noted before the exchange, as the member's own rank changes with it.
  const int rank = own->memberRank, last = Members::FindByGuildDataId(ownGuild).back()->memberRank;
  CutRelay();
  server.faults.Add({.path = "*/get_current_user_data", .errorCode = 10'001});
  Screen()->FsmBase()->OnExecuteDeckChange(secondDeck);  // waits for the relay
  // The new id alone isn't enough: the mark of a pending change must be cleared as well.
  WaitUntil("the deck", [&] { return own->deckId == secondDeck && !own.IsDeckChanged(); });
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  // The first read was refused and led to the popup. Confirming it has to bring the second.
  WaitUntil("its cards", [&] { return QueriesOf("get_current_user_data").size() == 2; });
  CutRelay();
  // The place is named by the user who holds it at the moment, not by its rank.
  Screen()->FsmBase()->OnPartySequenceChange(Members::FindByMemberRank(last, ownGuild)->userId);
  WaitUntil("the place", [&] { return own->memberRank == last && !own.IsSequenceChanged(); });
  Pass(3);
  Shot("place");
  // Who holds the old rank is looked up anew, because the first exchange has changed that.
  Screen()->FsmBase()->OnPartySequenceChange(Members::FindByMemberRank(rank, ownGuild)->userId);
  WaitUntil("the place again", [&] { return own->memberRank == rank; });
  SeeNoPopup();
  Pass(3);
  Shot("back");
}

// Twenty minutes are 1200 seconds, enough for pauses of 45 seconds before the ships and for a jump
// of 17 minutes.
struct LongGuildBattle : GuildBattle {
  LongGuildBattle() : GuildBattle(20) {}
};

TEST_F(GuildBattle, TheGuildTalksOverTheFight) {
  Enter(5);
  SeeState("Field");
  Pass(4);
  Tap("OpenChatButtonObj");
  Type("inputFieldChatText", "Watch their healer!");
  Shot("chat");
  Tap("sendChatButton");
  SeeWords("Watch their healer!");
  Tap("CloseChatButtonObj");
  // With the chat closed, the sender's name stands before the words. The search ends after the
  // second word, so it doesn't depend on how much of the message is shown.
  SeeWords("Elenor:Watch their");
  Shot("over the fight");
}

TEST_F(GuildBattle, MatesGreetThePlayerAndAnswerWordsStampsAndCalls) {
  // Switches and role are set before the login inside Enter, so the client starts with them.
  OnServer([](Player& ann) {
    ann.world.config.One<Standin::BoardLifeSettings>().isOn = true;
    Standin::GuildOf(ann)->FindMember(ann.account.userId)->guildRoleMstId = guildSubMasterRole;
  });
  const auto rows = [this] { return CountRows("battleChatListView"); };
  Enter(-60);
  SeeState("Eve");
  See("newMessageBadgeObj");  // somebody has greeted her
  Shot("greeting");
  Tap("OpenChatButtonObj");
  int before = rows();
  Type("inputFieldChatText", "Watch their healer!");
  Tap("sendChatButton");
  // Two rows more: the player's own message and one answer. The count is relative, since the
  // greeting and earlier rows stay in the list.
  WaitUntil("an answer", [&] { return rows() == before + 2; });
  before = rows();
  Tap("stampButton");
  Tap("stampParts/pageTemplate#1");
  WaitUntil("an answer to the stamp", [&] { return rows() == before + 2; });
  Shot("chat");
  Tap("CloseChatButtonObj");
  patience = 70;
  SeeState("Field");
  See("newMessageBadgeObj");  // a word to the beginning
  Tap("menuButton");
  Tap("notifyToGuildMemberButton");
  Tap("okBtn");
  Tap("OpenChatButtonObj");
  // Counted from before the stamp: the stamp and its answer are two, the word at the beginning is
  // a third, and two who have heard the call make five.
  WaitUntil("two who have heard the call", [&] { return rows() >= before + 5; });
  Shot("called");
}

// Nobody but the player and one enemy.
TEST_F(LongGuildBattle, OneAgainstOneWithoutAnyPicturesGoesThroughAllModes) {
  // Must happen before the client starts. In the player's guild the player stays, in the other the
  // first member; erasing by user id leaves one on each side.
  OnServer([this](Player& ann) {
    for (const int id : {match.guildA, match.guildB}) {
      auto& members = Standin::FindGuild(ann.world, id)->members;
      const int stays = id == ownGuild ? ann.account.userId : members.front().userId;
      std::erase_if(members, [stays](const auto& each) { return each.userId != stays; });
    }
  });
  Start();
  // Set after Start, so the login still gets its bundles and the battle is the first to go
  // without.
  server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .httpStatus = 404});
  GoTo(-50);
  Tap("headerGvgButton");
  SeeState("Eve");
  patience = 80;
  SeeState("Field");
  Pass(45);  // no ship comes earlier
  Shot("field");
  GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeState("Siege");
  Pass(4);
  Shot("siege");
  SeeState("Field");
  Pass(45);
  GvgBattleDebugApi::OwnAllDeadDamage();
  SeeState("Recovery");
  Pass(4);
  Shot("recovery");
  SeeState("Field");
}

TEST_F(LongGuildBattle, TheMusicFollowsTheTimeThatIsLeftAndTheMode) {
  using Model::GvgBattle::GvgBgmModel;
  const auto seeMusic = [](GvgBgmModel::Role role) {  // of whichever day
    const auto playing = SoundManager::Instance()->GetPlayingBgm();
    // Guards the reading of playing[0] below. A failure leaves this lambda and not the test.
    ASSERT_EQ(playing.size(), 1u);
    // One row must fit both in cue and in role. Looking for any such row lets the music differ
    // from day to day while the role stays fixed.
    EXPECT_TRUE(std::ranges::any_of(Model::GvgBattle::GvgBgmMstModelRepository::GetAll(), [&](const auto& row) {
      return row->queueName == playing[0].cueName && row->statusType == role;
    })) << playing[0].cueName;
  };
  Enter(-100);
  SeeState("Eve");
  seeMusic(GvgBgmModel::eveNum);
  patience = 110;
  SeeState("Field");
  Pass(2);
  seeMusic(GvgBgmModel::normalNum);
  Pass(45);
  GvgBattleDebugApi::EnemyAllDeadDamage();
  SeeState("Siege");
  seeMusic(GvgBgmModel::siegeNum);
  SeeState("Field");
  seeMusic(GvgBgmModel::normalNum);
  // Together with the field and the siege before it, the jump leaves about three of the twenty
  // minutes or less.
  MoveClock(TimeSpan(0, 17, 0));
  Pass(3);
  seeMusic(GvgBgmModel::finalNum);
}

TEST_F(GuildBattle, AutomaticPlayLeadsToTheResult) {
  Enter(100);
  SeeState("Field");
  Pass(2);
  Tap("autoPlayButtonBaseMenu");
  WaitUntil("automatic play", [] { return Members::FindOwn().IsAi(); });
  // Read once automatic play is on. If the SP were the same at the end, nothing would show that
  // the computer had played.
  const int sp = Members::FindOwn()->gvgSp;
  // Entered at 100 of 180 seconds, the battle has at most 80 left.
  patience = 100;
  WaitUntil("the end", [] { return Screen()->IsBattleEnd(); });
  EXPECT_NE(Members::FindOwn()->gvgSp, sp);
  Pass(5);
  Shot("end");
  Tap("resultBackgroundMask");
  SeeScreen("GvgResult");
  Pass(2);
  Shot("result");
  auto calls = BattleCalls();
  // Calls about decks and arts are left out, so that what remains is the order of entering,
  // switching and leaving.
  std::erase_if(calls, [](const auto& call) { return call.find("deck") != call.npos || call == "get_art_list"; });
  // One change_ai_mode comes before the room is joined, without a tap; the other follows the join.
  // The room must be left before the result is reached.
  EXPECT_THAT(calls, ElementsAre("get_info", "change_ai_mode", "join_room", "change_ai_mode", "leave_room"));
}

TEST_F(GuildBattle, ARecordingThatCannotBeReadLeadsToTheTitle) {
  // With 1 the second read fails, with 4 the fifth, so the recording breaks off at two different
  // points. Each runs as a client of its own.
  for (const int readsThatPass : {1, 4})
    EarlierRun([&] {
      Start();
      // The battle is over after 180 seconds, so at 400 there is a recording to watch.
      GoTo(400);
      server.faults.Add({.path = "/services/documents/read", .after = readsThatPass, .httpStatus = 500});
      Watch(GvgPlayType::OwnReplay);
      SeeScreen("Login");
      SeeThatPlayerCanGoOn();
    });
}

// Bob's guild is the other one. Ann's client is killed, and comes back after him.
TEST_F(GuildBattle, ClientsOfBothGuildsSeeTheSameAndAKilledOneGoesOn) {
  // The player's guild can be on either side of the match, so the opponent is whichever of the two
  // ids isn't its own.
  const int enemyGuild = match.guildA == ownGuild ? match.guildB : match.guildA, bob = AddPlayer("bob");
  OnServer("bob", [&](Player& player) {
    Standin::Admit(player.world, *Standin::FindGuild(player.world, enemyGuild), bob);
    Standin::SetMiniTutorialFlag(player, MiniTutorialType::GvgTutorial);
  });
  // Doesn't set the clock: whoever enters through it comes into the battle that Enter(10) has
  // begun.
  const auto goOn = [&](int guildDataId) {
    Start();
    Tap("headerGvgButton");
    SeeState("Field");
    Pass(3);
    EXPECT_FALSE(Members::FindOwn().IsAi());
    // Holds for both clients: each sees its own guild on the same side, although the two guilds
    // are opponents.
    EXPECT_TRUE(Members::FindOwn().IsLhs());
    EXPECT_EQ(Guilds::FindOwn()->guildDataId, guildDataId);
    WaitUntil("what the server has", [&] { return SeesWhatIs(); });
  };
  EarlierRun([&] {
    Enter(10);
    SeeState("Field");
    Pass(3);
  });
  EarlierRunOf("bob", [&] { goOn(enemyGuild); });
  goOn(ownGuild);
}

TEST_F(GuildBattle, ARelayThatStaysAwayLeadsToTheTitle) {
  Enter(10);
  SeeState("Field");
  // Added before the cut. In the other order the first attempt to reconnect could slip through
  // before the fault is there.
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  CutRelay();
  // The client tries again for a while before it gives up.
  patience = 120;
  SeeFarewell();
}

// The clock ran on, and nothing that was tapped came back.
TEST_F(GuildBattle, ASilentRelayIsSeenToBeAwaited) {
  // The connection stays open here and merely falls silent, unlike in CutRelay. The client has to
  // notice this by waiting.
  const auto standStill = [this](bool value) {
    server.Run([&](World& world) { world.relay.SetStandsStill("ann", value); });
  };
  Enter(10);
  SeeState("Field");
  Pass(5);
  SeeNo("loadingCircleObj");
  standStill(true);
  // Six seconds without a word must be enough for the sign to appear; two seconds after the relay
  // goes on it must be gone.
  Pass(6);
  See("loadingCircleObj");
  Shot("awaited");
  EXPECT_TRUE(CanTap("menuButton"));  // home is there
  standStill(false);
  Pass(2);
  SeeNo("loadingCircleObj");
  standStill(true);
  Pass(6);
  // Leaving has to work while the relay is still silent, too.
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GuildBattle, ARefusedReturnToTheRoomIsTriedAgain) {
  Enter(10);
  SeeState("Field");
  Pass(3);
  server.faults.Add({.path = "*battle_status_check", .errorCode = 10'001});
  CutRelay();
  SeePopup("CommonOKPopup");
  SeeWords("Refused on demand");
  Tap("okBtn");
  WaitUntil("the room", [] { return Screen()->reflectorRoom->HasJoinedRoom(); });
  Pass(3);
  WaitUntil("what the server has", [&] { return SeesWhatIs(); });
  // The refused check and the one after the popup. A loop of retries would show as more than two.
  EXPECT_EQ(server.requests.All("*/battle_status_check").size(), 2);
}

TEST_F(GuildBattle, ARelayThatCannotBeOpenedLeadsToTheTitle) {
  // In place before the battle is entered, so here even the first connection fails. The battle
  // screen itself still opens, as Enter waits for it.
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  patience = 120;
  Enter(10);
  SeeFarewell();
}

TEST_F(GuildBattle, AnErrorOfAnyCallOfTheStartLetsThePlayerGoOn) {
  // The walk starts with the login inside Enter, so it can be run afresh for the calls that are to
  // fail.
  FailEachCall(
      [&] {
        Enter(10);
        SeeState("Field");
        Pass(3);
      },
      "/api/gvg/*");
}

}  // namespace Play
