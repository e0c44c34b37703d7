/*
 * Moves, dims or enlarges a button under a finger and puts it back afterwards. OnPointerDown
 * applies the effect of the current type and notes the old colours; Release plays them back. The
 * two share isPointerDown, which lets Release act once per touch however many events call it.
 */
#include "game/view/common/button/ButtonAnimationTrigger.h"

#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextEffects.h"

namespace Varek::View::Common {

void ButtonAnimationTrigger::OnStart() { buttonLocalPosition = GetObject().GetTransform().LocalPosition(); }

void ButtonAnimationTrigger::ChangeAnimationType(ButtonAnimationType type) {
  // Has to run before the type changes, because Release undoes by the current type: a button
  // pressed as Zoom and then set to Move would stay enlarged.
  Release();
  animationType = type;
}

void ButtonAnimationTrigger::OnPointerDown(const Pointer& pointer) {
  // A second finger may land before the first is lifted. Without this the sunken place and the
  // dimmed colours would be stored as the ones to return to.
  Release();
  isPointerDown = true;
  switch (animationType) {
    case ButtonAnimationType::None: return;
    case ButtonAnimationType::Menu:
      Sink();
      DimGraphics<Image>(200);
      return DimShadows(150);
    case ButtonAnimationType::Move: return Sink();
    case ButtonAnimationType::ShadowDark:
      Sink();
      DimGraphics<Image>(150);
      return DimGraphics<Text>(148);
    case ButtonAnimationType::Zoom: return Zoom(sizeSet);
  }
}

// Takes back what the press has done.
void ButtonAnimationTrigger::Release() {
  // The flag also covers OnEnable, which calls this before any touch, when buttonLocalPosition may
  // not have been stored yet.
  if (!std::exchange(isPointerDown, false) || animationType == ButtonAnimationType::None) return;
  if (animationType == ButtonAnimationType::Zoom) return Zoom(1);
  GetObject().GetTransform().SetLocalPosition(buttonLocalPosition);
  for (const auto& [graphic, color] : std::exchange(graphics, {}))
    if (graphic) graphic->SetColor(color);
  for (const auto& [shadow, color] : std::exchange(shadows, {}))
    if (shadow) shadow->SetEffectColor(color);
}

void ButtonAnimationTrigger::Sink() {
  auto& transform = GetObject().GetTransform();
  // Read anew at each press, so a layout may move the button between touches.
  if (!isStartSaveButton) buttonLocalPosition = transform.LocalPosition();
  transform.SetLocalPosition(buttonLocalPosition - Vector2{0, 1});
}

void ButtonAnimationTrigger::Zoom(float scale) {
  Tween::Scale(&GetObject(), scale, sizeChangeTime).SetEase(Ease::OutQuint).SetUnscaled();
}

template <class T>
void ButtonAnimationTrigger::DimGraphics(int brightness) {
  for (const auto& part : GetObject().GetComponentsInChildren<T>()) {
    const Color before = part->Color();
    graphics.push_back({part, before});
    // The grey replaces the part's colour instead of darkening it, so a tint is gone until Release
    // restores it.
    part->SetColor(Color::FromBytes(brightness, brightness, brightness));
    part->SetAlpha(before.a);  // there are invisible pictures, which only take touches
  }
}

void ButtonAnimationTrigger::DimShadows(int brightness) {
  for (const auto& shadow : GetObject().GetComponentsInChildren<Shadow>()) {
    shadows.push_back({shadow, shadow->EffectColor()});
    shadow->SetEffectColor(Color::FromBytes(brightness, brightness, brightness));
  }
}

}  // namespace Varek::View::Common
