#include "game/model/quest_battle/QuestBattleCardModel.h"

#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Model::QuestBattle {

QuestBattleCardModel::QuestBattleCardModel(Ptr<QuestBattleCardRecord> card)
    : BattleRecordModel(card),
      cardMst(Mst::MstRepository<decltype(cardMst)>::GetBy(&Data::Mst::CardMstRecord::cardMstId, card->cardMstId)),
      skillMst(Skill::SkillMstModelRepository::GetBySkillId(card->skillMstId)) {}

auto QuestBattleCardModelRepository::Deck() -> const std::vector<Ptr<Card>>& {
  return QuestBattleDataManager::Instance().QuestBattleCard;
}

}  // namespace Varek::Model::QuestBattle
