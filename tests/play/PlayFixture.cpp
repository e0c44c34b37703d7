/*
 * Runs the client and the server in one process and moves both by the same clock. All waiting ends
 * up in Step, which finishes pending work, moves the clock, lets the server catch up and plays one
 * frame. Start logs the player in through LogIn, then clears the request log and arms the planned
 * fault, which Step later turns into an exception. Whatever a walk can't do goes through Fail,
 * which reports it at the walk's own line and throws.
 */
#include "tests/play/PlayFixture.h"

#include <fmt/format.h>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/core/Work.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/ui/Stage.h"
#include "framework/common/FrameUpdateEvent.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/AppConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginSequence.h"
#include "game/controller/my_page/MyPageController.h"
#include "standin/Board.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/relay/RelayCommand.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Handler.h"
#include "tests/play/Opened.h"
#include "tests/play/Shots.h"
#include "tests/play/Sight.h"
#include "tests/play/StockedDevice.h"

namespace Play {

using Controller::Login::LoginSequence;

namespace {

constexpr TimeSpan japanOffset(9, 0, 0);
constexpr double loginFrameLength = 0.25;  // nobody looks at the title meanwhile
// At a quarter of a second for each frame this is about 240 frames.
constexpr double loginPatience = 60;       // each of its calls takes a few of those frames
constexpr double longestWork = 100;        // on the wall: what takes longer hangs

// Whatever a walk could depend on is the same each time, before the server first looks at it.
Standin::Server::Options SetTheScene() {
  Work::Watch();
  Work::SetTakesTurns(true);
  DeviceClock::SetZone("UTC");
  // The device's zone is UTC, so noon in Japan is set as 03:00.
  DeviceClock::Set(DateTime(2026, 12, 26, 12) - japanOffset);
  Random::Seed(1);
  Device::SetUrlOpener([](const std::string&) {});  // no walk starts the developer's browser
  return {.deployment = Korvo::Deployment::LoadOnFreePort(DataFolders::Package() + "/deployment/local.json"),
          .followsFrames = true};
}

// Two runs of a walk print the same, or something in it depends on the machine.
void PrintCourse(Standin::Server& server) {
  // The order counts as well as the content: two calls that change places, or one that gets
  // another status, give another number.
  std::string calls;
  for (const auto& request : server.requests.All()) calls += fmt::format("{} {}\n", request.path, request.status);
  fmt::print("course: ends at {}, calls {:016x}\n", DateTime::UtcNow().Ticks(), std::hash<std::string>()(calls));
}

}  // namespace

// SetTheScene is the argument of the server's constructor, so clock, random seed and turns are
// settled before the server exists.
PlayFixture::PlayFixture() : server(SetTheScene()), deviceFolder(testing::TempDir() + "/device") {
  Log::SetOn(std::getenv("LOG") != nullptr);
  Korvo::Deployment::SetCurrent(server.Deployment());
  server.Run([](World& world) {
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = true;
    world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = true;
    world.config.One<Standin::GreetingSettings>().isOn = false;
    world.config.One<Standin::GuildLifeSettings>().isOn = false;
    world.config.One<Standin::BoardLifeSettings>().isOn = false;
    world.config.One<Standin::DeveloperSettings>().areCallsAnswered = true;
  });
  // Comes before shots is made, so that the login which stocks a device leaves no pictures;
  // RunApart and StartAtTitle both check for that.
  StockDevices();
  DataFolders::SetRoot(deviceFolder);
  const auto* test = testing::UnitTest::GetInstance()->current_test_info();
  shots = std::make_unique<Shots>(fmt::format("{}.{}", test->test_suite_name(), test->name()));
}

PlayFixture::~PlayFixture() {
  // Not FinishWork, since that can throw, and an exception leaving a destructor ends the program.
  // After a failure nothing is waited for, or hanging work would cost another 100 seconds.
  Work::WaitForAll(DateTime::UtcNow().Ticks(), HasFailure() ? 0 : longestWork);
  Work::SetTakesTurns(false);
  shots->Finish();
  PrintCourse(server);
}

// --- The program starts

void PlayFixture::Return() {
  StockedDevice::CopyTo(deviceFolder);
  server.Enrol(uuid);
}

void PlayFixture::StartAtTitle() {
  // A run made by RunApart inherits this flag as false, because RunApart refuses to begin once it
  // is set.
  if (std::exchange(isStarted, true)) throw std::logic_error("The program has started already; see EarlierRun");
  if (shots) shots->OpenScreen();
  using Quarn::LocalizationManager;
  if (const auto language = Shots::Language()) LocalizationManager::SetLanguage(*language);
  // The server shares the process, and may have looked up a text while the language was still English.
  if (LocalizationManager::Language() != LuskoCommon::LanguageType::EN) LocalizationManager::LoadTranslateBootDB();
  Config::AppConfig::Initialize();
  Stage::Open();
  Stage::SetDrawsEveryFrame(false);
  Korvo::KorvoCoroutine::Initialize();
  Korvo::FrameUpdateEvent::Initialize();
  SceneManager::Load("Login");
}

void PlayFixture::Start(const std::string& scene, const BaseInitialData& data, Place place) {
  if (!scene.empty() && !SceneManager::IsKnown(scene)) Fail("There is no scene " + scene, place);
  Return();
  const bool isFromHome = scene.empty();
  Controller::MyPage::MyPageController::isShowAnnounce = true;
  // A fault's `after` counts from here. Were the log not cleared, calls of the login to the same
  // path would make the fault strike too early.
  const auto beginToWatch = [&] {
    server.requests.Clear();
    if (plannedFault) server.faults.Add(*plannedFault);
    isFaultSet = plannedFault.has_value();
  };
  // With a named scene the watch begins before that scene has come to rest, so calls that it makes
  // while loading can be made to fail too.
  LogIn(isFromHome ? BaseController::defaultScene : scene, data, place);
  if (!isFromHome) beginToWatch();
  Await("leave the title", [] { return CurrentScreen() == "Login" ? "it is still there" : ""; }, place);
  ComeToRest("start", place);
  if (isFromHome) beginToWatch();
}

// Ends when the move away from the title begins; without a scene the player stays there.
void PlayFixture::LogIn(const std::string& scene, const BaseInitialData& data, Place place) {
  const double usualLength = std::exchange(frameLength, loginFrameLength);
  // The larger one wins, so that the 600 seconds set for stocking a device are not cut to 60.
  const double usualPatience = std::exchange(patience, std::max(patience, loginPatience));
  StartAtTitle();
  // Has to be set before the tap. The login empties it when it is through, and the wait below
  // looks for just that.
  LoginSequence::destination = {scene, data};
  TapAndGoOn("topStartParts", place);
  Await("log in", [] { return LoginSequence::destination ? "the login has not come to its end" : ""; }, place);
  frameLength = usualLength;
  patience = usualPatience;
}

// --- Time

void PlayFixture::FinishWork(Place place) {
  const auto left = Work::WaitForAll(DateTime::UtcNow().Ticks(), longestWork);
  if (!left.empty()) Fail(fmt::format("This doesn't end: {}", fmt::join(left, ", ")), place);
}

void PlayFixture::Step(Place place, double realSeconds) {
  // What is passed in comes on top of the frame. For a move by one day the clock gains 86400
  // seconds and a frame, while the frame itself is told its usual length as well.
  realSeconds += frameLength;
  // Work begun earlier has to end before the clock moves, or its result would depend on how fast
  // the machine is.
  FinishWork(place);
  DeviceClock::Set(DateTime::UtcNow().AddSeconds(realSeconds));
  server.KeepUp();
  FinishWork(place);  // answers whose time has come
  Frame::Step(frameLength, realSeconds);
  NoteWhatIsOpen();
  FinishWork(place);
  // With `after` at 0 the first logged call to the path is enough, as 1 is more than 0; with 2 it
  // takes the third.
  if (!isFaultSet || std::ssize(server.requests.All(plannedFault->path)) <= plannedFault->after) return;
  // Cleared before the throw, since the script's caller catches it and goes on stepping to see how
  // the client copes.
  isFaultSet = false;
  throw FaultHasStruck();
}

void PlayFixture::Pass(double seconds, Place place) {
  // Half a frame of tolerance keeps rounding from adding a step: one second at 1/30 takes 30
  // steps, and Pass(frameLength) takes exactly one.
  for (double passed = 0; passed < seconds - frameLength / 2; passed += frameLength) Step(place);
}

void PlayFixture::Await(const std::string& what, const std::function<std::string()>& obstacle, Place place) {
  // The obstacle is asked for before the first step, so what is there already costs no frame, and
  // once more after the last step before the wait is given up.
  for (const double end = Time::UnscaledNow() + patience;; Step(place)) {
    const std::string found = obstacle();
    if (found.empty()) return;
    if (Time::UnscaledNow() >= end) Fail(fmt::format("The player can't {}: {}.", what, found), place);
  }
}

void PlayFixture::WaitUntil(const std::string& what, const std::function<bool()>& condition, Place place) {
  Await("wait until " + what, [&] { return condition() ? "" : "it doesn't happen"; }, place);
}

void PlayFixture::MoveClock(TimeSpan span, Place place) {
  // A running client has to live through a frame to notice the jump. Before the start there is
  // none, and moving the clock is enough.
  if (isStarted) return Step(place, span.TotalSeconds());
  DeviceClock::Set(DateTime::UtcNow() + span);
}

void PlayFixture::SetClock(DateTime japanTime, Place place) {
  // Midnight in Japan at the end of the first day is 15:00 UTC. From the beginning at 03:00 that
  // gives a span of 12 hours.
  MoveClock(japanTime - japanOffset - DateTime::UtcNow(), place);
}

void PlayFixture::Fail(const std::string& message, Place place) {
  std::string report = message + "\n" + Sight::Describe();
  // Calls that the server refused are often why a screen doesn't go on, so they are listed with
  // the description of the screen.
  for (const auto& request : server.requests.All())
    if (!request.problem.empty()) report += fmt::format("\n  refused: {} ({})", request.path, request.problem);
  if (isStarted) Shot("failed");
  const int line = static_cast<int>(place.line());
  ADD_FAILURE_AT(place.file_name(), line) << report;
  // The test library takes this one for a failure that has been reported.
  throw testing::AssertionException({testing::TestPartResult::kFatalFailure, place.file_name(), line, message.c_str()});
}

// --- The other side

void PlayFixture::OnServer(const std::string& who, const std::function<void(Player&)>& action) {
  server.Run([&](World& world) { action(Standin::ReturningPlayer(world, who)); });
}

int PlayFixture::AddPlayer(const std::string& name) {
  int userId = 0;
  OnServer(name, [&](Player& player) {
    Standin::UserDataOf(player).name = name;
    userId = player.account.userId;
  });
  return userId;
}

std::string PlayFixture::CallPacked(const std::string& who, const std::string& path, const std::string& request) {
  // The handler is called directly, without the client, so this works before the start and takes
  // no frame.
  const auto* handler = Standin::Handler::Find(path);
  if (!handler) throw std::runtime_error("Nothing answers " + path);
  std::string answer;
  OnServer(who, [&](Player& player) { answer = handler->Answer(request, player); });
  return answer;
}

std::string PlayFixture::RelayAs(const std::string& who, Standin::RelayCall call) {
  const auto* command = Standin::RelayCommand::Find(call.path);
  if (!command) throw std::runtime_error("Nothing answers " + call.path);
  // The call is a copy, so its uuid can be replaced; whatever the caller had put there is ignored.
  call.uuid = who;
  std::string answer;
  OnServer(who, [&](Player& player) { answer = command->run({call, player}); });
  return answer;
}

}  // namespace Play
