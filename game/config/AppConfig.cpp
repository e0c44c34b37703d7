/*
 * Fills the container with the objects that the client's parts look up by interface, points them
 * at one region's servers and starts the device's services. Initialize chooses the servers from
 * the stored region, binds the configurations and then the API factory, which has to be there
 * before a request header is added or removed. SwitchRegion keeps those bindings and repeats only
 * the choice of servers and the steps before a login. Request headers live in the one bound
 * factory, so they last until they are removed.
 */
#include "game/config/AppConfig.h"

#include "common/data/StoreFailure.h"
#include "engine/device/DeviceNotifications.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Stage.h"
#include "framework/adjust/KorvoAdjust.h"
#include "framework/crash_report/VarekAppCenter.h"
#include "framework/debug_utilities/HostSelectorConfig.h"
#include "framework/fcm/KorvoFcm.h"
#include "framework/game_lib/APISigning.h"
#include "framework/game_lib/FennwickIdConfig.h"
#include "framework/game_lib/LoginAPI.h"
#include "framework/http/brisc/BriscAPIFactory.h"
#include "framework/http/util/ServerTimeUpdator.h"
#include "framework/local_notification/LocalNotificationManager.h"
#include "framework/reflector/ReflectorConnector.h"
#include "framework/sns/ISNSConfig.h"
#include "framework/social/KorvoSocial.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/config/AssetConfigs.h"
#include "game/config/DeliveryCountryConfig.h"
#include "game/config/PartnerConfigs.h"
#include "game/config/ServerConfigs.h"
#include "game/config/battle/BattleConfig.h"
#include "game/config/chat/ChatConfigs.h"
#include "game/config/clean/ICleanSoundConfig.h"
#include "game/config/common/CommonSeDefaultConfig.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/config/common/ICommonBgmConfig.h"
#include "game/config/guild/IGuildConfig.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"
#include "game/config/quest_out_battle/IQuestOutBattleSoundConfig.h"
#include "game/controller/error_handler/TemporalAppErrorHandler.h"
#include "game/data/option_setting/CameraZoomConfigValues.h"
#include "game/event_handler/game_lib_impl/PurchaseHost.h"
#include "game/global/CommonUITools.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserGameProgressModel.h"
#include "game/net/common/LuskoAPIEventManager.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "game/util/notification/NotificationHelper.h"

