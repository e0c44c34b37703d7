/*
 * Runs the clock of a cleaning run and draws what lies over its stage. StartInit sets the time and
 * starts BattleStartEffectView, which has the first enemy made, allows play and then starts
 * DecreaseTimeRemaining. That task counts playTimeLimit down once a frame and calls EndOfTime at
 * 0, which stops play and hands the run's totals to the screen. PauseSetting stops and restarts
 * the same task through timeDecreaseAsync, while PlayStop ends it without EndOfTime. The result
 * routines are started from outside and wait for a given time before they show anything.
 */
#include "game/manager/clean/CleanUiManager.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/manager/clean/CleanSounds.h"
#include "game/model/user/UserModel.h"
#include "game/util/ViewUtil.h"
#include "game/view/common/Copies.h"

namespace Varek::Manager::Clean {

using Util::ViewUtil;

SCENE("CleanUi", CleanUiManager);

namespace {

constexpr TextKey expBonusText{52446};

template <class F>
void TellStage(F&& report) {
  CurrentScreen::Send<ICleanPlayEventHandler>(std::forward<F>(report));
}

}  // namespace

void CleanUiManager::OnCreate() {
  for (SceneObject* hidden :
       {&headerObject->GetObject(), lastLightFrame.Get(), &battleStart->GetObject(), &timeUpEffect->GetObject(),
        &resultPopup->GetObject(), &tutorial01->GetObject(), &tutorial02->GetObject(), &tutorial03->GetObject()})
    hidden->SetActive(false);
  SetPause(false);
  if (ViewUtil::IsIphoneX()) FitTallScreen();
  // Comes last, so the screen receives a display whose parts are already hidden.
  CurrentScreen::Send<ICleanUiEventHandler>([this](auto& screen) { screen.OnSendInstance(Ref(this)); });
}

// The display keeps clear of the device's strips, but the frame of the last seconds goes around the whole screen.
void CleanUiManager::FitTallScreen() {
  using Insets = View::CommonCanvas::CanvasScalerExtension;
  // The negative margins push the frame out over the strips at the top and bottom.
  lastLightFrame->GetTransform().Stretch(0, 0, -Insets::TopStrip, -Insets::BottomStrip);
}

// --- The run

void CleanUiManager::StartInit(const UserModel&, float limitTime, float elapsedTime, float startdelay) {
  playTimeLimitMax = limitTime;
  // Despite its name, elapsedTime is taken as the seconds still left. With a limit of 60 and 45
  // here, the clock starts at 45 and CharacterCommentInit counts 15 seconds as gone.
  playTimeLimit = elapsedTime;
  headerObject->GetObject().SetActive(true);
  headerObject->ShowTime(playTimeLimit);
  headerObject->ShowTotals(0);
  StartTask(BattleStartEffectView(startdelay));
}

// Play opens 2.2 seconds after waitTime: 1.2 for the effect and 1 more for the first enemy to
// arrive. The pause button and the clock come after that, so no time is lost during the opening.
Routine CleanUiManager::BattleStartEffectView(float waitTime) {
  constexpr float effectTime = 1.2f, arrivalTime = 1;
  co_await Seconds(waitTime);
  battleStart->GetObject().SetActive(true);
  PlaySe(&ICleanSoundConfig::SeStartScene);
  co_await Seconds(effectTime);
  TellStage([](auto& screen) { screen.OnCreateFirstEnemy(0); });
  co_await Seconds(arrivalTime);
  // Set only if Tutorial01Prepare was called before this moment; otherwise the first explanation
  // is left out.
  if (targetPosTutorial01) TutorialPlayPosExchange(1, *targetPosTutorial01);
  TellStage([](auto& screen) { screen.OnBattlePlayable(true); });
  headerObject->AllowPause();
  timeDecreaseAsync = StartTask(DecreaseTimeRemaining());
}

Routine CleanUiManager::DecreaseTimeRemaining() {
  constexpr float lastSeconds = 5;
  while (playTimeLimit > 0) {
    // Leaves without EndOfTime, so a run stopped by PlayStop does not report its end from here.
    if (forceStop) co_return;
    const float before = playTimeLimit;
    // Held at 0, so a long frame cannot make the time negative and the loop ends on exactly 0.
    playTimeLimit = std::max(playTimeLimit - static_cast<float>(Time::Delta()), 0.0f);
    headerObject->ShowTime(playTimeLimit);
    // True in the frame where a whole second is crossed within the last five. From 3.02 to 2.99
    // the whole part falls from 3 to 2, and the picture for 3 appears. The step to 0 itself shows
    // none.
    if (playTimeLimit > 0 && playTimeLimit < lastSeconds &&
        static_cast<int>(playTimeLimit) < static_cast<int>(before)) {
      lastLightFrame->SetActive(true);
      CountdownCreate(static_cast<int>(before));
    }
    // In the same frame: a wave that is cleared in the next one would stop the clock at 0 for good.
    if (playTimeLimit > 0) co_await NextFrame();
  }
  EndOfTime();
}

void CleanUiManager::EndOfTime() {
  lastLightFrame->SetActive(false);
  timeUpEffect->GetObject().SetActive(true);
  // Overwrites the stored value of the run with a freshly constructed one.
  StoredValueBase::SetValue(CleanTempValue());
  PlaySe(&ICleanSoundConfig::SeTimeUp);
  // Play is stopped before the totals are read, and these then go to the screen as the final ones.
  TellStage([](auto& screen) { screen.OnBattlePlayable(false); });
  const auto& run = CleanDataManager::Instance();
  const auto gained = *run.CleanWaveGainData;
  CurrentScreen::Send<ICleanEventHandler>([&](auto& screen) {
    // The handler returns a routine, which runs as a task of this component.
    StartTask(screen.OnCleanEnd(run.CleanWaveData->waveNum, gained.gainAp, gained.gainExp, gained.gainEnemyDown));
  });
}

void CleanUiManager::CountdownCreate(int sec) {
  // The list begins with the picture for the last second, so sec 1 takes index 0. A second without
  // a picture is passed over, along with its sound.
  if (sec < 1 || sec > std::ssize(countDownNumber.Get())) return;
  AddCopy(uiMainView->countDown)->Number()->SetSprite(SpriteSource::Find(countDownNumber.Get()[sec - 1]));
  PlaySe(&ICleanSoundConfig::SeCountDown);
}

void CleanUiManager::SetPause(bool isActive) {
  // The button is optional in the scene, so it may be absent.
  if (resetPauseButton) resetPauseButton->GetObject().SetActive(isActive);
}

// The end of the time comes once: what was still under way then must not start the clock again.
void CleanUiManager::PauseSetting(bool flag) {
  // Stopped in both cases: letting play go on twice in a row would otherwise leave two clocks
  // counting at double speed.
  timeDecreaseAsync.Stop();
  if (!flag && playTimeLimit <= 0) return;
  TellStage([flag](auto& screen) { screen.OnBattlePlayable(!flag); });
  if (!flag) timeDecreaseAsync = StartTask(DecreaseTimeRemaining());  // last, as the time may end at once
}

// --- What goes on

void CleanUiManager::UiUpdate(int gainAp, int gainExp, Vector2 targetPos, float typeSize) {
  // AP appears at once. If there is EXP too, it follows 0.3 seconds later at 0.7 of the size so
  // that the two labels do not cover each other: with typeSize 2, AP is drawn at 2 and EXP at 1.4.
  // EXP alone appears at once in full size.
  constexpr float gaugeTime = 0.5f, secondSize = 0.7f, secondDelay = 0.3f;
  headerObject->ShowTotals(gaugeTime);
  float delay = 0, size = typeSize;
  if (gainAp >= 1) {
    ShowGain(fmt::format("+{}{}", gainAp, LocalizationManager::SetApTextByLocalize()), targetPos, size,
             typeSize > 1 ? apGetRare.Get() : apGetNormal.Get());
    delay = secondDelay;
    size *= secondSize;
  }
  if (gainExp < 1) return;
  const std::string words = fmt::format("+{}EXP", gainExp);
  if (delay <= 0) return ShowGain(words, targetPos, size, expGet);
  // The lambda captures nothing and takes all it needs as parameters. These are copied into the
  // coroutine, whereas captures would be gone with the lambda object by the time the wait ends.
  StartTask([](Ref<CleanUiManager> self, std::string words, Vector2 place, float size, float delay) -> Routine {
    co_await Seconds(delay);
    self->ShowGain(words, place, size, self->expGet);
  }(this, words, targetPos, size, delay));
}

void CleanUiManager::ShowGain(const std::string& words, Vector2 place, float size, const Color& colour) {
  const auto label = AddCopy(uiMainView->getStaminaText);
  label->GetObject().GetTransform().SetAnchoredPosition(ToCanvas(place));
  label->GetObject().GetTransform().SetScale({size, size});
  label->Point()->SetText(words);
  label->Point()->SetColor(colour);
}

Vector2 CleanUiManager::ToCanvas(Vector2 screenPoint) const {
  // Undoes the world transform of uiMainView, which turns a point on the screen into that view's
  // own coordinates.
  return uiMainView->GetObject().GetTransform().World().Inverse().Apply(screenPoint);
}

void CleanUiManager::CharacterCommentInit(Data::Mst::CleaningStoryType type,
                                          const Model::Character::CharacterModel& characterModel) {
  // The time left is turned into time gone by, which is what the start and end of a line are
  // compared with.
  talk->Say(type, characterModel, playTimeLimitMax - playTimeLimit);
}

void CleanUiManager::RankUpEffect() { AddCopy(uiMainView->rankUpEffect); }

// --- The explanations

void CleanUiManager::TutorialPlayPosExchange(int num, const Places& targetPos) {
  constexpr float readingTime = 3;
  Places places;
  for (const Vector2 place : targetPos) places.push_back(ToCanvas(place));
  if (num == 1 && !places.empty()) {
    tutorial01->GetObject().SetActive(true);
    // The hand needs exactly three places. Missing ones repeat the last, so A, B becomes A, B, B,
    // and any beyond the third are dropped. With no place at all, this explanation is not shown.
    places.resize(3, places.back());
    tutorial01->HandMoveStart(places[0], places[1], places[2]);
  } else if (num == 2) {
    tutorial02->GetObject().SetActive(true);
    // The second explanation closes by itself after three seconds; the third stays until
    // Tutorial03End.
    Invoke("ViewEnd", readingTime, [this] { tutorial02->End(); });
  } else if (num == 3) {
    tutorial03->GetObject().SetActive(true);
    if (!places.empty()) tutorial03->Black()->GetTransform().SetAnchoredPosition(places[0]);
  }
}

// Kept as screen points, since TutorialPlayPosExchange converts them when it shows them.
void CleanUiManager::Tutorial01Prepare(const Places& targetPos) { targetPosTutorial01 = targetPos; }

// --- The end

Routine CleanUiManager::GameEndResult(float waitTime, Ptr<UserModel> before, CleaningResultData result) {
  // The model and the result are taken by value because they are used only after the wait, when
  // the caller's own may be gone.
  constexpr float soundDelay = 0.5f;
  co_await Seconds(waitTime);
  timeUpEffect->GetObject().SetActive(false);
  TellStage([](auto& screen) { screen.OnCleanEnd(); });
  headerObject->GetObject().SetActive(false);
  resultPopup->GetObject().SetActive(true);
  FillResult(*before, result);
  co_await Seconds(soundDelay);
  PlaySe(&ICleanSoundConfig::SeResult);
}

void CleanUiManager::FillResult(const UserModel& before, const CleaningResultData& result) {
  // With 40 before and 55 after, the gain is 15 and reads (+15). A gain below 1 hides the label.
  const int stamina = before.Stamina(), gain = result.afterAp - stamina;
  resultPopup->apBefore->SetText(fmt::format("{}/{}", stamina, before.staminaMax));
  resultPopup->apAfter->SetText(fmt::format("{}/{}", result.afterAp, result.afterMaxAp));
  resultPopup->apAdd->GetObject().SetActive(gain >= 1);
  resultPopup->apAdd->SetText(fmt::format("(+{})", gain));
  resultPopup->expResult->SetText(
      Format(LocalizationManager::LocalizeScript("{0}EXPを獲得しました"), result.getTotalExp));
  const int bonusRate = CleanDataManager::Instance().CleanGeneral->enemyExpBonusRate;
  // The rate is in percent and 100 means no bonus, so the group is hidden then. A rate of 150 is
  // passed to the text as 1.5.
  resultPopup->expBonusGroupObject->SetActive(bonusRate != 100);
  resultPopup->expBonusValueText->GetObject().SetActive(bonusRate != 100);
  resultPopup->expBonusValueText->SetText(expBonusText(bonusRate / 100.0f));
  resultPopup->killResult->SetText(std::to_string(result.getTotalEnemyDown));
  resultPopup->rankBefore->SetText(std::to_string(before.level));
  resultPopup->rankAfter->SetText(std::to_string(result.afterLevel));
  // The height depends on whether the level rose.
  resultPopup->SetHeight(before.level < result.afterLevel);
}

Routine CleanUiManager::GameEndRankupResult(float waitTime, Ptr<UserModel> before, CleaningResultData result) {
  co_await Seconds(waitTime);
  rankupObj = AddCopy(popupContainer->rankupPopup);
  rankupObj->OnStartEffect(*before, result);
  PlaySe(&ICleanSoundConfig::SeRankupResult);
}

void CleanUiManager::HideRankupResult() {
  // Only hides the popup. The reference stays, so ExistRankupObj goes on answering true after
  // this.
  if (rankupObj) rankupObj->GetObject().SetActive(false);
}

}  // namespace Varek::Manager::Clean
