/*
 * Ends the opening of a tournament stage by breaking the glass, with the music faded out around
 * it. PlayOpening replaces the opening's callback by one from SelectionAction, which starts
 * PlaySelectionAction once the floor is open; that calls the original callback after the break and
 * then stores the count. EndOpening cuts this short and jumps to the broken look, while a stage
 * whose count has reached its limit shows the broken glass without the action. The music volume is
 * shared with other screens, so each way out puts it back.
 */
#include "game/view/background/BackgroundSelection.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Time.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data/option_setting/SoundConfigValues.h"

namespace Varek::View::Background {

PREFAB("Prefab/Varek/Background/BackgroundSelectionFirst", BackgroundSelectionFirst);
PREFAB("Prefab/Varek/Background/BackgroundSelectionSecond", BackgroundSelectionSecond);

using Config::Common::ICharacterSoundConfig;
using Counts = Data::GvgBattle::GvgOpeningActionCountValue;

namespace {

constexpr float BGM_FADE_OUT_TIME = 1, BGM_FADE_IN_TIME = 2, BREAK_IMAGE_FADE_IN_TIME = 0.2f, quietTime = 0.1f;

float OwnVolume() { return Data::OptionSetting::VolumeConfigValue::GetVolumeConfigValue().bgmVolume; }

void RestoreVolume() {
  if (const auto sound = SoundManager::Instance()) sound->SetVolume(SoundType::Bgm, OwnVolume());
}

}  // namespace

// --- What all three have in common

void BackgroundSelection::OnDestroy() {
  FoldingBackground::OnDestroy();
  // StopSelectionSE reads soundConfig, which may not be there yet if the scenery goes early.
  if (soundConfig) StopSelectionSE();
  RestoreVolume();
}

bool BackgroundSelection::MayBreak(Count count, int limit) const {
  // The count holds the actions already played: a limit of 3 lets 0, 1 and 2 pass and refuses at
  // 3.
  return StoredValueBase::GetValue<Counts>().*count < limit;
}

Callback<> BackgroundSelection::SelectionAction(Count count, const char* name, const BackgroundOpening& opening) {
  // The copy of opening keeps the original callback, which the caller overwrites with this very
  // result.
  return [=, this] {
    afterSelectionAction = opening.callback;
    selectionAction = StartTask(PlaySelectionAction(count, name, opening));
  };
}

// The glass is broken then, as for whoever comes later.
void BackgroundSelection::EndOpening() {
  FoldingBackground::EndOpening();
  if (!selectionAction.IsRunning()) return;
  // Stopped first, or the routine could go on to change the volume again. While it still waits it
  // has not reached its count, so an action cut short may play again.
  selectionAction.Stop();
  StopSelectionSE();
  RestoreVolume();
  if (ClockGoesOn()) SetClock(true);
  DisableOpening(true, true);
  if (afterSelectionAction) afterSelectionAction();
}

Routine BackgroundSelection::PlaySelectionAction(Count count, const char* name, BackgroundOpening opening) {
  Log::Debug("淘汰編演出開始！{}", name);
  co_await FadeBGM(true, BGM_FADE_OUT_TIME);
  SetClock(false);
  co_await Seconds(quietTime);
  // Shared, because done may still be called after EndOpening has stopped the routine.
  const auto isDone = std::make_shared<bool>();
  Break(opening, [isDone] { *isDone = true; });
  while (!*isDone) co_await NextFrame();
  co_await Seconds(WaitAfterBreak());

  // Not awaited: the music returns over 2 seconds while the original callback already runs.
  StartTask(FadeBGM(false, BGM_FADE_IN_TIME));
  if (afterSelectionAction) afterSelectionAction();
  Counts counts;  // those of the other stages begin anew
  counts.*count = StoredValueBase::GetValue<Counts>().*count + 1;
  StoredValueBase::SetValue(counts);
}

Routine BackgroundSelection::FadeBGM(bool isFadeOut, float time) {
  const float volume = OwnVolume();
  const auto set = [](float value) { SoundManager::Instance()->SetVolume(SoundType::Bgm, value); };
  for (float passed = 0; passed < time && volume > 0;) {
    co_await NextFrame();
    passed += static_cast<float>(Time::Delta());
    // The cap keeps a long last frame from overshooting the player's volume or falling below 0. At
    // volume 0 the loop is skipped, and with it the waiting.
    const float share = std::min(passed / time, 1.0f);
    set(volume * (isFadeOut ? 1 - share : share));
  }
  set(isFadeOut ? 0 : volume);
  if (!isFadeOut && ClockGoesOn()) SetClock(true);
}

void BackgroundSelection::SetClock(bool isRunning) {
  for (const auto& hand : BackgroundBattleWall->Circle) hand->SetEnabled(isRunning);
}

// --- The first two

void BackgroundSelectionOfGlass::DisableOpening(bool disable, bool isCompleteAction) {
  BackgroundSelection::DisableOpening(disable, isCompleteAction);
  if (disable && isCompleteAction) Production().SetComplete(0, false);
}

void BackgroundSelectionOfGlass::PlayOpening(BackgroundOpening opening) {
  const Stage& stage = Traits();
  if (MayBreak(stage.count, stage.limit)) {
    opening.callback = SelectionAction(stage.count, stage.name, opening);
  } else {
    // The earlier preAction is kept and still runs first.
    opening.preAction = [this, before = std::move(opening.preAction)] {
      if (before) before();
      Production().SetComplete(BREAK_IMAGE_FADE_IN_TIME, false);
    };
  }
  OpenFloor(std::move(opening));
}

void BackgroundSelectionOfGlass::Break(const BackgroundOpening& opening, Callback<> done) {
  const auto playSound = [this] { SoundManager::Instance()->Play((*soundConfig.*Traits().sound)()); };
  Production().Play(opening.blockNoise, opening.radialBlur, playSound, std::move(done));
}

void BackgroundSelectionOfGlass::StopSelectionSE() const {
  if (const auto sound = SoundManager::Instance()) sound->Stop((*soundConfig.*Traits().sound)());
}

const BackgroundSelectionOfGlass::Stage& BackgroundSelectionFirst::Traits() const {
  static constexpr Stage stage{&Counts::gvgOpeningSelectionFirstActionCount, 3, "",
                               &ICharacterSoundConfig::SeGvgSelectionActionFirst};
  return stage;
}

const BackgroundSelectionOfGlass::Stage& BackgroundSelectionSecond::Traits() const {
  static constexpr Stage stage{&Counts::gvgOpeningSelectionSecondActionCount, 2, " -2-",
                               &ICharacterSoundConfig::SeGvgSelectionActionSecond};
  return stage;
}

}  // namespace Varek::View::Background
