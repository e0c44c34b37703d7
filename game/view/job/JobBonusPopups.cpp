/*
 * Fills two popups about job bonuses from the data they are opened with, and each refuses data of
 * another type. The first shows a job with its boosted abilities, one row for each boost that
 * matches an ability it was given. The second shows the totals of common skills. The first works
 * on its own copy of the data, because it reorders the boosts.
 */
#include "game/view/job/JobBonusPopups.h"

#include "common/util/DateUtil.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/mst/TimeWindow.h"
#include "game/view/card/ValueText.h"
#include "game/view/common/Copies.h"
#include "game/view/job/JobMergeEffectView.h"

namespace Varek::View::Job {

PREFAB("Prefab/Varek/CommonPopup/JobConfirmGvgSpecialEffectPopupParts", JobConfirmGvgSpecialEffectPopupParts);
PREFAB("Popup/JobSelection/JobCommonSkillTotalValuePopup", JobCommonSkillTotalValuePopupView);

bool JobConfirmGvgSpecialEffectPopupParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  initData = *given;
  isAndroidBackEnable = true;
  Initialize();
  return true;
}

// The period is that of the first one that was given.
void JobConfirmGvgSpecialEffectPopupParts::Initialize() {
  // These are references into initData, so the sort below changes the stored list.
  auto& [type, job, abilities, boosts] = initData;
  jobParts->Initialize(job, false, 0, {}, boosts);
  jobParts->SetInteractable(false);
  jobNameText->SetText(job->Name());
  // Without boosts the period text stays as the prefab has it, and no rows are made.
  if (!boosts.empty()) {
    const DateTime end = Model::Mst::EndOnDevicesClock(boosts.front()->endTime);
    effectPeriodText->SetText(Format(
        LocalizationManager::LocalizeScript("対象期間：{0}まで"),
        end.ToString("yyyy/MM/dd") + "(" + DateUtil::GetJapaneseLanguageShortDay(end) + ") " + end.ToString("HH:mm")));
  }
  // Must come after the period is read, or the front would be the boost with the lowest ability
  // id. Being stable, it keeps boosts of the same ability in the order they were given.
  std::ranges::stable_sort(boosts, {}, [](const auto& boost) { return boost->characterAbilityMstId; });
  for (const auto& boost : boosts) {
    const auto ability = std::ranges::find(abilities, boost->characterAbilityMstId,
                                           [](const auto& one) { return one->characterAbilityMstId; });
    // A boost for an ability that is not in the given list gets no row.
    if (ability == abilities.end()) continue;
    const auto row = AddCopy(jobGvgSpecialEffectDetailPartsPrefab, jobGvgSpecialEffectDetailList.Get());
    row->SetJobAbilityTextBackgroundImage(ability->SkillType(), (*ability)->releaseLevel);
    row->SetJobDetailSkillValueText((*ability)->name, (*ability)->effectValue < 0);
    // The release level itself counts as reached.
    row->SetAcquire(job->Level() >= (*ability)->releaseLevel);
    row->SetSkillUpResultValueText(*ability, boost);
  }
}

bool JobCommonSkillTotalValuePopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  // Zero is shown without a sign, and 120 as +120.
  const auto added = [](int value) { return (value == 0 ? "" : "+") + Card::ValueText::Grouped(value); };
  // Bound by position, so this order has to follow the fields of InitData; a swap among them would
  // still compile and show values under the wrong labels.
  const auto& [attack, defence, magicAttack, magicDefence, hp, cost] = *given;
  // The sum of the four attack and defence values; hp and cost are shown apart.
  totalPowerValueText->SetText(added(attack + defence + magicAttack + magicDefence));
  attackPowerValueText->SetText(Card::ValueText::Grouped(attack));
  defencePowerValueText->SetText(Card::ValueText::Grouped(defence));
  magicAttackPowerValueText->SetText(Card::ValueText::Grouped(magicAttack));
  magicDefencePowerValueText->SetText(Card::ValueText::Grouped(magicDefence));
  totalHpValueText->SetText(added(hp));
  totalCostValueText->SetText(added(cost));
  return true;
}

}  // namespace Varek::View::Job
