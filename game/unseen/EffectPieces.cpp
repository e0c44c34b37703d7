// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/EffectPieces.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Text.h"

namespace Varek::View::Effect {

// Holds the working parts of several visual effects: a bloom over the picture, a debug panel for
// the dot fade, components that tie their fields to shader properties, a sprite that fades with
// time, sorting, and noise images. The bloom takes the bright parts of the picture at a reduced
// size, blurs them at two smaller sizes and blends both over the source. The shader components do
// their linking once in OnCreate, while the sprite counts down its times in OnUpdate.
void SimpleBloom::OnRenderImage(EffectChain& chain) {
  constexpr float levelIntensity = 1.2f;
  const TexturePtr source = chain.CopyOfPicture(), bright = chain.Temporary(2);
  BloomMaterial->SetVector("_Parameter", {blurSize * 0.5f, 0, threshold, intensity});
  chain.Blit(source, bright, BloomMaterial.get(), "DOWNSAMPLE");
  // The same property served the first blit with the real threshold and intensity. The blurred
  // levels start from what that blit let through, so they get a threshold of 0.
  BloomMaterial->SetVector("_Parameter", {blurSize * 0.5f, 0, 0, levelIntensity});
  // The far level is made from the near one, not from the bright picture, so its blur builds on a
  // blur.
  const TexturePtr near = BlurredLevel(chain, bright, 4), far = BlurredLevel(chain, near, 8);
  BloomMaterial->SetTexture("_BloomA", near);
  BloomMaterial->SetTexture("_BloomB", far);
  chain.Blit(source, nullptr, BloomMaterial.get());
  // The material outlives this call, so it must not hold on to textures that were meant for this
  // picture alone.
  for (const char* level : {"_BloomA", "_BloomB"}) BloomMaterial->SetTexture(level, nullptr);
}

TexturePtr SimpleBloom::BlurredLevel(EffectChain& chain, const TexturePtr& source, int divisor) {
  // Two textures, because a pass should not read the one it writes: the picture goes from level to
  // across and back to level.
  const TexturePtr level = chain.Temporary(divisor), across = chain.Temporary(divisor);
  chain.Blit(source, level, BloomMaterial.get(), "DOWNSAMPLE");
  chain.Blit(level, across, BloomMaterial.get(), "HORIZONTAL");
  chain.Blit(across, level, BloomMaterial.get(), "VERTICAL");
  return level;
}

void DebugDotFadeCommandBuffer::OnStart() {
  const auto offer = [](const Ref<Button>& button, const std::function<void(const std::string&)>& action) {
    const std::string name = button->GetObject().Name();
    button->GetComponentInChildren<Text>()->SetText(name);
    // Copies the action and the name, since both locals are gone by the time of a press.
    button->onClick.Add([=] { action(name); });
  };
  const auto play = [this](bool reverse) {
    return [=, this](const std::string& name) {
      // Until Setup has run there is no fade to play, and the press does nothing.
      if (dotFadeCommandBuffer) dotFadeCommandBuffer->PlayDotFade(reverse, [name] { Log::Debug("{} End", name); });
    };
  };
  offer(setupButton, [this](const std::string&) { Setup(); });
  offer(inButton, play(false));
  offer(outButton, play(true));
}

// Canvases have no cameras here, so without that one the fade stands on the panel's own object.
void DebugDotFadeCommandBuffer::Setup() {
  const auto camera = SceneObject::Find("MainUICamera");
  dotFadeCommandBuffer = (camera ? *camera : GetObject()).NeedComponent<DotFadeCommandBuffer>();
  dotFadeCommandBuffer->SetLayer(Layer::MainUI);
  dotFadeCommandBuffer->SetEnabled(false);
  dotFadeCommandBuffer->SetDetailTexture(filterTexture);
}

void GrabBlackNoiseController::OnCreate() {
  // The base class does its own linking first; this adds one more property.
  TearingNoiseDriver::OnCreate();
  Drive(image, "_LineNoiseBlack", {&lineNoiseBlack});
}

void GrabBlockNoiseMaskAssistance::OnCreate() {
  Drive(material.Get(), "_LineNoise", {&lineNoise});
  Drive(material.Get(), "_LineNoise2", {&lineNoise2});
  Drive(material.Get(), "_BlockNoiseScale", {&blockNoiseScale});
  Drive(material.Get(), "_BlockNoiseAmounte", {&blockNoiseAmounte});
  Drive(material.Get(), "_BlockNoiseAlpha", {&blockNoiseAlpha});
}

void LodBlurAssistance::OnCreate() {
  WorkOnCopy();
  Drive(image, "_MipLevel", {&mipLevel});
  Drive(image, "_BlurStrength", {&blurStrength});
  Drive(image, "_FillColor", {&fillColor});
  Drive(image, "_Fill", {&fill});
  Drive(image, "_Brightness", {&brightness});
  Drive(image, "_RimBrightness", {&rimBrightness});
  Drive(image, "_VertexColorMaskThreshold", {&vertexColorMaskThreshold});
}

void SpriteFadeout::OnStart() {
  // OnUpdate counts fadeTime down, so the full length is kept aside as the divisor for the alpha.
  fadeTimeMemory = fadeTime;
  viewTime = startFadeTime + fadeTime;
  // With no time to show, the sprite starts invisible, and OnUpdate returns at once.
  sprite->SetAlpha(viewTime > 0 ? startAlpha.Get() : 0);
}

void SpriteFadeout::OnUpdate() {
  if (viewTime <= 0) return;
  const auto passed = static_cast<float>(Time::Delta());
  viewTime = std::max(0.0f, viewTime - passed);
  if (viewTime >= startFadeTime) return;
  fadeTime = std::max(0.0f, fadeTime - passed);
  sprite->SetAlpha(fadeTimeMemory > 0 ? fadeTime / fadeTimeMemory : 0);
}

void SortingLayerController::Sort() {
  // A name that matches no layer falls back to the usual layer, and the order still applies.
  Sorting::Put(GetObject(), LayerNamed(sortingLayerName.Get()).value_or(Sorting::UsualLayer), sortingOrder.Get());
}

void QuestAreaMenuBlockNoiseMaskView::PlayNoise(int noiseListId, bool playAnim) {
  // Ignores an id outside the list, and an entry that is empty.
  if (noiseListId < 0 || noiseListId >= std::ssize(noiseList) || !noiseList[noiseListId]) return;
  if (playAnim) return PlayNoiseAnimation(noiseList[noiseListId]);
  noiseList[noiseListId]->GetObject().SetActive(false);
}

void QuestAreaMenuBlockNoiseMaskView::PlayNoiseAnimation(const Ref<Image>& target) {
  // The callback holds its own copy of the reference, because the parameter is gone when the fade
  // ends. The object stays active until then, or the fade could not be seen.
  Tween::Fade(target, 0, fadeOutTime).OnComplete([target] { target->GetObject().SetActive(false); });
}

}  // namespace Varek::View::Effect
