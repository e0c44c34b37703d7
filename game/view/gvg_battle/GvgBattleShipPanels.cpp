/*
 * Keeps the two siege panels up to date: the time left and the ship's hit points. Each panel runs
 * one task that reads the guild from the model again and again, and passes the end time to
 * ReadClock and the hit points to ShowHp. Between these readings the base class counts on by
 * itself: OnUpdate writes the time left, OnLateUpdate moves the clock. Pause stops the task and
 * hides the panel, and a new Activate or Active brings it back.
 */
#include "game/view/gvg_battle/GvgBattleShipPanels.h"

#include "engine/core/Time.h"
#include "engine/motion/Tween.h"
#include "framework/http/util/ServerTime.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/view/gvg_battle/GvgBattleHeaderView.h"

namespace Varek::View::GvgBattle {

using Guilds = Model::GvgBattle::GvgBattleGuildModelRepository;

namespace {
constexpr float updateSiegeDataDoFillAmountDuration = 0.95f;
constexpr float showDamageDuration = 0.5f, showDamageDelay = 0.5f, showDamageDomoveYposition = 60;
constexpr float doPunchScaleDuration = 0.2f, doPunchScaleElasticy = 1;
constexpr int doPunchScaleVibrate = 3;

Tween MoveGauge(const Ref<Image>& gauge, float share) {
  return Tween::Property(gauge, &Image::FillAmount, &Image::SetFillAmount, share, updateSiegeDataDoFillAmountDuration)
      .SetEase(Ease::InOutCubic);
}
}  // namespace

// --- What they have in common

void GvgBattleShipPanel::OnCreate() {
  const bool isRecorded = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord);
  // ReadClock keeps the later of two times. A recorded battle lies in the past and would lose
  // against the server's present time, so here the clock starts low enough for the battle's time
  // to win.
  nowtime = isRecorded ? DateTime(1970, 1, 1) : ServerTime::Now();
  Pause();
}

void GvgBattleShipPanel::Start(Routine task) {
  // Two loops at once would both drive the same gauge. The new one runs on the screen, because it
  // may have to wait while this panel is still inactive.
  updateCoroutine.Stop();
  updateCoroutine = CurrentScreen::Run(std::move(task));
}

void GvgBattleShipPanel::Pause() {
  updateCoroutine.Stop();
  timeView->SetEnabled(false);
  hpGaugeGroup->GetObject().SetActive(false);
  GetObject().SetActive(false);
}

void GvgBattleShipPanel::ReadClock(DateTime siegeEndTime) {
  endtime = siegeEndTime;
  // The model's time can lag behind the clock that OnLateUpdate moves. With the clock at 12:00:05
  // and the model at 12:00:03, 12:00:05 stays, so the countdown doesn't jump up.
  nowtime = std::max(nowtime, Model::GvgBattle::GvgBattleModelRepository::FindCurrent().Time());
  timeView->SetEnabled(true);
}

void GvgBattleShipPanel::OnUpdate() { timeView->SetText(MinutesAndSeconds(endtime - nowtime)); }

void GvgBattleShipPanel::OnLateUpdate() { nowtime += TimeSpan::FromSeconds(Time::Delta()); }

void GvgBattleShipPanel::ShowHp(int hp, int maxHp) {
  hpGaugeGroup->GetObject().SetActive(true);
  hpGaugeGroup->hpView->SetText(fmt::format("{}/{}", hp, maxHp));
  // The text changes at once, the gauge glides there: 750 of 1000 moves it to 0.75. A maximum
  // below 1 gives an empty gauge instead of a division by zero.
  MoveGauge(hpGaugeGroup->siegeModeHpGaugeImage, maxHp < 1 ? 0 : static_cast<float>(hp) / static_cast<float>(maxHp));
}

// --- The attack

void GvgBattleSiegeModeUiView::Activate(float, int id, bool) {
  guildDataId = id;
  GetObject().SetActive(true);
  Start(UpdateSiegeData());
}

