/*
 * Fetches the user, the jobs and the items one after the other, then fills the grid from which a
 * job is taken on to the JobMerge scene. Each fetch gets the same error popup, and the first
 * failure ends the load, so the base screen moves in without tiles. The bonus totals are fetched
 * only when their popup is asked for.
 */
#include "game/controller/deck/JobSelectionController.h"

#include "game/event_handler/deck/DeckInitialData.h"
#include "game/global/CommonUITools.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/net/character/CharacterApi.h"
#include "game/net/item/ItemApi.h"

namespace Varek::Controller::Deck {

SCENE("JobSelection", JobSelectionController);

// The items are for the screens that follow, which read them from their table.
RoutineOf<std::optional<CharacterModels>> JobSelectionController::LoadJobs() {
  constexpr auto showError = CommonUITools::ShowErrorPopup;
  const auto user = co_await UserModelRepository::GetUserData(showError);
  if (!user || !co_await CharacterApi::GetCharacterDataList({}, showError)) co_return std::nullopt;
  // Shown before the items are fetched, so the points are there even if that last request fails.
  jobExpValue->SetJobExpValueView(user->characterPoint);
  if (!co_await ItemApi::GetItemDataList({}, showError)) co_return std::nullopt;
  // The answer of the job request is only checked for success; the jobs themselves are read from
  // the repository, so the request has to come first.
  co_return CharacterModelRepository::GetAll();
}

void JobSelectionController::ShowTiles(const CharacterModels& shown) {
  scrollView->jobPartsList->Initialize(
      shown, Model::Character::CharacterAbilitySpecialEffectMstModelRepository::GetValid(), false);
}

void JobSelectionController::OnClickCharacter(CharacterModelPtr job) {
  OnTransitionSceneStart("JobMerge", JobMergeInitialData{job->CharacterMstId()});
}

Routine JobSelectionController::ShowSkillTotalValuePopup() {
  // Handed to the error display as the way on: it enters this screen anew without adding another
  // entry to the history.
  const auto reenter = [this] { DoNotAddQueueDataTransitionSceneStart(SceneType::JobSelection, {}); };
  const auto answer = co_await CharacterApi::GetCharacterBonusData({}, ShowErrors(reenter));
  if (!answer) co_return;
  const auto& bonus = answer->userCharacterBonusData;
  OnShowPopup("JobCommonSkillTotalValuePopup",
              JobCommonSkillTotalValuePopupView::InitData{
                  bonus.attackCharacterBonus, bonus.defenceCharacterBonus, bonus.magicAttackCharacterBonus,
                  bonus.magicDefenceCharacterBonus, bonus.hpCharacterBonus, bonus.deckCostBonus});
}

}  // namespace Varek::Controller::Deck
