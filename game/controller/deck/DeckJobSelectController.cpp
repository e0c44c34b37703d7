/*
 * Offers a list of characters and acts on the one chosen, in one of two modes that Initialize
 * settles: the main job of a deck, or the character for the home screen. For a deck,
 * ExecuteDefault fills the caches of the shared work and finds the present job; a click is
 * compared with that job, and a change that would cost equipment or a support job is asked about
 * first. For the home screen, ExecuteMypage collects the characters and the choice goes to the
 * key-value store, without touching a work.
 */
#include "game/controller/deck/DeckJobSelectController.h"

#include "common/data/Kvs.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/my_page/MyPageValues.h"
#include "game/event_handler/my_page/MyPageInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/deck/DeckRepositories.h"
#include "game/model/user/UserModel.h"
#include "game/net/character/CharacterApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/deck/DeckResetConfirmPopUpParts.h"

namespace Varek::Controller::Deck {

using Data::MyPage::MyPageCharacterValue;

SCENE("DeckJobSelection", DeckJobSelectController);

static constexpr TextKey homeTitle{21476}, supportJobQuestion{51960};

static int HomeJobMstId() {
  return Kvs::Instance().GetDataSync<MyPageCharacterValue>().value_or(MyPageCharacterValue()).mypageCharacterMstId;
}

// Two kinds of data are understood. With neither, the transition type keeps its zero value and
// there is no work, so ExecuteDefault makes a new one when it runs.
void DeckJobSelectController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialDataByTransitionType>())
    deckJobSelectionTransitionType = given->deckJobSelectionTransitionType;
  if (const auto* given = data.As<InitialData>()) {
    work = given->work;
    deckJobSelectionTransitionType = given->transitionType;
  }
}

CharacterListExtensionMstId DeckJobSelectController::ListSettingsId() const {
  return IsForHome() ? CharacterListExtensionMstId::MypageJobSelection : CharacterListExtensionMstId::DeckJobSelection;
}

RoutineOf<std::optional<CharacterModels>> DeckJobSelectController::ExecuteDefault() {
  if (!work) work = MakePtr<EquipmentEditWork>();
  if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::CharacterSelectTutorial))
    OnShowPopup(MiniTutorialPopupName, *due);
  // A work that comes from another editing screen may bring its caches along, so only what is
  // lacking is loaded. If a load fails, there is no list at all.
  if (!work->UserModelCache()) work->SetUserModelCache(co_await UserModelRepository::GetUserData(ToTitleOnError()));
  if (!work->UserModelCache()) co_return std::nullopt;
  if (!work->CharacterModelListCache()) {
    const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ToTitleOnError());
    if (!jobs) co_return std::nullopt;
    work->SetCharacterModelListCache(*jobs);
  }

  int characterDataId = work->CharacterDataId();
  // A job already chosen in the work goes before that of the stored deck, which is loaded only
  // when the work has none. A new deck has neither, and the id stays 0.
  if (characterDataId == 0 && work->DeckDataId() > 0) {
    const auto deck = co_await DeckModelRepository::GetDeckModel(work->DeckDataId(), ToTitleOnError());
    if (!deck) co_return std::nullopt;
    characterDataId = deck->CharacterDataId();
  }
  // Remembered for OnClickCharacterDefault, which compares its role with that of the clicked job.
  baseCharacterModel = FindJob(*work->CharacterModelListCache(), &CharacterModel::CharacterDataId, characterDataId);
  co_return work->CharacterModelListCache();
}

// Behind the jobs come the player's other characters, as far as they have a picture to stand there.
RoutineOf<std::optional<CharacterModels>> DeckJobSelectController::ExecuteMypage() {
  titleText->SetText(homeTitle());
  // The answer is only tested for success; the jobs themselves are then read from the repository.
  if (!co_await CharacterApi::GetCharacterDataList({}, ToTitleOnError())) co_return std::nullopt;
  CharacterModels jobs = CharacterModelRepository::GetAll();
  if (!ContentsBlocker::Instance().IsContentAvailable("NewCharacterVisualChange")) co_return jobs;
  if (!co_await CharacterApi::GetBattleCharacterMultipleDataList({}, ToTitleOnError())) co_return std::nullopt;
  for (const auto& entry : BattleCharacterMultipleModelRepository::GetAll()) {
    const auto character = CharacterModelRepository::GetByCharacterMstId(entry->CharacterMstId());
    // An entry must exist in the player's data, have a known character, and that character must
    // not have its standing picture disabled.
    if (!entry->IsUserDataExists() || !character || character->DisableStanding()) continue;
    character->SetCreatedTime(entry->CreatedTime());
    jobs.push_back(character);
  }
  co_return jobs;
}

CharacterModels DeckJobSelectController::Refine(const CharacterModels& jobs) {
  if (!IsForHome()) return JobListScreen::Refine(jobs);
  return characterListControllerExtension->RefineCharacterListMyPageCharacter(
      jobs, jobRefineViewExtention->CharacterListExtensionModel());
}

