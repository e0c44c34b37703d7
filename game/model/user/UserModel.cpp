/*
 * Works out what a player's row means at this moment, and makes the models from rows. GetOwn reads
 * the local row, GetByRecord joins a row with the master of its level, and GetUserData sends a
 * request first when there is no row. Calculations compare the row's times with Japan's clock;
 * only the getters of times convert them to the device's.
 */
#include "game/model/user/UserModel.h"

#include <algorithm>
#include <cmath>
#include <mutex>

#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigRepository.h"
#include "game/data/coin/CoinData.h"
#include "game/model/common/OwnedRows.h"
#include "game/net/user/UserApi.h"

namespace Varek::Model::User {

using Data::User::UserDataRecord;
using Korvo::ServerTime;
using Net::Http::User::UserApi;

// With 10 of 50 stamina, 180 seconds for one and 1000 seconds gone by, 5.55 is cut to 5 and the
// result is 15.
int UserModel::Stamina() const {
  const int secondsForOne = ConfigRepository::Get<UserConfig>().staminaRecoverSec;
  // This also keeps a recovery time of zero out of the division below.
  if (stamina >= staminaMax || secondsForOne <= 0) return stamina;
  // Stays a double until it is capped, so a very long absence can't overflow the int.
  const double recovered = (ServerTime::JstNow() - staminaUpdatedTime).TotalSeconds() / secondsForOne;
  // A clock that is behind takes stamina away.
  return static_cast<int>(std::max(0.0, std::min<double>(stamina + std::trunc(recovered), staminaMax)));
}

bool UserModel::CanStillRecoverStamina(const UserConfig& config) const {
  // Widened before the multiplication, so that the product isn't limited to an int. With a maximum
  // of 50 and a factor of 2, this is true up to 99.
  return Stamina() < static_cast<int64_t>(staminaMax) * config.staminaOverRecover;
}

int UserModel::Coin() {
  const auto& balance = Data::Coin::CoinData::balance;
  return balance ? balance->getTotal() : 0;
}

// Not the opposite of IsTutorialCompleted: for a status other than 0, 1 and 10 both are false.
bool UserModel::IsTutorial() const {
  return gameStatus == static_cast<int>(GameStatusType::introductionTutorialIsNotStart) ||
         gameStatus == static_cast<int>(GameStatusType::doingIntroductionTutorial);
}
bool UserModel::IsTutorialCompleted() const {
  return gameStatus == static_cast<int>(GameStatusType::introductionTutorialCleared);
}

bool UserModel::IsBeginner() const {
  const int days = ConfigRepository::Get<UserConfig>().beginnerDays;
  // Both sides are Japan's time, so createdTime is used unconverted. The player stops being a
  // beginner at exactly that many days.
  return ServerTime::JstNow() < createdTime + TimeSpan::FromDays(days);
}

DateTime UserModel::StaminaUpdatedTime() const { return ServerTime::GetConvertTimeFromJst(staminaUpdatedTime); }
DateTime UserModel::LastAccessTime() const { return ServerTime::GetConvertTimeFromJst(lastAccessTime); }
DateTime UserModel::CleaningUpdatedTime() const { return ServerTime::GetConvertTimeFromJst(cleaningUpdatedTime); }
DateTime UserModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }

// Each screen asks several times, so the row is read again only when it has changed.
Ptr<UserModel> UserModelRepository::GetOwn() {
  static std::mutex mutex;  // not everybody asks on the main thread
  const std::lock_guard lock(mutex);
  return GetByRecord(ReadFirstRow<UserDataRecord>());
}

Ptr<UserModel> UserModelRepository::GetByRecord(const std::optional<UserDataRecord>& row) {
  if (!row) return {};
  return MakePtr<UserModel>(*row, UserLevelupMstModelRepository::GetByLevel(row->level));
}

RoutineOf<Ptr<UserModel>> UserModelRepository::GetUserData(ApiErrors onError) {
  // The outcome of the request isn't looked at; whether a row is there afterwards decides what is
  // returned.
  if (!GetOwn()) co_await UserApi::GetUserData({}, std::move(onError));
  // Waited for even when the row was already there.
  co_await NextFrame();
  co_return GetOwn();
}

}  // namespace Varek::Model::User
