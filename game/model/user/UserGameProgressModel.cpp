#include "game/model/user/UserGameProgressModel.h"

namespace Varek::Model::User {

using Data::User::UserGameProgressValue;

template <class T>
static void Change(T UserGameProgressValue::* field, T value) {
  auto progress = StoredValueBase::GetValue<UserGameProgressValue>();
  progress.*field = value;
  StoredValueBase::SetValue(progress);
}

UserGameProgressModel UserGameProgressModelRepository::Get() {
  if (auto stored = Kvs::Instance().GetDataSync<UserGameProgressValue>()) return UserGameProgressModel(*stored);
  UserGameProgressValue fresh;
  fresh.questMapGroupType = QuestOutBattle::QuestMapGroupType::Impulse;
  return UserGameProgressModel(fresh);
}

void UserGameProgressModelRepository::SetFirstBoot(bool isFirstBoot) {
  Change(&UserGameProgressValue::isFirstBoot, isFirstBoot);
}

void UserGameProgressModelRepository::SetQuestMapGroupType(QuestOutBattle::QuestMapGroupType type) {
  Change(&UserGameProgressValue::questMapGroupType, type);
}

}  // namespace Varek::Model::User
