/*
 * Feeds animated numbers to the materials of a story's page and of its stills, so that one clip
 * burns them all. Initialize makes the material copies and has to come first; the centre and the
 * stills' mask are then written into those copies. Play starts the clip and waits until its state
 * has ended, while an animation event on the way triggers the blackout. WriteValues splits one
 * number into a cutout for each still.
 */
#include "game/view/effect/ScenarioDissolveAssistance.h"

#include "engine/motion/AnimationEvents.h"
#include "engine/ui/Screen.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Effect {

ANIMATION_EVENT(ScenarioDissolveAssistance, OnBlackoutScenarioDissolve);

// Of each still's turn, before it catches fire.
static constexpr float restingShare = 0.3f;

void ScenarioDissolveAssistance::OnCreate() {
  Drive(dissolveMat.dissolveSepiaMaterial, "_Cutout", {&cutoutValue});
  Drive(dissolveMat.dissolveMaterial, "_Cutout", {&cutoutValue});
  Drive(dissolveMat.dissolveTextMaterial, "_Cutout", {&cutoutValueText});
  for (const MaterialPtr* material :
       {&dissolveMat.dissolveSepiaMaterial, &dissolveMat.dissolveMaterial, &dissolveMat.dissolveTextMaterial})
    Drive(*material, "_DissolveSize", {&dissolveSize});
}

auto ScenarioDissolveAssistance::Initialize(Ref<SceneObject> fireEffect, Callback<> onStopBgm) -> InsDissolveMaterial {
  onBlackout = [=] {
    if (fireEffect) fireEffect->SetActive(false);
    if (onStopBgm) onStopBgm();
  };
  // Sending each to the back in turn leaves the first of the list in front and the last one
  // behind. Each gets its own copy, because WriteValues gives every shown still a different
  // cutout.
  for (const auto& still : scenarioStillBgList) {
    still->GetObject().SetAsFirstSibling();  // each burns to show the next
    still->SetMaterial(dissolveSepiaMaterial.Get()->Copy());
  }
  // Kept as well as returned: the caller puts these very copies on the page, and the values driven
  // here reach it through them.
  return dissolveMat = GetInsDissolveMaterial();
}

// Each call makes new copies, and only those that Initialize stores are driven.
auto ScenarioDissolveAssistance::GetInsDissolveMaterial() const -> InsDissolveMaterial {
  return {dissolveSepiaMaterial.Get()->Copy(), dissolveMaterial.Get()->Copy(), dissolveTextMaterial.Get()->Copy()};
}

void ScenarioDissolveAssistance::SetCenterPosition(Vector2 centerPos) {
  std::vector materials{dissolveMat.dissolveSepiaMaterial, dissolveMat.dissolveMaterial,
                        dissolveMat.dissolveTextMaterial};
  for (const auto& still : scenarioStillBgList) materials.push_back(still->Material());
  for (const MaterialPtr& material : materials)
    if (material) material->SetVector("_CenterPos", {centerPos.x, centerPos.y, 0, 0});
  Transform& fire = effectCenterPos->GetObject().GetTransform();
  // Scales from a width of 640 to one of 750: an x of 320 becomes 375.
  fire.SetAnchoredPosition(centerPos * CanvasAspectRatio);
  fire.SetScale(Vector2{1, 1} * AspectRatio());
}

// A screen of 1000 by 2000 gives 1.78 / 2, about 0.89; one of 1080 by 1920 gives 1.
float ScenarioDissolveAssistance::AspectRatio() { return BaseAspectRatio / (Screen::Size().y / Screen::Size().x); }

void ScenarioDissolveAssistance::SetscenarioStillBg(int indexNum, SpritePtr sprite) {
  if (indexNum < 0 || indexNum >= std::ssize(scenarioStillBgList)) return;
  scenarioStillBgList[indexNum]->SetSprite(sprite);
  if (!sprite || indexNum + 1 < std::ssize(scenarioStillBgList)) return;
  // Reached only for the last place and with a sprite. The mask goes into the stills' present
  // materials, so Initialize, which replaces them, must have run before.
  for (int i = 0; i < indexNum; i++)
    if (const auto& material = scenarioStillBgList[i]->Material())
      material->SetTexture("_VertexColorMask", sprite->texture);
}

void ScenarioDissolveAssistance::WriteValues() {
  ShaderValueDriver::WriteValues();
  const auto isShown = [](const Ref<Image>& still) { return still->Sprite() && still->Material(); };
  // With three stills shown and a value of 0.75, the turn starts at 1.5. The first still gets (1.5
  // - 0.3) / 0.7, clamped to 1, and is gone; the second gets 0.2 / 0.7, about 0.29, and burns; the
  // third gets 0 and stands whole behind it. The one taken off the count keeps the last still from
  // burning even at a value of 1.
  float turn = cutoutValueStills * static_cast<float>(std::ranges::count_if(scenarioStillBgList, isShown) - 1);
  bool isCovered = false;
  for (const auto& still : scenarioStillBgList) {
    still->SetAlpha(0);
    if (!isShown(still) || isCovered) continue;
    const float cutout = std::clamp((turn-- - restingShare) / (1 - restingShare), 0.0f, 1.0f);
    still->SetAlpha(cutout < 1 ? stillsAlpha.Get() : 0);
    still->Material()->SetFloat("_Cutout", cutout);
    still->Material()->SetFloat("_DissolveSize", dissolveSize);
    // A whole still hides those behind it, so they keep the alpha of 0.
    isCovered = cutout == 0;
  }
}

void ScenarioDissolveAssistance::Play(Callback<> onComplete) {
  CurrentScreen::Run(WaitNextStateAsync(animator, std::string(NameOf(AnimStateName::Play)), std::move(onComplete)));
}

// The arguments are taken by value because the coroutine outlives the call. The callback also
// comes when the animator is missing, cannot play the state or goes away midway.
Routine ScenarioDissolveAssistance::WaitNextStateAsync(Ref<Animator> animator, std::string stateName,
                                                       Callback<> onComplete) {
  if (animator && animator->Play(stateName)) {
    // Leaves the animator a frame to enter the state; otherwise the check below could still see
    // the former one and end at once.
    co_await NextFrame();
    co_await Until([&] { return !animator || !animator->CurrentState().IsName(stateName); });
  }
  if (onComplete) onComplete();
}

void ScenarioDissolveAssistance::OnBlackoutScenarioDissolve() {
  if (onBlackout) onBlackout();
}

}  // namespace Varek::View::Effect
