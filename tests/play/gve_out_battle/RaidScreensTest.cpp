#include "game/data/gve_out_battle/GveOutBattleValues.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/event_handler/quest_out_battle/QuestResultInitialData.h"
#include "standin/card/Decks.h"
#include "standin/quest/QuestBattles.h"
#include "tests/play/gve_out_battle/RaidWalk.h"

namespace Play {

TEST_F(RaidWalk, ABossIsSummonedAndFought) {
  // Day 5 is 26 December plus four days, so 30 December at noon, which lies inside the span that
  // GveTop shows below.
  GoTo(5);
  Join(25);
  Start("QuestMenu");
  Tap("raidButtonOpen");
  SeeScreen("GveTop");
  SeeWords("12/28 15:00～1/4 14:59");
  SeeText("itemNum", "25");
  SeeText("guildRanking", "0");  // without a score
  Tap("summonTopButton");
  SeeScreen("GveSummonTop");
  // List entries count from 0 and places from 1, so summonList#1 is the place that Enter(ben, 2)
  // goes into further down.
  Tap("summonList#1/summonButton");
  SeeScreen("GveLevelSelection");
  // The guild has 25, so the level that lacks 35 costs 60. The first level costs 20, which leaves
  // the 5 that the confirmation announces.
  SeeWords("Summoning materials missing: 35");
  Tap("parent/content#0/questBossDetailPopupButton");
  SeePopup("QuestStageBossEnemyConfirmPopup");
  Tap("closeButton");
  Tap("parent/content#0/summonConfirmPopupButton");
  SeePopup("GveSummonConfirmPopup");
  SeeText("guildItemNumAfter", "5");
  Tap("summonOkButton");

  SeeScreen("GveSummonTop");
  SeeText("guildItemNum", "5");
  Tap("summonList#1/summonJoinMemberButton");
  SeePopup("GveSummonJoinMemberPopup");
  SeeText("joinMemberNum", "Players: 0/5");
  Tap("closeButton");
  AddPlayer("ben");
  // Ben has to be admitted before he enters, because Enter looks for the boss among the places of
  // this guild. The open screen learns of him through the update button, and the count goes from
  // 0/5 to 1/5.
  OnServer("ben", [](Player& ben) {
    Standin::Admit(ben.world, *Standin::FindGuild(ben.world, guildId), ben.account.userId);
    Enter(ben, 2);
  });
  Tap("updateButton");
  SeeWords("Players: 1/5");
  Tap("summonList#1/summonJoinMemberButton");
  Tap("parent/memberScroll#0/characterParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("GveSummonTop");
  Tap("summonList#1/joinSummonBattleButton");
  SeeScreen("GveStandBy");
  Tap("selectDeckScrollSnapSelector/content#0/weaponSpecialEffectButtonView");
  SeePopup("GveSpecialEffectPopup");
  Tap("closeButton");
  Tap("questDeckDetailButton");
  SeePopup("DeckSetConfirmPopUpParts");
  Tap("closeButton");
  Tap("startOnButton");
  SeeScreen("GveBattleController");
  // Asks the server as well, since a battle screen alone doesn't prove that the player was entered
  // there.
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::IsInRaid(ann)); });
  // The condition turns true only after six seconds, so the wait serves to look at the panel again
  // and again while it slides in. A move from 400 to 350 is a step of 50 and passes; from 400 to
  // 280 it is 120 and fails. The first position seen has nothing to be compared with, which is why
  // a last of 0 is skipped.
  const double end = Time::Now() + 6;
  WaitUntil("the boss has come", [&, last = 0.0f]() mutable {  // his name slides in with him, and doesn't jump
    const auto panel = SceneObject::FindFirst<View::Common::QuestBossStatusParts>();
    const float x = panel ? panel->GetObject().GetTransform().AnchoredPosition().x : 0;
    constexpr float longestStep = 100;
    if (last > 0) EXPECT_LT(last - x, longestStep);
    last = x;
    return Time::Now() >= end;
  });
  SeeFighting();
  HoldComputer();
  Tap("menuHomeButton");
  SeeWords("your guild loses the boss");
  Shot("giving up");
  Tap("cancelButton");
  // Fells the player directly in the battle, without waiting for the boss to do it. The own id is
  // looked up when the lambda is built, not when it runs.
  OnBattle([own = Members::FindOwn()->userId](Battle& battle) { battle.FindPlayer(own)->hp = 0; });
  Tap("deathSingle/leftButton");
  SeeWords("your guild loses the boss");
  Shot("fallen");
  Tap("retireSelected/rightButton");
  SeeScreen("Mypage");  // the boss is in no list of stages
}

