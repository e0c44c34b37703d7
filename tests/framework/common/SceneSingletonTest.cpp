#include <gtest/gtest.h>

#include <thread>

#include "engine/core/Frame.h"
#include "framework/common/SceneSingleton.h"

namespace Korvo {
namespace {

class Store : public SceneSingleton<Store> {};

}  // namespace

TEST(FrameworkSingletonTest, IsMadeOnTheMainThreadOnly) {
  std::string refusal;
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

  object->Destroy();
  Frame::Step(0.1);
  EXPECT_EQ(&Store::Instance().GetObject(), &KorvoRootObject::Instance().GetObject());
}

TEST(FrameworkSingletonTest, ASecondRootObjectGoesAgain) {
  KorvoRootObject& root = KorvoRootObject::Instance();
  const auto bare = SceneObject::Create("bare");
  const auto used = SceneObject::Create("used");
  SceneObject::Create("child", used.Get());
  bare->AddComponent<KorvoRootObject>();
  used->AddComponent<KorvoRootObject>();
  Frame::Step(0.1);
  EXPECT_FALSE(bare);
  ASSERT_TRUE(used);
  EXPECT_TRUE(used->Components().empty());
  EXPECT_EQ(&KorvoRootObject::Instance(), &root);
}

}  // namespace Korvo
