/*
 * Plays battles whose course is drawn by chance from a seed. PlayBattle picks a kind of battle and
 * a second to start at, then alternates between steps on bad lines and calms, in which the lines
 * are mended before anything is compared, since a held up message would look like a disagreement.
 * The fields type, match, battleNum and leftGuild are set first and steer the helpers after them.
 * The comparisons return a text that names the first difference, and an empty text means
 * agreement. A failure ends the run early, so that the last picture and log lines belong to it.
 */
#include <fmt/ranges.h>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/device/DataFolders.h"
#include "engine/ui/control/InputField.h"
#include "game/controller/gvg_battle/WatchedBattles.h"
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"
#include "game/manager/gvg_battle/stage/GvgStageCamera.h"
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "game/view/effect/camera/ScreenCapture.h"
#include "standin/championship/Championship.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/server/ApiError.h"
#include "tests/play/RandomFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

// Whole battles of the player's guild, fought or watched, and matches of the championship, which can only be watched,
// while calls fail, the relay breaks or stands still, files come late, the device sleeps, modes change, and the player
// taps whatever there is. In between the lines are good for a while: then screen and server must agree. Each battle
// must end, and lead back home.
//
//   SEED=7 BATTLES=20 TRACE=1 build/test/test_play --gtest_filter='*GuildOnBadLines*/0'
namespace Play {
namespace {

using namespace Standin::GuildBattle;
using Controller::GvgBattle::CurrentBattle;
using Controller::GvgBattle::Guilds;

constexpr int briefBattles = 2;
constexpr int watchingDelay = 30;  // seconds, as the others
// Both in seconds of unscaled time: how long screen and server may differ within one state, and
// how long the end of a battle may take.
constexpr double longestAgreeing = 30, longestEnd = 240;
// The first comes of logging in anew while a ship of the battle before is loading.
constexpr const char* expectedErrors[] = {"Textureが存在しません", "The relay's call"};
constexpr const char* entrance = "headerGvgButton";

class GuildOnBadLines : public GuildBattleOn<RandomFixture>, public testing::WithParamInterface<int> {
 protected:
  using Members = Controller::GvgBattle::Members;
  using Cards = Controller::GvgBattle::Cards;

  GuildOnBadLines() : GuildBattleOn(3, GetParam()) {
    // The listener only sets a flag, and PlayBattle turns it into a failure after the next step,
    // on the thread of the test. Lines with one of the expected texts don't count.
    Log::SetListener([](LogLevel level, std::string_view line) {
      const bool isExpected =
          std::ranges::any_of(expectedErrors, [&](const char* words) { return line.find(words) != line.npos; });
      if (level == LogLevel::Error && !isExpected) hasLoggedError = true;
    });
    AddPlayer(mate);
    for (const std::string& who : {uuid, mate})
      OnServer(who, [&](Player& player) {
        // The mate has to be in the player's guild to fight on his side. The id of the first deck
        // is read before the second is added, as GiveCommand later switches between the two.
        if (who == mate)
          Standin::Admit(player.world, *Standin::FindGuild(player.world, ownGuild), player.account.userId);
        if (who == uuid) firstDeck = Standin::DecksOf(player).front().deckDataId;
        AddSecondDeck(player);
      });
  }

