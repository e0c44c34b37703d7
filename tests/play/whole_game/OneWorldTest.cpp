/*
 * Walks a player through the deeds of three days, the first, the ninth and the tenth, in a world
 * that keeps its state between them. The test moves the clock to a day, brings her home and past
 * the greetings, and PlayDay then takes the deeds of that day's chapter in turn. Do adds a few
 * verbs to those of RoadWalk and hands on the rest. A deed that throws is noted by name, so that
 * it doesn't keep the later ones from being played.
 */
#include "game/config/ObjectType.h"
#include "partner/Identity.h"
#include "standin/Board.h"
#include "standin/card/Growth.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/shop/Purse.h"
#include "tests/play/whole_game/RoadWalk.h"

// A player's life in one world, which nobody resets: each feature finds what the others have left. The deeds stand in
// one_world.txt beside this file. ./test --long plays them all; this plays one, by somebody who has skipped the rest:
//
//   ONE_WORLD=ninth DEED=raid SHOTS=shots build/test/test_play --gtest_filter='OneWorld.*'
namespace Play {
namespace {

struct OneWorld : RoadWalk {
  OneWorld() {
    frameLength = 0.2;
    server.Run([](World& world) {
      world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = false;
      world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false;
      world.config.One<Standin::GreetingSettings>().isOn = true;
      world.config.One<Standin::GuildLifeSettings>().isOn = true;
      world.config.One<Standin::BoardLifeSettings>().isOn = true;
    });
  }

  // A deed that fails ends on the home screen, and the next one begins.
  void PlayDay(const std::string& name) {
    static const RoadTable table("one_world.txt");
    const char* wish = std::getenv("DEED");
    uuid = HolvetGameLib::Identity::Current().uuid;
    std::string failed;
    for (const RoadLine& deed : table.ChapterOf(name + " day").lines) {
      if (wish && wish != deed.name) continue;
      // A "calls" step looks through the whole list, so it must start empty for each deed;
      // otherwise an earlier deed's call would satisfy it.
      server.requests.Clear();
      OnServer([](Player& ann) { Standin::UserDataOf(ann).stamina = 100; });  // there are cakes enough
      try {
        Walk(deed);
        GoHome();
        // A difference in the purse fails the test but throws nothing, so such a deed isn't named
        // in the list of failed ones.
        OnServer(ExpectClientsPurse);
      } catch (const std::exception& error) {
        failed += " " + deed.name;
        fmt::print("{} has failed: {:.2000}\n", deed.name, error.what());
        GoHome();
      }
    }
    EXPECT_EQ(failed, "") << "on the " << name << " day";
  }

  void Do(const std::string& step) override {
    // With "calls quest/start" the verb is "calls" and the rest "quest/start". For a lone word the
    // verb is the whole step; min then keeps substr from starting past the end, which would throw,
    // and the rest is empty.
    const std::string verb = step.substr(0, step.find(' ')), rest = step.substr(std::min(step.size(), verb.size() + 1));
    if (verb == "play") return Play(rest);
    if (verb == "until") return Follow(Road::Goal::Quest, rest);
    if (verb == "calls") return SeeCall("/api/" + rest);
    if (verb == "screens") return SeeScreens(rest);
    RoadWalk::Do(step);
  }

  void Play(const std::string& goal) {
    for (const auto each : Road::everything)
      if (goal == Road::NameOf(each)) return Follow(each);
    throw std::invalid_argument("Nobody plays " + goal);
  }

  // Waits for at least one call of this path since the deed began, then judges the latest one
  // only.
  void SeeCall(const std::string& path) {
    WaitUntil("the server hears of it: " + path, [&] { return !server.requests.All(path).empty(); });
    EXPECT_EQ(server.requests.All(path).back().problem, "") << path;
  }

