#include <fmt/ranges.h>

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "game/event_handler/quest_out_battle/QuestUnitStandByInitialData.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"
#include "tests/play/RandomFixture.h"
#include "tests/play/Sight.h"

// Whole quest battles, alone and with others who are ahead, lag behind, fall, leave or come late, while calls fail, the
// relay breaks or stands still, files come late, the device sleeps, and the player taps whatever there is, or lets the
// battle repeat itself. In between the lines are good for a while: then screen and server must agree. Each battle must
// end, and lead back home or into the next lap.
//
//   SEED=7 BATTLES=20 TRACE=1 build/test/test_play --gtest_filter='*BattlesOnBadLines*/0'
namespace Play {
namespace {

using namespace Standin::QuestBattle;
using Engine::Json;
using Standin::Account;

// Battles per seed when the setting BATTLES isn't given.
constexpr int briefBattles = 2;
// Counted in passes of one second each, so these are seconds too, though of a loop and not of a
// clock.
constexpr int longestWayIn = 120, longestIdling = 60;
constexpr double longestTrouble = 60, longestAgreeing = 60, longestEnd = 240;  // seconds

// With a talk, reinforcements, bound arts, two bosses in a row, and one that is there to be lost.
constexpr int raid = 9901, richStages[] = {2, 6, 9, 42, 702, raid};
// Marked as cleared before the test starts. Battles that repeat themselves are drawn from these
// alone.
constexpr int clearedStages[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 41, 701};
constexpr int starwisps = 65;  // an area without battles

// Another player, of whom there is nothing but the line. So the server waits for him between the waves as for every
// client. Server's thread only.
class Partner final : public Standin::WebSocket {
 public:
  explicit Partner(std::string uuid) : uuid(std::move(uuid)) {}
  ~Partner() override { Vanish(); }
  const std::string uuid;

  // The relay's callback doubles as the sign of an open line: Accept has to set it, since Enter
  // calls it right afterwards, and Vanish takes it away.
  bool IsConnected() const { return static_cast<bool>(onText); }

  // Speaks the Socket.IO framing by hand: 40 connects to the namespace, 42 carries an event. The
  // request is written to a string first and then put into the array, so it is JSON within JSON,
  // as in 42/march,["room_join","{...}"]. On an open line only the join is sent again.
  void Enter(World& world, const std::string& room) {
    if (!IsConnected()) {
      world.relay.Accept(*this);
      onText("40/march,");
    }
    // The account and the cookie below must carry the same session id, for this player never logs
    // in through a client.
    Account& account = world.Find(uuid)->account;
    account.sessionId = "session";
    const Json headers = Json::Object({{"Cookie", "PHPSESSID=session"}, {"Uuid", uuid}});
    const Json request = Json::Object(
        {{"room_id", room}, {"custom_headers", headers}, {"redirect_url", "http://relay/json/quest_battle/join_room"}});
    onText("42/march," + Json::Array({"room_join", request.Write()}).Write());
  }
  // Both callbacks are taken away before the relay hears of it, so a second call, such as the one
  // from the destructor, does nothing.
  void Vanish() {
    onText = nullptr;
    if (const auto close = std::exchange(onClosed, nullptr)) close();
  }

 private:
  void Send(std::string text) override {
    if (text == "2") onText("3");  // to the relay's heartbeat
  }
  void Cut() override {}
};

// The parameter is the seed for the random draws. The fixture keeps the partners alive over all
// laps of a battle and lets them go before the next battle.
class BattlesOnBadLines : public RandomFixture, public testing::WithParamInterface<int> {
 protected:
  BattlesOnBadLines() : RandomFixture(GetParam()) {
    // An error in the log fails the test even if the battle goes on well, unless the line contains
    // one of these phrases. A new kind of trouble that logs errors needs its phrase here.
    Log::SetListener([](LogLevel level, std::string_view line) {
      constexpr const char* expected[] = {"The relay's call", "Failed downloading", "[画像がない]"};
      const auto tells = [&](const char* words) { return line.find(words) != line.npos; };
      if (level == LogLevel::Error && std::ranges::none_of(expected, tells)) ADD_FAILURE() << "An error: " << line;
    });
  }
  // Destroying a partner closes his line and so calls into the relay, which has to happen on the
  // server's thread.
  ~BattlesOnBadLines() override {
    server.Run([&](World&) { partners.clear(); });
  }

