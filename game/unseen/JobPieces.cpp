// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/JobPieces.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Job {

// Fills the result of a merge with a sample: a localized job name, and level 10 in all four level
// labels, before and after alike. The picture and the skills are left alone.
void CharacterMergeEffectContentParts::Initialize() {
  constexpr int level = 10;
  characterNameValue->SetJobNameValueView(LocalizationManager::LocalizeScript("ジョブ名"));
  beforeJobLevelValue->SetLevelValueMergeEffectView(level);
  afterJobLevelValue->SetAfterLevelValueMergeEffectView(level);
  beforeJobLevelMaxValue->SetLevelMaxValueMergeEffectView(level);
  afterJobLevelMaxValue->SetAfterLevelMaxValueMergeEffectView(level);
}

}  // namespace Varek::View::Job
