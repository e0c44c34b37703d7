/*
 * Shows one movie chosen by a pattern, or a list of them handed over by the caller, and then leads
 * to another scene or calls back. Initialize stores the request, and OnStart reads it to choose
 * PlayList or PlayByPattern, so it has to come first. Both play through Play and UntilMovieEnds. A
 * single movie then goes to Finish, which visits this scene again for a second half, calls back,
 * or leaves the choice of scene to LeadOn. A skip only stops the player, so a skipped movie leaves
 * by the same path as one that has run out.
 */
#include "game/controller/tutorial/TutorialMovieController.h"

#include "common/manager/resource_file/ResourceFileManager.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/device/Device.h"
#include "game/controller/common/screen/BackKey.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/my_page/MyPageInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/common_canvas/BackCanvas.h"
#include "game/view/common_canvas/SystemCanvas.h"

namespace Varek::Controller::Tutorial {

SCENE("TutorialMovie", TutorialMovieController);

using enum MoviePattern;

namespace {

constexpr float plainMoveTime = 1.25f;

// Each half has a visit of the screen to itself.
struct TwoHalves {
  MoviePattern pattern;
  const char *first, *second;
};
constexpr TwoHalves twoHalves[] = {{pattern1, "TutorialMovie1", "TutorialOP"},
                                   {pattern2, "TutorialMovie2", "TutorialMovie3"},
                                   {GvGTutorialOP1, "GvGTutorialOP1", "GvGTutorialOP2"}};

// Null means that the pattern has a single file, so callers use this as a test as well as a
// lookup. The pointer leads into the constant table and stays valid.
const TwoHalves* HalvesOf(MoviePattern pattern) {
  const auto found = std::ranges::find(twoHalves, pattern, &TwoHalves::pattern);
  return found != std::end(twoHalves) ? found : nullptr;
}

// A page that has shown a movie and is returned to stands in the history once, so that the way back leads on from it.
void FadeOverTo(SceneType target, const BaseInitialData& data = {}) {
  // A reference, so the pops below change the real history.
  auto& history = BaseController::queueDatas();
  while (!history.empty() && history.back().scene == NameOf(SceneType::TutorialMovie)) history.pop_back();
  // With Mypage, GuildTutorialMovie, TutorialMovie in the history and GuildTutorialMovie as the
  // target, the loop removes the last entry and this the one before it; only Mypage is left when
  // the move starts.
  const Common::BackKey way{Common::BackKey::Way::ToScene, target};
  if (!history.empty() && way.LeadsTo(history.back().scene)) history.pop_back();
  BaseController::Instance()->OnTransitionSceneStart(std::string(NameOf(target)), data,
                                                     [] { SystemCanvas::Instance()->ExecuteFadeEffect(); });
}

// The tournament's last movie has no music of its own.
void PlayTournamentMusic() {
  constexpr int startMilliseconds = 29050;
  SoundManager::Instance()->LoadCueSheet("bgm_gvg_voz");
  SoundManager::Instance()->Play("bgm_gvg_voz", "bgm_gvg_voz@006", false, startMilliseconds);
}

// A negative delay means no vibration, while zero vibrates without a pause. It runs as a task
// beside the movie, so the delay counts from the start of PlayByPattern and not from the first
// picture.
Routine VibrateAfter(float seconds) {
  if (seconds < 0 || !Device::CanVibrate()) co_return;
  co_await Seconds(seconds);
  Device::Vibrate();
}

}  // namespace

// The data is tried as each of the two kinds. If it is neither, the list stays unset and the
// single movie keeps its defaults.
void TutorialMovieController::Initialize(const BaseInitialData& data) {
  if (const auto* names = data.As<InitialMovieListData>()) list = *names;
  if (const auto* movie = data.As<InitialData>()) shown = *movie;
  tutorialMovieBackgroundImage->SetColor(shown.viewBackType == BackType::White ? Color::White() : Color::Black());
}

Routine TutorialMovieController::TransitionSequence(Transition transition) {
  // Only a move without data gets the plain time; one that brings data keeps the time it came
  // with.
  if (!transition.data) transition.time = plainMoveTime;
  return BaseController::TransitionSequence(std::move(transition));
}

void TutorialMovieController::OnStart() {
  // Channels count from zero and languages from one here: the language with value 1 reads channel
  // 0.
  tutorialMovieImage->SetSubtitleChannel(static_cast<int>(LocalizationManager::Language()) - 1);
  tutorialMovieImage->SetVolume(VolumeConfigValue::GetHigherVolumeConfigValue());
  // Has to come before the tasks below, or it could silence the music that PlayByPattern starts
  // for the tournament.
  SoundManager::Instance()->StopAll();
  // The background mostly returns after the movie.
  if (const auto back = BackCanvas::Instance()) StartTask(back->Expect(back->GetBackType()));
  // A list takes precedence over whatever pattern is set.
  StartTask(list ? PlayList() : PlayByPattern());
}

void TutorialMovieController::OnUpdate() {
  // The subtitle is polled from the player, and the text's object is switched off whenever there
  // is none.
  const std::string subtitle = tutorialMovieImage->Subtitle();
  subtitleText->SetText(LocalizationManager::ReplaceLinebreaker(subtitle));
  subtitleText->GetObject().SetActive(!subtitle.empty());
}

void TutorialMovieController::OnClickSkipMovieButton() {
  // Set before the stop, because Finish reads it to choose between the callbacks for a skipped and
  // a finished movie. In a list the stop ends only the current movie, and PlayList goes on with
  // the next.
  isSkip = true;
  tutorialMovieImage->Stop();
}

void TutorialMovieController::OnClickMovieImage() {
  // A tap doesn't set isSkip, so the tournament's last movie ended this way still calls
  // onFinishMovie.
  if (shown.isSkipClickMovieImage) tutorialMovieImage->Stop();
}

void TutorialMovieController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;
  // Only the plain skip button counts. While it is off, as with the horizontal or the bottom one,
  // the back key does nothing.
  if (skipButton->GetObject().IsActive()) ShowPopupWithAndroidBackkeyDisabled({});
}