  // The others leave even after a failure. Only the way home is skipped then, as the screen may be
  // stuck anywhere.
  void PlayBattle() {
    if (!Begin()) return;
    do PlayLap();
    while (!HasFailure() && HasNextLap());
    LeaveOthers();
    if (!HasFailure()) GoHome();
  }

 private:
  // Matches by ending, because there is more than one such screen: the raid, for one, opens
  // GveBattleController.
  static bool IsInBattle() { return CurrentScreen().ends_with("BattleController"); }
  // Screen() is asked only once the battle is known to be there, so the order of the two
  // conditions matters.
  static bool IsOnLaps() { return IsInBattle() && Screen()->IsAutoLap(); }
  std::string WhereHeIs() const override { return IsInBattle() ? State() : CurrentScreen(); }

  // Plays one to four rounds of trouble and calm: if 2 is drawn, calms runs through 2, 1 and 0,
  // which makes three. Up to three others may join during the lap.
  void PlayLap() {
    joinsLeft = Below(4);
    for (int calms = Below(4); calms >= 0 && IsInBattle() && !HasFailure(); calms--) {
      const double troubleEnds = Time::UnscaledNow() + Below(longestTrouble);
      while (Time::UnscaledNow() < troubleEnds && IsInBattle() && !HasFailure()) StepOnBadLines();
      // Has to come before the comparison, or a held-up answer would count as a disagreement.
      MendLines();
      // The battle may have ended during the trouble, and then there is nothing left to compare.
      if (IsInBattle()) SeeAgreement();
      if (!HasFailure() && IsFighting()) SeeThatHeCanFight();
    }
    if (!HasFailure()) SeeEnd();
  }

  // --- The way into the battle

  bool Begin() {
    bool wantsLaps = OneIn(5);
    // The raid must stay last in richStages: hasRaided counts as 1 when true, so the draw is among
    // six stages at first and among the first five afterwards.
    const int stage = wantsLaps  ? clearedStages[Below(std::size(clearedStages))]
                      : OneIn(2) ? richStages[Below(std::size(richStages) - hasRaided)]
                                 : AnyStage();
    hasRaided |= stage == raid;
    Tell(fmt::format("begin stage {}", stage));
    // HasNextLap may have emptied it in the battle before.
    OnServer([](Player& ann) { Standin::StaminaOf(ann) = 100; });
    if (OneIn(4)) HoldFilesUp();
    const auto screen = BaseController::Instance();
    if (stage == raid)  // which the screen then opens by itself
      screen->OnTransitionSceneStart("GveBattleController", QuestBattleInitialData{.questStageMstId = raid});
    else
      screen->OnTransitionSceneStart("QuestUnitStandBy", !wantsLaps && OneIn(3)
                                                             ? BattleOfOthers(stage)
                                                             : QuestUnitStandByInitialData{.questStageMstId = stage});
    // Taps at most a button or so a second, whichever is there, until the battle's screen appears.
    // A continue still runs Pass(1), so the screen has time to react before the next look.
    for (int second = 0; second < longestWayIn; second++, Pass(1)) {
      if (IsInBattle()) return true;
      // Tried before the start button, and given up once it has been tapped, so that a second tap
      // doesn't undo the first.
      if (wantsLaps && TapIfThere("questAutoLapButton")) wantsLaps = false;
      if (CurrentScreen() == "QuestUnitStandBy" && TapIfThere("startOnButton")) continue;
      if (TapIfThere("firstSelectItemBtn")) continue;
      if (!TapIfThere("skipButton") && !TapIfThere("scenarioSceneSkipButton")) TapIfThere("okBtn");
    }
    ADD_FAILURE() << "The player doesn't come into the battle.\n" << Sight::Describe();
    return false;
  }

  // The laps end with a defeat, or with his AP, of which he is told.
  bool HasNextLap() {
    // Relies on isOnLaps as it was noted during the battle, since the result screen can't tell any
    // more.
    if (!isOnLaps || CurrentScreen() != "QuestResult") return false;
    // Without stamina the next lap can't be paid, so this brings about the ending with a message
    // in about a third of the cases.
    if (OneIn(3)) OnServer([](Player& ann) { Standin::StaminaOf(ann) = 0; });
    for (int second = 0; second < longestWayIn; second++, Pass(1)) {
      if (IsInBattle()) {
        Tell("the next lap");
        return true;
      }
      ReadPopup();
      // A message instead of a battle is the regular end of the laps and no failure. It is read
      // first, so that its words are in the trace.
      if (!CurrentPopup().empty()) return false;
    }
    ADD_FAILURE() << "The next lap doesn't begin.\n" << Sight::Describe();
    Shot("no lap");
    return false;
  }

