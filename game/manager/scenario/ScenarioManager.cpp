/*
 * Runs a story page from loading to leaving. Init clears the old page, reads the text and starts
 * LoadPage, which ends in StartPage; there the text, voice, sounds and other cues get their delays
 * as tasks of this component. A tap comes in through OnScenarioSkip and goes to ShowWholePage or
 * LeavePage, depending on isPlayEnd. Leaving passes through an ending, a movie or a closing effect
 * to MoveToNextScene, while SkipAll goes straight to the end; both report through
 * ExecuteOnNextSceneEvent.
 */
#include "game/manager/scenario/ScenarioManager.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "engine/motion/Tween.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/net/scenario/ScenarioApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/Copies.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::Manager::Scenario {

using namespace View::Scenario;

static constexpr double startDelay = 1, pageEndTime = 3, movieDelay = 3, finishEffectWaitTime = 0.5, fadeTime = 0.25;

void ScenarioManager::OnCreate() {
  effects->shakeTransforms = {&background->GetObject(), &text->GetObject()};
  scenarioStillAnim->bgColoredImage = background->pictures->backgroundImageColored;
  scenarioStillAnim->bgImageList = {background->pictures->backgroundImage};
  scenarioStillAnim->gradationImageList = {background->_scenarioGradationImage01,
                                           background->_scenarioGradationImage02};
}

// --- Starting a page

void ScenarioManager::Init(const Page& page, const QuestStageMstModel& stage) {
  if (!page || testMode) return;
  // The old page's tasks read storyMstModel and monologueText, so they must end before these are
  // replaced.
  ResetParam();
  storyMstModel = page;
  questStageMstModel = stage;
  music.PlayBgm(*page);
  Log::Debug("Scenario SentenceContainer Width : {}", text->sentenceContainer->Width());

  auto localized = LocalizationManager::LocalizeScenarioWithReplaceEN(page->questStoryMstId);
  if (localized.lines.empty()) {
    Log::Error("シナリオデータが存在しません : {}", page->questStoryMstId);
    // ResetParam has removed the special action, so nothing holds SkipAll back and the story is
    // left at once.
    return SkipAll();
  }
  auto read = MonologueText::Read(page->storyText, std::move(localized.lines));
  if (!read) {
    Log::Error("The story's page {} can't be read", page->questStoryMstId);
    // isInited stays false here and taps do nothing, so a button has to offer the way on.
    if (!museumButtonPartsView->GetObject().IsActive()) return scenarioSceneSkipButton->ShowAtOnce();
    HideSkipButton();  // there it only shows the rest of a page
    return museumButtonPartsView->SetFadeIn();
  }
  monologueText = std::move(*read);
  StartTask(LoadPage(localized.isReplaceEnglish));
}

void ScenarioManager::ResetParam() {
  StopAllRoutines();
  isInited = isPlayEnd = isTransitionStarted = false;
  // Tasks such as LeaveAfterStills use the action, so it goes only after they have ended.
  specialActionView.reset();
  background->Reset();
  text->Clear();
  effects->Reset();
  nextChapterImage->GetObject().SetActive(false);
  scenarioSceneSkipButton->GetObject().SetActive(true);
}

// The tasks of effects are left alone on purpose: LoadPage runs the loading of pictures there, and
// only effects->Reset ends it.
void ScenarioManager::StopAllRoutines() {
  StopAllTasks();
  background->StopAllTasks();
  text->Stop();
}

Routine ScenarioManager::LoadPage(bool isReplaceEnglish) {
  specialActionView = CreateSpecialAction(monologueText.specialActionId);
  text->GenerateWord(monologueText, isReplaceEnglish);
  // A tap shows the whole page, which ends the background's own tasks. The pictures still come.
  const TaskHandle pictures =
      StartTask(Util::InTime({effects->StartTask(background->Load(*storyMstModel, monologueText)),
                              effects->StartTask(effects->Load(storyMstModel->questStoryMstId))}));
  // The pictures are already loading meanwhile, so the action's own loading adds time only if it
  // takes longer.
  if (specialActionView) co_await specialActionView->OnLoad();
  co_await pictures;
  StartPage();
}