  void PlayBattle() {
    if (Second() > -Length() && Second() < Length() + 20) GoTo(Length() + 20);  // he had left the last one
    constexpr GvgPlayType types[] = {GvgPlayType::Normal,   GvgPlayType::Normal,    GvgPlayType::Normal,
                                     GvgPlayType::RealTime, GvgPlayType::DelayPlay, GvgPlayType::OwnReplay};
    // Draws 0 to 5 pick from the list, in which Normal stands three times, and 6 means the
    // championship. The draw is made even if KIND is set, so the chances after it stay the same
    // for a seed.
    const size_t kind = Setting("KIND", Below(std::size(types) + 1));
    isChampionship = kind == std::size(types);
    type = isChampionship ? GvgPlayType::DelayPlay : types[kind];
    if (isChampionship)
      FindMatchOfChampionship();
    else
      FindMatch();
    const bool isReplay = type == GvgPlayType::OwnReplay;
    // Someone who watches comes at least 5 seconds after the delay is over, so there is something
    // to show. In a battle of 900 seconds a fighter starts between -110 and 859, a watcher between
    // 35 and 859, and a replay at 960. The maximum with Second() + 1 keeps the clock from going
    // back.
    const int earliest = type == GvgPlayType::Normal ? -110 : watchingDelay + 5;
    const double start = std::max<double>(
        isReplay ? Length() + 60 : earliest + Below(static_cast<size_t>(Length()) - 40 - earliest), Second() + 1);
    Tell(fmt::format("battle {} of type {}, at second {}", kind, match.type, start));
    GoTo(start);
    // Half of the battles have to load their files anew, and slowly, instead of finding them on
    // the device.
    if (OneIn(2)) {
      DataFolders::Wipe(DataFolder::Bundles);
      HoldFilesUp();
    }
    // Unscaled time, because a paused replay sets the time scale to 0 and the calm would never
    // come.
    double calmAt = Time::UnscaledNow() + 15 + Below(40);
    // Up to three calms, but none begun in the last 10 seconds. A replay is exempt, as its match
    // is long over. A failed ComeIn is simply tried again, and it lets time pass itself, so the
    // clock goes on.
    for (int calms = 0; calms < 3 && (isReplay || Second() < Length() - 10) && !HasFailure();) {
      if (!IsInBattle() && !ComeIn()) continue;
      StepOnBadLines();
      if (hasLoggedError) ADD_FAILURE() << "An error stands in the log.";
      if (Time::UnscaledNow() < calmAt) continue;
      calms++;
      MendLines();
      SeeAgreement();
      if (!HasFailure()) SeeThatHeCanFight();
      calmAt = Time::UnscaledNow() + 10 + Below(30);
    }
    // The loop can also end between two calms, with faults still at work. The end is judged on
    // good lines only.
    MendLines();
    if (!HasFailure()) SeeEnd();
    if (!HasFailure()) GoHome();
    if (!HasFailure()) SeeNothingLeft();
  }

 private:
  static bool IsInBattle() { return CurrentScreen().starts_with("GvgBattleController"); }
  static Ref<GvgBattleController> Screen() { return GuildBattleOn::Screen(); }
  std::string WhereHeIs() const override { return IsInBattle() ? State() : CurrentScreen(); }
  double Length() const { return (match.endTime - match.startTime).TotalSeconds(); }
  // By the server's clock; the client's may be late.
  double Second() const { return (DateTime::UtcNow().AddHours(9) - match.startTime).TotalSeconds(); }

  // --- The way into the battle, also back into it

  // Of any kind: each has its scenery and its music.
  void FindMatch() {
    using enum Standin::gvgType;
    constexpr Standin::gvgType kinds[] = {BaseGvg, UltimateGvg, TournamentGvg, SpecialGvg};
    battleNum = 1;
    leftGuild = ownGuild;
    server.Run([&](World& world) {
      match = Standin::NextMatchOf(world, ownGuild);
      match.type = static_cast<int>(kinds[Below(std::size(kinds))]);
      // Only a tournament has rounds here, from 1 to 5; the other kinds get 0. The changed copy is
      // then written back by its id, so that the test and the server hold the same match.
      match.round = match.type == static_cast<int>(TournamentGvg) ? 1 + Below(5) : 0;
      std::ranges::replace(Standin::MatchesIn(world), match.gvgDataId, match, &Standin::GuildMatch::gvgDataId);
    });
  }

  void FindMatchOfChampionship() {
    const auto find = [&](World& world) {
      const Standin::ChampionshipDates dates = Standin::DatesOfChampionship(world);
      const int round = dates.RoundAt(world.Now());
      const auto matches = Standin::ChampionshipOf(world).MatchesIn(round);
      const Standin::ChampionshipMatch& found = matches[Below(matches.size())];
      match = {.gvgDataId = found.id.gvgDataId, .startTime = dates.RoundStart(round), .endTime = dates.RoundEnd(round)};
      battleNum = found.id.battleNum;
      // Either guild may be the one watched from its own side, so both views of a match get their
      // turn.
      leftGuild = OneIn(2) ? found.guildA : found.guildB;
      Standin::OpenMatch(world, found);
    };
    while (server.Run(find), Second() > Length() - 60) MoveClock(TimeSpan::FromDays(1));
  }

