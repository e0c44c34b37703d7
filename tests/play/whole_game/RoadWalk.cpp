/*
 * Reads tables of roads, each a name with the steps that lead there, and walks them by tapping in
 * the running game. RoadTable turns the text into chapters of lines; Walk goes to a line's
 * starting screen and hands its steps to Do, and WalkToScreen also waits for the screen to come.
 * GoHome and ClearWay get past the popups, talks and films in between. Follow leaves the choice of
 * steps to a Road instead. One road can begin where another ends, so GoTo may walk several to
 * reach a start.
 */
#include "tests/play/whole_game/RoadWalk.h"

#include <set>

#include "engine/data/Text.h"
#include "engine/device/Files.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "game/model/user/UserModel.h"
#include "standin/SampleTexts.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/BannerButton.h"
#include "tests/play/my_page/BannerStrip.h"

namespace Play {
namespace {

constexpr const char* folder = "tests/play/whole_game/";
// What stands between a tap and the screen behind it, or before it.
constexpr const char* inTheWay[] = {"BButton",
                                    "tapArea",
                                    "navigatorTalkSkipButton",
                                    "scenarioSceneSkipButton",
                                    "skipButton",
                                    "extraMissionContentParts/buttons/closeButton"};

std::string Trim(std::string_view text) {
  const size_t first = text.find_first_not_of(' '), last = text.find_last_not_of(' ');
  return first == std::string_view::npos ? "" : std::string(text.substr(first, last - first + 1));
}

// There is one part more than there are separators: "a > b" by " > " gives "a" and "b", a text
// that ends with the separator gives an empty last part, and an empty text gives one empty part.
std::vector<std::string> Split(std::string_view text, std::string_view by) {
  std::vector<std::string> parts;
  for (size_t end = 0; end != std::string_view::npos; text.remove_prefix(std::min(end + by.size(), text.size()))) {
    end = text.find(by);
    parts.push_back(Trim(text.substr(0, end)));
    if (end == std::string_view::npos) break;
  }
  return parts;
}

}  // namespace

void ExpectClientsPurse(Player& player) {
  EXPECT_EQ(UserModelRepository::GetOwn()->money, Standin::UserDataOf(player).money);
  EXPECT_EQ(UserModel::Coin(), Standin::GemsOf(player).Total());
}

// --- The tables

RoadTable::RoadTable(const std::string& file) {
  const bool isOfScreens = file == "roads.txt";
  std::set<std::string> known{"Mypage"};
  // Other tables may start from any screen of roads.txt. That file itself mustn't ask here: its
  // table is just being built inside Screens, and entering a static's initialisation again is
  // undefined.
  if (!isOfScreens)
    for (const Chapter& chapter : Screens().chapters)
      for (const RoadLine& line : chapter.lines) known.insert(line.name);
  for (const std::string& text : Split(Engine::ReadFile(folder + file).value(), "\n")) {
    if (text.empty() || text.starts_with("#")) continue;
    if (text.starts_with("[")) {
      chapters.push_back({text.substr(1, text.size() - 2), {}});
      continue;
    }
    RoadLine line;
    // A line is a name, a space, a mark and the rest. "Shop : Mypage > menu > shopButton" has the
    // mark ":" and three steps; the first is a known screen, so it becomes the start, and two
    // steps are left.
    const size_t end = text.find(' ');
    line.name = text.substr(0, end);
    const std::string mark = text.substr(end + 1, 1), rest = Trim(text.substr(end + 2));
    if (mark == "-") line.reason = rest;
    if (mark == "=") line.partOf = rest;
    if (mark == "+") line.test = rest;
    if (mark == ":") line.steps = Split(rest, " > ");
    if (!line.steps.empty() && known.contains(line.steps.front())) {
      line.from = line.steps.front();
      line.steps.erase(line.steps.begin());
    }
    // Added after its own line is read, so a road in roads.txt can start only from Mypage or a
    // name further up. That lets GoTo go back from start to start and come to an end.
    if (isOfScreens) known.insert(line.name);
    chapters.back().lines.push_back(std::move(line));
  }
}

const RoadTable& RoadTable::Screens() {
  static const RoadTable table("roads.txt");
  return table;
}

const RoadTable::Chapter& RoadTable::ChapterOf(const std::string& name) const {
  const auto found = std::ranges::find(chapters, name, &Chapter::name);
  if (found == chapters.end()) throw std::invalid_argument("There is no chapter " + name);
  return *found;
}

const RoadLine* RoadTable::Find(const std::string& name) const {
  for (const Chapter& chapter : chapters)
    for (const RoadLine& line : chapter.lines)
      if (line.name == name) return &line;
  return nullptr;
}

// --- The ways

void RoadWalk::ClearWay() {
  // One tap can uncover the next obstacle, so it looks again each time, in the order of inTheWay,
  // and gives up after twelve.
  for (int i = 0; i < 12; i++) {
    const auto button = std::ranges::find_if(inTheWay, [](const char* each) { return CanTap(each); });
    if (button == std::end(inTheWay)) return;
    Tap(*button);
  }
}

void RoadWalk::Reach(const std::string& scene) {
  for (int i = 0; i < 3 && CurrentScreen() != scene; i++) {  // a story may follow a film
    // Waits for either the scene or an obstacle, since a talk or film in front would otherwise
    // hold it up until the wait ran out.
    WaitUntil(scene, [&] { return CurrentScreen() == scene || std::ranges::any_of(inTheWay, CanTap); });
    if (CurrentScreen() != scene) ClearWay();
  }
  SeeScreen(scene);
}

void RoadWalk::TapRow(const std::string& list, const std::string& words, const std::string& button) {
  std::string spoken;  // with SPEAK
  OnServer([&](Player& player) { spoken = Standin::Translated(player, words); });
  for (int row = 0; row < 80; row++)
    if (const std::string path = list + "#" + std::to_string(row); TextOf(path).find(spoken) != std::string::npos)
      return Tap(path + "/" + button);
}

void RoadWalk::TapEvent(int questAreaMstId) {
  int row = 0;
  // Areas marked as not displayed take no row, so they aren't counted: with one shown and one
  // hidden ahead of the wanted area, the row is 1.
  for (const auto& area : QuestEventAreaModelFactory::CreateList(QuestEventAreaDataModelRepository::GetAll())) {
    if (area->questEventAreaDataModel.questAreaMstId == questAreaMstId) break;
    row += !area->questScheduleMstModel->isNotDisplay;
  }
  Tap(fmt::format("eventQuestScrollView/list#{}/questEventSelectButton", row));
}

// Today, or tomorrow when it has passed.
void RoadWalk::SetHour(const std::string& time) {
  DateTime now;
  server.Run([&](World& world) { now = world.Now(); });
  const DateTime later = now.Date() + DateTime::Parse(time, "HH:mm:ss")->TimeOfDay();
  // At 14:00, "05:00:00" means tomorrow's and "20:00:00" today's. The present time itself counts
  // as passed, so the clock is never set back.
  SetClock(later > now ? later : later.AddDays(1));
}

void RoadWalk::Do(const std::string& step) {
  const std::vector<std::string> words = Split(step, " ");
  const std::string rest = words.size() > 1 ? Trim(step.substr(words[0].size())) : "";
  if (step == "back") return PressBack();
  if (words[0] == "banner") return Tap(BannerPath(*ObjectAt(bannerStrip), rest));
  if (words[0] == "door") return Tap(BannerButton(ParseInt(rest).value()));
  if (words[0] == "event") return TapEvent(ParseInt(rest).value());
  if (words[0] == "medal") return TapRow("scrollView", rest, "selectButton");
  if (words[0] == "type") return Type(words[1], words.size() > 2 ? words[2] : "");
  if (words[0] == "hold") return Hold(rest);
  if (words[0] == "pull") return Drag(rest, {0, -300}, true);
  if (words[0] == "wait") return Pass(ParseInt(rest).value());
  if (words[0] == "if" && !CanTap(rest)) return;
  if (words[0] == "if") return Tap(rest);
  if (words[0] == "at") return SetHour(rest);
  // Any other step is the path of something to tap. It may come late or lie behind a talk, so
  // there are up to five goes of clearing the way and waiting half a second.
  for (int i = 0; i < 5 && !CanTap(step); i++) {
    ClearWay();
    Pass(0.5);
  }
  Tap(step);
}

void RoadWalk::GoHome() {
  if (CurrentScreen() == "CleanController") Follow(Road::Goal::Quest, home);  // which only its end leaves
  const auto isThere = [] {
    return CurrentScreen() == home && CurrentPopup().empty() && CanTap("footerButtonViewList#0");
  };
  for (int i = 0; i < 40 && !isThere(); i++) {
    ClearWay();
    if (isThere()) break;
    const char* const ways[] = {"footerButtonViewList#0",
                                "okBtn",
                                "okButton",
                                "closeButton",
                                "homeButton",
                                "answer2BalloonView",
                                "getButton",
                                "navigatorNextTalkButton",
                                "retireButton",
                                "menuHomeButton",
                                "effectMaskImage"};
    const auto way = std::ranges::find_if(ways, [](const char* each) { return CanTap(each); });
    // Each third go presses back even when a button can be tapped, so that one which leads nowhere
    // can't use up all forty.
    if (i % 3 == 2 || way == std::end(ways))
      PressBack();
    else
      Tap(*way);
  }
  SeeScreen(home);
}

void RoadWalk::GoTo(const RoadLine& line) {
  const std::string from = line.from.empty() ? home : line.from;
  if (CurrentScreen() == "CleanController") GoHome();
  for (int i = 0; i < 2 && CurrentScreen() != from && CurrentScreen() != home; i++) PressBack();
  if (CurrentScreen() != from || !CurrentPopup().empty()) {
    if (from == home)
      GoHome();
    else
      WalkToScreen(*RoadTable::Screens().Find(from));
  }
  ClearWay();
}

void RoadWalk::Walk(const RoadLine& line) {
  GoTo(line);
  for (const std::string& step : line.steps) Do(step);
}

void RoadWalk::WalkToScreen(const RoadLine& line) {
  Walk(line);
  Reach(line.name);
  Shot("at " + line.name);
}

// Without a screen the goal must be reached; with one, the goal only sets the direction, and the
// walk ends as soon as that screen shows, at once if it already does. A failure of the road is
// thrown together with what is in sight.
void RoadWalk::Follow(Road::Goal goal, const std::string& screen) {
  Road road(goal);
  while (screen.empty() ? !road.HasArrived() : CurrentScreen() != screen) {
    const std::string touched = road.Step();
    if (!road.Failure().empty()) throw std::runtime_error(road.Failure() + "\n" + Sight::Describe());
    while (road.Glide()) Pass(frameLength);
    if (!touched.empty()) Shot(CurrentScreen() + "-" + touched);
    Pass(1);
  }
  Shot(screen.empty() ? Road::NameOf(goal) : screen);
}

}  // namespace Play
