#pragma once
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/event_handler/quest_out_battle/QuestMenuEvents.h"

namespace Varek::View::QuestOutBattle {

// Covers the whole screen. Its animator knows "isOpen" and "isClose".
class QuestReleasePanel : public Component {
  WIRED(Image, veilImage);
  WIRED(Image, glowImage);
  WIRED(Particles, sparks);
  WIRED(Image, emblemImage);
  WIRED(Text, titleText);
  WIRED(Text, hintText);

 public:
  WIRED(Button, effectQuestNewEffectCloseButton);
  WIRED_SELF(Animator, newEffectMove);
};

// Tells the player of a new chapter or story, and the screen when it has been closed.
class QuestAreaMenuEffectView : public Component {
 public:
  void OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType type);
  void OnSetQuestNewCloseEffect() { StartTask(Close()); }
  // The back key's: closes it as its button does. False when it isn't there.
  bool GoBack();

 private:
  void OnCreate() override;
  Routine Close();

  WIRED(QuestReleasePanel, effectQuestNewEffect);
  AUTHORED(float, waitTime, 1);
  QuestAreaMenuEffectViewType viewType{};
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestAreaMenuEffectView;
}  // namespace Varek