  // One attempt, which may end on any screen: the result says whether the battle is reached, and
  // PlayBattle calls again if not. Watching starts by a direct call, fighting by the button or, if
  // that can't be tapped, by the change of scene itself.
  bool ComeIn() {
    stepCount++;
    EndFaultsWhenDue();
    if (IsAtHome()) {
      if (type != GvgPlayType::Normal) {
        Tell("watch");
        const SpectateInitialData data{.battleNum = battleNum,
                                       .gvgDataId = match.gvgDataId,
                                       .ownGuildId = leftGuild,
                                       .gvgPlayType = type,
                                       .isVOZTournament = isChampionship};
        (isChampionship ? Controller::GvgBattle::WatchVozBattle : Controller::GvgBattle::WatchRecordedBattle)(
            *BaseController::Instance(), data);
      } else if (!TapIfThere(entrance)) {
        BaseController::Instance()->OnTransitionSceneStart("GvgBattleControllerVer2");
      }
    } else if (!TapIfThere("okBtn") && !TapIfThere("topStartParts") && !TapIfThere("footerButtonViewList0")) {
      if (OneIn(3))
        PressBackKey();
      else
        TouchSomething();
    }
    for (int i = 0; i < 5 && !IsInBattle(); i++) Pass(1);
    return IsInBattle();
  }

  // --- The player, his lines, and what happens in the battle

  // Most goes wrong while the battle changes its mode.
  void StepOnBadLines() {
    stepCount++;
    EndFaultsWhenDue();
    // The names of the states between two modes contain "To". While one of them lasts, a cut of
    // the relay has a chance of 1 in 10 per step instead of 1 in 40, and the steps are single
    // frames, so there are more of them as well.
    const bool isChanging = State() == "Initialize" || State().find("To") != std::string::npos;
    const int haste = isChanging ? 4 : 1;
    if (OneIn(20)) LetCallsFail();
    if (OneIn(40 / haste)) CutRelay();
    if (OneIn(30 / haste)) HoldRelayUpForSeconds();
    if (OneIn(40 / haste)) HoldFilesUp();
    if (OneIn(150)) RestartServer();
    if (OneIn(100 / haste)) Sleep(TimeSpan::FromSeconds(Below(60)));
    // 0 means that nothing is held up. The time is only looked at once per step, so the relay may
    // flow a little later than drawn.
    if (relayFlowsAt > 0 && Time::UnscaledNow() >= relayFlowsAt) {
      relayFlowsAt = 0;
      LetRelayFlow();
    }
    // Deeds change the battle on the server, so they are left out where its course is already
    // recorded or where other guilds fight.
    if (OneIn(16 / haste) && type != GvgPlayType::OwnReplay && !isChampionship) {
      if (OneIn(3))
        LetMateChange();
      else
        TurnTheTide(deeds[Below(std::size(deeds))]);
    }
    // The order matters: an open input field gets text first, and the mode for SP gets strokes,
    // before the ordinary taps have their turn.
    if (InputField::Current() && OneIn(2))
      Input::Handle(TextEvent{"Hold them!"});
    else if (GvgBattleModeCheck::isSpMode && OneIn(2))
      StrokeOverAll();
    else if (OneIn(12))
      GiveCommand();
    else if (OneIn(3))
      TouchSomething();
    else
      Fight();
    Pass(OneIn(3) || isChanging ? frameLength : 1);
  }

  // Not so long that the client takes it for lost.
  void HoldRelayUpForSeconds() {
    const int seconds = 1 + Below(9);
    HoldRelayUp(fmt::format("{} s", seconds));
    relayFlowsAt = Time::UnscaledNow() + seconds;
  }
  void HoldFilesUp() {
    const char* path = OneIn(3) ? "/services/*" : "/assetbundle/*";
    const int seconds = 1 + Below(12);
    Tell(fmt::format("{} comes {} s late", path, seconds));
    // A delay, not a failure: the next 5 to 64 requests on this path are still answered, 1 to 12
    // seconds late.
    server.faults.Add({.path = path, .times = 5 + Below(60), .delay = std::chrono::seconds(seconds)});
  }

