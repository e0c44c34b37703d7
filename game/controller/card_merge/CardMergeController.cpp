/*
 * Raises a card by feeding it other cards and items. Preview asks the server what the chosen
 * materials would yield and keeps the answer in `cardPreMergeDataModel` for the views. On
 * execution Send starts the animation together with the request and stores `mergeLog`; Present
 * then waits for that animation and compares the log with the base card, so it has to come after
 * Send. ShowGrowing(false) brings the page back to its state before the animation.
 */
#include "game/controller/card_merge/CardMergeController.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/global/language/TextKey.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/card/CardApi.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/view/card_merge/CardMergePopupView.h"

namespace Varek::Controller::CardMerge {

SCENE("CardMerge", CardMergeController);

// Its base is forgotten once it can learn no more. One that has just reached that is still shown, also on the way back
// from its details or from the choice of another.
void CardMergeController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  const bool comesBack = sceneName == "CardBaseSelection" || sceneName == "CardDetail";
  // Storing 0 for the card type is what forgets the base. A card at its maximum is thus kept on
  // the way to "CardDetail", but dropped on the way to a scene other than the two named above.
  if (baseCardModel && baseCardModel->IsMaxStatus() && !comesBack) StoreBase(0, baseCardModel->CardType());
  MaterialGrowthScreen::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

RoutineOf<bool> CardMergeController::Preview() {
  const auto& page = *cardMergeConfirmView;
  cardMergeConfirmView->Initialize(baseCardModel->CardType(), false);
  page.baseCardFrame->Initialize(*baseCardModel);
  page.cardStatus->Initialize(*baseCardModel);
  page.skillStatus->Initialize(*baseCardModel);
  page.material->Initialize(selectedMaterialModelList);
  // Without materials there is nothing to ask, and the page counts as shown. The result is held in
  // a variable because the tutorial report still has to run, whether the preview succeeded or not.
  const bool isShown = selectedMaterialModelList.empty() || co_await RequestPreview();
  co_await ReportTutorial();
  co_return isShown;
}

// Only the preview itself tells whether there is one; servers needn't set the flag beside it.
RoutineOf<bool> CardMergeController::RequestPreview() {
  const auto answer =
      co_await CardMergeApi::PreMerge(baseCardModel->CardDataId(), CardDataIdsOf(selectedMaterialModelList),
                                      MaterialItems(), {}, ShowErrors({this, &CardMergeController::Restart}));
  if (!answer) co_return false;
  // A level below the present one is treated like a missing preview. With a base at level 30, an
  // answer of 0 is refused, while 30 passes, since experience can grow without a new level.
  if (!answer->preMergeData || answer->preMergeData->level < baseCardModel->Level()) {
    constexpr TextKey unfitMaterials{51372};
    TellRefusal(answer->errorMessage, unfitMaterials());
    co_return false;
  }
  // Has to be set before ShowMaterials, which adds the preview to the tiles only when there is
  // one.
  cardPreMergeDataModel = CardPreMergeDataModelRepository::GetByRecord(*answer->preMergeData);
  cardMergeConfirmView->cardStatus->PreMerge(*cardPreMergeDataModel, *baseCardModel);
  cardMergeConfirmView->skillStatus->PreMerge(*cardPreMergeDataModel, *baseCardModel);
  ShowMaterials();
  // The button is enabled last, once the server's preview has been accepted and shown.
  cardMergeConfirmView->SetCardMergeButton(true);
  co_return true;
}

void CardMergeController::ShowMaterials() {
  int medals = 0;
  // Materials that are items have no card and add no medals: two cards with 2 and 3 medals and one
  // item give 5.
  for (const auto& material : selectedMaterialModelList)
    if (material->CardModel()) medals += material->CardModel()->MedalCount();
  cardMergeConfirmView->material->Initialize(selectedMaterialModelList);
  if (cardPreMergeDataModel) cardMergeConfirmView->material->PreMerge(*cardPreMergeDataModel, medals);
}

// Without an answer the hint comes again the next time.
Routine CardMergeController::ReportTutorial() {
  constexpr auto type = MiniTutorialType::CardMergeTutorial;
  if (UserMiniTutorialDataModelRepository::GetMiniTutorialModel().IsMiniTutorialFinishedByType(type)) co_return;
  // The hint appears before the report is sent, so it doesn't depend on the answer. The empty
  // handler keeps a failed report from bothering the player.
  tutorialButtonAnimation->SetActive(true);
  co_await MiniTutorialApi::FinishMiniTutorial(type, {}, [](const auto&) {});
}

void CardMergeController::ChooseMaterials() {
  constexpr TextKey allAtMaximum{21388};
  // A base that can learn no more gets a message instead of the material selection. Without a
  // base, the base class decides.
  if (baseCardModel && baseCardModel->IsMaxStatus()) return Tell(allAtMaximum());
  MaterialGrowthScreen::ChooseMaterials();
}

BaseInitialData CardMergeController::DetailData() const {
  return CardMergePopupView::InitData{baseCardModel, cardPreMergeDataModel};
}

void CardMergeController::ShowGrowing(bool isGrowing) {
  CoverFooter({cardMergeEffectConteiner, &effectMaskImage->GetObject()});
  effectMaskImage->GetObject().SetActive(isGrowing);
  tutorialButtonAnimation->SetActive(false);
  cardMergeConfirmView->SetCardMergeButton(!isGrowing);
  // The rest is only for the end of growing. While it begins, the tiles must stay as they are for
  // the animation.
  if (isGrowing) return;
  // Stopped before the reset: Animate may still be in its one-second wait and would otherwise
  // start the card's animation on a page already reset.
  animation.Stop();
  cardMergeConfirmView->ResetAnimation();
  // Draws the tiles anew after the burning, with the preview if there is one.
  ShowMaterials();
}

// The materials burn while the server works.
RoutineOf<GrowthScreen::Outcome> CardMergeController::Send() {
  // The handle is a member because Present waits for this task and ShowGrowing stops it.
  animation = StartTask(Animate());
  const auto call = CardMergeApi::Merge(baseCardModel->CardDataId(), CardDataIdsOf(selectedMaterialModelList),
                                        MaterialItems(), {}, ShowErrors());
  co_await ShowMeanwhile(animation);
  // The answer is taken only after ShowMeanwhile, so animation and request overlap instead of
  // adding up their times.
  const auto answer = co_await call;
  if (answer && answer->mergeLogData) mergeLog = *answer->mergeLogData;
  co_return OutcomeOf(answer);
}

Routine CardMergeController::Animate() {
  SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeCardMergeAnimation());
  cardMergeConfirmView->material->StartMaterialAnimation();
  // The materials have one second to themselves before the card's own animation starts.
  co_await Seconds(1);
  cardMergeConfirmView->Animation();
  co_await Until([this] { return cardMergeConfirmView->IsAnimationAtEnd(); });
}

