// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card/ExpGauges.h"
#include "game/view/card/skill/SkillValues.h"

// The values of a card's skills that no screen has; the others stand in SkillValues.h.
namespace Varek::View::Card {

// Gives the values of a card's skills small types of their own, whose setters mostly just choose
// how a value is written. A caller hands a value to a setter, which passes it to a method of the
// base, at times with a form such as Plain, Grouped or Risen, and the base does the writing. Five
// of the types write a sample in OnCreate, so real values must be set after creation or they are
// overwritten. Apart from the kept levels, the pieces offer no way here to read a value back.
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
    // Tests for itself and writes with SetText instead of Show. An empty name leaves the earlier
    // text standing.
    if (!name.empty()) SetText(name);
  }
};
// The names after a change go through ShowRisen, where the names before use Show.
struct AfterQuestSkillNameValue : ValueText {
  void SetAfterQuestSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterGvgSkillNameValue : ValueText {
  void SetAfterGvgSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
struct AfterGvgSupportSkillNameValue : ValueText {
  void SetAfterGvgSupportSkillNameValueView(const std::string& name) { ShowRisen(name); }
};
// Uses Show like the names before a change, so it does not get the risen form of its siblings
// above.
struct AfterQuestSupportSkillNameValue : ValueText {
  void SetAfterQuestSupportSkillNameValueView(const std::string& name) { Show(name); }
};
// Adds no setter of its own; what can be done with it comes from ValueText.
struct ArtSkillNameValue : ValueText {};
// Both setters go through Keep of the same base, and the getter reads its one keptLevel. A level
// before and a level after therefore share that field, and the getter cannot tell which of the two
// it returns.
struct GvgSkillLevelValue : KeptLevelText {
  void SetGvgSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterGvgSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterFrontSkillLevel() const { return keptLevel; }
};
// Works like the gvg skill's level, with a keptLevel of its own, since each piece has its own
// base.
struct GvgSupportSkillLevelValue : KeptLevelText {
  void SetGvgSupportSkillLevelValueView(int level) { Keep(level, Grouped); }
  void SetAfterGvgSupportSkillLevelValueText(int level) { Keep(level, Risen); }
  int AfterAutoSkillLevel() const { return keptLevel; }
};
// The setters differ only in form: Grouped for the level as it is, Risen for the level after.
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
// Built on ValueText and not on KeptLevelText, so the level is written but cannot be asked for
// afterwards.
struct QuestSupportSkillLevelValue : ValueText {
  void SetQuestSupportSkillLevelValueView(int level) { Show(level); }
  void SetAfterQuestSupportSkillLevelValueText(int level) { Show(level, Risen); }
};
// Hands the level before and the default colour on to ShowAfter, which settles what they do to the
// text. Only the Plain form is chosen here; the support skill's piece below takes the default
// form.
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
  // Stands apart from its siblings in using the result of ShowAfter, which decides whether the
  // level before gets hidden.
  void SetAfterQuestSupportSkillLevelValueView(int level, int before, std::string_view defaultColor);

  Ref<SceneObject> questSupportSkillLevelValueText;  // the level before, which it hides when it has been given one
};
struct AfterLimitBreakSkillLevelValue : ValueText {
  void SetAfterLimitBreakSkillLevelValueView(int level, int before, std::string_view defaultColor) {
    ShowAfter(level, before, defaultColor);
  }
  // For a place with no level before to compare with: it goes through Show and needs no colour.
  void SetLimitBreakAfterLimitBreakSkillLevelValueView(int level) { Show(level); }
};

// The levels of a weapon's three skills. They show a sample until they are given others.
class WeaponSkillLevels : public Component {
 protected:
  // Protected, so that each derived type offers it under its own setter name while the three texts
  // stay private here.
  void Show(int quest, int gvg, int gvgSupport);