  // Asks the server's own check for each stage and takes a refusal as a no, so the choice follows
  // the player's progress. The raid is left out because Begin opens it in a different way and only
  // once. The list must not be empty, as one entry is picked without asking.
  int AnyStage() {
    std::vector<int> open;
    OnServer([&](Player& ann) {
      for (const auto& stage : ann.world.Master().All<Standin::QuestStageMstRecord>()) {
        try {
          Standin::RequirePlayable(ann, stage.questStageMstId);
          if (stage.questStageMstId != raid && stage.questAreaMstId != starwisps) open.push_back(stage.questStageMstId);
        } catch (const Standin::ApiError&) {
        }
      }
    });
    return open[Below(open.size())];
  }

  // A partner opens the battle and starts its first wave, so he is already ahead when the player
  // comes. If the stage is locked for him, questDataId stays 0 and the player gets the data for
  // starting alone. That partner remains in the list without a battle, and LetAct passes over him.
  QuestUnitStandByInitialData BattleOfOthers(int stage) {
    const std::string host = NewPartner();
    int questDataId = 0;
    OnServer(host, [&](Player& player) {
      if (Standin::IsStageLocked(player, stage)) return;
      Battle& battle = Standin::QuestBattle::OpenBattle(
          player, {.questStageMstId = stage, .joinStatus = static_cast<int>(QuestJoinStatus::Anyone)});
      questDataId = battle.questDataId;
      Moment moment{battle, player.world.Master(), player.world.Now()};
      partners.back()->Enter(player.world, battle.RoomId());
      StartWave(moment, battle.WaveMstId());
    });
    if (questDataId == 0) return {.questStageMstId = stage};
    Tell("join " + host);
    return {.questStageMstId = stage,
            .questStartType = QuestStartType::JoinBattle,
            .battleNum = 1,
            .questDataId = questDataId};
  }

  // --- The others

  std::string NewPartner() {
    // The count goes on over all battles of a test, so no name and no uuid is used twice.
    const std::string name = fmt::format("partner{}", ++partnerCount);
    AddPlayer(name);
    // He gets a copy of the player's progress, so that the stages open to her are open to him as
    // well.
    OnServer(
        [&](Player& ann) { ann.world.Find(name)->All<Standin::StageProgress>() = ann.All<Standin::StageProgress>(); });
    partners.push_back(std::make_unique<Partner>(name));
    return name;
  }

  // The partner is created first and may then find no place: the battle must exist, still be going
  // on, have a free rank and be on a stage open to him. He becomes a fighter before he enters the
  // room.
  void LetOneJoin() {
    const std::string name = NewPartner();
    OnServer([&](Player& ann) {
      Battle* battle = BattleOf(ann);
      Player& joiner = *ann.world.Find(name);
      if (!battle || battle->IsOver() || !HasFreeRank(*battle)) return;
      if (Standin::IsStageLocked(joiner, battle->questStageMstId)) return;
      TakePartIn(joiner, *battle, 0);
      partners.back()->Enter(ann.world, battle->RoomId());
    });
    Tell(name + " joins");
  }

  void LetOthersAct() {
    if (joinsLeft > 0 && OneIn(10)) {
      joinsLeft--;
      LetOneJoin();
    }
    for (const auto& partner : partners) {
      // Each partner acts in about one step of six, independently of the rest.
      if (!OneIn(6)) continue;
      std::string deed;
      OnServer(partner->uuid, [&](Player& player) {
        // Caught inside the server's call, so that a refusal becomes a line in the trace and
        // doesn't end the test.
        try {
          deed = LetAct(*partner, player);
        } catch (const Standin::ApiError& refusal) {
          deed = fmt::format("is refused: {}", refusal.what());
        }
      });
      if (!deed.empty()) Tell(partner->uuid + " " + deed);
    }
  }

