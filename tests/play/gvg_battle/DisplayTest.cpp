/*
 * Tests the display of a guild battle by itself, with a battle made up in memory. OpenBattle fills
 * the shared GvgBattleDataManager, puts a Listener beside the home screen and loads one of the
 * display's scenes, which then hands itself to that Listener. Tests change the shared records, and
 * Push lets the display take them over together with a message as from the server. What the
 * player's taps cause comes back as words in the Listener, which SeeHeard compares and clears.
 * Changes of mode are started by the tests themselves, since no battle logic runs behind the
 * display.
 */
#include "game/controller/common/BaseController.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using namespace Varek::Data::GvgBattle;
using Varek::Manager::GvgBattle::GvgBattleUiManager;
using Varek::Net::Socket::GvgBattle::Response::GvgBattleSystemScheduleInfoRes;

// The guilds' ids serve as their sides too, so the own guild is on side 1.
constexpr int ownGuild = 1, enemyGuild = 2;
constexpr int rival = 11;  // in the enemy's guild

// Stands beside the screen and notes what the display tells it.
class Listener : public Component,
                 public Varek::EventHandler::Battle::IBattleEventHandler,
                 public Varek::EventHandler::GvgBattle::IGvgBattleUiEventHandler,
                 public Varek::EventHandler::GvgBattle::IGvgBattleStateEventHandler {
 public:
  // Empty until the display has introduced itself; Hud() must not be used before.
  Ref<GvgBattleUiManager> display;
  // Each call adds a word and a space, so both the order and the number of calls can be compared,
  // as in "card1 card1 card2 ".
  std::string heard;
  bool isWatching{};

  // The display learns here whether somebody merely watches. isWatching must therefore be set
  // before the scene is loaded.
  void OnSendInstance(Ref<GvgBattleUiManager> uiManager) override {
    display = uiManager;
    display->IsSpectate = isWatching;
  }
  void OnCheckBattlePlaying(std::function<void()>) override {}
  void OnUseNormalAttack() override { heard += "attack "; }
  void OnUseSkillAttack(int cardDataId) override { heard += fmt::format("card{} ", cardDataId); }  // and refuses it
  void OnUseNormalAttackSiege() override { heard += "siege "; }
  void OnUseRecoverySiegePlayer() override { heard += "repair "; }
  void OnUseRecoveryPlayer() override { heard += "revive "; }
  // The display only asks for the mode; whoever listens has to switch it on. The Listener answers
  // at once and so plays the part of the battle.
  void OnSpRecoveryModeStart(Ref<SceneObject> closeButton) override {
    closeButton->GetComponent<Varek::View::GvgBattle::GvgBattleCloseRecoverySP>()->viewCheck = true;
    display->SpRecoveryMode(true, false);
  }
  void OnSpRecoveryModeEnd() override { display->SpRecoveryMode(false, false); }
  void OnEnd() override { heard += "end "; }
  void OnResultTransition() override { heard += "result "; }
};

// The display of a guild battle, with a battle that the test makes up.
class GuildDisplayWalk : public PlayFixture {
 protected:
  Ref<Listener> listener;
  int ann{};
  DateTime start{2026, 12, 26, 12, 0, 0};  // in Japan
  // Runs when the scene is there but ExecutePlay hasn't been called yet. It is for what arrives
  // early, and must be set before OpenBattle.
  std::function<void()> whileLoading = [] {};

  static GvgBattleDataManager& Battle() { return GvgBattleDataManager::Instance(); }
  GvgBattleUiManager& Hud() const { return *listener->display; }
  // The first record is the player's, because OpenBattle clears the list and lets Ann join before
  // the rival.
  GvgBattleGuildMemberRecord& Own() const { return *Battle().gvgBattleGuildMember[0]; }

