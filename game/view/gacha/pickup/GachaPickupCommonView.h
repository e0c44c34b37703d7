#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/figure/CharacterSpineShaderView.h"
#include "game/view/common/figure/EnemySpineShaderView.h"

namespace Varek::View::Gacha {

// Shows a featured card large: the art of a weapon, the moving job that comes with it, or a moving nightmare, each with
// the glow of its rarity. Pictures and figures come when they are loaded; what was asked for before is dropped.
class GachaPickupCommonView : public Component {
 public:
  void DisableRarityEffect() { StopEffect(); }
  void StopEffect();
  void FadeoutWeapon();
  void FadeoutJobSpine();
  void FadeoutNightmareSpine();
  void DisableJobSpine();
  void DisableNightmareSpine();

 protected:
  void OnCreate() override;
  void OnDisable() override { ClearPickup(); }

  void ShowWeapon(const CardMstModel& card);  // none: an empty place
  void ShowJob(const Ptr<CharacterModel>& job, float spineAppearDelay);
  void ShowNightmare(const CardMstModel& card, float delay);
  void ShowRarityEffect(const CardMstModel& card, Vector2 position);
  void ClearWeapon();
  void ClearPickup();  // all of it, and whatever is on its way
  void StopAllCoroutine() { spineFade.Kill(); }

  CardMstModel weaponCardMstModel, nightmareCardMstModel;
  Ptr<CharacterModel> jobCharacterModel;
  Vector2 offsetPosition;  // of the figure
  Layer figureLayer = Layer::MainUI;

 private:
  void FadeJob(float from, float to, float delay, float seconds);
  void FadeNightmare(float from, float to, float delay, float seconds);
  void Fade(float from, float to, float delay, float seconds, const std::function<void(float)>& setAlpha);

  WIRED_LIST(Particles, rarityEffectList, 4);  // from CardRarity::S on
  WIRED_OPTIONAL(Image, cardImage);
  WIRED_OPTIONAL(Common::CharacterSpineShaderView, characterSpineShaderView);
  WIRED_OPTIONAL(Common::EnemySpineShaderView, enemySpineShaderView);

  Ref<CanvasGroup> cardCanvasGroup;  // the art fades with its frame
  PictureLoad artLoad;
  Tween spineFade;
  float figureAlpha = 0;

 protected:
  AUTHORED(Vector2, rarityEffectPosition);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupCommonView;
}  // namespace Varek
