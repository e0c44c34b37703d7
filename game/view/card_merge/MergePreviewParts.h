#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/card_merge/CardPreMergeDataModel.h"

namespace Varek::View::CardMerge {

// A caption and what a choice adds or costs, which stands out unless it is 0.
class MergeAmount : public Component {
 public:
  void SetValue(int amount);

 private:
  WIRED(Text, valueText);
  AUTHORED(std::string, highlight, "B42F00FF");
};

// One level that a merge raises, the card's or a skill's, with the gauge of its experience.
class MergeLevelRow : public Component {
 public:
  void Show(const std::string& caption, int before, const CardModel::SkillProgress& after, bool isAnimated);

 private:
  WIRED(Text, captionText);
  WIRED(Text, levelText);
  WIRED(Image, gaugeBar);
  WIRED(Text, percentText);
  AUTHORED(Color, normalColor);
  AUTHORED(Color, maxColor);

  Tween gaugeAnimationTweener;
};

// The level and the skill levels that a card would have after a merge.
class MergePreviewParts : public Component {
 public:
  void SetKind(CardType cardType);  // decides which skills show
  void Show(const CardModel& base, const CardPreMergeDataModel& preview, bool isAnimated);

 private:
  WIRED(MergeLevelRow, cardLevelParts);
  WIRED(Text, nextLevelExpText);
  WIRED(MergeLevelRow, questSkillParts);
  WIRED(MergeLevelRow, gvgSkillParts);
  WIRED(MergeLevelRow, gvgSupportSkillParts);
  WIRED(MergeLevelRow, protectorSkillParts);
};

}  // namespace Varek::View::CardMerge