  using Deed = std::pair<DebugDeed, const char*>;
  // SeeAgreement picks entries 1 and 2 by their place to let a front row fall, so these two must
  // stay where they are.
  static constexpr Deed deeds[] = {
      {DebugDeed::KillSelf, "the player falls"},       {DebugDeed::KillOwnFront, "the own front row falls"},
      {DebugDeed::KillEnemyFront, "the enemies fall"}, {DebugDeed::ShortenSiege, "the siege is nearly over"},
      {DebugDeed::DamageShip, "the ship is hit"},      {DebugDeed::EmptySp, "the SP are gone"},
      {DebugDeed::FillSp, "the SP are full"},          {DebugDeed::CallGod, "a god comes"}};

  void TurnTheTide(const Deed& deed) {
    if (Second() < 0 || Second() >= Length()) return;
    Tell(deed.second);
    OnServer([&](Player& ann) { Perform(ann, CommandType::Debug, {static_cast<int>(deed.first)}); });
  }

  // As far as the rules let him.
  void LetMateChange() {
    if (Second() >= Length()) return;
    const bool takesDeck = OneIn(2);
    Tell(takesDeck ? "a mate takes another deck" : "a mate takes another row");
    OnServer(mate, [&](Player& player) {
      // A refusal by the rules is a normal outcome here, so it is dropped and the battle goes on
      // unchanged.
      try {
        const Fighter& own = FighterIn(BattleOf(player), player);
        if (takesDeck)
          Perform(player, CommandType::ChangeDeck, {own.gear.back().deck.deckDataId});
        else
          Perform(player, CommandType::SwapRows, {AnyoneInOtherRow()});
      } catch (const Standin::ApiError&) {
      }
    });
  }

  int AnyoneInOtherRow() {
    const auto own = Members::FindOwn();
    auto others = Members::FindByGuildDataId(ownGuild);
    // Drops those who stand in the player's own row. If he has no member of his own, nobody is
    // dropped, and if nobody is left the result is 0.
    std::erase_if(others, [&](const auto& each) { return own && each.IsFront() == own.IsFront(); });
    return others.empty() ? 0 : others[Below(others.size())]->userId;
  }

  // What he would need several taps for. While the computer plays for him, the menu offers neither decks nor rows.
  void GiveCommand() {
    if (type != GvgPlayType::Normal || State() != "Field" || GvgBattleModeCheck::isSpMode || Screen()->IsBattleEnd())
      return;
    // With the computer at play the draw is skipped and only the last case remains, which switches
    // it off again.
    switch (Members::FindOwn().IsAi() ? 2 : Below(3)) {
      case 0:
        Tell("take the other deck");
        return Screen()->FsmBase()->OnExecuteDeckChange(Members::FindOwn()->deckId == secondDeck ? firstDeck
                                                                                                 : secondDeck);
      case 1: Tell("take another row"); return Screen()->FsmBase()->OnPartySequenceChange(AnyoneInOtherRow());
      default: Tell("auto"); return Screen()->OnChangeAiMode();
    }
  }

  void Fight() {
    constexpr const char* ways[] = {
        "deckCardGroup#0", "deckCardGroup#1",  "deckCardGroup#4", "Enemy1",           "Enemy2",        "Own2",
        "attackerPos",     "supplyCardButton", "spRecoveryButon", "artButtonGroup#0", "prepareButton", "menuButton"};
    constexpr const char* controls[] = {"replayPauseImage",     "showArtChapterButton", "showSiegeChapterButton",
                                        "seekSlider",           "upperButton",          "lowerButton",
                                        "showTimeChapterButton"};
    // Up to four draws, ending with the first that can be tapped, as many of the buttons are
    // missing in a given mode. If all four miss, the step passes without a tap.
    for (int tries = 0; tries < 4; tries++)
      if (TapIfThere(type == GvgPlayType::OwnReplay ? controls[Below(std::size(controls))]
                                                    : ways[Below(std::size(ways))]))
        return;
  }

  void StrokeOverAll() {
    Tell("stroke over the screen");
    const Vector2 size = Engine::Screen::Size();
    const auto place = [&](int i) {
      // Gives 24 places in four rows of six, in percent of the screen: place 0 is at 15 and 35,
      // place 5 at 85 and 35, place 6 begins the next row at 15 and 43, and place 23 ends at 85
      // and 59. A frame passes after each move, so that the moves aren't all handled in one.
      return Vector2{size.x * (15 + 14 * (i % 6)) / 100, size.y * (35 + 8 * (i / 6)) / 100};
    };
    Finger(PointerPhase::Down, place(0));
    for (int i = 1; i < 24; i++) {
      Finger(PointerPhase::Move, place(i));
      Pass(frameLength);
    }
    Finger(PointerPhase::Up, place(23));
  }

