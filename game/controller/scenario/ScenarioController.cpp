/*
 * Plays a story page by page and picks the way out when no page is left. ScenarioInit shows the
 * first page; each time OnNextScene reports its end, PlayNextPage tries the page after storyNo,
 * and Leave follows when there is none. In the museum the screen stays, and its buttons move
 * between pages and stories. The ways out pass through BeginLeaving, which lets only the first
 * through. Whatever follows a movie works on copied values, because the screen may be gone by
 * then.
 */
#include "game/controller/scenario/ScenarioController.h"

#include "engine/device/Preferences.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Scenario {

SCENE("Scenario", ScenarioController);

namespace {

using Extension = QuestOutBattleControllerExtension;

// Sent in place of a page number. ScenarioInit asks for the whole story this way, while
// PlayNextPage asks for a single page.
constexpr int allPages = 0;
constexpr double forcedExitDelay = 1;

void GoToTitle() { BaseController::Instance()->OnTransitionSceneStart(SceneType::Login, LoadMode::Replace); }

// The ending's movies come with the program; the movie screen opens them among the downloaded ones.
Routine CrAndroidMoviePreload(MoviePattern movie) {
  return ResourceFileManager::ExtractBuiltInFiles(
      {ResourceFileDownloadManager::MovieResourceName(std::string(NameOf(movie)))});
}

}  // namespace

void ScenarioController::Initialize(const BaseInitialData& data) {
  // Null when the data is of another type; the base class then takes it over.
  const auto* introduction = data.As<InitialAreaIntroductionData>();
  if (!introduction) return BaseStoryController::Initialize(data);
  questViewType = introduction->questViewType;
  storyIndex = introduction->storyIndex;
  storyNo = introduction->storyNo;
  questAreaMstId = introduction->questAreaMstId;
  questAreaIsEventArea = introduction->questAreaIsEventArea;
  // An introduction belongs to an area. Without this the defaults of 1 would name a stage and a
  // deck.
  questStageMstId = deckDataId = 0;
}

void ScenarioController::OnStart() {
  scenarioManager->scenarioSceneSkipButton = controls->scenarioSceneSkipButton;
  scenarioManager->museumButtonPartsView = controls->museumButtonPartsView;
  StartTask(ScenarioInit());
}

// --- Pages

Routine ScenarioController::ScenarioInit() {
  co_await BifurcationStoryChoice(true);
  if (co_await ExecuteStory(storyNo, allPages)) co_return;
  // From here on there is no first page. Outside the museum the story is passed over; in the
  // museum the buttons appear, so that the player can still go to another story or close the
  // screen.
  if (!isMuseum) co_return co_await ForceTransitionNextToScene();
  ShowMuseumButtons(*controls->museumButtonPartsView);
  controls->museumButtonPartsView->SetFadeIn();
}

VarekQuestStoryMstModel ScenarioController::StoredPage(int pageNo) const {
  return VarekQuestStoryMstModelRepository::GetByStoryIndexAndNo(storyIndex, pageNo);
}

// False when there is no such page.
RoutineOf<bool> ScenarioController::ExecuteStory(int pageNo, int requestedNo) {
  auto page = StoredPage(pageNo);
  // The device comes first, and the server is asked only if the page or its texts are missing. If
  // the request brings nothing, a stored page without texts is still played.
  if (page.IsNull() || !HaveTexts({page}))
    if (const auto fetched = co_await FetchPages(storyIndex, requestedNo); !fetched.empty()) page = fetched.front();
  if (page.IsNull()) co_return false;
  co_await DownloadVoices({page});
  // Moves on only once the page is certain. If page 4 is not found after page 3, storyNo stays 3,
  // and the lookups of storyNo + 1 remain right.
  storyNo = pageNo;
  if (isMuseum) ShowMuseumButtons(*controls->museumButtonPartsView, !StoredPage(storyNo + 1).IsNull());
  scenarioManager->Init(page, Stage());
  co_return true;
}

