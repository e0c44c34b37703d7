/*
 * Plays a story page by page and then leads on to a movie, a battle or Mypage. Begin downloads
 * rows, movie and images, prepares the first page behind a mask and then calls SetStory, which
 * sets name, text, log, images, effects and voice of one page. OnUpdate moves on by itself in auto
 * mode, and OnNextButton does so on a press. Pausing goes through SetPause, which also halts the
 * effects. After the last page Leave undoes the view and moves on; GoOnWithoutStory is the shorter
 * way out when the story cannot be shown.
 */
#include "game/controller/novel/NovelController.h"

#include "engine/core/Time.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/net/novel/NovelMstApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/popup/PopupList.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::Controller::Novel {

using namespace View::Novel;
using namespace View::CommonCanvas;

SCENE("Novel", NovelController);

namespace {

constexpr Color dummyPopupMaskColor{1, 1, 1, 0.5f};

// Copies each record into a pointer of its own, so the models outlive the answer they came from.
template <class Row>
std::vector<Row> ModelsOf(const std::vector<typename Row::RecordClass>& records) {
  std::vector<Row> models;
  for (const auto& record : records) models.emplace_back(MakePtr<typename Row::RecordClass>(record));
  return models;
}

// Takes the rows by value, so filtering and sorting leave the lists of the whole story untouched.
// Orders 2, 1, 2 become 1, 2, 2, and the two equal rows keep their sequence.
template <class Row>
std::vector<Row> OnPage(std::vector<Row> rows, const NovelStoryMstModel& page) {
  std::erase_if(rows, [&](const Row& row) { return row->novelStoryMstId != page->novelStoryMstId; });
  std::ranges::stable_sort(rows, {}, &Row::Order);
  return rows;
}

// The first match wins if a stage has several. Stage 0 means that no battle follows, so it gets an
// empty movie even if a row has the value 0.
MovieResourceManager::Movie MovieAfter(int questStageMstId) {
  const auto movies = Model::Mst::MovieResourceMstModelRepository::GetWhere([=](const auto& row) {
    return row.type == static_cast<int>(MovieResourceType::afterNovelScene) && row.value == questStageMstId;
  });
  return questStageMstId == 0 || movies.empty() ? MovieResourceManager::Movie() : movies.front();
}

void StartBattle(const NovelInitialData& data) {
  QuestOutBattleControllerExtension::TransitionToQuestSceneAsCreateBattle(data.questStageMstId, data.deckDataId, false);
}

// By an HTTP error such as 404. Of a session that is over the player is told.
bool IsTurnedAway(const KorvoHttpException& error) {
  // A 404 gives true, a 401 gives false, and so does an error with any reason other than
  // ClientError.
  constexpr int unauthorized = 401;
  return error.ErrorReason() == KorvoHttpException::Reason::ClientError && error.StatusCode() != unauthorized;
}

}  // namespace

void NovelController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) opened = *initial;
}

// --- Before the first page

Routine NovelController::Begin() {
  // False means that the handlers in DownloadStory already decide what comes next, so nothing may
  // be started here.
  if (!co_await DownloadStory()) co_return;
  if (storyMstModelList.empty()) co_return GoOnWithoutStory();
  // Fetched before the story begins, so that Leave can play it without a wait.
  if (const auto movie = MovieAfter(opened.questStageMstId))
    co_await ResourceFileDownloadManager::Instance().DownloadMovieResourceFileByResourceName(
        MovieResourceManager::GetResourceName(movie));
  if (!co_await DownloadImages()) co_return GoOnWithoutStory();
  co_await PrepareFirstPage();

  const auto naviExtension = NavigatorTalkControllerExtension::Of(*this);
  // The talk has to end before music and fade begin.
  if (naviExtension->Initialize(NavigatorTalkType::BeforeNovel, opened.questStageMstId))
    co_await naviExtension->WaitEndNavigatorTalk();
  soundManager.PlayBgm();
  pageView->Turn(true);
  co_await pageView->FadeIn(NovelDefine::FadeDuration);
  // Comes after the fade, so that the text does not start to run while the page is still dark.
  SetStory(0);
}

// False without an answer. The message about a refusal leads on; whoever gives a lost connection up goes to the title.
RoutineOf<bool> NovelController::DownloadStory() {
  const Callback<> goOn = Guarded(this, [this] { GoOnWithoutStory(); });
  const auto fail = [goOn](IBriscAPI& call, const KorvoHttpException& error) {
    if (IsTurnedAway(error)) return goOn();
    call.MakeActive();  // it may be repeated
    // A cast to a reference throws std::bad_cast for a call that is no BriscAPI.
    dynamic_cast<BriscAPI&>(call).Handlers.DefaultErrorHandler(call, error);
  };
  const auto story = co_await NovelMstApi::GetMstApi(opened.storyIndex, {}, ShowErrors(goOn), {.onConnectError = fail});
  if (!story) co_return false;
  storyMstModelList = ModelsOf<NovelStoryMstModel>(story->storyMstList);
  imageMstModelList = ModelsOf<NovelImageMstModel>(story->imageMstList);
  effectMstModelList = ModelsOf<NovelEffectMstModel>(story->effectMstList);
  co_return true;
}

