/*
 * Declares the small views that each write one number, or one group of numbers, of a card. Those
 * with a single text build on ValueText and choose only which of its ways of showing to use. Those
 * with the four stats build on StatTexts and differ in format and in how they treat old values and
 * protectors. A caller hands in plain numbers, or a CardModel for the total power, and two views
 * keep state between calls: AfterLevelValue and StatusValue.
 */
#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "game/view/card/ValueText.h"

namespace Varek::Model::Card {
// Used here by reference only, so the declaration is enough.
class CardModel;
}

// The numbers of a card, as they are and as they will be after it has grown. A rise shows by its colour alone.
namespace Varek::View::Card {

// Shared by the money and experience costs.
inline constexpr const char* costColor = "B42F00FF";
inline constexpr const char* medalColor = "DA4714";

class LevelValue : public Component {
 public:
  void SetLevelValueView(int level, bool isMax);

 private:
  // May be missing from the view, unlike the number itself.
  WIRED_OPTIONAL(Text, levelHeadingText);
  WIRED(Text, levelValueText);
};

class TotalPowerValue : public Component {
 public:
  void SetTotalPowerValueView(const Model::Card::CardModel& cardModel, bool isMax);

 private:
  WIRED(Text, totalPowerHeadingText);
  WIRED(Text, totalPowerValueText);
};

struct LevelMaxValue : ValueText {
  void SetLevelMaxValueView(int level) { Show(level); }
};
struct CostValue : ValueText {
  void SetCostValueView(int deckCost) { Show(deckCost); }
};
struct CostMoneyValue : ValueText {
  void SetMoneyValueView(int money) { ShowUnlessZeroIn(costColor, money); }
};
struct ExperienceValue : ValueText {
  void SetExperienceValueView(int experience) { ShowUnlessZeroIn(costColor, experience); }
};
struct NextLevelExpValue : ValueText {
  void SetNextLevelExpValueView(int experience) { Show(experience); }
};
struct MedalValue : ValueText {
  void SetMedalValueView(int medals) { ShowUnlessZeroIn(medalColor, medals); }
};

// Both setters write the same text in the same way, so the later call wins.
struct AfterLevelMaxValue : ValueText {
  void SetAfterLevelMaxValueView(int level) { Show(level); }
  void SetLimitBreakAfterLevelMaxValueView(int level) { Show(level); }
};
struct AfterMaterialCountValue : ValueText {
  void SetAfterMaterialCountValueView(int count, int maxCount);
};

class AfterLevelValue : public ValueText {
 public:
  void SetAfterLevelValueView(int level, int beforeLevel, std::string_view defaultColor) {
    // The level is remembered only when ShowAfter returns true. If 30 was shown and the next level
    // is refused, AfterLevel still gives 30.
    if (ShowAfter(level, beforeLevel, defaultColor)) afterLevel = level;
  }
  int AfterLevel() const { return afterLevel; }

 private:
  // What AfterLevel gives until a first level has been shown.
  int afterLevel = 1;
};

class EvolutionCount : public Component {
 public:
  void SetEvolutionCountView(int count, int maxCount);

 private:
  WIRED(Text, evolutionCountValueText);
  WIRED(Text, evolutionCountMaxText);
};

// Shows sample values until it is given others.
class MedalTrade : public Component {
 public:
  void Initialize();
  void SetCostValueView(int cost);
  void SetAttackRangeValueView(const std::string& range);

 private:
  // The samples are written at creation, so a cost or range set before then is overwritten.
  void OnCreate() override { Initialize(); }

  WIRED(Text, costValueText);
  WIRED(Text, attackRangeValueText);
};

// The four stats, which are written or refused together.
class StatTexts : public Component {
 public:
  void ShowAttacks(bool isShown);  // which a protector has not

 protected:
  // One format serves all four stats. It is a plain function pointer, so a lambda with captures
  // cannot be passed.
  void Show(std::string (*format)(int), int attack, int defence, int magicAttack, int magicDefence);

  WIRED(Text, attackPowerValueText);
  WIRED(Text, defencePowerValueText);
  WIRED(Text, magicAttackPowerValueText);
  WIRED(Text, magicDefencePowerValueText);
};

struct StatusValue : StatTexts {
  // A protector has dashes for its attacks. In an evolution they are hidden, and stay so.
  void SetStatusValueView(int attack, int defence, int magicAttack, int magicDefence, bool isProtecter,
                          bool isEvolution);

 private:
  // An empty value also means that the attacks are not dashes now.
  std::optional<TextStyle> numberStyle;  // of the attacks, while they are dashes
};
struct MaxStatusValue : StatTexts {
  void SetMaxStatusValueView(int attack, int defence, int magicAttack, int magicDefence) {
    Show(ValueText::Grouped, attack, defence, magicAttack, magicDefence);
  }
};
// Takes the same stats as MaxStatusValue, but formats them with Risen instead of Grouped.
struct AfterMaxStatusValue : StatTexts {
  void SetAfterMaxStatusValueView(int attack, int defence, int magicAttack, int magicDefence) {
    Show(ValueText::Risen, attack, defence, magicAttack, magicDefence);
  }
};
struct AfterStatusValue : StatTexts {
  void SetAfterStatusValueView(int attack, int defence, int magicAttack, int magicDefence, int beforeAttack,
                               int beforeDefence, int beforeMagicAttack, int beforeMagicDefence);
};

// Each stat is set by its own call and goes past Show, so here one stat can change while the other
// three stay.
class ParameterCustomizeStatusValue : public StatTexts {
 public:
  void SetAttackPowerStatusView(int current, int after) { ShowLarger(*attackPowerValueText, current, after); }
  void SetDefencePowerStatusView(int current, int after) { ShowLarger(*defencePowerValueText, current, after); }
  void SetMagicAttackPowerStatusView(int current, int after) { ShowLarger(*magicAttackPowerValueText, current, after); }
  void SetMagicDefencePowerStatusView(int current, int after) {
    ShowLarger(*magicDefencePowerValueText, current, after);
  }

 private:
  static void ShowLarger(Text& text, int current, int after);
};

}  // namespace Varek::View::Card
