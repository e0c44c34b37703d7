/*
 * Checks that figures can be found by name, tapped, and dragged from one to another, although they
 * stand at different places and depths. A component on the stage follows the finger by casting a
 * ray through it; when the ray meets a hit box, it notes the name, switches the box off and sets
 * the figure's damage trigger. The test then compares the order of the names.
 */
#include "engine/effects/Effect.h"
#include "engine/motion/Animator.h"
#include "engine/stage/HitBox.h"
#include "engine/ui/Input.h"
#include "engine/ui/looks/Looks.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

// Every enemy that the finger passes is hit, once.
class Striker : public Component {
 public:
  std::string struck;

 private:
  void OnUpdate() override {
    const auto& finger = Input::FirstFinger();
    const auto box = finger.isDown ? HitBox::Nearest(Lens().RayThrough(finger.position)) : nullptr;
    if (!box) return;
    // Switching the box off is what makes a figure count once, however long the finger rests on
    // it. It also explains why the wolf can no longer be tapped afterwards.
    box->SetEnabled(false);
    struck += std::string(box->Name()) + " ";
    box->GetComponent<Animator>()->SetTrigger("Damage");
    Effect::Create(EffectData::BuiltIn("plain"), &box->GetObject())->Trigger(1);
  }
};

struct StageWalk : PlayFixture {};

}  // namespace

TEST_F(StageWalk, FiguresAreTappedAndDraggedOverByTheirNames) {
  Start();
  SceneObject::ForEachRoot([](SceneObject& root) {
    if (root.GetComponentInChildren<Canvas>()) root.SetActive(false);
    return true;
  });
  const auto stage = SceneObject::Create("stage");
  const auto striker = stage->AddComponent<Striker>();
  Sorting::Put(*stage, Layer::FrontSprite);
  // The depths 0, 9 and -20 differ widely, so finding a figure by its place has to take the view
  // into account.
  for (const auto& [name, place] :
       {std::pair("wolf", Vector3{-4, 0, 0}), {"moth", {1, 4, 9}}, {"doll", {4, -5, -20}}}) {
    const auto enemy = SceneObject::Create(name, stage.Get());
    Looks::Apply(*enemy, *Json::Parse(R"({"figure": "plain", "hitBox": {"at": [0, 1.2], "size": 2}})"), "a test");
    enemy->GetTransform().SetStagePosition(place);
  }
  Tap("wolf");
  EXPECT_FALSE(CanTap("wolf"));
  DragOnto("doll", "moth");
  // The doll stands before the moth because the drag starts on it.
  EXPECT_EQ(striker->struck, "wolf doll moth ");
}

}  // namespace Play
