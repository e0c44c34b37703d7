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
struct GvgSkillNameValue : ValueText {
  void SetGvgSkillNameValueView(const std::string& name) { Show(name); }
};
struct GvgSupportSkillNameValue : ValueText {
  void SetGvgSupportSkillNameValueView(const std::string& name) { Show(name); }
};
struct ProtectorSkillNameValue : ValueText {
  void SetProtectorSkillNameValueView(const std::string& name) { Show(name); }
};
struct LimitBreakSkillNameValue : ValueText {
  void SetLimitBreakSkillNameValueView(const std::string& name) { Show(name); }
};
struct QuestSupportSkillNameValue : ValueText {
  void SetQuestSupportSkillNameValueView(const std::string& name) {
    if (!name.empty()) SetText(name);
  }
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
struct AfterQuestSkillNameValue : ValueText {
  void SetAfterQuestSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterGvgSkillNameValue : ValueText {
  void SetAfterGvgSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterGvgSupportSkillNameValue : ValueText {
  void SetAfterGvgSupportSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterQuestSupportSkillNameValue : ValueText {
  void SetAfterQuestSupportSkillNameValueView(const std::string& name) { Show(name); }
};
struct ArtSkillNameValue : ValueText {};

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
struct GvgSkillLevelValue : KeptLevelText {
  void SetGvgSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterGvgSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterFrontSkillLevel() const { return keptLevel; }
};
struct GvgSupportSkillLevelValue : KeptLevelText {
  void SetGvgSupportSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterGvgSupportSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterAutoSkillLevel() const { return keptLevel; }
};
struct ProtectorSkillLevelValue : KeptLevelText {
  void SetProtectorSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterProtectorSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterProtectorSkillLevel() const { return keptLevel; }
};
struct LimitBreakSkillLevelValue : KeptLevelText {
  void SetLimitBreakSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterLimitBreakSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterLimitBreakSkillLevel() const { return keptLevel; }
};
struct QuestSupportSkillLevelValue : ValueText {
  void SetQuestSupportSkillLevelValueView(int level) { Show(level); }
  void SetAfterQuestSupportSkillLevelValueText(int level) { Show(level, Risen); }
};

struct AfterQuestSkillLevelValue : ValueText {
  void SetAfterQuestSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor);
  }
};
struct AfterGvgSkillLevelValue : ValueText {
  void SetAfterGvgSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor, Plain);
  }
};
struct AfterGvgSupportSkillLevelValue : ValueText {
  void SetAfterGvgSupportSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor);
  }
};
struct AfterQuestSupportSkillLevelValue : ValueText {
  void SetAfterQuestSupportSkillLevelValueView(int level, int before, std::string_view defaultColor);

  Ref<SceneObject> questSupportSkillLevelValueText;  // the level before, which it hides when it has been given one
};
struct AfterLimitBreakSkillLevelValue : ValueText {
  void SetAfterLimitBreakSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor);
  }
  void SetLimitBreakAfterLimitBreakSkillLevelValueView(int level) { Show(level); }
};

// The levels of a weapon's three skills. They show a sample until they are given others.
class WeaponSkillLevels : public Component {
 protected:
  void Show(int quest, int gvg, int gvgSupport);

 private:
  WIRED(Text, questSkillLevelValueText);
  WIRED(Text, gvgSkillLevelValueText);
  WIRED(Text, gvgSupportSkillLevelValueText);
};

struct SkillLevelValue : WeaponSkillLevels {
  void SetSkillLevelValueView(int quest, int gvg, int gvgSupport) { Show(quest, gvg, gvgSupport); }
  void Initialize() { Show(55, 55, 55); }

 private:
  void OnCreate() override { Initialize(); }
};
struct SkillMaxLevelValue : WeaponSkillLevels {
  void SetSkillMaxLevelValueView(int quest, int gvg, int gvgSupport) { Show(quest, gvg, gvgSupport); }
  void Initialize() { Show(66, 66, 66); }

