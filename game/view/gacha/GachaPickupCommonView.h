#pragma once
#include "engine/core/WiredOptional.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "game/view/common/CharacterSpineShaderView.h"
#include "game/view/common/EnemySpineShaderView.h"
#include "game/view/common/PictureLoad.h"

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
  void ShowWeapon(const CardMstModel& card);  // none: an empty place
  void ShowJob(const Ptr<CharacterModel>& job, float spineAppearDelay, bool isAboveBoard);
  void ShowNightmare(const CardMstModel& card, float delay, bool isAboveBoard);
  void ShowRarityEffect(const CardMstModel& card, Vector2 position, Vector2 scale);
  void ClearWeapon();
  void ClearPickup();  // all of it, and whatever is on its way
  void StopAllCoroutine() { spineFade.Kill(); }

  void OnDisable() override { ClearPickup(); }

  WIRED_OPTIONAL(Image, cardImage);
  WIRED_OPTIONAL(Image, weaponFadeoutImage);
  WIRED_OPTIONAL(Common::CharacterSpineShaderView, characterSpineShaderView);
  WIRED_OPTIONAL(Common::EnemySpineShaderView, enemySpineShaderView);
  WIRED_LIST(Particles, rarityEffectList, 4);  // from CardRarity::S on

  AUTHORED(Vector2, rarityEffectPosition);
  AUTHORED(Vector2, rarityEffectScale, 1, 1);
  AUTHORED(float, nightmareRarityEffectYOffsetPos, 100);

  CardMstModel weaponCardMstModel, nightmareCardMstModel;
  Ptr<CharacterModel> jobCharacterModel;
  Vector2 offsetPosition;  // of the figure

 private:
  void FadeFigure(std::function<void(const Color&)> setColor, float from, float to, float delay, float seconds);

  PictureLoad artLoad;
  Tween spineFade;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupCommonView;
}  // namespace Varek