// Each of the two has a client of his own.
TEST_F(RaidWalk, OneOfTwoGivesUpAndLeavesTheStage) {
  GoTo(5);
  Join(25);
  OnServer([](Player& ann) { Standin::Summon(ann, {1, 1}); });
  // Both clients take the same way in. Entry 0 is the place where the boss was summoned just
  // above.
  const auto enter = [this] {
    Start("GveSummonTop");
    Tap("summonList#0/joinSummonBattleButton");
    Tap("startOnButton");
    SeeFighting();
  };
  // The order of the three runs matters: the player enters and leaves the battle running, Bob
  // joins and retires, and then the player's client starts afresh and finds him gone.
  EarlierRun([&] {
    enter();
    HoldComputer();
  });
  EarlierRunOf("bob", [&] {
    OnServer("bob", [](Player& bob) {
      Standin::Admit(bob.world, *Standin::FindGuild(bob.world, guildId), bob.account.userId);
    });
    enter();
    Tap("menuHomeButton");
    Tap("retireButton");
    SeeScreen("Mypage");
  });
  // A fresh start offers the way back into the running battle, so no raid screen is passed on the
  // way.
  Start();
  Tap("okBtn");
  SeeFighting();
  const auto party = Members::FindBySide(SideType::Lhs);
  // Bob is found by his retirement and not by a fixed rank. With rank 2, the object looked for is
  // "Own2".
  const auto bob = std::ranges::find_if(party, [](const auto& member) { return member->isRetire; });
  ASSERT_NE(bob, party.end());
  const auto place = fmt::format("Own{}", (*bob)->memberRank);
  SeeNo(place);
  See("Own1");
  Shot("without him");
  // The same name has to be visible again afterwards, now with whoever has filled the place.
  FillLeaversPlace();
  See(place);
  KillEnemies();
  SeeScreen("GveResult");
  Shot("result");
}

TEST_F(RaidWalk, TheLastBattlesDeckStaysChosenAfterAnotherWasDeleted) {
  using Data::GveOutBattle::GveStandByValue;
  GoTo(5);
  Join(25);
  int third = 0;
  OnServer([&](Player& ann) {
    Standin::Summon(ann, {1, 1});
    // Three copies make sure that there is a third deck to choose and another one behind it.
    for (int copy = 0; copy < 3; copy++) Standin::AddDeck(ann, Standin::MainDeckOf(ann));
    auto& decks = Standin::DecksOf(ann);
    // The id is read before the second deck is erased. Afterwards the same deck lies at index 1,
    // while index 2 holds the one that followed it.
    third = decks.at(2).deckDataId;
    decks.erase(decks.begin() + 1);
  });
  Start("GveSummonTop");
  // Index and id now point to different decks: 2 is where the deck used to be, and the id still
  // names it. The id has to win, both on entering and after the detour through GveHowToPlay.
  StoredValueBase::SetValue(GveStandByValue{.selectedDeckIndex = 2, .selectedDeckDataId = third});
  Tap("summonList#0/joinSummonBattleButton");
  SeeScreen("GveStandBy");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(StoredValueBase::GetValue<GveStandByValue>().selectedDeckDataId, third);
  BaseController::Instance()->OnTransitionSceneStart("GveHowToPlay");
  SeeScreen("GveHowToPlay");
  Tap("backButton");
  SeeScreen("GveStandBy");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(StoredValueBase::GetValue<GveStandByValue>().selectedDeckDataId, third);
}

TEST_F(RaidWalk, WhoLosesWhileGatheringComesBackToTheRaidsStages) {
  GoTo(5);
  Join();
  // Coming from the quest menu is told to the screen, as there is no earlier screen that it could
  // know this from.
  Start("GveTop", GveTopInitialData{GveTopInitialData::FromScene::questMenu});
  Tap("gveCollectionAreaButton");
  Tap("navigatorTalkSkipButton");
  Tap("scroller#0/questSelectStageButton");
  StartQuest();
  SeeFighting();
  // Calls the screen's handler directly and so passes over the battle's menu. The way back has to
  // lead to the raids' own stages, and from there to GveTop.
  Screen()->OnClickRetire();
  SeeScreen("GveQuestStageMenu");
  SeeThatPlayerCanGoOn();
  Shot("stages");
  PressBack();
  SeeScreen("GveTop");
}

