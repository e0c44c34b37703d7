/*
 * Spends job points on one job and shows its level rising. Load() finds the job, Preview() lists
 * its abilities, and OnAddCharacterPoint() notes what to spend and starts Grow(). Send() then runs
 * the animation and the request side by side, and Present() shows the result once the animation is
 * over. These steps share the current job, its former level and the handle of the running
 * animation, so their order matters.
 */
#include "game/controller/job/JobMergeController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/data/Kvs.h"
#include "framework/common/DefaultContainer.h"
#include "game/data/character/CharacterMergeCashValue.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/net/character/CharacterApi.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::Controller::Job {

using Data::Character::CharacterMergeCashValue;
using View::Card::ShowPart;

SCENE("JobMerge", JobMergeController);

void JobMergeController::Initialize(const BaseInitialData& data) {
  if (const auto* given = data.As<InitialData>()) characterMstId = given->characterMstId;
}

RoutineOf<bool> JobMergeController::Load() {
  // Below 1 means that Initialize() got no data. The job is then the one Send() stored last.
  if (characterMstId < 1)
    characterMstId =
        Kvs::Instance().GetDataSync<CharacterMergeCashValue>().value_or(CharacterMergeCashValue()).characterMstId;
  if (!co_await CharacterApi::GetCharacterDataList({}, ShowErrorsAndLeave())) co_return false;
  const auto jobs = CharacterModelRepository::GetAll();
  const auto found = std::ranges::find(jobs, characterMstId, [](const auto& job) { return job->CharacterMstId(); });
  // An unknown id isn't an error here: the pointer stays as it was, and FindBase() reports whether
  // there is a job.
  if (found != jobs.end()) currentCharacterModel = *found;
  co_return co_await UserModelRepository::GetUserData(ShowErrorsAndLeave()) != nullptr;
}

void JobMergeController::ChooseBase() {
  RemoveCurrentQueueData();
  OnTransitionSceneStart("JobSelection");
}

RoutineOf<bool> JobMergeController::Preview() {
  currentAbilityMstItr = Model::Mst::CharacterAbilityMstModelRepository::GetByMstId(characterMstId);
  // Drops what the job can't reach under its present limit. With a highest level of 40, an ability
  // released at 40 stays and one at 41 goes. The job must be known by now, as it is dereferenced.
  std::erase_if(currentAbilityMstItr,
                [this](const auto& ability) { return ability->releaseLevel > currentCharacterModel->MaxLevel(); });
  ShowJob();
  co_return true;
}

void JobMergeController::ShowJob() {
  const CharacterModel& job = *currentCharacterModel;
  baseJobStatus->Init(currentCharacterModel);
  limitBreakIconGroup->SetLimitBreakIconTypeView(job.LimitBreakCount(), job.LimitBreakCount());
  jobMergeSkillListParts->rows->InitAll(currentAbilityMstItr, job.Level(), false, true);
  expMergeBackGround->Init(currentCharacterModel);
}

void JobMergeController::OnAddCharacterPoint(int jobMstId, int characterPoint) {
  // A second press during growth would change the job and the points under a Send() that is still
  // using them.
  if (IsGrowing()) return;
  characterMstId = jobMstId;
  pointsToSpend = characterPoint;
  Grow();
}

void JobMergeController::ShowGrowing(bool isGrowing) {
  pageFrontFadeParts->Cover(isGrowing);
  ShowPart(pageFrontFadeParts->skipArea, isGrowing);
  // Off in both cases: Send() turns this button on later, when the answer is there.
  ShowPart(pageFrontFadeParts->pageFrontEffectPartsButton, false);
  if (isGrowing) return;
  presentation.Stop();
  pageFrontFadeParts->effect->Skip();
  expMergeBackGround->SetCheckJobMergeView();
}

// The level rises on the screen while the server works.
RoutineOf<GrowthScreen::Outcome> JobMergeController::Send() {
  // Stored before the request, so the screen can come back to this job even if the call fails.
  Kvs::Instance().SetData(CharacterMergeCashValue{.characterMstId = characterMstId});
  // Must be read before the model is replaced below, since Present() shows the rise from this
  // level.
  beforeLevel = currentCharacterModel->Level();
  presentation = StartTask(pageFrontFadeParts->Play(
      currentCharacterModel, DefaultContainer::Resolve<ICommonSeConfig>()->SeJobMergeAnimation()));
  const auto call =
      CharacterApi::AddCharacterPoint({.characterMstId = characterMstId, .addPoint = pointsToSpend}, {}, ShowErrors());
  co_await ShowMeanwhile(presentation);
  const auto answer = co_await call;
  if (!answer) co_return {Outcome::Failed};
  constexpr TextKey couldNotBeDone{919200};
  // The row is dereferenced next, so a success without one counts as a refusal too.
  if (!answer->success || !answer->characterData.characterData) co_return {Outcome::Refused, couldNotBeDone()};
  auto row = *answer->characterData.characterData;
  // The answer carries this flag beside the row, so it has to be copied in before the model is
  // built.
  row.isWeaponTypeFront = answer->characterData.isWeaponTypeFront;
  currentCharacterModel = CharacterModelFactory::Create(row);
  // If the animation ended before the answer came, there is nothing left to skip and the button
  // stays hidden.
  ShowPart(pageFrontFadeParts->pageFrontEffectPartsButton, presentation.IsRunning());
  co_return {Outcome::Done};
}

Routine JobMergeController::Present() {
  co_await presentation;
  pageFrontFadeParts->jobMergeEffectParts->MergeInit(currentCharacterModel, beforeLevel, currentAbilityMstItr);
  ShowJob();
}

void JobMergeController::OnPressAndroidBackKey() {
  // The key first skips a running effect, then closes an open result, and reaches the base class
  // only if there was none to close.
  if (IsGrowing() && !IsOpenPopup()) return OnCharacterEffectSkip();
  if (!pageFrontFadeParts->jobMergeEffectParts->Close()) GrowthScreen::OnPressAndroidBackKey();
}

}  // namespace Varek::Controller::Job
