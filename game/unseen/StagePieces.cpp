// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/StagePieces.h"

namespace Varek::View::Common {

// Moves and switches the scenery of a battle: plants, effect cameras, clouds and backgrounds. The
// clouds take their offset from the clock alone, while the endless background compares its own
// position with a threshold and lets two parts leapfrog. The slide is started by a flag and
// guarded by a task that merely waits. ViewPlant walks the whole list before it checks the type,
// so an unknown type still hides every plant.
void BackGroundPlantSet::ViewPlant(int type, const std::string& layerName, int layerNum) {
  for (int each = 0; each < std::ssize(plantType); each++) plantType[each]->GetObject().SetActive(each == type);
  if (type < 0 || type >= std::ssize(plantType)) return;
  plantType[type]->SetColor({brightValue, brightValue, brightValue, 1});
  Sorting::Put(plantType[type]->GetObject(), LayerNamed(layerName).value_or(Sorting::UsualLayer), layerNum);
}

void EffectCameraCheckButton::ShowEffectCameraChangeView() {
  for (const auto& camera : effectCameras)
    if (camera) camera->SetEnabled(switchesOn);
  // The text tells what was just applied, so the flip comes last. The first click switches the
  // cameras off and writes "False".
  buttonText->SetText(switchesOn ? "True" : "False");
  switchesOn = !switchesOn;
}

}  // namespace Varek::View::Common

namespace Varek::View::GvgBattle {

// Keeps the fraction: 12.75 gives 0.75 and -0.25 gives 0.75. The product stays a double until
// then, as a float would lose fine steps once the clock is large.
static float Wrapped(double pictures) { return static_cast<float>(pictures - std::floor(pictures)); }

void BackSkyCloudScroll::OnUpdate() {
  const double now = Time::Now();
  if (const auto& material = picture->Material())
    material->SetVector("_MainTex_ST", {1, 1, Wrapped(now * scrollSpeedX), Wrapped(now * scrollSpeedY)});
}

}  // namespace Varek::View::GvgBattle

namespace Varek::View::QuestBattle {

static float LocalX(const SceneObject& object) { return object.GetTransform().AnchoredPosition().x; }

void QuestBattleBackgroundView::OnStart() {
  // The right part's x serves as the spacing, which fits when the left part stands at 0.
  distance = LocalX(*backgroundPartsRight);
  targetLocalX = LocalX(GetObject()) - distance;
  nextMoveObject = backgroundPartsLeft;
}

void QuestBattleBackgroundView::OnUpdate() {
  if (LocalX(GetObject()) >= targetLocalX) return;
  targetLocalX = LocalX(GetObject()) - distance;
  // With a distance of 1000, the part at 0 goes to 2000, just past the other at 1000.
  nextMoveObject->GetTransform().SetLocalStagePosition({LocalX(*nextMoveObject) + 2 * distance, 0});
  nextMoveObject = nextMoveObject.Get() == backgroundPartsLeft.Get() ? backgroundPartsRight : backgroundPartsLeft;
}

}  // namespace Varek::View::QuestBattle

namespace Varek::Manager::QuestBattle {

void BackgroundScrollWhenStart::OnUpdate() {
  // A flag raised during a slide stays up and starts the next one when the wait is over.
  if (!ScrollBackGroundFlag || nowMoving.IsRunning()) return;
  ScrollBackGroundFlag = false;
  nowMoving = StartTask(MoveBackgroundCheck());
  backgroundGroup->SlideBackground(SlideTime);
}

Routine BackgroundScrollWhenStart::MoveBackgroundCheck() { co_await Seconds(SlideTime); }

}  // namespace Varek::Manager::QuestBattle
