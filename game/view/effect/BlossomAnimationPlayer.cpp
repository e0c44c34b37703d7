/*
 * Runs the blossom over a front and a back canvas, as petals or as pollen, and for pollen also
 * sways the boughs by changing a material value. SetBackCanvas has to come first, since
 * initialize() reads the back canvas; it goes straight on to Play. Play stops what is running,
 * switches the particles and starts a task for each bough, while Stop ends the tasks and puts the
 * materials back.
 */
#include "game/view/effect/BlossomAnimationPlayer.h"

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Effect {

PREFAB("Prefab/Varek/MyPage/BlossomFront", BlossomAnimationPlayer);
PREFAB("Prefab/Varek/MyPage/BlossomBack", BlossomBackCanvasRefrence);

static constexpr double secondsBetweenItems = 2;
static constexpr const char* swayValue = "_ShackSetTime";

void BlossomAnimationPlayer::SetBackCanvas(Ref<BlossomBackCanvasRefrence> blossomBackCanvasRefrence, int displayType,
                                           const EffectRateInfo& effectRateInfo) {
  backCanvas = std::move(blossomBackCanvasRefrence);
  // 0 is pollen and 1 is petals; another number matches neither, so both kinds get hidden.
  const auto type = static_cast<PlayType>(displayType);
  if (type == PlayType::Pollen) {
    effectParticleRateSetting->SetRate(effectRateInfo.numerator, effectRateInfo.denominator);
    backCanvas->SetRate(effectRateInfo.numerator, effectRateInfo.denominator);
  }
  Play(type);
}

void BlossomAnimationPlayer::initialize() {
  activeTeagetDic = {{PlayType::Petal, {frontPetalObject, backCanvas->petalObject}},
                     {PlayType::Pollen, {frontPollenObject, backCanvas->pollenObject}}};
  const std::pair<Ref<Particles>, Ref<Image>> sides[] = {{backCanvas->shakeParticleLeft, backCanvas->shakeImageL},
                                                         {backCanvas->shakeParticleRight, backCanvas->shakeImageR}};
  // Item 0 gets the left side and item 1 the right; the shorter of the two lists sets the end.
  for (size_t i = 0; i < std::min(blossomItemList.size(), std::size(sides)); i++)
    std::tie(blossomItemList[i]->backParticle, blossomItemList[i]->shakeTargetImage) = sides[i];
}

void BlossomAnimationPlayer::Play(PlayType type) {
  if (activeTeagetDic.empty()) initialize();
  // Has to come before the materials are read below, or a copy from the last run would be taken
  // for the default one.
  Stop();
  for (const auto& [kind, fountains] : activeTeagetDic)
    for (const auto& fountain : fountains)
      if (fountain) fountain->GetObject().SetActive(kind == type);
  isSwaying = type == PlayType::Pollen;
  // isSwaying is already set here, so if the object is inactive, OnEnable starts the sways later.
  if (!isSwaying || !GetObject().IsActive()) return;
  for (size_t i = 0; i < blossomItemList.size(); i++) {
    const auto& item = blossomItemList[i];
    if (!item->shakeTargetImage || !item->shakeTargetImage->Material()) continue;
    item->defaultMatrial = item->shakeTargetImage->Material();
    // The sway changes a copy, which leaves the default material untouched for Stop to put back.
    item->shakeTargetImage->SetMaterial(item->iMaterial = item->defaultMatrial->Copy());
    // The first bough starts at once and the second 2 seconds later.
    item->shakeTask = StartTask(updateProtertyAsync(item, secondsBetweenItems * static_cast<double>(i)));
  }
}

void BlossomAnimationPlayer::Stop() {
  isSwaying = false;
  for (const auto& item : blossomItemList) {
    if (!item) continue;
    item->iMaterial = nullptr;
    item->shakeTask.Stop();
    if (item->shakeTargetImage && item->defaultMatrial) item->shakeTargetImage->SetMaterial(item->defaultMatrial);
    if (item->particle) item->particle->Stop();
    if (item->backParticle) item->backParticle->Stop();
  }
}

// The sways have ended while a detail screen stood above.
void BlossomAnimationPlayer::OnEnable() {
  if (isSwaying) Play(PlayType::Pollen);
}

Routine BlossomAnimationPlayer::updateProtertyAsync(Ref<BlossomItem> item, double delay) {
  co_await Seconds(delay);
  // A sway lasts until the time of the curve's last key; without keys it is 0 and only the
  // particles play.
  const float length = moveCurve->keys.empty() ? 0 : moveCurve->keys.back().time;
  for (;;) {
    item->particle->Play();
    if (item->backParticle) item->backParticle->Play();
    for (double passed = 0; passed < length; passed += Time::Delta()) {
      Material& material = *item->iMaterial;
      material.SetFloat(swayValue, material.GetFloat(swayValue) + moveCurve->Evaluate(static_cast<float>(passed)));
      co_await NextFrame();
    }
    // The pause begins after the sway, so a curve of 3 seconds with the default loopTime of 10
    // makes a round of about 13 seconds.
    co_await Seconds(item->loopTime);
    co_await NextFrame();
  }
}

}  // namespace Varek::View::Effect
