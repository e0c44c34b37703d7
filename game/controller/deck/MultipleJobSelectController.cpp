/*
 * Offers the characters as whom the deck's job can appear and writes the choice into the shared
 * work. LoadJobs finds the base job and builds the offer, which the base screen then refines, pins
 * and shows. Pin and ShowTiles use the base job and the work unchecked, which holds because they
 * run only after a load that found both. A tap stores the master id, marks the work as edited and
 * goes back.
 */
#include "game/controller/deck/MultipleJobSelectController.h"

#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/tutorial/MiniTutorialModel.h"

namespace Varek::Controller::Deck {

using Entries = BattleCharacterMultipleModelRepository::Models;

SCENE("MultipleJobSelection", MultipleJobSelectController);

void MultipleJobSelectController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) work = given->Work;
}

RoutineOf<std::optional<CharacterModels>> MultipleJobSelectController::LoadJobs() {
  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ToTitleOnError());
  if (!jobs || !work) co_return std::nullopt;
  // Starts as an empty list, not as none: with the content switched off the screen goes on with
  // the jobs alone, and none stands only for a failed download.
  std::optional<Entries> entries = Entries();
  if (ContentsBlocker::Instance().IsContentAvailable("NewCharacterVisualChange"))
    entries = co_await BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(ToTitleOnError());
  baseCharacterModel = FindJob(*jobs, &CharacterModel::CharacterDataId, work->CharacterDataId());
  if (!entries || !baseCharacterModel) co_return std::nullopt;
  const bool isLimited = !UserMiniTutorialDataModelRepository::GetMiniTutorialModel().isMultipleCharacter();
  co_return GetMultipleCharacterModelList(baseCharacterModel, *jobs, *entries, isLimited);
}

CharacterModels MultipleJobSelectController::GetMultipleCharacterModelList(const Ptr<CharacterModel>& baseJob,
                                                                           const CharacterModels& jobs,
                                                                           const Entries& entries, bool isLimited) {
  // While the choice is limited this is false for every job, so none is copied from the jobs and
  // an outfit has to pass CanMultiple like the other entries.
  const auto isAlike = [&](const auto& job) {
    return !isLimited && job->FavoriteWeapon() == baseJob->FavoriteWeapon();
  };
  CharacterModels offered;
  std::ranges::copy_if(jobs, std::back_inserter(offered), isAlike);
  std::set<int> added;
  for (const auto& entry : entries) {
    const auto character = CharacterModelRepository::GetByCharacterMstId(entry->CharacterMstId());
    if (!entry->IsUserDataExists() || !character) continue;
    const bool isOutfit = entry->IsTypeEnum(BattleCharacterMultipleModel::TypeEnum::DefaultDressUp);
    const bool fits = entry->CanMultiple(baseJob) || (isOutfit && isAlike(character));
    // The insert comes last, so an entry that doesn't fit can't use up its master id for a later
    // one that does. Of several fitting entries with one master, the first is kept.
    if (!fits || !added.insert(entry->CharacterMstId()).second) continue;
    character->SetCreatedTime(entry->CreatedTime());
    offered.push_back(character);
  }
  return offered;
}

CharacterModels MultipleJobSelectController::Refine(const CharacterModels& jobs) {
  return characterListControllerExtension->RefineCharacterListMultipleJob(
      jobs, jobRefineViewExtention->CharacterListExtensionModel());
}

// The deck's own job is the way back to itself, so no filter takes it away.
void MultipleJobSelectController::Pin(CharacterModels& shown) const {
  // With base 10, choice 20 and 30, 20 left by the filter, 10 is appended and the order becomes
  // 10, 20, 30. A choice that was filtered out isn't brought back.
  const int baseMstId = baseCharacterModel->CharacterMstId();
  if (!FindJob(shown, &CharacterModel::CharacterMstId, baseMstId)) shown.push_back(baseCharacterModel);
  MoveToTop(shown, {baseMstId, work->MultipleCharacterMstId()});
  // The job found on top may be another object with the same master id, so the deck's own one is
  // put in its place.
  shown.front() = baseCharacterModel;
}

void MultipleJobSelectController::ShowTiles(const CharacterModels& shown) {
  const auto& tiles = scrollView->jobPartsList;
  tiles->Initialize(shown);
  tiles->SetBaseJobParts(baseCharacterModel->CharacterMstId());
  tiles->SetMultipleSelected(work->MultipleCharacterMstId());
}

void MultipleJobSelectController::OnClickCharacter(CharacterModelPtr character) {
  // Choosing the base job stores its own master id, not 0.
  work->SetMultipleCharacterMstId(character->CharacterMstId());
  work->StartEditing();
  OnTransitionSceneBackStart();
}

bool MultipleJobSelectController::IsWayBack(SceneType scene) const {
  // Coming from one of these scenes, the player steps back through the history.
  return scene == SceneType::DeckDetail || scene == SceneType::QuestUnitStandBy || scene == SceneType::GveStandBy;
}

}  // namespace Varek::Controller::Deck
