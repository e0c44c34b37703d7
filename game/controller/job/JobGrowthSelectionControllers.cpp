/*
 * Supplies the steps that differ between two ways for a job to grow: breaking its level limit, and
 * awakening, which happens once. Both controllers are hooks for JobGrowthSelection and follow one
 * pattern: find the item that fits a job, open a confirm or an error popup, send the request, then
 * play the result on the inherited stage. Neither keeps fields of its own; a step works from its
 * arguments and the master repositories.
 */
#include "game/controller/job/JobGrowthSelectionControllers.h"

#include "framework/http/brisc/BriscResContainer.h"
#include "game/data/tutorial/MiniTutorialType.h"
#include "game/global/language/TextKey.h"
#include "game/net/character/CharacterApi.h"
#include "game/view/job/JobGrowthPopups.h"

namespace Varek::Controller::Job {

using Model::Mst::CharacterAbilityMstModelRepository;

SCENE("JobLimitBreakSelection", JobLimitBreakSelectionController);
SCENE("JobAwakenedSelection", JobAwakenedSelectionController);

// These hold keys, not words: calling one, as NoFurtherStep() does, gives the text.
static constexpr TextKey noFurtherLimitBreak{21254}, noFurtherAwakening{52880};

// --- Limit breaks

bool JobLimitBreakSelectionController::IsNextItem(const Data::Mst::ItemMstRecord& item,
                                                  const CharacterModel& job) const {
  // The item's count is the job's count before the break, not after it. A job with 2 breaks
  // matches the row that says 2; once it has 3, that row no longer fits.
  return item.limitBreakCharacterMstId == job.CharacterMstId() && item.limitBreakCount == job.LimitBreakCount();
}

void JobLimitBreakSelectionController::Ask(const Ptr<CharacterModel>& job, const Ptr<ItemModel>& item) {
  OnShowPopup("JobLimitBreakConfirmPopup",
              JobLimitBreakConfirmPopupData{
                  job, item, CharacterAbilityMstModelRepository::GetByMstId(job->CharacterMstId()), item->Master()});
}

void JobLimitBreakSelectionController::Explain(const Ptr<CharacterModel>& job, const ItemMstModel& item, int count) {
  OnShowPopup("JobLimitBreakErrorPopup", JobLimitBreakErrorPopupData{job, item, count});
}

std::string JobLimitBreakSelectionController::NoFurtherStep() const { return noFurtherLimitBreak(); }

RoutineOf<std::optional<Data::Character::CharacterDataRecord>> JobLimitBreakSelectionController::Send(
    int characterMstId, ApiErrors onError) {
  const auto answer = co_await CharacterApi::CharacterLimitBreak({.characterMstId = characterMstId}, {}, onError);
  // An answer can arrive and still say no. The refusal is reported here by hand, before the empty
  // result goes back.
  if (answer && !answer->success) onError({{.reason = NoFurtherStep()}});
  if (!answer || !answer->success) co_return std::nullopt;
  // The row is optional in the answer too, so a success without one also ends as an empty result.
  co_return answer->characterData.characterData;
}

void JobLimitBreakSelectionController::ShowResult(const Ptr<CharacterModel>& job, int beforeMaxLevel) {
  stage->jobMergeEffectParts->LimitBreakInit(job, beforeMaxLevel,
                                             CharacterAbilityMstModelRepository::GetByMstId(job->CharacterMstId()));
}

// --- Awakenings

void JobAwakenedSelectionController::OnMovedIn() {
  CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(static_cast<int>(MiniTutorialType::JobAwakening));
}

CharacterModels JobAwakenedSelectionController::Choosable(CharacterModels jobs) const {
  const auto abilities = JobAwakeningAbilityMstModelRepository::GetAll();
  // The list came in by value, so erasing leaves the caller's alone. With jobs 1, 2 and 3 and
  // abilities for 1 and 3, job 2 goes. An empty ability table removes every job, as none_of holds
  // for an empty range.
  std::erase_if(jobs, [&](const auto& job) {
    return std::ranges::none_of(abilities,
                                [&](const auto& one) { return one->characterMstId == job->CharacterMstId(); });
  });
  return jobs;
}

bool JobAwakenedSelectionController::IsNextItem(const Data::Mst::ItemMstRecord& item, const CharacterModel& job) const {
  // There is no count to compare, unlike limit breaks: once awakened, a job matches no item at
  // all.
  return !job.IsJobAwakening() && item.jobAwakeningCharacterMstId == job.CharacterMstId();
}

void JobAwakenedSelectionController::FinishTile(JobParts& tile, const CharacterModel& job) const {
  tile.SetNewIcon(false);
  // Set for both answers, so a tile that is filled again loses the mark of the job it showed
  // before.
  tile.SetJobAwakened(job.IsJobAwakening());
}

void JobAwakenedSelectionController::Ask(const Ptr<CharacterModel>& job, const Ptr<ItemModel>& item) {
  OnShowPopup("JobAwakenedConfirmPopup",
              JobAwakenedConfirmPopupData{
                  job, item, JobAwakeningAbilityMstModelRepository::GetByCharacterMstId(job->CharacterMstId()),
                  item->Master()});
}

void JobAwakenedSelectionController::Explain(const Ptr<CharacterModel>& job, const ItemMstModel& item, int count) {
  OnShowPopup("JobAwakenedErrorPopup", JobAwakenedErrorPopupData{job, item, count});
}

std::string JobAwakenedSelectionController::NoFurtherStep() const { return noFurtherAwakening(); }

RoutineOf<std::optional<Data::Character::CharacterDataRecord>> JobAwakenedSelectionController::Send(int characterMstId,
                                                                                                    ApiErrors onError) {
  const auto answer = co_await CharacterApi::CharacterAwakening({.characterMstId = characterMstId}, {}, onError);
  // The call was given onError, so a missing answer needs no further report here.
  if (!answer) co_return std::nullopt;
  co_return answer->characterData.characterData;
}

void JobAwakenedSelectionController::ShowResult(const Ptr<CharacterModel>& job, int beforeMaxLevel) {
  stage->jobMergeEffectParts->AwakenedInit(
      job, beforeMaxLevel, JobAwakeningAbilityMstModelRepository::GetByCharacterMstId(job->CharacterMstId()));
}

}  // namespace Varek::Controller::Job
