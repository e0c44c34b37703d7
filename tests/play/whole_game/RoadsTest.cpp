#include <filesystem>
#include <map>
#include <set>

#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/SampleTexts.h"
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
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/BannerButton.h"
#include "tests/play/my_page/BannerStrip.h"

// From home to every screen of the game, by taps alone. The roads stand in roads.txt beside this file, which says how;
// a new screen needs its line there. Each chapter of it is a walk of its own: what its player must have or have done,
// and on which day, is said here.
namespace Play {
namespace {

constexpr const char* home = "Mypage";
// What stands between a tap and the screen behind it, or before it.
constexpr const char* inTheWay[] = {"tapArea", "navigatorTalkSkipButton", "scenarioSceneSkipButton", "skipButton"};

struct Road {
  std::string scene, from = home;
  std::vector<std::string> steps;
  std::string partOf;  // comes with that screen, without a tap
  std::string test;    // that walks there, as the road is long
  std::string reason;  // why there is no road

  bool IsWalked() const { return !steps.empty(); }
};

std::string Trim(std::string_view text) {
  const size_t first = text.find_first_not_of(' '), last = text.find_last_not_of(' ');
  return first == std::string_view::npos ? "" : std::string(text.substr(first, last - first + 1));
}

std::vector<std::string> Split(std::string_view text, std::string_view by) {
  std::vector<std::string> parts;
  for (size_t end = 0; end != std::string_view::npos; text.remove_prefix(std::min(end + by.size(), text.size()))) {
    end = text.find(by);
    parts.push_back(Trim(text.substr(0, end)));
    if (end == std::string_view::npos) break;
  }
  return parts;
}

struct Table {
  std::vector<std::pair<std::string, std::vector<Road>>> chapters;

  const Road* Find(const std::string& scene) const {
    for (const auto& [name, roads] : chapters)
      for (const Road& road : roads)
        if (road.scene == scene) return &road;
    return nullptr;
  }
};

Table ReadTable() {
  Table table;
  std::set<std::string> known{home};
  const std::string text = Engine::ReadFile("tests/play/whole_game/roads.txt").value();
  for (const std::string& line : Split(text, "\n")) {
    if (line.empty() || line.starts_with("#")) continue;
    if (line.starts_with("[")) {
      table.chapters.emplace_back(line.substr(1, line.size() - 2), std::vector<Road>());
      continue;
    }
    Road road;
    const size_t end = line.find(' ');
    road.scene = line.substr(0, end);
    const std::string mark = line.substr(end + 1, 1), rest = Trim(line.substr(end + 2));
    if (mark == "-") road.reason = rest;
    if (mark == "=") road.partOf = rest;
    if (mark == "+") road.test = rest;
    if (mark == ":") road.steps = Split(rest, " > ");
    if (!road.steps.empty() && known.contains(road.steps.front())) {
      road.from = road.steps.front();
      road.steps.erase(road.steps.begin());
    }
    known.insert(road.scene);
    table.chapters.back().second.push_back(std::move(road));
  }
  return table;
}

const Table& Roads() {
  static const Table table = ReadTable();
  return table;
}

struct WayToEveryScreen : PlayFixture, testing::WithParamInterface<const char*> {
  WayToEveryScreen() { frameLength = 0.1; }

  // --- Who walks