 private:
  WIRED(Text, questSkillLevelValueText);
  WIRED(Text, gvgSkillLevelValueText);
  WIRED(Text, gvgSupportSkillLevelValueText);
};
struct SkillLevelValue : WeaponSkillLevels {
  void SetSkillLevelValueView(int quest, int gvg, int gvgSupport) { Show(quest, gvg, gvgSupport); }
  // The same sample for all three skills. It is public, so a call after real levels were set puts
  // the sample back.
  void Initialize() { Show(55, 55, 55); }

 private:
  void OnCreate() override { Initialize(); }
};
// Differs from SkillLevelValue only in its names and its sample, 66 instead of 55, which tells a
// maximum from a level in a layout that shows both.
struct SkillMaxLevelValue : WeaponSkillLevels {
  void SetSkillMaxLevelValueView(int quest, int gvg, int gvgSupport) { Show(quest, gvg, gvgSupport); }
  void Initialize() { Show(66, 66, 66); }

 private:
  void OnCreate() override { Initialize(); }
};
struct QuestSupportSkillMaxLevelValue : MaxLevelText {
  void SetQuestSupportSkillMaxLevelValueView(int level) { Show(level); }
  // The prefix is the third argument of Show, so the form has to be spelled out in order to pass
  // one.
  void SetLimitBreakQuestSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct GvgSkillMaxLevelValue : MaxLevelText {
  // Asks for Plain, while the limit break setter below asks for Grouped, so the two can write one
  // level differently.
  void SetGvgSkillMaxLevelValueView(int level) { Show(level, Plain); }
  void SetLimitBreakGvgSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
struct GvgSupportSkillMaxLevelValue : MaxLevelText {
  void SetGvgSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakGvgSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByKey()); }
};
// Pairs the forms like the gvg skill's maximum, but takes its prefix from PrefixByScript instead
// of PrefixByKey.
struct ProtectorSkillMaxLevelValue : MaxLevelText {
  void SetProtectorSkillMaxLevelValueView(int level) { Show(level, Plain); }
  void SetLimitBreakProtectorSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
struct LimitBreakSkillMaxLevelValue : MaxLevelText {
  void SetLimitBreakSkillMaxLevelValueView(int level) { Show(level); }
  // Passes the prefix as fixed text, where the other limit break setters here get theirs from
  // PrefixByKey or PrefixByScript.
  void SetLimitBreakLimitBreakSkillMaxLevelValueView(int level) { Show(level, Grouped, "Lv."); }
};
// The piece for the maximum before takes its prefix by key, this one for the maximum after by
// script; a change to the prefix has to cover both ways.
struct AfterQuestSupportSkillMaxLevelValue : MaxLevelText {
  void SetAfterQuestSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterQuestSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
struct AfterGvgSkillMaxLevelValue : MaxLevelText {
  void SetAfterGvgSkillMaxLevelValueView(int level) { Show(level, Plain); }
  // The only limit break setter here that asks for Plain, so the number has the same form with and
  // without the prefix.
  void SetLimitBreakAfterGvgSkillMaxLevelValueView(int level) { Show(level, Plain, PrefixByScript()); }
};
struct AfterGvgSupportSkillMaxLevelValue : MaxLevelText {
  void SetAfterGvgSupportSkillMaxLevelValueView(int level) { Show(level); }
  void SetLimitBreakAfterGvgSupportSkillMaxLevelValueView(int level) { Show(level, Grouped, PrefixByScript()); }
};
// The three pieces for the experience to the next level take a bare number and leave its form to
// the default of Show.
struct QuestSupportSkillNextLevelExpValue : ValueText {
  void SetQuestSupportSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct GvgSkillNextLevelExpValue : ValueText {
  void SetGvgSkillNextLevelExpValueView(int experience) { Show(experience); }
};
struct GvgSupportSkillNextLevelExpValue : ValueText {
  void SetGvgSupportSkillNextLevelExpValueView(int experience) { Show(experience); }
};
// The costs before a change use the default form; those after it, further down, pass Risen.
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
// The only one of the sp pieces here with a sample, written when it is created and in the same
// risen form as a real cost.
struct AfterGvgSupportSkillSpValue : ValueText {
  void SetAfterGvgSupportSkillSpValueView(int sp) { Show(sp, Risen); }
  void Initialize() { Show(11, Risen); }  // a sample

