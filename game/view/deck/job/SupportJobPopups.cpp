/*
 * Fills three popups about support jobs from the data they are opened with. Each SetData first
 * asks for its own InitData and returns false, with nothing changed, if it gets another kind. Both
 * confirmations share ShowChange for the five status rows and the OK action; the one for a single
 * slot must first work out the difference between two decks, while the other receives a deck that
 * already holds it.
 */
#include "game/view/deck/job/SupportJobPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::View::Deck {

PREFAB("Popup/SupportJobSelection/SupportJobSelectConfirmPopup", SupportJobSelectConfirmPopup);
PREFAB("Popup/DeckMultiSupportJobSelection/MultiSupportJobSelectConfirmPopup", MultiSupportJobSelectConfirmPopup);
PREFAB("Popup/DeckDetail/SupportJobMaxReleasePopup", SupportJobMaxReleasePopup);

// The rows are addressed by index, so their order in the popup must stay health, attack, defence,
// magic attack, magic defence. The deck must have its difference set before this call.
void SupportJobConfirmPopup::ShowChange(const DeckModel& deck, Callback<> okAct) {
  statusPartsViews[0]->Show(deck.MaxHp(), deck.DiffHp());
  statusPartsViews[1]->Show(deck.AttackTotalPower(), deck.DiffAttack());
  statusPartsViews[2]->Show(deck.DefenceTotalPower(), deck.DiffDefence());
  statusPartsViews[3]->Show(deck.MagicAttackTotalPower(), deck.DiffMagicAttack());
  statusPartsViews[4]->Show(deck.MagicDefenceTotalPower(), deck.DiffMagicDefence());
  okBtn->SetAction(std::move(okAct));
}

// Takes the abilities by value, so that the erasing leaves the caller's list whole.
static void ShowSupportSkills(JobSkillListParts& list, const Ptr<CharacterModel>& job,
                              CharacterModel::Abilities abilities) {
  std::erase_if(abilities, [](const auto& ability) { return !ability.IsSupportJobSkill(); });
  list.Init(job, abilities, {});
}

bool SupportJobSelectConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  // A copy, because SetDifference would otherwise change the deck of the caller.
  DeckModel deck = *given->beforeDeckModel;  // its totals include the difference
  deck.SetDifference(DeckDifference::Between(deck.Record(), given->afterDeckModel->Record()));
  ShowChange(deck, given->okAct);
  ShowSupportSkills(*beforeJobSkillListParts, given->beforeCharacterModel, given->beforeCharacterAbilityMstModelList);
  ShowSupportSkills(*afterJobSkillListParts, given->afterCharacterModel, given->afterCharacterAbilityMstModelList);
  // The job that comes must exist, as its name is read without a check; the one that leaves is
  // merely passed on.
  jobNameText->SetText(given->afterCharacterModel->Name());
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(given->afterCharacterModel), jobIconImage);
  return true;
}

bool MultiSupportJobSelectConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  ShowChange(*given->deckModelWithDiff, given->okAct);
  deckNameText->SetText(given->deckName);
  supportJobCountText->SetText(CountOfLimit(given->selectedSupportJobCount, given->maxSupportJobCount));
  return true;
}

bool SupportJobMaxReleasePopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  valueText->SetText(Format("{0}　▶　{1}", given->oldValue, given->newValue));
  okBtn->SetAction(given->okAct);
  return true;
}

}  // namespace Varek::View::Deck