  void Prepare(const std::string& chapter) {
    OnServer([](Player& ann) {
      Standin::UserDataOf(ann).level = 40;
      Standin::UserDataOf(ann).money = 1'000'000;
      Standin::ChangeGems(ann, 5'000, "a present");
      Standin::SetCleared(ann, {1, 2, 3, 4, 5, 6, 7, 8, 9}, true);
    });
    const std::map<std::string, void (WayToEveryScreen::*)()> preparations{
        {"cards", &WayToEveryScreen::GatherCards},      {"events", &WayToEveryScreen::PlayEvents},
        {"fair", &WayToEveryScreen::BuyTickets},        {"guild", &WayToEveryScreen::LeadGuild},
        {"guild battle", &WayToEveryScreen::Fight},     {"raids", &WayToEveryScreen::JoinRaids},
        {"league", &WayToEveryScreen::EnterLeague},     {"tournament", &WayToEveryScreen::Qualify},
        {"championship", &WayToEveryScreen::WatchGames}};
    if (const auto found = preparations.find(chapter); found != preparations.end()) (this->*found->second)();
  }

  void Give(std::initializer_list<int> items, int num = 30) {
    OnServer([&](Player& ann) {
      for (const int item : items) Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, num);
    });
  }
  void GatherCards() {
    constexpr int weapon = 101, nightmare = 302, kindledClapper = 1112;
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
      for (auto& slot : ann.world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      Standin::Admit(ann.world, *Standin::FindGuild(ann.world, 2), ann.account.userId);
      Standin::SetMiniTutorialFlag(ann, MiniTutorialType::GvgTutorial);
      start = Standin::NextMatchOf(ann.world, 2).startTime;
    });
    const auto goTo = [&](int second) {
      SetClock(start.AddSeconds(second));
      OnServer([](Player& ann) { Standin::Ticker::RunAll(ann.world); });
    };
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
    EnterLeague();
    GoToDay(3);
    Give({1320});
    for (const int day : {3, 4, 5, 6, 8}) {
      GoToDay(day);
      OnServer([](Player& ann) {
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

  // --- How he walks

  void ClearWay() {
    for (int i = 0; i < 12; i++) {
      const auto button = std::ranges::find_if(inTheWay, [](const char* each) { return CanTap(each); });
      if (button == std::end(inTheWay)) return;
      Tap(*button);
    }
  }
  void Reach(const std::string& scene) {
    WaitUntil(scene, [&] { return CurrentScreen() == scene || std::ranges::any_of(inTheWay, CanTap); });
    if (CurrentScreen() != scene) ClearWay();
    SeeScreen(scene);
  }

  void TapRow(const std::string& list, const std::string& words, const std::string& button) {
    std::string spoken;  // with SPEAK
    OnServer([&](Player& ann) { spoken = Standin::Translated(ann, words); });
    for (int row = 0; row < 80; row++)
      if (const std::string path = list + "#" + std::to_string(row); TextOf(path).find(spoken) != std::string::npos)
        return Tap(path + "/" + button);
  }
  void TapEvent(int questAreaMstId) {
    int row = 0;
    for (const auto& area : QuestEventAreaModelFactory::CreateList(QuestEventAreaDataModelRepository::GetAll())) {
      if (area->questEventAreaDataModel.questAreaMstId == questAreaMstId) break;
      row += !area->questScheduleMstModel->isNotDisplay;
    }
    Tap(fmt::format("eventQuestScrollView/list#{}/questEventSelectButton", row));
  }

  void Do(const std::string& step) {
    const std::vector<std::string> words = Split(step, " ");
    const std::string rest = words.size() > 1 ? Trim(step.substr(words[0].size())) : "";
    if (step == "back") return PressBack();
    if (words[0] == "banner") return Tap(BannerPath(*ObjectAt(bannerStrip), rest));
    if (words[0] == "door") return Tap(BannerButton(ParseInt(rest).value()));
    if (words[0] == "event") return TapEvent(ParseInt(rest).value());
    if (words[0] == "item") return TapRow("listScroller", rest, "itemTransitionButtonObj");
    if (words[0] == "medal") return TapRow("scrollView", rest, "selectButton");
    if (words[0] == "type") return Type(words[1], words.size() > 2 ? words[2] : "");
    if (words[0] == "hold") return Hold(rest);
    if (words[0] == "pull") return Drag(rest, {0, -300}, true);
    if (words[0] == "wait") return Pass(ParseInt(rest).value());
    if (words[0] == "if") return CanTap(rest) ? Tap(rest) : void();
    if (words[0] == "at") {
      const DateTime now = TimeOnServer(), later = now.Date() + DateTime::Parse(rest, "HH:mm:ss")->TimeOfDay();
      return SetClock(later > now ? later : later.AddDays(1));
    }
    Tap(step);
  }
  DateTime TimeOnServer() {
    DateTime time;
    OnServer([&](Player& ann) { time = ann.world.Now(); });
    return time;
  }

  void GoHome() {
    for (int i = 0; i < 20 && (CurrentScreen() != home || !CurrentPopup().empty()); i++) {
      ClearWay();
      const char* const ways[] = {
          "footerButtonViewList#0",  "okBtn",        "okButton",      "closeButton", "homeButton", "answer2BalloonView",
          "navigatorNextTalkButton", "retireButton", "menuHomeButton"};
      const auto way = std::ranges::find_if(ways, [](const char* each) { return CanTap(each); });
      i % 3 == 2 || way == std::end(ways) ? PressBack() : Tap(*way);
    }
    SeeScreen(home);
  }

  // Back to where the road begins when that is near, else from home.
  void Walk(const Road& road) {
    for (int i = 0; i < 2 && CurrentScreen() != road.from && CurrentScreen() != home; i++) PressBack();
    if (CurrentScreen() != road.from || !CurrentPopup().empty()) {
      if (road.from == home) {
        GoHome();
      } else {
        Walk(*Roads().Find(road.from));
      }
    }
    ClearWay();
    for (const std::string& step : road.steps) Do(step);
    Reach(road.scene);
    Shot("at " + road.scene);
  }
};

TEST_P(WayToEveryScreen, IsWalked) {
  const std::string chapter = GetParam();
  const auto& chapters = Roads().chapters;
  const auto found = std::ranges::find(chapters, chapter, [](const auto& each) { return each.first; });
  ASSERT_NE(found, chapters.end());
  Prepare(chapter);
  Start();
  const char* wish = std::getenv("SCENE");
  std::string lost;
  for (const Road& road : found->second) {
    if (!road.IsWalked() || (wish && wish != road.scene)) continue;
    try {
      Walk(road);
      for (const Road& part : found->second)
        if (part.partOf == road.scene) {
          EXPECT_TRUE(SceneManager::Get(part.scene)) << part.scene << " isn't a part of " << road.scene;
        }
    } catch (const std::exception& error) {
      lost += fmt::format("\n{}: {}", road.scene, std::string_view(error.what()).substr(0, 200));
      GoHome();
    }
  }
  EXPECT_EQ(lost, "") << "These roads don't lead there.";
}

INSTANTIATE_TEST_SUITE_P(Chapter, WayToEveryScreen,
                         testing::Values("menu", "cards", "quests", "events", "gacha", "fair", "newcomer", "guild",
                                         "guild battle", "raids", "league", "tournament", "championship"),
                         [](const auto& chapter) {
                           std::string name = chapter.param;
                           std::erase(name, ' ');
                           return name;
                         });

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
  for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
    if (file.path().extension() != ".cpp") continue;
    const std::string text = Engine::ReadFile(file.path().string()).value();
    constexpr std::string_view mark = "\nSCENE(\"";
    for (size_t at = text.find(mark); at != std::string::npos; at = text.find(mark, at + 1)) {
      const size_t begin = at + mark.size();
      const std::string scene = text.substr(begin, text.find('"', begin) - begin);
      if (scene != home && !Roads().Find(scene)) missing += " " + scene;
    }
  }
  for (const auto& [chapter, roads] : Roads().chapters)
    for (const Road& road : roads)
      if (!road.test.empty() && !HasTest(road.test)) missing += " " + road.test;
  EXPECT_EQ(missing, "") << "How does a player come there? Say so in tests/play/whole_game/roads.txt.";
}

}  // namespace
}  // namespace Play
