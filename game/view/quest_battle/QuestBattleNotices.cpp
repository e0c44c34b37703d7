/*
 * Shows the counts of chests, and closes a line of talk once its fading has had time to play.
 */
#include "game/view/quest_battle/QuestBattleNotices.h"

#include "engine/motion/Tween.h"

namespace Varek::View::QuestBattle {

namespace {
constexpr float TalkEndTime = 0.3f;

void Count(Text& text, int count) {
  const std::string words = std::to_string(count);
  // An unchanged count returns early, so repeated updates don't make the number jump.
  if (words == text.GetText()) return;
  text.SetText(words);
  Tween::Kill(text, true);
  Tween::Punch(text, {0.4f, 0.4f}, 0.35f, 4);
}
}  // namespace

void QuestBattleRewardListView::updateRewardCount(int gold, int silver, int bronze) {
  Count(*reward1Text, gold);
  Count(*reward2Text, silver);
  Count(*reward3Text, bronze);
}

void QuestConversationView::Close() {
  animator->SetBool("TalkEnd", true);
  // Destroying the object at once would cut off the animation that the flag has just started.
  Invoke("End", TalkEndTime, [this] { GetObject().Destroy(); });
}

}  // namespace Varek::View::QuestBattle