TEST_F(RaidWalk, WhoGivesUpABossAtHomeReadsWhatIsLostAndStillSeesThatTheGuildHasAnother) {
  GoTo(5);
  // Two bosses of the first level cost 20 each, so 40 is just enough for both.
  Join(40);
  OnServer([](Player& ann) {
    for (const int openNo : {1, 2}) Standin::Summon(ann, {openNo, 1});
    // Only the first boss is fought. The second stays summoned, and it is the reason why the
    // button is still there at the end.
    Enter(ann, 1);
  });
  Start();
  SeeWords("your guild loses the boss");
  Shot("question");
  Tap("cancelBtn");
  // The answer is sent in the background. Without waiting for the request, the button could be
  // checked while the battle still counts as running.
  WaitUntil("the end of the battle", [this] { return !server.requests.All("*/user_retire").empty(); });
  Pass(1);
  See("raidAppearButton");
}

// Two members choose the same place at once: only one of them pays. The other sees at once who stands there.
TEST_F(RaidWalk, WhoIsTooLateReadsSoAndComesBack) {
  GoTo(5);
  Join(50);
  Start("GveSummonTop");
  Tap("summonList#0/summonButton");
  Tap("parent/content#0/summonConfirmPopupButton");
  // Takes the place while the confirmation is already open, so the client still believes it to be
  // free.
  OnServer([](Player& ann) { Standin::Summon(ann, {1, 1}); });
  Tap("summonOkButton");
  SeePopup("CommonOKPopup");
  SeeWords("Somebody else was faster");
  Tap("okBtn");
  SeeScreen("GveSummonTop");
  // 50 less one payment of 20. Had the refused attempt been charged too, 10 would be left.
  EXPECT_EQ(Raid().materials, 30);
  SeeNo("summonList#0/summonButton");
  Tap("summonList#1/summonButton");
  Tap("parent/content#0/summonConfirmPopupButton");
  // The client last saw 30 and lets the player go on. With 5 left and a price of 20, it is the
  // server that refuses.
  OnServer([](Player& ann) { Standin::RaidOf(ann.world, guildId).materials = 5; });
  Tap("summonOkButton");
  SeeWords("Your guild hasn't enough materials.");
  Tap("okBtn");
  SeeScreen("GveSummonTop");
  // Place 1 now shows the boss whom the other member summoned.
  SeeText("summonList#0/stageName", "The Duchess of Drafts");
  PressBack();
  SeeScreen("GveTop");
  See("summoningParts");
  PressBack();
  SeeScreen("Mypage");
  Tap("raidAppearButton");
  SeeScreen("GveTop");
}

TEST_F(RaidWalk, WhatIsGatheredGoesToTheGuild) {
  GoTo(5);
  Join();
  Start("GveTop", GveTopInitialData{GveTopInitialData::FromScene::questMenu});
  Tap("gveCollectionAreaButton");
  Tap("navigatorTalkSkipButton");
  SeeScreen("GveQuestStageMenu");
  Tap("scroller#0/questSelectStageButton");
  SeeScreen("QuestUnitStandBy");
  PressBack();
  SeeScreen("GveQuestStageMenu");  // without the talk
  Tap("questEventPageWebViewButton");
  Tap("howToPlayLink");
  SeeScreen("GveHowToPlay");
  Tap("backButton");
  SeeScreen("GveQuestStageMenu");
  int questDataId = 0;
  // Wins the stage on the server without a fight. The id that comes back is what the result screen
  // needs to ask for its data.
  OnServer([&](Player& ann) { questDataId = Standin::WinBattle(ann, 46101); });
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 46101});
  SeeScreen("QuestResult");
  const auto isOver = [] { return CurrentScreen() != "QuestResult"; };
  // How many windows the result has isn't fixed here, so whichever button can be tapped is tapped
  // until the screen changes. The wait also ends when the result is gone, and the check is
  // repeated before the tap because then neither button is left.
  while (!isOver()) {
    WaitUntil("the result goes on", [&] { return CanTap("closeButton") || CanTap("okButton") || isOver(); });
    if (!isOver()) Tap(CanTap("closeButton") ? "closeButton" : "okButton");
  }
  SeeScreen("GveQuestStageMenu");
  // Join() began with 0 materials, so these 10 come from the one victory.
  SeeText("summonItemNumText", "10");
  PressBack();
  SeeScreen("GveTop");
  PressBack();
  SeeScreen("QuestMenu");
}

