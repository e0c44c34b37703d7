#include "tests/play/RandomFixture.h"

#include <fmt/format.h>
#include <sanitizer/common_interface_defs.h>

#include "engine/core/Time.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/control/InputField.h"
#include "tests/play/Sight.h"
#include "tests/play/whole_game/RoadWalk.h"

namespace Play {
namespace {

constexpr int stepsOfAFault = 4, stepsTold = 40;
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

}  // namespace

RandomFixture::RandomFixture(int seed) : seed(Setting("SEED", seed)) {
  frameLength = 0.1;
  // A sanitizer ends the process on the spot.
  static const RandomFixture* playing;
  playing = this;
  __sanitizer_set_death_callback([] { playing->PrintLastSteps(); });
}

RandomFixture::~RandomFixture() {
  __sanitizer_set_death_callback(nullptr);
  if (HasFailure()) PrintLastSteps();
}

int RandomFixture::Setting(const char* name, int otherwise) {
  const char* value = std::getenv(name);
  return value ? std::atoi(value) : otherwise;
}

void RandomFixture::PrintLastSteps() const {
  const auto last = steps.end() - std::min<ptrdiff_t>(stepsTold, std::ssize(steps));
  fmt::print("SEED={} STEPS={} ended with:\n{}\n", seed, stepCount, fmt::join(last, steps.end(), "\n"));
  std::fflush(stdout);
}

void RandomFixture::Tell(const std::string& what) {
  steps.push_back(
      fmt::format("{:5} {:.1f} s {} {}: {}", stepCount, Time::UnscaledNow(), WhereHeIs(), CurrentPopup(), what));
  if (Setting("TRACE", 0)) {
    fmt::print("{}\n", steps.back());
    std::fflush(stdout);
  }
}

// --- The hand

void RandomFixture::Finger(PointerPhase phase, Vector2 place, int finger) {
  Input::Handle(PointerEvent{phase, finger, place.x, Screen::Size().y - place.y});
}

Vector2 RandomFixture::Anywhere() { return {Screen::Size().x * Below(100) / 100, Screen::Size().y * Below(100) / 100}; }

bool RandomFixture::TapIfThere(const char* path) {
  if (!CanTap(path)) return false;
  Tell(fmt::format("tap {}", path));
  TapAt(Sight::MiddleOf(*Sight::Find(path)));
  return true;
}

Vector2 RandomFixture::Choose(const std::string& action) {
  const auto objects = Sight::Reacting();
  if (objects.empty() || OneIn(20)) {
    Tell(action + " anywhere");
    return Anywhere();
  }
  const auto timesOf = [&](const SceneObject* each) -> int& { return touches[Sight::PathOf(*each)]; };
  const SceneObject* chosen = objects[Below(objects.size())];
  for (int i = 0; i < 3; i++)
    if (const auto* other = objects[Below(objects.size())]; timesOf(other) < timesOf(chosen)) chosen = other;
  timesOf(chosen)++;
  Tell(action + " " + Sight::PathOf(*chosen));
  return Sight::MiddleOf(*chosen);
}

void RandomFixture::TouchSomething() {
  switch (Below(20)) {
    case 0: return PressBackKey();
    case 1: return HoldSomething();
    case 2: return DragSomething();
    case 3: return TapWithTwoFingers();
    case 4: return TapTwice();
    default: return TapAt(Choose("tap"));
  }
}

void RandomFixture::PressBackKey() {
  Tell("back");
  auto keys = std::make_unique<ScriptedInput>();
  keys->Add(BackKeyEvent{});
  Input::SetSource(std::move(keys));
}

void RandomFixture::HoldSomething() {
  const Vector2 place = Choose("hold");
  Finger(PointerPhase::Down, place);
  Pass(0.7);
  Finger(PointerPhase::Up, place);
}

void RandomFixture::DragSomething() {
  const Vector2 from = Choose("drag"), to = Anywhere();
  Finger(PointerPhase::Down, from);
  for (const float part : {0.3f, 0.6f, 1.0f}) {
    Finger(PointerPhase::Move, from + (to - from) * part);
    Pass(frameLength);
  }
  Finger(PointerPhase::Up, to);
}

void RandomFixture::TapWithTwoFingers() {
  const Vector2 first = Choose("tap"), second = Choose("and at once");
  Finger(PointerPhase::Down, first);
  Finger(PointerPhase::Down, second, 1);
  Finger(PointerPhase::Up, first);
  Finger(PointerPhase::Up, second, 1);
}

void RandomFixture::TapTwice() {
  const Vector2 place = Choose("tap twice");
  TapAt(place);
  Pass(frameLength);
  TapAt(place);
}

bool RandomFixture::EnterField() {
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

bool RandomFixture::PullRope() {
  if (!IsShown("ropeSwipeSurfaceManager")) return false;
  Tell("pull the rope");
  Vector2 place = Screen::Size() / 2;
  Finger(PointerPhase::Down, place);
  for (int moves = 0; moves < 3; moves++) {
    place.y -= Screen::Size().y / 10;
    Finger(PointerPhase::Move, place);
    Pass(frameLength);
  }
  Finger(PointerPhase::Up, place);
  return true;
}

bool RandomFixture::FollowRoad() {
  if (!road.Failure().empty()) road = Road();
  const std::string touched = road.Step();
  while (road.Glide()) Pass(frameLength);
  if (!touched.empty()) Tell("follow the road by " + touched);
  return !touched.empty();
}

void RandomFixture::WaitForScreen() {
  Pass(0.3);
  for (int i = 0; i < longestWait && (Sight::IsMasked() || Sight::Reacting().empty()); i++) Pass(1);
}

// --- The way home

bool RandomFixture::ReadOn() {
  if (CurrentScreen().ends_with("BattleController")) return false;
  std::vector<const char*> open;
  std::ranges::copy_if(waysOn, std::back_inserter(open), CanTap);
  if (open.empty()) return false;
  const char* way = open[Below(open.size())];
  Tell(fmt::format("go on by {}", way));
  TapAt(Sight::MiddleOf(*Sight::Find(way)));
  return true;
}

bool RandomFixture::IsAtHome() { return CurrentScreen() == "Mypage" && CurrentPopup().empty() && CanTap(homeButton); }

void RandomFixture::TapHome() {
  Tell("home");
  TapAt(Sight::MiddleOf(*Sight::Find(homeButton)));
}

// A deck with an empty or forbidden name doesn't let him go; he goes back to it and gives it another.
void RandomFixture::MendName() {
  if (!EnterField() || !InputField::Current()) return PressBackKey();
  InputField::Current()->SetText("");
  Input::Handle(TextEvent{"Ann"});
  Input::Handle(EditKeyEvent{EditKey::Enter});
}

void RandomFixture::GoHome() {
  server.faults.Clear();
  for (int second = 0, tries = 0; second < longestWayHome && !HasFailure(); second++, Pass(1)) {
    if (IsAtHome()) return OnServer(ExpectClientsPurse);
    if (CanTap(homeButton)) {
      if (++tries % 4 != 0)
        TapHome();
      else
        MendName();
    } else if (OneIn(3) || !(PullRope() || ReadOn() || FollowRoad())) {
      if (OneIn(5))
        PressBackKey();
      else
        TapAt(Choose("towards home"));
    }
  }
  if (!HasFailure()) ADD_FAILURE() << "The player doesn't find home again.\n" << Sight::Describe();
  Shot("lost");
}

// --- The lines

// Calls of one frame reach the server in any order, so a fault names its path, and isn't left to the next that comes.
void RandomFixture::LetCallsFail() {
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

void RandomFixture::EndFaultsWhenDue() {
  if (stepCount == faultsEndAt) server.faults.Clear();
}

void RandomFixture::Sleep(TimeSpan span) {
  Tell(fmt::format("the device sleeps for {:.0f} s", span.TotalSeconds()));
  MoveClock(span);
}

void RandomFixture::CutRelay() {
  Tell("the relay is cut");
  server.Run([&](World& world) { world.relay.Cut(uuid); });
}

void RandomFixture::HoldRelayUp(const std::string& howLong) {
  Tell("the relay stands still for " + howLong);
  server.Run([&](World& world) { world.relay.SetStandsStill(uuid, true); });
}

void RandomFixture::LetRelayFlow() {
  Tell("the relay flows again");
  server.Run([&](World& world) { world.relay.SetStandsStill(uuid, false); });
}

void RandomFixture::MendLines() {
  Tell("the lines are good");
  server.faults.Clear();
  LetRelayFlow();
}

void RandomFixture::RestartServer() {
  CutRelay();
  Tell("the server starts anew");
  server.Run([](World& world) {
    for (const auto& line : world.serviceLines) line.socket->Cut();
    world.Read(world.Write());
  });
}

}  // namespace Play
