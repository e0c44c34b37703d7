#include <fmt/format.h>

#include <cstdlib>

#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/control/InputField.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Shots.h"
#include "tests/play/Sight.h"

namespace Play {

namespace {

constexpr double restTime = 0.4, longestUnrest = 5;
constexpr int framesOfAStroke = 8;

// For pictures on which nothing is on its way any more: REST=2
double TimeBeforePicture() {
  static const char* const wish = std::getenv("REST");
  return wish ? std::atof(wish) : restTime;
}

void Finger(PointerPhase phase, Vector2 place) {
  Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
}

// In another language the words differ, and a step goes on when they have had time to come.
std::function<std::string()> InEnglish(const std::function<std::string()>& obstacle) {
  if (!Shots::Language()) return obstacle;
  return [obstacle, end = Time::UnscaledNow() + longestUnrest] {
    return Time::UnscaledNow() < end ? obstacle() : std::string();
  };
}

}  // namespace

// --- What the player does

// What has only just appeared has not started yet, and no player is as quick as that.
Vector2 PlayFixture::Reach(const std::string& path, Place place) {
  std::optional<Vector2> found;
  bool wasThere = true;
  const auto obstacle = [&] {
    std::string why;
    found = Sight::Reach(path, why);
    return std::exchange(wasThere, why.empty()) || !why.empty() ? why : "it has only just appeared";
  };
  Await("touch " + path, obstacle, place);
  return *found;
}

void PlayFixture::ComeToRest(const std::string& step, Place place) {
  double rested = 0;
  for (double passed = 0; rested < TimeBeforePicture() && passed < longestUnrest; passed += frameLength) {
    Step(place);
    rested = Sight::IsMasked() ? 0 : rested + frameLength;
  }
  Shot(step);
}

void PlayFixture::TapAndGoOn(const std::string& path, Place place) {
  const Vector2 at = Reach(path, place);
  Finger(PointerPhase::Down, at);
  Finger(PointerPhase::Up, at);
  Step(place);
}

void PlayFixture::Tap(const std::string& path, Place place) {
  TapAndGoOn(path, place);
  ComeToRest("tap " + path, place);
}

void PlayFixture::Hold(const std::string& path, double seconds, Place place) {
  const Vector2 at = Reach(path, place);
  Finger(PointerPhase::Down, at);
  Pass(seconds, place);
  Finger(PointerPhase::Up, at);
  ComeToRest("hold " + path, place);
}

void PlayFixture::Stroke(Vector2 from, Vector2 to, bool flings, Place place) {
  Finger(PointerPhase::Down, from);
  for (int i = 1; i <= framesOfAStroke; i++) {
    Finger(PointerPhase::Move, from + (to - from) * (static_cast<float>(i) / framesOfAStroke));
    Step(place);
  }
  if (!flings) Pass(restTime, place);
  Finger(PointerPhase::Up, to);
}

void PlayFixture::Drag(const std::string& path, Vector2 way, bool flings, Place place) {
  const Vector2 from = Reach(path, place);
  Stroke(from, from + way * Screen::Scale(), flings, place);
  ComeToRest("drag " + path, place);
}

void PlayFixture::DragOnto(const std::string& path, const std::string& target, Place place) {
  const Vector2 from = Reach(path, place);
  Stroke(from, Sight::MiddleOf(*ObjectAt(target, place)), false, place);
  ComeToRest("drag " + path, place);
}

void PlayFixture::Type(const std::string& path, const std::string& text, Place place) {
  TapAndGoOn(path, place);
  const auto field = InputField::Current();
  if (!field) Fail("The player can't type: " + path + " takes no text.", place);
  Input::Handle(EditKeyEvent{EditKey::End});
  for (size_t left = field->GetText().size(); left > 0; left--) Input::Handle(EditKeyEvent{EditKey::Backspace});
  Input::Handle(TextEvent{text});
  Step(place);
  if (field) field->StopEditing();
  ComeToRest("type " + path, place);
}

// The key counts for the frame that reads it from the source.
void PlayFixture::PressBack(Place place) {
  auto keys = std::make_unique<ScriptedInput>();
  keys->Add(BackKeyEvent{});
  Input::SetSource(std::move(keys));
  ComeToRest("back", place);
}

void PlayFixture::ReadGuides(Place place) {
  for (int taps = 0; taps < 20 && IsShown("tapArea"); taps++) {
    Pass(1, place);
    Tap("tapArea", place);
  }
}

// --- What the player sees

std::string PlayFixture::CurrentScreen() { return Sight::CurrentScreen(); }
std::string PlayFixture::CurrentPopup() { return Sight::CurrentPopup(); }
bool PlayFixture::IsShown(const std::string& path) { return static_cast<bool>(Sight::Find(path)); }

bool PlayFixture::CanTap(const std::string& path) {
  std::string obstacle;
  return Sight::Reach(path, obstacle).has_value();
}

void PlayFixture::Shot(const std::string& name) {
  if (shots) shots->Take(name);
}

// What has been there since the last step is on that step's picture.
void PlayFixture::AwaitSight(const std::string& what, const std::function<std::string()>& obstacle, Place place) {
  if (obstacle().empty()) return;
  Await("see " + what, obstacle, place);
  Shot("see " + what);
}

// A screen or popup that has only just appeared is still moving in.
void PlayFixture::SeeScreen(const std::string& scene, Place place) {
  if (CurrentScreen() == scene) return;
  Await("see the screen " + scene, [&] { return CurrentScreen() == scene ? "" : "another one is up"; }, place);
  ComeToRest(scene, place);
}

void PlayFixture::SeePopup(const std::string& name, Place place) {
  if (CurrentPopup() == name) return;
  Await("see the popup " + name, [&] { return CurrentPopup() == name ? "" : "it is not the top one"; }, place);
  ComeToRest(name, place);
}

void PlayFixture::SeeNoPopup(Place place) {
  AwaitSight("the screen without a popup", [] { return CurrentPopup().empty() ? "" : "one stays open"; }, place);
}

void PlayFixture::See(const std::string& path, Place place) {
  AwaitSight(path, [&] { return IsShown(path) ? "" : "nothing of that name is shown"; }, place);
}

void PlayFixture::SeeNo(const std::string& path, Place place) {
  AwaitSight("the screen without " + path, [&] { return IsShown(path) ? "it stays" : ""; }, place);
}

void PlayFixture::SeeText(const std::string& path, const std::string& text, Place place) {
  const auto obstacle = [&]() -> std::string {
    const auto object = Sight::Find(path);
    if (!object) return "nothing of that name is shown";
    const std::string shown = Sight::WordsOn(*object);
    return shown == text ? "" : fmt::format("it says \"{}\"", shown);
  };
  AwaitSight(fmt::format("\"{}\" on {}", text, path), InEnglish(obstacle), place);
}

void PlayFixture::SeeWords(const std::string& words, Place place) {
  const auto obstacle = [&] {
    const std::string shown = Sight::AllWords();
    return shown.find(words) != shown.npos ? "" : fmt::format("the screen says \"{}\"", shown);
  };
  AwaitSight(fmt::format("\"{}\"", words), InEnglish(obstacle), place);
}

void PlayFixture::SeeThatPlayerCanGoOn(Place place) {
  Await(
      "go on",
      [] {
        const bool canDoSomething = !Sight::Touchable().empty() || Sight::CanSwipe();
        return Sight::IsMasked() ? "a mask stays up" : !canDoSomething ? "nothing reacts" : "";
      },
      place);
}

Ref<SceneObject> PlayFixture::ObjectAt(const std::string& path, Place place) {
  See(path, place);
  return Sight::Find(path);
}

std::string PlayFixture::TextOf(const std::string& path, Place place) { return Sight::WordsOn(*ObjectAt(path, place)); }

int PlayFixture::CountRows(const std::string& path, Place place) { return Sight::CountRows(*ObjectAt(path, place)); }

}  // namespace Play
