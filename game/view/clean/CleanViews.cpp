/*
 * Shows the player's rank and limits before and after a cleaning, then opens the effect with its
 * close button. Rank, main deck size and cost take their old values from the user model, so the
 * caller must pass it as it was before the result was applied. The old sub-deck limit comes from
 * the result itself.
 */
#include "game/view/clean/CleanViews.h"

#include "game/data/clean/CleanRecords.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Clean {

void CleanResultEffectView::OnStartEffect(const UserModel& before, const Data::Clean::CleaningResultData& result) {
  rankUpStatusParts->SetUserRankView(before.level, result.afterLevel);
  rankUpStatusParts->SetMainWeaponView(before.maxDeckCardNum, result.afterDeckCardNum);
  rankUpStatusParts->SetWeaponCostView(before.deckCost, result.afterDeckCost);
  // The three sub-decks have one limit.
  rankUpStatusParts->SetSubWeaponView(result.beforeSubDeckCardNum, result.afterSubDeckCardNum);
  rankUpStatusParts->SetSubProtectorView(result.beforeSubDeckCardNum, result.afterSubDeckCardNum);
  rankUpStatusParts->SetSubArtView(result.beforeSubDeckCardNum, result.afterSubDeckCardNum);
  GetObject().SetActive(true);
  newEffectMove->SetBool("isOpen", true);
  effectQuestNewEffectCloseButton->GetObject().SetActive(true);
}

}  // namespace Varek::View::Clean
