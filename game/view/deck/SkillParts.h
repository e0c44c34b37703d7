/*
 * Reports the choice of a skill category and shows a card's skill, as a short row or in full. The
 * category button carries its own category and hands it to the handler when it is executed. In the
 * full view the setters for words and numbers go through two Show overloads, while the gauge has a
 * method of its own. The three names at the end are aliases of one type, so overloads cannot tell
 * them apart.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/BaseButton.h"

namespace Varek::EventHandler::Deck {

class ISkillCategorySelectEventHandler {
 public:
  virtual void OnSelect(Model::Skill::SkillCategory skillCategory) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek::View::Deck {

using EventHandler::Deck::ISkillCategorySelectEventHandler;
using Model::Skill::SkillCategory;

// One class serves all categories, as the value belongs to the single button. Category lets a
// caller find the button that stands for a given category.
class SkillCategorySelectButton : public BaseButton<ISkillCategorySelectEventHandler> {
 public:
  SkillCategory Category() const { return skillCategory; }

 private:
  void Execute(ISkillCategorySelectEventHandler& controller) override { controller.OnSelect(skillCategory); }

  // Front applies where a button has no value of its own.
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

// All about one skill of a card. A setter leaves its text as it is when the value makes no sense.
class CardSkillDetailParts : public Component {
 public:
  // Belongs before the setters: a placeholder stays wherever a setter refuses its value, and a
  // later call would overwrite what they have written.
  void Initialize();  // with placeholders
  void SetNameValueText(const std::string& name) { Show(*nameValueText, name); }
  void SetSpValueNumText(int sp) { Show(*spValueText, sp); }
  void SetLeadTimeValueNumText(int time) { Show(*leadTimeValueText, time); }
  void SetDurationTimeValueNumText(int time) { Show(*durationTimeValueText, time); }
  // The slash goes with the current level because the maximum has a text of its own: levels 3 and
  // 10 give "3/" and "10".
  void SetLevelValueNumText(int level) { Show(*levelValueText, level, "/"); }
  void SetLevelMaxValueNumText(int level) { Show(*levelMaxValueText, level); }
  void SetNaxtLevelExpValueNumText(int exp) { Show(*naxtLevelExpValueText, exp); }
  void SetGaugeNormalBar(float value, float total);
  void SetDetailValuext(const std::string& detail) { Show(*detailValueText, detail); }

 private:
  static void Show(Text& text, const std::string& words);
  // The suffix follows the number, and is left out by all callers but the level.
  static void Show(Text& text, int number, const char* suffix = "");

  WIRED(Text, nameValueText);
  WIRED(Text, spValueText);
  WIRED(Text, leadTimeValueText);
  WIRED(Text, durationTimeValueText);
  WIRED(Text, levelValueText);
  WIRED(Text, levelMaxValueText);
  WIRED(Text, naxtLevelExpValueText);
  WIRED(Image, gaugeNormalBar);
  WIRED(Image, gaugeMaxBar);
  WIRED(Text, expValueText);
  WIRED(Text, detailValueText);
};
using CardQuestSkillParts = CardSkillDetailParts;
using CardGvgSkillParts = CardSkillDetailParts;
using CardGvgSupportSkillParts = CardSkillDetailParts;

}  // namespace Varek::View::Deck
