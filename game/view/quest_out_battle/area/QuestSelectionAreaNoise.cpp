/*
 * Decides which noise panels and side noise cover the tournament's map. The terms are shared out
 * to the panels first; then SetAreaNoise asks each panel whether it is still visible, switches it
 * and lists the ids that are gone and want an effect. A panel without terms counts as met, so the
 * terms must be set before SetAreaNoise. Accepted spoilers force certain panels open whatever
 * their terms say.
 */
#include "game/view/quest_out_battle/area/QuestSelectionAreaNoise.h"

#include "framework/http/util/ServerTime.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/common/Mapped.h"

namespace Varek::View::QuestOutBattle {
namespace {

constexpr int lastNoiseId = 15, lastNoiseIdWithPart8 = 16;  // panels behind it never go

}  // namespace

// Clears first, so that setting the terms again doesn't double them.
void QuestSelectionAreaNoiseParts::SetOwnImpossibleAreaData(const Terms& listData) {
  areaTermsList.clear();
  for (const int id : questMstIdList.Get())
    std::ranges::copy(AllWith(listData, &ImpossibleQuestAreaListRecord::questAreaMstId, id),
                      std::back_inserter(areaTermsList));
}

QuestSelectionAreaNoiseParts::Terms QuestSelectionAreaNoiseParts::GetItrOfTermType(NoiseTermType termType) const {
  return AllWith(areaTermsList, &ImpossibleQuestAreaListRecord::termsType, static_cast<int>(termType));
}

// All three kinds of terms must be met: no date still to come, each AllAreaClear term cleared, and
// at least one of the AnyAreaClear terms. With one of two AnyAreaClear terms cleared, that group
// is met.
bool QuestSelectionAreaNoiseParts::IsNoisePartsVisible() const {
  if (isForceOpen) return false;
  const auto isToCome = [](const auto& term) { return term.termsDate > ServerTime::JstNow(); };
  if (std::ranges::any_of(GetItrOfTermType(NoiseTermType::Date), isToCome)) return true;
  if (!std::ranges::all_of(GetItrOfTermType(NoiseTermType::AllAreaClear), &ImpossibleQuestAreaListRecord::isClear))
    return true;
  const Terms either = GetItrOfTermType(NoiseTermType::AnyAreaClear);
  // none_of is true for an empty list, so without the first check a panel with no such terms would
  // stay for good.
  return !either.empty() && std::ranges::none_of(either, &ImpossibleQuestAreaListRecord::isClear);
}

void QuestSelectionAreaNoise::SetImpossibleQuestAreaList(const Terms& list) {
  for (const auto& panel : noiseParts) panel->SetOwnImpossibleAreaData(list);
}

void QuestSelectionAreaNoise::SetSpoilerOpenFlag() {
  for (const int id : noiseChapter4SpoilerParts.Get()) noiseParts.at(id)->SetForceOpen();
}

void QuestSelectionAreaNoise::SetAreaNoise() {
  if (SelectionSpoiler::IsAccepted()) SetSpoilerOpenFlag();
  const bool hasPart8 = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAddSelectionPart8);
  clearedNeedEffectNoiseIdList.clear();
  for (int id = 0; id < std::ssize(noiseParts); id++) {
    // Without part 8, panel 16 stays even if its terms are met or it was forced open. With part 8
    // it is judged like those before it, and 17 is the first that stays.
    const bool isShown = id > (hasPart8 ? lastNoiseIdWithPart8 : lastNoiseId) || noiseParts[id]->IsNoisePartsVisible();
    noiseParts[id]->GetObject().SetActive(isShown);
    if (!isShown && noiseParts[id]->IsNeedEffect()) clearedNeedEffectNoiseIdList.push_back(id);
  }
}

void QuestSelectionAreaNoise::SetSideNoise(const QuestAreaMenuModel& map) {
  const int lastBefore = SelectionSpoiler::AreaNoBefore();
  // Only areas up to lastBefore count: if that is 3, area 4 may be at 0 percent, but area 2 at 90
  // keeps the side noise. With 0 or less, only accepted spoilers clear it.
  const bool isAllDone = lastBefore > 0 && std::ranges::all_of(map.questAreaModelList, [&](const auto& area) {
                           return area->varekQuestAreaGroupMstModel->questAreaNo > lastBefore ||
                                  area->questAreaDataModel.stagePercent == 100;
                         });
  if (isAllDone || SelectionSpoiler::IsAccepted()) ClearSideNoise();
}

void QuestSelectionAreaNoise::ClearSideNoise() {
  for (const auto& side : sideNoises) side->GetObject().SetActive(false);
}

}  // namespace Varek::View::QuestOutBattle
