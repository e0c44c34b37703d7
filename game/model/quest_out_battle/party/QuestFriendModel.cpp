/*
 * Turns friend records into models for the screens and writes the player's chosen friends back to
 * the local database. Records become data models first, then Create adds the chosen flag and the
 * character master data. Saving a model goes the other way, through ConvertModelToRecord.
 */
#include "game/model/quest_out_battle/party/QuestFriendModel.h"

#include "game/model/common/Mapped.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"

namespace Varek::Model::QuestOutBattle {

Ptr<QuestFriendModel> QuestFriendModelFactory::Create(QuestFriendDataModel data) {
  // The flag is read from the player's own row now; a later change to that row does not reach
  // models already made.
  return MakePtr<QuestFriendModel>(UserQuestDataModelRepository::IsJoinFriendByUserId(data.userId), data,
                                   CharacterMstModelRepository::GetByCharacterMstId(data.characterMstId));
}

std::vector<Ptr<QuestFriendModel>> QuestFriendModelFactory::CreateList(const std::vector<QuestFriendDataModel>& list) {
  return Mapped(list, Create);
}

std::vector<Ptr<QuestFriendModel>> QuestFriendModelFactory::CreateList(const std::vector<QuestFriendRecord>& records) {
  return CreateList(Wrapped<QuestFriendDataModel>(records));
}

std::vector<QuestFriendDataModel> QuestFriendDataModelRepository::GetAll() {
  return Wrapped<QuestFriendDataModel>(Rdb::Instance().GetDataSync<QuestFriendRecord>());
}

QuestFriendRecord QuestFriendDataModelRepository::ConvertModelToRecord(const QuestFriendDataModel& data) {
  // The copy leaves relationshipType behind, so a relationship changed on the screen is not
  // stored; the text goes back as it came.
  QuestFriendRecord record = data;
  record.userType = record.questNpcMstId = 0;
  return record;
}

void QuestFriendDataModelRepository::UpdateByDataModel(const QuestFriendDataModel& data) {
  Rdb::Instance().RegistrationDataAtLocalDB(ConvertModelToRecord(data));
}

void QuestFriendDataModelRepository::UpdateByRecordList(std::vector<QuestFriendRecord> records) {
  // An empty list leaves an empty table, which DeleteAll relies on.
  Common::ReplaceTable(AnyRows::Of(std::move(records)));
}

void QuestFriendDataModelRepository::UpdateByModelList(const std::vector<Ptr<QuestFriendModel>>& models) {
  UpdateByRecordList(
      Mapped(models, [](const auto& model) { return ConvertModelToRecord(model->questFriendDataModel); }));
}

}  // namespace Varek::Model::QuestOutBattle