// The first touch ends the animation, the next one the result.
Routine CardMergeController::Present() {
  // If the animation has already run out when the answer arrives, the condition holds from the
  // start and no touch is needed.
  co_await UntilSkipped([this] { return !animation.IsRunning(); });
  const auto result = Prefabs::Instantiate<CardMergeEffectView>("Prefab/Varek/Card/CardMergeStatusEffectParts",
                                                                cardMergeEffectConteiner.Get());
  // Hidden for now, as the great success may come first. That one is shown for two seconds and
  // destroyed before the result appears.
  result->GetObject().SetActive(false);
  if (mergeLog.isMergeGreatSuccess) {
    const auto luck = Prefabs::Instantiate<CardMergeGreatSuccess>("Prefab/Varek/Card/CardMergeGreatSuccess",
                                                                  cardMergeEffectConteiner.Get());
    SoundManager::Instance()->Play(DefaultContainer::Resolve<ICommonSeConfig>()->SeMergeGreatSuccessAnimation());
    co_await Seconds(2);
    luck->GetObject().Destroy();
  }
  // The log holds the values after the merge, so the base card must still hold those from before.
  // From level 12 to 15 is a level-up; 12 to 12 is none.
  const bool isLevelUp = mergeLog.afterLevel > baseCardModel->Level();
  // One risen skill out of the four is enough.
  const bool isSkillLevelUp = mergeLog.afterFrontSkillLevel > baseCardModel->FrontSkillLevel() ||
                              mergeLog.afterAutoSkillLevel > baseCardModel->AutoSkillLevel() ||
                              mergeLog.afterQuestSkillLevel > baseCardModel->QuestSkillLevel() ||
                              mergeLog.afterProtectorSkillLevel > baseCardModel->ProtectorSkillLevel();
  result->Initialize(*baseCardModel, mergeLog, isLevelUp, isSkillLevelUp, mergeLog.isMergeGreatSuccess);
  result->GetObject().SetActive(true);
  co_await Seconds(0.5f);
  co_await UntilSkipped();
}

}  // namespace Varek::Controller::CardMerge
