#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::CharacterBoard {

class EffectCharacterNewOpenPanel : public Component {
 public:
  WIRED_SELF(Animator, newEffectMove);

 private:
  WIRED(Image, raysImage);
  WIRED(Image, emblemImage);
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
};

// Covers the screen to announce that more nodes may be opened than at the last visit.
class EffectCharacterNewOpenEffectView : public Component {
 public:
  bool IsShow() const { return effectNewOpen->GetObject().IsActive(); }
  bool IsButtonActive() const { return effectCloseButton->GetObject().IsActive(); }
  void OnSetNewOpenEffect();
  void OnSetNewCloseEffect();  // goes away, in two seconds

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  Routine Close();

  WIRED(EffectCharacterNewOpenPanel, effectNewOpen);
  WIRED(Button, effectCloseButton);
  AUTHORED(float, waitTime, 1.0f);
};

}  // namespace Varek::View::CharacterBoard
