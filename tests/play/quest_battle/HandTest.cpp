/*
 * Plays the hand of cards, the attack button, AUTO and the arts against a battle on the test's
 * server, and checks what is sent and that the hand on the screen matches the cards the server
 * holds as Active. A test usually changes the server's battle behind the client's back or adds a
 * fault to a call, then waits until the client has caught up. StartStill has to come first in most
 * of them, because the helpers need a running battle and a dealt hand. Sent counts requests, and
 * HandAgrees compares both hands.
 */
#include <gmock/gmock.h>

#include "game/controller/quest_battle/QuestBattleWaveFsm.h"
#include "game/manager/quest_battle/stage/RaidBossSkin.h"
#include "game/manager/quest_battle/ui/QuestBattleUiManager.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/unseen/QuestDebugCanvasView.h"
#include "standin/shop/Purse.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using Manager::QuestBattle::QuestBattleHand;

struct BattleHand : BattleFixture {
  void StartStill(int stageId = 1, const std::string& scene = "QuestBattleController") {
    StartBattle(stageId, scene);
    HoldComputer();
    OnBattle([](Battle& battle) {
      // With a million hit points no card or attack of a test can end the wave by accident.
      for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 1'000'000;
    });
    // A hand that has just been dealt rests first, and a tap during that time would send nothing.
    WaitUntil("a card that can be used", [] { return !Hand().empty() && Hand().back()->coolTime <= 0; });
  }
  void SetSp(int sp) {
    // The value is set on the server, so the client needs the two seconds to hear of it.
    OnBattle([sp](Battle& battle) { battle.party[0].questSp = sp; });
    Pass(2);
  }
  // A new player's deck fills only one hand.
  void AddCardToDeck(int cardDataId) {
    OnBattle([cardDataId](Battle& battle) {
      auto card = battle.party[0].cards.front();
      // The copy takes 9999 or the like as its sequence as well, which puts it behind the others.
      // As SubActive it waits outside the hand until a place is free.
      card.cardDataId = card.viewSequence = cardDataId;
      card.status = static_cast<int>(Data::QuestBattle::StatusType::SubActive);
      battle.party[0].cards.push_back(card);
    });
    // The client keeps its own copy of the deck and learns of the new card only by reading it
    // again.
    QuestBattleApi::GetCurrentDeckData();
    Pass(2);
  }
  static std::vector<QuestBattleHand::Card> Hand() { return SceneObject::FindFirst<QuestBattleHand>()->Cards(); }
  static std::vector<int> HandIds() {
    std::vector<int> ids;
    for (const auto& card : Hand()) ids.push_back(card->cardDataId);
    return ids;
  }
  // Compares without regard to order, but each id has to occur as often on both sides. Dead and
  // SubActive cards do not count, as only Active ones belong in the hand.
  bool HandAgrees() {
    std::vector<int> hand;
    OnBattle([&](Battle& battle) {
      for (const auto& card : battle.party[0].cards)
        if (card.Is(Data::QuestBattle::StatusType::Active)) hand.push_back(card.cardDataId);
    });
    return std::ranges::is_permutation(hand, HandIds());
  }
  // Uses up a card as if the server's computer had played it, without the client's doing. The card
  // has to be in the deck, because the result of the search is used unchecked.
  void PlayOnServer(int cardDataId) {
    OnBattle([=](Battle& battle) {
      std::ranges::find(battle.party[0].cards, cardDataId, &Standin::BattleCard::cardDataId)->status =
          static_cast<int>(Data::QuestBattle::StatusType::Dead);
    });
  }
  // While the relay stands still for this player, the battle goes on but its pushes do not arrive;
  // they come in a burst afterwards.
  void SetStandsStill(bool standsStill) {
    server.Run([&](World& world) { world.relay.SetStandsStill(uuid, standsStill); });
  }
  void EmptyHand() {
    while (!Hand().empty()) {
      // Refilled before each card, so that none is too dear and the loop comes to its end.
      SetSp(150);
      PlayFirstCard();
    }
    See("supplyCardButton");
  }
  // Counts refused and broken requests, too, so a test that adds a fault has to expect one more.
  size_t Sent(const std::string& command) const { return server.requests.All("*/" + command).size(); }
  void PlayFirstCard() {
    TapAndGoOn("deckCardGroup#0");
    // A card rests for about four seconds after a play: it is still grey at 3.7 and free at 4.5. A
    // shorter wait would lose the next tap.
    Pass(4.5);
  }
};