  // --- What must hold

  // The others rest meanwhile, and the player looks at nothing else. Then what is shown can catch up.
  void SeeAgreement() {
    if (!IsInBattle()) return;
    const bool isLive = type == GvgPlayType::Normal || type == GvgPlayType::RealTime;
    if (isLive && OneIn(2)) TurnTheTide(deeds[1 + Below(2)]);  // a front row falls
    // The rest is 20 seconds longer than the time for agreeing, so the others don't act again
    // while the screen catches up. Once both agree, a rest of one second takes its place and the
    // fight goes on.
    if (isLive) LetAllRest(longestAgreeing + 20);
    std::string difference, state;
    // The text starts empty, so the first turn sets the limit, and each change of state sets it
    // anew: 30 seconds count per state, not for the whole wait. A siege that begins in second 25
    // gets its own 30 seconds.
    for (double end = 0; State() != state || Time::UnscaledNow() < end; Pass(0.5)) {
      if (std::exchange(state, State()) != state) end = Time::UnscaledNow() + longestAgreeing;
      // Once the battle is over or left there is nothing to compare, so this ends without a
      // verdict.
      if (!IsInBattle() || !Screen() || Screen()->IsBattleEnd() || (isLive && Second() >= Length())) return;
      // A window in the way counts as a difference for this turn. It is closed one at a time, and
      // the comparison comes in a later turn.
      std::string now = CloseSomething() ? "something else is open" : Difference();
      if (now.empty() && type != GvgPlayType::DelayPlay) now = DifferenceOnStage();
      if (std::exchange(difference, now) != now) Tell(now);
      if (difference.empty()) break;
    }
    if (!difference.empty()) {
      ADD_FAILURE() << "Screen and server don't agree: " << difference << "\n" << Sight::Describe();
      return Shot("no agreement");
    }
    Tell("screen and server agree");
    if (isLive) LetAllRest(1);
  }

  static bool IsCovered() { return SceneObject::FindFirst<View::Effect::ScreenCaptureAssistance>().operator bool(); }

  void LetAllRest(double seconds) {
    if (Second() >= Length()) return;
    OnServer([&](Player& ann) {
      auto& battle = BattleOf(ann);
      // Both sides are held back, counted from the battle's own clock and not the client's. Every
      // call replaces the time set before, so a short rest also ends a long one.
      for (auto& side : battle.sides)
        for (auto& member : side.members) member.nextAction = battle.now.AddSeconds(seconds);
    });
  }

  // Takes one step toward the plain view of the battle and returns true if it did. A paused replay
  // comes first, as nothing shown would move on while time stands still.
  bool CloseSomething() {
    if (Time::Scale() == 0 && TapIfThere("replayPlayImage")) return true;
    // The back key is the last resort for a popup without either button, and the comma makes that
    // count as a step too.
    if (!CurrentPopup().empty()) return TapIfThere("okBtn") || TapIfThere("closeButton") || (PressBackKey(), true);
    for (const char* way : {"battleLogWindow/closeButton", "CloseChatButtonObj", "spModeCloseButton"})
      if (TapIfThere(way)) return true;
    // Whether the menu or the tab is open is told by a button inside it that can be tapped;
    // another button closes it.
    if (CanTap("menu/sheet/homeButton")) return TapIfThere("menu/menuButton");
    if (CanTap("artButtonGroup#0")) return TapIfThere("closeArtTab");
    const Direction direction = Screen()->uiManager ? Screen()->OnGetScreenDirection() : Direction::Center;
    return direction != Direction::Center && TapIfThere(direction == Direction::Right ? "rightButton" : "leftButton");
  }