void GvgBattleSiegeModeUiView::Pause() {
  Log::Warning("siege mode pause.");
  GvgBattleShipPanel::Pause();
}

Routine GvgBattleSiegeModeUiView::UpdateSiegeData() {
  while (true) {
    const auto guild = Guilds::FindByGuildDataId(guildDataId);
    const auto own = Guilds::FindOwn();
    // This comes before the check of the mode, so the clock is also corrected while the own guild
    // isn't in Siege.
    if (guild) ReadClock(guild.SiegeEndTime());
    if (guild && own && own.SiegeMode() == GvgBattleSiegeMode::Siege) {
      if (guild.SiegeHp() <= 0) break;
      ShowHp(guild.SiegeHp(), guild.SiegeMaxHp());
      // As long as the gauge's tween, so that the next one doesn't start while this one is moving.
      co_await Seconds(updateSiegeDataDoFillAmountDuration);
    }
    co_await NextFrame();
  }
  Log::Warning("enemy GuildShip hp = 0!!! Die!!!!");
  const auto guild = Guilds::FindByGuildDataId(guildDataId);
  hpGaugeGroup->hpView->SetText(fmt::format("{}/{}", guild.SiegeHp(), guild.SiegeMaxHp()));
  const Ref<Image> gauge = hpGaugeGroup->siegeModeHpGaugeImage;
  co_await MoveGauge(gauge, 0);
  // Full again for the next Activate. Pause hides the panel in the same step, so the refill isn't
  // seen.
  gauge->SetFillAmount(1);
  // This has to come last, since it stops the very task that is running here. The base version is
  // named to leave out the warning of this class's own Pause.
  GvgBattleShipPanel::Pause();
}

void GvgBattleSiegeModeUiView::ShowDamage(int damage, int, float size, bool isMyCharacter) {
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnShowSiegeActionValue(damage, ActionFlag::Damage, size, isMyCharacter); });
}

// --- The defence

void GvgBattleRecoveryModeUiView::Active(float delaytime, int id) {
  guildDataId = id;
  Start(ActiveAction(delaytime));
}

Routine GvgBattleRecoveryModeUiView::ActiveAction(float delaytime) {
  co_await Seconds(delaytime);
  GetObject().SetActive(true);
  // Awaited inside the same task, so that one handle covers both the delay and the loop.
  co_await UpdateSiegeData();
}

Routine GvgBattleRecoveryModeUiView::UpdateSiegeData() {
  while (true) {
    if (const auto guild = Guilds::FindByGuildDataId(guildDataId)) {
      ReadClock(guild.SiegeEndTime());
      // Without a maximum there is nothing to measure: the gauge is hidden and the time stays.
      // ShowHp brings it back once a maximum is there.
      if (guild.SiegeMaxHp() < 1) {
        hpGaugeGroup->GetObject().SetActive(false);
      } else {
        ShowHp(guild.SiegeHp(), guild.SiegeMaxHp());
        co_await Seconds(updateSiegeDataDoFillAmountDuration);
      }
    }
    co_await NextFrame();
  }
}

void GvgBattleRecoveryModeUiView::ShowDamage(int damage, int) {
  // Each hit gets its own copy of the template, so that several can be in the air at once.
  const auto label = Instantiate(Ref<Text>(damageObject), &GetObject());
  label->GetObject().SetActive(true);
  label->SetText(std::to_string(damage));
  Tween::Punch(label, {1, 1}, doPunchScaleDuration, doPunchScaleVibrate, doPunchScaleElasticy)
      .SetEase(Ease::InOutElastic);
  Tween::MoveY(label, showDamageDomoveYposition, showDamageDuration).SetEase(Ease::InCubic);
  // The fade begins when the rise ends, at 0.5 s, and the copy is destroyed after it, about 1 s
  // after the hit.
  Tween::Fade(label, 0, showDamageDuration).SetDelay(showDamageDelay).OnComplete([label] {
    label->GetObject().Destroy();
  });
}

}  // namespace Varek::View::GvgBattle
