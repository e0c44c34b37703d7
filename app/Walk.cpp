#include "app/Walk.h"

#include <filesystem>
#include <set>

#include "app/Road.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "game/model/guild/GuildModel.h"

using namespace Engine;

namespace {
// Until a new screen has faded in and a touched one has answered.
constexpr double calmAfter = 1.5;
constexpr double patience = 120;  // a new player's login brings all tables, also on a busy machine
// On a road. Who has seen a thing and its picture can touch it again at once.
constexpr double newScreen = 0.8, betweenTouches = 0.4, betweenSameTouches = 0.1, betweenPictures = 8;
// These screens wait for no server's clock.
constexpr std::string_view ownTime[] = {"TutorialGacha", "TutorialName", "TutorialCharacterSelection",
                                        "CleanController", "QuestTutorialController"};
}  // namespace

Ref<Walk> Walk::Start(const Options& options, std::function<void()> beforeBattle) {
  const auto object = SceneObject::Create("Walk");
  object->KeepAcrossScenes();
  const auto walk = object->AddComponent<Walk>();
  walk->steps = options.walk;
  walk->beforeBattle = std::move(beforeBattle);
  walk->folder = options.shotFolder;
  walk->StartTask(walk->WatchScenes());
  walk->StartTask(walk->Go());
  return walk;
}

double Walk::Speed() const { return isOnRoad && std::ranges::count(ownTime, Road::Screen()) > 0 ? 2 : 1; }

Routine Walk::Go() {
  for (const auto& step : steps) {
    co_await (step.kind == WalkStep::Kind::Play ? Play(step.goal) : Do(step));
    if (hasFailed) break;
  }
  co_await Until([this] { return !isWatching; });
  if (!steps.empty() && steps.back().kind == WalkStep::Kind::Wait) TakePicture("end");
  isOver = true;
}

Routine Walk::Do(WalkStep step) {
  if (step.kind == WalkStep::Kind::Wait) {
    co_await UnscaledSeconds(step.seconds);
    co_return;
  }
  const bool isTap = step.kind == WalkStep::Kind::Tap;
  const auto isThere = [&] { return isTap ? Input::PlaceOf(step.name).has_value() : !!SceneManager::Get(step.name); };
  const double end = Time::UnscaledNow() + patience;
  // A tap may lead away from a screen that is still to be pictured.
  const auto isCalm = [&] { return !isTap || folder.empty() || !isWatching; };
  co_await Until([&] { return (isThere() && isCalm()) || Time::UnscaledNow() > end; });
  if (!isThere()) {
    Log::Error("The walk waited {} s in vain for {}", patience, step.name);
    if (isTap) Input::Tap(step.name);  // the log then says what is in the way
    TakePicture("waiting for " + step.name);
    hasFailed = true;
  } else if (isTap) {
    Input::Tap(step.name);
    co_await UnscaledSeconds(calmAfter);
    TakePicture(step.name);
  }
}

// A picture before the first touch of each thing on a screen, and now and then one of what goes on meanwhile.
Routine Walk::Play(Road::Goal goal) {
  Road road(goal);
  bool isBattleAwaited = goal == Road::Goal::Battle;  // until the player has a guild, which may be found on the way
  std::set<std::string> pictured;
  road.beforeTouch = [&](const std::string& name) {
    if (const std::string title = Road::Screen() + "-" + name; pictured.insert(title).second) TakePicture(title);
  };
  isOnRoad = true;
  std::string last;
  bool isSame = false;
  while (!road.HasArrived() && road.Failure().empty()) {
    co_await UnscaledSeconds(isSame ? betweenSameTouches : betweenTouches);
    co_await Until([this] { return !isWatching; });
    if (Time::UnscaledNow() > lastPictureAt + betweenPictures) TakePicture(Road::Screen());
    if (isBattleAwaited && Varek::GuildModelRepository::GetOwn()->IsAffiliation()) {
      isBattleAwaited = false;
      beforeBattle();
    }
    const std::string touched = road.HasArrived() ? "" : road.Step();
    isSame = !touched.empty() && touched == last;
    last = touched;
    while (road.Glide()) co_await NextFrame();
  }
  isOnRoad = false;
  const bool hasArrived = road.HasArrived();
  co_await UnscaledSeconds(calmAfter);
  TakePicture(fmt::format("{}-{}", Road::NameOf(goal), hasArrived ? "result" : "failed"));
  if (hasArrived) co_return;
  Log::Error("The walk's goal \"{}\" was not reached: {}", Road::NameOf(goal), road.Failure());
  hasFailed = true;  // in a window the program ends with this frame
}

Routine Walk::WatchScenes() {
  for (std::string shown;;) {
    co_await Until([&] { return Road::Screen() != shown; });
    isWatching = true;
    shown = Road::Screen();
    co_await UnscaledSeconds(isOnRoad ? newScreen : calmAfter);
    isWatching = shown != Road::Screen();
    if (!isWatching && !isOnRoad) TakePicture(shown);
  }
}

void Walk::TakePicture(const std::string& name) {
  lastPictureAt = Time::UnscaledNow();
  if (folder.empty()) return;
  Stage::DrawFrame();
  std::filesystem::create_directories(folder);
  const std::string path = fmt::format("{}/{:02}-{}.png", folder, ++pictureCount, Replace(name, "/", "-"));
  if (RenderDevice::Current().SavePng(path)) fmt::print("{}\n", path);
  std::fflush(stdout);
}
