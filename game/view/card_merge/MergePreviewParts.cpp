/*
 * Fills the preview of a merge: the level row, a row for each skill the card has, and their
 * gauges. Texts change at once, while the bars are collected as moves and drawn together at the
 * end by MergeGaugeAnimation, either in one step or over a short tween.
 */
#include "game/view/card_merge/MergePreviewParts.h"

#include "game/config/ViewDefine.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

constexpr double gaugeSeconds = 0.2;

void MergeLevelRow::Show(const CardModel& base, const CardPreMergeDataModel& preview) {
  levelValue->SetLevelValueView(base.Level(), base.IsMaxLevel());
  levelMaxValue->SetLevelMaxValueView(base.MaxLevel());
  afterLevelValue->SetAfterLevelValueView(preview.level, base.Level(), ViewDefine::BaseDarkBrownColor);
  // The same maximum stands on both sides, since the preview takes the level limit as unchanged by
  // the merge.
  afterLevelMaxValue->SetAfterLevelMaxValueView(base.MaxLevel());
  nextLevelExpValue->SetNextLevelExpValueView(preview.afterLevelupExp);
}

void MergeSkillRow::Show(const std::string& name, const CardModel::SkillProgress& before, int afterLevel) {
  nameValue->SetQuestSkillNameValueView(name);
  // An unchanged level gets the plain display, a changed one the display for a level after a
  // merge.
  if (afterLevel == before.level)
    levelValue->SetQuestSkillLevelValueView(afterLevel);
  else
    levelValue->SetAfterQuestSkillLevelValueText(afterLevel);
  maxLevelValue->SetQuestSkillMaxLevelValueView(before.maxLevel);
}

void MergePreviewParts::Show(const CardModel& base, const CardPreMergeDataModel& preview, bool isAnimated) {
  std::vector<Move> moves;
  const auto showGauge = [&](const Ref<Card::PercentGauge>& gauge, int percent, bool isMax) {
    gauge->SetPercentText(percent, isMax);
    // Notes where the gauge stands now and where it has to go; the bar itself is drawn later.
    moves.push_back({gauge, gauge->PercentageValue(), percent});
  };
  cardLevelParts->Show(base, preview);
  showGauge(experienceGauge, preview.afterExpPercent, preview.level == base.MaxLevel());

  using enum CardModel::SkillSlot;
  // Each entry ties a skill slot to its name getter, row and gauge, so that one loop serves the
  // four kinds. The getter is a member pointer and is called only for a skill the card has.
  const struct {
    CardModel::SkillSlot slot;
    bool isKnown;
    const std::string& (CardModel::*name)() const;
    Ref<MergeSkillRow> row;
    Ref<Card::PercentGauge> gauge;
  } skills[] = {{Quest, base.HasQuestSkill(), &CardModel::QuestSkillName, questSkillParts, questSkillExpGauge},
                {Front, base.HasFrontSkill(), &CardModel::FrontSkillName, gvgSkillParts, gvgSkillExpGauge},
                {Auto, base.HasAutoSkill(), &CardModel::AutoSkillName, gvgSupportSkillParts, gvgSupportSkillExpGauge},
                {Protector, base.HasProtectorSkill(), &CardModel::ProtectorSkillName, protectorSkillParts,
                 protectorSkillExpGauge}};
  for (const auto& [slot, isKnown, name, row, gauge] : skills) {
    ShowPart(row, isKnown);
    ShowPart(gauge, isKnown);
    // A skill the card lacks is hidden and adds no move, so its gauge is left alone.
    if (!isKnown) continue;
    const auto before = base.ProgressOf(slot), after = preview.ProgressOf(slot);
    row->Show((base.*name)(), before, after.level);
    showGauge(gauge, after.expPercent, after.level == before.maxLevel);
  }
  MergeGaugeAnimation(std::move(moves), isAnimated);
}

void MergePreviewParts::MergeGaugeAnimation(std::vector<Move> moves, bool isAnimated) {
  // The lambda owns the moves because the tween goes on calling it after this method has returned.
  const auto drawBars = [moves = std::move(moves)](float share) {
    for (const auto& [gauge, from, to] : moves) {
      // From 20 to 50, a share of 0.5 gives 35. From 80 to 25 it gives 80 - 28 = 52, as floor
      // rounds the negative step down. A share of 1 lands exactly on the target.
      const int percent = from + static_cast<int>(std::floor(static_cast<float>(to - from) * share));
      gauge->SetBar(percent, percent == 100, false);
    }
  };
  // Stopped in both cases, or an earlier animation would draw over the new values.
  gaugeAnimationTweener.Kill();
  if (!isAnimated) return drawBars(1);
  gaugeAnimationTweener = Tween::Value(0.f, 1.f, gaugeSeconds, drawBars).SetTarget(this);
}

}  // namespace Varek::View::CardMerge
