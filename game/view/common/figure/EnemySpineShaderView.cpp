/*
 * Brings a card's nightmare into a layout as a moving figure. EnemySpineShaderView turns card data
 * into a request, and EnemySpineParts hands it to the factory and adopts the result. When the
 * figure arrives, Take puts it under the parts object, the view's callback sorts and scales it,
 * and ChooseMotions comes last. The view's enemySpineManager is set in that callback, so methods
 * that read it have to wait for it.
 */
#include "game/view/common/figure/EnemySpineShaderView.h"

#include "common/core/ObjectExtension.h"
#include "engine/core/Log.h"
#include "game/manager/common/EnemySpineObjectFactory.h"
#include "game/view/common/figure/FigureLayers.h"

namespace Varek::View::Common {

namespace {
constexpr Vector2 humanTypeNightmareSize{75, 75}, nonHumanTypeNightmareSize{50, 50};
constexpr int humanKind = 12, spineLSortingLayer = 10, cardDetailOrder = 1;

// Those of a high rarity have motions of their own.
void ChooseMotions(const EnemySpineManager& enemy, CardRarity rarity) {
  // Below S the animator's ModeNum is left alone; S sets 2 and anything above it sets 1.
  if (rarity < CardRarity::S) return;
  const bool isS = rarity == CardRarity::S;
  Log::Debug("{}", WithColor(isS ? "CardRefineRarity.S" : "CardRefineRarity.SS", "yellow"));
  enemy.Animator()->SetInteger("ModeNum", isS ? 2 : 1);
}
}  // namespace

void EnemySpineParts::Setup(int enemyKind, int enemyKindDetail, int attributeType, int modeType, CardRarity rarity,
                            bool deletion, bool dispShadow, EnemySpineShader shaderType,
                            Callback<Ref<EnemySpineManager>> callback, bool mustDestroy) {
  // An earlier request that finished later would replace the newer figure.
  creation.Stop();
  mustDestroyOnDisable = mustDestroy;
  creation = EnemySpineObjectFactory::Instance().CreateEnemy(
      {.enemyKind = enemyKind,
       .enemyKindDetail = enemyKindDetail,
       .attributeType = static_cast<EnemySpineObjectFactory::AttributeType>(attributeType),
       .otherTexture = modeType,
       .deletion = deletion,
       .dispShadow = dispShadow,
       .shaderType = shaderType},
      [self = Ref(this), rarity, callback](Ref<EnemySpineManager> enemy) {
        // The parts object may be gone by now; the figure then has no owner and would stay behind.
        if (!self) return enemy->GetObject().Destroy();
        self->Take(enemy);
        if (callback) callback(enemy);
        // The callback may have destroyed the figure, hence the test.
        if (enemy) ChooseMotions(*enemy, rarity);
      });
}

void EnemySpineParts::Take(const Ref<EnemySpineManager>& enemy) {
  // The old figure goes when its successor arrives, not when that is requested.
  if (enemySpineManager) enemySpineManager->GetObject().Destroy();
  enemySpineManager = enemy;
  enemy->GetObject().SetParent(&GetObject(), false);
  // A first placing; the callback given to Setup runs later and may sort the figure anew, as
  // Show's does.
  enemy->SetLayer(Layer::FrontSprite);
}

void EnemySpineParts::SetEnemyShadow(bool isActive) {
  if (enemySpineManager) enemySpineManager->ShadowObject()->SetActive(isActive);
}

void EnemySpineParts::StopCreateEnemyCoroutine() {
  Log::Debug("StopCreateEnemy");
  creation.Stop();
}

void EnemySpineParts::OnDestroy() {
  // With the flag off this leaves the creation alone, and a figure that still arrives is destroyed
  // by the test on self in Setup.
  if (mustDestroyOnDisable) StopCreateEnemyCoroutine();
}

void EnemySpineShaderView::SetUI(const CardMstModel& cardMstModel, Layer spineUILayer, Callback<> callback,
                                 bool mustDestroyOnDisable) {
  const Vector2 size = cardMstModel->kind == humanKind ? humanTypeNightmareSize : nonHumanTypeNightmareSize;
  Show(cardMstModel, spineUILayer, spineLSortingLayer, size, std::move(callback), mustDestroyOnDisable);
}

void EnemySpineShaderView::SetCardDetailUI(const CardMstModel& cardMstModel, Layer spineUILayer, Callback<> callback,
                                           bool mustDestroyOnDisable) {
  // SetUI leaves the old figure in place until the new one comes; here it goes at once.
  DestroySpine();
  Show(cardMstModel, spineUILayer, cardDetailOrder, nonHumanTypeNightmareSize, std::move(callback),
       mustDestroyOnDisable);
}

void EnemySpineShaderView::Show(const CardMstModel& card, Layer layer, int order, Vector2 size, Callback<> callback,
                                bool mustDestroyOnDisable) {
  const auto place = [=, this](Ref<Manager> enemy) {
    enemySpineManager = enemy;
    enemy->SetLayer(layer, order);
    // This writes size over the authored spineScale, so later calls of SetTransform use it too.
    ResetTransform(spinePosition, size);
    if (callback) callback();
  };
  enemySpineParts->Setup(card->kind, card->kindDetail, card->attribute, card->modeType, card.Rarity(), false, false,
                         maskMaterialSet ? EnemySpineShader::SkeletonMask : EnemySpineShader::Skeleton,
                         Guarded(this, place), mustDestroyOnDisable);
}

void EnemySpineShaderView::SetPosition(Vector2 offset) {
  // Measured from spinePosition, not from where the figure stands, so repeated calls don't add up.
  enemySpineManager->GetObject().GetTransform().SetLocalStagePosition(spinePosition.Get() + offset);
}

void EnemySpineShaderView::ResetTransform(Vector2 newPosition, Vector2 newScale) {
  spinePosition = newPosition;
  spineScale = newScale;
  SetTransform(enemySpineManager->GetObject().GetTransform());
}

void EnemySpineShaderView::SetTransform(Transform& transform) const {
  transform.SetLocalStagePosition(spinePosition.Get());
  transform.SetScale(spineScale);
}

void EnemySpineShaderView::SetShadow(Layer sortingLayer, int orderInLayer) {
  SortInPlace(*enemySpineManager->ShadowObject(), sortingLayer, orderInLayer);
}

void EnemySpineShaderView::SetSortingLayerAndOrder(Layer sortingLayer, int orderInLayer) {
  SortInPlace(enemySpineManager->GetObject(), sortingLayer, orderInLayer);
}

void EnemySpineShaderView::DestroySpine() {
  if (!enemySpineParts) return;
  // A creation under way isn't touched; DestroySpineAndStopCoroutine ends that as well.
  for (auto* figure : enemySpineParts->GetObject().Children()) figure->Destroy();
}

void EnemySpineShaderView::DestroySpineAndStopCoroutine() {
  DestroySpine();
  StopCreateEnemyCoroutine();
}

}  // namespace Varek::View::Common
