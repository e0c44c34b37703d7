/*
 * Joins the masters of one area with what the caller has already fetched into the model behind the
 * stage menu.
 */
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"

namespace Varek::Model::QuestOutBattle {

Ptr<QuestStageMenuModel> QuestStageMenuModelFactory::Create(int questAreaMstId, bool canHardMode,
                                                            std::string boostCharacterName,
                                                            std::vector<Ptr<QuestVarekStageModel>> stages,
                                                            Ptr<UserModel> user, Ptr<QuestStageListInfo> info) {
  const auto map = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(questAreaMstId);
  // The map comes first because its type and group select the maps of the same group below.
  if (!map) return nullptr;
  // The values follow the order of the model's members. info must not be null, since the model's
  // getters read through it without a test.
  return MakePtr<QuestStageMenuModel>(
      canHardMode, std::move(boostCharacterName), map,
      VarekQuestMapMstModelRepository::GetListByMapTypeAndGroup(map.MapType(), map.MapGroup()),
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(questAreaMstId), std::move(stages), std::move(user),
      QuestEventPageValue::GetQuestEventPageValue(), std::move(info));
}

}  // namespace Varek::Model::QuestOutBattle
