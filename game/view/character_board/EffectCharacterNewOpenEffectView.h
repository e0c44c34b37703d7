#pragma once
#include "game/view/quest_out_battle/area/QuestAreaMenuEffectView.h"

namespace Varek::View::CharacterBoard {

// Covers the screen to tell that more nodes may be opened than at the last visit. It goes two seconds after its close
// button, or the screen, has asked for it.
class EffectCharacterNewOpenEffectView : public Component {
 public:
  bool IsShow() const { return effectNewOpen->GetObject().IsActive(); }
  bool IsButtonActive() const { return CloseButton().IsActive(); }
  void OnSetNewOpenEffect();
  void OnSetNewCloseEffect();

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  SceneObject& CloseButton() const { return effectNewOpen->effectQuestNewEffectCloseButton->GetObject(); }
  Routine Close();

  WIRED(QuestOutBattle::QuestReleasePanel, effectNewOpen);
  AUTHORED(float, waitTime, 1.0f);
};

}  // namespace Varek::View::CharacterBoard
