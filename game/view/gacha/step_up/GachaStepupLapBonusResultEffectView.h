#pragma once
#include "engine/core/Callback.h"
#include "engine/core/scene/WiredOptional.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Gacha {

// Announces the bonus that a draw has brought, over the whole screen. A touch closes it, but not in its first second.
class GachaStepupLapBonusResultEffectView : public Component {
 public:
  static constexpr float waitTimeBeforeCloseEffect = 1;

  void Initialize(const std::string& text, const SpritePtr& sprite, Callback<> callback);
  void OnSetNewOpenEffect();
  bool CanBeClosed() const { return closeButton->IsInteractable(); }
  void OnSetNewCloseEffect() { GetObject().SetActive(false); }  // and it is gone

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  Routine AllowClosingLater();

  WIRED_SELF(Animator, newEffectMove);
  WIRED(Image, itemImage);
  WIRED(Text, rewardItemValueText);
  WIRED(Button, closeButton);

  Callback<> callback;
};

}  // namespace Varek::View::Gacha