Routine ScenarioController::PlayNextPage() {
  // A missing page is the normal end of a story, not an error. In the museum the last page then
  // simply stays.
  if (!co_await ExecuteStory(storyNo + 1, storyNo + 1) && !isMuseum) Leave();
}

void ScenarioController::OnGetQuestStoryMstList(int index, int number,
                                                std::function<void(const GetScenarioStoryMstRes&)> onFinish) {
  StartTask(AnswerWithPages(index, number, std::move(onFinish)));
}

// The callback is taken by value because it has to outlive the wait for the answer.
Routine ScenarioController::AnswerWithPages(int index, int number,
                                            std::function<void(const GetScenarioStoryMstRes&)> onFinish) {
  const auto answer = co_await Request(index, number);
  onFinish(answer ? *answer : GetScenarioStoryMstRes());
}

void ScenarioController::OnSkipButtonClicked() {
  // The task sets the flag itself, and only when it reaches an effect or the navigator. A skip on
  // a page that has a successor leaves it clear, so the last page can still start them.
  if (isMuseum && !isEffectOrNaviInitialized && scenarioManager->HasBegun()) StartTask(museumEffectOrNavigatorTalk());
  scenarioManager->OnScenarioSkip(isMuseum);
}

void ScenarioController::OnNextScene(bool isAllSkip) {
  using enum QuestViewType;
  if (isMuseum) return controls->museumButtonPartsView->SetFadeIn();  // a special action has ended the story
  // Stories of the other view types end with the page they are on, so no further one is looked
  // for.
  const bool hasPages = questViewType == Pre || questViewType == Post || questViewType == AreaIntroduction;
  if (isAllSkip || isTutorial || !hasPages) return Leave();
  StartTask(PlayNextPage());
}

// --- The museum

// A story's further pages come before the next story.
void ScenarioController::OnMuseumNextScenarioButton() {
  // Only the device is asked here. The base class moves to the next story in the museum's list.
  if (StoredPage(storyNo + 1).IsNull()) return BaseStoryController::OnMuseumNextScenarioButton();
  StartTask(PlayNextPage());
}

Routine ScenarioController::museumEffectOrNavigatorTalk() {
  const auto next = StoredPage(storyNo + 1);
  if (!next.IsNull()) co_return;  // the story goes on
  if (scenarioManager->CanPlayFinishEffect(next)) {
    // Set before the wait, so that another tap on skip during the effect does not start a second
    // run.
    isEffectOrNaviInitialized = true;
    scenarioManager->SetFadeImageVisible(true);
    co_await scenarioManager->PlayFinishEffect(next);
  }
  // The list index counts from 1, so in a list of 5 stories the navigator speaks only at index 5.
  if (IsLastInMuseum()) {
    naviExtension->Initialize(NavigatorTalkType::MainQuestClear, questStageMstId);
    isEffectOrNaviInitialized = true;
  }
  scenarioManager->SetFadeImageVisible(false);
}

// --- The ways out

void ScenarioController::Leave() {
  if (!BeginLeaving()) return;
  // Comes before the switch, because a tutorial goes its own way whatever the view type is.
  if (isTutorial) return void(StartTask(Extension::TransitionTutorialQuest(questStageMstId)));
  switch (questViewType) {
    case QuestViewType::Pre: return TransitionToQuestSceneAsCreateBattle();
    case QuestViewType::Post: return void(StartTask(TransitionPostNextScene()));
    case QuestViewType::MirrowA:
    case QuestViewType::MirrowB:
    case QuestViewType::MirrowC: return LeaveSideStory();
    case QuestViewType::AreaIntroduction:
      return Extension::TransitionToQuestStageMenuScene(questAreaMstId, questAreaIsEventArea);
    case QuestViewType::Ending: return void(KorvoCoroutine::Process(CrEndingProc(this)));
    case QuestViewType::None: break;
  }
  // None leads nowhere, so the player is told of a problem, and the popup's button goes to the
  // title.
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(
                                                                "問題が発生しました。\nトップページに戻ります。"),
                                                            .okAct = GoToTitle});
}

