/*
 * Turns what the server tells about guild battles into a look of the header's button: a status and
 * the text of its clock. New data and each enabling lead to Refresh, which stops the running
 * routine and then shows a fixed look or starts FollowSchedule or CountDown, as the configuration
 * says. Both routines pass their looks to Show, the one place that changes the sprite and the
 * clock texts.
 */
#include "game/view/common_canvas/HeaderGvgButton.h"

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/ui/SpriteSource.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::View::CommonCanvas {

namespace {

using Status = CurrentGvgButtonStatus;

constexpr const char* undecidedText = "--:--:--";
constexpr Color inBattleColor = Color::FromBytes(255, 72, 0);

struct Face {
  const char* sprite;
  Color timeColor = Color::White();
};
// Show takes the numeric value of the status as the index, so the order must follow
// CurrentGvgButtonStatus and a new status needs an entry here.
constexpr Face faces[] = {{"gvg-closed"}, {"gvg-closed"}, {"gvg-open"}, {"gvg-soon", inBattleColor}, {"gvg-battle"}};

std::string HoursUntil(int seconds) { return DateUtil::ReturnRemainTimeString(seconds, true, true); }
// Whole hours are dropped before the text is made: with an hour of 3600 seconds, 4500 seconds left
// count as 900.
std::string MinutesUntil(int seconds) {
  return DateUtil::ReturnRemainTimeString(seconds % DateUtil::OneHour, false, true);
}

// How far the player has come with guilds.
struct GuildProgress {
  bool isReleased = false, isHomeTutorialFinished = false;
};
GuildProgress Progress() {
  PENDING("opens guild battles to players who have come so far");
  return {};
}

GvgDay Today() {
  GvgDay day{.now = ServerTime::Now()};
  for (const auto& slot : ConfigRepository::Get<Config::GvgConfigModel>().timetable) {
    const auto local = [](DateTime time) { return ServerTime::GetConvertTimeFromJst(time); };
    day.slots.push_back({{local(slot.battleStartTime), local(slot.battleEndTime)}, slot.battleTerm});
  }
  PENDING("knows the battle times of the player's guild, and what events it has entered");
  return day;
}

bool UsesSchedule() { return ConfigRepository::Get<Config::GvgConfigModel>().useCurrentSchedule; }

}  // namespace

void HeaderGvgButton::OnCreate() {
  gvgUnblockAnimeObj->SetActive(false);
  Show({Status::none, ""});
}

// The countdown ended with the object's tasks.
void HeaderGvgButton::OnEnable() {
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
  Refresh();
}

bool HeaderGvgButton::IsBlocked() const {
  return params.isGvgBlock == 1 ||
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAddEnding);
}

void HeaderGvgButton::Refresh() {
  // Comes before the early returns: a routine left running would write its own time over the fixed
  // look within a second.
  display.Stop();
  const auto [isReleased, isHomeTutorialFinished] = Progress();
  if (!isReleased || !isHomeTutorialFinished) return Show({Status::guildNotAvailable, ""});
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
  return Today().IsInSlot() ? Status::inBattle : Status::normal;
}

// Ends at 0 with that on show: what comes next is told with the next answer of the server.
Routine HeaderGvgButton::CountDown() {
  // Read once, so the status stays the same for the whole countdown and only the seconds change.
  const Status status = StatusByTimes();
  const bool isInBattle = status == Status::inBattle;
  // From 2 it shows 2, 1 and 0, a second apart. A negative start shows nothing and leaves the last
  // look.
  for (int left = isInBattle ? Today().SecondsToEnd() : Today().SecondsToBattle(); left >= 0; left--) {
    Show({status, isInBattle ? MinutesUntil(left) : HoursUntil(left)});
    co_await UnscaledSeconds(1);
  }
}

Routine HeaderGvgButton::FollowSchedule() {
  constexpr double interval = 0.2;  // so that no second is left out
  // Has no end of its own; Refresh stops it through display, or it goes with the object's tasks.
  for (;;) {
    Show(LookAt(ServerTime::Now(), schedule));
    co_await UnscaledSeconds(interval);
  }
}

HeaderGvgButton::Look HeaderGvgButton::LookAt(DateTime now, const std::optional<CurrentGvgScheduleModel>& schedule) {
  using Model::GvgOutBattle::gvgType;
  const gvgType type = schedule ? schedule->Type() : gvgType::None;
  // Without a schedule the type is None, so the second test, which reads the schedule, isn't
  // reached.
  if (type == gvgType::None || schedule->EndTime() < now) return {Status::normal, undecidedText};
  const auto until = [now](DateTime time) { return static_cast<int>((time - now).TotalSeconds()); };
  const bool hasBegun = schedule->StartTime() <= now;
  const std::string time =
      hasBegun ? MinutesUntil(until(schedule->EndTime())) : HoursUntil(until(schedule->StartTime()));
  // A prohibited battle keeps its time but never gets the look of a battle. The same goes for any
  // battle before its eve.
  if (type == gvgType::Prohibit || schedule->EveTime() > now) return {Status::normal, time};
  return {hasBegun ? Status::inBattle : Status::waitTime, time};
}

void HeaderGvgButton::Show(const Look& look) {
  const bool isInBattle = look.status == Status::inBattle;
  // FollowSchedule calls this five times a second, so the sprite is looked up only when the status
  // changes or no sprite is set yet.
  if (look.status != currentGvgButtonStatus || !buttonImage->Sprite()) {
    const Face& face = faces[static_cast<size_t>(look.status)];
    buttonImage->SetSprite(SpriteSource::Find(face.sprite));
    timeTextObj->SetColor(face.timeColor);
  }
  currentGvgButtonStatus = look.status;
  const bool isCounting = !isInBattle && !look.time.empty();
  buttonText->GetObject().SetActive(isCounting);
  timeTextObj->GetObject().SetActive(isCounting);
  // Just one of three groups is on: the battle parts, the clock with its caption, or, when there
  // is no time to show, the closed parts.
  closedParts->SetActive(!isInBattle && !isCounting);
  inBattleParts->SetActive(isInBattle);
  timeTextObjForInBattle->GetObject().SetActive(isInBattle);
  (isInBattle ? timeTextObjForInBattle : timeTextObj)->SetText(look.time);
}

}  // namespace Varek::View::CommonCanvas
