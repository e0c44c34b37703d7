/*
 * Draws the tile of a job: its icon, level, limit breaks and the marks for special effects. The
 * Initialize forms store the job first, because the later steps read it back through
 * characterModel, and end with SetImage, which loads the icon and hides the level and limit breaks
 * of an empty tile. SetGuildMasterView and SetQuestJoinView adjust a tile without storing a job.
 * JobPartsList builds a whole grid from a template with the same steps.
 */
#include "game/view/deck/job/JobParts.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/common/ShownPictures.h"

namespace Varek::View::Deck {

using Card::ShowPart;

void JobSpecialEffectView::SetUI(int cardType) {
  jobSpecialEffectImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(cardType));
}

std::string JobParts::LevelLabel(const std::string& level) {
  return LocalizationManager::Localize(50575, "JLv.") + level;
}

void JobParts::Initialize(Job job, bool showLevel, int questAreaMstId, const AreaJobs& areaJobs,
                          const SpecialEffects& effects, bool showsLevelZero) {
  characterModel = std::move(job);
  // Must come before the level is set, because SetJobLevelValueNumText reads it to decide whether
  // level zero is visible.
  isLvZeroVisible = showsLevelZero;
  if (characterModel) SetJobLevelValueNumText(characterModel->Level(), characterModel->MaxLevel());
  // Follows the level text on purpose: without a background it hides the label that the line above
  // may just have shown.
  SetLevelStyle(showLevel, false);
  SetNewIcon(false);
  const bool hasEffect = HasAreaEffect(questAreaMstId, areaJobs);
  // HasAreaEffect is false without a job, so the model is not null here.
  if (hasEffect) jobSpecialEffectView->SetUI(characterModel->FavoriteWeapon());
  ShowPart(jobSpecialEffectView, hasEffect);
  ShowPart(jobSpecialFrameImage, hasEffect);
  SetGvgSpecialEffect(effects);
  SetImage(characterModel);
}

void JobParts::Initialize(Job job, int level, int maxLevel, const SpecialEffects& effects) {
  characterModel = std::move(job);
  SetJobLevelValueNumText(level, maxLevel);
  SetLevelStyle(true, false);
  SetGvgSpecialEffect(effects);
  SetImage(characterModel);
}

void JobParts::InitializeForGridLayout(Job job, const SpecialEffects& effects, bool showsLevelZero) {
  // Area 0 means no area, so grid tiles get no area effect. The job is copied and not moved, as
  // the next line needs it.
  Initialize(job, true, 0, {}, effects, showsLevelZero);
  // Has to follow Initialize, which switches the icon off. A job created on the 10th at noon
  // counts as new until noon on the 13th.
  SetNewIcon(job && !DateUtil::IsPastDate(job->CreatedTime() + TimeSpan::FromDays(NewIconDay)));
}

void JobParts::InitializeForList(Job job, bool showLevel) {
  characterModel = std::move(job);
  SetLevelStyle(false, showLevel && characterModel);
  if (characterModel) jobLevelValueTextForList->SetText(LevelLabel(std::to_string(characterModel->Level())));
  SetNewIcon(false);
  SetImage(characterModel);
}

void JobParts::InitializeForCollectionDisable() {
  characterModel = {};
  SetLevelStyle(false, false);
  SetInteractable(false);
  SetNewIcon(false);
}

void JobParts::SetGuildMasterView() {
  SetJobLevelValueNumText(0, 0);
  SetNewIcon(false);
  ShowPart(jobLevelTextBackgroundImage, false);
}

// Leaves characterModel as it was, so CharacterMstId and clicks do not refer to this member. The
// picture stays hidden until the icon arrives.
void JobParts::SetQuestJoinView(const QuestFriendModel& member) {
  jobLevelValueText->SetText(LevelLabel(ToStringExtand::ToStringWithComma(member.questFriendDataModel.characterLevel)));
  SetNewIcon(false);
  ShowPart(jobImage, false);
  iconLoad.Start(this, CharacterAssetLoader::LoadCharacterIconSprite(member.ResourceName(), member.AssetBundleName()),
                 [this](const SpritePtr& icon) { ShowIcon(icon); });
}

