#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/view/card/ValueText.h"

// The values of a card's skills. "Gvg" is a weapon's front skill, "GvgSupport" its auto skill; "QuestSupport" and
// "Protector" both mean a protector's skill.
namespace Varek::View::Card {

// --- Names

struct QuestSkillNameValue : ValueText {
  void SetQuestSkillNameValueView(const std::string& name) { Show(name); }
};
struct ArtQuestSkillNameValue : ValueText {
  void SetArtQuestSkillNameValueView(const std::string& name) { SetText(name); }
};
struct ArtGvgSkillNameValue : ValueText {
  void SetArtGvgSkillNameValueView(const std::string& name) { SetText(name); }
};
struct ArtLimitBreakSkillNameValue : ValueText {
  void SetArtLimitBreakSkillNameValueView(const std::string& name, int limitBreakCount);

 private:
  WIRED_OPTIONAL(Text, unLockedLimitBreakSkillTextObj);  // says that it is still locked
};

// --- Levels

// Remembers the level that it shows, from which a merge's footer learns what its materials reach.
class KeptLevelText : public ValueText {
 protected:
  void Keep(int level, Format format) {
    if (Show(level, format)) keptLevel = level;
  }

  int keptLevel = 1;
};

struct QuestSkillLevelValue : KeptLevelText {
  void SetQuestSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterQuestSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterQuestSkillLevel() const { return keptLevel; }
};

struct AfterQuestSkillLevelValue : ValueText {
  void SetAfterQuestSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor);
  }
};

// --- Highest levels, which a limit break shows after "Lv."

class MaxLevelText : public ValueText {
 protected:
  static std::string PrefixByKey();
  static std::string PrefixByScript();
};

struct QuestSkillMaxLevelValue : MaxLevelText {
  void SetQuestSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakQuestSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct AfterQuestSkillMaxLevelValue : MaxLevelText {
  void SetAfterQuestSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterQuestSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};

// --- Experience, SP and range

struct QuestSkillNextLevelExpValue : ValueText {
  void SetQuestSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct QuestSkillSpValue : ValueText {
  void SetQuestSkillSpValueView(int sp) { Show(sp); }
};
struct QuestSkillAttackRangeValue : ValueText {
  void SetQuestSkillAttackRangeValueView(const std::string& range) { Show(range); }
};

// --- The times of arts

// Minutes within the hour, when there are any, and seconds.
class TimeValue : public Component {
 public:
  void Write(int seconds);  // whatever the number is

 protected:
  void Show(int seconds) {
    if (ValueText::Accepts({seconds})) Write(seconds);
  }

 private:
  WIRED(Text, minutesValueText);
  WIRED(Text, minutesHeadingText);
  WIRED(Text, secondsValueText);
  WIRED(Text, secondsHeadingText);
};

struct QuestSkillLeadTimeValue : TimeValue {
  void SetQuestSkillLeadTimeValueView(int seconds) { Show(seconds); }
};
struct QuestSkillDurationTimeValue : TimeValue {
  void SetQuestSkillDurationTimeValueView(int seconds) { Show(seconds); }
};

// --- Descriptions

class DescriptionText : public ValueText {
 public:
  void ShowLines(const std::string& detail);  // with the line breaks that tables write out
};

struct QuestSkillDetailValue : DescriptionText {
  void SetQuestSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};

// --- The mark of a skill that an evolution changes

class EvolutionMark : public Text {
 protected:
  void Mark(bool isEvolution);
};

struct QuestSkillResultValue : EvolutionMark {
  void SetQuestSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct ArtQuestSkillResultValue : EvolutionMark {
  void SetArtQuestSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct ArtGvgSkillResultValue : EvolutionMark {
  void SetArtGvgSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};

}  // namespace Varek::View::Card
