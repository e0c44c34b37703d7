/*
 * Fills the popup that lists the jobs with a score bonus for a stage. SetData takes the bonus job
 * ids, moves the deck's own job to the front and adds one row per id; each row then compares its
 * job with the deck and with the owned jobs to tell whether the bonus counts, and if not, why.
 */
#include "game/view/gve_out_battle/GveSpecialEffectPopup.h"

#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GveOutBattle {

PREFAB("Popup/GveStandBy/GveSpecialEffectPopup", GveSpecialEffectPopup);

// HasCharacter is asked first because the model is read right after it; a deck without a character
// matches no job.
static bool IsOf(const DeckModel& deck, int characterMstId) {
  return deck.HasCharacter() && deck.CharacterModel()->CharacterMstId() == characterMstId;
}

void GveSpecialEffectCharacterList::SetUi(const DeckModel& deckModel, const StageInfo& stageInfo, int characterMstId) {
  const auto words = [](const char* text) { return LocalizationManager::LocalizeScript(text); };
  const auto job = CharacterModelRepository::GetByCharacterMstId(characterMstId);
  if (!job) return;
  jobParts->Initialize(job, false);
  characterName->SetText(job->Name());
  specialExplanation->SetText(
      Format(words("特効ジョブボーナスとしてバトルスコアが<color=#B42F00>{0}</color>加算されます。"),
             ToStringExtand::ToStringWithComma(stageInfo.characterBonusPoint)));
  // Owning the job only chooses the words. What lifts the block is having it in the deck.
  const bool isOwned = std::ranges::count(stageInfo.ownedBonusCharacterMstIds, characterMstId) > 0;
  const bool isChosen = IsOf(deckModel, characterMstId);
  blockObj->GetObject().SetActive(!isChosen);
  blockText->GetObject().SetActive(!isChosen);
  blockText->SetText(isOwned ? words("デッキに装備されていません") : words("ジョブを所持していません"));
}

bool GveSpecialEffectPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  auto jobs = given->stageInfo.bonusCharacterMstIds;
  // The ids were copied above because this reorders them. Stable, so the rest keep their order:
  // with job 13 in the deck, 11, 12, 13 becomes 13, 11, 12.
  std::ranges::stable_partition(jobs, [&](int id) { return IsOf(*given->deckModel, id); });
  for (const int id : jobs)
    AddCopy(gveSpecialEffectCharacterListPrefab, characterScroll->Content().Get())
        ->SetUi(*given->deckModel, given->stageInfo, id);
  return true;
}

}  // namespace Varek::View::GveOutBattle
