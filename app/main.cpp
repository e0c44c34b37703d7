#include <SDL.h>
#include <SDL_image.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <thread>

#include "app/Options.h"
#include "app/Walk.h"
#include "common/data/DamagedTables.h"
#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/scene/DeveloperScenes.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/device/SdlInput.h"
#include "engine/device/StartLink.h"
#include "engine/device/SystemLanguage.h"
#include "engine/device/sound/Sound.h"
#include "engine/device/sound/SoundFile.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/ScreenTurn.h"
#include "engine/ui/Stage.h"
#include "framework/common/FrameUpdateEvent.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/config/Deployment.h"
#include "framework/game_lib/Initializer.h"
#include "framework/http/brisc/CallsUnderWay.h"
#include "framework/sqlite/SQLiteAsync.h"
#include "game/config/AppConfig.h"
#include "game/config/SceneType.h"
#include "game/controller/login/LoginSequence.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/option/ChangeLanguageEventHandler.h"
#include "partner/Identity.h"
#include "partner/Payment.h"
#include "partner/social_kit/SocialKitSettings.h"
#include "standin/WorldClock.h"
#include "standin/guild/GuildSeason.h"
#include "standin/server/DeveloperSettings.h"
#include "standin/server/Server.h"

using namespace Engine;

namespace {

using Clock = std::chrono::steady_clock;
using Seconds = std::chrono::duration<double>;

// A frame that took longer (a load, a laptop that slept) counts as this: things go on where they were.
constexpr double longestFrame = 0.1;
// Minimised the game stands still, draws nothing, and only looks whether it is wanted again.
constexpr double pauseBetweenLooks = 0.1;
// What a crash or an empty battery may take of the player's settings.
constexpr double secondsBetweenSaves = 10;

// The game's own screens behind the title.
bool NeedsPlayer(const std::string& scene) {
  return !scene.starts_with("Login") && ValueOf<Varek::SceneType>(scene).has_value();
}

// Without a window and without orders the client shows what it can do: a new player's way through the game.
void PlanWalk(Options& options) {
  if (options.seconds || !options.walk.empty() || options.scene != NameOf(Varek::SceneType::Login)) return;
  for (const auto goal : Road::everything) options.walk.push_back({.kind = WalkStep::Kind::Play, .goal = goal});
  options.playsAlone = true;
  if (!options.dataFolder.empty()) return;
  options.dataFolder = DataFolders::DefaultRoot("client-walk");
  std::filesystem::remove_all(options.dataFolder);
}

// The game begins in English on a new device, whatever that speaks.
void ChooseLanguage(const std::string& locale) {
  using enum SystemLanguage;
  const std::map<SystemLanguage, LuskoCommon::LanguageType> spoken{
      {Korean, LuskoCommon::LanguageType::KR}, {German, LuskoCommon::LanguageType::DE},
      {French, LuskoCommon::LanguageType::FR}, {Spanish, LuskoCommon::LanguageType::ES},
      {Thai, LuskoCommon::LanguageType::TH},   {Vietnamese, LuskoCommon::LanguageType::VN}};
  const auto known = spoken.find(LanguageOfLocale(locale));
  const auto language = known == spoken.end() ? LuskoCommon::LanguageType::EN : known->second;
  if (language != Quarn::LocalizationManager::Language()) Quarn::ChangeLanguageEventHandler::ChangeLanguage(language);
}

Korvo::Deployment LoadDeployment(const Options& options) {
  const std::string own = DataFolders::Package() + "/deployment/local.json";
  const std::string& file = options.deployment.empty() ? own : options.deployment;
  auto deployment = Korvo::Deployment::Load(file);
  return options.playsAlone && deployment.IsLocal() ? Korvo::Deployment::LoadOnFreePort(file) : deployment;
}

void SetUp(Options& options) {
  // Who only looks at a screen does so as a guest, and leaves the player of this machine alone.
  if (NeedsPlayer(options.scene) && options.dataFolder.empty())
    options.dataFolder = DataFolders::DefaultRoot("client-guest");
  Log::SetOn(options.isLogOn);
  if (options.isForDevelopers) DeveloperScenes::Open();
  if (!options.link.empty()) StartLink::Set(options.link);
  if (!options.language.empty()) setenv("LC_ALL", options.language.c_str(), true);
  if (!options.dataFolder.empty()) DataFolders::SetRoot(options.dataFolder);
  DataFolders::Claim();
  if (!options.language.empty()) ChooseLanguage(options.language);
  Korvo::Deployment::SetCurrent(LoadDeployment(options));
  if (!options.deployment.empty()) HolvetGameLib::SocialKit::SocialKitSettings::UseDeploymentFile(options.deployment);
}

// A deployment on this machine brings its servers along, unless they run already as a program of their own. They keep
// their players beside the client's data when that has a folder of its own.
std::unique_ptr<Standin::Server> StartServers(const std::string& dataFolder) {
  const Korvo::Deployment& deployment = Korvo::Deployment::Current();
  if (!deployment.IsLocal()) return nullptr;
  const std::string state = dataFolder.empty() ? DataFolders::DefaultRoot("standin") : dataFolder + "/standin";
  try {
    auto servers =
        std::make_unique<Standin::Server>(Standin::Server::Options{.deployment = deployment, .stateFolder = state});
    Korvo::Deployment::SetCurrent(servers->Deployment());  // with the port that was found
    return servers;
  } catch (const Standin::PortTaken& taken) {
    if (!Standin::HttpHost::AnswersAt(taken.port))
      throw std::runtime_error(fmt::format(
          "{}. What runs there is no game server: end it, or name another port in a --deployment of your own.",
          taken.what()));
    fmt::print(
        "Another program on this machine runs the game's servers already. It keeps this player, too: start it first "
        "again next time.\n");
    return nullptr;
  }
}

// The sample game's offers have their dates from the servers' start, which is why these start anew.
void SetClockAhead(std::unique_ptr<Standin::Server>& servers, const Options& options) {
  if (options.clocks.empty()) return;
  if (!servers)
    throw std::runtime_error(
        "--clock sets the clock of servers that start now. End those that run, and start them with it.");
  servers->Run([&](Standin::World& world) {
    for (const auto& wish : options.clocks) Standin::WorldClock::SetAhead(world, wish);
    fmt::print("In the sample world it is {} in Japan.\n", world.Now().ToString("dddd, d MMMM yyyy, HH:mm"));
  });
  servers.reset();
  servers = StartServers(options.dataFolder);
}

// The end of the next battle of the player's guild. Who has none finds one for that at nine in the evening.
void GoToGuildBattle(Standin::Server& servers) {
  constexpr double left = 80;  // seconds
  servers.Run([uuid = HolvetGameLib::Identity::Current().uuid](Standin::World& world) {
    Standin::Player* player = world.Find(uuid);
    const auto* guild = player ? Standin::GuildOf(*player) : nullptr;
    const auto end = guild ? Standin::NextMatchOf(world, guild->Id()).endTime
                           : *Standin::WorldClock::Later(world.Now().AddSeconds(left), "21:20");
    Standin::WorldClock::SetAhead(world, end.AddSeconds(-left));
  });
}

// Who starts with a screen behind the title plays as someone who has logged in.
void PrepareServers(Standin::Server& servers, const Options& options) {
  if (NeedsPlayer(options.scene)) {
    if (!HolvetGameLib::Identity::Current().IsKnown() && !HolvetGameLib::Identity::IsDamaged()) servers.Enrol("guest");
  } else if (options.scene != NameOf(Varek::SceneType::Login)) {
    servers.LogIn("guest");
  }
  servers.Run([&](Standin::World& world) {
    world.config.One<Standin::DeveloperSettings>().areCallsAnswered = options.isForDevelopers;
  });
  for (const auto& path : options.cuts)
    servers.faults.Add({.path = path, .delivery = Standin::HttpAnswer::Delivery::CutInTheMiddle});
}

// A screen that needs a player is reached as he would: by a tap on the title, and the whole login.
void LoadFirstScene(Options& options) {
  if (!NeedsPlayer(options.scene)) return void(SceneManager::Load(options.scene));
  Varek::Controller::Login::LoginSequence::destination = {options.scene, {}};
  options.walk.insert(options.walk.begin(),
                      {{WalkStep::Kind::Tap, "topStartParts"}, {WalkStep::Kind::Until, options.scene}});
  SceneManager::Load("Login");
}

RenderDevice& OpenDevice(const Options& options) {
  constexpr const char* name = "Emberfall";
  SDL_SetHint(SDL_HINT_APP_NAME, name);                           // in the desktop's volume control
  SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");  // leaves the desktop its effects
  RenderDevice::Options screen{.kind = RenderDevice::Kind::Window, .title = name};
  if (options.width > 0) {
    screen.width = options.width;
    screen.height = options.height;
  }
  return RenderDevice::Open(screen);
}

void ShowWindow(SDL_Window* window) {
  SDL_Surface* icon = IMG_Load((DataFolders::Package() + "/scenes/sprites/lantern.png").c_str());
  if (icon) SDL_SetWindowIcon(window, icon);
  SDL_FreeSurface(icon);
  SDL_ShowWindow(window);
}

// In the proportions of a phone as high as the display allows, unless a size was asked for.
void OpenScreen(Options& options) {
  const RenderDevice::Options screen;
  auto& device = RenderDevice::Current();
  SDL_Rect free;
  if (device.GetKind() != RenderDevice::Kind::Window) {
    if (options.shotFolder.empty()) options.shotFolder = "shots";
    fmt::print("Without a window the client takes pictures into {}/ and ends by itself.\n", options.shotFolder);
  } else if (options.width == 0 && SDL_GetDisplayUsableBounds(0, &free) == 0 && free.h < screen.height * 1.1) {
    const int height = free.h * 9 / 10;
    device.Resize(height * screen.width / screen.height, height);
    SDL_SetWindowPosition(device.Window(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
  }
  Screen::KeepShapeOfPhone();
  if (device.GetKind() == RenderDevice::Kind::Window && !device.FillsScreen()) ScreenTurn::Allow();
  Stage::Open();
  Stage::SetDrawsEveryFrame(device.GetKind() == RenderDevice::Kind::Window);
  if (device.Window()) Input::SetSource(std::make_unique<SdlInput>());
  if (device.GetKind() == RenderDevice::Kind::Window) ShowWindow(device.Window());
}

// SDL ends the game in order when it is asked to. So does a terminal that is closed, unless the game is to outlive it.
void EndWithTerminal() {
  if (std::signal(SIGHUP, [](int) { std::raise(SIGTERM); }) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
}

// Counts on while the device sleeps, which steady_clock does not.
double Uptime() {
  timespec now;
  clock_gettime(CLOCK_BOOTTIME, &now);
  return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

class Loop {
 public:
  Loop() { Input::OnEvent().Add({this, &Loop::OnEvent}); }

  std::function<double()> speed = [] { return 1; };

  template <class F>
  void RunWhile(F condition) {
    auto due = Clock::now();
    for (double last = Uptime(); condition() && !hasQuit;) {
      const double passed = Uptime() - last;
      last += passed;
      Frame::Step(isPaused ? 0 : std::min(passed, longestFrame) * speed(), passed);
      if (last >= nextSave) {
        nextSave = last + secondsBetweenSaves;
        Background::Run([] { Preferences::Save(); });
      }
      const Seconds length{isPaused ? pauseBetweenLooks : 1.0 / Time::TargetFrameRate()};
      // After a frame that was late the next one comes at once, and none are made up for.
      due = std::max(due + std::chrono::round<Clock::duration>(length), Clock::now());
      std::this_thread::sleep_until(due);
    }
  }

  // Screens that hear of the end still send what was changed there.
  void FinishCalls() {
    constexpr double mostSeconds = 2;
    constexpr int framesToNextCall = 3;
    if (!std::exchange(hasQuit, false)) return;
    const double end = Uptime() + mostSeconds;
    int idleFrames = 0;
    RunWhile([&] {
      idleFrames = Korvo::CallsUnderWay::Any() ? 0 : idleFrames + 1;
      return idleFrames < framesToNextCall && Uptime() < end;
    });
  }

 private:
  void OnEvent(const InputEvent& event) {
    if (std::holds_alternative<QuitEvent>(event)) hasQuit = true;
    const auto* pause = std::get_if<PauseEvent>(&event);
    if (!pause) return;
    isPaused = pause->paused;
    Stage::SetDrawsEveryFrame(!isPaused);
    // A program in the background may be ended without a word. The screens still note something in this frame.
    if (isPaused) nextSave = 0;
  }

  bool isPaused = false, hasQuit = false;
  double nextSave = 0;
};

// Whether these servers have this installation's player. When they don't answer, the title says so.
bool IsPlayerKnown(Loop& loop) {
  using HolvetGameLib::Payment, HolvetGameLib::PaymentError;
  if (!HolvetGameLib::Identity::Current().IsKnown()) return false;
  Korvo::Initializer::Initialize();
  std::optional<bool> isKnown;
  // Any other call would be taken for one of an earlier run.
  Payment::updateUserToken(
      [&] { isKnown = true; },
      [&](int code, const std::string&) { isKnown = code != PaymentError::COMMON_INVALID_SIGNATURE; });
  loop.RunWhile([&] { return !isKnown; });
  return isKnown.value_or(true);
}

}  // namespace

int main(int argc, char** argv) {
  Options options = Options::Read(argc, argv);
  std::unique_ptr<Standin::Server> servers;
  Loop loop;
  const bool isWatched = OpenDevice(options).GetKind() == RenderDevice::Kind::Window;
  EndWithTerminal();
  try {
    if (!isWatched) PlanWalk(options);
    SetUp(options);
    if (!SceneManager::IsKnown(options.scene))
      throw std::runtime_error(fmt::format("There is no scene {}.", options.scene));
    servers = StartServers(options.dataFolder);
    SetClockAhead(servers, options);
    if (servers) PrepareServers(*servers, options);
    Varek::Config::AppConfig::Initialize();
    if (!servers && NeedsPlayer(options.scene) && !IsPlayerKnown(loop))
      throw std::runtime_error(fmt::format(
          "{} needs a player, and guests are only known to servers that start now. Log in once with --data FOLDER and "
          "without --scene; then start with both.",
          options.scene));
    LuskoCommon::DiscardTablesIfDamaged();
  } catch (const std::exception& e) {
    fmt::print(stderr, "{}\n", e.what());
    return 2;
  }
  OpenScreen(options);
  Korvo::KorvoCoroutine::Initialize();
  Korvo::FrameUpdateEvent::Initialize();
  LoadFirstScene(options);
  if (options.isForDevelopers) Prefabs::Instantiate("Prefab/Debug/DebugPanel");

  const auto walk = Walk::Start(options, [&] {
    if (servers) GoToGuildBattle(*servers);
  });
  std::optional<SoundFile> recording;
  if (!options.soundFile.empty()) recording.emplace(options.soundFile);
  if (isWatched && !recording) Sound::Open();
  if (!isWatched && !recording) loop.speed = [&] { return walk->Speed(); };
  loop.RunWhile([&] {
    if (options.seconds) return Time::UnscaledNow() < *options.seconds;
    return isWatched ? !walk->HasFailed() : !walk->IsOver();
  });
  loop.FinishCalls();
  std::signal(SIGHUP, SIG_IGN);  // a shell hands its own on, which must not cut the end short
  Preferences::Save();
  Sound::Close();
  const bool isSoundLost = recording && !recording->Finish();
  RenderDevice::Close();
  Korvo::SQLiteAsync::Instance().SetEnabled(false);  // waits for what is still being stored
  servers.reset();
  const bool isComplete = options.walk.empty() || walk->IsOver();
  const int result = isComplete && !isSoundLost && !walk->HasFailed() ? 0 : 1;
  // Calls may still be under way, and a library that cleaned up at exit would do so under their threads.
  std::fflush(nullptr);
  std::_Exit(result);
}
