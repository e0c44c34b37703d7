#pragma once
#include "game/data/client_resource_management_config_value/ClientResourceManagementConfigValue.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::Net::Http::Config {

struct GetClientResourceManagementConfigRes {
  std::optional<Data::ClientResourceManagementConfigValue::ClientResourceManagementConfigValue>
      clientResourceManagementConfig;

  RECORD(GetClientResourceManagementConfigRes, clientResourceManagementConfig)
};

// What the player is told about while away, and what the game does by itself. These the player can change.
struct ColumnNameList {
  bool isNotification{}, isGvgNotification{}, isGvcNotification{}, isEventNotification{}, isGuerrillaNotification{},
      isCleaningNotification{}, isStaminaNotification{}, isDirectChatNotification{}, isGroupChatNotification{},
      isGuildChatNotification{}, isNightmareSearchNotification{}, isRoyalUserServiceNotification{},
      isGainPresentAutoSale{}, isGainPresentJobExpAutoUse{}, isGuildInvitation{}, isLockQuestOpen{},
      isSubmitChatHighRarityCardGain{}, isAutoCardProtect{};

  RECORD(ColumnNameList, isNotification, isGvgNotification, isGvcNotification, isEventNotification,
         isGuerrillaNotification, isCleaningNotification, isStaminaNotification, isDirectChatNotification,
         isGroupChatNotification, isGuildChatNotification, isNightmareSearchNotification,
         isRoyalUserServiceNotification, isGainPresentAutoSale, isGainPresentJobExpAutoUse, isGuildInvitation,
         isLockQuestOpen, isSubmitChatHighRarityCardGain, isAutoCardProtect)
};

struct GetPushNotificationConfigRes : ColumnNameList {
  bool isGainPresentAutoSaleRarityB{}, isSubjugationTimeType1Notification{}, isSubjugationTimeType2Notification{},
      isSubjugationTimeType3Notification{}, isSubjugationTimeType4Notification{}, isSubjugationTimeType5Notification{},
      isSubjugationTimeType6Notification{}, isSubjugationTimeType7Notification{};

  RECORD(GetPushNotificationConfigRes, isGainPresentAutoSaleRarityB, isSubjugationTimeType1Notification,
         isSubjugationTimeType2Notification, isSubjugationTimeType3Notification, isSubjugationTimeType4Notification,
         isSubjugationTimeType5Notification, isSubjugationTimeType6Notification, isSubjugationTimeType7Notification)
};

struct UpdatePushNotificationConfigReq {
  ColumnNameList columnNameList;

  RECORD(UpdatePushNotificationConfigReq, columnNameList)
};

// What the server decides about the game, and the player about notifications.
class ConfigApi {
 public:
  template <class Res>
  using Callback = std::function<void(const Res&)>;

  // Sections that are settings are stored before the callback: ConfigRepository then has them. One that the server left
  // out keeps its old value.
  static ApiCall<GetConfigRes> GetConfig(const Callback<GetConfigRes>& callback, const ApiErrors& onError = {},
                                         const ApiOptions& options = {});
  // Whether a new day has begun in Japan since that came.
  static bool IsConfigOfEarlierDay();
  static ApiCall<GetClientResourceManagementConfigRes> GetClientResourceManagementConfig(
      const Callback<GetClientResourceManagementConfigRes>& callback, const ApiErrors& onError = {});

  static ApiCall<GetPushNotificationConfigRes> GetPushNotificationConfig(
      const Callback<GetPushNotificationConfigRes>& callback, const ApiErrors& onError = {});
  static void UpdatePushNotificationConfig(const GetPushNotificationConfigRes& getPushNotificationConfigRes,
                                           const Callback<CommonRes>& callback, const ApiErrors& onError = {},
                                           const ApiOptions& options = {});
};

}  // namespace Varek::Net::Http::Config
