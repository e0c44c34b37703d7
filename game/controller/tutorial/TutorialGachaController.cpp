/*
 * Runs the tutorial's draw, which the player may repeat until one result is kept. OnStart lights
 * the hall while Open fetches tables and starts the guides' talk; the end of the talk leads to
 * LoadDraw, which builds the page. A draw gets its result from the server and presents it. From
 * there DrawAgain goes round once more, or Keep confirms the result and moves to the next scene.
 * models->afterError holds the loading step that is to be started again after an error.
 */
#include "game/controller/tutorial/TutorialGachaController.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/ui/AppearsWhole.h"
#include "engine/ui/CanvasGroup.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Tutorial {

using Net::Http::Mst::MstApi;
using Net::Http::Mst::MstTable;
using Net::Http::Tutorial::TutorialApi;
using View::Tutorial::TutorialGachaTransitionView;
using enum NavigatorType;

SCENE("TutorialGacha", TutorialGachaController);

namespace {

constexpr float plainMoveTime = 1.25f, pauseAfterTalk = 0.5f;
constexpr int placeOfFade = 10;  // over the page
constexpr int fileErrorText = 21087;

// The title has fetched only what it needs itself, and the large download comes later.
constexpr MstTable neededTables[] = {MstTable::ItemMst,
                                     MstTable::ArtMst,
                                     MstTable::CardMst,
                                     MstTable::SkillMst,
                                     MstTable::GachaMst,
                                     MstTable::GachaPickupMst,
                                     MstTable::GachaSeriesMst,
                                     MstTable::CardStoryMst,
                                     MstTable::CharacterStoryMst,
                                     MstTable::CharacterMst,
                                     MstTable::BannerMst,
                                     MstTable::GachaSpecialRewardMst,
                                     MstTable::GachaSerifMst,
                                     MstTable::GachaBonusMst,
                                     MstTable::NavigatorTalkMst,
                                     MstTable::NavigatorTalkStoryMst,
                                     MstTable::GachaStepupBonusMst,
                                     MstTable::LimitBreakSkillMst};

std::vector<NavigatorTalkData> TalkDataList() {
  constexpr auto talk = TalkMotion::Talk;
  return {{Duzavi, 0, talk, TalkEvent::None, false, "cv_tutorial@001"},
          {Duzavi, 1, talk, TalkEvent::None, false, "cv_tutorial@002"},
          {Reze, 2, talk, TalkEvent::None, false, "cv_tutorial@003"},
          {Reze, 0, TalkMotion::Laugh},
          {Duzavi, 3, talk, TalkEvent::None, false, "cv_tutorial@004"}};
}

}  // namespace

Routine TutorialGachaController::TransitionSequence(Transition transition) {
  // A move that brings data keeps the time its caller has set.
  if (!transition.data) transition.time = plainMoveTime;
  return GachaAnimationController::TransitionSequence(std::move(transition));
}

// --- The guides open the hall

void TutorialGachaController::OnStart() {
  // Two separate tasks, so the tables don't wait for the picture, nor the picture for the tables.
  StartTask(LightHall());
  StartTask(Open());
}

// The hall and the gears before it come out of the dark as soon as its picture is there.
Routine TutorialGachaController::LightHall() {
  const Ref<CanvasGroup> page = GetObject().NeedComponent<CanvasGroup>();
  const Ref<CanvasGroup> stage = gachaGeneralView->GachaAnimationBeforeResultParent().NeedComponent<CanvasGroup>();
  // Both are made invisible before the background exists, so nobody sees the hall without its
  // picture.
  page->SetAlpha(0);
  stage->SetAlpha(0);
  gachaAnimationBackgroundView = GenerateStartBackground();
  const auto hall = gachaAnimationBackgroundView->GetObject().AddComponent<AppearsWhole>();
  // The hall may be destroyed during the wait. That ends the wait too, and HasAppeared isn't
  // called on a dead reference.
  co_await Until([&] { return !hall || hall->HasAppeared(); });
  Tween::Fade(page, 1, TransitionTime);
  Tween::Fade(stage, 1, TransitionTime);
}

Routine TutorialGachaController::Open() {
  // Set before the first request, so that even its failure can lead back here. Music and talk come
  // after the fetch, so a failed fetch that is repeated doesn't start them twice.
  models->afterError = Guarded(this, [this] { StartTask(Open()); });
  if (!co_await FetchTables()) co_return;
  BgmManager::PlayTutorial();
  SeManager::PlayTutorialStart();
  models->InitMaster(true);
  presentation->ForgetReleasedJobs();
  // The talk begins only when this opening has ended.
  co_await tutorialGachaStart->Open();
  naviExtension->Initialize(TalkDataList(), true);
}

