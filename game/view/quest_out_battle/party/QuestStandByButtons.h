/*
 * Declares the stand-by's start, reward and lap buttons, which pass their presses to
 * IQuestUnitStandByEventHandller. The lap button also has a look to keep: each public method
 * selects one face and its animation through Show, so the latest call decides and no earlier state
 * needs to be undone.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::QuestOutBattle {

class QuestStartButtonButton : public ClickButton<&IQuestUnitStandByEventHandller::OnClickStartButton> {};
class QuestRewardDetailButton : public ClickButton<&IQuestUnitStandByEventHandller::OnClickRewardDetailButton> {};

// Whether the stage is played again and again. Each of its three faces is a text over a background.
class QuestAutoLapButton : public ClickButton<&IQuestUnitStandByEventHandller::OnClickAutoLapButton> {
 public:
  void SwitchButtonSprite(bool isOn) {
    if (isOn) return Show(*autoLapOnButtonImage, Animation::ShadowDark);
    Show(*autoLapOffButtonImage, Animation::Menu);
  }
  void DisplayNotOpenButton() { Show(*autoLapNotOpenButtonImage, Animation::Move); }

 private:
  using Animation = ButtonAnimationTrigger::ButtonAnimationType;

  // The face must be one of the three members, since it is recognised by its address and any other
  // text would hide them all. With autoLapOnButtonImage given, that one becomes active and the
  // other two inactive.
  void Show(const Text& face, Animation animation) {
    for (auto* each : {autoLapOnButtonImage.Get(), autoLapOffButtonImage.Get(), autoLapNotOpenButtonImage.Get()})
      each->GetObject().SetActive(each == &face);
    buttonAnimationTrigger->ChangeAnimationType(animation);
  }

  WIRED(Text, autoLapOnButtonImage);
  WIRED(Text, autoLapOffButtonImage);
  WIRED(Text, autoLapNotOpenButtonImage);
  WIRED_SELF(ButtonAnimationTrigger, buttonAnimationTrigger);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestAutoLapButton;
using View::QuestOutBattle::QuestRewardDetailButton;
using View::QuestOutBattle::QuestStartButtonButton;
}  // namespace Varek
