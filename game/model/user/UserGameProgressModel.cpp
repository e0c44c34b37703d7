/*
 * Keeps a single value on the device that holds the whole progress. Both setters go through
 * Change, which reads the value, alters one field and writes all of it back, so the other field
 * survives.
 */
#include "game/model/user/UserGameProgressModel.h"

#include "engine/core/Log.h"

namespace Varek::Model::User {

using Data::User::UserGameProgressValue;

// None also when it can't be read any more: the title needs it, and has to appear.
static std::optional<UserGameProgressValue> Stored() {
  try {
    return Kvs::Instance().GetDataSync<UserGameProgressValue>();
  } catch (...) {
    LogCurrentException("UserGameProgressValue");
    return {};
  }
}

template <class T>
static void Change(T UserGameProgressValue::* field, T value) {
  // When nothing can be read, the other fields start from their defaults.
  auto progress = Stored().value_or(UserGameProgressValue());
  progress.*field = value;
  StoredValueBase::SetValue(progress);
}

UserGameProgressModel UserGameProgressModelRepository::Get() {
  if (auto stored = Stored()) return UserGameProgressModel(*stored);
  // This one is only returned, not stored; until a setter has run, each call makes it anew.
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