// --- One movie

Routine TutorialMovieController::PlayByPattern() {
  const auto& master = shown.movieResourceMstModel;
  // Marked before it plays, so a movie that is skipped or can't be opened counts as played too.
  if (shown.moviePattern == none && master) {
    MovieResourceManager::MarkAsPlayed(master, FileName());
    StartTask(VibrateAfter(master->vibStartTime));
  }
  ShowSkipButton(SkipButtonOfPattern());
  const std::string name = ResourceFileDownloadManager::MovieResourceName(FileName());
  // The others have just been fetched. A victory whose movie isn't here goes on at once.
  if (shown.moviePattern != none && shown.moviePattern != GvGWinMovie)
    co_await ResourceFileDownloadManager::Instance().DownloadRequireList({name});
  // Comes after the download and right before Play, so that waiting for the file doesn't let the
  // music run ahead of the picture.
  if (shown.moviePattern == ColoDrellLastMovie) PlayTournamentMusic();
  Play(name);
  co_await UntilMovieEnds();
  tutorialMovieImage->Stop();
  Finish();
}

std::string TutorialMovieController::FileName() const {
  // Any count other than zero gives the second half: pattern2 plays TutorialMovie2 at 0 and
  // TutorialMovie3 at 1.
  if (const auto* halves = HalvesOf(shown.moviePattern)) return shown.playCount == 0 ? halves->first : halves->second;
  switch (shown.moviePattern) {
    case none:
    case QuestFusionIntroductionMovie:
      // A name given by the caller wins over the one in the master row. Without either, the blank
      // row supplies the name.
      return shown.movieFileName.empty() ? shown.movieResourceMstModel.OrBlank().resourceName : shown.movieFileName;
    case ColoDrellLastMovie: return "ColosseumDrellLastResultMovie";
    // The remaining patterns are named like their files, so renaming an enumerator changes which
    // file is looked for.
    default: return std::string(NameOf(shown.moviePattern));
  }
}

