/*
 * Checks which object holds a singleton of the scene, which thread may make it, and what becomes
 * of a second one. A duplicate is dealt with by the scene and not by AddComponent, so the tests
 * call Frame::Step before they look at what is left. They share the singletons of the process, and
 * a Store made by one test is still there for the next.
 */
#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "framework/common/DontDestroy.h"
#include "framework/common/ExtendableEnumObject.h"
#include "framework/common/SceneSingleton.h"
#include "framework/common/SingletonSceneObjectComponent.h"

namespace Korvo {
namespace {

class Store : public SceneSingleton<Store> {};

struct Console : SingletonSceneObjectComponent<Console>, ISingletonSceneObjectComponent {
  Ref<SceneObject> GetSingletonParent() const override { return {}; }
  bool IsPersistentSingleton() const override { return true; }
};

struct Medal : ExtendableEnumObject<int, Medal> {
  using ExtendableEnumObject::ExtendableEnumObject;
  static const Medal Gold;
};
const Medal Medal::Gold{"Gold", 1};
struct SpecialMedal : Medal {
  static const Medal Platinum;
};
// Its type is Medal and not SpecialMedal, so a lookup through Medal can return its address.
const Medal SpecialMedal::Platinum{"Platinum", 7};

}  // namespace

TEST(FrameworkSingletonTest, IsMadeOnTheMainThreadOnly) {
  std::string refusal;
  // The exception has to be caught inside the thread, since one that leaves a thread function ends
  // the process. This part needs a process in which no Store exists yet: only making one is
  // refused, and a later call from another thread simply finds it.
  std::thread([&] {
    try {
      Store::Instance();
    } catch (const std::exception& e) {
      refusal = e.what();
    }
  }).join();
  EXPECT_EQ(refusal, "Do not touch KorvoRootObject from other than Main Thread");

  Store* const made = &Store::Instance();
  Store* seen = nullptr;
  bool isMainThere = true;
  std::thread([&] {
    seen = &Store::Instance();
    isMainThere = KorvoRootObject::IsInMainThread();
  }).join();
  EXPECT_EQ(seen, made);
  EXPECT_TRUE(KorvoRootObject::IsInMainThread());
  EXPECT_FALSE(isMainThere);
}

TEST(FrameworkSingletonTest, TheNewestWinsAndTheRootSurvives) {
  const Ref<Store> first = &Store::Instance();
  const auto object = SceneObject::Create("elsewhere");
  const auto second = object->AddComponent<Store>();
  Frame::Step(0.1);
  EXPECT_FALSE(first);
  EXPECT_EQ(second, &Store::Instance());

  // With the newest holder gone, the next call to Instance makes a Store on the root object.
  object->Destroy();
  Frame::Step(0.1);
  EXPECT_EQ(&Store::Instance().GetObject(), &KorvoRootObject::Instance().GetObject());
}

TEST(FrameworkSingletonTest, ASecondRootObjectGoesAgain) {
  KorvoRootObject& root = KorvoRootObject::Instance();
  const auto bare = SceneObject::Create("bare");
  const auto used = SceneObject::Create("used");
  // The child is what saves "used": it loses the extra component but stays, while "bare" has
  // nothing else and goes entirely.
  SceneObject::Create("child", used.Get());
  bare->AddComponent<KorvoRootObject>();
  used->AddComponent<KorvoRootObject>();
  Frame::Step(0.1);
  EXPECT_FALSE(bare);
  ASSERT_TRUE(used);
  EXPECT_TRUE(used->Components().empty());
  EXPECT_EQ(&KorvoRootObject::Instance(), &root);
}

TEST(FrameworkSingletonTest, SomeHaveAnObjectOfTheirOwn) {
  const auto console = Console::Instance();
  EXPECT_EQ(console->Name(), "Console");
  const auto second = SceneObject::Create("second");
  second->AddComponent<Console>();
  Frame::Step(0.1);
  // The whole object goes here, not just the component as with Store.
  EXPECT_FALSE(second);
  EXPECT_EQ(Console::Instance(), console);
}

TEST(DontDestroyTest, ASecondOneDestroysItsObject) {
  const auto first = SceneObject::Create("first"), second = SceneObject::Create("second");
  for (const auto& object : {first, second}) object->AddComponent<DontDestroy>();
  Frame::Step(0.1);
  EXPECT_TRUE(first && !second);
}

TEST(ExtendableEnumObjectTest, FindsTheMembersOfSubclassesToo) {
  EXPECT_EQ(Medal::Parse("Platinum"), &SpecialMedal::Platinum);
  EXPECT_EQ(Medal::Parse("gold"), nullptr);
  // This Medal is a new object without a name, so ToString finds the text through the value 7. No
  // member has the value 2, which gives an empty text.
  EXPECT_EQ(Medal(7).ToString(), "Platinum");
  EXPECT_EQ(Medal(2).ToString(), "");
}

}  // namespace Korvo
