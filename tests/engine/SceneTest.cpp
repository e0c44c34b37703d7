/*
 * Checks the life of scenes, objects and components by letting components write a line into one
 * shared list whenever a hook runs. Loads and destructions are requested first and carried out by
 * a frame step, so a test asks, steps and then compares the lines in order. Taking the list also
 * empties it, which is how a test drops the lines of its preparation. Tests that follow a
 * reference past a destruction rely on it turning false.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/core/scene/Wired.h"
#include "tests/support/ExpectCaught.h"

namespace Engine {
namespace {

std::vector<std::string> story;
void Tell(std::string line) { story.push_back(std::move(line)); }
std::vector<std::string> TakeStory() { return std::exchange(story, {}); }
using Lines = std::vector<std::string>;

class Teller : public Component {
 protected:
  void OnCreate() override { Tell(GetObject().Name() + " create"); }
  void OnEnable() override { Tell(GetObject().Name() + " enable"); }
  void OnStart() override { Tell(GetObject().Name() + " start"); }
  void OnDisable() override { Tell(GetObject().Name() + " disable"); }
  void OnDestroy() override { Tell(GetObject().Name() + " destroy"); }
};
class Row : public Teller {
 public:
  // A wired field gets a child object named after the field, here "icon", and that name appears in
  // the lines told.
  WIRED(Teller, icon);
  AUTHORED(int, number, 7);
};
class Screen : public Teller {
 public:
  WIRED(Row, row);
  // A template is created inactive, so it tells nothing until a copy of it is activated.
  WIRED_TEMPLATE(Row, rowTemplate);
  WIRED_LIST(SceneObject, tabs, 2);
  std::string data;
  // Stores the load before its first wait, so the caller can hold the activation back as soon as
  // the task has started. The caller's variable must outlive the task, since it is held by
  // reference. After the wait the new objects exist but have not started, which is the moment to
  // hand data over.
  Routine Leave(SceneLoad& load) {
    load = SceneManager::Load("Next");
    co_await load;
    load.GetScene()->Roots()[0]->GetComponent<Screen>()->data = "hello";
    Tell("handed over");
    SceneManager::Unload(GetObject().GetScene());
    // Unloading its own scene does not cut the task off in the middle; it runs on to its next wait
    // and is not resumed from there.
    Tell("still running");
    co_await NextFrame();
    Tell("never");
  }

 protected:
  void OnStart() override { Tell("start with \"" + data + "\""); }
};
SCENE("First", Screen);
SCENE("Next", Screen);

class Leaver : public Component {
 public:
  // Both must be set before the component is disabled or destroyed, because calling an empty
  // function throws.
  std::function<void(SceneObject&)> onDisable, onDestroy;

 protected:
  void OnDisable() override { onDisable(GetObject()); }
  void OnDestroy() override { onDestroy(GetObject()); }
};

class IGreeted {
 public:
  virtual void OnGreeting() = 0;
};
class Guest : public Component, public IGreeted {
 public:
  void OnGreeting() override {
    Tell("hello");
    // Thrown after telling, so a test can see whether the other receivers are still reached.
    throw std::runtime_error("shy");
  }
};
PREFAB("Common/RowPopup", Row);

Ref<Screen> Open(const char* name) {
  SceneManager::Load(name);
  // The scene's objects appear during a frame, so there would be no root to fetch without this
  // step.
  Frame::Step(0.1);
  return SceneManager::Get(name)->Roots()[0]->GetComponent<Screen>();
}

}  // namespace

TEST(Scene, FieldsExistAndHooksRunParentsFirst) {
  const auto screen = Open("First");
  // An object is created and enabled before its children are, while the starts wait until the
  // whole scene has been created.
  EXPECT_EQ(TakeStory(), (Lines{"Screen create", "Screen enable", "row create", "row enable", "icon create",
                                "icon enable", "start with \"\"", "row start", "icon start"}));
  EXPECT_FALSE(screen->rowTemplate->GetObject().IsActive());
  EXPECT_EQ(screen->tabs[1]->Name(), "tabs1");

  screen->rowTemplate->number = 9;
  const auto copy = Instantiate<Row>(screen->rowTemplate, &screen->GetObject());
  EXPECT_EQ(copy->Name(), "rowTemplate(Clone)");
  EXPECT_EQ(copy->number, 9);
  // The copy's reference must lead to its own icon and not to the template's.
  EXPECT_EQ(copy->icon->GetObject().Parent(), &copy->GetObject());
  EXPECT_TRUE(TakeStory().empty());
  copy->GetObject().SetActive(true);
  // Activation runs create and enable at once; the start has to wait for a frame and is therefore
  // missing here.
  EXPECT_EQ(TakeStory(),
            (Lines{"rowTemplate(Clone) create", "rowTemplate(Clone) enable", "icon create", "icon enable"}));
  EXPECT_EQ(Prefabs::Instantiate("Common/RowPopup")->Name(), "RowPopup(Clone)");
}

TEST(Scene, DestructionWaitsForTheEndOfTheFrame) {
  const Ref<SceneObject> object = SceneObject::Create("object");
  const auto teller = object->AddComponent<Teller>();
  TakeStory();
  object->Destroy();
  EXPECT_TRUE(teller);
  Frame::Step(0.1);
  // An object destroyed before its first frame still gets its start before it is disabled and
  // destroyed.
  EXPECT_EQ(TakeStory(), (Lines{"object start", "object disable", "object destroy"}));
  EXPECT_FALSE(teller);
  // A reference to a destroyed component throws instead of reaching into freed memory.
  EXPECT_THROW(teller->Name(), NullReference);
}

TEST(Scene, TheNextScreenGetsItsDataBeforeItStarts) {
  const auto screen = Open("First");
  TakeStory();
  auto load = SceneManager::Load("Missing");
  EXPECT_TRUE(load.HasFailed());
  // The task runs up to its first wait within this call, so the failed load has been replaced by
  // that of "Next" when the next line uses it.
  screen->StartTask(screen->Leave(load));
  load.AllowActivation(false);
  Frame::Step(0.1);
  // A load held back creates nothing, so there are no lines at all.
  EXPECT_TRUE(TakeStory().empty());

  load.AllowActivation(true);
  Frame::Step(0.1);
  const auto lines = TakeStory();
  // Gives a line's position in the story; a missing line counts as coming after the last one.
  const auto at = [&](const char* line) { return std::find(lines.begin(), lines.end(), line) - lines.begin(); };
  EXPECT_LT(at("Screen create"), at("handed over"));
  EXPECT_LT(at("still running"), at("start with \"hello\""));
  EXPECT_LT(at("start with \"hello\""), at("Screen destroy"));
  Frame::Step(0.1);
  // "never" would appear here if the task had outlived its scene.
  EXPECT_TRUE(TakeStory().empty());
  EXPECT_EQ(SceneManager::Loaded().size(), 1u);
  EXPECT_EQ(SceneObject::FindFirst<Screen>()->data, "hello");
}

TEST(Scene, AReplacingLoadEndsTheTasksOfTheOldScenes) {
  const auto screen = Open("First");
  int steps = 0;
  // The counter is a parameter because a coroutine keeps its parameters in its own frame, while
  // captures stay in the lambda object.
  const auto count = [](int& steps) -> Routine {
    for (;; steps++) co_await NextFrame();
  };
  const auto task = screen->StartTask(count(steps));
  SceneManager::Load("Next", LoadMode::Replace);
  Frame::Step(0.1);
  EXPECT_FALSE(task.IsRunning());
  EXPECT_FALSE(screen);
  // The increment follows a wait, so 0 means the task was not resumed even once after its start.
  EXPECT_EQ(steps, 0);
  EXPECT_EQ(SceneManager::Active()->Name(), "Next");
}

TEST(Scene, OfSeveralLoadsTheMostUrgentAppearsFirst) {
  SceneManager::Load("First");
  SceneManager::Load("Next").SetPriority(1);
  Frame::Step(0.1);
  ASSERT_EQ(SceneManager::Loaded().size(), 2u);
  // "Next" was requested second but comes first because of its higher priority.
  EXPECT_EQ(SceneManager::Loaded()[0]->Name(), "Next");
}

TEST(Scene, AnObjectTakesItsPlaceAlongOrNot) {
  const auto parent = SceneObject::Create("parent"), object = SceneObject::Create("object");
  SceneObject::Create("sibling", parent.Get());
  parent->GetTransform().SetAnchoredPosition({100, 0});
  parent->GetTransform().SetScale({2, 2});
  auto& place = object->GetTransform();
  place.SetAnchoredPosition({0, 50});
  const Vector2 before = place.WorldPosition();
  object->SetParent(parent.Get());
  EXPECT_EQ(object->SiblingIndex(), 1);
  EXPECT_EQ(place.WorldPosition(), before);
  // The parent stands at 100 with scale 2, so keeping the place (0, 50) takes (0 - 100) / 2 = -50
  // and 50 / 2 = 25.
  EXPECT_EQ(place.AnchoredPosition(), Vector2(-50, 25));
  // With false the local numbers stay as they are and the place in the world may change.
  object->SetParent(nullptr, false);
  EXPECT_EQ(place.AnchoredPosition(), Vector2(-50, 25));
}

// Both once left components behind that were updated after they had been freed.
TEST(Scene, WhatIsAddedToOrTakenFromADyingSceneGoesWithIt) {
  const auto screen = Open("First");
  Open("Next");
  const auto leaver = screen->GetObject().AddComponent<Leaver>();
  const Ref<Row> row = screen->row;
  // Moves the row out of its parent while the scene is being taken down; it must still be
  // destroyed with that scene.
  leaver->onDisable = [&](SceneObject&) { row->GetObject().SetParent(nullptr); };
  leaver->onDestroy = [](SceneObject& object) { SceneObject::Create("late", &object)->AddComponent<Teller>(); };
  SceneManager::Unload("First");
  // A second request for the same scene must do no harm.
  SceneManager::Unload("First");
  // A scene that is to be unloaded is no longer searched, even before the frame that destroys it.
  EXPECT_NE(SceneObject::FindFirst<Screen>(), screen);
  TakeStory();
  Frame::Step(0.1);
  EXPECT_FALSE(row);
  // A component left behind would start or be updated in this second frame.
  Frame::Step(0.1);
  for (const auto& line : TakeStory()) EXPECT_FALSE(line.starts_with("late")) << line;
}

TEST(SendEvent, ReachesEveryEnabledComponentThatHearsIt) {
  // The exception is expected to be caught and reported by the engine, not to reach the test.
  ExpectCaught("shy");
  const auto object = SceneObject::Create("object");
  for (int i = 0; i < 3; i++) object->AddComponent<Guest>();
  object->GetComponent<Guest>()->SetEnabled(false);
  EXPECT_TRUE(SendEvent<IGreeted>(*object, [](IGreeted& guest) { guest.OnGreeting(); }));
  // Of three guests the first is disabled. The second one throws, and the third must still be
  // greeted.
  EXPECT_EQ(TakeStory(), (Lines{"hello", "hello"}));
}

}  // namespace Engine