TutorialMovieController::SkipButtonType TutorialMovieController::SkipButtonOfPattern() const {
  switch (shown.moviePattern) {
    case none: return static_cast<SkipButtonType>(shown.movieResourceMstModel.OrBlank().skipButtonType);
    case GvGWinMovie: return SkipButtonType::hidden;
    case QuestFusionIntroductionMovie: return SkipButtonType::horizontal;
    case EndingMovie:
    // These two can be skipped by button only where a tap on the picture may end them as well.
    case StuffedrollMovie: return shown.isSkipClickMovieImage ? SkipButtonType::vertical : SkipButtonType::hidden;
    default: return SkipButtonType::vertical;
  }
}

void TutorialMovieController::ShowSkipButton(SkipButtonType type) {
  using enum SkipButtonType;
  // Tests for what it is not, so a number from the master data that matches none of these three
  // types shows the plain button. No more than one of the three buttons is on at a time.
  skipButton->GetObject().SetActive(type != hidden && type != horizontal && type != verticalBottom);
  horizontalSkipButton->GetObject().SetActive(type == horizontal);
  verticalBottomSkipButton->GetObject().SetActive(type == verticalBottom);
}

void TutorialMovieController::Play(const std::string& resourceName) {
  tutorialMovieImage->SetFile(ResourceFileManager::GetLocalPathBaseWithFilePath(resourceName));
  tutorialMovieImage->Play();
  tutorialMovieTransparencyImage->GetObject().SetActive(true);
}

// Returns when the movie has ended, was stopped or never ran. The first wait lets the player
// decide whether the file can be played; if it is not busy after that, the background stays as it
// was and the caller goes on at once.
Routine TutorialMovieController::UntilMovieEnds() {
  co_await Until([this] { return tutorialMovieImage->GetStatus() != MoviePlayer::Status::Preparing; });
  if (!tutorialMovieImage->IsBusy()) co_return;
  tutorialMovieBackgroundImage->SetColor(Color::Black());
  // Kept in step with the two backgrounds, since ViewBackType answers from this value. All three
  // turn black only once the movie is really running; until then the colour the caller asked for
  // stays.
  shown.viewBackType = BackType::Black;
  if (const auto back = BackCanvas::Instance()) back->SetBackground(BackType::Black);
  co_await Until([this] { return !tutorialMovieImage->IsBusy(); });
}

// --- What follows it

void TutorialMovieController::Finish() {
  // Switching the buttons off also shuts out the back key, which looks at the plain one.
  ShowSkipButton(SkipButtonType::hidden);
  // The first half opens the same scene again with playCount 1. For pattern1 that means
  // TutorialMovie1, then TutorialOP, and only then LeadOn. Only initialDataObj is carried over,
  // because LeadOn needs it after the second half; the callbacks are not.
  if (HalvesOf(shown.moviePattern) && shown.playCount == 0)
    return OnTransitionSceneStart(
        SceneName(),
        InitialData{.moviePattern = shown.moviePattern, .playCount = 1, .initialDataObj = shown.initialDataObj});
  switch (shown.moviePattern) {
    case none:
    case EndingMovie:
    case StuffedrollMovie: HideMovie(); return CallBack(shown.onFinishMovie);
    case ColoDrellLastMovie:
      if (shown.isOnAliveTransition) tutorialMovieBackgroundImage->SetColor(Color::White());
      // The skip callback needs both a press of the button and a callback to be set; otherwise the
      // finish callback serves for both ends.
      return CallBack(isSkip && shown.onSkipMovie ? shown.onSkipMovie : shown.onFinishMovie);
    default: return LeadOn();
  }
}