 private:
  void OnCreate() override { Initialize(); }
};
// The range arrives as finished text, not as a number, so no number form is chosen.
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
// Shows a localized sample from its creation on, until the setter replaces it.
struct AfterGvgSupportSkillAttackRangeValue : ValueText {
  void SetAfterGvgSupportSkillAttackRangeValueView(const std::string& range) { ShowRisen(range); }
  void Initialize();  // a sample

 private:
  void OnCreate() override { Initialize(); }
};
// Takes whole seconds; turning them into text is left to TimeValue.
struct GvgSkillLeadTimeValue : TimeValue {
  void SetGvgSkillLeadTimeValueView(int seconds) { Show(seconds); }
};
struct GvgSkillDurationTimeValue : TimeValue {
  void SetGvgSkillDurationTimeValueView(int seconds) { Show(seconds); }
};
// Descriptions of the gvg skills go through ShowLines of DescriptionText, not through Show.
struct GvgSkillDetailValue : DescriptionText {
  void SetGvgSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};
struct GvgSupportSkillDetailValue : DescriptionText {
  void SetGvgSupportSkillDetailValueView(const std::string& detail) { ShowLines(detail); }
};
struct QuestSupportSkillDetailValue : ValueText {
  void SetQuestSupportSkillDetailValueView(const std::string& detail) {
    // The text goes to SetText as it is, without ShowLines, and an empty description leaves the
    // earlier one standing.
    if (!detail.empty()) SetText(detail);
  }
};
// Goes through Show of ValueText, so it shares neither the line handling of the gvg descriptions
// nor the own test of the quest support one.
struct LimitBreakSkillDetailValue : ValueText {
  void SetLimitBreakSkillDetailValueView(const std::string& detail) { Show(detail); }
};
// The flag is handed on whether it is true or false, so a piece that is used again can be set
// either way.
struct QuestSupportSkillResultValue : EvolutionMark {
  void SetQuestSupportSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct GvgSkillResultValue : EvolutionMark {
  void SetGvgSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};
struct GvgSupportSkillResultValue : EvolutionMark {
  void SetGvgSupportSkillResultValueView(bool isEvolution) { Mark(isEvolution); }
};

// These draw a share of a total, and write the value itself before the percent sign.
struct QuestSkillExpGauge : PercentGauge {
  void SetQuestSkillExpPercentGaugeBar(float value, float total) { SetRatio(value, total); }
};
// Takes the value first and the total second, both as float, so swapped arguments would compile
// without a warning.
struct QuestSupportSkillExpGauge : PercentGauge {
  void SetQuestSupportSkillExpPercentGaugeBar(float value, float total) { SetRatio(value, total); }
};

// One for each of a weapon's three skills. They show sample values until they are given others.
class SkillExpGauge : public Component {
 public:
  void Initialize();
  // The wired gauges are dereferenced at once, so all three must be in place before the first
  // call, which is OnCreate's.
  void SetQuestSkillExpPercentGaugeBar(float value, float total) { Set(*questSkillGauge, value, total); }
  void SetGvgSkillExpPercentGaugeBar(float value, float total) { Set(*gvgSkillGauge, value, total); }
  void SetGvgSupportSkillExpPercentGaugeBar(float value, float total) { Set(*gvgSupportSkillGauge, value, total); }

 private:
  void OnCreate() override { Initialize(); }
  // One helper is enough because all three gauges are of the type QuestSkillExpGauge, also those
  // for the gvg skills.
  static void Set(QuestSkillExpGauge& gauge, float value, float total) {
    gauge.SetQuestSkillExpPercentGaugeBar(value, total);
  }

  WIRED(QuestSkillExpGauge, questSkillGauge);
  WIRED(QuestSkillExpGauge, gvgSkillGauge);
  WIRED(QuestSkillExpGauge, gvgSupportSkillGauge);
};

}  // namespace Varek::View::Card
