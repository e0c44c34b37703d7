/*
 * Two small views driven by animation: both methods are registered as animation events, so an
 * animation decides when the reward picture changes and when the clear sound plays.
 */
#include "game/view/quest_battle/QuestBattleStageViews.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"

namespace Varek::View::QuestBattle {

ANIMATION_EVENT(QuestBattleRewardItemView, SetRewardSprite);
ANIMATION_EVENT(CrackQuestClearView, PlayCrackQuestClearSe);

void QuestBattleRewardItemView::SetRewardSprite(int rewardValue) {
  // Values outside 1 to 3 leave the picture as it was. The check also lets the last branch below
  // stand for exactly 3.
  if (rewardValue < 1 || rewardValue > 3) return;
  rewardImage->SetSprite(SpriteSource::Find(rewardValue == 1   ? rewardBronze
                                            : rewardValue == 2 ? rewardSilver
                                                               : rewardGold));
}

void CrackQuestClearView::PlayCrackQuestClearSe() {
  const auto cue = DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleSoundConfig>()->SeCrackQuestClear();
  // The cue is played only if NeedCue accepts it; otherwise the event passes in silence.
  if (SoundManager::Instance()->NeedCue(cue)) SoundManager::Instance()->Play(cue);
}

}  // namespace Varek::View::QuestBattle
