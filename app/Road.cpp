#include "app/Road.h"

#include <fmt/core.h>

#include "engine/core/SceneManager.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Selectable.h"
#include "engine/ui/Stage.h"

using namespace Engine;

namespace {

constexpr const char* titleButton = "topStartParts";
constexpr int mostQuestions = 5;     // whether a call of the login is to be tried again
constexpr double longestStay = 240;  // seconds on one screen
constexpr double longestIdling = 4;  // then it may be a guide who waits for a touch anywhere

// On each screen the first of its names that can be touched, but not the same one twice in a row while there is
// another.
struct Signpost {
  std::string_view screen;
  std::vector<const char*> names;
};
const Signpost signposts[] = {
    {"Login", {"country840", "OkButton", "selectFinishButton", "selectCountryButton", "agreeButton", titleButton}},
    {"Mypage", {"footerButtonViewList1"}},
    {"QuestMenu", {"storyQuestButton"}},
    {"QuestAreaMenu", {"questAreaOpenButton"}},
    {"QuestStageMenu", {"questSelectStageButton"}},
    {"QuestUnitStandBy", {"startOnButton"}},
    {"QuestBattleController", {"deckCardGroup", "supplyCardButton"}},
};
constexpr const char* waysOut[] = {"scenarioSceneSkipButton", "okBtn", "closeButton", "skipButton",
                                   "navigatorTalkSkipButton"};

Vector2 MiddleOf(const SceneObject& object) {
  return object.GetTransform().World().Apply(object.GetTransform().LocalRect().Center());
}

bool Reacts(const SceneObject& object) {
  if (!object.GetComponent<IPointerClick>() && !object.GetComponent<IPointerDown>()) return false;
  const auto control = object.GetComponent<Selectable>();
  if (control && !(control->IsEnabled() && control->CanInteract())) return false;
  const auto hit = Stage::ObjectAt(MiddleOf(object));
  return hit && hit->IsChildOf(object);
}

// The first thing that reacts, on an object of that name or below it.
const SceneObject* Find(const SceneObject& at, std::string_view name, bool isBelowIt = false) {
  if (!at.IsActive()) return nullptr;
  isBelowIt = isBelowIt || at.Name() == name;
  if (isBelowIt && Reacts(at)) return &at;
  for (const auto* child : at.Children())
    if (const auto* found = Find(*child, name, isBelowIt)) return found;
  return nullptr;
}

const SceneObject* Find(std::string_view name) {
  const SceneObject* found = nullptr;
  SceneObject::ForEachRoot([&](SceneObject& root) { return !(found = Find(root, name)); });
  return found;
}

void TapAt(Vector2 place) {
  for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
    Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
}

}  // namespace

bool Road::Tap(const std::string& name) const {
  const auto* object = Find(name);
  if (!object) return false;
  const Vector2 place = MiddleOf(*object);
  if (beforeTouch) beforeTouch(name);
  TapAt(place);
  return true;
}

std::string Road::Screen() { return SceneManager::Loaded().empty() ? "" : SceneManager::Active()->Name(); }

bool Road::HasArrived() const { return Screen() == "QuestResult" && Find("okButton"); }

std::string Road::Step() {
  const double now = Time::UnscaledNow();
  if (std::exchange(screen, Screen()) != screen) cameAt = touchedAt = now;
  if (now - cameAt > longestStay) failure = fmt::format("nothing leads on from the screen {}", screen);
  if (titleTaps > 0 && Find(titleButton)) failure = "the player is back at the title";
  if (titleQuestions > mostQuestions) failure = "the servers don't answer";
  if (!failure.empty()) return {};

  const std::string name = TouchWhatLeadsOn();
  titleTaps += name == titleButton;
  titleQuestions += screen == "Login" && name == "okBtn";
  if (name.empty() && now - touchedAt < longestIdling) return {};
  if (name.empty()) TapAt(Engine::Screen::Size() / 2);
  touchedAt = now;
  return name;
}

std::string Road::TouchWhatLeadsOn() {
  for (const Signpost& signpost : signposts)
    for (const char* name : signpost.names)
      if (signpost.screen == screen && name != lastName && Tap(name)) return lastName = name;
  if (!lastName.empty() && Tap(lastName)) return lastName;
  for (const char* name : waysOut)
    if (Tap(name)) return name;
  return {};
}
