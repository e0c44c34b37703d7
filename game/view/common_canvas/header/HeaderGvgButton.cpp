/*
 * Shows on the header's button how the next or present guild battle stands and how long it takes.
 * Refresh is where all changes meet: it stops the running routine, then shows a fixed look for a
 * player without access or a blocked battle, or starts a routine. FollowSchedule works from the
 * schedule alone, while CountDown takes its status from the server's answer and its seconds from a
 * GvgDay that Today builds. Both end in Show.
 */
#include "game/view/common_canvas/header/HeaderGvgButton.h"

#include <algorithm>

#include "common/data/Rdb.h"
#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/guild/GuildRankingModels.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/util/CountdownTimer.h"

namespace Varek::View::CommonCanvas {

namespace {

using Status = CurrentGvgButtonStatus;

constexpr const char* undecidedText = "--:--:--";
constexpr double interval = 0.2;  // so that no second is left out
constexpr Color inBattleColor = Color::FromBytes(255, 72, 0);

struct Face {
  const char* sprite;
  Color timeColor = Color::White();
};
// Indexed by the numeric value of the status, so entries must stay in the order of
// CurrentGvgButtonStatus.
constexpr Face faces[] = {{"gvg-closed"}, {"gvg-closed"}, {"gvg-open"}, {"gvg-soon", inBattleColor}, {"gvg-battle"}};

std::string HoursUntil(int seconds) { return DateUtil::ReturnRemainTimeString(seconds, true, true); }
// Passes on only what is left beyond full hours: 3700 seconds become 100, with an hour of 3600.
std::string MinutesUntil(int seconds) {
  return DateUtil::ReturnRemainTimeString(seconds % DateUtil::OneHour, false, true);
}

std::optional<GvgDay::Span> UltimateBattleOfOwnGuild() {
  const auto entries = Rdb::Instance().GetDataSync<GvgEventRankingDataRecord>();
  const auto ultimate = Kvs::Instance().GetDataSync<Data::Gvg::GvgUltimateConfig>();
  // The list must be known to hold an entry before its first one is read.
  if (!ultimate || entries.empty() || !GvgEventRankingDataModel{entries[0]}.IsEntryUltimateBattle())
    return std::nullopt;
  return GvgDay::Span{ultimate->ultimateBattleStartTime, ultimate->ultimateBattleEndTime};
}

// Empty when there is no event, no answer about it, no entry of this guild or no time for its
// round. GvgDay then goes on to the ultimate battle and the daily slots.
std::optional<GvgDay::Tournament> TournamentOf(int guildDataId, const HeaderGvgButton::GetGvgViewParamsRes& params) {
  const int eventId = LoadedConfig::Get<TournamentConfig>().tournamentEventId;
  if (eventId < 1 || !params.gvgTournament) return std::nullopt;
  const auto* entry = params.gvgTournament->GetTournamentGuildData(eventId, guildDataId);
  // The round to play is one above the entry's classNo, and the next one two above: a classNo of 2
  // gives rounds 3 and 4.
  const auto* round = entry ? LoadedConfig::GetGvgTournamentTime(eventId, entry->classNo + 1) : nullptr;
  if (!round) return std::nullopt;
  GvgDay::Tournament tournament{entry->isLose, {round->battleStartTime, round->battleEndTime}};
  if (const auto* next = LoadedConfig::GetGvgTournamentTime(eventId, entry->classNo + 2))
    tournament.nextRound = GvgDay::Span{next->battleStartTime, next->battleEndTime};
  return tournament;
}

GvgDay Today(const HeaderGvgButton::GetGvgViewParamsRes& params) {
  const auto guild = GuildModelRepository::GetOwn();
  // GvgDay compares days and times of day on Japan's clock, so now has to be read from that clock
  // too.
  GvgDay day{.now = ServerTime::JstNow(), .isInGuild = guild->IsAffiliation()};
  const auto slots = day.isInGuild ? std::vector{guild->GetGvgFirstTimetable(), guild->GetGvgSecondTimetable()}
                                   : ConfigRepository::Get<Config::GvgConfigModel>().timetable;
  for (const auto& slot : slots) day.slots.push_back({{slot.battleStartTime, slot.battleEndTime}, slot.battleTerm});
  if (!day.isInGuild) return day;
  // GvgDay takes slots[0] as the day's first battle and returns the first start that is still
  // ahead. With 21:00 before 12:00, it would name 21:00 at ten in the morning.
  std::ranges::sort(day.slots, {}, &GvgDay::Slot::battleTerm);  // the one that the leader has chosen may be the later
  day.ultimate = UltimateBattleOfOwnGuild();
  day.tournament = TournamentOf(guild->GuildDataModel().GuildDataId(), params);
  return day;
}

bool UsesSchedule() { return ConfigRepository::Get<Config::GvgConfigModel>().useCurrentSchedule; }

}  // namespace

void HeaderGvgButton::OnCreate() { Show({Status::none, ""}); }

// The countdown ended with the object's tasks, and the sparks would burst again.
void HeaderGvgButton::OnEnable() {
  gvgUnblockAnimeObj->SetActive(false);
  ClickButton::OnEnable();
  Refresh();
}

void HeaderGvgButton::SetData(const GetGvgViewParamsRes& answer) {
  params = answer;
  Refresh();
}

void HeaderGvgButton::SetCurrentGvgSchedule(CurrentGvgScheduleModel model) {
  schedule = std::move(model);
  Refresh();
}

Routine HeaderGvgButton::ExecuteGvgUnblockAnime() {
  co_await Seconds(0.5);
  gvgUnblockAnimeObj->SetActive(true);
  // Reads the player's progress anew, so a button that was closed until now can open along with
  // the sparks.
  Refresh();
}

bool HeaderGvgButton::IsBlocked() const {
  return params.isGvgBlock == 1 ||
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAddEnding);
}