TEST_F(BattleHand, AUsedCardLeavesAndTheOthersWaitForItsAction) {
  StartStill();
  AddCardToDeck(9999);
  const auto before = HandIds();
  Shot("hand");
  TapAndGoOn("deckCardGroup#0");
  Pass(0.3);
  Shot("card leaves");
  Pass(0.9);
  Shot("next rises");
  // Comes 1.2 seconds after the first tap, while the first card's action still runs, so it must
  // send nothing.
  TapAndGoOn("deckCardGroup#0");
  Pass(3.5);
  EXPECT_EQ(Sent("skill_exec_player"), 1u);
  // The first card is gone, the others keep their order and move up, and the waiting card takes
  // the fifth place.
  EXPECT_THAT(HandIds(), testing::ElementsAre(before[1], before[2], before[3], before[4], 9999));
  PlayFirstCard();
  EXPECT_EQ(Sent("skill_exec_player"), 2u);
}

// The white cover was as good as gone a second before a card could be used, and cards had none once the enemies had
// fallen.
TEST_F(BattleHand, ACardIsGreyForAsLongAsItTakesNoTap) {
  StartStill();
  const auto isGrey = [] { return Hand().back()->coolTimeMask->GetObject().IsActive(); };
  Pass(1);
  EXPECT_FALSE(isGrey());
  TapAndGoOn("deckCardGroup#0");
  // The cover and the tap are checked on both sides of the same moment: grey at 3.7 seconds, and
  // at 4.5 clear and ready to be played.
  Pass(3.7);
  EXPECT_TRUE(isGrey());
  Shot("resting");
  Pass(0.8);
  EXPECT_FALSE(isGrey());
  TapAndGoOn("deckCardGroup#0");
  Pass(1);
  EXPECT_EQ(Sent("skill_exec_player"), 2u);
  Pass(4);
  KillEnemies();
  WaitUntil("all have fallen", [] { return Members::FindBySideIsAlive(Config::Battle::SideType::Rhs).empty(); });
  Pass(0.1);
  EXPECT_TRUE(isGrey());
}

TEST_F(BattleHand, ALongPressExplainsACardAndOneThatCostsTooMuchIsOff) {
  StartStill();
  bool wasExplained = false;
  // Hold blocks until the finger is lifted, so the look at the description is planned for the
  // middle of the press.
  Screen()->Invoke("Look", 1.2f, [&] {
    wasExplained = IsShown("skillDescription");
    Shot("long press");
  });
  Hold("deckCardGroup#1", 1.5);
  EXPECT_TRUE(wasExplained);
  SetSp(0);
  EXPECT_FALSE(CanTap("deckCardGroup#1"));
  Shot("no SP");
  SetSp(100);
  EXPECT_TRUE(CanTap("deckCardGroup#1"));
  // Neither the long press nor the refused touches may have played a card.
  EXPECT_EQ(Sent("skill_exec_player"), 0u);
}

TEST_F(BattleHand, ACardThatTheBattleRefusesCanBeUsedLater) {
  StartStill();
  KillEnemies();
  SeeState("WaveTransitionDrama");
  // Frees the buttons by force between two waves, so that the tap gets as far as the card and is
  // refused there. A usedFlag left set would keep the card from being played in the next wave.
  Screen()->uiManager->AllActionButtonActivate(true);
  TapAndGoOn("deckCardGroup#0");
  EXPECT_FALSE(Hand().front()->usedFlag);
  SeeFighting();
  PlayFirstCard();
  EXPECT_EQ(Sent("skill_exec_player"), 1u);
}

