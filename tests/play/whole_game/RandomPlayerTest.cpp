#include <fmt/ranges.h>

#include "engine/core/Log.h"
#include "engine/ui/control/InputField.h"
#include "game/controller/common/BaseController.h"
#include "standin/guild/Guilds.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/RandomFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/whole_game/FarPlaces.h"

// A player who taps, holds, drags and presses back on whatever reacts, while calls fail, the relay is cut and the
// server is started anew. Nothing may throw, and he must always find home again, with the purse that the server has for
// him. The same seed plays the same steps:
//
//   SEED=7 STEPS=2000 build/test/test_play --gtest_filter='*RandomPlayer*/0'     (with TRACE=1 it tells each step)
//
// From home he is now and then taken to one of the FarPlaces; with PLACE=Novel each time, and always to that one.
namespace Play {
namespace {

constexpr int briefSteps = 100, stepsOfARound = 150;
constexpr const char* phrases[] = {"Añ 7 語",   "annsaccount",   "sesame42",  "ngword123", "-2147483649", "  ",
                                   "{0} {} %s", "<color=red><b", "' OR \"\\", "([*",       "😀\u202Eก่\n", "../.."};

class RandomPlayer : public RandomFixture, public testing::WithParamInterface<int> {
 protected:
  RandomPlayer() : RandomFixture(GetParam()) {
    Log::SetListener([](LogLevel, std::string_view line) {
      if (line.starts_with("There is no screen")) hasMetClosedDoor = true;
    });
  }
  ~RandomPlayer() override {
    fmt::print("{} steps on {} screens: {}\n", stepCount, screens.size(), fmt::join(screens, " "));
  }

  void Play(int count) {
    while (stepCount < count && !HasFailure()) {
      stepCount++;
      EndFaultsWhenDue();
      if (OneIn(25)) LetCallsFail();
      if (OneIn(60)) CutRelay();
      if (OneIn(150)) RestartServer();
      if (OneIn(400)) Sleep(OneIn(2) ? TimeSpan::FromMinutes(15) : TimeSpan::FromHours(20));
      DoSomething();
      Pass(frameLength);
      screens.insert(CurrentScreen());
      if (hasMetClosedDoor) ADD_FAILURE() << "That leads to a screen which doesn't exist.";
      if (!OneIn(4)) WaitForScreen();  // otherwise he is quicker than it
      if (stepCount % stepsOfARound == 0 || stepCount == count) GoHome();
    }
  }

  bool HasComeFar() const { return seed % 5 < 3; }
  bool LeadsGuild() const { return seed % 5 < 2; }
  bool IsNew() const { return seed % 5 == 4; }  // and has the whole first run before him

 private:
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
        (place.whom == FarPlace::For::OneVisit && (IsNew() || touches[std::string(place.scene)]++ > 0))) {
      journeys++;
      return false;
    }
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
    TouchSomething();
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

  static inline std::atomic<bool> hasMetClosedDoor;
  std::set<std::string> screens;
  int journeys = 0;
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
