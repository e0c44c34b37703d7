/*
 * Loads what the stand-by shows, builds its views and decides where the player goes on leaving.
 * StartSequence drives the opening: it fills the model through LoadModel, draws the event map,
 * starts the music and only then initializes the views, which all read that model. The selected
 * deck in the model is shared state, set from the page that opens and changed as pages are turned.
 * What the screen needs on its return travels in the initial data, which ComeBackWith updates
 * before another scene opens.
 */
#include "game/controller/quest_out_battle/QuestUnitStandByController.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::Controller::QuestOutBattle {

using View::Card::ShowPart;

SCENE("QuestUnitStandBy", QuestUnitStandByController);

// The model isn't loaded yet, so the area comes from the stored selection. The last assignment
// wins: a battle that is a GvE one on a scrolling map gets the black background. ShowEventMap may
// replace it once the model is there.
void QuestUnitStandByController::OnCreate() {
  const auto selection = SelectedData();
  UseBackgroundOfArcUpTo(QuestMapGroupType::Selection);
  if (selection.isGve) SetViewBackType(BackType::GveOutBattle);
  const auto category = Extension::GetMapCategory(selection.questAreaMstId);
  if (category == QuestMapCategory::MapScroll ||
      (category == QuestMapCategory::Map2D && GetBackScene() == "QuestEventMap2D"))
    SetViewBackType(BackType::Black);
  QuestPartyScreen::OnCreate();
  tutorialControllerExtension->tutorialMaskPartsParent = pageParts;
  questSelectDeckScrollView->startOffButton_Ending->onClick.Add(
      {this, &QuestUnitStandByController::OnClickEndingStartOffButton});
}

void QuestUnitStandByController::OnEnable() {
  QuestPartyScreen::OnEnable();
  // The first time this runs there is no model, and StartSequence starts the music itself. Later,
  // when the screen is enabled again, the music has to be resumed from here.
  if (model) PlayQuestBgm();
}

void QuestUnitStandByController::Initialize(const BaseInitialData& data) {
  // Data of another type gives null, and the defaults stay in place. StageId then falls back on
  // the stored selection.
  if (const auto* given = data.As<InitialData>()) initial = *given;
}

int QuestUnitStandByController::StageId() const {
  // A stage id of 0 or less counts as not given. With 0 in the initial data and 1203 in the
  // selection the answer is 1203.
  return initial.questStageMstId > 0 ? initial.questStageMstId : SelectedData().questStageMstId;
}

Routine QuestUnitStandByController::StartSequence() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // None is treated as creating a battle, so the checks for CreateBattle further on hold for a
  // screen opened without a start type.
  const auto startType =
      initial.questStartType == QuestStartType::None ? QuestStartType::CreateBattle : initial.questStartType;
  StoredValueBase::SetValue(QuestStartTypeConfigValue{.questStartType = startType});
  model = co_await LoadModel({.questAreaMstId = SelectedData().questAreaMstId,
                              .questStageMstId = StageId(),
                              .questStartType = startType,
                              .isEventQuest = initial.isEventQuest,
                              .battleNum = initial.battleNum,
                              .questDataId = initial.questDataId});
  // Everything below dereferences the model, including IsTutorial and IsJoining, so the sequence
  // can't go on without it.
  if (!model) co_return;
  isEndingQuest = EndingQuest::IsEndingQuestArea(model->questAreaMstId);
  co_await ShowEventMap();

  PlayQuestBgm();
  InitializeView();
  if (IsTutorial()) StartTask(IntroductionTutorial());
  if (!IsJoining()) co_await Extension::DownloadQuestMovie(model->questStageMstId);
  co_await NextFrame();
  StartTransitionInAnimation();
  // The exchange clears the flag as it reads it, and ComeBackWith stores it cleared as well.
  // Otherwise the popup would open again each time the player returned from somewhere else.
  if (!std::exchange(initial.showDeckDetail, false)) co_return;
  ComeBackWith(initial.selectedDeckIndex, false);
  OnClickDeckDetailButton(model->selectedDeckModel);
}