// Fetches the changed tables that this scene needs, and returns true only if all is complete. On
// false the caller just stops: an error popup, or a move that is already under way, leads on from
// there.
RoutineOf<bool> TutorialGachaController::FetchTables() {
  const auto changed = co_await Net::Http::MstVersion::MstVersionApi::CheckMstVersion({}, models->ShowErrors(), false);
  if (!changed) co_return false;
  // MstApi remembers failures between calls. Without this, those of an earlier try would still
  // count in the checks below.
  MstApi::ForgetFailures();
  for (const auto& table : changed->mstVersionSummaryList)
    if (std::ranges::count(neededTables, static_cast<MstTable>(table.mstTableId)) > 0)
      MstApi::GetMstList(table.mstTableId, false);
  // The requests above aren't awaited one by one; this waits until no connection is left.
  co_await Until([] { return !MstApi::IsConnection(); });
  if (MstApi::WasAnyGivenUp()) {  // maybe for the title, whose move begins a frame later
    co_await NextFrame();
    co_await NextFrame();
    // If a move has begun by now, its mask is up, and a popup for the same failure would only get
    // in its way.
    if (IEventMask::Instance()->CheckIsMask(MaskType::Transition)) co_return false;
  }
  // All three have to hold: with no table missing but one given up, the fetch still counts as
  // incomplete.
  const bool isComplete = MstApi::MissingTables().empty() && !MstApi::WasAnyGivenUp() && !MstApi::WasOutOfRoom();
  // Two cases leave here, and the returned value tells them apart: true when complete, false when
  // another popup is already open.
  if (isComplete || IsOpenPopup()) co_return isComplete;  // that popup leads on
  // The popup's OK runs afterError, which Open has set to start Open again.
  OnShowPopup(
      CommonOKPopupName,
      GeneralPopupView::InitData{
          .description = MstApi::WasOutOfRoom() ? LackOfRoom::Words() : LocalizationManager::Localize(fileErrorText),
          .okAct = models->afterError});
  co_return false;
}

void TutorialGachaController::OnNavigatorTalkFinished() { StartTask(LoadDraw()); }

// --- The page

Routine TutorialGachaController::LoadDraw() {
  co_await Seconds(pauseAfterTalk);
  // From here on an error repeats only this step, so the player doesn't have to hear the talk
  // again.
  models->afterError = Guarded(this, [this] { StartTask(LoadDraw()); });
  if (!co_await models->UserDataInitialize()) co_return;
  const auto top = co_await TutorialApi::GetGachaTopInfo({}, models->ShowErrors());
  if (top) GetGacheTopInfoCallback(*top);
}

void TutorialGachaController::GetGacheTopInfoCallback(
    const std::optional<GetTutorialGachaTopRes>& getTutorialGachaTopRes) {
  // An empty argument leaves the info received before in place, and the page is built from that.
  if (getTutorialGachaTopRes) recvedGetTutorialGachaTopRes = *getTutorialGachaTopRes;
  models->SetTop(Net::Http::Gacha::GetGachaTopRes::Of(recvedGetTutorialGachaTopRes));
  const auto draw = GachaMstModelRepository::GetBy(&Data::Mst::GachaMstRecord::gachaMstId, TutorialGachaMstId);
  // The condition also does work: it sets the current series, which Initialize needs below.
  // Without the series or the row of the draw there is no page to build, so the game returns to
  // the title.
  if (!models->SetCurrentGachaSeriesModel(TutorialGachaSeriesMstId) || !draw) return CommonUITools::GoToTitle();

  tutorialGachaStart->Leave();
  GenerateGachaTransitionView(GachaDefine::TutorialGachaPageName);
  gachaTransitionView->SetGachaPageSubjectView({});  // there are no banners to go back to
  gachaTransitionView->Initialize(models->currentGachaSeriesModel, models->gachaModel, models->gachaMstContainer, true);
  gachaTransitionView->GetComponent<TutorialGachaTransitionView>()->DrawButton()->SetMstModel(draw);
  GachaContext::Instance().SetNormalPickupSwipeMode();
}

// --- The draw

