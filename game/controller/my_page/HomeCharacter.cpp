/*
 * Shows a character's Spine figure on the home screen, hidden until the view calls back and then
 * faded in, and tweens the object back to its resting place and size.
 */
#include "game/controller/my_page/HomeCharacter.h"

#include "engine/motion/Tween.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::Controller::MyPage {

namespace {

constexpr double fadeInTime = 0.5, SpineResetDuration = 0.5;

}  // namespace

void HomeCharacter::OnEnable() {
  // The id is 0 until Show was first called, so an earlier enabling shows nothing.
  if (mypageCharacterMstId > 0) Show(mypageCharacterMstId);
}

void HomeCharacter::Show(int characterMstId) {
  mypageCharacterMstId = characterMstId;
  // Goes to 0 before the new figure is set, so that InitSpine fades in from nothing.
  fade->SetAlpha(0);
  characterSpineShaderView->SetSpine(CharacterModelRepository::MakeByCharacterMstId(characterMstId), false, false, {},
                                     {this, &HomeCharacter::InitSpine});
}

void HomeCharacter::InitSpine() { Tween::Fade(fade, 1, fadeInTime).SetEase(Ease::Linear); }

void HomeCharacter::ResetTransform() {
  Tween::Move(Ref(&GetObject()), {0, 0}, SpineResetDuration).SetEase(Ease::InOutQuad);
  Tween::Scale(Ref(&GetObject()), 1, SpineResetDuration).SetEase(Ease::InOutQuad);
  spineRimLightView->SetRimRangeBySpineScale(1);
}

}  // namespace Varek::Controller::MyPage