// None after a failure, whose popup leads to the quest menu.
RoutineOf<Ptr<QuestUnitStandByModel>> QuestUnitStandByController::LoadModel(QuestUnitStandByModel gathered) {
  // The ids are copied first because gathered is moved from at the end. The first required fetch
  // to fail ends the routine, and what has been gathered until then is dropped with it.
  const int areaId = gathered.questAreaMstId, stageId = gathered.questStageMstId;
  if (!(gathered.userModel = co_await Extension::GetUserModel())) co_return nullptr;
  const auto stageData = co_await Extension::GetStageData(stageId);
  if (!stageData) co_return nullptr;
  if (!(gathered.questStageRewardModel = co_await Extension::GetStageRewardDetail(stageId))) co_return nullptr;
  const auto decks = co_await Extension::GetDeckModelList();
  if (!decks) co_return nullptr;
  const auto jobs = co_await Extension::GetCharacterModelList();
  if (!jobs) co_return nullptr;
  const auto bonusDecks = co_await Extension::GetBonusDeckList(areaId);
  if (!bonusDecks) co_return nullptr;
  if (!co_await ItemDataModelRepository::GetItemModelList(Extension::OnError)) co_return nullptr;  // for the tickets

  gathered.stageData = *stageData;
  // The characters are put on the decks first, and the weapon effects are then set on the decks
  // that result.
  gathered.deckModelList = DeckModelRepository::SetWeaponSpecialEffectToDeckList(
      DeckModelRepository::SetCharacterToDeckList(*decks, *jobs), *bonusDecks);
  gathered.questScenarioModel = QuestScenarioModelFactory::Create(QuestViewType::Pre, stageId, *jobs);

  // The screen does without the stage's progress when the list can't be had.
  using Stages = QuestVarekStageDataModelRepository;
  // The list is requested only when the stage isn't in the repository yet. Errors are swallowed,
  // and the lookup is repeated below. If it still finds nothing, questVarekStageModel stays null,
  // which StageStatus and AutoLapStatus both allow for.
  if (!Stages::GetByAreaMstIdAndStageMstId(areaId, stageId))
    co_await QuestOutBattleApi::GetVarekStageList({areaId, gathered.battleNum}, {}, [](const auto&) {});
  if (const auto progress = Stages::GetByAreaMstIdAndStageMstId(areaId, stageId))
    gathered.questVarekStageModel = QuestVarekStageModelFactory::Create(*progress);
  co_return QuestUnitStandByModelFactory::Create(std::move(gathered));
}

Routine QuestUnitStandByController::ShowEventMap() {
  const auto category = Extension::GetMapCategory(model->questAreaMstId);
  // A 2D map is drawn only for a battle the player creates, a scrolling one for any start type.
  // Other areas keep the background from OnCreate.
  const bool isBoard = category == QuestMapCategory::Map2D && model->questStartType == QuestStartType::CreateBattle;
  if (!isBoard && category != QuestMapCategory::MapScroll) co_return;
  SetViewBackType(isBoard ? BackType::QuestEventMap2D : BackType::QuestEventScrollMap);
  // The flag is shared with the callback, which may come after this coroutine has been destroyed.
  // A plain local captured by reference would be gone by then.
  const auto isDrawn = MakePtr<bool>(false);
  BackCanvas::Instance()->CleanBackground(ViewBackType());
  BackCanvas::Instance()->SetBackground(
      ViewBackType(), [isDrawn] { *isDrawn = true; }, model->questAreaMstId, initial.anchoredScrollPositionX);
  // StartSequence waits for this routine, so the transition into the screen doesn't begin before
  // the map has been drawn.
  co_await Until([&] { return *isDrawn; });
}

void QuestUnitStandByController::PlayQuestBgm() {
  // Silence takes precedence over the music given in the initial data, and that over the music of
  // the area.
  if (initial.muteBgm) return BgmManager::StopBgmAll();
  if (const auto& music = initial.overrideBgmData) {
    // The cue sheet has to be loaded before Play can find the cue in it.
    SoundManager::Instance()->LoadCueSheetAndManage(music->cueSheetName, &GetObject());
    return SoundManager::Instance()->Play(*music);
  }
  const auto& area = model->varekQuestAreaMstModel.OrBlank();
  PlayBgm(area.cueSheetName, area.cueName);
}

void QuestUnitStandByController::InitializeView() {
  // ChooseDeckPage can change the selected deck, so the decks come before the views that are
  // handed the model.
  ShowDecks();
  questInfoScrollSnapSelector->Initialize(*model);
  ShowSkipButton();
  questUnitStandByHeading->Initialize(model->varekQuestAreaMstModel, model->questStageMstModel);
  InitializeQuestHeader();
  ShowAutoLapButton();
}

