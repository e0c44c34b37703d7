// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/model/card/CardModel.h"
#include "game/view/card/skill/SkillRow.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::EventHandler::Deck {

class ISkillCategorySelectEventHandler {
 public:
  virtual void OnSelect(Model::Skill::SkillCategory skillCategory) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek::View::Deck {

using EventHandler::Deck::ISkillCategorySelectEventHandler;
using Model::Skill::SkillCategory;

class SkillCategorySelectButton : public BaseButton<ISkillCategorySelectEventHandler> {
 public:
  SkillCategory Category() const { return skillCategory; }

 private:
  void Execute(ISkillCategorySelectEventHandler& controller) override { controller.OnSelect(skillCategory); }

  AUTHORED(SkillCategory, skillCategory, SkillCategory::Front);
};

// A card with one of its skills. Without that skill the row has the card's name alone.
class SkillParts : public Component {
 public:
  void Initialize(const CardDataModel& card, const CardMstModel& master, const Model::Skill::SkillMstModel& skill);

 private:
  WIRED(Image, cardAttributeIconImage);
  WIRED(Text, cardNameText);
  WIRED(Text, skillNameValueText);
  WIRED(Text, skillLevelValueText);
  WIRED(Text, spValueText);
  WIRED(Text, effectRangeValueText);
  WIRED(Text, skillDescriptionText);
};

// A skill's row that is filled value by value. A setter leaves its text as it is when the value makes no sense.
class SettableSkillRow : public Card::SkillRow {
 public:
  void Initialize();  // with placeholders
  void SetNameValueText(const std::string& name) { skillNameValue->SetQuestSkillNameValueView(name); }
  void SetSpValueNumText(int sp) { Show(*useLine->skillSpValue, sp); }
  void SetLeadTimeValueNumText(int seconds) { Show(*useLine->skillLeadTimeValue, seconds); }
  void SetDurationTimeValueNumText(int seconds) { Show(*useLine->skillDurationTimeValue, seconds); }
  void SetLevelValueNumText(int level) { Show(*levelLine->skillLevelValue, level, "/"); }
  void SetLevelMaxValueNumText(int level) { Show(*levelLine->skillMaxLevelValue, level); }
  void SetNextLevelExpValueNumText(int exp) { Show(*levelLine->skillNextLevelExpValue, exp); }
  void SetGaugeNormalBar(float value, float total);
  void SetDetailValueText(const std::string& detail) { skillDetailValue->SetQuestSkillDetailValueView(detail); }

 private:
  static void Show(Text& text, int number, const char* suffix = "");
  static void Show(Card::TimeValue& time, int seconds);
};
using CardQuestSkillParts = SettableSkillRow;
using CardGvgSkillParts = SettableSkillRow;
using CardGvgSupportSkillParts = SettableSkillRow;

}  // namespace Varek::View::Deck