void HeaderGvgButton::Refresh() {
  // Has to precede every return below, or the old routine would overwrite the fixed look at its
  // next step.
  display.Stop();
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  if (!progress.HasGuildReleased() || !progress.isMypageMiniTutorialFinished())
    return Show({Status::guildNotAvailable, ""});
  if (IsBlocked()) return Show({Status::normal, undecidedText});
  display = StartTask(UsesSchedule() ? FollowSchedule() : CountDown());
}

Status HeaderGvgButton::StatusByTimes() const {
  const Status beforeBattle = params.isBattleWaitTime ? Status::waitTime : Status::normal;
  switch (GetGvgBattleStatus()) {
    case GvgBattleStatus::matching: return beforeBattle;
    case GvgBattleStatus::open: return Status::inBattle;
    case GvgBattleStatus::openButNotMatching: return params.isBattleWaitTime ? Status::waitTime : Status::inBattle;
    case GvgBattleStatus::notOpen:
    case GvgBattleStatus::userNoMatching: return Status::normal;
  }
  // Reached for any status that the switch doesn't name.
  return GuildModel::isInBattleForIsNotAffiliation() ? Status::inBattle : Status::normal;
}

// Ends at 0 with that on show: what comes next is told with the next answer of the server.
Routine HeaderGvgButton::CountDown() {
  const Status status = StatusByTimes();
  const bool isInBattle = status == Status::inBattle;
  // The end is fixed once and the rest is measured against it, so late wake-ups don't add up. With
  // 90 seconds to go at 1000, the end is 1090, and at 1030 there are 60 left.
  const double end = Time::RealNow() + (isInBattle ? Today(params).SecondsToEnd() : Today(params).SecondsToBattle());
  // The 1 only lets the loop begin. Even when the end has already come, the look is shown once.
  for (int left = 1; left > 0;) {
    left = Util::SecondsUntil(end);
    Show({status, isInBattle ? MinutesUntil(left) : HoursUntil(left)});
    co_await UnscaledSeconds(interval);
  }
}

Routine HeaderGvgButton::FollowSchedule() {
  for (;;) {
    Show(LookAt(ServerTime::Now(), schedule));
    co_await UnscaledSeconds(interval);
  }
}

HeaderGvgButton::Look HeaderGvgButton::LookAt(DateTime now, const std::optional<CurrentGvgScheduleModel>& schedule) {
  using Model::GvgOutBattle::gvgType;
  const gvgType type = schedule ? schedule->Type() : gvgType::None;
  // A battle still counts at the very moment of its end; only after that does the clock become
  // undecided.
  if (type == gvgType::None || schedule->EndTime() < now) return {Status::normal, undecidedText};
  const auto until = [now](DateTime time) { return static_cast<int>((time - now).TotalSeconds()); };
  const bool hasBegun = schedule->StartTime() <= now;
  const std::string time =
      hasBegun ? MinutesUntil(until(schedule->EndTime())) : HoursUntil(until(schedule->StartTime()));
  // Take a battle from 21:00 to 21:30 with its eve at 12:00. At 11:00 the look is normal with ten
  // hours left, at 20:00 waitTime with one hour, at 21:10 inBattle with 20 minutes. Prohibit keeps
  // the times but stays normal.
  if (type == gvgType::Prohibit || schedule->EveTime() > now) return {Status::normal, time};
  return {hasBegun ? Status::inBattle : Status::waitTime, time};
}

void HeaderGvgButton::Show(const Look& look) {
  const bool isInBattle = look.status == Status::inBattle;
  // The routines come here every 0.2 seconds, mostly with the same status. The test for a missing
  // sprite makes sure that the first look gets its face even if the status is the one the button
  // starts with.
  if (look.status != currentGvgButtonStatus || !buttonImage->Sprite()) {
    const Face& face = faces[static_cast<size_t>(look.status)];
    buttonImage->SetSprite(SpriteSource::Find(face.sprite));
    timeTextObj->SetColor(face.timeColor);
  }
  currentGvgButtonStatus = look.status;
  // An empty time means that there is nothing to count, and the closed parts take the clock's
  // place.
  const bool isCounting = !isInBattle && !look.time.empty();
  buttonText->GetObject().SetActive(isCounting);
  timeTextObj->GetObject().SetActive(isCounting);
  closedParts->SetActive(!isInBattle && !isCounting);
  inBattleParts->SetActive(isInBattle);
  timeTextObjForInBattle->GetObject().SetActive(isInBattle);
  (isInBattle ? timeTextObjForInBattle : timeTextObj)->SetText(look.time);
}

}  // namespace Varek::View::CommonCanvas