TEST_F(RaidWalk, TheQuestMenuShowsRaidsThatHaveBegunWhileThePlayerWasAtHome) {
  GoTo(3);
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  // The clock jumps from 28 to 30 December while the client stays at home, so what it loaded there
  // is out of date.
  GoTo(5);
  // The late answer makes the menu appear before it knows the new state, and the button has to
  // open afterwards.
  server.faults.Add({.path = "*get_gvg_view_params", .times = Fault::Always, .delay = std::chrono::milliseconds(50)});
  Tap("footerButtonViewList#1");
  See("raidButtonOpen");
}

TEST_F(RaidWalk, TheTopFollowsTheEvent) {
  // The walk goes through the season by its days: 27 December is before the raids, 28 December at
  // noon is three hours before they open, 31 December is in their midst, and 5 January is after
  // their end.
  GoTo(2);
  Start("QuestMenu");
  Tap("raidButtonClose");
  SeeWords("No raids now.");
  Tap("okBtn");
  GoTo(3);
  BaseController::Instance()->OnTransitionSceneStart("GveTop");
  See("banner");
  SeeWords("Raids are fought by guilds.");
  SeeNo("gveBattleHistoryButton");
  Tap("gveHowToPlayButton");
  SeeScreen("GveHowToPlay");
  Pass(1);
  Shot("pages");
  Tap("backButton");
  SeeScreen("GveTop");

  GoTo(6);
  PressBack();
  Tap("footerButtonViewList#1");
  Tap("raidButtonOpen");
  SeeScreen("GveTop");
  TapAndGoOn("summonTopButton");  // nothing for who is in no guild
  Tap("joinGuildPartsInEvent");
  SeeScreen("NotAffiliationGuild");

  // The player has been in no guild up to here; the steps above depend on it.
  Join();
  GoTo(7, 13);  // four in the morning
  BaseController::Instance()->OnTransitionSceneStart("GveTop");
  SeeScreen("GveTop");
  Tap("summonTopButton/lockParts");
  SeeWords("The bosses sleep from 4 to 6 (Japan time).");
  Tap("okBtn");

  GoTo(11);
  BaseController::Instance()->OnTransitionSceneStart("GveTop");
  See("gveScorePartsAfterEvent/totalScore");
  Pass(1);
  Shot("after the event");
  Tap("gveRankingButton");
}

TEST_F(RaidWalk, WhoIsRemovedMeanwhileCanGoOn) {
  GoTo(5);
  Join(25);
  Start("GveTop");
  Tap("summonTopButton");
  SeeScreen("GveSummonTop");
  // The summoning screen stays open and knows nothing of the dismissal. The refusal comes with the
  // last tap, and the guild's 25 materials have to remain untouched.
  OnServer([](Player& ann) { Standin::Dismiss(ann.world, *Standin::GuildOf(ann), ann.account.userId); });
  Tap("summonList#0/summonButton");
  Tap("parent/content#0/summonConfirmPopupButton");
  Tap("summonOkButton");
  SeeWords("You are in no guild.");
  Tap("okBtn");
  SeeScreen("Mypage");
  EXPECT_EQ(Raid().materials, 25);
  // Opened again without a guild, the screen leads to GveTop, where a guild can be joined, and not
  // home as after the refused summoning.
  BaseController::Instance()->OnTransitionSceneStart("GveSummonTop");
  SeeWords("You are in no guild.");
  Tap("okBtn");
  SeeScreen("GveTop");
  See("joinGuildPartsInEvent");
}

TEST_F(RaidWalk, AfterEachFailureThePlayerGoesOn) {
  GoTo(5);
  Join(25);
  // The walk begins with its own Start and relies on no screen that is already open, so it can be
  // run repeatedly.
  FailEachCall(
      [&] {
        Start("GveTop");
        Tap("summonTopButton");
        SeeScreen("GveSummonTop");
        Tap("summonList#0/summonButton");
        Tap("parent/content#0/summonConfirmPopupButton");
        Tap("summonOkButton");
        SeeScreen("GveSummonTop");
        Tap("summonList#0/joinSummonBattleButton");
        SeeScreen("GveStandBy");
        Tap("startOnButton");
      },
      "/api/gve/*");
}

}  // namespace Play