void TutorialMovieController::LeadOn() {
  using MyPage::MyPageInitialData;
  const auto& next = shown.initialDataObj;
  switch (shown.moviePattern) {
    case pattern1: return FadeOverTo(SceneType::TutorialCharacterSelection);
    case pattern2:
      return FadeOverTo(SceneType::Mypage, MyPageInitialData{.myPageTutorialType = MyPage::MyPageTutorialType::Clean});
    case GvGTutorialOP1:
      // Here the data is only a sign: without it the way leads back to the list of guild movies,
      // with it the mini tutorial is finished first and GuildTop follows. GvGWinMovie below really
      // hands it on.
      if (!next) return FadeOverTo(SceneType::GuildTutorialMovie);
      return MiniTutorialControllerExtension::FinishMiniTutorialByType(MiniTutorialType::GvgTutorial,
                                                                       [] { FadeOverTo(SceneType::GuildTop); });
    case GvGTutorialOP2: return;  // comes only as the second half of the one above
    case GvGTutorialMovie1:
    case GvGTutorialMovie2:
    case GvGTutorialMovie3:
    case GvGTutorialMovie4: return FadeOverTo(SceneType::GuildTutorialMovie);
    case GvGWinMovie: return FadeOverTo(SceneType::GvgResult, next);
    case QuestHartedMovie_Global: return FadeOverTo(SceneType::QuestAreaMenu);
    // A pattern without a scene of its own follows the caller's callback, and goes to the quest
    // areas if there is none.
    default: return shown.onFinishMovie ? shown.onFinishMovie() : FadeOverTo(SceneType::QuestAreaMenu);
  }
}

void TutorialMovieController::HideMovie() {
  tutorialMovieBackgroundImage->GetObject().SetActive(false);
  tutorialMovieTransparencyImage->GetObject().SetActive(false);
}

// A screen that waits below is the current one again before the callback runs.
void TutorialMovieController::CallBack(Callback<> callback) {
  // Needs both a waiting screen and the caller's wish to return to it. Otherwise this screen stays
  // and the callback alone decides what comes next. The callback is held by value, so it doesn't
  // depend on the members while the scene is being unloaded.
  if (const auto below = aliveSceneObj; below && shown.isOnAliveTransition) {
    IEventMask::Instance()->Show(MaskType::Transition);
    GetObject().SetActive(false);
    SceneManager::Unload(GetObject().GetScene());
    below->SetActive(true);
    // The screen below has raised its own mask; the tournament's end is to go on without a circle.
    if (shown.moviePattern == ColoDrellLastMovie) IEventMask::Instance()->HideLoadingCircle();
  }
  if (callback) callback();
}

// --- A list of movies; each plays while those behind it are fetched

Routine TutorialMovieController::DownloadList() {
  IEventMask::Instance()->ShowGauge(LoadingImageType::movie);
  for (const auto& name : list->movieNameList) {
    co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(name, false);
    // Files are fetched in order, so a count of 2 means that entries 0 and 1 are done. The result
    // of the download isn't looked at; a file that didn't arrive simply ends at once when played.
    downloadedCount++;
    co_await NextFrame();
  }
}

Routine TutorialMovieController::PlayList() {
  const auto masks = IEventMask::Instance();
  const auto& names = list->movieNameList;
  // An empty list fetches nothing, skips the loop and calls back straight away.
  if (!names.empty()) StartTask(DownloadList());
  for (size_t i = 0; i < names.size(); i++) {
    // Movie 0 waits until the count is 1. If the count has reached 3 by the time it ends, movies 1
    // and 2 start without the mask.
    if (downloadedCount <= i) {
      masks->Show(MaskType::Tips);
      masks->ShowGauge(LoadingImageType::movie);
      co_await Until([&] { return downloadedCount > i; });
    }
    Play(ResourceFileDownloadManager::MovieResourceName(names[i]));
    // Hidden without asking whether this round showed them, because DownloadList raises the gauge
    // on its own. Play comes first, so the mask covers the change of file.
    masks->Hide(MaskType::Tips);
    masks->HideGauge();
    co_await UntilMovieEnds();
  }
  CallBack(list->callback);
}

}  // namespace Varek::Controller::Tutorial
