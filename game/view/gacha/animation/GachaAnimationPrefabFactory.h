#pragma once
#include "engine/figures/Figure.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/view/gacha/animation/GachaAnimationBeforeResultController.h"

namespace Varek::Model::Gacha {
class GachaModel;
}

namespace Varek::View::Gacha {

// How a book looks: closed by its cover, and with a page behind that. There are common ones and rare ones.
class GachaAnimationBook : public Component {
 public:
  Ref<SceneObject> Root() const { return &root->GetObject(); }
  Ref<SceneObject> Effect() const { return effect; }  // or none

 private:
  class Parts : public Component {
    WIRED(SpriteRenderer, page);
    WIRED(SpriteRenderer, cover);
  };
  WIRED_OPTIONAL(SceneObject, effect);
  WIRED(Parts, root);  // which the clips turn
};

// Puts the presentation of a draw together: its stage, its guides, and a book for each result. What it makes is named
// as its templates are, and inactive until it begins.
struct GachaAnimationPrefabFactory {
  using Root = Ref<GachaAnimationBeforeResultController>;
  using GachaModel = Model::Gacha::GachaModel;

  // For 1, 5 or 11 books. With any other count it has none, which is logged.
  static Root CreateAnimationRootPrefab(int repeatCount, const GachaModel& gachaModel);
  // For 5, 11 or 22 cards, the last in two rounds over 11 books.
  static Ref<GachaBookRow> LoadRecycleAnimationRootPrefab(int repeatCount);

  static Ref<Figure> InitGachaCharacterSpine(const char* objectName, SceneObject& parent);
  // None: what the figure wears otherwise.
  static void SetGachaCharacterSpineTexture(const Ref<Figure>& figure, const TexturePtr& texture2D);

  static Root LoadRootPrefab(const GachaModel& gachaModel);
  static void LoadOneBook(GachaAnimationBeforeResultController& root);
  static void LoadFiveBooks(GachaBookRow& root);
  static void LoadTensBooks(GachaBookRow& root);
  static void LoadRecycleFiveBooks(GachaBookRow& root);
  static void LoadRecycleTensBooks(GachaBookRow& root);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaAnimationPrefabFactory;
}  // namespace Varek