  // The battle lasts 20 minutes, and minutesGone says how many are over: the default 5 leaves 15,
  // and 19.95 leaves three seconds.
  void OpenBattle(const char* scene = "GvgBattleUIVer2", bool isWatching = false, double minutesGone = 5) {
    Start();
    SceneObject& screen = BaseController::Instance()->GetObject();
    // Hides the other canvases, so that neither pictures nor searches for objects meet the home
    // screen.
    SceneObject::ForEachRoot([](SceneObject& root) {
      if (root.GetComponentInChildren<Canvas>()) root.SetActive(false);
      return true;
    });
    for (auto* part : screen.Children()) part->SetActive(false);
    // The screen may have been among the roots just hidden. It has to be active, as the Listener
    // lives on it.
    screen.SetActive(true);
    listener = screen.AddComponent<Listener>();
    listener->isWatching = isWatching;
    const Ptr<UserModel> user = UserModelRepository::GetOwn();
    ann = user->userId;
    auto& battle = Battle();
    // The data manager is shared by the whole process, so what an earlier battle left there is
    // removed first.
    battle.Clear();
    // A spectator has the user id 0 and so matches none of the members.
    battle.SetUserData({.userId = isWatching ? 0 : ann});
    battle.gvgBattle = MakePtr<GvgBattleValue>(
        GvgBattleValue{.ownGuildDataId = ownGuild, .enemyGuildDataId = enemyGuild, .siegeMode = 1});
    // The costs are chosen to fit the 60 SP with which members join: an attack takes 15 and a
    // recovery 30.
    battle.gvgBattleGeneral =
        MakePtr<GvgBattleGeneralValue>(GvgBattleGeneralValue{.time = start.AddMinutes(minutesGone),
                                                             .startTime = start,
                                                             .timeLimit = start.AddMinutes(20),
                                                             .chargeUsedSp = 10,
                                                             .recoveryUsedSp = 30,
                                                             .attackUsedSp = 15});
    // The own guild comes first, so index 0 of the guilds is the own one and index 1 the enemy's.
    // The markup in the names must not reach the texts that quote them.
    for (const int guild : {ownGuild, enemyGuild})
      battle.gvgBattleGuild.push_back(MakePtr<GvgBattleGuildRecord>(
          GvgBattleGuildRecord{.guildDataId = guild,
                               .guildName = guild == ownGuild ? "<b>Lantern Keepers</b>" : "Moonlit Wolves",
                               .side = guild,
                               .point = guild == ownGuild ? 128'400 : 96'250}));
    Join(ann, "<i>Ann</i>", ownGuild);
    Join(rival, "<size=90>Dee</size>", enemyGuild);
    SceneManager::Load(scene);
    // Gives the scene time to hand its display to the Listener, which Hud() needs from here on.
    Pass(0.1);
    whileLoading();
    Hud().ExecutePlay(user);
    Hud().HeaderInit();
    Pass(1.2);
  }

  static void Join(int userId, const char* name, int guild) {
    Battle().gvgBattleGuildMember.push_back(
        MakePtr<GvgBattleGuildMemberRecord>(GvgBattleGuildMemberRecord{.userId = userId,
                                                                       .name = name,
                                                                       .guildDataId = guild,
                                                                       .characterMstId = 1,
                                                                       .partySequence = 1,
                                                                       .memberRank = 1,
                                                                       .hp = 1000,
                                                                       .gvgSp = 60,
                                                                       .maxHp = 1000,
                                                                       .gvgSpMax = 100}));
  }

  // The next second, as the server tells it.
  void Push(GvgBattleSystemScheduleInfoRes push = {}) {
    // Moves the battle's clock on by the same second that passes at the end, so that the two stay
    // together. The mode handed over is read from the records, so a test has to change them before
    // it pushes.
    Battle().gvgBattleGeneral->time += TimeSpan(0, 0, 1);
    const auto own = Varek::Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
    Hud().OnSystemScheduleInfo(push, own.SiegeMode(), {});
    Pass(1);
  }

