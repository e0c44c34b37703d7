#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/gacha/GachaDrawRecords.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/figure/EnemySpineShaderView.h"

namespace Varek::View::Gacha {

class GachaResultRareCardGetConfirmButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// Announces a rare card with its art, or a nightmare with its figure. It is filled first, and then switched on.
class GachaResultRareCardGetView : public Component {
 public:
  using Record = std::optional<Data::Gacha::GachaDetailLogRecord>;
  static constexpr float timeBeforeCanSkip = 1;

  // The callback runs when a nightmare's figure stands.
  void SetUI(const Varek::CardMstModel& card, const SpritePtr& cardSprite, Record record, Callback<> callback = {});
  void SetUI(const Varek::CardMstModel& card, Layer layer, Callback<> callback);
  void ResetTransform(Vector2 position, Vector2 scale) { enemySpineShaderView->ResetTransform(position, scale); }
  Callback<> GetEnemySpineShaderViewDestroyCallback() const;

  const Varek::CardMstModel& CardMstModel() const { return cardMstModel; }
  const Record& GachaRecord() const { return gachaRecord; }

  Ref<SceneObject> parent;  // a backdrop that goes off with it

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  Routine AllowSkipLater();

  WIRED_OPTIONAL(Image, rarityEffect);
  WIRED(Image, cardImage);
  WIRED(Common::EnemySpineShaderView, enemySpineShaderView);
  WIRED_OPTIONAL(Image, rarityIconImage);
  WIRED_OPTIONAL(Text, descriptionText);
  WIRED_OPTIONAL(GachaResultRareCardGetConfirmButton, okButton);
  Layer spineLayer = Layer::MainUI;
  Varek::CardMstModel cardMstModel;
  Record gachaRecord;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaResultRareCardGetView;
}  // namespace Varek
