#pragma once
#include "engine/core/Routine.h"
#include "game/data/user/UserConfigValue.h"
#include "game/data/user/UserDataRecord.h"
#include "game/model/user/UserLevelupMstModel.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::User {

enum class GameStatusType {
  introductionTutorialIsNotStart = 0,
  doingIntroductionTutorial = 1,
  introductionTutorialCleared = 10
};

// A player: the columns of the row, and what follows from them. It is as old as the row that it was made of; who has
// changed something on the server asks the repository for a new one.
//
// The fields stamina, lastAccessTime, … are as the server wrote them; Stamina(), LastAccessTime(), … are the present
// stamina and the time on this device's clock.
class UserModel : public Data::User::UserDataRecord {
 public:
  using UserConfig = Data::User::UserConfigValue;

  UserModel(UserDataRecord row, UserLevelupMstModel levelup)
      : UserDataRecord(std::move(row)), levelup(std::move(levelup)) {}

  // With what has recovered since. More than the maximum stays as it is.
  int Stamina() const;
  bool CanStillRecoverStamina(const UserConfig& config) const;

  static int Coin();  // the crystals that the player has, bought and given
  int LevelupExp() const { return levelup ? levelup->levelupExp : 0; }
  int GvgTotalCount() const { return gvgWin + gvgLose + gvgDraw; }

  bool IsTutorial() const;
  bool IsTutorialCompleted() const;
  bool IsBeginner() const;
  bool CanUseCleanTicket(const UserConfig& config) const { return level >= config.cleanTicketLimitLevel; }
  bool IsMaxLevel(const UserConfig& config) const { return level >= config.userLevelMax; }

  DateTime StaminaUpdatedTime() const;
  DateTime LastAccessTime() const;
  DateTime CleaningUpdatedTime() const;
  DateTime CreatedTime() const;

 private:
  UserLevelupMstModel levelup;  // of the player's level; none when the masters don't have it
};

struct UserModelRepository {
  // The player of this device; none before the login has brought the row.
  static Ptr<UserModel> GetOwn();
  // Another player, or one that came with an answer.
  static Ptr<UserModel> GetByRecord(const std::optional<Data::User::UserDataRecord>& row);
  // The player of this device, fetched when the row is missing. None when that fails; the callback then has the reason.
  //   const auto user = co_await UserModelRepository::GetUserData(onError);
  static RoutineOf<Ptr<UserModel>> GetUserData(ApiErrors onError = {});
};

}  // namespace Varek::Model::User

namespace Varek {
using Model::User::UserModel;
using Model::User::UserModelRepository;
}  // namespace Varek