void JobParts::SetImage(const Job& job) {
  // Ends the load for a former job before the tile turns to this one, which also covers the empty
  // case that starts no load.
  iconLoad.Stop();
  ShowPart(jobImage, false);
  // A job with an id below 1 is drawn as an empty tile, just like a null one.
  if (!job || job->CharacterMstId() < 1) {
    ShowPart(emptyIconImage, true);
    ShowPart(jobLevelValueText, false);
    ShowPart(jobLevelTextBackgroundImage, false);
    ShowLimitBreaks(0);
    return SetNewIcon(false);
  }
  ShownPictures::Replace(iconLoad, this, "job " + job->ResourceName(),
                         CharacterAssetLoader::LoadCharacterIconSprite(job), [this, job](const SpritePtr& icon) {
                           // Runs when the icon is there. The lambda holds its own pointer to the
                           // job, so the limit breaks belong to the picture even if characterModel
                           // has changed.
                           ShowIcon(icon);
                           ShowPart(emptyIconImage, false);
                           ShowLimitBreaks(job->LimitBreakCount());
                         });
}

void JobParts::SetJobLevelValueNumText(int level, int maxLevel) {
  if (level < 0) return Log::Error(Card::noSuchValue);
  // Level 12 of 50 reads "12/50" after the prefix. Level 0 reads "-" and is visible only with
  // isLvZeroVisible; a negative level is logged and leaves the label as it is.
  ShowPart(jobLevelValueText, level > 0 || isLvZeroVisible);
  jobLevelValueText->SetText(LevelLabel(level > 0 ? Format("{0}/{1}", level, maxLevel) : "-"));
}

// The label of the grid comes and goes with its background.
void JobParts::SetLevelStyle(bool hasBackground, bool hasListLabel) {
  ShowPart(jobLevelTextBackgroundImage, hasBackground);
  if (!hasBackground) ShowPart(jobLevelValueText, false);
  ShowPart(jobLevelValueTextForList, hasListLabel);
}

bool JobParts::HasAreaEffect(int questAreaMstId, const AreaJobs& areaJobs) const {
  if (!characterModel || questAreaMstId == 0) return false;
  // With this content available, the match is by unique id in the full repository and areaJobs is
  // ignored. Otherwise the match is by CharacterMstId in areaJobs.
  if (ContentsBlocker::Instance().IsContentAvailable("QuestAreaCharacterUniqueMst"))
    return std::ranges::any_of(QuestAreaCharacterUniqueMstModelRepository::GetAll(), [&](const auto& each) {
      return each->characterUniqueId == characterModel->CharacterUniqueId() && each->questAreaMstId == questAreaMstId;
    });
  return std::ranges::any_of(areaJobs, [&](const auto& each) {
    return each->characterMstId == CharacterMstId() && each->questAreaMstId == questAreaMstId;
  });
}

void JobParts::SetGvgSpecialEffect(const SpecialEffects& effects) {
  // No list leaves the mark untouched, whereas an empty list hides it.
  if (!effects) return;
  const auto isOwn = [this](const auto& effect) { return effect->characterMstId == CharacterMstId(); };
  ShowPart(gvgSpecialEffectImage, std::ranges::any_of(*effects, isOwn));
}

void JobPartsList::Initialize(const CharacterModels& jobs, const JobParts::SpecialEffects& effects,
                              bool isLvZeroVisible) {
  DestroyCopies(jobPartsList);
  for (const auto& job : jobs)
    jobPartsList.emplace_back(AddCopy(jobPartsTemplate))->InitializeForGridLayout(job, effects, isLvZeroVisible);
}

void JobPartsList::SetCancelSelectionParts(int characterMstId) {
  // Marks the first match and stops. Empty tiles have the id 0, so passing 0 would mark the first
  // empty tile.
  for (const auto& tile : jobPartsList)
    if (tile->CharacterMstId() == characterMstId) return tile->SetCancelSelection();
}

}  // namespace Varek::View::Deck
