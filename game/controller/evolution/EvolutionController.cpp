/*
 * Shows what a card would evolve into, sends the evolution and plays its effect. Preview fills the
 * page from the server's answer, and Send, Present and OnPresented carry out the steps after the
 * player has agreed. They share newCardModel: the preview sets it, the real answer replaces it,
 * and the confirmation popup and the final move to the card's details read it.
 */
#include "game/controller/evolution/EvolutionController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/model/card/CardModelRepository.h"
#include "game/net/card/CardApi.h"
#include "game/view/evolution/EvolutionPopupView.h"

namespace Varek::Controller::Evolution {

SCENE("Evolution", EvolutionController);

RoutineOf<bool> EvolutionController::Preview() {
  EvolutionParts& page = *evolutionParts;
  // Off before anything is awaited, so each early return below leaves the player without a button
  // to evolve an unchecked card.
  page.SetEvolutionButton(false);
  page.baseCardFrame->Initialize(*baseCardModel, nullptr);
  page.cardStatus->Initialize(*baseCardModel);
  page.skillStatus->Initialize(*baseCardModel, nullptr);
  page.material->SetItems(*baseCardModel, itemModelList);
  // The first failed call reloads the scene with a SecondTry, which Initialize turns into
  // isSecondTry. If the call fails again, the player is sent to choose another base, so there is
  // one automatic repetition and no endless loop.
  const auto goOn = isSecondTry ? &EvolutionController::ChooseAnotherBase : &EvolutionController::TryAgain;
  const auto answer = co_await CardApi::PreEvolution(baseCardModel->CardDataId(), {}, ShowErrors({this, goOn}));
  if (!answer) co_return false;
  // An answer without a new card is a refusal, not a failed call. The server's reason is shown, or
  // text 20734 if it gave none.
  if (!answer->newCardData) {
    constexpr TextKey nothingEvolves{20734};
    Tell(answer->canEvolutionMessage.empty() ? nothingEvolves() : answer->canEvolutionMessage,
         {this, &EvolutionController::ChooseAnotherBase});
    co_return false;
  }
  newCardModel = CardModelRepository::GetCardModel(CardDataModel(*answer->newCardData));
  // Filled a second time, now with both cards; until here the page showed the base card alone.
  page.baseCardFrame->Initialize(*baseCardModel, newCardModel.Get());
  page.cardStatus->Initialize(*newCardModel);
  page.skillStatus->Initialize(*baseCardModel, newCardModel.Get());
  page.material->SetCost(answer->evolutionCost);
  page.SetEvolutionButton(true);
  // Loaded with the preview, so that Present can simply play it.
  pageFrontFadeParts->Load(*baseCardModel, *newCardModel);
  co_return true;
}

void EvolutionController::TryAgain() { DoNotAddQueueDataTransitionSceneStart(SceneType::Evolution, SecondTry()); }

// What is refused would be so again without end.
void EvolutionController::ChooseAnotherBase() { ChooseBase(); }

void EvolutionController::OnTransitionSceneBackStart() {
  evolutionParts->baseCardFrame->OnTransitionSceneBackEvolutionIconStart();
  CardGrowthScreen::OnTransitionSceneBackStart();
}

void EvolutionController::OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data,
                                      Callback<> callback, const std::string& path) {
  // Other popups pass through unchanged. For this one the caller's data, callback and path are set
  // aside and the two cards are put in, and without a preview nothing opens.
  if (pagePopupName != "EvolutionPopup")
    return CardGrowthScreen::OnShowPopup(pagePopupName, data, std::move(callback), path);
  if (newCardModel)
    CardGrowthScreen::OnShowPopup(pagePopupName, EvolutionPopupView::InitData{baseCardModel, newCardModel});
}

// Also runs with false when growing is over, which takes the mask away and gives the button back.
void EvolutionController::ShowGrowing(bool isGrowing) {
  CoverFooter({&pageFrontFadeParts->GetObject(), &effectMaskImage->GetObject()});
  effectMaskImage->GetObject().SetActive(isGrowing);
  evolutionParts->OnPressBeforeEvolution();
  evolutionParts->SetEvolutionButton(!isGrowing);
}

RoutineOf<GrowthScreen::Outcome> EvolutionController::Send() {
  const auto answer = co_await CardApi::Evolution(baseCardModel->CardDataId(), {}, ShowErrors());
  // If the answer brings no card, newCardModel keeps the preview's version.
  if (answer && answer->cardData) newCardModel = CardModelRepository::GetCardModel(CardDataModel(*answer->cardData));
  co_return OutcomeOf(answer);
}

Routine EvolutionController::Present() {
  // Set before Play, so that the end of the effect can't come before its callback is in place.
  SetAnimationExitCallBack(pageFrontFadeParts->GetObject(), "EvolutionEffectStart",
                           [this] { evolutionParts->material->StartEvolutionAnimation(); });
  pageFrontFadeParts->Play();
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeJobMergeAnimation());
  // A fixed time, not tied to the animation's end: a longer effect needs a larger number here, or
  // it is cut off by the move to the details.
  co_await Seconds(6);
}

// Needs newCardModel, and takes both ids from it, not from the base card.
void EvolutionController::OnPresented() {
  OnTransitionSceneStart("CardDetail", CardDetailInitialData{.cardMstId = newCardModel->CardMstId(),
                                                             .cardDataId = newCardModel->CardDataId(),
                                                             .isAdditive = false});
}

}  // namespace Varek::Controller::Evolution
