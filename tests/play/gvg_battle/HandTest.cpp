/*
 * Plays guild battles through the client's own screen and checks that the row of cards it shows
 * agrees with the hand that the test server holds. The fixture reads both sides as lists of card
 * ids: the row from the client, the cards with status Active from the server. A test taps or calls
 * a handler of the screen, changes the server's battle through OnBattle, lets time pass and
 * compares. The order of these steps makes the case, as a command, a reading of the hand and a
 * lost connection have to overlap in a certain way.
 */
#include <gmock/gmock.h>

#include "engine/ui/Stage.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "standin/card/CharacterBoards.h"
#include "tests/play/Sight.h"
#include "tests/play/gvg_battle/GuildFight.h"

namespace Play {

using Data::GvgBattle::StatusType;

struct GuildHandWalk : GuildFight {
  static std::vector<int> RowIds() {
    std::vector<int> ids;
    for (const auto& card : Row()) ids.push_back(card->cardDataId);
    return ids;
  }
  // A card that has been used can stay in own.cards with another status, such as Dead, so only the
  // Active ones count as held.
  std::vector<int> ServersHand() {
    std::vector<int> ids;
    OnBattle([&](auto&, Server::Fighter& own) {
      for (const auto& card : own.cards)
        if (card.Is(StatusType::Active)) ids.push_back(card.cardDataId);
    });
    return ids;
  }
  // The order of the cards doesn't matter, but their number does: 3, 5, 5 agrees with 5, 3, 5 and
  // not with 3, 5. Two empty hands agree as well, so a test that needs cards has to check for them
  // itself.
  void SeeServersHand(Place place = Place::current()) {
    WaitUntil("the hand is the server's", [&] { return std::ranges::is_permutation(RowIds(), ServersHand()); }, place);
  }
  void SetOnServer(int cardDataId, StatusType status) {
    OnBattle([=](auto&, Server::Fighter& own) {
      // The id has to be among own.cards, as the element found is written to directly. If two
      // cards share the id, the first gets the status.
      std::ranges::find(own.cards, cardDataId, &Standin::BattleCard::cardDataId)->status = static_cast<int>(status);
    });
  }
  // The command takes longer by way of the relay than the hand that is read meanwhile, and still holds the card.
  int PlayFirstCardBeforeServerKnows() {
    // Read before the tap, as another card may be first in the row afterwards.
    const int played = Row().front()->cardDataId;
    TapAndGoOn("deckCardGroup#0");
    // Exactly one command, so this can be called once in a test, and no card may have been played
    // before it.
    WaitUntil("the command", [&] { return server.requests.All("*/skill_exec_player").size() == 1; });
    // Makes the server's hand hold the card again, as if the command hadn't arrived. The caller
    // sets it to Dead when it is to arrive.
    SetOnServer(played, StatusType::Active);
    return played;
  }
  static int OwnHp() { return Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindOwn()->hp; }
  void EmptyHand() {
    while (!Row().empty()) {
      // Filled up before each card, so that the price of the earlier ones never stops the loop.
      SetSp(600);
      TapAndGoOn("deckCardGroup#0");
      Pass(5);
      SeeServersHand();
    }
  }
};

TEST_F(GuildHandWalk, AnEmptyHandIsFilledForSp) {
  Fight();
  Shot("hand");
  TapAndGoOn("deckCardGroup#0");
  Pass(0.25);
  Shot("used");
  Pass(1.2);
  Shot("closed up");
  EmptyHand();
  See("supplyCardButton");
  SetSp(0);
  EXPECT_FALSE(CanTap("supplyCardButton"));
  Shot("no SP");
  SetSp(600);
  Tap("supplyCardButton");
  SeeServersHand();
  // Needed besides the comparison, which two empty hands would pass too.
  EXPECT_GE(Row().size(), 5u);
  SeeNo("supplyCardButton");
}

TEST_F(GuildHandWalk, ACardCostsWhatItSays) {
  constexpr int skillsCostLessSp = 1120;  // on the board of her character
  // Comes before Fight(), so that the battle begins with the node already opened.
  OnServer([](Player& ann) { ann.All<Standin::OpenedNode>().push_back({skillsCostLessSp}); });
  Fight();
  SetSp(600);
  const int cost = Row().front()->ActualSp();
  // Shows that the node has an effect. If both prices were the same, the check at the end couldn't
  // tell which of them was paid.
  EXPECT_LT(cost, Row().front()->needSp);
  // The server adds up what has been used, so the price is a difference: 50 after 30 means that
  // the card cost 20.
  const auto spent = [this] {
    int sp = 0;
    OnBattle([&](auto&, Server::Fighter& own) { sp = own.deeds.usedSp; });
    return sp;
  };
  const int before = spent();
  TapAndGoOn("deckCardGroup#0");
  WaitUntil("the price", [&] { return spent() > before; });
  EXPECT_EQ(spent() - before, cost);
}

// While the battle loads, the computer still plays for the player.
TEST_F(GuildHandWalk, WhoComesLateHoldsWhatTheComputerHasLeft) {
  // Shows that the case has really come about. If the player were already connected, or the card
  // had no effect, equal hands would prove nothing.
  bool hasPlayed = false;
  Start();
  GoTo(5);
  // The scene's loading is the moment wanted: the player has entered, but isn't connected yet.
  // Other scenes are passed over.
  SceneManager::SceneLoaded().Add([&](const std::string& scene) {
    if (scene != "GvgBattleUIVer2") return;
    OnBattle([&](Server::Battle& battle, Server::Fighter& own) {
      const auto card = std::ranges::find_if(own.cards, [](const auto& each) { return each.Is(StatusType::Active); });
      hasPlayed = !own.isConnected && !Server::Play(battle, own, *card).influence.empty();
    });
  });
  Tap("headerGvgButton");
  SeeState("Field");
  EXPECT_TRUE(hasPlayed);
  SeeServersHand();
}

// So it does while the connection is lost. The player uses a card meanwhile, at last the very one that the computer
// uses.
TEST_F(GuildHandWalk, WhoComesBackHoldsWhatTheComputerHasLeft) {
  Fight();
  SetSp(600);
  for (const bool isSameCard : {false, true}) {
    // With two cards or more, the first and the last are different ones, which the first round
    // needs.
    WaitUntil("a card that can be used", [] { return Row().size() > 1 && !Row().front()->useCheck; });
    const size_t sent = server.requests.All("*/skill_exec_player").size();
    const int played = (isSameCard ? Row().front() : Row().back())->cardDataId;
    // The connection goes before the computer plays, so that the client can't hear of that card by
    // way of the relay.
    server.Run([](World& world) { world.relay.Cut("ann"); });
    OnBattle([played](Server::Battle& battle, Server::Fighter& own) {
      Server::Play(battle, own, *std::ranges::find(own.cards, played, &Standin::BattleCard::cardDataId));
    });
    // The tap must fall into the time without a connection, so the client has to have noticed the
    // cut.
    WaitUntil("the cut", [] { return !Screen()->socket->IsOpen(); });
    TapAndGoOn("deckCardGroup#0");
    SeeServersHand();
    Pass(6);
    // Compared a second time, as something that arrives late could still change a row that was
    // right at first.
    SeeServersHand();
    SeeNoPopup();
    // In the first round the computer takes the last card and the player's first one is still
    // sent: sent + 1. In the second both mean the same card, so no command may follow: sent + 0.
    EXPECT_EQ(server.requests.All("*/skill_exec_player").size(), sent + !isSameCard);
  }
}

// The hand is read when rows change, also the other guild's.
TEST_F(GuildHandWalk, ACardThatIsPlayedAsRowsChangeStaysPlayed) {
  using namespace Controller::GvgBattle;
  Fight();
  SetSp(600);
  const int played = PlayFirstCardBeforeServerKnows();
  // Flag and handler are the client's, so it acts as if rows had changed while the server's rows
  // stay as they are.
  Members::FindByGuildDataId(CurrentBattle().EnemyGuildDataId()).front()->isSequenceChanged = true;
  Screen()->FsmBase()->OnSystemScheduleInfo({});
  // Time for the hand to be read while the server still counts the card as held. Only then is the
  // card marked as used.
  Pass(0.3);
  SetOnServer(played, StatusType::Dead);
  Pass(2);
  SeeServersHand();
}

// Its cards are asked for again when reading them has failed.
TEST_F(GuildHandWalk, ACardThatIsPlayedAsANewSetIsReadStaysPlayed) {
  OnServer(&AddSecondDeck);
  Fight();
  SetSp(600);
  const auto readings = [this] { return server.requests.All("*/get_current_user_data").size(); };
  // The fault is used up after two readings, so the third, for which the test waits below, is the
  // first to get through.
  server.faults.Add({.path = "*/get_current_user_data", .times = 2, .errorCode = 10'001});
  Screen()->FsmBase()->OnExecuteDeckChange(secondDeck);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  Screen()->OnSupplyCard();
  WaitUntil("the second reading", [&] { return readings() == 2; });
  SeeServersHand();
  // Puts the card between the second reading and the third, so that the third can meet a server
  // that still holds it.
  Pass(4.5);
  const int played = PlayFirstCardBeforeServerKnows();
  Pass(1);
  SetOnServer(played, StatusType::Dead);
  WaitUntil("the third reading", [&] { return readings() == 3; });
  Pass(2);
  SeeServersHand();
  Shot("new set");
  SeeNoPopup();
}

// As when the server has refused a card, and the hand that is read after that comes late: rows change before.
TEST_F(GuildHandWalk, AHandThatIsReadAsRowsChangeIsShown) {
  using namespace Controller::GvgBattle;
  Fight();
  SetSp(600);
  const int played = Row().front()->cardDataId;
  TapAndGoOn("deckCardGroup#0");
  Pass(6);
  SeeServersHand();
  // The client has already dropped this card, so only a new reading of the hand can bring it back
  // into the row.
  SetOnServer(played, StatusType::Active);
  Members::FindByGuildDataId(CurrentBattle().EnemyGuildDataId()).front()->isSequenceChanged = true;
  Screen()->FsmBase()->OnSystemScheduleInfo({});
  SeeServersHand();
}

// The stage and the push both tell of the computer's skills, each once for everybody whom it reaches.
TEST_F(GuildHandWalk, TheHandFollowsTheComputer) {
  Fight();
  Tap("autoPlayButtonBaseMenu");
  See("autoModeMaskSkill");
  EXPECT_FALSE(CanTap("deckCardGroup#0"));
  Tap("openArtTab");
  EXPECT_TRUE(CanTap("artButtonGroup#0"));  // the computer summons for nobody
  Tap("closeArtTab");
  for (int round = 0; round < 3; round++) {
    SetSp(600);
    Pass(18);
    // The next action is 10 seconds away and the test lets 9 pass, so the computer keeps still
    // while the client catches up and the hands are compared.
    OnBattle([](Server::Battle& battle, Server::Fighter& own) { own.nextAction = battle.now.AddSeconds(10); });
    Pass(9);
    SeeServersHand();
  }
  Shot("automatic play");
  Tap("autoPlayButtonBaseMenu");
  SeeNo("autoModeMaskSkill");
  SeeServersHand();
  const auto ids = RowIds();
  Pass(12);
  // Compares the order too: once automatic play is off, nothing may move in the row.
  EXPECT_EQ(RowIds(), ids);
}

// By the computer, as a client that is minimised buys none. This one asks for them afterwards.
TEST_F(GuildHandWalk, OnAutoNewCardsArePaidOnce) {
  Fight();
  Tap("autoPlayButtonBaseMenu");
  const auto act = [this] {
    // Makes the computer's turn due at once, so the test needn't wait for its usual pace.
    OnBattle([](Server::Battle& battle, Server::Fighter& own) { own.nextAction = battle.now; });
    Pass(4);
  };
  while (!ServersHand().empty()) act();
  // Once more with an empty hand: this is the turn in which the computer gets new cards.
  act();
  EXPECT_FALSE(ServersHand().empty());
  int sp = 0;
  OnBattle([&](Server::Battle& battle, Server::Fighter& own) {
    // Keeps the computer from spending anything between the two looks at the SP.
    own.nextAction = battle.now.AddHours(1);
    sp = own.gvgSp;
  });
  WaitUntil("the client's order", [this] { return server.requests.All("*/reload_deck").size() == 1; });
  SeeServersHand();
  // At least as much, not equal, which leaves room for SP gained meanwhile. With 40 noted, 42
  // passes, while a second payment that brought it to 10 would fail.
  OnBattle([&](auto&, Server::Fighter& own) { EXPECT_GE(own.gvgSp, sp); });
}

// What comes with the news of the start isn't played: when the relay stood still, the computer's first cards.
TEST_F(GuildHandWalk, TheHandFollowsTheComputerFromTheStart) {
  Start();
  GoTo(-60);
  Tap("headerGvgButton");
  SeeState("Eve");
  const auto button = [this] { return ObjectAt("autoPlayButtonBaseMenu")->GetComponent<Image>()->Sprite(); };
  const auto off = button();
  Shot("off");
  Tap("autoPlayButtonBaseMenu");
  See("autoModeMaskSkill");
  EXPECT_NE(button(), off);
  // Due at the very start of the battle, so that the first card falls together with the news of
  // it.
  OnBattle([](Server::Battle& battle, Server::Fighter& own) { own.nextAction = battle.start.startTime; });
  const auto before = ServersHand();
  // The card comes only when the battle starts, so the wait has to outlast the time until then.
  patience = 70;
  WaitUntil("the computer's card", [&] { return ServersHand() != before; });
  // Stops the computer after this card, or the hand could change again during the comparison.
  OnBattle([](Server::Battle& battle, Server::Fighter& own) { own.nextAction = battle.now.AddHours(1); });
  SeeState("Field");
  SeeServersHand();
}

TEST_F(GuildHandWalk, AnArtIsCalledOnce) {
  Fight();
  SetSp(600);
  Tap("openArtTab");
  Shot("arts");
  Tap("artButtonGroup#0");
  SeePopup("ConfirmArtPopup");
  Shot("question");
  Tap("prepareButton");
  SeeNoPopup();
  See("ownArtTimer");
  Shot("called");
  Tap("ownArtTimer/guildButton");
  SeePopup("UsedSummonDetailPopup");
  SeeWords("Summoned by");
  Shot("what has been called");
  PressBack();
  Tap("openArtTab");
  Tap("artButtonGroup#0");
  SeeWords("already");
  Shot("called before");
  PressBack();
  SeeNoPopup();
  See("cutinSummonContainer/artSkillName");
  EXPECT_EQ(ObjectAt("cutinSummonContainer")->GetComponentInChildren<Figure>()->Color().r, 0);  // only here
  Pass(0.8);
  Shot("nightmare");
}

// The last situation brings another deck and the end of a nightmare. What is then asked for is refused, as the server
// knows nothing of the battle any more; that came up over the result. So did what the player had tapped at the last
// moment.
TEST_F(GuildHandWalk, WhoWakesAfterTheEndMeetsTheResultOnly) {
  Start();
  GoTo(5);
  Tap("headerGvgButton");
  SeeState("Field");
  MoveClock(TimeSpan(0, 1, 15));
  Pass(3);
  OnBattle([](auto&, Server::Fighter& own) { own.deckId++; });
  MoveClock(TimeSpan(0, 3, 0));
  // Both handlers are called after the clock has jumped and before the client has seen the end, so
  // their requests reach a server that is done with the battle.
  Screen()->OnSupplyCard();
  Screen()->OnEndSpRecovery(10);
  WaitUntil("the end", [] { return Screen()->IsBattleEnd(); });
  Pass(3);
  SeeNoPopup();
  Tap("resultBackgroundMask");
  SeeScreen("GvgResult");
}

TEST_F(GuildHandWalk, ACardThatWaitsForTheRelayAtTheEndLeavesTheResultAlone) {
  Fight();
  MoveClock(TimeSpan(0, 2, 20));
  Pass(5);
  patience = 60;
  WaitUntil("the last seconds",
            [] { return Screen()->uiManager->gvgTimeLimit - Screen()->uiManager->gvgTime < TimeSpan(0, 0, 2); });
  // Set before the cut: each attempt to connect again breaks off too, so the card is still waiting
  // when the battle ends.
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  server.Run([](World& world) { world.relay.Cut("ann"); });
  WaitUntil("the cut", [] { return !Screen()->socket->IsOpen(); });
  TapAndGoOn("deckCardGroup#0");
  WaitUntil("the end", [] { return Screen()->IsBattleEnd(); });
  Pass(2);
  SeeNoPopup();
}

TEST_F(GuildHandWalk, ARevivalASiegeAndARepairTakeOnlyTaps) {
  Fight();
  SetSp(600);
  // Kept as a point on the screen, since the question later is what lies there, whether or not the
  // card is still shown.
  const Vector2 firstWeapon = Sight::MiddleOf(*ObjectAt("deckCardGroup#0"));
  const auto isNightmareThere = [=] {
    const auto touched = Stage::ObjectAt(firstWeapon);
    return touched && touched->GetComponentInParent<View::GvgBattle::GvgBattleShowConfirmArtButton>();
  };
  Tap("openArtTab");
  // With the tab open the button does lie there, so the checks below that it doesn't aren't met by
  // looking in the wrong place.
  EXPECT_TRUE(isNightmareThere());
  Tap("closeArtTab");
  OnBattle([](Server::Battle& battle, Server::Fighter& own) {
    own.readyAt = battle.now.AddSeconds(30);  // as if the player had just attacked
    Server::Fell(battle, own);
  });
  WaitUntil("the fall", [] { return OwnHp() == 0; });
  TapAndGoOn("deckCardGroup#0");  // still there
  Pass(2);
  Shot("fallen");
  EXPECT_FALSE(isNightmareThere());
  Tap("recoveryButtonScript");
  WaitUntil("the revival", [] { return OwnHp() > 0; });
  Tap("deckCardGroup#0");
  Pass(2);
  SeeNoPopup();

  OnBattle([](Server::Battle& battle, Server::Fighter& own) {
    Server::Fell(battle, own);
    Server::BeginSiege(battle, battle.SideOf(own.guildDataId));
    battle.siege.hp = 400;
  });
  SeeState("FieldToSiege");
  Tap("recoveryButtonScript");  // not on the flight
  SeeState("Siege");
  // Still fallen, so the tap during the flight had no effect.
  EXPECT_EQ(OwnHp(), 0);
  Pass(2);
  Tap("recoveryButtonScript");
  WaitUntil("the revival at the ship", [] { return OwnHp() > 0; });
  Pass(4);
  Shot("siege");
  EXPECT_FALSE(isNightmareThere());
  while (State() == "Siege") {
    Tap("siegeAttackButtonScript");
    Pass(5);
  }
  OnBattle(
      [](Server::Battle& battle, Server::Fighter& own) { EXPECT_EQ(battle.SideOf(own.guildDataId).siegeWinCount, 1); });
  Shot("sunk");
  SeeState("Field");
  Pass(3);

  OnBattle([](Server::Battle& battle, Server::Fighter& own) {
    Server::Side& side = battle.SideOf(own.guildDataId);
    for (auto& member : side.members)
      if (member.IsFront()) Server::Fell(battle, member);
    Server::BeginSiege(battle, battle.FoesOf(side));
    // Leaves time for the revival and the repair below, and lets the siege end by itself before
    // the field is expected again.
    battle.siege.endTime = battle.now.AddSeconds(35);
  });
  SeeState("Recovery");
  Pass(6);
  Shot("besieged");
  Tap("recoveryButtonScript");
  WaitUntil("the revival", [] { return OwnHp() > 0; });
  Pass(1);
  Shot("revived");

  // When all stand, the ship can still be mended, until it is whole.
  OnBattle([](Server::Battle& battle, Server::Fighter& own) {
    for (auto& member : battle.SideOf(own.guildDataId).members) member.hp = member.maxHp;
    // One point is missing, so a single repair makes the ship whole. The check after it also fails
    // if the repair goes beyond maxHp.
    battle.siege.hp = battle.siege.maxHp - 1;
  });
  Pass(4);
  Tap("recoveryButtonScript");
  Pass(4);
  OnBattle([](Server::Battle& battle, auto&) { EXPECT_EQ(battle.siege.hp, battle.siege.maxHp); });
  Shot("repaired");
  Tap("recoveryButtonScript");
  Pass(1);
  SeeNoPopup();
  SeeState("Field");
  Pass(3);
  SeeServersHand();
}

TEST_F(GuildHandWalk, WithoutArtsAndWithOneSetThePlayerFightsOn) {
  Start();
  GoTo(5);
  // Comes before the battle is entered, so that the client never gets to know any arts.
  OnBattle([](auto&, Server::Fighter& own) { own.arts.clear(); });
  Tap("headerGvgButton");
  SeeState("Field");
  Pass(6);
  Tap("openArtTab");
  Pass(1);
  Shot("no arts");
  SeeNo("artButtonGroup#0");
  Tap("menuButton");
  Pass(1);
  Shot("menu");
  // With a single set the button may be out of reach or open a list; the player has to get on in
  // both cases.
  if (CanTap("deckChangeButton")) {
    Tap("deckChangeButton");
    Pass(1);
    Shot("one set");
    Tap("closeButton");
  }
  Tap("closeArtTab");
  SeeServersHand();
}

TEST_F(GuildHandWalk, WithoutAnAnswerThePlayerCanGoOn) {
  FailEachCall(
      [this] {
        Fight();
        // The supply button is there only while the hand is empty, so the cards have to go first.
        EmptyHand();
        SetSp(600);
        Tap("supplyCardButton");
        Tap("openArtTab");
        Tap("autoPlayButtonBaseMenu");
      },
      "/api/gvg/*");
}

}  // namespace Play