// A fixed deck comes before the tutorial, and the tutorial before the ordinary list. Each of the
// first two cases returns after hiding the part it replaces.
void QuestUnitStandByController::ShowDecks() {
  const auto& decks = model->deckModelList;
  if (const auto& fixed = model->stageData.fixedDeckInfo; fixed.enable) {
    questFixSelectDeckView->SetView(fixed, CharacterMstModelRepository::GetByCharacterMstId(fixed.characterMstId));
    ShowPart(questFixSelectDeckView, true);
    return ShowPart(questSelectDeckScrollView->selectDeckScrollSnapSelector, false);
  }
  if (IsTutorial()) {
    // The tutorial shows the first deck marked for GvG, or the selected deck when there is none.
    const auto main = std::ranges::find_if(decks, [](const auto& deck) { return deck->IsGvg(); });
    tutorialDeckList->SetDeckDataForTutorial(main != decks.end() ? *main : model->selectedDeckModel);
    ShowPart(tutorialDeckList, true);
    ShowPart(tutorialStartOnButton, true);
    return ShowPart(questSelectDeckScrollView, false);
  }
  const auto areaJobs = QuestAreaCharacterMstModelRepository::GetQuestAreaCharacterMstModelList();
  CheckMasterInfo(areaJobs);
  // While the limit isn't reached, the list has one page more than it has decks. With 3 decks of
  // at most 10, pages 0 to 2 hold decks and page 3 has none.
  const bool isFull = std::ssize(decks) >= model->userModel->maxDeckNum;
  questSelectDeckScrollView->SetInitializeView(
      ChooseDeckPage(isFull), decks, {model->questAreaMstId, areaJobs, model->stageData.questUnitCardBonusRewardModel},
      isFull, isEndingQuest);
}

// The deck on the page that opens is the selected one.
int QuestUnitStandByController::ChooseDeckPage(bool isFull) {
  const auto& decks = model->deckModelList;
  const int count = static_cast<int>(decks.size());
  // A negative index means that no page was asked for. The selected deck is used then, and a
  // missing one, with index -1, becomes page 0.
  if (initial.selectedDeckIndex < 0) return std::max(model->SelectedDeckIndex(), 0);
  // With 5 decks and 7 asked for, the page is 5 while there is room, which leaves the selection
  // alone, and 4 when the list is full, which selects the last deck.
  const int page = std::min(initial.selectedDeckIndex, isFull ? count - 1 : count);
  if (page >= 0 && page < count) model->SelectDeckByDeckDataId(decks[page]->DeckDataId());
  return page;
}

void QuestUnitStandByController::OnScrollSnapUpdateIndex(int horizontalIndex, int, Ref<SceneObject> view) {
  // The scrollers may report a page before the model has been loaded.
  if (!model) return;
  // Both scrollers report to this method, and the view tells which one was turned.
  if (view.Get() == &questInfoScrollSnapSelector->GetObject())
    return questInfoScrollSnapSelector->OnPageTurned(horizontalIndex);
  if (view.Get() != &questSelectDeckScrollView->selectDeckScrollSnapSelector->GetObject()) return;
  const int deckId = questSelectDeckScrollView->GetDeckDataId(horizontalIndex);
  // A page without a deck has an id below 1. The start button is turned off there, while the model
  // keeps the deck selected before, so selectedDeckModel is still usable.
  questSelectDeckScrollView->SetStartButtonActive(deckId > 0);
  if (deckId < 1) return;
  if (deckId != model->selectedDeckModel->DeckDataId()) model->SelectDeckByDeckDataId(deckId);
  if (isEndingQuest) questSelectDeckScrollView->CheckEndingCharacter(horizontalIndex);
}

QuestStageStatueType QuestUnitStandByController::StageStatus() const {
  const auto& stage = model->questVarekStageModel;
  // A stage whose progress couldn't be loaded counts as None, which fails the comparisons with
  // Complete and Clear.
  return stage ? stage->questVarekStageDataModel.StageStatus() : QuestStageStatueType::None;
}

