/*
 * Puts a pickup's art, figure and glow on screen and takes them off again; the pages derived from
 * it decide which to call and when. Art and figures come through callbacks, so ShowWeapon, ShowJob
 * and ShowNightmare first remove their own earlier content and finish once the load reports back.
 * One tween, spineFade, serves both the job and the nightmare, and figureAlpha records how far it
 * has got. ClearPickup returns everything to the hidden state, at creation and when the component
 * is disabled.
 */
#include "game/view/gacha/pickup/GachaPickupCommonView.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModel.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Gacha {

using Card::IsPartShown;
using Card::ShowPart;

void GachaPickupCommonView::OnCreate() {
  if (cardImage) cardCanvasGroup = cardImage->GetObject().NeedComponent<CanvasGroup>();
  // ShowWeapon switches shader keywords on this material. Without a copy of its own, the change
  // would reach whatever else uses the shared one.
  if (const auto& shared = cardImage ? cardImage->Material() : nullptr) cardImage->SetMaterial(shared->Copy());
  ClearPickup();
}

void GachaPickupCommonView::ShowWeapon(const CardMstModel& card) {
  ClearWeapon();
  artLoad.Start(this, CardAssetLoader::LoadCardLSprite(card), [=, this](const SpritePtr& art) {
    if (!art) return;
    cardImage->SetSprite(art);
    // FadeoutWeapon may have left the group at 0, and showing the image alone wouldn't bring it
    // back.
    cardCanvasGroup->SetAlpha(1);
    if (const auto& material = cardImage->Material()) CardModel::SetShaderKeywords(*material, card.ShaderType());
    ShowPart(cardImage, true);
  });
  ShowRarityEffect(card, rarityEffectPosition);
}

void GachaPickupCommonView::ShowJob(const Ptr<CharacterModel>& job, float spineAppearDelay) {
  DisableJobSpine();
  ShowPart(characterSpineShaderView, true);
  const auto fadeIn = [=, this] {
    if (figureLayer != Layer::MainUI && characterSpineShaderView->CharacterSpineManager())
      characterSpineShaderView->SetSortingLayerAndOrder(figureLayer, 1);
    // The delay counts from the moment the figure is ready, not from the call of ShowJob.
    FadeJob(0, 1, spineAppearDelay, GachaDefine::SpineAppearDuration);
  };
  characterSpineShaderView->SetSpine(job, true, false, offsetPosition, Guarded(this, fadeIn));
}

void GachaPickupCommonView::ShowNightmare(const CardMstModel& card, float delay) {
  DisableNightmareSpine();
  ShowPart(enemySpineShaderView, true);
  const auto fadeIn = [=, this] {
    enemySpineShaderView->SetPosition(offsetPosition);
    FadeNightmare(0, 1, delay, GachaDefine::SpineAppearDuration);
    const Vector2 scale = enemySpineShaderView->GetObject().GetTransform().Scale();  // in which the figure moves
    // The offset is scaled with the figure, the glow's position isn't: an offset of (100, -40) at
    // scale 0.5 moves the glow by (50, -20).
    ShowRarityEffect(card,
                     rarityEffectPosition.Get() + Vector2(offsetPosition.x * scale.x, offsetPosition.y * scale.y));
  };
  enemySpineShaderView->SetUI(card, figureLayer, Guarded(this, fadeIn));
}

void GachaPickupCommonView::ShowRarityEffect(const CardMstModel& card, Vector2 position) {
  // The list runs upward from S in steps of one, so the third effect belongs to the value S + 2. A
  // rarity outside the list hides all of them.
  for (int rarity = static_cast<int>(CardRarity::S); const auto& effect : rarityEffectList) {
    effect->GetObject().GetTransform().SetAnchoredPosition(position);
    ShowPart(effect, rarity++ == card.OrBlank().rarity);
  }
}

void GachaPickupCommonView::StopEffect() {
  for (const auto& effect : rarityEffectList) ShowPart(effect, false);
}

void GachaPickupCommonView::FadeoutWeapon() {
  constexpr double seconds = 0.25;
  // Otherwise art that arrives late would set the alpha to 1 and undo the fade.
  artLoad.Stop();
  if (IsPartShown(cardImage)) Tween::Fade(cardCanvasGroup, 0, seconds);
}

// A figure that is still on its way doesn't come any more.
void GachaPickupCommonView::FadeoutJobSpine() {
  if (!IsPartShown(characterSpineShaderView)) return;
  if (characterSpineShaderView->IsLoading()) return DisableJobSpine();
  // Starts from the alpha reached so far: a figure caught at 0.4 while fading in goes from 0.4 to
  // 0, without a jump.
  FadeJob(figureAlpha, 0, 0, GachaDefine::SpineDisappearDuration);
}
void GachaPickupCommonView::FadeoutNightmareSpine() {
  if (!IsPartShown(enemySpineShaderView)) return;
  if (!enemySpineShaderView->EnemySpineManager()) return DisableNightmareSpine();
  FadeNightmare(figureAlpha, 0, 0, GachaDefine::SpineDisappearDuration);
}

void GachaPickupCommonView::FadeJob(float from, float to, float delay, float seconds) {
  Fade(from, to, delay, seconds, [view = Ref<Common::CharacterSpineShaderView>(characterSpineShaderView)](float alpha) {
    if (view && view->CharacterSpineManager()) view->SetShaderMaterialsColor({1, 1, 1, alpha});
  });
}
void GachaPickupCommonView::FadeNightmare(float from, float to, float delay, float seconds) {
  Fade(from, to, delay, seconds, [view = Ref<Common::EnemySpineShaderView>(enemySpineShaderView)](float alpha) {
    if (view && view->EnemySpineManager()) view->SetShaderMaterialColor({1, 1, 1, alpha});
  });
}

void GachaPickupCommonView::Fade(float from, float to, float delay, float seconds,
                                 const std::function<void(float)>& setAlpha) {
  // Job and nightmare share this tween, so a new fade of either ends the one that is running.
  StopAllCoroutine();
  // The capture copies the function behind the reference, which the tween still calls after Fade
  // has returned. Setting `from` at once keeps a figure invisible during its delay.
  const auto set = [=, this](float alpha) { setAlpha(figureAlpha = alpha); };
  set(from);
  spineFade = Tween::Value(from, to, seconds, set).SetDelay(delay).SetTarget(this);
}

void GachaPickupCommonView::DisableJobSpine() { ShowPart(characterSpineShaderView, false); }

void GachaPickupCommonView::DisableNightmareSpine() {
  if (enemySpineShaderView) enemySpineShaderView->DestroySpineAndStopCoroutine();
  ShowPart(enemySpineShaderView, false);
}

void GachaPickupCommonView::ClearWeapon() {
  artLoad.Stop();
  // A fade still running would go on lowering the alpha of the next art.
  if (cardCanvasGroup) Tween::Kill(cardCanvasGroup);
  ShowPart(cardImage, false);
  StopEffect();
}

void GachaPickupCommonView::ClearPickup() {
  StopAllCoroutine();
  ClearWeapon();
  DisableJobSpine();
  DisableNightmareSpine();
}

}  // namespace Varek::View::Gacha
