/*
 * Runs two screens for choosing a deck's support jobs, on one shared work object that holds the
 * deck being edited. The one-slot screen builds a changed copy of the slot list on each valid tap
 * and asks for confirmation at once, while the other collects taps in its own selection and asks
 * when OK is pressed. Both preview through DeckWith and end in ApplyAndReturn, the place where the
 * slots are written back. An id of 0 stands for an empty slot throughout. Work must be set by
 * Initialize before the rest is used.
 */
#include "game/controller/deck/SupportJobScreens.h"

#include "game/config/ConfigModels.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/job/SupportJobPopups.h"
#include "game/view/deck/selection/SelectedItemsPopups.h"

namespace Varek::Controller::Deck {

// MoveInPlace refers to the two screens by these same strings when the player switches mode, so a
// name changed here has to change there too.
SCENE("SupportJobSelection", SupportJobSelectController);
SCENE("DeckMultiSupportJobSelection", DeckMultiSupportJobSelectionController);

static constexpr TextKey messageSelectReset{51945}, messageLimit{51247};

// Without a work there is no list at all, which is told apart from a list that is empty.
RoutineOf<std::optional<CharacterModels>> SupportJobScreen::LoadJobs() {
  co_return work ? work->CharacterModelListCache() : std::nullopt;
}

bool SupportJobScreen::IsWayBack(SceneType scene) const {
  using enum SceneType;
  return scene == DeckDetail || scene == QuestUnitStandBy || scene == RaidStandBy || scene == RaidEncountStandBy;
}

// Gives 0 when the deck has no main job. The tap handlers compare against this id to refuse the
// main job as a support job.
int SupportJobScreen::MainJobMstId() const {
  const auto job = work->MainJob();
  return job ? job->CharacterMstId() : 0;
}

// The ids come in by value because the main job's id is put in front of them. With main job 7 and
// ids {3, 9}, MoveToTop gets {7, 3, 9}.
void SupportJobScreen::PinBehindMainJob(CharacterModels& shown, std::vector<int> characterMstIds) const {
  characterMstIds.insert(characterMstIds.begin(), MainJobMstId());
  MoveToTop(shown, characterMstIds);
}

// Reads the cached list without testing it, so the jobs must have been loaded before this is
// called.
Ptr<CharacterModel> SupportJobScreen::JobOf(int characterMstId) const {
  return FindJob(*work->CharacterModelListCache(), &CharacterModel::CharacterMstId, characterMstId);
}

// Keeps the order and length of the ids. An empty slot gives an empty entry, so that each job
// stays at the position of its slot.
CharacterModels SupportJobScreen::JobsOf(const std::vector<int>& characterMstIds) const {
  CharacterModels jobs;
  for (const int id : characterMstIds) jobs.push_back(JobOf(id));
  return jobs;
}

Ptr<DeckModel> SupportJobScreen::DeckWith(const std::vector<int>& characterMstIds) const {
  return deckEditingControllerExtension->CreateDeckModel(*work, {}, {}, JobsOf(characterMstIds));
}

// Takes a list of any length and fits it to the deck's slots: with four slots, {5, 9} becomes {5,
// 9, 0, 0}. The size has to be read before the old list is replaced, and the cache of support
// characters is refreshed only once the new ids are in place. The base class's way back is called
// by name, which passes by the override in the multi screen and so asks no further question.
void SupportJobScreen::ApplyAndReturn(std::vector<int> slots) {
  slots.resize(work->DeckSupportJobMstIds().size());
  work->DeckSupportJobMstIds() = std::move(slots);
  work->RefreshSupportCharacterModelsCache();
  work->StartEditing();
  JobListScreen::OnTransitionSceneBackStart();
}

// --- One slot

void SupportJobSelectController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) initialData = *given;
  work = initialData.work;
}

// The slot's own job goes ahead of the other support jobs, directly behind the main job. Its id is
// then in the list twice, as it is also among the deck's slots.
void SupportJobSelectController::Pin(CharacterModels& shown) const {
  std::vector<int> ids = work->DeckSupportJobMstIds();
  ids.insert(ids.begin(), initialData.selectSupportCharacterMstId);
  PinBehindMainJob(shown, ids);
}

