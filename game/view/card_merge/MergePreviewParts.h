#pragma once
#include "engine/motion/Tween.h"
#include "game/model/card_merge/CardPreMergeDataModel.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/ExpGauges.h"
#include "game/view/card/skill/SkillValues.h"

namespace Varek::View::CardMerge {

// The card's level before and after a merge.
class MergeLevelRow : public Component {
 public:
  void Show(const CardModel& base, const CardPreMergeDataModel& preview);

 private:
  WIRED(Card::LevelValue, levelValue);
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::AfterLevelValue, afterLevelValue);
  WIRED(Card::AfterLevelMaxValue, afterLevelMaxValue);
  WIRED(Card::NextLevelExpValue, nextLevelExpValue);
};

// A skill of any kind, at the level that a merge takes it to.
class MergeSkillRow : public Component {
 public:
  void Show(const std::string& name, const CardModel::SkillProgress& before, int afterLevel);

 private:
  WIRED(Card::QuestSkillNameValue, nameValue);
  WIRED(Card::QuestSkillLevelValue, levelValue);
  WIRED(Card::QuestSkillMaxLevelValue, maxLevelValue);
};

// The level and the skill levels that a card would have after a merge, with the gauges of their experience.
class MergePreviewParts : public Component {
 public:
  void Show(const CardModel& base, const CardPreMergeDataModel& preview, bool isAnimated);

 private:
  struct Move {
    Ref<Card::PercentGauge> gauge;
    int from{}, to{};
  };

  void MergeGaugeAnimation(std::vector<Move> moves, bool isAnimated);

  WIRED(MergeLevelRow, cardLevelParts);
  WIRED(Card::ExperienceGauge, experienceGauge);
  WIRED(MergeSkillRow, questSkillParts);
  WIRED(Card::ExpPercentageGauge, questSkillExpGauge);
  WIRED(MergeSkillRow, gvgSkillParts);
  WIRED(Card::GvgSkillExpGauge, gvgSkillExpGauge);
  WIRED(MergeSkillRow, gvgSupportSkillParts);
  WIRED(Card::GvgSupportSkillExpGauge, gvgSupportSkillExpGauge);
  WIRED(MergeSkillRow, protectorSkillParts);
  WIRED(Card::ProtectorSkillExpGauge, protectorSkillExpGauge);
  Tween gaugeAnimationTweener;
};

}  // namespace Varek::View::CardMerge