// False when the player would rather do without the story.
RoutineOf<bool> NovelController::DownloadImages() {
  // Ends in two ways: all images are there, or the player agrees to skip. Saying no to both
  // questions starts another attempt.
  for (;;) {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto failed = co_await spriteManager.Load(*this, imageMstModelList, storyMstModelList);
    if (failed.empty()) co_return true;
    // Lowered so that the questions can be answered; the next round raises it again.
    IEventMask::Instance()->Hide(MaskType::Transition);
    if (co_await Ask(NovelDefine::DownloadSpriteRetryDescription)) continue;
    if (co_await Ask(NovelDefine::DownloadSpriteSkipDescription)) co_return false;
  }
}

RoutineOf<bool> NovelController::Ask(const char* question) {
  // Shared by the routine and both popup actions, so an action may still write to it after the
  // routine is gone. Empty means not yet answered, which keeps it apart from a no.
  const auto answer = MakePtr<std::optional<bool>>();
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(question),
                                         .okAct = [answer] { *answer = true; },
                                         .cancelAct = [answer] { *answer = false; }});
  co_await Until([&] { return answer->has_value(); });
  co_return **answer;
}

Routine NovelController::PrepareFirstPage() {
  pageParts->GetTransform().Stretch();  // also over the strips of a long screen
  pageView->Init();
  NovelViewUtil::HorizontalRotationRectTransform(popupParts->GetTransform());
  TalkWindow().Init();
  pageView->stillView->Init(imageMstModelList);
  pageView->configWindow->Init();
  co_await soundManager.Init(storyMstModelList);
  // Images and effects of the first page are set here so that the fade already shows them.
  // SetStory(0) sets them again together with the text.
  SetStoryImage(storyMstModelList.front());
  SetStoryEffect(storyMstModelList.front());
  // The mask stays until the effects of the first page have run to their end.
  co_await effectSequence;
  IEventMask::Instance()->Hide(MaskType::Transition);
}

// --- Pages

void NovelController::SetStory(size_t number) {
  // The number must lie within the list, as nothing checks it here. Begin passes 0 after ruling
  // out an empty list, and SetNextStory is called behind IsNextStoryEnabled.
  storyNo = number;
  const auto& page = currentStoryMstModel = storyMstModelList[number];
  // A key without an entry leaves the name window as it was.
  for (const auto& [key, name] : NovelDefine::speakerNameDict)
    if (key == page.NameKey()) TalkWindow().NameWindow().SetNameText(LocalizationManager::Localize(name));
  TalkWindow().SetText(page->storyText, NovelDefine::TalkTextDuration);
  pageView->logWindow->AddLog(page);
  SetStoryImage(page);
  SetStoryEffect(page);
  soundManager.PlayStorySound(page, true);
  // On the last page auto mode would have nowhere to go. OnNextButton would also spend the next
  // press on switching it off instead of leaving.
  if (!IsNextStoryEnabled()) SetAuto(false);
}

void NovelController::SetStoryImage(const NovelStoryMstModel& page) {
  for (const auto& image : OnPage(imageMstModelList, page))
    pageView->stillView->SetView(spriteManager.GetStillSprite(image.Key()), static_cast<float>(image->positionX),
                                 static_cast<float>(image->positionY), image.Order());
}

void NovelController::SetStoryEffect(const NovelStoryMstModel& page) {
  const auto effects = OnPage(effectMstModelList, page);
  // A page without effects lets those of an earlier page run on.
  if (effects.empty()) return;
  // Two sequences at once would both drive the same stills and window.
  effectSequence.Stop();
  effectSequence = StartTask(PlayEffects(effects));
}

// The effects are taken by value, because the list in SetStoryEffect is gone while this routine
// still waits. They run one after another, and each delay counts from the end of the effect
// before.
Routine NovelController::PlayEffects(std::vector<NovelEffectMstModel> effects) {
  const Ref<NovelStillView> stills = pageView->stillView;
  for (const auto& effect : effects) {
    // Time counts only outside a pause. With a delay of 0.5 and a pause after 0.2, another 0.3
    // passes once the pause is over.
    for (double effectDelayTimer = 0; isPaused || effectDelayTimer < effect.Delay();) {
      if (!isPaused) effectDelayTimer += Time::Delta();
      co_await NextFrame();
    }
    if (effect.IsShake()) TalkWindow().Shake(effect.Duration());
    // A scale of 0 or less means that this effect has no zoom.
    if (effect.Scale() > 0)
      stills->Zoom(static_cast<float>(effect->positionX), static_cast<float>(effect->positionY), effect.Scale(),
                   effect.Duration());
    TalkWindow().SetWait(effect.IsWait());
    // Holds the next effect back until both shake and zoom are over.
    co_await Until([&] { return !TalkWindow().IsShaking() && !stills->IsZooming(); });
  }
  TalkWindow().SetWait(false);
}