void SupportJobSelectController::ShowTiles(const CharacterModels& shown) {
  scrollView->jobPartsList->Initialize(shown, work->CharacterDataId(), initialData.selectSupportCharacterMstId,
                                       work->DeckSupportJobMstIds());
}

// A tap on the slot's own job empties the slot.
void SupportJobSelectController::OnClickSupportJob(int index, Ptr<CharacterModel> job) {
  // The main job can't be a support job as well, so a tap on it does nothing.
  if (!job || job->CharacterMstId() == MainJobMstId()) return;
  std::vector<int> slots = work->DeckSupportJobMstIds();
  const bool empties = job->CharacterMstId() == initialData.selectSupportCharacterMstId;
  // A job that already sits in another slot is refused, which keeps each job in the deck once. The
  // slot's own job is let through, since that tap means to empty the slot.
  if (!empties && std::ranges::count(slots, job->CharacterMstId()) > 0) return;
  // With slots {11, 0, 12} and target index 1, a tap on 13 gives {11, 13, 12}. With target index
  // 0, a tap on its own job 11 gives {0, 0, 12}. Only the copy changes here; the callback carries
  // it to ApplyAndReturn if the player agrees.
  slots.at(work->TargetIndex()) = empties ? 0 : job->CharacterMstId();

  SupportJobSelectConfirmPopup::InitData change{.beforeDeckModel = DeckNow(),
                                                .afterDeckModel = DeckWith(slots),
                                                .beforeCharacterModel = JobOf(initialData.selectSupportCharacterMstId),
                                                .afterCharacterModel = job,
                                                .okAct = [this, slots] { ApplyAndReturn(slots); }};
  // The slot may have been empty before, and then there is no earlier job whose abilities could be
  // listed.
  if (const auto& before = change.beforeCharacterModel)
    change.beforeCharacterAbilityMstModelList = before->CharacterAbilityMstModelList();
  // When the slot is emptied, the tapped job is the one that leaves, so its abilities don't count
  // as those after the change.
  if (!empties) change.afterCharacterAbilityMstModelList = job->CharacterAbilityMstModelList();
  OnShowPopup("SupportJobSelectConfirmPopup", change);
}

void SupportJobSelectController::OnCardSelectModeMultiButtonClick() {
  MoveInPlace("DeckMultiSupportJobSelection", initialData.deckMultiSupportJobSelectControllerInitialData());
}

// --- All slots

void DeckMultiSupportJobSelectionController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return;
  initialData = *given;
  work = given->Work;
  // Empty slots are dropped, so the selection has no gaps: {5, 0, 9} starts as {5, 9} and, once
  // confirmed, is stored as {5, 9, 0}. The starting list is kept beside the selection to tell
  // later whether anything was changed.
  initialSelection = work->DeckSupportJobMstIds();
  std::erase(initialSelection, 0);
  selection = initialSelection;
}

void DeckMultiSupportJobSelectionController::OnStart() {
  okButton->onClick.Add({this, &DeckMultiSupportJobSelectionController::OnOkButtonClick});
  deckMultiSupportJobStatusView->SetList(&scrollView->GetObject());
  SupportJobScreen::OnStart();
}

int DeckMultiSupportJobSelectionController::MaxSupportJob() const { return work->UserModelCache()->maxSupportJob; }

void DeckMultiSupportJobSelectionController::ShowTiles(const CharacterModels& shown) {
  scrollView->jobPartsList->InitializeMultiSupportJobSelect(shown, work->CharacterDataId(), selection.Ids());
  UpdateUI();
}

// Has to run after each change of the selection, as tiles, counter, buttons and status all take
// their state from it here. It also tells the work whether a choice is still open, so that flag
// follows the selection too.
void DeckMultiSupportJobSelectionController::UpdateUI() {
  const int count = selection.Count();
  work->SetHasUnconfirmedChoice(CheckDeckEdited());
  scrollView->jobPartsList->SetCountValueView(selection.Ids());
  supportJobCountText->SetText(View::Deck::CountOfLimit(count, MaxSupportJob(), count >= MaxSupportJob()));
  // Reset and details have something to act on only when at least one job is selected.
  selectResetOnButton->SetStateButtonParam(count > 0, false);
  deckDetailOnButton->SetStateButtonParam(count > 0, false);
  deckMultiSupportJobStatusView->ShowStatus({.deckModel = GetDeckModelWithDiff()});
}

