#include "game/view/card_merge/MergePreviewParts.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/config/ViewDefine.h"
#include "game/global/LocalizationManager.h"
#include "game/global/ToStringExtand.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::CardMerge {

using Card::ShowPart;

namespace {

constexpr const char *unchangedColor = "382F28", *changedColor = "B42F00";
constexpr double gaugeSeconds = 0.2;

std::string Number(int value) { return ToStringExtand::ToStringWithComma(value); }

}  // namespace

void MergeAmount::SetValue(int amount) {
  if (amount < 0) return Log::Error("{}", Card::noSuchValue);
  valueText->SetText(amount == 0 ? Number(amount) : ViewDefine::ColorText(Number(amount), highlight.Get()));
}

void MergeLevelRow::Show(const std::string& caption, int before, const CardModel::SkillProgress& after,
                         bool isAnimated) {
  const bool isMax = after.level >= after.maxLevel;
  captionText->SetText(caption);
  levelText->SetText(ViewDefine::ColorText(Number(after.level), after.level == before ? unchangedColor : changedColor) +
                     "/" + Number(after.maxLevel));
  percentText->SetText(isMax ? LocalizationManager::Localize(50546, "Max") : std::to_string(after.expPercent) + "%");
  gaugeBar->SetColor(isMax ? maxColor : normalColor);
  const float share = static_cast<float>(after.expPercent) / 100;
  gaugeAnimationTweener.Kill();
  if (!isAnimated) return gaugeBar->SetFillAmount(share);
  gaugeAnimationTweener = Tween::Property(gaugeBar, &Image::FillAmount, &Image::SetFillAmount, share, gaugeSeconds);
}

void MergePreviewParts::SetKind(CardType cardType) {
  for (const auto& row : {&questSkillParts, &gvgSkillParts, &gvgSupportSkillParts})
    ShowPart(*row, cardType == CardType::Weapon);
  ShowPart(protectorSkillParts, cardType == CardType::Protector);
}

void MergePreviewParts::Show(const CardModel& base, const CardPreMergeDataModel& preview, bool isAnimated) {
  const std::string heading =
      base.IsMaxLevel() ? LocalizationManager::LocalizeScript("最大Lv:") : LocalizationManager::LocalizeScript("Lv:");
  cardLevelParts->Show(heading + Number(base.Level()) + "/" + Number(base.MaxLevel()) + " →", base.Level(),
                       {.level = preview.level, .maxLevel = base.MaxLevel(), .expPercent = preview.afterExpPercent},
                       isAnimated);
  nextLevelExpText->SetText(
      Format(LocalizationManager::Localize(927500, "次のLvまで {0}"), Number(preview.afterLevelupExp)));

  const auto showSkill = [&](MergeLevelRow& row, CardModel::SkillSlot slot, const std::string& name) {
    auto after = preview.ProgressOf(slot);
    after.maxLevel = base.ProgressOf(slot).maxLevel;
    row.Show(name, base.ProgressOf(slot).level, after, isAnimated);
  };
  using enum CardModel::SkillSlot;
  if (base.HasQuestSkill()) showSkill(*questSkillParts, Quest, base.QuestSkillName());
  if (base.HasFrontSkill()) showSkill(*gvgSkillParts, Front, base.FrontSkillName());
  if (base.HasAutoSkill()) showSkill(*gvgSupportSkillParts, Auto, base.AutoSkillName());
  if (base.HasProtectorSkill()) showSkill(*protectorSkillParts, Protector, base.ProtectorSkillName());
}

}  // namespace Varek::View::CardMerge
