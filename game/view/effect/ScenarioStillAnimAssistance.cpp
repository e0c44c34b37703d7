/*
 * Picks the template for a special action, builds a dissolve object from it and puts that object's
 * materials on the page. Initialize comes first, then the stills, then Play, since the later calls
 * only pass on to the object that Initialize made. While there is no such object, stills are
 * dropped and Close does nothing.
 */
#include "game/view/effect/ScenarioStillAnimAssistance.h"

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "engine/ui/looks/Looks.h"

namespace Varek::View::Effect {

static constexpr double gradationFadeTime = 1;

bool ReadAuthored(const Json& data, ScenarioStillAnimData& entry) {
  // Kept as raw data until Initialize applies it to a new component. The centre may be left out,
  // but the action type must be readable.
  entry.dissolveAssistance = data["dissolveAssistance"];
  return Engine::ReadAuthored(data["specialActionType"], entry.specialActionType) &&
         (!data.Has("centerPos") || Engine::ReadAuthored(data["centerPos"], entry.centerPos));
}

void ScenarioStillAnimAssistance::Initialize(Ref<SceneObject> wordContainer, Ref<SceneObject> baseTextContainer,
                                             Ref<SceneObject> fireEffec, Callback<> onStopBgm,
                                             SpecialAction specialActionType) {
  // The reference is emptied before the search, so an action without a template leaves no dissolve
  // from an earlier one behind.
  if (const auto former = std::exchange(iDissolveAssistance, {})) former->GetObject().Destroy();
  const auto entry =
      std::ranges::find(stillAnimDatas.Get(), specialActionType, &ScenarioStillAnimData::specialActionType);
  if (entry == stillAnimDatas->end())
    return Log::Error("specialActionType に対応する ScenarioStillAnimData が存在しない！");
  const auto object = SceneObject::Create("scenarioDissolve", instanceParent ? instanceParent.Get() : &GetObject());
  object->SetActive(false);
  iDissolveAssistance = object->AddComponent<ScenarioDissolveAssistance>();
  // The order matters: Initialize copies the authored materials, so the template's data must be in
  // place before it, and SetCenterPosition writes into those copies, so it comes after.
  Looks::Apply(*iDissolveAssistance, entry->dissolveAssistance, "stillAnimDatas");
  SetMaterial(iDissolveAssistance->Initialize(fireEffec, std::move(onStopBgm)), {wordContainer, baseTextContainer});
  iDissolveAssistance->SetCenterPosition(entry->centerPos);
}

void ScenarioStillAnimAssistance::SetMaterial(const ScenarioDissolveAssistance::InsDissolveMaterial& dissolveMat,
                                              const std::vector<Ref<SceneObject>>& textTargets) {
  if (bgColoredImage) bgColoredImage->SetMaterial(dissolveMat.dissolveSepiaMaterial);
  for (const auto& image : bgImageList)
    if (image) image->SetMaterial(dissolveMat.dissolveMaterial);
  for (const auto& target : textTargets) {
    if (!target) continue;
    for (const auto& graphic : target->GetComponentsInChildren<Graphic>(true))
      graphic->SetMaterial(dissolveMat.dissolveTextMaterial);
  }
}

void ScenarioStillAnimAssistance::SetscenarioStillBg(int indexNum, SpritePtr sprite) {
  if (iDissolveAssistance) iDissolveAssistance->SetscenarioStillBg(indexNum, std::move(sprite));
}

void ScenarioStillAnimAssistance::Play(Callback<> onComplete) {
  if (!iDissolveAssistance) {
    if (onComplete) onComplete();
    return;
  }
  // The object has been inactive since Initialize and is switched on before its animator is asked
  // to play.
  iDissolveAssistance->GetObject().SetActive(true);
  iDissolveAssistance->Play(std::move(onComplete));
  // These fade beside the burning for one second of unscaled time; onComplete does not wait for
  // them.
  for (const auto& image : gradationImageList)
    if (image)
      Tween::Property(image, &Graphic::Visibility, &Graphic::SetVisibility, 0.0f, gradationFadeTime)
          .SetEase(Ease::Linear)
          .SetUnscaled();
}

void ScenarioStillAnimAssistance::Close() {
  if (iDissolveAssistance) iDissolveAssistance->Close();
}

}  // namespace Varek::View::Effect