// Returns the present deck, not the new one, with the difference to the selected jobs attached.
// The status view and the confirmation popup therefore show the same comparison.
Ptr<DeckModel> DeckMultiSupportJobSelectionController::GetDeckModelWithDiff() const {
  const auto deck = DeckNow();
  deck->SetDifference(DeckDifference::Between(deck->Record(), DeckWith(selection.Ids())->Record()));
  return deck;
}

void DeckMultiSupportJobSelectionController::OnClickSupportJob(int index, Ptr<CharacterModel> job) {
  if (!job || job->CharacterMstId() == MainJobMstId()) return;
  // Toggle gets the limit and reports whether the tap was taken. If it was not, the selection
  // needs no redraw and the player is told about the limit instead.
  if (selection.Toggle(job->CharacterMstId(), MaxSupportJob())) return UpdateUI();
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = messageLimit()});
}

void DeckMultiSupportJobSelectionController::OnDetailButtonClick() {
  OnShowPopup("SelectedSupportJobPopup",
              SelectedSupportJobPopup::InitData{selection.Ids(), JobsOf(selection.Ids()),
                                                work->DeckConfigModelCache()->hpBonusByDeckEditSupportJob});
}

// Replaces the whole selection rather than adding to it. The reset button uses it with an empty
// list.
void DeckMultiSupportJobSelectionController::OnExcuteSelectedSupportJobButtonClick(
    const std::vector<int>& characterMstIds) {
  selection = characterMstIds;
  UpdateUI();
}

void DeckMultiSupportJobSelectionController::OnOkButtonClick() {
  // The extra question comes only when confirming would clear a deck that had support jobs.
  // Starting from {5} with nothing selected it asks; starting from an empty list, or with anything
  // selected, it goes straight to the status popup.
  if (initialSelection.empty() || selection.Count() > 0) return ShowStatusPopup();
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = messageSelectReset(),
                                         .okAct = {this, &DeckMultiSupportJobSelectionController::ShowStatusPopup},
                                         .isAndroidBackEnable = true});
}

void DeckMultiSupportJobSelectionController::ShowStatusPopup() {
  OnShowPopup("MultiSupportJobSelectConfirmPopup",
              MultiSupportJobSelectConfirmPopup::InitData{
                  GetDeckModelWithDiff(),
                  work->DeckName(),
                  selection.Count(),
                  MaxSupportJob(),
                  {this, &DeckMultiSupportJobSelectionController::OnSelectConfirmPopupOkClick}});
}

void DeckMultiSupportJobSelectionController::OnSelectConfirmPopupOkClick() {
  // The confirmed selection becomes the new starting point, so CheckDeckEdited finds no open
  // change from here on.
  initialSelection = selection.Ids();
  work->SetHasUnconfirmedChoice(false);
  ApplyAndReturn(selection.Ids());
}

// Leaves at once if nothing was changed, otherwise only after the player agrees to give up the
// selection. The work's flag is cleared before leaving; the slots need no restoring, because they
// were never touched.
void DeckMultiSupportJobSelectionController::LeaveAfterAsking(Callback<> leave, Callback<> stay) {
  if (!CheckDeckEdited()) return leave();
  const auto discard = [this, leave] {
    work->SetHasUnconfirmedChoice(false);
    leave();
  };
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = DeckEditingControllerExtension::MessageMultiSelectCancel(),
                                         .okAct = discard,
                                         .cancelAct = std::move(stay),
                                         .isAndroidBackEnable = true});
}

void DeckMultiSupportJobSelectionController::OnTransitionSceneBackStart() {
  LeaveAfterAsking([this] { SupportJobScreen::OnTransitionSceneBackStart(); });
}

void DeckMultiSupportJobSelectionController::OnCardSelectModeSingleButtonClick() {
  // The player stays on this screen after a cancel, so the mode switch is sent back to its multi
  // side.
  LeaveAfterAsking([this] { MoveInPlace("SupportJobSelection", initialData.supportJobSelectControllerInitialData); },
                   [this] { cardSelectModeView->OnMultiButtonClick(); });
}

}  // namespace Varek::Controller::Deck
