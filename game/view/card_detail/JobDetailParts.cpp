/*
 * Runs a job's two pages from one stored JobDetail. Init and both page buttons end in SwitchView,
 * which hands the same detail to the status page and the story page, where the one that is not
 * wanted hides itself, and then settles the costume buttons. Init has to come before a page
 * switch, because the costume buttons read detail.characterModel without a check.
 */
#include "game/view/card_detail/JobDetailParts.h"

#include "game/global/ContentsBlocker.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;

// Their costumes change the small figure only.
static constexpr int jobsWithSmallCostumes[] = {161, 176, 490, 493, 223, 226};

bool HasNewVisualChange() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
}

// A job with a data id is judged by its latest dress-up alone. Any other job needs a second member
// in its avatar group, and a missing group counts as no costumes.
static bool HasCostumes(const CharacterModel& job) {
  if (job.CharacterDataId() > 0) return job.LatestDressUpId() > 0;
  const auto group = CharacterMstModelRepository::GetListByAvatarGroupId(job.AvatarGroupId());
  return group && group->size() > 1;
}

void JobDetailParts::OnCreate() {
  jobDetailStatusParts->storyChangeButton->onClick.Add([this] { OnSetJobStatusChangeView(true); });
  jobDetailStoryParts->statusChangeButton->onClick.Add([this] { OnSetJobStatusChangeView(false); });
}

void JobDetailParts::Init(JobDetail given, const CharacterModels& jobs) {
  detail = std::move(given);
  characterModelList = jobs;
  // The page is kept from the job before, so a job without stories must fall back to the status
  // page.
  if (detail.stories.empty()) isCharacterStory = false;
  ShowPart(leftButton, static_cast<bool>(Neighbour(-1)));
  ShowPart(rightButton, static_cast<bool>(Neighbour(1)));
  SwitchView();
}

// A job that the list lacks stands before its first.
Ptr<CharacterModel> JobDetailParts::Neighbour(int step) const {
  const auto& jobs = characterModelList;
  const auto found = std::ranges::find_if(
      jobs, [&](auto& job) { return job->CharacterMstId() == detail.characterModel->CharacterMstId(); });
  // In a list of three, the job at index 2 gets 3 for step 1, which is past the end and gives
  // null. A job not found starts at -1, so step 1 gives the first job and step -1 gives null.
  const auto index = (found != jobs.end() ? found - jobs.begin() : -1) + step;
  return index >= 0 && index < std::ssize(jobs) ? jobs[index] : nullptr;
}

bool JobDetailParts::IsCreatingCharacterVisual() const {
  return jobDetailStatusParts->IsCreatingCharacterAvatar() || jobDetailStoryParts->IsCreatingCharacterSpine();
}

void JobDetailParts::OnSetJobStatusChangeView(bool isStory) {
  isCharacterStory = isStory;
  SwitchView();
}

void JobDetailParts::SwitchView() {
  jobDetailStatusParts->SwitchView(!isCharacterStory, detail);
  jobDetailStoryParts->SwitchView(isCharacterStory, detail);
  ShowVisualChangeButtons();
}

void JobDetailParts::ShowVisualChangeButtons() {
  const CharacterModel& job = *detail.characterModel;
  const bool isSmallOnly = std::ranges::count(jobsWithSmallCostumes, job.CharacterMstId()) > 0;
  // The listed jobs qualify without HasCostumes, but on the story page they get neither button.
  const bool canChange = !HasNewVisualChange() && (isSmallOnly || HasCostumes(job));
  ShowPart(changeVisualButtonS, canChange && !isCharacterStory);
  ShowPart(changeVisualButtonL, canChange && isCharacterStory && !isSmallOnly);
}

void JobDetailParts::SetConfirmGvgSpecialEffectButton(bool gvgSpecialEffectIsValid) {
  // Kept in the detail as well, so the status page shows the same value when SwitchView fills it
  // again.
  detail.gvgSpecialEffectIsValid = gvgSpecialEffectIsValid;
  jobDetailStatusParts->SetConfirmGvgSpecialEffectButton(gvgSpecialEffectIsValid);
}

}  // namespace Varek::View::CardDetail
