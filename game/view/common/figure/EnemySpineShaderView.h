#pragma once
#include "game/model/card/CardMstModel.h"
#include "game/view/common/figure/EnemySpineManager.h"

namespace Varek::View::Common {

// Asks the factory for a figure and keeps it. A new one replaces the one that stands, and one that is on its way.
class EnemySpineParts : public Component {
 public:
  void Setup(int enemyKind, int enemyKindDetail, int attributeType, int modeType, CardRarity rarity, bool deletion,
             bool dispShadow, EnemySpineShader shaderType, Callback<Ref<EnemySpineManager>> callback,
             bool mustDestroyOnDisable = true);
  void SetEnemyShadow(bool isActive);
  void StopCreateEnemyCoroutine();

 private:
  Ref<EnemySpineManager> enemySpineManager;
  TaskHandle creation;
  bool mustDestroyOnDisable = true;

  void OnDestroy() override;
  void Take(const Ref<EnemySpineManager>& enemy);
};

// A nightmare as a moving figure in a layout, with its feet at "spinePosition". It goes when the view is switched off.
//
//   nightmareView->SetCardDetailUI(card->Master(), Layer::MainUI, [] { … });
class EnemySpineShaderView : public Component {
 public:
  using Manager = Common::EnemySpineManager;

  void SetUI(const CardMstModel& cardMstModel, Layer spineUILayer = Layer::MainUI, Callback<> callback = {},
             bool mustDestroyOnDisable = true);
  void SetCardDetailUI(const CardMstModel& cardMstModel, Layer spineUILayer = Layer::MainUI, Callback<> callback = {},
                       bool mustDestroyOnDisable = true);
  Ref<Manager> EnemySpineManager() const { return enemySpineManager; }

  // These need the figure.
  void SetPosition(Vector2 offset);
  void ResetTransform(Vector2 newPosition, Vector2 newScale);
  void SetTransform(Transform& transform) const;
  void SetShadow(Layer sortingLayer, int orderInLayer);
  void SetSortingLayerAndOrder(Layer sortingLayer, int orderInLayer);
  void SetChildrenLayer(Layer layer) { enemySpineManager->SetLayer(layer, std::nullopt); }
  const MaterialPtr& GetShaderMaterial() const { return enemySpineManager->Material(); }
  void SetShaderMaterialColor(const Color& color) { enemySpineManager->SetColor(color); }

  void DestroySpine();
  void DestroySpineAndStopCoroutine();
  void StopCreateEnemyCoroutine() { enemySpineParts->StopCreateEnemyCoroutine(); }

 private:
  WIRED_AS(EnemySpineParts, enemySpineParts, "enemy_spine_prefab");
  AUTHORED(Vector2, spinePosition);
  AUTHORED(Vector2, spineScale, 1, 1);
  AUTHORED(bool, maskMaterialSet);
  Ref<Manager> enemySpineManager;

  void OnDisable() override { DestroySpine(); }
  void Show(const CardMstModel& card, Layer layer, int order, Vector2 size, Callback<> callback,
            bool mustDestroyOnDisable);
};

}  // namespace Varek::View::Common