 private:
  void OnCreate() override { Initialize(); }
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
struct QuestSupportSkillMaxLevelValue : MaxLevelText {
  void SetQuestSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakQuestSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct GvgSkillMaxLevelValue : MaxLevelText {
  void SetGvgSkillMaxLevelValueView(int level) { Show(level, Plain); }
  void SetLimitBreakGvgSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct GvgSupportSkillMaxLevelValue : MaxLevelText {
  void SetGvgSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakGvgSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct ProtectorSkillMaxLevelValue : MaxLevelText {
  void SetProtectorSkillMaxLevelValueView(int level) { Show(level, Plain); }
  void SetLimitBreakProtectorSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
struct LimitBreakSkillMaxLevelValue : MaxLevelText {
  void SetLimitBreakSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakLimitBreakSkillMaxLevelValueView(int level) { Show(level, Grouped, "Lv."); }
};
struct AfterQuestSkillMaxLevelValue : MaxLevelText {
  void SetAfterQuestSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterQuestSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
struct AfterQuestSupportSkillMaxLevelValue : MaxLevelText {
  void SetAfterQuestSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterQuestSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
struct AfterGvgSkillMaxLevelValue : MaxLevelText {
  void SetAfterGvgSkillMaxLevelValueView(int level) { Show(level, Plain); }
  void SetLimitBreakAfterGvgSkillMaxLevelValueView(int level) { Show(level, Plain, PrefixByScript()); }
};
struct AfterGvgSupportSkillMaxLevelValue : MaxLevelText {
  void SetAfterGvgSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterGvgSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};

// --- Experience, SP and range

struct QuestSkillNextLevelExpValue : ValueText {
  void SetQuestSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct QuestSupportSkillNextLevelExpValue : ValueText {
  void SetQuestSupportSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct GvgSkillNextLevelExpValue : ValueText {
  void SetGvgSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct GvgSupportSkillNextLevelExpValue : ValueText {
  void SetGvgSupportSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct QuestSkillSpValue : ValueText {
  void SetQuestSkillSpValueView(int sp) { Show(sp); }
};
struct GvgSkillSpValue : ValueText {
  void SetGvgSkillSpValueView(int sp) { Show(sp); }
};
struct GvgSupportSkillSpValue : ValueText {
  void SetGvgSupportSkillSpValueView(int sp) { Show(sp); }
};
struct AfterQuestSkillSpValue : ValueText {
  void SetAfterQuestSkillSpValueView(int sp) { Show(sp, Risen); }
};
struct AfterGvgSkillSpValue : ValueText {
  void SetAfterGvgSkillSpValueView(int sp) { Show(sp, Risen); }
};
struct AfterGvgSupportSkillSpValue : ValueText {
  void SetAfterGvgSupportSkillSpValueView(int sp) { Show(sp, Risen); }
  void Initialize() { Show(11, Risen); }  // a sample

 private:
  void OnCreate() override { Initialize(); }
};
struct QuestSkillAttackRangeValue : ValueText {
  void SetQuestSkillAttackRangeValueView(const std::string& range) { Show(range); }
};
struct GvgSkillAttackRangeValue : ValueText {
  void SetGvgSkillAttackRangeValueView(const std::string& range) { Show(range); }
};
struct GvgSupportSkillAttackRangeValue : ValueText {
  void SetGvgSupportSkillAttackRangeValueView(const std::string& range) { Show(range); }
};
struct AfterQuestSkillAttackRangeValue : ValueText {
  void SetAfterQuestSkillAttackRangeValueView(const std::string& range) { ShowRisen(range); }
};
struct AfterGvgSkillAttackRangeValue : ValueText {
  void SetAfterGvgSkillAttackRangeValueView(const std::string& range) { ShowRisen(range); }
};
struct AfterGvgSupportSkillAttackRangeValue : ValueText {
  void SetAfterGvgSupportSkillAttackRangeValueView(const std::string& range) { ShowRisen(range); }
  void Initialize();  // a sample

 private:
  void OnCreate() override { Initialize(); }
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
struct GvgSkillLeadTimeValue : TimeValue {
  void SetGvgSkillLeadTimeValueView(int seconds) { Show(seconds); }
};
struct GvgSkillDurationTimeValue : TimeValue {
  void SetGvgSkillDurationTimeValueView(int seconds) { Show(seconds); }
};

// --- Descriptions

class DescriptionText : public ValueText {
 public:
  void ShowLines(const std::string& detail);  // with the line breaks that tables write out
};

struct QuestSkillDetailValue : DescriptionText {
  void SetQuestSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};
struct GvgSkillDetailValue : DescriptionText {
  void SetGvgSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};
struct GvgSupportSkillDetailValue : DescriptionText {
  void SetGvgSupportSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};
struct QuestSupportSkillDetailValue : ValueText {
  void SetQuestSupportSkillDetailValueView(const std::string& detail) {
    if (!detail.empty()) SetText(detail);
  }
};
struct LimitBreakSkillDetailValue : ValueText {
  void SetLimitBreakSkillDetailValueView(const std::string& detail) { Show(detail); }
};

// --- The mark of a skill that an evolution changes

class EvolutionMark : public Text {
 protected:
  void Mark(bool isEvolution);
};

struct QuestSkillResultValue : EvolutionMark {
  void SetQuestSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct QuestSupportSkillResultValue : EvolutionMark {
  void SetQuestSupportSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct GvgSkillResultValue : EvolutionMark {
  void SetGvgSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct GvgSupportSkillResultValue : EvolutionMark {
  void SetGvgSupportSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct ArtQuestSkillResultValue : EvolutionMark {
  void SetArtQuestSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct ArtGvgSkillResultValue : EvolutionMark {
  void SetArtGvgSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};

}  // namespace Varek::View::Card
