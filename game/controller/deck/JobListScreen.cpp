/*
 * Loads the jobs of a picking screen when it opens, then filters, sorts, pins and shows them, and
 * does so again from the kept list whenever the settings are confirmed. The derived screen
 * supplies the steps: Open asks for ListSettingsId and LoadJobs, Refill goes through Refine, Pin
 * and ShowTiles in that order, and OnMovedIn ends a successful opening. Leaving runs through the
 * base controller's transition, which the deck editing extension wraps with the shared work.
 */
#include "game/controller/deck/JobListScreen.h"

#include "engine/core/Log.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::Controller::Deck {

void DeckJobSelectHeaderParts::SetGetJobValueNumText(int count) {
  // A negative count is logged and leaves the text as it was.
  if (count < 0) return Log::Error(View::Card::noSuchValue);
  getJobValueText->SetText(std::to_string(count));
}

Routine JobListScreen::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  noDataObject->GetObject().SetAsLastSibling();  // over the list, which has a ground
  jobRefineViewExtention->SetCharacterListExtensionMstId(ListSettingsId());
  characterModelList = co_await LoadJobs();
  Refill();
  co_await EndOfFrame();
  // The transition starts even when the load failed, so the screen still moves in, but OnMovedIn
  // is then left out because it counts on the jobs.
  StartTransitionInAnimation(Guarded(this, [this] {
    if (characterModelList) OnMovedIn();
  }));
}

void JobListScreen::Refill() {
  if (!characterModelList) return;
  refinedCharacterModelList = characterListControllerExtension->SortCharacterList(
      Refine(*characterModelList), jobRefineViewExtention->CharacterListExtensionModel());
  // Pinning has to follow the sort, which would move the pinned jobs away from the top again. It
  // may also bring back jobs that the filter dropped, so emptiness is judged only afterwards.
  Pin(refinedCharacterModelList);
  ShowTiles(refinedCharacterModelList);
  deckJobSelectHeaderParts->Initialize(static_cast<int>(characterModelList->size()));
  View::Card::ShowPart(noDataObject, refinedCharacterModelList.empty());
}

CharacterModels JobListScreen::Refine(const CharacterModels& jobs) {
  return characterListControllerExtension->RefineCharacterList(jobs,
                                                               jobRefineViewExtention->CharacterListExtensionModel());
}

void JobListScreen::OnCharacterRefineOkButtonClicked() {
  // The model must take over the view's settings first, since Refill reads them from there.
  jobRefineViewExtention->UpdateCharacterListExtensionModel();
  Refill();
}

void JobListScreen::MoveToTop(CharacterModels& jobs, const std::vector<int>& characterMstIds) {
  // Everything before top is already placed and isn't searched again. With masters 5, 7, 9 and the
  // ids 9, 7, the first round gives 9, 5, 7 and the second 9, 7, 5. An id without a job uses up no
  // place, and the other jobs keep their order.
  auto top = jobs.begin();
  for (const int id : characterMstIds) {
    const auto found = std::find_if(top, jobs.end(), [&](const auto& job) { return job->CharacterMstId() == id; });
    if (found != jobs.end()) std::rotate(top++, found, found + 1);
  }
}

Ptr<CharacterModel> JobListScreen::FindJob(const CharacterModels& jobs, int (CharacterModel::*key)() const, int id) {
  // The key is a getter, so one search serves both data ids and master ids. The first match wins,
  // and no match gives null.
  const auto found = std::ranges::find(jobs, id, [&](const auto& job) { return ((*job).*key)(); });
  return found != jobs.end() ? *found : nullptr;
}

void JobListScreen::OnPressCharacter(CharacterModelPtr job) {
  if (!job) return;
  OnAliveTransitionSceneStart("CharacterDetail",
                              CharacterDetailInitialData{.characterMstId = job->CharacterMstId(),
                                                         .characterDataId = job->CharacterDataId(),
                                                         .characterModelList = refinedCharacterModelList,
                                                         .Work = work});
}

ApiErrors JobListScreen::ToTitleOnError() { return ShowErrors(CommonUITools::GoToTitle); }

void JobListScreen::OnTransitionSceneBackStart() {
  const std::string backScene = GetBackScene();
  // A name that is no SceneType counts as None, which an overriding screen can turn down.
  if (IsWayBack(ValueOf<SceneType>(backScene).value_or(SceneType::None)))
    return BaseController::OnTransitionSceneBackStart();
  OnTransitionSceneStart(backScene);
}

void JobListScreen::MoveInPlace(const std::string& sceneName, const BaseInitialData& data) {
  // Must be set before the start, as TransitionSequence compares it with the scene. The callback
  // clears it, so that a later ordinary move to the same scene keeps this screen in the history.
  successor = sceneName;
  OnTransitionSceneStart(sceneName, data, Guarded(this, [this] { successor.clear(); }));
}

void JobListScreen::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  deckEditingControllerExtension->PreTransitionSequence(work, sceneName, std::move(transitionSequence));
}

Routine JobListScreen::TransitionSequence(Transition transition) {
  if (transition.sceneName == successor) RemoveCurrentQueueData();
  co_await BaseController::TransitionSequence(std::move(transition));
}

}  // namespace Varek::Controller::Deck
