#include "game/model/quest_battle/QuestBattleCardModel.h"

#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Model::QuestBattle {

static const auto& Deck() { return QuestBattleDataManager::Instance().QuestBattleCard; }

QuestBattleCardModel::QuestBattleCardModel(Ptr<QuestBattleCardRecord> card)
    : BattleRecordModel(card),
      cardMst(Mst::MstRepository<decltype(cardMst)>::GetBy(&Data::Mst::CardMstRecord::cardMstId, card->cardMstId)),
      skillMst(Skill::SkillMstModelRepository::GetBySkillId(card->skillMstId)) {}

QuestBattleCardModel QuestBattleCardModelRepository::FindById(int cardDataId) {
  return FindFirst<QuestBattleCardModel>(Deck(), [&](const auto& card) { return card.cardDataId == cardDataId; });
}

std::vector<QuestBattleCardModel> QuestBattleCardModelRepository::FindByStatus(StatusType type) {
  return FindEvery<QuestBattleCardModel>(Deck(),
                                         [&](const auto& card) { return card.status == static_cast<int>(type); });
}

std::vector<QuestBattleCardModel> QuestBattleCardModelRepository::FindByAll() { return {Deck().begin(), Deck().end()}; }

QuestBattleCardModel QuestBattleCardModelRepository::FindLeastViewSequenceByStatusType(StatusType type) {
  Ptr<QuestBattleCardRecord> least;
  for (const auto& card : Deck())
    if (card->status == static_cast<int>(type) && (!least || card->viewSequence < least->viewSequence)) least = card;
  return least ? QuestBattleCardModel(least) : QuestBattleCardModel();
}

}  // namespace Varek::Model::QuestBattle
