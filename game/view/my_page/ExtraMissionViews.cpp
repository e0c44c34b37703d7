/*
 * Fills and animates the panel for one mission of a chain, with its rewards and the buttons around
 * it. SetCompleteData queues the achieved missions, and each ShowCompletePopupSequence takes the
 * first one, fills the panel, starts the stamp and fades the panel in. When the queue is empty,
 * IsAllCompleteData tells whether the end of the chain is still to be shown. Stamp and fade-out
 * run as tasks of their own, which the panel holds so that it can stop them.
 */
#include "game/view/my_page/ExtraMissionViews.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/reward/RewardSetMstModel.h"

namespace Varek::View::MyPage {

namespace {

constexpr double stampDelay = 1, hideTime = 1;
constexpr int deepestSet = 8;  // a set that holds itself must end

}  // namespace

void ExtraMissionOpenButton::Initialize(int restMissionCount, bool isActive) {
  GetObject().SetActive(isActive && restMissionCount > 0);
  tag->Show(restMissionCount);
}

void ExtraMissionTransitionButton::SetTransition(ExtraMissionMstModel mission) {
  extraMissionMst = std::move(mission);
  // Tests the field, since the parameter has been moved from.
  GetObject().SetActive(extraMissionMst && !extraMissionMst->transition.empty());
}

void ExtraMissionRewardParts::Initialize(int objectType, int objectId, int num, const std::string& name) {
  commonObjectParts->SetObjectCountVisible(false);
  // The 1 is never seen because the count is hidden. The real number goes into rewardCountText.
  commonObjectParts->SetData(objectType, objectId, 1);
  commonObjectParts->Instantiate(ObjectPartView::ObjectImageSize::M);
  rewardNameText->SetText(name);
  rewardCountText->SetText(ToStringExtand::ToStringWithComma(num) + LocalizationManager::LocalizeScript("個"));
}

// --- The panel

ExtraMissionContentParts::~ExtraMissionContentParts() {
  // Both tasks use the panel's members, so they must not outlive it.
  stamping.Stop();
  hiding.Stop();
}

void ExtraMissionContentParts::Initialize(const ExtraMissionMstModel& mission, int total, bool completed) {
  // An empty model leaves the panel as it was, its total and state included.
  if (!mission) return;
  totalMissionCount = total;
  isComplete = completed;
  missionFace->GetObject().SetActive(true);
  allCompletedFace->SetActive(false);
  missionFace->extraMissionTitleText->SetText(mission->title);
  missionFace->extraMissionDescriptionText->SetText(LocalizationManager::ReplaceLinebreaker(mission->description));
  // The priority serves as the place in the chain: priority 3 with a total of 10 reads "3/10".
  missionFace->extraMissionProgressText->SetText(Format("{0}/{1}", mission->extraMissionEventPriority, total));
  // Hidden for an achieved mission too, since Stamp brings it in after a second, together with the
  // sound.
  missionFace->extraMissionCompleteStampParts->SetActive(false);
  // An achieved mission passes an empty model, which hides the button.
  buttons->transitionButton->SetTransition(isComplete ? ExtraMissionMstModel() : mission);
  if (isComplete) stamping = KorvoCoroutine::Process(Stamp());
  // The exchange empties the list first, so it holds no views that are about to be destroyed.
  for (const auto& former : std::exchange(rewards, {})) former->GetObject().DestroyNow();
  // The list is reused, so leftover movement and scrolling from the former mission are undone.
  missionFace->rewardList->StopMovement();
  missionFace->rewardList->SetNormalizedPosition({0, 1});
  CreateExtraMissionReward(mission->objectType, mission->objectId, mission->num);
}

// Adds one reward, or opens a set and calls itself for each part, so nested sets end up in one
// flat list. Sets at depths 0 to 7 are opened and one at depth 8 is dropped, so a set that holds
// only itself ends without adding a reward.
void ExtraMissionContentParts::CreateExtraMissionReward(int objectType, int objectId, int num, int depth) {
  if (static_cast<ObjectType>(objectType) == ObjectType::RewardSet) {
    if (depth == deepestSet) return;
    for (const auto& part : RewardSetMstModelRepository::GetBySetMstId(objectId))
      CreateExtraMissionReward(part->objectType, part->objectId, part->num, depth + 1);
    return;
  }
  const auto reward = rewards.emplace_back(
      Instantiate(missionFace->extraMissionRewardPartsPrefab, missionFace->rewardList->Content().Get()));
  reward->GetObject().SetActive(true);
  reward->Initialize(objectType, objectId, num, ObjectModel::GetObjectName(objectType, objectId));
}

Routine ExtraMissionContentParts::Stamp() {
  co_await Seconds(stampDelay);
  SeManager::PlayExtraMissionStamp();
  missionFace->extraMissionCompleteStampParts->SetActive(true);
}

void ExtraMissionContentParts::Show() {
  GetObject().SetActive(true);
  animator->Play("FadeIn");
}

void ExtraMissionContentParts::Hide(Callback<> callback) {
  // A call during the fade is dropped together with its callback.
  if (hiding.IsRunning()) return;
  // Otherwise a stamp that is still waiting could sound while the panel closes.
  stamping.Stop();
  hiding = KorvoCoroutine::Process(FadeOut(), Guarded(this, [callback] {
                                     if (callback) callback();
                                   }));
}

Routine ExtraMissionContentParts::FadeOut() {
  animator->SetTrigger("FadeOut");
  // Leaves time for the animation. IsPopupOpened stays true until the object is switched off.
  co_await Seconds(hideTime);
  GetObject().SetActive(false);
}

void ExtraMissionContentParts::SetCompleteData(std::vector<ExtraMissionMstModel> completed, int total) {
  totalMissionCount = total;
  // Read before the list is moved away. Only the last entry is compared, so the list has to be in
  // chain order: with a total of 10 it must end with priority 10.
  isLastCompleted = !completed.empty() && completed.back()->extraMissionEventPriority == total;
  completedExtraMissionMstModelList = std::move(completed);
}

void ExtraMissionContentParts::ShowCompletePopupSequence() {
  if (!HasCompleteData()) return;
  Initialize(completedExtraMissionMstModelList.front(), totalMissionCount, true);
  // Initialize works on a reference to this entry, so it may be erased only afterwards.
  completedExtraMissionMstModelList.erase(completedExtraMissionMstModelList.begin());
  Show();
}

void ExtraMissionContentParts::ShowMissionAllCompletedPopup() {
  // Cleared so that IsAllCompleteData reports the end of the chain only once.
  isLastCompleted = false;
  missionFace->GetObject().SetActive(false);
  allCompletedFace->SetActive(true);
  Show();
}

}  // namespace Varek::View::MyPage