  // As the battle was when what is shown happened.
  void LookAtBattle(const std::function<void(const Standin::GuildBattle::Battle&, int userId)>& look) {
    OnServer([&](Player& ann) {
      const int userId = ann.account.userId;
      if (type == GvgPlayType::Normal || type == GvgPlayType::RealTime) return look(BattleOf(ann), userId);
      // A recorded battle is rebuilt: from its start it is played up to the moment the screen
      // shows. The live one would be ahead by the delay. The rebuilt battle lives only in this
      // call, so the callback must copy whatever it keeps.
      const auto recording = Recording::Find(ann.world, {match.gvgDataId, battleNum});
      Standin::GuildBattle::Battle battle(recording->start, ann.world.Master());
      recording->PlayTo(battle, ServerTime::GetConvertTimeToJst(Screen()->nowGvgReplayTime), {});
      look(battle, userId);
    });
  }

  std::string Difference() {
    std::string difference;
    // Keeps only the first difference, so the order of the calls below decides which one is told.
    const auto compare = [&](const std::string& what, const auto& onServer, const auto& onScreen) {
      if (difference.empty() && onServer != onScreen)
        difference = fmt::format("{}: server {}, screen {}", what, onServer, onScreen);
    };
    const std::string state = State();
    if (state == "Initialize") return "the screen is still loading";
    LookAtBattle([&](const auto& battle, int userId) {
      // The comparison serves as the index: true takes side 1, false takes side 0, so own is the
      // side shown as the player's.
      const Side& own = battle.sides[battle.sides[1].Id() == leftGuild];
      const auto mode = battle.ModeOf(own);
      const char* name = battle.IsEve()                         ? "Eve"
                         : mode == GvgBattleSiegeMode::Siege    ? "Siege"
                         : mode == GvgBattleSiegeMode::Recovery ? "Recovery"
                                                                : "Field";
      // Near the start the screen may already show the Field while the server is still on the eve,
      // and that passes. After any other difference of mode the details are skipped, as they would
      // differ only as a consequence.
      if (!(battle.IsEve() && state == "Field")) compare("mode", std::string(name), state);
      if (!difference.empty()) return;
      const Fighter* self = nullptr;
      for (const Side& side : battle.sides) {
        compare("points", battle.PointsOf(side), Guilds::FindByGuildDataId(side.Id())->point);
        for (const Fighter& each : side.members) {
          const auto member = Members::FindByUserId(each.userId);
          compare("HP of " + each.name, each.hp, member->hp);
          compare("row of " + each.name, each.partySequence, member->partySequence);
          if (each.userId == userId) self = &each;
        }
      }
      if (battle.siege.guildDataId)
        for (const Side& side : battle.sides)
          if (side.Id() != battle.siege.guildDataId)
            compare("the ship", battle.siege.hp, Guilds::FindByGuildDataId(side.Id()).SiegeHp());
      // Someone who watches has neither SP nor a hand, and self may be null for him. Below this
      // line the player is one of the fighters.
      if (type != GvgPlayType::Normal) return;
      compare("SP", self->gvgSp, Members::FindOwn()->gvgSp);
      // The same cards are taken from three places: the server, the client's data and the figures
      // of the hand. A stale view is thus told apart from stale data. Sorting leaves the order out
      // of it, but a card held twice still counts twice.
      std::vector<int> hand, ownHand, shownHand;
      for (const auto& card : self->cards)
        if (card.Is(StatusType::Active)) hand.push_back(card.cardDataId);
      for (const auto& card : Cards::FindByStatus(StatusType::Active)) ownHand.push_back(card->cardDataId);
      for (const auto& card : SceneObject::FindFirst<View::GvgBattle::GvgBattleHand>()->Cards())
        shownHand.push_back(card->cardDataId);
      std::ranges::sort(hand);
      std::ranges::sort(ownHand);
      std::ranges::sort(shownHand);
      compare("hand", hand, ownHand);
      compare("hand that is shown", hand, shownHand);
    });
    return difference;
  }

