#pragma once
#include "game/view/card/ExpGauges.h"
#include "game/view/card/skill/SkillValues.h"

namespace Varek::View::Card {

// What is shown of one skill or art. A row reads only what its kind has.
struct SkillRowValues {
  int mstId{};  // 0: the card has no such skill
  std::string name, detail;
  int sp{};
  std::string attackRange;
  int level{}, maxLevel{}, nextLevelExp{}, expPercent{};
  bool isMax{};
  int leadTime{}, duration{};  // seconds
};

// One skill of a card in full. It shows the lines that the kind of skill has, and is as high as they need.
//
//   row->SetArt({.name = card->QuestArtName(), .detail = card->QuestArtDescription(), .sp = card->QuestArtSp(), …});
class SkillRow : public Component {
 public:
  void SetWeaponSkill(const SkillRowValues& skill);
  void SetSupportSkill(const SkillRowValues& skill);    // without SP and range
  void SetProtectorSkill(const SkillRowValues& skill);  // the same; it may lack its texts
  void SetArt(const SkillRowValues& art);
  void SetWithoutLevels(const SkillRowValues& skill);  // with SP when it has some, or a range

  WIRED(Text, headingText);  // the kind of skill, for the layout to word

 protected:
  class UseLine : public Component {
   public:
    WIRED(QuestSkillSpValue, skillSpValue);
    WIRED(QuestSkillAttackRangeValue, skillAttackRangeValue);
    WIRED(QuestSkillLeadTimeValue, skillLeadTimeValue);
    WIRED(QuestSkillDurationTimeValue, skillDurationTimeValue);
  };
  class LevelLine : public Component {
   public:
    WIRED(QuestSkillLevelValue, skillLevelValue);
    WIRED(QuestSkillMaxLevelValue, skillMaxLevelValue);
    WIRED(QuestSkillNextLevelExpValue, skillNextLevelExpValue);
    WIRED(ExpPercentageGauge, skillExpGauge);
  };

  void SetTexts(const SkillRowValues& skill);
  void SetUse(const SkillRowValues& skill, bool isArt);
  void SetLevels(const SkillRowValues& skill);

  WIRED(QuestSkillNameValue, skillNameValue);
  WIRED(UseLine, useLine);
  WIRED(LevelLine, levelLine);
  WIRED(QuestSkillDetailValue, skillDetailValue);
};

// A skill that a growth raises: how far it is, and how far it will be.
class GrowthSkillRow : public SkillRow {
 public:
  using AfterValues = const SkillRowValues*;  // none: only as it is

  void SetMerge(const SkillRowValues& skill, AfterValues after);
  void SetLimitBreak(const SkillRowValues& skill, AfterValues after);  // by the highest level
  // A limit-break skill has its card's number of limit breaks for a level. It is closed before the first.
  void SetLimitBreakSkill(const SkillRowValues& skill, AfterValues after);

 private:
  class GrowthLine : public Component {
   public:
    WIRED(Text, levelsText);
    WIRED(ExpPercentageGauge, skillExpGauge);
  };

  void Show(const SkillRowValues& skill, const std::string& levels);

  WIRED(GrowthLine, growthLine);
};

}  // namespace Varek::View::Card
