#pragma once
#include "game/data/user/UserGameProgressValue.h"

namespace Varek::Model::User {

// How far the player has come in the game as a whole.
class UserGameProgressModel {
 public:
  explicit UserGameProgressModel(Data::User::UserGameProgressValue value) : value(std::move(value)) {}

  bool IsFirstBoot() const { return value.isFirstBoot; }
  QuestOutBattle::QuestMapGroupType QuestMapGroupType() const { return value.questMapGroupType; }

 private:
  Data::User::UserGameProgressValue value;
};

struct UserGameProgressModelRepository {
  static UserGameProgressModel Get();
  static void SetFirstBoot(bool isFirstBoot);
  static void SetQuestMapGroupType(QuestOutBattle::QuestMapGroupType type);
};

}  // namespace Varek::Model::User