void TutorialGachaController::OnGachaButtonConfirmClick(const GachaMstModel& gachaMstModel,
                                                        Ref<View::Gacha::GachaConfirmPopupView>) {
  // A second tap must not start a draw on top of the one that is running.
  if (presentation->IsUnderWay()) return;
  // Kept for DrawAgain, which repeats the draw with the same model.
  tutorialGachaMstModelBuffer = gachaMstModel;
  // The two masks end at different times: a result takes down only Transition in
  // GachaExecPostProcessAdd, while ReturnToPage takes down both.
  IEventMask::Instance()->Show(MaskType::Scene);
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto& music = models->currentGachaSeriesModel->gachaSeriesDataRecord;
  Gacha::GachaPresentation::PlayGachaAnimationBGM(music.cueSheetName, music.cueName);
  presentation->SwapGachaAnimationBeforeResultPrefab(gachaMstModel->repeatCount);
  GachaContext::Instance().SetRopeSwipeMode();
  // Music, animation and swipe mode are already set for the draw when the answer comes. A failure
  // therefore goes through ReturnToPage, which undoes them, before the errors are shown.
  TutorialApi::QuarnTutorialGachaDrawnResult(
      Guarded(this, [this](const auto& drawn) { StartTask(draw->GachaExecPostProcess(drawn.gachaExecRes)); }),
      Guarded(this, [this](const auto& errors) {
        ReturnToPage();
        OnShowErrorPopup(errors);
      }));
}

// The page makes room. After another draw it has done so already.
void TutorialGachaController::GachaExecPostProcessAdd() {
  IEventMask::Instance()->Hide(MaskType::Transition);
  if (gachaTransitionView->GetObject().IsActive()) gachaGeneralView->PickupToResult();
}

void TutorialGachaController::ReturnToPage() {
  presentation->ResetGachaSceneAfterResult();
  // DrawAgain may have put the page away already; a page that is still there needs no return.
  if (!gachaTransitionView->GetObject().IsActive()) gachaTransitionView->ReturnToPickup();
  gachaTransitionView->GetComponent<TutorialGachaTransitionView>()->DrawButton()->SetInteractable(true);
  GachaContext::Instance().SetNormalPickupSwipeMode();
  // The draw had switched to the music of its series.
  BgmManager::PlayTutorial();
  IEventMask::Instance()->Hide(MaskType::Transition);
  IEventMask::Instance()->Hide(MaskType::Scene);
}

void TutorialGachaController::OnQuarnGacheRerollButtonClick() {
  // Either routine blocks both buttons. Otherwise a result could be kept while the next draw is
  // replacing it.
  if (drawingAgain.IsRunning() || keeping.IsRunning()) return;
  presentation->DestroyGachaResultView();
  presentation->ResetGachaSceneAfterResult();
  drawingAgain = StartTask(DrawAgain());
}

// Whoever has pulled the rope once needn't do it again.
Routine TutorialGachaController::DrawAgain() {
  co_await NextFrame();
  // Removes the masks that are still up from the draw before; OnGachaButtonConfirmClick shows its
  // own again.
  IEventMask::Instance()->HideAll();
  GachaContext::Instance().SetNormalPickupSwipeMode();
  // Passes a copy, because the method assigns its argument to tutorialGachaMstModelBuffer, and a
  // reference to that member would be assigned to itself.
  OnGachaButtonConfirmClick(GachaMstModel(tutorialGachaMstModelBuffer), {});
  co_await NextFrame();
  // If the draw has failed within this frame, ReturnToPage has brought the page back, and the
  // steps below must not put it away.
  if (!presentation->IsUnderWay()) co_return;
  presentation->OnExitPickupToResultTransition();
  // The wait also ends with the draw. If it only watched the surface, a failure could leave
  // drawingAgain running and both result buttons blocked.
  co_await Until([this] { return !presentation->IsUnderWay() || ropeSwipeSurfaceManager->GetObject().IsActive(); });
  // Asked again because the wait can end for either reason; the swipe stands in for the player's
  // pull only if the draw is still running.
  if (presentation->IsUnderWay()) pages->OnSwipe(SwipeDirection::Down, {});
}

void TutorialGachaController::OnGachaAllBooksResultConfirmClick() {
  if (!drawingAgain.IsRunning() && !keeping.IsRunning()) keeping = StartTask(Keep());
}

Routine TutorialGachaController::Keep() {
  // The mask belongs to the scope, so it goes on each way out, including the early return after an
  // error.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto kept = co_await TutorialApi::QuarnTutorialGachaExec({}, ShowErrors());
  // The result stays as it is, and since keeping then no longer runs, the player can confirm
  // again.
  if (!kept) co_return;
  // Put in its place before it is switched on, so it covers the page from its first frame.
  pageFadeMask->GetObject().SetSiblingIndex(placeOfFade);
  pageFadeMask->GetObject().SetActive(true);
  BgmManager::PlayCommon();
  OnTransitionSceneStart(SceneType::TutorialName);
}

}  // namespace Varek::Controller::Tutorial
