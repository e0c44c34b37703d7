/*
 * Checks whom the contact boxes of things tell of a meeting, and how often. A Listener on a unit
 * square writes down the tag of whomever it met, and a fragile one destroys its object at that
 * moment. Contacts are found while a frame steps, so the tests move things, step, and then compare
 * what was written.
 */
#include "engine/stage/Contacts.h"
#include "tests/engine/stage/SmallStage.h"

namespace Engine {
namespace {

struct Listener : Component, IContact {
  std::string met;
  bool isFragile{};

  void OnContact(SceneObject& other) override {
    met += other.Tag();
    if (isFragile) GetObject().Destroy();
  }
};

struct ContactsTest : SmallStage {
  static Ref<Listener> Put(std::string_view tag, Vector2 place, bool isFragile = false) {
    const auto object = Make(fmt::format(R"({{"position": [{}, {}], "tag": "{}", "contactBox": {{"size": [1, 1]}}}})",
                                         place.x, place.y, tag));
    const auto listener = object->AddComponent<Listener>();
    listener->isFragile = isFragile;
    return listener;
  }
  static void MoveTo(const Ref<Listener>& thing, Vector2 place) {
    thing->GetObject().GetTransform().SetAnchoredPosition(place);
    Frame::Step(0.5);
  }
};

}  // namespace

TEST_F(ContactsTest, AFastShotBreaksOnTheFirstThingOnItsWay) {
  const auto shot = Put("shot", {0, 0}, true), far = Put("far", {0.5f, 8}), near = Put("near", {-0.5f, 4}),
             aside = Put("aside", {3, 4});
  Frame::Step(0.5);
  shot->GetObject().AddComponent<Drift>()->SetVelocity({0, 100});
  Frame::Step(0.5);  // starts it
  // At 100 units a second this half second would carry the shot 50 units, far past the things at y
  // 4 and 8, so its way has to be searched and not just its end.
  Frame::Step(0.5);
  EXPECT_FALSE(shot);
  EXPECT_EQ(near->met + "|" + far->met + "|" + aside->met, "shot||");
}

TEST_F(ContactsTest, TwoThingsMeetOnceUntilTheyPart) {
  const auto one = Put("1", {0, 0}), other = Put("2", {0.5f, 0});
  Frame::Step(0.5);
  EXPECT_EQ(one->met + other->met, "21") << "new things meet whom they stand on";
  MoveTo(one, {0.2f, 0});
  EXPECT_EQ(one->met, "2");
  // Centres at -0.5 and 0.5 leave the unit squares sharing just an edge, which counts as parted.
  MoveTo(one, {-0.5f, 0});  // side by side
  EXPECT_EQ(one->met, "2");
  MoveTo(one, {0.2f, 0});
  EXPECT_EQ(one->met, "22");

  // Switched off, the box meets nobody on its way back; switched on again where it stands, it
  // counts as newly come.
  one->GetComponent<ContactBox>()->SetEnabled(false);
  MoveTo(one, {0, 3});
  MoveTo(one, {0, 0});
  EXPECT_EQ(one->met, "22");
  one->GetComponent<ContactBox>()->SetEnabled(true);
  Frame::Step(0.5);
  EXPECT_EQ(one->met, "222");
}

}  // namespace Engine