void NovelController::OnUpdate() {
  if (!IsReading()) return;
  for (SceneObject* part : {&pageView->GetObject(), &*popupParts}) NovelViewUtil::FitSideways(part->GetTransform());
  // Neither the arrow nor the next page comes before both text and voice have ended.
  if (TalkWindow().IsPlayingText() || soundManager.IsPlayingStorySound(currentStoryMstModel, true)) return;
  // Without auto mode, or on the last page, the player has to press; the arrow says so.
  if (!autoFunction.IsEnabled() || !IsNextStoryEnabled()) return TalkWindow().SetVisibleArrowIcon(true);
  if (autoFunction.UpdateTimer(Time::Delta())) SetNextStory();
}

void NovelController::SetAuto(bool on) {
  autoFunction.SetEnabled(on);
  TalkWindow().SetAuto(on);
}

void NovelController::SetPause(bool pause) {
  // Auto mode is switched off by a pause and does not come back when the pause ends.
  if (pause) SetAuto(false);
  isPaused = pause;
  TalkWindow().SetPause(pause);
  pageView->stillView->SetPause(pause);
}

// --- What the player does

void NovelController::OnNextButton() {
  if (!IsReading() || IsMoveEffect()) return;
  if (autoFunction.IsEnabled()) return SetAuto(false);
  if (!TalkWindow().IsVisible()) return TalkWindow().SetVisible(true);
  if (TalkWindow().IsPlayingText()) return TalkWindow().ImmediateVisibleText();
  if (IsNextStoryEnabled()) return SetNextStory();
  StartTask(Leave());
}

void NovelController::OnHideButton() {
  if (IsReading()) TalkWindow().SetVisible(false);
}

void NovelController::OnAutoButton() {
  if (!IsReading()) return;
  SetAuto(!autoFunction.IsEnabled());
  soundManager.PlaySe(SECueName::OK);
}

// Opening and closing a window are mirror images: pause and hide the talk, then resume and show
// it. The sound belongs to opening only.
void NovelController::MakeRoomForWindow(bool isOpen) {
  SetPause(isOpen);
  TalkWindow().SetVisible(!isOpen);
  if (isOpen) soundManager.PlaySe(SECueName::OK);
}

void NovelController::OnLogButton() {
  if (!IsReading()) return;
  MakeRoomForWindow(true);
  pageView->logWindow->SetVisible(true);
}

void NovelController::OnLogCloseButton() {
  MakeRoomForWindow(false);
  pageView->logWindow->SetVisible(false);
}

void NovelController::OnConfigOpenButton() {
  if (!IsReading()) return;
  MakeRoomForWindow(true);
  pageView->configWindow->SetVisible(true);
}

void NovelController::OnConfigCloseButton() {
  MakeRoomForWindow(false);
  pageView->configWindow->SetVisible(false);
}

void NovelController::OnShowDummyPopup(NovelError error) {
  // The pause check also keeps a second popup from opening over the first, which would store the
  // changed mask color as the one to restore.
  if (!IsReading() || isPaused) return;
  SetPause(true);
  const auto mask = popupParts->Child("PopupBackgroundMask")->GetComponent<Image>();
  // The color is captured here, before the line below replaces it, so that closing the popup
  // brings the old one back.
  const auto resume = [this, mask, color = mask->Color()] {
    SetPause(false);
    mask->SetColor(color);
  };
  mask->SetColor(dummyPopupMaskColor);
  OnShowPopup(NovelDefine::NovelDummyPopupName, NovelDummyPopupView::InitData{error, Guarded(this, resume)});
  soundManager.PlaySe(SECueName::Error);
}

// --- After the last page

Routine NovelController::Leave() {
  isLeaving = true;
  co_await pageView->FadeOut(0, Color::Black());
  pageView->Turn(false);
  pageView->Final();
  // Undoes the rotation made in PrepareFirstPage, because the screens that follow are upright.
  NovelViewUtil::ReturnVerticalRectTransform(popupParts->GetTransform());
  const auto movie = MovieAfter(opened.questStageMstId);
  // Also the normal end of a story that has no movie to play.
  if (!MovieResourceManager::IsCanPlay(movie)) co_return GoOnWithoutStory();
  // Takes a copy of the data and no pointer to the controller, so the battle can start without
  // this screen.
  MovieResourceManager::OnAliveTransitionPlayMovie(movie, [data = opened] {
    BackCanvas::Instance()->SetBackground(BackType::Default);
    StartBattle(data);
  });
}

// Stage 0 has no battle to go to, so the player returns to Mypage; any other stage starts its
// battle with the chosen deck.
void NovelController::GoOnWithoutStory() {
  if (opened.questStageMstId == 0)
    OnTransitionSceneStart(SceneType::Mypage);
  else
    StartBattle(opened);
}

}  // namespace Varek::Controller::Novel