  // The attacking guild's ship lies there unharmed; that of the other one is what is fought for. 0: back to the field.
  void Besiege(int attacker) {
    // Mode 1 is the field, 2 an attack by the own guild and 3 one by the enemy. This changes the
    // records alone; the test must also start the display's change of mode.
    Battle().gvgBattle->siegeMode = attacker == 0 ? 1 : attacker == ownGuild ? 2 : 3;
    Battle().gvgBattleSiege = MakePtr<GvgBattleSiegeValue>(GvgBattleSiegeValue{
        .guildDataId = attacker, .hp = 6200, .maxHp = 10'000, .startTime = start, .endTime = start.AddMinutes(7)});
  }
  template <class F>
  void Change(F&& task) {
    // The change goes on over the following frames, so a test has to let time pass before it looks
    // at the outcome.
    Hud().StartTask(task());
  }
  // Empties what was heard, so the next check covers only what came after this one. An empty
  // string demands that nothing was heard.
  void SeeHeard(const std::string& words) { EXPECT_EQ(std::exchange(listener->heard, ""), words); }
};

TEST_F(GuildDisplayWalk, EachModeHasItsControls) {
  OpenBattle();
  // The first change of mode comes from the test, as the display doesn't choose the field on its
  // own in OpenBattle.
  Change([&] { return Hud().SetBattleModeField(false, 0.1f, {}); });
  Battle().gvgBattleGuild[0]->comboCount = 218;
  Battle().gvgBattleGuild[0]->comboCurrentUserId = rival;
  Battle().gvgBattleGuild[1]->comboCount = 31;
  Push();
  Shot("field");
  SeeNo("menuSiegeRivival");

  Besiege(ownGuild);
  Change([&] { return Hud().SetBattleModeSiege(true, {}, false); });
  // With no HP left, the same screen offers the revival in place of the attack.
  Own().hp = 0;
  Push();
  Tap("recoveryButtonScript");
  // The tap came about a second after the change, while the mission is still being announced. The
  // same tap three seconds later is heard.
  SeeHeard("");
  Pass(2);
  Shot("mission");
  Push();
  Tap("recoveryButtonScript");
  SeeHeard("revive ");
  Own().hp = 1000;
  Pass(1);
  Push();
  SeeText("hpView", "6200/10000");
  // Two taps in a row must cause one attack; the button is locked after the first.
  Tap("siegeAttackButtonScript");
  Tap("siegeAttackButtonScript");
  SeeHeard("siege ");
  // Outlasts the lock of the attack before. Otherwise the silence below could come from the lock
  // and not from the missing SP.
  Pass(4.2);
  // One less than the 15 that an attack costs.
  Own().gvgSp = 14;
  Push();
  Tap("siegeAttackButtonScript");
  SeeHeard("");
  Shot("siege without SP");

  Besiege(0);
  Change([&] { return Hud().SetBattleModeField(true, 0.5f, {}); });
  Pass(5.5);
  // Enough for the 30 of a recovery, so the fallen player can revive in the field.
  Own().gvgSp = 60;
  Own().hp = 0;
  Push();
  Tap("recoveryButtonScript");
  SeeHeard("revive ");
  Shot("fallen");

  Own().hp = 1000;
  Besiege(enemyGuild);
  Change([&] { return Hud().SetBattleModeRecovery(true); });
  Pass(6);
  Push();
  See("gvgRecoveryModeUiView");
  See("buttonImageRevival");
  Shot("recovery");
}

// A combo that broke and comes back to the number last shown is written again, and its levels are told anew.
TEST_F(GuildDisplayWalk, ABrokenComboStartsAgain) {
  OpenBattle();
  auto& guild = *Battle().gvgBattleGuild[0];
  guild.comboCurrentUserId = rival;
  // The second round repeats the numbers of the first. A display that writes a combo only when it
  // differs from the last one written would still show the text for 0.
  for (int round = 0; round < 2; round++) {
    guild.comboCount = 501;
    Push();
    SeeText("ownGuildInfo/guildComboPoint", "501 combo");
    SeeText("ownGuildInfo/comboDamageBonusText", "Combo bonus: level 4, the highest");
    // The name comes without the size tag that it has in the record.
    SeeWords("Dee attacks!");
    guild.comboCount = 0;
    Push();
    SeeText("ownGuildInfo/comboDamageBonusText", "Keep the combo up for bonus level 1");
  }
}

// What the defence still had to show when it was over doesn't turn up in the field.
TEST_F(GuildDisplayWalk, AShortSiegeLeavesNothingBehind) {
  OpenBattle();
  Besiege(enemyGuild);
  Change([&] { return Hud().SetBattleModeRecovery(true); });
  // Each of the two modes is left before its announcements are over, so something is still waiting
  // when the field comes back.
  Pass(1);
  Besiege(ownGuild);
  Change([&] { return Hud().SetBattleModeSiege(true, {}, false); });
  Pass(2.5);
  Besiege(0);
  Change([&] { return Hud().SetBattleModeField(true, 0.1f, {}); });
  // Ten seconds, for anything delayed to turn up.
  for (int i = 0; i < 10; i++) Push();
  SeeNo("gvgRecoveryModeUiView");
  SeeNo("gvgSiegeModeUiView");
  SeeNo("menuSiegeRivival");
}

TEST_F(GuildDisplayWalk, ThePlayerHuntsForSpUntilTheComputerTakesOver) {
  OpenBattle();
  Change([&] { return Hud().SetBattleModeField(false, 0.1f, {}); });
  Push();
  Tap("spRecoveryButon");
  // The gauge takes this number directly; the record still says 60. The maximum of 100 comes from
  // the member's record.
  Hud().SpRecoveryModeGetSp(75);
  Pass(1);
  SeeText("mySpGaugeSpMode/mySpAmountText", "75/100");
  Shot("hunt");
  Tap("spModeCloseButton");
  EXPECT_FALSE(Varek::GvgBattleModeCheck::isSpMode);
  SeeNo("spModeView");
  // The button stays locked for a moment after the hunt, and is free again after a little more
  // than two seconds.
  EXPECT_FALSE(CanTap("spRecoveryButon"));
  Pass(2.2);
  Tap("spRecoveryButon");
  EXPECT_TRUE(Hud().SpModeCheck());

  // The hunt is open at this moment. The next push tells the display that the computer plays,
  // which must end it.
  Own().isAi = 1;
  Push();
  EXPECT_FALSE(Hud().SpModeCheck());
  See("autoModeMaskSkill");
  Tap("menuButton");
  Shot("automatic play");
  EXPECT_FALSE(CanTap("partySequenceChangeButton"));
  Own().isAi = 0;
  Push();
  Pass(1);
  SeeNo("autoModeMaskSkill");
  Shot("menu");
  // The order of the party can be changed again once the player is back in control.
  EXPECT_TRUE(CanTap("partySequenceChangeButton"));
}

TEST_F(GuildDisplayWalk, ACardThatTheBattleRefusesCanBeTappedAgain) {
  OpenBattle();
  // The cards must be in the records before the refresh, which builds the hand from them.
  // viewSequence follows the id, so card 1 is the first in the row.
  for (const int id : {1, 2})
    Battle().gvgBattleCard.push_back(
        MakePtr<GvgBattleCardRecord>(GvgBattleCardRecord{.cardDataId = id, .status = 1, .viewSequence = id}));
  Hud().DeckAllRefresh();
  Pass(5);
  // The first card is tapped twice: the second tap counts only if the refused one has set the card
  // free again.
  for (const char* card : {"deckCardGroup#0", "deckCardGroup#0", "deckCardGroup#1"}) Tap(card);
  SeeHeard("card1 card1 card2 ");
}

// The screen here answers no card of the computer's, as in a siege. Each situation asks once for the hand while it lies
// there; a plain attack is no card.
TEST_F(GuildDisplayWalk, ARefusedCardOfTheComputerIsAskedForOnceASituation) {
  const std::string call = "/api/gvg/get_current_deck_data";
  OpenBattle();
  // The failing call leaves the hand as it is, so the card goes on lying there and each new
  // situation has a reason to ask.
  server.faults.Add({.path = call, .times = Fault::Always, .errorCode = 1});
  Battle().gvgBattleCard.push_back(MakePtr<GvgBattleCardRecord>(
      GvgBattleCardRecord{.cardDataId = 1, .status = 1, .cardMstId = 7, .viewSequence = 1}));
  Hud().DeckAllRefresh();
  Pass(5);
  Own().isAi = 1;
  const auto calls = [&] { return server.requests.All(call).size(); };
  // Makes a push in which the computer acts for Ann. The history id is one more than the card's,
  // so 1 and 8 here: never 0, and different for the two actions.
  const auto play = [&](int cardMstId) {
    GvgBattleSystemScheduleInfoRes push;
    push.systemAiAct.emplace().influence.push_back(
        {.gvgHistoryId = cardMstId + 1, .actionUserId = ann, .cardMstId = cardMstId});
    Push(push);
  };
  play(0);
  // Long enough for a plain attack to be over; it must not lead to a question for the hand.
  Pass(11);
  EXPECT_EQ(calls(), 0u);
  // Card 7 is the one in the hand. The push that plays it doesn't ask yet; the two that follow ask
  // once each, which gives 1 and then 2.
  play(7);
  Pass(3);
  EXPECT_EQ(calls(), 0u);
  Push();
  Pass(3);
  EXPECT_EQ(calls(), 1u);
  Push();
  Pass(3);
  EXPECT_EQ(calls(), 2u);
}

// The hand is empty, and the battle ends before the computer's last action is over.
TEST_F(GuildDisplayWalk, AfterTheEndNobodyBuysCardsForThePlayer) {
  // Three seconds are left. The push starts the computer's play, and the six seconds after it
  // reach past the end.
  OpenBattle("GvgBattleUIVer2", false, 19.95);
  Own().isAi = 1;
  Push();
  Pass(6);
  SeeHeard("end ");
  EXPECT_EQ(server.requests.All("/api/gvg/*deck*").size(), 0u);
}

// Also in the layout that is hidden.
TEST_F(GuildDisplayWalk, TheGuildsLatestWordsAreShown) {
  OpenBattle();
  // Just as long as the line allows. With one more character, the text is cut to 40 and two dots,
  // which makes 42 again.
  const std::string longest = "Here are forty-two letters, and all of the";
  Hud().ViewChatTextInTextLine(ann, "Gone soon");
  Hud().ViewChatTextInTextLine(ann, longest);
  Hud().ViewChatTextInTextLine(rival, "Not for you");
  Pass(1);
  SeeText("chatTextScrollPos", "Ann:" + longest);
  Hud().ViewChatTextInTextLine(ann, longest + "!");
  // There is room for two pinned messages. The third pushes out "First", and the older of the
  // remaining two moves to the left.
  for (const char* pin : {"First", "Attack their healer behind the row", "Hold the row"}) {
    Hud().ViewPinChatTextInPinTextLine(ann, pin);
    Pass(1);
    Shot(pin);
  }
  Change([&] { return Hud().SetBattleModeField(false, 0.1f, {}); });
  Pass(0.5);
  Hud().ShowActionValue(123'456, Varek::ActionFlag::Recovery, 1, {}, true, true);
  Hud().ShowActionValue(9'876, Varek::ActionFlag::Damage, 1, {3, 2, 0}, true, true);
  Pass(0.4);
  Shot("values");
  SeeText("chatTextScrollPos", "Ann:Here are forty-two letters, and all of t..");
  SeeText("chatPinLeftTextScrollPos", "Attack their healer behind..");
  SeeText("chatPinRightTextScrollPos", "Hold the row");
  Tap("spRecoveryButon");
  // The hunt has its own copy of the lines, which was hidden while the messages came in and must
  // have taken them over all the same.
  SeeText("spModeView/chatTextScrollPos", "Ann:Here are forty-two letters, and all of t..");
  SeeText("spModeView/chatPinRightTextScrollPos", "Hold the row");
  Shot("hunt");
}

// The chat's first list comes while the cards' pictures still load, and only once.
TEST_F(GuildDisplayWalk, WhatWasSaidBeforeThePlayerCameIsShown) {
  // The rival belongs to the enemy's guild, so his message must not appear, however early it
  // comes.
  whileLoading = [this] {
    Hud().ViewChatTextInTextLine(ann, "Hello");
    Hud().ViewPinChatTextInPinTextLine(ann, "Hold the row");
    Hud().ViewPinChatTextInPinTextLine(rival, "Not for you");
  };
  OpenBattle();
  SeeText("chatTextScrollPos", "Ann:Hello");
  // A single pinned message takes the left place.
  SeeText("chatPinLeftTextScrollPos", "Hold the row");
}

TEST_F(GuildDisplayWalk, TheBattleEndsOnce) {
  // Leaves three minutes and three seconds. Four seconds later it is less than three minutes, and
  // the alert must be there, though no push has come in between.
  OpenBattle("GvgBattleUIVer2", false, 16.95);
  SeeNo("battleTimerAlert");
  Pass(4);
  See("battleTimerAlert");
  // The end is asked for here and is reported a few seconds later. The push in between must
  // neither hurry it nor report it a second time.
  Hud().EndBattleForDebug();
  Push();
  SeeHeard("");
  Pass(5);
  SeeHeard("end ");
  SeeText("limitTime", "0:00");

  Hud().ResultEffectView(EndType::Judge, false, false);
  Pass(1.5);
  Shot("judging");
  Hud().ResultEffectView(EndType::Win, false, false);
  Pass(1);
  // The result can't be tapped away while it is still building up; three seconds later it can.
  EXPECT_FALSE(CanTap("resultBackgroundMask"));
  Pass(3);
  Shot("win");
  Tap("resultBackgroundMask");
  SeeHeard("result ");
}

TEST_F(GuildDisplayWalk, WhoWatchesSeesTheResultWithRoomForTheChat) {
  OpenBattle("GvgVOZSupporterUIVer2", true);
  Push();
  SeeNo("footer");
  Hud().UpdateTotalPointForRealTime(1000, 3000);
  Hud().ResultEffectView(EndType::Lose, true, false);
  Hud().SetResultTextForRealTime(false);
  Pass(2);
  SeeText("ownGuildInfo/guildPoint", "1,000");
  const auto needle = [&] { return ObjectAt("gaugeBar")->GetTransform().Rotation(); };
  // The needle follows the enemy's share of the points: 3000 of 4000 on a scale of 90 degrees is
  // 67.5, and equal points give 45.
  EXPECT_FLOAT_EQ(needle(), 67.5f);
  Shot("defeat");
  // With 0 to 0 there is no share to work out. The needle must get over that and stand in the
  // middle at 1000 to 1000.
  for (const int points : {0, 1000}) Hud().UpdateTotalPointForRealTime(points, points);  // a replay that begins anew
  Pass(1);
  EXPECT_FLOAT_EQ(needle(), 45);
}

TEST_F(GuildDisplayWalk, WhoHasFoughtBeforeOthersKeepsTheMenu) {
  OpenBattle("GvgVOZPlayerUIVer2");
  Change([&] { return Hud().SetBattleModeField(false, 0.1f, {}); });
  Push();
  EXPECT_TRUE(CanTap("spRecoveryButon"));
  // Shown twice on purpose: a repeated result must not disturb the menu that is tapped below.
  for (int i = 0; i < 2; i++) Hud().ResultEffectView(EndType::Lose, true, false);
  Hud().SetResultTextForRealTime(true);
  // Takes away the controls of the fight, while the menu's button stays for the player to leave
  // by.
  Hud().SetButtonsOffForRealTimeParticipant();
  Pass(2);
  EXPECT_FALSE(CanTap("spRecoveryButon"));
  EXPECT_FALSE(CanTap("autoPlayButtonBaseMenu"));
  Tap("menuButton");
  Pass(1);
  Shot("menu");
}

TEST_F(GuildDisplayWalk, AReplayHasNoControlsOfTheFight) {
  OpenBattle("GvgReplayUIVer2", true);
  Push();
  SeeNo("footer");
  Shot("replay");
}

}  // namespace
}  // namespace Play
