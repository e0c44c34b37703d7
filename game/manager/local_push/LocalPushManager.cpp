/*
 * Plans, replaces and takes back the reminders that the device raises by itself. Two tables drive
 * it: one gives each reminder its text and launch time, the other ties each pass to its reminder,
 * its flag and its stored end. Guild battles, searches and passes each work out their times and
 * then go through AddLocalNotification, which removes the old reminder before Plan hands the new
 * one to the device. Ends of passes are stored in Japan's time and converted only when they are
 * compared or planned.
 */
#include "game/manager/local_push/LocalPushManager.h"

#include <algorithm>
#include <cmath>

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "framework/local_notification/LocalNotificationManager.h"
#include "game/config/AppConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/data/shop/RoyalUserServiceConfigValues.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/nightmare_search/NightmareSearchDataModel.h"
#include "game/net/shop/ShopApi.h"
#include "game/util/Awaited.h"
#include "game/util/notification/NotificationHelper.h"

namespace Varek::Manager::LocalPush {

using enum LocalNotificationId;
using namespace Data::Shop;
using namespace Korvo::LocalNotification;
using Model::Shop::RoyalUserType;
using Net::Http::Shop::RoyalUserServiceRes;
using Net::Http::Shop::ShopApi;
using Switches = NotificationHelper::Switches;

namespace {

// --- The reminders

constexpr int GvgBattleStartNotifKeys[] = {21012, 21013, 21014, 21015, 21016, 21017, 21018, 21019,
                                           21020, 21021, 21022, 21023, 21024, 21025, 21026, 21027};
constexpr int CleanReadyNotifKeys[] = {21028, 21029, 21030, 21031, 21032, 21033, 21034,
                                       21035, 21036, 21037, 22785, 22786, 22787};
constexpr int ApFullRecoverNotifKeys[] = {21038, 21039, 21040, 21041, 21042, 21043, 21044, 21045, 21046, 21047};
constexpr int NightmareSearchNotifKeys[] = {22788, 22789, 22790, 22791, 22792, 22793,
                                            22794, 22795, 22796, 22797, 22798, 22799};
// Found by the numeric value of RoyalUserType, so the order of these keys is bound to that enum.
constexpr int RoyalUserServiceBodyListKeys[] = {22800, 51633, 0, 51633};
constexpr int GvgTournamentBattleBodyListKeys[] = {52245, 52246, 52247, 52248, 52249};

// The array is a template argument by reference, so its length is known here and each list gets a
// function that fits Reminder::body. The unused time is there for that signature. The text is
// drawn when the reminder is planned, not when it is raised.
template <const auto& keys>
std::string AnyOf(DateTime) {
  return LocalizationManager::Localize(keys[Random::Range(0, static_cast<int>(std::size(keys)))]);
}

std::string BattleBody(DateTime launch) {
  return Format(AnyOf<GvgBattleStartNotifKeys>(launch), LocalPushManager::GetGvgBattleNotificationTime(launch));
}

std::string TournamentBody(DateTime) {
  const auto& timetable = NotificationHelper::GvgTournamentTimeTable;
  // Class numbers count from 0 in the current schedule and from 1 otherwise: class 3 takes the key
  // 52248 in the first case and 52247 in the second. Without a timetable the index is -1 and the
  // body stays empty.
  const int firstClass = LoadedConfig::Get<Data::Gvg::GvgConfigValue>().useCurrentSchedule ? 0 : 1;
  const int index = timetable ? timetable->classNo - firstClass : -1;
  if (index < 0 || index >= std::ssize(GvgTournamentBattleBodyListKeys)) return {};
  return LocalizationManager::Localize(GvgTournamentBattleBodyListKeys[index]);
}

template <RoyalUserType type>
std::string PassBody(DateTime) {
  return LocalizationManager::Localize(RoyalUserServiceBodyListKeys[static_cast<int>(type)]);
}

// What is needed to plan one id. Where launchTime is left at its default it yields the smallest
// date-time, which AddLocalNotification takes as nothing to plan unless a time was given for that
// id.
struct Reminder {
  LocalNotificationId id;
  std::string (*body)(DateTime launch);
  DateTime (*launchTime)() = DateTime::MinValue;  // by default it is told its time
};

// An id without a row here is ignored when it is added or removed by itself, as those of the
// VozQualifier group are. A new reminder needs its row before it can be planned.
constexpr Reminder reminders[] = {
    {ApFullRecoverNotificationId, AnyOf<ApFullRecoverNotifKeys>, NotificationHelper::GetStaminaFullRecoverTime},
    {CleanReadyNotificationId, AnyOf<CleanReadyNotifKeys>, NotificationHelper::GetCleanFullRecoverTime},
    {CleanReadyNotificationForRoyalUserId, AnyOf<CleanReadyNotifKeys>,
     NotificationHelper::GetCleanFullRecoverTimeForRoyalUser},
    {GvgFirstBattleSoonNotificationId, BattleBody, NotificationHelper::GetGvgFirstBattleStartTime},
    {GvgSecondBattleSoonNotificationId, BattleBody, NotificationHelper::GetGvgSecondBattleStartTime},
    {GvgTournamentBattleSoonNotificationId, TournamentBody, NotificationHelper::GetGvgTournamentBattleStartTime},
    {NightmareSearchFinishNotificationId1, AnyOf<NightmareSearchNotifKeys>},
    {NightmareSearchFinishNotificationId2, AnyOf<NightmareSearchNotifKeys>},
    {NightmareSearchFinishNotificationId3, AnyOf<NightmareSearchNotifKeys>},
    {NightmareSearchFinishNotificationId4, AnyOf<NightmareSearchNotifKeys>},
    {NightmareSearchFinishNotificationId5, AnyOf<NightmareSearchNotifKeys>},
    {RoyalUserServiceFinishNotificationId, PassBody<RoyalUserType::First>},
    {RoyalMashoPathFinishNotificationId, PassBody<RoyalUserType::Second>},
    {GoldRoyalUserServiceFinishNotificationId, PassBody<RoyalUserType::Gold>},
    {RoyalMasho2PathFinishNotificationId, PassBody<RoyalUserType::Fourth>},
};

constexpr LocalNotificationId searchIds[] = {NightmareSearchFinishNotificationId1, NightmareSearchFinishNotificationId2,
                                             NightmareSearchFinishNotificationId3, NightmareSearchFinishNotificationId4,
                                             NightmareSearchFinishNotificationId5};

const Reminder* ReminderOf(LocalNotificationId id) {
  const auto* found = std::ranges::find(reminders, id, &Reminder::id);
  return found == std::end(reminders) ? nullptr : found;
}

// The device raises reminders by its own clock. A server's answer says the time only to the second, so less than half a
// minute doesn't count.
int64_t DeviceTimeOf(DateTime launch) {
  // Positive when the device is fast: at 2 minutes 40 seconds ahead, 3 minutes are added, and at
  // 20 seconds nothing is. A slow device gives a negative number and an earlier time.
  const TimeSpan ahead = DateTime::UtcNow() - ServerTime::UtcNow();
  return DateUtil::DateTimeToUnixTime(launch) + std::llround(ahead.TotalMinutes()) * DateUtil::SecondsPerMinute;
}

// The body is made from the uncorrected launch time, so a time named in the text is that of the
// event; only the time field is shifted to the device's clock. The id is the member's name, and
// RemoveLocalNotification must use the same one to find the reminder again.
void Plan(const Reminder& reminder, DateTime launch) {
  const LocalNotificationInfo info{.id = std::string(NameOf(reminder.id)),
                                   .title = LocalizationManager::Localize(21008, "ヴェイラス"),
                                   .body = Replace(reminder.body(launch), "\n", "\r\n"),
                                   .sound = "default",
                                   .action = LocalizationManager::Localize(21009, "ヴェイラス通知"),
                                   .s_icon = "varek_push_small",
                                   .l_icon = "varek_push_large",
                                   .time = DeviceTimeOf(launch)};
  LocalNotificationManager::Instance().SetLocalNotification({{info}});
  Log::Debug("Notification Send ID : {}", info.id);
}

// The two other callbacks are left empty, so when the action isn't allowed it is dropped without a
// word to the caller.
void IfPermitted(const std::function<void()>& action) {
  Config::AppConfig::CheckPushNotificationStatus(action, {}, {});
}

// --- The passes

template <class Setting>
DateTime StoredEnd() {
  return StoredValueBase::GetValue<Setting>().validTime;
}

template <class Setting>
void StoreEnd(DateTime validTime) {
  // Reads the whole setting first, so that its other fields survive when it is written back.
  auto setting = StoredValueBase::GetValue<Setting>();
  setting.validTime = validTime;
  StoredValueBase::SetValue(setting);
}

// Ties a pass to its places in the player's state, in the server's answer and in the stored
// settings. The member pointers let one loop treat all passes alike, though their fields have
// different names.
struct Pass {
  RoyalUserType type;
  LocalNotificationId id;
  bool* isHeld;
  bool RoyalUserServiceRes::* isActive;
  DateTime RoyalUserServiceRes::* end;
  DateTime (*storedEnd)();
  void (*storeEnd)(DateTime);
};

constexpr Pass passes[] = {
    {RoyalUserType::First, RoyalUserServiceFinishNotificationId, &NotificationHelper::IsRoyalUser,
     &RoyalUserServiceRes::isRoyalUser, &RoyalUserServiceRes::validTime, StoredEnd<RoyalUserServiceConfigValue>,
     StoreEnd<RoyalUserServiceConfigValue>},
    {RoyalUserType::Second, RoyalMashoPathFinishNotificationId, &NotificationHelper::IsRoyalMashoUser,
     &RoyalUserServiceRes::isRoyalUser2, &RoyalUserServiceRes::validTime2, StoredEnd<RoyalUserServiceConfigValue2>,
     StoreEnd<RoyalUserServiceConfigValue2>},
    {RoyalUserType::Gold, GoldRoyalUserServiceFinishNotificationId, &NotificationHelper::IsGoldRoyalUser,
     &RoyalUserServiceRes::isGoldRoyalUser, &RoyalUserServiceRes::goldValidTime,
     StoredEnd<GoldRoyalUserServiceConfigValue>, StoreEnd<GoldRoyalUserServiceConfigValue>},
    {RoyalUserType::Fourth, RoyalMasho2PathFinishNotificationId, &NotificationHelper::IsRoyalMasho2User,
     &RoyalUserServiceRes::isRoyalUser4, &RoyalUserServiceRes::validTime4, StoredEnd<RoyalUserServiceConfigValue4>,
     StoreEnd<RoyalUserServiceConfigValue4>},
};

// The stored end is in Japan's time and has to be converted before it is compared with the current
// time.
bool HasEnded(const Pass& pass) { return ServerTime::GetConvertTimeFromJst(pass.storedEnd()) < ServerTime::Now(); }

void TakeOverActive(const RoyalUserServiceRes& answer) {
  for (const Pass& pass : passes) {
    // A pass that the answer doesn't call active keeps both its flag and its stored end.
    if (!(answer.*pass.isActive)) continue;
    *pass.isHeld = true;
    pass.storeEnd(answer.*pass.end);
  }
}

}  // namespace

// --- One reminder

DateTime LocalPushManager::ComputeLaunchTime(LocalNotificationId id) const {
  // A time given by a caller goes before the table's own. It outlasts the removal of its reminder,
  // so adding the id again without a time plans it for the same moment.
  if (const auto given = givenTimes.find(id); given != givenTimes.end()) return given->second;
  const Reminder* reminder = ReminderOf(id);
  return reminder ? reminder->launchTime() : DateTime::MinValue();
}

void LocalPushManager::AddLocalNotification(LocalNotificationId id) {
  IfPermitted([=, this] {
    RemoveLocalNotification(id);
    // The launch time is worked out inside the callback, from the state at that moment. ReminderOf
    // can't be null here: a time other than the smallest comes either from a row of the table or
    // from givenTimes, which is filled only for ids that have a row.
    if (const DateTime launch = ComputeLaunchTime(id); launch != DateTime::MinValue()) Plan(*ReminderOf(id), launch);
  });
}

void LocalPushManager::AddLocalNotification(LocalNotificationId id, DateTime time) {
  // Comes before the check of the time, so the smallest date-time takes back a planned reminder
  // and puts nothing in its place. An earlier entry in givenTimes is then left as it was.
  RemoveLocalNotification(id);
  const Reminder* reminder = ReminderOf(id);
  if (!reminder || time == DateTime::MinValue()) return;
  givenTimes[id] = time;
  Plan(*reminder, time);
}

void LocalPushManager::RemoveLocalNotification(LocalNotificationId id) {
  if (!ReminderOf(id)) return;
  IfPermitted([id] {
    LocalNotificationManager::Instance().RemoveLocalNotification(std::string(NameOf(id)));
    Log::Debug("Notification Cancel ID : {}", NameOf(id));
  });
}

void LocalPushManager::RemoveAllLocalNotifications() {
  IfPermitted([] { LocalNotificationManager::Instance().RemoveAllLocalNotifications(); });
}

bool LocalPushManager::CheckEndNotification(LocalNotificationId id) const {
  // An id with neither a row nor a time counts as over, because the smallest date-time lies before
  // now.
  return ComputeLaunchTime(id) < ServerTime::Now();
}

// --- Guild battles

void LocalPushManager::AddGvgBattleStartTimeLocalNotifications() {
  // The timetable decides which reminder is planned, so it has to be set before this call when a
  // tournament is on.
  AddLocalNotification(NotificationHelper::GvgTournamentTimeTable ? GvgTournamentBattleSoonNotificationId
                                                                  : GvgFirstBattleSoonNotificationId);
}

void LocalPushManager::RemoveGvgBattleStartTimeLocalNotifications() {
  // More than reminders is dropped here: until the timetable is set again, TournamentBody has no
  // text and AddGvgBattleStartTimeLocalNotifications chooses the first battle.
  NotificationHelper::GvgTournamentTimeTable.reset();
  for (const auto id :
       {GvgFirstBattleSoonNotificationId, GvgSecondBattleSoonNotificationId, GvgTournamentBattleSoonNotificationId})
    RemoveLocalNotification(id);
}

std::string LocalPushManager::GetGvgBattleNotificationTime(DateTime launch) {
  // With the patterns written here, 20:30 becomes 20時半 and 20:45 becomes 20時45分.
  return launch.ToString(launch.Minute() == 30 ? LocalizationManager::Localize(21010, "HH時半")
                                               : LocalizationManager::Localize(21011, "HH時mm分"));
}

// --- Nightmare searches

void LocalPushManager::AddNightmareSearchFinishLocalNotifications() {
  IfPermitted([this] { StartTask(PlanNightmareSearches()); });
}

// Searches that end together share a reminder. A search can't be given up, so what is planned stays right while none is
// known, as after a cleared cache.
Routine LocalPushManager::PlanNightmareSearches() {
  if (!NotificationHelper::IsOn(&Switches::isNightmareSearchNotification)) {
    RemoveNightmareSearchFinishLocalNotifications();
    co_return;
  }
  const auto searches = co_await Model::NightmareSearch::NightmareSearchDataModelRepository::GetAllGetData();
  if (searches.empty()) co_return;
  // All five go first, since there may be fewer different ends than last time, and the ids left
  // over would still ring for old ones.
  RemoveNightmareSearchFinishLocalNotifications();
  std::vector<DateTime> ends;
  // Ends of 10:00, 10:00 and 12:00 leave two entries, which take the first two ids.
  for (const auto& search : searches)
    if (const DateTime end = GetNightmareSearchFinishTime(&search); !std::ranges::count(ends, end)) ends.push_back(end);
  // Bounded by both lists: a sixth different end gets no reminder. The ends keep the order of the
  // searches and are not sorted by time.
  for (size_t i = 0; i < std::min(ends.size(), std::size(searchIds)); i++) AddLocalNotification(searchIds[i], ends[i]);
}

void LocalPushManager::RemoveNightmareSearchFinishLocalNotifications() {
  for (const auto id : searchIds) RemoveLocalNotification(id);
}

DateTime LocalPushManager::GetNightmareSearchFinishTime(const Model::NightmareSearch::NightmareSearchDataModel* model) {
  return model ? model->EndTime() : DateTime::MinValue();
}

// --- The switches

void LocalPushManager::CheckNotificationSettings(Callback<> callback, ApiErrors onError) {
  const auto goOn = [callback] {
    if (callback) callback();
  };
  // Captures by value, because it may run after this method has returned.
  const auto apply = [=, this] {
    const auto& switches = NotificationHelper::GetPushNotificationConfigRes;
    // Unknown switches and a main switch that is off part ways here: without an answer the planned
    // reminders stay, and only a known refusal removes them all. Both end in the callback.
    if (!switches || !switches->isNotification) {
      if (switches) RemoveAllLocalNotifications();
      return goOn();
    }
    if (!switches->isStaminaNotification) RemoveLocalNotification(ApFullRecoverNotificationId);
    if (!switches->isCleaningNotification)
      for (const auto id : {CleanReadyNotificationId, CleanReadyNotificationForRoyalUserId})
        RemoveLocalNotification(id);
    // This also clears the tournament timetable, not only the reminders.
    if (!switches->isGvgNotification) RemoveGvgBattleStartTimeLocalNotifications();
    AddNightmareSearchFinishLocalNotifications();  // only takes them back when their switch is off
    // The callback is handed on and called at the end of that routine, so calling goOn here as
    // well would make it come twice.
    StartTask(UpdateRoyalUserServiceFinishLocalNotification(RoyalUserType::None, {}, callback, onError));
  };
  Config::AppConfig::CheckPushNotificationStatus(apply, goOn, goOn);
}

// Any answer other than Permitted ends the routine without a call, so a caller who must know of a
// refusal has to note whether the callback came.
Routine LocalPushManager::IsPushNotificationPermitted(Callback<> permittedCallback) {
  const auto permission = co_await Util::AskNotificationPermission();
  if (permission == Util::NotificationPermission::Permitted && permittedCallback) permittedCallback();
}

// --- Passes

Routine LocalPushManager::UpdateRoyalUserServiceFinishLocalNotification(RoyalUserType royalUserType, DateTime validTime,
                                                                        Callback<> callback, ApiErrors onError) {
  bool isPermitted = false;
  // The lambda writes to a local by reference, which holds because this routine waits for the
  // other to finish before it goes on. Without permission the planning is left out, and the
  // callback still follows.
  co_await IsPushNotificationPermitted([&] { isPermitted = true; });
  if (isPermitted) co_await StartTask(PlanPasses(royalUserType, validTime, std::move(onError)));
  if (callback) callback();
}

// Takes one of three ways: with the switch off it removes the reminders of all passes, with an end
// it stores and plans that one pass, and without an end it plans every pass that is held.
Routine LocalPushManager::PlanPasses(RoyalUserType royalUserType, DateTime validTime, ApiErrors onError) {
  if (!NotificationHelper::IsOn(&Switches::isRoyalUserServiceNotification)) {
    for (const Pass& pass : passes) RemoveLocalNotification(pass.id);
    co_await NextFrame();
  } else if (validTime != DateTime::MinValue()) {
    // Stored as it came, in Japan's time, so that later runs without an end find the new one. A
    // type without a row is neither stored nor planned.
    for (const Pass& pass : passes)
      if (pass.type == royalUserType) pass.storeEnd(validTime);
    PlanPass(royalUserType, validTime);
    co_await NextFrame();
  } else {
    // One stored end in the past is enough to ask the server, and its answer then renews every
    // pass that it calls active. While all stored ends lie ahead, no request is made.
    if (std::ranges::any_of(passes, HasEnded))
      TakeOverActive(*co_await ShopApi::GetRoyalUserService(Model::Shop::RoyalCheckType::none, {}, onError));
    for (const Pass& pass : passes) {
      // While the gold pass is held, the first pass gets no reminder of its own: a player with
      // both is reminded of the gold one only.
      const bool isPartOfGold = pass.type == RoyalUserType::First && NotificationHelper::IsGoldRoyalUser;
      if (*pass.isHeld && !isPartOfGold) PlanPass(pass.type, pass.storedEnd());
    }
  }
}

// Plans from a setting that the caller holds and doesn't write it back. Its end must still be in
// Japan's time, as PlanPass converts it.
void LocalPushManager::AddRoyalNorigication(RoyalUserType royalUserType, const ConfigValueBase& configValue) {
  PlanPass(royalUserType, configValue.validTime);
}

// Expects an end that has not been converted yet, or it would be shifted twice: 21:00 in Japan is
// 12:00 on a device set to UTC. Types without a row, such as None, are passed over.
void LocalPushManager::PlanPass(RoyalUserType royalUserType, DateTime validTime) {
  const auto* pass = std::ranges::find(passes, royalUserType, &Pass::type);
  if (pass == std::end(passes)) return;
  const DateTime end = ServerTime::GetConvertTimeFromJst(validTime);
  Log::Debug("RoyalUserServiceFinishNotificationTime{}", end.ToString());
  AddLocalNotification(pass->id, end);
}

}  // namespace Varek::Manager::LocalPush
