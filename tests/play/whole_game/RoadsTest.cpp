/*
 * Walks the chapters of the road table, one test run for each chapter. Prepare readies the player
 * on the server and, where the chapter needs it, the clock; Start begins the game, and
 * WalkToScreen goes down the chapter's lines. The plain walk gathers lost roads and frowns and
 * reports them at the end. A second test walks twice, first with a picture host that answers and
 * then with one that stalls, and compares the two. A third looks for hours on a New York clock,
 * and the last compares the table with the sources and the registered tests without walking.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <map>
#include <set>

#include "common/asset_bundles/AssetBundleManager.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Image.h"
#include "game/config/ObjectType.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Ticker.h"
#include "standin/championship/Championship.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/shop/Purse.h"
#include "tests/play/Shots.h"
#include "tests/play/Sight.h"
#include "tests/play/whole_game/RoadWalk.h"

// From home to every screen of the game, by taps alone. The roads stand in roads.txt beside this file, which says how;
// a new screen needs its line there. Each chapter of it is a walk of its own: what its player must have or have done,
// and on which day, is said here.
namespace Play {
namespace {

// The parameter is a chapter's name as the table spells it, spaces included. The preparations
// touch only the server's world and the clock, so they come before Start.
struct WayToEveryScreen : RoadWalk, testing::WithParamInterface<const char*> {
  void Prepare(const std::string& chapter) {
    OnServer([](Player& ann) {
      Standin::UserDataOf(ann).level = 40;
      Standin::UserDataOf(ann).money = 1'000'000;
      Standin::ChangeGems(ann, 5'000, "a present");
      Standin::SetCleared(ann, {1, 2, 3, 4, 5, 6, 7, 8, 9}, true);
    });
    // "menu", "quests", "gacha" and "newcomer" have no entry and go on with the common gifts
    // alone. A key that differs from the chapter's name is passed over without a word, so both
    // spellings must agree.
    const std::map<std::string, void (WayToEveryScreen::*)()> preparations{
        {"cards", &WayToEveryScreen::GatherCards},      {"events", &WayToEveryScreen::PlayEvents},
        {"fair", &WayToEveryScreen::BuyTickets},        {"guild", &WayToEveryScreen::LeadGuild},
        {"guild battle", &WayToEveryScreen::Fight},     {"raids", &WayToEveryScreen::JoinRaids},
        {"league", &WayToEveryScreen::EnterLeague},     {"tournament", &WayToEveryScreen::Qualify},
        {"championship", &WayToEveryScreen::WatchGames}};
    if (const auto found = preparations.find(chapter); found != preparations.end()) (this->*found->second)();
  }

  // The number is for each item, not for all together: two items at the default make 60 things.
  void Give(std::initializer_list<int> items, int num = 30) {
    OnServer([&](Player& ann) {
      for (const int item : items) Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, num);
    });
  }
  void GatherCards() {
    constexpr int weapon = 101, nightmare = 302, kindledClapper = 1112;
    // A number that stands here several times gives several copies: two of 101, three of 302 and
    // one of 1112.
    OnServer([](Player& ann) {
      for (const int card : {weapon, weapon, nightmare, nightmare, nightmare, kindledClapper})
        Standin::GiveCard(ann, card);
    });
    Give({4, 6, 101, 102, 103, 301, 302, 303, 304, 811, 821, 822});
  }
  void PlayEvents() {
    Give({101, 840});
    OnServer([](Player& ann) { Standin::SetCleared(ann, {6501, 6701, 6702, 6703}); });
  }
  void BuyTickets() { Give({17, 21, 841, 842, 843, 1320}); }
  void LeadGuild() {
    Give({843});
    OnServer([](Player& ann) { Standin::FoundGuild(ann, "Finches").ship.fitted.guildShipPt = 6000; });
  }
  // A battle of yesterday, which the computer has fought, and the eve of the next.
  void Fight() {
    DateTime start;
    OnServer([&](Player& ann) {
      // Each slot is cut to three minutes before the next match is asked for. So second 178 below
      // lies two seconds before the end, and the New York test can expect "14:00 ~ 14:03".
      for (auto& slot : ann.world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      Standin::Admit(ann.world, *Standin::FindGuild(ann.world, 2), ann.account.userId);
      Standin::SetMiniTutorialFlag(ann, MiniTutorialType::GvgTutorial);
      start = Standin::NextMatchOf(ann.world, 2).startTime;
    });
    // The clock moves first, so that the tickers run at the new time and the world catches up
    // before the next command is given.
    const auto goTo = [&](int second) {
      SetClock(start.AddSeconds(second));
      OnServer([](Player& ann) { Standin::Ticker::RunAll(ann.world); });
    };
    // The player joins and hands over to the computer twenty seconds before the start. The jump to
    // second 178 then lets the battle be fought.
    goTo(-20);
    OnServer([](Player& ann) {
      using namespace Standin::GuildBattle;
      Perform(ann, CommandType::Join);
      Perform(ann, CommandType::SetAuto, {true});
    });
    goTo(178);
    SetClock(start.AddHours(15));
  }
  void JoinRaids() {
    constexpr int guildId = 2;
    OnServer([](Player& ann) {
      Standin::RaidEventOf(ann.world);
      Standin::Admit(ann.world, *Standin::FindGuild(ann.world, guildId), ann.account.userId);
      Standin::RaidOf(ann.world, guildId).materials = 100'000;
    });
    // Day 5 is 30 December 2026 at noon, as day 1 is the 26th.
    GoToDay(5);
  }
  void EnterLeague() {
    OnServer([](Player& ann) {
      Standin::FoundGuild(ann, "Moths");
      Standin::EnterLeague(ann, true);
    });
    GoToDay(4);
  }
  // The guild wins its league, and plays for the cup.
  void Qualify() {
    // This leaves the clock at day 4, from where it is turned back to day 3 before the matches are
    // ended.
    EnterLeague();
    GoToDay(3);
    Give({1320});
    // Day 6, the 31st, is left out. The matches of each day are looked up by the world's clock, so
    // the clock has to move before they are ended.
    for (const int day : {3, 4, 5, 7, 8}) {
      GoToDay(day);
      OnServer([](Player& ann) {
        // The guild may stand on either side of a match. Its own side gets 900'000 points and the
        // other 10'000, whether it is guildA or guildB.
        const int guild = Standin::GuildOf(ann)->Id();
        for (const auto& match : Standin::MatchesOf(ann.world, guild, ann.world.Now()))
          Standin::EndMatch(ann.world, {.gvgDataId = match.gvgDataId,
                                        .pointsA = match.guildA == guild ? 900'000 : 10'000,
                                        .pointsB = match.guildA == guild ? 10'000 : 900'000});
      });
    }
    GoToDay(9);
  }
  void WatchGames() {
    Give({21});
    DateTime time;
    OnServer([&](Player& ann) { time = Standin::DatesOfChampionship(ann.world).AwardEnd(1).AddMinutes(-9); });
    SetClock(time);
  }
  // Of the season, whose first is that of all walks.
  void GoToDay(int day) { SetClock(DateTime(2026, 12, 26, 12).AddDays(day - 1)); }
};

TEST_P(WayToEveryScreen, IsWalked) {
  const auto& roads = RoadTable::Screens().ChapterOf(GetParam()).lines;
  Prepare(GetParam());
  Start();
  // With SCENE set to a screen's name, only that road is walked, which saves time when one road is
  // being mended.
  const char* wish = std::getenv("SCENE");
  std::string lost;
  // Static, because the listener captures nothing and yet has to write here. As it is a set, a
  // mistake that is logged many times is reported once.
  static std::set<std::string> frowns;
  Log::SetListener([](LogLevel, std::string_view line) {
    if (line.starts_with("scenes/")) frowns.emplace(line);  // a mistake in a layout
  });
  for (const RoadLine& road : roads) {
    // A line without steps can't be walked: its screen may come with another, be reached by a test
    // of its own, or have no road.
    if (road.steps.empty() || (wish && wish != road.name)) continue;
    try {
      WalkToScreen(road);
      for (const std::string& frown : Shots::Frowns()) frowns.insert(road.name + ": " + frown);
      for (const RoadLine& part : roads)
        if (part.partOf == road.name) {
          // The parts are looked for while their screen is still open, and only among the lines of
          // the same chapter. A missing part fails the test but doesn't stop the walk.
          EXPECT_TRUE(SceneManager::Get(part.name)) << part.name << " isn't a part of " << road.name;
        }
    } catch (const std::exception& error) {
      lost += fmt::format("\n{}: {}", road.name, std::string_view(error.what()).substr(0, 200));
      // One lost road doesn't hide the others: the next one starts from home again, not from
      // wherever this one broke off. If the way home fails too, the exception leaves the test.
      GoHome();
    }
  }
  EXPECT_EQ(lost, "") << "These roads don't lead there.";
  EXPECT_THAT(frowns, testing::IsEmpty()) << "A player would frown at these.";
}

// What comes with the program is there anyway.
std::set<std::string> DownloadedPictures() {
  std::set<std::string> names;
  for (const auto* object : Sight::Shown()) {
    const auto image = object->GetComponent<Image>();
    // An image that is switched off or wholly transparent counts as no picture, as a player
    // wouldn't see it.
    const SpritePtr sprite = image && image->IsEnabled() && image->Color().a > 0 ? image->Sprite() : nullptr;
    // A texture whose name begins with "http" was downloaded. The sprite's name is what is kept,
    // and once only, however many objects show it.
    if (sprite && sprite->texture && sprite->texture->Name().starts_with("http")) names.insert(sprite->name);
  }
  return names;
}

// In the championship's bracket guilds move on meanwhile. Other flags, named by their countries' numbers, then stand
// there and on the pages of guilds and members to which it leads.
bool MayHaveGone(const std::string& picture, const std::string& screen) {
  // Both must hold: on VozTournamentTop a picture "124" may be gone, but "124_big" may not, nor
  // "124" on GuildTop.
  return screen.starts_with("Voz") && picture.find_first_not_of("0123456789") == std::string::npos;
}

// Nobody waits for the host of pictures for more than five seconds, and nothing is missing once it has spoken.
TEST_P(WayToEveryScreen, IsWalkedPastASilentHost) {
  // The silence has to be clearly longer than the delay that is allowed, so that a screen which
  // waits for the host is found out.
  constexpr auto silence = std::chrono::seconds(15);
  constexpr double longest = 6;
  const auto& roads = RoadTable::Screens().ChapterOf(GetParam()).lines;
  const char* wish = std::getenv("SCENE");
  // The earlier run hands over what it has seen through this file, and nothing set inside it is
  // counted on afterwards.
  const std::string notes = testing::TempDir() + "/visits.json";
  const auto walk = [&](const std::function<void(const RoadLine&)>& visit) {
    Start();
    for (const RoadLine& road : roads)
      if (!road.steps.empty() && (!wish || wish == road.name)) visit(road);
  };
  // Measures from the line's beginning until the player can go on. Callers use GoTo first, so that
  // the way to that beginning isn't counted.
  const auto open = [&](const RoadLine& road) {
    const double begin = Time::UnscaledNow();
    WalkToScreen(road);
    SeeThatPlayerCanGoOn();
    return Time::UnscaledNow() - begin;
  };

  // The same player's way past a host that speaks, of which nothing else stays.
  Prepare(GetParam());
  // Time and world are kept after Prepare, so that they hold its gifts and the second walk can
  // begin exactly where the first did.
  const DateTime now = DateTime::UtcNow();
  Json world;
  server.Run([&](World& all) { world = all.Write(); });
  EarlierRun([&] {
    Json visits = Json::Object();
    walk([&](const RoadLine& road) {
      GoTo(road);
      Json visit = Json::Object({{"seconds", open(road)}}), pictures = Json::Array();
      // Pictures may come a little after the screen. These three seconds aren't part of the
      // measured time, which open has already returned.
      Pass(3);
      for (const std::string& name : DownloadedPictures()) pictures.Add(name);
      visits.Set(road.name, visit.Set("pictures", pictures));
    });
    Engine::WriteFile(notes, visits.Write());
  });
  const Json visits = Json::Parse(Engine::ReadFile(notes).value()).value();
  // World, clock and device are put back in turn, or the second walk would meet what the first has
  // done. The preferences are reloaded only after the folder is gone.
  server.Run([&](World& all) { all.Read(world); });
  DeviceClock::Set(now);
  std::filesystem::remove_all(testing::TempDir() + "/device");
  Preferences::Reload();

  std::string complaints;
  walk([&](const RoadLine& road) {
    GoTo(road);
    // The bundles must leave both the disk and the memory, as a picture left in either could be
    // shown without asking the host. GoTo stands before this so that the way there isn't slowed
    // down.
    DataFolders::Wipe(DataFolder::Bundles);
    AssetBundleManager::UnloadAssetWholeForce();
    server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .delay = silence});
    const double seconds = open(road), usual = visits[road.name]["seconds"].Double();
    Shot("without pictures " + road.name);
    // Only the time beyond the usual counts: a road that took 2 seconds before may now take up to
    // 8.
    if (seconds > usual + longest)
      complaints += fmt::format("\n{} takes {:.1f} seconds, not {:.1f}", road.name, seconds, usual);
    // Looks at the screen anew at each call, so the loop below sees pictures arrive. Those that
    // MayHaveGone allows aren't missed.
    const auto missing = [&] {
      const auto shown = DownloadedPictures();
      std::string names;
      for (const Json& name : visits[road.name]["pictures"].Items())
        if (!shown.contains(name.Text()) && !MayHaveGone(name.Text(), road.name)) names += " " + name.Text();
      return names;
    };
    // Looks once a second and stops as soon as nothing is missing. The 40 seconds leave room for
    // the 15 of silence and for the loading after it.
    for (const double end = Time::UnscaledNow() + 40; !missing().empty() && Time::UnscaledNow() < end;) Pass(1);
    Shot("with pictures " + road.name);
    if (!missing().empty()) complaints += fmt::format("\n{} lacks{}", road.name, missing());
    // The fault holds until it is cleared, and the next road's GoTo needs a host that answers at
    // once.
    server.faults.Clear();
  });
  EXPECT_EQ(complaints, "");
}

INSTANTIATE_TEST_SUITE_P(Chapter, WayToEveryScreen,
                         testing::Values("menu", "cards", "quests", "events", "gacha", "fair", "newcomer", "guild",
                                         "guild battle", "raids", "league", "tournament", "championship"),
                         [](const auto& chapter) {
                           // Test names can't hold spaces, so "guild battle" becomes
                           // "guildbattle". The last test of this file builds the same name to
                           // look for the walk, so both must change together.
                           std::string name = chapter.param;
                           std::erase(name, ' ');
                           return name;
                         });

// In Japan it is 14 hours later.
struct HoursInNewYork : WayToEveryScreen {};

TEST_P(HoursInNewYork, AreThoseOfItsClocks) {
  // Hours as New York's clocks show them: "06:00" here is 20:00 in Japan.
  const std::map<std::string, const char*> hours{{"ItemShopCrystalHistory", "22:00"},
                                                 {"ShootingGachaTop", "01/23 09:59"},
                                                 {"DrellShootingGachaTop", "01/23 09:59"},
                                                 {"BookieTop", "until 06:00"},
                                                 {"GuildTop", "07:00~07:20"},
                                                 {"GvgTop", "14:00 ~ 14:03"},
                                                 {"GvgResultSelect", "14:00 ~ 14:03"},
                                                 {"GvgHistory", "14:02"},
                                                 {"GveTop", "09:59"},
                                                 {"GvgEventTop", "1/1 07:00 ~ 07:20"},
                                                 {"GvgColosseumSpecialEventTop", "01/08 09:59"},
                                                 {"GvgTournamentMainTop", "(06:00)"},
                                                 {"GvgTournamentBookieTop", "until 01/06 07:00"},
                                                 {"VozTournamentTop", "12/28/2026 06:00"},
                                                 {"VozTournamentSchedule", "12/28 06:00"},
                                                 {"VozTournamentBookieTop", "12/27 06:20–12/28 06:00"}};
  // The loop below passes over names that it doesn't meet, so a screen that was renamed would go
  // unchecked. Each chapter therefore looks up all the names first.
  for (const auto& [screen, hour] : hours) EXPECT_TRUE(RoadTable::Screens().Find(screen)) << screen;
  // The zone is set before the game starts, so that no screen has been built with another one.
  DeviceClock::SetZone("America/New_York");
  Prepare(GetParam());
  Start();
  for (const RoadLine& road : RoadTable::Screens().ChapterOf(GetParam()).lines)
    if (const auto shown = hours.find(road.name); shown != hours.end()) {
      WalkToScreen(road);
      SeeWords(shown->second);
    }
}

INSTANTIATE_TEST_SUITE_P(Chapter, HoursInNewYork,
                         testing::Values("menu", "fair", "guild", "guild battle", "raids", "league", "tournament",
                                         "championship"),
                         [](const auto& chapter) { return Replace(chapter.param, " ", ""); });

// Takes the full name, as in "Chapter/WayToEveryScreen.IsWalked/guild". It goes through all
// registered tests, so a filter on the command line doesn't make one seem missing.
bool HasTest(const std::string& name) {
  const auto& tests = *testing::UnitTest::GetInstance();
  for (int i = 0; i < tests.total_test_suite_count(); i++) {
    const auto& suite = *tests.GetTestSuite(i);
    for (int j = 0; j < suite.total_test_count(); j++)
      if (name == suite.name() + std::string(".") + suite.GetTestInfo(j)->name()) return true;
  }
  return false;
}

TEST(WaysToScreens, StandInTheTableForAllOfThem) {
  std::string missing;
  // The path is relative, so the test has to run from the folder that holds game/.
  for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
    if (file.path().extension() != ".cpp") continue;
    const std::string text = Engine::ReadFile(file.path().string()).value();
    // The line break belongs to the mark, so that only a SCENE at the very beginning of a line
    // counts, not one in a comment or an indented one.
    constexpr std::string_view mark = "\nSCENE(\"";
    for (size_t at = text.find(mark); at != std::string::npos; at = text.find(mark, at + 1)) {
      // The mark has 8 characters. Found at 100, it puts the name's beginning at 108, and the name
      // goes on to the next quotation mark.
      const size_t begin = at + mark.size();
      const std::string scene = text.substr(begin, text.find('"', begin) - begin);
      if (scene != "Mypage" && !RoadTable::Screens().Find(scene)) missing += " " + scene;
    }
  }
  for (const auto& [chapter, roads] : RoadTable::Screens().chapters) {
    // A chapter that is added to the table but not to the values of the walk above is found here,
    // provided that one of its lines has steps.
    const std::string walk = "Chapter/WayToEveryScreen.IsWalked/" + Replace(chapter, " ", "");
    const auto hasSteps = [](const RoadLine& road) { return !road.steps.empty(); };
    if (std::ranges::any_of(roads, hasSteps) && !HasTest(walk)) missing += " " + walk;
    for (const RoadLine& road : roads)
      if (!road.test.empty() && !HasTest(road.test)) missing += " " + road.test;
  }
  EXPECT_EQ(missing, "") << "How does a player come there? Say so in tests/play/whole_game/roads.txt.";
}

}  // namespace
}  // namespace Play
