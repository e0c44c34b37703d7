/*
 * Turns clicks on the quest menu's entries and on the movie buttons into calls on the event
 * handlers.
 */
#pragma once
#include "game/event_handler/quest_out_battle/QuestMenuEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::QuestOutBattle {

class QuestSelectMenuButton : public BaseButton<IQuestSelectMenuButtonEventHandller> {
 protected:
  void Execute(IQuestSelectMenuButtonEventHandller& controller) override { controller.OnSelectMenuButton(type); }

 private:
  // Authored for each button, so that one class serves different entries; the handler is told
  // nothing but this value.
  AUTHORED(QuestSelectMenuType, type);
};

class QuestNoticeMovieButton : public ClickButton<&IQuestAreaMovieEventHandller::OnClickQuestNoticeMovieButton> {};
class QuestIntroductionMovieButton
    : public ClickButton<&IQuestAreaMovieEventHandller::OnClickQuestIntroductionMovieButton> {};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestSelectMenuButton;
}  // namespace Varek
