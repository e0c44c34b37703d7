/*
 * Fills the status page in one of two ways. A job with a battleCharacterMultipleModel shows whom
 * it is for, while any other job shows its name, status and skills. Both ways share one figure,
 * whose building ends in a callback, and a counter of unfinished builds tells JobDetailParts
 * whether one is still under way.
 */
#include "game/view/card_detail/JobDetailStatusParts.h"

#include "game/global/language/TextKey.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;
using Range = Model::BattleCharacterMultiple::BattleCharacterMultipleMstModel::RangeEnum;

static constexpr TextKey sameCharacterStr{52387}, visualChangeDescriptionStr{52386};

void JobDetailStatusNormalParts::SetJobStatusView(const JobDetail& detail) {
  ShowPart(multipleCharacterIconImage, HasNewVisualChange() && detail.LooksLikeAnother());
  SetConfirmGvgSpecialEffectButton(detail.gvgSpecialEffectIsValid);
  // The name comes from the job whose looks are shown, while the status and skills below come from
  // the job itself.
  jobNameValue->SetJobNameValueView(detail.avatarCharacterModel->Name());
  jobStatusParts->Init(detail.characterModel);
  jobStatusParts->SetLimitBreakIcon(detail.characterModel);
  jobSkillListParts->Init(detail.characterModel, detail.abilities, detail.awakeningAbilities);
}

void JobDetailStatusMultipleParts::Init(const CharacterModel& job, const BattleCharacterMultipleModel& entry) {
  const auto range = static_cast<Range>(entry.Range());
  // An outfit counts as named too, so the returns below must test isNamed first and isOutfit
  // second. Only an outfit gets as far as the lookup of its target.
  const bool isOutfit = range == Range::SpecificJob, isNamed = isOutfit || range == Range::SameCharacter;
  jobName->SetText(job.Name());
  ShowPart(targetCharacterName, isNamed);
  ShowPart(weaponIconsParts, !isNamed);
  ShowPart(visualChangeIconParts, isOutfit);
  ShowPart(descriptionText, isOutfit);
  if (!isNamed) return weaponIconsParts->SetWeaponsIcon(job, entry);
  if (!isOutfit) return targetCharacterName->SetText(sameCharacterStr(job.CharacterUniqueName()));
  const auto target = CharacterMstModelRepository::GetByCharacterMstId(entry.RangeValue());
  // A target that is not found gives a single space, which replaces the name left from an earlier
  // job.
  targetCharacterName->SetText(target ? target->name : " ");
  descriptionText->SetText(visualChangeDescriptionStr(target.OrBlank().name));
}

void JobDetailStatusMultipleParts::WeaponIcons::SetWeaponsIcon(const CharacterModel& job,
                                                               const BattleCharacterMultipleModel& entry) {
  const auto range = static_cast<Range>(entry.Range());
  for (int type = 0; const auto& icon : icons) {
    // The type is raised before it is compared, so the first icon has type 1. With a favourite
    // weapon of 3, SameJobType shows the third icon and hides the rest. A range that none of the
    // three tests matches leaves the icons as they were.
    const bool isFront = ++type >= static_cast<int>(CardDetailType::Sword);
    if (range == Range::All) ShowPart(icon, true);
    if (range == Range::AdvanceGuardRearGuard) ShowPart(icon, isFront == job.IsFrontRole());
    if (range == Range::SameJobType) ShowPart(icon, type == job.FavoriteWeapon());
  }
}

void JobDetailStatusParts::SwitchView(bool isPartsView, const JobDetail& detail) {
  GetObject().SetActive(isPartsView);
  if (!isPartsView) return;
  const auto& entry = detail.battleCharacterMultipleModel;
  ShowPart(normalParts, !entry);
  ShowPart(multipleParts, static_cast<bool>(entry));
  if (entry)
    multipleParts->Init(*detail.characterModel, *entry);
  else
    normalParts->SetJobStatusView(detail);
  // Without stories there is no page to go to. Where outfits are jobs of their own, a job that
  // looks like another one offers no story either.
  ShowPart(storyChangeButton, !detail.stories.empty() && !(HasNewVisualChange() && detail.LooksLikeAnother()));
  CreateCharacterAvatar(detail.avatarCharacterModel);
}

void JobDetailStatusParts::CreateCharacterAvatar(const Ptr<CharacterModel>& job) {
  const Callback<> onBuilt = Guarded(this, [this] {
    characterAvatar->Animator()->SetInteger("RoleType", 1);
    avatarsUnderWay--;
  });
  // Counted up before the build starts, so that a callback that runs at once can't take the count
  // below zero.
  avatarsUnderWay++;
  // The exchange stores the new job and yields the one before. The first job A finds null and
  // takes Initialize with the scale, and a following job B takes ReInitialize, which is also told
  // about A.
  if (const auto before = std::exchange(currentAvatarCharacterModel, job))
    return characterAvatar->ReInitialize(job, nullptr, onBuilt, true, true, before);
  characterAvatar->Initialize(job, nullptr, avatarScale, [onBuilt](Ref<Animator>) { onBuilt(); }, true);
}

}  // namespace Varek::View::CardDetail
