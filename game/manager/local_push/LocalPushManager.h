#pragma once
#include "framework/common/SceneSingleton.h"
#include "game/data/shop/RoyalUserType.h"
#include "game/manager/local_push/LocalNotificationId.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Data::Shop {
struct ConfigValueBase;
}
namespace Varek::Model::NightmareSearch {
class NightmareSearchDataModel;
}

namespace Varek::Manager::LocalPush {

// The reminders that the device raises by itself. Screens say when something has changed:
//
//   LocalPushManager::Instance().AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
//
// A reminder takes the place of the earlier one of its id, and is planned only when the device and the player's
// switches (NotificationHelper) allow it. Times are on this device's clock unless they are said to be Japan's.
class LocalPushManager : public Korvo::SceneSingleton<LocalPushManager> {
 public:
  using RoyalUserType = Model::Shop::RoyalUserType;

  void AddLocalNotification(LocalNotificationId id);
  void AddLocalNotification(LocalNotificationId id, DateTime time);  // which stays the time of that id
  void RemoveLocalNotification(LocalNotificationId id);
  void RemoveAllLocalNotifications();
  bool CheckEndNotification(LocalNotificationId id) const;  // its time is over

  void AddGvgBattleStartTimeLocalNotifications();
  void RemoveGvgBattleStartTimeLocalNotifications();
  static std::string GetGvgBattleNotificationTime(DateTime launch);

  void AddNightmareSearchFinishLocalNotifications();
  void RemoveNightmareSearchFinishLocalNotifications();
  static DateTime GetNightmareSearchFinishTime(const Model::NightmareSearch::NightmareSearchDataModel* model);

  // Takes back what the switches forbid, and plans searches and passes anew. The callback always comes, also after
  // onError.
  void CheckNotificationSettings(Callback<> callback = {}, ApiErrors onError = {});

  // With an end, in Japan's time as the server names it: of that pass. With the smallest date-time: of all that the
  // player holds. The callback always comes.
  Routine UpdateRoyalUserServiceFinishLocalNotification(RoyalUserType royalUserType, DateTime validTime,
                                                        Callback<> callback = {}, ApiErrors onError = {});
  void AddRoyalNorigication(RoyalUserType royalUserType, const Data::Shop::ConfigValueBase& configValue);

  Routine IsPushNotificationPermitted(Callback<> permittedCallback);

 private:
  DateTime ComputeLaunchTime(LocalNotificationId id) const;
  Routine PlanNightmareSearches();
  Routine PlanPasses(RoyalUserType royalUserType, DateTime validTime, ApiErrors onError);
  void PlanPass(RoyalUserType royalUserType, DateTime validTime);

  std::map<LocalNotificationId, DateTime> givenTimes;
};

}  // namespace Varek::Manager::LocalPush

namespace Varek {
using Manager::LocalPush::LocalNotificationId;
using Manager::LocalPush::LocalPushManager;
}  // namespace Varek
