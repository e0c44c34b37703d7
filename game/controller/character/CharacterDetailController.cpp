/*
 * Shows one job in detail and handles paging, outfits, stories and special effects. The ids
 * characterMstId and characterDataId say which job is meant, and Load turns them into
 * characterModel, lets Describe gather the rest and fills the parts. Paging and a change of outfit
 * therefore only replace the ids and run Load again. Opening a story instead renews characterModel
 * in place.
 */
#include "game/controller/character/CharacterDetailController.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/character/CharacterApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/job/JobBonusPopups.h"

namespace Varek::Controller::Character {

using View::CardDetail::HasNewVisualChange;
using SpecialEffects = CharacterAbilitySpecialEffectMstModelRepository;

SCENE("CharacterDetail", CharacterDetailController);

void CharacterDetailController::Initialize(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type changes nothing and leaves isInitialized unset, which OnStart checks.
  if (!initial) return;
  characterMstId = initial->characterMstId;
  characterDataId = initial->characterDataId;
  characterModelList = initial->characterModelList;
  multipleCharacterMstId = initial->multipleCharacterMstId;
  onBackTransition = initial->onBackTransition;
  onForwardTransition = initial->onForwardTransition;
  work = initial->Work;
  isInitialized = true;
}

void CharacterDetailController::OnStart() {
  jobDetailParts->leftButton->onClick.Add([this] { OnLeftButtonClicked(); });
  jobDetailParts->rightButton->onClick.Add([this] { OnRightButtonClicked(); });
  // Without data there is no job to show, so it goes to the last queued scene, unless that is this
  // very scene, which would only lead back here.
  if (!isInitialized && !queueDatas().empty() && queueDatas().back().scene != SceneName())
    return OnTransitionSceneStart(std::string(queueDatas().back().scene));
  StartTask(Load());
}

Routine CharacterDetailController::Load() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Has to come before the lookup by data id below.
  co_await CharacterModelRepository::GetCharacterModelList();  // receiving things drops the player's jobs
  // A positive data id means a job the player has. Otherwise the model is made from the master id
  // alone.
  characterModel = characterDataId > 0 ? CharacterModelRepository::GetByCharacterDataId(characterDataId)
                                       : CharacterModelRepository::MakeByCharacterMstId(characterMstId);
  if (!characterModel) co_return OnTransitionSceneStart(SceneType::Mypage);
  // In this mode the outfit is read from the model on every load, so a change of outfit shows
  // after the reload. In the other mode the id handed in at the start is kept.
  if (!HasNewVisualChange()) multipleCharacterMstId = characterModel->AvatarCharacterMstId();
  JobDetail detail = Describe();
  // Reads detail before it is moved into the parts below.
  titleText->SetText(detail.battleCharacterMultipleModel ? LocalizationManager::Localize(52383, "プレイキャラ詳細")
                                                         : LocalizationManager::Localize(20860, "ジョブ詳細"));
  jobDetailParts->Init(std::move(detail), characterModelList);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

JobDetail CharacterDetailController::Describe() const {
  const int id = characterModel->CharacterMstId();
  // Falls back to the job itself, so the parts get a model even where a lookup finds none.
  const auto orTheJob = [this](const Ptr<CharacterModel>& other) { return other ? other : characterModel; };
  const auto entry = HasNewVisualChange() ? BattleCharacterMultipleModelRepository::GetByCharacterMstId(id) : nullptr;
  // An outfit tells the story of the job that wears it.
  const bool isOutfit = entry && entry->IsTypeEnum(BattleCharacterMultipleModel::TypeEnum::DefaultDressUp);
  const auto teller =
      orTheJob(isOutfit ? CharacterModelRepository::GetDataOrMstByCharacterMstId(entry->RangeValue()) : nullptr);
  return {.characterModel = characterModel,
          .avatarCharacterModel = orTheJob(CharacterModelRepository::MakeByCharacterMstId(multipleCharacterMstId)),
          .storyCharacterModel = teller,
          .battleCharacterMultipleModel = entry,
          .abilities =
              Model::Mst::CharacterAbilityMstModelRepository::GetByMstId(HasNewVisualChange() ? id : characterMstId),
          .awakeningAbilities = JobAwakeningAbilityMstModelRepository::GetByCharacterMstId(id),
          .stories = Model::Mst::CharacterStoryMstModelRepository::GetByMstId(teller->CharacterMstId()),
          .gvgSpecialEffectIsValid = !SpecialEffects::GetValidByCharacterMstId(characterMstId).empty()};
}

void CharacterDetailController::Page(int step) {
  const auto job = jobDetailParts->Neighbour(step);
  // No job lies in that direction, or a figure is still being built and must not be replaced
  // halfway.
  if (!job || jobDetailParts->IsCreatingCharacterVisual()) return;
  // Both ids must change together: Load prefers a positive data id, so an old one left behind
  // would bring back the previous job.
  characterMstId = job->CharacterMstId();
  characterDataId = job->CharacterDataId();
  StartTask(Load());
}

Routine CharacterDetailController::ChangeCharaVisual() {
  const auto costumes = CharacterMstModelRepository::GetListByAvatarGroupId(characterModel->AvatarGroupId());
  if (HasNewVisualChange() || !costumes || costumes->empty() || jobDetailParts->IsCreatingCharacterVisual()) co_return;
  // Finds the outfit now worn, to put on the one after it.
  auto next = std::ranges::find(*costumes, characterModel->AvatarCharacterMstId(),
                                [](auto& costume) { return costume->characterMstId; });
  // Wraps around: with outfits 11, 12 and 13, wearing 12 gives 13 and wearing 13 gives 11. An
  // outfit not in the list also gives 11, and the first test keeps end() from being advanced.
  if (next == costumes->end() || ++next == costumes->end()) next = costumes->begin();
  const auto answer = co_await CharacterApi::UpdateAvatarCharacterMstId(
      {.characterMstId = characterMstId, .avatarCharacterMstId = (*next)->characterMstId}, {}, ShowErrors());
  if (!answer) co_return;
  // An answer did arrive, but it reports no success or carries no job, so the player is told here.
  if (!answer->success || !answer->characterData.characterData) {
    constexpr TextKey couldNotBeDone{919200};
    co_return OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = couldNotBeDone()});
  }
  // Load reads these ids, so they are taken from the answer before it runs.
  characterMstId = answer->characterData.characterData->characterMstId;
  characterDataId = answer->characterData.characterData->characterDataId;
  co_await Load();
}