  // Of each mode its own panel, ship and buttons are to be seen, and nothing of the others.
  std::string DifferenceOfMode() {
    const std::string state = State();
    const bool isField = state == "Field", isSiege = state == "Siege", isRecovery = state == "Recovery";
    const auto& stage = Screen()->playManager->GetObject();
    if (!isField && !isSiege && !isRecovery) return "";
    const auto ships = stage.GetComponentsInChildren<Manager::GvgBattle::GvgBattleSiegeEnemyManager>(true);
    // The right side is 0 in the Field and 1 in a siege or recovery, so exactly one ship may be
    // seen there and none in between.
    if (std::ranges::count_if(ships, [](const auto& ship) { return ship->IsDisplayed(); }) != !isField)
      return "the ships";
    if (IsShown("gvgSiegeModeUiView") != isSiege) return "the panel of a siege";
    if (IsShown("gvgRecoveryModeUiView") != isRecovery) return "the panel of the recovery";
    const auto camera = SceneObject::FindFirst<Manager::GvgBattle::GvgStageCamera>();
    if (!camera) return "a god's film still hides the stage";
    if (camera->radialBlur->strength != 0) return "the blur";
    if (LuskoCommon::SoundManager::Instance()->GetPlayingBgm().size() != 1) return "the music";
    if (type != GvgPlayType::Normal) return "";
    // A fallen player loses the button for attacks even in a siege and has the one for revivals in
    // each of the three modes.
    const bool hasFallen = Members::FindOwn()->hp <= 0;
    if (IsShown("siegeAttackButtonScript") != (isSiege && !hasFallen)) return "the button for attacks on the ship";
    if (IsShown("recoveryButtonScript") != (isRecovery || hasFallen)) return "the button for revivals";
    return "";
  }

  // What is known, and what is seen of it.
  std::string DifferenceOnStage() {
    if (IsCovered()) return "a still picture stays";
    // A replay is only asked whether it lets him seek; the stage itself isn't compared for it.
    if (type == GvgPlayType::OwnReplay) return Screen()->uiManager->replayBar->isAllowSeek ? "" : "no seek is possible";
    const auto& hud = *Screen()->uiManager;
    if (hud.ownGuildPoint() != Guilds::FindOwn()->point) return "the points in the header";
    const auto figures = SceneObject::FindFirst<Manager::GvgBattle::GvgStageAvatars>();
    for (const auto& figure : figures->All()) {
      const auto member = Members::FindByUserId(figure->UserId);
      const auto differs = [&](const char* what) { return fmt::format("{} of {}", what, member->name); };
      if (figure->partySequence != member.PartySequence()) return differs("the row on the stage");
      if (figure->standPositionNumber != member->memberRank) return differs("the place on the stage");
      if (figure->isAlive != (member->hp > 0)) return differs("the fall");
      // The gauges of the own front row are compared in every state and view. Those of the enemies
      // wait for the checks below, which hold only in the Field with the view in the center.
      if (member.IsOurSide() && member.IsFront() && figure->characterStatus->HpMemory() != member->hp)
        return differs("the gauge");
      if (!member.IsFront() || State() != "Field" || hud.GetScreenDirection() != Direction::Center) continue;
      if (figure->characterStatus->HpMemory() != member->hp) return differs("the gauge");
      if (!figure->characterStatus->GetObject().IsActive()) return differs("the panel");
      // A figure marked isOwn can be tapped even when fallen; any other only as long as it is
      // alive.
      if (figure->CharacterPosCollider()->IsEnabled() != (figure->isOwn || figure->isAlive))
        return differs("the figure");
    }
    return DifferenceOfMode();
  }