  // Does at most one deed and returns its words for the trace, or nothing if he had nothing to do.
  // The order of the checks is the order of precedence: a finished battle first, then retiring and
  // the line, and only then the fight. The odds multiply with those in LetOthersAct, so he retires
  // about once in 6 * 40 = 240 steps.
  std::string LetAct(Partner& partner, Player& player) {
    Battle* battle = BattleOf(player);
    if (!battle) return "";
    Moment moment{*battle, player.world.Master(), player.world.Now()};
    Fighter& own = *battle->FindPlayer(player.account.userId);
    if (battle->IsOver()) {
      own.isDone = true;
      partner.Vanish();
      return "leaves";
    }
    if (OneIn(40)) {
      Standin::RetireFromBattle(player);
      partner.Vanish();
      return "retires";
    }
    if (!partner.IsConnected()) {
      partner.Enter(player.world, battle->RoomId());
      return "comes back";
    }
    if (OneIn(30)) {
      partner.Vanish();
      return "loses the line";
    }
    if (battle->Is(QuestBattleStatus::WaveClear)) {
      // He clears each wave once and then waits for the others like any client.
      if (own.hasClearedWave) return "";
      ClearWave(moment, own, battle->WaveMstId());
      return "has cleared the wave";
    }
    // The default time means that the wave hasn't been started yet. SeeEnd relies on the same
    // sign.
    if (battle->fightsFrom == DateTime()) {
      StartWave(moment, battle->WaveMstId());
      return "starts the wave";
    }
    if (!own.Fights() || !AnyFights(battle->enemies)) return "";
    if (OneIn(30)) {
      // Setting the HP alone changes nothing else. Settle lets the battle draw the consequences,
      // such as a defeat.
      own.hp = 0;
      Settle(moment);
      return "falls";
    }
    if (OneIn(8)) {
      Win(player.world, moment);
      return "wins the wave";
    }
    // The act goes out before the situation that results from it.
    PushAct(player.world, *battle, Attack(moment, own, {1}));
    PushSituation(player.world, moment);
    return "attacks";
  }

  // Each living enemy is wounded by exactly the HP it has left, so a boss with 500 HP takes 500.
  // Going through Wound and Settle ends the wave by the server's own rules, and the push tells the
  // clients.
  static void Win(World& world, Moment& moment) {
    for (Fighter& enemy : moment.battle.enemies)
      if (enemy.hp > 0) Wound(moment, enemy, enemy.hp, moment.systemAiAct.modeChangeMember);
    Settle(moment);
    PushSituation(world, moment);
  }

  // Asked of every partner, also of those who have already left or never found a place. They
  // retire before the list is cleared, since it holds their uuids.
  void LeaveOthers() {
    joinsLeft = 0;
    server.Run([&](World& world) {
      for (const auto& partner : partners) Standin::RetireFromBattle(*world.Find(partner->uuid));
      partners.clear();
    });
  }

  // --- The player, and his lines

  void StepOnBadLines() {
    // The troubles are drawn independently, so several can start in one step and overlap with
    // earlier ones.
    stepCount++;
    EndFaultsWhenDue();
    if (OneIn(15)) LetOneCallFail();
    if (OneIn(150)) LetCallsFail();
    if (OneIn(40)) CutRelay();
    if (OneIn(30)) HoldRelayUpForSteps();
    if (OneIn(25)) HoldFilesUp();
    if (OneIn(150)) RestartServer();
    // Mostly a nap of less than 90 seconds, but one in five lasts ten minutes.
    if (OneIn(100)) Sleep(TimeSpan::FromSeconds(OneIn(5) ? 600 : Below(90)));
    if (OneIn(100)) {
      Tell("the party falls");
      KillParty();
    }
    // Never true in the step that held the relay up, because the target lies at least one step
    // ahead. Held up at step 50 for 4 steps, it flows again at step 54, unless another hold has
    // moved the target.
    if (stepCount == relayFlowsAt) LetRelayFlow();
    LetOthersAct();
    ReadPopup();
    // Noted at every step, because HasNextLap needs the last value from within the battle.
    isOnLaps = IsOnLaps();
    // One step in four is a wild tap, one in twelve while a message is open, and one in forty on
    // laps, where the battle is meant to run by itself.
    if (OneIn(isOnLaps ? 40 : CurrentPopup().empty() ? 4 : 12))
      TouchSomething();
    else
      PlayOn();
    // Single frames between whole seconds let taps fall into short-lived states of the screen.
    Pass(OneIn(3) ? frameLength : 1);
  }