// One that is of no use is darker, and says why when it is tapped.
void QuestUnitStandByController::ShowSkipButton() {
  const bool isUsable = HoldsSkipTicket() && !IsJoining() && StageStatus() == QuestStageStatueType::Complete &&
                        model->questStageMstModel->isSkip > 0;
  if (isUsable) return;
  for (const auto& part : questSkipButton->GetObject().GetComponentsInChildren<Graphic>()) {
    const Color color = part->Color();
    // Halves the colour and makes the part opaque: {0.8, 0.6, 1, 0.5} becomes {0.4, 0.3, 0.5, 1}.
    // It works on the current colour, so running it twice would leave a quarter.
    part->SetColor({color.r / 2, color.g / 2, color.b / 2, 1});
  }
}

QuestUnitStandByController::CanNotAutoLapStatus QuestUnitStandByController::AutoLapStatus() const {
  using enum CanNotAutoLapStatus;
  // The order of the tests decides which text OnClickAutoLapButton shows, so the general obstacles
  // are tested before the progress of the player.
  const auto& stage = model->questVarekStageModel;
  if (!stage) return CanNotAutoLapQuest;
  if (model->questStartType != QuestStartType::CreateBattle) return IsJoining() ? JoinBattleQuest : CanNotAutoLapQuest;
  // A story that depends on what the player does is told after each battle, and would end the laps. Nobody else plays
  // the shooting game.
  if (stage->QuestUseStamina() == 0 || model->IsBifurcationQuestStage() || model->isSpaceStarwispsStage())
    return CanNotAutoLapQuest;
  // A stage without a first mission has nothing to complete, so being cleared is enough. With a
  // mission, Clear isn't enough and the next line turns it down.
  if (!stage->GetQuestMissionMstModel(0) && StageStatus() == QuestStageStatueType::Clear) return CanAutoLapQuest;
  if (StageStatus() != QuestStageStatueType::Complete) return NotMissionComleteQuest;
  return stage->questVarekStageDataModel.hasGotFirstReward ? CanAutoLapQuest : NotClearQuest;
}

void QuestUnitStandByController::ShowAutoLapButton() {
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAutoQuest)) {
    ShowPart(questAutoLapButton, false);
    // Without the lap button, both start buttons are moved to suit the space it leaves.
    QuestSelectDeckScrollView::MoveToMiddle(*tutorialStartOnButton);
    questSelectDeckScrollView->SetStartButtonPosition();
  } else if (AutoLapStatus() == CanNotAutoLapStatus::CanAutoLapQuest) {
    // False matches the initial value of isAutoLap, so the button and the flag start out in the
    // same state.
    questAutoLapButton->SwitchButtonSprite(false);
  } else {
    questAutoLapButton->DisplayNotOpenButton();
  }
}

void QuestUnitStandByController::ComeBackWith(int selectedDeckIndex, bool showDeckDetail) {
  // Works on a copy: initial keeps describing how this visit began, and only the stored data for
  // the return changes.
  InitialData data = initial;
  data.selectedDeckIndex = selectedDeckIndex;
  data.showDeckDetail = showDeckDetail;
  UpdateCurrentInitialData(data);
}

// A deck that is made there will be the last one.
void QuestUnitStandByController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode,
                                                        Callback<> callback) {
  // With 4 decks at indices 0 to 3, the new one will have index 4. If none is made, ChooseDeckPage
  // turns 4 into the page after the last deck, or into 3 when the list is full.
  if (sceneName == "DeckJobSelection" && model)
    ComeBackWith(static_cast<int>(model->deckModelList.size()), initial.showDeckDetail);
  QuestPartyScreen::OnTransitionSceneStart(sceneName, mode, std::move(callback));
}

void QuestUnitStandByController::OnTransitionSceneBackStart() {
  const std::string backScene = GetBackScene();
  // StageId doesn't need the model, so going back works even while the screen is loading or after
  // it has failed to load.
  if (EndingQuest::IsEndingQuestStage10(StageId())) return OnTransitionSceneStart(SceneType::QuestStageMenu);
  if (std::ranges::count(backSceneBlackList, backScene) > 0) return OnTransitionSceneStart(SceneType::QuestMenu);
  // The data of the previous scene is rewritten before the base starts the transition to it, so
  // that it can open at the same scroll position.
  RewriteInitialDataBeforeTransitionBackFromQuestUnitStandBy(backScene, initial.anchoredScrollPositionX);
  QuestPartyScreen::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::QuestOutBattle