  void SeeThatHeCanFight() {
    if (!IsInBattle() || type != GvgPlayType::Normal || Second() < 0 || Second() > Length() - 50) return;
    // The proof is a request that reaches the server, not a change on the screen: any attack,
    // skill or recovery beyond the number counted before will do.
    const auto count = [&] {
      return server.requests.All("*/attack_*").size() + server.requests.All("*/skill_exec_player").size() +
             server.requests.All("*/recovery_*").size();
    };
    Tell("he wants to fight");
    TurnTheTide({DebugDeed::FillSp, "the SP are full"});
    constexpr const char* ways[] = {"deckCardGroup#0", "attackerPos", "Enemy1", "Enemy2", "Enemy3", "Enemy4", "Enemy5"};
    const size_t before = count(), first = Below(std::size(ways));
    std::string state;
    for (double end = 0; State() != state || Time::UnscaledNow() < end; Pass(0.5)) {
      if (std::exchange(state, State()) != state) end = Time::UnscaledNow() + 20;
      if (!IsInBattle() || !Screen() || Screen()->IsBattleEnd()) return;
      if (count() > before) return Tell("he fights");
      // With no enemy standing in front, or below with nobody to revive, he has nothing to do, and
      // that is no failure.
      if (State() == "Field" && Members::CountAliveFrontMemberByGuildDataId(CurrentBattle().EnemyGuildDataId()) == 0)
        return;
      if (State() == "Recovery" && std::ranges::none_of(Members::FindByGuildDataId(ownGuild),
                                                        [](const auto& member) { return member->hp <= 0; }))
        return;
      // One obstacle per turn: whatever is open, then the computer's play, which would leave him
      // no taps of his own, and then the button for revivals.
      if (CloseSomething() || (Members::FindOwn().IsAi() && TapIfThere("autoPlayButtonBaseMenu")) ||
          TapIfThere("recoveryButtonScript"))
        continue;
      // Starts at the drawn place and wraps around: with first at 5 it tries Enemy4, Enemy5 and
      // then deckCardGroup#0. One tap per turn, so the screen has half a second to answer.
      for (size_t i = 0; i < std::size(ways); i++)
        if (TapIfThere(ways[(first + i) % std::size(ways)])) break;
    }
    ADD_FAILURE() << "The player can't fight in the state " << State() << ".\n" << Sight::Describe();
    Shot("can't fight");
  }

  // Good lines and an idle player: the battle ends by itself. Who watches it to its end is told the result.
  void SeeEnd() {
    const double lastSecond = Length() + (type == GvgPlayType::DelayPlay ? watchingDelay : 0);
    if (type == GvgPlayType::OwnReplay || Second() >= lastSecond || !IsInBattle()) return;
    const double left = Length() - Second();
    // More than 180 seconds are always slept through, down to the last 15. What is waited out
    // awake, even with the 30 seconds of delay on top, thus fits into longestEnd.
    if (left > longestEnd - 60 || (left > 30 && OneIn(2))) Sleep(TimeSpan::FromSeconds(left - 15));
    for (const double end = Time::UnscaledNow() + longestEnd; Time::UnscaledNow() < end; Pass(1)) {
      stepCount++;
      if (!IsInBattle()) return;
      const bool isWatching = type != GvgPlayType::Normal;
      // For someone who watches, the end alone isn't enough: the result must be up as well.
      if (Screen()->IsBattleEnd() && (!isWatching || Screen()->isDisplayResultViewForRealTimeSpectator)) {
        Tell("the battle has ended");
        // Half of the time he looks at the result for a while, otherwise he leaves while it is
        // still coming in.
        if (OneIn(2)) {
          Pass(5);
          TapIfThere("resultBackgroundMask");
          Pass(3);
        }
        return;
      }
      if (!CurrentPopup().empty() && !TapIfThere("okBtn") && !TapIfThere("closeButton")) PressBackKey();
    }
    ADD_FAILURE() << (Screen()->IsBattleEnd() ? "No result is told" : "The battle doesn't end") << ", in the state "
                  << State() << ".\n"
                  << Sight::Describe();
    Shot("no end");
  }

  // The game isn't started anew between two battles, so a stopped clock, a mode, a covering
  // picture or an open socket would carry over into the next one.
  void SeeNothingLeft() {
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(GvgBattleModeCheck::isSpMode);
    EXPECT_FALSE(IsCovered());
    EXPECT_FALSE(Net::Socket::GvgBattle::GvgBattleSocketClient::Instance()->IsOpen());
  }

  // Static, so that the listener can set it without holding the fixture, and atomic, so that a
  // line logged on another thread does no harm.
  static inline std::atomic<bool> hasLoggedError;
  const std::string mate = "bob";
  GvgPlayType type{};
  bool isChampionship = false;
  int battleNum = 1, leftGuild = ownGuild;
  double relayFlowsAt = 0;
  int firstDeck = 0;
};

}  // namespace

TEST_P(GuildOnBadLines, BattlesEndAndLeadHome) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t32 = true; });
  Start();
  // All battles run after a single Start(), so each one also meets whatever the one before has
  // left in the client.
  const int battles = Setting("BATTLES", briefBattles);
  for (int i = 0; i < battles && !HasFailure(); i++) PlayBattle();
}

INSTANTIATE_TEST_SUITE_P(Seeds, GuildOnBadLines, testing::Values(1, 2));

}  // namespace Play