TEST_F(BattleHand, AnEmptyHandIsReloadedByATapOrOnceByTheComputer) {
  StartStill();
  EmptyHand();
  Shot("empty");
  server.faults.Add({.path = "*/reload_deck", .errorCode = 10'001});
  Tap("supplyCardButton");
  SeeWords("Refused on demand");
  Tap("okBtn");
  Tap("supplyCardButton");
  WaitUntil("new cards", [] { return !Hand().empty(); });
  Pass(3);
  EmptyHand();
  Tap("autoPlayButton");
  WaitUntil("new cards", [] { return !Hand().empty(); });
  // One refused, one by the second tap and one by AUTO, which must not ask again while the first
  // answer is on its way.
  EXPECT_EQ(Sent("reload_deck"), 3u);
}

// The fallen were refused with an error.
TEST_F(BattleHand, AnEmptyHandIsReloadedAlsoByTheFallenButNotBetweenTheWaves) {
  StartStill();
  EmptyHand();
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  WaitUntil("his fall", [] { return Members::FindOwn().IsDead(); });
  Tap("supplyCardButton");
  WaitUntil("new cards", [] { return !Hand().empty(); });
  OnBattle([](Battle& battle) { battle.party[0].hp = battle.party[0].maxHp; });
  // The display has its own flag for the fallen, which goes later than the server's hit points
  // come back.
  WaitUntil("his revival", [] { return !Screen()->uiManager->userAlreadyDie; });
  EmptyHand();
  KillEnemies();
  SeeState("WaveWinDrama");
  Pass(1);
  // The button stays in sight, since the hand is still empty, but takes no tap until the next wave
  // is fought.
  EXPECT_TRUE(IsShown("supplyCardButton") && !CanTap("supplyCardButton"));
  Shot("between waves");
  SeeFighting();
  Tap("supplyCardButton");
  WaitUntil("new cards", [] { return Hand().size() == 5; });
}

// AUTO decides on a new hand two seconds before it asks for one, and once took the SP whatever had happened since.
TEST_F(BattleHand, TheComputerLeavesTheSpOfWhoHasSwitchedItOffOrReloadedMeanwhile) {
  StartStill();
  EmptyHand();
  const auto switchOnAndOff = [&] {
    TapAndGoOn("autoPlayButton");
    // Falls within the two seconds between AUTO's decision and its request, so the request is
    // still to come when AUTO goes off.
    Pass(1.2);
    TapAndGoOn("autoPlayButton");
  };
  switchOnAndOff();
  Pass(4);
  EXPECT_EQ(Sent("reload_deck"), 0u);
  switchOnAndOff();
  // The tap reloads while AUTO's earlier decision may still be pending; that one has to lapse,
  // which leaves a single request.
  TapAndGoOn("supplyCardButton");
  Pass(4);
  EXPECT_EQ(Sent("reload_deck"), 1u);
}

// While the player is asked whether to try again, AUTO once reloaded, too, and the SP were taken twice.
TEST_F(BattleHand, TheComputerWaitsForAReloadThatLostItsConnection) {
  StartStill();
  EmptyHand();
  TapAndGoOn("autoPlayButton");
  server.faults.Add({.path = "*/reload_deck", .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  // Called directly, so that this request and not one of AUTO's meets the fault and opens the
  // question.
  QuestBattleApi::ReloadDeck();
  SeePopup("CommonQuestionPopup");
  // Twice the time that AUTO takes to decide, and yet no second request while the question is
  // open. The later 2 is the cut one and its repetition.
  Pass(4);
  EXPECT_EQ(Sent("reload_deck"), 1u);
  Tap("okBtn");
  WaitUntil("the reload", [&] { return Sent("reload_deck") == 2; });
  Pass(4);
  EXPECT_EQ(Sent("reload_deck"), 2u);
}

// On a slow line the hand kept the cards that the computer had played by then, and so was never reloaded again.
TEST_F(BattleHand, WhatTheComputerHasPlayedFromALateHandIsNotInIt) {
  StartStill();
  EmptyHand();
  server.faults.Add({.path = "*/reload_deck", .delay = std::chrono::seconds(5)});
  TapAndGoOn("autoPlayButton");
  WaitUntil("the reload", [&] { return Sent("reload_deck") == 1; });
  // The answer is still on its way and may list a card that is Dead by the time the hand is dealt.
  OnBattle([](Battle& battle) {
    battle.party[0].cards.front().status = static_cast<int>(Data::QuestBattle::StatusType::Dead);
  });
  WaitUntil("new cards", [] { return !Hand().empty(); });
  Pass(3);
  EXPECT_TRUE(HandAgrees());
}

TEST_F(BattleHand, TheAttackButtonIsFreeAgainAfterItsAction) {
  StartStill();
  // The taps fall at 0, 1 and 4.5 seconds. The second meets the rest after the first, so two of
  // the three are sent.
  for (const double pause : {1.0, 3.5, 1.0}) {
    TapAndGoOn("normalCardButton");
    Pass(pause);
  }
  EXPECT_EQ(Sent("attack_player*"), 2u);
}

// A tap during a skill, which the battle refuses, once cost the player four more seconds.
TEST_F(BattleHand, TheAttackButtonRestsWithTheCardsAndNoLonger) {
  StartStill();
  TapAndGoOn("deckCardGroup#0");
  // After the card at 0 the button is tapped at 3.0, while it rests, and at 4.3, when it is free.
  // Had the early tap begun a new rest, the later one would be lost and nothing sent.
  for (const double pause : {3.0, 1.3}) {
    Pass(pause);
    TapAndGoOn("normalCardButton");
  }
  Pass(0.5);
  EXPECT_EQ(Sent("attack_player*"), 1u);
}

// Such a tap was refused, and cost the player four seconds and a new hand.
TEST_F(BattleHand, NothingIsSentWhileThePlayerOrTheLastEnemyFalls) {
  StartStill();
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  WaitUntil("his fall", [] { return Members::FindOwn().IsDead(); });
  TapAndGoOn("deckCardGroup#0");
  OnBattle([](Battle& battle) { battle.party[0].hp = battle.party[0].maxHp; });
  // Waits for the button as well, because the next part has to fail for the fallen enemies and not
  // for a button that is still off.
  WaitUntil("his revival", [] { return !Members::FindOwn().IsDead() && CanTap("normalCardButton"); });
  KillEnemies();
  WaitUntil("their fall", [] { return Members::FindBySideIsAlive(Config::Battle::SideType::Rhs).empty(); });
  TapAndGoOn("normalCardButton");
  Pass(0.5);
  EXPECT_EQ(Sent("skill_exec_player"), 0u);
  EXPECT_EQ(Sent("attack_player*"), 0u);
}

TEST_F(BattleHand, AnArtIsSummonedOnce) {
  // Puts the server a day back. A countdown that compared the server's times with the device's
  // clock would be a day off and the cut-in would never come in time.
  server.Run([](World& world) { world.SetNow(world.Now().AddDays(-1)); });  // the device's clock is ahead
  StartStill();
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  Tap("prepareButton");
  WaitUntil("the hand", [] { return !Screen()->uiManager->IsArtWindowOpend(); });
  Pass(1);
  Tap("ownArtTimer/button");
  See("affectReady");
  Tap("closeButton");
  See("cutinSummonContainer/artSkillName");
  EXPECT_EQ(ObjectAt("cutinSummonContainer")->GetComponentInChildren<Figure>()->Color(), Color::White());
  Pass(1);
  Shot("cut-in");
  Pass(3);
  Tap("closeSkillTab");
  // The same art is chosen a second time in the same battle; now the reason is shown and no
  // summons follows.
  Tap("artButtonGroup/content#0");
  SeeText("isUsedReason", "You have already used a Summon Skill");
  Tap("CloseButton");
  SeeNo("artButtonSelected");
}

// They fell while it was still appearing, without a number.
TEST_F(BattleHand, WhomAnArtKillsIsSeenToBeStruck) {
  StartStill();
  const auto labels = ObjectAt("mainViewContainer");
  const size_t atRest = labels->Children().size();
  size_t enemies = 0, numbers = 0;
  OnServer([&](Player& ann) {
    Battle& battle = *Standin::QuestBattle::BattleOf(ann);
    for (auto& enemy : battle.enemies) {
      // One hit point each, so that any damage of the art kills them all at once.
      enemy.hp = 1;
      enemies++;
    }
    battle.art.artMstId = 3012;
    battle.art.initiator = battle.party[0].userId;
    // Start and end are the same moment, so the art strikes as soon as it begins.
    battle.art.startTime = battle.art.endTime = ann.world.Now().AddSeconds(1);
  });
  WaitUntil("the end of the wave", [&] {
    const size_t shown = labels->Children().size() - atRest;
    // The exchange is reached only while there is a number for each enemy. With three enemies it
    // stores 3 and returns 0 the first time, which takes the picture, and 3 from then on, which
    // takes no other. If they never stand together, numbers stays 0 and the last check fails.
    if (shown == enemies && std::exchange(numbers, std::max(numbers, shown)) < enemies) Shot("struck");
    return State() != "NormalWave";
  });
  EXPECT_EQ(numbers, enemies);
}

// Between two waves the question closed as if it had worked, but nobody came.
TEST_F(BattleHand, AnArtIsConfirmedOnlyInAWave) {
  StartStill();
  OnBattle([](Battle& battle) { battle.party[0].arts.front().limitBreakCount = 1; });
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  SeeWords("0:03");  // two seconds sooner
  KillEnemies();
  SeeState("WaveWinDrama");
  Pass(0.5);
  EXPECT_FALSE(CanTap("prepareButton"));
  Shot("between waves");
  SeeFighting();
  // The question has stayed open through the change of waves, and the same button has to work
  // again without being asked anew.
  TapAndGoOn("prepareButton");
  TapAndGoOn("closeArtTab");
  // Looks at the server's battle, since a closed question alone does not prove that the call
  // arrived.
  WaitUntil("the call", [&] {
    int artMstId = 0;
    OnBattle([&](Battle& battle) { artMstId = battle.art.artMstId; });
    return artMstId != 0;
  });
  // It once dealt the hand anew, whose cards then rested once more.
  const auto card = Hand().front();
  See("ownArtTimer/button");
  Pass(0.3);
  Shot("hand");
  // The reference turns false when its card is destroyed, so it holds only if the hand was not
  // dealt again.
  EXPECT_TRUE(card);
}

// Its nightmare howled under the boss's announcement, long before it struck, and was taken for lost.
TEST_F(BattleHand, AnArtThatIsOnItsWayWhenAWaveEndsAppearsInTheNext) {
  StartBattle(2);
  WinWave();
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  Tap("prepareButton");
  See("ownArtTimer/button");
  KillEnemies();
  bool isEarly = false;
  WaitUntil("the boss", [&] {
    // Adds up over all looks, because an early cut-in could be over again before the boss's wave
    // begins.
    isEarly |= IsShown("cutinSummonContainer/artSkillName");
    return State() == "BossWave";
  });
  EXPECT_FALSE(isEarly);
  WaitUntil("the nightmare", [&] {
    EXPECT_FALSE(IsShown("ownArtTimer/artClockText")) << "its time has not changed";
    return IsShown("cutinSummonContainer/artSkillName");
  });
  Pass(1);
  Shot("against the boss");
}

// The server held it while the client's clock ran on, and it howled twice.
TEST_F(BattleHand, ASummonsThatTheServerHoldsHowlsOnceAndSaysNothingOfItsTime) {
  // Pays for the revival further down.
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 20, "For the test"); });
  StartStill();
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  Tap("prepareButton");
  size_t howls = 0, shown = 0;
  const auto passWatching = [&](double seconds) {
    const double end = Time::Now() + seconds;
    WaitUntil("the time", [&] {
      // Stores the new number of cut-ins and gets the old one. Only a rise is counted: 0 to 1 adds
      // one, 1 to 1 nothing, and 1 to 0 nothing either, without the unsigned difference running
      // below zero.
      const size_t before = std::exchange(
          shown, ObjectAt("cutinSummonContainer")->GetComponentsInChildren<View::Common::CutinNightmareView>().size());
      howls += std::max(shown, before) - before;
      EXPECT_FALSE(IsShown("ownArtTimer/artClockText"));
      return Time::Now() > end;
    });
  };
  See("ownArtTimer/timerText");
  // The next three attempts to connect are cut as well, so the client stays without news for a
  // while and runs on its own clock.
  server.faults.Add({.path = "*socket.io*", .times = 3, .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  server.Run([&](World& world) { world.relay.Cut(uuid); });
  KillParty();
  // Nine seconds outlast the art's countdown, so a client that trusted only its own clock would
  // howl now, while the whole party lies on the ground.
  passWatching(9);
  EXPECT_TRUE(Members::FindOwn().IsDead());
  EXPECT_EQ(howls, 0u);
  Tap("basePopup/rightButton");
  Tap("revivalSelected/rightButton");
  passWatching(8);
  EXPECT_EQ(howls, 1u);
}

// The stage's white end once came with the first summons, and stayed.
TEST_F(BattleHand, WhoSummonsEarlyBeforeDawnPlaysOn) {
  StartStill(9);
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  Tap("prepareButton");
  See("cutinSummonContainer/artSkillName");
  Pass(5);
  Shot("after the cut-in");
  SeeNo("fadeImage");
  Tap("closeSkillTab");
  See("artButtonGroup/content#0");
  // Two waves are won and the third is the last; only its end may bring the white image.
  WinWave();
  WinWave();
  KillEnemies();
  See("fadeImage");
}

// Among others the server's computer plays for whoever is cut off. The first card that he then tapped was refused.
TEST_F(BattleHand, WhoComesBackAfterACutHasTheHandThatTheComputerHasLeftHim) {
  StartStill();
  // The order counts here, so the ids are compared as lists: the old hand without its second card.
  auto hand = HandIds();
  PlayOnServer(hand[1]);
  hand.erase(hand.begin() + 1);
  server.Run([&](World& world) { world.relay.Cut(uuid); });
  WaitUntil("his hand", [&] { return HandIds() == hand; });
}

// Others had begun the wave. What was played for him stayed in his hand, and the battle refused it.
TEST_F(BattleHand, WhatTheComputerHasPlayedWhileTheBattleLoadedIsNotInIt) {
  // The slow list of arts keeps the battle loading after the deck has been read. A card played in
  // that gap is missing on the server but still in the deck that the client has stored.
  server.faults.Add({.path = "*/get_art_list", .delay = std::chrono::seconds(3)});
  OpenBattle(1);
  WaitUntil("the hand", [&] { return Sent("get_current_deck_data") == 1; });
  Pass(1);
  OnBattle([](Battle& battle) {
    battle.party[0].cards.front().status = static_cast<int>(Data::QuestBattle::StatusType::Dead);
  });
  SeeFighting();
  Pass(3);
  EXPECT_TRUE(HandAgrees());
}

TEST_F(BattleHand, ACardThatTheComputerPlaysWhileTheHandIsDealtGoes) {
  StartStill();
  auto hand = HandIds();
  // Begins to deal, and the card is reported as played before the dealing is done, so it must not
  // be laid down afterwards.
  Screen()->uiManager->DeckAllRefresh();
  Screen()->GetComponent<Controller::QuestBattle::QuestBattleNormalWaveFsm>()->OnUseSkillAttackWhenAuto(hand[1]);
  hand.erase(hand.begin() + 1);
  WaitUntil("the rest of his hand", [&] { return HandIds() == hand; });
}

// His hand kept cards that were gone, and so was never reloaded.
TEST_F(BattleHand, OnAutomaticPlayTheHandKeepsUpWithTheComputer) {
  StartStill();
  Tap("autoPlayButton");
  KillEnemies();
  WaitUntil("the way to the next wave", [] { return State() == "WaveTransitionDrama"; });
  OnBattle([](Battle& battle) {  // which others begin
    auto& cards = battle.party[0].cards;
    // Takes the first card that is still in the hand; a Dead or waiting one would change nothing
    // that HandAgrees compares.
    std::ranges::find(cards, static_cast<int>(Data::QuestBattle::StatusType::Active), &Standin::BattleCard::status)
        ->status = static_cast<int>(Data::QuestBattle::StatusType::Dead);
  });
  SeeFighting();
  WaitUntil("the same hand", [&] { return HandAgrees(); });
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 1'000'000;
  });
  SetStandsStill(true);
  // After so long without a push the loading circle appears. The back key has to open and close
  // its question even then.
  Pass(9);
  See("loadingCircleObj");
  PressBack();
  SeePopup("RetireOnMenuPopup");
  PressBack();
  SetStandsStill(false);
  Pass(1);
  SeeNo("loadingCircleObj");
  WaitUntil("the same hand after a burst", [&] { return HandAgrees(); });
}

// The card that it had played last stayed in the hand until the battle refused it.
TEST_F(BattleHand, ACardOfTheComputerGoesAlsoWhenItWasSwitchedOffBeforeItIsHeardOf) {
  StartStill();
  Tap("autoPlayButton");
  WaitUntil("AUTO", [] { return Members::FindOwn().IsAi(); });
  Pass(1.2);
  SetStandsStill(true);
  // AUTO cannot be switched off at the first try, so the computer goes on playing on the server
  // while the question is open.
  server.faults.Add({.path = "*/change_ai_mode", .httpStatus = 500});
  TapAndGoOn("autoPlayButton");
  SeePopup("CommonQuestionPopup");
  Pass(2);
  // Takes back what the computer has planned next, so that its play does not go on while the hand
  // is compared.
  OnBattle([](Battle& battle) { battle.party[0].nextAction = {}; });
  Pass(2);
  server.faults.Add({.path = "*/get_current_deck_data", .errorCode = 10'001});
  Tap("okBtn");
  WaitUntil("its end", [] { return !Members::FindOwn().IsAi(); });
  // Proves the set-up: a card has been played, but its push is held back and the reading of the
  // deck was refused, so the client cannot know.
  EXPECT_FALSE(HandAgrees());
  Tap("okBtn");  // which the refusal is told with
  WaitUntil("the same hand", [&] { return HandAgrees(); });
  // The old pushes arrive now, after the hand has been put right, and must not upset it.
  SetStandsStill(false);
  Pass(3);
  EXPECT_TRUE(HandAgrees());
}

// It lay there again for good, and the battle refused it.
TEST_F(BattleHand, ACardThatWasReadAgainWhileItWasOnItsWayGoes) {
  StartStill();
  SetStandsStill(true);
  PlayFirstCard();
  // The number without the played card, whose action has not been heard of yet. A rise above it
  // shows that the reading has put the card back, and the push has to take it away again.
  const size_t left = HandIds().size();
  QuestBattleApi::GetCurrentDeckData([](const auto&) { Screen()->uiManager->FollowStoredDeck(); });
  WaitUntil("the card again", [&] { return HandIds().size() > left; });
  SetStandsStill(false);
  WaitUntil("it was played", [&] { return HandIds().size() == left && HandAgrees(); });
}

// The hand was read anew after each such play, and the next tap was lost meanwhile.
TEST_F(BattleHand, WhoPlaysOneOfTwoEqualCardsKeepsTheOtherWithoutAsking) {
  StartStill();
  AddCardToDeck(9999);  // like the first
  // The start and AddCardToDeck have read the deck already, so only a further reading counts as a
  // failure.
  const size_t asked = Sent("get_current_deck_data");
  PlayFirstCard();
  Pass(0.5);
  EXPECT_EQ(HandIds().back(), 9999);
  EXPECT_EQ(Sent("get_current_deck_data"), asked);
}

// A late answer put it back, and on automatic play such a hand was never reloaded.
TEST_F(BattleHand, ACardThatIsPlayedWhileTheHandIsReadStaysAway) {
  StartStill();
  const size_t readings = Sent("get_current_deck_data");
  // Switching AUTO on reads the deck, and the answer takes three seconds. The card is played
  // meanwhile, so the answer may be older than the play and must not bring it back.
  server.faults.Add({.path = "*/get_current_deck_data", .delay = std::chrono::seconds(3)});
  TapAndGoOn("autoPlayButton");
  WaitUntil("AUTO", [&] { return Members::FindOwn().IsAi() && Sent("get_current_deck_data") > readings; });
  const int played = HandIds().front();
  PlayOnServer(played);
  Screen()->GetComponent<Controller::QuestBattle::QuestBattleNormalWaveFsm>()->OnUseSkillAttackWhenAuto(played);
  Pass(9);
  EXPECT_TRUE(HandAgrees());
}

// The wave's data brought another hand than the one that was shown.
TEST_F(BattleHand, TheNextWaveBeginsWithTheHandThatTheServerHas) {
  StartStill();
  // Only the server knows of this play; the client has to find out from the data of the next wave.
  PlayOnServer(HandIds()[1]);
  WinWave();
  WaitUntil("the same hand", [&] { return HandAgrees(); });
}

// The hand was dealt anew with each wave, and rested.
TEST_F(BattleHand, ActiveCardsThatFindNoPlaceLeaveTheHandAsItIs) {
  StartStill();
  OnBattle([](Battle& battle) {
    auto card = battle.party[0].cards.front();
    // Adds 9001 to 9005 as Active to a hand that is already full. The stored deck then has more
    // cards than there are places, and that difference alone must not lead to dealing again.
    for (card.cardDataId = 9'001; card.cardDataId < 9'006; card.cardDataId++) battle.party[0].cards.push_back(card);
  });
  QuestBattleApi::GetCurrentDeckData([](const auto&) { Screen()->uiManager->FollowStoredDeck(); });
  WaitUntil("a full hand", [] { return Hand().size() == QuestBattleHand::deckCardMax; });
  Pass(1);
  const auto first = Hand().front();
  Screen()->uiManager->FollowStoredDeck();
  Pass(1);
  // Still true only if the card is the same object and not a newly dealt one.
  EXPECT_TRUE(first);
}

TEST_F(BattleHand, AHandThatComesWhileAnotherIsDealtIsDealtAfterIt) {
  StartStill();
  PlayOnServer(HandIds()[1]);
  // Starts dealing the old hand, which still has the played card, so that the answer of the next
  // call falls into it. The second refresh must not be dropped because the first is under way.
  Screen()->uiManager->DeckAllRefresh();
  QuestBattleApi::GetCurrentDeckData([](const auto&) { Screen()->uiManager->DeckAllRefresh(); });
  Pass(3);
  EXPECT_TRUE(HandAgrees());
}

// The server had dealt the cards and taken the SP, so there were none for the second try; the hand stayed empty.
TEST_F(BattleHand, AReloadWhoseAnswerWasLostIsInTheHandThoughTheNextIsRefused) {
  StartStill();
  EmptyHand();
  server.faults.Add({.path = "*/reload_deck", .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
  Tap("supplyCardButton");
  SeePopup("CommonQuestionPopup");
  // Added only after the first fault has been used, so it meets the repetition.
  server.faults.Add({.path = "*/reload_deck", .errorCode = 10'001});
  Tap("okBtn");
  SeeWords("Refused on demand");
  Tap("okBtn");
  WaitUntil("the new cards", [&] { return !Hand().empty() && HandAgrees(); });
}

// Each tap on the open tab once dealt the hand anew, and its cards rested for three seconds.
TEST_F(BattleHand, ATapOnItsOwnTabLeavesTheHandAsItIs) {
  StartStill();
  TapAndGoOn("closeArtTab");
  Pass(0.2);
  // A hand dealt anew would still rest at this point, and the tap would send nothing.
  PlayFirstCard();
  EXPECT_EQ(Sent("skill_exec_player"), 1u);
}

TEST_F(BattleHand, AnEmptyListOfArtsSaysSoAndTheBackKeyLeavesIt) {
  StartStill();
  OnBattle([](Battle& battle) { battle.party[0].arts.clear(); });
  Tap("closeSkillTab");
  SeeText("noArt", "No Nightmare is equipped");
  // With the list open the back key returns to the hand, instead of asking about retiring as it
  // does elsewhere.
  PressBack();
  SeeNoPopup();
  Pass(4);
  PlayFirstCard();
  EXPECT_EQ(Sent("skill_exec_player"), 1u);
}

// It once stayed empty until the hand had been opened meanwhile.
TEST_F(BattleHand, ARefusedListOfArtsIsFetchedByTheNextTap) {
  StartStill();
  server.faults.Add({.path = "*/get_art_list", .errorCode = 10001});
  for (const char* button : {"closeSkillTab", "okBtn", "closeSkillTab"}) Tap(button);
  See("artButtonGroup/content#0");
}

TEST_F(BattleHand, AnArtLowersTheCostOfItsElementWhileItLasts) {
  constexpr int windfall = 3032;  // halves the SP of wind skills
  StartStill();
  const auto wind = Hand()[1], water = Hand()[0];
  OnServer([](Player& ann) {
    auto& art = Standin::QuestBattle::BattleOf(ann)->art;
    art.artMstId = windfall;
    art.initiator = Standin::QuestBattle::BattleOf(ann)->party[1].userId;
    // The art begins in 3 seconds and lasts 8, which leaves time to see the full cost before it,
    // the lower one during it and the full one again.
    art.startTime = ann.world.Now().AddSeconds(3);
    art.endTime = art.startTime.AddSeconds(8);
  });
  See("ownArtTimer");
  EXPECT_EQ(wind->ActualSp(), wind->needSp);
  WaitUntil("the lower cost", [&] { return wind->ActualSp() == wind->needSp / 2; });
  // The other element serves as the control: its cost must not move while the wind card's is
  // halved.
  EXPECT_EQ(water->ActualSp(), water->needSp);
  Shot("marks");
  WaitUntil("the full cost", [&] { return wind->ActualSp() == wind->needSp; });
}

TEST_F(BattleHand, TheDevelopersPanelAsksTheServer) {
  StartStill();
  SceneObject::Create("debug", &Screen()->uiManager->GetObject())
      ->AddComponent<View::QuestBattle::QuestDebugCanvasView>();
  Pass(0.1);
  Tap("debug/menuButton");
  Tap("debugPanel#3");
  EXPECT_EQ(Sent("debug_recover_sp"), 1u);
}

struct BattleHandWithout : BattleHand, testing::WithParamInterface<std::string> {};
// The call's name becomes part of the test's name, where GoogleTest accepts only letters, digits
// and underscores.
INSTANTIATE_TEST_SUITE_P(, BattleHandWithout, testing::Values("get_current_deck_data", "get_art_list"),
                         [](const auto& call) { return call.param; });

TEST_P(BattleHandWithout, ThatCallTheBattleLeadsToTheTitle) {
  server.faults.Add({.path = "*/" + GetParam(), .errorCode = 10001});
  OpenBattle(1);
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
  // The wave must not have been started for a player who never got into the battle.
  EXPECT_EQ(Sent("wave_start"), 0u);
}

TEST_F(BattleHand, ALethalArtMarksTheCardsThatBlockItUntilItStrikes) {
  patience = 120;
  StartStill(9901, "GveBattleController");
  See("lethal_weapon_start_effect_0001");
  See("ultimateCountSkill");
  Pass(1);
  Shot("charge");
  See("lethal_weapon_attack_effect_0001");
  Pass(0.8);
  Shot("strike");
  // After the strike the count, the charge and the marks all have to go, or cards would stay
  // marked for an art that is over.
  SeeNo("ultimateCountSkill");
  SeeNo("lethal_weapon_start_effect_0001");
  SeeNo("planeFocusInvalid");
}

TEST(RaidBossSkinTest, IsNamedAfterTheLostPartsInAnyOrder) {
  EXPECT_EQ(Manager::QuestBattle::RaidBossSkin::Name({}), "Full");
  // R and L come in this order and still give LR, so the parts are sorted before they are joined.
  // No lost part gives Full and not an empty name.
  EXPECT_EQ(Manager::QuestBattle::RaidBossSkin::Name({"R", "L"}), "LR");
}

}  // namespace Play
