/*
 * Sets up and changes what surrounds the words of a talk: background, colour filter, effects and
 * the fade to black. Effects are registered under the id of a story line by EffectInit and looked
 * up by that id when the line is played, so EffectInit has to come first. Fades are looked up by
 * the same kind of id, but in the configuration.
 */
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"

#include "engine/ui/Canvas.h"
#include "game/config/ConfigRepository.h"
#include "game/data/navigator_talk/NavigatorTalkConfigValue.h"

namespace Varek::View::NavigatorTalk {

using namespace Data::NavigatorTalk;
using Model::NavigatorTalk::MaterialType;

void NavigatorTalkBackgroundParts::SetBackground(const Ptr<Prefab>& backgroundAsset) {
  CurtainVersionParts->SetActive(!backgroundAsset);
  AssetBundleVersionParts->SetActive(static_cast<bool>(backgroundAsset));
  if (backgroundAsset) backgroundAsset->Instantiate(AssetBundleVersionParts.Get());
}

// Three outcomes: isBackground 1 shows the talk's own background, 0 together with talk id 6 shows
// neither background nor mask, and the rest show the mask. Id 7 with 0 therefore gets the mask.
void NavigatorTalkPresentation::SetBackGroundImage(const NavigatorTalkMstModel& navigatorTalkMst,
                                                   const Ptr<Prefab>& bgAsset) {
  const bool hasOwn = navigatorTalkMst->isBackground == 1;
  const bool isBare =
      navigatorTalkMst->isBackground == 0 && navigatorTalkMst->navigatorTalkMstId == loadingOpeningNavigatorTalkMstId;
  backGroundMask->GetObject().SetActive(!hasOwn && !isBare);
  navigatorTalkBackgroundParts->GetObject().SetActive(hasOwn);
  if (hasOwn) navigatorTalkBackgroundParts->SetBackground(bgAsset);
}

void NavigatorTalkPresentation::SetFilter(MaterialType matType) {
  cameraFilter->SetLayer(layer);
  cameraFilter->mat = matType == MaterialType::mono ? Material::Of("Greyscale") : nullptr;
}

void NavigatorTalkPresentation::Disappear() {
  constexpr double duration = 0.4;
  motions->SetActiveAssetCharactor(false);
  // The dolls are switched off only when the fade has ended; doing so at once would cut it short.
  // The asset pair does not wait for it.
  Tween::Fade(motions->GetObject(), 0, duration).OnComplete([this] { motions->SetActiveDoll(false); });
  Tween::Fade(backGroundMask, 0, duration);
}

void NavigatorTalkPresentation::EffectInit(int navigatorTalkStoryMstId, const Ptr<Prefab>& effectObject) {
  const auto effect = scenarioEffectExtension->InstantiateEffect(effectObject, "FooterUI");
  if (!effect || !effect->GetComponent<IScenarioEffect>()) return;
  // One above the talk's own order, so 101. The prefab needs a Canvas beside its IScenarioEffect.
  effect->GetComponent<Canvas>()->SetOrder(order + 1);
  effectInfoList.push_back({navigatorTalkStoryMstId, effect});
}

Routine NavigatorTalkPresentation::EffectOnConversation(int navigatorTalkStoryMstId) {
  const auto info = std::ranges::find(effectInfoList, navigatorTalkStoryMstId, &EffectInfo::navigatorTalkStoryMstId);
  if (info == effectInfoList.end()) co_return;
  const auto effect = info->object->GetComponent<IScenarioEffect>();
  effect->Play();
  // The effect is tested anew at each check, since it may be destroyed while it plays.
  co_await Until([&] { return !effect || !effect->isPlaying(); });
  if (effect) effect->Stop();
}

Routine NavigatorTalkPresentation::FadeOutOnConversation(int navigatorTalkStoryMstId) {
  const auto& fades = ConfigRepository::Get<NavigatorTalkConfigValue>().fadeOutNavigatorTalkStoryList;
  const auto found =
      std::ranges::find(fades, navigatorTalkStoryMstId, &FadeOutNavigatorTalkStory::navigatorTalkStoryMstId);
  if (found == fades.end()) co_return;
  // Copied, so that nothing points into the configuration across the wait.
  const FadeOutNavigatorTalkStory fade = *found;
  // Cleared before the wait and read after it: a cancel counts only in between. Once the fade has
  // begun, the flag no longer stops it.
  isCancelFadeoutOnConversation = false;
  co_await Seconds(fade.waitTime);
  // The number is cast only within the range of Ease; others give Unset.
  const bool isKnown = fade.easing >= 0 && fade.easing <= static_cast<int>(Ease::InOutFlash);
  if (!isCancelFadeoutOnConversation) FadeToBlack(fade.durationTime, isKnown ? Ease(fade.easing) : Ease::Unset);
}

Tween NavigatorTalkPresentation::StartFade(Graphic& target, float startValue, float endValue, double duration,
                                           Ease ease) {
  // An older fade would go on changing the alpha against the new one. The start value is set
  // before the target is enabled, so its old alpha does not show.
  Tween::Kill(target);
  target.SetAlpha(startValue);
  target.SetEnabled(true);
  return Tween::Fade(target, endValue, duration).SetEase(ease);
}

}  // namespace Varek::View::NavigatorTalk
