/*
 * Plays the show of a draw, from the closing of the draw's popup to the last confirmed result. Two
 * strands run side by side: the animators report their states, while Prepare stores the server's
 * answer and loads pictures; they meet in OnGachaAnimationBegin. The stored answer is then shared
 * by the steps until ResetGachaSceneAfterResult clears it. An opened book passes through a chain
 * of announcements, first a new job, then a rare card, and a callback kept for the end of that
 * chain decides what follows.
 */
#include "game/controller/gacha/GachaPresentation.h"

#include <algorithm>

#include "common/data/Rdb.h"
#include "common/manager/sound/SoundManager.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/asset_bundle/gacha/GachaAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/ControllerFsm.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/event_handler/common/GeneralPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/util/Awaited.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/gacha/GachaPopupData.h"
#include "game/view/gacha/GachaRefusePopupView.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"

namespace Varek::Controller::Gacha {

using namespace View::Gacha;
using Show = GachaAnimationBeforeResultController;

GachaAnimationController& GachaPresentation::Screen() const { return *GetComponent<GachaAnimationController>(); }

// --- The stage is set

void GachaPresentation::SwapGachaAnimationBeforeResultPrefab(int repeatCount) {
  // The new show is created and active before the background goes, so the stage isn't left empty
  // in between. The controller's reference is emptied before the object is destroyed.
  LoadGachaAnimationBeforeResultController(repeatCount);
  gachaAnimationBeforeResultController->GetObject().SetActive(true);
  if (const auto hall = std::exchange(Screen().gachaAnimationBackgroundView, {})) hall->GetObject().Destroy();
}

void GachaPresentation::LoadGachaAnimationBeforeResultController(int repeatCount) {
  const auto& general = Screen().gachaGeneralView;
  const auto show = GachaAnimationPrefabFactory::CreateAnimationRootPrefab(repeatCount, *Screen().models->gachaModel);
  gachaAnimationBeforeResultController = show;
  show->GetObject().SetParent(&general->GachaAnimationResultParent(), false);
  show->SetGachaConversationView(general->GachaConversationView());
  // The search includes inactive objects, so animators that are switched on later are fitted as
  // well. Those of a Figure are left out.
  for (const auto& animator : show->GetObject().GetComponentsInChildren<Animator>(true))
    if (!animator->GetComponent<Figure>()) animator->GetObject().AddComponent<ControllerFsm>();
  // The prefab needs at least one camera; the first one found gets the field of view.
  GachaGeneralView::SetCameraFieldOfView(show->GetObject().GetComponentsInChildren<Camera>(true).at(0));
}

void GachaPresentation::PlayGachaAnimationBGM(const std::string& cueSheetName, const std::string& cueName) {
  // The sheet must be loaded before a cue from it is played.
  SoundManager::Instance()->LoadCueSheet(cueSheetName);
  SoundManager::Instance()->Play(cueSheetName, cueName);
}

// The transition begins only after the popup has been hidden. Without a popup nothing starts.
void GachaPresentation::StartGachaAnimation(Ref<View::Common::PopupView> popupView) {
  if (!popupView) return;
  Screen().OnHidePopup(popupView, Guarded(this, [this] {
                         Screen().gachaGeneralView->PickupToResult();
                         Screen().pages->FadeoutPickupSpine();
                       }));
}

void GachaPresentation::OnExitPickupToResultTransition() {
  SetHeaderFooter(false);
  Screen().gachaTransitionView->ToGachaAnimation();
  const auto& series = Screen().models->currentGachaSeriesModel;
  // A recycling has its own opening and returns here, so the ordinary show isn't started for it.
  if (series && series->Group() == GachaContext::GachaGroup::RecycleStepup) return Screen().recycling->StartAnimation();
  gachaAnimationBeforeResultController->StartAnimation();
}

void GachaPresentation::SetHeaderFooter(bool enable) {
  HeaderCanvas::Instance()->SetActive(enable);
  FooterCanvas::Instance()->SetActive(enable);
}

// --- Its pictures

Routine GachaPresentation::Prepare(GachaExecRes answer) {
  // From this line on OnGachaAnimationBegin can proceed, as it waits for the answer and not for
  // the pictures.
  gachaExecRes = std::move(answer);
  // The card pictures start loading at once, while the lines below still wait for the show. They
  // are awaited last, so the two loads overlap.
  const TaskHandle pictures = StartTask(LoadCardImage(gachaExecRes->gachaDetailLog));
  // The costume's textures are put on the show, so it has to exist first.
  co_await Until([this] { return static_cast<bool>(gachaAnimationBeforeResultController); });
  if (gachaExecRes->costumeParam) co_await StartTask(LoadAllSpineAtlasTexture());
  co_await pictures;
}

// The map is shared, so it stays alive for a load that is still running even if the routine that
// started it has gone. Weapons and other cards take their pictures from different loaders.
static Routine LoadPicture(CardMstModel card, std::shared_ptr<GachaPresentation::Pictures> pictures) {
  const auto picture = card.IsWeapon()
                           ? co_await CardAssetLoader::LoadCardLSprite(card)
                           : co_await CardAssetLoader::LoadCardCrystalSprite(card->assetBundleName, card->resourceName);
  if (picture) pictures->emplace(card->cardMstId, picture);
}

// All at once. What is missing is left out, and its card shows none.
Routine GachaPresentation::LoadCardImage(Results gachaDetailLog) {
  // Pictures are gathered aside and replace the member in one step at the end, so a half-filled
  // set is never seen there.
  const auto pictures = std::make_shared<Pictures>();
  std::map<int, TaskHandle> loads;
  for (const auto& result : gachaDetailLog) {
    const auto card = Screen().models->gachaMstContainer->CardMstModelList().Find(result.objectId);
    // A card drawn twice is loaded once: results 101, 101 and 205 start two loads. Unknown cards
    // start none.
    if (card && !loads.contains(result.objectId)) loads[result.objectId] = StartTask(LoadPicture(card, pictures));
  }
  // The loads are already running, so waiting for them in turn takes about as long as the slowest,
  // not the sum.
  for (const auto& [id, load] : loads) co_await load;
  cardResultImageDictionnary = std::move(*pictures);
}

// The show may have been destroyed while the texture was loading, so it is checked after the wait.
// The member pointer lets one routine serve the three parts of the costume.
static Routine Dress(RoutineOf<TexturePtr> load, Ref<Show> show, void (Show::*wear)(const TexturePtr&)) {
  const TexturePtr texture = co_await std::move(load);
  if (show) (show.Get()->*wear)(texture);
}

// Needs a costume in the answer, which Prepare checks before calling. The three textures load side
// by side.
Routine GachaPresentation::LoadAllSpineAtlasTexture() {
  const auto& costume = *gachaExecRes->costumeParam;
  const auto& show = gachaAnimationBeforeResultController;
  co_await Util::InTime(
      {StartTask(Dress(GachaAssetLoader::LoadDuzaviSpineAtlasTexture(costume), show, &Show::SetDuzaviSpineTexture)),
       StartTask(Dress(GachaAssetLoader::LoadRezeSpineAtlasTexture(costume), show, &Show::SetRezeSpineTexture)),
       StartTask(
           Dress(GachaAssetLoader::LoadRezeHeadSpineAtlasTexture(costume), show, &Show::SetRezeHeadSpineTexture))});
}

// --- What its animators reach

void GachaPresentation::OnEnterState(const AnimatorStateInfo& state) {
  // An opened book is handled before the show is checked, so it also counts when this show is
  // absent. The states below need the show.
  if (Show::IsOpenedBookState(state)) return OnBookOpened();
  if (!gachaAnimationBeforeResultController) return;
  if (Show::IsAnimationWaitingState(state)) return void(StartTask(OnGachaAnimationBegin()));
  if (Show::IsOneBookResultWaiting(state)) return OnOneGachaResult();
  if (Show::IsMultipleBookResultWaiting(state)) return OnTenGachaResult();
  if (Show::IsEndState(state)) return Screen().drawEnd->OnGachaEnd();
  if (Show::IsWaitingState(state)) Screen().gachaGeneralView->GachaConversationView()->SetConversationSkipSurface(true);
}

void GachaPresentation::OnExitState(const AnimatorStateInfo& state) {
  // Leaving this transition is what starts the show, and it is recognised whether or not the show
  // exists yet.
  if (state.IsName(GachaDefine::PickupToResultTransition)) return OnExitPickupToResultTransition();
  if (gachaAnimationBeforeResultController && Show::IsWaitingState(state))
    Screen().gachaGeneralView->GachaConversationView()->OnGachaConversationEnd();
}

void GachaPresentation::OnGachaConversationSkipButtonClick() {
  // The surface is switched off first, so one tap skips once. Entering the next waiting state
  // switches it on again.
  Screen().gachaGeneralView->GachaConversationView()->SetConversationSkipSurface(false);
  gachaAnimationBeforeResultController->SkipConversation();
}

// The animator may get here before the server has answered, so this waits. The books are set up
// before the rope can be pulled, and the mask goes last, when a swipe has something to act on.
Routine GachaPresentation::OnGachaAnimationBegin() {
  co_await Until([this] { return gachaExecRes.has_value(); });
  ToGachaAnimation();
  Screen().ropeSwipeSurfaceManager->GetObject().SetActive(true);
  GachaContext::Instance().SetRopeSwipeMode();
  IEventMask::Instance()->Hide(MaskType::Scene);
}

void GachaPresentation::ToGachaAnimation() {
  // The answer is handed over first; whether there is a single book is asked only afterwards.
  // SetCondition follows once the launch has set its values.
  gachaAnimationBeforeResultController->ToGachaAnimation(*gachaExecRes, *Screen().models->gachaMstContainer);
  if (gachaAnimationBeforeResultController->GetOneGachaBook())
    LaunchOneGachaAnimation();
  else
    LaunchTenGachaAnimation();
  gachaAnimationBeforeResultController->SetCondition();
}

void GachaPresentation::LaunchOneGachaAnimation() {
  const auto& param = gachaExecRes->singleGachaAnimationParam;
  const auto& results = gachaExecRes->gachaDetailLog;
  // The head falls only when both flags are set; isSS alone isn't enough.
  gachaAnimationBeforeResultController->SetIsHeadFall(param.isSS && param.isFallingHeadAnimation);
  gachaAnimationBeforeResultController->SetOneBookRarity(
      !results.empty() && GachaBookRow::IsRare(results[0], *Screen().models->gachaMstContainer));
}

// The result view is made before the books are shown, because its automatic mode is switched off
// right here. A single draw makes it only when its result is due.
void GachaPresentation::LaunchTenGachaAnimation() {
  GenerateGachaResultView();
  gachaResultView->SetAutomaticModeOn(false);
  const auto& param = gachaExecRes->multiGachaAnimationParam;
  const bool isHeadFall = param.isExtraAnimation && param.isFallingHeadAnimation,
             isSimple = param.isExtraAnimation && !param.isFallingHeadAnimation && !param.isReverseAnimation;
  // Without the extra animation the two flags are false and true, whatever else is set. With it,
  // falling gives true and false, neither falling nor reverse gives false and true, and reverse
  // alone gives false and false.
  gachaAnimationBeforeResultController->LaunchTenGachaAnimation(isHeadFall, !param.isExtraAnimation || isSimple,
                                                                *gachaExecRes, *Screen().models->gachaMstContainer);
}

void GachaPresentation::Launch() { gachaAnimationBeforeResultController->Launch(); }

// --- The results

void GachaPresentation::GenerateGachaResultView() {
  // Both kinds of draw may call this; a view that already exists is kept. The tutorial flag is set
  // before the view becomes active.
  if (gachaResultView) return;
  gachaResultView = Instantiate(Screen().gachaGeneralView->GachaResultViewPrefab(), Screen().pageParts.Get());
  gachaResultView->isTutorial = Screen().models->currentGachaSeriesModel->IsTutorialGacha();
  gachaResultView->GetObject().SetActive(true);
}
// The pictures go with the view. A second call finds the member empty and destroys nothing.
void GachaPresentation::DestroyGachaResultView() {
  cardResultImageDictionnary.clear();
  if (const auto view = std::exchange(gachaResultView, {})) view->GetObject().Destroy();
}

const GachaDetailLogRecord* GachaPresentation::RecordOf(const CardResult& tile) const {
  // A negative order turns into a huge number and fails the range check: with 3 results, orders 0
  // to 2 find a record, while -1 and 3 give null. The pointer leads into the stored answer and
  // must not be kept beyond its reset.
  const auto place = static_cast<size_t>(tile->CurrentBookOrder());
  return gachaExecRes && place < gachaExecRes->gachaDetailLog.size() ? &gachaExecRes->gachaDetailLog[place] : nullptr;
}

void GachaPresentation::OnOneGachaResult() {
  GenerateGachaResultView();
  if (gachaExecRes->gachaDetailLog.empty()) return ShowAllBooksResult();
  const GachaDetailLogRecord record = gachaExecRes->gachaDetailLog[0];
  const auto card = Screen().models->gachaMstContainer->CardMstModelList().Find(record.objectId);
  // The callback must be in place before the check below, which calls it at once when there is
  // neither a job nor a rare card to announce.
  bookOpenCallback = Guarded(this, [this, card] { ShowOneBookResult(card); });
  CheckIfJobResultCard(card, record);
}

// A card that this client doesn't know yet has no name: then there is only the panel that says so much as is known.
void GachaPresentation::ShowOneBookResult(const CardMstModel& card) {
  if (!card) return ShowAllBooksResult();
  gachaAnimationBeforeResultController->SetOneBookResult(cardResultImageDictionnary, card);
  gachaResultView->ShowOneBookResult(gachaExecRes->gachaMstId, card, *Screen().models->gachaMstContainer,
                                     gachaExecRes->step, *Screen().models->currentGachaSeriesModel);
  SetOneBookResultOkButton();
}

// The notices after the draw are given here for a single book with a known card; otherwise
// ShowAllBooksResult gives them.
void GachaPresentation::SetOneBookResultOkButton() {
  TellAfterBooks(gachaExecRes->gachaDetailLog, gachaExecRes->isReviewPromotion);
  gachaAnimationBeforeResultController->SetOneBookResultDetailButton(true);
  gachaResultView->GachaOneBookResultView()->EnableOkButton();
}

void GachaPresentation::OnTenGachaResult() {
  gachaAnimationBeforeResultController->SetAllBooksCameraCanvas();
  // With no books there is nothing to tap, and the player would be stuck without this jump to the
  // panel.
  if (gachaAnimationBeforeResultController->AllBookOpen()) return ShowAllBooksResult();  // without any book
  gachaAnimationBeforeResultController->SetAllBookEnable(true);
  gachaResultView->EnableOpenAllButton(true);
}

void GachaPresentation::ShowAllBooksResult() {
  TellAfterBooks(gachaExecRes->gachaDetailLog, gachaExecRes->isReviewPromotion);
  // Opening the last book disabled the row, so it is enabled again under the panel.
  gachaAnimationBeforeResultController->SetAllBookEnable(true);
  gachaResultView->ShowAllBooksResult(gachaExecRes->gachaMstId, *Screen().models->gachaMstContainer, gachaExecRes->step,
                                      *Screen().models->currentGachaSeriesModel);
}

// --- A book

void GachaPresentation::OnGachaResultOpenBookButtonClick(CardResult tile) {
  const auto* record = RecordOf(tile);
  // A tile without a record, or one opened before, is ignored. An accepted one goes on after its
  // announcements as if its result had been confirmed.
  if (!record || tile->Opened()) return;
  OpenBook(tile, *record, *gachaAnimationBeforeResultController,
           {this, &GachaPresentation::OnGachaOneBookResultConfirmClick});
}

// Buttons and books are locked first, so no second book can be opened while this one is announced.
// The caller names the row and what follows afterwards; that follow-up has to unlock them.
void GachaPresentation::OpenBook(CardResult tile, const GachaDetailLogRecord& record, GachaBookRow& row,
                                 Callback<> afterBook) {
  gachaResultView->EnableOpenAllButton(false);
  gachaResultView->EnableRecycleOpenAllButton(false);
  row.SetAllBookEnable(false);
  const auto card = Screen().models->gachaMstContainer->CardMstModelList().Find(record.objectId);
  // Runs at the end of the announcements. A card that isn't known gets no picture on its tile, but
  // the follow-up still comes.
  bookOpenCallback = Guarded(this, [this, tile, card, afterBook, row = Ref<GachaBookRow>(&row)] {
    if (card) row->SetOpenBookResult(cardResultImageDictionnary, tile, card);
    afterBook();
  });
  // The check waits until the animator reports the book as opened. Both callbacks are set before
  // Open, so that report finds them ready.
  bookOpenRareCheckCallback = Guarded(this, [this, card, record] { CheckIfJobResultCard(card, record); });
  tile->Open();
}

void GachaPresentation::OnBookOpened() {
  // The callback is taken out before it runs, so a repeated report of the same state does nothing.
  if (const auto check = std::exchange(bookOpenRareCheckCallback, {})) check();
}

// More than a question: a new job is remembered here, so ask once for each result. If two results
// release job 12, the first gives true and the second false. The list is cleared when the scene is
// reset.
bool GachaPresentation::IsJobRelease(const GachaDetailLogRecord& record) {
  const int job = record.releaseCharacterMstId;
  if (!record.isNewCharacter || std::ranges::count(jobReleaseList, job) > 0) return false;
  jobReleaseList.push_back(job);
  return true;
}

void GachaPresentation::CheckIfJobResultCard(const CardMstModel& card, const GachaDetailLogRecord& record) {
  const auto job =
      IsJobRelease(record) ? CharacterModelRepository::GetByCharacterMstId(record.releaseCharacterMstId) : nullptr;
  // A job that the repository doesn't know is passed over, and the chain goes on with the rarity.
  if (job)
    gachaResultView->ShowJobReleaseResult(card, job, record);
  else
    CheckIfRareResultCard(card, record);
}
void GachaPresentation::OnJobReleaseConfirmButtonClick(const CardMstModel& card, const GachaDetailLogRecord& record) {
  // Copies are taken before the view is hidden, since the references may belong to what is being
  // put away.
  const auto confirmed = card;
  const auto drawn = record;
  gachaResultView->HideJobReleaseResult();
  CheckIfRareResultCard(confirmed, drawn);
}

// A missing picture is passed on as null. For a rare card the chain stops here with the callback
// still stored, and OnGachaRareCardGetConfirmClick resumes it; otherwise it runs at once.
void GachaPresentation::CheckIfRareResultCard(const CardMstModel& card, const GachaDetailLogRecord& record) {
  const auto found = cardResultImageDictionnary.find(record.objectId);
  const SpritePtr picture = found == cardResultImageDictionnary.end() ? nullptr : found->second;
  if (card && card.IsSRarity()) return gachaResultView->ShowSRareCardResult(card, picture, record);
  if (card && card.IsOverSSRarity()) return gachaResultView->ShowSSRareCardResult(card, picture, record);
  // Taken out before the call, because the callback may store a new one while it runs.
  if (const auto next = std::exchange(bookOpenCallback, {})) next();
}
void GachaPresentation::OnGachaRareCardGetConfirmClick(const CardMstModel&, const GachaRecord&,
                                                       Callback<> nightmareDestroyCallback) {
  // The effect beside the card, if one was given, is removed before the card's own view is hidden.
  if (nightmareDestroyCallback) nightmareDestroyCallback();
  gachaResultView->HideRareCardResult();
  if (const auto next = std::exchange(bookOpenCallback, {})) next();
}

// The crossroads after each book. A single draw ends, and a finished row shows further results or
// the panel. Otherwise the next book opens by itself in automatic mode, or the lock set by
// OpenBook is lifted for the player.
void GachaPresentation::OnGachaOneBookResultConfirmClick() {
  const auto& show = gachaAnimationBeforeResultController;
  gachaResultView->GachaOneBookResultView()->GetObject().SetActive(false);
  if (show->GetOneGachaBook()) return void(StartTask(EndBooks({show.Get(), &Show::ResetOneBookResult})));
  if (show->AllBookOpen()) {
    if (!AnnounceNextWithoutBook()) ShowAllBooksResult();
    return;
  }
  if (gachaResultView->AutomaticModeOn()) return OpenNextBook();
  gachaResultView->EnableOpenAllButton(true);
  show->SetAllBookEnable(true);
}

// The server may send more results than there are books. What is rare among them is announced nevertheless.
bool GachaPresentation::AnnounceNextWithoutBook() {
  const auto& results = gachaExecRes->gachaDetailLog;
  // The books cover the first results, and the counter moves on behind them. With 10 books and 12
  // results, places 10 and 11 are announced; then 12 is reached, false is returned and the panel
  // comes.
  const size_t next = gachaAnimationBeforeResultController->GachaAllBooksResultView().size() + announced;
  if (next >= results.size()) return false;
  // Counted before the chain starts: a common card comes back here within the same call, and would
  // otherwise be announced again and again.
  announced++;
  bookOpenCallback = {this, &GachaPresentation::OnGachaOneBookResultConfirmClick};
  CheckIfJobResultCard(Screen().models->gachaMstContainer->CardMstModelList().Find(results[next].objectId),
                       results[next]);
  return true;
}

// Starts the run with one book. Each opened book comes back to OnGachaOneBookResultConfirmClick,
// which opens the next while automatic mode is on.
void GachaPresentation::OnGachaAllBooksAutomaticOpenConfirmClick() {
  gachaResultView->OpenAll();
  gachaAnimationBeforeResultController->SetAllBookEnable(false);
  OpenNextBook();
}
// There must be a closed book left, as the one found is dereferenced.
// OnGachaOneBookResultConfirmClick asks AllBookOpen before it calls this.
void GachaPresentation::OpenNextBook() {
  OnGachaResultOpenBookButtonClick(
      gachaAnimationBeforeResultController->GetNextAutomaticOpenBook()->GachaCardResultView());
}

// --- The end of the books

bool GachaPresentation::MustUpdateCharacterListAfterResult(const Results& results, int bonusJobs) {
  const bool hasNewJob = bonusJobs != 0 || std::ranges::any_of(results, &GachaDetailLogRecord::isNewCharacter);
  if (hasNewJob) Rdb::Instance().DeleteAll(RecordTypeOf<Data::Character::CharacterDataRecord>());
  return hasNewJob;
}

// When the jobs can't be fetched, the player is told, and the next screen asks again.
Routine GachaPresentation::EndBooks(Callback<> end) {
  // A second confirmation during the fetch is dropped. The flag stays set until the scene is reset
  // for the next draw.
  if (std::exchange(isEnding, true)) co_return;
  // The sum serves only as a test for zero and is no id: 0 and 0 mean no job from a bonus, 0 and
  // 31 mean there is one.
  const int bonusJobs =
      gachaExecRes->gachaCountBonusReleaseCharacterMstId + gachaExecRes->gachaStepUpLapBonusReleaseCharacterMstId;
  if (MustUpdateCharacterListAfterResult(gachaExecRes->gachaDetailLog, bonusJobs))
    co_await Screen().models->GetCharacterData();
  end();
}

void GachaPresentation::OnGachaAllBooksResultConfirmClick() {
  // The cleaning up waits until EndBooks has finished with the characters, so the panel stays
  // until then. The screen stops counting as animated at the very end.
  StartTask(EndBooks(Guarded(this, [this] {
    gachaAnimationBeforeResultController->SwapForChanceUp(true);
    gachaResultView->GachaAllBooksResultView()->GetObject().SetActive(false);
    gachaAnimationBeforeResultController->ResetOneBookResult();
    Screen().isAnimation = false;
  })));
}

void GachaPresentation::ResetGachaSceneAfterResult() {
  // The member is emptied first, so states reported by the animators during the teardown find no
  // show. The background returns before the show is hidden. Without a show this part is skipped,
  // and the rest is still reset.
  if (const auto show = std::exchange(gachaAnimationBeforeResultController, {})) {
    show->ResetAnimator();
    Screen().gachaAnimationBackgroundView = Screen().GenerateStartBackground();
    show->GetObject().SetActive(false);
    show->GetObject().Destroy();
  }
  // Without this the next draw's OnGachaAnimationBegin wouldn't wait, but would go on with the old
  // answer.
  gachaExecRes.reset();
  bookOpenCallback = bookOpenRareCheckCallback = {};
  isEnding = false;
  announced = 0;
  ForgetReleasedJobs();
}

// --- Beside the results

void GachaPresentation::OnGachaResultDetailButtonClick(CardResult tile) {
  const auto* record = RecordOf(tile);
  // Without a record the level flag is false, and ShowResultDetail then shows nothing.
  ShowResultDetail(tile, record, record && record->isLevelMax);
}

void GachaPresentation::ShowResultDetail(const CardResult& tile, const GachaDetailLogRecord* record, bool isLevelMax) {
  if (!tile->CardMstModel() || !record) return;
  const auto card = CardModelRepository::GetCardModel(tile->CardMstModel()->cardMstId);
  CurrentScreen::ShowPopup(GachaDefine::GachaResultCardDetailPopupName,
                           GachaResultCardDetailPopupData{card, tile->CardImage(), record->releaseCharacterMstId,
                                                          Screen().models->gachaMstContainer, isLevelMax},
                           {}, GachaDefine::GachaPopupResourcesPath);
}

void GachaPresentation::TellAfterBooks(const Results& results, bool asksForReview) {
  constexpr TextKey restIsInPresentBox{922906};
  if (asksForReview) StartTask(ShowPromotionPopup());
  // One notice is enough, however many results went to the present box. A present id other than 0
  // marks such a result.
  if (std::ranges::any_of(results, &GachaDetailLogRecord::presentDataId))
    CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupData{.description = restIsInPresentBox()});
}

Routine GachaPresentation::ShowPromotionPopup() {
  GachaPromotionPopupParts::InitData data;
  // In Japanese the sprite keeps its default and nothing is loaded; other languages wait for
  // theirs before the popup opens.
  if (LocalizationManager::Language() != LanguageType::JP)
    data.PromotionSprite = co_await GachaPromotionAssetLoader::LoadGachaPromotionData();
  CurrentScreen::ShowPopup(GachaDefine::GachaPromotionPopupName, data, {}, GachaDefine::GachaPopupResourcesPath);
}

// Both arguments are ignored: the address opened is the one in the store config.
void GachaPresentation::OnOpenPromotionUrl(const std::string&, const std::string&) {
  Screen().OnOpenUrl(Config::ConfigRepository::Get<Config::StoreUrlConfigModel>().Url());
}

}  // namespace Varek::Controller::Gacha