void DeckJobSelectController::ShowTiles(const CharacterModels& shown) {
  const auto& tiles = scrollView->jobPartsList;
  tiles->Initialize(shown, Model::Character::CharacterAbilitySpecialEffectMstModelRepository::GetValid(),
                    IsJobLvZeroVisible());
  // Marks the tile of the present home character, since choosing it again takes the choice back in
  // OnClickCharacterMypage.
  if (IsForHome()) tiles->SetCancelSelectionParts(HomeJobMstId());
}

// The home screen stores the character's mst id, while a deck refers to the job by the player's
// data id. An empty job does nothing.
void DeckJobSelectController::OnClickCharacter(CharacterModelPtr job) {
  if (job) {
    if (IsForHome())
      OnClickCharacterMypage(job->CharacterMstId());
    else
      OnClickCharacterDefault(*job);
  }
}

void DeckJobSelectController::OnClickCharacterDefault(const CharacterModel& job) {
  const int dataId = job.CharacterDataId(), mstId = job.CharacterMstId();
  // Going from a front role to another, or back, empties the equipment after a question. This
  // comes before the support job test and returns, so the player never gets both questions.
  // Without a present job there is nothing to compare.
  if (baseCharacterModel && baseCharacterModel->IsFrontRole() != job.IsFrontRole()) {
    // Runs only after the player agrees. It copies the id, because the reference to the job may no
    // longer be valid by then.
    const auto takeOffAll = [=, this] {
      DeckEditingControllerExtension::ClearEquipmentIds(*work);
      TransitionToEquipmentEditScene(dataId);
    };
    return OnShowPopup("DeckResetConfirmPopUpParts",
                       DeckResetConfirmPopUpParts::InitData{.isFront = job.IsFrontRole(), .okAction = takeOffAll});
  }
  // A job can't be the main job and a support job of the same deck. If it isn't among the
  // supports, it is taken without a question.
  if (std::ranges::count(work->DeckSupportJobMstIds(), mstId) == 0) return TransitionToEquipmentEditScene(dataId);
  const auto promote = [=, this] {
    // The support slot becomes 0 and is not erased, so the number of slots stays and the other
    // supports keep their places.
    std::ranges::replace(work->DeckSupportJobMstIds(), mstId, 0);
    work->RefreshSupportCharacterModelsCache();
    TransitionToEquipmentEditScene(dataId);
  };
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = supportJobQuestion(), .okAct = promote});
}

// A new deck that has nothing but its first job is left again unasked.
void DeckJobSelectController::TransitionToEquipmentEditScene(int characterDataId) {
  // Has to come before the new id is set, or the id would be compared with itself. From 0 to 5
  // does not count as editing, from 5 to 7 does, and from 5 to 5 does not.
  if (work->CharacterDataId() != 0 && characterDataId != work->CharacterDataId()) work->StartEditing();
  work->SetCharacterDataId(characterDataId);
  // If the deck screen is the one behind, the way back leads to it, so that it does not stand in
  // the history twice. Otherwise it takes the place of this screen.
  if (GetBackScene() == "DeckDetail") return BaseController::OnTransitionSceneBackStart();
  MoveInPlace("DeckDetail", DeckDetailInitialData{.Work = work});
}

// Choosing the same job again gives the place back to the job of the main set.
void DeckJobSelectController::OnClickCharacterMypage(int characterMstId) {
  // An id of 0 or less neither stores nor deletes anything, but the player still goes home.
  if (characterMstId > 0 && characterMstId == HomeJobMstId()) {
    Kvs::Instance().Delete<MyPageCharacterValue>();
  } else if (characterMstId > 0) {
    Kvs::Instance().SetData(MyPageCharacterValue{.mypageCharacterMstId = characterMstId});
  }
  TrasitionMyPageScene();
}

void DeckJobSelectController::TrasitionMyPageScene() {
  const BaseInitialData previous = GetPreviousSceneInitialData();
  const auto* before = previous.As<MyPage::MyPageInitialData>();
  // Goes on with the data the home screen was opened with, so that its other settings last. Coming
  // from elsewhere, it starts with fresh data.
  auto home = before ? *before : MyPage::MyPageInitialData();
  // The part for the character story may be absent and is created here, because the next line
  // writes into it.
  if (!home.characterStoryUiData) home.characterStoryUiData = MyPage::MyPageInitialData::CharacterStoryUiData();
  home.characterStoryUiData->isTransitionToCharacterStory = true;
  MoveInPlace("Mypage", home);
}

bool DeckJobSelectController::IsWayBack(SceneType scene) const {
  return scene == SceneType::DeckDetail || scene == SceneType::QuestUnitStandBy || scene == SceneType::GveStandBy;
}

void DeckJobSelectController::OnTransitionSceneBackStart() {
  // Going back to the home screen without a choice takes the same road as a choice, so that the
  // character story flag is set then too.
  if (GetBackScene() == "Mypage")
    TrasitionMyPageScene();
  else
    JobListScreen::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::Deck
