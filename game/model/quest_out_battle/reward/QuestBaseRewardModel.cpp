/*
 * Looks up a reward's name at once and starts loading its large picture, which arrives later
 * through a callback.
 */
#include "game/model/quest_out_battle/reward/QuestBaseRewardModel.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/model/common/RewardKind.h"

namespace Varek::Model::QuestOutBattle {

QuestBaseRewardModel::QuestBaseRewardModel(int objectType, int objectId) {
  const auto kind = RewardKind::Of(objectType);
  name = kind.name(objectId);
  // Sprite and flag change together, so a null sprite also ends the wait.
  KorvoCoroutine::Process(kind.largePicture(objectId),
                          [picture = picture](SpritePtr sprite) { *picture = {std::move(sprite), false}; });
}

}  // namespace Varek::Model::QuestOutBattle
