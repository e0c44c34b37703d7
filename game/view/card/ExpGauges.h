#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// How far a card or a skill is on the way to its next level. Gauges only draw, and refuse negative numbers.
namespace Varek::View::Card {

// A bar with its percentage, and what shows in their place at the highest level.
class PercentGauge : public Component {
 public:
  int PercentageValue() const { return percentageValue; }  // as last drawn, for an animation to start from
  void SetBar(int percent, bool isMax, bool isChangeText);
  void SetPercentText(int percent, bool isMax);

 protected:
  virtual float FullAt() const { return 100; }  // the percentage at which the bar has its whole width
  void SetRatio(float value, float total);

 private:
  void DrawBar(float ratio, bool isMax);
  void DrawText(const std::string& number, bool isMax);

  WIRED(Image, expGaugeNormalBar);
  WIRED(Image, expGaugeMaxBar);
  WIRED(Text, percentageValueText);
  WIRED(Text, percentageMaxText);
  AUTHORED(float, expPercentGaugeBarMaxSize, 103);
  AUTHORED(float, expPercentGaugeBarHeightSize, 16);
  int percentageValue = 0;
};

struct ExperienceGauge : PercentGauge {
  void SetExpPercentGaugeBar(int percent, bool isMax, bool isChangeText) { SetBar(percent, isMax, isChangeText); }
  void SetExpPercentGaugeText(int percent, bool isMax) { SetPercentText(percent, isMax); }
};

// For the card's level and every kind of skill.
struct ExpPercentageGauge : PercentGauge {
  void SetQuestSkillExpPercentGaugeBar(int percent, bool isMax, bool isChangeText) {
    SetBar(percent, isMax, isChangeText);
  }
  void SetQuestSkillExpPercentGaugeText(int percent, bool isMax) { SetPercentText(percent, isMax); }
  void SetExactPercent(float percent) { SetRatio(percent, 100); }

 private:
  float FullAt() const override { return 96; }
};

struct GvgSkillExpGauge : PercentGauge {
  void SetGvgSkillExpPercentGaugeBar(int percent, bool isChangeText) { SetBar(percent, percent == 100, isChangeText); }
  void SetGvgSkillExpPercentGaugeText(int percent) { SetPercentText(percent, percent == 100); }
};
struct GvgSupportSkillExpGauge : PercentGauge {
  void SetGvgSupportSkillExpPercentGaugeBar(int percent, bool isChangeText) {
    SetBar(percent, percent == 100, isChangeText);
  }
  void SetGvgSupportSkillExpPercentGaugeText(int percent) { SetPercentText(percent, percent == 100); }
};
struct ProtectorSkillExpGauge : PercentGauge {
  void SetProtectorSkillExpPercentGaugeBar(int percent, bool isChangeText) {
    SetBar(percent, percent == 100, isChangeText);
  }
  void SetProtectorSkillExpPercentGaugeText(int percent) { SetPercentText(percent, percent == 100); }
};

}  // namespace Varek::View::Card