// Without a story there are no talks and movies around it either.
Routine ScenarioController::ForceTransitionNextToScene() {
  co_await Seconds(forcedExitDelay);
  // Leave calls BeginLeaving itself. The call below must therefore stay after this line; made
  // earlier, it would turn Leave into a step without effect.
  if (isTutorial || (questViewType != QuestViewType::Pre && questViewType != QuestViewType::Post)) co_return Leave();
  // The player may have left during the delay.
  if (!BeginLeaving()) co_return;
  if (questViewType == QuestViewType::Pre)
    GoToBattle(questStageMstId, deckDataId);
  else
    ToResult()();
}

void ScenarioController::TransitionToQuestSceneAsCreateBattle() const {
  // The callback copies the two ids instead of holding the screen, which no longer exists when the
  // movie ends.
  PlayMovieThen(MovieResourceType::afterQuestStartScenario, questStageMstId,
                [stage = questStageMstId, deck = deckDataId] {
                  GoToBattle(stage, deck);
                  if (EndingQuest::IsEndingQuestStage10(stage)) IEventMask::Instance()->Show(MaskType::Ending);
                });
}

Routine ScenarioController::TransitionPostNextScene() {
  // Copied before any wait, so that the last steps need nothing from this screen.
  const WayToResult next = ToResult();
  if (Extension::IsSpaceStarwispsStage(questStageMstId)) co_return next();
  // Initialize tells whether there is a talk to wait for. Without one the movie follows at once.
  if (naviExtension->Initialize(NavigatorTalkType::AfterQuestScenarioEnd, questStageMstId)) {
    scenarioManager->SetFadeImageVisible(true);
    co_await naviExtension->WaitEndNavigatorTalk();
  }
  PlayMovieThen(MovieResourceType::afterQuestEndScenario, questStageMstId,
                [next] { Instance()->StartTask(CheckAfterQuestScenarioMovieEndNavigatorTalk(next)); });
}

// On the screen that is there by then: after a movie, that of the movie.
Routine ScenarioController::CheckAfterQuestScenarioMovieEndNavigatorTalk(WayToResult next) {
  // The old screen's naviExtension went with it, so the navigator is taken from the current
  // screen.
  const auto navigator = NavigatorTalkControllerExtension::Of(*Instance());
  if (navigator->Initialize(NavigatorTalkType::AfterQuestScenarioMovieEnd, next.questStageMstId))
    co_await navigator->WaitEndNavigatorTalk();
  next();
}

// It outlasts the screen's own tasks, which end below the first movie.
Routine ScenarioController::CrEndingProc(Ref<ScenarioController> screen) {
  // Saved before the movies begin, so closing the program while they play does not lose it.
  Preferences::SetInt("EndingClearFlag", 1);
  Preferences::Save();
  screen->EndingBlackMask->GetObject().SetActive(true);
  // Both movies are extracted before the first one opens, so nothing has to be unpacked between
  // them.
  co_await CrAndroidMoviePreload(MoviePattern::EndingMovie);
  co_await CrAndroidMoviePreload(MoviePattern::StuffedrollMovie);

  // Shared with the callback, which may outlive this routine if the screen disappears first.
  const auto hasEnded = MakePtr<bool>(false);
  MovieResourceManager::OpenMovieScreen({.moviePattern = MoviePattern::EndingMovie,
                                         .onFinishMovie = [hasEnded] { *hasEnded = true; },
                                         .isOnAliveTransition = true});
  // Waits for the end of the movie and for this screen to be active again. The test for a lost
  // screen comes first, so that it is not dereferenced, and it also keeps the wait from going on
  // forever.
  co_await Until([&] { return !screen || (*hasEnded && screen->GetObject().IsActive()); });
  if (!screen) co_return;
  MovieResourceManager::OpenMovieScreen({.moviePattern = MoviePattern::StuffedrollMovie, .onFinishMovie = GoToTitle});
}

}  // namespace Varek::Controller::Scenario
