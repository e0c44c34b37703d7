/*
 * Chooses the battle's music by mode and by the time left, and changes it as the clock runs down.
 * PlayBgmOf picks the piece for the moment and leaves a routine in bgmSchedule that compares the
 * time left from frame to frame and acts when a boundary is crossed. In the field it follows the
 * sections; in a siege or recovery it watches for the final piece only. Pieces bound to the clock
 * start at the position that matches it, so joining late lands in the right place. Each new choice
 * stops the former routine first, or both would change the music.
 */
#include "game/controller/gvg_battle/GvgBattleMusic.h"

#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/LoadedConfig.h"
#include "game/config/common/ICommonBgmConfig.h"
#include "game/controller/gvg_battle/GvgBattleFsmBase.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/net/config/FeatureSections.h"

// All seconds count down.
namespace Varek::Controller::GvgBattle {

using Model::GvgBattle::GvgBgmModel;

namespace {

constexpr double eveLength = 180;  // of the piece before the battle, which ends with its start

double SecondsLeft(DateTime clock) { return (CurrentBattle().TimeLimit() - clock).TotalSeconds(); }
double SecondsToStart(DateTime clock) { return (CurrentBattle().StartTime() - clock).TotalSeconds(); }
double SecondsLeft() { return SecondsLeft(CurrentBattle().Time()); }

// Turns seconds into whole milliseconds: 1.5 becomes 1500, and zero or less becomes 0, the
// beginning.
int ToPosition(double seconds) { return seconds > 0 ? static_cast<int>(seconds * 1000) : 0; }
// How far the final piece should have got. With a section of 60 seconds and 45 left it starts at
// 15000; with more than 60 left it starts at 0.
int PositionOf(const GvgBgmModel::CueSectionPair& finalBgm, double left) {
  return ToPosition(finalBgm.sectionSecond - left);
}

void Play(const std::string& sheet, const std::string& cue, bool continuous, int startTime) {
  // A cue without a name is skipped, so a model may leave a piece out.
  if (!cue.empty()) SoundManager::Instance()->Play(sheet, cue, continuous, startTime);
}

bool IsUltimateArtPlaying() {
  return SoundManager::Instance()->IsPlaying(
      DefaultContainer::Resolve<Config::ICommonBgmConfig>()->BgmGvgUltimateArt());
}

}  // namespace

// Who watches live is behind.
DateTime GvgBattleMusic::LiveClock() const {
  const int delay = Controller()->IsRealTimeSpectator() ? LoadedConfig::Get<VOZQualifierConfig>().battleDelayTime : 0;
  return ServerTime::Now().AddSeconds(-delay);
}

void GvgBattleMusic::PlayBgmOf(GvgBattleSiegeMode mode) {
  if (mode == GvgBattleSiegeMode::Siege) return PlaySiegeBgm();
  // Modes other than Siege and Recovery, Transition among them, get the field's music.
  if (mode == GvgBattleSiegeMode::Recovery)
    PlayRecoveryBgm();
  else
    PlayFieldBgm(true);
}

// --- In the field, and before the battle

void GvgBattleMusic::PlayFieldBgm(bool continuous) {
  bgmSchedule.Stop();
  const auto screen = Controller();
  const bool isLive = screen->IsRealTimeSpectator() || screen->IsRealTimeParticipant();
  // Live viewers and participants go by the server's clock; otherwise the battle's own time
  // counts.
  const DateTime clock = isLive ? LiveClock() : CurrentBattle().Time();
  // With 200 seconds to the start the piece before the battle isn't due yet, so the routine waits
  // 20 seconds first. At exactly 180 it is due at once.
  if (isLive && SecondsToStart(clock) > eveLength) {
    bgmSchedule = StartTask(PlayFieldBgmAfterSubTime(continuous));
    return;
  }
  PlayFieldBgm(SecondsLeft(clock), SecondsToStart(clock), continuous);
}

// The first argument counts to the end of the battle, the second to its start. With 50 seconds to
// the start, the piece before the battle begins at 130000, so that it ends as the battle starts.
// The final piece goes before a normal section, and if nothing fits, only the schedule starts.
void GvgBattleMusic::PlayFieldBgm(double seconds, double eveSeconds, bool continuous) {
  const auto& music = *gvgBgmModel;
  if (music.IsPlayEveBgm(seconds))
    Play(music.eveQueueSheetName, music.eveQueueName, false, ToPosition(eveLength - eveSeconds));
  else if (music.IsPlayFinalBgm(seconds))
    Play(music.finalBgm.queueSheetName, music.finalBgm.queueName, false, PositionOf(music.finalBgm, seconds));
  else if (const auto now = music.GetNowBgm(seconds))
    Play(now->queueSheetName, now->queueName, continuous, 0);
  bgmSchedule = StartTask(FieldBgmSchedule(continuous));
}

// Long before a battle that is watched.
Routine GvgBattleMusic::PlayFieldBgmAfterSubTime(bool continuous) {
  BgmManager::LoadBgmVozQualifier();
  BgmManager::PlayBgmVozQualifier();
  co_await Until([this] { return SecondsToStart(LiveClock()) <= eveLength; });
  // Has to be the last step: the call puts a new routine into bgmSchedule, which held this one
  // until now.
  PlayFieldBgm(SecondsLeft(LiveClock()), SecondsToStart(LiveClock()), continuous);
}

// A section goes on where the one before it stands, unless something else was playing.
Routine GvgBattleMusic::FieldBgmSchedule(bool continuous) {
  // This reference is held across frames, so the model must stay in place as long as the routine
  // runs.
  const auto& music = *gvgBgmModel;
  const auto sound = SoundManager::Instance();
  for (double before = SecondsLeft();; co_await NextFrame()) {
    if (IsUltimateArtPlaying()) co_await NextFrame();
    const double now = SecondsLeft();
    // Compares the last frame's time with this one's and stores the new time in the same step, so
    // a boundary is found even if no frame falls exactly on it.
    const bool hasChanged = music.ChangeCheck(std::exchange(before, now), now);
    if (!hasChanged) continue;
    if (music.IsPlayFinalBgm(now)) {
      CheckAndPlayBgm(music.finalBgm.queueSheetName, music.finalBgm.queueName, false, PositionOf(music.finalBgm, now));
    } else if (const auto section = music.GetNowBgm(now)) {
      // If an earlier section is playing at position 42000, the new one starts at 42000 and
      // without the continuous flag. If none is, it starts at 0 and keeps the caller's flag.
      const bool goesOn = std::ranges::any_of(music.BeforeNormaList(now), [&](const auto& earlier) {
        return sound->IsPlaying(earlier.queueSheetName, earlier.queueName);
      });
      CheckAndPlayBgm(section->queueSheetName, section->queueName, continuous && !goesOn,
                      goesOn ? sound->PlayingBgmTime() : 0);
    }
  }
}

void GvgBattleMusic::CheckAndPlayBgm(const std::string& cueSheetName, const std::string& cueName, bool continuous,
                                     int startTime) {
  // Stores the new name and compares the old one with it, so asking again for the same cue doesn't
  // restart it. Only the cue counts, not the sheet.
  if (std::exchange(currentBgmName, cueName) != cueName) Play(cueSheetName, cueName, continuous, startTime);
}

// --- In a siege, and while the guild recovers: only the last piece of the battle replaces that music

void GvgBattleMusic::PlaySiegeBgm() { PlayModeBgm(gvgBgmModel->siegeQueueSheetName, gvgBgmModel->siegeQueueName); }
void GvgBattleMusic::PlayRecoveryBgm() {
  PlayModeBgm(gvgBgmModel->recoveryQueueSheetName, gvgBgmModel->recoveryQueueName);
}

// Stopping the field's schedule keeps its sections from replacing this music. With a final section
// of 60 seconds, 61 left plays the mode's piece from the beginning, and 60 left plays the final
// piece instead.
void GvgBattleMusic::PlayModeBgm(const std::string& cueSheetName, const std::string& cueName) {
  bgmSchedule.Stop();
  bgmSchedule = StartTask(FinalBgmSchedule());
  const auto& last = gvgBgmModel->finalBgm;
  const double left = SecondsLeft();
  if (left > last.sectionSecond)
    Play(cueSheetName, cueName, false, 0);
  else
    Play(last.queueSheetName, last.queueName, false, PositionOf(last, left));
}

// Has no end of its own; it runs until bgmSchedule is stopped by the next choice of music.
Routine GvgBattleMusic::FinalBgmSchedule() {
  const auto& last = gvgBgmModel->finalBgm;
  for (double before = SecondsLeft();; co_await NextFrame()) {
    if (IsUltimateArtPlaying()) co_await NextFrame();
    const double now = SecondsLeft();
    if (gvgBgmModel->ChangeFinalCheck(std::exchange(before, now), now))
      CheckAndPlayBgm(last.queueSheetName, last.queueName, false, PositionOf(last, now));
  }
}

}  // namespace Varek::Controller::GvgBattle