// Builds the action that the text names by its number, or null for a number without one. The
// callbacks hand control back to this class when the action plays or finishes.
std::unique_ptr<IScenarioSpecialActionView> ScenarioManager::CreateSpecialAction(int specialActionId) {
  const auto action = static_cast<SpecialAction>(specialActionId);
  const Ref<SceneObject> sentences = &text->sentenceContainer->GetObject();
  const auto withNoise = [&](Callback<QuestStoryEffectType> onFinish) {
    return ScenarioNoiseAction::InitData{AddCopy<GlitchNoiseController>(noiseObject, specialEffectContainer.Get()),
                                         sentences, std::move(onFinish)};
  };
  if (action == SpecialAction::Duskbell)
    return std::make_unique<ScenarioSpecialActionDuskbellView>(
        withNoise([this](QuestStoryEffectType type) { StartTask(PlayScenarioEffect(type)); }));
  if (action == SpecialAction::Snow)
    return std::make_unique<ScenarioSpecialActionSnowView>(withNoise([this](QuestStoryEffectType type) {
      isTransitionStarted = true;  // the story ends behind the effect, whatever is tapped
      // The screen darkens over 0.25 s while the effect plays, and SkipAll follows once it has
      // finished.
      SetFadeImageVisible(true);
      HideSkipButton();
      text->fireEffect->SetActive(false);
      StartTask(PlayScenarioEffect(type, {this, &ScenarioManager::SkipAll}));
    }));
  // This relies on the four selections having consecutive values in the enum.
  if (action < SpecialAction::Selection_1 || action > SpecialAction::Selection_4) return nullptr;
  return std::make_unique<ScenarioSpecialActionSelection1View>(
      ScenarioSpecialActionSelection1View::InitData{.specialActionType = action,
                                                    .scenarioStillAnim = scenarioStillAnim,
                                                    .wordContainer = &text->wordContainer->GetObject(),
                                                    .baseTextContainer = sentences,
                                                    .fireEffect = text->fireEffect,
                                                    .onPlay =
                                                        [this] {
                                                          HideSkipButton();
                                                          SoundManager::Instance()->StopVoiceAll();
                                                          // Nobody needs to tap after the stills: this task
                                                          // waits for them and then asks the screen to go on.
                                                          StartTask(LeaveAfterStills());
                                                        },
                                                    .onFinishToNextScenario = {this, &ScenarioManager::SkipAll}});
}

void ScenarioManager::StartPage() {
  // Text and taps begin 1 s after the page, while the cues below count their own times from now.
  WaitAnimation(startDelay, [this] {
    text->Play(background, [this] { isPlayEnd = true; });
    isInited = true;
  });
  PlayVoice();
  PlaySe();
  StopBgmOption(0);
  // ShowWholePage needs this moment to work out how much of the delay before the music stops is
  // left.
  firstStartStopBgmTime = Time::Now();
  ExecuteVibration();
  ExecuteAnimation();
  if (specialActionView) specialActionView->OnPlay();
}

// --- Timed cues

void ScenarioManager::WaitAnimation(double time, Callback<> callback) {
  // As a task of this component, a pending cue is dropped by StopAllRoutines. Whatever should
  // outlast a tap has to be started again.
  StartTask(CoroutineUtil::WaitAndExecute(time, std::move(callback)));
}

void ScenarioManager::PlayVoice() {
  if (storyMstModel->voiceQueueSheet.empty() || storyMstModel->voiceQueueName.empty()) return;
  SoundManager::Instance()->LoadCueSheet(storyMstModel->voiceQueueSheet);
  WaitAnimation(startDelay, [this] {
    SoundManager::Instance()->Play(storyMstModel->voiceQueueSheet, storyMstModel->voiceQueueName);
    // The changes of the background start together with the voice, so that they keep step with it.
    background->StartTimedChanges();
  });
}

void ScenarioManager::PlaySe() {
  const auto& se = monologueText.seOption;
  if (se.cueSheet.empty() || se.cueName.empty()) return;
  // The cue is copied into the callback, which therefore doesn't depend on monologueText when its
  // time comes.
  WaitAnimation(se.startTime, [se] {
    Log::Debug("cueSheet = {}  cueName = {}", se.cueSheet, se.cueName);
    const SoundPlayData cue{se.cueSheet, se.cueName};
    if (SoundManager::Instance()->NeedCue(cue)) SoundManager::Instance()->Play(cue);
  });
}

