/*
 * Plans the local notifications for the guild's tournament battle, from a schedule or from the
 * home screen's view parameters. Both ways meet in RemindOf, and
 * NotificationHelper::GvgTournamentTimeTable is the shared memory of what is planned: the second
 * way compares against it, so that an unchanged battle isn't planned again.
 */
#include "game/controller/my_page/GvgTournamentReminder.h"

#include "common/util/DateUtil.h"
#include "game/config/LoadedConfig.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/gvg_out_battle/GetGvgViewParamsRes.h"
#include "game/util/notification/NotificationHelper.h"

namespace Varek::Controller::MyPage {

namespace {

void RemindOf(const GvgTournamentTimeTable& battle) {
  // The calls take no battle, so the table is changed between them: the old reminders go first,
  // and the new ones are added once it is set.
  LocalPushManager::Instance().RemoveGvgBattleStartTimeLocalNotifications();
  NotificationHelper::GvgTournamentTimeTable = battle;
  LocalPushManager::Instance().AddGvgBattleStartTimeLocalNotifications();
}

bool IsLaterToday(const GvgTournamentTimeTable& battle) {
  // The start is given in Japanese time and is converted before it is held against today and now.
  const DateTime start = ServerTime::GetConvertTimeFromJst(battle.battleStartTime);
  return DateUtil::IsToday(start) && !DateUtil::IsPastDate(start);
}

}  // namespace

void GvgTournamentReminder::RegisterGvgTournamentLocalPush(
    const Model::GvgOutBattle::CurrentGvgScheduleModel& schedule) {
  if (schedule.Type() != Model::GvgOutBattle::gvgType::TournamentGvg)
    return NotificationHelper::GvgTournamentTimeTable.reset();
  RemindOf({schedule.classNo, schedule.startTime, schedule.endTime});
}

bool GvgTournamentReminder::RegisterGvgTournamentLocalPush(const ViewParams& params) {
  auto& planned = NotificationHelper::GvgTournamentTimeTable;
  const TimeTable* next = GetGvgTournamentNextBattleTime(params);
  if (!next || !IsLaterToday(*next)) {
    planned.reset();
    return false;
  }
  if (planned && planned->classNo == next->classNo && planned->battleStartTime == next->battleStartTime) return false;
  RemindOf(*next);
  return true;
}

const GvgTournamentTimeTable* GvgTournamentReminder::GetGvgTournamentNextBattleTime(const ViewParams& params) {
  const int eventId = LoadedConfig::Get<TournamentConfig>().tournamentEventId;
  if (eventId < 1 || !params.gvgTournament) return nullptr;
  const int guildDataId = GuildModelRepository::GetOwn()->GuildDataModel().GuildDataId();
  const auto* entry = params.gvgTournament->GetTournamentGuildData(eventId, guildDataId);
  // The entry's class is one behind the battle to come: classNo 2 asks for the times of class 3. A
  // guild that has lost gets none.
  return entry && !entry->isLose ? LoadedConfig::GetGvgTournamentTime(eventId, entry->classNo + 1) : nullptr;
}

}  // namespace Varek::Controller::MyPage
