#include "game/view/character_board/EffectCharacterNewOpenEffectView.h"

#include "game/util/ViewUtil.h"

namespace Varek::View::CharacterBoard {

using Effect = EffectCharacterNewOpenEffectView;

void Effect::OnCreate() {
  effectNewOpen->GetObject().SetActive(false);
  effectCloseButton->GetObject().SetActive(false);
  effectCloseButton->onClick.Add({this, &Effect::OnSetNewCloseEffect});
}

void Effect::OnEnable() {
  constexpr float beyondSafeArea = -145;
  if (Util::ViewUtil::IsIphoneX()) GetObject().GetTransform().Stretch(0, 0, beyondSafeArea, beyondSafeArea);
}

void Effect::OnSetNewOpenEffect() {
  effectNewOpen->GetObject().SetActive(true);
  effectNewOpen->newEffectMove->SetBool("isOpen", true);
  effectCloseButton->GetObject().SetActive(true);
}

void Effect::OnSetNewCloseEffect() {
  effectCloseButton->GetObject().SetActive(false);
  StopAllTasks();
  StartTask(Close());
}

Routine Effect::Close() {
  co_await Seconds(waitTime);
  effectNewOpen->newEffectMove->SetBool("isClose", true);
  co_await Seconds(waitTime);
  effectNewOpen->GetObject().SetActive(false);
}

}  // namespace Varek::View::CharacterBoard