namespace Varek::Config {
namespace {

// Holds 1 once a sign-in to the game service has succeeded.
constexpr const char* gameServiceAutoLogin = "GPGSAutoLogin";

// Makes the object at once and binds it for the interface. With one argument the interface's own
// class is made, so it must be concrete and need no constructor arguments.
template <class Interface, class Object = Interface>
void Bind() {
  DefaultContainer::Bind<Interface>(std::make_shared<Object>());
}

// All of these look up the region's servers when they are asked, so that none is bound anew when the region changes.
void BindConfigurations() {
  Bind<IConnectionConfig, ConnectionConfig>();
  Bind<IMsgPackConfig, MsgPackConfig>();
  Bind<ICryptoConfig, LoginCryptoConfig>();
  Bind<ISTTokenConfig, CdnConfig>();
  Bind<IReflectorConfig, Chat::VarekReflectorConfig>();
  Bind<IChatConfig, Chat::VarekChatConfig>();

  Bind<IFileManagerConfig, FileManagerConfig>();
  Bind<IAppResourceConfig, AppResourceConfig>();
  Bind<ISQLiteConfig, SQLiteConfigDefault>();
  Bind<IAssetBundleConfig, AssetBundleDefaultConfig>();
  Bind<IResourceFileConfig, ResourceFileDefaultConfig>();
  Bind<ISoundFileConfig, SoundFileDefaultConfig>();
  Bind<ISoundCategoryConfig, SoundCategoryConfig>();
  Bind<IObjectTypeConfig, ObjectTypeConfig>();

  Bind<IGameLibLoginConfig, LoginConfig>();
  Bind<Purchase::IPurchaseHost, EventHandler::GameLibImpl::PurchaseHost>();
  Bind<GameLib::IFennwickIdConfig, GameLib::FennwickIdDefaultConfig>();
  Bind<IKeywordFilterConfig, KeywordFilterConfig>();
  Bind<ISNSConfig>();
  Bind<IKorvoSocialConfig>();
  Bind<IKorvoFcmConfig>();
  Bind<IKorvoAdjustConfig, AdjustConfig>();
  Bind<IKorvoAdjustCallback>();
  Bind<LocalNotification::ILocalNotificationConfig>();
  Bind<IIronSourceConfig, IronSourceConfig>();

  Bind<ICommonSeConfig, CommonSeDefaultConfig>();
  Bind<ICommonBgmConfig>();
  Bind<Common::ICharacterSoundConfig>();
  Bind<Clean::ICleanSoundConfig>();
  Bind<QuestBattle::IQuestBattleSoundConfig>();
  Bind<QuestOutBattle::IQuestOutBattleSoundConfig>();

  Bind<QuestBattle::IQuestBattleConfig>();
  Bind<Guild::IGuildConfig>();
  Bind<IDeliveryCountryConfig, DeliveryCountryConfig>();
  Bind<IDeliveryCountryFlagConfig, DeliveryCountryFlagConfig>();
}

void BindApiFactory() {
  // The three handlers below each hold a share of this policy, which keeps it alive as long as the
  // factory has them.
  const auto policy = std::make_shared<Net::Http::Common::LuskoAPIEventManager>(
      MakePtr<Controller::ErrorHandler::TemporalAppErrorHandler>(), BriscAPIErrorQueue::Instance());
  auto factory = std::make_shared<BriscMsgPackAPIFactory>();
  factory->Handlers.DefaultFinishHandler = [](IBriscAPI& api) { ServerTimeUpdator::Handle(api); };
  factory->Handlers.DefaultLogicalErrorHandler = [policy](IBriscAPI& api, const std::function<void()>& next) {
    policy->LogicalErrorHandler(api, next);
  };
  factory->Handlers.DefaultErrorHandler = [policy](IBriscAPI& api, const KorvoHttpException& exception) {
    policy->ErrorHandler(api, exception);
  };
  factory->Handlers.DefaultCancelHandler = [policy](IBriscAPI& api) { policy->CancelHandler(api); };
  factory->Handlers.DefaultSignHandler = GameLib::APISigning::Sign;
  DefaultContainer::Bind<IBriscAPIFactory>(std::move(factory));
}

// The request headers belong to the concrete class, hence the cast. It throws std::bad_cast if a
// factory of another class has been bound.
BriscMsgPackAPIFactory& ApiFactory() {
  return dynamic_cast<BriscMsgPackAPIFactory&>(*DefaultContainer::Resolve<IBriscAPIFactory>());
}

void BindGameServer() {
  auto host = std::make_shared<HostSelectorConfigDefault>(EnvironmentDefine::GetGameServerDomain());
  // The domain is read here, before the last line gives host away by a move.
  DefaultContainer::Bind<IBriscConfig>(std::make_shared<LuskoBriscConfig>(host->Domain()));
  HostSelectorConfigManager::SetConfig(std::move(host));
}

// New players are signed in unasked, the others when they have been before.
void SignInToGameService() {
  const bool isFirstBoot = Model::User::UserGameProgressModelRepository::Get().IsFirstBoot();
  if (!isFirstBoot && Preferences::GetInt(gameServiceAutoLogin) != 1) return;
  KorvoSocial::Authenticate([](bool isSignedIn) {
    // A failure stores nothing. A new player who declines is therefore not asked again after the
    // first boot, while one with a 1 from earlier is tried again at the next login.
    if (isSignedIn) Preferences::SetInt(gameServiceAutoLogin, 1);
  });
}

// Takes the stored settings over into the battle's static fields as they stand at this call.
void ApplyCameraZoom() {
  using namespace Data::OptionSetting;
  Battle::BattleConfig::QuestCameraZoom = StoredValueBase::GetValue<QuestCameraZoomConfigValue>().isZoom;
  Battle::BattleConfig::GvgCameraZoom = StoredValueBase::GetValue<GvgCameraZoomConfigValue>().isZoom;
}

// Adds its listener without asking whether it is there already, unlike StartDeviceServices, so it
// belongs in Initialize, which runs once.
void ReturnToTitleWhenRelayIsLost() {
  ReflectorConnector::OnClosed().Add([] {
    CommonUITools::ShowPopup(LocalizationManager::LocalizeScript("通信に失敗しました。\nトップページに戻ります。"),
                             true);
  });
}

// True from the start of a registration, not just from its success, so that a second call does not
// start another meanwhile. A failure or a change of account clears it.
bool isRegisteredForMessages = false;

// Runs when the account changes. With the flag cleared, the next InitFCMConfig registers again for
// the new account.
void ForgetAccount() {
  isRegisteredForMessages = false;
  NotificationHelper::ForgetAccount();
  FirestoreAgent::ForgetSignIn();
}

void StartDeviceServices() {
  VarekAppCenter::StartKorvoCrashReport();
  DeviceNotifications::Watch();
  auto& accountChanged = GameLib::LoginAPI::OnAccountChanged();
  // A named function can be found again by its address, which keeps it from being added twice.
  if (!accountChanged.Has(&ForgetAccount)) accountChanged.Add(&ForgetAccount);
}

}  // namespace

void AppConfig::Initialize() {
  Log::Debug("AppConfig ServerMigrationStatus = {}", Preferences::GetInt("Server#Migration#Status", 1));
  // The default of -1 is ServerType::UNKNOWN, which InitServerConfig treats like US.
  const int stored = Preferences::GetInt(LocalizationManager::PLAYER_PREFS_KEY_ACCESS_SERVER_TYPE, -1);
  InitServerConfig(static_cast<ServerType>(stored));
  BindConfigurations();
  BindApiFactory();
  ReturnToTitleWhenRelayIsLost();
  StartDeviceServices();
  Stage::RehearseShaders();
  BriscResError::localizeServer = LocalizationManager::LocalizeServer;
  StoreFailure::OnLostRows() = LackOfRoom::Tell;
}

// Another region's servers refuse calls with the mark of this one's master data.
void AppConfig::SwitchRegion(ServerType type) {
  RemoveApiRequestHeader(ApiRequestHeaderKeyForResuorceMst);
  InitServerConfig(type);
  // InitServerConfig has already bound a game server, but perhaps with a tester's host still
  // chosen. This step resets the host and binds once more.
  UpdateGameServerDomain();
  InitLoginAppConfig();
}

void AppConfig::InitServerConfig(ServerType type) {
  const Deployment& deployment = Deployment::Current();
  // ASIA alone leads to the ap servers. US, UNKNOWN and a stored number outside the enum, such as
  // 7, all lead to us.
  EnvironmentDefine::Bind(type == ServerType::ASIA ? deployment.ap : deployment.us);
  AppUrl::KeepContentHost();
  // Has to follow the binding of the environment, because the domain of the game server is read
  // from there.
  BindGameServer();
}

void AppConfig::UpdateGameServerDomain() {
  // The reset comes first, since BindGameServer reads the domain while it makes the new config.
  DefaultContainer::Resolve<IHostSelectorConfig>()->ResetHost();
  BindGameServer();
}

void AppConfig::InitLoginAppConfig() {
  InitAdjustConfig();
  SignInToGameService();
  ApplyCameraZoom();
}

// A second value for the same key replaces the first. Initialize must have bound the factory
// before.
void AppConfig::AddApiRequestHeader(const std::string& key, const std::string& value) {
  ApiFactory().RequestHeader[key] = value;
}

void AppConfig::RemoveApiRequestHeader(const std::string& key) { ApiFactory().RequestHeader.erase(key); }

void AppConfig::InitAdjustConfig() { KorvoAdjust::Create(); }

void AppConfig::InitFCMConfig(const std::function<void(const std::string&)>& onFinish) {
  // Called right away on each call, before any registration, so a caller neither waits for the
  // result nor learns it. An empty function would throw std::bad_function_call here.
  onFinish("");
  // Sets the flag and tests its old value in one step, so only the first call since it was last
  // cleared goes on.
  if (std::exchange(isRegisteredForMessages, true)) return;
  KorvoFcm::Register([](const std::string&, bool ok) {
    Log::Debug("Notification register for deviceToken(***) result {}.", ok);
    if (!ok) isRegisteredForMessages = false;  // the next login tries again
  });
}

void AppConfig::CheckPushNotificationStatus(const Action& permittedCallback, const Action& notCheckedCallback,
                                            const Action& deniedCallback) {
  using Status = AppNotificationAuthorizationStatus;
  // Captures copies of the three callbacks, because the answer may come after the caller's own are
  // gone.
  KorvoFcm::GetNotificationStatus([=](Status status) {
    static bool isChecked = false;
    // Affects the log line alone, which appears when the call before had already found a decided
    // status. The callback is chosen from the fresh status each time.
    if (std::exchange(isChecked, status != Status::NotDetermined))
      Log::Debug("PushNotificationStatus：static変数での取得");
    // A status other than Denied and NotDetermined counts as permitted. An empty callback is
    // skipped.
    const Action& answer = status == Status::Denied          ? deniedCallback
                           : status == Status::NotDetermined ? notCheckedCallback
                                                             : permittedCallback;
    if (answer) answer();
  });
}

void AppConfig::SetNotificationTag(NotificationTag tag, bool isSet) {
  const std::string name(NameOf(tag));
  // Holds its own copies of tag name and direction for the later answer. One failed tag is enough
  // to delete the mark that all tags share.
  const auto report = [=](bool success) {
    Log::Debug("{}Tag[{}]:{}", isSet ? "Set" : "Unset", name, success);
    if (!success) Preferences::Delete("NotificationTagsAreSent");  // the next login tries again
  };
  if (isSet)
    KorvoFcm::SetTag(name, report);
  else
    KorvoFcm::UnsetTag(name, report);
}

}  // namespace Varek::Config