void ScenarioManager::StopBgmOption(double elapsedTime) {
  const auto& stop = monologueText.stopBgmOption;
  // With a stop at 5 s and a tap after 2 s, 3 s remain. After 6 s the moment has passed and
  // nothing is started.
  if (stop && stop->stopTime >= elapsedTime)
    WaitAnimation(stop->stopTime - elapsedTime, [] { SoundManager::Instance()->StopBgmAll(); });
}

void ScenarioManager::ExecuteVibration() {
  if (!monologueText.vibOption || !Device::CanVibrate()) return Log::Debug("バイブレーションできません");
  WaitAnimation(monologueText.vibOption->startTime, [] {
    Log::Debug("バイブレーションしますよ");
    Device::Vibrate();
  });
}

void ScenarioManager::ExecuteAnimation() {
  if (!monologueText.animationOption) return;
  WaitAnimation(monologueText.animationOption->startTime, [this, name = monologueText.animationOption->name] {
    Log::Debug("animationName = {}", name);
    background->Play(name);
  });
}

// --- Taps

void ScenarioManager::OnScenarioSkip(bool isMuseum) {
  // Taps are ignored while the page loads, during its first second and once it is being left.
  if (!isInited || isTransitionStarted) return;
  if (isPlayEnd)
    LeavePage(isMuseum);
  else
    ShowWholePage(isMuseum);
}

// Ends all running tasks, then puts each part into its final state by hand. Sound and the stop of
// the music are started again only if the page's skip options ask for it; vibration and the named
// animation are not.
void ScenarioManager::ShowWholePage(bool isMuseum) {
  StopAllRoutines();
  text->ShowAtOnce();
  if (specialActionView) specialActionView->OnRePlay();
  background->ShowAtOnce();
  if (monologueText.skipOption.playSeAlive) PlaySe();
  if (monologueText.skipOption.stopBgmAlive) StopBgmOption(Time::Now() - firstStartStopBgmTime);
  CompleteTweens(GetObject());
  if (isMuseum)
    museumButtonPartsView->SetFadeIn();
  else
    scenarioSceneSkipButton->ShowAtOnce();
  // The callback that StartPage gave to the text may have been stopped with it, so the flag is set
  // here. The next tap then leaves the page.
  isPlayEnd = true;
}

void ScenarioManager::LeavePage(bool isMuseum) {
  if (specialActionView) {
    specialActionView->OnPlayAtSkip();
    // An action may need more taps of its own. Until it is finished, each is used up here and the
    // page stays.
    if (!specialActionView->IsFinished()) return;
    if (!isMuseum) specialActionView->OnEnd();
  }
  if (std::exchange(isTransitionStarted, true)) return;  // the action has ended the story
  // In the museum the page goes no further by itself: the buttons appear, and isTransitionStarted
  // blocks later taps.
  if (isMuseum) return museumButtonPartsView->SetFadeIn();
  HideSkipButton();
  nextChapterImage->GetObject().SetActive(storyMstModel->isFin == 1);
  StartTask(TransitionToNextScene());
}

// They end in the dark, where nobody would think of a tap.
Routine ScenarioManager::LeaveAfterStills() {
  co_await Until([this] { return specialActionView->IsFinished(); });
  // The action may already have called SkipAll, in which case a second request would leave twice.
  if (!isTransitionStarted)
    CurrentScreen::Send<IScenarioEventHandler>([](auto& screen) { screen.OnSkipButtonClicked(); });
}

void ScenarioManager::SkipAll() {
  // An action that must be seen turns the wish to skip everything into a plain tap.
  if (specialActionView && !specialActionView->IsFinished() && specialActionView->IsForceDisplay())
    return OnScenarioSkip(false);
  music.Stop();
  SoundManager::Instance()->StopVoiceAll();
  ExecuteOnNextSceneEvent(true);
}

void ScenarioManager::SetFadeImageVisible(bool visible) {
  // A fade still running would go on changing the alpha that is set below.
  Tween::Kill(fadeImage);
  fadeImage->GetObject().SetActive(visible);
  fadeImage->SetAlpha(0);
  if (visible) Tween::Fade(fadeImage, 1, fadeTime);
}

// --- Leaving a page

Routine ScenarioManager::TransitionToNextScene() {
  text->Stop();
  text->Dismiss();
  // A page with an ending of its own has neither movie nor closing effect.
  if (background->IsEndingSenario()) {
    co_await background->PlayEnding();
    co_await MoveToNextScene();
    co_return;
  }
  background->Dismiss();
  // If a movie plays, its callback starts PlayPageEnd later, so it must not run here as well.
  if (!co_await PlayMovieIfNecessary()) co_await PlayPageEnd();
}