void CharacterDetailController::OnCheckStoryOpen(Ref<SceneObject> jobStoryParts) {
  // A job that is owned and has risen above its last opened step has something to open, for
  // example step 2 at level 5. The parts are then hidden until OpenStoryAsync has played the
  // opening.
  const bool hasNews = characterDataId > 0 && characterModel->OpenedStoryStep() < characterModel->Level();
  jobStoryParts->SetActive(!hasNews);
  if (hasNews) StartTask(OpenStoryAsync(jobStoryParts));
}

Routine CharacterDetailController::OpenStoryAsync(Ref<SceneObject> jobStoryParts) {
  // Opens all steps up to the level in one request, so step 2 at level 5 goes straight to 5.
  const auto answer = co_await CharacterApi::UpdateCharacterStoryStep(
      {.characterMstId = characterModel->CharacterMstId(), .step = characterModel->Level()}, {}, ShowErrors());
  // On failure the story parts stay hidden and no opening is played.
  if (!answer || !answer->success) co_return jobDetailParts->OnSetJobStatusChangeView(false);
  // Fetched again for the new step, so that OnCheckStoryOpen finds no news next time. If the
  // lookup fails, the old model is kept.
  if (auto job = CharacterModelRepository::GetByCharacterDataId(characterDataId)) characterModel = std::move(job);
  co_await PlayStoryOpening();
  jobStoryParts->SetActive(true);
}

void CharacterDetailController::OnClickJobConfirmGvgSpecialEffectButton() {
  // Checked again on the click, because the period may have ended since the screen was loaded. In
  // that case the popup says so, and its OK button takes the effect button away.
  if (const auto valid = SpecialEffects::GetValidByCharacterMstId(characterMstId); !valid.empty())
    return OnShowPopup("JobConfirmGvgSpecialEffectPopupParts",
                       JobConfirmGvgSpecialEffectPopupParts::InitData{
                           CardPageType::DeckDetail, characterModel,
                           Model::Mst::CharacterAbilityMstModelRepository::GetByMstId(characterMstId), valid});
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{
                  .description = LocalizationManager::LocalizeScript("効果アップの期間が終了しています"),
                  .okAct = Guarded(this, [this] { jobDetailParts->SetConfirmGvgSpecialEffectButton(false); })});
}

}  // namespace Varek::Controller::Character