  // All of a chapter of roads.txt, or all but some: "quests but QuestUnitTop".
  void SeeScreens(const std::string& which) {
    const size_t end = which.find(" but ");
    // For "quests but QuestUnitTop" end is 6, the chapter is "quests" and the others are "
    // QuestUnitTop ": counting from end + 4 keeps the space before the name, and one is added
    // behind. So the search below, for a name between two spaces, finds whole names only.
    const std::string chapter = which.substr(0, end), others = end == which.npos ? "" : which.substr(end + 4) + " ";
    std::string lost;
    for (const RoadLine& road : RoadTable::Screens().ChapterOf(chapter).lines) {
      if (road.steps.empty() || others.find(" " + road.name + " ") != others.npos) continue;
      try {
        WalkToScreen(road);
      } catch (const std::exception&) {
        lost += " " + road.name;
        GoHome();
      }
    }
    EXPECT_EQ(lost, "") << "in " << chapter;
  }

  // What a week of play brings.
  void PlayInBetween() {
    uuid = HolvetGameLib::Identity::Current().uuid;
    OnServer([](Player& ann) {
      Standin::UserDataOf(ann).level = 40;
      Standin::UserDataOf(ann).money = 1'000'000;
      Standin::ChangeGems(ann, 5'000, "a week's rewards");
      Standin::SetCleared(ann, {1, 2, 3, 4, 5, 6, 7, 8, 9}, true);
      Standin::SetCleared(ann, {6501, 6701, 6702, 6703});
      using enum MiniTutorialType;  // what the guides have opened meanwhile
      for (const auto kind : {GuildRelease, QuestEventRelease, QuestUnitRelease, StorageRelease, GvgTutorial,
                              MultipleCharacterEnable, MultipleCharacterHave, SupportJobRelease})
        Standin::SetMiniTutorialFlag(ann, kind);
      for (const int card : {101, 101, 117, 302, 302, 302, 1112}) Standin::GiveCard(ann, card);
      for (auto& card : Standin::CardsOf(ann)) card.level = card.maxLevel;
      for (const int item :
           {4, 6, 17, 21, 101, 102, 103, 301, 302, 303, 304, 307, 811, 821, 822, 840, 841, 842, 843, 1320})
        Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, 30);
      Standin::UserDataOf(ann).characterPoint = 100'000;
      // Only a player without a guild joins this one. It must come before the lines below, which
      // use her guild without asking whether there is one.
      if (!Standin::GuildOf(ann)) Standin::Admit(ann.world, *Standin::FindGuild(ann.world, 2), ann.account.userId);
      auto& guild = *Standin::GuildOf(ann);
      guild.FindMember(ann.account.userId)->guildRoleMstId = guildSubMasterRole;
      guild.ship.fitted.guildShipPt = 6'000;
      Standin::RaidOf(ann.world, guild.Id()).materials = 500;
    });
  }

  // They follow each other once the home screen has come.
  void ReadGreetings() {
    // Going home closes what has come up, and the pause lets the next greeting appear before the
    // next turn.
    for (int i = 0; i < 5; i++) {
      GoHome();
      Pass(1);
    }
  }

  void ComeBackOn(int day) {
    DateTime noon;
    server.Run([&](World& world) { noon = Standin::SeasonDay(world, day).AddHours(12); });
    SetClock(noon);
  }
};

TEST_F(OneWorld, IsPlayedFromTheFirstDayToTheSecondWeek) {
  const char* which = std::getenv("ONE_WORLD");
  if (!which) GTEST_SKIP() << "for ./test --long";
  const std::string_view day = which;
  const bool isWhole = day == "whole";
  if (!isWhole) {
    server.Run([&](World& world) { Standin::SkipFirstRun(world.FindOrAdd(uuid, true)); });
    Return();
  }
  for (const auto& [number, name] : {std::pair(1, "first"), {9, "ninth"}, {10, "tenth"}}) {
    // Done for days that aren't played too, so that the clock passes through them in order: with
    // "tenth" it goes to 1, 9 and then 10.
    ComeBackOn(number);
    if (!isWhole && day != name) continue;
    EarlierRun([&] {
      // In a whole run the week falls before the ninth day alone, and the tenth finds what the
      // ninth left. A single ninth or tenth day has no such past, so it gets the week itself; the
      // first day never does.
      if (number == 9 || (number > 1 && !isWhole)) PlayInBetween();
      StartAtTitle();
      Follow(Road::Goal::Quest, number > 1 || !isWhole ? home : "");  // the first run ends with a quest's result
      ReadGreetings();
      PlayDay(name);
    });
  }
}

}  // namespace
}  // namespace Play