// The screen waits below the movie, which ends all its tasks: the page's end starts anew when the screen is back.
RoutineOf<bool> ScenarioManager::PlayMovieIfNecessary() {
  const auto movies = Model::Mst::MovieResourceMstModelRepository::GetWhere([this](const auto& row) {
    return row.type == static_cast<int>(MovieResourceType::afterQuestScenarioStory) &&
           row.value2 == storyMstModel->questStoryMstId;
  });
  if (movies.empty() || !MovieResourceManager::IsCanPlay(movies.front())) co_return false;
  co_await Seconds(movieDelay);
  SoundManager::Instance()->StopVoiceAll();
  // The cue is forgotten so that a next page naming the same music starts it again instead of
  // taking it to be running.
  music.Forget();
  MovieResourceManager::OnAliveTransitionPlayMovie(
      movies.front(), Guarded(this, [this] {
        BackCanvas::Instance()->Init(BackType::Default);
        // The page's end is itself a task, so it waits until this object is active again.
        KorvoCoroutine::Process(GetObject(),
                                Until([self = Ref(this)] { return !self || self->GetObject().IsActive(); }),
                                Guarded(this, [this] { StartTask(PlayPageEnd()); }));
      }));
  co_return true;
}

// Chooses how the page closes: the finish effect if no page follows, the next-page effect if one
// does, or else a pause of 3 s. Each effect counts only if it was loaded for this page.
Routine ScenarioManager::PlayPageEnd() {
  const Page next = NextPage();
  if (CanPlayFinishEffect(next)) {
    co_await PlayFinishEffect(next);
  } else if (!next.IsNull() && CanPlayNextPageEffect()) {
    co_await PlayNextPageEffect();
  } else {
    co_await Seconds(pageEndTime);
  }
  co_await MoveToNextScene();
}

bool ScenarioManager::CanPlayFinishEffect(const Page& next) const {
  return next.IsNull() && effects->Has(QuestStoryEffectType::finish);
}

Routine ScenarioManager::PlayFinishEffect(Page next) {
  // Music and voices fall silent first, then 0.5 s pass before the effect.
  StopVoiceAndBGM(next);
  text->fireEffect->SetActive(false);
  co_await Seconds(finishEffectWaitTime);
  co_await PlayScenarioEffect(QuestStoryEffectType::finish);
}

Routine ScenarioManager::PlayScenarioEffect(QuestStoryEffectType type, Callback<> callback) {
  // Without an effect of this type Play returns at once, and the callback still runs.
  co_await effects->Play(type);
  if (callback) callback();
}

ScenarioManager::Page ScenarioManager::NextPage() const {
  return VarekQuestStoryMstModelRepository::GetByStoryIndexAndNo(storyMstModel->storyIndex, storyMstModel->storyNo + 1);
}

// A refusal is left to the screen, which asks again and tells the player.
Routine ScenarioManager::MoveToNextScene() {
  // The next page may merely not be loaded yet, so it is requested first and looked up again
  // below.
  if (NextPage().IsNull())
    co_await ScenarioApi::GetQuestStoryMstList({storyMstModel->storyIndex, storyMstModel->storyNo + 1}, {},
                                               [](const auto&) {});
  StopVoiceAndBGM(NextPage());
  ExecuteOnNextSceneEvent(false);
}

void ScenarioManager::StopVoiceAndBGM(const Page& next) {
  // The music runs on if another page follows or if the battle opens with the same cue. Voices
  // stop in either case.
  if (next.IsNull() && !music.GoesOnInBattle(questStageMstModel)) music.Stop();
  SoundManager::Instance()->StopVoiceAll();
}

void ScenarioManager::ExecuteOnNextSceneEvent(bool isAllSkip) {
  isTransitionStarted = true;
  HideSkipButton();
  StopAllRoutines();
  // Sent last, because the screen may call Init from within it, and any step after that would
  // disturb the new page.
  CurrentScreen::Send<IScenarioEventHandler>([=](IScenarioEventHandler& screen) { screen.OnNextScene(isAllSkip); });
}

}  // namespace Varek::Manager::Scenario