  // Tells of a message once, however often it is called. When the message closes, the remembered
  // name becomes empty, so the same one is told again if it comes back.
  void ReadPopup() {
    const std::string now = CurrentPopup();
    if (std::exchange(readPopup, now) == now) return;
    if (const auto popup = Sight::Find(now)) Tell("reads: " + Sight::WordsOn(*popup));
  }

  // Most messages want an OK; whoever has fallen waits for the others.
  void PlayOn() {
    if (CurrentPopup().empty()) return Fight();
    // The order is a preference: the first button that can be tapped is the answer, and the back
    // key is left for messages with none of them.
    for (const char* answer : {"okBtn", "prepareButton", "closeButton", "rightButton"})
      if (TapIfThere(answer)) return;
    PressBackKey();
  }

  // The battle's next call of that name, or the next two.
  void LetOneCallFail() {
    constexpr const char* calls[] = {"get_info",
                                     "wave_start",
                                     "wave_clear",
                                     "get_enemy_member_info",
                                     "get_player_member_info",
                                     "get_current_deck_data",
                                     "reload_deck",
                                     "get_art_list",
                                     "change_ai_mode",
                                     "finalize_stage_for_user",
                                     "user_*",
                                     "join_room"};
    const std::pair<const char*, Standin::Fault> kinds[] = {
        {"is refused", {.errorCode = 10'001}},
        {"is carried out, and its answer lost", {.delivery = Delivery::CutInTheMiddle}},
        {"finds the server broken", {.httpStatus = 500}},
        {"is answered late", {.delay = std::chrono::seconds(1 + Below(12))}},
        {"is never answered", {.delivery = Delivery::Never}}};
    // A copy, so the path and the count can be filled in without touching the table.
    auto [words, fault] = kinds[Below(std::size(kinds))];
    const char* call = calls[Below(std::size(calls))];
    fault.path = fmt::format("*/quest_battle/{}", call);
    fault.times = 1 + Below(2);
    server.faults.Add(fault);
    Tell(fmt::format("{} {}, {} times", call, words, fault.times));
  }

  // Counts in steps rather than seconds, so the relay's silence ends in StepOnBadLines and not by
  // the clock.
  void HoldRelayUpForSteps() {
    const int steps = 1 + Below(12);
    HoldRelayUp(fmt::format("{} steps", steps));
    relayFlowsAt = stepCount + steps;
  }

  // Hits the next one to fifteen downloads, either of asset bundles or of resource files. They
  // break off in the middle or come 1 to 20 seconds late.
  void HoldFilesUp() {
    Standin::Fault fault{.path = OneIn(3) ? "/resource-files/*" : "/assetbundle/*", .times = 1 + Below(15)};
    if (OneIn(3))
      fault.delivery = Delivery::CutInTheMiddle;
    else
      fault.delay = std::chrono::seconds(1 + Below(20));
    server.faults.Add(fault);
    // A delay is at least one second, so zero can only mean the broken kind.
    Tell(fmt::format("{} of {} come {}", fault.times, fault.path, fault.delay.count() ? "late" : "not at all"));
  }

  void Fight() {
    // On laps the battle plays itself, and he leaves it alone.
    if (IsOnLaps()) return;
    constexpr const char* ways[] = {"deckCardGroup#0",  "deckCardGroup#1", "deckCardGroup#4",
                                    "Enemy1",           "Enemy2",          "normalCardButton",
                                    "supplyCardButton", "closeSkillTab",   "artButtonGroup/content#0",
                                    "prepareButton",    "autoPlayButton"};
    // Draws up to four times and stops at the first button that is there. The same one may be
    // drawn twice, so a step can pass without a tap.
    for (int tries = 0; tries < 4; tries++)
      if (TapIfThere(ways[Below(std::size(ways))])) return;
  }

  // --- What must hold

  static bool IsFighting() {
    // The state and the members are asked only within a battle, so IsInBattle must stay in front.
    return IsInBattle() && State().ends_with("Wave") && !Screen()->isEnding && !Members::FindOwn().IsDead() &&
           !IsOnLaps();
  }

  // Everybody rests meanwhile, and he has the SP for any card.
  std::optional<Battle> LetOthersRest() {
    // Returns a copy made on the server's thread, so the caller can compare it at leisure while
    // the server goes on. It is empty if the player has no battle.
    std::optional<Battle> battle;
    OnServer([&](Player& ann) {
      Battle* open = BattleOf(ann);
      if (!open) return;
      for (auto* side : {&open->party, &open->enemies})
        for (Fighter& each : *side) each.nextAction = ann.world.Now().AddSeconds(5);
      Fighter& own = *open->FindPlayer(ann.account.userId);
      own.questSp = own.questSpMax;
      battle = *open;
    });
    return battle;
  }

  // Proof is a new attack or skill call that has reached the server, not something seen on the
  // screen. That shows that neither a message nor a stuck button keeps him from playing.
  void SeeThatHeCanFight() {
    const auto countSent = [&] {
      return server.requests.All("*/skill_exec_player").size() + server.requests.All("*/attack_player_multi").size();
    };
    const size_t before = countSent();
    for (int second = 0; second < longestIdling && IsFighting(); second++, Pass(1)) {
      LetOthersRest();
      if (countSent() > before) return Tell("he fights");
      ReadPopup();
      // First messages, then the automatic mode, for only then do his own taps count. After that
      // he tries the normal card and the first card of the deck in turn, and closes the art tab if
      // it is in the way.
      if (!CurrentPopup().empty())
        PlayOn();
      else if (Members::FindOwn().IsAi())
        TapIfThere("autoPlayButton");
      else if (!TapIfThere(second % 2 ? "normalCardButton" : "deckCardGroup#0"))
        TapIfThere("closeArtTab");
    }
    // The wave may have ended or he may have fallen meanwhile, which says nothing about whether he
    // could fight.
    if (!IsFighting()) return;
    ADD_FAILURE() << "The player can't fight.\n" << Sight::Describe();
    Shot("idle");
  }

  // A single moment of agreement is enough, since the screen may lag behind while pushes are under
  // way. Leaving the battle counts as agreement too.
  void SeeAgreement() {
    std::string difference;
    for (const double end = Time::UnscaledNow() + longestAgreeing; Time::UnscaledNow() < end; Pass(frameLength)) {
      // The exchange stores the new difference and hands back the old one, so the trace gets a
      // line only when something has changed.
      if (std::string now = IsInBattle() ? Difference() : ""; now != std::exchange(difference, now)) Tell(now);
      if (difference.empty()) return Tell("screen and server agree");
      ReadPopup();
      if (!CurrentPopup().empty()) {
        PlayOn();
        Pass(1);
      }
    }
    ADD_FAILURE() << "Screen and server don't agree: " << difference << "\n" << Sight::Describe();
    Shot("no agreement");
  }

  // Returns the first difference in words, or nothing if all is equal or the battle is ending. A
  // screen that hasn't reached the wave yet counts as different, so it has to get there before
  // SeeAgreement gives up.
  std::string Difference() {
    std::optional<Battle> battle = LetOthersRest();
    if (!battle || battle->IsOver() || Screen()->isEnding) return "";
    if (!State().ends_with("Wave")) return "the screen is in " + State();
    using Hp = std::map<int, int>;
    const auto living = [](const std::vector<Fighter>& side) {
      Hp hp;
      for (const Fighter& each : side)
        if (each.Fights()) hp[each.userId] = each.hp;
      return hp;
    };
    const auto shown = [](SideType side) {
      Hp hp;
      for (const auto& each : Members::FindBySideIsAlive(side))
        if (!each->isRetire) hp[each->userId] = each->hp;
      return hp;
    };
    Hp gauges, hp = living(battle->party);
    // Both sides share one map by user id, because the gauges are collected for both at once.
    hp.merge(living(battle->enemies));
    // Only panels of those who live on the server are taken. A missing panel still shows: server
    // {1: 300, 5: 80} against screen {1: 300} is a difference.
    for (const auto& panel :
         Screen()->uiManager->GetObject().GetComponentsInChildren<View::Common::QuestCharacterStatusUiView>())
      if (hp.contains(panel->UserId())) gauges[panel->UserId()] = panel->HpMemory();
    const auto compare = [](const char* what, const auto& onServer, const auto& onScreen) {
      return onServer == onScreen ? "" : fmt::format("{}: server {}, screen {}", what, onServer, onScreen);
    };
    std::vector<int> hand, ownHand;
    for (const auto& card : battle->FindPlayer(Members::FindOwn()->userId)->cards)
      if (card.status == static_cast<int>(StatusType::Active)) hand.push_back(card.cardDataId);
    for (const auto& card : Cards::FindByStatus(StatusType::Active)) ownHand.push_back(card->cardDataId);
    // Only which cards there are matters, not their order, and vectors are compared in order.
    std::ranges::sort(hand);
    std::ranges::sort(ownHand);
    // All are computed, and the first in this order is reported, so a wrong wave is named before
    // the enemies that differ with it.
    const std::string differences[] = {compare("wave", battle->WaveMstId(), Screen()->currentWaveMstId),
                                       compare("enemies", living(battle->enemies), shown(SideType::Rhs)),
                                       compare("party", living(battle->party), shown(SideType::Lhs)),
                                       compare("gauges", hp, gauges),
                                       compare("enemies on the stage", static_cast<int>(living(battle->enemies).size()),
                                               Screen()->playManager->LiveEnemyCount()),
                                       compare("hand", hand, ownHand),
                                       compare("cards on the screen", hand, ShownHand())};
    for (const auto& difference : differences)
      if (!difference.empty()) return difference;
    return "";
  }

  // Reads the card buttons themselves, while ownHand comes from the client's data. So a hand that
  // is right in the data but not drawn is found as well.
  static std::vector<int> ShownHand() {
    std::vector<int> hand;
    using CardButton = View::QuestBattle::QuestBattleSkillCardButtonView;
    for (const auto& card : Screen()->uiManager->GetObject().GetComponentsInChildren<CardButton>())
      hand.push_back(card->cardDataId);
    std::ranges::sort(hand);
    return hand;
  }

  // He plays on, and now and then somebody wins a wave. What stands still now does so for ever.
  void SeeEnd() {
    for (const double end = Time::UnscaledNow() + longestEnd; IsInBattle() && Time::UnscaledNow() < end; Pass(1)) {
      stepCount++;
      // The partners don't act any more here, so about every eighth second the server wins a wave
      // for them. It must be under way, or there would be nothing to win.
      if (OneIn(8))
        OnServer([&](Player& ann) {
          Battle* battle = BattleOf(ann);
          if (!battle || !battle->Is(QuestBattleStatus::InBattle) || battle->fightsFrom == DateTime()) return;
          Moment moment{*battle, ann.world.Master(), ann.world.Now()};
          Win(ann.world, moment);
        });
      isOnLaps = IsOnLaps();
      ReadPopup();
      PlayOn();
    }
    if (!IsInBattle()) return Tell("the battle has ended");
    ADD_FAILURE() << "The battle doesn't end, in the state " << State() << ".\n" << Sight::Describe();
    Shot("no end");
  }

  std::vector<std::unique_ptr<Partner>> partners;
  std::string readPopup;
  bool isOnLaps = false;  // as long as he was in the battle
  // Once is enough: nobody has summoned the boss, so the result is refused, and paid unseen when another raid is won.
  bool hasRaided = false;
  // The first counts over the whole test, the second is drawn anew for each lap, and the third is
  // a value of stepCount, not a number of steps left.
  int partnerCount = 0, joinsLeft = 0, relayFlowsAt = 0;
};

}  // namespace

TEST_P(BattlesOnBadLines, EndAndLeadHome) {
  // AnyStage and the partners' copied progress build on this, so a change here changes which
  // stages come up.
  OnServer([](Player& ann) {
    Standin::UserDataOf(ann).level = 30;
    Standin::SetCleared(ann, {std::begin(clearedStages), std::end(clearedStages)}, true);
  });
  Start();
  // The first failure ends the test, as the next battle couldn't start from a stuck screen.
  const int battles = Setting("BATTLES", briefBattles);
  for (int i = 0; i < battles && !HasFailure(); i++) PlayBattle();
}

// The suffix in a test's name is the index and not the seed: /0 runs with 1, and /1 with 2.
INSTANTIATE_TEST_SUITE_P(Seeds, BattlesOnBadLines, testing::Values(1, 2));

}  // namespace Play
