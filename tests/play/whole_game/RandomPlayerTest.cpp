#include <fmt/format.h>
#include <sanitizer/common_interface_defs.h>

#include <random>

#include "app/Road.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/InputField.h"
#include "game/controller/common/BaseController.h"
#include "standin/guild/Guilds.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/whole_game/FarPlaces.h"
#include "tests/play/whole_game/RoadWalk.h"

// A player who taps, holds, drags and presses back on whatever reacts, while calls fail, the relay is cut and the
// server is started anew. Nothing may throw, and he must always find home again, with the purse that the server has for
// him. The same seed plays the same steps:
//
//   SEED=7 STEPS=2000 build/test/test_play --gtest_filter='*RandomPlayer*/0'     (with TRACE=1 it tells each step)
//
// From home he is now and then taken to one of the FarPlaces; with PLACE=Novel each time, and always to that one.
namespace Play {
namespace {

constexpr int briefSteps = 100, stepsOfARound = 150, stepsOfAFault = 4, stepsTold = 40;
constexpr int longestWait = 5;        // seconds
constexpr int longestWayHome = 1200;  // seconds; a battle may have to be fought out, or the first run played
constexpr const char* homeButton = "footerButtonViewList0";
// What leads on through talks and the tutorial's battle, where blind taps would take a quarter of an hour.
constexpr const char* waysOn[] = {"guideGroup/clickButton",
                                  "tapArea",
                                  "pageView/nextButton",
                                  "moveNextButton",
                                  "card0",
                                  "card1",
                                  "card2",
                                  "card3",
                                  "card4",
                                  "artButton",
                                  "closeSkillTab"};
constexpr const char* phrases[] = {"Añ 7 語",   "annsaccount",   "sesame42",  "ngword123", "-2147483649", "  ",
                                   "{0} {} %s", "<color=red><b", "' OR \"\\", "([*",       "😀\u202Eก่\n",  "../.."};

int Setting(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

void Finger(PointerPhase phase, Vector2 place, int finger = 0) {
  Input::Handle(PointerEvent{phase, finger, place.x, Screen::Size().y - place.y});
}

void TapAt(Vector2 place) { Finger(PointerPhase::Down, place), Finger(PointerPhase::Up, place); }

class RandomPlayer : public PlayFixture, public testing::WithParamInterface<int> {
 protected:
  RandomPlayer() {
    frameLength = 0.1;
    Log::SetListener([](LogLevel, std::string_view line) {
      if (line.starts_with("There is no screen")) hasMetClosedDoor = true;
    });
    // A sanitizer ends the process on the spot.
    static const RandomPlayer* playing;
    playing = this;
    __sanitizer_set_death_callback([] { playing->PrintLastSteps(); });
  }
  ~RandomPlayer() override {
    __sanitizer_set_death_callback(nullptr);
    fmt::print("{} steps on {} screens: {}\n", stepCount, screens.size(), fmt::join(screens, " "));
    if (HasFailure()) PrintLastSteps();
  }

  void Play(int count) {
    while (stepCount < count && !HasFailure()) {
      stepCount++;
      if (stepCount == faultsEndAt) server.faults.Clear();
      if (OneIn(25)) LetCallsFail();
      if (OneIn(60)) CutRelay();
      if (OneIn(150)) RestartServer();
      if (OneIn(400)) Sleep();
      DoSomething();
      Pass(frameLength);
      screens.insert(CurrentScreen());
      if (hasMetClosedDoor) ADD_FAILURE() << "That leads to a screen which doesn't exist.";
      if (!OneIn(4)) WaitForScreen();  // otherwise he is quicker than it
      if (stepCount % stepsOfARound == 0 || stepCount == count) GoHome();
    }
  }

  const int seed = Setting("SEED", GetParam());
  bool HasComeFar() const { return seed % 5 < 3; }
  bool LeadsGuild() const { return seed % 5 < 2; }
  bool IsNew() const { return seed % 5 == 4; }  // and has the whole first run before him

 private:
  // The distributions of the standard library differ from one to the next; its generator doesn't.
  int Below(size_t end) { return static_cast<int>(dice() % end); }
  bool OneIn(int count) { return Below(count) == 0; }
  Vector2 Anywhere() { return {Screen::Size().x * Below(100) / 100, Screen::Size().y * Below(100) / 100}; }

  void PrintLastSteps() const {
    const auto last = steps.end() - std::min<ptrdiff_t>(stepsTold, std::ssize(steps));
    fmt::print("SEED={} STEPS={} ended with:\n{}\n", seed, stepCount, fmt::join(last, steps.end(), "\n"));
    std::fflush(stdout);
  }

  void Tell(const std::string& what) {
    steps.push_back(
        fmt::format("{:5} {:.1f} s {} {}: {}", stepCount, Time::UnscaledNow(), CurrentScreen(), CurrentPopup(), what));
    if (Setting("TRACE", 0)) fmt::print("{}\n", steps.back()), std::fflush(stdout);
  }

  // Of a few things that react the one that he knows least, which leads him deep into the game.
  Vector2 Choose(const std::string& action) {
    const auto objects = Sight::Reacting();
    if (objects.empty() || OneIn(20)) return Tell(action + " anywhere"), Anywhere();
    const auto timesOf = [&](const SceneObject* each) -> int& { return touches[Sight::PathOf(*each)]; };
    const SceneObject* chosen = objects[Below(objects.size())];
    for (int i = 0; i < 3; i++)
      if (const auto* other = objects[Below(objects.size())]; timesOf(other) < timesOf(chosen)) chosen = other;
    timesOf(chosen)++;
    Tell(action + " " + Sight::PathOf(*chosen));
    return Sight::MiddleOf(*chosen);
  }

  void WaitForScreen() {
    Pass(0.3);
    for (int i = 0; i < longestWait && (Sight::IsMasked() || Sight::Reacting().empty()); i++) Pass(1);
  }

  bool FollowRoad() {
    if (!road.Failure().empty()) road = Road();
    const std::string touched = road.Step();
    while (road.Glide()) Pass(frameLength);
    if (!touched.empty()) Tell("follow the road by " + touched);
    return !touched.empty();
  }

  // One after the other, each seed from another one on.
  const FarPlace& NextPlace() const {
    const auto places = FarPlaces();
    const char* wish = std::getenv("PLACE");
    if (!wish) return places[(seed * 12 + journeys) % places.size()];
    const auto place = std::ranges::find(places, wish, &FarPlace::scene);
    if (place == places.end()) throw std::invalid_argument("PLACE names no far place");
    return *place;
  }

  bool GoFar() {
    if (!IsAtHome() || !(std::getenv("PLACE") || stepCount == 1 || OneIn(3))) return false;
    const FarPlace& place = NextPlace();
    if ((place.whom == FarPlace::For::GuildMembers && !LeadsGuild()) ||
        (place.whom == FarPlace::For::OneVisit && (IsNew() || touches[std::string(place.scene)]++ > 0)))
      return journeys++, false;
    journeys++;
    if (place.opens) WaitFor(place);
    if (HasFailure()) return true;
    Tell(fmt::format("go to {}", place.scene));
    BaseInitialData data;
    if (place.prepare) OnServer([&](Player& ann) { data = place.prepare(ann, Below(1000)); });
    BaseController::Instance()->OnTransitionSceneStart(std::string(place.scene), data);
    for (const char* way : place.taps)
      if (!way || !GoOnBy(way)) break;
    return true;
  }

  // Much may greet him afterwards, so he goes home first.
  void WaitFor(const FarPlace& place) {
    TimeSpan wait;
    OnServer([&](Player& ann) { wait = place.opens(ann.world) - ann.world.Now(); });
    if (wait <= TimeSpan()) return;
    Tell(fmt::format("wait {:.1f} hours for {}", wait.TotalSeconds() / 3600, place.scene));
    MoveClock(wait);
    Pass(3);
    GoHome();
  }

  bool GoOnBy(const char* way) {
    for (int second = 0; second < 15 && !CanTap(way); second++) {
      Pass(1);
      if (CurrentScreen() != "Mypage" && !CanTap(way)) FollowRoad();  // past films and guides
    }
    if (!CanTap(way)) return false;
    Tell(fmt::format("go on by {}", way));
    TapAt(Sight::MiddleOf(*Sight::Find(way)));
    Pass(1);
    return true;
  }

  void DoSomething() {
    if (GoFar()) return;
    if (InputField::Current() ? OneIn(2) : OneIn(3) && EnterField()) return TypeSomething();
    // By chance alone few would see a battle to its end, so the players of even seeds have a quest in mind.
    if (seed % 2 == 0 && !OneIn(3) && FollowRoad()) return Pass(1);
    if (OneIn(4) && PullRope()) return;
    switch (Below(20)) {
      case 0: return PressBackKey();
      case 1: return HoldSomething();
      case 2: return DragSomething();
      case 3: return TapWithTwoFingers();
      case 4: return TapTwice();
      default: return TapAt(Choose("tap"));
    }
  }

  void PressBackKey() {
    Tell("back");
    auto keys = std::make_unique<ScriptedInput>();
    keys->Add(BackKeyEvent{});
    Input::SetSource(std::move(keys));
  }

  bool EnterField() {
    auto fields = Sight::Shown();
    std::erase_if(fields, [](const SceneObject* each) { return !each->GetComponent<InputField>(); });
    if (fields.empty()) return false;
    const SceneObject& field = *fields[Below(fields.size())];
    const auto hit = Stage::ObjectAt(Sight::MiddleOf(field));
    if (!hit || !hit->IsChildOf(field)) return false;
    Tell("enter " + Sight::PathOf(field));
    TapAt(Sight::MiddleOf(field));
    return true;
  }

  void TypeSomething() {
    if (OneIn(3)) {
      const int key = Below(static_cast<int>(EditKey::Enter) + 1), times = 1 + Below(12);
      Tell(fmt::format("press the key {}, {} times", key, times));
      for (int i = 0; i < times; i++) Input::Handle(EditKeyEvent{static_cast<EditKey>(key)});
      return;
    }
    TextEvent event{.text = phrases[Below(std::size(phrases))], .composing = OneIn(6)};
    if (OneIn(10))
      for (int i = 0; i < 6; i++) event.text += event.text;
    Tell(fmt::format("{} {:.40}", event.composing ? "compose" : "type", event.text));
    Input::Handle(event);
  }

  void HoldSomething() {
    const Vector2 place = Choose("hold");
    Finger(PointerPhase::Down, place);
    Pass(0.7);
    Finger(PointerPhase::Up, place);
  }

  void DragSomething() {
    const Vector2 from = Choose("drag"), to = Anywhere();
    Finger(PointerPhase::Down, from);
    for (const float part : {0.3f, 0.6f, 1.0f})
      Finger(PointerPhase::Move, from + (to - from) * part), Pass(frameLength);
    Finger(PointerPhase::Up, to);
  }

  void TapWithTwoFingers() {
    const Vector2 first = Choose("tap"), second = Choose("and at once");
    Finger(PointerPhase::Down, first), Finger(PointerPhase::Down, second, 1);
    Finger(PointerPhase::Up, first), Finger(PointerPhase::Up, second, 1);
  }

  void TapTwice() {
    const Vector2 place = Choose("tap twice");
    TapAt(place), Pass(frameLength), TapAt(place);
  }

  // Calls of one frame reach the server in any order, so a fault names its path, and isn't left to the next that comes.
  void LetCallsFail() {
    const std::pair<const char*, Fault> kinds[] = {{"are refused", {.errorCode = 10'001}},
                                                   {"are cut", {.delivery = Delivery::CutInTheMiddle}},
                                                   {"find the server broken", {.httpStatus = 500}},
                                                   {"are slow, and overlap", {.delay = std::chrono::seconds(2)}}};
    auto [words, fault] = kinds[Below(std::size(kinds))];
    for (const auto& request : server.requests.All("/api/*")) knownCalls.insert(request.path);
    server.requests.Clear();
    const bool failsAll = OneIn(3);
    fault.times = Fault::Always;
    for (const std::string& path : failsAll ? std::set<std::string>{"/api/*"} : knownCalls) {
      fault.path = path;
      if (failsAll || OneIn(2)) server.faults.Add(fault);
    }
    faultsEndAt = stepCount + stepsOfAFault;
    Tell(fmt::format("{} calls {}", failsAll ? "all" : "some", words));
  }

  void Sleep() {
    const int minutes = OneIn(2) ? 15 : 20 * 60;
    Tell(fmt::format("the device sleeps for {} minutes", minutes));
    MoveClock(TimeSpan::FromMinutes(minutes));
  }

  void CutRelay() {
    Tell("the relay is cut");
    server.Run([&](World& world) { world.relay.Cut(uuid); });
  }

  // It knows what it has kept, and no connection.
  void RestartServer() {
    CutRelay();
    Tell("the server starts anew");
    server.Run([](World& world) { world.Read(world.Write()); });
  }

  bool ReadOn() {
    if (CurrentScreen().ends_with("BattleController")) return false;
    std::vector<const char*> open;
    std::ranges::copy_if(waysOn, std::back_inserter(open), CanTap);
    if (open.empty()) return false;
    const char* way = open[Below(open.size())];
    Tell(fmt::format("go on by {}", way));
    TapAt(Sight::MiddleOf(*Sight::Find(way)));
    return true;
  }

  static bool IsAtHome() { return CurrentScreen() == "Mypage" && CurrentPopup().empty() && CanTap(homeButton); }

  void TapHome() {
    Tell("home");
    TapAt(Sight::MiddleOf(*Sight::Find(homeButton)));
  }

  // A deck with an empty or forbidden name doesn't let him go; he goes back to it and gives it another.
  void MendName() {
    if (!EnterField() || !InputField::Current()) return PressBackKey();
    InputField::Current()->SetText("");
    Input::Handle(TextEvent{"Ann"});
    Input::Handle(EditKeyEvent{EditKey::Enter});
  }

  // Nothing else leads on from a gacha's curtain.
  bool PullRope() {
    if (!IsShown("ropeSwipeSurfaceManager")) return false;
    Tell("pull the rope");
    Vector2 place = Screen::Size() / 2;
    Finger(PointerPhase::Down, place);
    for (int moves = 0; moves < 3; moves++) {
      place.y -= Screen::Size().y / 10;
      Finger(PointerPhase::Move, place), Pass(frameLength);
    }
    Finger(PointerPhase::Up, place);
    return true;
  }

  // By the footer where there is one; elsewhere he tries what there is, but no longer in haste.
  void GoHome() {
    server.faults.Clear();
    for (int second = 0, tries = 0; second < longestWayHome && !HasFailure(); second++, Pass(1)) {
      if (IsAtHome()) return OnServer(ExpectClientsPurse);
      if (CanTap(homeButton)) {
        ++tries % 4 != 0 ? TapHome() : MendName();
      } else if (OneIn(3) || !(PullRope() || ReadOn() || FollowRoad())) {
        OneIn(5) ? PressBackKey() : TapAt(Choose("towards home"));
      }
    }
    if (!HasFailure()) ADD_FAILURE() << "The player doesn't find home again.\n" << Sight::Describe();
    Shot("lost");
  }

  static inline std::atomic<bool> hasMetClosedDoor;
  std::mt19937 dice{static_cast<uint32_t>(seed)};
  std::map<std::string, int> touches;
  std::set<std::string> knownCalls, screens;
  std::vector<std::string> steps;
  Road road;
  int stepCount = 0, faultsEndAt = 0, journeys = 0;
};

}  // namespace

TEST_P(RandomPlayer, BreaksNothingAndAlwaysFindsHome) {
  // Every third player has yet to meet the guides, and to unlock what they explain.
  server.Run([this](World& world) {
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = seed % 3 != 0;
    world.config.One<Standin::GreetingSettings>().isOn = seed % 2 == 0;
  });
  if (HasComeFar())
    OnServer([this](Player& ann) {
      Standin::UserDataOf(ann).level = 30;
      Standin::ChangeGems(ann, 5'000, "a present");
      Standin::SetCleared(ann, {1, 2, 3, 4, 5, 6, 7, 8, 9}, true);
      for (const int weapon : {101, 101, 102, 109, 109, 1112}) Standin::GiveCard(ann, weapon);
      if (!LeadsGuild()) return;
      auto& guild = Standin::FoundGuild(ann, "Finches");
      guild.ship.fitted.guildShipPt = 6000;
      guild.data.isRecording = true;
    });
  if (IsNew()) {
    server.Run([this](World& world) { world.FindOrAdd(uuid, true); });
    server.Enrol(uuid);
    OnServer([](Player& ann) { Standin::SkipFirstRun(ann, Standin::FirstRunStep::Draw); });
    StartAtTitle();
  } else {
    Start();
  }
  Play(Setting("STEPS", briefSteps));
}

INSTANTIATE_TEST_SUITE_P(Seeds, RandomPlayer, testing::Values(1, 2, 3));

}  // namespace Play
